using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kuvra.Tests;

/// <summary>An asset folder of a test's own.</summary>
public sealed class ArchivosDePrueba : IDisposable
{
    readonly string carpeta = Directory.CreateTempSubdirectory("kuvra").FullName;

    public void Dispose() => Directory.Delete(carpeta, recursive: true);

    /// <summary>Says where the file lies.</summary>
    public string Poner(string ruta, byte[] contenido)
    {
        string archivo = Path.Combine(carpeta, ruta);
        Directory.CreateDirectory(Path.GetDirectoryName(archivo)!);
        File.WriteAllBytes(archivo, contenido);
        return archivo;
    }

    /// <summary>While it runs the game's assets are these. Answers the warnings and errors of the log.</summary>
    public List<string> Usar(Action prueba)
    {
        var quejas = new List<string>();
        Arranque.Preparar();
        KuvraLowPoly.ReiniciarCacheBlender();
        Log.Written += Oir;
        try { Assets.From(carpeta, prueba); }
        finally
        {
            Log.Written -= Oir;
            KuvraLowPoly.ReiniciarCacheBlender();
        }
        return quejas;

        void Oir(string linea)
        {
            if (linea.StartsWith("Warning") || linea.StartsWith("Error")) quejas.Add(linea);
        }
    }

    /// <summary>Red above, blue below.</summary>
    public static byte[] Png()
    {
        using var imagen = new SkiaSharp.SKBitmap(1, 2);
        imagen.SetPixel(0, 0, SkiaSharp.SKColors.Red);
        imagen.SetPixel(0, 1, SkiaSharp.SKColors.Blue);
        using SkiaSharp.SKData png = imagen.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

/// <summary>Writes a model file by hand, not with the library that reads it. All numbers are the file's own: right-handed.</summary>
public sealed class ModeloDePrueba
{
    readonly List<byte> datos = [];

    public JsonObject Json { get; } = JsonNode.Parse("""{ "asset": { "version": "2.0" }, "scenes": [{ "nodes": [] }] }""")!.AsObject();

    /// <summary>Appends to one of the file's lists; answers the index.</summary>
    public int Sumar(string lista, object entrada)
    {
        JsonArray todas = (Json[lista] ??= new JsonArray()).AsArray();
        todas.Add(JsonSerializer.SerializeToNode(entrada));
        return todas.Count - 1;
    }

    /// <summary>An upright triangle that faces +z: origin, 1 m along +x, so high along +y.</summary>
    /// <param name="pintado">With normals, colours, texture places and surface 2; else bare.</param>
    public JsonObject Triangulo(float alto = 1f, bool pintado = false, int? material = null)
    {
        int lugares = Canal(3, 0, 0, 0, 1, 0, 0, 0, alto, 0);
        Json["accessors"]![lugares]!["min"] = new JsonArray(0, 0, 0);
        Json["accessors"]![lugares]!["max"] = new JsonArray(1, alto, 0);
        var canales = new JsonObject { ["POSITION"] = lugares };
        if (pintado)
        {
            canales["NORMAL"] = Canal(3, 0.6f, 0, 0.8f, 0.6f, 0, 0.8f, 0.6f, 0, 0.8f);
            canales["COLOR_0"] = Canal(3, 0.5f, 0, 0, 0, 0.5f, 0, 0, 0, 0.5f);
            canales["TEXCOORD_0"] = Canal(3, 0, 0.9f, 1, 0.9f, 0, 0.1f);
            canales["TEXCOORD_1"] = Canal(3, 1.9999f, 1, 2, 1, 2, 1);
        }
        var triangulo = new JsonObject { ["attributes"] = canales };
        if (material != null) triangulo["material"] = material;
        return triangulo;
    }

    public int Canal(int vertices, params float[] valores) => Lista<float>(valores, 5126, vertices, "VEC" + valores.Length / vertices);

    public int Indices(params int[] valores) => Lista<int>(valores, 5125, valores.Length, "SCALAR");

    int Lista<T>(T[] valores, int clase, int cuantos, string tipo) where T : unmanaged
    {
        int vista = Sumar("bufferViews", new { buffer = 0, byteOffset = datos.Count, byteLength = 4 * valores.Length });
        datos.AddRange(MemoryMarshal.AsBytes(valores.AsSpan()));
        return Sumar("accessors", new { bufferView = vista, componentType = clase, count = cuantos, type = tipo });
    }

    public JsonObject Nodo(string nombre, JsonObject? padre = null, params JsonObject[] triangulos)
    {
        int i = Sumar("nodes", new { name = nombre });
        JsonObject nodo = Json["nodes"]![i]!.AsObject();
        if (triangulos.Length > 0) nodo["mesh"] = Sumar("meshes", new { primitives = triangulos });
        (padre == null ? Json["scenes"]![0]!["nodes"]! : padre["children"] ??= new JsonArray()).AsArray().Add(i);
        return nodo;
    }

    /// <summary>Parts of the catalogue, each of two triangle lists and 3 m high.</summary>
    public static byte[] Partes(string nombres)
    {
        var modelo = new ModeloDePrueba();
        foreach (string nombre in nombres.Split(' ')) modelo.Nodo(nombre, null, modelo.Triangulo(3f), modelo.Triangulo());
        return modelo.Glb();
    }

    public byte[] Datos => [.. datos];

    /// <summary>The text form; its numbers stand in the file of that name.</summary>
    public byte[] Gltf(string uri)
    {
        Json["buffers"] = JsonSerializer.SerializeToNode(new[] { new { byteLength = datos.Count, uri } });
        return Encoding.UTF8.GetBytes(Json.ToJsonString());
    }

    public byte[] Glb()
    {
        Json["buffers"] = JsonSerializer.SerializeToNode(new[] { new { byteLength = datos.Count } });
        string texto = Json.ToJsonString();
        byte[] json = Encoding.UTF8.GetBytes(texto.PadRight((texto.Length + 3) / 4 * 4));
        return [.. "glTF"u8, .. Entero(2), .. Entero(28 + json.Length + datos.Count),
            .. Entero(json.Length), .. "JSON"u8, .. json, .. Entero(datos.Count), .. "BIN\0"u8, .. datos];

        static byte[] Entero(int n) => BitConverter.GetBytes(n);
    }
}
