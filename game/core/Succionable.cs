namespace Kuvra;

/// <summary>
/// Everything that a storm can swallow: what it is, how big, and the spiral that ends it. Costs nothing while it just
/// stands there: the component is switched on only to tremble or to fly.
/// </summary>
public sealed class Succionable : Behaviour
{
    const float RADIO_FINAL = 0.35f;          // metres from the storm at the end of the spiral
    const float TEMBLOR = 0.3f;               // seconds
    const float PAUSA_DING = 0.05f;           // seconds between two rings of small prey

    public string tipo = "Cosa";
    public int clase = 1;                     // size 1 to 6
    public int puntos = 10;
    public bool absorbido;                    // its spiral has started
    public bool esMovil;                      // moves by itself

    /// <summary>The storm whose spiral holds it, and where it stood before.</summary>
    public Node? tornado;
    public Vector3 lugar;

    public Vector3 escalaInicial;
    bool escalaGuardada;

    float t, dur, angulo, velAngular, radioIni, altura;
    Tornado? tornComp;                        // only when the player's storm took it
    int idxBicho = -1;                        // shape of the shell that it leaves on that storm
    float temblorRestante, crujidoHasta;

    /// <summary>All that stand, in the order in which they came.</summary>
    public static readonly List<Succionable> Todos = [];
    static readonly List<Behaviour> bufMB = [];
    static float ultimoEnganche;

    protected override void Wake()
    {
        Todos.Add(this);
        Enabled = false;
    }

    protected override void OnDestroy() => Todos.Remove(this);

    /// <summary>Once, before anything bends it out of shape.</summary>
    public void GuardarEscala()
    {
        if (escalaGuardada) return;
        escalaInicial = Node.LocalScale;
        escalaGuardada = true;
    }

    /// <summary>The town's golden loot. It stands still, but no wind shoves it, nobody throws it and nothing grows back in its place.</summary>
    public bool EsBotin => tipo == "Botin";

    /// <summary>An ordinary thing that stands in the town: it neither walks nor is the loot.</summary>
    public bool EsCosaQuieta => !esMovil && !EsBotin;

    bool ConCandado => EsBotin && clase > 5;

    /// <summary>Starts the spiral towards a storm, given by its node. The first caller wins.</summary>
    public void Absorber(Node torn)
    {
        if (absorbido) return;
        if (ConCandado) { Temblar(); return; }

        Enabled = true;
        GuardarEscala();
        absorbido = true;
        tornado = torn;
        lugar = Node.Position;

        Vector3 desde = (lugar - torn.Position).Flat();
        radioIni = MathF.Max(1f, desde.Length());   // right under the storm it would spin on the spot
        angulo = MathF.Atan2(desde.Z, desde.X);
        altura = lugar.Y;
        velAngular = Rng.Range(5f, 8.5f);
        dur = MathF.Max(0.45f, 0.8f - 0.05f * clase);
        tornComp = torn.Get<Tornado>();
        idxBicho = tornComp.Alive() ? Tornado.IndiceBicho(tipo) : -1;

        bufMB.Clear();
        Node.Collect(bufMB);
        foreach (Behaviour otro in bufMB)
            if (otro != this) otro.Enabled = false;

        if (DelJugador(out KuvraMain? m)) Enganchar(m);
    }

    /// <summary>The storm that holds it is the player's in the live match.</summary>
    bool DelJugador([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out KuvraMain? m)
    {
        m = KuvraMain.I;
        return m != null && m.tornado.Alive() && m.tornado.Node == tornado;
    }

    void Enganchar(KuvraMain m)
    {
        if (clase > 3)
        {
            AudioKuvra.Latido(0.6f);
            AudioKuvra.Whoosh(0.5f);
            m.camara.Sacudir(0.15f);
            m.camara.KickFov(2f);
        }
        else if (clase == 3) AudioKuvra.Whoosh(0.4f);
        else if (Clock.Now - ultimoEnganche > PAUSA_DING)
        {
            ultimoEnganche = Clock.Now;
            AudioKuvra.Ding(0.3f, Rng.Range(1.55f, 1.85f));
        }
    }

    /// <summary>Too big for that storm: it only shakes and creaks.</summary>
    public void Temblar()
    {
        GuardarEscala();
        temblorRestante = TEMBLOR;
        Enabled = true;
        if (ConCandado) KuvraMain.I?.AvisoCandado();
        else if (EsBotin) KuvraMain.I?.AvisoBotinGrande();
        if (Clock.Now < crujidoHasta) return;
        crujidoHasta = Clock.Now + Rng.Range(0.9f, 1.4f);
        if (clase > 3) AudioKuvra.Crujido(0.55f, Rng.Range(0.72f, 0.9f));
        else if (clase == 3) AudioKuvra.Crujido(0.35f, Rng.Range(1f, 1.2f));
    }

    public void EmpujarViento(Vector3 delta)
    {
        if (!absorbido && EsCosaQuieta) Node.Position += delta;
    }

    protected override void Step(float dt)
    {
        if (absorbido) Espiral(dt); else Temblor(dt);
    }

    void Temblor(float dt)
    {
        temblorRestante -= dt;
        if (temblorRestante <= 0f)
        {
            Node.LocalScale = escalaInicial;
            Enabled = false;
            return;
        }
        float w = 0.12f * Calc.Sin(42f * Clock.Now);
        Node.LocalScale = escalaInicial * new Vector3(1f + w, 1f - 0.9f * w, 1f + w);
    }

    void Espiral(float dt)
    {
        if (!tornado.Alive()) { Node.Destroy(); return; }   // nobody is left to score it

        t += dt;
        angulo += velAngular * dt;
        float p = t / dur, p2 = p * p;
        float radio = radioIni + MathF.Min(1f, p2) * (RADIO_FINAL - radioIni);
        altura += (12f * p + 7f) * dt;
        Vector3 centro = tornado.Position;
        Node.Position = new(centro.X + Calc.Cos(angulo) * radio, altura, centro.Z + Calc.Sin(angulo) * radio);

        // Swells a little, then shrinks while it stretches upwards.
        float hincha = p < 0.18f ? 1f + 0.16f * Calc.Sin(Calc.PI * p / 0.18f) : 1f;
        float d = MathF.Max(0.02f, (1f - p2) * hincha);
        Node.LocalScale = escalaInicial * new Vector3(d, (1f + 1.1f * p2) * d, d);
        Node.Rotate(220f * dt, 340f * dt, 0f);

        if (p >= 1f) Terminar();
    }

    void Terminar()
    {
        if (clase > 3 && DelJugador(out KuvraMain? m)) m.tornado.Eructar();
        KuvraMain.I?.Tragado(this);
        if (idxBicho >= 0 && tornComp.Alive()) tornComp.SoltarCascaron(idxBicho, Node.Position, escalaInicial.Y);
        Node.Destroy();
    }
}
