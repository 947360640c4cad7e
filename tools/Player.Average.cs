namespace Kuvra.Tools;

// A player of average skill: his fingers are a third of a second behind his eyes, he steers roughly, and he keeps off what is
// forbidden only from the moment in which the game calls it out to him, in each match anew.
public sealed partial class Player
{
    const float LATE = 1f / 3f, READS = 1f;                 // seconds
    const float ROUGH = 30f, ROUGH_FOR = 0.5f;              // degrees by which he is off at most, and seconds until it is another angle

    readonly Queue<(float when, Key key, bool down)> late = [];
    readonly Random slips = new((int)Rng.State);            // draws nothing from the game's own luck
    float slip, nextSlip, warned;

    void MoveLateFingers()
    {
        while (late.TryPeek(out var move) && move.when <= Clock.UnscaledNow)
        {
            late.Dequeue();
            Move(move.key, move.down);
        }
    }

    Vector3 Roughly(Vector3 way)
    {
        if (Clock.UnscaledNow >= nextSlip)
        {
            nextSlip = Clock.UnscaledNow + ROUGH_FOR;
            slip = ROUGH * (2f * slips.NextSingle() - 1f);
        }
        return Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, slip * Calc.RAD));
    }

    /// <summary>He takes in a warning that stands in the middle of the screen, if it stands there long enough.</summary>
    void ReadWarnings(KuvraMain match)
    {
        if (Campania.Actual.prohibidoTexto is not { } rule || match.anuncioT <= 0f) return;
        if (match.anuncio.Contains(rule.ToUpperInvariant())) warned += THINK_EVERY;
    }

    /// <summary>A practised player does from the start.</summary>
    bool MindsTheBan => !average || warned >= READS;
}
