using Kuvra.Engine;

namespace Kuvra.Tools;

/// <summary>
/// Plays the game through its keys: steers the storm to the nearest thing that growth or the town's goal asks for, else
/// to the nearest thing that it can swallow, and blows when that helps. Wins most towns.
/// </summary>
/// <param name="hand">Moves a key down or up; without one the keys of the game move by themselves.</param>
public sealed class Player(Action<Key, bool>? hand = null)
{
    const float THINK_EVERY = 0.2f;   // seconds between two looks around
    const float THROW_FROM = 45f;     // metres from a boss
    const float GIVE_UP = 6f;         // seconds on the way to one thing before it is left alone for a while

    static readonly (Key key, Vector2 way)[] Keys = [(Key.D, new(1f, 0f)), (Key.A, new(-1f, 0f)), (Key.W, new(0f, 1f)), (Key.S, new(0f, -1f))];

    readonly Dictionary<Succionable, float> leftAlone = [];
    Succionable? target;
    float nextThought, targetSince;

    /// <summary>Presses the keys of this frame. Call it before the frame.</summary>
    public void Steer()
    {
        if (KuvraMain.I is not { } match || !match.Alive() || !match.JuegoActivo || match.tornado is not { } storm) { LetGo(); return; }
        if (Clock.Now >= nextThought || !target.Alive() || target.absorbido)
        {
            nextThought = Clock.Now + THINK_EVERY;
            Succionable? next = Choose(match, storm);
            if (next != target) { target = next; targetSince = Clock.Now; }
            else if (target != null && Clock.Now - targetSince > GIVE_UP) { leftAlone[target] = Clock.Now + 15f; target = null; }
        }
        PamperoNegro? boss = PamperoNegro.MunicionClase > 0 && match.boss is { fase: PamperoNegro.F_DUELO } b ? b : null;
        if (boss == null && !target.Alive()) { LetGo(); return; }

        // With something to throw: run at the boss, then blow.
        Vector3 way = (boss ?? (Behaviour)target!).Node.Position - storm.Node.Position;
        bool aims = boss != null && way.Flat().Length() < THROW_FROM && Vector3.Dot(storm.velocidad.Unit(), way.Flat().Unit()) > 0.9f;
        Hold(Key.Space, (aims || WantsToBlow(match, storm)) && match.soplidoCooldown <= 0f && match.fuerza > 20f && !Input.IsHeld(Key.Space));
        Vector3 keys = Vector3.Transform(way, Quaternion.Inverse(CamaraKuvra.GiroMundo));
        var wish = new Vector2(keys.X, keys.Z).Unit();
        foreach (var (key, direction) in Keys)
            Hold(key, Vector2.Dot(wish, direction) > 0.38f);
    }

    /// <summary>To send probes back, or because the town asks for it. Not with something in hand: that is for the boss.</summary>
    static bool WantsToBlow(KuvraMain match, Tornado storm)
    {
        if (PamperoNegro.MunicionJugadorLista) return false;
        foreach (SondaProyectil probe in SondaProyectil.Todas)
            if (Calc.FlatDistance(probe.Node.Position, storm.Node.Position) < 10f) return true;
        return Campania.Actual.etapas is { } stages && match.etapaActual < stages.Length && stages[match.etapaActual].clave is "vuelcos" or "soplidos";
    }

    void LetGo()
    {
        foreach (var (key, _) in Keys) Hold(key, false);
        Hold(Key.Space, false);
    }

    void Hold(Key key, bool down)
    {
        if (down == Input.IsHeld(key)) return;
        if (hand != null) hand(key, down);
        else if (down) Input.Press(key);
        else Input.Release(key);
    }

    Succionable? Choose(KuvraMain match, Tornado storm)
    {
        Succionable? best = null;
        float bestCost = float.MaxValue;
        foreach (var thing in Succionable.Todos)
        {
            if (!thing.Alive() || thing.absorbido || thing.clase > (match.nivel > 4 ? 6 : match.nivel) || Tornado.EsProhibido(thing.tipo)) continue;
            if (leftAlone.TryGetValue(thing, out float until) && Clock.Now < until) continue;
            float cost = Calc.FlatDistance(thing.Node.Position, storm.Node.Position) * (Wanted(match, thing.tipo) ? 1f : 6f) * Danger(thing, storm);
            if (cost < bestCost) { bestCost = cost; best = thing; }
        }
        return best;
    }

    /// <summary>What lies beside a boss can wait.</summary>
    static float Danger(Succionable thing, Tornado storm)
    {
        foreach (PamperoNegro boss in PamperoNegro.Vivos)
            if (boss.fase == PamperoNegro.F_DUELO && Calc.FlatDistance(boss.Node.Position, thing.Node.Position) < 3.5f * (boss.escala + storm.escalaActual)) return 5f;
        return 1f;
    }

    static bool Wanted(KuvraMain match, string type)
    {
        for (int i = 0; i < match.CuotaItems; i++)
            if (match.CuotaTipo(i) == type && match.CuotaHecho(i) < match.CuotaPide(i)) return true;
        return match.nivel >= 5 || match.EsItemCriticoDeLista(type);
    }
}
