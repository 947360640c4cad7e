namespace Kuvra;

/// <summary>Colours of single HUD elements that the text asset "hud_estilos" may replace.</summary>
public static partial class EstiloHud
{
    public sealed class Est
    {
        public string id = "";
        public bool fondoVisible = true, usarFondo, usarFondo2, usarTexto, usarAcento;
        public Color fondo, fondo2, texto, acento;
    }

    public sealed class Archivo { public List<Est> estilos = []; }

    static Dictionary<string, Est>? tabla;

    public static bool FondoVisible(string id) => Ver(id)?.fondoVisible ?? true;
    public static Color Fondo(string id, Color def) => Ver(id) is { usarFondo: true } e ? e.fondo : def;
    public static Color Fondo2(string id, Color def) => Ver(id) is { usarFondo2: true } e ? e.fondo2 : def;
    public static Color Texto(string id, Color def) => Ver(id) is { usarTexto: true } e ? e.texto : def;
    public static Color Acento(string id, Color def) => Ver(id) is { usarAcento: true } e ? e.acento : def;

    public static Est? Ver(string id)
    {
        CargarSiHaceFalta();
        return tabla!.GetValueOrDefault(id);
    }

    public static void CargarSiHaceFalta()
    {
        if (tabla != null) return;
        tabla = new(16);
        foreach (Est e in ArchivoHud.Leer("hud_estilos", nameof(EstiloHud), (Archivo a) => a.estilos))
            if (e.id != "") tabla.TryAdd(e.id, e);   // the first of an id wins
    }

    /// <summary>The asset is read anew at the next use.</summary>
    public static void Olvidar() => tabla = null;

    public static void Guardar() { }     // colours come with the game; no player changes them
}
