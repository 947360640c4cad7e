namespace Kuvra;

/// <summary>The electric arcs that crawl over the funnel.</summary>
public partial class Tornado
{
    public const int MAX_ARCOS = 8;
    const int PUNTOS_ARCO = 11;
    const int TRAMOS_ARCO = PUNTOS_ARCO - 1 + 2 * 2;      // the line and up to two forks of two pieces
    const float POR_FUERA = ESQUINA - 1f;                 // the slabs turn: anything nearer than their corners is inside them
    const float RESPLANDOR = 7.5f;                        // width of rim and halo, times that of the arc
    const float LARGO_ARCO = 4.5f;                        // metres at least, at scale 1: a shorter one is a scribble
    const float ARCO_DESDE = 0.66f, ARCO_HASTA = 0.92f;   // of the funnel's height, where one begins: under the eyes it would be a mouth
    const float ARCO_APAGADO = 1.7f, ARCO_ENTERO = 2.2f;  // metres from an eye: nearer than the first nothing of an arc shows
    const int LUGARES_ARCO = 8;                           // so many are tried for one that is clear of the face

    readonly record struct Electricidad(int Arcos, float Vuelta, float PausaMin, float PausaMax, float Grosor, int Ramas);

    static readonly Electricidad[] ELECTRICIDAD =
    [
        //  arcs  radians round  pause from, to (s)  metres thick  forks
        new(4,    0.45f,         0.32f, 0.85f,       0.07f,        1),   // level 1
        new(4,    0.45f,         0.32f, 0.85f,       0.07f,        1),   // level 2
        new(5,    0.55f,         0.22f, 0.60f,       0.07f,        1),   // level 3
        new(8,    1.10f,         0.06f, 0.28f,       0.07f,        1),   // level 4
        new(8,    1.25f,         0.04f, 0.20f,       0.09f,        2),   // level 5
    ];

    public static Material? matArco;
    static readonly Vector3[] arcPts = new Vector3[PUNTOS_ARCO];
    static readonly Curve HUSO = new(new(0f, 0.2f), new(0.25f, 1f), new(0.75f, 1f), new(1f, 0.2f)), PUNTA = new(new(0f, 1f), new(1f, 0.3f));

    public Node[]? arcos;
    public MallaRayo[]? arcoMesh;
    public float[] arcoT = [];                            // seconds until each comes or goes
    public float[] arcoTL = [], arcoAng = [];             // where it begins: share of the height, radians
    public float[] arcoTL2 = [], arcoAng2 = [];           // and where it ends
    Vector3 camLocal;                                     // where the arcs turn their flat side to

    Electricidad ElectricidadActual => ELECTRICIDAD[Calc.Clamp(nivel, 1, NIVEL_MAX) - 1];

    public void ConstruirArcos()
    {
        if (!matArco.Alive()) matArco = MallaRayo.Luz(new(1.3f, 1.6f, 1.7f), new(0.1f, 0.42f, 1f));
        arcos = new Node[MAX_ARCOS];
        arcoMesh = new MallaRayo[MAX_ARCOS];
        arcoT = new float[MAX_ARCOS];
        arcoTL = new float[MAX_ARCOS];
        arcoAng = new float[MAX_ARCOS];
        arcoTL2 = new float[MAX_ARCOS];
        arcoAng2 = new float[MAX_ARCOS];
        for (int i = 0; i < MAX_ARCOS; i++)
        {
            arcos[i] = new Node("Arco" + i, visual);
            arcoMesh[i] = new MallaRayo("Arco", TRAMOS_ARCO);
            arcoMesh[i].Mostrar(arcos[i], matArco);
            arcos[i].Active = false;
            arcoT[i] = Rng.Range(0.2f, 1.2f);
        }
    }

    public void ActualizarEstatica(float dt, float serpMul, float lagX, float lagZ)
    {
        if (!visual.Alive()) { ApagarArcos(); return; }
        if (arcos == null) ConstruirArcos();
        Electricidad e = ElectricidadActual;
        camLocal = Camera.Main is { } ojo ? visual.PointToLocal(ojo.Node.Position) : new(0f, 30f, -40f);

        for (int i = 0; i < MAX_ARCOS; i++)
        {
            Node arco = arcos![i];
            if (i >= e.Arcos) { arco.Active = false; continue; }
            arcoT[i] -= dt;
            bool vence = arcoT[i] <= 0f;
            if (arco.Active && vence)
            {
                arco.Active = false;
                arcoT[i] = Rng.Range(e.PausaMin, e.PausaMax);
            }
            else if (vence)
            {
                NacerArco(i, e.Vuelta);
                arco.Active = true;
            }
            if (arco.Active) EscribirArco(i, serpMul, lagX, lagZ, e.Grosor);
        }
    }

