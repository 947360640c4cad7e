namespace Kuvra;

/// <summary>
/// The body that all enemy storms share: a funnel of spinning slabs, scraps of wind around it, a scowling face that
/// stands in front, dust at the foot. A storm dresses it piece by piece and moves it with one call a frame.
/// </summary>
public sealed partial class CuerpoTormenta
{
    public const float ESCALA_NACE = 0.15f;                    // of a storm that makes an entrance
    const float CRECE_DURA = 1.6f;                             // seconds

    const float PIE = 0.35f;                                   // height of the lowest slab
    const float OJOS_Y = 3.9f;                                 // and of the eyes
    const float RADIO_PIE = 0.45f, RADIO_SUBE = 0.342f;        // the funnel's radius there, and per metre of height
    const float TORSION = 15f;                                 // degrees from slab to slab
    const float ANGULO_DORADO = 2.399f;                        // radians from one scrap of wind to the next
    const float OJO_X = 0.58f;                                 // half the distance between the eyes
    const float INCLINA_MAX = 16f, BAMBOLEO = 2.5f;            // degrees
    const float APLASTA_DURA = 0.35f;                          // seconds

    /// <summary>Slabs and wind of one storm: how they are called, how fast they spin, who casts shadows.</summary>
    /// <param name="Letra">Last letter of the names of its parts.</param>
    /// <param name="GiroPie">Degrees per second of the lowest slab; the top one is faster by <paramref name="GiroSube"/>.</param>
    public readonly record struct Corte(string Letra, bool Ligero, float GiroPie, float GiroSube);

    public readonly Node visual;                               // leans and squashes
    public readonly List<Node> conos = [];                     // slabs, the lowest first
    public readonly List<Vector3> posBaseConos = [];
    public readonly List<float> velGiro = [];                  // degrees per second
    public readonly List<Material> matsConos = [];             // one a slab
    public readonly List<Color> colores = [];                  // of the slabs at rest
    public readonly List<Material> matsPropios = [];           // everything else that was made for this storm
    public Node ojos = null!;
    public Node careta = null!;
    public readonly Node[] pupilas = new Node[2], cejas = new Node[2];
    public Particles polvo = null!;

    readonly Corte corte;
    public float squashT;
    float faseWobble;

    public CuerpoTormenta(Node duenio, Corte corte, Func<int, float, Color> color)
    {
        this.corte = corte;
        visual = new Node("Visual", duenio);
        int n = Fabrica.LajasRival(corte.Ligero), cadaCuantas = corte.Ligero ? 4 : 2;
        for (int k = 0; k < n; k++)
        {
            float t = k / (n - 1f), y = PIE + Fabrica.RIVAL_ALTO * t, ancho = 2f * Radio(y) * Fabrica.CinturaRival(y);
            Color c = color(k, t);
            Material mat = Fabrica.CuerpoRival(c);
            mat.SetFloat("_Trasluz", Trasluz(c));
            Vector3 pos = new(0f, y, 0f);
            ShadowMode sombra = Tornado.CUERPO_SOLIDO && k % cadaCuantas == 0 ? ShadowMode.On : ShadowMode.Off;
            conos.Add(Fabrica.LajaEmbudo("Laja" + corte.Letra + k, visual, mat, sombra, pos, new(0f, TORSION * k, 0f),
                new(ancho, Fabrica.GrosorLaja(n, Fabrica.RIVAL_ALTO, t), ancho), Fabrica.HuecoRival(t)));
            posBaseConos.Add(pos);
            float giro = corte.GiroPie + corte.GiroSube * t + 4f * (k % 5);
            velGiro.Add(k % 2 == 1 ? giro : -giro);            // neighbours against each other
            matsConos.Add(mat);
            colores.Add(c);
        }
        velos = [.. conos.Select(laja => new Velo { dibujo = laja.Get<MeshDrawer>()! })];
    }

