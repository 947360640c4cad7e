namespace Kuvra;

// A steam engine and three wagons.
public static partial class GeneradorPueblo
{
    public static Node[] ArmarConvoy(Node conv) => [];
    public static void ArmarLoco(Node coche) { }
    public static void ArmarVagon(Node coche, int v) { }
}
