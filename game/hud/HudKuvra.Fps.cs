/*
 * Averages frame times over half a second and shows the result in one strip, while a second one
 * shows the yaw for as long as CamaraKuvra.avisoYawT is above zero. UbicarFps gives en.fps its
 * place while mostrarFps is set, and DibujarFps draws there. When repainting, DibujarFps first
 * calls MedirFps, which empties fpsTxt at the end of a window so that the text is rebuilt then.
 */
namespace Kuvra;

// Two strips for those who tune the game: pictures a second, and the direction of the view.
public partial class HudKuvra
{
    const float VENTANA_FPS = 0.5f;      // seconds that are averaged

    static readonly Talla LETRA_YAW = new(40, 34, 34);

    public static bool mostrarFps;

    float fpsUltimoReal, fpsAcumT, fpsPeorDt, fpsProm, fpsPeorMostrar;
    int fpsAcumN;
    bool tresDedosPrev;
    TextoHecho fpsTxt, yawTxt;

    /// <summary>F6, or a third finger: once for each touch, not for each frame of it.</summary>
    void ConmutarFps()
    {
        if (Pulsada(Key.F6)) mostrarFps = !mostrarFps;
        if (!Gui.Repainting) return;
        bool tres = Input.Touches.Count > 2;
        if (tres && !tresDedosPrev) mostrarFps = !mostrarFps;
        tresDedosPrev = tres;
    }

    public void MedirFps()
    {
        float t = Clock.RealNow;
        // The first call has no earlier moment to subtract, so it only stores the time.
        if (fpsUltimoReal <= 0f) { fpsUltimoReal = t; return; }
        float dt = t - fpsUltimoReal;
        fpsUltimoReal = t;
        // fpsUltimoReal has already moved on, so a dropped interval does not leak into the next
        // one.
        if (!(dt > 0f && dt <= 1f)) return;   // a load or a pause says nothing about speed
        fpsAcumT += dt;
        fpsAcumN++;
        fpsPeorDt = MathF.Max(fpsPeorDt, dt);
        if (fpsAcumT < VENTANA_FPS) return;
        // Frames over elapsed time, not a mean of rates: 30 frames in 0.5 s give 60.
        fpsProm = fpsAcumN / fpsAcumT;
        fpsPeorMostrar = fpsPeorDt;
        fpsAcumT = fpsPeorDt = 0f;
        fpsAcumN = 0;
        fpsTxt = default;
    }

    void UbicarFps()
    {
        if (mostrarFps) en.fps = tablero.Fijar(new Lugar("fps", Centrado(altoV - 44f, 460f, 34f)));
    }

    public void DibujarFps()
    {
        if (Gui.Repainting) MedirFps();
        if (fpsTxt.Viejo())
        {
            string ms = fpsProm > 0f ? (1000f / fpsProm).ToString("0.0") : "-";
            fpsTxt.Txt = $"{Calc.Round(fpsProm)} FPS   {ms} ms   peor {fpsPeorMostrar * 1000f:0} ms";
        }
        Color col = fpsProm >= 55f ? new(0.45f, 0.95f, 0.55f) : fpsProm >= 28f ? new(1f, 0.85f, 0.3f) : new(1f, 0.4f, 0.4f);
        using var _ = en.fps.Abrir();
        Gui.Tint = Color.White;
        Gui.Fill(en.fps.caja, Color.Black.WithAlpha(0.55f));
        Sombra(en.fps.caja, fpsTxt.Txt, stMedio, col, 22);
    }

    public void AvisoYaw()
    {
        float t = CamaraKuvra.avisoYawT;
        if (t <= 0f) return;
        // Full strength down to 0.6, then fading in proportion: 0.3 gives an alpha of 0.5.
        float a = Calc.Clamp01(t / 0.6f), y = 0.14f * altoV;
        int yaw = Calc.Round(CamaraKuvra.YAW_MUNDO);
        if (yawTxt.Viejo(yaw)) yawTxt.Txt = $"VISTA  {yaw}°   (F7 / F8)";
        RectR(Centrado(y - 6f, 380f, 62f), new(0.05f, 0.04f, 0.12f, 0.6f * a), 12f);
        Sombra(new(0f, y, anchoV, 60f), yawTxt.Txt, stMedio, new(1f, 0.95f, 0.45f, a), LETRA_YAW);
    }
}
