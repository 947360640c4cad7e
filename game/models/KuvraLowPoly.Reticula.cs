using static Kuvra.Trozo;

namespace Kuvra;

// The lattice tower that carries both the water tank and the windmill.
public static partial class KuvraLowPoly
{
    /// <summary>A lattice tower of four angle irons that leans inwards. Half widths at foot and top, then thicknesses, in metres.</summary>
    /// <param name="Sobra">How far the ring beams stand out.</param>
    readonly record struct Reticula(float Pie, float Tope, float Alto, float Ala, float Espesor, float Viga, float Cruz, float Sobra)
    {
        public float Borde(float y) => Pie + (Tope - Pie) * Calc.Clamp01(y / Alto);
    }

    /// <summary>Ring beams at some heights, and crosses between each of the others and the next.</summary>
    static void ArmarReticula(Geometry g, Reticula r, ReadOnlySpan<float> anillos, ReadOnlySpan<float> cruces, Color patas, Color viga)
    {
        g.Surface = Superficie.Metal;
        for (int i = 0; i < 4; i++)   // legs
        {
            float sx = (i & 1) == 0 ? 1f : -1f, sz = i < 2 ? 1f : -1f;
            AgroPerfilL(g, new(r.Pie * sx, 0f, r.Pie * sz), new(r.Tope * sx, r.Alto, r.Tope * sz), r.Ala, r.Espesor, -sx, -sz, patas);
        }
        foreach (float y in anillos)
        {
            float e = r.Borde(y);
            g.Poner(Par(s =>
            [
                //   centre              size
                Cubo( 0,     y, -e * s,  2 * e + r.Sobra, r.Viga, r.Viga,           viga),   // ring beams along x
                Cubo(-e * s, y,  0,      r.Viga,          r.Viga, 2 * e + r.Sobra,  viga),   // and along z
            ]));
        }
        for (int i = 0; i + 1 < cruces.Length; i++)
        {
            float y1 = cruces[i], y2 = cruces[i + 1], a = r.Borde(y1), b = r.Borde(y2);
            for (int s = 1; s >= -1; s -= 2)
            {
                AgroBarra(g, new(-a, y1, s * a), new(b, y2, s * b), r.Cruz, viga);
                AgroBarra(g, new(a, y1, s * a), new(-b, y2, s * b), r.Cruz, viga);
                AgroBarra(g, new(s * a, y1, -a), new(s * b, y2, b), r.Cruz, viga);
                AgroBarra(g, new(s * a, y1, a), new(s * b, y2, -b), r.Cruz, viga);
            }
        }
    }
}
