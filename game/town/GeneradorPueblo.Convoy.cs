/*
 * Models a steam train out of boxes, prisms and balls. ArmarConvoy creates the cars as empty nodes
 * and has ArmarLoco and ArmarVagon fill them through a Carrocero, which hangs each piece on its
 * car. Positions are local to the car, with y up and z along the track, the front towards +z. The
 * cars all start at the same point, so the caller has to space them using the returned array. The
 * cargo is scattered by arithmetic on the loop index and not by draws from Rng, so building a
 * train leaves the town's random stream alone.
 */
namespace Kuvra;

// A steam engine and three wagons: coal, crates, barrels. Scenery, not to be swallowed.
public static partial class GeneradorPueblo
{
    static readonly Color
        TREN_NEGRO = new(0.13f, 0.13f, 0.15f), TREN_GRIS = new(0.22f, 0.22f, 0.25f), TREN_ROJO = new(0.62f, 0.16f, 0.14f),
        TREN_BORDO = new(0.42f, 0.11f, 0.10f), TREN_BRONCE = new(0.92f, 0.74f, 0.30f), TREN_LISTON = new(0.40f, 0.28f, 0.18f);

    static readonly Color[] MADERA_VAGON = [new(0.74f, 0.53f, 0.31f), new(0.64f, 0.46f, 0.29f), new(0.70f, 0.49f, 0.31f)];
    /// <summary>
    /// Lays the prism's axis along x, across the car, so the Y of a wheel's size is its thickness.
    /// </summary>
    static readonly Vector3 RUEDA_DE_TREN = new(0f, 0f, 90f);   // turns a prism on its side

    /// <summary>The four cars, engine first. Their wheels are found by the beginning of their names.</summary>
    public static Node[] ArmarConvoy(Node conv)
    {
        var coches = new Node[4];
        // Index and name agree: coches[1] is Vagon1, which ArmarVagon receives as v = 0 and loads
        // with coal.
        for (int i = 0; i < 4; i++) coches[i] = Fabrica.Vacio(i == 0 ? "Loco" : "Vagon" + i, conv, Vector3.Zero);
        ArmarLoco(coches[0]);
        for (int v = 0; v < 3; v++) ArmarVagon(coches[v + 1], v);
        return coches;
    }

    /// <summary>Hangs pieces on one car.</summary>
    readonly struct Carrocero(Node coche)
    {
        /// <summary>
        /// Without an euler the box stands straight. Boxes go through the shadowless builder,
        /// whereas prisms and balls ask for a shadow.
        /// </summary>
        public void Cubo(string nombre, Material mat, Vector3 pos, Vector3 tam, Vector3 euler = default) =>
            Fabrica.PrimSinSombra(Shape.Cube, nombre, coche, mat, pos, euler, tam);

        /// <summary>The shared prism is 2 tall; here one writes the real length.</summary>
        public void Prisma(string nombre, Material mat, Vector3 pos, Vector3 tam, int lados, Vector3 euler = default) =>
            Fabrica.Prisma(nombre, coche, mat, lados, sombra: true, pos, euler, tam with { Y = tam.Y / 2f });

        /// <summary>
        /// The second count is half the first: 8 sides give 4, and 6 give 3.
        /// </summary>
        public void Bola(string nombre, Material mat, Vector3 pos, Vector3 tam, int lados) =>
            Fabrica.Bola(nombre, coche, mat, sombra: true, lados, lados / 2, pos, Vector3.Zero, tam);
    }

