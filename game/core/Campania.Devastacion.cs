namespace Kuvra;

// The endless tour: one record, dressed anew for every stop.
public static partial class Campania
{
    /// <summary>The stop that was prepared last; seeds its town.</summary>
    public static int giraIdx;

    public static ConfigPueblo CONFIG_DEVASTACION => pueblos[0];
    public static void PrepararGira(int idx) { }
}
