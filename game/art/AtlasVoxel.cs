using System.Runtime.CompilerServices;

namespace Kuvra;

/// <summary>What a box of the block-built town shows: the cells of <see cref="AtlasVoxel"/> in the order of the picture.</summary>
public enum Celda { Lisa, Ladrillos, Tejas, Tablas, Revoque, Chapa, Sillares, Tejuelas, Siding, Hormigon, Persiana, Puerta, Corteza }

/// <summary>
/// The surfaces of the block-built town: 4 x 4 cells, each about a metre of wall. They are multiplied with the colour of
/// their box, so they only darken. Every cell joins with itself on all sides; the top of a wall is the top of its cell.
/// </summary>
static class AtlasVoxel
{
    const int CELDA = 128;               // texels
    const float BORDE = 1f / 32f;        // of a cell: goes on with the pattern, so that small pictures do not bleed

    /// <summary>How bright a point of a cell is; u runs to the right, v down.</summary>
    delegate float Dibujo(float u, float v);

    // In the order of Celda.
    static readonly Dibujo[] CELDAS =
    [
        (_, _) => 1f, Ladrillos, Tejas, Tablas, Revoque, Chapa, Sillares, Tejuelas, Siding, Hormigon, Persiana, Puerta, Corteza,
    ];

    [ModuleInitializer]
    internal static void Registrar() => Assets.Register("Texturas/atlas_voxel", Pintar);

    static Texture Pintar()
    {
        var tex = new Texture("atlas_voxel", 4 * CELDA, 4 * CELDA);
        for (int y = 0; y < 4 * CELDA; y++)
            for (int x = 0; x < 4 * CELDA; x++)
            {
                int celda = y / CELDA * 4 + x / CELDA;
                float k = celda < CELDAS.Length ? CELDAS[celda](EnCelda(x), EnCelda(y)) : 1f;
                tex.Set(x, y, new(k, k, k));
            }
        return tex;

        static float EnCelda(int texel) => Calc.Repeat(((texel % CELDA + 0.5f) / CELDA - BORDE) / (1f - 2f * BORDE), 1f);
    }

    // ── building blocks of a surface ────────────────────────────────────────
    /// <summary>The piece of a bond in which a point lies: its column and row, and the place inside it.</summary>
    static (int col, int fila, float x, float y) Aparejo(float u, float v, int columnas, int filas, bool trabado)
    {
        int fila = Math.Min((int)(v * filas), filas - 1);
        float c = Calc.Repeat(u * columnas + (trabado && (fila & 1) == 1 ? 0.5f : 0f), columnas);
        int col = Math.Min((int)c, columnas - 1);
        return (col, fila, c - col, v * filas - fila);
    }

    /// <summary>0 to 1, another one for every piece.</summary>
    static float Azar(int a, int b) => GeneradorPueblo.Pos(unchecked(a * 73856093 ^ b * 19349663 ^ 83492791)) % 97 / 96f;

    /// <summary>1 inside a piece, 0 on its edge.</summary>
    static float Canto(float x, float y, float anchoX, float anchoY) =>
        Calc.Clamp01(MathF.Min(x, 1f - x) / anchoX) * Calc.Clamp01(MathF.Min(y, 1f - y) / anchoY);

    static float Onda(float x) => 0.5f + 0.5f * MathF.Cos(x * Calc.TAU);

    // ── surfaces ────────────────────────────────────────────────────────────
    static float Ladrillos(float u, float v)   // the joints are lighter than the bricks
    {
        var p = Aparejo(u, v, columnas: 2, filas: 4, trabado: true);
        float dentro = Canto(p.x, p.y, 0.05f, 0.11f);
        return Calc.Lerp(1f, 0.8f + 0.12f * Azar(p.col, p.fila), dentro);
    }

    static float Tejas(float u, float v)   // round ends, each row in the shade of the one above
    {
        var p = Aparejo(u, v, columnas: 4, filas: 3, trabado: true);
        float curva = p.y - 0.72f - 0.26f * MathF.Sqrt(MathF.Max(0f, 1f - 4f * (p.x - 0.5f) * (p.x - 0.5f)));
        return curva > 0f ? 0.66f : Calc.Lerp(0.8f, 0.97f + 0.03f * Azar(p.col, p.fila), p.y * 2.2f);
    }

    static float Tablas(float u, float v)
    {
        var p = Aparejo(u, v, columnas: 1, filas: 4, trabado: false);
        float veta = 0.04f * Onda(3f * u + 0.7f * Onda(u + p.fila * 0.3f) + 2f * p.y);
        return Calc.Lerp(0.68f, 0.92f + 0.08f * Azar(3, p.fila) - veta, Canto(0.5f, p.y, 1f, 0.09f));
    }

    static float Revoque(float u, float v) => 0.965f + 0.035f * Onda(2f * u + 0.35f * Onda(v)) * Onda(3f * v + 0.3f * Onda(u));
    static float Chapa(float u, float v) => 0.84f + 0.16f * Onda(5f * u);

    static float Sillares(float u, float v)
    {
        var p = Aparejo(u, v, columnas: 2, filas: 3, trabado: true);
        return Calc.Lerp(0.72f, 0.9f + 0.1f * Azar(p.col + 5, p.fila), Canto(p.x, p.y, 0.06f, 0.09f));
    }

    static float Tejuelas(float u, float v)
    {
        var p = Aparejo(u, v, columnas: 3, filas: 4, trabado: true);
        return Calc.Lerp(0.7f, 0.88f + 0.12f * Azar(p.col, p.fila + 9), Canto(p.x, 0.5f, 0.06f, 1f) * Calc.Clamp01((1f - p.y) / 0.12f));
    }

    static float Siding(float u, float v)
    {
        var p = Aparejo(u, v, columnas: 1, filas: 5, trabado: false);
        return p.y > 0.88f ? 0.74f : 1f - 0.07f * p.y;
    }

    static float Hormigon(float u, float v)
    {
        float manchas = 0.04f * Onda(u + 0.4f * Onda(2f * v)) * Onda(2f * v + 0.3f * Onda(u));
        return Calc.Lerp(0.86f, 0.99f - manchas, Canto(u, v, 0.03f, 0.03f));
    }

    static float Persiana(float u, float v)
    {
        var p = Aparejo(u, v, columnas: 1, filas: 7, trabado: false);
        return Calc.Lerp(0.66f, 1f, Calc.Clamp01(p.y / 0.4f));
    }

    static float Puerta(float u, float v)   // a frame around a sunken panel
    {
        float borde = MathF.Min(MathF.Min(u, 1f - u), MathF.Min(v, 1f - v));
        return borde < 0.16f ? 1f : borde < 0.21f ? 0.72f : 0.9f;
    }

    static float Corteza(float u, float v) => 0.88f + 0.12f * Onda(6f * u + 0.5f * Onda(2f * v)) * (0.6f + 0.4f * Onda(v + 0.5f * Onda(2f * u)));
}
