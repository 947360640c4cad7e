namespace Kuvra;

/// <summary>
/// The dressing of the sky, on rings round the town: clouds, towers, mist, floating cubes and the storm that lightens
/// between them. None of it bends with the ground, or it would sink behind the houses.
/// </summary>
public static partial class GeneradorPueblo
{
    /// <summary>The near clouds of this town, in order of creation: lightning starts there.</summary>
    public static readonly List<Node> nubesVivas = [];
    static Material? matNube;
    static readonly Dictionary<string, Mesh> cacheNubes = [];

    /// <summary>Carries a piece of the sky round the town.</summary>
    public sealed class NubeOrbita : Behaviour
    {
        /// <summary>Degrees per second; negative runs the other way.</summary>
        public float vel = 0.1f;

        protected override void Step(float dt)
        {
            if (dt <= 0f) return;
            Quaternion giro = Turn.Yaw(vel * dt);
            Node.Position = giro.Apply(Node.Position);
            Node.Rotation = Quaternion.Normalize(giro * Node.Rotation);
        }
    }

    static Vector3 EnRondaDelCielo(float r, float grados, float y) =>
        new(r * Calc.Cos(grados * Calc.RAD), y, r * Calc.Sin(grados * Calc.RAD));
    static float SignoAlAzar(float x) => Rng.Unit() < 0.5f ? x : -x;
    static void PonerEnOrbita(Node n, float desde, float hasta) => n.Add<NubeOrbita>().vel = SignoAlAzar(Rng.Range(desde, hasta));

    static void CuerpoNube(string nombre, Node padre, Mesh malla, ShadowMode sombra)
    {
        MeshDrawer d = Fabrica.Vacio(nombre, padre, Vector3.Zero).Add<MeshDrawer>().With(malla, MatNube(), sombra);
        d.Bend = 0f;
    }

    /// <summary>Once a town. Every draw below is part of what a seed yields.</summary>
    public static void ConstruirNubes(Node mundo)
    {
        nubesVivas.Clear();
        matNube = null;
        float tormenta = KuvraMain.TormentaActual;
        int hq = HorizonteHash();
        Rng.Range(1.1f, 1.9f);   // nobody wants it, but all later draws come after it

        NubesCercanas(mundo, tormenta);
        NubesLejanas(mundo, tormenta);
        TorresDeNubes(mundo, hq);
        MarDeBruma(mundo, hq);
        Motitas(mundo);
        mundo.GetOrAdd<TormentaCielo>().Inicializar(nubesVivas, tormenta);
        Condores(mundo);
    }

    static void NubesCercanas(Node mundo, float tormenta)
    {
        for (int i = 0; i < 36; i++)
        {
            float corre = Rng.Range(-4f, 4f), r = Rng.Range(340f, 430f);
            Vector3 pos = EnRondaDelCielo(r, 10f * i + corre, Rng.Range(30f, 46f));
            Node n = CrearNube(mundo, i % 12, pos, tormenta, lejania: Rng.Range(0.15f, 0.4f));
            n.LocalScale = new(Rng.Range(2.4f, 3.4f));
            n.LocalRotation = Turn.Yaw(Rng.Range(0f, 360f));
            PonerEnOrbita(n, 0.1f, 0.2f);
            nubesVivas.Add(n);
        }
    }

    static void NubesLejanas(Node mundo, float tormenta)
    {
        for (int i = 0; i < 16; i++)
        {
            float corre = Rng.Range(-8f, 8f), r = Rng.Range(480f, 560f);
            Vector3 pos = EnRondaDelCielo(r, 22.5f * i + corre, Rng.Range(34f, 52f));
            Node n = CrearNube(mundo, i % 8 + 12, pos, tormenta, lejania: Rng.Range(0.65f, 0.9f));
            n.LocalScale = new(Rng.Range(3f, 4.2f));
            n.LocalRotation = Turn.Yaw(Rng.Range(0f, 360f));
            PonerEnOrbita(n, 0.05f, 0.1f);
        }
    }

    static void TorresDeNubes(Node mundo, int hq)
    {
        for (int k = 0; k < 5; k++)
        {
            int torre = k;
            float corre = Rng.Range(-18f, 18f), r = Rng.Range(360f, 440f);
            Node n = Fabrica.Vacio("NubeTorre", mundo, EnRondaDelCielo(r, 72f * k + corre, Rng.Range(24f, 38f)));
            n.LocalRotation = Turn.Yaw(Rng.Range(0f, 360f));
            CuerpoNube("CuerpoTorre", n, MallaNube($"nubetorre_{k}_{hq}", () => ArmarNubeTorre(torre, hq)), ShadowMode.Off);
            PonerEnOrbita(n, 0.03f, 0.06f);
        }
    }

