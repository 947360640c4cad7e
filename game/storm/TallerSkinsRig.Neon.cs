/*
 * Builds the lit sign of the garage and keeps it in step with the language. ArmarNeon makes the
 * board, its rim, the halo and a tube drawer still without a mesh, then calls ActualizarNeon,
 * which picks the word, has its mesh built and fits the other pieces to the bounds of that mesh.
 * MeshLetras and MeshKanji both turn their tables into boxes through Tubo and merge them, so a
 * word is drawn as one mesh with one material. Parpadear needs the material and halo from
 * ArmarNeon, and changes only colours, never shapes.
 */
namespace Kuvra;

/// <summary>The word over the garage, bent from tubes: Latin letters from strokes, Chinese and Japanese ones from little grids.</summary>
public sealed partial class TallerSkinsRig
{
    /// <summary>
    /// A letter is 1.2 m wide, so a step of 1.7 leaves 0.5 m between neighbours.
    /// </summary>
    const float AVANCE = 1.7f, GROSOR = 0.3f;             // from one Latin letter to the next; depth
    const float ALTO = 1.8f;                              // of every sign, metres
    const int REJA = 19;                                  // cells a side
    /// <summary>
    /// A cell is 1.8 / 19, about 0.095 m. A sign steps 22 cells for a grid of 19, which leaves
    /// three dark columns, about 0.28 m, between two signs.
    /// </summary>
    const float CELDA = ALTO / REJA, AVANCE_REJA = 22f * CELDA;

    /// <summary>Centre and size of a tube in the letter's own place, and its turn in degrees.</summary>
    readonly record struct Trazo(float X, float Y, float Ancho, float Alto, float Giro = 0f);

    /// <summary>
    /// Strokes lie in a box 1.2 wide and 1.8 high with its origin at the lower left; IZQUIERDA,
    /// centred on 0.15 and 0.3 wide, covers x from 0 to 0.3. A positive turn leans the top to the
    /// left, as the leg of R and the diagonal of N need. The 18.4 degrees of the latter come from
    /// the gap between the two posts: 0.6 across and 1.8 up, and atan(0.6 / 1.8) is 18.4.
    /// </summary>
    static readonly Trazo
        //                  centre         size
        IZQUIERDA    = new(0.15f, 0.900f,  0.3f, 1.80f),
        EJE          = new(0.60f, 0.900f,  0.3f, 1.80f),
        DERECHA      = new(1.05f, 0.900f,  0.3f, 1.80f),
        ARRIBA       = new(0.60f, 1.650f,  1.2f, 0.30f),
        MEDIO        = new(0.60f, 0.900f,  1.2f, 0.30f),
        MEDIO_CORTO  = new(0.55f, 0.900f,  1.0f, 0.30f),
        ABAJO        = new(0.60f, 0.150f,  1.2f, 0.30f),
        TRONCO_T     = new(0.60f, 0.750f,  0.3f, 1.50f),
        ARRIBA_R     = new(0.55f, 1.650f,  1.1f, 0.30f),
        PANZA_R      = new(0.95f, 1.275f,  0.3f, 0.75f),
        MEDIO_R      = new(0.55f, 0.900f,  1.1f, 0.30f),
        PATA_R       = new(1.05f, 0.420f,  0.3f, 1.00f, Giro: 33f),
        MENTON_G     = new(1.05f, 0.450f,  0.3f, 0.90f),
        LENGUA_G     = new(0.85f, 0.900f,  0.7f, 0.30f),
        ARRIBA_I     = new(0.60f, 1.650f,  0.8f, 0.30f),
        ABAJO_I      = new(0.60f, 0.150f,  0.8f, 0.30f),
        DIAGONAL_N   = new(0.60f, 0.900f,  0.3f, 1.95f, Giro: 18.4f);

