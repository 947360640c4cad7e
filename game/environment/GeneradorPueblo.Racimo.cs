/*
 * Turns a list of ellipsoids into one flat-shaded mesh whose colours already hold the light.
 * Builders call Elipsoide once for each puff and then Malla, which places a shaken copy of a
 * shared ball for each entry, colours its corners by height, and finally splits all triangles
 * apart to shade each as a whole. The dice in Malla are seeded from counts, so the same puffs in
 * the same order give the same mesh.
 */
namespace Kuvra;

// Faceted puffs melted into one mesh. Light and haze stand in its colours: a rosy belly, a creamy top, gold where a fixed sun
// meets a face.
public static partial class GeneradorPueblo
{
    /// <summary>A ball in twelve corners, and the same split once.</summary>
    static Vector3[]? icoV, esferaV;
    static int[] icoT = [], esferaT = [];

    /// <summary>
    /// Fills the shared balls on first use; Malla calls it before reading them. The guard tests
    /// esferaV, which is set last.
    /// </summary>
    public static void EsferaBase()
    {
        if (esferaV != null) return;
        const float F = 1.618034f;
        icoV = [.. new Vector3[]
        {
            new(-1f, F, 0f), new(1f, F, 0f), new(-1f, -F, 0f), new(1f, -F, 0f), new(0f, -1f, F), new(0f, 1f, F),
            new(0f, -1f, -F), new(0f, 1f, -F), new(F, 0f, -1f), new(F, 0f, 1f), new(-F, 0f, -1f), new(-F, 0f, 1f),
        }.Select(Vector3.Normalize)];
        icoT =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];

