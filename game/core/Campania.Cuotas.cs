namespace Kuvra;

// What a storm must have eaten to reach the next level, by kind and size of the town.
public static partial class Campania
{
    public struct Cuota(string tipo, int r0, int r1, int r2, int r3, int r4)
    {
        public string tipo = tipo;
        public int r0 = r0, r1 = r1, r2 = r2, r3 = r3, r4 = r4;
        public readonly int Cant(int radio) => radio switch { 0 => r0, 1 => r1, 2 => r2, 3 => r3, _ => r4 };
    }

    public static int IdxPerfil(int p) => 0;
    public static Cuota[] CuotaDe(int perfil, int nivel) => [];
    public static Cuota[] CuotaDe(int nivel) => [];
    public static string[] TiposCuotaDe(int perfil) => [];
    public static bool EsTipoDeCuota(int perfil, string? tipo) => false;
    public static int CuotaTotalDe(int perfil, string tipo, int radio) => 0;
    public static int CuotaTotalDe(string tipo, int radio) => 0;
    public static int DemandaObjetivoDe(ConfigPueblo c, string tipo) => 0;

    /// <summary>Size of a kind of object, 1 to 6, for hints and the HUD. What a storm can swallow is decided by the object's own.</summary>
    public static int ClaseDe(string? tipo) => 1;
}
