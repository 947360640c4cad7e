namespace Kuvra;

/// <summary>The garage in which the storm tries on its skins.</summary>
public static class TallerSkins
{
    public static TallerSkinsRig? rig;

    /// <summary>The turntable holds the storm: it sways less and looks straight ahead.</summary>
    public static bool Girando;

    public static void Mostrar(bool visible, KuvraMain? m) { }
}