    /// <summary>
    /// The engine's origin lies near its back end, not in its middle: the chassis runs from z =
    /// -0.2 to 4.4 and the cab roof back to -0.7. Wagons are centred on theirs, so equal steps
    /// between origins do not give equal gaps.
    /// </summary>
    public static void ArmarLoco(Node coche)
    {
        Material negro = Fabrica.Lit(TREN_NEGRO), rojo = Fabrica.Lit(TREN_ROJO), bordo = Fabrica.Lit(TREN_BORDO);
        Material bronce = Fabrica.Lit(TREN_BRONCE), gris = Fabrica.Lit(TREN_GRIS);
        Material ventana = Fabrica.Emisivo(new(1f, 0.92f, 0.6f), new(1f, 0.85f, 0.5f), 1.6f);
        Material farol = Fabrica.Emisivo(new(1f, 0.95f, 0.7f), new(1f, 0.9f, 0.6f), 2.5f);
        // The quarter turn about x lays a prism along z, so the Y of its size becomes its length
        // along the track.
        Vector3 acostado = new(90f, 0f, 0f), inclinado = new(-55f, 0f, 0f);
        var c = new Carrocero(coche);

        //     name                    centre                 size                       sides
        c.Cubo("ChasisL",       negro, new(0f, 0.85f, 2.10f), new(2.00f, 0.35f, 4.60f));                      // chassis
        c.Prisma("Trompa",      bordo, new(0f, 0.55f, 4.55f), new(1.90f, 1.00f, 1.20f),  4,     inclinado);   // cowcatcher
        // Length 3.2 around z = 2.6 covers 1.0 to 4.2. The cap below starts at 4.125 and so
        // overlaps the end of the boiler, leaving no gap.
        c.Prisma("Caldera",     rojo,  new(0f, 1.75f, 2.60f), new(1.55f, 3.20f, 1.55f),  10,    acostado);    // boiler
        c.Prisma("CalderaTapa", negro, new(0f, 1.75f, 4.25f), new(1.65f, 0.25f, 1.65f),  10,    acostado);    // its front
        // Bands at z = 1.6, 2.7 and 3.8, slightly wider than the boiler (1.62 against 1.55), or
        // they would vanish inside it.
        for (int i = 0; i < 3; i++)
            c.Prisma("BandaCaldera", negro, new(0f, 1.75f, 1.6f + 1.1f * i), new(1.62f, 0.14f, 1.62f), 10, acostado);

        //       name                      centre                 size                       sides
        c.Prisma("ChimeneaT",      negro,  new(0f, 2.90f, 3.90f), new(0.45f, 1.00f, 0.45f),  8);   // funnel
        // The funnel ends at y = 3.40 and the crown begins at 3.28, so the two interlock.
        c.Prisma("ChimeneaCorona", negro,  new(0f, 3.42f, 3.90f), new(0.75f, 0.28f, 0.75f),  8);   // its crown
        c.Bola("DomoVapor",        bordo,  new(0f, 2.75f, 2.60f), new(0.75f, 0.55f, 0.75f),  8);   // steam dome
        c.Bola("CampanaT",         bronce, new(0f, 2.70f, 1.90f), new(0.40f, 0.45f, 0.40f),  6);   // bell
        c.Cubo("CabinaTren",       rojo,   new(0f, 2.15f, 0.35f), new(2.05f, 1.90f, 1.70f));       // cab
        c.Cubo("CabinaTecho",      negro,  new(0f, 3.20f, 0.35f), new(2.45f, 0.22f, 2.10f));       // its roof
        // The panes reach x = 1.07 while the cab wall ends at 1.025; further in they would sink
        // into the wall.
        for (int lado = -1; lado <= 1; lado += 2) c.Cubo("VentCabina", ventana, new(1.04f * lado, 2.45f, 0.35f), new(0.06f, 0.7f, 0.9f));
        c.Cubo("FarolTren", farol, new(0f, 2.35f, 4.45f), new(0.45f, 0.4f, 0.2f));

        for (int lado = -1; lado <= 1; lado += 2)
        {
            // Axles at z = 1.1, 2.25 and 3.4. The name must keep the beginning RuedaGira, which it
            // shares with the wagon wheels.
            for (int k = 0; k < 3; k++)
                c.Prisma("RuedaGiraL", gris, new(1.06f * lado, 0.62f, 1.1f + 1.15f * k), new(1.15f, 0.16f, 1.15f), 10, RUEDA_DE_TREN);
            // Centred on the middle axle, the rod spans z = 0.95 to 3.55 and so passes both outer
            // axles by 0.15.
            c.Cubo("BielaL", negro, new(1.17f * lado, 0.62f, 2.25f), new(0.08f, 0.13f, 2.6f));   // coupling rod
        }
        HumoDeLoco(coche);
    }

    static void HumoDeLoco(Node coche)
    {
        // Sits over the funnel, at its z of 3.9 and 0.14 above the top of the crown at 3.56.
        var humo = Fabrica.Vacio("HumoTren", coche, new(0f, 3.7f, 3.9f)).Add<Particles>();
        humo.Material = Fabrica.MatParticulas();
        humo.ColorA = humo.ColorB = new(0.16f, 0.15f, 0.16f, 0.55f);
        humo.Size = new(0.45f, 0.9f);
        humo.Life = new(1.6f, 2.4f);
        humo.Speed = new(1.2f, 1.8f);
        // At 14 puffs a second living 2.4 s at most, about 34 exist at once, so this cap does not
        // bite; a rate above 16 or so would reach it.
        humo.Max = 40;
        humo.Rate = 14f;
        humo.Shape = EmitterShape.Circle;
        humo.Radius = 0.18f;
        humo.DriftA = humo.DriftB = new(0f, 1.7f, 0f);
        // Puffs grow as they age, from half their drawn size to 1.7 times it: one of 0.9 goes from
        // 0.45 to 1.53.
        humo.SizeOverLife = new(new Vector2(0f, 0.5f), new Vector2(1f, 1.7f));
        humo.Shadows = ShadowMode.Off;
    }