    static void MarDeBruma(Node mundo, int hq)
    {
        for (int i = 0; i < 8; i++)
        {
            int banco = i + 40;
            float corre = Rng.Range(-15f, 15f), r = Rng.Range(430f, 520f);
            Node n = Fabrica.Vacio("MarBruma", mundo, EnRondaDelCielo(r, 45f * i + corre, Rng.Range(2f, 8f)));
            n.LocalRotation = Turn.Yaw(Rng.Range(0f, 360f));
            n.LocalScale = new(3.5f, 2.2f, 3.5f);
            CuerpoNube("LomoBruma", n, MallaNube($"marbruma_{i}_{hq}", () => ArmarEstrato(banco, 0f, hq)), ShadowMode.Off);
        }
    }

    static void Motitas(Node mundo)
    {
        for (int i = 0; i < 34; i++)
        {
            float a = Rng.Range(0f, Calc.TAU), r = Rng.Range(250f, 400f);
            Node n = Fabrica.Vacio("Motita", mundo, new(r * Calc.Cos(a), Rng.Range(45f, 110f), r * Calc.Sin(a)));
            float lado = Rng.Range(0.7f, 1.5f);
            Node cubo = Fabrica.PrimSinSombra(Shape.Cube, "MotitaCubo", n, MatNube(), Vector3.Zero, new(45f, 45f, 0f), new(lado));
            cubo.Get<MeshDrawer>()!.Bend = 0f;
            PonerEnOrbita(n, 0.15f, 0.3f);
        }
    }

    static void Condores(Node mundo)
    {
        Node vivo = Fabrica.Vacio("CieloVivo", mundo, Vector3.Zero);
        CondorNPC.Crear(vivo, 0);
        CondorNPC.Crear(vivo, 1);
        var aves = new List<Drawer>();
        vivo.CollectTree(aves);
        foreach (Drawer d in aves) d.Bend = 0f;
    }

    /// <summary>One cloud at the origin of the world, to be looked at.</summary>
    public static Node NubeParaFoto(Node padre, int i, float tormenta) => CrearNube(padre, i, Vector3.Zero, tormenta, 0f);

    /// <summary>A cloud at a place in the world. Nearness and storm choose among a few meshes.</summary>
    public static Node CrearNube(Node? padre, int i, Vector3 pos, float tormenta, float lejania)
    {
        Node n = Fabrica.Vacio("Nube", padre, Vector3.Zero);
        n.Position = pos;
        n.Rotation = Turn.Yaw(Rng.Range(0f, 360f));
        int pasoT = Calc.Round(3f * Calc.Clamp01(tormenta)), pasoL = Calc.Round(3f * Calc.Clamp01(lejania)), hq = HorizonteHash();
        Mesh malla = MallaNube($"nube_{i}_{pasoT}_{pasoL}_{hq}", () => ArmarNube(i, pasoT / 3f, pasoL / 3f, hq));
        CuerpoNube("CuerpoNube", n, malla, ShadowMode.On);
        return n;
    }

    public static Mesh MallaNube(string clave, Func<Mesh> armar)
    {
        if (cacheNubes.TryGetValue(clave, out var malla) && malla.Alive()) return malla;
        malla = armar();
        malla.Name = "Nube_" + clave;
        return cacheNubes[clave] = malla;
    }

    /// <summary>Shared by the whole sky and tinted a little with its horizon.</summary>
    public static Material MatNube()
    {
        if (matNube.Alive()) return matNube;
        Material? semilla = Assets.Load<Material>("MatsBase/base_nube");
        Shader? sombreador = semilla?.Shader ?? Shader.Find("Kuvra/NubeVC");
        if (sombreador == null) return MatVC();
        matNube = semilla != null ? new(semilla) : new(sombreador);
        Color h = HorizonteDelCielo() ?? Color.White;
        matNube.SetColor("_Tint", new(Tinte(h.R), Tinte(h.G), Tinte(h.B), Tinte(h.A)));
        return matNube;

        static float Tinte(float canal) => 1f - 0.165f * (1f - canal);
    }

    static Color? HorizonteDelCielo() =>
        Ambience.SkyMaterial.Alive() && Ambience.SkyMaterial.Has("_Horizonte") ? Ambience.SkyMaterial.GetColor("_Horizonte") : null;

    /// <summary>The horizon in twelve bits: part of the key of every cloud mesh.</summary>
    public static int HorizonteHash()
    {
        Color h = HorizonteDelCielo() ?? new(1f, 0.87f, 0.76f);
        return Calc.Round(Calc.Clamp01(h.R) * 15f) * 256 + Calc.Round(Calc.Clamp01(h.G) * 15f) * 16 + Calc.Round(Calc.Clamp01(h.B) * 15f);
    }

    public static Color HorizonteDeHash(int hq) => new(hq / 256 % 16 / 15f, hq / 16 % 16 / 15f, hq % 16 / 15f);
}
