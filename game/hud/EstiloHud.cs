using System.Text.Json;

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

    public sealed class Archivo { public List<Est>? estilos = []; }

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
        try
        {
            if (Assets.Load<string>("hud_estilos") is { } texto)
                foreach (Est e in Json.Read<Archivo>(texto)?.estilos ?? [])
                    if (!string.IsNullOrEmpty(e?.id)) tabla.TryAdd(e.id, e);   // the first of an id wins
        }
        catch (JsonException e) { Log.Warning($"EstiloHud: no pude cargar ({e.Message})"); }
    }

    public static void Guardar() { }     // colours come with the game; no player changes them
}
