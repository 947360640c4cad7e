/*
 * Builds the pictures of street furniture, garden things, plants and balls for the town's icons.
 * The methods start from Nuevo, chain shapes from Formas onto the Juguete it gives them, and
 * return it undrawn. Coordinates lie around 0, 0 with y growing downwards, and parts are listed
 * from back to front, so the order of the calls decides what hides what. Where a picture repeats a
 * part, a loop adds to the same Juguete. Balon is shared by the loose ball and the goal, and
 * Pentagono supplies its patches.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

// What stands on pavements, in plazas, gardens and fields.
static partial class IconosPueblo
{
    /// <summary>
    /// Knob and lid are both tilted by -8 degrees, each about its own middle, which raises their
    /// right ends. The lid comes last and hides the foot of the knob, which reaches down to about
    /// -21 while the lid starts near -25.
    /// </summary>
    static Juguete Tacho()
    {
        var surco = new Color(0.20f, 0.50f, 0.52f);
        return Nuevo()
            .Poner(Poligono(5f, -21f, -12f, 21f, -12f, 16f, 35f, -16f, 35f), new(0.38f, 0.72f, 0.70f), 1.2f)
            .Pintar(Caja(-10f, -1f, 5f, 27f, 2.5f, 4f), surco)
            .Pintar(Caja(-2.5f, -1f, 5f, 27f, 2.5f), surco)
            .Pintar(Caja(5f, -1f, 5f, 27f, 2.5f, -4f), surco)
            .Poner(Caja(-7f, -33f, 14f, 12f, 4f, -8f), new(0.28f, 0.58f, 0.60f), 0.5f)
            .Poner(Caja(-27f, -25f, 54f, 13f, 6f, -8f), new(0.46f, 0.82f, 0.78f), 0.9f);
    }

    /// <summary>
    /// The posts come first so that the boards cross in front of them. They show again in the gap
    /// of 5 between the two boards of the back, from -16 to -11.
    /// </summary>
    static Juguete Banco() => Nuevo()
        .Poner(Caja(-28f, -31f, 7f, 66f, 3f), HIERRO, 0.4f)
        .Poner(Caja(21f, -31f, 7f, 66f, 3f), HIERRO, 0.4f)
        .Poner(Caja(-37f, -27f, 74f, 11f, 4.5f), MADERA, 0.8f)
        .Poner(Caja(-37f, -11f, 74f, 11f, 4.5f), MADERA, 0.8f)
        .Poner(Caja(-41f, 7f, 82f, 14f, 6f), TABLA, 1.1f);

    static Juguete Maceta()
    {
        // Five overlapping circles united into one outline. They leave a hole around 0, -20 that
        // is nowhere wider than 7 from its middle, and the yellow disc of 7.5 put on later covers
        // it; petals moved outwards would need a bigger disc.
        SKPath flor = Juntas(Circulo(0f, -33f, 9f), Circulo(-13f, -23f, 9f), Circulo(13f, -23f, 9f), Circulo(-8f, -9f, 9f), Circulo(8f, -9f, 9f));
        return Nuevo()
            .Poner(Tubo("M0,-10 L0,10", 6f), new(0.34f, 0.66f, 0.32f), 0f)
            .Poner(Ovalo(-15f, 5f, 12f, 6.5f, 24f), VERDE, 0.7f)
            .Poner(Ovalo(15f, 5f, 12f, 6.5f, -24f), VERDE, 0.7f)
            .Poner(flor, ROSA, 1f)
            .Poner(Circulo(0f, -20f, 7.5f), YEMA, 0.7f)
            .Poner(Poligono(4f, -20f, 16f, 20f, 16f, 14f, 36f, -14f, 36f), new(0.90f, 0.50f, 0.34f), 1f)
            .Poner(Caja(-24f, 10f, 48f, 11f, 4f), new(0.98f, 0.62f, 0.44f), 0.8f);
    }

    /// <summary>
    /// Translucent, because the lamps lay a smaller glow on a larger one: where both overlap the
    /// light is denser, which makes a bright core with a fainter border.
    /// </summary>
    static readonly Color BRILLO = new(1f, 0.98f, 0.70f, 0.45f);

    /// <summary>
    /// The glows go first, so the lamp stands in front of its own light; both are centred at y -15,
    /// near the glass. The roof comes last and covers the top edge of the glass, from -30 to -28.
    /// </summary>
    static Juguete Farol() => Nuevo()
        .Alumbrar(Circulo(0f, -15f, 34f), BRILLO)
        .Alumbrar(Circulo(0f, -15f, 26f), BRILLO)
        .Poner(Caja(-4f, -4f, 8f, 36f, 2f), CARBON, 0.4f)
        .Poner(Caja(-13f, 27f, 26f, 9f, 4f), CARBON, 0.7f)
        .Poner(Poligono(3f, -16f, -30f, 16f, -30f, 10f, -4f, -10f, -4f), LUZ, 0.9f)
        .Pintar(Tubo("M-5,-28 L-3.5,-7 M5,-28 L3.5,-7", 2.4f), CARBON)
        .Poner(Poligono(3.5f, 0f, -45f, 21f, -28f, -21f, -28f), CARBON, 0.8f);

    /// <summary>
    /// Both beams widen downwards from y -24, the inner one from 18 to 34 across and the outer one
    /// from 28 to 58. The hood is put over the glass and ends at -28, so only the strip from there
    /// to -21 stays visible.
    /// </summary>
    static Juguete Poste() => Nuevo()
        .Alumbrar(Poligono(4f, 8f, -24f, 36f, -24f, 52f, 34f, -6f, 34f), BRILLO)
        .Alumbrar(Poligono(4f, 13f, -24f, 31f, -24f, 40f, 34f, 6f, 34f), BRILLO)
        .Poner(Tubo("M-17,33 L-17,-17 Q-17,-33 0,-33 L14,-33", 8f), ACERO, 0.8f)
        .Poner(Caja(-27f, 25f, 20f, 11f, 4f), HIERRO, 0.7f)
        .Poner(Caja(7f, -33f, 30f, 12f, 5f), LUZ, 0.4f)
        .Poner(Caja(5f, -40f, 34f, 12f, 6f), HIERRO, 0.8f);

    /// <summary>
    /// The lamps are 18 apart with a radius of 8.6, which leaves 0.8 between them. Each white gloss
    /// lies 3 to the left of its lamp's middle and 3 above it, so a lamp and its gloss have to be
    /// moved together.
    /// </summary>
    static Juguete Semaforo() => Nuevo()
        .Poner(Caja(-5f, 14f, 10f, 22f, 2f), ACERO, 0.5f)
        .Poner(Caja(-17f, -42f, 34f, 64f, 10f), CARBON, 1.1f)
        .Pintar(Circulo(0f, -28f, 8.6f), new(1f, 0.36f, 0.34f))
        .Pintar(Circulo(0f, -10f, 8.6f), YEMA)
        .Pintar(Circulo(0f, 8f, 8.6f), new(0.40f, 0.90f, 0.46f))
        .Pintar(Ovalo(-3f, -31f, 3f, 2f, -30f), Color.White.WithAlpha(0.8f))
        .Pintar(Ovalo(-3f, -13f, 3f, 2f, -30f), Color.White.WithAlpha(0.8f))
        .Pintar(Ovalo(-3f, 5f, 3f, 2f, -30f), Color.White.WithAlpha(0.8f));

    /// <summary>
    /// The two side outlets are one bar of 60 behind the body; the body covers the middle 32, and
    /// 14 stick out on either side. The cap's curve does not reach its handles at -42: it peaks
    /// three quarters of the way, at -16 - 0.75 * 26 = -35.5, which leaves the top of the nut
    /// showing.
    /// </summary>
    static Juguete Hidrante() => Nuevo()
        .Poner(Caja(-30f, -8f, 60f, 15f, 5f), YEMA, 0.8f)
        .Poner(Caja(-5f, -42f, 10f, 12f, 3f), YEMA, 0.5f)
        .Poner(Caja(-16f, -18f, 32f, 50f, 4f), ROJO, 1.1f)
        .Poner(Trazo("M-19,-16 C-19,-42 19,-42 19,-16 Z"), ROJO, 0.9f)
        .Poner(Circulo(0f, 0f, 9f), YEMA, 0.8f)
        .Pintar(Circulo(0f, 0f, 3.6f), TINTA)
        .Poner(Caja(-23f, 26f, 46f, 10f, 4f), new(0.80f, 0.26f, 0.28f), 0.7f);

    /// <summary>
    /// The order makes the letter stick: it goes over the red dome, then the dark slot goes over
    /// its lower end. Put after the slot, it would merely lie in front of the box.
    /// </summary>
    static Juguete Buzon() => Nuevo()
        .Poner(Caja(-21f, 27f, 42f, 9f, 3f), CARBON, 0.5f)
        .Poner(Caja(-18f, -24f, 36f, 54f, 5f), ROJO, 1.1f)
        .Poner(Trazo("M-23,-22 C-23,-44 23,-44 23,-22 Z"), ROJO, 1f)
        .Poner(Caja(-9f, -27f, 18f, 20f, 1.5f, 8f), NIEVE, 0f)   // a letter that does not quite fit
        .Poner(Caja(-13f, -13f, 26f, 7f, 3f), CARBON, 0f)
        .Pintar(Caja(-10f, 2f, 20f, 13f, 2f), LECHE)
        .Pintar(Tubo("M-6,6 L6,6 M-6,11 L2,11", 2.2f), new(0.85f, 0.45f, 0.42f));

    static Juguete Cabina()
    {
        // The chain is kept in a variable because the panes are added in a loop. The loop ignores
        // what Pintar returns and relies on the call changing j itself.
        var j = Nuevo()
            .Poner(Caja(-23f, 28f, 46f, 8f, 2f), PIEDRA, 0.5f)
            .Poner(Caja(-19f, -32f, 38f, 63f, 3f), ROJO, 0.9f)
            .Poner(Trazo("M-23,-28 C-22,-44 22,-44 23,-28 Z"), new(0.86f, 0.28f, 0.28f), 0.8f)
            .Pintar(Caja(-14f, -26f, 28f, 6.5f, 1.5f), LECHE);
        // Two columns and three rows, the column from the remainder and the row from the whole
        // quotient: pane 3 has its corner at 1, -1. The division has to stay one of integers, or
        // the right-hand panes would slip down by half a row.
        for (int i = 0; i < 6; i++) j.Pintar(Caja(-13.5f + 14.5f * (i % 2), -15f + 14f * (i / 2), 12.5f, 11.5f, 1.5f), VIDRIO);
        return j;
    }

    /// <summary>
    /// Both boards are five-cornered with the tip on opposite sides, at x 36 and at x -34. They
    /// come after the post, so they look nailed to its front.
    /// </summary>
    static Juguete Cartel() => Nuevo()
        .Poner(Caja(-4f, -42f, 8f, 76f, 2.5f), ACERO, 0.5f)
        .Poner(Caja(-13f, 28f, 26f, 8f, 3f), HIERRO, 0.5f)
        .Poner(Poligono(3f, -31f, -36f, 24f, -36f, 36f, -27f, 24f, -18f, -31f, -18f), AZUL, 0.8f)
        .Pintar(Tubo("M-22,-27 L17,-27", 4.4f), NIEVE)
        .Poner(Poligono(3f, 29f, -11f, -22f, -11f, -34f, -2f, -22f, 7f, 29f, 7f), YEMA, 0.8f)
        .Pintar(Tubo("M-15,-2 L20,-2", 4.4f), new(0.56f, 0.36f, 0.16f));

    /// <summary>The big board with an advertisement, as it stands beside the roads.</summary>
    static Juguete Valla() => Nuevo()
        .Poner(Caja(-28f, 4f, 9f, 32f, 2f), HIERRO, 0.4f)
        .Poner(Caja(19f, 4f, 9f, 32f, 2f), HIERRO, 0.4f)
        .Poner(Caja(-41f, -35f, 82f, 46f, 5f), CARBON, 0.9f)
        .Pintar(Caja(-36f, -30f, 72f, 36f, 2.5f), new(1f, 0.46f, 0.68f))
        .Pintar(Circulo(-13f, -12f, 14f), YEMA)
        .Pintar(Caja(-18f, -25f, 10f, 27f, 3.5f, 16f), new(0.20f, 0.42f, 0.82f))
        .Pintar(Caja(-18.5f, -16f, 11f, 9f, 1f, 16f), NIEVE)
        .Pintar(Tubo("M10,-19 L28,-19 M10,-10 L28,-10 M10,-1 L21,-1", 4.4f), NIEVE);

    /// <summary>
    /// The glass lies behind everything else. Its glint is a slanted strip 12 wide with a corner
    /// radius of 0, so that its ends lie flush with the glass at y -24 and 16.
    /// </summary>
    static Juguete Parada() => Nuevo()
        .Poner(Caja(-33f, -24f, 66f, 40f, 2f), VIDRIO, 0f)
        .Pintar(Poligono(0f, -12f, -24f, 0f, -24f, -18f, 16f, -30f, 16f), Color.White.WithAlpha(0.6f))
        .Poner(Caja(-38f, -28f, 8f, 64f, 2f), HIERRO, 0.5f)
        .Poner(Caja(30f, -28f, 8f, 64f, 2f), HIERRO, 0.5f)
        .Poner(Caja(-22f, 9f, 44f, 9f, 3.5f), MADERA, 0.8f)
        .Poner(Caja(-43f, -39f, 86f, 14f, 5f), NARANJA, 0.9f)
        .Poner(Caja(6f, -27f, 20f, 20f, 4f), AZUL, 0.6f)
        .Pintar(Caja(10.5f, -23f, 11f, 10f, 2f), NIEVE);

    /// <summary>
    /// The line sags to y -23 in the middle, halfway between its ends at -28 and the control point
    /// at -18. The clothes have their upper corners between -24 and -21 to hang from it, so a
    /// different sag means moving them too. The trousers are one shape, and the dark stroke parts
    /// the legs.
    /// </summary>
    static Juguete Tendedero() => Nuevo()
        .Poner(Caja(-44f, -34f, 7f, 70f, 3f), HIERRO, 0.5f)
        .Poner(Caja(37f, -34f, 7f, 70f, 3f), HIERRO, 0.5f)
        .Poner(Tubo("M-40,-28 Q0,-18 40,-28", 2.5f), LECHE, 0f)
        .Poner(Poligono(2.5f, -21f, -24f, -14f, -20f, -7f, -22f, 4f, -13f, -1f, -4f,
            -6f, -6f, -6f, 18f, -24f, 18f, -24f, -6f, -28f, -4f, -33f, -13f), ROJO, 0.9f)
        .Poner(Poligono(3f, 8f, -21f, 28f, -24f, 30f, 18f, 6f, 18f), AZUL, 0.9f)
        .Pintar(Tubo("M18,-2 L18,17", 2.4f), TINTA);

    static Juguete Cajones()
    {
        var j = Nuevo();
        // The pairs are the upper left corners of the crates: two on the ground with 4 between
        // them, and a third above the gap whose bottom, at y 2, almost touches their tops at 3.
        foreach (var (x, y) in ((float, float)[])[(-39f, 3f), (2f, 3f), (-18f, -30f)])
        {
            // Everything is measured from the crate's corner, so a further pair in the list gives
            // a complete crate. The uprights come after the dark seams and cross them, 4 in from
            // either side of the 37.
            j.Poner(Caja(x, y, 37f, 32f, 3f), TABLA, 0.9f)
                .Pintar(Caja(x + 1f, y + 11f, 35f, 2.6f), MARRON)
                .Pintar(Caja(x + 1f, y + 20f, 35f, 2.6f), MARRON)
                .Pintar(Caja(x + 4f, y + 2f, 5f, 28f, 1f), MADERA)
                .Pintar(Caja(x + 28f, y + 2f, 5f, 28f, 1f), MADERA);
        }
        return j;
    }

    /// <summary>
    /// The posts come last and hide the ends of the rails, which run 4 under them on both sides.
    /// The brace lies over the rails but behind the posts.
    /// </summary>
    static Juguete Tranquera() => Nuevo()
        .Poner(Caja(-36f, -23f, 72f, 10f, 3f), TABLA, 0.8f)
        .Poner(Caja(-36f, 16f, 72f, 10f, 3f), TABLA, 0.8f)
        .Poner(Tubo("M-28,17 L28,-14", 8.5f), TABLA, 0.7f)
        .Poner(Caja(-44f, -32f, 12f, 68f, 4f), MADERA, 0.9f)
        .Poner(Caja(32f, -32f, 12f, 68f, 4f), MADERA, 0.9f);

    static Juguete Carrito()
    {
        var j = Nuevo()
            .Poner(Caja(-3f, -26f, 6f, 34f, 1f), MADERA, 0.3f)
            .Poner(Caja(-30f, -1f, 60f, 27f, 4f), NIEVE, 1f)
            .Pintar(Caja(-28f, 4f, 56f, 7f, 1f), ROSA)
            .Poner(Circulo(-15f, 27f, 9f), CARBON, 0.5f)
            .Poner(Circulo(15f, 27f, 9f), CARBON, 0.5f)
            .Pintar(Circulo(-15f, 27f, 3.6f), LECHE)
            .Pintar(Circulo(15f, 27f, 3.6f), LECHE);
        // The awning's outline is kept because the stripes are cut with it. They are drawn down to
        // y -10, past the hem at -14, and the cut trims them to the awning's edge; the right
        // stripe is the left one with x negated.
        SKPath toldo = Trazo("M-39,-14 C-36,-48 36,-48 39,-14 Z");
        return j.Poner(toldo, ROSA, 1f)
            .Pintar(toldo.En(Trazo("M0,-46 C-22,-38 -26,-24 -26,-10 L-13,-10 C-13,-24 -10,-36 0,-46 Z")), NIEVE)
            .Pintar(toldo.En(Trazo("M0,-46 C22,-38 26,-24 26,-10 L13,-10 C13,-24 10,-36 0,-46 Z")), NIEVE);
    }

    /// <summary>
    /// The outer jets come down at -25, -9 and 25, -9, exactly the rim of the upper bowl, and the
    /// bowl and its column hide where the water starts. If the bowl moves, the ends of the jets
    /// have to move with it.
    /// </summary>
    static Juguete Fuente() => Nuevo()
        .Poner(Tubo("M0,-12 C-3,-42 -24,-38 -25,-9 M0,-12 C3,-42 24,-38 25,-9", 6.5f), AGUA, 0.6f)
        .Poner(Tubo("M0,-6 L0,-33", 7f), AGUA, 0.6f)
        .Poner(Caja(-6f, -6f, 12f, 24f, 2f), PIEDRA, 0.5f)
        .Poner(Trazo("M-25,-9 L25,-9 C23,3 12,6 0,6 C-12,6 -23,3 -25,-9 Z"), PIEDRA, 0.9f)
        .Poner(Trazo("M-42,13 L42,13 C40,28 34,36 26,36 L-26,36 C-34,36 -40,28 -42,13 Z"), PIEDRA, 1f)
        .Pintar(Ovalo(0f, 15f, 35f, 5f), AGUA);

    /// <summary>A gaucho in bronze.</summary>
    static Juguete Estatua()
    {
        // The tone for face and collar is derived from the bronze by applying Sombra twice, so
        // another bronze carries over to the features by itself.
        Color bronce = new(0.44f, 0.74f, 0.62f), oscuro = bronce.Sombra().Sombra();
        return Nuevo()
            .Poner(Trazo("M-22,13 C-22,-4 -12,-8 0,-8 C12,-8 22,-4 22,13 Z"), bronce, 1f)
            .Poner(Ovalo(0f, -17f, 11f, 12f), bronce, 0.9f)
            .Pintar(Tubo("M-6,-10 Q-3,-13 0,-11 Q3,-13 6,-10", 3.2f), oscuro)
            .Pintar(Circulo(-4.5f, -17f, 1.9f), oscuro)
            .Pintar(Circulo(4.5f, -17f, 1.9f), oscuro)
            .Pintar(Tubo("M-14,6 L0,0 L14,6", 3f), oscuro)
            .Poner(Trazo("M-11,-25 C-11,-41 11,-41 11,-25 Z"), bronce, 0.8f)
            .Poner(Caja(-23f, -28f, 46f, 8f, 4f), bronce, 0.7f)
            .Poner(Caja(-20f, 13f, 40f, 20f, 2f), PIEDRA, 0.8f)
            .Pintar(Caja(-10f, 18f, 20f, 9f, 2f), YEMA)
            .Poner(Caja(-27f, 28f, 54f, 8f, 3f), PIEDRA, 0.6f);
    }

    // ── what grows, flies and bounces ───────────────────────────────────────
    static Juguete Arbol() => Nuevo()
        .Poner(Poligono(3f, -6f, 8f, 6f, 8f, 9f, 36f, -9f, 36f), MARRON, 0.8f)
        .Poner(Juntas(Circulo(0f, -17f, 20f), Circulo(-17f, -1f, 16f), Circulo(17f, -1f, 16f), Circulo(0f, 3f, 15f)), VERDE, 1.5f)
        .Pintar(Ovalo(-9f, -21f, 7f, 4.5f, -30f), new(0.70f, 0.94f, 0.50f))
        .Pintar(Ovalo(14f, -4f, 5f, 3.4f, -30f), new(0.60f, 0.88f, 0.44f))
        .Pintar(Ovalo(-18f, -4f, 4.5f, 3f, -30f), new(0.60f, 0.88f, 0.44f));

    /// <summary>
    /// The heads are put over the tips of the stems and overlap them by 4 or 5: the middle stem
    /// ends at -22 and its head reaches down to -17. The water comes last and hides where stems and
    /// leaves end.
    /// </summary>
    static Juguete Juncos() => Nuevo()
        .Poner(Tubo("M-14,32 L-17,-12 M2,32 L2,-22 M17,32 L21,-8", 4.5f), new(0.34f, 0.66f, 0.32f), 0f)
        .Poner(Trazo("M-8,34 C-30,22 -36,4 -38,-8 C-24,2 -12,14 -2,34 Z"), VERDE, 0.7f)
        .Poner(Trazo("M8,34 C26,24 36,10 39,-2 C28,4 12,16 2,34 Z"), VERDE, 0.7f)
        .Poner(Caja(-23f, -32f, 12f, 25f, 6f, -4f), MARRON, 0.8f)
        .Poner(Caja(-4f, -43f, 12f, 26f, 6f), MARRON, 0.8f)
        .Poner(Caja(16f, -28f, 12f, 24f, 6f, 5f), MARRON, 0.8f)
        .Poner(Trazo("M-42,30 Q-32,23 -21,28 Q-10,33 0,28 Q10,23 21,28 Q32,33 42,28 L38,37 L-38,37 Z"), AGUA, 0.5f);

    /// <summary>
    /// String and knot are put down first. The balloon ends at y 14 and so covers the upper part of
    /// the knot, which runs from 10 to 20.
    /// </summary>
    static Juguete Globo() => Nuevo()
        .Poner(Tubo("M0,16 C-10,22 10,28 0,36", 3f), LECHE, 0f)
        .Poner(Poligono(2f, 0f, 10f, 7f, 20f, -7f, 20f), new(0.82f, 0.24f, 0.28f), 0.4f)
        .Poner(Trazo("M0,14 C-18,8 -27,-6 -27,-18 C-27,-34 -15,-43 0,-43 C15,-43 27,-34 27,-18 C27,-6 18,8 0,14 Z"), ROJO, 1.5f)
        .Pintar(Ovalo(-11f, -27f, 5f, 9f, 28f), new(1f, 0.82f, 0.80f));

    static Juguete Pelota() => Nuevo().Balon(0f, 2f, 32f);

    /// <summary>
    /// Adds a football to a picture already begun and returns that picture, so it fits into a
    /// chain. All sizes are shares of the radius, which is why the same code serves the ball of 32
    /// and the one of 13 in the goal.
    /// </summary>
    static Juguete Balon(this Juguete j, float x, float y, float radio)
    {
        SKPath bola = Circulo(x, y, radio);
        j.Poner(bola, NIEVE, 0.044f * radio);
        for (int i = 0; i < 5; i++)
        {
            // Five directions 72 degrees apart, the first straight up; dx and dy lead from the
            // middle to the rim.
            float a = i * MathF.Tau / 5f - MathF.PI / 2f, dx = radio * MathF.Cos(a), dy = radio * MathF.Sin(a);
            // The path is put together as text, so the numbers need the invariant culture: with a
            // decimal comma, 1,5 would be read as two numbers. For the ball at 0, 2 with radius 32
            // the first seam runs from y -7.6 to -20.4.
            j.Pintar(Tubo(FormattableString.Invariant($"M{x + 0.3f * dx},{y + 0.3f * dy} L{x + 0.7f * dx},{y + 0.7f * dy}"), 0.08f * radio), TINTA);
            // The outer patches sit almost on the rim and are cut off by the ball. The extra 180
            // degrees turn a corner towards the middle; it reaches in to about 0.97 - 0.345 =
            // 0.625 of the radius and so covers the seam's end at 0.7.
            j.Pintar(bola.En(Pentagono(x + 0.97f * dx, y + 0.97f * dy, 0.345f * radio, i * 72f + 180f)), TINTA);
        }
        // Painted last to cover the inner ends of the seams, which start at 0.3 of the radius
        // while its corners reach out to nearly 0.36.
        return j.Pintar(Pentagono(x, y, 0.36f * radio, 0f), TINTA);
    }

    /// <summary>
    /// The radius goes to the corners, before they are rounded. At 0 degrees one corner points
    /// straight up, and positive degrees turn it clockwise because y grows downwards.
    /// </summary>
    static SKPath Pentagono(float x, float y, float radio, float grados)
    {
        var xy = new float[10];
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5f - MathF.PI / 2f + grados * Calc.RAD;
            (xy[2 * i], xy[2 * i + 1]) = (x + radio * MathF.Cos(a), y + radio * MathF.Sin(a));
        }
        return Poligono(0.13f * radio, xy);
    }

    static Juguete Arco()
    {
        var j = Nuevo().Poner(Caja(-33f, -22f, 66f, 54f), new(0.54f, 0.80f, 0.62f), 0f);
        // Strings every 11 units; taking off 1 centres a string of 2 on its place. The width of 66
        // makes six meshes, so five strings suffice and the edges are left to the frame.
        for (int i = 1; i < 6; i++) j.Pintar(Caja(-33f + 11f * i - 1f, -22f, 2f, 54f), NIEVE.WithAlpha(0.85f));
        for (int i = 1; i < 5; i++) j.Pintar(Caja(-33f, -22f + 11f * i - 1f, 66f, 2f), NIEVE.WithAlpha(0.85f));
        // The frame follows the net and covers its border: the posts are 9 thick around x -36 and
        // 36, so they reach in to 31.5, while the net ends at 33. The ball comes last and lies in
        // front of both.
        return j
            .Poner(Tubo("M-36,32 L-36,-26 L36,-26 L36,32", 9f), NIEVE, 0.8f)
            .Balon(12f, 22f, 13f);
    }
}
