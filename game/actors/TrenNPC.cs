namespace Kuvra;

/// <summary>Pulls the train round the town, in every state of the match.</summary>
public partial class TrenNPC : Behaviour
{
    const float ENTRE_COCHES = 5.6f;   // metres of track from car to car

    /// <summary>The locomotive first, then the wagons.</summary>
    public Node[] coches = [];
    public float perimetro = 1000f;     // metres of track
    public float vel = 13f;             // metres per second
    float s;                            // where the locomotive is
    float bocinaCd = 8f;                // seconds until the next whistle
    List<Node>? ruedas;

    protected override void Step(float dt)
    {
        if (coches.Length == 0) return;
        s += vel * dt;
        if (s > perimetro) s -= perimetro;
        for (int i = 0; i < coches.Length; i++)
        {
            if (!coches[i].Alive()) continue;
            float donde = s - ENTRE_COCHES * i;
            GeneradorPueblo.PuntoAnilloTren(donde < 0f ? donde + perimetro : donde, out Vector3 pos, out float rotY);
            coches[i].Position = pos;
            coches[i].Rotation = Turn.Yaw(rotY);
        }

        ruedas ??= JuntarRuedas();
        Quaternion vuelta = Turn.Yaw(2f * vel * dt * Calc.DEG);   // the axle is each wheel's own y
        for (int i = 0; i < ruedas.Count; i++)
            if (ruedas[i].Alive()) ruedas[i].LocalRotation = Quaternion.Normalize(ruedas[i].LocalRotation * vuelta);

        bocinaCd -= dt;
        if (bocinaCd > 0f) return;
        bocinaCd = Rng.Range(14f, 28f);
        if (KuvraMain.I is { JuegoActivo: true }) AudioKuvra.Bocina(0.14f);
    }

    List<Node> JuntarRuedas()
    {
        var todas = new List<Node>();
        foreach (Node coche in coches)
            if (coche.Alive()) coche.CollectBelow(todas);
        return todas.FindAll(n => n.Name.StartsWith("RuedaGira", StringComparison.Ordinal));
    }
}
