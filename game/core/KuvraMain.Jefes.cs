namespace Kuvra;

// Every tenth town has a guardian.
public partial class KuvraMain
{
    public static bool EsPuebloDelBoss => false;

    /// <summary>The first boss storm alive, or none.</summary>
    public PamperoNegro? boss => null;
}
