using System.Reflection;
using Xunit.v3;

namespace Kuvra.Tests;

/// <summary>After every test: what tests commonly change in the game's statics is put back, so that the next one does not meet it.</summary>
public sealed class TidyUpAttribute : BeforeAfterTestAttribute
{
    static readonly (float Half, float Yaw, ulong Dice) atFirst = (GeneradorPueblo.MITAD, CamaraKuvra.YAW_MUNDO, Rng.State);

    static TidyUpAttribute() { }   // so that the values above are read before the first test, not after it

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        Scene.Clear();
        Input.Reset();
        for (Key key = Key.A; key <= Key.Z; key++) Input.SetLabel(key, key.ToString());
        Input.MousePresent = true;
        Prefs.Open(null);
        Skins.Olvidar();
        Piezas.Anotadas = null;
        HudKuvra.HuecoRetrato = default;
        Idioma.Cambiar((int)Idioma.Lang.ES);
        Clock.Scale = 1f;
        PantallaDePrueba.Pantalla(1280, 720);
        AjusteHud.VistaMovil = AjusteHud.Editando = false;
        GeneradorPueblo.Obstructores.Clear();
        GeneradorPueblo.ObstructorDuenio.Clear();
        (GeneradorPueblo.MITAD, CamaraKuvra.YAW_MUNDO, Rng.State) = atFirst;
    }
}
