/*
 * Puts a catalogue car under a given node: a body, and wheels where there is a mesh for them.
 * AutoBlender and PickupBlender stir the caller's number with Mezclar, then take the type from its
 * remainder and the variant from a further division. Both return false before they attach anything
 * when the cars are switched off or no type or body is found.
 */
namespace Kuvra;

// The catalogue's cars: for the traffic, and pickups for the storm chasers.
public static partial class KuvraLowPoly
{
    public static readonly string[] AUTOS_BLENDER = ["auto_torino", "auto_falcon", "auto_chevy", "auto_f100", "auto_silverado"];
    public static readonly HashSet<string> PICKUPS_BLENDER = ["auto_f100", "auto_silverado"];
    static List<string>? autosDisponibles;

    static readonly Vector3[] RUEDAS_AUTO =
        [new(-0.72f, 0.32f, 1.3f), new(0.72f, 0.32f, 1.3f), new(-0.72f, 0.32f, -1.3f), new(0.72f, 0.32f, -1.3f)];
    static readonly Vector3[] RUEDAS_PICKUP =
        [new(-0.78f, 0.38f, 1.45f), new(0.78f, 0.38f, 1.45f), new(-0.78f, 0.38f, -1.55f), new(0.78f, 0.38f, -1.55f)];
    /// <summary>
    /// The places of RUEDAS_PICKUP with the +X side first; PickupBlender hands out its pivots in
    /// this order.
    /// </summary>
    static readonly Vector3[] EJES_CAZADOR =
        [new(0.78f, 0.38f, 1.45f), new(-0.78f, 0.38f, 1.45f), new(0.78f, 0.38f, -1.55f), new(-0.78f, 0.38f, -1.55f)];

    /// <summary>
    /// Filtered at the first call and then kept, so types that turn up later are not seen.
    /// </summary>
    public static List<string> AutosDisponibles() => autosDisponibles ??= [.. AUTOS_BLENDER.Where(HayTipoBlender)];

    public static bool AutoBlender(Node raiz, int i)
    {
        if (!AutosBlender || !Activo || AutosDisponibles().Count == 0) return false;
        int k = Mezclar(unchecked(i * 31 + 7));
        string tipo = AutosDisponibles()[k % AutosDisponibles().Count];
        // With five types and three variants, k = 38 gives type 38 % 5 = 3 and variant 38 / 7 % 3
        // = 2. Math.Max avoids a remainder by zero.
        if (MallaBlender(tipo, k / 7 % Math.Max(VariantesBlender(tipo), 1)) is not { } malla) return false;
        Place("Carroceria", raiz, Vector3.Zero, malla);
        if (ParteBlender(tipo, 0, "rueda") is not { } rueda) return true;
        Vector3[] lugares = PICKUPS_BLENDER.Contains(tipo) ? RUEDAS_PICKUP : RUEDAS_AUTO;
        raiz.Add<RuedasAuto>().ruedas = [.. lugares.Select(p => AgroPieza("Rueda", raiz, p, rueda, sombra: false))];
        return true;
    }

    /// <summary>The wheels come as pivots whose upright axis lies along the axle; the caller spins them about it.</summary>
    public static bool PickupBlender(Node raiz, int semilla, out Node[]? ruedas)
    {
        ruedas = null;
        if (!AutosBlender || !Activo) return false;
        int k = Mezclar(unchecked(semilla * 17 + 3));
        string[] presentes = [.. AUTOS_BLENDER.Where(t => PICKUPS_BLENDER.Contains(t) && HayTipoBlender(t))];
        if (presentes.Length == 0) return false;
        string tipo = presentes[k % presentes.Length];
        if (MallaBlender(tipo, k / 5 % Math.Max(VariantesBlender(tipo), 1)) is not { } malla) return false;
        Place("Carroceria", raiz, Vector3.Zero, malla);

        Quaternion deCostado = Turn.Euler(0f, 0f, 90f);
        Mesh? rueda = ParteBlender(tipo, 0, "rueda");
        ruedas = new Node[EJES_CAZADOR.Length];
        for (int i = 0; i < ruedas.Length; i++)
        {
            ruedas[i] = Fabrica.Vacio("RuedaC", raiz, EJES_CAZADOR[i]);
            ruedas[i].LocalRotation = deCostado;
            // Both quarter turns add up to a half turn, which leaves the mesh's axle along X,
            // where the pivot's Y now lies. Without a wheel mesh the pivots stay, empty.
            if (rueda != null) AgroPieza("RuedaMalla", ruedas[i], rueda, sombra: false).LocalRotation = deCostado;
        }
        return true;
    }
}
