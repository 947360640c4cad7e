using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// The face of every card and button: a thick cream tile seen slightly from above. It is drawn untinted and cut into nine
/// pieces, so every measure is a share of its corner.
/// </summary>
static class PanelCartoon
{
    const int LADO = 1024;
    const float MARCO = 0.17f, LABIO = 0.40f, LUZ = 0.13f, RADIO = 0.93f;   // shares of the corner

    public static Texture Hoja() => Cuadro.Pintar("panel_cartoon", LADO, LADO, 1f, lienzo =>
    {
        Rect uv = UiPack.UV_CREMA;   // v counts from the bottom
        Dibujar(lienzo, new(LADO * uv.X, LADO * (1f - uv.Y - uv.Height), LADO * uv.Width, LADO * uv.Height), UiPack.PATCH_CREMA);
    });

    public static void Dibujar(SKCanvas lienzo, Rect r, float esquina)
    {
        float radio = (RADIO - MARCO) * esquina;
        Rect dentro = r.Inset(MARCO * esquina), cara = dentro with { Height = dentro.Height - LABIO * esquina };
        lienzo.Llenar(Caja(r, RADIO * esquina), new Color(0.52f, 0.35f, 0.22f));
        lienzo.Llenar(Caja(dentro, radio), new Color(0.86f, 0.71f, 0.5f));   // the side of the tile, below its face
        lienzo.Llenar(Caja(cara, radio), Color.Lerp(new(1f, 0.985f, 0.93f), Color.White, 0.85f));
        lienzo.Dentro(Caja(cara, radio), l => l.LlenarBajando(
            Caja(cara with { Y = cara.Y + LUZ * esquina, Height = cara.Height + esquina }, radio),
            cara.Y, cara.Bottom, new(1f, 0.985f, 0.93f), new(1f, 0.965f, 0.875f), new(1f, 0.945f, 0.82f)));
    }
}
