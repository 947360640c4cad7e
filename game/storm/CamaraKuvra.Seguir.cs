namespace Kuvra;

/// <summary>
/// The follower. It looks at the storm from behind and above, always from the same side of the world. What hides the storm
/// is met in this order: rise over it, swing round it, come nearer. Each has patience, so that the picture stays calm.
/// </summary>
public sealed partial class CamaraKuvra
{
    const float PASO_MAX = 1f / 30f;                      // longest step of the smoothing, seconds
    const float MEZCLA_VEL = 0.7f;                        // from the menu's look into the play's, per second
    const float POR_EL_SOMBRERO = 3.5f;                   // degrees that it looks higher, to bring a hat out from behind the panels

    // Behind the town's near corner hills fill the picture. For each metre that it would stand there:
    const float RINCON_ACERCA = 0.3f, RINCON_SUBE = 0.15f;   // metres

    // What is hidden, now and soon
    const float PREVE = 0.75f;                            // seconds that it looks ahead
    const float ATRASO = 0.25f;                           // seconds by which it lags behind the storm

    // Rise
    const float SUBIDA_TOPE = 22f;                        // metres
    const float SUBIDA_GUARDA = 4f;                       // seconds it stays up after the last roof
    const float SUBE_EN = 1.1f, BAJA_EN = 3f;             // seconds

    // Swing
    const int GIROS = 5;                                  // to each side
    const float GIRO_PASO = 13f;                          // degrees
    const float POR_GRADO = 0.12f, POR_VUELTA = 0.1f;     // cost of a degree aside, and of a degree away from here
    const float AHORA = 5f, PRONTO = 20f;                 // and of a house in the view: by the time it has swung, now is over
    const float LIBRE_ESPERA = 0.35f;                     // seconds of free view before it swings back
    const int K_RIVAL = AsaltoFinal.TOTAL, K_ACOSADOR = K_RIVAL + 1, RIVALES = K_ACOSADOR + 1;

    // Pull in
    const float GRACIA = 0.32f;                           // seconds that a new building is forgiven

    float alturaExtra, alturaRetenida, alturaVelocidad, despejeT;
    float yawEsquiva, velocidadEsquiva, retornoLibreT;
    float zonaT;                                          // 0 to 1: among tall buildings
    float tRecorte = 1f, graciaT;                         // share of the way from the aim out to the camera
    int torreDominante = -1;                              // the building that hides the storm, in Obstructores
    float mezclaJuego;                                    // 0 the menu's look, 1 the play's
    float alturaMira = 4.6f;                              // where it aims, in storm scales
    float kH = 3.4f, kV = 2.2f;                           // how fast it follows, per second
    Vector3 lookAhead, velSuave, miraSuave;
    bool miraLista;
    Node? objetivoPrevio;

    /// <summary>What one frame of following works with. Metres; the base is behind the storm, before anything is dodged.</summary>
    struct Toma
    {
        public float H, E;                    // capped step; storm scale
        public Vector3 Pie, Vel, Mira;        // the storm's foot and velocity; the aim point
        public readonly Vector3 Pronto => Pie + PREVE * Vel.Flat();   // where it will be
        public float Lejos, Alto;             // base distance and height
        public float Zona;
        public Tornado? Tornado;

        /// <summary>Share of a way that a follower of this rate covers in the frame.</summary>
        public readonly float K(float ritmo) => Calc.Follow(ritmo, H);
    }

    void OlvidarSeguimiento()
    {
        alturaExtra = alturaRetenida = alturaVelocidad = despejeT = 0f;
        yawEsquiva = velocidadEsquiva = retornoLibreT = zonaT = graciaT = 0f;
        tRecorte = 1f;
        torreDominante = -1;
    }

    static Vector3 Atras(float yaw, float alto, float lejos) => Turn.Yaw(yaw).Apply(new(0f, alto, -lejos));

    void Seguir(KuvraMain? m, float dt)
    {
        if (!objetivo.Alive()) return;
        if (objetivo != objetivoPrevio)
        {
            OlvidarSeguimiento();
            objetivoPrevio = objetivo;
        }
        GirarMundoConTeclas(dt);
        // A slow machine shows the same ride as a quick one: in one capped step the storm would run out of the picture.
        int pasos = Math.Max(1, Calc.Ceil(dt / PASO_MAX - 0.01f));
        for (int i = 1; i <= pasos; i++) Paso(m, dt / pasos, tiembla: i == pasos ? dt : 0f);
    }

