namespace Kuvra;

/// <summary>The garage's furniture, as a table, and its lights.</summary>
public sealed partial class TallerSkinsRig
{
    static readonly Color TECHO = new(0.2f, 0.21f, 0.24f), ACERO = new(0.46f, 0.48f, 0.52f), ACERO_OSCURO = new(0.22f, 0.23f, 0.26f), CROMO = new(0.8f, 0.82f, 0.86f);
    static readonly Color AMARILLO = new(0.98f, 0.78f, 0.12f), NEGRO = new(0.09f, 0.09f, 0.1f), GOMA = new(0.12f, 0.12f, 0.13f), ACEITE = new(0.05f, 0.05f, 0.07f);
    static readonly Color ROJO = new(0.84f, 0.15f, 0.12f), BORDO = new(0.6f, 0.11f, 0.1f), AZUL = new(0.2f, 0.4f, 0.85f), MARINO = new(0.16f, 0.28f, 0.55f), VERDE = new(0.16f, 0.36f, 0.28f);
    static readonly Color MADERA = new(0.58f, 0.4f, 0.23f), CORCHO = new(0.64f, 0.48f, 0.3f);

    enum Forma { Cubo, Bisel, Prisma }

    /// <summary>Hangs under the garage, or under the node of that name.</summary>
    readonly record struct Mueble(string Nombre, Forma Forma, int Lados, Color Color, Vector3 Pos, Vector3 Tam, Vector3 Giro = default, bool Sombra = false, string? En = null);

    static Mueble Cubo(string n, Color c, Vector3 pos, Vector3 tam) => new(n, Forma.Cubo, 0, c, pos, tam);
    static Mueble Bisel(string n, Color c, Vector3 pos, Vector3 tam, Vector3 giro = default, bool sombra = false, string? en = null) => new(n, Forma.Bisel, 0, c, pos, tam, giro, sombra, en);
    static Mueble Prisma(string n, int lados, Color c, Vector3 pos, Vector3 tam, Vector3 giro = default, bool sombra = false, string? en = null) => new(n, Forma.Prisma, lados, c, pos, tam, giro, sombra, en);

    static IEnumerable<Mueble> Serie(int n, Func<int, Mueble> mueble) => Enumerable.Range(0, n).Select(mueble);

