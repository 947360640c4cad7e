/*
 * Moves and draws the particles of an emitter. Enter and Leave put a system on the shared running
 * list and take it off; StepAll goes through that list and lets Step age, move and drop particles
 * and then bear new ones. AddGeometry later picks those in view and writes one quad for each into
 * DynamicGeometry. Live particles fill the front of `all`, from 0 to Count - 1, in order of birth.
 * With Local set they are kept in the emitter's space and scaled when drawn, otherwise they are
 * kept in the world and scaled once, at birth.
 */
namespace Kuvra.Engine;

// Birth, flight and picture of the particles. Everything lives in one array a system that never shrinks.
public sealed partial class Particles
{
    struct Particle
    {
        /// <summary>
        /// Position and Velocity are in the emitter's space when Local, else in the world. Drift
        /// keeps the world's directions in both cases.
        /// </summary>
        public Vector3 Position, Velocity, Drift;
        /// <summary>
        /// Life must be above 0, because the picture divides Age by it. Orbit is in radians per
        /// second.
        /// </summary>
        public float Age, Life, Size, Orbit;
        public float Turn, Spin;      // radians; about the line of sight, or about Axis when it flutters
        public Vector3 Axis;
        public Color Color;
    }

    /// <summary>Metres from the camera beyond which a system out of sight stands still.</summary>
    const float FAR_AWAY = 150f;

    /// <summary>Height of a puff that lies on the ground, in halves of its size; its outermost part is invisible.</summary>
    const float ON_GROUND = 0.8f;

    static readonly List<Particles> running = [];
    /// <summary>
    /// Scratch space shared by the systems, valid only within one AddGeometry call: index in `all`,
    /// bent place, part of life spent, half the size.
    /// </summary>
    static (int index, Vector3 place, float time, float half)[] visible = new (int, Vector3, float, float)[512];

    Particle[] all = [];
    LocalRandom? dice;
    /// <summary>
    /// The fraction of a birth left over from earlier steps.
    /// </summary>
    float owed;
    /// <summary>
    /// Where the emitter stood at the end of its last step; it means something only once `moved` is
    /// set.
    /// </summary>
    Vector3 before;
    bool moved;

    /// <summary>Live particles.</summary>
    public int Count { get; private set; }

    /// <summary>Where a live particle is in the world, before the bend.</summary>
    public Vector3 PlaceOf(int index) => Local ? ToWorldPoint(all[index].Position) : all[index].Position;

    /// <summary>
    /// Made at first use. A Seed other than 0 gives the same run of numbers again, so adding,
    /// dropping or reordering draws changes how a seeded system looks.
    /// </summary>
    LocalRandom Dice => dice ??= new LocalRandom(Seed != 0 ? Seed : (int)Serial);

    internal override void Enter()
    {
        base.Enter();
        running.Add(this);
        // Makes the next Step start from the present place, or the first births would be strewn
        // along the way from where the emitter last was.
        moved = false;
    }

    internal override void Leave()
    {
        base.Leave();
        running.Remove(this);
        Clear();
    }

    // ── scale ───────────────────────────────────────────────────────────────
    Vector3 Scale => ScaleWithParents ? Node.WorldScale : Node.LocalScale;
    Vector3 ToWorldPoint(Vector3 local) => Node.Position + Vector3.Transform(local * Scale, Node.Rotation);
    /// <summary>
    /// One factor for sizes and speeds, which have no axes of their own: a scale of (1, 2, 3)
    /// counts as 2.
    /// </summary>
    static float Mean(Vector3 scale) => (scale.X + scale.Y + scale.Z) / 3f;

    // ── birth ───────────────────────────────────────────────────────────────
    /// <summary>So many at once, with the place and colour that the emitter has in this moment. None beyond <see cref="Max"/>.</summary>
    public void Emit(int count)
    {
        // May give fewer than asked, since Born adds nothing when the life it draws is not above
        // 0.
        for (int i = 0; i < count && Count < Max; i++) Born(Node.Position, 0f);
    }

    /// <summary>One particle by hand, in the emitter's own space when <see cref="Local"/>, else in the world.</summary>
    public void Emit(Vector3 position, Vector3 velocity, float size, float life, Color color)
    {
        if (Count >= Max || life <= 0f) return;
        ref Particle p = ref Add();
        p.Position = position;
        p.Velocity = velocity;
        p.Size = size;
        p.Life = life;
        p.Color = color;
    }

