namespace Kuvra;

/// <summary>Faces of a box, or the ends of a prism.</summary>
[Flags]
public enum Cara
{
    Ninguna = 0,
    Atras = 1, Frente = 2, Izquierda = 4, Derecha = 8, Arriba = 16, Abajo = 32,
    Lados = Atras | Frente | Izquierda | Derecha,
    Tapas = Arriba | Abajo,
    SinPiso = Lados | Arriba,
    Todas = Lados | Tapas,
}

/// <summary>
/// One row of a model: a shape and its numbers. Models are tables of such rows, written without number suffixes so that
/// the columns can be read; the same rows fill both mesh builders of the town. Lengths in metres, turns in degrees.
/// </summary>
public abstract partial record Trozo
{
    public static Vector3 V(double x, double y, double z) => new((float)x, (float)y, (float)z);
    public static Color Rgb(double r, double g, double b) => new((float)r, (float)g, (float)b);
    public static Quaternion Giro(double x, double y, double z) =>
        x == 0 && y == 0 && z == 0 ? Quaternion.Identity : Turn.Euler((float)x, (float)y, (float)z);

    // ── rows ────────────────────────────────────────────────────────────────
    /// <summary>What the rows that follow are made of, in a low-poly mesh.</summary>
    public static Trozo Sup(Superficie superficie) => new CambioDeSuperficie(superficie);

    /// <summary>What the rows that follow show, in a block-built mesh.</summary>
    public static Trozo Sup(Celda celda) => new CambioDeCelda(celda);

    /// <summary>A box by its centre and full size, turned about its centre. Large ones get the height shading of walls.</summary>
    public static Trozo Cubo(double x, double y, double z, double ancho, double alto, double fondo, Color color,
        double gx = 0, double gy = 0, double gz = 0) =>
        new Caja(V(x, y, z), V(ancho, alto, fondo), color, Giro(gx, gy, gz));

    public static Trozo Cubo(Vector3 centro, Vector3 tam, Color color, Quaternion giro) => new Caja(centro, tam, color, giro);

    /// <summary>Some faces of a box, always in one flat colour.</summary>
    public static Trozo Caras(Cara caras, double x, double y, double z, double ancho, double alto, double fondo, Color color,
        double gx = 0, double gy = 0, double gz = 0) =>
        new CajaAbierta(caras, V(x, y, z), V(ancho, alto, fondo), color, Giro(gx, gy, gz));

    /// <summary>A closed tube from one point to another; the end radius is the first one when it is left out.</summary>
    public static Trozo Tubo(int lados, double x, double y, double z, double x2, double y2, double z2, double radio, Color color, double radioFin = -1) =>
        new Cilindro(lados, V(x, y, z), V(x2, y2, z2), (float)radio, (float)radioFin, color);

    /// <summary>A faceted blob by its centre and half sizes: crowns of trees, heads, bushes.</summary>
    public static Trozo Copa(int semilla, int lados, double x, double y, double z, double rx, double ry, double rz, Color color) =>
        new Bulto(semilla, lados, V(x, y, z), V(rx, ry, rz), color);

    /// <summary>A framed window, lit or dark by its place in the model.</summary>
    public static Trozo Ventana(double x, double y, double z, double ancho, double alto, double yaw = 0, bool postigos = false) =>
        new Abertura(V(x, y, z), (float)ancho, (float)alto, yaw == 0 ? Quaternion.Identity : Turn.Yaw((float)yaw), postigos);

    /// <summary>A square bar between two points.</summary>
    public static Trozo Palo(double x, double y, double z, double x2, double y2, double z2, double grosor, Color color) =>
        new Barra(V(x, y, z), V(x2, y2, z2), (float)grosor, color);

    /// <summary>A prism or cone that stands on the centre of its foot, turned about that point. The phase turns its corners.</summary>
    public static Trozo Prisma(int lados, Vector3 pie, double alto, double radio, double radioArriba, Color color,
        double fase = 22.5, Quaternion? giro = null) =>
        new Columna(lados, Cara.Tapas, pie, (float)alto, (float)radio, (float)radioArriba, color, (float)fase, giro ?? Quaternion.Identity);

    /// <summary>An upright prism on the model's axis whose ends may stay open, because something covers them.</summary>
    public static Trozo Tambor(int lados, double y, double alto, double radio, double radioArriba, Color color, double fase = 0, Cara tapas = Cara.Ninguna) =>
        new Columna(lados, tapas, V(0, y, 0), (float)alto, (float)radio, (float)radioArriba, color, (float)fase, Quaternion.Identity);

    // ── rows that repeat by a rule ──────────────────────────────────────────
    public static Trozo[] Cada(double[] valores, Func<double, Trozo[]> filas) => [.. valores.SelectMany(filas)];
    public static Trozo[] Serie(int cuantas, Func<int, Trozo[]> filas) => [.. Enumerable.Range(0, cuantas).SelectMany(filas)];

    /// <summary>The same on both sides: first with -1, then with +1.</summary>
    public static Trozo[] Par(Func<int, Trozo[]> filas) => [.. filas(-1), .. filas(1)];

    /// <summary>The same on all four sides: written for the front, then turned about the y axis by quarter turns.</summary>
    public static Trozo[] Cuatro(Func<int, Trozo[]> filas) => Serie(4, k => [.. filas(k).Select(p => p.Girada(Turn.Yaw(90f * k)))]);

    /// <summary>All rows turned together about the model's origin.</summary>
    public static Trozo[] Girar(Quaternion q, params Trozo[] filas) => [.. filas.Select(p => p.Girada(q))];

    /// <summary>This row turned about the model's origin.</summary>
    public abstract Trozo Girada(Quaternion q);

    public Trozo Corrida(double x, double y, double z) => Corrida(V(x, y, z));
}

public static class Trozos
{
    public static void Poner(this KuvraLowPoly.Geometry g, params ReadOnlySpan<Trozo> trozos)
    {
        foreach (Trozo trozo in trozos) trozo.Poner(g);
    }

    public static void Poner(this GeneradorPueblo.Bloques b, params ReadOnlySpan<Trozo> trozos)
    {
        foreach (Trozo trozo in trozos) trozo.Poner(b);
    }
}
