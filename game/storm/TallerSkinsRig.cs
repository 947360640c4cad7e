namespace Kuvra;

/// <summary>
/// The garage at work: a turntable that spins by itself or by a push, welding, a flickering sign. While it is shown it
/// borrows the town's light and hides what stands in its place, and gives everything back.
/// </summary>
public sealed partial class TallerSkinsRig : Behaviour
{
    const float PISO = 1.3f;                              // metres that the storm stands above the garage's floor

    // Turntable, degrees and degrees per second
    const float YAW_INICIAL = 180f, VEL_LIBRE = 22f, POR_PIXEL = -0.35f, VUELVE = 3f;

    Tornado? tornado;                                     // on the turntable
    Quaternion rotPrev = Quaternion.Identity;
    bool rotGuardada;

    public static TallerSkinsRig Construir()
    {
        var rig = new Node("TallerSkins").Add<TallerSkinsRig>();
        rig.Fabricar();
        rig.Node.Active = false;
        return rig;
    }

    public void Armar(KuvraMain m)
    {
        tornado = m.tornado;
        if (tornado.Alive())
        {
            Node.Position = tornado.Node.Position - new Vector3(0f, PISO, 0f);
            if (!rotGuardada) (rotPrev, rotGuardada) = (tornado.Node.Rotation, true);
            tornado.Achicar();
        }
        ocultarT = 0f;
        ApagarSoldadura();

        apretadoPrev = true;                              // a finger that is already down does not spin it
        arrastrando = false;
        (yaw, velGiro) = (YAW_INICIAL, VEL_LIBRE);
        AplicarGiro();
        TallerSkins.Girando = true;
        Node.Active = true;
        TocarAmbiente();
    }

    public void Desarmar()
    {
        TallerSkins.Girando = false;
        if (tornado.Alive() && rotGuardada) tornado.Node.Rotation = rotPrev;
        if (tornado.Alive()) tornado.RecuperarTalla();
        rotGuardada = arrastrando = false;
        RestaurarAmbiente();
        RestaurarPueblo();
        tornado = null;
        Node.Active = false;
    }

    protected override void Step(float dt)
    {
        if (tornado.Alive())
        {
            Vector3 lugar = tornado.Node.Position - new Vector3(0f, PISO, 0f);
            if (Vector3.DistanceSquared(lugar, Node.Position) > 1e-10f) Node.Position = lugar;
        }
        if ((ocultarT -= dt) <= 0f)
        {
            ocultarT = OCULTAR_CADA;
            OcultarPueblo();
        }
        ActualizarGiro(dt);
        Parpadear(dt);
        ruedaGira?.Rotate(0f, 26f * dt, 0f);
        Soldar(dt);
    }

    // ── turntable ───────────────────────────────────────────────────────────
    float yaw = YAW_INICIAL, velGiro = VEL_LIBRE;
    bool apretadoPrev, arrastrando;
    float xPrev;                                          // pixels
    readonly float[] histVel = new float[3];              // the last speeds of a push: a fling goes on with their mean
    int histIdx;

    void AplicarGiro()
    {
        yaw = Calc.Repeat(yaw, 360f);
        if (tornado.Alive()) tornado.Node.Rotation = Turn.Yaw(yaw);
        if (plato.Alive()) plato.LocalRotation = Turn.Yaw(yaw);
    }

    void ActualizarGiro(float dt)
    {
        bool toque = Input.Touches.Count > 0, apretado = toque || Input.MouseHeld();
        Vector2 p = toque ? Input.Touches[0].Position : Input.Mouse;
        if (apretado && arrastrando)
        {
            float paso = (p.X - xPrev) * POR_PIXEL;
            xPrev = p.X;
            yaw += paso;
            histVel[histIdx++ % 3] = dt > 0.0001f ? paso / dt : 0f;
        }
        else if (apretado && !apretadoPrev && EnZona(p))
        {
            xPrev = p.X;
            arrastrando = true;
            histIdx = 0;
            Array.Clear(histVel);
        }
        else if (!apretado && arrastrando)
        {
            arrastrando = false;
            velGiro = histIdx > 0 ? (histVel[0] + histVel[1] + histVel[2]) / Math.Min(histIdx, 3) : VEL_LIBRE;
        }
        apretadoPrev = apretado;

        if (!arrastrando)
        {
            velGiro += (VEL_LIBRE - velGiro) * Calc.Follow(VUELVE, dt);
            yaw += velGiro * dt;
        }
        AplicarGiro();
    }

    // The interface counts from the top, fingers from the bottom.
    static bool EnZona(Vector2 p) => HudKuvra.ZonaArrastreSkins is { Width: > 0f } zona && zona.Contains(new(p.X, Screen.Height - p.Y));

    // ── sign and welding ────────────────────────────────────────────────────
    static readonly Color NEON = new(1f, 0.3f, 0.45f);
    const float NEON_INT = 3.5f;
    static readonly Vector3 PUNTA_SOLDADOR = new(-9.084f, 1.7f, 3.6f);
    const int CHISPAS = 10;

    float neonFase;
    readonly Vector3[] velChispa = new Vector3[CHISPAS];
    readonly float[] vidaChispa = new float[CHISPAS];     // seconds left
    int chispaIdx;
    float tRafaga = 1f, rafagaRestante;                   // seconds to the next burst, and left of this one

    void Parpadear(float dt)
    {
        neonFase += dt;
        float brillo = Noise.At(neonFase * 6f, 0.37f) < 0.2f ? 0.3f : 0.93f + 0.07f * Calc.Sin(29f * neonFase);
        matNeon!.EmissionColor = NEON * (brillo * NEON_INT);
    }

    void ApagarSoldadura()
    {
        tRafaga = 1f;
        rafagaRestante = 0f;
        Array.Clear(vidaChispa);
        foreach (Node chispa in chispas) chispa.LocalScale = Vector3.Zero;
    }

    void Soldar(float dt)
    {
        tRafaga -= dt;
        if (tRafaga <= 0f)
        {
            tRafaga = Rng.Range(2.2f, 4.4f);
            rafagaRestante = Rng.Range(0.35f, 0.7f);
        }
        if (rafagaRestante > 0f)
        {
            rafagaRestante -= dt;
            arco!.LocalScale = new(0.2f + 0.22f * Rng.Unit());
            EmitirChispa();
            if (Rng.Unit() >= 0.45f) EmitirChispa();
        }
        else arco!.LocalScale = Vector3.Zero;

        for (int i = 0; i < CHISPAS; i++)
        {
            if (vidaChispa[i] <= 0f) continue;
            vidaChispa[i] -= dt;
            if (vidaChispa[i] <= 0f) { chispas[i].LocalScale = Vector3.Zero; continue; }
            ref Vector3 v = ref velChispa[i];
            v.Y -= 16f * dt;
            Vector3 p = chispas[i].LocalPosition + v * dt;
            if (p.Y < 0.12f)
            {
                p.Y = 0.12f;
                v *= new Vector3(0.6f, -0.35f, 0.6f);
            }
            chispas[i].LocalPosition = p;
            chispas[i].LocalScale = new(0.15f * MathF.Min(1f, 0.25f + 3f * vidaChispa[i]));
        }
    }

    void EmitirChispa()
    {
        chispaIdx = (chispaIdx + 1) % CHISPAS;
        chispas[chispaIdx].LocalPosition = PUNTA_SOLDADOR;
        velChispa[chispaIdx] = new(Rng.Range(-4.5f, 1.5f), Rng.Range(2f, 6f), Rng.Range(-2.5f, 2.5f));
        vidaChispa[chispaIdx] = Rng.Range(0.35f, 0.8f);
    }
}
