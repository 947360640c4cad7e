/*
 * Moves the town's ground animals frame by frame. The cow and the pen animals keep a heading and a
 * countdown, and pass the place they want to reach to Andar.Paso, which takes the step or, at
 * water or a wall, turns the heading back through the ref argument. The dog picks its heading from
 * its distance to the storm and settles its own collisions, because it has to circle rather than
 * bounce. No state passes between animals; gaits and nods are read off the common clock.
 */
namespace Kuvra;

/// <summary>A cow ambles wherever it likes and minds no storm.</summary>
public sealed class VacaNPC : Behaviour
{
    const float VELOCIDAD = 0.5f;

    public Vector3 dir;
    public float timer;   // seconds to the next change of mind

    protected override void Start() => Cambiar();

    public void Cambiar()
    {
        dir = Andar.Rumbo();
        timer = Rng.Range(2f, 6f);
    }

    protected override void Step(float dt)
    {
        timer -= dt;
        if (timer <= 0f) Cambiar();
        Andar.Paso(Node, ref dir, Node.Position + dir * (VELOCIDAD * dt), dt);
    }
}

/// <summary>Pigs and sheep graze and trot about in a round pen that nobody sees.</summary>
public sealed class AnimalNPC : Behaviour
{
    /// <summary>
    /// With a radius of 5 m the limit is 0.6 * 25 = 15 square metres, so a walk begun more than
    /// about 3.9 m out heads for the middle.
    /// </summary>
    const float VUELVE = 0.6f;   // share of the squared radius from which a walk leads back to the middle

    public float velocidad = 0.6f, pausaMin = 1.5f, pausaMax = 4f, caminataMin = 1.5f, caminataMax = 4f;
    public float radioCorral = 5f, pasoHz = 3f, amplitudPata = 28f, cabeceo = 14f;

    public Vector3 corral, dir = Vector3.UnitX;
    public float timer;
    public bool pastando = true;
    public float fase;
    public Node? cabeza;
    public readonly Node?[] patas = new Node?[4];
    public readonly Quaternion[] patasBase = new Quaternion[4];
    public int nPatas;
    public Quaternion cabezaBase = Quaternion.Identity;
    public Succionable? succ;

    protected override void Start()
    {
        // The pen is centred on wherever the node stands at this moment, so it must be placed
        // before Start runs.
        corral = Node.Position = Andar.Pisar(Node.Position);
        fase = Rng.Unit() * 6.2832f;
        succ = Node.Get<Succionable>();
        foreach (Node parte in Node)
        {
            // Legs are stored in child order, which later decides which ones swing together; a
            // fifth would be ignored.
            if (parte.Name.StartsWith("Pata", StringComparison.Ordinal) && nPatas < patas.Length)
            {
                patas[nPatas] = parte;
                patasBase[nPatas++] = parte.LocalRotation;
            }
            else if (cabeza == null && parte.Name.StartsWith("Cabeza", StringComparison.Ordinal))
            {
                cabeza = parte;
                cabezaBase = parte.LocalRotation;
            }
        }
        // Only after the loop, since grazing puts the legs back to the poses recorded there.
        Pastar();
    }

    public void Pastar()
    {
        pastando = true;
        timer = Rng.Range(pausaMin, pausaMax);
        for (int i = 0; i < nPatas; i++) patas[i]!.LocalRotation = patasBase[i];
    }

    public void Caminar()
    {
        pastando = false;
        timer = Rng.Range(caminataMin, caminataMax);
        if (cabeza != null) cabeza.LocalRotation = cabezaBase;
        Vector3 pos = Node.Position;
        dir = Calc.FlatDistanceSquared(pos, corral) > VUELVE * radioCorral * radioCorral ? (corral - pos).Flat().Unit() : Andar.Rumbo();
    }

    protected override void Step(float dt)
    {
        // Once swallowed it stops steering itself, so that it no longer writes the node's
        // position.
        if (succ is { absorbido: true }) { Enabled = false; return; }
        timer -= dt;
        if (timer <= 0f)
        {
            if (pastando) Caminar(); else Pastar();
        }
        if (pastando) Cabecear(); else Trotar(dt);
    }