    /// <summary>
    /// Light that shines through a slab, or its shaded side is grey cardboard. Pure paint takes much less before it burns
    /// out; in steps, since each value is a draw of its own.
    /// </summary>
    static float Trasluz(Color c)
    {
        const float BRILLO = 0.3f;
        Color l = c.ToLinear();
        float gris = 0.2126f * l.R + 0.7152f * l.G + 0.0722f * l.B, mayor = MathF.Max(l.R, MathF.Max(l.G, l.B));
        float brilla = 0.24f * MathF.Pow(mayor / MathF.Max(gris, 0.01f), 2.2f) * mayor;   // as the shader counts it
        return brilla <= BRILLO ? 1f : MathF.Pow(2f, MathF.Floor(MathF.Log2(BRILLO / brilla)));
    }

    /// <summary>Of the funnel at a height, without the waist.</summary>
    public static float Radio(float y) => RADIO_PIE + RADIO_SUBE * y;

    /// <summary>From the foot's colour to the top's; every third slab half way to the vein's, if there is one.</summary>
    public static Color Degrade(Color pie, Color copa, Color? veta, int k, float t)
    {
        Color c = Color.Lerp(pie, copa, t);
        return veta is { } v && k % 3 == 0 ? Color.Lerp(c, v, 0.5f).WithAlpha(c.A) : c;
    }

    Material Propio(Material m)
    {
        matsPropios.Add(m);
        return m;
    }

    // ── wind ────────────────────────────────────────────────────────────────
    /// <summary>An empty node beside the funnel that spins: the next scrap of wind hangs there.</summary>
    public Node Rastro(string nombre, int i, float velocidad)
    {
        float a = ANGULO_DORADO * i, r = 0.3f + 0.2f * (i % 4);
        return Giratorio(nombre + corte.Letra + i, new(r * Calc.Cos(a), 1f + 1.5f * i, r * Calc.Sin(a)), velocidad);
    }

    Node Giratorio(string nombre, Vector3 pos, float velocidad)
    {
        Node n = Fabrica.Vacio(nombre, visual, pos);
        n.Add<GiroSimple>().velocidad = velocidad;
        return n;
    }

    /// <summary>Scraps that fly on the outer wall, each alone on its height.</summary>
    public void Rastros(int cuantos, Color color)
    {
        Material mat = Propio(Fabrica.Transp(color));
        for (int i = 0; i < cuantos; i++)
        {
            float giro = 90f + 22f * i, r = Radio(1f + 1.5f * i) + 0.32f;
            Fabrica.CuboEdifSinSombra("Rastro", Rastro("Rastro", i, i % 3 == 0 ? giro : -giro), mat,
                new(r, 0f, 0f), new(7f, -90f, i % 2 == 0 ? -7f : 7f), new(0.9f * r, 0.1f, 0.22f));
        }
    }

    /// <summary>Ribbons of three pieces that climb a little on their way round.</summary>
    public void Cintas(Color color, float giroBase, params ReadOnlySpan<string> nombres)
    {
        Material mat = Propio(Fabrica.Transp(color));
        for (int j = 0; j < nombres.Length; j++)
        {
            float y = 2.4f + 2.8f * j, r = Radio(y) + 0.5f, giro = giroBase + 25f * j;
            Node cinta = Giratorio(nombres[j], new(0f, y, 0f), j % 2 == 0 ? -giro : giro);
            for (int l = 0; l < 3; l++)
            {
                float a = 32f * l * Calc.RAD;
                Fabrica.CuboEdifSinSombra("Seg" + corte.Letra + l, cinta, mat,
                    new(r * Calc.Cos(a), 0.12f * l, r * Calc.Sin(a)), new(0f, -(32f * l + 90f), 0f), new(0.55f * r, 0.17f, 0.35f));
            }
        }
    }

    // ── face ────────────────────────────────────────────────────────────────
    /// <param name="ceja">Belongs to the caller, who may share it.</param>
    /// <param name="enojo">Degrees by which the brows fall towards the nose.</param>
    public void Cara(Color blanco, Color pupila, Material ceja, Vector3 tamCeja, float enojo)
    {
        ojos = new Node("Ojos", visual, new(0f, OJOS_Y, 0f));
        careta = Fabrica.CaretaRival(ojos);
        Material matOjo = Propio(Fabrica.Unlit(blanco)), matPupila = Propio(Fabrica.Unlit(pupila));
        for (int i = 0; i < 2; i++)
        {
            float lado = i == 0 ? -1f : 1f;
            string letra = i == 0 ? "I" : "D";
            Node ojo = Fabrica.Prim(Shape.Sphere, "Ojo" + letra, careta, matOjo,
                new(lado * OJO_X, 0f, 1.35f), Vector3.Zero, new(0.75f, 0.85f, 0.45f));
            pupilas[i] = Fabrica.Prim(Shape.Sphere, "Pup" + letra, ojo, matPupila, new(0f, 0f, 0.42f), Vector3.Zero, new(0.45f, 0.45f, 0.3f));
            cejas[i] = Fabrica.PrimSinSombra(Shape.Cube, "Ceja" + letra, careta, ceja,
                new(lado * OJO_X, 0.52f, 1.5f), new(0f, 0f, lado * enojo), tamCeja);
        }
    }

