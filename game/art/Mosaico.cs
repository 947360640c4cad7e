/*
 * Paints a pattern into a square buffer of colours and turns it into a texture that can be
 * repeated. Llenar has to come first: the buffer starts black, and nearly every other step
 * multiplies what is there. Noise and slabs cover the whole square, while strokes, pebbles and
 * tufts go through Tocar, which wraps around the edges. Chance comes from Azar, computed from
 * indices and a seed instead of a running stream. Textura copies the result out at the end.
 */
namespace Kuvra;

/// <summary>A square of paint whose edges join, for <see cref="Superficies"/>. Places and sizes are shares of its side.</summary>
sealed class Mosaico(int lado)
{
    /// <summary>
    /// Red, green and blue of each texel, row by row at y * lado + x. Nothing here clamps them, so
    /// they may pass 1.
    /// </summary>
    readonly Vector3[] c = new Vector3[lado * lado];

    public static float Escalon(float x) => Calc.Clamp(x, -1f, 1f);
    /// <summary>
    /// Callers take the result as 0 to 1. For strokes, pebbles and tufts the second argument is no
    /// place but picks the property: position, length, tone.
    /// </summary>
    static float Azar(int x, int y, int semilla) =>
        KuvraLowPoly.Mezclar(unchecked(x * 73856093 ^ y * 19349663 ^ semilla * 83492791)) / (float)int.MaxValue;

    public void Llenar(Color color) => Array.Fill(c, new Vector3(color.R, color.G, color.B));

    /// <summary>
    /// Passes texel centres, so brillo never sees exactly 0 or 1. It must match itself at both
    /// ends, or the edges will not join.
    /// </summary>
    public void Cada(Func<float, float, float> brillo)
    {
        for (int y = 0; y < lado; y++)
            for (int x = 0; x < lado; x++)
                c[y * lado + x] *= brillo((x + 0.5f) / lado, (y + 0.5f) / lado);
    }

    /// <summary>Soft noise with so many cells across and up.</summary>
    void Ruido(int ancho, int alto, float fuerza, int semilla)
    {
        for (int y = 0; y < lado; y++)
        {
            float fy = (y + 0.5f) / lado * alto;
            // The last cell blends back into the first, which joins the edges: with lado 8 and
            // alto 4, row 7 gives fy 3.75, y0 3 and y1 0. Counts must be at least 1, as % 0
            // throws.
            int y0 = (int)fy, y1 = (y0 + 1) % alto;
            float ty = Suave(fy - y0);
            for (int x = 0; x < lado; x++)
            {
                float fx = (x + 0.5f) / lado * ancho;
                int x0 = (int)fx, x1 = (x0 + 1) % ancho;
                float tx = Suave(fx - x0);
                float abajo = Calc.LerpFree(Azar(x0, y0, semilla), Azar(x1, y0, semilla), tx);
                float arriba = Calc.LerpFree(Azar(x0, y1, semilla), Azar(x1, y1, semilla), tx);
                c[y * lado + x] *= 1f + fuerza * 2f * (Calc.LerpFree(abajo, arriba, ty) - 0.5f);
            }
        }
        static float Suave(float t) => t * t * (3f - 2f * t);
    }

    public void Manchas(int celdas, float fuerza, int semilla) => Ruido(celdas, celdas, fuerza, semilla);
    public void Vetas(int ancho, int alto, float fuerza, int semilla) => Ruido(ancho, alto, fuerza, semilla);

    /// <summary>Colours what lies near a point; the rest of the picture goes on at the other edge.</summary>
    void Tocar(float x, float y, float radio, Func<float, float, Vector3, Vector3> pinta)
    {
        int r = (int)(radio * lado) + 1, cx = (int)(x * lado), cy = (int)(y * lado);
        for (int j = -r; j <= r; j++)
            for (int i = -r; i <= r; i++)
            {
                // Only the index wraps; the offset below uses the unwrapped cx + i, so a shape
                // stays whole across the edge. If 2r + 1 exceeded lado, texels would be painted
                // twice.
                int p = Calc.Repeat(cy + j, lado) * lado + Calc.Repeat(cx + i, lado);
                c[p] = pinta((cx + i + 0.5f) / lado - x, (cy + j + 0.5f) / lado - y, c[p]);
            }
    }

