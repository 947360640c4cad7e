namespace Kuvra;

// The skins workshop.
public partial class HudKuvra
{
    /// <summary>The workshop is up: the camera frames the storm.</summary>
    public static bool EnSkins;

    /// <summary>Where a press begins to turn the storm on its turntable: screen pixels, y from the top.</summary>
    public static Rect ZonaArrastreSkins;

    void DibujarSkins(KuvraMain m) { }

    public void EntrarSkins(KuvraMain m) { }
    public void SalirSkins(KuvraMain m) { }
}
