/*
 * Builds the storm's face and animates it from the state of the game. ArmarCara comes first and
 * hangs eyes, pupils and brows on a plate before the axis of the funnel. MoverCara then runs the
 * timers, lets ElegirExpresion choose a mood, eases the features towards its Gesto and ends with
 * the blink. GirarCara turns the whole face and MirarAdondeCorre shifts the pupils within it. They
 * share the eased values kept in the fields, so a change of mood starts from wherever the face is
 * now.
 */
namespace Kuvra;

/// <summary>The face: where it looks, what it feels, how it blinks.</summary>
public partial class Tornado
{
    public static readonly Color colPupBase = new(0.3f, 0.18f, 0.11f), colPupRojo = new(0.75f, 0.08f, 0.06f);

    const float GIRO_CARA = 8f, RITMO_GESTO = 6f;         // how fast face and features follow, per second
    const float OJO_FRENTE = 1.75f, CEJA_FRENTE = 2.3f;   // metres before the face's plate
    /// <summary>
    /// The outline is a child of the eye and scales with it: 0.118 of a half width of 0.85 is 0.10
    /// m, and 0.1 of a half height of 1 is 0.10 m. Another eye size needs other factors.
    /// </summary>
    static readonly Vector3 CONTORNO = new(1.118f, 1.1f, 1.22f);   // times the eye: a line of 10 cm all round
    const float FUERZA_DEBIL = 30f;
    const float ERUCTO_DURA = 0.45f, ERUCTO_CARA = 0.9f;  // seconds

    public Node? ojos, cara, ojoIzq, ojoDer, pupilaIzq, pupilaDer, cejaIzq, cejaDer;
    public float caraY = 4.7f;
    public Material? matPupilas;
    public Color colPupilaSkin = colPupBase, colPupActual = colPupBase;

    public Expresion expr = Expresion.Normal;
    public float blinkTimer = 2f, blinkFase = 1f;                      // seconds to the next one; 0 to 1, 1 = open
    public float sopleT, dolorT, bizcoT;                               // seconds left of each face
    public float eructoEsperaT, eructoT, eructoCaraT;
    /// <summary>
    /// The present, eased state of the features, not their goal; MoverCara moves them on each step.
    /// </summary>
    public float cejaAng = 12f, cejaY = 1.15f, pupEscala = 1f, pupYExtra, ojoCierre = 1f, ojoEscYBase = 2f;
    public Vector3 pupEscBase = new(0.58f, 0.52f, 0.34f);
    public float pupYBase, pupZBase = 0.42f, ojoSepX = 1.1f;

    /// <summary>
    /// GESTOS is indexed by the number of the Expresion, so its rows must keep the order of that
    /// enum. PupY is added to the pupil's height, and Cierre multiplies the height of the eye.
    /// </summary>
    readonly record struct Gesto(float CejaAng, float CejaY, float PupEscala, float PupY, float Cierre);

    // Without a mouth these say everything.
    static readonly Gesto[] GESTOS =
    [
        //   brow angle   brow height    pupil size       its height  eyes open
        new(  8f * 1.35f, 1.15f + 0.10f, 1f,                     0f, 1.0f),   // Normal
        new( 14f * 1.35f, 1.15f + 0.10f, 1f + 0.10f * 1.6f,      0f, 1.0f),   // Contento
        new( 20f * 1.35f, 1.15f + 0.10f, 1f - 0.15f * 1.6f,   -0.1f, 1.0f),   // Preocupado
        new(-25f * 1.35f, 1.15f - 0.12f, 1f,                     0f, 1.0f),   // Enojado
        new(-32f * 1.35f, 0.88f - 0.12f, 1f - 0.20f * 1.6f,      0f, 0.7f),   // Endemoniado
    ];

    // From afar the slanted brows of a contented storm look worried: at the last party they fly up, and the pupils grow.
    static readonly Gesto RADIANTE = new(CejaAng: 5f, CejaY: 1.6f, PupEscala: 1.3f, PupY: 0.04f, Cierre: 1f);

