/*
 * Moves the foot of a waterfall: foam cubes that hop and turn, vapour cubes that rise and shrink,
 * and two water materials that slide. Crear works out the cubes from the hash hc, so one hash
 * gives one arrangement, and Poner files the rest pose, phase and speed of a cube under one index
 * in parallel arrays. Step then finds each pose afresh from the clock and the rest pose, so no
 * error piles up and nothing has to catch up after a rest.
 */
namespace Kuvra;

/// <summary>Foam that bobs and vapour that rises at the foot of a waterfall.</summary>
public sealed class EspumaCascada : Behaviour
{
    const int ESPUMAS = 16, VAPORES = 5, PIEZAS = ESPUMAS + VAPORES;
    const float VISTA = 150f;    // metres: beyond, nobody sees it move

    /// <summary>
    /// Shared by all waterfalls; Crear makes them again when they are no longer alive.
    /// </summary>
    static Material? matEspuma, matVapor;

    readonly Node[] piezas = new Node[PIEZAS];
    readonly Vector3[] basePos = new Vector3[PIEZAS], baseEsc = new Vector3[PIEZAS];
    readonly float[] fase = new float[PIEZAS], vel = new float[PIEZAS];
    bool lista;

    /// <summary>Water that shoots into the pool. Its owner keeps the material; here it only runs.</summary>
    public Material? chorroA, chorroB;
    public float velChorroA = 1.3f, velChorroB = 0.85f;   // repeats per second

    public static EspumaCascada Crear(Node? padre, Vector3 posBase, Vector3 posLabio, int hc, Material? chorroA, Material? chorroB)
    {
        var e = new Node("EspumaCascada", padre) { Position = posBase }.Add<EspumaCascada>();
        int h = Calc.Abs(hc);
        e.chorroA = chorroA;
        e.chorroB = chorroB;
        e.velChorroA = 1.2f + 0.5f * (h % 7) / 7f;
        e.velChorroB = 0.75f + 0.3f * (h % 5) / 5f;
        if (!matEspuma.Alive()) matEspuma = Fabrica.Transp(new(0.78f, 0.93f, 1f, 0.75f));
        if (!matVapor.Alive()) matVapor = Fabrica.Transp(new(1f, 1f, 1f, 0.42f));

        for (int i = 0; i < ESPUMAS; i++)
        {
            int m = Calc.Abs(unchecked(hc + 37 * i));
            float angulo = m % 360 * Calc.RAD, lejos = 0.3f + 1.7f * (m % 7) / 7f, lado = 0.11f + 0.16f * (m % 5) / 5f;
            var pos = new Vector3(MathF.Cos(angulo) * lejos, 0.08f, MathF.Sin(angulo) * lejos * 0.5f);
            Node n = Fabrica.PrimSinSombra(Shape.Cube, "Esp", e.Node, matEspuma, pos, Vector3.Zero, new(lado));
            e.Poner(i, n, faseN: 6.28f * (m % 13) / 13f, velN: 5f + 5f * (m % 9) / 9f);
        }
        for (int i = 0; i < VAPORES; i++)
        {
            int m = Calc.Abs(unchecked(hc + 91 * i)), c = m % 5 - 2;
            var tam = new Vector3(0.7f + 0.15f * (m % 4), 0.45f, 0.5f);
            Node n = Fabrica.PrimSinSombra(Shape.Cube, "Vap", e.Node, matVapor, new(0.4f * c, 0.25f, 0.1f), Vector3.Zero, tam);
            // posLabio is added in world space, so this must stand before Poner, which reads the
            // LocalPosition that comes of it.
            if (i >= 3) n.Position = posLabio + new Vector3(0.3f * c, 0.2f, 0f);   // two of them at the lip
            e.Poner(ESPUMAS + i, n, faseN: m % 17 / 17f, velN: 0.45f + 0.25f * (m % 6) / 6f);
        }
        // Opens the way for Step, which must not touch the arrays before all pieces are filed.
        e.lista = true;
        return e;
    }

    void Poner(int i, Node n, float faseN, float velN)
    {
        (piezas[i], basePos[i], baseEsc[i], fase[i], vel[i]) = (n, n.LocalPosition, n.LocalScale, faseN, velN);
    }

    protected override void Step(float dt)
    {
        float t = Clock.Now;
        // The water comes before the distance test, so it still runs when the foam rests.
        if (chorroA.Alive()) Correr(chorroA, velChorroA);
        if (chorroB.Alive()) Correr(chorroB, velChorroB);
        if (!lista || (Camera.Main is { } cam && Vector3.DistanceSquared(cam.Node.Position, Node.Position) > VISTA * VISTA)) return;

        for (int j = 0; j < PIEZAS; j++)
        {
            Node n = piezas[j];
            if (!n.Alive()) continue;
            if (j < ESPUMAS)
            {
                // s swings between 0 and 1: a cube comes back to its rest height at each hop and
                // swells from 0.8 to 1.25 of its size.
                float s = MathF.Abs(MathF.Sin(t * vel[j] + fase[j]));
                n.LocalPosition = basePos[j] + new Vector3(0f, s * (baseEsc[j].X + 0.22f), 0f);
                n.LocalRotation = Turn.Yaw(90f * t + 57f * fase[j]);
                n.LocalScale = baseEsc[j] * (0.8f + 0.45f * s);
            }
            else
            {
                // c climbs from 0 to 1 and starts again. The size goes 0.4, 1.4, 0.4, so the jump
                // back down falls where the puff is smallest.
                float c = Calc.Repeat(t * vel[j] + fase[j], 1f);
                n.LocalPosition = basePos[j] + new Vector3(0f, c, 0f);
                n.LocalScale = baseEsc[j] * (MathF.Sin(Calc.PI * c) + 0.4f);
            }
        }
    }

    static void Correr(Material m, float vel) => m.SetVector("_Desliza", new(0f, vel, 0f, 0f));
}
