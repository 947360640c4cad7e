namespace Kuvra;

// A steam engine and three wagons: coal, crates, barrels. Scenery, not to be swallowed.
public static partial class GeneradorPueblo
{
    static readonly Color
        TREN_NEGRO = new(0.13f, 0.13f, 0.15f), TREN_GRIS = new(0.22f, 0.22f, 0.25f), TREN_ROJO = new(0.62f, 0.16f, 0.14f),
        TREN_BORDO = new(0.42f, 0.11f, 0.10f), TREN_BRONCE = new(0.92f, 0.74f, 0.30f), TREN_LISTON = new(0.40f, 0.28f, 0.18f);

    static readonly Color[] MADERA_VAGON = [new(0.74f, 0.53f, 0.31f), new(0.64f, 0.46f, 0.29f), new(0.70f, 0.49f, 0.31f)];

    /// <summary>The four cars, engine first. Their wheels are found by the beginning of their names.</summary>
    public static Node[] ArmarConvoy(Node conv)
    {
        var coches = new Node[4];
        for (int i = 0; i < 4; i++) coches[i] = Fabrica.Vacio(i == 0 ? "Loco" : "Vagon" + i, conv, Vector3.Zero);
        ArmarLoco(coches[0]);
        for (int v = 0; v < 3; v++) ArmarVagon(coches[v + 1], v);
        return coches;
    }

    static Node CuboTren(Node coche, string nombre, Material mat, Vector3 pos, Vector3 escala, Vector3 euler = default) =>
        Fabrica.PrimSinSombra(Shape.Cube, nombre, coche, mat, pos, euler, escala);

    /// <summary>The shared prism is 2 tall; here one writes the real length.</summary>
    static Node PrismaTren(Node coche, string nombre, Material mat, int lados, Vector3 pos, Vector3 euler, float ancho, float largo, float fondo) =>
        Fabrica.Prisma(nombre, coche, mat, lados, true, pos, euler, new(ancho, largo / 2f, fondo));

    public static void ArmarLoco(Node coche)
    {
        Material negro = Fabrica.Lit(TREN_NEGRO), rojo = Fabrica.Lit(TREN_ROJO), bordo = Fabrica.Lit(TREN_BORDO);
        Material bronce = Fabrica.Lit(TREN_BRONCE), gris = Fabrica.Lit(TREN_GRIS);
        Vector3 acostado = new(90f, 0f, 0f), deCostado = new(0f, 0f, 90f);

        CuboTren(coche, "ChasisL", negro, new(0f, 0.85f, 2.1f), new(2f, 0.35f, 4.6f));
        PrismaTren(coche, "Trompa", bordo, 4, new(0f, 0.55f, 4.55f), new(-55f, 0f, 0f), 1.9f, 1f, 1.2f);
        PrismaTren(coche, "Caldera", rojo, 10, new(0f, 1.75f, 2.6f), acostado, 1.55f, 3.2f, 1.55f);
        PrismaTren(coche, "CalderaTapa", negro, 10, new(0f, 1.75f, 4.25f), acostado, 1.65f, 0.25f, 1.65f);
        for (int i = 0; i < 3; i++)
            PrismaTren(coche, "BandaCaldera", negro, 10, new(0f, 1.75f, 1.6f + 1.1f * i), acostado, 1.62f, 0.14f, 1.62f);
        PrismaTren(coche, "ChimeneaT", negro, 8, new(0f, 2.9f, 3.9f), default, 0.45f, 1f, 0.45f);
        PrismaTren(coche, "ChimeneaCorona", negro, 8, new(0f, 3.42f, 3.9f), default, 0.75f, 0.28f, 0.75f);
        Fabrica.Bola("DomoVapor", coche, bordo, true, 8, 4, new(0f, 2.75f, 2.6f), default, new(0.75f, 0.55f, 0.75f));
        Fabrica.Bola("CampanaT", coche, bronce, true, 6, 3, new(0f, 2.7f, 1.9f), default, new(0.4f, 0.45f, 0.4f));
        CuboTren(coche, "CabinaTren", rojo, new(0f, 2.15f, 0.35f), new(2.05f, 1.9f, 1.7f));
        CuboTren(coche, "CabinaTecho", negro, new(0f, 3.2f, 0.35f), new(2.45f, 0.22f, 2.1f));
        Material ventana = Fabrica.Emisivo(new(1f, 0.92f, 0.6f), new(1f, 0.85f, 0.5f), 1.6f);
        for (int i = -1; i <= 1; i += 2) CuboTren(coche, "VentCabina", ventana, new(1.04f * i, 2.45f, 0.35f), new(0.06f, 0.7f, 0.9f));
        CuboTren(coche, "FarolTren", Fabrica.Emisivo(new(1f, 0.95f, 0.7f), new(1f, 0.9f, 0.6f), 2.5f), new(0f, 2.35f, 4.45f), new(0.45f, 0.4f, 0.2f));
        for (int j = -1; j <= 1; j += 2)
        {
            for (int k = 0; k < 3; k++) PrismaTren(coche, "RuedaGiraL", gris, 10, new(1.06f * j, 0.62f, 1.1f + 1.15f * k), deCostado, 1.15f, 0.16f, 1.15f);
            CuboTren(coche, "BielaL", negro, new(1.17f * j, 0.62f, 2.25f), new(0.08f, 0.13f, 2.6f));
        }
        Humo(coche);

        static void Humo(Node coche)
        {
            var humo = Fabrica.Vacio("HumoTren", coche, new(0f, 3.7f, 3.9f)).Add<Particles>();
            humo.Material = Fabrica.MatParticulas();
            humo.ColorA = humo.ColorB = new(0.16f, 0.15f, 0.16f, 0.55f);
            humo.Size = new(0.45f, 0.9f);
            humo.Life = new(1.6f, 2.4f);
            humo.Speed = new(1.2f, 1.8f);
            humo.Max = 40;
            humo.Rate = 14f;
            humo.Shape = EmitterShape.Circle;
            humo.Radius = 0.18f;
            humo.DriftA = humo.DriftB = new(0f, 1.7f, 0f);
            humo.SizeOverLife = new(new Vector2(0f, 0.5f), new Vector2(1f, 1.7f));
            humo.Shadows = ShadowMode.Off;
        }
    }

