namespace Kuvra;

/// <summary>The face: where it looks, what it feels, how it blinks.</summary>
public partial class Tornado
{
    public static readonly Color colPupBase = new(0.3f, 0.18f, 0.11f), colPupRojo = new(0.75f, 0.08f, 0.06f);

    const float GIRO_CARA = 8f, GESTO = 6f;               // how fast face and features follow, per second
    const float CARA_TALLER = 0.5f;                       // metres before the axis in the workshop
    const float CARETA_AFUERA = 2.2f;                     // metres per unit of lean towards the viewer
    const float ACERCA_MAX = 0.4f;                        // share of the way to the viewer that the face may come
    const float ACERCA_VEL = 8f, ALEJA_VEL = 0.3f;        // such shares per second
    const float CARA_LIBRE = 2f;                          // metres round the face that stay clear
    const float OJO_FRENTE = 1.75f, CEJA_FRENTE = 2.3f;   // metres before the face's plate
    const float OJO_Y_CEJA = 0.3f;                        // metres over an eye's middle: that of eye and brow together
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
    public float cejaAng = 12f, cejaY = 1.15f, pupEscala = 1f, pupYExtra, ojoCierre = 1f, ojoEscYBase = 2f;
    public Vector3 pupEscBase = new(0.58f, 0.52f, 0.34f);
    public float pupYBase, pupZBase = 0.42f, ojoSepX = 1.1f;

    readonly record struct Gesto(float CejaAng, float CejaY, float PupEscala, float PupY, float Cierre);

    // Brow angle and height, pupil size and height, how far the eyes open. Without a mouth these say everything.
    static readonly Gesto[] GESTOS =
    [
        new(  8f * 1.35f, 1.15f + 0.10f, 1f,                     0f, 1.0f),   // Normal
        new( 14f * 1.35f, 1.15f + 0.10f, 1f + 0.10f * 1.6f,      0f, 1.0f),   // Contento
        new( 20f * 1.35f, 1.15f + 0.10f, 1f - 0.15f * 1.6f,   -0.1f, 1.0f),   // Preocupado
        new(-25f * 1.35f, 1.15f - 0.12f, 1f,                     0f, 1.0f),   // Enojado
        new(-32f * 1.35f, 0.88f - 0.12f, 1f - 0.20f * 1.6f,      0f, 0.7f),   // Endemoniado
    ];

    // From afar the slanted brows of a contented storm look worried: at the last party they fly up, and the pupils grow.
    static readonly Gesto RADIANTE = new(5f, 1.6f, 1.3f, 0.04f, 1f);

    void ArmarCara(Node padre)
    {
        Material blanco = Fabrica.Unlit(Color.White), oscuro = Fabrica.Unlit(colPupBase);
        matPupilas = Fabrica.Unlit(colPupBase);
        ojos = new Node("Ojos", padre, new(0f, caraY, 0f));
        cara = Fabrica.Vacio("Careta", ojos, new(0f, 0f, CARA_FRENTE));

        Node Ojo(string nombre, float lado)
        {
            Node ojo = Fabrica.Prim(Shape.Sphere, nombre, cara, blanco, new(ojoSepX * lado, 0f, OJO_FRENTE), default, new(1.7f, ojoEscYBase, 0.85f));
            ojo.Get<MeshDrawer>()!.Mesh = MallasTornado.Ojo;
            return ojo;
        }
        ojoIzq = Ojo("OjoIzq", -1f);
        ojoDer = Ojo("OjoDer", 1f);
        new Node("ContornoIzq", ojoIzq) { LocalScale = CONTORNO }.Add<MeshDrawer>().With(MallasTornado.Contorno, oscuro, ShadowMode.Off);
        new Node("ContornoDer", ojoDer) { LocalScale = CONTORNO }.Add<MeshDrawer>().With(MallasTornado.Contorno, oscuro, ShadowMode.Off);
        pupilaIzq = Fabrica.Prim(Shape.Sphere, "PupIzq", ojoIzq, matPupilas, new(0f, pupYBase, pupZBase), default, pupEscBase);
        pupilaDer = Fabrica.Prim(Shape.Sphere, "PupDer", ojoDer, matPupilas, new(0f, pupYBase, pupZBase), default, pupEscBase);
        foreach (Node pupila in (Node[])[pupilaIzq, pupilaDer])
        {
            // A big light above and a small one opposite: wet, living eyes.
            Fabrica.PrimSinSombra(Shape.Sphere, "Brillo", pupila, blanco, new(0.22f, 0.22f, 0.42f), default, new(0.3f, 0.3f, 0.25f));
            Fabrica.PrimSinSombra(Shape.Sphere, "Brillo", pupila, blanco, new(-0.2f, -0.24f, 0.39f), default, new(0.13f));
        }
        cejaIzq = Fabrica.PrimSinSombra(Shape.Cube, "CejaIzq", cara, oscuro, new(-ojoSepX, cejaY, CEJA_FRENTE), new(0f, 0f, cejaAng), new(1.15f, 0.22f, 0.1f));
        cejaDer = Fabrica.PrimSinSombra(Shape.Cube, "CejaDer", cara, oscuro, new(ojoSepX, cejaY, CEJA_FRENTE), new(0f, 0f, -cejaAng), new(1.15f, 0.22f, 0.1f));
        PintarPupilas(colPupBase);
    }