        var v = new List<Vector3>(icoV);
        var t = new List<int>(240);
        var medios = new Dictionary<(int, int), int>();
        // Sorting the pair gives an edge one key from both sides, so its two triangles share the
        // midpoint: 12 corners + 30 edges = 42. Normalize lifts the midpoint onto the ball.
        int Medio(int a, int b)
        {
            var borde = a < b ? (a, b) : (b, a);
            if (medios.TryGetValue(borde, out int m)) return m;
            v.Add(Vector3.Normalize((v[a] + v[b]) / 2f));
            return medios[borde] = v.Count - 1;
        }
        for (int i = 0; i < icoT.Length; i += 3)
        {
            int a = icoT[i], b = icoT[i + 1], c = icoT[i + 2], u = Medio(a, b), w = Medio(b, c), x = Medio(c, a);
            // Three corner triangles and the middle one, all wound like their parent. Malla takes
            // its normals from this winding, so a swapped pair would turn a facet's light round.
            t.AddRange([a, u, x, b, w, u, c, x, w, u, w, x]);
        }
        esferaT = [.. t];
        esferaV = [.. v];
    }

    public sealed class Racimo
    {
        public struct Blob
        {
            public Vector3 centro, radios;
            public float plano;      // no corner lies below
            public float tono;       // brightness
            public Quaternion rot;
            public bool gema;        // twelve corners instead of forty-two
        }

        // Light that is baked in
        static readonly Vector3 LUZ = new(0.5003003f, 0.7204324f, 0.48028824f);
        static readonly Color SOMBRA = new Color(0.93f, 0.7f, 0.81f).ToLinear(), DORADO = new Color(1f, 0.84f, 0.48f).ToLinear();

        public readonly List<Blob> blobs = new(24);

        public void Elipsoide(Vector3 centro, Vector3 radios, float plano, float tono) =>
            Elipsoide(gema: false, centro, radios, plano, tono, Quaternion.Identity);

        public void Elipsoide(bool gema, Vector3 centro, Vector3 radios, float plano, float tono, Quaternion rot) =>
            blobs.Add(new() { centro = centro, radios = radios, plano = plano, tono = tono, rot = rot, gema = gema });

        public Mesh Malla(Color panza, Color medio, Color crema, Color aire, float mezclaAire)
        {
            EsferaBase();
            mezclaAire = Calc.Clamp01(mezclaAire);
            // The floor of 0.01 keeps y / cima below from dividing by zero.
            float cima = 0.01f;
            foreach (Blob b in blobs) cima = MathF.Max(cima, b.centro.Y + b.radios.Y);

            // Soft puffs, shaken a little
            var v = new List<Vector3>(42 * blobs.Count);
            var col = new List<Color>(42 * blobs.Count);
            var t = new List<int>(240 * blobs.Count);
            var dado = new LocalRandom(blobs.Count * 6151 + 17);
            foreach (Blob b in blobs)
            {
                int desde = v.Count;
                // A corner moves by at most half of this each way, 12 percent of the smallest
                // radius. It is shaken once and shared by its triangles, so no cracks open.
                float tiembla = 0.24f * MathF.Min(b.radios.X, MathF.Min(b.radios.Y, b.radios.Z));
                foreach (Vector3 p in b.gema ? icoV! : esferaV!)
                {
                    Vector3 e = b.rot.Apply(b.radios * p);
                    float dx = dado.NextFloat(), dy = dado.NextFloat(), dz = dado.NextFloat();
                    // The cut at plano comes after the shake, or the flat underside would be
                    // rough.
                    float y = MathF.Max(b.plano, b.centro.Y + e.Y + tiembla * (dy - 0.5f)), k = Calc.Clamp01(y / cima);
                    // Two ramps that meet at medio: k = 0.25 is halfway from panza to medio, k =
                    // 0.75 halfway from medio to crema.
                    Color c = k >= 0.5f ? Color.Lerp(medio, crema, 2f * k - 1f) : Color.Lerp(panza, medio, 2f * k);
                    col.Add(Fabrica.Lin(Color.Lerp(c * b.tono, aire, mezclaAire)));
                    v.Add(new(b.centro.X + e.X + tiembla * (dx - 0.5f), y, b.centro.Z + e.Z + tiembla * (dz - 0.5f)));
                }
                foreach (int i in b.gema ? icoT : esferaT) t.Add(desde + i);
            }

            // Facets, each lit as a whole
            var malla = new Mesh("Racimo")
            {
                Positions = new Vector3[t.Count], Normals = new Vector3[t.Count], Colors = new Color[t.Count],
                Triangles = new int[t.Count],
            };
            dado = new LocalRandom(t.Count * 31 + 7);
            for (int i = 0; i < t.Count; i += 3)
            {
                Vector3 a = v[t[i]], b = v[t[i + 1]], c = v[t[i + 2]], n = Vector3.Cross(b - a, c - a).Unit();
                // LUZ has length 1, so d is the cosine between facet and light: 1 faces it, below
                // 0 looks away.
                float d = Vector3.Dot(n, LUZ);
                float brillo = MathF.Min(0.8f + 0.3f * Calc.Clamp01(d) + (dado.NextFloat() - 0.5f) * 0.018f, 1.12f);
                Color cara = (col[t[i]] + col[t[i + 2]]) * (0.5f * brillo);
                // The shade grows as the facet turns away: d = -0.28 mixes in 0.34, and from about
                // -0.41 on it stays at 0.45.
                if (d < 0.12f) cara = Color.Lerp(cara, SOMBRA * brillo, MathF.Min((0.12f - d) * 0.85f, 0.45f));
                else if (d > 0.55f)
                {
                    // Gold eases in without an edge: d = 0.775 gives q = 0.5 and a share of 0.11,
                    // d = 1 the full 0.22.
                    float q = Calc.Clamp01((d - 0.55f) / 0.45f);
                    cara = Color.Lerp(cara, DORADO, 0.22f * q * q * (3f - 2f * q));
                }
                // Corners are not shared between facets here; a shared one could hold only one
                // normal and colour, and the flat look would be lost.
                for (int k = 0; k < 3; k++)
                {
                    malla.Positions[i + k] = v[t[i + k]];
                    malla.Normals[i + k] = n;
                    malla.Colors[i + k] = cara.WithAlpha(1f);
                    malla.Triangles[i + k] = i + k;
                }
            }
            malla.RecalculateBounds();
            // Must follow RecalculateBounds, which would overwrite the added margin.
            malla.Bounds = malla.Bounds.Grown(new(10f, 70f, 10f));
            return malla;
        }
    }
}