    /// <summary>
    /// The number v picks both tint and cargo. Tints repeat after three, but any v other than 0 and
    /// 1 gets barrels, so a fourth wagon would have the first one's tint and the third one's load.
    /// </summary>
    public static void ArmarVagon(Node coche, int v)
    {
        Color tinte = MADERA_VAGON[v % 3];
        // Without a living wood texture the wagon falls back to plain colour, in the same tint.
        Material madera = Fabrica.TexIA("madera").Alive() ? Fabrica.LitIA("madera", tinte, 1f, 1f) : Fabrica.Lit(tinte);
        Material negro = Fabrica.Lit(TREN_NEGRO), gris = Fabrica.Lit(TREN_GRIS), liston = Fabrica.Lit(TREN_LISTON);
        var c = new Carrocero(coche);

        //     name               centre                      size
        c.Cubo("ChasisV", negro,  new( 0.00f, 0.85f,  0.00f), new(2.00f, 0.30f, 4.20f));   // chassis
        c.Cubo("PisoV",   madera, new( 0.00f, 1.06f,  0.00f), new(2.20f, 0.15f, 4.40f));   // floor
        // Walls start at y = 1.10, below the floor's upper face at 1.135, which closes the joint.
        // Their tops are at 2.20.
        c.Cubo("ParedV",  madera, new(-1.05f, 1.65f,  0.00f), new(0.12f, 1.10f, 4.30f));   // side walls
        c.Cubo("ParedV",  madera, new( 1.05f, 1.65f,  0.00f), new(0.12f, 1.10f, 4.30f));
        // End walls stop at x = 1.05, halfway into the thickness of the side walls; the corner
        // battens cover the notch this leaves.
        c.Cubo("ParedVF", madera, new( 0.00f, 1.65f,  2.15f), new(2.10f, 1.10f, 0.12f));   // front wall
        c.Cubo("ParedVB", madera, new( 0.00f, 1.65f, -2.15f), new(2.10f, 1.10f, 0.12f));   // back wall

        // Battens on the corners and along the sides
        for (int j = 0; j < 4; j++)
            c.Cubo("ListonEsq", liston, new(j % 2 == 0 ? 1.05f : -1.05f, 1.68f, j < 2 ? 2.15f : -2.15f), new(0.18f, 1.25f, 0.18f));
        // These reach x = 1.12, only 0.01 proud of the wall's outer face at 1.11.
        for (int lado = -1; lado <= 1; lado += 2)
            for (int k = -1; k <= 1; k += 2) c.Cubo("ListonV", liston, new(1.08f * lado, 1.62f, 1.05f * k), new(0.08f, 1.05f, 0.16f));

        if (v == 0) CargarCarbon(c, negro);
        else if (v == 1) CargarCajas(c);
        else CargarBarriles(c);

        for (int lado = -1; lado <= 1; lado += 2)
            for (int k = 1; k >= -1; k -= 2)
                c.Prisma("RuedaGiraV", gris, new(1.06f * lado, 0.5f, 1.35f * k), new(0.72f, 0.28f, 0.72f), 8, RUEDA_DE_TREN);
        // Only the front end has a coupling, pointing at the car ahead; its tip lies at z = 2.975.
        c.Cubo("Enganche", negro, new(0f, 0.8f, 2.55f), new(0.16f, 0.16f, 0.85f));    // coupling bar
        c.Cubo("EngancheTope", gris, new(0f, 0.8f, 2.2f), new(0.4f, 0.3f, 0.12f));    // buffer plate
    }

    static void CargarCarbon(Carrocero c, Material negro)
    {
        for (int i = 0; i < 5; i++)
        {
            // The remainders spread the lumps without repeating a column or a row: for i = 0 to 4
            // x is -0.64, 0, 0.64, -0.32, 0.32 and z is -1.35, 0.45, -0.9, 0.9, -0.45. Odd lumps
            // lie 0.16 higher.
            var pos = new Vector3((37 * i % 5 - 2) * 0.32f, 2.05f + 0.16f * (i % 2), (53 * i % 7 - 3) * 0.45f);
            c.Cubo("Carbon", negro, pos, new(0.5f + 0.12f * (i % 3)), euler: new(31f * i, 57f * i, 0f));
        }
    }

    static void CargarCajas(Carrocero c)
    {
        Material caja = Fabrica.Lit(new(0.82f, 0.66f, 0.42f));
        for (int i = 0; i < 3; i++)
        {
            // A zigzag: the outer crates stand at z = 0.7, the middle one at -0.6, larger and
            // turned by 25 degrees.
            var pos = new Vector3(0.6f * (i - 1), 2f, i % 2 == 0 ? 0.7f : -0.6f);
            c.Cubo("CajaCarga", caja, pos, new(0.68f + 0.1f * (i % 2)), euler: new(0f, 25f * i, 0f));
        }
    }

    static void CargarBarriles(Carrocero c)
    {
        Material barril = Fabrica.Lit(new(0.55f, 0.38f, 0.24f));
        // Barrels 1.6 tall around y = 2 run from 1.2, just above the floor, to 2.8, so they show
        // 0.6 over the walls.
        for (int i = -1; i <= 1; i++) c.Prisma("BarrilCarga", barril, new(0.62f * i, 2f, i == 0 ? 0.65f : -0.6f), new(0.6f, 1.6f, 0.6f), 8);
    }
}
