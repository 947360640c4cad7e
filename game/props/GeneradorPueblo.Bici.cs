/*
 * Builds a bicycle from two meshes made by hand, one shared by both wheels and one for the frame,
 * plus small boxes and a prism. The meshes are drawn face by face: bars are made of quads, and
 * each quad is turned to face a direction its caller gives. Finished meshes are kept in static
 * fields and reused by later bicycles while they are alive. Wheel positions and frame ends share
 * the same coordinates and must be changed together.
 */
namespace Kuvra;

// Leaning bicycle, and the small kit of faces and bars that it is made of.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// Empty until the first bicycle; a mesh that is no longer alive is built again on the next
    /// request.
    /// </summary>
    public static Mesh? mallaRuedaBici, mallaCuadroBici;

    public static void BiciApoyada(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Bici", padre, pos);
        // Sets the whole turn at once: 8 degrees of lean about x together with the heading, which
        // is why Vacio gets no angle.
        raiz.LocalEuler = new(8f, rotY, 0f);
        Material oscuro = Fabrica.Lit(new(0.15f, 0.15f, 0.18f)), rueda = Fabrica.Lit(new(0.8f, 0.81f, 0.84f));
        Material pintura = Fabrica.Lit(Rng.Unit() > 0.5f ? new(0.85f, 0.3f, 0.3f) : new(0.3f, 0.55f, 0.85f));
        // The hub height of 0.35 equals the wheel's outer radius, so the wheel reaches down to y =
        // 0.
        PiezaMalla("RuedaB1", raiz, new(0.55f, 0.35f, 0f), MallaRuedaBici(), rueda);
        PiezaMalla("RuedaB2", raiz, new(-0.55f, 0.35f, 0f), MallaRuedaBici(), rueda);
        PiezaMalla("CuadroB", raiz, Vector3.Zero, MallaCuadroBici(), pintura);
        //                                x     y      z  width height depth
        raiz.Bloque("AsientoB",  oscuro, -0.23, 0.905, 0, 0.26, 0.06,  0.14);
        raiz.Bloque("ManubrioB", oscuro,  0.34, 0.93,  0, 0.05, 0.05,  0.5);
        Fabrica.Prisma("PlatoB", raiz, oscuro, lados: 8, sombra: false, new(-0.08f, 0.28f, 0.035f), new(90f, 0f, 0f), new(0.22f, 0.012f, 0.22f));
        raiz.Bloque("PedalesB",  oscuro, -0.08, 0.28,  0, 0.04, 0.04,  0.34);
        raiz.Bloque("ParrillaB", oscuro, -0.58, 0.745, 0, 0.34, 0.035, 0.2);
        raiz.Tragable("Bici");
    }

    // ── kit ─────────────────────────────────────────────────────────────────
    /// <summary>A quad that faces the given side.</summary>
    public static void CaraMalla(MallaEnObra malla, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 afuera, Color col)
    {
        // The corners must go around the quad, in either direction, and the first three must not
        // lie on one line. If the normal points away from the wanted side, it is negated and p1
        // and p3 change places, which reverses the winding: (0,0,0), (1,0,0), (1,1,0) face +z, and
        // asking for -z flips them. Only the side of afuera matters, not its length.
        Vector3 normal = Vector3.Cross(p1 - p0, p2 - p0).Unit();
        if (Vector3.Dot(normal, afuera) < 0f)
        {
            normal = -normal;
            (p1, p3) = (p3, p1);
        }
        // Read before the vertices are added, so it is the index of the first. Each quad has four
        // vertices of its own, which keeps its shading flat.
        int i = malla.Siguiente;
        foreach (Vector3 p in (ReadOnlySpan<Vector3>)[p0, p1, p2, p3]) malla.Vertice(p, normal: normal, color: col);
        malla.Cuadro(i, i + 1, i + 2, i + 3);
    }

    /// <summary>A closed square bar.</summary>
    public static void BarraMalla(MallaEnObra malla, Vector3 a, Vector3 b, float grosor, Color col)
    {
        // The two ends must differ, or the bar has no direction.
        Vector3 d = (b - a).Unit();
        // A cross product with a parallel axis vanishes, so steep bars use z as their reference
        // instead of y. For a bar along x, s points along z and u along y, each half a thickness
        // long.
        Vector3 s = Vector3.Cross(d, MathF.Abs(d.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ).Unit() * (grosor / 2f);
        Vector3 u = Vector3.Cross(s, d).Unit() * (grosor / 2f);
        // The corners go around the section, so each neighbouring pair, joined from a to b, bounds
        // one long side.
        ReadOnlySpan<Vector3> e = [-s - u, s - u, s + u, -s + u];
        CaraMalla(malla, a + e[0], a + e[1], a + e[2], a + e[3], -d, col);   // the ends
        CaraMalla(malla, b + e[0], b + e[1], b + e[2], b + e[3],  d, col);
        CaraMalla(malla, a + e[0], a + e[1], b + e[1], b + e[0], -u, col);   // below and above
        CaraMalla(malla, a + e[3], a + e[2], b + e[2], b + e[3],  u, col);
        CaraMalla(malla, a + e[0], a + e[3], b + e[3], b + e[0], -s, col);   // the sides
        CaraMalla(malla, a + e[1], a + e[2], b + e[2], b + e[1],  s, col);
    }

    public static Mesh ArmarMalla(string nombre, Action<MallaEnObra> dibujar)
    {
        var malla = new MallaEnObra(256);
        dibujar(malla);
        return malla.Terminar(nombre);
    }

    /// <summary>In the x-y plane, with its axle along z.</summary>
    public static Mesh MallaRuedaBici() => mallaRuedaBici.Alive() ? mallaRuedaBici : mallaRuedaBici = ArmarMalla("RuedaBici", ArmarRuedaBici);

    static void ArmarRuedaBici(MallaEnObra malla)
    {
        const int GAJOS = 12;
        const float FUERA = 0.35f, DENTRO = 0.285f, Z = 0.03f;
        Color goma = new Color(0.2f, 0.2f, 0.23f).ToLinear();
        for (int k = 0; k < GAJOS; k++)
        {
            // The sum of the two edge directions points through the middle of the segment: k = 0
            // gives about (1.87, 0.5). It faces the tread outwards and, negated, the inner rim
            // towards the axle.
            Vector3 medio = En(k, 1f, 0f) + En(k + 1, 1f, 0f);
            CaraMalla(malla, En(k, FUERA, -Z), En(k, FUERA, Z), En(k + 1, FUERA, Z), En(k + 1, FUERA, -Z), medio, goma);
            CaraMalla(malla, En(k, DENTRO, -Z), En(k, DENTRO, Z), En(k + 1, DENTRO, Z), En(k + 1, DENTRO, -Z), -medio, goma);
            for (int s = 1; s >= -1; s -= 2)
            {
                float z = Z * s;
                CaraMalla(malla, En(k, FUERA, z), En(k + 1, FUERA, z), En(k + 1, DENTRO, z), En(k, DENTRO, z), new(0f, 0f, s), goma);
            }
        }
        // With twelve segments, corners fall exactly on both axes, so the spokes end on the inner
        // rim. They stay white to show the material's colour, while the tyre is darkened by its
        // vertices.
        BarraMalla(malla, new(-DENTRO, 0f, 0f), new(DENTRO, 0f, 0f), 0.03f, Color.White);   // spokes
        BarraMalla(malla, new(0f, -DENTRO, 0f), new(0f, DENTRO, 0f), 0.03f, Color.White);

        static Vector3 En(int k, float radio, float z) =>
            new(radio * Calc.Cos(Calc.TAU * k / GAJOS), radio * Calc.Sin(Calc.TAU * k / GAJOS), z);
    }

    /// <summary>White: its material gives the colour.</summary>
    public static Mesh MallaCuadroBici() =>
        mallaCuadroBici.Alive() ? mallaCuadroBici : mallaCuadroBici = ArmarMalla("CuadroBici", ArmarCuadroBici);

    static void ArmarCuadroBici(MallaEnObra malla)
    {
        // The joints are worked out by hand: at y = 0.82 the seat tube is at x = -0.215 and the
        // fork at about 0.377, where the top tube ends. Moving either tube means recomputing the
        // ends that meet it. The points at x = 0.55 and -0.55 are the wheel centres.
        ReadOnlySpan<(Vector2 a, Vector2 b, float grosor)> tubos =
        [
            //    from x  y            to x    y       thick
            (new(-0.08f,  0.28f), new(-0.23f,  0.88f), 0.055f),   // seat tube
            (new(-0.215f, 0.82f), new( 0.377f, 0.82f), 0.055f),   // top tube
            (new(-0.08f,  0.28f), new( 0.45f,  0.62f), 0.055f),   // down tube
            (new( 0.55f,  0.35f), new( 0.34f,  0.92f), 0.055f),   // fork
            (new(-0.08f,  0.28f), new(-0.55f,  0.35f), 0.04f),    // chain stay
            (new(-0.215f, 0.82f), new(-0.55f,  0.35f), 0.04f),    // seat stay
        ];
        foreach (var (a, b, grosor) in tubos) BarraMalla(malla, new(a, 0f), new(b, 0f), grosor, Color.White);
    }

    public static Node PiezaMalla(string nombre, Node padre, Vector3 pos, Mesh malla, Material mat) =>
        PiezaBloques(nombre, padre, pos, Vector3.Zero, malla, mat, sombra: false);
}
