namespace Kuvra;

/// <summary>Captures the finished town once, for everything that mirrors it: glass, metal and wet road.</summary>
public sealed class ReflejoCiudad : Behaviour
{
    const int ESPERA = 20;           // frames until the capture: the town has to stand

    public ReflectionProbe? probe;
    public bool active;              // the capture is done
    public int waitFrames = ESPERA;

    protected override void Step(float dt)
    {
        // A phone mirrors the town at the full level only; raised to it again, it captures anew.
        Quality.RealtimeReflections = !KuvraMain.EsCelu || KuvraMain.Grafica == KuvraMain.GRAFICA_PLENA;
        if (!Quality.RealtimeReflections)
        {
            if (probe.Alive()) probe.Enabled = false;
            active = false;
            waitFrames = ESPERA;
            return;
        }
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
