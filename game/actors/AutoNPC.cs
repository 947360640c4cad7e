namespace Kuvra;

/// <summary>
/// A car, bus or rolling tractor. Drives laps of its own street and half of the ring road, races off when the storm is
/// near, turns back at water, and rolls over when it is blown at or too big to be swallowed.
/// </summary>
public sealed partial class AutoNPC : Behaviour
{
    // Driving: metres, seconds
    const float CARRIL = 1.75f;                     // from the middle of the street
    const float VE_AGUA = 3.5f;                     // ahead
    const float GIRO = 5f;                          // from where it turns back to where it is in the other lane
    const float GIRO_SALE = 1.5f, GIRO_ENTRA = 8f;  // how far the curve swings out on the way
    const float CURVA_PARTE = 0.2f, CURVA_MAX = 2.4f;
    const int PUNTOS_CURVA = 7, PUNTOS_GIRO = 30, PUNTOS_POR_PASO = 63;

    // Panic
    const float MIEDO = 16f, APURO = 2.1f;          // metres from the storm; times the cruising speed

    // Rolled over
    const float ALCANCE_VUELCO = 1.15f;             // suction radii
    const float ANGULO_VUELCO = 105f;               // degrees: on its side and a little further
    const float SE_ENDEREZA = 0.8f;                 // seconds before the end
    const float OTRO_VUELCO = 10f;                  // seconds until the same vehicle counts again

    /// <summary>A bus. The builder sets it before <see cref="Inicializar"/>.</summary>
    public bool esColectivo;

    Vector3[] rutaCircular = [], rutaContraria = [];    // closed, side by side and against each other; none in the block-built town
    readonly Vector3[] giro = new Vector3[PUNTOS_GIRO];     // from one lane into the other
    int siguienteGiro = PUNTOS_GIRO;                // beyond the last one: it is in its lane
    int siguienteCircular;
    Vector3 direccionCircular = Vector3.UnitZ;
    bool ejeX;                                      // its street runs along x
    float carril;                                   // the lane's other coordinate
    float sentido = 1f, velBase;

    bool volcado;
    float volcadoRestante, anguloVuelco;
    float bocinaCooldown, cooldownNotificar;
    Succionable? succ;

    /// <summary>The part that a storm can swallow.</summary>
    public Succionable? Succ => succ.Alive() ? succ : succ = Node.Get<Succionable>();
    bool TragandoAhora => Succ is { absorbido: true };

    // ── its street and its lap ──────────────────────────────────────────────
    /// <summary>Puts vehicle number i on its street: draws its speed, then its place. Where there is no street it is switched off.</summary>
    public void Inicializar(int i)
    {
        List<float> calles = GeneradorPueblo.CallesCoords;
        int n = calles.Count;
        ejeX = n == 1 || i % 2 == 0;
        int k = 0;
        while (k < n && CruzaElLago(calles[(i / 2 + k) % n])) k++;
        if (k >= n)
        {
            Node.Active = false;
            return;
        }
        float calle = calles[(i / 2 + k) % n];
        bool porAnillo = KuvraLowPoly.Activo;
        sentido = i % 4 < 2 ? 1f : -1f;
        carril = calle + CARRIL * (ejeX && porAnillo ? -sentido : sentido);   // on the right
        velBase = esColectivo ? Rng.Range(4.5f, 5.5f) : Rng.Range(5.5f, 7.5f);
        float u = Rng.Range(-GeneradorPueblo.MITAD, GeneradorPueblo.MITAD);
        Node.Position = EnCalle(u);
        if (porAnillo) PrepararCircunvalacion();
        else Encarar(ejeX ? new(sentido, 0f, 0f) : new(0f, 0f, sentido));
    }

    bool CruzaElLago(float calle) => GeneradorPueblo.HayLago && (ejeX
        ? GeneradorPueblo.LagoZ0 < calle && calle < GeneradorPueblo.LagoZ1
        : GeneradorPueblo.LagoX0 < calle && calle < GeneradorPueblo.LagoX1);

    Vector3 EnCalle(float u) => ejeX ? new(u, 0f, carril) : new(carril, 0f, u);

    /// <summary>Along its street, then round one half of the town on the ring road: always to the right.</summary>
    void PrepararCircunvalacion()
    {
        float alMedio = ejeX ? CARRIL * sentido : -CARRIL * sentido;      // from its lane
        rutaCircular = Vuelta(GeneradorPueblo.RadioCircunvalacion - CARRIL, carril, alReves: false);
        rutaContraria = Vuelta(GeneradorPueblo.RadioCircunvalacion + CARRIL, carril + 2f * alMedio, alReves: true);
        SubirALaRuta();
    }

