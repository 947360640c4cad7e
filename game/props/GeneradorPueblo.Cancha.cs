/*
 * Lays out a football pitch around one node: striped turf, lines, goals, stands, lamps, players
 * and a ball. ArmarCancha places everything and is handed the line mesh, a function that makes a
 * goal mesh and the material for both, so it doesn't depend on how those are built. MallaLineas
 * and MallaArco gather their shapes in a Geometry and turn it into a mesh with Finish. Heights are
 * stacked so that lines lie above turf and rings above lines.
 */
using static Kuvra.Trozo;

namespace Kuvra;

public static partial class GeneradorPueblo
{
    static readonly Color CAL = new(0.91f, 0.92f, 0.84f);   // lines, goals, ball
    static readonly Color CAMISETA_ROJA = new(0.73f, 0.25f, 0.22f), CAMISETA_AZUL = new(0.24f, 0.38f, 0.68f);

    /// <summary>Football: two goals, eight players, one ball. The length runs along x.</summary>
    public static void CanchaLowPoly(Node parent, Vector3 center) =>
        ArmarCancha(parent, center, MallaLineas(), MallaArco, KuvraLowPoly.SurfaceMaterial);

    /// <param name="arco">The mesh of a goal whose net slopes that far.</param>
    static void ArmarCancha(Node parent, Vector3 center, Mesh lineas, Func<float, Mesh> arco, Material mat)
    {
        Node cancha = Fabrica.Vacio("Cancha", parent, center);
        for (int i = 0; i < 8; i++)
        {
            Color corte = (i & 1) == 0 ? new(0.65f, 0.79f, 0.55f) : new(0.6f, 0.73f, 0.5f);
            // Eight strips of 1.875 m make 15 m. The first centre is -7.5 plus half a strip,
            // -6.5625, so the turf runs from -7.5 to 7.5.
            cancha.Bloque("CorteCesped", Fabrica.LitSuelo("pasto", corte, 1.875f, 10.8f), -6.5625 + 1.875 * i, 0.025, 0, 1.875, 0.05, 10.8);
        }
        PiezaCentrada("LineasCancha", cancha, lineas, mat, sombra: true);

        // The sign s stands for an end of the pitch for the goals and for a long side for the
        // stands; the lamps use it for the side too.
        for (int s = -1; s <= 1; s += 2)
        {
            // The signed depth makes each net slope outwards, so the two goals are different
            // meshes and need no turn.
            PiezaBloques("Arco", cancha, new(7.4f * s, 0f, 0f), Vector3.Zero, arco(0.85f * s), mat, sombra: true)
                .Tragable("Arco");
            for (int k = 0; k < 2; k++)
                cancha.Bloque("GradaClub", Fabrica.Lit(new(0.71f, 0.7f, 0.64f)), 0, 0.22 + 0.25 * k, s * (6.6 + 0.6 * k), 8, 0.3, 0.55);
            DecoUrbana.Luminaria(cancha, new(-7.8f, 0f, 6.2f * s));
            DecoUrbana.Luminaria(cancha, new(7.8f, 0f, 6.2f * s));
        }
        for (int i = 0; i < 8; i++)
        {
            // Keeps players inside the lines at 7.4 and 5.2. Places come from Rng, so they don't
            // follow from the centre.
            float x = Rng.Range(-6f, 6f), z = Rng.Range(-4f, 4f);
            Persona(cancha, new(x, 0f, z), i < 4 ? CAMISETA_ROJA : CAMISETA_AZUL);
        }

        Node pelota = Fabrica.Vacio("Pelota", cancha, Vector3.Zero);
        // Raised by half its size of 0.44, so the ball rests on the height of its node's origin.
        Fabrica.Bola("Balon", pelota, Fabrica.Lit(CAL), sombra: true, seg: 10, anillos: 6, new(0f, 0.22f, 0f), Vector3.Zero, new(0.44f));
        pelota.Add<PelotaNPC>();
        pelota.Tragable("Pelota");
    }

    /// <summary>
    /// The lines span y 0.0525 to 0.0775, just above the turf's top at 0.05, so the two don't share
    /// a plane.
    /// </summary>
    const double Y_LINEA = 0.065, ALTO_LINEA = 0.025, ANCHO_LINEA = 0.09;

