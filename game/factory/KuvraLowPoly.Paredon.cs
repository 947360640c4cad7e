namespace Kuvra;

/// <summary>Parcel walls around houses, and the catalogue's cars.</summary>
public static partial class KuvraLowPoly
{
    public static readonly string[] AUTOS_BLENDER = ["auto_torino", "auto_falcon", "auto_chevy", "auto_f100", "auto_silverado"];
    public static readonly HashSet<string> PICKUPS_BLENDER = ["auto_f100", "auto_silverado"];
    static List<string>? autosDisponibles;

    /// <summary>b: bounds of the house's mesh. h: a seed, never negative, that decides the railing.</summary>
    public static void Paredon(Node casa, Bounds b, int h, bool madera) { }
    public static List<string> AutosDisponibles() => autosDisponibles ??= [];
    public static bool AutoBlender(Node raiz, int i) => false;

    /// <summary>The wheels come as pivots that the caller spins.</summary>
    public static bool PickupBlender(Node raiz, int semilla, out Node[]? ruedas) { ruedas = null; return false; }
}