    /// <param name="r">Half a side of the ring.</param>
    /// <param name="c">The lane of the street.</param>
    Vector3[] Vuelta(float r, float c, bool alReves)
    {
        float s = sentido;
        Span<Vector3> esquinas = ejeX
            ? [new(s * r, 0f, c), new(s * r, 0f, -s * r), new(-s * r, 0f, -s * r), new(-s * r, 0f, c)]
            : [new(c, 0f, s * r), new(s * r, 0f, s * r), new(s * r, 0f, -s * r), new(c, 0f, -s * r)];
        if (alReves) esquinas.Reverse();

        var ruta = new Vector3[esquinas.Length * PUNTOS_CURVA];
        for (int i = 0; i < esquinas.Length; i++)
        {
            Vector3 punta = esquinas[i], antes = esquinas[(i + 3) % 4] - punta, despues = esquinas[(i + 1) % 4] - punta;
            float corte = MathF.Min(CURVA_PARTE * MathF.Min(antes.Length(), despues.Length()), CURVA_MAX);
            Vector3 a = punta + corte * antes.Unit(), b = punta + corte * despues.Unit();
            for (int j = 0; j < PUNTOS_CURVA; j++)
            {
                float t = j / (PUNTOS_CURVA - 1f);
                ruta[i * PUNTOS_CURVA + j] = (1f - t) * (1f - t) * a + 2f * t * (1f - t) * punta + t * t * b;
            }
        }
        return ruta;
    }

    /// <summary>Puts the vehicle on the nearest point of its lap, or on the nearest dry one.</summary>
    void SubirALaRuta()
    {
        Vector3 aca = Node.Position, lugar = aca;
        float cerca = float.MaxValue;
        int n = rutaCircular.Length;
        for (int k = 0; k < n; k++)
        {
            Vector3 a = rutaCircular[k], tramo = rutaCircular[(k + 1) % n] - a;
            Vector3 p = a + tramo * Calc.Clamp01(Vector3.Dot(aca - a, tramo) / MathF.Max(tramo.LengthSquared(), 1e-6f));
            float d = Vector3.DistanceSquared(p, aca);
            if (d >= cerca) continue;
            (cerca, lugar, siguienteCircular, direccionCircular) = (d, p, (k + 1) % n, tramo.Unit());
        }
        if (EsAgua(lugar))
        {
            cerca = float.MaxValue;
            for (int k = 0; k < n; k++)
            {
                float d = Vector3.DistanceSquared(rutaCircular[k], aca);
                if (d >= cerca || EsAgua(rutaCircular[k])) continue;
                (cerca, lugar, siguienteCircular) = (d, rutaCircular[k], (k + 1) % n);
            }
        }
        Node.Position = lugar;
        Encarar(direccionCircular);
    }

    static bool EsAgua(Vector3 p) => GeneradorPueblo.EsAguaEnMundo(p.X, p.Z);

    void Encarar(Vector3 dir)
    {
        direccionCircular = dir;
        Node.Rotation = Turn.Look(dir);
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (cooldownNotificar > 0f) cooldownNotificar -= dt;
        if (volcado) { Rodar(dt); return; }

        float v = velBase;
        if (KuvraMain.I is { JuegoActivo: true } m && m.tornado.Alive())
        {
            float h = Calc.FlatDistance(m.tornado.Node.Position, Node.Position);
            if (h < MIEDO)
            {
                v *= APURO;
                bocinaCooldown -= dt;
                if (bocinaCooldown <= 0f)
                {
                    AudioKuvra.Bocina(0.4f);
                    bocinaCooldown = Rng.Range(2f, 4.5f);
                }
            }
            if (LeQuedaGrande(m.tornado, h)) { Volcar(bocina: 0.6f); return; }   // a grown storm reaches further than its fear
        }
        float d = Ceder(v * dt, dt);
        if (rutaCircular.Length > 0) AvanzarCircunvalacion(d);
        else AvanzarPorLaCalle(d);
    }

    bool LeQuedaGrande(Tornado t, float distancia) =>
        distancia < ALCANCE_VUELCO * t.RadioSuccion && !t.ancestral && Succ is { absorbido: false } s && s.clase > t.nivel;

