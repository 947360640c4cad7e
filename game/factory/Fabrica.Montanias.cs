/*
 * Grows a mountain from a seed and bakes its light, snow and haze into the corner colours.
 * MontaniaGO picks the detail for the distance, turns the node, brings the sun into its space and
 * asks MeshMontaniaNatural for the mesh. There a Relieve draws peaks and spurs, Laderas samples
 * its heights on rings, and the rings are cut into flat faces coloured one by one. Chance comes
 * from HashM with fixed second numbers, so altering one of those, or the order of the faces,
 * changes existing mountains. The sun is baked in, so a mountain does not follow it later.
 */
namespace Kuvra;

/// <summary>
/// Faceted mountains for the horizon: peaks joined by ridges, spurs that run down from them, snow above a wavy line, and
/// haze that takes the far ones into the sky. One seed always gives one mountain.
/// </summary>
public static partial class Fabrica
{
    // By distance: near, middle, far. The block-built town has finer ones, without a surface of their own.
    static readonly (int seg, int anillos, float bruma)[] NIVELES_MONTANIA = [(18, 9, 0.06f), (14, 7, 0.5f), (10, 4, 0.8f)];
    static readonly (int seg, int anillos, float bruma)[] NIVELES_DE_BLOQUES = [(22, 12, 0.06f), (14, 8, 0.5f), (10, 4, 0.8f)];
    static Material? matMontania;

    // Where the sun stands when the scene has none
    static readonly Vector3 SOL_DE_REPUESTO = new(-0.496904f, 0.3478328f, -0.7950464f);

    static readonly Color VERDE_PIE = new(0.4f, 0.5f, 0.33f), CALIDO = new(1.1f, 1f, 0.86f);
    static readonly Color NIEVE = new(0.93f, 0.96f, 1f), ROCA_SOLEADA = new(0.78f, 0.68f, 0.58f);
    static readonly Vector2 UV_NIEVE = new(0.20666666f, 0.275f);

    /// <summary>nivel: 0 near, 1 middle, 2 far. falda: depth of the skirt that hides the foot.</summary>
    public static Node MontaniaGO(string nombre, Node? padre, int semilla, int nivel, Vector3 pos, float radio, float alto,
        Color roca, Color bruma, float falda)
    {
        // The current level's region sets the amount of snow here and is read again by Relieve for
        // the shape, so a seed is tied to its look only within one region.
        int region = KuvraLowPoly.RegionDeNivel(Campania.actual);
        // Any nivel other than 0 or 1, negative ones included, counts as far.
        var (seg, anillos, mezclaBruma) = (KuvraLowPoly.Activo ? NIVELES_MONTANIA : NIVELES_DE_BLOQUES)[nivel is 0 or 1 ? nivel : 2];
        float nieve = region switch { KuvraLowPoly.ALPES => 1f, KuvraLowPoly.QUEBRADA => 0.65f, _ => 0f };

        Node n = Vacio(nombre, padre, pos);
        // Seed 10 gives 377 % 360 = 17 degrees. The turn has to come before the sun is converted
        // below, or the lit side would be baked in the wrong direction.
        n.LocalRotation = Turn.Yaw(semilla * 37.7f % 360f);
        // Only near mountains of the block-built town ask for a texture; null here also tells the
        // mesh to shade steep faces more strongly.
        Texture? textura = KuvraLowPoly.Activo || nivel != 0 ? null : TexIA("roca");
        Vector3 sol = n.DirectionToLocal(DirSolEscena());
        Mesh malla = MeshMontaniaNatural(semilla, seg, anillos, radio, alto, roca, nieve, mezclaBruma, bruma, textura != null, sol, falda);
        var dibujo = n.Add<MeshDrawer>();
        if (KuvraLowPoly.Activo) dibujo.With(KuvraLowPoly.RockSurface(malla), KuvraLowPoly.SurfaceMaterial, ShadowMode.Off);
        else if (textura != null) dibujo.With(malla, LitTex(textura, Color.White, 1f), ShadowMode.Off);
        else dibujo.With(malla, matMontania ??= Solido(Color.White), ShadowMode.Off);
        return n;
    }