    void ArmarCara(Node padre)
    {
        Material blanco = Fabrica.Unlit(Color.White), oscuro = Fabrica.Unlit(colPupBase);
        matPupilas = Fabrica.Unlit(colPupBase);
        // The pivot lies on the axis and the plate CARA_FRENTE before it, so turning the pivot
        // carries the face round the funnel.
        ojos = new Node("Ojos", padre, new(0f, caraY, 0f));
        cara = Fabrica.Vacio("Careta", ojos, new(0f, 0f, CARA_FRENTE));

        Node Ojo(string nombre, float lado)
        {
            Node ojo = Fabrica.Prim(Shape.Sphere, nombre, cara, blanco,
                new(ojoSepX * lado, 0f, OJO_FRENTE), default, new(1.7f, ojoEscYBase, 0.85f));
            ojo.Get<MeshDrawer>()!.Mesh = MallasTornado.Ojo;
            return ojo;
        }
        ojoIzq = Ojo("OjoIzq", -1f);
        ojoDer = Ojo("OjoDer", 1f);
        new Node("ContornoIzq", ojoIzq) { LocalScale = CONTORNO }.Add<MeshDrawer>().With(MallasTornado.Contorno, oscuro, ShadowMode.Off);
        new Node("ContornoDer", ojoDer) { LocalScale = CONTORNO }.Add<MeshDrawer>().With(MallasTornado.Contorno, oscuro, ShadowMode.Off);
        // Pupils hang from the eyes, so a blink that flattens an eye flattens pupil, lights and
        // outline with it.
        pupilaIzq = Fabrica.Prim(Shape.Sphere, "PupIzq", ojoIzq, matPupilas, new(0f, pupYBase, pupZBase), default, pupEscBase);
        pupilaDer = Fabrica.Prim(Shape.Sphere, "PupDer", ojoDer, matPupilas, new(0f, pupYBase, pupZBase), default, pupEscBase);
        foreach (Node pupila in (Node[])[pupilaIzq, pupilaDer])
        {
            // A big light above and a small one opposite: wet, living eyes.
            Fabrica.PrimSinSombra(Shape.Sphere, "Brillo", pupila, blanco, new(0.22f, 0.22f, 0.42f), default, new(0.3f, 0.3f, 0.25f));
            Fabrica.PrimSinSombra(Shape.Sphere, "Brillo", pupila, blanco, new(-0.2f, -0.24f, 0.39f), default, new(0.13f));
        }
        Node Ceja(string nombre, float lado) => Fabrica.PrimSinSombra(Shape.Cube, nombre, cara, oscuro,
            new(ojoSepX * lado, cejaY, CEJA_FRENTE), new(0f, 0f, -cejaAng * lado), new(1.15f, 0.22f, 0.1f));
        cejaIzq = Ceja("CejaIzq", -1f);
        cejaDer = Ceja("CejaDer", 1f);
        // Only now, since it also puts the coloured mesh on both pupils, which have to exist.
        PintarPupilas(colPupBase);
    }

    void PintarPupilas(Color color)
    {
        // Remembered first of all, because MoverCara measures from here how far the colour still
        // has to go.
        colPupActual = color;
        if (matPupilas.Alive()) matPupilas.BaseColor = color;
        Mesh malla = MallasTornado.Pupila(color);
        if (pupilaIzq.Alive()) pupilaIzq.Get<MeshDrawer>()!.Mesh = malla;
        if (pupilaDer.Alive()) pupilaDer.Get<MeshDrawer>()!.Mesh = malla;
    }

