/*
 * Lets the player choose a language by its own name. DibujarSelectorIdioma measures the card with
 * MedirIdiomas, draws it, and lets DibujarIdioma draw each button with its flag. A press on a
 * button and the confirm key both end in ElegirIdioma, which switches the language and closes the
 * card. One index runs through names, codes, flags and Idioma.Actual, and it is the order of
 * Lengua.TODAS.
 */
namespace Kuvra;

// The language card, which every run of the program opens with.
public partial class HudKuvra
{
    public static readonly string[] IDIOMA_NOMBRE = Array.ConvertAll(Lengua.TODAS, l => l.nombre);
    public static readonly string[] IDIOMA_COD = Array.ConvertAll(Lengua.TODAS, l => l.Codigo.ToUpperInvariant());
    const string TITULO_IDIOMAS = "IDIOMA  /  LANGUAGE";

    /// <summary>Chosen in this run of the program. Never stored: a child may have played in his own language yesterday.</summary>
    public static bool idiomaPedidoEstaSesion;

    static class Idiomas
    {
        public const int COLUMNAS = 2;

        public static readonly Medida
            //                upright  phone  desktop
            GrillaAncho = new(900f,    775f,  550f),
            BotonAlto   = new(100f,    88f,   64f),
            HuecoX      = new(26f,     22f,   16f),
            HuecoY      = new(20f,     16f,   12f),
            Tapa        = new(84f,     78f,   64f),
            MargenX     = new(80f,     70f,   60f),
            MargenY     = new(44f,     40f,   34f);

        public static readonly Talla
            LetraTitulo = new(44,      44,    34),
            LetraBoton  = new(38,      36,    28);
    }

    readonly record struct LugaresIdiomas(Rect tarjeta, Rect grilla)
    {
        /// <summary>A last row that is not full stands in the middle.</summary>
        public Rect Boton(int i)
        {
            // With five languages the last row is row 2 and has min(2, 5 - 4) = 1 button.
            int fila = i / Idiomas.COLUMNAS, enFila = Math.Min(Idiomas.COLUMNAS, IDIOMA_NOMBRE.Length - fila * Idiomas.COLUMNAS);
            float paso = (grilla.Width + Idiomas.HuecoX) / Idiomas.COLUMNAS;
            // Each missing button shifts the row by half a step. On desktop a step is (550 + 16) /
            // 2 = 283, so a lone button of 267 starts 141.5 in and leaves 141.5 on its right.
            float x = grilla.X + paso * (i % Idiomas.COLUMNAS + 0.5f * (Idiomas.COLUMNAS - enFila));
            return new(x, grilla.Y + fila * (Idiomas.BotonAlto + Idiomas.HuecoY), paso - Idiomas.HuecoX, Idiomas.BotonAlto);
        }
    }

    LugaresIdiomas MedirIdiomas()
    {
        // Rounds up: five languages in two columns need (5 + 1) / 2 = 3 rows.
        int filas = (IDIOMA_NOMBRE.Length + Idiomas.COLUMNAS - 1) / Idiomas.COLUMNAS;
        // There is one gap fewer than there are rows, hence the last HuecoY is taken off.
        float hGrilla = filas * (Idiomas.BotonAlto + Idiomas.HuecoY) - Idiomas.HuecoY, h = Idiomas.Tapa + 2f * Idiomas.MargenY + hGrilla;
        // The second term wins once the card is taller than 0.76 of altoV, and keeps 0.04 of altoV
        // free beneath it.
        float y = MathF.Min(0.08f * altoV + (altoV - h) * 0.5f, 0.96f * altoV - h);   // below the middle: the hero looks over it
        return new(
            tarjeta: Centrado(y, Idiomas.GrillaAncho + 2f * Idiomas.MargenX, h),
            grilla: Centrado(y + Idiomas.Tapa + Idiomas.MargenY, Idiomas.GrillaAncho, hGrilla));
    }

    void DibujarSelectorIdioma()
    {
        // This local hides the field en, so the places below are those of this card alone.
        LugaresIdiomas en = MedirIdiomas();
        Velo(0.18f);
        AsomarHeroe(en.tarjeta);
        using (AjusteHud.Pieza("idioma.tarjeta", en.tarjeta))
            TarjetaTitulo(en.tarjeta, Idiomas.Tapa, TITULO_IDIOMAS, Idiomas.LetraTitulo, 1f);
        using (AjusteHud.Pieza("idioma.grilla", en.grilla.Inset(-8f)))
            for (int i = 0; i < IDIOMA_NOMBRE.Length; i++) DibujarIdioma(i, en.Boton(i));
        if (Confirmado()) ElegirIdioma(Idioma.Actual);
    }

    void DibujarIdioma(int i, Rect r)
    {
        bool elegido = i == Idioma.Actual;
        if (elegido) HaloDorado(r, 0.55f, 6f);
        // The button gets no text of its own, because the name is drawn over it further down, in a
        // font that can differ from row to row.
        if (UiPack.Boton(r, "", 1, elegido ? UiPack.Tono.Verde : UiPack.Tono.Celeste)) ElegirIdioma(i);

        float h = r.Height, hBandera = 0.5f * h;
        var bandera = new Rect(r.X + 0.22f * h, r.Center.Y - 0.5f * hBandera, 1.5f * hBandera, hBandera);
        DibujarBandera(i, bandera, 2f);

        // stAnuncio is shared, so its font is put back after the name; otherwise later texts in
        // this style would take the font of the last row.
        string antes = stAnuncio.Font;
        if ((EsCJK(i) ? fuenteCJK : null) is { } propia) stAnuncio.Font = propia;
        else if (fuente != null) stAnuncio.Font = fuente;
        float x = bandera.Right + 0.132f * h;
        TextoPlano(new(x, r.Y, r.Right - 0.308f * h - x, h), IDIOMA_NOMBRE[i], stAnuncio, UiPack.Teal, Idiomas.LetraBoton);
        stAnuncio.Font = antes;
    }

    void ElegirIdioma(int l)
    {
        Idioma.Cambiar(l);
        selectorIdioma = false;
        idiomaPedidoEstaSesion = true;
        AudioKuvra.Ding();
    }
}
