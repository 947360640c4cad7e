namespace Kuvra;

/// <summary>Lets the light on its node pulse, as the golden loot does.</summary>
public sealed class LuzLatido : Behaviour
{
    public float amplitud = 0.35f;   // share of the brightness
    public float hz = 1.4f;
    Light? luz;
    float baseInt;

    protected override void Start()
    {
        luz = Node.Get<Light>();
        if (luz != null) baseInt = luz.Intensity;
    }

    protected override void Step(float dt)
    {
        if (luz.Alive()) luz.Intensity = baseInt * (1f + amplitud * MathF.Sin(6.2832f * hz * Clock.Now));
    }
}
