namespace Kuvra;

/// <summary>
/// Far lightning: a bolt falls from a cloud outside the town, sky and sun flash in one to three strokes, and the thunder
/// comes when the sound has had time to arrive. Two of them may overlap.
/// </summary>
public sealed class TormentaCielo : Behaviour
{
    // Flash
    const float APAGA = 0.07f;           // seconds in which a stroke fades to a third
    const float SOL_SUBE = 0.6f;         // share by which the sun brightens
    const float RAYO_VISIBLE = 0.15f, RAYO_VUELVE = 0.06f;     // seconds at the first and the second stroke

    // Thunder
    const float SONIDO = 80f;            // metres a second: far slower than the real one, so that it can be told apart
    const float TRUENO_MAX = 3f;         // seconds

    // A bolt has at most 8 stretches on its way and 6 on its branches; each breaks into smaller pieces
    const int TRAMOS = 14, QUIEBRES = 3;
    const float RESPLANDOR = 5.5f;       // width of rim and halo, times that of the bolt

    // The clouds are listed round the sky. Taken one by one, nearly every search would end at the same edge of the picture.
    const int VUELTA_NUBES = 7;

    static readonly Curve TRONCO = new(new(0f, 0.3f), new(0.08f, 1f), new(1f, 0.8f)), RAMA = new(new(0f, 0.55f), new(1f, 0.15f));

    struct Relampago
    {
        public bool activo;
        public float t;                  // seconds since the strike
        public int nGolpes;
        public float g1, g2;             // when the second and third stroke come; the first is the strike
        public float a0, a1, a2;         // how bright they are
        public float fin;                // end of the flash
        public int rayo;                 // which bolt shows it, or -1
        public float truenoT, truenoVol; // when the thunder sounds; -1 once it has
    }

    static Material? matRayo;

    readonly Relampago[] episodios = new Relampago[2];
    readonly Node?[] rayosGO = new Node?[2];
    readonly MallaRayo[] rayosMalla = new MallaRayo[2];
    readonly Vector3[] puntos = new Vector3[16];
    List<Node> nubes = [];
    float tormenta = 0.5f, proximo, releerT, solBase = -1f;
    bool episodioAbierto;

    static Light? Sol => KuvraMain.I?.solEscena is { } sol && sol.Alive() ? sol : null;

    /// <summary>Called by the sky of every new town.</summary>
    public void Inicializar(List<Node> nubesDelPueblo, float nivelTormenta)
    {
        nubes = nubesDelPueblo;
        tormenta = Calc.Clamp01(nivelTormenta);
        CrearPool();
        for (int i = 0; i < episodios.Length; i++)
        {
            episodios[i] = default;
            rayosGO[i]!.Active = false;
        }
        Intervalo(out float mn, out float mx);
        proximo = 4f + Rng.Range(mn / 2f, mx / 2f);   // the first one comes sooner
        releerT = 5f;
    }

    void CrearPool()
    {
        if (rayosGO[0].Alive()) return;
        if (!matRayo.Alive()) matRayo = MallaRayo.Luz(new(1.6f, 1.7f, 2f), new(0.36f, 0.24f, 0.95f));
        for (int i = 0; i < rayosGO.Length; i++)
        {
            rayosMalla[i] = new MallaRayo("Rayo" + i, TRAMOS * QUIEBRES);
            Node n = rayosGO[i] = Fabrica.Vacio("Rayo" + i, Node, Vector3.Zero);
            rayosMalla[i].Mostrar(n, matRayo).Bend = 0f;
            n.Active = false;
        }
    }

    public Node? RayoGO(int i) => rayosGO[i];

    /// <summary>Brightness of a stroke that starts at g with peak a.</summary>
    public static float Golpe(float t, float g, float a) => t < g ? 0f : a * MathF.Exp(-(t - g) / APAGA);

    /// <summary>Shortest and longest wait between two strikes: the stormier, the shorter.</summary>
    public void Intervalo(out float mn, out float mx)
    {
        float s = tormenta, u;
        if (s >= 0.55f) { u = Calc.Clamp01((s - 0.55f) / 0.45f); mn = 12f - 8f * u; mx = 30f - 20f * u; }
        else if (s >= 0.15f) { u = Calc.Clamp01((s - 0.15f) / 0.4f); mn = 45f - 33f * u; mx = 100f - 70f * u; }
        else { u = Calc.Clamp01(s / 0.15f); mn = 150f - 105f * u; mx = 320f - 220f * u; }
    }

