namespace Kuvra;

/// <summary>
/// Turns a text key into the words that the player reads. Whoever keeps a finished text keeps <see cref="Version"/> with
/// it and builds the text anew when the two differ.
/// </summary>
public static partial class Idioma
{
    static readonly int LANGS = Lengua.TODAS.Length;
    const string PREF_IDIOMA = "kuvra_idioma", PREF_OK = "kuvra_idioma_ok";
    const int SINGULAR = 0, PLURAL = 1;   // places in a pair of keys or names

    static int version = 1;
    static int actual;
    static bool elegido;          // the player has chosen
    static bool iniciado;         // the stored choice has been read
    static bool tablasCargadas;
    static int teclado;           // Input.LabelsVersion when the tables were read: some texts name keys

    static readonly Dictionary<string, string>[] tablas = AsegurarTablas();   // one for each Lang
    static readonly Dictionary<string, string> faltantes = new(16);         // key → "¿key?"
    static readonly Dictionary<string, string[]> clavesTipo = new(64);      // type → its keys, singular and plural
    static readonly Dictionary<string, string[]> tipoGenerico = new(8);     // type → its names when it has no text

    static Dictionary<string, string>[] AsegurarTablas()
    {
        var nuevas = new Dictionary<string, string>[LANGS];
        for (int l = 0; l < LANGS; l++) nuevas[l] = new(1024);
        return nuevas;
    }

    // ── the language ────────────────────────────────────────────────────────
    /// <summary>A <see cref="Lang"/> as a number.</summary>
    public static int Actual { get { Init(); return actual; } }

    /// <summary>Starts at 1 and grows with every change of language or keyboard, so 0 and -1 are "never built".</summary>
    public static int Version { get { Init(); return version; } }

    public static bool ElegidoPorElUsuario { get { Init(); return elegido; } }

    public static void Cambiar(int l)
    {
        Init();
        if (l < 0 || l >= LANGS) return;
        actual = l;
        elegido = true;
        Fonts.Language = Lengua.TODAS[l].letras;
        Prefs.Set(PREF_IDIOMA, l);
        Prefs.Set(PREF_OK, 1);
        Prefs.Save();
        version++;
    }

    static void Init()
    {
        if (!iniciado)
        {
            iniciado = true;
            actual = Prefs.GetInt(PREF_IDIOMA, -1);
            if (actual < 0 || actual >= LANGS) actual = Detectar();
            elegido = Prefs.GetInt(PREF_OK) == 1;
            Fonts.Language = Lengua.TODAS[actual].letras;
        }
        if (!tablasCargadas) CargarTablas();
        else if (teclado != Input.LabelsVersion)
        {
            CargarTablas();
            version++;
        }
    }

    /// <summary>Not stored: the machine is asked again until the player chooses.</summary>
    static int Detectar() => Lengua.Numero(App.DeviceLanguage) is >= 0 and var l ? l : (int)Lang.EN;

    // ── texts ───────────────────────────────────────────────────────────────
    /// <summary>The text of a key: in the current language, else in Spanish, else the key itself between question marks.</summary>
    public static string T(string? clave)
    {
        Init();
        if (clave == null) return "";
        if (Buscar(clave) is { } texto) return texto;
        if (!faltantes.TryGetValue(clave, out string? marca)) faltantes[clave] = marca = $"¿{clave}?";
        return marca;
    }

    static string? Buscar(string clave) =>
        tablas[actual].TryGetValue(clave, out string? texto) || tablas[(int)Lang.ES].TryGetValue(clave, out texto) ? texto : null;

    public static string F(string clave, object a0) => Formatear(T(clave), [a0]);
    public static string F(string clave, object a0, object a1) => Formatear(T(clave), [a0, a1]);
    public static string F(string clave, object a0, object a1, object a2) => Formatear(T(clave), [a0, a1, a2]);

    /// <summary>A translation with a broken placeholder is shown as it stands: ugly, but the match goes on.</summary>
    static string Formatear(string texto, object[] valores)
    {
        try { return string.Format(texto, valores); }
        catch (FormatException) { return texto; }
    }

    // ── names of objects ────────────────────────────────────────────────────
    public static string Tipo(string? tipo) => NombreTipo(tipo, SINGULAR);
    public static string Plural(string? tipo, int n) => NombreTipo(tipo, n == 1 ? SINGULAR : PLURAL);

    /// <param name="tipo">As in <c>Succionable.tipo</c>.</param>
    /// <param name="idx"><see cref="SINGULAR"/> or <see cref="PLURAL"/>.</param>
    static string NombreTipo(string? tipo, int idx)
    {
        Init();
        if (string.IsNullOrEmpty(tipo)) return "";
        if (Buscar(ClavesDe(tipo)[idx]) is { } nombre) return nombre;
        if (!tipoGenerico.TryGetValue(tipo, out string[]? par))
            tipoGenerico[tipo] = par = [tipo.ToUpperInvariant(), tipo.ToUpperInvariant() + "S"];
        return par[idx];
    }

    static string[] ClavesDe(string tipo)
    {
        if (!clavesTipo.TryGetValue(tipo, out string[]? claves))
        {
            string singular = "tipo." + tipo.ToLowerInvariant();
            clavesTipo[tipo] = claves = [singular, singular + ".plural"];
        }
        return claves;
    }

    // ── the tables ──────────────────────────────────────────────────────────
    /// <summary>For the text tables only. The last one to write a key wins.</summary>
    public static void Registrar(int l, string? clave, string? texto)
    {
        if (l < 0 || l >= LANGS || clave == null || texto == null) return;
        tablas[l][clave] = texto;
    }

    /// <summary>Everything that one language says, without the Spanish that fills its gaps. For tools and tests.</summary>
    public static IReadOnlyDictionary<string, string> Tabla(int l) { Init(); return tablas[l]; }

    static void CargarTablas()
    {
        tablasCargadas = true;   // first: a table that asks for a text gets what is there
        teclado = Input.LabelsVersion;
        foreach (Lengua lengua in Lengua.TODAS)
        {
            // One broken table leaves its own language with gaps, which Spanish fills.
            try { lengua.cargar(); }
            catch (Exception e) { Log.Warning($"Idioma: fallo {lengua.cargar.Method.DeclaringType!.Name}.Cargar(): {e.Message}"); }
        }
    }
}
