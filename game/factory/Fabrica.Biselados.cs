/*
 * Builds low-poly shapes as loose lists of corners and hangs them on nodes. A call for an object
 * asks a mesh method for its shape; that method rounds or clamps the request to a key, returns the
 * cached mesh while it is Alive, and otherwise builds and stores a new one. Building appends flat
 * faces to parallel lists, bakes one grey per corner in the same order, and closes with Malla.
 * Requests with equal keys get the same instance, so a caller that edits a mesh edits it for the
 * others too.
 */
namespace Kuvra;

/// <summary>
/// The soft toy look: a unit cube with bevelled edges, a faceted sphere and a prism, each with baked shade. They are
/// shared by all objects of one shape key; the object's own scale stretches them, so the bevel is chosen for the scale.
/// </summary>
public static partial class Fabrica
{
    /// <summary>
    /// Keyed by packed bevel buckets, by packed segments and rings, and by number of sides. A mesh
    /// that is no longer Alive is not a hit: it is rebuilt and its entry overwritten.
    /// </summary>
    static readonly Dictionary<int, Mesh> cacheBisel = [], cacheEsferaF = [], cachePrisma = [];

    /// <summary>Height gradient of a unit shape, darker at the foot.</summary>
    static float Degrade(float y) => AO_PISO + (1f - AO_PISO) * Calc.Clamp01(y + 0.5f);

    static Color Gris(float s) => new(s, s, s);

    // ── hard faces: every corner has its own vertex ─────────────────────────
    const int EJE_X = 0, EJE_Y = 1, EJE_Z = 2;   // along which a face is seen when its texture is laid on

    /// <summary>
    /// Drops the coordinate along the axis and shifts the other two by half, which takes a unit
    /// shape from -0.5..0.5 to 0..1. The prism runs from -1 to 1 in Y, so its sides get V from -0.5
    /// to 1.5.
    /// </summary>
    static Vector2 UvEje(Vector3 p, int eje) => eje switch
    {
        EJE_X => new(p.Z + 0.5f, p.Y + 0.5f),
        EJE_Y => new(p.X + 0.5f, p.Z + 0.5f),
        _ => new(p.X + 0.5f, p.Y + 0.5f),
    };

    /// <summary>A flat quad that faces to the side from which its corners run clockwise.</summary>
    public static void CaraDura(List<Vector3> v, List<Vector3> n, List<Vector2> uv, List<int> t, int eje,
        Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // Read before the corners are appended, because the indices count from the first new one.
        int s = v.Count;
        // The triangles are a, c, b and a, d, c, and the cross product takes c before b to match:
        // winding and normal have to turn together. Only a, b and c define it, so d must lie in
        // their plane.
        Vector3 normal = Vector3.Cross(c - a, b - a).Unit();
        v.AddRange(a, b, c, d);
        n.AddRange(normal, normal, normal, normal);
        uv.AddRange(UvEje(a, eje), UvEje(b, eje), UvEje(c, eje), UvEje(d, eje));
        t.AddRange(s, s + 2, s + 1, s, s + 3, s + 2);
    }

    /// <summary>
    /// Follows the corner order of CaraDura and does not check it, so a caller that passes the
    /// corners the other way round gets a triangle that faces backwards.
    /// </summary>
    public static void TriDuro(List<Vector3> v, List<Vector3> n, List<Vector2> uv, List<int> t, int eje, Vector3 a, Vector3 b, Vector3 c)
    {
        int s = v.Count;
        Vector3 normal = Vector3.Cross(c - a, b - a).Unit();
        v.AddRange(a, b, c);
        n.AddRange(normal, normal, normal);
        uv.AddRange(UvEje(a, eje), UvEje(b, eje), UvEje(c, eje));
        t.AddRange(s, s + 2, s + 1);
    }

    /// <summary>Shade of a bevelled cube: faces first, then chamfers, then corners.</summary>
    public static List<Color> HornearAO(List<Vector3> v, int nCaras, int nChaflanes)
    {
        // The two limits are end positions in v, not amounts. For the bevelled cube they are 24
        // and 72: corners 0 to 23 belong to faces, 24 to 71 to chamfers, the rest to the corner
        // triangles. Appending the parts in another order would shade them wrongly.
        var col = new List<Color>(v.Count);
        for (int i = 0; i < v.Count; i++)
            col.Add(Gris((i < nCaras ? AO_CARA : i < nChaflanes ? AO_CHAFLAN : AO_ESQUINA) * Degrade(v[i].Y)));
        return col;
    }

