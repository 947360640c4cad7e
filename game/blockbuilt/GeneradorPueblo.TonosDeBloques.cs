namespace Kuvra;

// How the block-built town varies its colours.
public static partial class GeneradorPueblo
{
    static Color GrisDePared => new(0.68f, 0.66f, 0.62f);
    static Color GrisDeTecho => new(0.476f, 0.462f, 0.434f, 0.7f);

    /// <summary>Pulls a colour towards the grey of an industrial town.</summary>
    static Color Agrisar(Color c, Color gris) => grisura > 0f ? Color.Lerp(c, gris, grisura) : c;

    const int TONO_OSCURO = 0, TONO_PROPIO = 1, TONO_PALIDO = 2;

    /// <summary>The colour itself, or a darker or a paler neighbour of it.</summary>
    public static Color TonoVariado(Color c, int paso)
    {
        if (paso == TONO_PROPIO) return c;
        var (h, s, v) = c.ToHsv();
        (h, s, v) = paso == TONO_OSCURO ? (h - 0.02f, s * 1.07f, v * 0.93f) : (h + 0.02f, s * 0.93f, v * 1.05f);
        return Color.FromHsv(Calc.Repeat(h, 1f), Calc.Clamp01(s), Calc.Clamp(v, 0.18f, 0.99f));
    }

    /// <summary>From mint (0) to petrol (1): the greens of grass and bushes.</summary>
    static Color Verdor(float oscuro) => Paleta.Mix(Paleta.Menta, Paleta.Petroleo, oscuro);

    /// <summary>Two colours in turn: stripes, stones, planks.</summary>
    internal static Color Alterno(int i, Color par, Color impar) => (i & 1) == 0 ? par : impar;
}
