/*
 * Launches blocky likenesses of creatures from a fixed pool shared by all storms. IndiceBicho
 * turns a type name into a place in FORMAS; SoltarCascaron takes that number, makes sure the pool
 * stands, picks a slot and hands the form to its Lanzar. A slot counts as idle while its node is
 * inactive. The static fields can outlast the nodes they point to, so the pool is checked before
 * each launch.
 */
namespace Kuvra;

/// <summary>Little likenesses of swallowed creatures that whirl round the funnel; twelve serve for ever.</summary>
public partial class Tornado
{
    public const int MAX_CASCARONES = 12;

    /// <summary>How the limbs of a shell swing.</summary>
    public enum Aleteo { DeCostado, AdelanteYAtras, ComoAlas }

    /// <summary>How a creature's shell is put together, in metres; small creatures are shown larger by their boost.</summary>
    public readonly record struct FormaBicho(Vector3 cuerpo, Vector3 cabeza, Vector3 posCabeza, Vector3 miembro, Vector3 hombro,
        Aleteo modo, float boost, Color colCuerpo, Color colCabeza, Color colMiembro);

    /// <summary>
    /// The position links a name to its form: "Vaca" is at 2 and FORMAS[2] is the cow. A change of
    /// order here needs the same change there.
    /// </summary>
    static readonly string[] BICHOS = ["Vecino", "Perrito", "Vaca", "Paloma", "Chancho", "Oveja"];

    /// <summary>In the order of <see cref="BICHOS"/>.</summary>
    public static readonly FormaBicho[] FORMAS =
    [
        new(modo: Aleteo.DeCostado, boost: 1.3f,   // person
            cuerpo:  new(0.50f, 0.56f, 0.30f), colCuerpo:  new(0.88f, 0.28f, 0.26f),
            cabeza:  new(0.55f, 0.55f, 0.55f), colCabeza:  new(0.98f, 0.82f, 0.68f), posCabeza: new(0f,     0.56f, 0f),
            miembro: new(0.14f, 0.50f, 0.16f), colMiembro: new(0.88f, 0.28f, 0.26f), hombro:    new(0.33f,  0.20f, 0f)),
        new(modo: Aleteo.AdelanteYAtras, boost: 1.55f,   // dog
            cuerpo:  new(0.40f, 0.35f, 0.75f), colCuerpo:  new(0.85f, 0.65f, 0.40f),
            cabeza:  new(0.35f, 0.32f, 0.35f), colCabeza:  new(0.88f, 0.70f, 0.46f), posCabeza: new(0f,     0.22f, 0.45f),
            miembro: new(0.10f, 0.24f, 0.10f), colMiembro: new(0.78f, 0.58f, 0.35f), hombro:    new(0.13f, -0.16f, 0.20f)),
        new(modo: Aleteo.AdelanteYAtras, boost: 1f,   // cow
            cuerpo:  new(1.50f, 0.90f, 0.90f), colCuerpo:  new(0.96f, 0.96f, 0.94f),
            cabeza:  new(0.55f, 0.50f, 0.55f), colCabeza:  new(0.93f, 0.93f, 0.91f), posCabeza: new(0.95f,  0.30f, 0f),
            miembro: new(0.16f, 0.45f, 0.16f), colMiembro: new(0.15f, 0.15f, 0.17f), hombro:    new(0.55f, -0.42f, 0.30f)),
        new(modo: Aleteo.ComoAlas, boost: 2.6f,   // pigeon
            cuerpo:  new(0.22f, 0.18f, 0.30f), colCuerpo:  new(0.72f, 0.74f, 0.80f),
            cabeza:  new(0.13f, 0.13f, 0.13f), colCabeza:  new(0.66f, 0.68f, 0.75f), posCabeza: new(0f,     0.10f, 0.14f),
            miembro: new(0.26f, 0.03f, 0.15f), colMiembro: new(0.86f, 0.88f, 0.93f), hombro:    new(0.08f,  0.03f, 0f)),
        new(modo: Aleteo.AdelanteYAtras, boost: 1.2f,   // pig
            cuerpo:  new(1.10f, 0.66f, 0.74f), colCuerpo:  new(0.97f, 0.72f, 0.72f),
            cabeza:  new(0.48f, 0.48f, 0.52f), colCabeza:  new(0.97f, 0.72f, 0.72f), posCabeza: new(0.72f,  0.08f, 0f),
            miembro: new(0.17f, 0.32f, 0.17f), colMiembro: new(0.92f, 0.56f, 0.60f), hombro:    new(0.36f, -0.34f, 0.24f)),
        new(modo: Aleteo.AdelanteYAtras, boost: 1.3f,   // sheep
            cuerpo:  new(1.20f, 0.78f, 0.84f), colCuerpo:  new(0.96f, 0.95f, 0.90f),
            cabeza:  new(0.36f, 0.34f, 0.32f), colCabeza:  new(0.17f, 0.14f, 0.13f), posCabeza: new(0.66f,  0.04f, 0f),
            miembro: new(0.10f, 0.34f, 0.10f), colMiembro: new(0.17f, 0.14f, 0.13f), hombro:    new(0.32f, -0.46f, 0.22f)),
    ];