    /// <summary>Towards the scene's sun, or zero without one.</summary>
    public static Vector3 DirSolEscena()
    {
        Light? sol = KuvraMain.I?.solEscena;
        if (!sol.Alive())
        {
            // A light that is not Alive may still be a reference other than null, and would then
            // compete with the living ones in the loop. On equal brightness the first one found
            // stays.
            sol = null;
            foreach (Light luz in Light.All)
                if (luz.Kind == LightKind.Sun && (sol == null || luz.Intensity > sol.Intensity)) sol = luz;
        }
        // The light shines along Forward, so its opposite points to the sun.
        return sol == null ? Vector3.Zero : -sol.Node.Forward;
    }

    /// <summary>0 to 1, the same for the same two numbers.</summary>
    public static float HashM(int a, int b)
    {
        // Integer overflow is part of the mixing, and negative numbers simply wrap.
        uint c = unchecked((uint)a * 374761393u ^ (uint)b * 668265263u ^ 0x9E3779B9u);
        c ^= c >> 13;
        c = unchecked(c * 1274126177u);
        // Both halves fit in 24 bits, so the result can reach 1 but not pass it. Code that turns
        // it into a count or an index has to allow for exactly 1.
        return ((c >> 16) ^ (c & 0xFFFFFFu)) / 16777215f;
    }

    // ── relative heights: 1 is the top of the main peak ─────────────────────
    static float EnTramo(float x, float z, float ax, float az, float vx, float vz) => Calc.Clamp01(((x - ax) * vx + (z - az) * vz) / (vx * vx + vz * vz));
    static float Largo(float x, float z) => MathF.Sqrt(x * x + z * z);

    /// <summary>Peaks, and the ridges that sag between the main one and the others.</summary>
    public static float AlturaMacizo(float x, float z, float[] px, float[] pz, float[] ph, float[] pr, int n, float radio)
    {
        // Shapes are joined by the highest one, not added, so overlapping peaks and ridges do not
        // pile up.
        float h = 0f;
        for (int i = 0; i < n; i++)
        {
            float d = Largo(x - px[i], z - pz[i]) / pr[i];
            // The power hollows the cone: halfway out, 0.5 to the 1.7 leaves about 0.31 of the
            // peak's height.
            if (d < 1f) h = MathF.Max(h, ph[i] * MathF.Pow(1f - d, 1.7f));
        }
        for (int j = 1; j < n; j++)
        {
            float vx = px[j] - px[0], vz = pz[j] - pz[0];
            // EnTramo divides by the squared length, so two peaks on nearly the same spot get no
            // ridge.
            if (vx * vx + vz * vz < 0.001f) continue;
            float t = EnTramo(x, z, px[0], pz[0], vx, vz);
            float d = Largo(x - px[0] - t * vx, z - pz[0] - t * vz) / (0.22f * radio);
            // The crest runs straight from one height to the other and sags most in the middle, to
            // 1 - 1.36 / 4 = 0.66. Between peaks of 1 and 0.6 that is 0.8 * 0.66 = 0.528; at both
            // ends the sag is nil, so the ridge meets the peaks.
            if (d < 1f) h = MathF.Max(h, MathF.Pow(1f - d, 1.4f) * (1f - 1.36f * t * (1f - t)) * (ph[0] + (ph[j] - ph[0]) * t));
        }
        return h;
    }

