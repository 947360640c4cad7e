using System.Text.Json;

namespace Kuvra;

/// <summary>The one way in for the optional JSON assets of the interface: layers, colours and places. Each is a record with one list.</summary>
static class ArchivoHud
{
    /// <summary>The entries of an asset, none of them null. A missing asset has none; a broken one has none and is one warning.</summary>
    public static List<TEntrada> Leer<TArchivo, TEntrada>(string ruta, string lector, Func<TArchivo, List<TEntrada>> lista)
        where TArchivo : class where TEntrada : class
    {
        try
        {
            if (Assets.Load<string>(ruta) is { } texto && Json.Read<TArchivo>(texto) is { } archivo) return lista(archivo).FindAll(e => e != null);
        }
        catch (JsonException e) { Log.Warning($"{lector}: no pude cargar ({e.Message})"); }
        return [];
    }
}