    /// <summary>
    /// Boxes are given by centre: the penalty area runs from 4.6 to the goal line at 7.4, so its
    /// sides are 2.8 long around 6. Par supplies both ends through s.
    /// </summary>
    static Trozo[] LineasRectas() =>
    [
        //        x         y        z         width        height      depth
        Cubo(     0,        Y_LINEA, -5.2,     14.8,        ALTO_LINEA, ANCHO_LINEA, CAL),   // touch lines
        Cubo(     0,        Y_LINEA,  5.2,     14.8,        ALTO_LINEA, ANCHO_LINEA, CAL),
        Cubo(    -7.4,      Y_LINEA,  0,       ANCHO_LINEA, ALTO_LINEA, 10.4,        CAL),   // goal line
        Cubo(     0,        Y_LINEA,  0,       ANCHO_LINEA, ALTO_LINEA, 10.4,        CAL),   // halfway line
        Cubo(     7.4,      Y_LINEA,  0,       ANCHO_LINEA, ALTO_LINEA, 10.4,        CAL),   // goal line
        .. Par(s =>
        [
            Cubo( 4.6 * s,  Y_LINEA,  0,       ANCHO_LINEA, ALTO_LINEA, 6.7,         CAL),   // penalty area: front
            Cubo( 6 * s,    Y_LINEA, -3.35,    2.8,         ALTO_LINEA, ANCHO_LINEA, CAL),   // and sides
            Cubo( 6 * s,    Y_LINEA,  3.35,    2.8,         ALTO_LINEA, ANCHO_LINEA, CAL),
            Cubo( 6.1 * s,  Y_LINEA,  0,       ANCHO_LINEA, ALTO_LINEA, 3.9,         CAL),   // goal area: front
            Cubo( 6.75 * s, Y_LINEA, -1.95,    1.3,         ALTO_LINEA, ANCHO_LINEA, CAL),   // and sides
            Cubo( 6.75 * s, Y_LINEA,  1.95,    1.3,         ALTO_LINEA, ANCHO_LINEA, CAL),
        ]),
    ];

    static Mesh MallaLineas()
    {
        var g = new KuvraLowPoly.Geometry { Surface = Superficie.Liso };
        g.Poner(LineasRectas());
        // At 0.082 the ring clears the halfway line it crosses, whose top is at 0.0775.
        g.Ring(new(0f, 0.082f, 0f), radius: 1.65f, width: 0.09f, CAL, segments: 32);   // centre circle
        for (int s = -1; s <= 1; s += 2)
            g.Ring(new(5.65f * s, 0.082f, 0f), radius: 0.065f, width: 0.1f, CAL, segments: 12);   // penalty spot
        return g.Finish("LP_lineas_futbol");
    }

    /// <param name="fondo">How far the net slopes, away from the pitch.</param>
    static Mesh MallaArco(float fondo)
    {
        const double ALTO = 1.75;
        Color red = Rgb(0.71, 0.75, 0.69);
        var g = new KuvraLowPoly.Geometry { Surface = Superficie.Liso };
        g.Poner(
        [
            //       sides from x y      z        to x   y     z        radius
            .. Par(s =>
            [
                Tubo(8,    0,     0,     1.6 * s, 0,     ALTO, 1.6 * s, 0.055, CAL),   // post
                Tubo(6,    0,     ALTO,  1.6 * s, fondo, 0,    1.6 * s, 0.035, CAL),   // back bar
            ]),
            Tubo(    8,    0,     ALTO, -1.6,     0,     ALTO, 1.6,     0.055, CAL),   // crossbar
        ]);

        for (int j = 0; j <= 12; j++)   // the net: strands that slope down, then those across
        {
            // Spreads 13 strands over the 3.2 m between the posts: j = 3 gives 0.8 - 1.6 = -0.8.
            double z = j * 3.2 / 12 - 1.6;
            g.Poner(Tubo(4, 0, ALTO, z, fondo, 0, z, 0.008, red));
        }
        for (int j = 0; j <= 7; j++)
        {
            // Follows the slope from the crossbar to the ground: with fondo 0.85, j = 3 gives x
            // 0.364 and y 1.0. The 7.0 matters, as whole-number division would leave y at full
            // height until the last strand.
            double x = fondo * j / 7, y = ALTO * (1 - j / 7.0);
            g.Poner(Tubo(4, x, y, -1.6, x, y, 1.6, 0.008, red));
        }
        return g.Finish("LP_arco_red");
    }
}
