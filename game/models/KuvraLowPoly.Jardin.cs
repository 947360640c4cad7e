namespace Kuvra;

// Park lantern, clothesline, bench, garden.
public static partial class KuvraLowPoly
{
    public static Mesh ParkLantern() => new("farol_fundicion_v1");
    public static Node Clothesline(Node parent, Vector3 pos, float yaw, Color[] colors) => new("Tendedero", parent, pos);
    public static void Bench(Node parent, Vector3 pos, float rotation) { }
    public static void Garden(Node parent, int seed) { }
}
