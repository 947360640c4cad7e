namespace Kuvra.Tools;

/// <summary>
/// Plays the game through its keys, as a practised player does: eats what growth or the town's goal asks for and whatever
/// lies on the way, keeps off what is forbidden, dodges what flies and falls, and blows and dashes when that helps.
/// </summary>
/// <param name="hand">Moves a key down or up; without one the keys of the game move by themselves.</param>
/// <param name="average">Plays no better than most people.</param>
public sealed partial class Player(Action<Key, bool>? hand = null, bool average = false)
{
    const float THINK_EVERY = 0.2f;         // seconds between two looks for food
    const float GIVE_UP = 6f;               // seconds on the way to one place before it is left alone for a while
    const float DASH_FROM = 14f;            // metres from the target
    const float CELL = 5f;                  // metres
    const float ON_THE_WAY = 0.3f;          // what lies along a way counts less: some of it will be missed
    const float NEAR_BOSS = 0.3f;           // what food is worth within its reach
    const float DISGUISE = 15f;             // worth of a clothes line to a hunted storm
    const int SIDE = 48;                    // cells along each side of the largest town

    static readonly (Key key, Vector2 way)[] Keys = [(Key.D, new(1f, 0f)), (Key.A, new(-1f, 0f)), (Key.W, new(0f, 1f)), (Key.S, new(0f, -1f))];

    readonly float[] food = new float[SIDE * SIDE], leftAlone = new float[SIDE * SIDE];
    readonly List<(Vector3 at, float reach)> dangers = [];
    readonly bool[] inHand = new bool[(int)Key.Other];
    Vector3 target;                         // a place: the middle of a cell
    float nextThought, targetSince;

    /// <summary>Presses the keys of this frame. Call it before the frame.</summary>
    public void Steer()
    {
        MoveLateFingers();
        if (KuvraMain.I is not { } match || !match.Alive() || !match.JuegoActivo || match.tornado is not { } storm) { LetGo(); return; }
        if (Clock.Now >= nextThought) Think(match, storm);

        // With something to throw: turn towards a boss, let go, and eat on.
        Vector3 here = storm.Node.Position;
        PamperoNegro? boss = match.soplidoCooldown <= 0f && Carries(match) ? Nearest(here) : null;
        Vector3 way = ((boss == null ? target : Meets(boss, here)) - here).Flat();
        bool aims = boss != null && Aims(storm.velocidad.Flat().Unit(), way, 1.5f * boss.escala);
        Vector3 steer = Around(here, way.Unit());
        bool hurries = boss == null && way.Length() > DASH_FROM;
        if (Clock.Now >= nextLook) LookForTrouble(match, storm, steer.Unit(), hurries);
        Tap(Key.Space, (aims || WantsToBlow(match, here)) && match.soplidoCooldown <= 0f && match.fuerza > 12f);
        Tap(Key.LeftShift, storm.rafagaCD <= 0f && (threats.Count > 0 ? dash : hurries));
        Press(threats.Count > 0 ? dodge : steer);
    }

    // ── where to ────────────────────────────────────────────────────────────
    void Think(KuvraMain match, Tornado storm)
    {
        nextThought = Clock.Now + THINK_EVERY;
        ReadWarnings(match);
        LookOut(match, storm);
        if (match.disputaActiva && GeneradorPueblo.BotinActual is { absorbido: false } loot && loot.clase <= Swallows(match))
        {
            target = loot.Node.Position;
            return;
        }
        Taste(match);
        Vector3 next = BestCell(storm);
        if (next != target) { target = next; targetSince = Clock.Now; }
        else if (Clock.Now - targetSince > GIVE_UP) leftAlone[Cell(target.X) * SIDE + Cell(target.Z)] = Clock.Now + 15f;
    }

    static int Swallows(KuvraMain match) => match.nivel > 4 ? 6 : match.nivel;

    static int Cell(float metres) => Calc.Clamp(Calc.Floor(metres / CELL) + SIDE / 2, 1, SIDE - 2);

    /// <summary>What there is to eat in each cell of the town, in points of strength; what growth or the goal asks for tastes better.</summary>
    void Taste(KuvraMain match)
    {
        Array.Clear(food);
        float wish = Campania.Actual.sinFuerza ? 60f : 5f + 0.35f * match.fuerza;
        bool hunted = match.cazadores.Count > 0 && match.disfrazT < 2f;
        foreach (Succionable thing in Succionable.Todos)
        {
            if (!thing.Alive() || thing.absorbido || thing.clase > Swallows(match)) continue;
            if (MindsTheBan && Tornado.EsProhibido(thing.tipo)) continue;
            Vector3 at = thing.Node.Position;
            food[Cell(at.X) * SIDE + Cell(at.Z)] +=
                Worth(thing) + wish * Wish(match, thing.tipo) + (hunted && thing.tipo == "Tendedero" ? DISGUISE : 0f);
        }
    }

    static float Worth(Succionable thing) =>
        Campania.Actual.objetivo is TipoObjetivo.Puntos or TipoObjetivo.GanarPampero ? 0.5f * thing.puntos : 2.5f * thing.clase;

