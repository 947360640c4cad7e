namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static void Creature(Node root, string kind, int variant) { }
    public static float GiroModeloAnimal(string kind) => 0f;
}
