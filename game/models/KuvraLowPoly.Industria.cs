/*
 * Places three industrial props: a shed, a shipping container and a factory chimney. Each has a
 * public method that makes an empty root, picks a variant from the position and uses the imported
 * model if there is one; otherwise it hangs meshes from the Armar methods on the root, kept by
 * Cached under a text key. Within an Armar method the order of the pieces matters, because a Sup
 * entry sets the surface for those that follow it. Pieces of one prop are separate meshes in the
 * same local space, so a changed size in one often needs a change in another.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Shed, container and chimney.
public static partial class KuvraLowPoly
{
    public static Material? indMatBocaChimenea;

    public static void IndBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col) => AgroBarra(g, a, b, grosor, col);

    /// <summary>
    /// The field goes in by ref so that AgroTinte can keep the material there. Imported and built
    /// chimneys both take the colour of their mouth from it.
    /// </summary>
    public static Material IndMatBocaChimenea() => AgroTinte(ref indMatBocaChimenea, "LP_BocaChimenea", new(0.33f, 0.31f, 0.30f));

    // ── shed ────────────────────────────────────────────────────────────────
    static readonly Color CHAPA_GALPON = new(0.82f, 0.74f, 0.60f), CUBIERTA = new(0.56f, 0.61f, 0.66f);

    public static Node GalponLP(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Galpon", padre, pos);
        int n = VariantesBlender("galpon");
        Vector3 mundo = raiz.Position;
        // n > 0 is tested first because the remainder by n would throw on zero. A missing mesh
        // also leads to the built shed.
        if (n > 0 && MallaBlender("galpon", VarianteEn(mundo, 7f, 13f) % n) is { } importado)
        {
            AgroPieza("CuerpoG", raiz, importado);
            // The imported body stands for the whole shed. These empty nodes keep the child names
            // TechoG and PortonG present in both branches.
            Fabrica.Vacio("TechoG", raiz, Vector3.Zero);
            Fabrica.Vacio("PortonG", raiz, Vector3.Zero);
        }
        else
        {
            AgroPieza("CuerpoG", raiz, Cached("LP_ind_galpon_cuerpo_v1", ArmarGalpon));
            AgroPieza("TechoG", raiz, Cached("LP_ind_galpon_techo_v1", ArmarTechoGalpon));
            AgroPieza("PortonG", raiz, Cached("LP_ind_galpon_porton_v1", ArmarPortonesGalpon), sombra: false);
        }
        return raiz.Tragable("Galpon");
    }

    static void ArmarGalpon(Geometry g) => g.Poner(
        //   centre       size
        Cubo(0, 0.22, 0,  7.12, 0.44, 9.12,  Rgb(0.60, 0.59, 0.57)),   // plinth
        Sup(Superficie.Madera),
        Cubo(0, 1.82, 0,  7,    2.76, 9,     CHAPA_GALPON),            // walls
        Sup(Superficie.Liso),
        Cubo(0, 3.12, 0,  7.08, 0.16, 9.08,  Trim * 0.86f));           // eaves band

    static void ArmarTechoGalpon(Geometry g)
    {
        g.Surface = Superficie.Madera;
        g.Roof(w: 7.5f, d: 9.6f, y: 3.2f, rise: 1.45f, CHAPA_GALPON, CUBIERTA);
        // The ridge is at 3.2 + 1.45 = 4.65, and the vent starts at 4.62, so it bites into the
        // roof. The ventilators likewise start at 4.82, below the vent's top of 4.88, and the
        // downpipes end at 3.145, inside the gutters, which begin at 3.04.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                           centre                          size
            Cubo(                         0,        4.75,  0,            0.8,  0.26, 9.72,  CUBIERTA * 0.72f),   // ridge vent
            .. Serie(3, i => [Cubo(       0,        5.07,  3 * (i - 1),  0.6,  0.5,  0.6,   Iron)]),             // ventilators
            .. Par(s => [Cubo(            3.7 * s,  3.14,  0,            0.2,  0.2,  9.6,   Iron)]),             // gutters
            .. Par(sz => Par(sx => [Cubo(-3.6 * sx, 1.62, -4.38 * sz,    0.16, 3.05, 0.16,  Iron)])),            // downpipes
        ]);
    }

    static void ArmarPortonesGalpon(Geometry g)
    {
        Color pilar = Rgb(0.68, 0.61, 0.49);
        // The side pilasters stand at z -4, -2, 0, 2 and 4. The side windows further down are at
        // -3, -1, 1 and 3, midway between them, so the two spacings must change together.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                              centre                       size
            .. Serie(5, i => Par(s => [Cubo(3.56 * s, 1.8, 2 * (i - 2),  0.14, 2.66, 0.24,  pilar)])),   // side pilasters
            .. Par(sx => Par(sz => [Cubo(   3.3 * sx, 1.8, 4.56 * sz,    0.24, 2.66, 0.14,  pilar)])),   // corner pilasters
        ]);
        for (int e = 1; e >= -1; e -= 2)   // a door at either end
        {
            // Depths are given as offsets times e, so they point outwards at both ends: the door's
            // middle is at 4.57 on one end and -4.57 on the other.
            double z = 4.5 * e;
            g.Poner(
                Sup(Superficie.Madera),
                //   centre                  size
                Cubo(0, 1.35, z + 0.07 * e,  3.4,  2.7,  0.12,  Rgb(0.28, 0.40, 0.58)),   // door
                Sup(Superficie.Liso),
                Cubo(0, 1.35, z + 0.15 * e,  0.08, 2.6,  0.05,  Trim),                    // upright strip
                Cubo(0, 0.55, z + 0.15 * e,  3.4,  0.12, 0.05,  Trim),                    // lower strip
                Cubo(0, 1.8,  z + 0.15 * e,  3.4,  0.12, 0.05,  Trim),                    // upper strip
                Cubo(0, 2.86, z + 0.14 * e,  4.8,  0.16, 0.2,   Iron));                   // lintel
            for (int s = -1; s <= 1; s += 2) IndVentana(g, new(2.5f * s, 2.35f, 4.55f * e), w: 0.9f, h: 0.55f, Turn.Yaw(e == 1 ? 0f : 180f));
        }
        for (int s = -1; s <= 1; s += 2)
            for (int k = 0; k < 4; k++) IndVentana(g, new(3.55f * s, 2.35f, 2f * k - 3f), w: 1f, h: 0.55f, Turn.Yaw(90f * s));
    }

    // ── container ───────────────────────────────────────────────────────────
    static readonly Color[] CONTENEDORES = [new(0.25f, 0.50f, 0.35f), new(0.55f, 0.30f, 0.25f), new(0.30f, 0.40f, 0.60f)];

    public static Node ContenedorLP(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Contenedor", padre, pos, rotY);
        // One index picks both the imported variant and the paint. The 3 is the length of
        // CONTENEDORES and has to follow it.
        int i = VarianteEn(pos, 1f, 3f) % 3;
        if (MallaBlender("contenedor", i) is { } importado) AgroPieza("CajaCo", raiz, importado);
        else
        {
            // The paint is baked into this mesh, so i must be in the key, or containers of
            // different colours would share one body. The frame and the logo are the same for each
            // colour and need no index.
            AgroPieza("CajaCo", raiz, Cached("LP_ind_contenedor_caja_v1_" + i, g => ArmarContenedor(g, CONTENEDORES[i])));
            AgroPieza("MarcoCo", raiz, Cached("LP_ind_contenedor_marco_v1", ArmarMarcoContenedor), sombra: false);
            AgroPieza("LogoCo", raiz, Cached("LP_ind_contenedor_logo_v1", ArmarLogoContenedor), sombra: false);
        }
        return raiz.Tragable("Contenedor");
    }

    static void ArmarContenedor(Geometry g, Color color) => g.Poner(
        Sup(Superficie.Madera),
        Cubo(0, 1.15, 0,  2.4, 2.0, 1.6,  color));   // body

    static void ArmarLogoContenedor(Geometry g)
    {
        Color rojo = Rgb(0.86, 0.22, 0.22);
        g.Surface = Superficie.Liso;
        // The logo goes on both long sides. The bars start at 0.885 - 0.015 = 0.87, just where the
        // panel ends. The diagonal's angle changes sign with s, so it slants the same way for a
        // viewer on either side.
        g.Poner(Par(s =>
        [
            //   centre                  size
            Cubo(0.35, 1.25, 0.84 * s,   0.96, 0.46, 0.06,  Rgb(0.96, 0.96, 0.94)),   // panel
            Cubo(0.35, 1.41, 0.885 * s,  0.42, 0.08, 0.03,  rojo),                    // upper bar
            Cubo(0.35, 1.09, 0.885 * s,  0.42, 0.08, 0.03,  rojo),                    // lower bar
            Cubo(0.35, 1.25, 0.885 * s,  0.44, 0.08, 0.03,  rojo, gz: -34 * s),       // diagonal
        ]));
    }

    /// <summary>
    /// The doors are at the -x end, where the body stops at -1.2; seam, bars and handles step
    /// outwards from there. Each handle is shifted 0.08 towards the middle by the sign of z: the
    /// bar at 0.56 has its handle at 0.48, the one at -0.56 at -0.48.
    /// </summary>
    static void ArmarMarcoContenedor(Geometry g) => g.Poner(
    [
        Sup(Superficie.Liso),
        //                           centre                                             size
        .. Par(sz => Par(sx => [Cubo(-1.2 * sx,        1.15, -0.8 * sz,                 0.18, 2.1,  0.18,  Iron)])),          // corner posts
        .. Par(s => [Cubo(            0,               2.19, -0.8 * s,                  2.4,  0.1,  0.14,  Iron)]),           // long top rails
        .. Par(s => [Cubo(           -1.2 * s,         2.19,  0,                        0.14, 0.1,  1.6,   Iron)]),           // short top rails
        .. Serie(3, k => [Cubo(      -0.75 + 0.75 * k, 2.17,  0,                        0.1,  0.06, 1.5,   Iron)]),           // roof ribs
        .. Par(s => [Cubo(            0,               0.08, -0.55 * s,                 2.3,  0.16, 0.26,  Iron * 0.75f)]),   // skids
        Cubo(                        -1.215,           1.15,  0,                        0.03, 1.8,  0.05,  Iron * 0.5f),      // door seam
        .. Cada([-0.56, -0.22, 0.22, 0.56], z =>
        [
            Cubo(                    -1.26,            1.12,  z,                        0.07, 1.86, 0.07,  Trim * 0.88f),     // locking bar
            Cubo(                    -1.3,             0.98,  z - 0.08 * Math.Sign(z),  0.05, 0.16, 0.14,  Iron),             // its handle
        ]),
    ]);

    // ── chimney ─────────────────────────────────────────────────────────────
    static readonly Color LADRILLO_CHIMENEA = new(0.66f, 0.40f, 0.32f);

    public static Node ChimeneaFabricaLP(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Chimenea", padre, pos);
        // With no imported variants v stays 0 and the remainder is never taken.
        int n = VariantesBlender("chimenea"), v = n > 0 ? VarianteEn(pos, 3.7f, 7.3f) % n : 0;
        if (n > 0 && MallaBlender("chimenea", v) is { } importada)
        {
            AgroPieza("BaseCh", raiz, importada);
            // Band and mouth are optional: an imported chimney without them is still used, and
            // nothing built takes their place.
            if (ParteBlender("chimenea", v, "franja") is { } franja) AgroPieza("FranjaCh", raiz, franja, sombra: false);
            if (ParteBlender("chimenea", v, "boca") is { } boca) AgroPieza("BocaCh", raiz, boca, IndMatBocaChimenea(), sombra: false);
        }
        else
        {
            AgroPieza("BaseCh", raiz, Cached("LP_ind_chimenea_base_v1", ArmarBaseChimenea));
            AgroPieza("TuboCh", raiz, Cached("LP_ind_chimenea_tubo_v1", ArmarTuboChimenea));
            AgroPieza("FranjaCh", raiz, Cached("LP_ind_chimenea_franjas_v1", ArmarFranjasChimenea), sombra: false);
            AgroPieza("BocaCh", raiz, Cached("LP_ind_chimenea_boca_v1", ArmarBocaChimenea), IndMatBocaChimenea(), sombra: false);
        }
        return raiz.Tragable("Chimenea");
    }

    /// <summary>
    /// Each section starts narrower than the one below ends, 0.8 on 0.88 and 0.66 on 0.73. The
    /// lowest starts at 1.5, hidden in the brick base, which rises to 1.7.
    /// </summary>
    static void ArmarTuboChimenea(Geometry g) => g.Poner(
        Sup(Superficie.Roca),
        // sides  from        to            radius
        Tubo( 8,  0, 1.5, 0,  0,  5.1,  0,  0.95,  LADRILLO_CHIMENEA, radioFin: 0.88),            // lower stack
        Tubo( 8,  0, 5.1, 0,  0,  8.3,  0,  0.8,   LADRILLO_CHIMENEA * 0.96f, radioFin: 0.73),    // middle stack
        Tubo( 8,  0, 8.3, 0,  0, 10.85, 0,  0.66,  LADRILLO_CHIMENEA * 0.92f, radioFin: 0.62));   // upper stack

    /// <summary>
    /// The middle and upper bands also cover the joints of the stack at 5.1 and 8.3, so they must
    /// move with them.
    /// </summary>
    static void ArmarFranjasChimenea(Geometry g) => g.Poner(
        Sup(Superficie.Roca),
        // sides  from         to           radius
        Tubo( 8,  0, 2.6,  0,  0, 3.02, 0,  1.03,  Color.White),    // lower band
        Tubo( 8,  0, 4.85, 0,  0, 5.35, 0,  1.04,  Color.White),    // middle band
        Tubo( 8,  0, 8.05, 0,  0, 8.55, 0,  0.88,  Color.White));   // upper band

    /// <summary>White: its material gives the soot.</summary>
    static void ArmarBocaChimenea(Geometry g) => g.Poner(
        Sup(Superficie.Metal),
        // sides  from          to            radius
        Tubo( 8,  0, 10.85, 0,  0, 11.3,  0,  0.7,   Color.White, radioFin: 0.92),   // flared mouth
        Tubo( 8,  0, 11.3,  0,  0, 11.44, 0,  0.96,  Color.White));                  // rim

    static void ArmarBaseChimenea(Geometry g)
    {
        // The stack stands on the origin while the base is shifted 0.25 towards -z, where the door
        // is. At +z the base ends at 0.95, just the radius of the stack's foot.
        g.Poner(
            //   centre           size
            Cubo(0, 0.14, -0.25,  2.5,  0.28, 2.5,   Rgb(0.60, 0.58, 0.55)),   // plinth
            Sup(Superficie.Roca),
            Cubo(0, 0.99, -0.25,  2.4,  1.42, 2.4,   LADRILLO_CHIMENEA),       // brick base
            Sup(Superficie.Tejado),
            Cubo(0, 1.76, -0.25,  2.7,  0.14, 2.7,   Rgb(0.50, 0.55, 0.60)),   // cap slab
            Sup(Superficie.Madera),
            Cubo(0, 0.6,  -1.48,  1.0,  1.2,  0.08,  Rgb(0.42, 0.30, 0.20)),   // door
            Sup(Superficie.Liso),
            Cubo(0, 1.24, -1.5,   1.16, 0.14, 0.12,  Trim),                    // lintel
            Cubo(0, 1.66, -1.58,  2.7,  0.13, 0.13,  Iron));                   // pipe
        IndVentana(g, new(-1.25f, 1.15f, 0.2f), w: 0.4f, h: 0.3f, Turn.Yaw(-90f));
    }
}
