namespace Kuvra;

// What stands at the crossings.
public static partial class GeneradorPueblo
{
    /// <summary>One corner of a block that faces a crossing, with its three places for furniture.</summary>
    public record struct Ochava(int gx, int gz, float sx, float sz, bool valida, bool borde, bool slotA, bool slotB, bool slotD);

    public static void MobiliarioVial(Node mundo, int radio) { }
    public static Ochava OchavaDe(int gx, int gz, float sx, float sz, int radio) => default;
    public static Vector3 SlotMundo(Ochava o, char slot) => default;
    public static bool CableTocaAgua(Vector3 a, Vector3 b) => false;
    public static void Vano(Node poste, Vector3 posPrev, Vector3 posPoste, Material mat) { }
}
