/*
 * Puts up farm and factory structures, container stacks, a gate and the smoke of chimneys. Most
 * builders only choose between the low-poly model and the one made of blocks, by
 * KuvraLowPoly.Activo. For the chimney, the crane and the barn, the low-poly branch also has work
 * to do here: it takes the node it gets back and passes it to Obstruir, which fills the two
 * parallel lists Obstructores and ObstructorDuenio. Both kinds of smoke start from Humo, which
 * sets the common look, and then add their own size, pace and drift.
 */
namespace Kuvra;

// Farm and industrial structures. The tall ones tell the camera to keep clear of them.
public static partial class GeneradorPueblo
{
    public static void Garaje(Node padre, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.GarajeLP(padre, pos, rotY);
        else GarajeDeBloques(padre, pos, rotY);
    }

    public static void Silo(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.SiloLP(padre, pos);
        else SiloDeBloques(padre, pos);
    }

    public static void Galpon(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.GalponLP(padre, pos);
        else GalponDeBloques(padre, pos);
    }

    public static void TanqueAgua(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.TanqueAguaLP(padre, pos);
        else TanqueDeBloques(padre, pos);
    }

    public static void Molino(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.MolinoLP(padre, pos);
        else MolinoDeBloques(padre, pos);
    }

    public static void ChimeneaFabrica(Node padre, Vector3 pos, bool humo)
    {
        // The block builder gets the smoke flag itself and returns at once, so the smoke and the
        // obstacle below belong to the low-poly chimney alone.
        if (!KuvraLowPoly.Activo) { ChimeneaDeBloques(padre, pos, humo); return; }
        Node chimenea = KuvraLowPoly.ChimeneaFabricaLP(padre, pos);
        if (humo) HumoAlto(chimenea);
        // The obstacle ends at 12 above the foot, a little over the mouth of the smoke at 11.4.
        Obstruir(chimenea, alto: 12f, radio: 2.2f);
    }

    public static void GruaTorre(Node padre, Vector3 pos, int semilla)
    {
        if (!KuvraLowPoly.Activo) { GruaDeBloques(padre, pos, semilla); return; }
        // The height comes back from the builder through tope, so the obstacle follows the crane
        // that was really built: a tope of 20 puts its top 22.5 above the foot.
        Node grua = KuvraLowPoly.GruaTorreLP(padre, pos, semilla, out float tope);
        posGruas.Add(grua.Position);
        Obstruir(grua, alto: tope + 2.5f, radio: 1.6f);
    }

    public static void Granero(Node padre, Vector3 pos, float rotY, int semilla)
    {
        if (!KuvraLowPoly.Activo) { GraneroDeBloques(padre, pos, rotY, semilla); return; }
        Obstruir(KuvraLowPoly.GraneroLP(padre, pos, rotY, semilla), alto: 7f, radio: 4.2f);
    }

    static void Obstruir(Node estructura, float alto, float radio)
    {
        Vector3 p = estructura.Position;
        // Ground coordinates go first, then the top as an absolute height: a barn standing at Y 2
        // with alto 7 reaches 9.
        Obstruir(estructura, new(p.X, p.Z, p.Y + alto, radio));
    }

    /// <summary>Both lists grow together: the owner of an obstacle stands at the same place.</summary>
    static void Obstruir(Node estructura, Obstructor obstaculo)
    {
        Obstructores.Add(obstaculo);
        // Looks the component up and does not add one, so the structure must already carry its
        // Succionable when it gets here. Add to both lists or to neither, or the indices stop
        // matching.
        ObstructorDuenio.Add(estructura.Get<Succionable>()!);
    }

    // ── container stacks ────────────────────────────────────────────────────
    static readonly (float x, float y, float z, float yaw)[][] PILAS =
    [
        [   // one on two
            (-1.3f,  0f,     0f,     2f),
            ( 1.35f, 0f,     0.1f,  -3f),
            ( 0.05f, 2.28f,  0.05f,  6f),
        ],
        [   // two on three
            (-2.6f,  0f,     0f,     0f),
            ( 0f,    0f,    -0.1f,   4f),
            ( 2.6f,  0f,     0.08f, -2f),
            (-1.3f,  2.28f,  0f,    -5f),
            ( 1.35f, 2.28f,  0.06f,  3f),
        ],
        [   // a tower of three
            ( 0f,    0f,     0f,     0f),
            ( 0.08f, 2.28f, -0.06f,  7f),
            (-0.05f, 4.56f,  0.04f, -4f),
        ],
    ];

