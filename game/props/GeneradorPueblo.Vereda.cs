/*
 * Builds street props under a parent node at a given place. Cabina, ParadaColectivo and Contenedor
 * only choose between a low-poly and a block version. The crates and the billboard are put
 * together here from lists of pieces, in meshes that are built once per key, so a key must name
 * whatever changes the mesh. Valla and Tendedero draw from Rng at each call, so a change in their
 * number of draws shifts the numbers that later callers get.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// What stands about on pavements and plots: telephone box, bus shelter, container, crates, billboard, clothesline.
public static partial class GeneradorPueblo
{
    public static void Cabina(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.CabinaLP(padre, pos);
        else CabinaDeBloques(padre, pos);
    }

    public static void ParadaColectivo(Node padre, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.ParadaColectivoLP(padre, pos, rotY);
        else ParadaDeBloques(padre, pos, rotY);
    }

    public static void Contenedor(Node padre, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.ContenedorLP(padre, pos, rotY);
        else ContenedorDeBloques(padre, pos, rotY);
    }

    // ── crates of fruit ─────────────────────────────────────────────────────
    public static void Cajones(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Cajones", padre, pos);
        Cajon("Cajon1", "cajon_naranja_t3", fruta: new(0.98f, 0.56f, 0.16f), lugar: new( 0f,    0f,     0f),    yaw:   0f);
        // Stands on the first crate, whose posts end at 0.31 + 0.31 = 0.62; the third stands
        // beside them on the ground.
        Cajon("Cajon2", "cajon_manzana_t3", fruta: new(0.86f, 0.2f,  0.18f), lugar: new( 0.12f, 0.63f, -0.08f), yaw:  18f);
        Cajon("Cajon3", "cajon_limon_t3",   fruta: new(0.96f, 0.86f, 0.22f), lugar: new(-0.78f, 0f,     0.42f), yaw: -25f);
        raiz.Tragable("Cajones");

        void Cajon(string nombre, string clave, Color fruta, Vector3 lugar, float yaw)
        {
            // The colour is built into the mesh, so each fruit needs its own key; under a shared
            // one, the first fruit built would show in every crate.
            Mesh malla = MallaBloques(clave, b => CajonFruta(b, fruta));
            // PiezaDeProp would put the crate at the origin unturned, so this calls PiezaBloques
            // with place and yaw.
            PiezaBloques(nombre, raiz, lugar, new(0f, yaw, 0f), malla, Fabrica.MatAtlas(), sombra: false);
        }
    }

    static void CajonFruta(Bloques b, Color fruta)
    {
        Color adentro = Rgb(0.36, 0.26, 0.16), poste = Rgb(0.62, 0.44, 0.26), liston = Rgb(0.88, 0.7, 0.44);
        // A Sup entry sets the surface of the pieces after it, so the order of the list matters.
        // The last one sets it back to smooth for the fruits placed below.
        b.Poner(
        [
            //        x         y      z         width height depth
            Cubo(     0,        0.27,  0,        0.76, 0.48,  0.76, adentro),   // inside
            Sup(Celda.Tablas),
            .. Par(sz => Par(sx =>
            [
                Cubo(-0.4 * sx, 0.31, -0.4 * sz, 0.08, 0.62,  0.08, poste),     // corner post
            ])),
            .. Cada([0.12, 0.31, 0.5], y =>
            [
                Cubo( 0,        y,     0.41,     0.86, 0.13,  0.05, liston),    // slats: front
                Cubo( 0,        y,    -0.41,     0.86, 0.13,  0.05, liston),    // back
                Cubo( 0.41,     y,     0,        0.05, 0.13,  0.86, liston),    // right
                Cubo(-0.41,     y,     0,        0.05, 0.13,  0.86, liston),    // left
            ]),
            Sup(Celda.Lisa),
        ]);

        // Nine fruits in three rows, each a little out of line.
        for (int i = 0; i < 9; i++)
        {
            // Column and row come from i % 3 and i / 3, and the remainders of 5 shift a fruit by
            // up to 0.024. For i = 4 that is x 0.012 and z 0. No random draw is used, so the mesh
            // is the same whenever it is built.
            double x = 0.23 * (i % 3) - 0.23 + 0.012 * (7 * i % 5 - 2), z = 0.23 * (i / 3) - 0.23 + 0.012 * (3 * i % 5 - 2);
            double lado = 0.2 + 0.015 * (5 * i % 3);
            // Three tones, 0.88, 0.97 and 1.06, in turn; i = 4 gets 0.97, a side of 0.23 and a yaw
            // of 89 degrees.
            b.Poner(Cubo(x, 0.57, z, lado, lado, lado, Tono(fruta, 0.88f + 0.09f * (4 * i % 3)), gx: 18, gy: 45 + 11 * i));
        }
    }

    // ── billboard ───────────────────────────────────────────────────────────
    static readonly (Color fondo, Color etiqueta)[] PANELES_VALLA =
    [
        (new(0.95f, 0.65f, 0.2f), new(0.2f, 0.4f, 0.85f)),   // a blue can on orange
        (new(0.35f, 0.7f,  0.9f), new(0.9f, 0.2f, 0.2f)),    // a red one on light blue
        (new(0.85f, 0.4f,  0.7f), new(0.2f, 0.4f, 0.85f)),   // a blue one on pink
    ];

    public static void Valla(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Valla", padre, pos, rotY);
        // One mesh for all billboards: nothing in it may depend on the panel drawn below.
        PiezaDeProp(raiz, "EstructuraV", "urb_valla_estr_t9_5", sombra: true, ArmarEstructuraDeValla);

        int idx = Rng.Range(0, PANELES_VALLA.Length);
        var (fondo, etiqueta) = PANELES_VALLA[idx];
        // Thicker than the frame, 0.18 against 0.12, so it stands out by 0.03 on either side, and
        // smaller, so a border of 0.12 stays visible.
        raiz.Bloque("Panel", Fabrica.Emisivo(fondo, fondo, 0.5f), 0, 2.7, 0, 3.86, 1.56, 0.18);
        PiezaDeProp(raiz, "Lata", "urb_valla_lata_" + idx, sombra: false, b => ArmarLataDeValla(b, etiqueta), MatVC());
        raiz.Tragable("Valla");
    }

    /// <summary>
    /// Catwalk, rail and lamps are on the -z side, the braces on +z. The posts end at 2.09, inside
    /// the frame, which starts at 1.8.
    /// </summary>
    static void ArmarEstructuraDeValla(Bloques b)
    {
        Color metal = Rgb(0.4, 0.42, 0.48), marco = Rgb(0.22, 0.23, 0.26);
        b.Poner(
        [
            Sup(Celda.Hormigon),
            //                x        y      z     width height depth
            .. Par(s => [Cubo(1.5 * s, 0.09,  0,    0.46, 0.18,  0.46, uHormigon)]),        // footings
            Sup(Celda.Lisa),
            .. Par(s => [Cubo(1.5 * s, 1.09,  0,    0.14, 2,     0.14, metal)]),            // posts
            Sup(Celda.Chapa),
            Cubo(             0,       2.7,   0,    4.1,  1.8,   0.12, marco),              // frame of the board
            Sup(Celda.Lisa),
            .. Par(s =>
            [
                Palo(1.5 * s, 1.9,  0.08, 0.3 * s, 3.45, 0.34, grosor: 0.08, metal),        // crossed braces behind it
                Palo(1.5 * s, 3.45, 0.08, 0.3 * s, 1.9,  0.34, grosor: 0.08, metal),
            ]),
            Cubo(             0,       1.76, -0.26, 4.2,  0.08,  0.34, metal),              // catwalk
            Cubo(             0,       2.02, -0.42, 4.2,  0.05,  0.05, metal),              // its rail
            .. Cada([-1.6, 0, 1.6], x =>
            [
                Cubo(         x,       1.9,  -0.42, 0.05, 0.28,  0.05, metal),              // post of the rail
            ]),
            .. Par(s => [Cubo(1.1 * s, 1.94, -0.46, 0.3,  0.14,  0.22, marco, gx: -25)]),   // lamps
        ]);
    }

    /// <summary>The giant can that leans in the panel.</summary>
    static void ArmarLataDeValla(Bloques b, Color etiqueta)
    {
        Quaternion giro = Giro(0, 22.5, 18);
        Color cuerpo = Rgb(0.96, 0.96, 0.96), borde = Rgb(0.78, 0.79, 0.82);
        b.Poner(
            //      from  height radius
            Anillo(-0.64, 1.28,  0.33,  cuerpo),     // body
            Anillo(-0.22, 0.44,  0.35,  etiqueta),   // label
            Anillo( 0.64, 0.08,  0.3,   borde),      // upper rim
            Anillo(-0.72, 0.08,  0.3,   borde));     // lower rim

        // The offset along the can is turned by the same rotation as the prism, so the rings stay
        // on one leaning axis. With a plain vertical offset the rims would slip off the body. The
        // label's radius is 0.02 larger than the body's, or it would be hidden.
        Trozo Anillo(double desde, double alto, double radio, Color color) =>
            Prisma(8, V(-0.75, 2.7, 0) + giro.Apply(V(0, desde, 0)), alto, radio, radio, color, fase: 0, giro);
    }

    public static void Tendedero(Node padre, Vector3 pos, float rotY)
    {
        var ropa = new Color[3];
        // Drawn before the choice of version, so both use up three numbers. Each draw stands
        // alone, and a colour may come twice.
        for (int i = 0; i < ropa.Length; i++) ropa[i] = paletaRemeras[Rng.Range(0, paletaRemeras.Length)];
        if (!KuvraLowPoly.Activo) { TendederoDeBloques(padre, pos, rotY, ropa); return; }
        KuvraLowPoly.Clothesline(padre, pos, rotY, ropa).Tragable("Tendedero");
    }
}