    protected override void Step(float dt)
    {
        if (dt <= 0f || !rayosGO[0].Alive()) return;
        releerT -= dt;
        if (releerT <= 0f)
        {
            releerT = 5f;
            tormenta = KuvraMain.TormentaActual;
        }
        if (tormenta > 0.02f)
        {
            proximo -= dt;
            if (proximo <= 0f)
            {
                Intervalo(out float mn, out float mx);
                proximo = Rng.Range(mn, mx);
                Disparar();
                if (tormenta > 0.4f && Rng.Chance(0.25f)) proximo = Rng.Range(0.5f, 1.4f);   // and another at once
            }
        }

        float flash = 0f;
        bool abierto = false;
        for (int i = 0; i < episodios.Length; i++)
            if (episodios[i].activo) abierto |= Avanzar(ref episodios[i], dt, ref flash);
        Iluminar(abierto, Calc.Clamp01(flash));
    }

    /// <summary>True while the flash of this episode lasts.</summary>
    bool Avanzar(ref Relampago r, float dt, ref float flash)
    {
        r.t += dt;
        flash += Golpe(r.t, 0f, r.a0);
        if (r.nGolpes > 1) flash += Golpe(r.t, r.g1, r.a1);
        if (r.nGolpes > 2) flash += Golpe(r.t, r.g2, r.a2);

        if (r.rayo >= 0) rayosGO[r.rayo]!.Active = r.t < RAYO_VISIBLE || (r.nGolpes > 1 && r.t >= r.g1 && r.t < r.g1 + RAYO_VUELVE);

        if (r.truenoT >= 0f && r.t >= r.truenoT)
        {
            AudioKuvra.Trueno(r.truenoVol);
            r.truenoT = -1f;
        }
        if (r.t < r.fin) return true;
        if (r.truenoT >= 0f) return false;
        r.activo = false;
        if (r.rayo >= 0) rayosGO[r.rayo]!.Active = false;
        return false;
    }

    void Iluminar(bool abierto, float flash)
    {
        if (abierto && !episodioAbierto)
        {
            episodioAbierto = true;
            solBase = Sol?.Intensity ?? -1f;
        }
        if (abierto)
        {
            if (solBase >= 0f && Sol is { } sol) sol.Intensity = solBase * (1f + SOL_SUBE * flash);
            Ambience.SkyMaterial?.SetFloat("_Flash", flash);
        }
        else if (episodioAbierto) Cerrar();
    }

    void Cerrar()
    {
        episodioAbierto = false;
        if (solBase >= 0f && Sol is { } sol) sol.Intensity = solBase;
        Ambience.SkyMaterial?.SetFloat("_Flash", 0f);
        solBase = -1f;
    }

    protected override void OnDisable()
    {
        if (episodioAbierto) Cerrar();
    }

    // ── a strike ────────────────────────────────────────────────────────────
    public void DispararAhora() => Disparar();

    void Disparar()
    {
        int i = !episodios[0].activo ? 0 : !episodios[1].activo ? 1 : -1;
        if (i < 0) return;

        float ronda = GeneradorPueblo.MITAD + 60f;   // the town itself is spared
        Vector3 desde = Cima(ronda);
        Vector2 lejos = new Vector2(desde.X, desde.Z) + Rng.InCircle() * 18f;
        if (lejos.Length() < ronda) lejos = lejos.Unit() * ronda;
        var hasta = new Vector3(lejos.X, -GeneradorPueblo.CURVATURA * lejos.LengthSquared() - 5f, lejos.Y);

        // The bolt does not bend with the ground, so its foot has to reach down to it.
        ArmarRayo(i, desde, BentWorld.Bend(hasta));
        Acercar(rayosGO[i]!, desde, ronda);
        rayosGO[i]!.Active = true;

        var r = new Relampago { activo = true, rayo = i, nGolpes = 1, a0 = 1f };
        if (Rng.Chance(0.85f))
        {
            r.nGolpes = 2;
            r.g1 = Rng.Range(0.16f, 0.24f);
            r.a1 = Rng.Range(0.45f, 0.7f);
            if (Rng.Chance(0.45f))
            {
                r.nGolpes = 3;
                r.g2 = r.g1 + Rng.Range(0.1f, 0.16f);
                r.a2 = Rng.Range(0.25f, 0.4f);
            }
        }
        r.fin = MathF.Max(r.g1, r.g2) + 0.3f;

        float d = Vector3.Distance(Ojo ?? Vector3.Zero, hasta);
        r.truenoT = MathF.Min(d / SONIDO, TRUENO_MAX);
        r.truenoVol = 0.95f - 0.55f * Calc.Clamp01((d - 150f) / 330f);
        episodios[i] = r;

        Ambience.SkyMaterial?.SetVector("_FlashDir", new(desde.Unit(), 0f));
    }

