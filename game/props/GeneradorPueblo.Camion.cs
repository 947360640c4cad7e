/*
 * Assembles a parked truck, front towards +z, from single boxes and four meshes built by name.
 * Camion hashes the position once and uses the result for both the paint and the choice of body:
 * sheet metal under a tarpaulin, or open boards with crates. Both bodies fill the same 2.4 by 5 m
 * footprint, so cab, lights and wheels fit either one.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Parked trucks: with a tarpaulin, or with crates on a wooden bed.
public static partial class GeneradorPueblo
{
    public static void Camion(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Camion", padre, pos, rotY);
        // Depends on the position alone, so a truck at the same spot keeps its look.
        int m = KuvraLowPoly.VarianteEn(pos, 3f, 1f);
        Material pintura = Fabrica.Lit(paletaAutos[m % paletaAutos.Length]), blanco = Fabrica.Lit(new(0.95f, 0.95f, 0.93f));
        Material oscuro = Fabrica.Lit(new(0.2f, 0.2f, 0.23f)), gris = Fabrica.Lit(new(0.72f, 0.73f, 0.76f));
        Material faro = FaroDelantero(), trasera = FaroTrasero();
        // The same number picks the paint, so with an even count of colours each colour would go
        // with only one body.
        bool conLona = (m & 1) == 0;

        // Both bodies choose surfaces through Sup and need the atlas material; windows and wheels
        // below use MatVC instead.
        PiezaCentrada("CajaCam", raiz, conLona ? MallaCajaCamionChapa() : MallaCajaCamionMadera(), Fabrica.MatAtlas(), sombra: true);
        if (conLona) LonaDeCamion(raiz);
        //                                      x     y      z     width height depth
        raiz.Bloque("CabinaCam",      pintura,  0,    1.45,  1.85, 2.2,  1.9,   1.8, sombra: true);
        // Its front face is at z 3.695. The grille and headlights are centred just beyond it, so
        // they stand out instead of sinking in.
        raiz.Bloque("CapoCam",        pintura,  0,    0.95,  3.22, 2,    1,     0.95, sombra: true);
        PiezaCentrada("VidriosCam", raiz, MallaVidriosCamion(), MatVC(), sombra: false);
        raiz.Bloque("ParrillaCam",    oscuro,   0,    1.02,  3.71, 1.3,  0.42,  0.06);
        raiz.Bloque("ParagolpesCam",  gris,     0,    0.5,   3.75, 2.2,  0.28,  0.2);
        raiz.Bloque("FaroCam1",       faro,    -0.72, 1.08,  3.72, 0.3,  0.2,   0.06);
        raiz.Bloque("FaroCam2",       faro,     0.72, 1.08,  3.72, 0.3,  0.2,   0.06);
        // The body ends at z -4.1; lamps and plate at -4.13 stay just behind it, whichever body
        // was chosen.
        raiz.Bloque("LuzTraseraCam1", trasera, -1,    0.62, -4.13, 0.16, 0.16,  0.06);
        raiz.Bloque("LuzTraseraCam2", trasera,  1,    0.62, -4.13, 0.16, 0.16,  0.06);
        raiz.Bloque("PatenteCamF",    blanco,   0,    0.5,   3.87, 0.5,  0.16,  0.04);
        raiz.Bloque("PatenteCamT",    blanco,   0,    0.55, -4.13, 0.5,  0.16,  0.04);
        PiezaCentrada("RuedasCam", raiz, MallaRuedasCamion(), MatVC(), sombra: false);
        raiz.Tragable("Camion");
    }

    static void LonaDeCamion(Node raiz)
    {
        Material lona = Fabrica.Lit(new(0.28f, 0.47f, 0.33f)), correa = Fabrica.Lit(new(0.86f, 0.78f, 0.58f));
        // Overhangs the body by 0.05 m all round and starts at y 1.45, below the body's top at
        // 1.5, so no gap shows.
        Fabrica.CuboEdif("LonaCam", raiz, new(0f, 2.15f, -1.6f), new(2.5f, 1.4f, 5.1f), lona);
        // Measures 0.06 m more than the tarpaulin in width and height, so the strap stands out by
        // 0.03 m on each face.
        raiz.Bloque("CorreaCam", correa, 0, 2.15, -2.7, 2.56, 1.46, 0.16);
        raiz.Bloque("CorreaCam", correa, 0, 2.15, -0.5, 2.56, 1.46, 0.16);
    }

    public static Mesh MallaCajaCamionChapa() => MallaBloques("cajaCamion_t5", b => b.Poner(
        Sup(Celda.Chapa),
        Cubo(0, 0.95, -1.6, 2.4, 1.1, 5, ZINC_VEHICULO),
        Sup(Celda.Lisa)));

    public static Mesh MallaCajaCamionMadera() => MallaBloques("cajaCamion_t3", b =>
    {
        Color piso = Rgb(0.4, 0.3, 0.2), tabla = Rgb(0.63, 0.45, 0.28), cajon = Rgb(0.76, 0.6, 0.38);
        // The bed's top is at y 0.7, where the boards start and the crates rest. Front and back
        // boards are 2.16 wide, which is 2.4 less two side boards of 0.12. Sup acts on the blocks
        // after it, so it comes first, and Lisa closes the list.
        b.Poner(
            Sup(Celda.Tablas),
            //    x     y      z     width height depth
            Cubo( 0,    0.55, -1.6,  2.4,  0.3,   5,    piso),             // bed
            Cubo( 1.14, 1.3,  -1.6,  0.12, 1.2,   5,    tabla),            // right board
            Cubo(-1.14, 1.3,  -1.6,  0.12, 1.2,   5,    tabla),            // left board
            Cubo( 0,    1.3,   0.84, 2.16, 1.2,   0.12, tabla),            // front board
            Cubo( 0,    1.3,  -4.04, 2.16, 1.2,   0.12, tabla),            // back board
            Cubo( 0.42, 1.12, -2.65, 0.85, 0.85,  0.85, cajon, gy: 18),    // large crate
            Cubo(-0.4,  1.08, -0.8,  0.75, 0.75,  0.75, cajon, gy: -11),   // small crate
            Sup(Celda.Lisa));
    });

    /// <summary>
    /// The panes rest on the cab's faces, at x 1.1 and z 2.75. Move or resize the cab in Camion and
    /// these numbers must follow.
    /// </summary>
    public static Mesh MallaVidriosCamion() => MallaBloques("vidriosCamion", b => b.Poner(
        //    x     y     z     width height depth
        Cubo( 0,    1.92, 2.78, 1.8,  0.8,   0.06, acVidrio),     // windscreen
        Cubo( 1.13, 1.92, 1.95, 0.06, 0.7,   1.1,  acVidrio),     // right window
        Cubo(-1.13, 1.92, 1.95, 0.06, 0.7,   1.1,  acVidrio)));   // left window

    /// <summary>Single tyres in front, wide ones on both rear axles.</summary>
    public static Mesh MallaRuedasCamion() => MallaBloques("ruedasCamion", b => b.Poner(
    [
        .. EjeConRuedas(z:  3,   px: 1.05, radio: 0.42, ancho: 0.3),
        .. EjeConRuedas(z: -0.8, px: 1.08, radio: 0.42, ancho: 0.5),
        .. EjeConRuedas(z: -2.3, px: 1.08, radio: 0.42, ancho: 0.5),
    ]));
}