    /// <summary>
    /// MeshLetras looks up each character here without a fallback, so a garage word with a letter
    /// that has no entry, or in lower case, throws. Add the strokes before the word.
    /// </summary>
    static readonly Dictionary<char, Trazo[]> ALFABETO = new()
    {
        ['T'] = [ARRIBA, TRONCO_T],
        ['A'] = [IZQUIERDA, DERECHA, ARRIBA, MEDIO],
        ['L'] = [IZQUIERDA, ABAJO],
        ['E'] = [IZQUIERDA, ARRIBA, MEDIO_CORTO, ABAJO],
        ['R'] = [IZQUIERDA, ARRIBA_R, PANZA_R, MEDIO_R, PATA_R],
        ['G'] = [IZQUIERDA, ARRIBA, ABAJO, MENTON_G, LENGUA_G],
        ['O'] = [IZQUIERDA, DERECHA, ARRIBA, ABAJO],
        ['F'] = [IZQUIERDA, ARRIBA, MEDIO_CORTO],
        ['I'] = [EJE, ARRIBA_I, ABAJO_I],
        ['C'] = [IZQUIERDA, ARRIBA, ABAJO],
        ['N'] = [IZQUIERDA, DERECHA, DIAGONAL_N],
    };

    /// <summary>
    /// Rows run from top to bottom and must be REJA long, with REJA rows to a sign. MeshKanji
    /// counts on it: a shorter row that ends in a lit cell would be read past its end, and a lit
    /// cell beyond the last column would keep its loop from advancing.
    /// </summary>
    static readonly Dictionary<string, string[]> KANJI = new()
    {
        ["CHE"] =
        [
            ".......##..........",
            "......###..........",
            "......###..........",
            ".#################.",
            ".#################.",
            "....####...........",
            "....###..###.......",
            "...###...###.......",
            "...###...###.......",
            "..###############..",
            "...##############..",
            ".........###.......",
            ".........###.......",
            ".#################.",
            ".#################.",
            ".........###.......",
            ".........###.......",
            ".........###.......",
            ".........###.......",
        ],
        ["KU"] =
        [
            ".........##........",
            ".........###.......",
            "..################.",
            "..################.",
            "..###...###........",
            "..##....###........",
            "..##.#############.",
            "..##.#############.",
            "..##...##..##......",
            "..##..###..##......",
            "..##.############..",
            "..##..###########..",
            "..##.......##......",
            "..##.......##......",
            ".#################.",
            ".#################.",
            ".##........##......",
            ".##........##......",
            "..#........##......",
        ],
        ["SHA"] =
        [
            "........###........",
            "........###........",
            ".#################.",
            ".#################.",
            "........###........",
            "...#############...",
            "...#############...",
            "...##...###...##...",
            "...#############...",
            "...#############...",
            "...##...###...##...",
            "...#############...",
            "...#############...",
            "........###........",
            ".#################.",
            ".#################.",
            "........###........",
            "........###........",
            "........###........",
        ],
        ["KO"] =
        [
            "..........#........",
            ".........###.......",
            "..################.",
            "..################.",
            "..##......##.......",
            "..##.#############.",
            "..##.#############.",
            "..##.....####......",
            "..##.############..",
            "..##.###..##...##..",
            "..##.############..",
            "..##.###..##..###..",
            "..##.###.####.###..",
            "..##.############..",
            ".###......##.......",
            ".#################.",
            ".##.##############.",
            "###.......##.......",
            "..........##.......",
        ],
    };

    /// <summary>
    /// Holds the meshes of MeshLetras by word, shared by whatever rigs are built, since it is
    /// static.
    /// </summary>
    static readonly Dictionary<string, Mesh> mallasNeon = [];

