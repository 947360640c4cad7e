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
        if (succ is { absorbido: true }) { Enabled = false; return; }
        float t = Clock.Now;
        Node.LocalRotation = baseRot * Turn.Euler(2f * MathF.Sin(0.65f * t + 1.7f * fase), 0f, 3f * MathF.Sin(0.9f * t + fase));
        Vector3 pos = Node.LocalPosition;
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
        if (Vector3.DistanceSquared(pos, centro) > CANCHA * CANCHA) dir = (centro - pos).Unit();
        Node.Position = pos + dir * (VELOCIDAD * dt);
        Node.Rotation = Quaternion.Normalize(Turn.Euler(Vector3.Cross(Vector3.UnitY, dir) * (GIRO * dt)) * Node.Rotation);
    }
}

/// <summary>A tethered balloon.</summary>
public sealed class GloboNPC : Behaviour;

/// <summary>A hot-air balloon that drifts over the town.</summary>
public sealed class GloboAereoNPC : Behaviour
{
    public static void Crear(Node padre) { }
}
