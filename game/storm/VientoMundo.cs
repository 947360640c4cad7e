namespace Kuvra;

/// <summary>
/// The town feels the storm: light things lean when it passes and sway in a breeze near the camera, and dust circles its
/// foot. One in every scene; it finds the things of a new town by itself.
/// </summary>
public sealed partial class VientoMundo : Behaviour
{
    // Push of the storm
    const float MULT_RADIO = 2.5f;                        // reach in suction radii
    const float ANG_MAX = 16f, SUAVE = 0.3f;              // degrees; share of the way per visit

    // Breeze
    const float VAIVEN_GRADOS = 1.7f, VAIVEN_VEL = 1.25f;
    const float DIST_VAIVEN = 55f, DIST_VAIVEN_LLENO = 45f;

    const int VISITAS = 8;                                // each thing is looked at every eighth frame
    const int MUCHOS = 30;                                // so many new things mean a new town
    const float ESPERA_MAX = 1.5f;                        // seconds

    struct Planta
    {
        public Succionable Suc;
        public Quaternion RotBase;
        public Vector3 Pos;
        public float Flex, Mece, Fase;
        public float Ang, EjeX, EjeZ;     // degrees about a level axis
        public bool Quieta;               // shows its base rotation
    }

    public static VientoMundo? instancia;

    Planta[] plantas = new Planta[1024];
    int cuantas, cursor;
    Camera? cam;

    int contTodosUlt, contPrevFrame;      // things in the town at the last search, and in the last frame
    bool pendienteEscaneo;
    float tPendiente;

    // ── life ────────────────────────────────────────────────────────────────
    /// <summary>Called once when the program starts: makes the wind in this scene and in every later one.</summary>
    public static void Arrancar()
    {
        Scene.Loaded -= Crear;
        Scene.Loaded += Crear;
        Crear();
    }

    public static void Crear()
    {
        if (!instancia.Alive()) instancia = new Node("VientoMundo").Add<VientoMundo>();
    }

    /// <summary>A town was replaced without a reload: look for its things as soon as they all stand.</summary>
    public static void PedirEscaneo()
    {
        if (!instancia.Alive()) return;
        instancia.pendienteEscaneo = true;
        instancia.tPendiente = Clock.Now;
    }

    protected override void Wake()
    {
        if (instancia.Alive() && instancia != this) Node.Destroy();
        else instancia = this;
    }

    protected override void OnEnable()
    {
        if (instancia != this) return;
        if (!anillo.Alive()) RehacerVisuales();
        PedirEscaneo();
    }

    protected override void OnDestroy() { if (instancia == this) instancia = null; }

    protected override void Step(float dt)
    {
        RevisarPuebloNuevo();
        Tornado? t = KuvraMain.I?.tornado;
        if (!t.Alive() || !t.Node.ActiveInTree) t = null;
        VisualesBase(t, dt);
        Soplar(t is { activo: true } ? t : null);
    }

    // ── which things ────────────────────────────────────────────────────────
    public static bool Flexible(string? tipo, out float flex, out float meceo)
    {
        Especie? e = Especie.De(tipo);
        (flex, meceo) = (e?.cede ?? 0f, e?.mece ?? 0f);
        return flex > 0f;
    }

    void RevisarPuebloNuevo()
    {
        int n = Succionable.Todos.Count;
        if (!pendienteEscaneo && n > contTodosUlt + MUCHOS) PedirEscaneo();
        if (pendienteEscaneo && (n == contPrevFrame || Clock.Now - tPendiente > ESPERA_MAX)) Escanear();
        contPrevFrame = n;
    }