    // ── the sign on the wall, above the tallest hat ─────────────────────────
    static readonly Vector3 LUGAR_NEON = new(0f, 18.7f, PARED_Z - 0.6f);
    static readonly Color NEON = new(1f, 0.3f, 0.55f), TUBO_NEON = new(1f, 0.72f, 0.84f), BORDE_NEON = new(0.45f, 0.95f, 1f);
    const float ANCHO_PALABRA = 9f, ESCALA_KANJI = 1.35f; // longer words get smaller; many strokes need more room
    const float ALTO_CARTEL = 3.2f, MARGEN_CARTEL = 0.8f;

    Node? neonFondo, neonBorde;
    MeshDrawer? neonMF, neonHalo;
    Material? matNeon;
    /// <summary>
    /// The word now hanging, or null before the first; ActualizarNeon compares against it to skip
    /// needless work.
    /// </summary>
    string? palabraNeon;
    float neonFase;

    void ArmarNeon()
    {
        var cartel = new Node("Cartel", Node, LUGAR_NEON);
        Vector3 tam = new(10f, ALTO_CARTEL, 0.3f);   // until the word is known
        // The viewer is on the negative Z side. The rim sits 0.1 behind the board, the halo 0.2
        // before it and the tubes 0.3, so each shows in front of the last.
        neonBorde = Fabrica.CuboEdifSinSombra("NeonBorde", cartel, Fabrica.Unlit(BORDE_NEON), new(0f, 0f, 0.1f), default, tam);
        neonFondo = Fabrica.CuboEdifSinSombra("NeonFondo", cartel, Fabrica.Unlit(TINTA), default, default, tam);
        neonHalo = Resplandor("NeonHalo", cartel, new(0f, 0f, -0.2f), Vector2.One, NEON);
        matNeon = Fabrica.Unlit(TUBO_NEON);
        neonMF = new Node("NeonTALLER", cartel).Add<MeshDrawer>().With(null, matNeon, ShadowMode.Off);
        // Must come last: it needs the drawer, board, rim and halo, and replaces the provisional
        // sizes.
        ActualizarNeon();
    }

    void Parpadear(float dt)
    {
        neonFase += dt;
        // Low noise drops the sign to 0.3; otherwise a quick ripple keeps it between 0.86 and 1.
        // The halo's alpha follows, from 0.18 in a drop to 0.6 at the brightest.
        float brillo = Noise.At(neonFase * 6f, 0.37f) < 0.2f ? 0.3f : 0.93f + 0.07f * Calc.Sin(29f * neonFase);
        matNeon!.BaseColor = Color.Lerp(NEON, TUBO_NEON, brillo);
        neonHalo!.Material!.BaseColor = NEON.WithAlpha(0.6f * brillo);
    }

    /// <summary>Hangs up the word of the current language, with a board behind it that fits.</summary>
    public void ActualizarNeon()
    {
        if (!neonMF.Alive() || !neonFondo.Alive()) return;
        string[] letrero = Lengua.TODAS[Idioma.Actual].garage;
        // The entries are either pieces of a Latin word or keys of KANJI. Joined they serve as the
        // identity of the word: "SHA" and "KO" compare as "SHAKO".
        string palabra = string.Concat(letrero);
        if (palabra == palabraNeon) return;
        palabraNeon = palabra;
        // The first entry decides for the whole word, so Latin pieces and KANJI keys cannot be
        // mixed in one sign.
        bool conLetras = !KANJI.ContainsKey(letrero[0]);
        neonMF.Mesh = conLetras ? MeshLetras(palabra) : MeshKanji(letrero);

        Bounds letras = neonMF.Mesh.Bounds;
        // Five letters measure 4 * 1.7 + 1.2 = 8 m and keep the full 1.1; six measure 9.7 and
        // shrink to 9 / 9.7, about 0.93. Grid signs keep their scale however many there are, and
        // the board grows instead. Its height is fixed, so a scale above 2.9 / 1.8, about 1.6,
        // would push the signs over its edge.
        float escala = conLetras ? MathF.Min(1.1f, ANCHO_PALABRA / (letras.Max.X - letras.Min.X)) : ESCALA_KANJI;
        float ancho = escala * (letras.Max.X - letras.Min.X) + 2f * MARGEN_CARTEL;
        neonMF.Node.LocalScale = new(escala, escala, 0.3f);   // flat, or the strokes run together when seen from the side
        // The mesh starts at its lower left corner, so it is moved back by its scaled centre. The
        // real bounds are used because a turned stroke, like the leg of R, reaches outside the
        // letter's box.
        neonMF.Node.LocalPosition = (-0.5f * escala * (letras.Min + letras.Max)) with { Z = -0.3f };
        // 0.3 less than the rim both ways, which leaves 0.15 m of it showing on every side.
        neonFondo.LocalScale = new(ancho - 0.3f, ALTO_CARTEL - 0.3f, 0.3f);
        neonBorde!.LocalScale = new(ancho, ALTO_CARTEL, 0.3f);
        neonHalo!.Node.LocalScale = new(1.35f * ancho, 1.4f * ALTO_CARTEL, 1f);
    }

