namespace Kuvra;

/// <summary>The optional catalogue of imported model parts.</summary>
public static partial class KuvraLowPoly
{
    public sealed class TipoBlender
    {
        public string nombre = "";

        /// <summary>Variant number, then part name.</summary>
        public readonly Dictionary<int, Dictionary<string, PiezaBlender>> variantes = [];
    }

    public sealed class PiezaBlender
    {
        public Mesh malla = null!;

        /// <summary>Top of the mesh: where the next part goes.</summary>
        public float alto;
    }

    static Dictionary<string, TipoBlender>? tiposBlender;
    static readonly Dictionary<string, Mesh> cacheApilados = [];
    static readonly List<string> disponiblesTmp = new(8);

    public static void CargarTiposBlender() { }
    public static bool HayTipoBlender(string tipo) => false;
    public static int VariantesBlender(string tipo) => 0;
    public static Mesh? ParteBlender(string tipo, int variante, string parte) => null;
    public static Mesh? MallaApilada(string tipo, int variante, int pisos) => null;
    public static Mesh? MallaBlender(string tipo, int variante) => null;
    public static string? TipoDisponible(string[] candidatos, int sorteo) => null;
}