    static Mueble[] Muebles() =>
    [
        // Floor marks and roof
        Prisma("Aceite", 12, ACEITE, new(-5f, 0.085f, -5.5f), new(2.4f, 0.006f, 1.7f), new(0f, 20f, 0f)),
        Cubo("LineaFrente", AMARILLO, new(0f, 0.09f, -5.2f), new(9.4f, 0.02f, 0.3f)),
        Cubo("LineaIzq", AMARILLO, new(-4.7f, 0.09f, 0.8f), new(0.3f, 0.02f, 12.3f)),
        Cubo("LineaDer", AMARILLO, new(4.7f, 0.09f, 0.8f), new(0.3f, 0.02f, 12.3f)),
        Cubo("Techo", TECHO, new(-2f, 16.75f, -10f), new(34f, 0.5f, 34f)),
        Cubo("Viga1", BORDO, new(-2f, 16.2f, 1f), new(34f, 0.6f, 0.5f)),
        Cubo("Viga2", BORDO, new(-2f, 16.2f, -9f), new(34f, 0.6f, 0.5f)),

        // Car lift; its platform is the turntable
        Bisel("ElevChasis", ACERO_OSCURO, new(0f, 0.22f, 0f), new(8f, 0.3f, 5f), sombra: true),
        .. Serie(4, k => Prisma($"Piston{k}", 8, CROMO, new(k % 2 == 0 ? -2.8f : 2.8f, 0.7f, k < 2 ? -1.7f : 1.7f), new(0.32f))),
        Bisel("BrazoA", ACERO, new(0f, 0.9f, -1.9f), new(8.6f, 0.22f, 0.5f)),
        Bisel("BrazoB", ACERO, new(0f, 0.9f, 1.9f), new(8.6f, 0.22f, 0.5f)),
        Prisma("Plataforma", 12, AMARILLO, new(0f, 1.15f, 0f), new(7f, 0.15f, 7f), sombra: true, en: "Plato"),

        // Tool board
        Bisel("Tablero", CORCHO, new(-9f, 8.2f, 6.85f), new(7.5f, 5.2f, 0.25f)),
        Bisel("LlaveMango", CROMO, new(-11.3f, 7.6f, 6.55f), new(0.38f, 2.4f, 0.25f)),
        Bisel("LlaveCabeza", CROMO, new(-11.3f, 9.2f, 6.55f), new(1f, 0.8f, 0.25f)),
        Bisel("MartilloMango", MADERA, new(-9.6f, 7.5f, 6.55f), new(0.32f, 2.6f, 0.25f)),
        Bisel("MartilloCabeza", ACERO_OSCURO, new(-9.6f, 9.2f, 6.55f), new(1.2f, 0.6f, 0.45f)),
        Bisel("Destor1Mango", ROJO, new(-8f, 9f, 6.55f), new(0.4f, 1.1f, 0.3f)),
        Bisel("Destor1Vastago", CROMO, new(-8f, 7.7f, 6.55f), new(0.14f, 1.5f, 0.14f)),
        Bisel("Destor2Mango", AZUL, new(-7.1f, 9f, 6.55f), new(0.4f, 1.1f, 0.3f)),
        Bisel("Destor2Vastago", CROMO, new(-7.1f, 7.7f, 6.55f), new(0.14f, 1.5f, 0.14f)),
        Bisel("Pinza", ACERO_OSCURO, new(-6f, 8.3f, 6.55f), new(0.5f, 2.2f, 0.25f)),

        // Shelves with paint in the colours that the storm can wear
        Bisel("Estante1", MADERA, new(-13.4f, 4.6f, -2f), new(1.7f, 0.18f, 7f)),
        Bisel("Estante2", MADERA, new(-13.4f, 7.6f, -2f), new(1.7f, 0.18f, 7f)),
        .. Serie(5, i => Prisma($"Lata{i}", 10, Skins.COLORES[i + 1].a, new(-13.4f, 5.14f, -4.6f + 1.3f * i), new(0.75f, 0.45f, 0.75f))),
        .. Serie(3, i => Prisma($"Lata{i + 5}", 10, Skins.COLORES[i + 6].b, new(-13.4f, 8.14f, -4f + 1.6f * i), new(0.75f, 0.45f, 0.75f))),

        // Tyres and the wheel balancer
        .. Serie(3, k => Prisma($"Cubierta{k}", 12, GOMA, new(-9f, 0.39f + 0.62f * k, 1.5f), new(2.4f, 0.31f, 2.4f), new(0f, 15f * k, 0f), sombra: k == 0)),
        .. Serie(3, k => Prisma($"Llanta{k}", 8, ACERO, new(-9f, 0.39f + 0.62f * k, 1.5f), new(1.3f, 0.32f, 1.3f), new(0f, 15f * k + 7f, 0f))),
        Bisel("Balanceador", ACERO_OSCURO, new(-6.2f, 0.55f, 4.6f), new(0.5f, 1f, 1.2f)),
        Prisma("RuedaGoma", 12, GOMA, default, new(2.4f, 0.2f, 2.4f), en: "EjeRueda"),
        Prisma("RuedaLlanta", 8, CROMO, default, new(1.2f, 0.21f, 1.2f), en: "EjeRueda"),
        Bisel("RuedaMarca", ROJO, new(0.85f, -0.21f, 0f), new(0.3f, 0.05f, 0.3f), en: "EjeRueda"),

        // Tool chest and extinguisher
        Bisel("Cajon", ROJO, new(-4.5f, 1.35f, -5.5f), new(2.4f, 1.9f, 1.4f), sombra: true),
        .. Serie(3, k => Bisel($"Gaveta{k}", BORDO, new(-4.5f, 0.85f + 0.5f * k, -6.27f), new(2.1f, 0.38f, 0.12f))),
        Prisma("RuedaCajonA", 8, NEGRO, new(-5.3f, 0.24f, -6f), new(0.44f, 0.25f, 0.44f), new(0f, 0f, 90f)),
        Prisma("RuedaCajonB", 8, NEGRO, new(-3.7f, 0.24f, -6f), new(0.44f, 0.25f, 0.44f), new(0f, 0f, 90f)),
        Prisma("Matafuego", 10, ROJO, new(-3f, 2.6f, 6.4f), new(0.7f, 0.8f, 0.7f)),
        Bisel("MatafuegoValvula", NEGRO, new(-3f, 3.55f, 6.4f), new(0.35f)),
        Bisel("MatafuegoManguera", NEGRO, new(-3.35f, 2.8f, 6.25f), new(0.12f, 1.2f, 0.12f)),

        // Hanging lamp and welding cart
        Bisel("Cable", NEGRO, new(-6f, 15.3f, 1f), new(0.08f, 2.4f, 0.08f)),
        Prisma("Pantalla", 10, VERDE, new(-6f, 13.95f, 1f), new(2.8f, 0.16f, 2.8f)),
        Bisel("CarroSoldador", MARINO, new(-10.5f, 0.75f, 4.2f), new(1.7f, 1.3f, 1.1f), sombra: true),
        Bisel("Pistola", NEGRO, new(-9.4f, 1.25f, 3.6f), new(0.16f, 1.1f, 0.16f), new(0f, 0f, -35f)),
    ];

