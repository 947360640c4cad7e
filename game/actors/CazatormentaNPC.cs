namespace Kuvra;

/// <summary>
/// A storm chaser's truck: finds its way through the streets, circles the storm at a safe distance and fires probes at
/// it. This file drives; the model and its warnings stand in the other one.
/// </summary>
public sealed partial class CazatormentaNPC : Behaviour
{
    // Metres per second
    const float VEL_ACERCA = 9f, VEL_ALEJA = 11f, VEL_HUYE = 11.5f, VEL_PERDIDA = 7f;

    // Distances, metres
    const float LEJOS = 15f, LEJOS_POR_ESCALA = 2.5f, BANDA = 3f;   // wished from the storm, give or take
    const float HUYE_ALCANCE = 2.2f;                // suction radii of a storm that could swallow it
    const float BORDE = 3f, SALIDA = 8f;            // inside the town's square; beyond it a retreating one is gone
    const float RADIO = 1.5f;                       // that keeps clear of walls
    const float LLEGO = 2.2f;                       // to a point of its way
    const float APARTE = 7f;                        // nearer to each other they steer apart,
    const float SE_APARTAN = 3f;                    // at the most so many times as hard as they go where they wish

    // Seconds
    const float PIENSA_RUTA = 0.6f;
    const float ENTRE_SONDAS = 0.5f;                // whoever fires: one can dodge them one by one

    const float CON_TURNO = 3f;                     // trucks; more of them fire in quicker succession, or the last never would

    /// <summary>Set by the controller: the truck drives off the map.</summary>
    public bool retirada;

    float tickDisparo = 2f;
    Vector3 dirActual = Vector3.UnitZ;              // level, unit length
    bool anteElAgua;                                // looks for a dry way: its wish would turn it back to the shore
    readonly List<Vector3> ruta = [];
    int rutaIdx;
    float rutaProxT;
    static float sondaProxT;                        // game time of the next shot, for all of them

    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { JuegoActivo: true } m || !m.tornado.Alive()) return;
        if (retirada) Irse(m, dt);
        else if (m.Disfrazado)                      // it has lost the storm
        {
            Virar(m, dirActual, 2.5f * dt);
            Mover(Adentro(Node.Position + dirActual * (VEL_PERDIDA * dt)));
        }
        else Perseguir(m, dt);
        Girar(dt);
        AnimarPeligro(dt);
    }

    void Mover(Vector3 pos) => Node.Position = Andar.Pisar(pos);

    static Vector3 Adentro(Vector3 p) => GeneradorPueblo.EnElPueblo(p, BORDE);

    /// <summary>Turns by a share of the way to where it wishes to go, and away from other trucks that are near.</summary>
    void Virar(KuvraMain m, Vector3 deseo, float k)
    {
        int yo = m.cazadores.IndexOf(this);
        for (int i = 0; i < m.cazadores.Count; i++)
        {
            CazatormentaNPC otra = m.cazadores[i];
            if (i == yo || !otra.Alive()) continue;
            Vector3 dif = (Node.Position - otra.Node.Position).Flat();
            float d = dif.Length();
            // Two that came in at the same place and time would be one for ever.
            if (d < 0.1f) dif = new Vector3(dirActual.Z, 0f, -dirActual.X) * (i < yo ? 1f : -1f);
            deseo += SE_APARTAN * MathF.Max(0f, 1f - d / APARTE) * dif.Unit();
        }
        dirActual = Calc.Slerp(dirActual, deseo.Unit(), k);
    }

    /// <summary>Straight out over the nearest side, through whatever stands there.</summary>
    void Irse(KuvraMain m, float dt)
    {
        Vector3 aca = Node.Position;
        float afuera = GeneradorPueblo.MITAD + SALIDA + 2f;
        Vector3 meta = MathF.Abs(aca.X) > MathF.Abs(aca.Z)
            ? aca with { X = aca.X < 0f ? -afuera : afuera }
            : aca with { Z = aca.Z < 0f ? -afuera : afuera };
        Virar(m, (meta - aca).Flat().Unit(), 3f * dt);
        Mover(aca + dirActual * (11f * dt));
        float limite = GeneradorPueblo.MITAD + SALIDA;
        if (MathF.Abs(Node.Position.X) > limite || MathF.Abs(Node.Position.Z) > limite) Node.Destroy();
    }

    void Perseguir(KuvraMain m, float dt)
    {
        Tornado t = m.tornado;
        Vector3 aca = Node.Position, dif = (t.Node.Position - aca).Flat();
        float d = dif.Length(), gusto = LEJOS + LEJOS_POR_ESCALA * t.escalaActual, v = VEL_ACERCA;
        Vector3 n = dif.Unit(), deseo;
        bool huye = (t.nivel > 2 || t.ancestral) && d < HUYE_ALCANCE * t.RadioSuccion;
        if (huye) (deseo, v) = (-n, VEL_HUYE);
        else if (d > gusto + BANDA) deseo = DeseoHaciaTornado(t.Node.Position, dif);
        else if (d < gusto - BANDA) (deseo, v) = (-n, VEL_ALEJA);
        else deseo = new(n.Z, 0f, -n.X);            // round it, the storm on the left

        if (!anteElAgua) Virar(m, deseo, 2.5f * dt);
        Vector3 quiere = Adentro(aca + dirActual * (v * dt)), puede = GeneradorPueblo.ResolverBloqueoPeaton(quiere, RADIO);
        anteElAgua = GeneradorPueblo.EsAguaEnMundo(puede.X, puede.Z);
        if (anteElAgua)
        {
            dirActual = Turn.Yaw(190f * dt).Apply(dirActual);   // on the spot, until the way ahead is dry
            return;
        }
        Mover(puede);
        bool topo = Vector3.DistanceSquared(puede, quiere) > 0.0004f;
        if (topo) dirActual = Calc.Slerp(dirActual, new(dirActual.Z, 0f, -dirActual.X), 4f * dt).Unit();

        tickDisparo -= dt;
        if (tickDisparo <= 0f && Clock.Now >= sondaProxT && !huye && d < KuvraMain.RangoCamioneta()) Disparar(m);
    }

    void Disparar(KuvraMain m)
    {
        tickDisparo = Rng.Range(2.6f, 4.2f) * KuvraMain.FactorCamioneta();
        sondaProxT = Clock.Now + ENTRE_SONDAS * MathF.Min(1f, CON_TURNO / m.cazadores.Count);
        Vector3 aca = Node.Position;
        SondaProyectil.Disparar(aca + new Vector3(0f, 1.6f, 0f), (m.tornado.Node.Position + new Vector3(0f, 2f, 0f) - aca).Unit());
        AudioKuvra.Zap(0.25f, 1.4f);
    }

    /// <summary>Straight ahead when nothing is in the way, else from corner to corner.</summary>
    Vector3 DeseoHaciaTornado(Vector3 objetivo, Vector3 difDirecta)
    {
        Vector3 aca = Node.Position;
        if (RutaPueblo.Despejado(aca, objetivo))
        {
            ruta.Clear();
            return difDirecta.Unit();
        }
        if (Clock.Now > rutaProxT)
        {
            rutaProxT = Clock.Now + PIENSA_RUTA;
            if (RutaPueblo.Camino(aca, objetivo, ruta)) rutaIdx = 0;
        }
        for (; rutaIdx < ruta.Count; rutaIdx++)
            if (Calc.FlatDistanceSquared(ruta[rutaIdx], aca) >= LLEGO * LLEGO) return (ruta[rutaIdx] - aca).Flat().Unit();
        return difDirecta.Unit();
    }
}
