/*
 * Places and draws the bar that shows m.fuerza, a value out of 100. UbicarFuerza takes the lower
 * end of the stack above, stores the place in en.fuerza, and DibujarFuerza draws there only if
 * that place exists. RayoDe is used by both, so the lightning and the room reserved for it come
 * from one formula.
 */
namespace Kuvra;

// The bar of the strength that keeps the storm alive. It ends the stack at the top.
public partial class HudKuvra
{
    static class Vigor
    {
        public static readonly Medida
            //                upright  phone  desktop
            YMinima     = new(270f,    138f,  118f),
            BajoLaPila  = new(8f,      12f,   12f),
            Largo       = new(700f,    700f,  560f),
            Alto        = new(44f,     46f,   26f);

        public static readonly Talla
            LetraSin    = new(28,      30,    22),
            LetraGira   = new(26,      28,    20);
    }

    /// <summary>The lightning at the left end of the bar.</summary>
    static Rect RayoDe(Rect barra)
    {
        // On a desktop bar 26 high this gives 2.1 * 34 = 71.4, with the centre about 8.6 left of
        // the bar's end.
        float lado = 2.1f * (barra.Height + 8f);
        return Disco(new(barra.X - 0.12f * lado, barra.Center.Y), lado);
    }

    void UbicarFuerza(float pie)
    {
        // Set before the return, so yFuerza holds a value even in a town without this bar.
        en.yFuerza = MathF.Max(Techo + Vigor.YMinima, pie + Vigor.BajoLaPila);
        if (Campania.Actual.sinFuerza) return;
        bool gira = Campania.modoDevastacion;   // there it is all that counts
        Rect barra = Centrado(en.yFuerza, Vigor.Largo * (gira ? 1.16f : 1f), Vigor.Alto + (gira ? 8f : 0f)), aro = barra.Inset(-4f);
        var marco = new Rect(barra.X - 34f, barra.Y - 12f, barra.Width + 68f, barra.Height + 26f);
        en.fuerza = tablero.Fijar(new Lugar("fuerza", barra, marco, aro.Union(aro.Moved(-0.35f * RayoDe(barra).Width, 0f))));
    }

    public void DibujarFuerza(KuvraMain m)
    {
        if (!en.fuerza.Hay) return;
        using var _ = en.fuerza.Abrir();
        Rect r = en.fuerza.caja, renglon = r.Moved(22f, 0f);
        float f = m.fuerza / 100f;
        bool sinFuerza = f <= 0.3f;
        // At f = 0.3 on a bar 560 wide the words start 22 + 168 = 190 in and get 370, which ends
        // exactly at the bar's right end.
        if (sinFuerza) renglon = new(renglon.X + f * r.Width, r.Y, (1f - f) * r.Width - 22f, r.Height);   // what is left shows before the words
        Color col = sinFuerza ? COL_ROJO.WithAlpha(0.7f + 0.3f * Calc.Sin(10f * Ahora))
            : f <= 0.5f ? COL_DORADO
            : m.drenajeMult < 1f ? COL_VERDE : COL_CELESTE;
        UiPack.BarraTeal(r.Inset(-4f), f, col, 1f);
        UiPack.Rayo(RayoDe(r), 1f);
        if (sinFuerza) Sombra(renglon, Idioma.T("hud.fuerza.sin"), stChico, Color.White.WithAlpha(0.95f), Vigor.LetraSin);
        else if (Campania.modoDevastacion) Suelto(renglon, Idioma.T("hud.fuerza"), stChico, Color.White, Vigor.LetraGira);
    }
}
