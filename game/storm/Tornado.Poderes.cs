namespace Kuvra;

/// <summary>What the held power cards add to the storm's looks.</summary>
public partial class Tornado
{
    const int PUNTOS_IMAN = 40;
    const float BURBUJA = 8.5f;                           // metres across at scale 1

    public readonly HashSet<string> rigsActivos = [];
    public LineDrawer? anilloIman;
    public Node? nubeRayos, boltRayos, burbujaEscudo;
    public float boltTimer;

    /// <summary>The first card of a kind builds its rig, a second one makes the rig stronger.</summary>
    public void AplicarVisualPoder(string? id)
    {
        if (id == null || !visual.Alive()) return;
        if (!rigsActivos.Add(id))
        {
            if (id == "iman" && anilloIman.Alive()) anilloIman.Width *= 1.4f;
            if (id == "turbo" && visual.Child("RigTurbo")?.Get<GiroSimple>() is { } giro) giro.velocidad *= 1.3f;
            return;
        }
        switch (id)
        {
            case "iman": ArmarIman(); break;
            case "turbo": ArmarTurbo(visual); break;
            case "rayos": ArmarRayos(visual); break;
            case "escudo":
                burbujaEscudo = Fabrica.Prim(Shape.Sphere, "Burbuja", visual, Fabrica.Transp(new(1f, 0.55f, 0.85f, 0.13f)),
                    new(0f, 3.6f, 0f), default, new(BURBUJA));
                break;
        }
    }

    // Not under the body: the ring on the ground does not wobble.
    void ArmarIman()
    {
        anilloIman = new Node("AnilloIman", Node).Add<LineDrawer>();
        anilloIman.Material = Fabrica.Unlit(new(1f, 0.35f, 0.25f));
        anilloIman.Local = anilloIman.Closed = true;
        anilloIman.Width = 0.28f;
        anilloIman.Points = new Vector3[PUNTOS_IMAN];
        anilloIman.Count = PUNTOS_IMAN;
        anilloIman.Shadows = ShadowMode.Off;
    }

    static void ArmarTurbo(Node padre)
    {
        Node rig = Fabrica.Vacio("RigTurbo", padre, new(0f, 0.9f, 0f));
        rig.Add<GiroSimple>().velocidad = 520f;
        Material mat = Fabrica.Transp(new(1f, 1f, 1f, 0.55f));
        for (int k = 0; k < 6; k++)
        {
            float ang = Calc.TAU * k / 6f;
            // Along the circle: yaw turns the other way than the angle.
            Fabrica.Prim(Shape.Cube, "Rafaga", rig, mat, new(1.9f * Calc.Cos(ang), 0.4f * (k % 3), 1.9f * Calc.Sin(ang)),
                new(0f, -ang * Calc.DEG, 0f), new(0.07f, 0.07f, 1.7f));
        }
    }

    void ArmarRayos(Node padre)
    {
        nubeRayos = Fabrica.Vacio("NubeRayos", padre, new(0f, 9.2f, 0f));
        for (int k = -1; k <= 1; k++)
        {
            float alto = Rng.Range(-0.2f, 0.3f), tam = Rng.Range(2.4f, 3.4f);
            Fabrica.PuffGO("PuffRayo", nubeRayos, new(1.4f * k, alto, 0f), tam, new(0.35f, 0.33f, 0.45f, 0.85f));
        }
        boltRayos = Fabrica.Prim(Shape.Cube, "Bolt", nubeRayos, Fabrica.Emisivo(new(1f, 0.95f, 0.5f), new(1f, 0.9f, 0.3f), 4f),
            new(0f, -1.4f, 0f), new(0f, 0f, 15f), new(0.18f, 2.2f, 0.18f));
        boltRayos.Active = false;
    }

    void AnimarPoderes(float dt)
    {
        if (anilloIman.Alive())
        {
            // Always the true reach, in the storm's own units.
            float r = RadioSuccion / MathF.Max(escalaActual, 0.1f) * (1f + 0.05f * Calc.Sin(5f * Clock.Now));
            float alto = MathF.Max(0.12f, AnilloSuelo.ALTURA / MathF.Max(escalaActual, 0.1f));
            for (int k = 0; k < PUNTOS_IMAN; k++)
            {
                float ang = Calc.TAU * k / PUNTOS_IMAN;
                anilloIman.Points[k] = new(r * Calc.Cos(ang), alto, r * Calc.Sin(ang));
            }
        }
        if (boltRayos.Alive() && (boltTimer -= dt) <= 0f)
        {
            boltRayos.Active = !boltRayos.Active;
            boltTimer = boltRayos.Active ? 0.12f : Rng.Range(0.5f, 1.4f);
        }
        if (burbujaEscudo.Alive()) burbujaEscudo.LocalScale = new(BURBUJA * (1f + 0.05f * Calc.Sin(3f * Clock.Now)));
    }
}
