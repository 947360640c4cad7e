/*
 * Builds n rings under one node and lets each grow from rMin to rMax while it fades, over and
 * over. Crear fills nodes, materials and phases alike by index, and Step derives size and alpha
 * from the clock and the phase.
 */
namespace Kuvra;

/// <summary>Rings that widen on a pool and fade.</summary>
public sealed class AnillosPoza : Behaviour
{
    const float CICLOS = 0.42f;      // per second
    const float VISTA = 150f;        // metres

    static Mesh? mallaAnillo;

    Node[] anillos = [];
    Material[] mats = [];
    float[] fase = [];
    float rMin, rMax;

    public static AnillosPoza Crear(Node? padre, Vector3 centro, Quaternion rot, float rMin, float rMax, int n, int semilla)
    {
        var p = new Node("AnillosPoza", padre) { Position = centro, Rotation = rot }.Add<AnillosPoza>();
        (p.rMin, p.rMax) = (rMin, rMax);
        // One mesh serves every pool, so OnDestroy leaves it alone; the materials are one to a
        // ring, as each fades by itself.
        if (!mallaAnillo.Alive()) mallaAnillo = Fabrica.MeshAnillo(0.86f, 1f, 16);
        p.anillos = new Node[n];
        p.mats = new Material[n];
        p.fase = new float[n];
        for (int i = 0; i < n; i++)
        {
            p.anillos[i] = Fabrica.Vacio("Anillo" + i, p.Node, new(0f, 0.01f * i, 0f));
            p.mats[i] = Fabrica.Transp(new(1f, 1f, 1f, 0.7f));
            p.anillos[i].Add<MeshDrawer>().With(mallaAnillo, p.mats[i], ShadowMode.Off).ReceiveShadows = false;
            // Spreads the rings evenly over the cycle, shifted by the seed: seed 10 and four rings
            // give 3/23, about 0.13, then 0.38, 0.63 and 0.88.
            p.fase[i] = Calc.Abs(semilla) % 7 / 23f + i / (float)n;
        }
        return p;
    }

    protected override void Step(float dt)
    {
        // No time is summed up, so rings left standing far away are at the right phase again once
        // the camera comes near.
        if (Camera.Main is { } cam && Vector3.DistanceSquared(cam.Node.Position, Node.Position) > VISTA * VISTA) return;
        for (int i = 0; i < anillos.Length; i++)
        {
            if (!anillos[i].Alive()) continue;
            float a = Calc.Repeat(CICLOS * Clock.Now + fase[i], 1f), s = rMin + (rMax - rMin) * a;
            anillos[i].LocalScale = new(s, 1f, s);
            mats[i].BaseColor = new(1f, 1f, 1f, 0.75f * (1f - a) * (1f - a));
        }
    }

    protected override void OnDestroy()
    {
        foreach (Material m in mats) m.Destroy();
    }
}
