namespace Kuvra;

/// <summary>What the held power cards add to the storm's looks.</summary>
public partial class Tornado
{
    const int PUNTOS_IMAN = 40;
    const float BURBUJA = 8.5f;                           // metres across at scale 1

    // The thunder cloud rides beside the storm's shoulder as the camera sees it: right, up, ahead. Over the middle it would
    // be inside the funnel, or inside the hat.
    static readonly Vector3 LUGAR_NUBE = new(6.3f, 9.4f, -1.5f);
    static readonly Color NUBARRON = new(0.42f, 0.41f, 0.54f), LUZ_NUBARRON = new(0.3f, 0.28f, 0.42f);
    static readonly Vector3[] ZIGZAG = [new(0.3f, -0.4f, 0f), new(-0.55f, -2.1f, 0f), new(0.5f, -2.3f, 0f), new(-0.5f, -4.7f, 0f)];

    static readonly (Vector3 centro, Vector3 tam)[] BOLLOS_NUBE =
    [
        (new(-1.35f, -0.10f,  0.0f), new(2.0f, 1.5f, 1.8f)),
        (new(-0.20f,  0.35f,  0.1f), new(2.6f, 2.3f, 2.2f)),
        (new( 0.90f,  0.15f, -0.1f), new(2.0f, 1.8f, 1.9f)),
        (new( 1.70f, -0.25f,  0.0f), new(1.5f, 1.1f, 1.4f)),
        (new( 0.10f, -0.40f, -0.4f), new(3.0f, 1.1f, 1.8f)),
    ];

    public readonly HashSet<string> rigsActivos = [];
    public LineDrawer? anilloIman;
    public Node? nubeRayos, boltRayos, burbujaEscudo;
    public float boltTimer;
    Material? matNubeRayos;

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
        nubeRayos = new Node("NubeRayos", padre);
        matNubeRayos = Fabrica.Solido(NUBARRON);
        matNubeRayos.SetKeyword("_EMISSION", true);
        foreach (var (centro, tam) in BOLLOS_NUBE)
            Fabrica.Bola("PuffRayo", nubeRayos, matNubeRayos, sombra: false, seg: 8, anillos: 5, centro, default, tam);

        var rayo = new MallaRayo("Bolt", ZIGZAG.Length - 1);
        rayo.Empezar(new(0f, 0f, -100f));
        rayo.Trazar(ZIGZAG, 1.7f, new(new(0f, 1f), new(0.67f, 0.75f), new(1f, 0.1f)));
        rayo.Terminar();
        boltRayos = new Node("Bolt", nubeRayos);
        rayo.Mostrar(boltRayos, KuvraMain.LuzDeRayo);
        boltRayos.Active = false;
        LlevarNube();
    }

    /// <summary>The cloud stays upright and on its side of the picture, however the body leans.</summary>
    void LlevarNube()
    {
        Quaternion giro = Camera.Main is { } ojo ? Turn.Look(ojo.Node.Forward.Flat()) : CamaraKuvra.GiroMundo;
        Vector3 lugar = LUGAR_NUBE with { Y = 0.2f * Calc.Sin(2f * Clock.Now) };
        nubeRayos!.Position = visual!.PointToWorld(new(0f, LUGAR_NUBE.Y, 0f)) + giro.Apply(lugar * escalaActual);
        nubeRayos.Rotation = giro;
        matNubeRayos!.EmissionColor = LUZ_NUBARRON * (boltRayos!.Active ? 1f : 0.5f);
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
        if (nubeRayos.Alive()) LlevarNube();
        if (burbujaEscudo.Alive()) burbujaEscudo.LocalScale = new(BURBUJA * (1f + 0.05f * Calc.Sin(3f * Clock.Now)));
    }
}
