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

    // A bolt has at most 8 pieces on its way and 6 on its branches
    const int TRAMOS = 14, VERTICES = 8 * TRAMOS, INDICES = 48 * TRAMOS;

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
    readonly Mesh[] rayosMalla = new Mesh[2];
    readonly Vector3[] puntos = new Vector3[16];
    List<Node> nubes = [];
    float tormenta = 0.5f, proximo, releerT, solBase = -1f;
    bool episodioAbierto;

    // Filled up by the pieces of a bolt
    Mesh enObra = null!;
    int vertices, indices;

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
        if (!matRayo.Alive())
        {
            matRayo = Fabrica.Unlit(Color.White);
            matRayo.BaseColor = new(2.2f, 2.5f, 3.2f);
        }
        for (int i = 0; i < rayosGO.Length; i++)
        {
            rayosMalla[i] = new Mesh("Rayo" + i) { Positions = new Vector3[VERTICES], Triangles = new int[INDICES], Dynamic = true };
            Node n = rayosGO[i] = Fabrica.Vacio("Rayo" + i, Node, Vector3.Zero);
            MeshDrawer d = n.Add<MeshDrawer>().With(rayosMalla[i], matRayo, ShadowMode.Off);
            d.ReceiveShadows = false;
            d.Bend = 0f;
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

    Vector3 Cima(float ronda)
    {
        if (nubes.Count > 0)
            for (int k = 0, primera = Rng.Range(0, nubes.Count); k < nubes.Count; k++)
            {
                Node nube = nubes[(primera + k) % nubes.Count];
                if (nube.Alive() && nube.Position.Flat().Length() >= ronda) return nube.Position;
            }
        float a = Rng.Range(0f, Calc.TAU), r = ronda + Rng.Range(20f, 90f);
        return new(r * MathF.Cos(a), Rng.Range(42f, 56f), r * MathF.Sin(a));
    }

    // ── the shape of a bolt ─────────────────────────────────────────────────
    void ArmarRayo(int slot, Vector3 desde, Vector3 hasta)
    {
        enObra = rayosMalla[slot];
        vertices = indices = 0;
        int n = Rng.Range(5, 9);
        float lejos = Ojo is { } ojo ? Vector3.Distance(ojo, hasta) : 250f;
        Vector3 derecha = CamaraKuvra.GiroMundo.Apply(Vector3.UnitX), fondo = CamaraKuvra.GiroMundo.Apply(Vector3.UnitZ);
        float largo = Vector3.Distance(desde, hasta), b = 0.11f * largo, ancho = 1.3f + 0.0035f * lejos;

        // It zigzags across the view
        puntos[0] = desde;
        puntos[n] = hasta;
        for (int i = 1; i < n; i++)
        {
            float o1 = Rng.Range(0.3f, 1.1f), o2 = Rng.Range(-0.25f, 0.25f), o3 = Rng.Range(-0.4f, 0.4f);
            puntos[i] = desde + (hasta - desde) * (i / (float)n) + derecha * (b * (((i & 1) == 0 ? o1 : -o1) + o2)) + fondo * (b * o3);
        }
        for (int i = 0; i < n; i++) Tramo(puntos[i], puntos[i + 1], ancho);

        float e = 0.6f * largo / n;
        for (int k = Rng.Range(1, 3); k > 0; k--)
        {
            Vector3 p = puntos[Rng.Range(1, Math.Max(n - 2, 2))];
            int m = Rng.Range(2, 4);
            float lado = Rng.Unit() >= 0.5f ? -1f : 1f;
            for (; m > 0; m--)
            {
                float r1 = Rng.Range(0.4f, 1f), r2 = Rng.Range(0.5f, 1f), r3 = Rng.Range(-0.5f, 0.5f);
                Vector3 q = p + derecha * (e * r1 * lado) + new Vector3(0f, -e * r2, 0f) + fondo * (e * r3);
                Tramo(p, q, 0.55f * ancho);
                p = q;
            }
        }

        // What this bolt does not need lies folded up in its first point.
        for (int i = vertices; i < VERTICES; i++) enObra.Positions[i] = desde;
        Array.Clear(enObra.Triangles, indices, INDICES - indices);
        enObra.RecalculateBounds().Changed();
    }

    /// <summary>A square tube that shows from all sides.</summary>
    void Tramo(Vector3 a, Vector3 b, float w)
    {
        if ((b - a).LengthSquared() < 0.0001f) return;
        Vector3 d = Vector3.Normalize(b - a);
        Vector3 u = Vector3.Normalize(Vector3.Cross(d, MathF.Abs(d.X) < 0.9f ? Vector3.UnitX : Vector3.UnitZ)), v = Vector3.Normalize(Vector3.Cross(d, u));
        float h = w / 2f;
        int s = vertices;
        Vector3[] p = enObra.Positions;
        int[] t = enObra.Triangles;
        for (int fin = 0; fin < 2; fin++)
        {
            Vector3 c = fin == 0 ? a - h * d : b + h * d;
            p[vertices++] = c + h * u; p[vertices++] = c + h * v; p[vertices++] = c - h * u; p[vertices++] = c - h * v;
        }
        for (int i = 0; i < 4; i++)
        {
            int j = (i + 1) % 4;
            Cara(i, j, j + 4); Cara(i, j + 4, i + 4);
            Cara(i, j + 4, j); Cara(i, i + 4, j + 4);
        }

        void Cara(int x, int y, int z) { t[indices++] = s + x; t[indices++] = s + y; t[indices++] = s + z; }
    }
}
