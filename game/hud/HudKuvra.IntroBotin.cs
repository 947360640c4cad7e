namespace Kuvra;

// Measures of a banner that announces a town's loot above its card. No screen shows one yet.
public partial class HudKuvra
{
    // By the size class of what carries it: 3, 4, 5.
    public static readonly string[] CLAVE_PESO_BOTIN = ["hud.intro.botin.peso.auto", "hud.intro.botin.peso.casa", "hud.intro.botin.peso.edificio"];

    public static int ClaseBotinHud(int idx) => Campania.ClaseBotinDe(idx);

    static class Banner
    {
        public static readonly Medida
            //          upright  phone   desktop
            Y     = new(150f,    8f,     8f),
            Ancho = new(1000f,   1120f,  920f),
            Alto  = new(136f,    128f,   96f),
            Botin = new(92f,     90f,    74f);
    }

    public float AltoBotinIntro => Banner.Botin;

    public void GeoBanner(out float x, out float y, out float ancho, out float hBan) =>
        (x, y, ancho, hBan) = Centrado(Techo + Banner.Y, Banner.Ancho, Banner.Alto);

    public static Color ColorConAlfa(Color c, float a) => c.WithAlpha(c.A * a);
}