    /// <summary>Turns the face to the viewer.</summary>
    void GirarCara(float dt)
    {
        if (!ojos.Alive()) return;
        // The exponential gives the same turn at any frame rate: one step of 1/30 s covers 0.234
        // of the way, and so do two of 1/60 s at 0.125 each.
        float k = 1f - MathF.Exp(-GIRO_CARA * dt);
        // On the turntable the face goes to rest relative to the body, so it spins along with it.
        // Elsewhere it turns in world space towards the viewer, and stays as it is when the viewer
        // is almost straight above and gives no direction.
        if (TallerSkins.Girando) ojos.LocalRotation = Turn.Slerp(ojos.LocalRotation, Quaternion.Identity, k);
        else if (alOjo.Flat() is var hacia && hacia.LengthSquared() > 0.01f) ojos.Rotation = Turn.Slerp(ojos.Rotation, Turn.Look(hacia), k);
    }

    void MoverCara(float dt)
    {
        if (sopleT > 0f) sopleT -= dt;
        if (dolorT > 0f) dolorT -= dt;
        if (bizcoT > 0f) bizcoT -= dt;
        if (eructoCaraT > 0f) eructoCaraT -= dt;
        // Fires once, in the step where the wait crosses zero. It comes after the countdown of
        // eructoCaraT, so the burp's face starts with its whole time, and before the mood is
        // chosen, so it can show at once.
        if (eructoEsperaT > 0f && (eructoEsperaT -= dt) <= 0f) LargarEructo();

        expr = ElegirExpresion();
        // The last party overrides only the features; expr stays as chosen and still decides the
        // colour of the pupils.
        Gesto gesto = partida is { finFiesta: true } ? RADIANTE : GESTOS[(int)expr];
        // Clamped, so a step longer than 1/6 s lands on the goal instead of shooting past it.
        float k = Calc.Clamp01(RITMO_GESTO * dt);
        cejaAng += (gesto.CejaAng - cejaAng) * k;
        cejaY += (gesto.CejaY - cejaY) * k;
        pupEscala += (gesto.PupEscala - pupEscala) * k;
        pupYExtra += (gesto.PupY - pupYExtra) * k;
        ojoCierre += (gesto.Cierre - ojoCierre) * k;

        if (cejaIzq.Alive() && cejaDer.Alive())
        {
            // Seen from above, what stands before the eyes seems to sink into them.
            float sube = (CEJA_FRENTE - OJO_FRENTE) * MathF.Max(0f, alOjo.Y) / MathF.Max(1f, alOjo.Flat().Length());
            // The lift is the brow's 0.55 m lead over the eyes times the slope of the view: 0.55 m
            // for a viewer as high as he is far. The distance counts as at least 1, which avoids a
            // division by zero overhead.
            cejaIzq.LocalPosition = new(-ojoSepX, cejaY + sube, CEJA_FRENTE);
            cejaDer.LocalPosition = new(ojoSepX, cejaY + sube, CEJA_FRENTE);
            cejaIzq.LocalRotation = Turn.Euler(0f, 0f, cejaAng);
            cejaDer.LocalRotation = Turn.Euler(0f, 0f, -cejaAng);
            if (pupilaIzq.Alive() && pupilaDer.Alive()) pupilaIzq.LocalScale = pupilaDer.LocalScale = pupEscala * pupEscBase;
        }

        Color meta = expr == Expresion.Endemoniado ? colPupRojo : colPupilaSkin;
        // Easing only creeps up on the goal, so a difference under 0.004 counts as arrived;
        // otherwise a pupil mesh would be asked for every step.
        if (MathF.Abs(colPupActual.R - meta.R) + MathF.Abs(colPupActual.G - meta.G) + MathF.Abs(colPupActual.B - meta.B) > 0.004f)
            PintarPupilas(Color.Lerp(colPupActual, meta, k));
        Parpadear(dt);
    }

    void LargarEructo()
    {
        eructoEsperaT = 0f;
        eructoT = ERUCTO_DURA;
        eructoCaraT = ERUCTO_CARA;
        AudioKuvra.Puaj(0.55f, 0.68f);
    }

