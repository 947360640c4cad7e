namespace Kuvra;

/// <summary>Captures the finished town once, for everything that mirrors it: glass, metal and wet road.</summary>
public sealed class ReflejoCiudad : Behaviour
{
    public ReflectionProbe? probe;
    public bool active;              // the capture is done

    /// <summary>Frames until then: the town has to stand.</summary>
    public int waitFrames = 20;

    protected override void Step(float dt)
    {
        Quality.RealtimeReflections = true;
        if (active || waitFrames-- > 0) return;
        if (!probe.Alive())
        {
            var n = new Node("CapturaReflejosCiudad", Node) { Position = new(0f, 8f, 0f) };
            probe = n.Add<ReflectionProbe>();
            probe.Resolution = 128;
            probe.BoxSize = new(1000f);
            probe.Near = 0.5f;
            probe.Far = 400f;
            probe.Intensity = 0.85f;
        }
        probe.Enabled = true;
        probe.Capture();
        active = true;
    }
}
