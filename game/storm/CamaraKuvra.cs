namespace Kuvra;

/// <summary>
/// The camera: it circles the town behind the menu, portrays the storm in the workshop, and in a match follows the storm.
/// This file holds its state and the shake; CamaraKuvra.Seguir.cs is the follower.
/// </summary>
public sealed partial class CamaraKuvra : Behaviour
{
    // ── tuning, also on the lighting panel ──────────────────────────────────
    public static float AJ_DIST = 0.76f, AJ_ALTURA = 0.88f;       // factors
    public static float AJ_FOV = -4f;                             // degrees

    // Among tall buildings
    public static bool ZONA_ACTIVA = true;
    public static float ZONA_ALTURA = 1.6f;                       // height factor wanted there
    public static float ZONA_ALEJA = 0.35f;                       // metres back per metre of rise (1.05 elsewhere)
    public static float ZONA_SUBE = 0.8f, ZONA_BAJA = 0.25f;      // how fast the zone counts, per second

    // Against what hides the storm
    public static float ESQ_SUBIDA_MAX = 0.4f;                    // most rise, in base heights
    public static float ESQ_SUBIDA_VEL = 4f;                      // tenths of the base height per second
    public static float ESQ_RECORTE_MIN = 0.8f;                   // never nearer than this share of the way
    public static float ESQ_RECORTE_K = 3.5f;                     // how fast it pulls in, per second

    const string CLAVE_YAW = "kuvra_yaw";
    const float PASO_YAW = 5f, AVISO_YAW = 2.2f;                  // degrees, seconds

    /// <summary>The way the whole game is seen from, in degrees; the player turns it and it is remembered.</summary>
    public static float YAW_MUNDO = 45f;

    /// <summary>Seconds left of the notice about that turn.</summary>
    public static float avisoYawT;

    public static Quaternion GiroMundo => Turn.Yaw(YAW_MUNDO);

    /// <summary>Rise wanted among tall buildings, in base heights.</summary>
    public static float ZonaMax => MathF.Max(0f, ZONA_ALTURA / MathF.Max(AJ_ALTURA, 0.01f) - 1f);

    public Node? objetivo;
    public Camera? cam;
    public float trauma, fovKick;         // shake, 0 to 1; extra degrees of view
    float semillaShake;
    bool retrata;                         // the workshop's portrait, as of the last frame

    protected override int LateOrder => -100;

    protected override void Wake()
    {
        cam = Node.Get<Camera>();
        Node.GetOrAdd<PolvoCamara>();
        semillaShake = Rng.Unit() * 100f;
        YAW_MUNDO = Prefs.GetFloat(CLAVE_YAW, YAW_MUNDO);
    }

    /// <summary>Shakes by at least so much. Values above 1 only throw more dust.</summary>
    public void Sacudir(float fuerza)
    {
        trauma = Calc.Clamp01(MathF.Max(trauma, fuerza));
        if (fuerza >= 0.9f && PolvoCamara.I.Alive()) PolvoCamara.I.Rafaga(fuerza);
    }

    /// <summary>Opens the view by so many degrees for a moment.</summary>
    public void KickFov(float f) => fovKick = MathF.Max(fovKick, f);

    protected override void LateStep(float dt)
    {
        Node.GetOrAdd<VisibilidadJugador>();
        KuvraMain? m = KuvraMain.I;
        bool antes = retrata;
        retrata = m is { estado: KuvraMain.Estado.Menu } && HudKuvra.EnSkins && m.tornado.Alive();
        if (m is not { estado: KuvraMain.Estado.Menu }) Seguir(m, dt);
        else if (retrata) Retratar(m.tornado, entra: !antes, dt);
        else RodearPueblo(dt);
    }

    void RodearPueblo(float dt)
    {
        OlvidarSeguimiento();
        mezclaJuego = 0f;
        float t = Clock.Now, mitad = GeneradorPueblo.MITAD, ang = 0.06f * t, r = 0.85f * mitad + 12f;
        Vector3 meta = new(r * Calc.Cos(ang), 0.35f * mitad + 8f + 2.5f * Calc.Sin(0.23f * t), r * Calc.Sin(ang));
        Posar(meta, new(0f, 6f, 0f), Screen.Upright ? 64f : 50f, 2f * dt, 3f * dt);
    }

    void Posar(Vector3 meta, Vector3 mira, float fov, float k, float kFov)
    {
        Node.Position = Calc.Lerp(Node.Position, meta, k);
        Node.Rotation = Turn.Slerp(Node.Rotation, Turn.Look(mira - Node.Position, Vector3.UnitY, Node.Rotation), k);
        if (cam.Alive()) cam.FieldOfView = Calc.Lerp(cam.FieldOfView, fov, kFov);
    }

    /// <summary>Moves the camera by its trauma and returns the turn that goes with it.</summary>
    Vector3 Temblar(float dt)
    {
        if (dt <= 0f || trauma <= 0.001f) return default;
        trauma = MathF.Max(0f, trauma - 1.7f * dt);
        // What one frame shakes, the next one shakes further: a screen with more than 60 a second must not shake harder.
        float t = 26f * Clock.Now, k = trauma * trauma * MathF.Min(1f, 60f * dt);
        float a = 2f * Noise.At(semillaShake, t) - 1f;
        float b = 2f * Noise.At(semillaShake + 13.7f, t) - 1f;
        float c = 2f * Noise.At(semillaShake + 27.3f, t) - 1f;
        Node.Position += k * 0.3f * new Vector3(a, b, c);
        return k * new Vector3(2.2f * b, 2.2f * a, 3.6f * c);
    }

    static void GirarMundoConTeclas(float dt)
    {
        bool f7 = Input.WentDown(Key.F7), f8 = Input.WentDown(Key.F8);
        if (f7 || f8)
        {
            YAW_MUNDO = Calc.Repeat(YAW_MUNDO + (f8 ? PASO_YAW : -PASO_YAW), 360f);
            Prefs.Set(CLAVE_YAW, YAW_MUNDO);
            avisoYawT = AVISO_YAW;
        }
        if (avisoYawT > 0f) avisoYawT -= dt;
    }
}
