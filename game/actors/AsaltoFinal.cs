namespace Kuvra;

/// <summary>Leads bands of boss storms: the three waves of the last town, and the bands of the devastation tour.</summary>
public partial class AsaltoFinal : Behaviour
{
    public const int TOTAL = 6;             // the largest band
    public const float VIDA_MIEMBRO = 20f;
    public const int MAX_AGRESIVOS = 2;     // members that may attack at once

    /// <summary>The one that is there, or none.</summary>
    public static AsaltoFinal? I;

    /// <summary>Band health as the boss bar shows it; eased and written by the HUD.</summary>
    public float fracSuave = 1f;

    public static void Iniciar(KuvraMain m) { }
    public static bool IniciarGira(KuvraMain m, int n, float vida, float vel, float casazoCd, float escala, int monedas, bool primeraPelea) => false;
    public static AsaltoFinal? Crear(KuvraMain m) => null;

    /// <summary>Another wave follows this one.</summary>
    public bool QuedanFases => false;
    public bool Transformado => false;
    public int Spawneados => 0;
    public int Total => TOTAL;
    public bool EsGira => false;
    public string NombreBanda => "";
    public float FracTotal() => 0f;
    public int EnPie() => 0;
    public float GolpeFlash() => 0f;
}

/// <summary>A house that falls from the sky during the assault, as ammunition.</summary>
public partial class CaidaCasa : Behaviour
{
    public float vel;
}
