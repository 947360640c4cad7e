/*
 * Remembers where its node has been in a ring buffer and draws those places as a camera-facing
 * band. Enter puts the drawer on a shared list, StepAll ages and extends each path on it, and
 * AddGeometry reads the path, newest place first, into the scratch points that ribbons share.
 * Leave takes it off the list and forgets the path.
 */
namespace Kuvra.Engine;

/// <summary>The ribbon that a moving node leaves behind.</summary>
public sealed class TrailDrawer : Drawer
{
    public float Seconds = 0.5f;
    public float FromWidth = 1f, ToWidth;
    public Color From = Color.White, To = Color.White.WithAlpha(0f);
    public bool Emitting = true;

    /// <summary>Metres between two remembered places.</summary>
    const float STEP = 0.25f;

    static readonly List<TrailDrawer> running = [];

    (Vector3 place, float time)[] path = new (Vector3, float)[32];
    /// <summary>
    /// The oldest place lies at first and the indexer wraps: with first 30 of 32, index 3 is slot
    /// 1.
    /// </summary>
    int first, count;

    public void Clear() => count = 0;

    internal override void Enter()
    {
        base.Enter();
        running.Add(this);
    }

    internal override void Leave()
    {
        base.Leave();
        running.Remove(this);
        Clear();
    }

    internal static void StepAll()
    {
        for (int i = 0; i < running.Count; i++) running[i].Step(Clock.Now);
    }

    ref (Vector3 place, float time) this[int i] => ref path[(first + i) % path.Length];

    void Step(float now)
    {
        // Comes before the Emitting check, so a trail that has stopped emitting still runs out.
        while (count > 0 && now - this[0].time > Seconds) { first = (first + 1) % path.Length; count--; }
        if (!Emitting) return;
        Vector3 place = Node.Position;
        if (count > 0 && Vector3.DistanceSquared(place, this[count - 1].place) < STEP * STEP) return;
        if (count == path.Length)
        {
            var longer = new (Vector3, float)[path.Length * 2];
            // Reading through the indexer unrolls the ring, so first can be 0 afterwards.
            for (int i = 0; i < count; i++) longer[i] = this[i];
            (path, first) = (longer, 0);
        }
        this[count++] = (place, now);
    }

    internal override void AddGeometry(Camera camera)
    {
        if (count == 0 || !Material.Alive()) return;
        Ribbon.MakeRoom(count + 1);
        float now = Clock.Now;
        int n = 0;
        // Joins the band to the node, which may be up to STEP past the last remembered place.
        if (Emitting) Ribbon.Points[n++] = At(Node.Position, 0f);
        for (int i = count - 1; i >= 0; i--)
        {
            var (place, time) = this[i];
            // The limit is squared, so 1 cm; a shorter piece would hardly have a direction.
            if (n > 0 && Vector3.DistanceSquared(place, Ribbon.Points[n - 1].Position) < 0.0001f) continue;
            Ribbon.Points[n++] = At(place, Calc.Clamp01((now - time) / Seconds));
        }
        Ribbon.Add(Material, camera, n, Bend, closed: false);
    }

    Ribbon.Point At(Vector3 place, float age) => new(place, Calc.Lerp(FromWidth, ToWidth, age), Color.Lerp(From, To, age), age);
}
