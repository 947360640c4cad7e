/*
 * Assembles cars and buses from block meshes, lamp boxes and materials, then attaches the AutoNPC
 * component that is initialised with the vehicle's number. Bodies, glass and wheels are separate
 * meshes, each described by rows of boxes handed to MallaBloques under a name. All use the same
 * vehicle coordinates, with the ground at y = 0, so parts line up only while their tables agree. A
 * car may instead be supplied by KuvraLowPoly, in which case the block pieces are skipped.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Cars and buses. Fronts at +z.
public static partial class GeneradorPueblo
{
    public static readonly Color
        acOscuro = new(0.18f, 0.18f, 0.21f),
        acPlata = new(0.74f, 0.75f, 0.78f),
        acBlanco = new(0.95f, 0.95f, 0.92f),
        acGoma = new(0.13f, 0.13f, 0.15f),
        acLlanta = new(0.78f, 0.79f, 0.82f),
        acVidrio = new(0.64f, 0.8f, 0.9f);

    public static readonly Color[] paletaAutos = [Paleta.Coral, Paleta.Turquesa, Paleta.Naranja, Paleta.Violeta, Paleta.Hueso, Paleta.Carbon];

    static readonly Color ZINC_VEHICULO = new(0.8f, 0.81f, 0.84f);   // roof of a bus, box of a truck

    /// <summary>
    /// Lamps glow through their material; no light source is added here.
    /// </summary>
    internal static Material FaroDelantero() => Fabrica.Emisivo(new(1f, 0.95f, 0.75f), new(1f, 0.9f, 0.6f), 1.2f);
    static Material FaroTrasero() => Fabrica.Emisivo(new(0.75f, 0.16f, 0.12f), new(1f, 0.12f, 0.08f), 0.8f);

    /// <summary>A pair of lights: where the right one sits, and its size.</summary>
    readonly record struct ParDeLuces(double X, double Y, double Z, double Ancho, double Alto);

    /// <summary>
    /// Only the right lamp is listed, since Luces mirrors x for the left one. Depths follow the
    /// bodies: a car's front face is at 1.7, so a lamp centred at 1.72 and 0.06 thick is sunk 0.01
    /// and stands out 0.05.
    /// </summary>
    static readonly ParDeLuces
        //                       x     y      z     width height
        FAROS_AUTO         = new(0.58, 0.62,  1.72, 0.26, 0.18),
        TRASERAS_AUTO      = new(0.6,  0.62, -1.75, 0.2,  0.16),
        FAROS_COLECTIVO    = new(0.72, 0.75,  3.22, 0.3,  0.22),
        TRASERAS_COLECTIVO = new(0.78, 0.75, -3.28, 0.22, 0.2);

    /// <summary>Builds vehicle number i and sends it into the traffic.</summary>
    public static void Auto(Node padre, int i, bool colectivo)
    {
        Node raiz = Fabrica.Vacio(colectivo ? "Colectivo" : "Auto", padre, Vector3.Zero);
        if (colectivo)
        {
            // The bus body takes the atlas material because its rows choose a Celda for the roof.
            // The other meshes built here have no such row and use MatVC. Bodies alone are added
            // with a shadow; glass and wheels lie close against them.
            PiezaCentrada("Carroceria", raiz, MallaCuerpoColectivo(i), Fabrica.MatAtlas(), sombra: true);
            PiezaCentrada("Vidrios", raiz, MallaVidriosColectivo(), MatVC(), sombra: false);
            Luces("Faro", FaroDelantero(), FAROS_COLECTIVO);
            Luces("LuzTrasera", FaroTrasero(), TRASERAS_COLECTIVO);
            // These wheels have their own name because their track and wheelbase differ from the
            // car's; the name must go with one set of measures.
            PiezaCentrada("Ruedas", raiz, MallaRuedasAuto("ruedasCole", px: 1f, pz: 2.2f, ancho: 0.26f), MatVC(), sombra: false);
        }
        else if (!KuvraLowPoly.AutoBlender(raiz, i))
        {
            // Reached only when AutoBlender returned false for this node. After true, nothing is
            // added here, but the driving component below still is.
            PiezaCentrada("Carroceria", raiz, MallaCuerpoAuto(i), MatVC(), sombra: true);
            PiezaCentrada("Vidrios", raiz, MallaVidriosAuto(), MatVC(), sombra: false);
            Luces("Faro", FaroDelantero(), FAROS_AUTO);
            Luces("LuzTrasera", FaroTrasero(), TRASERAS_AUTO);
            // The tyres are centred 0.85 from the middle. The hubs sit at 0.85 + 0.13 + 0.02 = 1.0
            // and are 0.05 thick, so they stand out 0.045 from the tyre. With radius 0.3 and
            // centre height 0.3 the wheels touch the ground.
            PiezaCentrada("Ruedas", raiz, MallaRuedasAuto("ruedasAuto", px: 0.85f, pz: 1.1f, ancho: 0.26f), MatVC(), sombra: false);
        }

        var marcha = raiz.Add<AutoNPC>();
        // The kind is set before Inicializar, so that it is already in place when that runs.
        marcha.esColectivo = colectivo;
        // Bus numbers are shifted by 20, so bus 3 is initialised with 23, while its paint above
        // still comes from the plain 3.
        marcha.Inicializar(colectivo ? i + 20 : i);
        if (colectivo) raiz.Tragable("Colectivo");
        else raiz.Tragable("Auto");

        void Luces(string nombre, Material luz, ParDeLuces par)
        {
            // A is the left lamp and B the right: FAROS_AUTO puts them at x = -0.58 and 0.58. The
            // root node is captured from Auto.
            raiz.Bloque(nombre + "A", luz, -par.X, par.Y, par.Z, par.Ancho, par.Alto, 0.06);
            raiz.Bloque(nombre + "B", luz, par.X, par.Y, par.Z, par.Ancho, par.Alto, 0.06);
        }
    }

    // ── car ─────────────────────────────────────────────────────────────────
    public static Mesh MallaCuerpoAuto(int ci)
    {
        // Numbers past the palette wrap around: with six paints, 8 gives entry 2. The number must
        // not be negative, since the remainder would be negative too and fail as an index.
        int k = ci % paletaAutos.Length;
        // The name carries the paint's index, not the car's number, so cars of one paint ask for
        // the same mesh name.
        return MallaBloques("autoCuerpo_" + k, b =>
        {
            Color pintura = paletaAutos[k], clara = Color.Lerp(pintura, Color.White, 0.22f);
            // The main boxes overlap slightly to leave no gaps: the lower body ends at 0.85 and
            // the cabin starts at 0.82, the cabin ends at 1.38 and the roof starts at 1.37.
            b.Poner(
            [
                //       x         y      z     width height depth
                Cubo(    0,        0.55,  0,    1.6,  0.6,   3.4,  pintura),    // lower body
                Cubo(    0,        1.1,  -0.2,  1.42, 0.56,  1.7,  pintura),    // cabin
                Cubo(    0,        1.4,  -0.22, 1.3,  0.06,  1.52, clara),      // roof
                Cubo(    0,        0.62,  1.72, 0.9,  0.22,  0.06, acOscuro),   // grille
                Cubo(    0,        0.38,  1.74, 1.5,  0.18,  0.14, acPlata),    // front bumper
                Cubo(    0,        0.38,  1.82, 0.42, 0.13,  0.03, acBlanco),   // front plate
                Cubo(    0,        0.62, -1.72, 0.7,  0.2,   0.06, acOscuro),   // rear panel
                Cubo(    0,        0.38, -1.74, 1.5,  0.18,  0.14, acPlata),    // rear bumper
                Cubo(    0,        0.38, -1.82, 0.42, 0.13,  0.03, acBlanco),   // rear plate
                .. Par(s =>
                [
                    Cubo(0.78 * s, 1.1,   0.55, 0.16, 0.09,  0.09, acOscuro),   // mirror
                    Cubo(0.81 * s, 0.72, -0.15, 0.05, 0.06,  0.3,  acPlata),    // door handle
                ]),
            ]);
        });
    }

    /// <summary>
    /// Each pane is sunk into the cabin and stands a little proud of it. The cabin's front face is
    /// at 0.65 and the windscreen spans 0.635 to 0.685, so moving or resizing the cabin means
    /// moving these panes as well.
    /// </summary>
    public static Mesh MallaVidriosAuto() => MallaBloques("autoVidrios", b => b.Poner(
        //    x     y      z     width height depth
        Cubo( 0,    1.11,  0.66, 1.28, 0.42,  0.05, acVidrio),     // windscreen
        Cubo( 0,    1.11, -1.06, 1.26, 0.4,   0.05, acVidrio),     // rear window
        Cubo(-0.72, 1.11, -0.2,  0.05, 0.4,   1.4,  acVidrio),     // left windows
        Cubo( 0.72, 1.11, -0.2,  0.05, 0.4,   1.4,  acVidrio)));   // right windows

    /// <param name="px">Half the track.</param>
    /// <param name="pz">Half the wheelbase.</param>
    public static Mesh MallaRuedasAuto(string clave, float px, float pz, float ancho) => MallaBloques(clave, b => b.Poner(
        [.. EjeConRuedas(pz, px, radio: 0.3f, ancho), .. EjeConRuedas(-pz, px, radio: 0.3f, ancho)]));

    /// <summary>Two square wheels, the right one first.</summary>
    static Trozo[] EjeConRuedas(double z, double px, double radio, double ancho) => Cada([1, -1], lado =>
    [
        //   x                               y      z  width  height     depth
        Cubo(lado * px,                      radio, z, ancho, 2 * radio, 2 * radio, acGoma),     // tyre
        Cubo(lado * (px + ancho / 2 + 0.02), radio, z, 0.05,  radio,     radio,     acLlanta),   // hub
    ]);

    // ── bus ─────────────────────────────────────────────────────────────────
    public static Mesh MallaCuerpoColectivo(int ci)
    {
        // The lowest bit alternates the paint: even numbers are red, odd ones green.
        int k = ci & 1;
        return MallaBloques($"coleCuerpo_{k}_t5", b =>
        {
            Color pintura = k == 0 ? Rgb(0.9, 0.2, 0.2) : Rgb(0.2, 0.55, 0.3), clara = Color.Lerp(pintura, Color.White, 0.16f);
            Color franja = Rgb(0.95, 0.94, 0.9);
            // A Sup row holds until the next one, so only the roof between the two is Chapa; a row
            // inserted there would become Chapa too. The body ends at z = 1.55 and the front
            // section starts at 1.5, which closes the joint. The stripes stop at 0.605, before the
            // door that begins at 0.7.
            b.Poner(
            [
                //    x     y      z     width height depth
                Cubo( 0,    1.2,  -0.85, 2,    2,     4.8,  pintura),         // body
                Cubo( 0,    1.12,  2.35, 1.94, 1.85,  1.7,  clara),           // front section
                Sup(Celda.Chapa),
                Cubo( 0,    2.25, -0.85, 2.06, 0.1,   4.7,  ZINC_VEHICULO),   // roof
                Sup(Celda.Lisa),
                Cubo(-1.01, 1.28, -1.32, 0.04, 0.3,   3.85, franja),          // left stripe
                Cubo( 1.01, 1.28, -1.32, 0.04, 0.3,   3.85, franja),          // right stripe
                Cubo( 0,    1.28, -3.27, 2,    0.3,   0.04, franja),          // rear stripe
                Cubo( 0.99, 1.05,  1.15, 0.05, 1.6,   0.9,  acOscuro),        // door
                Cubo( 0,    1.96,  3.21, 1,    0.2,   0.05, acOscuro),        // route sign
                Cubo( 0,    0.75,  3.22, 1.1,  0.3,   0.06, acOscuro),        // grille
                Cubo( 0,    0.45,  3.26, 2,    0.24,  0.18, acPlata),         // front bumper
                Cubo( 0,    0.45,  3.36, 0.46, 0.14,  0.03, acBlanco),        // front plate
                Cubo( 0,    0.9,  -3.28, 1.2,  0.4,   0.05, acOscuro),        // rear panel
                Cubo( 0,    0.45, -3.31, 2.02, 0.24,  0.18, acPlata),         // rear bumper
                Cubo( 0,    0.45, -3.41, 0.46, 0.14,  0.03, acBlanco),        // rear plate
                Cubo(-1.12, 1.7,   3,    0.28, 0.34,  0.08, acOscuro),        // left mirror
                Cubo( 1.12, 1.7,   3,    0.28, 0.34,  0.08, acOscuro),        // right mirror
            ]);
        });
    }

    /// <summary>
    /// Four windows a side are centred at -2.675, -1.725, -0.775 and 0.175. A spacing of 0.95 and a
    /// width of 0.75 leave 0.2 between them, and the last ends at 0.55, clear of the door at 0.7.
    /// The windscreen's top at 1.86 meets the lower edge of the route sign.
    /// </summary>
    public static Mesh MallaVidriosColectivo() => MallaBloques("coleVidrios", b => b.Poner(
    [
        //       x         y      z                 width height depth
        Cubo(    0,        1.5,   3.22,             1.76, 0.72,  0.05, acVidrio),   // windscreen
        Cubo(    0,        1.6,  -3.27,             1.7,  0.6,   0.05, acVidrio),   // rear window
        .. Par(s => Serie(4, j =>
        [
            Cubo(1.01 * s, 1.78,  0.95 * j - 2.675, 0.05, 0.62,  0.75, acVidrio),   // side window
        ])),
    ]));
}
