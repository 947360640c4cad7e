/*
 * Fills the strip twice, hills first and the street over them, each gathered into one path so that
 * its see-through colour is laid in a single fill.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>A row of roofs and trees before hills, printed in sand along the foot of the big cards.</summary>
static class PuebloImpreso
{
    public static readonly Rect MARCO = new(0f, 0f, 940f, 100f);

    static readonly Color CERRO = new(0.95f, 0.88f, 0.73f, 0.6f), CASAS = new(0.9f, 0.82f, 0.66f, 0.75f);

    /// <summary>Letters for the street: three sizes of house, and a tree.</summary>
    const string CALLE = "mgtmcgtcmtgmtcgmtcmg";

    public static void Dibujar(SKCanvas lienzo)
    {
        lienzo.Llenar(Armar(p =>
        {
            p.MoveTo(0f, 100f);
            // The crest swings around 58 by at most 26, so it stays between 32 and 84, inside the
            // strip.
            for (float x = 0f; x <= 940f; x += 10f) p.LineTo(x, 100f - 42f - 16f * MathF.Sin(0.024f * x) - 10f * MathF.Sin(0.055f * x + 1f));
            p.LineTo(940f, 100f);
            p.Close();
        }), CERRO);

        using SKPath calle = Armar(p =>
        {
            float x = 12f;
            foreach (char c in CALLE)
            {
                float ancho = c switch { 'c' => 36f, 'm' => 44f, 'g' => 52f, _ => 28f };
                // Ends the row before the right edge: the nineteenth letter, an m, would run from
                // 922 to 966.
                if (x + ancho > 930f) break;
                if (c == 't') p.AddPath(Juntas(Caja(x + 0.44f * ancho, 64f, 0.12f * ancho, 36f), Circulo(x + 0.5f * ancho, 60f, 0.46f * ancho)));
                else Casa(p, x, ancho, alero: 76f - 0.1f * ancho);
                x += ancho + 11f;
            }
        });
        lienzo.Llenar(calle, CASAS);
    }

    /// <summary>
    /// The eaves stand out 5 units on either side, which the gap of 11 between letters allows for.
    /// A width of 44 puts them at 71.6 and the ridge at 49.6, half a width higher.
    /// </summary>
    static void Casa(SKPathBuilder p, float x, float ancho, float alero)
    {
        p.MoveTo(x, 100f);
        p.LineTo(x, alero);
        p.LineTo(x - 5f, alero);
        p.LineTo(x + 0.5f * ancho, alero - 0.5f * ancho);
        p.LineTo(x + ancho + 5f, alero);
        p.LineTo(x + ancho, alero);
        p.LineTo(x + ancho, 100f);
        p.Close();
    }
}