    /// <summary>
    /// Static, so a launch by one storm can take a slot that another storm's shell still uses. Null
    /// until AsegurarPoolCascarones first runs.
    /// </summary>
    public static CascaronGiro?[]? poolCasc;
    public static int idxCasc;                            // where the next search starts
    public static Node? contCasc;

    /// <summary>Place in <see cref="FORMAS"/>, -1 for everything that leaves no shell.</summary>
    public static int IndiceBicho(string? tipo) => Array.IndexOf(BICHOS, tipo);

    public void SoltarCascaron(int idxForma, Vector3 posMundo, float escBicho)
    {
        // The -1 of IndiceBicho ends here, before any pool is built, so callers may pass its
        // answer on unchecked.
        if (idxForma < 0 || idxForma >= FORMAS.Length) return;
        AsegurarPoolCascarones();
        int elegido = idxCasc;                            // all in flight: the oldest starts anew
        // Wraps round from idxCasc. With idxCasc at 10, slots 10 and 11 flying and 0 idle, k = 2
        // gives (10 + 2) % 12 = 0, and idxCasc then becomes 1.
        for (int k = 0; k < MAX_CASCARONES; k++)
        {
            int i = (idxCasc + k) % MAX_CASCARONES;
            if (poolCasc![i] is not { Destroyed: false } libre || libre.Node.Active) continue;
            elegido = i;
            break;
        }
        // Moves past the chosen slot even when it was taken in flight, so a burst of launches goes
        // round the pool instead of restarting one shell.
        idxCasc = (elegido + 1) % MAX_CASCARONES;
        poolCasc![elegido]?.Lanzar(this, FORMAS[idxForma], posMundo, escBicho);
    }

    /// <summary>The pool hangs in the scene and goes with it; whoever needs it next builds a new one.</summary>
    public static void AsegurarPoolCascarones()
    {
        if (!contCasc.Alive())
        {
            contCasc = new Node("PoolCascarones");
            // The old slots hung under the dead container; a fresh array has them all built again
            // under the new one. idxCasc stays valid, as the length is the same.
            poolCasc = null;
        }
        poolCasc ??= new CascaronGiro?[MAX_CASCARONES];
        // Replaces single dead slots and leaves living ones alone, in flight or not.
        for (int i = 0; i < MAX_CASCARONES; i++)
            if (!poolCasc[i].Alive()) poolCasc[i] = CrearSlotCascaron(contCasc);
    }

    /// <summary>
    /// Builds white unit cubes and settles no creature, because one slot may serve a cow now and a
    /// pigeon later; the form arrives with Lanzar.
    /// </summary>
    static CascaronGiro CrearSlotCascaron(Node padre)
    {
        var nodo = new Node("Cascaron", padre);
        var c = nodo.Add<CascaronGiro>();
        c.matCuerpo = Fabrica.Transp(Color.White);
        c.matCabeza = Fabrica.Transp(Color.White);
        c.matMiembro = Fabrica.Transp(Color.White);
        Node Cubo(string nombre, Material mat) => Fabrica.PrimSinSombra(Shape.Cube, nombre, nodo, mat, default, default, Vector3.One);
        c.cuerpo = Cubo("Cuerpo", c.matCuerpo);
        c.cabeza = Cubo("Cabeza", c.matCabeza);
        c.miembroA = Cubo("MiembroA", c.matMiembro);
        c.miembroB = Cubo("MiembroB", c.matMiembro);
        // Left active, the new slot would pass for one in flight and the search would skip it.
        nodo.Active = false;
        return c;
    }
}
