namespace Kuvra;

/// <summary>Decorative layers from the text asset "hud_capas", behind or in front of the play HUD. Without it there are none.</summary>
public static partial class CapasHud
{
    const int FORMA = 0, TEXTO = 1;                        // any other kind is a picture
    const int PILDORA = 1, CIRCULO = 2, CONTORNO = 3;      // any other shape is a rectangle

    /// <summary>A shape, a text or a picture of the skin at a fixed place of one layout.</summary>
    public sealed class Capa
    {
        public int tipo, forma;
        public float x, y, w = 220f, h = 90f;
        public Color col = new(0.13f, 0.18f, 0.3f, 0.85f);
        public float radio = 14f;
        public string texto = "TEXTO";
        public int tamTexto = 28;
        public string sprite = "moneda";
        public bool frente;
        public string layout = "p";
    }

    public sealed class Archivo { public List<Capa> capas = []; }

    public static float AnchoV = 1920f;
    public static int Seleccion = -1;

    static List<Capa>? datos;
    static string sufijo = "p";
    static readonly TextStyle stTxt = new() { Bold = true };

    public static void Layout(bool esVertical, bool apaisadoMovil) => sufijo = AjusteHud.SufijoDe(esVertical, apaisadoMovil);

    public static void CargarSiHaceFalta() => datos ??= ArchivoHud.Leer("hud_capas", nameof(CapasHud), (Archivo a) => a.capas);

    /// <summary>The asset is read anew at the next use.</summary>
    public static void Olvidar() => datos = null;

    public static void Guardar() { }     // layers come with the game; no player changes them

    public static void Dibujar(bool deFrente)
    {
        CargarSiHaceFalta();
        foreach (Capa c in datos!)
            if (c.frente == deFrente && c.layout == sufijo) Dibujar(c, new(c.x, c.y, c.w, c.h));
    }

    static void Dibujar(Capa c, Rect r)
    {
        switch (c.tipo, c.forma)
        {
            case (TEXTO, _):
                stTxt.Size = Math.Max(c.tamTexto, 8);
                Gui.Label(r, c.texto, stTxt, c.col);
                break;
            case (FORMA, PILDORA): Gui.Fill(r, c.col, r.Height * 0.5f); break;
            case (FORMA, CIRCULO): Gui.Fill(r, c.col, MathF.Min(r.Width, r.Height) * 0.5f); break;
            case (FORMA, CONTORNO): Gui.Outline(r, c.col, MathF.Max(2f, 0.35f * c.radio), c.radio); break;
            case (FORMA, _): Gui.Fill(r, c.col, c.radio); break;
            default: Gui.Image(r, UiPack.T(c.sprite), c.col); break;
        }
    }
}