    static Vector3? Ojo => Camera.Main is { } cam ? cam.Node.Position : null;

    /// <summary>
    /// The clouds stand behind the mountains, which would hide all but the tip of a bolt. Shrunk towards the eye it looks the
    /// same and stands before them, on the ring round the town.
    /// </summary>
    static void Acercar(Node rayo, Vector3 cima, float ronda)
    {
        Vector3 ojo = Ojo ?? Vector3.Zero, via = (cima - ojo).Flat();
        float parte = MathF.Min(1f, (ronda - Vector3.Dot(ojo, via.Unit())) / via.Length());
        rayo.Position = ojo * (1f - parte);
        rayo.LocalScale = new(parte);
    }

    /// <summary>In the picture, and not behind the storm in its middle.</summary>
    static bool ALaVista(Vector3 p)
    {
        if (Camera.Main is not { } cam) return false;
        Vector3 punto = cam.ToScreen(p);
        return punto.Z > 0f && MathF.Abs(punto.X / Screen.Width - 0.5f) is > 0.18f and < 0.44f;
    }

    /// <summary>A cloud that the player sees, or any other outside the ring.</summary>
    Vector3 Cima(float ronda)
    {
        Vector3? otra = null;
        if (nubes.Count > 0)
            for (int k = 0, primera = Rng.Range(0, nubes.Count); k < nubes.Count; k++)
            {
                Node nube = nubes[(primera + VUELTA_NUBES * k) % nubes.Count];
                if (!nube.Alive() || nube.Position.Flat().Length() < ronda) continue;
                if (ALaVista(nube.Position)) return nube.Position;
                otra ??= nube.Position;
            }
        if (otra is { } cima) return cima;
        float a = Rng.Range(0f, Calc.TAU), r = ronda + Rng.Range(20f, 90f);
        return new(r * MathF.Cos(a), Rng.Range(42f, 56f), r * MathF.Sin(a));
    }

    // ── the shape of a bolt ─────────────────────────────────────────────────
    void ArmarRayo(int slot, Vector3 desde, Vector3 hasta)
    {
        MallaRayo malla = rayosMalla[slot];
        malla.Empezar(Ojo ?? Vector3.Zero);
        int n = Rng.Range(5, 9);
        float lejos = Ojo is { } ojo ? Vector3.Distance(ojo, hasta) : 250f;
        Vector3 derecha = CamaraKuvra.GiroMundo.Apply(Vector3.UnitX), fondo = CamaraKuvra.GiroMundo.Apply(Vector3.UnitZ);
        float largo = Vector3.Distance(desde, hasta), b = 0.11f * largo, ancho = RESPLANDOR * (1.3f + 0.0035f * lejos);

        // It zigzags across the view
        puntos[0] = desde;
        puntos[n] = hasta;
        for (int i = 1; i < n; i++)
        {
            float o1 = Rng.Range(0.3f, 1.1f), o2 = Rng.Range(-0.25f, 0.25f), o3 = Rng.Range(-0.4f, 0.4f);
            puntos[i] = desde + (hasta - desde) * (i / (float)n) + derecha * (b * (((i & 1) == 0 ? o1 : -o1) + o2)) + fondo * (b * o3);
        }

        // The branches first: the trunk covers their roots.
        float e = 0.6f * largo / n;
        Span<Vector3> rama = stackalloc Vector3[4];
        for (int k = Rng.Range(1, 3); k > 0; k--)
        {
            rama[0] = puntos[Rng.Range(1, Math.Max(n - 2, 2))];
            int m = Rng.Range(2, 4);
            float lado = Rng.Unit() >= 0.5f ? -1f : 1f;
            for (int i = 1; i <= m; i++)
            {
                float r1 = Rng.Range(0.4f, 1f), r2 = Rng.Range(0.5f, 1f), r3 = Rng.Range(-0.5f, 0.5f);
                rama[i] = rama[i - 1] + derecha * (e * r1 * lado) + new Vector3(0f, -e * r2, 0f) + fondo * (e * r3);
            }
            Trazar(malla, rama[..(m + 1)], ancho, RAMA);
        }
        Trazar(malla, puntos.AsSpan(0, n + 1), ancho, TRONCO);
        malla.Terminar();
    }

    static void Trazar(MallaRayo malla, ReadOnlySpan<Vector3> camino, float ancho, Curve forma)
    {
        Span<Vector3> fino = stackalloc Vector3[QUIEBRES * (camino.Length - 1) + 1];
        MallaRayo.Quebrar(camino, fino);
        malla.Trazar(fino, ancho, forma);
    }
}