    void Paso(KuvraMain? m, float dt, float tiembla)
    {
        mezclaJuego = Calc.MoveTowards(mezclaJuego, 1f, MEZCLA_VEL * dt);

        Toma t = Encuadrar(m, dt);
        ApuntarAlTornado(ref t);
        MedirZona(ref t);
        BuscarCerca(t);
        float subida = Retener(SubidaNecesaria(t), t);
        alturaExtra = Calc.SmoothDamp(alturaExtra, subida, ref alturaVelocidad, subida > alturaExtra ? SUBE_EN : BAJA_EN, t.H, ESQ_SUBIDA_VEL * Unidad(t));
        float sube = MathF.Max(alturaExtra, 0f), lejos = t.Lejos + sube * (1.05f + (ZONA_ALEJA - 1.05f) * t.Zona);
        Esquivar(m, t, lejos);

        Vector3 deseada = t.Pie + Atras(YAW_MUNDO + yawEsquiva, t.Alto + sube, lejos);
        Acercarse(t, deseada, dt);
        Vector3 meta = SacarDeTorres(t.Mira + (deseada - t.Mira) * Calc.Clamp01(tRecorte), t.Pie, 1f, 0f, 1f);
        float k = 0.45f + 0.55f * Calc.Clamp01(mezclaJuego);
        Acompanar(meta, k, t);

        Vector3 temblor = Temblar(tiembla);
        Node.Position = SacarDeTorres(Node.Position, t.Pie, 0.65f, 1.2f, t.K(18f));
        if (t.Tornado != null) SalirDelEmbudo(t, lejos);
        Mirar(t, k, temblor);
        AbrirVista(t);
    }

    // ── what it wants to see ────────────────────────────────────────────────
    Toma Encuadrar(KuvraMain? m, float dt)
    {
        Tornado? tornado = m != null && m.tornado.Alive() ? m.tornado : null;
        float e = tornado?.escalaActual ?? 1f;
        var t = new Toma
        {
            H = MathF.Min(dt, PASO_MAX), E = e, Pie = objetivo!.Position, Vel = tornado?.velocidad ?? default, Tornado = tornado,
            Lejos = AJ_DIST * MathF.Max(7.5f * e + 13f, 10f * e + 11f) + 9f * MathF.Max(e - 1f, 0f),
            Alto = AJ_ALTURA * (3.63f * e + 6.27f),
        };
        if (Screen.Upright)
        {
            t.Alto *= 1.15f;
            t.Lejos *= 1.22f;
        }
        Vector3 atras = t.Pie + Atras(YAW_MUNDO, 0f, t.Lejos);
        float afuera = MathF.Max(0f, MathF.Min(MathF.Abs(atras.X), MathF.Abs(atras.Z)) - GeneradorPueblo.MITAD);
        t.Lejos -= RINCON_ACERCA * afuera;
        t.Alto += RINCON_SUBE * afuera;
        return t;
    }

    /// <summary>Aims at the face, ahead of where it runs, and at the foot when the storm comes towards the viewer.</summary>
    void ApuntarAlTornado(ref Toma t)
    {
        velSuave += (t.Vel - velSuave) * t.K(2.2f);
        Vector3 adelante = 0.28f * t.Vel.Flat();
        float largo = 0.8f * t.E + 2.2f;
        if (adelante.Length() > largo) adelante = adelante.Unit() * largo;
        lookAhead += (adelante - lookAhead) * t.K(1.8f);

        float picado = MathF.Max(
            MathF.Atan2(t.Alto - 11.3f * t.E, t.Lejos) * Calc.DEG + 12.96f,
            MathF.Atan2(t.Alto, t.Lejos) * Calc.DEG - 15.12f);
        if (t.Tornado != null && t.Tornado.sombrero.Alive()) picado -= POR_EL_SOMBRERO;
        float altura = Calc.Clamp((t.Alto - t.Lejos * MathF.Tan(picado * Calc.RAD)) / MathF.Max(t.E, 0.01f), 1.6f, 11.3f);
        float viene = -Vector3.Dot(GiroMundo.Apply(Vector3.UnitZ), velSuave) / (1.5f * t.E + 9f);
        float baja = Calc.Clamp01((viene - 0.15f) / 0.7f);
        baja = MathF.Min(baja, 1f - 0.4f * Calc.Clamp01(zonaT));
        altura += (1.6f - altura) * baja;
        alturaMira += (altura - alturaMira) * t.K(altura < alturaMira ? 2.6f : 1.4f);

        t.Mira = t.Pie + new Vector3(0f, t.E * alturaMira, 0f) + lookAhead;
    }

