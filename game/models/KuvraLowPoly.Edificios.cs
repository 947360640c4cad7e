namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static Node Building(Node parent, Vector3 pos, int seed, float height, bool shop) => new("Edificio", parent, pos);
    public static Node GlassBuilding(Node parent, Vector3 pos, int seed, float height) => new("Edificio", parent, pos);
    public static Node Construction(Node parent, Vector3 pos, int seed, float height) => new("Edificio", parent, pos);
    public static void HotelDetails(Node parent, float height) { }
}
