using static Kuvra.KuvraLowPoly;

namespace Kuvra;

/// <summary>
/// One row of a model: a shape and its numbers. Models are tables of such rows, written without number suffixes so that
/// the columns can be read; the same rows fill both mesh builders of the town. Lengths in metres, turns in degrees.
/// </summary>
public readonly struct Trozo
{
    enum Forma : byte { Sup, Cubo, Caras, Tubo, Copa, Ventana, Palo, Prisma }

    /// <summary>Faces of a box: 1 back, 2 front, 4 left, 8 right, 16 top, 32 bottom.</summary>
    public const int LADOS = 15, TAPA = 16, PISO = 32, TODO = 63;

    readonly Forma forma;
    readonly Vector3 a, b;
    readonly Color color;
    readonly Quaternion giro = Quaternion.Identity;
    readonly float r1, r2;
    readonly int n, m;

    Trozo(Forma forma, Vector3 a, Vector3 b, Color color, Quaternion giro, float r1 = 0f, float r2 = 0f, int n = 0, int m = 0)
    {
        (this.forma, this.a, this.b, this.color, this.giro) = (forma, a, b, color, giro);
        (this.r1, this.r2, this.n, this.m) = (r1, r2, n, m);
    }

    public static Vector3 V(double x, double y, double z) => new((float)x, (float)y, (float)z);
    public static Color Rgb(double r, double g, double b) => new((float)r, (float)g, (float)b);
    public static Quaternion Giro(double x, double y, double z) => x == 0 && y == 0 && z == 0 ? Quaternion.Identity : Turn.Euler((float)x, (float)y, (float)z);

    // ── rows ────────────────────────────────────────────────────────────────
    /// <summary>The surface (or atlas cell) of the rows that follow.</summary>
    public static Trozo Sup(int id) => new(Forma.Sup, default, default, default, Quaternion.Identity, n: id);

    /// <summary>A box by its centre and full size, turned about its centre. Large ones get the height shading of walls.</summary>
    public static Trozo Cubo(double x, double y, double z, double ancho, double alto, double fondo, Color color, double gx = 0, double gy = 0, double gz = 0) =>
        new(Forma.Cubo, V(x, y, z), V(ancho, alto, fondo), color, Giro(gx, gy, gz));

    public static Trozo Cubo(Vector3 centro, Vector3 tam, Color color, Quaternion giro) => new(Forma.Cubo, centro, tam, color, giro);

    /// <summary>Some faces of a box, always in one flat colour.</summary>
    public static Trozo Caras(int caras, double x, double y, double z, double ancho, double alto, double fondo, Color color, double gx = 0, double gy = 0, double gz = 0) =>
        new(Forma.Caras, V(x, y, z), V(ancho, alto, fondo), color, Giro(gx, gy, gz), n: caras);

    /// <summary>A closed tube from one point to another; the end radius is the first one when it is left out.</summary>
    public static Trozo Tubo(int lados, double x, double y, double z, double x2, double y2, double z2, double radio, Color color, double radioFin = -1) =>
        new(Forma.Tubo, V(x, y, z), V(x2, y2, z2), color, Quaternion.Identity, (float)radio, (float)radioFin, lados);

    /// <summary>A faceted blob by its centre and half sizes: crowns of trees, heads, bushes.</summary>
    public static Trozo Copa(int semilla, int lados, double x, double y, double z, double rx, double ry, double rz, Color color) =>
        new(Forma.Copa, V(x, y, z), V(rx, ry, rz), color, Quaternion.Identity, n: semilla, m: lados);

    /// <summary>A framed window, lit or dark by its place in the model.</summary>
    public static Trozo Ventana(double x, double y, double z, double ancho, double alto, double yaw = 0, bool postigos = false) =>
        new(Forma.Ventana, V(x, y, z), V(ancho, alto, 0), default, yaw == 0 ? Quaternion.Identity : Turn.Yaw((float)yaw), n: postigos ? 1 : 0);

    /// <summary>A square bar between two points.</summary>
    public static Trozo Palo(double x, double y, double z, double x2, double y2, double z2, double grosor, Color color) =>
        new(Forma.Palo, V(x, y, z), V(x2, y2, z2), color, Quaternion.Identity, (float)grosor);

    /// <summary>A prism or cone that stands on the centre of its foot, turned about that point. The phase turns its corners.</summary>
    public static Trozo Prisma(int lados, Vector3 pie, double alto, double radio, double radioArriba, Color color, double fase = 22.5, Quaternion? giro = null) =>
        new(Forma.Prisma, pie, V(fase, alto, 0), color, giro ?? Quaternion.Identity, (float)radio, (float)radioArriba, lados, TAPA | PISO);

    /// <summary>An upright prism on the model's axis whose ends may stay open, because something covers them.</summary>
    public static Trozo Tambor(int lados, double y, double alto, double radio, double radioArriba, Color color, double fase = 0, int tapas = 0) =>
        new(Forma.Prisma, V(0, y, 0), V(fase, alto, 0), color, Quaternion.Identity, (float)radio, (float)radioArriba, lados, tapas);

    // ── rows that repeat by a rule ──────────────────────────────────────────
    public static Trozo[] Cada(double[] valores, Func<double, Trozo[]> filas) => [.. valores.SelectMany(filas)];
    public static Trozo[] Serie(int cuantas, Func<int, Trozo[]> filas) => [.. Enumerable.Range(0, cuantas).SelectMany(filas)];

    /// <summary>The same on both sides: first with -1, then with +1.</summary>
    public static Trozo[] Par(Func<int, Trozo[]> filas) => [.. filas(-1), .. filas(1)];

    /// <summary>The same on all four sides: written for the front, then turned about the y axis by quarter turns.</summary>
    public static Trozo[] Cuatro(Func<int, Trozo[]> filas) => Serie(4, k => [.. filas(k).Select(p => p.Girada(Turn.Yaw(90f * k)))]);

    /// <summary>All rows turned together about the model's origin.</summary>
    public static Trozo[] Girar(Quaternion q, params Trozo[] filas) => [.. filas.Select(p => p.Girada(q))];

    public Trozo Girada(Quaternion q) =>
        new(forma, q.Apply(a), forma is Forma.Tubo or Forma.Palo ? q.Apply(b) : b, color, q * giro, r1, r2, n, m);

    public Trozo Corrida(double x, double y, double z)
    {
        Vector3 d = V(x, y, z);
        return new(forma, a + d, forma is Forma.Tubo or Forma.Palo ? b + d : b, color, giro, r1, r2, n, m);
    }

    // ── into a mesh ─────────────────────────────────────────────────────────
    internal void Poner(Geometry g)
    {
        switch (forma)
        {
            case Forma.Sup: g.Surface = n; break;
            case Forma.Cubo: g.Box(a, b, color, giro); break;
            case Forma.Caras: CarasDeCaja(g, n, a, b, color, giro); break;
            case Forma.Tubo: g.Beam(a, b, r1, color, n, r2); break;
            case Forma.Copa: g.Crown(a, b, color, n, m, false); break;
            case Forma.Ventana: Window(g, a, b.X, b.Y, giro, n == 1); break;
            case Forma.Palo: AgroBarra(g, a, b, r1, color); break;
            case Forma.Prisma: AgroPrisma(g, n, (m & TAPA) != 0, (m & PISO) != 0, a, b.Y, r1, r2, color, b.X, giro); break;
        }
    }

    internal void Poner(GeneradorPueblo.Bloques b)
    {
        switch (forma)
        {
            case Forma.Sup: if (n == 0) b.TileOff(); else b.Tile(n); break;
            case Forma.Cubo when giro.IsIdentity: b.Caja(a, this.b, color); break;
            case Forma.Cubo: b.Caja(a, giro, this.b, color); break;
            case Forma.Palo: b.Barra(a, this.b, r1, color); break;
            case Forma.Prisma: b.Prisma(n, a, giro, this.b.Y, r1, r2, color, this.b.X); break;
            default: throw new InvalidOperationException($"Block meshes have no {forma}.");
        }
    }
}

public static class Trozos
{
    public static void Poner(this Geometry g, params ReadOnlySpan<Trozo> trozos)
    {
        foreach (ref readonly Trozo trozo in trozos) trozo.Poner(g);
    }

    public static void Poner(this GeneradorPueblo.Bloques b, params ReadOnlySpan<Trozo> trozos)
    {
        foreach (ref readonly Trozo trozo in trozos) trozo.Poner(b);
    }
}