    /// <summary>Spurs, each falling from its peak to nothing.</summary>
    public static float AlturaEstribaciones(float x, float z, float[] eax, float[] eaz, float[] ebx, float[] ebz, float[] eh, int ne, float ancho)
    {
        float h = 0f;
        for (int i = 0; i < ne; i++)
        {
            float vx = ebx[i] - eax[i], vz = ebz[i] - eaz[i];
            if (vx * vx + vz * vz < 0.001f) continue;
            float t = EnTramo(x, z, eax[i], eaz[i], vx, vz);
            float d = Largo(x - eax[i] - t * vx, z - eaz[i] - t * vz) / ancho;
            // The squared fall leaves a quarter of the height at halfway and nothing at the end.
            // The sine adds waves of up to 18 percent, shifted by the spur's own end point.
            if (d < 1f) h = MathF.Max(h, MathF.Pow(1f - d, 1.5f) * (1f + 0.18f * MathF.Sin(ebx[i] + 9f * t)) * (1f - t) * (1f - t) * eh[i]);
        }
        return h;
    }

    /// <summary>The shape of one mountain: peaks with the ridges between them, and the spurs that run down from them.</summary>
    sealed class Relieve
    {
        readonly float radio;
        readonly int region = KuvraLowPoly.RegionDeNivel(Campania.actual);
        readonly float[] px, pz, ph, pr;              // peaks: place, height, reach; the first is the main one
        readonly float[] eax, eaz, ebx, ebz, eh;      // spurs: from, to, height

        public Relieve(int semilla, float radio)
        {
            this.radio = radio;
            // Two to four peaks. With 2.999 instead of 3 a hash of exactly 1 still gives four.
            int n = 2 + (int)(HashM(semilla, 1) * 2.999f);
            (px, pz, ph, pr) = (new float[n], new float[n], new float[n], new float[n]);
            px[0] = (HashM(semilla, 2) - 0.5f) * radio * 0.3f;
            pz[0] = (HashM(semilla, 3) - 0.5f) * radio * 0.3f;
            ph[0] = 1f;
            // The reach shrinks by the distance from the centre, so the cone ends inside the
            // radius. The other peaks below keep to the same limit.
            pr[0] = radio - Largo(px[0], pz[0]);
            for (int i = 1; i < n; i++)
            {
                // Other peaks stand 0.3 to 0.62 of the radius out and reach 0.45 to 0.82 in
                // height, so the first stays the highest.
                float a = 2.4f * i + Calc.TAU * HashM(semilla, 10 + i), d = radio * (0.3f + 0.32f * HashM(semilla, 20 + i));
                px[i] = d * MathF.Cos(a);
                pz[i] = d * MathF.Sin(a);
                ph[i] = 0.45f + 0.37f * HashM(semilla, 30 + i);
                pr[i] = (0.85f + 0.15f * HashM(semilla, 40 + i)) * (radio - d);
            }

            int ne = 2 + (int)(HashM(semilla, 50) * 2.999f);
            (eax, eaz, ebx, ebz, eh) = (new float[ne], new float[ne], new float[ne], new float[ne], new float[ne]);
            for (int i = 0; i < ne; i++)
            {
                // Slightly less than n, so that a hash of 1 gives the last peak and not an index
                // past the end.
                int p = (int)(HashM(semilla, 60 + i) * (n - 0.001f));
                float a = Calc.TAU * HashM(semilla, 70 + i), largo = radio * (0.6f + 0.35f * HashM(semilla, 80 + i));
                (eax[i], eaz[i], eh[i]) = (px[p], pz[p], 0.8f * ph[p]);
                // A spur starts at 0.8 of its peak; with the largest wave that is 0.8 * 1.18 =
                // 0.944, still below the top. It may run past the radius, where Laderas sets the
                // foot to zero anyway.
                ebx[i] = eax[i] + largo * MathF.Cos(a);
                ebz[i] = eaz[i] + largo * MathF.Sin(a);
            }
        }

        public float Altura(float x, float z)
        {
            // Takes a place in metres from the centre and returns a share of the full height;
            // callers multiply by alto.
            float macizo = AlturaMacizo(x, z, px, pz, ph, pr, px.Length, radio);
            float estribacion = AlturaEstribaciones(x, z, eax, eaz, ebx, ebz, eh, eh.Length, 0.16f * radio);
            return KuvraLowPoly.FormaCumbre(MathF.Max(macizo, estribacion), region);
        }
    }

