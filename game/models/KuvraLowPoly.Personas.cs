namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static void Human(Node root, Color shirt, Color skin, int id) { }
}
