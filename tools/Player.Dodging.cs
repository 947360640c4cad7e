namespace Kuvra.Tools;

// How the scripted player keeps out of the way: it thinks each way it could steer through to the end, and takes the one
// that leads on without being hit. What it cannot run from it blows away or outruns.
public sealed partial class Player
{
    const float LOOK_AHEAD = 1.5f, TICK = 0.1f;             // seconds
    const float LOOK_EVERY = 0.1f;                          // seconds
    const float REACTION = 0.2f;                            // seconds until something new is noticed
    const float SEES = 32f, BLOWS = 15f;                    // metres
    const float BERTH = 0.5f;                               // metres beyond the reach of a danger
    const float CHARGES = 14f;                              // metres per second: faster than a boss walks

    /// <summary>Something that hurts whoever is nearer than its reach, from one moment to another.</summary>
    record struct Threat(Vector3 At, Vector3 Velocity, float Reach, float From, float To, bool Probe);

    readonly List<Threat> threats = [];
    readonly Dictionary<PamperoNegro, (Vector3 at, Vector3 velocity)> bosses = [];
    float lastLook, nextLook;
    Vector3 dodge;                                          // the steering that keeps out of trouble, while there is any
    bool dash;                                              // with a gust
    bool cornered;                                          // it will be hit wherever it steers

    void LookForTrouble(KuvraMain match, Tornado storm, Vector3 way, bool hurries)
    {
        nextLook = Clock.Now + LOOK_EVERY;
        Watch(storm);
        cornered = dash = false;
        if (threats.Count == 0) return;
        dodge = Dodge(match, storm, way, false, out float hurt);
        cornered = hurt > 0.4f;
        if (storm.rafagaCD > 0f || !(cornered || hurries)) return;
        Vector3 quick = Dodge(match, storm, way, true, out float less);
        if (cornered ? less < 0.5f * hurt : less <= hurt && Vector3.Dot(quick, way) > 0.7f) (dash, dodge) = (true, quick);
    }

    /// <summary>All that flies at the storm, comes down on it or runs into it.</summary>
    void Watch(Tornado storm)
    {
        threats.Clear();
        Vector3 here = storm.Node.Position;
        float scale = storm.escalaActual, since = Clock.Now - lastLook;
        lastLook = Clock.Now;
        foreach (SondaProyectil probe in SondaProyectil.Todas)
            if (!probe.reflejada && probe.vida < 3.5f - REACTION) Add(new(probe.Node.Position, probe.vel, 1.3f * scale + 0.6f, 0f, probe.vida, true));
        foreach (Node root in Scene.Roots)
        {
            if (!root.Active) continue;
            switch (root.Name)
            {
                case "CasaProyectil" when root.Get<CasaProyectil>() is { delJugador: false } house:
                    Add(new(root.Position, house.vel, 1.8f * scale + 1f, 0f, house.vida, false));
                    break;
                case "SombraCasazo":                         // both marks shrink until it strikes
                    float lands = (root.LocalScale.X - 1f) / 0.4f * 1.6f;
                    Add(new(root.Position, Vector3.Zero, 1.8f * scale + 2f, lands - 0.4f, lands + 0.2f, false));
                    break;
                case "AnilloRayoJefe":
                    float strikes = (root.LocalScale.X - 0.78f) / 0.22f * 1.5f;
                    Add(new(root.Position, Vector3.Zero, 3.4f, strikes - 0.2f, strikes + 0.2f, false));
                    break;
            }
        }
        foreach (PamperoNegro boss in PamperoNegro.Vivos)
        {
            if (!boss.Alive()) continue;
            Vector3 at = boss.Node.Position, velocity = Vector3.Zero;
            if (bosses.TryGetValue(boss, out var before) && since is > 0f and < 0.5f) velocity = (at - before.at) / since;
            bosses[boss] = (at, velocity);
            if (velocity.Length() > CHARGES) Add(new(at, velocity, 2f * (boss.escala + scale), 0f, 0.7f, false));
        }

        void Add(Threat t)
        {
            if (Calc.FlatDistance(t.At, here) < SEES + t.Reach) threats.Add(t);
        }
    }

    /// <summary>The steering that leads best along the wished way without a hit, and what it still costs.</summary>
    Vector3 Dodge(KuvraMain match, Tornado storm, Vector3 way, bool gust, out float hurt)
    {
        Vector3 best = way;
        float bestPay = float.MinValue;
        hurt = 0f;
        for (int i = -1; i < 8; i++)
        {
            // The wished way comes first, then what the keys can do.
            Vector3 steer = i < 0 ? way : CamaraKuvra.GiroMundo.Apply(new(Calc.Cos(i * Calc.TAU / 8f), 0f, Calc.Sin(i * Calc.TAU / 8f)));
            float hit = Hurts(match, storm, steer, gust, out Vector3 end);
            float pay = 0.05f * Vector3.Dot(end - storm.Node.Position, way) + 0.2f * Vector3.Dot(storm.velocidad.Unit(), steer)
                - 4f * hit - (InDanger(end) ? 1f : 0f);
            if (pay <= bestPay) continue;
            (bestPay, best, hurt) = (pay, steer, hit);
        }
        return best;
    }

    /// <summary>Runs ahead in thought: how often the storm is hit, the near future counting most.</summary>
    float Hurts(KuvraMain match, Tornado storm, Vector3 steer, bool gust, out Vector3 p)
    {
        p = storm.Node.Position;
        Vector3 v = storm.velocidad;
        Span<bool> done = stackalloc bool[threats.Count];
        Span<Vector3> at = stackalloc Vector3[threats.Count], course = stackalloc Vector3[threats.Count];
        for (int i = 0; i < threats.Count; i++) (at[i], course[i]) = (threats[i].At, threats[i].Velocity);
        float hurts = 0f, speed = (8.5f + 1.2f * storm.nivel) * match.velMult;
        for (float t = TICK; t <= LOOK_AHEAD; t += TICK)
        {
            bool blown = gust ? t < 1f : storm.EnRafaga && t < 0.5f;
            float s = speed * (t < match.calambreT ? 0.32f : 1f) * (blown ? 2.6f : 1f);
            v += (steer * s - v) * Calc.Clamp01((blown ? 9f : 4f) * TICK);
            p = GeneradorPueblo.EnElPueblo(p + v * TICK, 2f);
            for (int i = 0; i < threats.Count; i++)
            {
                Threat threat = threats[i];
                if (done[i] || t > threat.To) continue;
                if (threat.Probe) course[i] += (17f * (p + Vector3.UnitY - at[i]).Unit() - course[i]) * (0.5f * TICK);   // they follow, slowly
                at[i] += course[i] * TICK;
                if (t < threat.From) continue;
                float far = Calc.FlatDistance(at[i], p) - threat.Reach;
                if (far >= BERTH) continue;
                done[i] = far < 0f;
                hurts += (far < 0f ? 1f : 0.1f) * (1.3f - 0.6f * t);
            }
        }
        return hurts;
    }

    bool ProbeNear(Vector3 here)
    {
        foreach (Threat t in threats)
            if (t.Probe && Calc.FlatDistance(t.At, here) < BLOWS) return true;
        return false;
    }
}