    /// <summary>
    /// The array stays for later use; Add wipes an old entry before it is used again.
    /// </summary>
    public void Clear()
    {
        Count = 0;
        owed = 0f;
    }

    /// <summary>A new entry with everything that chance decides apart from its place.</summary>
    ref Particle Add()
    {
        // Doubles up to Max: with Max = 100 the lengths are 16, 32, 64, 100. Callers must have
        // checked Count < Max, or a full array would not grow and the next index would lie outside
        // it.
        if (Count == all.Length) Array.Resize(ref all, Math.Clamp(Count * 2, 16, Math.Max(16, Max)));
        var random = Dice;
        // The reference points into the present array, so fill the entry before another Add can
        // replace that array.
        ref Particle p = ref all[Count++];
        p = default;
        p.Turn = RandomTurn ? random.Range(0f, Calc.TAU) : 0f;
        p.Orbit = random.Range(Orbit.X, Orbit.Y);
        // One number for the whole vector: the drift lies on the line between the two, not
        // anywhere in the box they span.
        p.Drift = DriftA == DriftB ? DriftA : Calc.Lerp(DriftA, DriftB, random.NextFloat());
        if (Flutter)
        {
            p.Axis = OnSphere(random);
            p.Spin = random.Range(3f, 9f);
        }
        return ref p;
    }

    /// <summary>
    /// `from` is the emitter's place at the moment of birth and counts only in the world; a Local
    /// particle starts relative to the emitter.
    /// </summary>
    void Born(Vector3 from, float age)
    {
        var random = Dice;
        float life = random.Range(Life.X, Life.Y);
        if (life <= 0f) return;
        var (place, way) = Place(random);
        ref Particle p = ref Add();
        p.Age = age;
        p.Life = life;
        p.Size = random.Range(Size.X, Size.Y);
        p.Color = ColorA == ColorB ? ColorA : Color.Lerp(ColorA, ColorB, random.NextFloat());
        float speed = random.Range(Speed.X, Speed.Y);
        if (Local)
        {
            p.Position = place;
            p.Velocity = way * speed;
            return;
        }
        Vector3 scale = Scale;
        float mean = Mean(scale);
        // The start takes the full scale, axis by axis. The direction is only turned and its speed
        // takes the mean, so an uneven scale doesn't skew the flight.
        p.Position = from + Vector3.Transform(place * scale, Node.Rotation);
        p.Velocity = Vector3.Transform(way, Node.Rotation) * (speed * mean);
        p.Size *= mean;
        p.Drift *= mean;
    }