    void Escanear()
    {
        pendienteEscaneo = false;
        DevolverTodo();
        Array.Clear(plantas, 0, cuantas);
        cuantas = cursor = 0;
        cam = null;

        var todos = Succionable.Todos;
        for (int i = 0; i < todos.Count; i++)
        {
            Succionable s = todos[i];
            if (!s.Alive() || s.absorbido || !s.EsCosaQuieta || s.clase > 2) continue;
            if (!Flexible(s.tipo, out float flex, out float mece) || s.Node.Get<GiroSimple>() != null) continue;
            if (cuantas == plantas.Length) Array.Resize(ref plantas, 2 * cuantas);
            Vector3 p = s.Node.Position;
            plantas[cuantas++] = new Planta
            {
                Suc = s, RotBase = s.Node.Rotation, Pos = p, Flex = flex, Mece = mece, EjeX = 1f, Quieta = true,
                Fase = Calc.Repeat(0.73f * p.X + 1.31f * p.Z, Calc.TAU),
            };
        }
        contTodosUlt = todos.Count;
    }

    void DevolverTodo()
    {
        for (int i = 0; i < cuantas; i++)
            if (!plantas[i].Quieta && plantas[i].Suc.Alive()) plantas[i].Suc.Node.Rotation = plantas[i].RotBase;
    }

    // ── lean and sway ───────────────────────────────────────────────────────
    void Soplar(Tornado? t)
    {
        if (cuantas == 0) return;
        if (!cam.Alive()) cam = Camera.Main;
        if (!cam.Alive()) return;

        Vector3 centro = default, ojo = cam.Node.Position;
        float alcance = 0f, fuerza = 1f;
        if (t != null)
        {
            centro = t.Node.Position;
            alcance = MULT_RADIO * t.RadioSuccion;
            fuerza = Calc.Clamp(0.7f + 0.12f * t.nivel, 0.7f, 1.4f) * (t.EnRafaga ? 1.35f : 1f) * (t.ancestral ? 1.25f : 1f);
        }
        float rumbo = 0.9f * Calc.Sin(0.13f * Clock.Now);
        Vector3 ejeBrisa = new(Calc.Cos(rumbo), 0f, Calc.Sin(rumbo));

        for (int visita = cuantas / VISITAS + 1; visita > 0 && cuantas > 0; visita--)
        {
            if (cursor >= cuantas) cursor = 0;
            ref Planta p = ref plantas[cursor];
            if (!p.Suc.Alive() || p.Suc.absorbido)
            {
                p = plantas[--cuantas];
                plantas[cuantas] = default;
                continue;
            }
            cursor++;

            float meta = 0f, dx = p.Pos.X - centro.X, dz = p.Pos.Z - centro.Z, d2 = dx * dx + dz * dz;
            if (d2 > 0.04f && d2 < alcance * alcance)
            {
                float d = MathF.Sqrt(d2), cerca = 1f - d / alcance;
                (p.EjeX, p.EjeZ) = (-dz / d, dx / d);
                meta = fuerza * cerca * cerca * p.Flex * ANG_MAX;
            }
            p.Ang += (meta - p.Ang) * SUAVE;
            Posar(ref p, Brisa(p, Vector3.DistanceSquared(p.Pos, ojo)), ejeBrisa);
        }
    }

    static float Brisa(in Planta p, float lejos2)
    {
        if (p.Mece <= 0f || lejos2 >= DIST_VAIVEN * DIST_VAIVEN) return 0f;
        float cerca = lejos2 <= DIST_VAIVEN_LLENO * DIST_VAIVEN_LLENO ? 1f : (DIST_VAIVEN * DIST_VAIVEN - lejos2) * 0.001f;
        return cerca * p.Mece * Calc.Sin(VAIVEN_VEL * Clock.Now + p.Fase) * VAIVEN_GRADOS;
    }

    static void Posar(ref Planta p, float brisa, Vector3 ejeBrisa)
    {
        bool mece = MathF.Abs(brisa) > 0.01f, inclina = MathF.Abs(p.Ang) > 0.05f;
        if (!mece && !inclina && p.Quieta) return;
        Quaternion q = p.RotBase;
        if (mece) q = Turn.About(ejeBrisa, brisa) * q;
        if (inclina) q = Turn.About(new(p.EjeX, 0f, p.EjeZ), p.Ang) * q;
        p.Suc.Node.Rotation = q;
        p.Quieta = !mece && !inclina;
    }
}