    /// <summary>
    /// Rings of corners from the summit to the foot, and one below it. Each lies outside the last one: where the slope folded
    /// over, one would see through it.
    /// </summary>
    static Vector3[,] Laderas(Relieve forma, int semilla, int seg, int anillos, float radio, float alto, float falda)
    {
        // Row 0 repeats one point above the centre, which need not be the main peak; rows 1 to
        // anillos are the rings, and the last row is the skirt.
        var g = new Vector3[anillos + 2, seg];
        float[] dentro = new float[seg], fuera = new float[seg];
        for (int j = 0; j < seg; j++)
        {
            g[0, j] = new(0f, forma.Altura(0f, 0f) * alto, 0f);
            g[anillos + 1, j] = EnCirculo(1.18f * radio, -falda, j, seg);
        }
        // dentro holds the radii of the ring just finished, all zero at first. The two arrays
        // change places after each ring, so fuera is overwritten, not cleared.
        for (int i = 1; i <= anillos; i++, (dentro, fuera) = (fuera, dentro))
            for (int j = 0; j < seg; j++)
            {
                float r = i / (float)anillos;
                // The turn is at most 0.175 of a step either way, so neighbouring corners keep
                // their order around the ring.
                float corre = HashM(11 * semilla + i, 100 + j), gira = (HashM(7 * semilla + i, j) - 0.5f) * 0.35f, a = Calc.TAU * (j + gira) / seg;
                float ro = i == anillos ? radio * (0.95f + 0.1f * corre) : radio * MathF.Pow(r, 0.85f) * (0.86f + 0.28f * corre);
                float vecinos = MathF.Max(dentro[(j + 1) % seg], dentro[(j + seg - 1) % seg]);
                // With radius 100, a drawn 41, an inner corner at 40 and inner neighbours at 43
                // and 38, the result is the largest of 41, 45 and 43. Without this floor the
                // uneven radii could let a ring cross the one inside it.
                fuera[j] = ro = MathF.Max(ro, MathF.Max(dentro[j] + 0.05f * radio, vecinos));
                float x = ro * MathF.Cos(a), z = ro * MathF.Sin(a), y = 0f;
                if (i < anillos)
                {
                    float quiebre = 2f * (HashM(13 * semilla + i, 300 + j) - 0.5f);
                    // Height 0.5 on a mountain of 100, with quiebre 1 and r 0.5, gives 50 * 1.16 +
                    // 1.75 = 59.75. The floor of 0.5 keeps inner corners above the foot ring,
                    // which lies at zero.
                    y = MathF.Max(0.5f, forma.Altura(x, z) * alto * (1f + 0.16f * quiebre) + (1f - r) * quiebre * alto * 0.035f);
                }
                g[i, j] = new(x, y, z);
            }
        return g;
    }

    // ── faces ───────────────────────────────────────────────────────────────
    /// <summary>Appends one flat face that looks up.</summary>
    public static void TriMont(List<Vector3> v, List<Color> col, List<Vector2> uvs, List<int> tris,
        Vector3 a, Vector3 b, Vector3 c, Vector2 ua, Vector2 ub, Vector2 uc, Color color)
    {
        // The texture places must swap along with their corners.
        if (MiraAbajo(a, b, c)) (b, c, ub, uc) = (c, b, uc, ub);
        // Each face gets corners of its own, which keeps it flat when the normals are
        // recalculated. The indices are taken before the corners are added.
        tris.AddRange(v.Count, v.Count + 1, v.Count + 2);
        v.AddRange(a, b, c);
        col.AddRange(color, color, color);
        uvs.AddRange(ua, ub, uc);
    }

