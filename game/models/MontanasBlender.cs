namespace Kuvra;

/// <summary>The far mountains, when the catalogue of imported models has some for the region.</summary>
public static class MontanasBlender
{
    public static readonly string[] REGIONES = ["alpes", "sierras", "mesetas", "quebrada", "granito"];
    public static readonly string[] PARTES = ["cerca", "media", "lejos"];
    public static readonly Dictionary<string, Mesh> cache = [];

    public static bool Crear(Node parent, float distMin, float curvatura, Color bruma) => false;
    public static void Poner(Node parent, string tipo, int nivel, int semilla, float ang, float dist, float alto, float curvatura, Color bruma, float mezcla) { }
    public static Mesh? MallaTenida(string tipo, string parte, int variante, Color bruma, float mezcla) => null;
}