    /// <summary>Dust at the foot. Size, life and speed are ranges.</summary>
    public Particles Polvo(Color colorA, Color colorB, Vector2 tam, Vector2 vida, Vector2 vel, int max, float porSegundo, float radio)
    {
        polvo = new Node("Polvo" + corte.Letra, visual).Add<Particles>();
        polvo.Material = Fabrica.MatParticulas();
        (polvo.ColorA, polvo.ColorB) = (colorA, colorB);
        (polvo.Size, polvo.Life, polvo.Speed) = (tam, vida, vel);
        (polvo.Max, polvo.Rate) = (max, porSegundo);
        (polvo.Shape, polvo.Radius) = (EmitterShape.Circle, radio);
        polvo.ScaleWithParents = true;
        return polvo;
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    /// <summary>The scale so many seconds into an entrance: it swells a little beyond its size, then falls back to it.</summary>
    public static float EscalaAlLlegar(float t, float final)
    {
        float u = Calc.Clamp01(t / CRECE_DURA), meta = final * (u <= 0.85f ? 1.1f : 1f);
        return ESCALA_NACE + (meta - ESCALA_NACE) * u * u * (3f - 2f * u);
    }

    /// <summary>Spins and snakes, in every state of the match, and leans by so many degrees for each metre per second.</summary>
    public void Mover(float dt, Vector3 velocidad, float inclina, float ritmo)
    {
        for (int i = 0; i < conos.Count; i++)
            conos[i].LocalRotation = Quaternion.Normalize(conos[i].LocalRotation * Turn.Yaw(velGiro[i] * dt));
        Fabrica.SerpearEmbudoRival(conos, posBaseConos, ojos, 1f);
        faseWobble += ritmo * dt;
        visual.LocalRotation = Turn.Euler(
            Calc.Clamp(inclina * velocidad.Z, -INCLINA_MAX, INCLINA_MAX) + BAMBOLEO * Calc.Sin(faseWobble), 0f,
            Calc.Clamp(-inclina * velocidad.X, -INCLINA_MAX, INCLINA_MAX) + BAMBOLEO * Calc.Cos(0.8f * faseWobble));
        visual.LocalScale = Vector3.One;
        DejarVer(velocidad, dt);
    }

    /// <summary>Crouches and trembles before it strikes; else lives out the last squash.</summary>
    public void Aplastar(float dt, bool agachado)
    {
        this.agachado = agachado;
        if (agachado)
        {
            float s = 1.14f * (1f + 0.03f * Calc.Sin(45f * Clock.Now));
            visual.LocalScale = new(s, 0.78f, s);
        }
        else if (squashT > 0f)
        {
            squashT -= dt;
            float g = Calc.Sin((1f - Calc.Clamp01(squashT / APLASTA_DURA)) * Calc.PI);
            visual.LocalScale = new(1f + 0.2f * g, 1f - 0.24f * g, 1f + 0.2f * g);
        }
    }

    /// <summary>Turns the face along a level direction.</summary>
    public void Mirar(Vector3 hacia, float dt)
    {
        hacia.Y = 0f;
        if (hacia.LengthSquared() > 0.1f) ojos.Rotation = Turn.Slerp(ojos.Rotation, Turn.Look(hacia), 4f * dt);
    }

    /// <summary>Materials are not freed with the nodes that show them.</summary>
    public void Soltar()
    {
        foreach (Material m in matsConos) m.Destroy();
        foreach (Material m in matsPropios) m.Destroy();
    }
}
