/*
 * Builds the roof of a block house as a list of pieces, and breaks its outline with one extra made
 * of separate nodes. TechoCasaBloques picks the list by variant, turns it with the house if it
 * slopes, and puts it into the mesh builder it was given. Within a list the order counts, since a
 * surface entry applies to the boxes after it. RompeSilueta works apart from that: it hangs its
 * pieces on the house node and may use the caller's die.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The roofs of the block-built house, and the extras that make one house look unlike the next.
public static partial class GeneradorPueblo
{
    // ── roofs ───────────────────────────────────────────────────────────────
    public static void TechoCasaBloques(Bloques b, int variante, float rotY, Celda tileTecho, Color techo, Color cuerpo, Color blanco)
    {
        Color canaleta = Paleta.Oscuro(techo, 0.45f);
        // The flat roof ignores rotY: its slab and edges are square, so its tank, roof unit and
        // pipe keep their place whichever way the house faces. A variant outside the named ones
        // gets the low roof with two slopes, which rises 1.55 instead of 2.4.
        b.Poner(variante switch
        {
            AZOTEA => Azotea(techo, cuerpo, blanco),
            A_UN_AGUA => Girar(Turn.Yaw(rotY), AUnAgua()),
            A_DOS_AGUAS => Girar(Turn.Yaw(rotY), [.. ADosAguas(sube: 2.4), .. HastialAlto()]),
            _ => Girar(Turn.Yaw(rotY), [.. ADosAguas(sube: 1.55), .. HastialBajo()]),
        });

        // The 13 degree tilt lowers the +z end. Half the depth is 2.95, so that edge drops 2.95 *
        // sin 13 = 0.66, from 3.98 to about 3.32, which is where the fascia hangs. Change the tilt
        // and the fascia and both risers must move too.
        Trozo[] AUnAgua() =>
        [
            //                    x  y      z     width height depth
            Sup(tileTecho),  Cubo(0, 3.98,  0,    5.4,  0.26,  5.9,  techo, gx: 13),   // slab
            Sup(Celda.Lisa), Cubo(0, 3.3,   2.88, 5.45, 0.15,  0.15, canaleta),        // fascia
                             Cubo(0, 3.6,  -1.3,  4.19, 0.85,  1.6,  cuerpo),          // lower riser at the back
                             Cubo(0, 4.02, -1.75, 4.19, 0.45,  0.7,  cuerpo),          // upper riser
        ];

        Trozo[] ADosAguas(double sube)
        {
            const double MEDIO = 2.9;   // from the ridge to the gutter
            // A rise of 1.55 over 2.9 gives 28.1 degrees and a length of 3.29 + 0.35 = 3.64; a
            // rise of 2.4 gives 39.6 degrees and 4.11. The 0.35 carries the boards past the bare
            // slope.
            double grados = Math.Atan2(sube, MEDIO) * Calc.DEG, largo = Math.Sqrt(MEDIO * MEDIO + sube * sube) + 0.35;
            return
            [
                //                    x         y                z  width  height depth
                Sup(tileTecho),
                .. Par(s =>     [Cubo(1.42 * s, 3.28 + sube / 2, 0, largo, 0.24,  5.8,  techo, gz: -s * grados)]),   // slopes
                Sup(Celda.Lisa), Cubo(0,        sube + 3.3,      0, 0.62,  0.3,   5.95, Tono(techo, 0.85f)),         // ridge
                .. Par(s =>     [Cubo(3.02 * s, 3.24,            0, 0.15,  0.15,  5.85, canaleta)]),                 // gutters
            ];
        }

        // Steps stand in for a triangle, and their upper corners must stay under the slopes. The
        // top one ends at 4.68 + 0.225 = 4.905, while the underside of the roof at its edge, x =
        // 0.65, is near 4.96. Another rise needs other steps.
        Trozo[] HastialAlto() =>
            [Escalon(y: 3.63, ancho: 3.2, alto: 0.9), Escalon(y: 4.27, ancho: 2.3, alto: 0.38), Escalon(y: 4.68, ancho: 1.3, alto: 0.45)];
        Trozo[] HastialBajo() =>
            [Escalon(y: 3.53, ancho: 2.6, alto: 0.7), Escalon(y: 4.05, ancho: 1.3, alto: 0.4)];
        // One box 4.19 deep runs right through the house, so the same step shows at both gables.
        Trozo Escalon(double y, double ancho, double alto) => Cubo(0, y, 0, ancho, alto, 4.19, cuerpo);
    }

    /// <summary>
    /// The slab ends at 3.34 + 0.16 = 3.5, and what stands on it is placed from there: the tank's
    /// slab at 3.58 - 0.08, the roof unit at 3.7 - 0.2. Move the slab and those heights have to
    /// follow.
    /// </summary>
    static Trozo[] Azotea(Color techo, Color cuerpo, Color blanco)
    {
        return
        [
            //                         x     y      z     width height depth
            Sup(Celda.Hormigon), Cubo( 0,    3.34,  0,    4.9,  0.32,  4.9,  Paleta.Mix(Paleta.Gris, techo, 0.3f)),            // slab
            Sup(Celda.Lisa),
            .. Serie(4, lado =>
            [
                Borde(lado, lejos: 2.44, y: 3.42, largo: 5.06, alto: 0.16, grueso: 0.3, blanco),                               // band
                Borde(lado, lejos: 2.36, y: 3.81, largo: 4.90, alto: 0.62, grueso: 0.3, cuerpo),                               // parapet
                Borde(lado, lejos: 2.36, y: 4.17, largo: 5.00, alto: 0.10, grueso: 0.36, Paleta.Oscuro(cuerpo, 0.35f)),        // coping
            ]),
            .. TanqueDeTecho(V(1.45, 3.58, -1.35),
                losa: (lado: 0.85, alto: 0.16),
                cuba: (sube: 0.08, alto: 0.7, radio: 0.45, arriba: 0.42),
                tapa: (alto: 0.14, radio: 0.3, arriba: 0.05)),
            Sup(Celda.Chapa),    Cubo(-1.25, 3.7,   1.15, 0.8,  0.4,   0.52, Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.45f)),   // roof unit
            Sup(Celda.Lisa),     Cubo(-0.45, 3.78, -1.55, 0.1,  0.55,  0.1,  Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.3f)),    // vent pipe
        ];

        // Sides 0 and 1 lie at +z and -z and run along x; 2 and 3 lie at +x and -x and run along
        // z. Swapping width and depth spares a rotation.
        static Trozo Borde(int lado, double lejos, double y, double largo, double alto, double grueso, Color c)
        {
            double d = (lado & 1) == 0 ? lejos : -lejos;
            return lado < 2 ? Cubo(0, y, d, largo, alto, grueso, c) : Cubo(d, y, 0, grueso, alto, largo, c);
        }
    }

    /// <summary>A water tank. Its slab is centred on p; the drum begins that far above p, and the lid lies on the drum.</summary>
    static Trozo[] TanqueDeTecho(Vector3 p, (double lado, double alto) losa,
        (double sube, double alto, double radio, double arriba) cuba, (double alto, double radio, double arriba) tapa) =>
    [
        Cubo(p.X, p.Y, p.Z, losa.lado, losa.alto, losa.lado, Paleta.Gris),
        Prisma(8, p + V(0, cuba.sube, 0), cuba.alto, cuba.radio, cuba.arriba, Paleta.Carbon),
        Prisma(8, p + V(0, cuba.sube + cuba.alto, 0), tapa.alto, tapa.radio, tapa.arriba, Paleta.Oscuro(Paleta.Carbon, 0.25f)),
    ];

    // ── what breaks the outline ─────────────────────────────────────────────
    const int TANQUE_EN_TECHO = 0, MASTIL = 1, TOLDO_ENTRADA = 2, BALCON = 3, TOLDOS_VENTANA = 4, PELDANIOS = 5;
    /// <summary>
    /// Six extras have a number, 0 to 5, so 6 falls to the default branch. A new named one would
    /// take that 6, and this count must then rise to 8 to keep the bay window within range.
    /// </summary>
    const int SILUETAS = 7;   // the last one is a bay window

    /// <summary>
    /// Only the tank and the mast use yTecho; the others sit at fixed heights on the walls. The
    /// awnings and the balcony leave the die alone while the rest ask it once, so what the caller
    /// rolls afterwards depends on cual.
    /// </summary>
    public static void RompeSilueta(Node casa, int cual, float yTecho, ref Dado d, Material matBlanco, Color cuerpo)
    {
        Material gris = Fabrica.Lit(new(0.62f, 0.64f, 0.66f));
        double x;
        switch (cual)
        {
            case TANQUE_EN_TECHO:
                x = AUnLado(-1.25, ref d);
                Material celeste = Fabrica.Lit(new(0.42f, 0.64f, 0.74f));
                Fabrica.Prisma("Tanque", casa, celeste, lados: 8, sombra: false, V(x, yTecho + 0.62, 0.9), Vector3.Zero, V(0.55, 0.38, 0.55));
                // Centred 0.18 up with a height of 0.4, the leg starts 0.02 below yTecho and
                // leaves no gap under the tank.
                casa.Bloque("PataTanque", gris, x, yTecho + 0.18, 0.9, 0.5, 0.4, 0.5);
                break;
            case MASTIL:
                x = AUnLado(-1.5, ref d);
                casa.Bloque("Mastil", gris, x, yTecho + 0.62, 0.4, 0.09, 1.25, 0.09);
                casa.Bloque("Cruz", gris, x, yTecho + 1.06, 0.4, 0.95, 0.08, 0.08);
                break;
            case TOLDO_ENTRADA:
                casa.Bloque("Alero", matBlanco, 0, 2.32, 2.52, 2, 0.14, 1.05, gx: 16);
                break;
            case BALCON:
                casa.Bloque("LosaBalcon", matBlanco, 0, 2.28, 2.55, 2.4, 0.16, 0.95);
                casa.Bloque("BarandaBalcon", matBlanco, 0, 2.62, 2.98, 2.4, 0.52, 0.1);
                break;
            case TOLDOS_VENTANA:
                Material lona = Fabrica.Lit(TonoVariado(cuerpo, TONO_OSCURO) * 0.9f);
                for (int s = -1; s <= 1; s += 2) casa.Bloque("Toldo", lona, 1.3 * s, 2.58, 2.36, 1.45, 0.1, 0.62, gx: 24);
                break;
            case PELDANIOS:
                x = AUnLado(2.32, ref d);
                Material madera = Fabrica.Lit(new(0.58f, 0.44f, 0.34f));
                // Each plank is 0.85 deep but advances only 0.55, so neighbours overlap by 0.3
                // seen from above while climbing 0.52 at a time: 0.3, 0.82, 1.34.
                for (int k = 0; k < 3; k++) casa.Bloque("Pelda" + k, madera, x, 0.3 + 0.52 * k, -1.35 + 0.55 * k, 0.55, 0.14, 0.85);
                break;
            default:
                x = AUnLado(2.35, ref d);
                casa.Bloque("Mirador", Fabrica.Lit(TonoVariado(cuerpo, TONO_PALIDO)), x, 1.75, 0.2, 0.7, 1.5, 1.9);
                // Its underside, 2.58 - 0.08 = 2.5, meets the top of the bay at 1.75 + 0.75, and
                // it juts out 0.1 all round.
                casa.Bloque("TechitoMirador", matBlanco, x, 2.58, 0.2, 0.9, 0.16, 2.1);
                break;
        }

        static double AUnLado(double x, ref Dado d) => d.Chance(0.5f) ? x : -x;
    }
}
