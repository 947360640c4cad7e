using System.Runtime.CompilerServices;
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>Leaves for the flat cards of bushes, ferns and creepers: pale, since each card has its own green. The stem is below.</summary>
static class Hojas
{
    const int LADO = 128;   // texels, and units of the drawings

    // Multiplied with the card's colour
    static readonly Color CLARA = new(1f, 1f, 0.92f), MEDIA = new(0.86f, 0.92f, 0.8f), OSCURA = new(0.66f, 0.76f, 0.66f);
    static readonly Color NERVIO = new(0.78f, 0.84f, 0.7f);

    [ModuleInitializer]
    internal static void Registrar()
    {
        Assets.Register("Texturas/hojas_rama", () => Cuadro.Pintar("hojas_rama", LADO, LADO, 1f, Rama));
        Assets.Register("Texturas/fronda", () => Cuadro.Pintar("fronda", LADO, LADO, 1f, Fronda));
    }

    /// <summary>A dense spray of pointed leaves, darker ones behind.</summary>
    static void Rama(SKCanvas lienzo)
    {
        Color[] capas = [OSCURA, MEDIA, CLARA];
        for (int capa = 0; capa < capas.Length; capa++)
            for (int i = 0; i < 13; i++)
            {
                // Sunflower order: even, but never in rows
                float a = 2.39996f * (i + 5 * capa), r = 46f * MathF.Sqrt((i + 0.5f) / 13f) * (1f - 0.12f * capa);
                Hoja(lienzo, 64f + 1.12f * r * MathF.Cos(a), 64f + r * MathF.Sin(a), 30f - 3f * capa, a * Calc.DEG + 90f, capas[capa]);
            }
    }

    /// <summary>A fern: a rib with leaflets that grow shorter towards the tip.</summary>
    static void Fronda(SKCanvas lienzo)
    {
        lienzo.Llenar(Tubo("M64 126 Q62 60 64 6", 3.5f), NERVIO);
        for (int i = 0; i < 11; i++)
        {
            float y = 116f - 10f * i, largo = 50f * MathF.Sin(MathF.PI * (0.22f + 0.068f * i)) + 6f;
            for (int s = -1; s <= 1; s += 2)
                Hoja(lienzo, 64f + s * largo * 0.46f, y - 0.22f * largo, largo, s * 64f, (i & 1) == 0 ? CLARA : MEDIA);
        }
        Hoja(lienzo, 64f, 12f, 20f, 0f, CLARA);
    }

    /// <summary>A leaf by its middle and length, its tip turned clockwise from upright.</summary>
    static void Hoja(SKCanvas lienzo, float x, float y, float largo, float grados, Color color) => lienzo.En(x, y, largo / 100f, grados, l =>
    {
        l.Llenar(Trazo("M0 50 C-34 20 -26 -22 0 -50 C26 -22 34 20 0 50 Z"), color);
        l.Linea(Trazo("M0 46 L0 -34"), color * new Color(0.82f, 0.86f, 0.82f), 4f);
    });
}