    void NacerArco(int i, float vuelta)
    {
        float desde = Rng.Range(ARCO_DESDE, ARCO_HASTA), ang = Rng.Range(0f, Calc.TAU), sube = Rng.Range(-0.18f, 0.18f);
        float gira = vuelta * Rng.Range(0.35f, 0.9f);
        if (Rng.Unit() < 0.5f) gira = -gira;
        for (int intento = 0; intento < LUGARES_ARCO; intento++)
        {
            TenderArco(i, desde, ang, sube, gira);
            if (!PasaPorLaCara(i)) break;
            // Golden steps spread the tries evenly over the wall.
            desde = ARCO_DESDE + (desde - ARCO_DESDE + (ARCO_HASTA - ARCO_DESDE) * ANGULO_AUREO / Calc.TAU) % (ARCO_HASTA - ARCO_DESDE);
            ang += ANGULO_AUREO;
        }
        arcoT[i] = Rng.Range(0.06f, 0.16f);
        if (nivel >= 4 && Rng.Chance(0.18f)) AudioKuvra.Zap(0.22f, Rng.Range(1.5f, 2.1f));
    }

    /// <summary>Fixes both ends of an arc, on the viewer's side and far enough apart.</summary>
    void TenderArco(int i, float desde, float ang, float sube, float gira)
    {
        bool detras = Calc.Cos(ang) * camLocal.X + Calc.Sin(ang) * camLocal.Z < 0f;
        float estira = MathF.Max(1f, LARGO_ARCO / new Vector2(EMB_ALTO * sube, Pared(EMB_ALTO * desde) * gira).Length());
        arcoTL[i] = desde;
        arcoAng[i] = detras ? ang + Calc.PI : ang;        // behind the funnel it would only be heard
        arcoTL2[i] = Calc.Clamp(desde + estira * sube, 0.15f, 0.97f);
        arcoAng2[i] = arcoAng[i] + Calc.Clamp(estira * gira, -Calc.PI / 2f, Calc.PI / 2f);
    }

    bool PasaPorLaCara(int i)
    {
        for (float b = 0f; b <= 1f; b += 0.25f)
        {
            Vector3 p = PuntoPared(Calc.Lerp(arcoTL[i], arcoTL2[i], b), Calc.Lerp(arcoAng[i], arcoAng2[i], b), serpMul, lagX, lagZ, POR_FUERA);
            if (LejosDeLosOjos(p) < ARCO_ENTERO) return true;
        }
        return false;
    }

    /// <summary>What jitter, a fork or the sway still takes to the face thins out to nothing before it gets there.</summary>
    void TrazarArco(MallaRayo malla, ReadOnlySpan<Vector3> puntos, float ancho, Curve forma)
    {
        Span<float> partes = stackalloc float[puntos.Length];
        for (int j = 0; j < puntos.Length; j++) partes[j] = Calc.SmoothStep(ARCO_APAGADO, ARCO_ENTERO, LejosDeLosOjos(puntos[j]));
        malla.Trazar(puntos, ancho, forma, partes);
    }

    public void ApagarArcos()
    {
        if (arcos == null) return;
        foreach (Node arco in arcos)
            if (arco.Alive()) arco.Active = false;
    }

    /// <summary>A jagged line on the swaying wall, a little outside it, with its ends fixed and a fork or two.</summary>
    public void EscribirArco(int i, float serpMul, float lagX, float lagZ, float grosor)
    {
        float desde = arcoTL[i], ang = arcoAng[i], sube = arcoTL2[i] - desde, gira = arcoAng2[i] - ang;
        for (int j = 0; j < PUNTOS_ARCO; j++)
        {
            float b = j / (PUNTOS_ARCO - 1f), salto = 0.11f * Calc.Sin(Calc.PI * b);
            float altura = Rng.Range(-salto, salto), angulo = Rng.Range(-salto, salto), afuera = Rng.Range(-0.01f, 0.05f);
            arcPts[j] = PuntoPared(desde + sube * b + 0.5f * altura, ang + gira * b + 0.9f * angulo, serpMul, lagX, lagZ, POR_FUERA + afuera);
        }

        float ancho = RESPLANDOR * grosor * Calc.Lerp(0.55f, 1.15f, desde);   // finer on the slim foot
        MallaRayo malla = arcoMesh![i];
        malla.Empezar(camLocal);
        TrazarArco(malla, arcPts, ancho, HUSO);
        for (int rama = 0; rama < ElectricidadActual.Ramas; rama++)
        {
            int nudo = Rng.Range(2, 8);
            float b = nudo / 10f;
            float altura = desde + sube * b + Rng.Range(-0.14f, 0.14f), angulo = ang + gira * b + Rng.Range(-0.3f, 0.3f);
            Vector3 punta = PuntoPared(altura, angulo, serpMul, lagX, lagZ, POR_FUERA + 0.06f);
            Vector3 medio = (arcPts[nudo] + punta) / 2f + 0.15f * Rng.InBall();
            TrazarArco(malla, [arcPts[nudo], medio, punta], 0.6f * ancho, PUNTA);
        }
        malla.Terminar();
    }
}