    /// <summary>How much the storm stands, or soon will stand, among buildings taller than itself.</summary>
    void MedirZona(ref Toma t)
    {
        float meta = 0f;
        if (ZONA_ACTIVA && ZonaMax > 0f)
        {
            Vector2 q = new(t.Pie.X + 1.2f * velSuave.X, t.Pie.Z + 1.2f * velSuave.Z);
            float alcance = 12f + 4f * t.E, suma = 0f, mayor = 0f;
            var torres = GeneradorPueblo.Obstructores;
            for (int i = 0; i < torres.Count; i++)
            {
                Obstructor o = torres[i];
                float lejos = Vector2.Distance(new(o.X, o.Z), q) - o.Radio;
                if (lejos > alcance) continue;
                float c = Calc.Clamp01((o.Tope - (t.Pie.Y + 1.6f * t.E)) / (5.65f * t.E)) * (1f - Calc.Clamp01(lejos / alcance));
                suma += c;
                mayor = MathF.Max(mayor, c);
            }
            meta = mayor * (0.6f + 0.4f * Calc.Clamp01(suma / 1.5f));
        }
        zonaT = Calc.MoveTowards(zonaT, meta, t.H * (meta > zonaT ? ZONA_SUBE : ZONA_BAJA));
        t.Zona = ZONA_ACTIVA ? Calc.Clamp01(zonaT) : 0f;
    }

    // ── rise ────────────────────────────────────────────────────────────────
    static float Unidad(in Toma t) => MathF.Max(t.Alto / 10f, 1f);

    /// <summary>Metres above the base height from which the storm shows over every roof on the way, now and soon.</summary>
    float SubidaNecesaria(in Toma t)
    {
        float tope = MathF.Min(SUBIDA_TOPE, t.Alto * (ESQ_SUBIDA_MAX + (MathF.Max(ESQ_SUBIDA_MAX, ZonaMax) - ESQ_SUBIDA_MAX) * t.Zona));
        float subida = 0f;
        var torres = GeneradorPueblo.Obstructores;
        for (int i = 0; i < torres.Count; i++) subida = MathF.Max(subida, FaltaSobre(torres[i], t, t.Pie));
        for (int i = 0; i < cerca.Count; i++)
        {
            Obstructor o = Obstructor.De(cerca[i]);
            subida = MathF.Max(subida, MathF.Max(FaltaSobre(o, t, t.Pie), FaltaSobre(o, t, t.Pronto)));
        }
        subida = MathF.Min(subida, tope);
        return t.Zona > 0f && ZonaMax > 0f ? MathF.Max(subida, t.Alto * t.Zona * ZonaMax) : subida;
    }

    /// <summary>The same for one house and a storm at this place.</summary>
    static float FaltaSobre(Obstructor o, in Toma t, Vector3 pie)
    {
        Vector3 via = -Atras(YAW_MUNDO, 0f, t.Lejos), camara = pie - via;
        float s = Vector3.Dot(o.Pie - camara, via) / via.LengthSquared(), ancho = o.Radio + 2.5f;
        if (s < 0.05f || s > 1.02f || Calc.FlatDistanceSquared(camara + via * s, o.Pie) > ancho * ancho) return 0f;
        return (o.Tope + 1.6f - t.Mira.Y * s) / MathF.Max(1f - s, 0.15f) - (t.Pie.Y + t.Alto);
    }