    /// <summary>A start and a unit direction, in the emitter's space.</summary>
    (Vector3 place, Vector3 way) Place(LocalRandom random)
    {
        switch (Shape)
        {
            case EmitterShape.Circle:
            {
                // Thickness 0 makes inner = 1 and puts the births on the rim; 1 opens the whole
                // disc.
                float a = random.Range(0f, Calc.TAU), inner = Calc.Clamp01(1f - Thickness);
                float r = Radius * MathF.Sqrt(random.Range(inner * inner, 1f));   // even over the area
                var outwards = new Vector3(MathF.Cos(a), 0f, MathF.Sin(a));
                float lift = Lift * Calc.RAD;
                return (outwards * r, outwards * MathF.Cos(lift) + Vector3.UnitY * MathF.Sin(lift));
            }
            case EmitterShape.Sphere:
            {
                Vector3 outwards = OnSphere(random);
                // The cube root spreads them evenly over the volume: 0.125 gives half the radius,
                // and that inner ball holds an eighth of the whole.
                return (outwards * (Radius * MathF.Cbrt(random.NextFloat())), outwards);
            }
            case EmitterShape.Box:
                return (new Vector3(random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f)) * BoxSize, Vector3.UnitZ);
            case EmitterShape.Cone:
            {
                // `part` sets both place and lean: from the middle a particle goes straight up,
                // halfway out it leans by half of Angle, at the rim by all of it.
                float a = random.Range(0f, Calc.TAU), part = MathF.Sqrt(random.NextFloat()), open = Angle * Calc.RAD * part;
                var outwards = new Vector3(MathF.Cos(a), 0f, MathF.Sin(a));
                return (outwards * (Radius * part), outwards * MathF.Sin(open) + Vector3.UnitY * MathF.Cos(open));
            }
            default:
                return (Vector3.Zero, OnSphere(random));
        }
    }

    static Vector3 OnSphere(LocalRandom random)
    {
        // An even choice of height covers a sphere evenly, where an even choice of polar angle
        // would crowd the poles. Max keeps rounding from putting a negative number under the root.
        float y = random.Range(-1f, 1f), a = random.Range(0f, Calc.TAU), r = MathF.Sqrt(MathF.Max(0f, 1f - y * y));
        return new(r * MathF.Cos(a), y, r * MathF.Sin(a));
    }

    // ── flight ──────────────────────────────────────────────────────────────
    internal static void StepAll(float dt)
    {
        if (dt <= 0f) return;
        var eye = Camera.Main;
        for (int i = 0; i < running.Count; i++)
            if (!running[i].Rests(eye)) running[i].Step(dt);
    }

    /// <summary>Far away and out of sight: nobody would notice.</summary>
    bool Rests(Camera? eye)
    {
        if (eye == null) return false;
        Vector3 way = Node.Position - eye.Node.Position;
        float distance2 = way.LengthSquared();
        if (distance2 < FAR_AWAY * FAR_AWAY) return false;
        float ahead = Vector3.Dot(way, eye.Node.Forward);
        // Behind the camera, or more than about 63 degrees off its axis. At 200 metres that means
        // less than about 89 metres ahead.
        return ahead < 0f || ahead * ahead < 0.2f * distance2;
    }

    /// <summary>
    /// The old particles move first and the new ones are born last, so a newborn is not moved in
    /// its own step.
    /// </summary>
    void Step(float dt)
    {
        Vector3 now = Node.Position;
        if (!moved) { before = now; moved = true; }

        float fall = -9.81f * Gravity * dt;
        Vector3 gravity = new(0f, fall, 0f), center = Local ? Vector3.Zero : now;
        Quaternion toLocal = Quaternion.Identity;
        float perScale = 1f;
        if (Local)
        {
            // Down and the drift are the world's, whichever way the emitter leans.
            toLocal = Quaternion.Inverse(Node.Rotation);
            // Undoes the scale that the picture applies later, so the fall comes out in the
            // world's metres: at scale 2 gravity is halved here. The lower limit prevents a
            // division by zero.
            perScale = 1f / MathF.Max(0.0001f, Mean(Scale));
            gravity = Vector3.Transform(gravity, toLocal) * perScale;
        }

        int left = 0;
        for (int i = 0; i < Count; i++)
        {
            ref Particle p = ref all[i];
            p.Age += dt;
            // The dead are skipped and those behind them close up: if 1 of 0 to 4 dies, 2, 3 and 4
            // move to 1, 2 and 3.
            if (p.Age >= p.Life) continue;
            p.Velocity += gravity;
            // Drift moves the place but is not added to the velocity, so it doesn't build up and
            // doesn't lengthen a stretched particle.
            p.Position += (p.Velocity + (Local ? Vector3.Transform(p.Drift, toLocal) : p.Drift)) * dt;
            // Turns the place about the upright axis through the centre and leaves height and
            // velocity alone.
            if (p.Orbit != 0f)
            {
                var (sin, cos) = MathF.SinCos(p.Orbit * dt);
                Vector3 r = p.Position - center;
                p.Position = center + new Vector3(r.X * cos + r.Z * sin, r.Y, r.Z * cos - r.X * sin);
            }
            p.Turn += p.Spin * dt;
            if (left != i) all[left] = p;   // the order of birth stays, or the picture flickers
            left++;
        }
        // Has to come before the births, which are written at Count.
        Count = left;

        if (Emitting && Rate > 0f)
        {
            // At Rate 25 and 60 steps a second each step adds about 0.42; the third reaches 1.25,
            // bears one and keeps 0.25. Births that Max forbids are lost, not owed.
            owed += Rate * dt;
            int births = (int)owed;
            owed -= births;
            // Spread along the way since the last frame: a fast emitter leaves a trail, not a row of clouds.
            for (int i = 0; i < births && Count < Max; i++)
            {
                // Four births fall at 0.125, 0.375, 0.625 and 0.875 of the step, counted back from
                // now, each with the matching place and age.
                float past = (i + 0.5f) / births;
                Born(Vector3.Lerp(now, before, past), past * dt);
            }
        }
        before = now;
    }

    // ── picture ─────────────────────────────────────────────────────────────
    internal override void AddGeometry(Camera camera)
    {
        if (Count == 0 || !Material.Alive()) return;
        if (visible.Length < Count) visible = new (int, Vector3, float, float)[all.Length];
        Vector3 eye = camera.Node.Position, right = camera.Node.Right, up = camera.Node.Up, forward = camera.Node.Forward, scale = Scale;
        // Half the height and width of the view at distance 1; times `ahead` they give its edges
        // at any depth.
        float tall = MathF.Tan(camera.FieldOfView * 0.5f * Calc.RAD), wide = tall * Screen.Width / Math.Max(1, Screen.Height);
        float unit = Local ? Mean(scale) : 1f;

        // Only what the camera sees: on slow machines every triangle counts.
        int seen = 0;
        Vector3 sum = Vector3.Zero;
        for (int i = 0; i < Count; i++)
        {
            ref readonly Particle p = ref all[i];
            float time = p.Age / p.Life, half = p.Size * unit * SizeOverLife.At(time) * 0.5f;
            Vector3 place = Local ? ToWorldPoint(p.Position) : p.Position;
            // Dust rolls over the ground. Half buried, each puff would end in a straight line.
            if (!Local && place.Y < half * ON_GROUND && place.Y > -0.2f) place.Y = half * ON_GROUND;
            Vector3 bent = Bend == 0f ? place : place with { Y = place.Y - Bend * BentWorld.Drop(place.X, place.Z) };
            Vector3 way = bent - eye;
            // `reach` is a margin for the quad's extent around its middle. With half = 0.5 it is
            // 2, so a particle may lie 2 metres outside the edge and still be drawn.
            float ahead = Vector3.Dot(way, forward), reach = half * 3f + 0.5f;
            if (ahead < camera.Near || ahead > camera.Far) continue;
            if (MathF.Abs(Vector3.Dot(way, right)) > ahead * wide + reach || MathF.Abs(Vector3.Dot(way, up)) > ahead * tall + reach) continue;
            visible[seen++] = (i, bent, time, half);
            // Adds the unbent place, as DynamicGeometry.Add expects for its centre.
            sum += place;
        }
        if (seen == 0) return;

        // Room can be asked for only now that the number in view is known. The loop below must
        // fill all of it, because the buffer still holds older corners.
        var quads = DynamicGeometry.Add(Material, seen, sum / seen);
        for (int k = 0; k < seen; k++)
        {
            var (index, place, time, half) = visible[k];
            ref readonly Particle p = ref all[index];
            Vector3 x, y;
            if (StretchLength > 0f || StretchBySpeed > 0f)
            {
                Vector3 velocity = Local ? Vector3.Transform(p.Velocity * scale, Node.Rotation) : p.Velocity;
                Vector3 along = velocity.Unit();
                // At right angles to both the flight and the line of sight, so the streak shows
                // its flat side to the camera.
                Vector3 across = Vector3.Cross(along, place - eye).Unit();
                // x is half the length, hence the 0.5 on the speed: half 0.1, StretchLength 3,
                // speed 10 and StretchBySpeed 0.05 give 0.3 + 0.25 = 0.55.
                x = along * (half * MathF.Max(1f, StretchLength) + velocity.Length() * StretchBySpeed * 0.5f);
                y = across * half;
            }
            else if (Flutter)
            {
                // Tumbles out of the picture plane about the particle's own axis, starting from a
                // card that faces the camera.
                var turn = Quaternion.CreateFromAxisAngle(p.Axis, p.Turn);
                x = Vector3.Transform(right, turn) * half;
                y = Vector3.Transform(up, turn) * (half * 0.7f);
            }
            else
            {
                // Rolls within the picture plane, so the quad keeps facing the camera.
                var (sin, cos) = MathF.SinCos(p.Turn);
                x = (right * cos + up * sin) * half;
                y = (up * cos - right * sin) * half;
            }
            Color color = p.Color with { A = p.Color.A * AlphaOverLife.At(time) };
            var quad = quads.Slice(k * 4, 4);
            // The corners must go around the quad, as DynamicGeometry.Add asks, not row by row.
            quad[0] = new(place - x - y, color, new(0f, 0f));
            quad[1] = new(place + x - y, color, new(1f, 0f));
            quad[2] = new(place + x + y, color, new(1f, 1f));
            quad[3] = new(place - x + y, color, new(0f, 1f));
        }
    }
}
