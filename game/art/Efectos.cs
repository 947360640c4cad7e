namespace Kuvra;

/// <summary>
/// Seven bursts by name, each a few layers of particles. Whoever makes one places and scales it before it goes off.
/// </summary>
static class Efectos
{
    /// <summary>Particles of one kind. Metres, seconds, metres per second.</summary>
    record Capa(int Cuantas, Color[] Colores, Vector2 Tam, Vector2 Vida, Vector2 Vel)
    {
        public EmitterShape Forma = EmitterShape.Sphere;
        /// <summary>
        /// PorSegundo stays 0 in a layer that only bursts; a layer that only streams has Cuantas 0
        /// instead.
        /// </summary>
        public float Radio = 0.2f, Sube, Gravedad, PorSegundo;
        public Vector3 Deriva;
        public Curve Crece = Curve.One;
        public bool Papel;               // hard little slips instead of soft dots
    }

    static readonly Color AMARILLO = new(1f, 0.9f, 0.35f), CREMA = new(1f, 0.97f, 0.78f), VIOLETA = new(0.72f, 0.35f, 1f);
    static readonly Color CELESTE = new(0.55f, 0.85f, 1f);
    static readonly Color[] FIESTA =
    [
        new(1f, 0.35f, 0.45f), new(1f, 0.78f, 0.2f), new(0.35f, 0.85f, 0.5f),
        new(0.3f, 0.7f, 1f), new(0.8f, 0.45f, 1f), new(1f, 0.97f, 0.92f),
    ];

    // Sizes count from the camera's distance: a spark of 20 cm is a pixel there, and a storm's body hides the middle.
    static Capa Destello(Color color) => new(2, [color], Tam: new(21f, 21f), Vida: new(0.55f, 0.55f), Vel: default)
        { Forma = EmitterShape.Point, Crece = new(new(0f, 0.25f), new(0.35f, 1f)) };

    static Capa Chispas(int cuantas, Color color) => new(cuantas, [color], Tam: new(0.9f, 1.6f), Vida: new(0.5f, 0.9f), Vel: new(12f, 20f))
        { Radio = 2f, Gravedad = 0.4f };

    /// <summary>
    /// Static fields are filled in the order of the text, so this table has to stay below the
    /// colours it reads; above them it would take in FIESTA as null.
    /// </summary>
    static readonly (string nombre, Capa[] capas)[] TODOS =
    [
        ("Flash_round_ellow", [Destello(CREMA), Chispas(12, AMARILLO)]),
        ("Flash_star_ellow_purple", [Destello(AMARILLO), Chispas(16, VIOLETA)]),
        ("Sparkle_ellow",
        [
            new(20, [AMARILLO, CREMA], Tam: new(0.5f, 0.9f), Vida: new(0.5f, 0.9f), Vel: new(0.5f, 2f))
                { Radio = 4f, Deriva = new(0f, 2.4f, 0f) },
        ]),
        ("Confetti_blast_multicolor",
        [
            new(60, FIESTA, Tam: new(0.35f, 0.55f), Vida: new(1.5f, 2.2f), Vel: new(6f, 13f))
                { Forma = EmitterShape.Circle, Radio = 1f, Sube = 60f, Gravedad = 0.7f, Papel = true },
        ]),
        ("Confetti_directional_multicolor",
        [
            new(0, FIESTA, Tam: new(0.35f, 0.55f), Vida: new(2.4f, 3.4f), Vel: new(0f, 0.8f))
                { Forma = EmitterShape.Circle, Radio = 6f, Deriva = new(0f, -2.6f, 0f), PorSegundo = 25f, Papel = true },
        ]),
        ("Area_magic_multicolor",
        [
            new(48, [CREMA, AMARILLO], Tam: new(1.8f, 2.4f), Vida: new(0.9f, 0.9f), Vel: new(9f, 9f))   // a ring that widens
                { Forma = EmitterShape.Circle, Radio = 1f },
            new(30, FIESTA, Tam: new(0.5f, 0.9f), Vida: new(0.9f, 1.5f), Vel: new(0f, 1f))
                { Forma = EmitterShape.Circle, Radio = 5f, Deriva = new(0f, 4.5f, 0f) },
        ]),
        ("Water_blast_blue",
        [
            new(40, [CELESTE, new(0.8f, 0.95f, 1f)], Tam: new(0.5f, 1f), Vida: new(0.7f, 1.1f), Vel: new(7f, 14f))
                { Forma = EmitterShape.Circle, Radio = 1f, Sube = 60f, Gravedad = 1f },
            new(1, [new(1f, 1f, 1f, 0.9f)], Tam: new(10f, 10f), Vida: new(0.7f, 0.7f), Vel: default)
                { Forma = EmitterShape.Point, Crece = new(new(0f, 0.4f), new(1f, 1f)) },
        ]),
    ];

