namespace Kuvra;

// Every line that a town shows. Resolved at the first read after a change of language.
public static partial class Campania
{
    static int textosVersion, nombreItemVersion;
    static readonly Dictionary<string, (string uno, string varios)> nombreItemCache = new(32);

    public static void AsegurarTextos()
    {
        if (textosVersion == Idioma.Version) return;
        textosVersion = Idioma.Version;
        RetextarTodo();
    }

    static void RetextarTodo()
    {
        for (int i = 0; i < CANT_PUEBLOS; i++) RetextarPueblo(pueblos[i], i);
        RetextarDevastacion();
    }

    static void RetextarDevastacion()
    {
        DEVASTACION.nombre = Idioma.T("campania.devastacion.nombre");
        DEVASTACION.apodo = Idioma.T("campania.devastacion.apodo");
        DEVASTACION.objetivoTexto = Idioma.T("campania.devastacion.objetivo");
    }

    static void RetextarPueblo(ConfigPueblo c, int i)
    {
        string pueblo = $"campania.pueblo.{i + 1:00}";
        c.nombre = Idioma.T(pueblo + ".nombre");
        c.apodo = Idioma.T(pueblo + ".apodo");
        if (En(i + 1, NIV_BONUS)) c.apodo = Idioma.F("campania.apodo.bonus", c.apodo);

        c.objetivoTexto = c.meta.Texto();
        (c.estrella2Texto, c.estrella3Texto) = c.meta.TextoEstrellas();
        c.prohibidoTexto = c.prohibidoTipo == null ? null
            : Idioma.F("campania.prohibido.texto", c.prohibidoMax, NombreItem(c.prohibidoTipo, c.prohibidoMax));
    }

    /// <summary>Lets so many forbidden things pass in the town being played: card, plate and warnings name that number.</summary>
    public static void PermitirProhibidos(int max)
    {
        Actual.prohibidoMax = max;
        RetextarPueblo(Actual, actual);
    }

    /// <summary>Thousands with a point: 10.500.</summary>
    public static string Miles(int n) => n.ToString("N0").Replace(',', '.');

    /// <summary>A kind as it stands inside a sentence: "perro", "perros". The loot keeps its capital.</summary>
    public static string NombreItem(string tipo, int cant)
    {
        if (tipo == "Botin") return Idioma.Tipo(tipo);
        if (nombreItemVersion != Idioma.Version)
        {
            nombreItemVersion = Idioma.Version;
            nombreItemCache.Clear();
        }
        if (!nombreItemCache.TryGetValue(tipo, out var nombre))
            nombreItemCache[tipo] = nombre = (Idioma.Tipo(tipo).ToLowerInvariant(), Idioma.Plural(tipo, 2).ToLowerInvariant());
        return cant == 1 ? nombre.uno : nombre.varios;
    }

    public static string PluralMayus(string tipo, int cant) => Idioma.Plural(tipo, cant);

    /// <summary>"A, B and C"; text keys name the comma and the "and".</summary>
    public static string Enumerar(string[] cosas, string coma, string y) =>
        cosas.Length < 2 ? string.Concat(cosas) : string.Join(Idioma.T(coma), cosas[..^1]) + Idioma.T(y) + cosas[^1];

    /// <summary>What the town's kind of goal means, for its intro.</summary>
    public static string ExplicacionDe(ConfigPueblo c) => c.meta.Explicacion();

    /// <summary>How far the match has come towards the goal.</summary>
    public static string ProgresoTexto(KuvraMain m) => Actual.meta.Progreso(m);
}
