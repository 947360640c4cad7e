/*
 * Builds side views of vehicles, boats and a plane, all facing right, by stacking shapes from back
 * to front on a fresh Juguete. The car, bus, truck and pickup finish with the Ruedas extension,
 * which adds wheels over the bodywork; the bicycle makes its own rings instead. The boats end with
 * the shared OLAS path, so the water covers the bottom of the hull. Front lights sit at positive
 * x, and a new vehicle should keep to that direction.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

// Everything that drives, floats or flies, on its way to the right.
static partial class IconosPueblo
{
    /// <summary>
    /// Tyre colour shared by Ruedas and Bici.
    /// </summary>
    static readonly Color GOMA = new(0.30f, 0.36f, 0.46f);

    /// <summary>
    /// Call it after the body, so that the wheels overlap its lower edge. All wheels share one
    /// height and radius, and xs holds their centres; with no centres, j comes back unchanged.
    /// Returning j keeps the chain going.
    /// </summary>
    static Juguete Ruedas(this Juguete j, float y, float radio, params float[] xs)
    {
        foreach (float x in xs) j.Poner(Circulo(x, y, radio), GOMA, 0.5f);
        // A second pass puts every hub above every tyre, even where wheels stand close enough to
        // overlap. A radius of 10.5 gives a hub of about 4.4.
        foreach (float x in xs) j.Pintar(Circulo(x, y, 0.42f * radio), LECHE);
        return j;
    }

    /// <summary>
    /// The cabin reaches down to y 2 and the body, starting at -4, is drawn over it, which hides
    /// the joint. The windows come after both. The axle height 21 is also the bottom of the body,
    /// so half of each wheel sticks out below.
    /// </summary>
    static Juguete Auto() => Nuevo()
        .Poner(Poligono(8f, -24f, 2f, -15f, -23f, 13f, -23f, 25f, 2f), ROJO, 0.9f)
        .Poner(Caja(-39f, -4f, 78f, 25f, 9f), ROJO, 1.2f)
        .Pintar(Poligono(3f, -16f, -3f, -10f, -17f, -1f, -17f, -1f, -3f), VIDRIO)
        .Pintar(Poligono(3f, 4f, -3f, 4f, -17f, 10f, -17f, 18f, -3f), VIDRIO)
        .Pintar(Caja(30f, 3f, 8f, 7f, 3f), LUZ)
        .Pintar(Caja(-38f, 3f, 5f, 7f, 2f), new(1f, 0.72f, 0.40f))
        .Ruedas(21f, 10.5f, -20f, 20f);

    /// <summary>
    /// Two windows of 15 units stand 19 apart, and the third is widened to 27 to fill the front.
    /// </summary>
    static Juguete Colectivo() => Nuevo()
        .Poner(Caja(-39f, -31f, 78f, 54f, 10f), new(1f, 0.74f, 0.20f), 1.3f)
        .Pintar(Caja(-32f, -22f, 15f, 17f, 3.5f), VIDRIO)
        .Pintar(Caja(-13f, -22f, 15f, 17f, 3.5f), VIDRIO)
        .Pintar(Caja(6f, -22f, 27f, 17f, 3.5f), VIDRIO)
        .Pintar(Caja(-37f, 2f, 74f, 6f, 1f), PUERTA)
        .Pintar(Caja(31f, 11f, 7f, 6f, 2.5f), new(1f, 0.96f, 0.70f))
        .Ruedas(23f, 10f, -20f, 20f);

    /// <summary>
    /// The chassis goes first and joins cab and cargo box, which leave a gap from x 5 to 9. The
    /// rear wheels are 21 apart with a diameter of 19, so a radius above 10.5 would make them
    /// overlap.
    /// </summary>
    static Juguete Camion() => Nuevo()
        .Poner(Caja(-41f, 10f, 82f, 12f, 3f), CARBON, 0.3f)
        .Poner(Trazo("M9,16 L9,-20 C9,-24 12,-26 16,-26 L27,-26 C31,-26 33,-24 35,-20 L41,-4 L41,16 Z"), TURQUESA, 1.1f)
        .Pintar(Poligono(3f, 17f, -19f, 28f, -19f, 34f, -4f, 17f, -4f), VIDRIO)
        .Pintar(Caja(33f, 4f, 7f, 7f, 2.5f), LUZ)
        .Poner(Caja(-42f, -20f, 47f, 35f, 4f), MADERA, 1f)
        .Pintar(Caja(-40f, -8f, 43f, 2.8f), MARRON)
        .Pintar(Caja(-40f, 3f, 43f, 2.8f), MARRON)
        .Ruedas(23f, 9.5f, -29f, -8f, 25f);

    /// <summary>The storm chasers: a white pickup with an orange stripe, a beacon and a dish.</summary>
    static Juguete Cazatormentas() => Nuevo()
        .Poner(Tubo("M-20,-2 L-20,-16", 6f), HIERRO, 0f)
        .Poner(Trazo("M-36,-34 C-38,-18 -24,-8 -8,-14 Z"), ACERO, 0.8f)
        .Poner(Tubo("M-21,-25 L-13,-35", 3f), HIERRO, 0f)
        .Poner(Circulo(-12f, -36f, 3.6f), ROJO, 0.3f)
        .Poner(Trazo("M2,-20 C2,-30 16,-30 16,-20 Z"), ROJO, 0.6f)   // beacon
        .Poner(Poligono(6f, -5f, 2f, -2f, -20f, 18f, -20f, 28f, 2f), NIEVE, 0.9f)
        .Poner(Caja(-41f, -3f, 82f, 24f, 6f), NIEVE, 1.1f)
        .Pintar(Poligono(2.5f, 3f, -2f, 5f, -14f, 15f, -14f, 21f, -2f), VIDRIO)
        .Pintar(Caja(-39f, 5f, 78f, 6f, 1f), NARANJA)
        .Pintar(Caja(34f, 3f, 6f, 8f, 2.5f), LUZ)
        .Ruedas(21f, 10.5f, -22f, 22f);

    static Juguete Bici()
    {
        // Fixes height, radius and thickness for both wheels. The frame's lines end at these same
        // centres, (-24, 17) and (24, 17), so moving a wheel means editing the frame path too.
        SKPath Aro(float x) => Tubo(Circulo(x, 17f, 15.5f), 5f);
        return Nuevo()
            .Poner(Aro(-24f), GOMA, 0f)
            .Poner(Aro(24f), GOMA, 0f)
            .Pintar(Circulo(-24f, 17f, 3f), LECHE)
            .Pintar(Circulo(24f, 17f, 3f), LECHE)
            .Poner(Tubo("M-24,17 L-11,-9 L14,-9 L0,17 L-24,17 M0,17 L-13,-15 M24,17 L12,-21", 5.5f), AZUL, 0.6f)
            .Poner(Tubo("M6,-23 L13,-23 Q20,-23 20,-16", 5f), CARBON, 0.3f)
            .Poner(Caja(-23f, -23f, 20f, 8f, 4f), MARRON, 0.5f);
    }

    /// <summary>
    /// One path used by Bote, Velero, Muelle and Puente, so altering or disposing it in place would
    /// affect them all. It spans x -45 to 45 to cover the hulls and piers from side to side.
    /// </summary>
    static readonly SKPath OLAS = Trazo("M-45,25 Q-34,17 -23,22 Q-12,28 0,22 Q12,16 23,22 Q34,28 45,22 L42,37 L-42,37 Z");

    /// <summary>
    /// The oar leans 24 units over 32 of height, about 37 degrees, which is the angle given to its
    /// blade. It is drawn first so that the hull hides its lower end.
    /// </summary>
    static Juguete Bote() => Nuevo()
        .Poner(Tubo("M4,6 L-20,-26", 5f), TABLA, 0.4f)
        .Poner(Caja(-31f, -43f, 13f, 23f, 5f, -37f), TABLA, 0.6f)
        .Poner(Trazo("M-40,-4 C-20,2 20,2 42,-8 C40,16 28,30 4,30 C-22,30 -36,18 -40,-4 Z"), MADERA, 1.2f)
        .Pintar(Trazo("M-34,0 C-18,5 18,5 36,-3 C35,3 34,4 33,6 C14,12 -16,12 -32,8 Z"), MARRON)
        .Pintar(Caja(-12f, 2f, 26f, 6f, 2f), TABLA)
        .Poner(OLAS, AGUA, 0.6f);

    /// <summary>
    /// The red stripe isn't fitted with En; its right end, from x 30.5 to 32.6, was set by hand
    /// along the sail's curve. Reshaping the sail means adjusting it.
    /// </summary>
    static Juguete Velero() => Nuevo()
        .Poner(Caja(-3f, -44f, 6f, 62f, 2f), MADERA, 0.3f)
        .Poner(Trazo("M4,-40 C24,-26 32,-8 33,8 L4,8 Z"), NIEVE, 1f)
        .Pintar(Trazo("M4,-6 L30.5,-6 L32.6,2 L4,2 Z"), ROJO)
        .Poner(Trazo("M-5,-32 C-16,-18 -26,-4 -32,8 L-5,8 Z"), LECHE, 0.9f)
        .Poner(Trazo("M-39,14 L39,14 C35,28 26,32 0,32 C-26,32 -33,26 -39,14 Z"), TABLA, 0.9f)
        .Poner(OLAS.Movida(0f, 1f), AGUA, 0.6f);

    /// <summary>
    /// The tail fin lies behind the fuselage and the wing in front, hence first and last. The
    /// rearmost window is smaller and one unit lower to suit the narrowing body.
    /// </summary>
    static Juguete Avion() => Nuevo()
        .Poner(Poligono(3f, -34f, -4f, -42f, -32f, -29f, -32f, -14f, -6f), ROJO, 0.8f)
        .Poner(Trazo("M-38,-4 C-24,-14 10,-18 26,-15 C38,-12 43,-4 42,2 C40,12 28,16 8,15 C-14,14 -30,8 -38,-4 Z"), NIEVE, 1.3f)
        .Pintar(Trazo("M26,-10 C34,-9 38,-5 39,-1 L26,-1 Z"), VIDRIO)
        .Pintar(Circulo(14f, -4f, 3.4f), AZUL)
        .Pintar(Circulo(3f, -4f, 3.4f), AZUL)
        .Pintar(Circulo(-8f, -4f, 3.4f), AZUL)
        .Pintar(Circulo(-19f, -3f, 3f), AZUL)
        .Poner(Poligono(4f, 10f, 4f, -8f, 4f, -26f, 31f, -14f, 31f), ROJO, 0.9f);
}