    Node? plato, ruedaGira, arco, neonFondo;
    MeshDrawer? neonMF;
    Material? matNeon;
    string? palabraNeon;
    readonly Node[] chispas = new Node[CHISPAS];

    void Fabricar()
    {
        ArmarParedes();
        plato = Fabrica.Vacio("Plato", Node, default);
        ruedaGira = Fabrica.Vacio("EjeRueda", Node, new(-6.2f, 2.15f, 4.6f));
        ruedaGira.LocalEuler = new(90f, 0f, 0f);
        foreach (Mueble m in Muebles()) Poner(m);
        Fabrica.Lit(ACEITE).Smoothness = 0.85f;           // a wet stain; nobody else uses this colour
        var aro = new Node("AroPlataforma", plato, new(0f, 1.31f, 0f)).Add<MeshDrawer>();
        aro.With(Fabrica.MeshAnillo(2.85f, 3.5f, 12), Fabrica.Lit(NEGRO), ShadowMode.Off);
        ArmarBrillos();
        ArmarLuces();
        palabraNeon = null;
        ActualizarNeon();

        // Indoors the ground is flat; bent like the town, the floor would sink into the lawn.
        var piezas = new List<Drawer>();
        Node.CollectTree(piezas);
        foreach (Drawer pieza in piezas) pieza.Bend = 0f;
    }

    void Poner(Mueble m)
    {
        Node padre = m.En == null ? Node : Node.Child(m.En)!;
        Material mat = Fabrica.Lit(m.Color);
        if (m.Forma == Forma.Cubo) Fabrica.PrimSinSombra(Shape.Cube, m.Nombre, padre, mat, m.Pos, m.Giro, m.Tam);
        else if (m.Forma == Forma.Prisma) Fabrica.Prisma(m.Nombre, padre, mat, m.Lados, m.Sombra, m.Pos, m.Giro, m.Tam);
        else Fabrica.CuboEdifRot(m.Nombre, padre, mat, m.Sombra ? ShadowMode.On : ShadowMode.Off, m.Pos, m.Giro, m.Tam);
    }

    void ArmarParedes()
    {
        Material piso = Fabrica.LitTex(Fabrica.TexturaDamero(), new(0.36f, 0.37f, 0.4f), 8.5f);
        piso.Smoothness = 0.3f;
        Fabrica.PrimSinSombra(Shape.Cube, "Piso", Node, piso, new(-2f, 0f, -10f), default, new(34f, 0.16f, 34f));
        Fabrica.Prim(Shape.Cube, "ParedFondo", Node, Chapa(new(0.5f, 0.54f, 0.58f), 30f), new(-2f, 8.25f, 7.4f), default, new(34f, 16.5f, 0.8f));
        Fabrica.Prim(Shape.Cube, "ParedIzq", Node, Chapa(new(0.46f, 0.5f, 0.54f), 30f), new(-14.6f, 8.25f, -10f), default, new(0.8f, 16.5f, 34f));
        Fabrica.PrimSinSombra(Shape.Cube, "ParedDer", Node, Chapa(new(0.44f, 0.48f, 0.52f), 30f), new(10.6f, 8.25f, -10f), default, new(0.8f, 16.5f, 34f));
    }