    public static void ArmarVagon(Node coche, int v)
    {
        Color tinte = MADERA_VAGON[v % 3];
        Material madera = Fabrica.TexIA("madera").Alive() ? Fabrica.LitIA("madera", tinte, 1f, 1f) : Fabrica.Lit(tinte);
        Material negro = Fabrica.Lit(TREN_NEGRO), gris = Fabrica.Lit(TREN_GRIS), liston = Fabrica.Lit(TREN_LISTON);

        CuboTren(coche, "ChasisV", negro, new(0f, 0.85f, 0f), new(2f, 0.3f, 4.2f));
        CuboTren(coche, "PisoV", madera, new(0f, 1.06f, 0f), new(2.2f, 0.15f, 4.4f));
        for (int i = -1; i <= 1; i += 2) CuboTren(coche, "ParedV", madera, new(1.05f * i, 1.65f, 0f), new(0.12f, 1.1f, 4.3f));
        CuboTren(coche, "ParedVF", madera, new(0f, 1.65f, 2.15f), new(2.1f, 1.1f, 0.12f));
        CuboTren(coche, "ParedVB", madera, new(0f, 1.65f, -2.15f), new(2.1f, 1.1f, 0.12f));
        for (int j = 0; j < 4; j++)
            CuboTren(coche, "ListonEsq", liston, new(j % 2 == 0 ? 1.05f : -1.05f, 1.68f, j < 2 ? 2.15f : -2.15f), new(0.18f, 1.25f, 0.18f));
        for (int j = -1; j <= 1; j += 2)
            for (int k = -1; k <= 1; k += 2) CuboTren(coche, "ListonV", liston, new(1.08f * j, 1.62f, 1.05f * k), new(0.08f, 1.05f, 0.16f));

        Carga(coche, v, negro);

        for (int j = -1; j <= 1; j += 2)
            for (int k = 1; k >= -1; k -= 2) Fabrica.Prisma("RuedaGiraV", coche, gris, 8, true, new(1.06f * j, 0.5f, 1.35f * k), new(0f, 0f, 90f), new(0.72f, 0.14f, 0.72f));
        CuboTren(coche, "Enganche", negro, new(0f, 0.8f, 2.55f), new(0.16f, 0.16f, 0.85f));
        CuboTren(coche, "EngancheTope", gris, new(0f, 0.8f, 2.2f), new(0.4f, 0.3f, 0.12f));
    }

    static void Carga(Node coche, int v, Material negro)
    {
        switch (v)
        {
            case 0:
                for (int n = 0; n < 5; n++)
                    CuboTren(coche, "Carbon", negro, new((37 * n % 5 - 2) * 0.32f, 2.05f + 0.16f * (n % 2), (53 * n % 7 - 3) * 0.45f),
                        new(0.5f + 0.12f * (n % 3)), new(31f * n, 57f * n, 0f));
                break;
            case 1:
                Material caja = Fabrica.Lit(new(0.82f, 0.66f, 0.42f));
                for (int b = 0; b < 3; b++)
                    CuboTren(coche, "CajaCarga", caja, new(0.6f * (b - 1), 2f, b % 2 == 0 ? 0.7f : -0.6f), new(0.68f + 0.1f * (b % 2)), new(0f, 25f * b, 0f));
                break;
            default:
                Material barril = Fabrica.Lit(new(0.55f, 0.38f, 0.24f));
                for (int j = -1; j <= 1; j++)
                    Fabrica.Prisma("BarrilCarga", coche, barril, 8, true, new(0.62f * j, 2f, j % 2 == 0 ? 0.65f : -0.6f), default, new(0.6f, 0.8f, 0.6f));
                break;
        }
    }
}