    void Cabecear()
    {
        float baja = 0.5f + 0.5f * MathF.Sin(1.7f * Clock.Now + fase);
        if (cabeza != null) cabeza.LocalRotation = cabezaBase * Turn.Euler(0f, 0f, -cabeceo * baja);
    }

    void Trotar(float dt)
    {
        Vector3 hacia = Node.Position + dir * (velocidad * dt);
        if (Calc.FlatDistanceSquared(hacia, corral) > radioCorral * radioCorral)
        {
            Vector3 alCentro = (corral - hacia).Flat().Unit();
            // Puts the step back on the rim, on the side where it left. With the pen at the origin
            // and radius 5, x = 5.01 gives an inward direction of -x, hence x = 5 and a walk back
            // through the middle.
            hacia = new(corral.X - alCentro.X * radioCorral, hacia.Y, corral.Z - alCentro.Z * radioCorral);
            dir = alCentro;
        }
        // A refused step leaves the legs as they are; the heading is already turned for the next
        // frame.
        if (!Andar.Paso(Node, ref dir, hacia, dt)) return;

        float paso = amplitudPata * MathF.Sin(fase + Clock.Now * pasoHz * 6.2832f);
        for (int i = 0; i < nPatas; i++) patas[i]!.LocalRotation = patasBase[i] * Turn.Euler(0f, 0f, i is 0 or 3 ? paso : -paso);
    }
}

/// <summary>A dog runs at the storm, circles it just out of reach and barks.</summary>
public sealed class PerroNPC : Behaviour
{
    const float VE = 26f;                                   // metres
    const float DISTANCIA = 7f, DISTANCIA_POR_ESCALA = 3f;  // that it keeps from the storm
    const float CARRERA = 4.2f, PASEO = 1.8f;

    public Vector3 dir;
    public float timer, ladridoCooldown;

    protected override void Step(float dt)
    {
        Vector3 pos = Node.Position;
        if (KuvraMain.I is { JuegoActivo: true } main && main.tornado.Alive())
        {
            Vector3 alTornado = (main.tornado.Node.Position - pos).Flat();
            float h = alTornado.Length();
            bool acosa = h < VE;
            // At storm scale 2 the distance kept is 3 * 2 + 7 = 13 m.
            if (acosa) Acosar(alTornado.Unit(), h, DISTANCIA_POR_ESCALA * main.tornado.escalaActual + DISTANCIA, dt);
            else Pasear(dt);
            pos += dir * ((acosa ? CARRERA : PASEO) * dt);
        }

        pos = GeneradorPueblo.ResolverBloqueoPeaton(Andar.Dentro(pos), 0.3f);
        if (GeneradorPueblo.EsAguaEnMundo(pos.X, pos.Z))
        {
            // The node has not been moved yet, so the dog stays on its last dry spot.
            dir = -dir;
            return;
        }
        Node.Position = Andar.Pisar(pos, MathF.Abs(MathF.Sin(14f * Clock.Now)) * 0.08f);
        // A zero heading, as before play begins, would otherwise turn the dog to face +z.
        if (dir.LengthSquared() > 0.01f) Node.Rotation = Turn.Slerp(Node.Rotation, Turn.Look(dir), 10f * dt);
    }

    void Acosar(Vector3 n, float h, float gusto, float dt)
    {
        // The metre of slack on either side prevents jitter: for 13 m it closes in beyond 14,
        // backs off under 12, and between them runs at right angles to the storm.
        dir = h > gusto + 1f ? n : h < gusto - 1f ? -n : new(n.Z, 0f, -n.X);
        ladridoCooldown -= dt;
        if (ladridoCooldown > 0f) return;
        AudioKuvra.Ladrido(0.4f);
        ladridoCooldown = Rng.Range(1.5f, 3.5f);
    }

    void Pasear(float dt)
    {
        timer -= dt;
        if (timer > 0f) return;
        dir = Andar.Rumbo();
        timer = Rng.Range(1.5f, 4f);
    }
}