    /// <summary>Keeps a height that was needed for a while: between two houses the camera does not bob.</summary>
    float Retener(float subida, in Toma t)
    {
        float g = Unidad(t);
        if (subida > alturaRetenida + 0.65f * g)
        {
            alturaRetenida = subida;
            despejeT = SUBIDA_GUARDA;
        }
        else if (subida > 0.5f && subida >= alturaRetenida - 1.2f * g) despejeT = SUBIDA_GUARDA;
        else
        {
            despejeT = MathF.Max(0f, despejeT - t.H);
            if (despejeT <= 0f) alturaRetenida = Calc.MoveTowards(alturaRetenida, subida, 2.5f * g * t.H);
        }
        return alturaRetenida;
    }

    // ── swing ───────────────────────────────────────────────────────────────
    /// <summary>Weighs eleven places round the storm by what stands in the view, how far aside they are and how far away from here.</summary>
    void Esquivar(KuvraMain? m, in Toma t, float lejos)
    {
        float porTorre = 15f - 12f * Calc.Clamp01((t.Zona - 0.3f) / 0.4f), alto = t.Alto + MathF.Max(alturaExtra, alturaRetenida);
        Vector3 atraso = ATRASO * t.Vel.Flat();
        Vector2 mira = new(t.Mira.X, t.Mira.Z);
        float menor = float.MaxValue, mejor = 0f;
        bool libre = true;
        for (int i = -GIROS; i <= GIROS; i++)
        {
            float yaw = GIRO_PASO * i, costo = POR_GRADO * MathF.Abs(yaw) + POR_VUELTA * MathF.Abs(yaw - yawEsquiva);
            Vector3 c = t.Pie + Atras(YAW_MUNDO + yaw, alto, lejos);
            Vector2 d = new Vector2(c.X, c.Z) - mira;
            float largo2 = d.LengthSquared();
            bool ahora = Tapada(t, t.Pie, c - atraso), pronto = Tapada(t, t.Pronto, c + t.Pronto - t.Pie - atraso), tapada = ahora || pronto;
            for (int o = 0; o < GeneradorPueblo.Obstructores.Count; o++)
            {
                if (EntradaTorre(o, mira, d, largo2, t.Mira.Y, c.Y, 0.3f, 0.2f) > 1f) continue;
                tapada = true;
                costo += porTorre;
            }
            if (ahora) costo += AHORA;
            if (pronto) costo += PRONTO;
            for (int k = 0; k < RIVALES; k++)
            {
                if (!RivalK(m, k, out Vector3 pos, out float radio)) continue;
                Vector2 otro = new(pos.X, pos.Z);
                float s = Vector2.Dot(d, otro - mira) / MathF.Max(largo2, 0.01f);
                if (s <= 0f || s >= 1f || Vector2.DistanceSquared(otro, mira + d * s) >= (radio + 2.2f) * (radio + 2.2f)) continue;
                tapada = true;
                costo += 30f;
            }
            if (i == 0) libre = !tapada;
            if (costo >= menor) continue;
            menor = costo;
            mejor = yaw;
        }

        retornoLibreT = libre ? retornoLibreT + t.H : 0f;
        float meta = !libre ? mejor : retornoLibreT >= LIBRE_ESPERA ? 0f : yawEsquiva;
        yawEsquiva = SuavizarEsquiva(yawEsquiva, meta, ref velocidadEsquiva, t.H);
    }

    /// <summary>The other storms that must stay in view: first the places of a whole band of bosses, then rival and stalker.</summary>
    static bool RivalK(KuvraMain? m, int k, out Vector3 pos, out float radio)
    {
        pos = default;
        radio = 0f;
        if (k < PamperoNegro.Vivos.Count)
        {
            PamperoNegro jefe = PamperoNegro.Vivos[k];
            if (!jefe.Alive()) return false;
            (pos, radio) = (jefe.Node.Position, 2.6f * jefe.escala);
            return radio > 0.5f;
        }
        if (k == K_RIVAL && m != null && m.rival.Alive())
        {
            (pos, radio) = (m.rival.Node.Position, 2.4f * m.rival.escalaActual);
            return true;
        }
        if (k == K_ACOSADOR && PamperoAcosador.I.Alive())
        {
            (pos, radio) = (PamperoAcosador.I.Node.Position, 2.4f * PamperoAcosador.I.escala);
            return radio > 0.5f;
        }
        return false;
    }

