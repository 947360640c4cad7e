namespace Kuvra;

// Cards, plates, capsules and ribbons.
public static partial class UiPack
{
    public static void TarjetaEnergia(Rect r, float alfa) { }
    public static void CabeceraTeal(Rect r, float alfa, float radio, bool soloArriba) { }
    public static void CabeceraCiruela(Rect r, float alfa, float radio) { }
    public static void PlacaEnergia(Rect r, bool clara, float alfa) { }
    public static void Superficie(Rect r, Color color, float alfa) { }

    public static void TarjetaConCabecera(Rect rTotal, float hCab, out Rect rCab, out Rect rCuerpo, float alfa)
    {
        rCab = new(rTotal.X, rTotal.Y, rTotal.Width, hCab);
        rCuerpo = new(rTotal.X, rTotal.Y + hCab, rTotal.Width, rTotal.Height - hCab);
    }

    public static void CapsulaTeal(Rect r, float alfa) { }
    public static void CapsulaCiruela(Rect r, float alfa) { }
    public static void PlacaCrema(Rect r, float alfa, float radio) { }
    public static void PlacaAlerta(Rect r, float alfa, float radio) { }
    public static void PlacaTexto(Rect r, string txt, int tam, bool coral, int icono, float alfa, Color? colTxt, float padDer) { }
    public static void DiscoEnergia(Rect r, float alfa) { }
    public static void AroMapa(Rect r, float alfa) { }
    public static void Panel(Rect r, float alfa) { }
    public static void PanelLengueta(Rect r, float alfa) { }
    public static void PanelCrema(Rect r, float alfa) { }
    public static void Cinta(Rect rPanel, float alto, float saliente, float marco, Tono tono) { }
    public static void CintaLibre(Rect r, float alfa, Tono tono) { }
    public static void Ranura(Rect r, float alfa) { }
    public static void Casilla(Rect r, float alfa) { }
}
