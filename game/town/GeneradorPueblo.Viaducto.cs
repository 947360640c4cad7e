namespace Kuvra;

// What carries the train.
public static partial class GeneradorPueblo
{
    public static bool HayPuenteBlender => false;
    public static bool PuenteTrenBlender(Node via) => false;
    public static Mesh[] HornearPuenteBlender(Mesh tramo, Mesh caballete, float P) => [];
    public static void TablonesViaducto(Node via) { }
}