    static float SuavizarEsquiva(float yaw, float meta, ref float velocidad, float dt)
    {
        float r = Calc.SmoothDamp(yaw, yaw + Calc.DeltaAngle(yaw, meta), ref velocidad, meta != 0f ? 0.55f : 0.85f, dt, 45f);
        if (meta != 0f || MathF.Abs(r) >= 0.05f || MathF.Abs(velocidad) >= 0.15f) return r;
        velocidad = 0f;
        return 0f;
    }

    // ── come nearer ─────────────────────────────────────────────────────────
    /// <summary>
    /// Where a view line from the aim (0) out to a camera place (1) enters a building; 2 when it passes beside it or over it.
    /// </summary>
    static float EntradaTorre(int i, Vector2 desde, Vector2 d, float largo2, float miraY, float posY, float margenR, float margenTecho)
    {
        Obstructor o = GeneradorPueblo.Obstructores[i];
        Vector2 f = desde - new Vector2(o.X, o.Z);
        float r = o.Radio + 1.4f + margenR, b = Vector2.Dot(f, d), c = f.LengthSquared() - r * r;
        if (largo2 < 1e-8f) return 2f;
        float raiz = b * b - largo2 * c;
        if (raiz < 0f) return 2f;
        raiz = MathF.Sqrt(raiz);
        float entra = (-b - raiz) / largo2, sale = (-b + raiz) / largo2;
        if (sale < 0f || entra > 1f) return 2f;
        float t = MathF.Max(entra, 0f);
        return miraY + (posY - miraY) * MathF.Min(t, 1f) <= o.Tope + 0.9f + margenTecho ? t : 2f;
    }

    /// <summary>Share of the way from the aim out to the camera at which the funnel is left behind.</summary>
    static float PisoEmbudo(Tornado? torn, Vector3 mira, Vector3 pos, Vector3 pie, float margen)
    {
        if (torn == null) return 0f;
        float antes = 0f;
        for (int i = 0; i <= 20; i++)
        {
            Vector3 p = mira + (pos - mira) * (0.05f * i);
            float libre = Calc.FlatDistance(p, pie) - (torn.RadioEmbudoA(p.Y - pie.Y) + margen);
            if (libre >= 0f) return i == 0 ? 0f : 0.05f * (i - 1) + 0.05f * antes / (antes - libre);
            antes = libre;
        }
        return 1f;
    }

    void Acercarse(in Toma t, Vector3 deseada, float dt)
    {
        Vector2 mira = new(t.Mira.X, t.Mira.Z), d = new Vector2(deseada.X, deseada.Z) - mira;
        float entrada = EntradaDominante(mira, d, t.Mira.Y, deseada.Y, dt);
        float piso = MathF.Max(PisoEmbudo(t.Tornado, t.Mira, deseada, t.Pie, 0.6f * t.E + 1.2f), ESQ_RECORTE_MIN);

        float meta = 1f;
        if (torreDominante >= 0 && entrada <= 1f && graciaT <= 0f)
        {
            float antesDeLaPared = MathF.Max(entrada - 0.04f, 0f);
            if (antesDeLaPared >= piso) meta = antesDeLaPared;   // nearer than that it would show nothing: stay out
        }
        tRecorte += (meta - tRecorte) * t.K(meta < tRecorte ? ESQ_RECORTE_K : 1.2f);
        tRecorte = MathF.Max(tRecorte, piso);
    }

    /// <summary>The building that hides the storm keeps its part until another one clearly takes it over.</summary>
    float EntradaDominante(Vector2 mira, Vector2 d, float miraY, float posY, float dt)
    {
        float largo2 = d.LengthSquared(), primera = 2f;
        int cual = -1, torres = GeneradorPueblo.Obstructores.Count;
        if (largo2 > 0.0001f)
            for (int i = 0; i < torres; i++)
            {
                float e = EntradaTorre(i, mira, d, largo2, miraY, posY, 0f, 0f);
                if (e >= primera) continue;
                primera = e;
                cual = i;
            }

        float tenida = torreDominante >= 0 && torreDominante < torres && largo2 > 0.0001f
            ? EntradaTorre(torreDominante, mira, d, largo2, miraY, posY, 1f, 1f) : 2f;
        float entrada = tenida;
        if (tenida >= 2f)
        {
            torreDominante = cual;
            if (cual >= 0) graciaT = GRACIA;
            entrada = primera;
        }
        else if (cual >= 0 && cual != torreDominante && primera < tenida - 0.08f)
        {
            torreDominante = cual;
            entrada = primera;
        }
        graciaT -= dt;
        // While it still rises over the roof there is no need to come nearer.
        if (alturaRetenida - alturaExtra > 0.5f) graciaT = MathF.Max(graciaT, 0.1f);
        return entrada;
    }

