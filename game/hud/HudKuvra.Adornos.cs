namespace Kuvra;

// What makes the menus a toy box: the stage, the hero, flying things. Lies under the content and never moves it.
public partial class HudKuvra
{
    void DibujarEscenario(bool nitido)
    {
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Matrix4x4.CreateScale(escala, escala, 1f);   // stands still while a screen slides in
        if (!caratulaBuscada)
        {
            caratulaBuscada = true;
            texCaratula = Assets.Load<Texture>("Texturas/UI/caratula");
        }
        if (esVertical && !caratulaVBuscada)
        {
            caratulaVBuscada = true;
            texCaratulaV = Assets.Load<Texture>("Texturas/UI/caratula_v");
        }
        if ((esVertical && texCaratulaV != null ? texCaratulaV : texCaratula) is { } t)
        {
            float h = anchoV * t.Height / t.Width, w = altoV * t.Width / t.Height;
            Gui.Image(h >= altoV ? new(0f, 0f, anchoV, h) : new((anchoV - w) * 0.5f, 0f, w, altoV), t);
        }
        else Velo(1f);
        Gui.Matrix = antes;
    }

    void AdornarIntro(Rect tarjeta, float hCab, ConfigPueblo c, float a) { }
    void AdornarFinal(KuvraMain m, Rect panel, float hCab, float a) { }
}
