namespace Kuvra;

/// <summary>Swings a person's arms and legs by the way that the person really went; whoever stands keeps them still.</summary>
public sealed class KuvraPasoLowPoly : Behaviour
{
    const float AMPLITUD = 22f;         // degrees
    const float POR_METRO = 9f;         // radians of swing
    const float SALTO_MAXIMO = 0.2f;    // metres a frame that count: a person who is put elsewhere does not run there

    /// <summary>Left leg, right leg, left arm, right arm.</summary>
    public readonly Node?[] limbs = new Node?[4];
    public Vector3 last;
    public float phase;

    protected override void Start()
    {
        for (int i = 0; i < limbs.Length; i++) limbs[i] = Node.Child(KuvraLowPoly.MIEMBROS[i]);
        last = Node.Position;
    }

    protected override void LateStep(float dt)
    {
        Vector3 ahora = Node.Position;
        float d = Vector3.Distance(last, ahora);
        last = ahora;
        phase += MathF.Min(d, SALTO_MAXIMO) * POR_METRO;

        // Each leg swings with the opposite arm, the other pair against them.
        float angulo = d > 0.001f ? AMPLITUD * MathF.Sin(phase) : 0f;
        Quaternion unos = Turn.About(Vector3.UnitX, angulo), otros = Quaternion.Conjugate(unos);
        for (int i = 0; i < limbs.Length; i++)
            if (limbs[i].Alive()) limbs[i]!.LocalRotation = i is 0 or 3 ? unos : otros;
    }
}
