namespace Kuvra;

/// <summary>The player's storm: a living whirlwind with a face. This file holds its state, its frame and how it moves.</summary>
public partial class Tornado : Behaviour
{
    public const int NIVEL_MAX = 5;

    public enum Expresion { Normal, Contento, Preocupado, Enojado, Endemoniado }

    /// <summary>Storm bodies are stacks of solid slabs; also asked by the rival, the stalker and the bosses.</summary>
    public static readonly bool CUERPO_SOLIDO = true;

    // Steering
    const float VEL_BASE = 8.5f, VEL_POR_NIVEL = 1.2f;    // metres per second
    const float RESPUESTA = 4f;                           // how fast it takes up the wish, per second
    const float FRENO_CALAMBRE = 0.32f, IMPULSO_AZUCAR = 1.35f;

    // Gust
    const float RAFAGA_DURA = 1f;                         // seconds
    internal const float RAFAGA_ESPERA = 5f;              // seconds until the next one
    const float RAFAGA_IMPULSO = 2.6f, RAFAGA_RESPUESTA = 9f;
    const float RAFAGA_FOV = 9f;                          // degrees

    // Edge of the town
    const float MARGEN_BORDE = 2f;                        // metres inside the town's square
    const float REBOTE_DESDE = 2.5f;                      // metres per second; slower touches only stop it
    const float REBOTE_DEVUELVE = -0.45f, REBOTE_ESPERA = 0.4f;
    const int REBOTE_POLVO = 10;

    // Size
    const float CRECE = 2.2f, CRECE_POP = 7f;             // per second
    const float GIGANTE_ESCALA = 2f;

    // ── what it is ──────────────────────────────────────────────────────────
    public int nivel = 1;                 // growth, 1 to 5
    public bool activo;                   // takes input, moves and sucks; the match controller decides
    public bool ancestral;                // after the obelisk: swallows everything, shows a rainbow
    public Vector3 velocidad;             // metres per second; its height moves nothing

    // ── size ────────────────────────────────────────────────────────────────
    public float escalaObjetivo = 1f;     // what the level asks for
    public float escalaBase = 1f;         // follows it smoothly
    public float escalaActual = 1f;       // what is seen: the smoothed one times the level pop
    public float popNivelT;               // seconds left of the level pop

    // ── gust and edge ───────────────────────────────────────────────────────
    public float rafagaT, rafagaCD;       // seconds left of the gust, and until the next one
    public int rafagasUsadas;
    public float reboteCD;                // seconds until the edge throws it back again

    public bool EnRafaga => rafagaT > 0f;

    // What this frame found out once, for all of its steps.
    KuvraMain? partida;
    bool gigante;

    protected override void OnEnable()
    {
        AsegurarPoolCascarones();
        partida = KuvraMain.I;
        BuscarAlEspectador();
        GirarCara(float.PositiveInfinity);   // whoever appears looks at the viewer already
    }

    protected override void Step(float dt)
    {
        partida = KuvraMain.I;
        gigante = partida != null && partida.PoderEnUso("gigante");
        BuscarAlEspectador();

        // The body lives in every state of the match.
        Crecer(dt);
        TreparEscombritos(dt);
        MecerLajas(dt);
        ActualizarEstatica(dt, serpMul, lagX, lagZ);
        MoverCuerpo(dt);
        MoverCara(dt);
        AnimarPoderes(dt);
        PintarLajas();
        MostrarDisfraz();
        if (!activo)
        {
            // It stands: so it straightens up, and the camera comes to rest on it.
            velocidad = Calc.Lerp(velocidad, Vector3.Zero, RESPUESTA * dt);
            if (partida is { finFiesta: true }) MirarAdondeCorre(dt);   // or the last look of play stays, a squint too
            return;
        }

        if (rafagaCD > 0f) rafagaCD -= dt;
        if (rafagaT > 0f) rafagaT -= dt;
        if (PideRafaga() && rafagaCD <= 0f) SoltarRafaga();
        Mover(dt);
        QuedarseEnElPueblo(dt);
        MirarAdondeCorre(dt);
        SoltarPolvo();
        Succionar(dt);
    }

