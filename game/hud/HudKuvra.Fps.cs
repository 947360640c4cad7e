namespace Kuvra;

// Two strips for those who tune the game: pictures a second, and the direction of the view.
public partial class HudKuvra
{
    const float VENTANA_FPS = 0.5f;      // seconds that are averaged

    public static bool mostrarFps;

    float fpsUltimoReal, fpsAcumT, fpsPeorDt, fpsProm, fpsPeorMostrar;
    int fpsAcumN;
    string fpsTxt = "";

    public void MedirFps()
    {
        float t = Clock.RealNow;
        if (fpsUltimoReal <= 0f) { fpsUltimoReal = t; return; }
        float dt = t - fpsUltimoReal;
        fpsUltimoReal = t;
        if (!(dt > 0f && dt <= 1f)) return;   // a load or a pause says nothing about speed
        fpsAcumT += dt;
        fpsAcumN++;
        fpsPeorDt = MathF.Max(fpsPeorDt, dt);
        if (fpsAcumT < VENTANA_FPS) return;
        fpsProm = fpsAcumN / fpsAcumT;
        fpsPeorMostrar = fpsPeorDt;
        fpsAcumT = fpsPeorDt = 0f;
        fpsAcumN = 0;
        fpsTxt = "";
    }

    public void DibujarFps()
    {
        if (Gui.Repainting) MedirFps();
        if (fpsTxt.Length == 0)
        {
            string ms = fpsProm > 0f ? (1000f / fpsProm).ToString("0.0") : "-";
            fpsTxt = $"{Calc.Round(fpsProm)} FPS   {ms} ms   peor {fpsPeorMostrar * 1000f:0} ms";
        }
        Color col = fpsProm >= 55f ? new(0.45f, 0.95f, 0.55f) : fpsProm >= 28f ? new(1f, 0.85f, 0.3f) : new(1f, 0.4f, 0.4f);
        var r = new Rect(anchoV * 0.5f - 230f, altoV - 44f, 460f, 34f);
        Matrix4x4 antes = AjusteHud.Abrir("fps", r);
        Color tinte = Gui.Tint;
        Gui.Tint = Color.White;
        Gui.Fill(r, Color.Black.WithAlpha(0.55f));
        Sombra(r, fpsTxt, stMedio, col, 22);
        Gui.Tint = tinte;
        AjusteHud.Cerrar(antes);
    }

    int yawCache = int.MinValue;
    string yawTxt = "";

    public void AvisoYaw()
    {
        float t = CamaraKuvra.avisoYawT;
        if (t <= 0f) return;
        float a = Calc.Clamp01(t / 0.6f), y = 0.14f * altoV;
        int yaw = Calc.Round(CamaraKuvra.YAW_MUNDO);
        if (yaw != yawCache)
        {
            yawCache = yaw;
            yawTxt = $"VISTA  {yaw}°   (F7 / F8)";
        }
        RectR(new(anchoV * 0.5f - 190f, y - 6f, 380f, 62f), new(0.05f, 0.04f, 0.12f, 0.6f * a), 12f);
        Sombra(new(0f, y, anchoV, 60f), yawTxt, stMedio, new(1f, 0.95f, 0.45f, a), esVertical ? 40 : 34);
    }
}
