namespace Kuvra;

/// <summary>Lets a fountain or a chimney rest while the storm is far away.</summary>
public sealed class EmisorLejanoLOD : Behaviour
{
    const float PERIODO = 0.5f;      // seconds between two tests
    const float CERCA = 60f;         // metres

    Particles? ps;
    float t;

    protected override void Wake()
    {
        ps = Node.Get<Particles>();
        t = Rng.Range(0f, PERIODO);
    }

    protected override void Step(float dt)
    {
        t -= dt;
        if (t > 0f) return;
        t = PERIODO;
        if (!ps.Alive()) return;
        ps.Emitting = KuvraMain.I is { } partida && partida.tornado.Alive()
            && Vector3.DistanceSquared(Node.Position, partida.tornado.Node.Position) < CERCA * CERCA;
    }
}