    /// <summary>
    /// The sign of the upward part of Cross(b - a, c - a). An upright or empty triangle gives zero
    /// and does not count as looking down.
    /// </summary>
    static bool MiraAbajo(Vector3 a, Vector3 b, Vector3 c) => (b.Z - a.Z) * (c.X - a.X) - (b.X - a.X) * (c.Z - a.Z) < 0f;

    /// <summary>
    /// U runs once around the mountain and jumps from 1 to 0 on the negative X side; faces that
    /// cross that line are mended in Cara.
    /// </summary>
    public static Vector2 UvMont(Vector3 p, float alto) => new(MathF.Atan2(p.Z, p.X) / Calc.TAU + 0.5f, Calc.Clamp01(p.Y / alto));

    /// <summary>dirSol: towards the sun, in the mesh's space; zero takes a low sun from behind the left shoulder.</summary>
    public static Mesh MeshMontaniaNatural(int semilla, int seg, int anillos, float radio, float alto, Color roca, float nieve,
        float mezclaBruma, Color bruma, bool conTextura, Vector3 dirSol, float falda)
    {
        dirSol = dirSol.LengthSquared() < 1e-4f ? SOL_DE_REPUESTO : Vector3.Normalize(dirSol);
        var forma = new Relieve(semilla, radio);
        Vector3[,] g = Laderas(forma, semilla, seg, anillos, radio, alto, falda);

        // What colours a face
        float detalle = 1f - Calc.Clamp01(mezclaBruma / 0.75f);
        // Taller mountains carry snow further down: from 0.66 of the height at 34 or less to 0.54
        // at 140 or more. At 87 it is 0.6, a line at 52.2.
        float lineaNieve = alto * (1f - (0.34f + 0.12f * Calc.Clamp01((alto - 34f) / 106f)));
        Color rocaBaja = roca * 0.66f, rocaAlta = Color.Lerp(roca * 1.12f, ROCA_SOLEADA, 0.3f);

        float CuantaNieve(Vector3 centro, Vector3 normal, int k)
        {
            if (nieve <= 0f) return 0f;
            // Three waves around the mountain, shifted by the seed, plus a small offset for each
            // face so that the edge is ragged.
            float linea = lineaNieve + 0.05f * alto * MathF.Sin(3f * MathF.Atan2(centro.Z, centro.X) + semilla)
                + 0.04f * alto * (HashM(19 * semilla, k) - 0.5f);
            // Lower in gullies, higher where the sun melts it
            linea -= 0.07f * alto * Calc.Clamp01((forma.Altura(centro.X, centro.Z) * alto - centro.Y) / (0.07f * alto));
            linea += 0.055f * alto * Calc.Clamp01(Vector3.Dot(normal, dirSol));
            // Snow fades in over 8 percent of the height and needs a normal.Y above 0.32, full
            // from 0.57. A face 4 percent above the line with normal.Y 0.445 gets 0.5 * 0.5 = 0.25
            // of nieve.
            return Calc.Clamp01((centro.Y - linea) / (0.08f * alto)) * Calc.Clamp01((normal.Y - 0.32f) * 4f) * nieve;
        }

        Color ColorCara(Vector3 centro, Vector3 normal, int k, float blanca)
        {
            float hf = Calc.Clamp01(centro.Y / alto);
            Color c = Color.Lerp(rocaBaja, rocaAlta, hf);
            // The tint bands fade in between 0.12 and 0.27 of the height and out between 0.78 and
            // 0.9. Half the faces turn warm, the others cool; at a haze of 0.75 or more detalle is
            // zero and the tints vanish.
            float banda = Calc.Clamp01((hf - 0.12f) / 0.15f) * (1f - Calc.Clamp01((hf - 0.78f) / 0.12f));
            c = HashM(29 * semilla, k) < 0.5f
                ? Color.Lerp(c, c * new Color(1.07f, 1f, 0.9f), 0.65f * banda * detalle)
                : Color.Lerp(c, c * new Color(0.93f, 0.97f, 1.06f), 0.55f * banda * detalle);
            // A level face is brightened to 1.06, an upright one darkened to 0.9 with a texture
            // and 0.8 without.
            c *= 1.06f - Calc.Clamp01(1f - normal.Y) * (conTextura ? 0.16f : 0.26f);
            float pie = 1f - Calc.Clamp01(hf / 0.22f);
            c = Color.Lerp(c, VERDE_PIE, pie * pie * normal.Y * 0.55f * detalle);
            c = Color.Lerp(c, c * CALIDO, Calc.Clamp01(Vector3.Dot(normal, dirSol)) * 0.55f * (1f - mezclaBruma));
            c *= 0.95f + 0.1f * HashM(17 * semilla, k);
            // Snow goes over the rock colours and haze over both, so distant snow pales into the
            // sky as well.
            if (blanca > 0f) c = Color.Lerp(c, NIEVE, blanca);
            c = Color.Lerp(c, bruma, mezclaBruma);
            return Lin(c);
        }

        // One triangle per segment at the top and two for each of the rows below, skirt included.
        // With 18 segments and 9 rings that is 342 faces and 1026 corners.
        int esquinas = 3 * seg * (2 * anillos + 1);
        var (v, col, uvs, tris) = (new List<Vector3>(esquinas), new List<Color>(esquinas), new List<Vector2>(esquinas), new List<int>(esquinas));
        int id = 0;
        void Cara(Vector3 a, Vector3 b, Vector3 c)
        {
            // The running number seeds the face's snow offset and tints, so the order of the Cara
            // calls decides the colours.
            int k = id++;
            Vector3 centro = (a + b + c) / 3f, normal = Vector3.Cross(b - a, c - a);
            normal = (normal.Y < 0f ? -normal : normal).Unit();
            float blanca = CuantaNieve(centro, normal, k);
            Vector2 ua = UvMont(a, alto), ub = UvMont(b, alto), uc = UvMont(c, alto);
            if (MathF.Max(ua.X, MathF.Max(ub.X, uc.X)) - MathF.Min(ua.X, MathF.Min(ub.X, uc.X)) > 0.5f)   // across the seam
            {
                // Places 0.97, 0.02 and 0.98 become 0.97, 1.02 and 0.98. Otherwise nearly the
                // whole texture would be squeezed backwards into this one face.
                if (ua.X < 0.5f) ua.X += 1f;
                if (ub.X < 0.5f) ub.X += 1f;
                if (uc.X < 0.5f) uc.X += 1f;
            }
            // With all three corners on one point of the texture, no rock pattern crosses a snowy
            // face.
            if (conTextura && blanca > 0.55f) ua = ub = uc = UV_NIEVE;
            TriMont(v, col, uvs, tris, a, b, c, ua, ub, uc, ColorCara(centro, normal, k, blanca));
        }

        for (int j = 0; j < seg; j++) Cara(g[0, 0], g[1, j], g[1, (j + 1) % seg]);
        for (int i = 1; i <= anillos; i++)
            for (int j = 0; j < seg; j++)
            {
                int s = (j + 1) % seg;
                Vector3 a = g[i, j], b = g[i, s], c = g[i + 1, s], d = g[i + 1, j];
                // Of the two ways to cut a square one may lie outside it.
                bool porAC = HashM(23 * semilla + i, j) < 0.5f;
                // The hash picks a diagonal to avoid a regular grain. If either triangle of that
                // cut looks down, the square is folded along it in plan, and the other diagonal is
                // taken.
                if (porAC ? MiraAbajo(a, b, c) || MiraAbajo(a, c, d) : MiraAbajo(a, b, d) || MiraAbajo(b, c, d)) porAC = !porAC;
                Cara(a, b, porAC ? c : d);
                Cara(porAC ? a : b, c, d);
            }
        return new Mesh("Montania") { Positions = [.. v], Colors = [.. col], Uv = [.. uvs], Triangles = [.. tris] }
            .RecalculateNormals().RecalculateBounds();
    }
}
