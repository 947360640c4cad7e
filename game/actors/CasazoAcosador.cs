namespace Kuvra;

/// <summary>
/// A house that comes down in a high arc, with its mark on the ground. Kept and fired again and again by the stalker and
/// by the big bosses.
/// </summary>
public sealed class CasazoAcosador : Behaviour
{
    public const float ALTURA_ARCO = 14f;           // above the straight line
    const float TAM = 1.7f, EMPUJE = 16f;           // scale of the model; metres per second
    const float CAE_DESDE = 0.8f, SILBA = 0.55f;    // share of the flight

    static readonly AnilloSuelo.Forma SOMBRA = new(0.25f, 1.9f, 24, new(0.08f, 0.04f, 0.03f, 0.45f));

    /// <summary>In the air.</summary>
    public bool activo;

    Vector3 origen, destino;
    float t, dur, dmg;                              // seconds, seconds, strength
    bool silbo;
    CasaMunicion.Modelo modelo;
    TrailDrawer estela = null!;
    Node marca = null!;                             // ring and shadow where it will land
    AnilloSuelo anillo = null!;

    public static CasazoAcosador Crear(AnilloSuelo.Forma anillo)
    {
        var c = new Node("CasazoAcosador").Add<CasazoAcosador>();
        c.modelo.Mostrar(c.Node, "Casa");
        c.estela = Estela(c.Node, new(0.75f, 0.85f, 0.6f, 0.7f));
        c.estela.Emitting = false;

        c.marca = new Node("SombraCasazo", null, AnilloSuelo.Bajo(Vector3.Zero));
        c.anillo = AnilloSuelo.Crear("Anillo", c.marca, anillo);
        AnilloSuelo.Crear("Disco", c.marca, SOMBRA);
        c.Apagar();
        return c;
    }

    /// <summary>The trail of a flying house.</summary>
    public static TrailDrawer Estela(Node casa, Color color) =>
        EstelaProyectil.Poner(casa, ancho: 1.1f, anchoFinal: 0.1f, dura: 0.5f, color, color.WithAlpha(0f));

    public void Disparar(Vector3 origen, Vector3 destino, float dur, float dmg, string tipo)
    {
        (this.origen, this.destino, this.dmg) = (origen, destino, dmg);
        this.dur = MathF.Max(0.5f, dur);
        t = 0f;
        silbo = false;
        activo = true;
        modelo.Mostrar(Node, tipo);
        Node.Position = origen;
        Node.LocalScale = new(TAM);
        Node.Active = true;
        estela.Clear();
        estela.Emitting = true;
        marca.Position = AnilloSuelo.Bajo(destino);
        marca.LocalScale = new(1.4f);
        marca.Active = true;
    }

    public void Apagar()
    {
        activo = false;
        estela.Emitting = false;
        marca.Active = false;
        Node.Active = false;
    }

    protected override void OnDestroy() => marca?.Destroy();

    protected override void Step(float dt)
    {
        if (!activo) return;
        if (KuvraMain.I is not { JuegoActivo: true, victoria: false, derrota: false } m) { Apagar(); return; }

        t += dt;
        float b = Calc.Clamp01(t / dur);
        Vector3 pos = Calc.Lerp(origen, destino, b);
        pos.Y = 4f * ALTURA_ARCO * b * (1f - b) + Calc.Lerp(origen.Y, 0.8f, b);
        Node.Position = pos;
        Node.Rotate(320f * dt, 240f * dt, 0f);
        Avisar(b, dt);

        if (m.tornado.Alive())
        {
            float h = Calc.FlatDistance(m.tornado.Node.Position, pos), s = m.tornado.escalaActual;
            bool enElAire = b >= CAE_DESDE && pos.Y < 4.5f * s && h < 1.5f * s + 1.3f;
            if (enElAire || (b >= 1f && h < 1.8f * s + 2f)) { Impactar(m, pos, golpe: true); return; }
        }
        if (b >= 1f) Impactar(m, pos, golpe: false);
    }

    /// <summary>The mark shrinks and blinks faster and faster; half way down it whistles.</summary>
    void Avisar(float b, float dt)
    {
        marca.LocalScale = new(1.4f - 0.4f * b);
        marca.Rotate(0f, 120f * dt, 0f);
        anillo.Atenuar(0.55f + 0.45f * MathF.Abs(Calc.Sin((6f + 14f * b) * Clock.Now)));
        if (silbo || b <= SILBA) return;
        silbo = true;
        AudioKuvra.CasaCae();
    }

    void Impactar(KuvraMain m, Vector3 pos, bool golpe)
    {
        if (!golpe) pos.Y = 0.6f;
        m.ExplotarPublico(pos, new(0.9f, 0.8f, 0.62f), golpe ? 50 : 32);
        m.ExplotarPublico(pos, new(0.78f, 0.3f, 0.22f), 20);
        if (golpe)
        {
            VfxKuvra.Soltar("Flash_round_ellow", pos, 1.6f, 3f);
            Vector3 rumbo = (destino - origen).Flat();
            rumbo = rumbo.Length() < 0.1f ? Vector3.UnitZ : rumbo.Unit();
            if (m.GolpeDeCasazo(pos + 2f * Vector3.UnitY, dmg, EMPUJE * rumbo)) { Apagar(); return; }
        }

        // It breaks up: on the ground, or on a storm that did not feel it.
        AudioKuvra.Crujido(0.7f, 0.6f);
        AudioKuvra.Puaj(0.3f, 0.8f);
        m.EscombrosPublico(6, pos + 0.8f * Vector3.UnitY);
        if (m.tornado.Alive() && Vector3.DistanceSquared(m.tornado.Node.Position, pos) < 20f * 20f) m.camara.Sacudir(0.35f);
        if (PamperoAcosador.I.Alive()) PamperoAcosador.I.SoltarPedazon(m, pos, golpe);
        Apagar();
    }
}
