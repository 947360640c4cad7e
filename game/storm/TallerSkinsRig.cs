namespace Kuvra;

/// <summary>
/// The garage at work: a turntable that spins by itself or by a push, welding, a flickering sign. While it is shown it
/// borrows the town's light and hides what stands in its place, and gives everything back.
/// </summary>
public sealed partial class TallerSkinsRig : Behaviour
{
    const float SOBRE_EL_PISO = 1.3f;                     // metres that the storm stands above the garage's floor

    // Turntable, degrees and degrees per second
    const float YAW_INICIAL = 180f, VEL_LIBRE = 22f, POR_PIXEL = -0.35f, VUELVE = 3f;
    const float YAW_PRESENTA = 155f, PRESENTA = 7f;       // a little before the front, which it then passes slowly; per second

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
            Node.Position = tornado.Node.Position - new Vector3(0f, SOBRE_EL_PISO, 0f);
            if (!rotGuardada) (rotPrev, rotGuardada) = (tornado.Node.Rotation, true);
            tornado.Achicar();
        }
        ApagarSoldadura();

        apretadoPrev = true;                              // a finger that is already down does not spin it
        arrastrando = presentando = false;
        (yaw, velGiro) = (YAW_INICIAL, VEL_LIBRE);
        AplicarGiro();
        TallerSkins.Girando = true;
        TocarAmbiente();
        OcultarPueblo();
        Node.Active = true;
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
            Vector3 lugar = tornado.Node.Position - new Vector3(0f, SOBRE_EL_PISO, 0f);
            if (Vector3.DistanceSquared(lugar, Node.Position) > 1e-10f) Node.Position = lugar;
        }
        ActualizarGiro(dt);
        Parpadear(dt);
        ruedaGira?.Rotate(0f, 26f * dt, 0f);
        Soldar(dt);
    }

    // ── turntable ───────────────────────────────────────────────────────────
    float yaw = YAW_INICIAL, velGiro = VEL_LIBRE;
    bool apretadoPrev, arrastrando, presentando;
    float xPrev;                                          // pixels
    readonly float[] histVel = new float[3];              // the last speeds of a push: a fling goes on with their mean
    int histIdx;

    /// <summary>Swings the face round to the viewer: nobody buys glasses from behind.</summary>
    public void Presentar() => presentando = MathF.Abs(Calc.DeltaAngle(yaw, YAW_INICIAL)) > YAW_INICIAL - YAW_PRESENTA;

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

        float falta = Calc.DeltaAngle(yaw, YAW_PRESENTA);
        presentando &= !arrastrando && MathF.Abs(falta) > 2f;
        if (presentando) yaw += falta * Calc.Follow(PRESENTA, dt);
        else if (!arrastrando)
        {
            velGiro += (VEL_LIBRE - velGiro) * Calc.Follow(VUELVE, dt);
            yaw += velGiro * dt;
        }
        AplicarGiro();
    }

    // The interface counts from the top, fingers from the bottom.
    static bool EnZona(Vector2 p) => HudKuvra.ZonaArrastreSkins is { Width: > 0f } zona && zona.Contains(new(p.X, Screen.Height - p.Y));
}
