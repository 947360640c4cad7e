namespace Kuvra;

/// <summary>Rolls the wheels of a catalogue car by the way that it drives. Their axles lie along the car's x.</summary>
public sealed class RuedasAuto : Behaviour
{
    public Node[] ruedas = [];

    Vector3 antes;
    float angulo;   // degrees

    protected override void Start() => antes = Node.Position;

    protected override void Step(float dt)
    {
        float avance = Vector3.Dot(Node.Position - antes, Node.Forward);
        antes = Node.Position;
        if (avance == 0f || ruedas.Length == 0) return;

        float radio = ruedas[0].LocalPosition.Y;   // they touch the road
        angulo = Calc.Repeat(angulo + avance / radio * Calc.DEG, 360f);
        Quaternion giro = Turn.Euler(angulo, 0f, 0f);
        foreach (Node rueda in ruedas) rueda.LocalRotation = giro;
    }
}