    void PintarPupilas(Color color)
    {
        colPupActual = color;
        if (matPupilas.Alive()) matPupilas.BaseColor = color;
        Mesh malla = MallasTornado.Pupila(color);
        if (pupilaIzq.Alive()) pupilaIzq.Get<MeshDrawer>()!.Mesh = malla;
        if (pupilaDer.Alive()) pupilaDer.Get<MeshDrawer>()!.Mesh = malla;
    }

    // In the body's own space, found once a frame: where the face looks, level; its middle; the way from there to the viewer.
    Vector3 frente, centroCara, alEspectador;
    Vector3 centroIzq, centroDer;                         // of each eye with its brow
    float lejosEspectador;
    float cerca;                                          // how far the face has come to the viewer

    void UbicarCara(Node cuerpo, Node ojos, Node cara)
    {
        frente = cuerpo.DirectionToLocal(ojos.Forward).Flat().Unit();
        centroCara = cuerpo.PointToLocal(cara.PointToWorld(new(0f, 0f, OJO_FRENTE)));
        Vector3 via = Camera.Main is { } ojo ? cuerpo.PointToLocal(ojo.Node.Position) - centroCara : frente;
        lejosEspectador = via.Length();
        alEspectador = via.Unit();
        centroIzq = cuerpo.PointToLocal(cara.PointToWorld(new(-ojoSepX, OJO_Y_CEJA, OJO_FRENTE)));
        centroDer = cuerpo.PointToLocal(cara.PointToWorld(new(ojoSepX, OJO_Y_CEJA, OJO_FRENTE)));
    }

    /// <summary>How far from the nearer eye the viewer sees a place in the body's space, in metres of the face.</summary>
    float LejosDeLosOjos(Vector3 p)
    {
        Vector3 espectador = centroCara + lejosEspectador * alEspectador, via = (p - espectador).Unit();
        float Lejos(Vector3 ojo) => Vector3.Cross(ojo - espectador, via).Length();
        return MathF.Min(Lejos(centroIzq), Lejos(centroDer)) / (cara.Alive() ? cara.LocalScale.X : 1f);
    }

    /// <summary>
    /// Share that shows of something flying round the body, by its direction and its place in the body's space: none of it
    /// right before the eyes, nor where the viewer sees it across them.
    /// </summary>
    internal float FueraDeLaCara(float cos, float sin, Vector3 p)
    {
        float delante = Calc.SmoothStep(0.1f, 0.5f, cos * frente.X + sin * frente.Z);
        if (delante <= 0f) return 1f;
        float tapa = 1f - Calc.SmoothStep(0.75f * CARA_LIBRE, 1.25f * CARA_LIBRE, MathF.Abs(p.Y - caraY));

        Vector3 v = p - centroCara;
        float antes = Vector3.Dot(v, alEspectador);
        if (antes > 0f && antes < lejosEspectador)
        {
            // What is nearer to the viewer covers what lies farther inwards than it does itself.
            float aparta = (v - antes * alEspectador).Length() * lejosEspectador / (lejosEspectador - antes);
            tapa = MathF.Max(tapa, 1f - Calc.SmoothStep(CARA_LIBRE, 1.5f * CARA_LIBRE, aparta));
        }
        return 1f - delante * tapa;
    }