    /// <summary>Positions, normals, texture places and triangles of a mesh to be.</summary>
    static (List<Vector3>, List<Vector3>, List<Vector2>, List<int>) Listas(int esquinas = 0) =>
        (new(esquinas), new(esquinas), new(esquinas), new(esquinas * 3 / 2));

    static Mesh Malla(string nombre, List<Vector3> v, List<Vector3> n, List<Vector2> uv, List<int> t, List<Color> col) =>
        new Mesh(nombre) { Positions = [.. v], Normals = [.. n], Uv = [.. uv], Triangles = [.. t], Colors = [.. col] }.RecalculateBounds();

    // ── the bevelled cube ───────────────────────────────────────────────────
    public static Mesh ConstruirCuboBiselado(float b) => ConstruirCuboBiselado(b, b, b);

    public static Mesh ConstruirCuboBiselado(float bx, float by, float bz)
    {
        // 6 faces and 12 chamfers of 4 corners make 72, and 8 corner triangles of 3 add 24.
        var (v, n, uv, t) = Listas(esquinas: 96);
        // Half-widths of the flat faces. A bevel must stay below 0.5, or its faces would shrink to
        // nothing or turn inside out.
        float ex = 0.5f - bx, ey = 0.5f - by, ez = 0.5f - bz;
        const float H = 0.5f;

        // The cube is convex about its centre: a face that looks inwards has its corners in the wrong order.
        void Quad(int eje, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            // a + c points from the cube's centre through the middle of the quad. At s = 1 the X
            // face already has its normal on that side; at s = -1 the same order gives an inward
            // one, and swapping b with d reverses it while the diagonal a-c stays.
            if (Vector3.Dot(Vector3.Cross(c - a, b - a), a + c) < 0f) (b, d) = (d, b);
            CaraDura(v, n, uv, t, eje, a, b, c, d);
        }

        for (int s = 1; s >= -1; s -= 2) Quad(EJE_X, new(s * H, -ey, -ez), new(s * H, -ey, ez), new(s * H, ey, ez), new(s * H, ey, -ez));
        for (int s = 1; s >= -1; s -= 2) Quad(EJE_Y, new(-ex, s * H, -ez), new(ex, s * H, -ez), new(ex, s * H, ez), new(-ex, s * H, ez));
        for (int s = 1; s >= -1; s -= 2) Quad(EJE_Z, new(-ex, -ey, s * H), new(ex, -ey, s * H), new(ex, ey, s * H), new(-ex, ey, s * H));
        int nCaras = v.Count;

        // Four edges along Z, then four along Y, then four along X. Each chamfer uses the very
        // coordinates of the two faces it joins, so no gap opens even when the three bevels
        // differ.
        for (int sx = -1; sx <= 1; sx += 2)
            for (int sy = -1; sy <= 1; sy += 2)
                Quad(EJE_Y, new(sx * H, sy * ey, -ez), new(sx * H, sy * ey, ez), new(sx * ex, sy * H, ez), new(sx * ex, sy * H, -ez));
        for (int sx = -1; sx <= 1; sx += 2)
            for (int sz = -1; sz <= 1; sz += 2)
                Quad(EJE_X, new(sx * H, -ey, sz * ez), new(sx * H, ey, sz * ez), new(sx * ex, ey, sz * H), new(sx * ex, -ey, sz * H));
        for (int sy = -1; sy <= 1; sy += 2)
            for (int sz = -1; sz <= 1; sz += 2)
                Quad(EJE_Y, new(-ex, sy * H, sz * ez), new(ex, sy * H, sz * ez), new(ex, sy * ey, sz * H), new(-ex, sy * ey, sz * H));
        int nChaflanes = v.Count;

        for (int sx = -1; sx <= 1; sx += 2)
            for (int sy = -1; sy <= 1; sy += 2)
                for (int sz = -1; sz <= 1; sz += 2)
                {
                    // One corner from each of the three faces that meet here. Mirroring an axis
                    // reverses the turn, so four of the eight triangles need the swap below.
                    Vector3 a = new(sx * H, sy * ey, sz * ez), b = new(sx * ex, sy * H, sz * ez), c = new(sx * ex, sy * ey, sz * H);
                    if (Vector3.Dot(Vector3.Cross(c - a, b - a), a) < 0f) (b, c) = (c, b);
                    TriDuro(v, n, uv, t, EJE_Y, a, b, c);
                }
        return Malla("CuboBiselado", v, n, uv, t, HornearAO(v, nCaras, nChaflanes));
    }

