namespace Kuvra;

/// <summary>Sends one plane after the other across the sky.</summary>
public sealed class AvionSpawner : Behaviour
{
    float espera = 12f;                 // seconds until the next one
    Node? actual;
    bool habia;

    protected override void Step(float dt)
    {
        if (actual.Alive()) { habia = true; return; }
        if (habia)
        {
            habia = false;
            espera = Rng.Range(20f, 40f);
            return;
        }
        espera -= dt;
        if (espera <= 0f) actual = AvionNPC.Crear(Node);
    }
}

/// <summary>A small airliner with its trail; a grown storm can take it out of the air.</summary>
public sealed class AvionNPC : Behaviour
{
    static readonly Color BLANCO = new(0.95f, 0.95f, 0.97f), GRIS = new(0.45f, 0.47f, 0.52f), ROJO = new(0.85f, 0.3f, 0.28f);

    static readonly (string nombre, Color color, Vector3 pos, Vector3 escala)[] PARTES =
    [
        //                             x      y       z           width  height length
        ("Fuselaje",      BLANCO, new( 0f,    0f,     0f),   new( 1.1f,  1.1f,  7f)),
        ("Morro",         GRIS,   new( 0f,    0f,     3.9f), new( 0.8f,  0.8f,  1f)),
        ("Ala",           BLANCO, new( 0f,   -0.1f,   0.4f), new(10f,    0.24f, 1.8f)),
        ("Estabilizador", BLANCO, new( 0f,    0.1f,  -3.1f), new( 3.6f,  0.2f,  0.9f)),
        ("Deriva",        ROJO,   new( 0f,    0.85f, -3f),   new( 0.22f, 1.6f,  1.4f)),
        ("Motor",         GRIS,   new( 2.6f, -0.45f,  0.7f), new( 0.7f,  0.7f,  1.6f)),
        ("Motor",         GRIS,   new(-2.6f, -0.45f,  0.7f), new( 0.7f,  0.7f,  1.6f)),
    ];

    Vector3 dir;
    float vel, limite;                  // metres per second; metres from the origin where it is gone

    public static Node Crear(Node? padre)
    {
        float m = GeneradorPueblo.MITAD, a = Rng.Below1() * Calc.TAU, cos = Calc.Cos(a), sen = Calc.Sin(a);
        Vector3 dir = new(cos, 0f, sen), lado = new(sen, 0f, -cos);
        Vector3 pos = lado * Rng.Range(-0.45f * m, 0.45f * m) - dir * (m + 70f);
        var avion = new Node("Avion", padre, pos with { Y = Rng.Range(28f, 38f) })
        {
            LocalRotation = Turn.Look(dir) * Turn.Euler(-2.5f, 0f, 9f),   // nose up a little, in a light bank
        };
        foreach (var (nombre, color, donde, escala) in PARTES)
            Fabrica.PrimSinSombra(Shape.Cube, nombre, avion, Fabrica.Lit(color), donde, Vector3.Zero, escala);
        Estela(avion);

        var vuelo = avion.Add<AvionNPC>();
        (vuelo.dir, vuelo.vel, vuelo.limite) = (dir, Rng.Range(12f, 16f), m + 95f);
        avion.Tragable("Avion");
        return avion;
    }

    static void Estela(Node avion)
    {
        var p = new Node("Estela", avion, new(0f, 0f, -3.6f)).Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        p.ColorA = p.ColorB = Color.White.WithAlpha(0.5f);
        p.Size = new(0.9f, 1.6f);
        p.Life = new(2.2f, 3.2f);
        p.Speed = new(0f, 0.3f);
        p.Max = 45;
        p.Rate = 16f;
        p.Shape = EmitterShape.Sphere;
        p.Radius = 0.25f;
        p.SizeOverLife = new(new(0f, 1.6f), new(0.25f, 2.6f), new(1f, 4.5f));   // spreads, or the trail is a row of dots
    }

    protected override void Step(float dt)
    {
        Vector3 pos = Node.Position + dir * (vel * dt);
        Node.Position = pos;
        if (pos.X * pos.X + pos.Z * pos.Z > limite * limite) Node.Destroy();
    }
}