    /// <summary>
    /// Made at the first use and then shared. Alive is asked each time, so a material that is gone
    /// is built again instead of being handed out dead.
    /// </summary>
    static Material? papel, bocanada;

    /// <summary>Billows of smoke.</summary>
    public static Material Bocanada => bocanada.Alive() ? bocanada : bocanada = Fabrica.TranspTex(Fabrica.TexturaBocanada(), Color.White);

    /// <summary>Hard little slips instead of soft dots.</summary>
    public static Material Papel => papel.Alive() ? papel : papel = Fabrica.TranspTex(Texture.White, Color.White);

    public static void Registrar()
    {
        foreach (var (nombre, capas) in TODOS)
        {
            string ruta = "VFX/" + nombre;
            // The loop variables and ruta are new on each turn, so each factory keeps its own name
            // and layers although it runs later.
            Assets.Register(ruta, () => new Template(ruta, padre => Armar(nombre, capas, padre)));
        }
    }

    static Node Armar(string nombre, Capa[] capas, Node? padre)
    {
        var raiz = new Node(nombre, padre);
        foreach (Capa c in capas)
        {
            var p = new Node("Capa", raiz).Add<Particles>();
            p.Material = c.Papel ? Papel : Fabrica.MatParticulas();
            // Room for the burst or for all that the stream keeps in the air, whichever is more.
            // The falling confetti has 25 a second and lives up to 3.4 seconds: 85, and 1 to
            // spare, makes 86.
            p.Max = Math.Max(c.Cuantas, (int)(c.PorSegundo * c.Vida.Y) + 1);
            (p.Size, p.Life, p.Speed) = (c.Tam, c.Vida, c.Vel);
            (p.Shape, p.Radius, p.Lift) = (c.Forma, c.Radio, c.Sube);
            (p.Gravity, p.DriftA, p.DriftB) = (c.Gravedad, c.Deriva, c.Deriva);
            p.SizeOverLife = c.Crece;
            p.Flutter = c.Papel;
            p.ScaleWithParents = true;
            // Cargar has to come before the first throw: Lanzar needs the particles, and an empty
            // colour list would divide by zero.
            p.Node.Add<Lanzador>().Cargar(p, c.Colores, c.Cuantas, c.PorSegundo);
        }
        return raiz;
    }

    /// <summary>Throws the particles of a layer, each in the next of its colours.</summary>
    sealed class Lanzador : Behaviour
    {
        Particles? particulas;
        Color[] colores = [];
        int cuantas, siguiente;
        float porSegundo, debe;

        public void Cargar(Particles p, Color[] c, int n, float ritmo) =>
            (particulas, colores, cuantas, porSegundo) = (p, c, n, ritmo);

        protected override void Start() => Lanzar(cuantas);

        protected override void Step(float dt)
        {
            // Fractions of a particle are carried over to the next step. With 25 a second and
            // steps of 1/60 the debt grows to 0.42, 0.83 and 1.25; the third step throws one and
            // keeps 0.25.
            debe += porSegundo * dt;
            Lanzar((int)debe);
            debe -= (int)debe;
        }

        void Lanzar(int n)
        {
            for (; n > 0; n--)
            {
                // Both ends of the colour range get the same value, so a particle has exactly a
                // colour of the list. The counter goes on between calls, which lets a slow stream
                // pass through the whole list too.
                particulas!.ColorA = particulas.ColorB = colores[siguiente++ % colores.Length];
                // One at a time, because the colour has to change between two particles.
                particulas.Emit(1);
            }
        }
    }
}