    /// <summary>The bucket of a bevel given as a share of the cube's side.</summary>
    public static int Cuantizar(float biselLocal) =>
        Calc.Clamp(Calc.Round(MathF.Log(MathF.Max(biselLocal, 1e-4f) / BISEL_MIN) / MathF.Log(BISEL_RAZON)), 0, BISEL_BUCKETS - 1);

    /// <summary>
    /// Undoes Cuantizar up to rounding: one bucket more multiplies the bevel by BISEL_RAZON. The
    /// cap leaves flat faces at least 0.05 in half-width.
    /// </summary>
    public static float BiselDeIndice(int q) => MathF.Min(BISEL_MIN * MathF.Pow(BISEL_RAZON, q), 0.45f);

    /// <summary>The shared cube whose bevel measures about so many metres at this scale.</summary>
    public static Mesh MeshCuboBisel(float sx, float sy, float sz, float biselMundo)
    {
        // A mirrored scale takes the same bevel as its positive twin, and a scale of zero must not
        // divide by zero below.
        sx = MathF.Max(MathF.Abs(sx), 1e-4f);
        sy = MathF.Max(MathF.Abs(sy), 1e-4f);
        sz = MathF.Max(MathF.Abs(sz), 1e-4f);
        // The bevel may take at most 0.3 of the shortest side. Dividing by each scale then cancels
        // the later stretching: at scale (4, 1, 2) a bevel of 0.1 becomes the shares 0.025, 0.1
        // and 0.05, and each measures about 0.1 again on the object.
        float b = MathF.Min(biselMundo, 0.3f * MathF.Min(sx, MathF.Min(sy, sz)));
        int qx = Cuantizar(b / sx), qy = Cuantizar(b / sy), qz = Cuantizar(b / sz);
        // Five bits for each bucket, so keys stay distinct only while BISEL_BUCKETS is at most 32.
        // Buckets 1, 2 and 3 for x, y and z give 3 + 64 + 1024 = 1091.
        int clave = qz + 32 * qy + 1024 * qx;
        if (cacheBisel.TryGetValue(clave, out var malla) && malla.Alive()) return malla;
        // Built from the bucket's bevel, not the requested one, so the mesh does not depend on
        // which caller came first.
        malla = ConstruirCuboBiselado(BiselDeIndice(qx), BiselDeIndice(qy), BiselDeIndice(qz));
        malla.Name = $"CuboBisel_{qx}_{qy}_{qz}";
        return cacheBisel[clave] = malla;
    }

    static Mesh MeshCuboBisel(Vector3 escala, float biselMundo) => MeshCuboBisel(escala.X, escala.Y, escala.Z, biselMundo);

    // ── sphere and prism ────────────────────────────────────────────────────
    public static Mesh MeshEsferaFacetada(int seg, int anillos)
    {
        seg = Calc.Clamp(seg, 4, 12);
        // At least two rings, so that the top ring and the bottom ring below are different ones.
        anillos = Calc.Clamp(anillos, 2, 8);
        int clave = anillos + 100 * seg;
        if (cacheEsferaF.TryGetValue(clave, out var malla) && malla.Alive()) return malla;

        var (v, n, uv, t) = Listas();
        Vector3 P(int i, int j)
        {
            float polar = MathF.PI * i / anillos;
            // The poles are exact points, or their triangles would gape by a hair.
            float r = i == 0 || i == anillos ? 0f : 0.5f * MathF.Sin(polar);
            // The remainder makes the last column end on exactly the corners where the first
            // began.
            return EnCirculo(r, 0.5f * MathF.Cos(polar), j % seg, seg);
        }
        for (int i = 0; i < anillos; i++)
            for (int j = 0; j < seg; j++)
            {
                Vector3 a = P(i, j), b = P(i + 1, j), c = P(i + 1, j + 1), d = P(i, j + 1);
                // At the top a and d are both the pole, at the bottom b and c are. A quad there
                // would hold a triangle without area, and at the bottom also no usable normal.
                if (i == 0) TriDuro(v, n, uv, t, EJE_Y, a, b, c);
                else if (i == anillos - 1) TriDuro(v, n, uv, t, EJE_Y, a, c, d);
                else CaraDura(v, n, uv, t, EJE_Y, a, b, c, d);
            }
        var col = new List<Color>(v.Count);
        foreach (Vector3 p in v) col.Add(Gris(Degrade(p.Y)));
        return cacheEsferaF[clave] = Malla($"EsferaFacetada_{seg}x{anillos}", v, n, uv, t, col);
    }