    static Mesh MeshLetras(string palabra)
    {
        // A kept mesh may have been destroyed meanwhile; then it is built again and replaces the
        // dead entry.
        if (mallasNeon.TryGetValue(palabra, out Mesh? hecha) && hecha.Alive()) return hecha;
        var tubos = new List<(Mesh, Matrix4x4)>();
        for (int k = 0; k < palabra.Length; k++)
            foreach (Trazo t in ALFABETO[palabra[k]])
                tubos.Add(Tubo(new(AVANCE * k + t.X, t.Y, 0f), new(t.Ancho, t.Alto, GROSOR), t.Giro, bisel: 0.08f));
        return mallasNeon[palabra] = Mesh.Merge("Neon" + palabra, tubos);
    }

    /// <summary>One tube for each run of lit cells.</summary>
    static Mesh MeshKanji(string[] claves)
    {
        var tubos = new List<(Mesh, Matrix4x4)>();
        for (int k = 0; k < claves.Length; k++)
            for (int fila = 0; fila < REJA; fila++)
            {
                string celdas = KANJI[claves[k]][fila];
                for (int desde = celdas.IndexOf('#'); desde >= 0;)
                {
                    // Ends one past the last lit cell. The column is tested before the character,
                    // or a run that touches the right edge would read beyond the row.
                    int hasta = desde;
                    while (hasta < REJA && celdas[hasta] == '#') hasta++;
                    float ancho = (hasta - desde) * CELDA;
                    // Rows count downwards but Y goes up, hence REJA - fila. In the second row of
                    // CHE cells 6 to 8 are lit: width 3 cells, centre at 7.5 cells or 0.71 m
                    // across, and 17.5 cells or 1.66 m up.
                    Vector3 centro = new(AVANCE_REJA * k + desde * CELDA + ancho / 2f, (REJA - fila - 0.5f) * CELDA, 0f);
                    // The bevel must stay under half a cell, about 0.047 m; the 0.08 of the Latin
                    // letters would not fit.
                    tubos.Add(Tubo(centro, new(ancho, CELDA, GROSOR), giro: 0f, bisel: 0.02f));
                    // Searching from the very end of the row is allowed and gives -1, which ends
                    // the loop.
                    desde = celdas.IndexOf('#', hasta);
                }
            }
        return Mesh.Merge("NeonKanji", tubos);
    }

    static (Mesh, Matrix4x4) Tubo(Vector3 centro, Vector3 tam, float giro, float bisel)
    {
        // Scale first, then turn, then place: an uneven scale after the turn would skew the box.
        Matrix4x4 lugar = Matrix4x4.CreateScale(tam) * Matrix4x4.CreateRotationZ(giro * Calc.RAD);
        lugar.Translation = centro;
        return (Fabrica.MeshCuboBisel(tam.X, tam.Y, tam.Z, bisel), lugar);
    }
}
