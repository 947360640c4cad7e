namespace Kuvra;

/// <summary>A battery's shell: a high arc, a ring on the ground for the last second, a blast.</summary>
public sealed class ObusProyectil : Behaviour
{
    const float RADIO = 7f;                         // metres of the blast on the ground
    const float DANIO = 12f;                        // strength that a blast costs in all
    const float GRAVEDAD = 22f;                     // metres per second squared
    const float AVISO = 1f;                         // seconds before it lands

    /// <summary>Those in the air.</summary>
    public static readonly List<ObusProyectil> Todos = [];

    static readonly AnilloSuelo.Forma MARCA = new(0.84f * RADIO, RADIO, 30, new(1f, 0.18f, 0.12f, 0.6f), Alarma: true);
    static Material? matObus;

    Vector3 vel;
    float tRestante;                                // seconds to the planned landing
    Node marca = null!;

    protected override void OnEnable() => Todos.Add(this);
    protected override void OnDisable() => Todos.Remove(this);
    protected override void OnDestroy() => marca?.Destroy();

    public static float TiempoDeVuelo(float dist) => Calc.Clamp(1.25f + 0.035f * dist, 1.5f, 3.2f);

    public static void LimpiarTodos()
    {
        for (int i = Todos.Count - 1; i >= 0; i--) Todos[i].Node.DestroyNow();
        Todos.Clear();
    }

    public static void Disparar(Vector3 origen, Vector3 objetivo, float tVuelo)
    {
        if (!matObus.Alive()) matObus = Fabrica.Emisivo(new(1f, 0.55f, 0.15f), new(1f, 0.4f, 0.08f), 3.5f);
        var n = new Node("Obus", null, origen);
        Fabrica.Bola("Cabeza", n, matObus, sombra: false, seg: 5, anillos: 3, Vector3.Zero, Vector3.Zero, new(0.5f));
        EstelaProyectil.Poner(n, ancho: 0.45f, anchoFinal: 0.05f, dura: 0.7f, new(1f, 0.7f, 0.3f, 0.85f), new(1f, 0.4f, 0.2f, 0f));

        var obus = n.Add<ObusProyectil>();
        obus.vel = (objetivo - origen) / tVuelo + new Vector3(0f, GRAVEDAD * tVuelo / 2f, 0f);   // lands there, then
        obus.tRestante = tVuelo;
        obus.marca = AnilloSuelo.Oculto("MarcaImpacto", null, MARCA);
        obus.marca.Position = AnilloSuelo.Bajo(objetivo);
    }

    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { } m || !m.tornado.Alive()) { Node.Destroy(); return; }
        tRestante -= dt;
        vel.Y -= GRAVEDAD * dt;
        Vector3 pos = Node.Position + vel * dt;
        Node.Position = pos;
        if (tRestante <= AVISO)
        {
            marca.Active = true;
            marca.LocalScale = new(0.86f + 0.2f * Calc.Clamp01(tRestante));
            marca.Rotate(0f, 120f * dt, 0f);
        }

        bool toca = Vector3.DistanceSquared(pos, m.tornado.Node.Position + 2f * Vector3.UnitY) < 3f * 3f;
        bool aterriza = pos.Y <= 0.2f && vel.Y < 0f;
        if (toca || aterriza || tRestante <= -0.6f) Explotar(m, pos);
    }

    void Explotar(KuvraMain m, Vector3 pos)
    {
        pos.Y = MathF.Max(pos.Y, 0.2f);
        m.ExplotarPublico(pos, new(1f, 0.65f, 0.2f), 45);
        m.ExplotarPublico(pos, new(0.35f, 0.32f, 0.3f), 20);
        AudioKuvra.Trueno(0.55f);
        Vector3 jugador = m.tornado.Node.Position;
        if (Calc.FlatDistanceSquared(jugador, pos) < RADIO * RADIO) Danar(m, jugador);
        Node.Destroy();
    }

    /// <summary>A hit like any other, and as much more as a shell is worth; that part never kills.</summary>
    static void Danar(KuvraMain m, Vector3 pos)
    {
        float antes = m.fuerza;
        m.SondaImpacto(pos, dice: null);
        float perdio = antes - m.fuerza;
        if (m.fuerza <= 0f || perdio is <= 0.01f or >= DANIO) return;
        m.fuerza = MathF.Max(MathF.Min(1f, m.fuerza), m.fuerza - (DANIO - perdio));
        m.fuerzaMinima = MathF.Min(m.fuerzaMinima, m.fuerza);
    }
}