    void Crecer(float dt)
    {
        float k = Calc.Clamp01((popNivelT > 0f ? CRECE_POP : CRECE) * dt);
        escalaBase = Calc.Lerp(escalaBase, escalaObjetivo * (gigante ? GIGANTE_ESCALA : 1f), k);
        escalaActual = escalaBase * MultPop(dt);
        Node.LocalScale = new(escalaActual);
    }

    // A touch stays pending while a key asks: one press, one gust.
    bool PideRafaga()
    {
        if (partida is { pausado: true }) return false;
        return Input.WentDown(Key.LeftShift) || Input.WentDown(Key.RightShift) || ControlTactil.ConsumirRafaga();
    }

    void SoltarRafaga()
    {
        rafagaT = RAFAGA_DURA;
        rafagaCD = RAFAGA_ESPERA;
        rafagasUsadas++;
        TutorialKuvra.NotificarRafaga();
        AudioKuvra.Whoosh(0.8f);
        if (partida != null && partida.camara.Alive()) partida.camara.KickFov(RAFAGA_FOV);
        if (PolvoCamara.I.Alive()) PolvoCamara.I.Rafaga(1f);
        Squash();
    }

    void Mover(float dt)
    {
        // Keys and joystick add up; together they are no faster than one of them.
        var pedido = new Vector3(Input.Horizontal + ControlTactil.mov.X, 0f, Input.Vertical + ControlTactil.mov.Y);
        Vector3 rumbo = CamaraKuvra.GiroMundo.Apply(pedido);
        if (rumbo.LengthSquared() > 1f) rumbo = rumbo.Unit();

        float vel = VEL_BASE + VEL_POR_NIVEL * nivel;
        if (partida != null)
        {
            vel *= partida.velMult;
            if (partida.calambreT > 0f) vel *= FRENO_CALAMBRE;
            if (partida.azucarT > 0f) vel *= IMPULSO_AZUCAR;
        }
        if (EnRafaga) vel *= RAFAGA_IMPULSO;
        velocidad = Calc.Lerp(velocidad, rumbo * vel, (EnRafaga ? RAFAGA_RESPUESTA : RESPUESTA) * dt);
    }

    void QuedarseEnElPueblo(float dt)
    {
        Vector3 p = Node.Position + velocidad.Flat() * dt;
        float borde = GeneradorPueblo.MITAD - MARGEN_BORDE;
        bool tocaX = MathF.Abs(p.X) > borde, tocaZ = MathF.Abs(p.Z) > borde;
        Node.Position = GeneradorPueblo.EnElPueblo(p, MARGEN_BORDE);

        if (reboteCD > 0f) reboteCD -= dt;
        if (!(tocaX || tocaZ) || reboteCD > 0f) return;
        float golpe = MathF.Max(tocaX ? MathF.Abs(velocidad.X) : 0f, tocaZ ? MathF.Abs(velocidad.Z) : 0f);
        if (golpe <= REBOTE_DESDE) return;

        reboteCD = REBOTE_ESPERA;
        if (tocaX) velocidad.X *= REBOTE_DEVUELVE;
        if (tocaZ) velocidad.Z *= REBOTE_DEVUELVE;
        squashT = bizcoT = SQUASH_DURA;
        if (polvo.Alive()) polvo.Emit(REBOTE_POLVO);
        AudioKuvra.Choque(0.55f);
        if (partida != null && partida.camara.Alive()) partida.camara.Sacudir(0.5f);
    }

    void SoltarPolvo()
    {
        if (polvo.Alive()) polvo.Rate = 8f * velocidad.Length() + 40f + 15f * nivel;
        if (papelitos.Alive()) papelitos.Rate = 8f * nivel + 12f + (ancestral ? 60f : 0f);
    }
}