    /// <summary>Corrugated sheet.</summary>
    static Material Chapa(Color tinte, float tilX)
    {
        Material mat = Fabrica.LitTex(Fabrica.TexturaDamero(), tinte, 1f);
        mat.SetTextureScale("_BaseMap", new(tilX, 0.5f));
        mat.Smoothness = 0.35f;
        return mat;
    }

    /// <summary>Everything that shines by itself: bulb, tubes, sign, welding arc and sparks.</summary>
    void ArmarBrillos()
    {
        Fabrica.Bola("Bombilla", Node, Fabrica.Emisivo(new(1f, 0.85f, 0.6f), new(1f, 0.75f, 0.45f), 3f), false, 6, 4, new(-6f, 13.45f, 1f), default, new(0.6f));
        Material tubo = Fabrica.Emisivo(new(0.9f, 0.94f, 1f), new(0.75f, 0.85f, 1f), 2.6f);
        for (int i = 0; i < 2; i++)
            Fabrica.CuboEdifSinSombra("Tubo" + i, Node, tubo, new(-9.5f, 15.6f, i == 0 ? -3.5f : 4.5f), default, new(6.5f, 0.22f, 0.5f));

        neonFondo = Fabrica.CuboEdifSinSombra("NeonFondo", Node, Fabrica.Lit(NEGRO), new(-8.5f, 13.3f, 6.85f), default, new(10.6f, 2.8f, 0.25f));
        matNeon = new Material(Fabrica.Emisivo(new(1f, 0.45f, 0.55f), NEON, NEON_INT));
        neonMF = new Node("NeonTALLER", Node, new(-13.3f, 12.4f, 6.55f)).Add<MeshDrawer>().With(null, matNeon, ShadowMode.Off);

        arco = Fabrica.Bola("Arco", Node, Fabrica.Emisivo(new(0.85f, 0.92f, 1f), new(0.6f, 0.8f, 1f), 4.5f), false, 5, 3, PUNTA_SOLDADOR, default, Vector3.Zero);
        Material chispa = Fabrica.Emisivo(new(1f, 0.7f, 0.3f), new(1f, 0.55f, 0.15f), 3.5f);
        for (int i = 0; i < CHISPAS; i++)
        {
            chispas[i] = Fabrica.CuboEdifSinSombra("Chispa" + i, Node, chispa, PUNTA_SOLDADOR, default, new(0.15f));
            chispas[i].LocalScale = Vector3.Zero;
        }
    }

    void ArmarLuces()
    {
        Light Luz(string nombre, LightKind clase, Vector3 pos, Vector3 giro, Color color, float fuerza, float alcance, float abre = 0f, float adentro = 0f)
        {
            var l = new Node(nombre, Node, pos) { LocalEuler = giro }.Add<Light>();
            (l.Kind, l.Color, l.Intensity, l.Range, l.OuterAngle, l.InnerAngle) = (clase, color, fuerza, alcance, abre, adentro);
            return l;
        }
        Light taller = Luz("FocoTaller", LightKind.Spot, new(-6f, 13.2f, 1f), new(90f, 0f, 0f), new(1f, 0.96f, 0.9f), 4.8f, 26f, 82f, 40f);
        (taller.Shadows, taller.ShadowStrength, taller.ShadowBias, taller.ShadowNormalBias) = (true, 0.85f, 0.04f, 0.2f);
        Luz("FocoNeutro", LightKind.Spot, new(0f, 8f, -9f), new(12.5f, 0f, 0f), Color.White, 4.6f, 30f, 68f, 34f);
        Luz("FocoRecorte", LightKind.Spot, new(2.6f, 12.5f, 8.5f), new(46f, 197f, 0f), new(0.62f, 0.78f, 1f), 5.5f, 26f, 60f, 22f);
        Luz("LuzTubo0", LightKind.Point, new(-9.5f, 15.2f, -3.5f), default, new(0.8f, 0.88f, 1f), 1.5f, 17f);
        Luz("LuzTubo1", LightKind.Point, new(-9.5f, 15.2f, 4.5f), default, new(0.8f, 0.88f, 1f), 1.5f, 17f);
        Luz("LuzNeon", LightKind.Point, new(-8.5f, 13.3f, 6.2f), default, new(1f, 0.34f, 0.48f), 3.2f, 11f);
    }
}
