/*
 * Small scenery that moves itself, frame by frame, by writing its node's transform. The boat and
 * the tethered balloon note their resting pose in Start and compute each pose afresh from it, so
 * their swaying never adds up to a drift. The football and the hot-air balloon add a step to their
 * last position instead, and so each needs a limit that brings it back. Random phases and
 * directions keep several of a kind from moving in unison.
 */
namespace Kuvra;

/// <summary>Rocks a moored boat.</summary>
public sealed class BoteFlotante : Behaviour
{
    public Quaternion baseRot = Quaternion.Identity;
    public float baseY, fase;
    public Succionable? succ;

    protected override void Start()
    {
        baseRot = Node.LocalRotation;
        baseY = Node.LocalPosition.Y;
        fase = Rng.Unit() * 6.2832f;
        succ = Node.Get<Succionable>();
    }

    protected override void Step(float dt)
    {
        // Once it is absorbed the boat stops writing its pose for good, or it would force its old
        // height and tilt back on every frame.
        if (succ is { absorbido: true }) { Enabled = false; return; }
        float t = Clock.Now;
        Node.LocalRotation = baseRot * Turn.Euler(2f * MathF.Sin(0.65f * t + 1.7f * fase), 0f, 3f * MathF.Sin(0.9f * t + fase));
        Vector3 pos = Node.LocalPosition;
        // X and Z are read live and only the height is set, so a sideways move from elsewhere is
        // kept.
        Node.LocalPosition = new(pos.X, baseY + 0.02f * MathF.Sin(0.8f * t + fase), pos.Z);
    }
}

/// <summary>A football that nobody ever catches.</summary>
public sealed class PelotaNPC : Behaviour
{
    const float CANCHA = 9f;        // metres from the middle
    const float VELOCIDAD = 3f;
    const float GIRO = 240f;        // degrees a second

    public Vector3 dir;
    public float timer;
    public Vector3 centro;

    protected override void Start()
    {
        centro = Node.Position;
        Patear();
    }

    public void Patear()
    {
        dir = Andar.Rumbo();
        timer = Rng.Range(1f, 3f);
    }

    protected override void Step(float dt)
    {
        timer -= dt;
        if (timer <= 0f) Patear();
        Vector3 pos = Node.Position;
        // Comes after the kick, so a random direction drawn outside the circle is overruled at
        // once; the new one then holds until the next kick.
        if (Vector3.DistanceSquared(pos, centro) > CANCHA * CANCHA) dir = (centro - pos).Unit();
        Node.Position = pos + dir * (VELOCIDAD * dt);
        // About the axis across its way, the top forwards.
        Node.Rotation = Quaternion.Normalize(Turn.Euler(Vector3.Cross(Vector3.UnitY, dir) * (GIRO * dt)) * Node.Rotation);
    }
}

/// <summary>A balloon on a thread: sways, and tugs at it when the storm is near.</summary>
public sealed class GloboNPC : Behaviour
{
    const float CERCA = 18f, TIRON = 3.5f;   // metres, and how much stronger it sways then

    Vector3 ancla;
    float fase;

    protected override void Start()
    {
        fase = Rng.Range(0f, 10f);
        ancla = Node.Position;
    }

    protected override void Step(float dt)
    {
        fase += dt;
        // Measured from the anchor, so the balloon's own bobbing cannot flip the test.
        bool tormenta = KuvraMain.I is { } main && main.tornado.Alive()
            && Vector3.DistanceSquared(main.tornado.Node.Position, ancla) < CERCA * CERCA;
        // Scales only the swing, from 6 to 21 degrees and from 0.08 to 0.28 metres; the rhythm
        // stays.
        float a = tormenta ? TIRON : 1f;
        Node.Rotation = Turn.Euler(6f * a * MathF.Sin(1.7f * fase), 0f, 6f * a * MathF.Cos(1.3f * fase));
        Node.Position = ancla + new Vector3(0f, 0.08f * a * MathF.Sin(2.1f * fase), 0f);
    }
}

/// <summary>A hot-air balloon that drifts over the town and comes back in on the other side.</summary>
public sealed class GloboAereoNPC : Behaviour
{
    const float MAS_ALLA = 40f;   // metres beyond the town square

    Vector3 deriva;
    float fase;
    Node llama = null!;

    /// <summary>
    /// Sets the drift, phase and flame itself, as there is no Start; Step fails without the flame.
    /// </summary>
    public static void Crear(Node padre)
    {
        float limite = GeneradorPueblo.MITAD;
        Node raiz = Fabrica.Vacio("GloboAereo", padre, new(Rng.Range(-limite, limite), Rng.Range(38f, 50f), Rng.Range(-limite, limite)));
        GeneradorPueblo.PiezaBloques("CuerpoGa", raiz, Vector3.Zero, Vector3.Zero, GeneradorPueblo.MallaGloboAero(), Fabrica.MatAtlas(), true);
        var globo = raiz.Add<GloboAereoNPC>();
        globo.deriva = Andar.Rumbo() * Rng.Range(0.7f, 1.1f);
        globo.fase = Rng.Range(0f, 10f);
        Color fuego = new(1f, 0.62f, 0.2f);
        globo.llama = raiz.Bloque("Llama", Fabrica.Emisivo(fuego, fuego, 3f), 0, 2.2, 0, 0.2, 0.5, 0.2);
    }

    protected override void Step(float dt)
    {
        float limite = GeneradorPueblo.MITAD + MAS_ALLA, t = Clock.Now + fase;
        Vector3 pos = Node.Position + deriva * dt;
        // Lands exactly on the opposite limit, which is not beyond it, so the next frame does not
        // throw it back.
        if (MathF.Abs(pos.X) > limite) pos.X = -MathF.Sign(pos.X) * limite;
        if (MathF.Abs(pos.Z) > limite) pos.Z = -MathF.Sign(pos.Z) * limite;
        Node.Position = pos;
        // The two waves add up to at most 0.2, so the height stays between 0.2 and 0.6.
        llama.LocalScale = new(0.2f, 0.4f + 0.12f * MathF.Sin(23f * t) + 0.08f * MathF.Sin(41f * t), 0.2f);
    }
}
