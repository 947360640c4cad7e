/*
 * Builds glowing lines, mist and a light once in Start, then reshapes them around the storm in
 * LateStep. Without the shader Start builds nothing and LateStep returns at once. Colours are read
 * from the storm on each pass, so a new skin needs no call here. The ribbons use the sway that
 * Tornado.Step leaves in serpMul, lagX and lagZ, which keeps them on the slabs. One angle, fase,
 * drives ribbons, rings and mist.
 */
namespace Kuvra;

/// <summary>The storm's energy: ribbons that wind up the funnel and circle its foot, a glowing mist, and a little light.</summary>
public sealed class TornadoEnergia : Behaviour
{
    const int CINTAS = 6, AROS = 4, PUNTOS = 64;
    const float ANGULO_AUREO = 2.39996f;                  // radians between one ribbon and the next
    const float ANCHO_CINTA = 1.3f, ANCHO_ARO = 1.625f;   // metres at scale 1
    const float BRILLO = 1.3f;
    const float NIEBLA = 35f;                             // particles per second
    const int NIEBLA_POR_CUADRO = 6;

    public Tornado? tornado;

    // Ribbons first, then rings.
    readonly LineDrawer[] trails = new LineDrawer[CINTAS + AROS];
    Material? cyan, magenta, mist;
    Light? glow;
    Particles? energyMist;
    float emissionDebt;                                   // particles owed
    float fase;                                           // turns faster as the storm grows

    protected override void Start()
    {
        tornado = Node.Get<Tornado>();
        if (Assets.Load<Shader>("EnergiaTornado") is not { } sombreador) return;
        cyan = new Material(sombreador);
        magenta = new Material(sombreador);
        mist = new Material(sombreador) { EmissionColor = new(3f, 3f, 3f, 3f) };
        mist.SetFloat("_Cloud", 1f);

        energyMist = new Node("NeblinaEnergetica", Node).Add<Particles>();
        energyMist.Material = mist;
        energyMist.Max = 100;
        energyMist.Local = true;
        energyMist.AlphaOverLife = new(new(0f, 0f), new(0.2f, 0.8f), new(1f, 0f));

        var ancho = new Curve(new(0f, 0f), new(0.2f, 1f), new(0.8f, 1f), new(1f, 0f));
        for (int i = 0; i < trails.Length; i++)
        {
            // Rings are named 10 to 13, the same numbers that Rodear hands to Angulo.
            LineDrawer l = trails[i] = new Node("EnergiaOrbital" + (i < CINTAS ? i : i + 4), Node).Add<LineDrawer>();
            l.Material = i % 2 == 0 ? cyan : magenta;
            l.Points = new Vector3[PUNTOS];
            l.Count = PUNTOS;
            l.WidthCurve = ancho;
            l.CornerVertices = 2;
            l.CapVertices = 3;
            l.Shadows = ShadowMode.Off;
            l.ReceiveShadows = false;
            // Only ribbons cross the face, so rings keep no fade array; Enroscar counts on this
            // one being there.
            if (i < CINTAS) l.Fade = new float[PUNTOS];
        }

        glow = new Node("ResplandorEnergia", Node, Vector3.UnitY).Add<Light>();
        glow.Intensity = 0.6f;
    }

    protected override void OnDestroy()
    {
        cyan?.Destroy();
        magenta?.Destroy();
        mist?.Destroy();
    }

    protected override void LateStep(float dt)
    {
        // Start fills cyan in the same run as magenta, the mist and the light, so this one null
        // check covers the others used below.
        if (!tornado.Alive() || !tornado.visual.Alive() || cyan == null) return;
        float e = tornado.Node.LocalScale.Y;   // also while the storm fades away at the end
        // Radians: level 1 turns at 1.2 per second, level 5 at 1.2 + 0.7 * 0.8 = 1.76.
        fase += dt * (1.2f + 0.7f * Calc.Clamp01((tornado.nivel - 1) / 5f));

        cyan.EmissionColor = BRILLO * tornado.estelaA;
        magenta!.EmissionColor = BRILLO * tornado.estelaB;
        glow!.Color = Color.Lerp(tornado.estelaA, tornado.estelaB, 0.5f);
        glow.Range = 5f * e;
        glow.Enabled = !App.IsMobile || KuvraMain.Grafica == KuvraMain.GRAFICA_PLENA;

        SoltarNiebla(tornado, e, dt);
        for (int i = 0; i < CINTAS; i++) Enroscar(tornado, tornado.visual, i, e);
        for (int i = 0; i < AROS; i++) Rodear(tornado.Node.Position, i, e);
    }

