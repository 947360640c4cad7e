namespace Kuvra;

/// <summary>The body: 44 twisted slabs, a crown of cloud, a face, and the shape that others ask for.</summary>
public partial class Tornado
{
    // ── the funnel, in metres at scale 1 ────────────────────────────────────
    public const float EMB_ALTO = 8.5f, EMB_PIE = 0.4f, EMB_COPA = 3.8f, EMB_CURVA = 1.5f;
    public const float CINTURA_Y = 5f, CINTURA_MEDIO = 2.3f, CINTURA_PROF = 0.12f;
    public const float HUECO_DESDE = 0.4f, HUECO_MAX = 0.74f;
    public const float CARA_FRENTE = 1.4f, SOMBRERO_Y = 9.9f;

    // In a match a hat is worn smaller and on the rim, with the cloud out of its way: higher up it is behind the goal panel.
    // Only a flat one has room there.
    const float CORONA_HUNDIDA = 1.6f;
    static readonly (float alto, float talla) CALADO = (8.8f, 0.66f), CHATO_CALADO = (9.5f, 0.8f);

    const int LAJAS = 44;
    const float LAJA_PIE = 0.35f, LAJA_TORSION = 15f;     // height of the lowest one; degrees from one to the next
    const float ESQUINA = 1.4142f;                        // a square's corner stands farther out than its side
    const float ANGULO_AUREO = 137.5f * Calc.RAD;         // steps of it spread any number of things evenly round the funnel
    const int PUFFS = 9;

    static readonly Color PIEDRA_PIE = new(0.92f, 0.88f, 0.82f), PIEDRA_COPA = new(0.85f, 0.92f, 1f);

    public Node? visual;                                  // holds the whole body; leans and squashes

    // One entry a slab, from the foot up.
    public readonly List<Node> conos = [];
    public readonly List<float> velGiro = [];             // degrees per second
    public readonly List<Material> matsConos = [];
    public readonly List<Color> coloresBase = [];
    public readonly List<Vector3> posBaseConos = [], escBaseConos = [];
    public bool coloresLimpios = true;                    // the slabs show coloresBase

    public Node? corona;
    public float coronaY = 8.85f;
    public readonly List<Node> escombros = [];            // cubes that circle the foot
    public Particles? motas, papelitos, polvo;
    public Node? remeraDisfraz;

    public void Construir()
    {
        Node.GetOrAdd<TornadoEnergia>();
        visual = new Node("Visual", Node);
        ArmarLajas(visual);
        remeraDisfraz = Fabrica.Prim(Shape.Cube, "RemeraDisfraz", visual, Fabrica.Lit(new(0.92f, 0.3f, 0.3f)),
            new(0f, 3.1f, 2.35f), new(12f, 0f, 0f), new(1.5f, 1.3f, 0.1f));
        remeraDisfraz.Active = false;
        ArmarCorona(visual);
        motas = CrearMotas(visual);
        ArmarCara(Node);
        ArmarEscombros(visual);
        polvo = CrearPolvo(visual);
        papelitos = CrearPapelitos(visual);
        AplicarSkin();
    }

    void ArmarLajas(Node padre)
    {
        for (int i = 0; i < LAJAS; i++)
        {
            float t = i / (LAJAS - 1f), y = LAJA_PIE + (EMB_ALTO - LAJA_PIE) * t;
            float ancho = 2f * Perfil(y) * FactorCintura(y);
            Color color = ColorLaja(i, PIEDRA_PIE, PIEDRA_COPA, t);
            Material mat = Fabrica.Solido(color);
            mat.SetFloat("_Trasluz", 1f);
            Vector3 pos = new(0f, y, 0f), escala = new(ancho, 0.21f + 0.1f * t, ancho);
            // Every other shadow is enough: they fall into each other.
            ShadowMode sombra = i % 2 == 0 ? ShadowMode.On : ShadowMode.Off;
            float giro = 160f * t + 180f + 8f * (i % 5);

            conos.Add(Fabrica.LajaEmbudo("Laja" + i, padre, mat, sombra, pos, new(0f, LAJA_TORSION * i, 0f), escala, HuecoLaja(t)));
            velGiro.Add(i % 2 == 0 ? giro : -giro);
            matsConos.Add(mat);
            coloresBase.Add(color);
            posBaseConos.Add(pos);
            escBaseConos.Add(escala);
        }
    }

    void ArmarCorona(Node padre)
    {
        corona = new Node("Corona", padre, new(0f, coronaY, 0f));
        for (int k = 0; k < PUFFS; k++)
        {
            float r = Rng.Unit();
            Color tinte = new(0.55f + 0.2f * r, 0.53f + 0.17f * r, 0.66f + 0.14f * r, 0.75f - 0.15f * r);
            float ang = Calc.TAU * k / PUFFS, radio = k % 2 == 0 ? 2.7f : 3.5f;
            float alto = Rng.Range(-0.3f, 0.5f), tam = Rng.Range(3.2f, 5.2f);
            Node puff = Fabrica.PuffGO("PuffCorona", corona, new(radio * Calc.Cos(ang), alto, radio * Calc.Sin(ang)), tam, tinte);
            puff.Get<MeshDrawer>()!.Mesh = MallasTornado.Nube;
        }
    }