    /// <summary>Storms take the containers one by one.</summary>
    public static void PilaContenedores(Node padre, Vector3 pos, float rotY, int semilla)
    {
        Node raiz = Fabrica.Vacio("PilaContenedores", padre, pos, rotY);
        // Abs lets a negative seed pick a stack too: -4 becomes 4, and 4 % 3 gives entry 1, two on
        // three. Offsets and yaw are relative to the root, so rotY turns the whole stack.
        foreach (var (x, y, z, yaw) in PILAS[Calc.Abs(semilla) % PILAS.Length]) Contenedor(raiz, new(x, y, z), yaw);
    }

    // ── farm gate ───────────────────────────────────────────────────────────
    public static void Tranquera(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Tranquera", padre, pos, rotY);
        Material madera = Fabrica.Lit(new(0.6f, 0.44f, 0.3f));
        // s takes just -1 and 1, which puts the posts at x -2.2 and 2.2; the rails, 4.4 long, span
        // from the middle of one to the middle of the other.
        for (int s = -1; s <= 1; s += 2) raiz.Bloque("PosteT", madera, 2.2 * s, 0.8, 0, 0.24, 1.6, 0.24);
        for (int i = 0; i < 3; i++) raiz.Bloque("TrancaT", madera, 0, 0.45 + 0.42 * i, 0, 4.4, 0.12, 0.1);
        raiz.Tragable("Tranquera");
    }

    // ── smoke ───────────────────────────────────────────────────────────────
    /// <summary>Factory smoke, which never rests.</summary>
    public static void HumoAlto(Node chimenea)
    {
        // Dark: pale grey is lost in the haze.
        Particles humo = Humo("HumoFabrica", chimenea, new(0f, 11.4f, 0f), new(0.4f, 0.37f, 0.42f, 0.85f));
        // Must come after Humo, which sets both colours alike; a second tone here gives the plume
        // its range.
        humo.ColorB = new(0.6f, 0.56f, 0.6f, 0.85f);
        (humo.Size, humo.Life, humo.Speed) = (new(1.6f, 3.2f), new(3f, 4.5f), new(1.2f, 2f));
        (humo.Max, humo.Rate, humo.Radius) = (28, 6f, 0.6f);
        humo.DriftA = humo.DriftB = new(1.2f, 1.4f, 0f);
    }

    /// <summary>Smoke of a cabin; it rests while the storm is far away.</summary>
    public static void HumoChimenea(Node casa, Vector3 boca)
    {
        Particles humo = Humo("Humo", casa, boca, new(0.85f, 0.85f, 0.88f, 0.35f));
        (humo.Size, humo.Life, humo.Speed) = (new(0.4f, 0.9f), new(1.8f, 2.6f), new(0.5f, 0.9f));
        (humo.Max, humo.Rate, humo.Radius) = (12, 2.5f, 0.15f);
        humo.DriftA = humo.DriftB = new(0.3f, 0.8f, 0f);
        humo.Node.Add<EmisorLejanoLOD>();
    }

    /// <summary>
    /// Leaves size, life, speed, rate, radius, maximum and drift to the caller, which has to set
    /// them on the emitter it gets back.
    /// </summary>
    static Particles Humo(string nombre, Node padre, Vector3 boca, Color color)
    {
        var humo = Fabrica.Vacio(nombre, padre, boca).Add<Particles>();
        humo.ColorA = humo.ColorB = color;
        humo.Shape = EmitterShape.Circle;
        humo.Lift = 78f;   // a plume; thrown flat it thins out to nothing
        humo.SizeOverLife = new(new(0f, 0.6f), new(1f, 2f));
        // Full at a tenth of the life and zero at its end, so a puff fades away instead of
        // vanishing at its largest.
        humo.AlphaOverLife = new(new(0f, 0.6f), new(0.1f, 1f), new(0.55f, 0.7f), new(1f, 0f));
        humo.RandomTurn = false;
        humo.Material = Efectos.Bocanada;
        return humo;
    }
}
