namespace Kuvra;

/// <summary>The hints of the first towns: ten steps, one at a time on screen, each remembered once it is done.</summary>
public static class TutorialKuvra
{
    public enum Tipo { Gesto, Mundo, Senal, Boton, Alerta }
    public enum Ancla { Ninguna, Pad, Tornado, Objetivo, Cuota, Timer, Rafaga, Terremoto, Slot0, Prohibido }
    public enum Fase { Entrando, Visible, Fantasma, Grito, Saliendo }

    public sealed class Def
    {
        public string id = "", pref = "", kTxt = "", kPc = "", kGrito = "";
        public string? tipoMundo;              // what the step points at; "@cuota" and "@prohibido" stand for the town's own
        public Tipo tipo;
        public Ancla ancla;
        public float maxSeg, gracia;           // seconds on screen, and before a tap counts
        public bool esMision, tienePc;
    }

    public static readonly Def[] DEFS = [];
    public static readonly string[] CADENA_N1 = ["n1.mover", "n1.aspirar", "n1.objetivo", "n1.crecer", "n1.fin"];

    public static bool HayPaso;
    public static Def? Activo;
    public static Fase FaseAct;
    public static float Desde, FaseDesde, FantasmaHasta;   // unscaled clock
    public static string Texto = "";
    public static string? Grito;
    public static string Toast = "";
    public static float ToastT, SacudidaT, FestejoCuotaT, FestejoTildeT;
    public static Succionable? ObjMundo;
    public static string? ProgTxt;

    /// <summary>Where the HUD drew the pill, in pixels from the bottom left; no width when there is none.</summary>
    public static Rect PildoraPx;
    public static bool CongelaReloj;

    /// <summary>No card ever blocks the game; the HUD and the pause ask all the same.</summary>
    public static bool EnCartel => false;

    public static int Idx(string? id) => -1;
    public static bool Hecho(string? id) => false;
    public static bool EsActivo(string? id) => false;

    /// <summary>2 done, 1 on screen, 0 to come.</summary>
    public static int EstadoCadena(string? id) => 0;
    public static bool Nivel1Completo => false;
    public static string? TipoMundoActivo => null;

    public static void Cargar() { }
    public static void Pedir(string id) { }
    public static void Activar(Def d) { }
    public static void MarcarHecho(string id) { }
    public static void Completar(string id) { }
    public static void CerrarPorToque() { }
    public static void SaltarTodo() { }
    public static void Abortar() { }
    public static void SetProgreso(string tipo, int hechoN, int pide) { }
    public static void Tick(float dtU) { }

    public static void NotificarTragado(string tipo) { }
    public static void NotificarNivel(int nivel) { }
    public static void NotificarRafaga() { }
    public static void NotificarTerremoto() { }
    public static void NotificarPoder() { }
    public static void NotificarProhibido() { }
    public static void NotificarChoque() { }
    public static void AvisarMuyGrande() { }
}
