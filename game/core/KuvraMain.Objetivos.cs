namespace Kuvra;

// What the storm must eat to grow, and what the town asks for.
public partial class KuvraMain
{
    public int CuotaItems => 0;
    public string? CuotaTipo(int i) => null;
    public int CuotaPide(int i) => 0;
    public int CuotaHecho(int i) => 0;
    public int PrimerItemCuotaFaltante() => -1;
    public bool CuotaCumplida(int niv) => false;

    public int TragadosDe(string? tipo) => 0;
    public int ContarTipo(string? tipo) => TragadosDe(tipo);
    public static int ContarVivos(string? tipo) => 0;
    public bool HayVivo(string? tipo, float radio) => false;

    public float FraccionObjetivo() => 0f;
    public void ChequearObjetivo() { }
    public int ValorEtapa(int idx) => 0;
    public int EtapaProgreso() => 0;
    public string? EtapaTipo(int idx) => null;
    public string AvisoCrecer(string? tipo) => "";

    /// <summary>The player still needs nearly every object of this kind that is left: others spare them.</summary>
    public bool EsItemCriticoDeLista(string? tipo) => false;

    public Succionable? ElegirObjetivoMundo(string? tipoMundo, Succionable? anterior) => null;
}