    void SoltarNiebla(Tornado t, float e, float dt)
    {
        energyMist!.Node.LocalScale = new(e);
        emissionDebt += NIEBLA * dt;
        // The cap keeps a long frame from bursting. After 0.4 seconds 14 are owed, 6 come out and
        // 8 wait; fractions carry over too, so short frames still add up to the rate.
        int n = Math.Min((int)emissionDebt, NIEBLA_POR_CUADRO);
        emissionDebt -= n;
        for (int i = 0; i < n; i++)
        {
            // The golden step scatters one frame's particles between heights 0.3 and 8.3. Places
            // are at scale 1, since the mist's node carries the scale.
            float f = Calc.Repeat(0.381966f * i + 1.71f * Clock.Now, 1f), h = 8f * f + 0.3f;
            float r = Tornado.Pared(h) + 0.6f, ang = 2f * fase + 19f * f;
            float c = Calc.Cos(ang), s = Calc.Sin(ang);
            float tam = 0.8f * f + 1.1f, vida = 0.45f * f + 0.65f;
            // The sideways speed is at right angles to the radius, so the mist circles the way
            // fase turns while it rises.
            energyMist.Emit(new(r * c, h, r * s), new(-1.4f * s, 0.6f, 1.4f * c), tam, vida, i % 2 == 0 ? t.estelaA : t.estelaB);
        }
    }

    /// <summary>
    /// Each number turns 3.5 percent faster than the one before, so the lines drift apart instead
    /// of turning as one block.
    /// </summary>
    float Angulo(int i) => ANGULO_AUREO * i + fase * (1f + 0.035f * i);

    /// <summary>A ribbon up the funnel. It sways and leans with the body, and leaves the face alone.</summary>
    void Enroscar(Tornado t, Node cuerpo, int i, float e)
    {
        LineDrawer l = trails[i];
        l.Width = ANCHO_CINTA * e;
        int capa = i % 3;
        float pie = 0.35f + 0.3f * capa, alto = 8.2f - 0.3f * capa, afuera = 0.6f + 0.15f * capa, ang0 = Angulo(i);
        Matrix4x4 aMundo = cuerpo.ToWorld;
        for (int k = 0; k < PUNTOS; k++)
        {
            // Feet start at 0.35, 0.65 or 0.95, yet all ribbons end at 8.55, after 1.7 turns.
            float f = k / (PUNTOS - 1f), y = pie + alto * f, ang = ang0 + 3.4f * Calc.PI * f;
            float r = Tornado.Pared(y) + afuera, c = Calc.Cos(ang), s = Calc.Sin(ang);
            var (ox, oz) = t.SerpOffset(Calc.Clamp01(y / Tornado.EMB_ALTO), t.serpMul, t.lagX, t.lagZ);
            Vector3 p = new(ox + r * c, y, oz + r * s);
            // Points are in world space; the body's matrix brings in lean, squash and scale, while
            // the width above must be scaled by hand.
            l.Points[k] = Vector3.Transform(p, aMundo);
            l.Fade![k] = t.FueraDeLaCara(c, s, p);
        }
    }

    /// <summary>A ring on the ground, the body's lean notwithstanding.</summary>
    void Rodear(Vector3 pie, int aro, float e)
    {
        // Numbered on from fourteen ribbons, of which the middle ones are not worn.
        LineDrawer l = trails[CINTAS + aro];
        l.Width = ANCHO_ARO * e;
        // Only the storm's position comes in, so height and radius take the scale here. The arc
        // spans 261 degrees and stays open.
        float y = e * (0.18f + 0.07f * aro), r = e * (3.1f + 0.32f * aro), ang0 = Angulo(10 + aro);
        for (int k = 0; k < PUNTOS; k++)
        {
            float ang = ang0 + 1.45f * Calc.PI * k / (PUNTOS - 1f);
            l.Points[k] = pie + new Vector3(r * Calc.Cos(ang), y, r * Calc.Sin(ang));
        }
    }
}