    static Particles CrearMotas(Node padre)
    {
        var p = new Node("MotasOrbita", padre, new(0f, 3.2f, 0f)).Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        p.ColorA = new(0.95f, 0.9f, 0.8f, 0.55f);
        p.ColorB = new(0.82f, 0.78f, 0.7f, 0.35f);
        p.Size = new(0.12f, 0.32f);
        p.Life = new(1.4f, 2.4f);
        p.Speed = default;
        p.Max = 120;
        p.Rate = 42f;
        p.Shape = EmitterShape.Circle;
        p.Radius = 2.6f;
        p.Thickness = 0.35f;
        p.Orbit = new(4.5f, 6.5f);
        p.DriftA = new(0f, 0.6f, 0f);
        p.DriftB = new(0f, 1.4f, 0f);
        p.Local = p.ScaleWithParents = true;
        return p;
    }

    public Particles CrearPolvo(Node padre)
    {
        var p = new Node("Polvo", padre).Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        p.ColorA = new(0.78f, 0.68f, 0.55f, 0.5f);
        p.ColorB = new(0.9f, 0.85f, 0.75f, 0.35f);
        p.Size = new(0.8f, 2.4f);
        p.Life = new(0.5f, 1.2f);
        p.Speed = new(2f, 5f);
        p.Max = 240;
        p.Rate = 60f;
        p.Shape = EmitterShape.Circle;
        p.Radius = 1.2f;
        p.Lift = 35f;                                     // or half of every cloud is under the ground
        p.AlphaOverLife = new(new(0f, 1f), new(0.5f, 0.9f), new(1f, 0f));
        p.SizeOverLife = new(new(0f, 0.7f), new(1f, 1.5f));
        p.ScaleWithParents = true;
        return p;
    }

    static Particles CrearPapelitos(Node padre)
    {
        var p = new Node("Papelitos", padre).Add<Particles>();
        p.Material = Efectos.Papel;
        p.ColorA = new(1f, 0.4f, 0.75f);
        p.ColorB = new(0.35f, 0.85f, 1f);
        p.Size = new(0.12f, 0.3f);
        p.Life = new(0.9f, 1.6f);
        p.Speed = new(3f, 7f);
        p.Max = 200;
        p.Rate = 26f;
        p.Gravity = 0.25f;
        p.Shape = EmitterShape.Circle;
        p.Radius = 1.6f;
        p.Lift = 45f;
        p.Flutter = true;
        p.AlphaOverLife = Curve.FadeLate;
        p.ScaleWithParents = true;
        return p;
    }

    void ArmarEscombros(Node padre)
    {
        Material mat = Fabrica.Lit(new(0.6f, 0.5f, 0.4f));
        for (int i = 0; i < 16; i++)
            escombros.Add(Fabrica.Prim(Shape.Cube, "Escombro", padre, mat, default, default, new(Rng.Range(0.12f, 0.34f))));
    }

    // ── the shape ───────────────────────────────────────────────────────────
    static float Perfil(float h) => EMB_PIE + (EMB_COPA - EMB_PIE) * MathF.Pow(Calc.Clamp01(h / EMB_ALTO), EMB_CURVA);

    public static float FactorCintura(float h)
    {
        float x = MathF.Abs(h - CINTURA_Y) / CINTURA_MEDIO;
        if (x >= 1f) return 1f;
        float c = Calc.Cos(x * Calc.PI / 2f);
        return 1f - CINTURA_PROF * c * c;
    }

    /// <summary>Share of a slab's width that is a hole, by its place from foot (0) to top (1).</summary>
    public static float HuecoLaja(float t)
    {
        float u = Calc.Clamp01((t - HUECO_DESDE) / (1f - HUECO_DESDE));
        return HUECO_MAX * u * u;
    }

    /// <summary>World radius that the camera keeps clear at a world height above the storm's foot: the funnel and what flies round it.</summary>
    public float RadioEmbudoA(float alturaMundo)
    {
        float e = MathF.Max(escalaActual, 0.05f), h = MathF.Max(0f, alturaMundo / e);
        return h <= 8.6f ? e * (0.55f + 0.82f * h) : h <= 13.5f ? 8f * e : 0f;
    }

    /// <summary>World radius of the funnel's outer wall at a world height above the storm's foot.</summary>
    public float RadioParedA(float alturaMundo)
    {
        float e = MathF.Max(escalaActual, 0.05f);
        return e * Pared(MathF.Max(0f, alturaMundo / e));
    }

    /// <summary>The same in the body's own measure.</summary>
    public static float Pared(float h) => FactorCintura(h) * Perfil(h) * ESQUINA;

    /// <summary>A point on the swaying wall, in the body's own space.</summary>
    public Vector3 PuntoPared(float tL, float ang, float serpMul, float lagX, float lagZ, float afuera)
    {
        float y = EMB_ALTO * tL, r = (1.02f + afuera) * Perfil(y);
        var (ox, oz) = SerpOffset(tL, serpMul, lagX, lagZ);
        return new(ox + r * Calc.Cos(ang), y, oz + r * Calc.Sin(ang));
    }

    /// <summary>Colour of one slab between the foot's and the top's. Three shades in turn keep neighbours apart.</summary>
    public static Color ColorLaja(int i, Color a, Color b, float t)
    {
        t = Calc.Clamp01(t);
        float sombra = (i % 3) switch { 0 => 1f, 1 => 0.975f, _ => 0.95f };
        return (Color.Lerp(a, b, t) * (sombra * (0.94f + 0.14f * t))).WithAlpha(1f);
    }
}
