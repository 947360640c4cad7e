/*
 * Builds a silo and a water tower, each as a root node with separate pieces for body, roof, ladder
 * and the like. Both ask the Blender catalogue first, with a variant chosen from the position, and
 * otherwise use meshes made by the Armar methods and fetched through Cached. The silo needs only a
 * body from the catalogue, while the tower takes all five parts or none. Tinted materials sit in
 * static fields that all towers share, and Tragable is called on a root once its pieces are
 * attached.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Silo and water tower.
public static partial class KuvraLowPoly
{
    // Tinted copies of the surface material, kept for the run.
    public static Material? agroTinteTorreTanque, agroTinteCuba, agroTinteTapa, agroTinteTorreMolino, agroTinteAspa;
    /// <summary>
    /// One slot for each tint pair, passed by ref to AgroTinte. The index is the variant modulo 2,
    /// so the length must match the tint arrays below.
    /// </summary>
    public static readonly Material?[] tqBlenderMatTorre = new Material?[2];
    public static readonly Material?[] tqBlenderMatCuba = new Material?[2];
    public static readonly Material?[] tqBlenderMatTapa = new Material?[2];

    /// <summary>
    /// The three tint arrays are read with one index, so entries at the same place form a scheme: 0
    /// is brown legs, blue vat and red lid, 1 is grey legs, green vat and blue lid. A third scheme
    /// needs an entry in each, longer material arrays and another modulus in TanqueAguaBlender.
    /// </summary>
    public static readonly Color[] tqBlenderTinteTorre = [new(0.66f, 0.50f, 0.36f), new(0.58f, 0.62f, 0.68f)];
    public static readonly Color[] tqBlenderTinteCuba = [new(0.47f, 0.68f, 0.91f), new(0.60f, 0.82f, 0.72f)];
    public static readonly Color[] tqBlenderTinteTapa = [new(0.87f, 0.36f, 0.26f), new(0.30f, 0.55f, 0.85f)];

    // ── silo ────────────────────────────────────────────────────────────────
    public static Node SiloLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Silo", parent, pos);
        // The test for n comes before the remainder, because an empty catalogue would otherwise
        // mean a division by zero.
        int n = VariantesBlender("silo"), v = n > 0 ? VarianteEn(pos, 3.7f, 7.3f) % n : 0;
        // The body decides the branch: without it, the generated silo is built whole and no
        // catalogue part is used.
        if (n > 0 && MallaBlender("silo", v) is { } cuerpo)
        {
            AgroPieza("CuerpoSi", raiz, cuerpo);
            // Roof and ladder are optional here; one that the catalogue lacks is left out, not
            // replaced by the generated piece.
            if (ParteBlender("silo", v, "techo") is { } techo) AgroPieza("TechoSi", raiz, techo);
            if (ParteBlender("silo", v, "escalera") is { } escalera) AgroPieza("EscaleraSi", raiz, escalera, sombra: false);
        }
        else
        {
            // The Armar methods know nothing of the position, so all generated silos have the same
            // shape.
            AgroPieza("CuerpoSi", raiz, Cached("LP_agro_silo_cuerpo_v1", ArmarSilo));
            AgroPieza("TechoSi", raiz, Cached("LP_agro_silo_techo_v1", ArmarTechoSilo));
            AgroPieza("EscaleraSi", raiz, Cached("LP_agro_silo_escalera_v1", ArmarEscaleraSilo), sombra: false);
        }
        return raiz.Tragable("Silo");
    }

    /// <summary>
    /// The cone starts at 5.05, just where the drum of ArmarSilo ends (0.25 + 4.8), and has its
    /// side count and fase, so the facets line up. It ends at 6.55, inside the collar (6.46 to
    /// 6.58), and the cap starts there too, which leaves no gap.
    /// </summary>
    static void ArmarTechoSilo(Geometry g) => g.Poner(
        Sup(Superficie.Tejado),
        //   sides  foot  height  radius  on top
        Tambor(12,  5.05, 1.5,    1.44,   0.24,  Rgb(0.72, 0.32, 0.27), fase: 15),    // cone
        Sup(Superficie.Liso),
        Tambor( 8,  6.46, 0.12,   0.38,   0.38,  Iron * 1.8f, tapas: Cara.Arriba),    // vent collar
        Tambor( 8,  6.55, 0.22,   0.3,    0.3,   Iron * 1.8f, tapas: Cara.Arriba));   // vent cap

    /// <summary>
    /// Neighbouring parts overlap slightly: the plinth ends at 0.28 and the drum starts at 0.25.
    /// The four bands start at 1.05, 2.2, 3.35 and 4.5 and stand 0.07 proud of the drum. The top
    /// band is closed only below, since the roof cone has the same radius, 1.44, and covers it;
    /// change the two together.
    /// </summary>
    static void ArmarSilo(Geometry g) => g.Poner(
    [
        //                     sides  foot             height  radius  on top
        Tambor(                  12,  0,               0.28,   1.42,   1.42,  Rgb(0.66, 0.64, 0.60), fase: 15, tapas: Cara.Arriba),   // plinth
        Sup(Superficie.Liso),
        Tambor(                  12,  0.25,            4.8,    1.3,    1.3,   Iron * 2f, fase: 15),                                   // drum
        .. Serie(4, k => [Tambor(12,  1.05 + 1.15 * k, 0.16,   1.37,   1.37,  Iron, fase: 15, tapas: Cara.Tapas)]),                   // bands
        Tambor(                  12,  4.9,             0.17,   1.44,   1.44,  Iron, fase: 15, tapas: Cara.Abajo),                     // top band
        //   centre           size
        Cubo(0, 0.46, -1.24,  0.72, 0.56, 0.52,  Iron * 1.35f),   // hatch housing
        Cubo(0, 0.16, -1.42,  0.46, 0.3,  0.3,   Iron),           // outlet
    ]);

    /// <summary>
    /// The ladder runs up the -Z side, in front of the drum's radius of 1.3, with rungs from 0.55
    /// to 5.05. The cage sides span z -1.92 to -1.44 and so join the hoops at -1.9 to the rails at
    /// -1.46. The pipe stands at x -1.52 to clear the top band, and its level stretch starts one
    /// pipe radius further out, at -1.605, to fill the corner.
    /// </summary>
    static void ArmarEscaleraSilo(Geometry g)
    {
        Color hierro = Iron * 1.6f, cano = Iron * 1.3f;
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                 sides  centre / from                      size / to           radius
            .. Par(s => [Cubo(         0.22 * s, 2.8,            -1.46,   0.06,  5.0,  0.06,         hierro)]),   // rails
            .. Serie(10, k => [Cubo(   0,        0.55 + 0.5 * k, -1.46,   0.5,   0.05, 0.05,         hierro)]),   // rungs
            .. Serie(4, k =>
            [
                Cubo(                  0,        1.9 + k,        -1.9,    0.64,  0.05, 0.05,         hierro),     // cage hoops
                .. Par(s => [Cubo(     0.31 * s, 1.9 + k,        -1.68,   0.05,  0.05, 0.48,         hierro)]),   // their sides
            ]),
            Tubo(                 6,  -1.52,     0,               0,     -1.52,  6.3,  0,    0.085,  cano),       // pipe riser
            Tubo(                 6,  -1.605,    6.3,             0,     -0.275, 6.3,  0,    0.085,  cano),       // pipe over the roof
            Tubo(                 6,  -0.36,     6.3,             0,     -0.36,  5.87, 0,    0.085,  cano),       // pipe drop
            .. Serie(3, k => [Cubo(   -1.4,      1.2 + 1.7 * k,   0,      0.34,  0.1,  0.24,         hierro)]),   // pipe brackets
        ]);
    }

    // ── water tower ─────────────────────────────────────────────────────────
    static readonly Color TORRE_TANQUE = new(0.58f, 0.62f, 0.68f);

    public static Node TanqueAguaLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("TanqueAgua", parent, pos);
        // Has to run while the root is still empty: on false it has added nothing, and the
        // generated pieces below can follow. On true the root is complete, Tragable included.
        if (TanqueAguaBlender(raiz, pos)) return raiz;

        // This tint has to stay the colour that ArmarTorreTanque hands to AgroCompensar, hence the
        // shared constant.
        Material torre = AgroTinte(ref agroTinteTorreTanque, "LP_TorreTanque", TORRE_TANQUE);
        Material cuba = AgroTinte(ref agroTinteCuba, "LP_CubaTanque", new(0.35f, 0.62f, 0.75f));
        Material tapa = AgroTinte(ref agroTinteTapa, "LP_TapaTanque", new(0.36f, 0.40f, 0.44f));
        AgroPieza("PatasT", raiz, Cached("LP_agro_tanque_torre_v1", ArmarTorreTanque), torre);
        AgroPieza("Tanque", raiz, Cached("LP_agro_tanque_cuba_v1", ArmarCuba), cuba);
        AgroPieza("ArosT", raiz, Cached("LP_agro_tanque_aros_v1", ArmarArosTanque), sombra: false);
        AgroPieza("TapaT", raiz, Cached("LP_agro_tanque_tapa_v1", ArmarTapaTanque), tapa);
        AgroPieza("EscaleraT", raiz, Cached("LP_agro_tanque_escalera_v1", ArmarEscaleraTanque), sombra: false);
        return raiz.Tragable("TanqueAgua");
    }

    /// <summary>White, like the lid: their materials alone give the colour.</summary>
    static void ArmarCuba(Geometry g) => g.Poner(
        //   sides  foot  height  radius  on top
        Tambor(12,  4.6,  1.4,    1.5,    1.5,  Color.White, tapas: Cara.Abajo));   // vat

    /// <summary>
    /// The hoops start at 4.64, 5.24 and 5.84, within the vat's 4.6 to 6.0, and stand out by 0.06.
    /// As a piece of their own they are not coloured by the vat's tinted material.
    /// </summary>
    static void ArmarArosTanque(Geometry g) => g.Poner(
    [
        Sup(Superficie.Liso),
        //                     sides  foot            height  radius  on top
        .. Serie(3, k => [Tambor(12,  4.64 + 0.6 * k, 0.13,   1.56,   1.56,  Iron, tapas: Cara.Tapas)]),   // hoops
    ]);

    /// <summary>
    /// The lid rests at 6.0, the vat's upper edge (4.6 + 1.4), and closes the vat, which has no top
    /// face. Its own open tip, radius 0.2, is hidden by the slightly wider knob at 6.95.
    /// </summary>
    static void ArmarTapaTanque(Geometry g) => g.Poner(
        Sup(Superficie.Metal),
        //   sides  foot  height  radius  on top
        Tambor(12,  6.0,  0.95,   1.62,   0.2,   Color.White, tapas: Cara.Abajo),     // lid
        Tambor( 8,  6.95, 0.22,   0.22,   0.22,  Color.White, tapas: Cara.Arriba));   // knob

    static void ArmarTorreTanque(Geometry g)
    {
        // These colours are worked out against the tint of the legs' material, which colours the
        // whole mesh, deck included.
        Color patas = AgroCompensar(Iron * 1.7f, TORRE_TANQUE), vigas = AgroCompensar(Iron * 1.35f, TORRE_TANQUE);
        Color madera = AgroCompensar(new(0.52f, 0.41f, 0.30f), TORRE_TANQUE);
        var torre = new Reticula(Pie: 1.12f, Tope: 0.96f, Alto: 4.6f, Ala: 0.26f, Espesor: 0.08f, Viga: 0.09f, Cruz: 0.06f, Sobra: 0.2f);
        ArmarReticula(g, torre, anillos: [1.4f, 3f, 4.5f], cruces: [1.4f, 3f, 4.5f], patas, vigas);
        // The head struts end at 4.52, the underside of the deck. The deck's top is at 4.64, so
        // the vat, whose foot is at 4.6, sinks in a little and shows no gap. The wood surface is
        // set last so that only the deck gets it.
        g.Poner(
        [
            //                           centre / from                  size / to                    thickness
            Cubo(                         0,         2.3,   0,           0.14,     4.6,   0.14,            patas),      // central pipe
            .. Par(sz => Par(sx => [Palo(-0.96 * sx, 3.95, -0.96 * sz,  -1.2 * sx, 4.52, -1.2 * sz,  0.1,  patas)])),   // head struts
            Sup(Superficie.Madera),
            Cubo(                         0,         4.58,  0,           2.3,      0.12,  2.3,             madera),     // deck
        ]);
    }

    /// <summary>
    /// The rails stand at z -1.68, just clear of the lid's radius of 1.62, and end at 6.3, above
    /// the lid's edge. The stand-offs reach inwards to z -1.1 at heights 1.4 and 3.0, where
    /// ArmarTorreTanque has rings, so move both together.
    /// </summary>
    static void ArmarEscaleraTanque(Geometry g)
    {
        Color hierro = Iron * 1.6f;
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                             centre                            size
            .. Par(s => [Cubo(             0.22 * s, 3.25,           -1.68,  0.06, 6.1,  0.06,  hierro)]),   // rails
            .. Serie(12, k => [Cubo(       0,        0.55 + 0.5 * k, -1.68,  0.5,  0.05, 0.05,  hierro)]),   // rungs
            .. Cada([1.4, 3.0], y => [Cubo(0,        y,              -1.4,   0.06, 0.06, 0.6,   hierro)]),   // stand-offs
            .. Serie(3, k =>
            [
                Cubo(                      0,        2.6 + 1.1 * k,  -2.05,  0.62, 0.05, 0.05,  hierro),     // cage hoops
                .. Par(s => [Cubo(         0.3 * s,  2.6 + 1.1 * k,  -1.87,  0.05, 0.05, 0.4,   hierro)]),   // their sides
            ]),
        ]);
    }

    /// <summary>Puts the catalogue's tower under the root, if it has all five parts.</summary>
    public static bool TanqueAguaBlender(Node t, Vector3 pos)
    {
        // The position only picks the variant; the node is not moved, so it must already stand in
        // its place.
        int n = VariantesBlender("tanque_agua");
        if (n <= 0) return false;
        // Tints alternate with the variant: variant 3 takes pair 1, variant 4 pair 0.
        int v = VarianteEn(pos, 7.31f, 3.17f) % n, p = v % 2;
        // All parts are fetched before the first is attached, so a missing one leaves the node
        // untouched for the caller's fallback.
        if (ParteBlender("tanque_agua", v, "patas") is not { } patas || ParteBlender("tanque_agua", v, "tanque") is not { } cuba
            || ParteBlender("tanque_agua", v, "aros") is not { } aros || ParteBlender("tanque_agua", v, "tapa") is not { } tapa
            || ParteBlender("tanque_agua", v, "escalera") is not { } escalera) return false;

        // The index in the material's name keeps the two tints apart, as its slot in the array
        // does.
        AgroPieza("PatasT", t, patas, AgroTinte(ref tqBlenderMatTorre[p], "LP_TorreTanqueB" + p, tqBlenderTinteTorre[p]));
        AgroPieza("Tanque", t, cuba, AgroTinte(ref tqBlenderMatCuba[p], "LP_CubaTanqueB" + p, tqBlenderTinteCuba[p]));
        AgroPieza("ArosT", t, aros, sombra: false);
        AgroPieza("TapaT", t, tapa, AgroTinte(ref tqBlenderMatTapa[p], "LP_TapaTanqueB" + p, tqBlenderTinteTapa[p]));
        AgroPieza("EscaleraT", t, escalera, sombra: false);
        // Done here as well, because TanqueAguaLP returns at once on true and skips its own call.
        t.Tragable("TanqueAgua");
        return true;
    }
}