    /// <summary>2 tall and 1 wide, like the built-in cylinder.</summary>
    public static Mesh MeshPrisma(int lados)
    {
        lados = Calc.Clamp(lados, 3, 16);
        if (cachePrisma.TryGetValue(lados, out var malla) && malla.Alive()) return malla;

        var (v, n, uv, t) = Listas();
        Vector3 R(int k, float y) => EnCirculo(0.5f, y, k % lados, lados);
        for (int k = 0; k < lados; k++)
        {
            // Points outwards through the middle of the side; only its direction counts, so the
            // sum is not halved. The larger part picks the axis that squeezes the texture least.
            Vector3 medio = R(k, 0f) + R(k + 1, 0f);
            int eje = MathF.Abs(medio.X) >= MathF.Abs(medio.Z) ? EJE_X : EJE_Z;
            CaraDura(v, n, uv, t, eje, R(k, -1f), R(k + 1, -1f), R(k + 1, 1f), R(k, 1f));
        }
        // Each cap is a fan from corner 0, lados - 2 triangles: 4 for a hexagon. The lower one
        // swaps its last two corners to face down.
        for (int k = 1; k <= lados - 2; k++)
        {
            TriDuro(v, n, uv, t, EJE_Y, R(0, 1f), R(k, 1f), R(k + 1, 1f));
            TriDuro(v, n, uv, t, EJE_Y, R(0, -1f), R(k + 1, -1f), R(k, -1f));
        }
        var col = new List<Color>(v.Count);
        // Degrade expects heights from -0.5 to 0.5 and would be fully bright from y = 0.5 upwards,
        // so the gradient is spread over -1 to 1 here.
        foreach (Vector3 p in v) col.Add(Gris(AO_PISO + (1f - AO_PISO) * Calc.Clamp01((p.Y + 1f) / 2f)));
        return cachePrisma[lados] = Malla("Prisma" + lados, v, n, uv, t, col);
    }

    // ── objects ─────────────────────────────────────────────────────────────
    public static Node CuboR(string nombre, Node? padre, Vector3 pos, Vector3 escala, Material? mat, ShadowMode sombra) =>
        ConMalla(nombre, padre, MeshCuboBisel(escala, BISEL_MUNDO_R), mat, sombra, pos, Vector3.Zero, escala);

    /// <summary>
    /// The scale picks the mesh once, at creation. Scaling the node afterwards stretches the bevel
    /// with it.
    /// </summary>
    public static Node CuboEdif(string nombre, Node? padre, Vector3 pos, Vector3 escala, Material? mat) =>
        ConMalla(nombre, padre, MeshCuboBisel(escala, BISEL_MUNDO_EDIF), mat, ShadowMode.On, pos, Vector3.Zero, escala);

    public static Node CuboEdifRot(string nombre, Node? padre, Material? mat, ShadowMode sombra, Vector3 pos, Vector3 euler, Vector3 escala) =>
        ConMalla(nombre, padre, MeshCuboBisel(escala, BISEL_MUNDO_EDIF), mat, sombra, pos, euler, escala);

    public static Node CuboEdifSinSombra(string nombre, Node? padre, Material? mat, Vector3 pos, Vector3 euler, Vector3 escala) =>
        CuboEdifRot(nombre, padre, mat, ShadowMode.Off, pos, euler, escala);

    public static Node Bola(string nombre, Node? padre, Material? mat, bool sombra, int seg, int anillos, Vector3 pos, Vector3 euler, Vector3 escala) =>
        ConMalla(nombre, padre, MeshEsferaFacetada(seg, anillos), mat, sombra ? ShadowMode.On : ShadowMode.Off, pos, euler, escala);

    /// <summary>
    /// The mesh is 2 tall, so escala.Y is half the finished height: 1.5 gives a prism 3 high.
    /// </summary>
    public static Node Prisma(string nombre, Node? padre, Material? mat, int lados, bool sombra, Vector3 pos, Vector3 euler, Vector3 escala) =>
        ConMalla(nombre, padre, MeshPrisma(lados), mat, sombra ? ShadowMode.On : ShadowMode.Off, pos, euler, escala);
}
