namespace Kuvra;

// Power cards: what they do, when they may be used, and the lightning that some of them throw.
public partial class KuvraMain
{
    /// <summary>A power of the catalogue with its texts in the current language.</summary>
    public struct Poder
    {
        public string id, titulo, desc;
    }

    /// <summary>A held card, bound to a key for this match.</summary>
    public sealed class PoderSlot
    {
        public string id = "", teclaTxt = "";
        public Key tecla;
        public float cd, cdRestante, dur, activoT;
        public int nivelStack = 1, usos = 1, usosRestantes = 1;
    }

    public static readonly string[] PODER_IDS = ["turbo", "iman", "rayos", "escudo", "gigante", "ayuda"];

    public static Poder[] PODERES => [];
    public static bool EsPoderConocido(string? id) => false;
    public static string TituloPoder(string id) => id;
    public static float CooldownDe(string id) => 20f;
    public static float DuracionDe(string id) => 0f;
    public static string TextoInventario() => "";

    public bool PoderEnUso(string id) => false;
    public bool BocadoDoble => PoderEnUso("ayuda");
    public void ActivarPorIndice(int i) { }

    /// <summary>One bolt from the sky; it only looks dangerous.</summary>
    public void LanzarRayoVisual(Vector3 destino) { }
}
