/*
 * Puts up four pieces of street furniture. Each public method makes an empty root at the given
 * place, hangs on it a catalogue mesh or, failing that, one built here, and returns the root after
 * Tragable. The private Armar methods fill a Geometry and run through Cached under fixed keys, so
 * their meshes are shared and may not depend on position or on a caller's colour; what differs per
 * kiosk goes into materials on separate blocks. Within a builder the surface set last holds for
 * the faces that follow, so the order of the pieces matters.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Garage, kiosk, bus shelter and telephone box: from the catalogue when it has them, else built here.
public static partial class KuvraLowPoly
{
    static readonly Color PIEDRA_ZOCALO = new(0.70f, 0.69f, 0.66f);

    // ── garage ──────────────────────────────────────────────────────────────
    public static Node GarajeLP(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Garaje", padre, pos, rotY);
        // The variant follows from the position, so a garage on the same spot gets the same one
        // again. For x 10 and z 4 it is 73 + 52.4, rounded to 125. The mask clears the sign bit,
        // since negative coordinates can give a negative number.
        int v = Calc.Round(pos.X * 7.3f + pos.Z * 13.1f) & int.MaxValue;
        AgroPieza("CuerpoGa", raiz, MallaBlender("garaje", v) ?? Cached("LP_barrio_garaje_cuerpo_v1", ArmarGaraje));
        // Body and door fall back separately but ask for the same v, so a catalogue body can be
        // paired with the built door when ParteBlender returns null.
        Mesh porton = ParteBlender("garaje", v, "porton") ?? Cached("LP_barrio_garaje_porton_v1", ArmarPorton);
        // The built walls run from z -1.1 to 2.3 and the built door grows outwards from its own z
        // 0, so one mesh sits flush on both ends. The rear one is turned round to face out.
        AgroPieza("PortonGa", raiz, new(0f, 0f, 2.3f), porton, sombra: false);
        AgroPieza("PortonGa2", raiz, new(0f, 0f, -1.1f), porton, sombra: false).LocalEuler = new(0f, 180f, 0f);
        return raiz.Tragable("Garaje");
    }

    /// <summary>
    /// The heights build on each other: the footing ends at 0.26, where the walls start, the walls
    /// end at 2.0, and the roof rises from 2.02 at the eaves to 2.22 at the ridge.
    /// </summary>
    static void ArmarGaraje(Geometry g)
    {
        Color chapa = Rgb(0.50, 0.56, 0.61);
        // PENDIENTE is the roof's slope in degrees, a fall of 0.2 over ALERO: atan(0.2 / 1.35) =
        // 8.43. It has to follow any change of those heights, or the seams no longer lie along the
        // sheet.
        const float ATRAS = -1.25f, ADELANTE = 2.45f, ALERO = 1.35f, PENDIENTE = 8.43f;
        g.Poner(
            Sup(Superficie.Roca),
            //            faces  centre         size
            Caras(Cara.SinPiso,  0, 0.13, 0.6,  2.46, 0.26, 3.46,  Rgb(0.68, 0.65, 0.59)),   // footing
            Sup(Superficie.Yeso),
            Cubo(                0, 1.13, 0.6,  2.4,  1.74, 3.4,   Rgb(0.90, 0.84, 0.72)),   // walls
            Sup(Superficie.Tejado));
        // The two slopes are plain faces and take the Tejado surface set just before.
        for (int s = -1; s <= 1; s += 2)   // roof
            AgroCara(g, new(0f, 2.22f, ATRAS), new(0f, 2.22f, ADELANTE), new(ALERO * s, 2.02f, ADELANTE), new(ALERO * s, 2.02f, ATRAS),
                Vector3.UnitY, chapa);
        g.Poner(Cubo(0, 2.235, 0.6,  0.16, 0.05, 3.62,  chapa * 0.8f));   // ridge cap
        foreach (double x in (double[])[-0.9, -0.45, 0.45, 0.9])
        {
            // The seam's centre runs 0.02 above the sheet, half its thickness, so it rests on it:
            // at x 0.45 the sheet is at 2.153 and the seam at 2.173.
            double y = 2.04 + 0.2 * (ALERO - Math.Abs(x)) / ALERO;
            g.Poner(Cubo(x, y, 0.6,  0.07, 0.04, 3.62,  chapa * 1.12f, gz: x < 0 ? PENDIENTE : -PENDIENTE));   // seam
        }
        // The fascias are as wide as both eaves together and reach from y 1.94 to 2.30, which
        // covers the open triangle under the roof at either end.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                         sides  centre / from           size / to           radius
            .. Par(s => [Cubo(                 1.36 * s, 2,     0.6,   0.14, 0.14,  3.7,         Iron * 1.9f)]),   // eave rails
            Tubo(                         4,  -1.28,     0.26, -1,    -1.28, 2,    -1,    0.04,  Iron * 1.9f),     // downpipe
            Sup(Superficie.Yeso),
            .. Cada([2.4, -1.2], z => [Cubo(   0,        2.12,  z,     2.7,  0.36,  0.16,        Trim)]),          // fascias
            Ventana(                          -1.23,     1.35,  0.6,   0.9,  0.62,               yaw: -90),        // side window
        ]);
    }

    static void ArmarPorton(Geometry g)
    {
        // Seven steps make 1.41, just the gap between the top of the bottom rail at 0.14 and the
        // underside of the roller box at 1.55. Another count or height needs a new step.
        const float PASO_CHAPA = 0.201429f;
        g.Poner(
        [
            Sup(Superficie.Yeso),
            //                centre          size
            .. Par(s => [Cubo(s, 0.95, 0.05,  0.16, 1.9,  0.1,   Trim)]),         // jambs
            Cubo(             0, 1.93, 0.05,  2.16, 0.14, 0.1,   Trim),           // header
            Sup(Superficie.Liso),
            Cubo(             0, 1.7,  0.11,  2.2,  0.3,  0.22,  Iron * 1.55f),   // roller box: wider than the jambs, or it flickers
        ]);
        for (int k = 0; k < 7; k++)   // corrugated sheet
        {
            float y = 0.14f + PASO_CHAPA * k;
            // The first strip leans out from z 0.04 to 0.1 and the second back in, so neighbours
            // share an edge and the zigzag stays closed. For k 0 they meet at y 0.241 and end at
            // 0.341.
            Onda(y, 0.04f, 0.1f);
            Onda(y + PASO_CHAPA / 2f, 0.1f, 0.04f);
        }
        g.Poner(
            //   centre           size
            Cubo(0, 0.07, 0.055,  1.84, 0.14, 0.11,  Iron * 1.55f),   // bottom rail
            Cubo(0, 0.36, 0.09,   0.34, 0.05, 0.04,  Iron));          // handle

        // The strips end at x 0.92 on both sides, the inner edges of the jambs.
        void Onda(float y, float z0, float z1) => AgroCara(g, new(-0.92f, y, z0), new(0.92f, y, z0),
            new(0.92f, y + PASO_CHAPA / 2f, z1), new(-0.92f, y + PASO_CHAPA / 2f, z1), Vector3.UnitZ, Iron * 2.35f);
    }

    // ── kiosk ───────────────────────────────────────────────────────────────
    public static Node KioscoLP(Node padre, Vector3 pos, float rotY, Color colVentana)
    {
        Node raiz = Fabrica.Vacio("Kiosco", padre, pos, rotY);
        // Without variants n is 0, and a remainder by zero would throw, so the catalogue is asked
        // only when it has some.
        int n = VariantesBlender("kiosco");
        Mesh? importado = n > 0 ? MallaBlender("kiosco", VarianteEn(pos, 7.31f, 3.17f) % n) : null;
        AgroPieza("CuerpoK", raiz, importado ?? Cached("LP_barrio_kiosco_cuerpo_v1", ArmarKiosco));
        // Awning and counter go with the built body only, while the sign, its stripe and the panes
        // are added to a catalogue body too, at the same places.
        if (importado == null) AgroPieza("ToldoK", raiz, Cached("LP_barrio_kiosco_toldo_v1", ArmarToldo), sombra: false);

        Color amarillo = new(1f, 0.88f, 0.4f);
        // colVentana counts only when the texture is missing; the textured pane ignores it.
        Material vidriera = Fabrica.TexIA("vidriera").Alive()
            ? Fabrica.LitIA("vidriera", new(0.95f, 0.95f, 0.95f), 2f, 1f)
            : Fabrica.Encendido(colVentana);
        Material cartel = Fabrica.Emisivo(amarillo, amarillo, 0.7f), franja = Fabrica.Lit(new(0.92f, 0.28f, 0.28f));
        //                                     centre              size
        raiz.Bloque("Cartel",       cartel,    0,    2.72, 0.7,    2,    0.5,  0.3);
        // Larger than the sign by 0.08 in width and 0.06 in depth, the stripe stands out in front,
        // behind and at the ends instead of sharing a face with it.
        raiz.Bloque("CartelFranja", franja,    0,    2.72, 0.7,    2.08, 0.18, 0.36);
        // The pane fills the frame of ArmarKiosco: the posts' inner edges are at x 1 and -1, and
        // the lintel's underside is at 2.07, the pane's top.
        raiz.Bloque("Ventana",      vidriera,  0,    1.52, 1.31,   2,    1.1,  0.06);
        // Turned by 90 degrees, its width of 1.6 runs along z, between the side posts' inner edges
        // at 0.8 and -0.8.
        raiz.Bloque("VentanaLat",   vidriera, -1.51, 1.52, 0,      1.6,  1,    0.06, gy: 90);

        if (importado == null) AgroPieza("MostradorK", raiz, Cached("LP_barrio_kiosco_mostrador_v1", ArmarMostrador), sombra: false);
        return raiz.Tragable("Kiosco");
    }

    static void ArmarKiosco(Geometry g)
    {
        Color madera = Rgb(0.50, 0.33, 0.21);
        // The walls stand on the base at 0.5 and end at 2.22, inside the roof slab. At the back
        // each layer reaches farther out than the one before, or it would be hidden: frame to z
        // -1.37, leaf to -1.39, knob to -1.42.
        g.Poner(
        [
            Sup(Superficie.Roca),
            //                centre                       size
            Cubo(              0,        0.25,  0,         3.06, 0.5,  2.66,  Rgb(0.72, 0.42, 0.33)),   // base
            Sup(Superficie.Yeso),
            Cubo(              0,        1.36,  0,         3,    1.72, 2.6,   Rgb(0.93, 0.79, 0.58)),   // walls
            Cubo(              0,        2.26,  0,         3.16, 0.1,  2.76,  Trim),                    // roof slab
            Sup(Superficie.Madera),
            Cubo(              0,        2.14,  1.33,      2.28, 0.14, 0.1,   madera),                  // front lintel
            .. Par(s => [Cubo( 1.07 * s, 1.52,  1.33,      0.14, 1.38, 0.1,   madera)]),                // front posts
            Cubo(             -1.53,     2.06,  0,         0.1,  0.14, 1.88,  madera),                  // side lintel
            .. Par(s => [Cubo(-1.53,     1.52,  0.87 * s,  0.1,  1.22, 0.14,  madera)]),                // side posts
            Sup(Superficie.Yeso),
            Cubo(              0.8,      1.08, -1.345,     0.95, 1.96, 0.05,  Trim),                    // back door frame
            Sup(Superficie.Madera),
            Cubo(              0.8,      1.02, -1.375,     0.74, 1.8,  0.03,  madera * 1.15f),          // leaf
            Sup(Superficie.Liso),
            Cubo(              0.54,     1.05, -1.405,     0.06, 0.06, 0.03,  Iron),                    // knob
        ]);
    }

    /// <summary>
    /// The awning is a hollow slab: sloping faces above and below, a strip behind and cheeks at the
    /// sides. In front the valance closes it, since it hangs to 2.17, below the lower face's edge
    /// at 2.245.
    /// </summary>
    static void ArmarToldo(Geometry g)
    {
        // Five stripes of ANCHO make 3.22, twice BORDE, so they run exactly from one cheek to the
        // other. Another number of stripes needs another width.
        const float ANCHO = 0.644f, BORDE = 1.61f, ATRAS = -1.3f, ADELANTE = 2f;
        const float ALTO_ATRAS = 2.595f, ALTO_ADELANTE = 2.365f, GRUESO = 0.12f;
        Color rojo = Rgb(0.86, 0.26, 0.24), crudo = Rgb(0.97, 0.95, 0.90);
        // Set directly because loose faces come before the first Poner; the rail and braces at the
        // end use it too.
        g.Surface = Superficie.Liso;
        for (int i = 0; i < 5; i++)
        {
            float x0 = ANCHO * i - BORDE, x1 = x0 + ANCHO;
            // Stripes 0, 2 and 4 are red, so the outer ones match the red cheeks.
            Color color = (i & 1) == 0 ? rojo : crudo;
            // Pass 0 makes the upper face and the valance's front, pass 1 the lower face and the
            // valance's back, with the outward directions reversed.
            for (int cara = 0; cara < 2; cara++)
            {
                float baja = cara * GRUESO;
                AgroCara(g, new(x0, ALTO_ATRAS - baja, ATRAS), new(x1, ALTO_ATRAS - baja, ATRAS), new(x1, ALTO_ADELANTE - baja, ADELANTE),
                    new(x0, ALTO_ADELANTE - baja, ADELANTE), cara == 0 ? Vector3.UnitY : -Vector3.UnitY, color);

                // The valance hangs down in front, with a point under each stripe, and has a back.
                float z = ADELANTE - 0.03f * cara;
                Vector3 afuera = cara == 0 ? Vector3.UnitZ : -Vector3.UnitZ;
                AgroCara(g, new(x0, 2.17f, z), new(x1, 2.17f, z), new(x1, ALTO_ADELANTE, z), new(x0, ALTO_ADELANTE, z), afuera, color);
                AgroTri(g, new(x0, 2.17f, z), new((x0 + x1) / 2f, 2.07f, z), new(x1, 2.17f, z), afuera, color);
            }
            AgroCara(g, new(x0, ALTO_ATRAS, ATRAS), new(x1, ALTO_ATRAS, ATRAS), new(x1, ALTO_ATRAS - GRUESO, ATRAS), new(x0, ALTO_ATRAS - GRUESO, ATRAS),
                -Vector3.UnitZ, color);
        }
        for (int s = -1; s <= 1; s += 2)   // side cheeks
            AgroCara(g, new(BORDE * s, ALTO_ATRAS, ATRAS), new(BORDE * s, ALTO_ADELANTE, ADELANTE), new(BORDE * s, ALTO_ADELANTE - GRUESO, ADELANTE),
                new(BORDE * s, ALTO_ATRAS - GRUESO, ATRAS), new(s, 0f, 0f), rojo);
        // The braces end at y 2.3 and z 1.88, where the awning's underside is at about 2.25, so
        // their upper ends vanish inside it.
        g.Poner(
        [
            //                centre / from          size / to            thickness
            Cubo(             0,       2.38, -1.2,   3.1,     0.2, 0.2,          rojo),     // back rail
            .. Par(s => [Palo(1.1 * s, 1.98,  1.32,  1.1 * s, 2.3, 1.88,  0.06,  Iron)]),   // braces
        ]);
    }

    /// <summary>
    /// The goods stand on the boards, whose tops are at 0.97 in front and 1.02 at the side, level
    /// with the panes' lower edges. A centre is the top plus half the height: 0.97 + 0.14 = 1.11
    /// for the red box, 1.02 + 0.12 = 1.14 for the yellow one.
    /// </summary>
    static void ArmarMostrador(Geometry g)
    {
        Color madera = Rgb(0.50, 0.33, 0.21);
        g.Poner(
        [
            Sup(Superficie.Madera),
            //                centre / from            size / to              thickness
            Cubo(              0,        0.92,  1.45,  2.2,      0.1,  0.4,          madera),                           // front board
            Cubo(             -1.62,     0.97,  0,     0.3,      0.1,  1.8,          madera),                           // side board
            Sup(Superficie.Liso),
            .. Par(s => [Palo( 0.85 * s, 0.6,   1.31,  0.85 * s, 0.87, 1.58,  0.05,  Iron)]),                           // brackets
            Cubo(             -0.62,     1.11,  1.45,  0.3,      0.28, 0.26,         Rgb(0.93, 0.27, 0.30)),            // red box
            Cubo(              0.00,     1.11,  1.45,  0.3,      0.28, 0.26,         Rgb(0.27, 0.50, 0.92), gy: 8),     // blue box
            Cubo(              0.62,     1.11,  1.45,  0.3,      0.28, 0.26,         Rgb(0.32, 0.76, 0.38), gy: 16),    // green box
            Cubo(              0.92,     1.02,  1.46,  0.42,     0.1,  0.32,         Rgb(0.90, 0.88, 0.82), gy: -12),   // newspapers
            Cubo(              0.92,     1.1,   1.44,  0.42,     0.06, 0.32,         Rgb(0.82, 0.80, 0.74), gy: 6),     // more on top
            Cubo(             -1.62,     1.14, -0.45,  0.26,     0.24, 0.24,         Rgb(0.96, 0.72, 0.22), gy: 14),    // yellow box
            Cubo(             -1.62,     1.12,  0.4,   0.24,     0.2,  0.24,         Rgb(0.85, 0.35, 0.62), gy: -9),    // pink box
        ]);
    }

    // ── bus shelter ─────────────────────────────────────────────────────────
    public static Node ParadaColectivoLP(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Parada", padre, pos, rotY);
        // The built mesh is passed as a lambda, so ArmarParada can run only if DelCatalogo calls
        // for it.
        AgroPieza("RefugioP", raiz, DelCatalogo("parada", VarianteEn(pos, 7.31f, 3.17f), () => Cached("LP_barrio_parada_v1", ArmarParada)));
        return raiz.Tragable("Parada");
    }

    /// <summary>The back wall stands at z 0.5; one waits on the -z side.</summary>
    static void ArmarParada(Geometry g)
    {
        Color hierro = Iron * 1.6f, madera = Rgb(0.66, 0.46, 0.28), azul = Rgb(0.16, 0.34, 0.72), rojo = Rgb(0.85, 0.25, 0.30);
        // Posts and pane are made with Cara.Lados only. The posts start at y 0.06, inside the
        // footings, and the rails cover the pane's edges at 0.6 and 2.1.
        g.Poner(
        [
            Sup(Superficie.Roca),
            //                          faces  centre                size
            .. Par(s => [Cubo(                 1.15 * s, 0.06, 0.5,  0.38, 0.12, 0.38,  PIEDRA_ZOCALO)]),   // footings
            Sup(Superficie.Liso),
            .. Par(s => [Caras(   Cara.Lados,  1.15 * s, 1.21, 0.5,  0.12, 2.3,  0.12,  hierro)]),          // posts
            Caras(                Cara.Lados,  0,        1.35, 0.5,  2.2,  1.5,  0.06,  Glass * 2.2f),      // back pane
            Cubo(                              0,        1.35, 0.5,  0.07, 1.5,  0.1,   hierro),            // its middle bar
            .. Cada([0.63, 2.07], y => [Cubo(  0,        y,    0.5,  2.26, 0.08, 0.1,   hierro)]),          // its rails
        ]);

        // The pane's face is at z 0.47, the poster at 0.465 and its lines at 0.458. Flat faces at
        // one depth would flicker.
        HaciaElBanco(x0: -1.01f, y0: 0.99f, x1: -0.11f, y1: 2.05f, z: 0.465f, Rgb(0.95, 0.86, 0.30));   // poster with three lines
        for (int i = 0; i < 3; i++)
        {
            // The lines are centred on the poster's middle at x -0.56 and get shorter downwards:
            // 0.62, 0.52 and 0.42 wide.
            float medio = (0.62f - 0.1f * i) / 2f, y = 1.82f - 0.24f * i;
            HaciaElBanco(-0.56f - medio, y - 0.05f, medio - 0.56f, y + 0.05f, 0.458f, rojo);
        }

        // Roof and beams share the tilt of 6 degrees, so the beams stay flat against the
        // underside; change both or neither.
        g.Poner(
        [
            Sup(Superficie.Tejado),
            //                centre                  size
            Cubo(             0,       2.45,   0,     2.7,  0.1,  1.3,   Rgb(0.88, 0.52, 0.26), gx: 6),   // roof
            Sup(Superficie.Liso),
            .. Par(s => [Cubo(0.8 * s, 2.36,   0,     0.08, 0.1,  1.24,  hierro, gx: 6)]),                // roof beams
            Cubo(             0,       2.275, -0.62,  2.7,  0.37, 0.06,  azul),                           // route board
            .. Par(s => [Cubo(0.9 * s, 2.27,  -0.66,  0.34, 0.2,  0.05,  Trim)]),                         // its plates
        ]);
        // The plates' faces are at z -0.685, so the bars lie just in front of them.
        for (int s = -1; s <= 1; s += 2) HaciaElBanco(0.9f * s - 0.11f, 2.29f, 0.9f * s + 0.11f, 2.35f, -0.692f, azul);   // a bar on each plate

        // Slats 0.15 deep and 0.19 apart leave gaps of 0.04, and their underside at 0.44 is where
        // the legs end.
        g.Poner(
        [
            Sup(Superficie.Madera),
            //                     centre                           size
            .. Serie(3, i => [Cubo(0,       0.48, 0.02 + 0.19 * i,  1.8,  0.08, 0.15,  madera)]),         // seat slats
            Cubo(                  0,       0.8,  0.44,             1.8,  0.08, 0.16,  madera, gx: 10),   // backrest
            Sup(Superficie.Liso),
            .. Par(s =>
            [
                Cubo(              0.7 * s, 0.22, 0.2,              0.1,  0.44, 0.44,  hierro),           // bench leg
                Cubo(              0.7 * s, 0.02, 0.2,              0.22, 0.04, 0.5,   hierro),           // its foot
            ]),
        ]);

        // A flat upright rectangle seen from the -z side only, with x0, y0 as its lower corner.
        void HaciaElBanco(float x0, float y0, float x1, float y1, float z, Color color) =>
            AgroCara(g, new(x0, y0, z), new(x1, y0, z), new(x1, y1, z), new(x0, y1, z), -Vector3.UnitZ, color);
    }

    // ── telephone box ───────────────────────────────────────────────────────
    public static Node CabinaLP(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Cabina", padre, pos);
        AgroPieza("CuerpoCb", raiz, DelCatalogo("cabina", VarianteEn(pos, 7.31f, 13.17f), () => Cached("LP_barrio_cabina_v1", ArmarCabina)));
        return raiz.Tragable("Cabina");
    }

    /// <summary>
    /// The parts are stacked, so a new height moves those above it: plinth to 0.1, lower body to
    /// 0.7, glass to 1.92, head band to 2.2, slab to 2.36. The posts and bars run from 0.65 to
    /// 1.95, so their ends are buried in the lower body and the head band.
    /// </summary>
    static void ArmarCabina(Geometry g)
    {
        Color rojo = Rgb(0.78, 0.17, 0.16), telefono = Iron * 0.7f;
        g.Poner(
        [
            Sup(Superficie.Roca),
            //                      faces  centre                           size
            Cubo(                           0,          0.05,  0,           1.18, 0.1,  1.18,  PIEDRA_ZOCALO),   // plinth
            Sup(Superficie.Liso),
            Cubo(                           0,          0.4,   0,           1,    0.6,  1,     rojo),            // lower body
            Caras(            Cara.Lados,   0,          1.3,   0,           0.84, 1.24, 0.84,  Glass * 2.1f),    // glass
            Cubo(                           0,          1.3,   0,           0.92, 0.1,  0.92,  rojo),            // mid band
            .. Par(sz => Par(sx => [Cubo(  -0.455 * sx, 1.3,  -0.455 * sz,  0.1,  1.3,  0.1,   rojo)])),         // corner posts
            .. Par(s => [Cubo(              0,          1.3,   0.44 * s,    0.07, 1.3,  0.08,  rojo)]),          // bars, front and back
            .. Par(s => [Cubo(              0.44 * s,   1.3,   0,           0.08, 1.3,  0.07,  rojo)]),          // bars, sides
            Cubo(                           0,          2.06,  0,           1.02, 0.28, 1.02,  Trim),            // head band
            Sup(Superficie.Tejado),
            Cubo(                           0,          2.28,  0,           1.14, 0.16, 1.14,  rojo),            // roof slab
        ]);
        // Starts on top of the slab, 2.28 + 0.08, and is narrower than it, which leaves a rim of
        // 0.14 all round.
        g.HipRoof(w: 0.86f, d: 0.86f, y: 2.36f, rise: 0.12f, rojo * 0.92f);
        // At x -0.47 the telephone stands outside the glass, whose face is at -0.42, and reaches
        // past the mid band at -0.46. In z its parts fit between the middle bar and the corner
        // posts.
        g.Poner(
            Sup(Superficie.Liso),
            //   centre               size
            Cubo(-0.47, 1.3,   0.2,   0.06, 0.24, 0.05,  telefono),    // handset
            Cubo(-0.47, 1.66, -0.28,  0.05, 0.1,  0.14,  telefono),    // upper box
            Cubo(-0.47, 0.96, -0.28,  0.05, 0.1,  0.14,  telefono));   // lower box
    }
}