    /// <summary>
    /// The order is the priority, first match wins: a weak storm that is hurt looks angry, not
    /// worried, and a burp hides weakness too. Without a game the face is neutral.
    /// </summary>
    Expresion ElegirExpresion()
    {
        if (partida is not { } m) return Expresion.Normal;
        if (m.ancestralActivo || gigante) return Expresion.Endemoniado;
        if (dolorT > 0f || m.calambreT > 0f || m.mojadoT > 0f || sopleT > 0f) return Expresion.Enojado;
        if (eructoCaraT > 0f) return Expresion.Contento;
        if (m.fuerza < FUERZA_DEBIL) return Expresion.Preocupado;
        if (m.alerta >= 3 && HayCazador(m)) return Expresion.Preocupado;
        return m.multiplicador >= 3 ? Expresion.Contento : Expresion.Normal;
    }

    static bool HayCazador(KuvraMain m)
    {
        // The list may hold hunters that are no longer alive, so its count alone proves nothing.
        for (int i = 0; i < m.cazadores.Count; i++)
            if (m.cazadores[i].Alive()) return true;
        return false;
    }

    void Parpadear(float dt)
    {
        blinkTimer -= dt;
        if (blinkTimer <= 0f)
        {
            blinkTimer = Rng.Range(1.8f, 4.2f);
            blinkFase = 0f;
        }
        // The eye snaps shut and opens again in 1/6 s, fast at first: halfway through that time it
        // is already 0.71 open.
        blinkFase = MathF.Min(1f, blinkFase + 6f * dt);
        float abierto = MathF.Abs(Calc.Sin(blinkFase * Calc.PI / 2f));
        // A weak storm can hardly keep its eyes open.
        if (partida is { fuerza: < FUERZA_DEBIL } m) abierto = MathF.Min(abierto, 0.45f + m.fuerza / KuvraMain.FUERZA_MAX);
        if (!ojoIzq.Alive() || !ojoDer.Alive()) return;
        // Never below 8 percent, so the eye closes to a slit and its children keep some height.
        // Endemoniado, wide awake, gives 2 * 0.7 = 1.4.
        ojoIzq.LocalScale = ojoDer.LocalScale = ojoIzq.LocalScale with { Y = ojoEscYBase * ojoCierre * MathF.Max(abierto, 0.08f) };
    }

    /// <summary>
    /// The eyes run ahead of the body. The face looks at the viewer, so its own right is the viewer's left, and "away" is up.
    /// </summary>
    void MirarAdondeCorre(float dt)
    {
        if (!pupilaIzq.Alive() || !pupilaDer.Alive()) return;
        // At rest the pupils look slightly up, as if the storm were running away from the viewer.
        float dx = 0f, dz = 1f;
        if (velocidad.LengthSquared() > 0.5f)
        {
            Quaternion vista = partida != null && partida.camara.Alive() ? partida.camara.Node.Rotation : CamaraKuvra.GiroMundo;
            Vector3 rumbo = velocidad.Unit();
            dx = -Vector3.Dot(rumbo, vista.Apply(Vector3.UnitX).Flat().Unit());
            dz = Vector3.Dot(rumbo, vista.Apply(Vector3.UnitZ).Flat().Unit());
        }
        // Running away raises the pupils by 0.1 and coming closer lowers them by as much, on top
        // of the mood's own height.
        float k = RITMO_GESTO * dt, y = pupYBase + 0.1f * dz + pupYExtra;
        pupilaIzq.LocalPosition = Calc.Lerp(pupilaIzq.LocalPosition, new(0.16f * dx, y, pupZBase), k);
        bool bizco = bizcoT > 0f || partida is { mojadoT: > 0f };
        // Cross-eyed, the right pupil moves 0.22 towards the nose, hangs lower and bobs, while the
        // left goes on as usual. Otherwise it copies the left one, which therefore has to be moved
        // first.
        pupilaDer.LocalPosition = bizco
            ? Calc.Lerp(pupilaDer.LocalPosition, new(0.06f * dx - 0.22f, y - 0.07f + 0.06f * Calc.Sin(7.3f * Clock.Now), pupZBase), k)
            : pupilaIzq.LocalPosition;
    }
}