    /// <summary>Turns the face to the viewer, upright whatever the body does.</summary>
    void GirarCara(float dt)
    {
        if (!ojos.Alive()) return;
        float k = 1f - MathF.Exp(-GIRO_CARA * dt);
        if (TallerSkins.Girando)
        {
            ojos.LocalRotation = Turn.Slerp(ojos.LocalRotation, Quaternion.Identity, k);
            return;
        }
        if (partida == null || !partida.camara.Alive()) return;
        Vector3 alOjo = (partida.camara.Node.Position - Node.Position).Flat();
        if (alOjo.LengthSquared() > 0.01f) ojos.Rotation = Turn.Slerp(ojos.Rotation, Turn.Look(alOjo), k);
    }

    // After the camera has moved, or the face would tremble.
    protected override void LateStep(float dt)
    {
        if (!visual.Alive() || !ojos.Alive() || !cara.Alive()) return;
        // Only on the turntable one sees the face from the side; there it must not float beside the body.
        cara.LocalPosition = new(0f, 0f, TallerSkins.Girando ? CARA_TALLER : CARA_FRENTE);
        cara.LocalScale = Vector3.One;
        if (partida != null && partida.camara.Alive()) Asomar(visual, ojos, cara, partida.camara.Node.Position, dt);
        UbicarCara(visual, ojos, cara);
    }

    /// <summary>Seen from above, or leaning towards the viewer, the slabs over the face would swallow the brows.</summary>
    void Asomar(Node cuerpo, Node ojos, Node cara, Vector3 camara, float dt)
    {
        Vector3 alOjo = (camara - ojos.Position).Unit();
        float mira = Calc.SmoothStep(0.5f, 0.9f, Vector3.Dot(ojos.Forward, alOjo.Flat().Unit()));
        if (mira <= 0f) return;   // on the turntable it looks elsewhere
        cara.LocalPosition += new Vector3(0f, 0f, mira * CARETA_AFUERA * MathF.Max(0f, Vector3.Dot(cuerpo.Up, alOjo)));
        // What a wild swing still puts before it, it passes on the viewer's own line of sight, as much smaller as it is
        // nearer: nobody sees it move. Not at once, for the sake of its shadow.
        float meta = MathF.Min(ACERCA_MAX, MathF.Max(
            Tapada(cuerpo, cara.PointToWorld(new(0f, cejaY + 0.3f, CEJA_FRENTE)), camara),
            Tapada(cuerpo, cara.PointToWorld(new(0f, 0.5f * ojoEscYBase, OJO_FRENTE - 0.2f)), camara)));
        cerca = Calc.MoveTowards(cerca, meta, (meta > cerca ? ACERCA_VEL : ALEJA_VEL) * dt);
        float k = mira * cerca;
        if (k <= 0f) return;
        // The world sinks less where it is now.
        Vector3 antes = cara.PointToWorld(new(0f, 0f, OJO_FRENTE)), ahora = Vector3.Lerp(antes, camara, k);
        float sube = BentWorld.Drop(ahora.X, ahora.Z) - (1f - k) * BentWorld.Drop(antes.X, antes.Z);
        cara.Position = Vector3.Lerp(cara.Position, camara, k) + sube * Vector3.UnitY;
        cara.LocalScale = new(1f - k);
    }

    /// <summary>Share of the way from a place on the face to the viewer on which slabs stand in between.</summary>
    float Tapada(Node cuerpo, Vector3 lugar, Vector3 camara)
    {
        const float MEDIA_LAJA = 0.2f;                    // metres, half of the thickest one
        Vector3 p = cuerpo.PointToLocal(lugar), via = cuerpo.PointToLocal(camara) - p;
        Vector3 nivel = via.Flat().Unit();
        float lejos = Vector3.Dot(via, nivel), peor = 0f;
        if (lejos < 1f || MathF.Abs(via.Y) < 0.01f) return 0f;
        for (int i = 0; i < conos.Count; i++)
        {
            Vector3 laja = conos[i].LocalPosition;
            float a = (laja.Y - MEDIA_LAJA - p.Y) / via.Y, b = (laja.Y + MEDIA_LAJA - p.Y) / via.Y;
            float entra = MathF.Max(0f, MathF.Min(a, b)), sale = MathF.Max(a, b);
            // As far as its corner reaches: it spins.
            float borde = (Vector3.Dot(laja - p, nivel) + ESQUINA * 0.5f * escBaseConos[i].X) / lejos;
            if (entra < sale && entra < borde) peor = MathF.Max(peor, MathF.Min(sale, borde));
        }
        return peor;
    }