    void AvanzarCircunvalacion(float d)
    {
        if (d <= 0f || TragandoAhora) return;
        Vector3 antes = Node.Position, pos = antes;
        for (int i = 0; i < PUNTOS_POR_PASO && d > 0f; i++)
        {
            Vector3 meta = siguienteGiro < PUNTOS_GIRO ? giro[siguienteGiro] : rutaCircular[siguienteCircular];
            float falta = Vector3.Distance(pos, meta);
            if (siguienteGiro == PUNTOS_GIRO && EsAgua(pos + (meta - pos).Unit() * MathF.Min(falta, VE_AGUA)))
            {
                meta = DarLaVuelta(pos);
                if (EsAgua(meta)) break;
                falta = Vector3.Distance(pos, meta);
            }
            if (falta > d + 0.0001f)
            {
                pos += (meta - pos).Unit() * d;
                break;
            }
            pos = meta;
            if (siguienteGiro < PUNTOS_GIRO) siguienteGiro++;
            else siguienteCircular = (siguienteCircular + 1) % rutaCircular.Length;
            d = MathF.Max(d - falta, 0f);
        }
        if (Vector3.DistanceSquared(pos, antes) <= 0.000001f) return;
        Node.Position = pos;
        Encarar((pos - antes).Unit());
    }

    /// <summary>Back the way it came, on the other side of the road, and the other way round from now on.</summary>
    /// <returns>The first point of the turn.</returns>
    Vector3 DarLaVuelta(Vector3 pos)
    {
        int n = rutaCircular.Length;
        (rutaCircular, rutaContraria) = (rutaContraria, rutaCircular);
        siguienteCircular = (n - siguienteCircular) % n;
        Vector3 a = rutaCircular[(siguienteCircular + n - 1) % n], tramo = rutaCircular[siguienteCircular] - a, via = tramo.Unit();
        Vector3 lugar = a + via * Calc.Clamp(Vector3.Dot(pos - a, via) + GIRO, 0f, tramo.Length());
        // Right behind a corner the other lane may already lie in the water that it turns back from.
        for (int i = 0; i < PUNTOS_CURVA && EsAgua(lugar); i++)
        {
            lugar = rutaCircular[siguienteCircular];
            siguienteCircular = (siguienteCircular + 1) % n;
            via = (rutaCircular[siguienteCircular] - lugar).Unit();
        }

        // The curve is as wide as a ragged shore allows.
        float ancho = 1f;
        while (!Trazar(ancho) && ancho > 0f) ancho -= 0.25f;
        siguienteGiro = 0;
        return giro[0];

        bool Trazar(float ancho)
        {
            Vector3 sale = pos + ancho * GIRO_SALE * direccionCircular, entra = lugar - ancho * GIRO_ENTRA * via;
            bool seco = true;
            for (int i = 0; i < PUNTOS_GIRO; i++)
            {
                float t = (i + 1f) / PUNTOS_GIRO, u = 1f - t;
                giro[i] = u * u * u * pos + 3f * u * u * t * sale + 3f * u * t * t * entra + t * t * t * lugar;
                seco &= !EsAgua(giro[i]);
            }
            return seco;
        }
    }

    /// <summary>The block-built town has no ring road: out through one tunnel, back in through the other.</summary>
    void AvanzarPorLaCalle(float d)
    {
        if (TragandoAhora) return;
        float u = (ejeX ? Node.Position.X : Node.Position.Z) + sentido * d, boca = GeneradorPueblo.BocaTunelCalle + 1.6f;
        Node.Position = EnCalle(MathF.Abs(u) > boca ? -sentido * boca : u);
    }

    // ── rolled over ─────────────────────────────────────────────────────────
    /// <summary>The player's blow.</summary>
    public void VolcarPorViento()
    {
        if (!volcado && !TragandoAhora) Volcar(bocina: 0.5f);
    }

    void Volcar(float bocina)
    {
        volcado = true;
        volcadoRestante = Rng.Range(2.5f, 4f);
        AudioKuvra.Bocina(bocina);
        if (cooldownNotificar > 0f || KuvraMain.I is not { } m) return;
        m.NotificarVuelco();
        cooldownNotificar = OTRO_VUELCO;
    }

    void Rodar(float dt)
    {
        volcadoRestante -= dt;
        float meta = volcadoRestante > SE_ENDEREZA ? ANGULO_VUELCO : 0f;
        anguloVuelco += (meta - anguloVuelco) * Calc.Clamp01(6f * dt);
        if (volcadoRestante <= 0f && anguloVuelco < 4f)
        {
            volcado = false;
            anguloVuelco = 0f;
        }
        // It turns about the middle of its floor: without a lift one half would sink into the road.
        Node.Position = Node.Position with { Y = MedioAncho * Calc.Sin(anguloVuelco * Calc.RAD) };
        Node.Rotation = Turn.Look(direccionCircular) * Turn.Euler(0f, 0f, anguloVuelco);
    }
}
