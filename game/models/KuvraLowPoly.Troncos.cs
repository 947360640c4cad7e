/*
 * Puts together a cabin from three cached meshes, for body, roof and details, under one turned
 * node. The seed picks only a pair of colours; the shape is the same each time, so the colour
 * index is enough for the keys. The three builders share one set of measures by plain numbers:
 * walls at x = ±3.2 and z = ±2.5 that end at y = 3.1, which gables, roof, windows and chimney all
 * rely on.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The log cabin of the woods. Its door faces +z.
public static partial class KuvraLowPoly
{
    static readonly (Color madera, Color techo)[] MADERAS_CABANIA =
    [
        (new(0.82f, 0.58f, 0.32f), new(0.42f, 0.30f, 0.22f)),
        (new(0.70f, 0.44f, 0.26f), new(0.42f, 0.30f, 0.22f)),
        (new(0.62f, 0.54f, 0.44f), new(0.34f, 0.30f, 0.28f)),
    ];

    /// <summary>Its caller makes it something to swallow and lets the chimney smoke.</summary>
    public static Node CabaniaLP(Node parent, Vector3 pos, float rotY, int semilla)
    {
        Node raiz = Fabrica.Vacio("Casa", parent, pos);
        raiz.LocalRotation = Turn.Yaw(rotY);
        // The 3 is the length of MADERAS_CABANIA and must change with it.
        int v = Calc.Abs(semilla) % 3;
        var (madera, techo) = MADERAS_CABANIA[v];
        AgroPieza("CuerpoCab", raiz, Cached("LP_sing_cabania_cuerpo_" + v, g => ArmarTroncos(g, madera)));
        AgroPieza("TechoCab", raiz, Cached("LP_sing_cabania_techo_" + v, g => ArmarTechoCabania(g, techo)));
        AgroPieza("DetalleCab", raiz, Cached("LP_sing_cabania_detalle_" + v, g => ArmarDetalleCabania(g, madera)));
        return raiz;
    }

    /// <summary>
    /// Each slope is a 4.2 long slab tilted by 34 degrees, so that its upper end comes to about x =
    /// 0, y = 5.3, where the ridge covers the joint. With a depth of 6.6 over walls of 5 the roof
    /// juts out 0.8 at each gable.
    /// </summary>
    static void ArmarTechoCabania(Geometry g, Color techo) => g.Poner(
    [
        Sup(Superficie.Tejado),
        //                centre              size
        .. Par(s => [Cubo(1.72 * s, 4.13, 0,  4.2,  0.28, 6.6,  techo, gz: -34 * s)]),   // slopes
        Cubo(             0,        5.27, 0,  0.95, 0.3,  6.7,  techo * 0.85f),          // ridge
    ]);

    static void ArmarTroncos(Geometry g, Color madera)
    {
        Color punta = madera * 1.06f, oscura = madera * 0.78f;
        g.Surface = Superficie.Madera;
        for (int i = 0; i < 5; i++)   // courses of logs; every second one is wider and shows its top
        {
            bool ancho = (i & 1) == 0;
            // Five courses of 0.62 end at 3.1, the foot of the gables. The narrower ones stand
            // back 0.04 on each side.
            float y = 0.62f * (i + 0.5f), e = ancho ? 0f : -0.08f;
            SingCaras(g, ancho ? Cara.SinPiso : Cara.Lados, new(0f, y, 0f), new(6.4f + e, 0.62f, 5f + e), ancho ? madera : madera * 0.92f);
            for (int k = 0; k < 4; k++)   // crossing log ends at the corners
            {
                int sx = (k & 1) == 1 ? 1 : -1, sz = k < 2 ? -1 : 1;
                // The ends stick out along x on the wide courses and along z on the others, which
                // makes the logs seem to cross.
                Vector3 centro = ancho ? new(3.38f * sx, y, 2.22f * sz) : new(2.92f * sx, y, 2.68f * sz);
                Vector3 tam = ancho ? new(0.4f, 0.5332f, 0.5332f) : new(0.5332f, 0.5332f, 0.4f);
                // The dark long sides and the lighter tip are separate calls because each call
                // takes one colour. The underside and the face towards the wall are left out.
                SingCaras(g, Cara.Arriba | (ancho ? Cara.Atras | Cara.Frente : Cara.Izquierda | Cara.Derecha), centro, tam, oscura);
                SingCaras(g, ancho ? (sx > 0 ? Cara.Derecha : Cara.Izquierda) : sz > 0 ? Cara.Frente : Cara.Atras, centro, tam, punta);
            }
        }
        // A triangle shows from one side only, so the back gable lists its lower corners in the
        // opposite order to face outwards.
        g.Tri(new(-3.2f, 3.1f, 2.5f), new(3.2f, 3.1f, 2.5f), new(0f, 4.95f, 2.5f), madera * 0.95f);   // gables
        g.Tri(new(3.2f, 3.1f, -2.5f), new(-3.2f, 3.1f, -2.5f), new(0f, 4.95f, -2.5f), madera * 0.95f);
    }

    static void ArmarDetalleCabania(Geometry g, Color madera)
    {
        Color marco = Rgb(0.90, 0.86, 0.76), vidrio = Rgb(1, 0.88, 0.55), piedra = Rgb(0.62, 0.60, 0.58), oscura = madera * 0.78f;
        g.Poner(
            Sup(Superficie.Liso),
            //   centre             size
            Cubo(-1.2, 1.05, 2.53,  1.3, 2.1,  0.1,   marco),     // door frame
            Sup(Superficie.Madera),
            Cubo(-1.2, 1,    2.59,  1,   1.95, 0.08,  oscura));   // door
        // The quaternion turns the window's +z out of its wall: none for the front, 180 degrees
        // for the back, -90 for the left. The right wall carries the chimney instead.
        SingVentanaCabania(g, new(1.5f, 1.55f, 2.5f), Quaternion.Identity, marco, vidrio);
        SingVentanaCabania(g, new(1.2f, 1.55f, -2.5f), Turn.Yaw(180f), marco, vidrio);
        SingVentanaCabania(g, new(-3.2f, 1.55f, 1f), Turn.Yaw(-90f), marco, vidrio);
        g.Poner(
        [
            Sup(Superficie.Roca),
            //   centre              size
            Cubo( 3.55, 2.1,  -0.8,  0.9, 4.2,  0.9,  piedra),           // chimney
            Cubo( 3.55, 4.35, -0.8,  1.1, 0.3,  1.1,  piedra * 0.8f),    // its cap
            Cubo(-1.2,  0.12,  3,    1.5, 0.24, 0.8,  piedra * 0.92f),   // step
            Sup(Superficie.Madera),
        ]);
        // Integer division makes two layers of three: k = 0 lies at y 0.22, z -1.2 and k = 5 at y
        // 0.64, z -0.2. The wood surface comes from the last row above.
        for (int k = 0; k < 6; k++)
        {
            double y = 0.22 + 0.42 * (k / 3), z = -1.2 + 0.5 * (k % 3);
            g.Poner(Tubo(5,  -4, y, z,  -3.3, y, z,  0.19,  (k & 1) == 0 ? oscura : madera * 0.85f));   // woodpile
        }
    }
}