    void MoverCara(float dt)
    {
        if (sopleT > 0f) sopleT -= dt;
        if (dolorT > 0f) dolorT -= dt;
        if (bizcoT > 0f) bizcoT -= dt;
        if (eructoCaraT > 0f) eructoCaraT -= dt;
        if (eructoEsperaT > 0f && (eructoEsperaT -= dt) <= 0f) LargarEructo();

        expr = ElegirExpresion();
        Gesto gesto = partida is { finFiesta: true } ? RADIANTE : GESTOS[(int)expr];
        float k = Calc.Clamp01(GESTO * dt);
        cejaAng += (gesto.CejaAng - cejaAng) * k;
        cejaY += (gesto.CejaY - cejaY) * k;
        pupEscala += (gesto.PupEscala - pupEscala) * k;
        pupYExtra += (gesto.PupY - pupYExtra) * k;
        ojoCierre += (gesto.Cierre - ojoCierre) * k;

        if (cejaIzq.Alive() && cejaDer.Alive())
        {
            cejaIzq.LocalPosition = new(-ojoSepX, cejaY, CEJA_FRENTE);
            cejaDer.LocalPosition = new(ojoSepX, cejaY, CEJA_FRENTE);
            cejaIzq.LocalRotation = Turn.Euler(0f, 0f, cejaAng);
            cejaDer.LocalRotation = Turn.Euler(0f, 0f, -cejaAng);
            if (pupilaIzq.Alive() && pupilaDer.Alive()) pupilaIzq.LocalScale = pupilaDer.LocalScale = pupEscala * pupEscBase;
        }

        Color meta = expr == Expresion.Endemoniado ? colPupRojo : colPupilaSkin;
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
        blinkFase = MathF.Min(1f, blinkFase + 6f * dt);
        float abierto = MathF.Abs(Calc.Sin(blinkFase * Calc.PI / 2f));
        // A weak storm can hardly keep its eyes open.
        if (partida is { fuerza: < FUERZA_DEBIL } m) abierto = MathF.Min(abierto, 0.45f + m.fuerza / 100f);
        if (!ojoIzq.Alive() || !ojoDer.Alive()) return;
        ojoIzq.LocalScale = ojoDer.LocalScale = ojoIzq.LocalScale with { Y = ojoEscYBase * ojoCierre * MathF.Max(abierto, 0.08f) };
    }

    /// <summary>
    /// The eyes run ahead of the body. The face looks at the viewer, so its own right is the viewer's left, and "away" is up.
    /// </summary>
    void MirarAdondeCorre(float dt)
    {
        if (!pupilaIzq.Alive() || !pupilaDer.Alive()) return;
        float dx = 0f, dz = 1f;
        if (velocidad.LengthSquared() > 0.5f)
        {
            Quaternion vista = partida != null && partida.camara.Alive() ? partida.camara.Node.Rotation : CamaraKuvra.GiroMundo;
            Vector3 rumbo = velocidad.Unit();
            dx = -Vector3.Dot(rumbo, vista.Apply(Vector3.UnitX).Flat().Unit());
            dz = Vector3.Dot(rumbo, vista.Apply(Vector3.UnitZ).Flat().Unit());
        }
        float k = GESTO * dt, y = pupYBase + 0.1f * dz + pupYExtra;
        pupilaIzq.LocalPosition = Calc.Lerp(pupilaIzq.LocalPosition, new(0.16f * dx, y, pupZBase), k);
        bool bizco = bizcoT > 0f || partida is { mojadoT: > 0f };
        pupilaDer.LocalPosition = bizco
            ? Calc.Lerp(pupilaDer.LocalPosition, new(0.06f * dx - 0.22f, y - 0.07f + 0.06f * Calc.Sin(7.3f * Clock.Now), pupZBase), k)
            : pupilaIzq.LocalPosition;
    }
}