    /// <summary>Blades and leaves: pointed strokes, half of them lighter, half darker.</summary>
    public void Trazos(int cuantos, float largo, float ancho, float grados, float abre, float fuerza, int semilla)
    {
        for (int k = 0; k < cuantos; k++)
        {
            float a = (grados + abre * (2f * Azar(k, 3, semilla) - 1f)) * Calc.RAD, dx = MathF.Cos(a), dy = MathF.Sin(a);
            float l = largo * (0.6f + 0.8f * Azar(k, 4, semilla)), tono = 1f + fuerza * (2f * Azar(k, 5, semilla) - 1f);
            Tocar(Azar(k, 1, semilla), Azar(k, 2, semilla), l, (x, y, antes) =>
            {
                float aLoLargo = (x * dx + y * dy) / l, aLoAncho = MathF.Abs(x * dy - y * dx) / ancho;
                // Positive inside a lens with pointed ends, 2 * l long and 2 * ancho wide in the
                // middle. Doubling keeps the core at full tone: on the middle line across, half of
                // ancho away still gives 1, three quarters gives 0.5.
                float dentro = Calc.Clamp01((1f - aLoLargo * aLoLargo - aLoAncho) * 2f);
                return antes * (1f + (tono - 1f) * dentro);
            });
        }
    }

    /// <summary>Pebbles, light above and dark below.</summary>
    public void Piedras(int cuantas, float desde, float hasta, float fuerza, int semilla)
    {
        for (int k = 0; k < cuantas; k++)
        {
            float r = desde + (hasta - desde) * Azar(k, 3, semilla);
            Tocar(Azar(k, 1, semilla), Azar(k, 2, semilla), r, (x, y, antes) =>
            {
                float d = (x * x + 1.6f * y * y) / (r * r);
                // Shade turns to light at y = -r/4 and is full from y = r/4 up. The tripled margin
                // fades the outer third of d, so no hard rim shows.
                return d >= 1f ? antes : antes * (1f + fuerza * Calc.Clamp01((1f - d) * 3f) * Escalon(y / r * 2f + 0.5f));
            });
        }
    }

    /// <summary>Slabs, setts or boards, each of its own tone, with dark joints of a share of their size.</summary>
    public void Losas(int columnas, int filas, bool corridas, float junta, float oscura, float tono, int semilla)
    {
        for (int y = 0; y < lado; y++)
        {
            float fy = (y + 0.5f) / lado * filas;
            int fila = (int)fy;
            for (int x = 0; x < lado; x++)
            {
                float fx = (x + 0.5f) / lado * columnas + (corridas && (fila & 1) == 1 ? 0.5f : 0f);
                // Shifted rows run past the last column: with 4 columns fx ends near 4.5, and %
                // gives that half slab the tone of column 0, its other half. Shifted rows need an
                // even filas, or two unshifted rows meet at the seam.
                int columna = (int)fx % columnas;
                float u = fx - MathF.Floor(fx), v = fy - fila;
                // Distance to the nearest joint in row heights on both axes, so joints are equally
                // thick around oblong slabs. A single column counts as 1 away and gets no upright
                // joints.
                float borde = MathF.Min(MathF.Min(v, 1f - v) / filas, columnas == 1 ? 1f : MathF.Min(u, 1f - u) / columnas) * filas;
                float k = 1f + tono * (Azar(columna, fila, semilla) - 0.5f);
                c[y * lado + x] *= k * (1f - oscura * Calc.Clamp01(1.5f - borde / junta));
            }
        }
    }

    /// <summary>Tufts in rows.</summary>
    public void Matas(int filas, int porFila, float radio, Color color, int semilla)
    {
        var verde = new Vector3(color.R, color.G, color.B);
        for (int f = 0; f < filas; f++)
            for (int k = 0; k < porFila; k++)
            {
                int id = f * porFila + k;
                float r = radio * (0.6f + 0.7f * Azar(id, 1, semilla)), tono = 0.85f + 0.3f * Azar(id, 2, semilla);
                float enX = (f + 0.25f + 0.08f * (Azar(id, 3, semilla) - 0.5f)) / filas, enY = (k + 0.5f * Azar(id, 4, semilla)) / porFila;
                // Blends towards the tuft's own colour instead of multiplying, so the ground
                // disappears under it: fully out to about 0.77 of r, then fading to nothing at r.
                Tocar(enX, enY, r, (x, y, antes) =>
                    Vector3.Lerp(antes, verde * tono, Calc.Clamp01((1f - (x * x + y * y) / (r * r)) * 2.5f)));
            }
    }

    public Texture Textura(string nombre)
    {
        var tex = new Texture(nombre, lado, lado);
        for (int y = 0; y < lado; y++)
            for (int x = 0; x < lado; x++)
            {
                Vector3 p = c[y * lado + x];
                tex.Set(x, y, new(p.X, p.Y, p.Z));
            }
        return tex;
    }
}
