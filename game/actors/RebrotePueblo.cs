namespace Kuvra;

/// <summary>
/// Lets houses grow back during a boss fight, where swallowed ones stood: nobody runs out of ammunition. The places live
/// in a ring that forgets the oldest.
/// </summary>
public sealed class RebrotePueblo : Behaviour
{
    const int CASAS = 10, CASAS_ASALTO = 12;        // that stand at once
    const int INTENTOS = 6;
    const float LEJOS = 12f;                        // metres from the player
    const float LIBRE = 4f, AL_LADO = 5f;           // metres from the next regrown house; and where else to try
    const float MEDIO_ALTO = 0.575f;                // of the little house, which is built round its middle

    public static RebrotePueblo? I;

    static readonly Vector3[] posiciones = new Vector3[48];
    static int posN, posIdx;

    readonly List<Node> vivas = new(CASAS_ASALTO);
    float proximaT = 4f;                            // seconds

    public static void Crear()
    {
        if (I.Alive()) return;
        I = new Node("RebrotePueblo").Add<RebrotePueblo>();
        posN = posIdx = 0;
    }

    /// <summary>Something large was swallowed here.</summary>
    public static void Registrar(Vector3 pos)
    {
        posiciones[posIdx] = pos;
        posIdx = (posIdx + 1) % posiciones.Length;
        posN = Math.Min(posN + 1, posiciones.Length);
    }

    public static void Limpiar()
    {
        if (!I.Alive()) return;
        foreach (Node casa in I.vivas) casa.Destroy();
        I.vivas.Clear();
        I.Node.Destroy();
        I = null;
        posN = posIdx = 0;
    }

    protected override void OnDestroy() { if (I == this) I = null; }

    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { JuegoActivo: true } m || PamperoNegro.Vivos.Count == 0) return;
        proximaT -= dt;
        if (proximaT > 0f) return;
        bool asalto = AsaltoFinal.I.Alive();
        proximaT = asalto ? Rng.Range(5f, 8f) : Rng.Range(8f, 12f);
        vivas.RemoveAll(static casa => !casa.Alive());
        if (vivas.Count >= (asalto ? CASAS_ASALTO : CASAS) || posN == 0 || !m.tornado.Alive()) return;

        for (int i = 0; i < INTENTOS; i++)
        {
            Vector3 p = posiciones[Rng.Range(0, posN)];
            if (Calc.FlatDistanceSquared(p, m.tornado.Node.Position) < LEJOS * LEJOS || !HacerLugar(ref p)) continue;
            Brotar(m, p);
            return;
        }
    }

    /// <summary>Beside the house that has grown here already, if there is room.</summary>
    bool HacerLugar(ref Vector3 p)
    {
        if (Libre(p)) return true;
        for (int i = 0; i < 8; i++)
        {
            float a = Calc.TAU * i / 8f;
            Vector3 q = p + AL_LADO * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a));
            if (!Libre(q)) continue;
            p = q;
            return true;
        }
        return false;
    }

    bool Libre(Vector3 p)
    {
        foreach (Node casa in vivas)
            if (Calc.FlatDistanceSquared(casa.Position, p) < LIBRE * LIBRE) return false;
        return true;
    }

    public void Brotar(KuvraMain m, Vector3 pos)
    {
        Node casa = CasaMunicion.ConstruirCasita("CasaRebrote");
        foreach (Node parte in casa) parte.LocalPosition += MEDIO_ALTO * Vector3.UnitY;   // it stands on its origin
        casa.Position = pos.Flat();
        casa.LocalEuler = new(0f, Rng.Range(0f, 360f), 0f);
        casa.Add<CasaBrote>();
        vivas.Add(casa);
        m.ExplotarPublico(pos with { Y = 1.5f }, new(0.55f, 0.42f, 0.3f), 25);
        VfxKuvra.Soltar("Sparkle_ellow", pos with { Y = 2f }, 1.2f, 3f);
        AudioKuvra.Pop(2);
    }
}

/// <summary>A house on its way out of the ground; once grown it is prey like any other.</summary>
public sealed class CasaBrote : Behaviour
{
    const float ESCALA_FINAL = 2.6f, CRECE = 0.55f;   // seconds

    float t;

    protected override void Start() => Node.LocalScale = new(0.05f);

    protected override void Step(float dt)
    {
        t += dt;
        float u = Calc.Clamp01(t / CRECE);
        float g = u < 0.7f ? u / 0.7f * 1.15f : 1.15f - 0.15f * Calc.Clamp01((u - 0.7f) / 0.3f);   // a little too far, then back
        Node.LocalScale = new(MathF.Max(g, 0.05f) * ESCALA_FINAL);
        if (u < 1f) return;
        Node.Tragable("Casa", puntos: 90);
        Destroy();
    }
}
