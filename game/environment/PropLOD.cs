namespace Kuvra;

/// <summary>Shows a moving creature only within its own distance from the camera.</summary>
public sealed class PropLOD : Behaviour
{
    const float PERIODO = 0.45f;     // seconds between two tests

    public float distancia = 70f;    // metres
    public bool visible = true;
    Drawer[] rends = [];
    Camera? cam;
    float t;

    public static void Poner(Node? go, float distancia)
    {
        if (go.Alive()) go.Add<PropLOD>().distancia = distancia;
    }

    protected override void Wake()
    {
        var todos = new List<Drawer>();
        Node.CollectTree(todos);
        rends = [.. todos];
        t = Rng.Range(0f, PERIODO);   // a hundred animals do not look up in one frame
    }

    protected override void Step(float dt)
    {
        t -= dt;
        if (t > 0f) return;
        t = PERIODO;
        if (!cam.Alive()) cam = Camera.Main;
        if (!cam.Alive()) return;
        bool cerca = Vector3.DistanceSquared(Node.Position, cam.Node.Position) < distancia * distancia;
        if (cerca == visible) return;
        visible = cerca;
        for (int i = 0; i < rends.Length; i++)
            if (rends[i].Alive()) rends[i].Enabled = cerca;
    }
}
