namespace Kuvra.Tools;

// How the scripted player fights a boss: it throws what it swallowed from afar and keeps out of reach of its charge.
public sealed partial class Player
{
    const float THROW_FROM = 75f, CHARGE = 20f;   // metres: to the boss, and how far it runs when it charges
    const float THROWN = 32f;                     // metres per second of a thrown house

    /// <summary>Where a thrown house will find the boss if it walks on like that.</summary>
    Vector3 Meets(PamperoNegro boss, Vector3 here)
    {
        Vector3 at = boss.Node.Position;
        return bosses.TryGetValue(boss, out var seen) ? at + seen.velocity * (Calc.FlatDistance(at, here) / THROWN) : at;
    }

    /// <summary>Something that is worth a throw.</summary>
    static bool Carries(KuvraMain match) => PamperoNegro.MunicionClase >= Math.Min(Swallows(match), 4);

    static PamperoNegro? Nearest(Vector3 here)
    {
        PamperoNegro? nearest = null;
        float best = THROW_FROM * THROW_FROM;
        foreach (PamperoNegro boss in PamperoNegro.Vivos)
            if (boss.Alive() && boss.fase == PamperoNegro.F_DUELO && Calc.FlatDistanceSquared(boss.Node.Position, here) is var d && d < best)
                (nearest, best) = (boss, d);
        return nearest;
    }

    /// <summary>Does a throw straight on pass the target by no more than that?</summary>
    static bool Aims(Vector3 course, Vector3 way, float miss) =>
        Vector3.Dot(course, way) is > 0f and var ahead && (way - ahead * course).Length() < miss;

    /// <summary>So near that its charge cannot be dodged.</summary>
    static bool NearBoss(Tornado storm, Vector3 place)
    {
        foreach (PamperoNegro boss in PamperoNegro.Vivos)
            if (boss.Alive() && Calc.FlatDistance(boss.Node.Position, place) < CHARGE + 2f * (boss.escala + storm.escalaActual)) return true;
        return false;
    }
}
