namespace Kuvra;

/// <summary>
/// The words in which hats, accessories and the garage's furniture are written down: a table with one part a row. They are seen
/// from close by, so each part is a node of its own with bevelled edges. Metres and degrees.
/// </summary>
static class Utileria
{
    // ── shapes: each fills the size of its row ──────────────────────────────
    public delegate Mesh Figura(Vector3 tam);

    public static readonly Figura Caja = tam => Fabrica.MeshCuboBisel(tam.X, tam.Y, tam.Z, Fabrica.BISEL_MUNDO_EDIF);

    /// <summary>A box with sharp edges, for what is painted on.</summary>
    public static readonly Figura Placa = _ => Shapes.Of(Shape.Cube);

    public static Figura Bola(int lados, int anillos) => _ => Fabrica.MeshEsferaFacetada(lados, anillos);

    public static Figura Prisma(int lados) => Cono(lados, 1);

    /// <param name="punta">Width at the top, as a share of the foot's.</param>
    public static Figura Cono(int lados, double punta) =>
        _ => Tornear($"Cono{lados}x{punta}", lados, [new(0f, 0.5f), new(0.5f * (float)punta, 0.5f), new(0.5f, -0.5f), new(0f, -0.5f)]);

    /// <summary>A ring that lies flat.</summary>
    /// <param name="hueco">Width of the hole, as a share of the whole.</param>
    public static Figura Aro(int lados, double hueco) => _ =>
    {
        float dentro = 0.5f * (float)hueco, bisel = 0.25f * (0.5f - dentro), fuera = 0.5f - bisel;
        return Tornear($"Aro{lados}x{hueco}", lados,
        [
            new(dentro, 0.25f), new(dentro + bisel, 0.5f), new(fuera, 0.5f), new(0.5f, 0.25f),
            new(0.5f, -0.25f), new(fuera, -0.5f), new(dentro + bisel, -0.5f), new(dentro, -0.25f), new(dentro, 0.25f),
        ]);
    };

    static readonly Dictionary<string, Mesh> torneadas = [];

    /// <summary>What a lathe makes of an outline: radius and height, over the top and down the outside.</summary>
    static Mesh Tornear(string nombre, int lados, Vector2[] perfil)
    {
        if (torneadas.TryGetValue(nombre, out Mesh? hecha) && hecha.Alive()) return hecha;
        List<Vector3> puntos = [];
        for (int i = 0; i + 1 < perfil.Length; i++)
            for (int k = 0; k < lados; k++)
            {
                Vector3 a = Punto(i, k), b = Punto(i, k + 1), c = Punto(i + 1, k + 1), d = Punto(i + 1, k);
                if (perfil[i].X > 0f) puntos.AddRange([a, b, c]);
                if (perfil[i + 1].X > 0f) puntos.AddRange([a, c, d]);
            }
        var malla = new Mesh(nombre)
            { Positions = [.. puntos], Uv = new Vector2[puntos.Count], Triangles = [.. Enumerable.Range(0, puntos.Count)] };
        return torneadas[nombre] = malla.RecalculateNormals().RecalculateBounds();

        Vector3 Punto(int i, int k)
        {
            var (sin, cos) = MathF.SinCos(Calc.TAU * (k % lados) / lados);
            return new(perfil[i].X * cos, perfil[i].Y, perfil[i].X * sin);
        }
    }

    // ── how often a row stands ──────────────────────────────────────────────
    /// <summary>Each copy is turned further about the upright axis, moved further, or the mirror image of the first.</summary>
    public readonly record struct Veces(int Cuantas, float Desde = 0f, float Paso = 0f, Vector3 Corre = default, bool Espejo = false);

    public static readonly Veces Uno = new(1), Par = new(2, Espejo: true);

    /// <summary>Evenly round the upright axis, unless a step is given.</summary>
    public static Veces Corro(int cuantas, double desde = 0, double paso = 0) =>
        new(cuantas, (float)desde, paso != 0 ? (float)paso : 360f / cuantas);

    public static Veces Fila(int cuantas, double x, double y, double z = 0) => new(cuantas, Corre: new((float)x, (float)y, (float)z));

    // ── rows ────────────────────────────────────────────────────────────────
    public readonly struct Parte(
        Figura figura, Veces veces, double x, double y, double z, double ancho, double alto, double fondo, double gx, double gy, double gz,
        Color color, string nombre)
    {
        public void Colgar(Node raiz, ShadowMode sombra)
        {
            Vector3 centro = new((float)x, (float)y, (float)z), tam = new((float)ancho, (float)alto, (float)fondo);
            for (int k = 0; k < veces.Cuantas; k++)
            {
                float lado = veces.Espejo && k == 0 ? -1f : 1f;
                Quaternion vuelta = Turn.Yaw(veces.Desde + k * veces.Paso);
                Vector3 lugar = vuelta.Apply(centro with { X = lado * centro.X }) + k * veces.Corre;
                var parte = new Node(veces.Cuantas == 1 || veces.Espejo ? nombre : nombre + k, raiz, lugar)
                {
                    LocalRotation = vuelta * Turn.Euler((float)gx, lado * (float)gy, lado * (float)gz),
                    LocalScale = tam,
                };
                parte.Add<MeshDrawer>().With(figura(tam), Fabrica.Lit(color), sombra);
            }
        }
    }

    public static void Colgar(Node raiz, Parte[] partes, ShadowMode sombra = ShadowMode.Off)
    {
        foreach (Parte parte in partes) parte.Colgar(raiz, sombra);
    }
}
