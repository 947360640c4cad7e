namespace Kuvra;

/// <summary>A townsperson on foot: strolls, runs from storms, can be thrown through the air.</summary>
public sealed class PersonaNPC : Behaviour
{
    // Walking, metres and seconds
    const float PASEO = 1.3f, CARRERA = 5.2f;
    const float CUERPO = 0.35f;                     // radius that keeps clear of walls

    // Panic
    const float MIEDO = 11f, MIEDO_POR_ESCALA = 4f; // grows with the player's storm
    const float CHANCE_GRITO = 0.15f;               // each frame, once the last scream is over

    // Being thrown
    const float GRAVEDAD = 22f;
    static readonly Vector3 VOLTERETA = new(420f, 160f, 0f);   // degrees a second

    /// <summary>Everybody who is out on the streets.</summary>
    public static readonly List<PersonaNPC> Todas = [];

    public Vector3 dir;                 // level
    public float timerDir;              // seconds until another way is taken
    public float velocidad = PASEO;
    public bool panico;
    public float gritoCooldown;
    public float faseHop;               // radians
    public bool volando;
    public Vector3 velVuelo;
    public float tumbadoRestante;       // seconds left on the ground
    bool enElAgua;                      // he was blown there: nobody walks into it
    Vector3 orilla;                     // where he stood last on dry land
    public Vector3 escalaBase = Vector3.One;
    public bool escalaAnimada;

    protected override void OnEnable()
    {
        if (!Todas.Contains(this)) Todas.Add(this);
    }

    protected override void OnDisable() => Todas.Remove(this);

    protected override void Start()
    {
        CambiarDir();
        faseHop = Rng.Unit() * 10f;
        escalaBase = Node.LocalScale;
    }

    public void CambiarDir()
    {
        float a = Rng.Unit() * Calc.TAU;
        dir = new(MathF.Cos(a), 0f, MathF.Sin(a));
        timerDir = Rng.Range(2f, 5f);
    }

    /// <summary>Throws the person. Whoever flies already keeps flying.</summary>
    public void SalirVolando(Vector3 vel)
    {
        if (volando) return;
        velVuelo = vel;
        volando = true;
        AudioKuvra.Grito(0.5f);
    }

    protected override void Step(float dt)
    {
        if (volando) { Volar(dt); return; }
        if (tumbadoRestante > 0f) { Yacer(dt); return; }
        if (KuvraMain.I is not { } main || !main.tornado.Alive()) return;

        Vector3 pos = Node.Position;
        enElAgua = GeneradorPueblo.EsAguaEnMundo(pos.X, pos.Z);
        if (!enElAgua) orilla = pos;
        Decidir(main, main.tornado, pos, dt);
        Caminar(pos, dt);
    }

    void Volar(float dt)
    {
        velVuelo.Y -= GRAVEDAD * dt;
        Vector3 pos = Node.Position + velVuelo * dt;
        Node.Rotate(VOLTERETA * dt);
        if (velVuelo.Y <= 0f && pos.Y <= Andar.Suelo(pos))
        {
            pos = Andar.Pisar(pos);
            volando = false;
            tumbadoRestante = Rng.Range(1.2f, 2.2f);
            Node.Rotation = Turn.Euler(90f, Rng.Unit() * 360f, 0f);
        }
        Node.Position = pos;
    }

    void Yacer(float dt)
    {
        tumbadoRestante -= dt;
        if (tumbadoRestante <= 0f) Node.Rotation = Quaternion.Identity;
    }

    /// <summary>Away from the nearest storm when it is too near, else on with the stroll.</summary>
    void Decidir(KuvraMain main, Tornado tornado, Vector3 pos, float dt)
    {
        Vector3 amenaza = tornado.Node.Position;
        float d2 = Calc.FlatDistanceSquared(pos, amenaza);
        if (main.rival.Alive())
        {
            Vector3 rival = main.rival.Node.Position;
            float suya = Calc.FlatDistanceSquared(pos, rival);
            if (suya < d2) (amenaza, d2) = (rival, suya);
        }
        float miedo = MIEDO_POR_ESCALA * tornado.escalaActual + MIEDO;
        panico = d2 < miedo * miedo && main.JuegoActivo;

        if (panico)
        {
            dir = (pos - amenaza).Flat().Unit();
            velocidad = CARRERA;
            gritoCooldown -= dt;
            if (gritoCooldown <= 0f && Rng.Chance(CHANCE_GRITO))
            {
                AudioKuvra.Grito(0.35f);
                gritoCooldown = Rng.Range(2.5f, 5f);
            }
        }
        else
        {
            velocidad = PASEO;
            timerDir -= dt;
            if (timerDir <= 0f) CambiarDir();
            if (enElAgua) dir = (orilla - pos).Flat().Unit();
        }
    }

    void Caminar(Vector3 pos, float dt)
    {
        Vector3 quiere = Andar.Dentro(pos + dir * (velocidad * dt));
        Vector3 puede = enElAgua ? quiere : GeneradorPueblo.ResolverBloqueoPeaton(quiere, CUERPO);   // a pond is a wall, too
        if (!enElAgua && GeneradorPueblo.EsAguaEnMundo(puede.X, puede.Z))
        {
            dir = -dir;
            return;
        }

        float salto = 0f;
        if (panico)
        {
            faseHop += 16f * dt;
            salto = MathF.Abs(MathF.Sin(faseHop));
        }
        else
        {
            if (Vector3.DistanceSquared(puede, quiere) > 0.0004f) timerDir -= 6f * dt;   // a wall: turn sooner
            faseHop += 5f * dt;
        }
        Node.Position = Andar.Pisar(puede, 0.28f * salto);
        Estirar(salto);

        if (dir.LengthSquared() <= 0.01f) return;
        Quaternion mira = Turn.Look(dir) * Turn.Euler(panico ? 14f : 0f, 0f, MathF.Sin(faseHop) * (panico ? 7f : 4f));
        Node.Rotation = Turn.Slerp(Node.Rotation, mira, 8f * dt);
    }

    void Estirar(float salto)
    {
        if (panico)
        {
            float ancho = 1.06f - 0.12f * salto;
            Node.LocalScale = escalaBase * new Vector3(ancho, 0.9f + 0.28f * salto, ancho);
            escalaAnimada = true;
        }
        else if (escalaAnimada)
        {
            Node.LocalScale = escalaBase;
            escalaAnimada = false;
        }
    }
}
