/*
 * Builds layered pictures of buildings, works, loot and rubble, each returned as a Juguete. A
 * method starts from Nuevo() and chains Poner and Pintar with a shape and a colour, working from
 * back to front, because later shapes cover earlier ones. The order of calls is therefore part of
 * the drawing: moving one can uncover a chimney's foot or bury a window. Shapes are laid out
 * around x = 0 and y grows downwards, so negative y is up. Cofre alone takes a parameter, and
 * Botin is its closed form; Muelle and Puente borrow the shared OLAS path for their water.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

// Buildings and works from the front, and what is left of them.
static partial class IconosPueblo
{
    /// <summary>
    /// The chimney goes first so that the roof hides its foot. The roof edge falls from y -40 at
    /// the ridge to -1 at x 40, which gives about -26 and -17 at the chimney's two sides, both
    /// above its bottom at -13.
    /// </summary>
    static Juguete Casa() => Nuevo()
        .Poner(Caja(14f, -33f, 10f, 20f, 2f), new(0.80f, 0.50f, 0.42f), 0.5f)
        .Poner(Caja(-27f, -10f, 54f, 44f, 4f), new(1f, 0.94f, 0.80f), 0.9f)
        .Poner(Poligono(5f, 0f, -40f, 40f, -1f, -40f, -1f), ROJO, 1.3f)
        .Poner(Trazo("M-16,34 L-16,17 A8,8 0 0 1 0,17 L0,34 Z"), PUERTA, 0.6f)
        .Poner(Caja(7f, 9f, 13f, 13f, 3f), new(1f, 0.86f, 0.36f), 0.6f);

    static Juguete Edificio()
    {
        var j = Nuevo()
            .Poner(Caja(-8f, -44f, 16f, 12f, 2f), HIERRO, 0.4f)
            .Poner(Caja(-24f, -36f, 48f, 71f, 5f), AZUL, 1.2f);
        // Nine windows, row by row: i % 3 is the column and i / 3 the row. For i = 7 that is
        // column 1, row 2, so x = -18 + 13 = -5 and y = -28 + 30 = 2.
        for (int i = 0; i < 9; i++)
        {
            Color ventana = i is 2 or 3 or 7 ? new(0.18f, 0.38f, 0.70f) : LUZ;   // someone is always out
            j.Pintar(Caja(-18f + 13f * (i % 3), -28f + 15f * (i / 3), 10f, 10f, 2f), ventana);
        }
        // The door starts at y 18, clear of the last windows, which end at 12, and reaches 35,
        // where the block itself ends.
        return j.Poner(Caja(-7f, 18f, 14f, 17f, 2f), VIDRIO, 0.4f);
    }

    /// <summary>
    /// The round goods are painted before the counter so that it cuts off their lower edge: the
    /// bigger ones reach y 9.5 and the counter starts at 8. The awning comes last and covers the
    /// tops of the posts.
    /// </summary>
    static Juguete Kiosco()
    {
        var poste = new Color(0.86f, 0.60f, 0.38f);
        var j = Nuevo()
            .Poner(Caja(-29f, -14f, 58f, 32f, 2f), new(0.22f, 0.42f, 0.50f), 0f)
            .Poner(Caja(-29f, -14f, 7f, 48f, 2f), poste, 0.4f)
            .Poner(Caja(22f, -14f, 7f, 48f, 2f), poste, 0.4f)
            .Pintar(Circulo(-9f, 4f, 5.5f), new(0.96f, 0.45f, 0.36f))
            .Pintar(Circulo(3f, 4f, 5.5f), new(1f, 0.82f, 0.30f))
            .Pintar(Circulo(14f, 4f, 5f), new(0.50f, 0.85f, 0.42f))
            .Poner(Caja(-33f, 8f, 66f, 27f, 4f), new(0.98f, 0.72f, 0.42f), 1.1f)
            .Pintar(Caja(-26f, 18f, 52f, 4f, 2f), new(0.80f, 0.50f, 0.28f));
        for (int i = 0; i < 5; i++)
        {
            // Five strips of awning, 15.2 wide at the foot and drawn together at the top.
            float izq = -38f + 15.2f * i, der = izq + 15.2f;
            // Neighbouring strips must share a top corner or gaps appear. The right offset uses 1
            // - i because that equals 2 - (i + 1), the next strip's left offset: strip 0 ends at
            // -22.8 + 2.2 = -20.6, and strip 1 starts there.
            float altoIzq = izq + (2 - i) * 2.2f, altoDer = der + (1 - i) * 2.2f;
            // Invariant formatting keeps the decimal point. Under a culture with decimal commas,
            // -33.6 would be written -33,6 and read as two coordinates. The arc radius 7.6 is half
            // a strip, so each foot is a half circle hanging down to y -6.4.
            SKPath tira = Trazo(FormattableString.Invariant($"M{altoIzq},-36 L{altoDer},-36 L{der},-14 A7.6,7.6 0 0 1 {izq},-14 Z"));
            j.Poner(tira, i % 2 == 0 ? ROJO : LECHE, 0.8f);
        }
        return j;
    }

    static Juguete Garaje()
    {
        var j = Nuevo()
            .Poner(Caja(-38f, -20f, 76f, 55f, 3f), new(1f, 0.87f, 0.58f), 0.9f)
            .Poner(Caja(-42f, -33f, 84f, 15f, 4f), HIERRO, 0.9f)
            .Poner(Caja(-26f, -9f, 52f, 44f, 3f), NIEVE, 0f);
        // Four slats at y 0, 8.5, 17 and 25.5. The last one ends at 28.3, just above the handle at
        // 28.5, so a fifth slat or a wider step would run into it.
        for (int i = 0; i < 4; i++) j.Pintar(Caja(-24f, 0f + 8.5f * i, 48f, 2.8f), new(0.62f, 0.72f, 0.84f));
        return j.Pintar(Caja(-6f, 28.5f, 12f, 4f, 2f), TINTA);
    }

    /// <summary>
    /// The cross and the nave come before the tower, whose roof hides the foot of the cross: the
    /// cross reaches down to y -32 and the roof peaks at -35. The side windows are two closed
    /// outlines in one path, mirrored by hand, so a change to one must be repeated in the other.
    /// </summary>
    static Juguete Iglesia() => Nuevo()
        .Poner(Tubo("M0,-42 L0,-32 M-5,-38 L5,-38", 3.6f), YEMA, 0f)
        .Poner(Caja(-34f, 6f, 68f, 29f, 3f), LECHE, 0.8f)
        .Poner(Poligono(3f, -40f, 9f, -28f, -8f, 28f, -8f, 40f, 9f), ROJO, 0.9f)
        .Poner(Caja(-15f, -17f, 30f, 52f, 3f), NIEVE, 0.9f)
        .Poner(Poligono(3f, 0f, -35f, 20f, -12f, -20f, -12f), ROJO, 1f)
        .Pintar(Trazo("M-6,4 L-6,-4 A6,6 0 0 1 6,-4 L6,4 Z"), TINTA)
        .Pintar(Circulo(0f, 0f, 3.4f), YEMA)
        .Poner(Trazo("M-7,35 L-7,21 A7,7 0 0 1 7,21 L7,35 Z"), MARRON, 0.5f)
        .Pintar(Trazo("M-28,28 L-28,20 A4,4 0 0 1 -20,20 L-20,28 Z M20,28 L20,20 A4,4 0 0 1 28,20 L28,28 Z"), AZUL);

    /// <summary>
    /// The roof is a thick bent line laid along the slopes of the wall's gable, hiding that edge.
    /// If the gable points move, the roof's three points have to move with them.
    /// </summary>
    static Juguete Galpon() => Nuevo()
        .Poner(Poligono(3f, -34f, 35f, -34f, -6f, 0f, -28f, 34f, -6f, 34f, 35f), new(1f, 0.80f, 0.52f), 0.9f)
        .Poner(Tubo("M-38,-5 L0,-30 L38,-5", 10f), new(0.44f, 0.54f, 0.72f), 0.8f)
        .Poner(Caja(-20f, 3f, 40f, 32f, 2f), new(0.26f, 0.46f, 0.80f), 0f)
        .Pintar(Tubo("M-16.5,7 L16.5,31.5 M16.5,7 L-16.5,31.5", 4f), NIEVE)
        .Pintar(Tubo("M-18,5.5 L18,5.5 M0,5 L0,34", 3.4f), NIEVE)
        .Pintar(Circulo(0f, -9f, 5f), new(0.26f, 0.46f, 0.80f));

    static Juguete Silo()
    {
        // Kept in a variable because it is both the body and the outline that the bands are fitted
        // to through En. The bands run from x -21 to 21, one unit past each side, so that they
        // reach the edges without a gap.
        SKPath cuerpo = Caja(-20f, -14f, 40f, 50f, 3f);
        return Nuevo()
            .Poner(cuerpo, new(0.80f, 0.87f, 0.92f), 1.2f)
            .Pintar(cuerpo.En(Caja(-21f, -1f, 42f, 3.4f)), HIERRO)
            .Pintar(cuerpo.En(Caja(-21f, 12f, 42f, 3.4f)), HIERRO)
            .Pintar(cuerpo.En(Caja(-21f, 25f, 42f, 3.4f)), HIERRO)
            .Poner(Poligono(4f, -5f, -42f, 5f, -42f, 25f, -12f, -25f, -12f), ROJO, 1.1f)
            .Poner(Tubo("M24,34 L24,-8 M33,34 L33,-8 M24,0 L33,0 M24,11 L33,11 M24,22 L33,22", 2.6f), YEMA, 0f);
    }

    /// <summary>A wind pump: the wheel says it all.</summary>
    static Juguete Molino()
    {
        var aspas = new SKPath[8];
        // The first blade points straight up and the others are turned around the hub at (0, -14).
        // The 45 degrees fit eight blades exactly (8 x 45 = 360), so another array length needs
        // another angle. The blades start 5 units from the centre, inside the radius 8 disc that
        // joins them into one wheel.
        for (int i = 0; i < aspas.Length; i++)
            aspas[i] = Poligono(1.5f, -2.5f, -19f, -7.5f, -43f, 5.5f, -43f, 2.5f, -19f).Girada(45f * i, 0f, -14f);
        return Nuevo()
            .Poner(Tubo("M-3,-10 L-15,34 M3,-10 L15,34 M-10,14 L13,28 M10,14 L-13,28", 5f), HIERRO, 0.4f)
            .Poner(Poligono(3f, 22f, -21f, 44f, -28f, 44f, 0f, 22f, -7f), ROJO, 0.7f)
            .Poner(Juntas([.. aspas, Circulo(0f, -14f, 8f)]), ACERO, 0.8f)
            .Poner(Circulo(0f, -14f, 5.5f), HIERRO, 0.6f);
    }

    static Juguete TanqueAgua()
    {
        // The legs start at y 4, inside the tank, which ends at 8 and is drawn over them. The same
        // path bounds the painted band, which is one unit too wide on either side.
        SKPath tanque = Caja(-27f, -22f, 54f, 30f, 5f);
        return Nuevo()
            .Poner(Tubo("M-18,4 L-23,34 M18,4 L23,34 M-18,12 L21,30 M18,12 L-21,30", 5.5f), HIERRO, 0.4f)
            .Poner(tanque, TURQUESA, 1.1f)
            .Pintar(tanque.En(Caja(-28f, -10f, 56f, 6f)), new(0.16f, 0.52f, 0.60f))
            .Poner(Poligono(4f, 0f, -44f, 32f, -19f, -32f, -19f), ACERO, 1f)
            .Pintar(Trazo("M14,-7 C20,1 8,1 14,-7 Z"), VIDRIO);
    }

    static Juguete Chimenea()
    {
        // The shaft widens from 20 at the top to 30 at the foot. Fitting the plain 40-wide stripes
        // to it with En gives them slanted ends that follow the taper, with no coordinates to work
        // out. The rim is drawn later and covers the bottom of the smoke.
        SKPath fuste = Poligono(2f, -10f, -20f, 10f, -20f, 15f, 34f, -15f, 34f);
        return Nuevo()
            .Poner(Juntas(Circulo(2f, -31f, 9f), Circulo(15f, -35f, 10f), Circulo(28f, -31f, 8f)), new(0.90f, 0.86f, 0.94f), 0.9f)
            .Poner(fuste, new(0.92f, 0.45f, 0.34f), 1f)
            .Pintar(fuste.En(Caja(-20f, -8f, 40f, 8f)), LECHE)
            .Pintar(fuste.En(Caja(-20f, 10f, 40f, 8f)), LECHE)
            .Poner(Caja(-14f, -24f, 28f, 8f, 3f), new(0.92f, 0.45f, 0.34f), 0.6f)
            .Poner(Caja(-23f, 26f, 46f, 10f, 3f), new(0.70f, 0.36f, 0.32f), 0.7f);
    }

    static Juguete Contenedor()
    {
        var verde = new Color(0.24f, 0.68f, 0.42f);
        var j = Nuevo().Poner(Caja(-40f, -25f, 80f, 58f, 4f), verde, 1.1f);
        // Eight ribs, 8.6 apart; the last spans x 28.2 to 31.6 and stays clear of the corner post
        // at 34. Their shade is computed from verde, so a new container colour carries over to
        // them.
        for (int i = 0; i < 8; i++) j.Pintar(Caja(-32f + 8.6f * i, -17f, 3.4f, 42f, 1f), verde * new Color(0.72f, 0.76f, 0.80f));
        return j
            .Poner(Caja(-43f, -28f, 9f, 64f, 2f), CARBON, 0.4f)
            .Poner(Caja(34f, -28f, 9f, 64f, 2f), CARBON, 0.4f)
            .Pintar(Caja(-17f, -10f, 34f, 25f, 3f), LECHE)
            .Pintar(Tubo("M-8,-4 L8,-4 L-8,9 L8,9", 5f), ROJO);
    }

    static Juguete Muelle()
    {
        var j = Nuevo();
        // The piles are 12 wide, so their centres lie at -30, 0 and 30, exactly where the rope
        // below is tied. The cast gives the bracketed list a type, which foreach needs.
        foreach (float x in (float[])[-36f, -6f, 24f]) j.Poner(Caja(x, -24f, 12f, 54f, 4f), MARRON, 0.7f);
        return j
            .Poner(Tubo("M-30,-13 Q-15,-3 0,-13 Q15,-3 30,-13", 4f), LECHE, 0f)
            .Poner(Caja(-43f, 0f, 86f, 13f, 4f), TABLA, 0.9f)
            .Pintar(Caja(-22f, 1f, 2.6f, 11f), MARRON)
            .Pintar(Caja(-1f, 1f, 2.6f, 11f), MARRON)
            .Pintar(Caja(20f, 1f, 2.6f, 11f), MARRON)
            .Poner(OLAS.Movida(0f, 1f), AGUA, 0.6f);
    }

    /// <summary>
    /// Rail and hangers come before the stone, which hides the lower ends of the hangers: the
    /// middle one stops at y -12 and the deck's curve passes at -14.5. The water is last, over the
    /// feet of the piers.
    /// </summary>
    static Juguete Puente() => Nuevo()
        .Poner(Tubo("M-39,-15 Q0,-36 39,-15", 5f), ROJO, 0.5f)
        .Poner(Tubo("M-26,-20 L-26,-6 M0,-25 L0,-12 M26,-20 L26,-6", 5f), ROJO, 0.4f)
        .Poner(Trazo("M-43,-4 Q0,-25 43,-4 L43,30 L29,30 C27,8 14,3 0,3 C-14,3 -27,8 -29,30 L-43,30 Z"), PIEDRA, 1.1f)
        .Pintar(Tubo("M-31,8 L-24,-3 M31,8 L24,-3 M-11,-3 L-9,-13 M11,-3 L9,-13", 2.6f), PIEDRA.Sombra())
        .Poner(OLAS.Movida(0f, 2f), AGUA, 0.6f);

    /// <summary>
    /// The shaded face is a second polygon set slightly inside the shaft's right half, so a change
    /// to the shaft's outline must be copied there. The two steps follow, each wider than what it
    /// stands under.
    /// </summary>
    static Juguete Obelisco() => Nuevo()
        .Poner(Poligono(1.5f, 0f, -46f, 9f, -33f, 14f, 28f, -14f, 28f, -9f, -33f), NIEVE, 1f)
        .Pintar(Poligono(0.5f, 0f, -44f, 8.4f, -32f, 13.2f, 27f, 3f, 27f, 3f, -32f), new(0.88f, 0.82f, 0.86f))   // the side in the shade
        .Pintar(Caja(-6f, -24f, 4f, 7f, 1f), TINTA)
        .Poner(Caja(-22f, 19f, 44f, 9f, 2f), PIEDRA, 0.6f)
        .Poner(Caja(-30f, 26f, 60f, 10f, 3f), PIEDRA, 0.7f);

    /// <summary>
    /// The barrel climbs 22 units over 22, a slope of 45 degrees, and the muzzle's last argument
    /// has to match it. The dome covers the barrel's root, and the sandbags cover the dome's foot.
    /// </summary>
    static Juguete Bateria() => Nuevo()
        .Poner(Tubo("M2,-4 L24,-26", 13f), HIERRO, 0.9f)
        .Poner(Caja(14f, -39f, 22f, 14f, 4f, 45f), CARBON, 0.6f)
        .Poner(Trazo("M-24,18 C-24,-16 20,-16 20,18 Z"), new(0.52f, 0.62f, 0.40f), 1.2f)
        .Pintar(Caja(-12f, -1f, 20f, 6f, 3f), TINTA)
        .Poner(Circulo(-17f, -11f, 5f), ROJO, 0.5f)
        .Poner(Caja(-41f, 16f, 27f, 19f, 8f), new(0.95f, 0.80f, 0.56f), 0.9f)   // sandbags
        .Poner(Caja(14f, 16f, 27f, 19f, 8f), new(0.95f, 0.80f, 0.56f), 0.9f)
        .Poner(Caja(-14f, 16f, 28f, 19f, 8f), new(0.95f, 0.80f, 0.56f), 0.9f);

    // ── loot and leftovers ──────────────────────────────────────────────────
    static Juguete Botin() => Cofre(abierto: false);

    /// <summary>A chest with golden bands; open, it glows.</summary>
    public static Juguete Cofre(bool abierto)
    {
        var j = Nuevo();
        if (abierto)
        {
            // The raised lid, its dark inside and the coins are drawn before the box. The coins
            // reach as low as y 0 while the box starts at -6, so its front hides their undersides
            // and they seem to lie in it.
            j.Poner(Trazo("M-36,-12 C-38,-40 38,-40 36,-12 Z"), MARRON, 0.8f)
                .Pintar(Trazo("M-30,-12 C-31,-33 31,-33 30,-12 Z"), new(0.42f, 0.24f, 0.16f))
                .Poner(Juntas(Circulo(-20f, -9f, 9f), Circulo(-6f, -15f, 10f), Circulo(10f, -14f, 10f), Circulo(22f, -8f, 8f)), YEMA, 0.9f)
                .Pintar(Formas.Estrella(2f, -16f, 6.5f, 1f), NIEVE);
        }
        else j.Poner(Trazo("M-36,-4 C-38,-36 38,-36 36,-4 Z"), MADERA, 1.1f);
        // Both bands end at y 34, the bottom of the box, in either state: -26 + 60 when closed,
        // running up over the lid, and -6 + 40 when open, stopping at the rim so that they don't
        // cross the coins. Box and lid swap their two browns between the states to stay distinct.
        return j
            .Poner(Caja(-36f, -6f, 72f, 40f, 4f), abierto ? MADERA : MARRON, 1f)
            .Poner(Caja(-29f, abierto ? -6f : -26f, 9f, abierto ? 40f : 60f, 2f), YEMA, 0.5f)
            .Poner(Caja(20f, abierto ? -6f : -26f, 9f, abierto ? 40f : 60f, 2f), YEMA, 0.5f)
            .Poner(Caja(-8f, -10f, 16f, 19f, 4f), YEMA, 0.8f)
            .Pintar(Juntas(Circulo(0f, -3f, 3.2f), Caja(-1.6f, -3f, 3.2f, 8f, 1f)), TINTA);
    }

    /// <summary>A big chunk of a house.</summary>
    static Juguete Pedazon() => Nuevo()
        .Poner(Poligono(3f, -30f, 34f, -38f, 14f, -28f, 4f, -34f, -8f, 22f, -16f, 30f, 2f, 38f, 10f, 28f, 34f), new(1f, 0.90f, 0.72f), 1.1f)
        .Poner(Poligono(4f, -42f, -4f, -22f, -34f, 26f, -38f, 34f, -18f), ROJO, 1.1f)
        .Poner(Caja(-14f, 3f, 18f, 18f, 3f, -6f), VIDRIO, 0.5f)
        .Pintar(Tubo("M-4.4,4 L-6.4,20 M-13.4,13 L4,11", 2.4f), LECHE)
        .Pintar(Tubo("M16,4 L21,13 L15,20", 2.8f), new(0.80f, 0.62f, 0.48f));

    /// <summary>
    /// Three loose blocks, each tilted by its last argument; the differing angles make them look
    /// fallen.
    /// </summary>
    static Juguete Pedacito() => Nuevo()
        .Poner(Caja(-6f, -34f, 26f, 22f, 4f, 18f), ROJO, 0.9f)
        .Poner(Caja(-38f, 4f, 32f, 28f, 4f, -14f), LECHE, 0.9f)
        .Poner(Caja(8f, 4f, 30f, 28f, 4f, 10f), MADERA, 0.9f);

    /// <summary>
    /// The lid overlaps the box by two units, from y -16 to -14. The question mark is an open curve
    /// ending at y 13 plus a separate dot at 23, so both must be moved together.
    /// </summary>
    static Juguete Cosa() => Nuevo()
        .Poner(Caja(-32f, -16f, 64f, 50f, 4f), TABLA, 1.1f)
        .Poner(Poligono(3f, -32f, -14f, -24f, -30f, 24f, -30f, 32f, -14f), new(0.98f, 0.70f, 0.38f), 0.8f)
        .Pintar(Tubo("M-8,-1 C-8,-11 9,-11 9,-1 C9,7 0,6 0,13", 6f), TINTA)
        .Pintar(Circulo(0f, 23f, 3.8f), TINTA);
}