    /// <summary>The cell to which the way, with all that lies along it, pays most for its time.</summary>
    Vector3 BestCell(Tornado storm)
    {
        Vector3 here = storm.Node.Position, best = here;
        float bestPay = 0f, reach = MathF.Max(storm.RadioSuccion, CELL);
        for (int x = 1; x < SIDE - 1; x++)
            for (int z = 1; z < SIDE - 1; z++)
            {
                int i = x * SIDE + z;
                if (food[i] <= 0f || Clock.Now < leftAlone[i]) continue;
                var middle = new Vector3((x - SIDE / 2 + 0.5f) * CELL, 0f, (z - SIDE / 2 + 0.5f) * CELL);
                float way = Calc.FlatDistance(here, middle), sum = Here(i);
                for (float d = way - reach; d > 0.5f * reach; d -= reach)
                {
                    Vector3 p = Calc.Lerp(here, middle, d / way);
                    sum += ON_THE_WAY * Here(Cell(p.X) * SIDE + Cell(p.Z));
                }
                float pay = sum / (way + 4f);
                if (pay <= bestPay || InDanger(middle)) continue;
                if (NearBoss(storm, middle) && (pay *= NEAR_BOSS) <= bestPay) continue;
                (bestPay, best) = (pay, middle);
            }
        return best;

        float Here(int i) => food[i] + 0.5f * (food[i - 1] + food[i + 1] + food[i - SIDE] + food[i + SIDE]);
    }

    /// <summary>Where the storm had better not be, because it would swallow something forbidden.</summary>
    void LookOut(KuvraMain match, Tornado storm)
    {
        dangers.Clear();
        if (match.disputaActiva || Campania.Actual.prohibidoTipo is not { } forbidden || !MindsTheBan) return;
        foreach (Succionable thing in Succionable.Todos)
            if (thing.tipo == forbidden && thing.clase <= Swallows(match) && !thing.absorbido) dangers.Add((thing.Node.Position, storm.RadioSuccion + 3f));
    }

    /// <summary>The wished way, bent round whatever is dangerous.</summary>
    Vector3 Around(Vector3 here, Vector3 way)
    {
        Vector3 sum = way;
        foreach (var (at, reach) in dangers)
        {
            Vector3 off = (here - at).Flat();
            if (off.Length() >= reach) continue;
            off = off.Unit();
            var side = new Vector3(-off.Z, 0f, off.X);
            sum += 2.5f * off + (Vector3.Dot(side, way) < 0f ? -1.5f : 1.5f) * side;
        }
        return sum;
    }

    bool InDanger(Vector3 place)
    {
        foreach (var (at, reach) in dangers)
            if (Calc.FlatDistanceSquared(at, place) < reach * reach) return true;
        return false;
    }

    static EtapaObjetivo Stage(KuvraMain match) =>
        Campania.Actual is { objetivo: TipoObjetivo.Etapas, etapas: { } stages } && match.etapaActual < stages.Length ? stages[match.etapaActual] : default;

    /// <summary>How much growth and the goal ask for a kind of thing: the last ones are worth a longer way.</summary>
    static float Wish(KuvraMain match, string type)
    {
        ConfigPueblo town = Campania.Actual;
        static float Left(int missing) => missing <= 0 ? 0f : 1f + 1f / missing;
        float wish = 0f;
        for (int i = 0; i < match.CuotaItems && match.nivel < 5; i++)
            if (match.CuotaTipo(i) == type) wish = Left(match.CuotaPide(i) - match.CuotaHecho(i));
        if (Stage(match) is { clave: { } stage } now)
        {
            if (stage == "vuelcos" && type == "Auto" || now.tipoObj == type) return wish + 2f;
            if (stage == "combo") return type == "Tacho" ? 0f : 1f;   // rubbish breaks the chain
        }
        if (town.objetivo == TipoObjetivo.Obelisco && type == "Obelisco") return 10f;
        if (town.objetivo == TipoObjetivo.Vehiculos && type is "Auto" or "Colectivo") return wish + 1f;
        if (town is { objetivo: TipoObjetivo.Lista, listaTipos: { } list } && Array.IndexOf(list, type) is >= 0 and var k)
            wish += Left(town.listaCants![k] - match.TragadosDe(type));
        return wish;
    }

    /// <summary>To send probes back, or because the town asks for it. Not with something in hand: that is for the boss.</summary>
    bool WantsToBlow(KuvraMain match, Vector3 here)
    {
        if (PamperoNegro.MunicionJugadorLista) return false;
        return cornered && !dash && ProbeNear(here) || Stage(match).clave is "vuelcos" or "soplidos";
    }

    // ── keys ────────────────────────────────────────────────────────────────
    void Press(Vector3 way)
    {
        if (average) way = Roughly(way);
        Vector3 keys = Vector3.Transform(way, Quaternion.Inverse(CamaraKuvra.GiroMundo));
        var wish = new Vector2(keys.X, keys.Z).Unit();
        foreach (var (key, direction) in Keys) Hold(key, Vector2.Dot(wish, direction) > 0.38f);
    }

    void LetGo()
    {
        foreach (var (key, _) in Keys) Hold(key, false);
        Hold(Key.Space, false);
        Hold(Key.LeftShift, false);
    }

    void Tap(Key key, bool wish) => Hold(key, wish && !Holds(key));

    /// <summary>A hand may do something else with a key than press it: then only the player knows what he holds.</summary>
    bool Holds(Key key) => hand != null || average ? inHand[(int)key] : Input.IsHeld(key);

    void Hold(Key key, bool down)
    {
        if (down == Holds(key)) return;
        inHand[(int)key] = down;
        if (average) late.Enqueue((Clock.UnscaledNow + LATE, key, down));
        else Move(key, down);
    }

    void Move(Key key, bool down)
    {
        if (hand != null) hand(key, down);
        else if (down) Input.Press(key);
        else Input.Release(key);
    }
}
