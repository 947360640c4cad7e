namespace Kuvra;

// What the rival eats, and how it grows by it.
public sealed partial class TornadoRival
{
    public const float CUOTA_MULT = 1f;             // of what the player needs

    const float TICK_SUCCION = 0.12f;               // seconds
    const float PESO_CUOTA = 3f, PESO_CUOTA_APURO = 5f;   // how much more a bite is worth that it needs to grow
    const float PESO_DELANTE = 2.5f;                // and one that lies right before the player
    const float DELANTE_DESDE = 9f, DELANTE_HASTA = 20f;  // metres from him

    readonly Dictionary<string, int> tragados = [];
    bool cuotaSucia;                                // something was eaten since the last look

    /// <summary>[n]: play time at which level n was reached, 0 = not yet.</summary>
    public readonly float[] segNivel = new float[Tornado.NIVEL_MAX + 1];

    int ClaseMaxima => Math.Min(nivel, Tornado.NIVEL_MAX);

    // ── its quota ───────────────────────────────────────────────────────────
    public void AnotarPresa(string tipo)
    {
        tragados[tipo] = TragadosDe(tipo) + 1;
        cuotaSucia = true;
    }

    public int TragadosDe(string tipo) => tragados.GetValueOrDefault(tipo);

    public int PideDeCuota(Campania.Cuota c, int radio)
    {
        int n = c.Cant(radio);
        return n <= 0 ? 0 : Math.Max(1, Calc.Round(n * CUOTA_MULT));
    }

    int Pide(Campania.Cuota c) => PideDeCuota(c, Campania.Actual.radioManzanas);

    public bool CuotaCumplida(int niv)
    {
        foreach (Campania.Cuota c in Campania.CuotaDe(niv))
            if (TragadosDe(c.tipo) < Pide(c)) return false;
        return true;
    }

    public bool LeFaltaDeCuota(string tipo)
    {
        if (nivel >= Tornado.NIVEL_MAX) return false;
        foreach (Campania.Cuota c in Campania.CuotaDe(nivel))
            if (c.tipo == tipo) return TragadosDe(tipo) < Pide(c);
        return false;
    }

    void CrecerPorCuota()
    {
        if (!cuotaSucia || nivel >= Tornado.NIVEL_MAX) return;
        cuotaSucia = false;
        if (!CuotaCumplida(nivel)) return;
        Crecer(nivel + 1, polvareda: 45);
        segNivel[nivel] = m.juegoT;
        AudioKuvra.Trueno(0.45f);
    }

    void Crecer(int aNivel, int polvareda)
    {
        nivel = aNivel;
        escalaActual *= 0.8f;                       // crouches before it swells
        escalaObjetivo = EscalaDe(nivel);
        cuerpo.polvo.Emit(polvareda);
    }

    /// <summary>In the later towns it has its first meals behind it.</summary>
    void LlegarCrecido()
    {
        foreach (Campania.Cuota c in Campania.CuotaDe(1))
            if (Pide(c) is > 0 and var pide) tragados[c.tipo] = pide;
        nivel = 2;
        escalaActual = escalaObjetivo = EscalaDe(nivel);
    }

    // ── prey ────────────────────────────────────────────────────────────────
    void BuscarPresa(float dt)
    {
        tickBusqueda -= dt;
        if (tickBusqueda > 0f && presa.Alive() && !presa.absorbido) return;
        tickBusqueda = cadenciaBusqueda;
        presa = ElegirPresa();
    }

    /// <summary>What pays most for the way, with a weight for what it needs and for what the player is about to take.</summary>
    public Succionable? ElegirPresa()
    {
        if (KuvraMain.I is not { } m) return null;
        Vector3 aca = Node.Position, jugador = default, rumbo = Vector3.Zero;
        if (plan == Plan.Robar && m.tornado.Alive() && m.tornado.velocidad.LengthSquared() > 0.01f)
            (jugador, rumbo) = (m.tornado.Node.Position, m.tornado.velocidad.Unit());
        float pesoCuota = m.disputaActiva && nivel < GeneradorPueblo.ClaseBotin ? PESO_CUOTA_APURO : PESO_CUOTA;

        Succionable? elegida = null;
        float mejor = -1f;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.clase > ClaseMaxima || s.absorbido || !s.Alive()) continue;
            Vector3 pos = s.Node.Position;
            float valor = s.puntos / (Calc.FlatDistance(pos, aca) + 5f);
            if (valor * PESO_CUOTA_APURO * PESO_DELANTE <= mejor || m.EsItemCriticoDeLista(s.tipo)) continue;
            if (LeFaltaDeCuota(s.tipo)) valor *= pesoCuota;
            if (rumbo != Vector3.Zero && LoTieneDelante(pos - jugador, rumbo)) valor *= PESO_DELANTE;
            if (valor > mejor) (mejor, elegida) = (valor, s);
        }
        return elegida;
    }

    static bool LoTieneDelante(Vector3 desdeElJugador, Vector3 rumbo)
    {
        desdeElJugador.Y = 0f;
        float d = desdeElJugador.Length();
        return d is >= DELANTE_DESDE and <= DELANTE_HASTA && Vector3.Dot(rumbo, desdeElJugador) / d > 0.3f;
    }

    void Succionar(float dt)
    {
        tickSuccion -= dt;
        if (tickSuccion > 0f) return;
        tickSuccion = TICK_SUCCION;
        Vector3 aca = Node.Position;
        float alcance2 = RadioSuccion * RadioSuccion;
        for (int i = Succionable.Todos.Count - 1; i >= 0; i--)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive() || Calc.FlatDistanceSquared(s.Node.Position, aca) >= alcance2) continue;
            bool botin = s.EsBotin && PuedeConElBotin;
            if (!botin && (s.clase > ClaseMaxima || m.EsItemCriticoDeLista(s.tipo))) continue;
            s.Absorber(Node);
            m.criticoCache.Clear();                 // of a whole traffic jam, too, the player's share stays
        }
    }
}