    // ── move and look ───────────────────────────────────────────────────────
    void Acompanar(Vector3 meta, float k, in Toma t)
    {
        bool apurada = tRecorte < 0.985f;
        kH += (k * (apurada ? 4.5f : 3.4f) - kH) * t.K(3f);
        kV += (k * (apurada ? 2.6f : 2.2f) - kV) * t.K(3f);
        Vector3 p = Node.Position, resto = meta - p;
        float h = t.K(kH);
        Node.Position = p + new Vector3(resto.X * h, resto.Y * t.K(kV), resto.Z * h);
    }

    /// <summary>
    /// Pushes a place out of every building that it stands in, straight away from the middle: by the share <paramref name="k"/>
    /// of the way, and at once as far as it is deeper in than <paramref name="hondo"/> metres.
    /// </summary>
    static Vector3 SacarDeTorres(Vector3 p, Vector3 pie, float margen, float hondo, float k)
    {
        var torres = GeneradorPueblo.Obstructores;
        for (int i = 0; i < torres.Count; i++)
        {
            Obstructor o = torres[i];
            float radio = o.Radio + margen;
            if (p.Y > o.Tope + 0.9f || Calc.FlatDistanceSquared(p, o.Pie) >= radio * radio) continue;
            Vector3 afuera = Afuera(p, o.Pie, pie, out float d);
            float empuje = radio - d;
            p += afuera * MathF.Max(empuje * k, empuje - hondo);
        }
        return p;
    }

    /// <summary>Level direction from a middle to a place. Right at the middle: away from the storm, or plainly back.</summary>
    static Vector3 Afuera(Vector3 p, Vector3 centro, Vector3 pie, out float d)
    {
        Vector3 v = (p - centro).Flat();
        d = v.Length();
        if (d > 0.05f) return v / d;
        v = (p - pie).Flat();
        return v.Length() > 0.05f ? v.Unit() : -Vector3.UnitZ;
    }

    void SalirDelEmbudo(in Toma t, float lejos)
    {
        Vector3 p = Node.Position, v = (p - t.Pie).Flat();
        float radio = MathF.Max(t.Tornado!.RadioEmbudoA(p.Y - t.Pie.Y) + 0.6f * t.E + 1.2f, 0.8f * lejos), d = v.Length();
        if (d >= radio) return;
        Vector3 afuera = d > 0.05f ? v / d : -Vector3.UnitZ;
        if (d <= 0.05f) d = 1f;
        Node.Position = p + afuera * (radio - d) * (d < 0.65f * radio ? 1f : t.K(18f));
    }

    void Mirar(in Toma t, float k, Vector3 temblor)
    {
        if (!miraLista)
        {
            miraSuave = t.Mira;
            miraLista = true;
        }
        miraSuave += (t.Mira - miraSuave) * t.K(16f);
        Node.Rotation = Turn.Slerp(Node.Rotation, Turn.Look(miraSuave - Node.Position, Vector3.UnitY, Node.Rotation), t.K(4f * k));
        if (temblor.LengthSquared() > 0.0001f) Node.Rotate(temblor);
    }

    void AbrirVista(in Toma t)
    {
        if (!cam.Alive()) return;
        fovKick -= fovKick * t.K(4f);
        float reposo = Screen.Upright ? 64f : 50f, juego = Screen.Upright ? 74f : 58f;
        float prisa = MathF.Min(0.5f * t.Vel.Length(), 10f);
        cam.FieldOfView = reposo + (prisa + AJ_FOV + juego + fovKick - reposo) * Calc.Clamp01(mezclaJuego);
    }
}
