/*
 * Keeps stars, records, loot and power cards in Prefs, and works out from them which towns are
 * open. Stars and records go through GuardarMejor, which lets a value rise but not fall. Loot is
 * one string, rebuilt whole at each change. Cards are cached in a list that Cartas() brings up to
 * date, so a method calls it before touching the list and EscribirCartas afterwards.
 */
namespace Kuvra;

// What the player has reached. The preferences are the one place where it lives.
public static partial class Campania
{
    /// <summary>
    /// Progress is found again under these names; a changed key leaves what was stored under the
    /// old one behind.
    /// </summary>
    const string BOTINES = "kuvra_botines", CARTAS = "kuvra_cartas", COMPRADA = "kuvra_carta_comprada";
    const string RECORD_DEVASTACION = "kuvra_devast_hs", RECORD_PUEBLOS = "kuvra_devast_pueblos";
    public const int MAX_CARTAS = 2;

    // Made once: the town list asks for them in every frame.
    static readonly string[] claveEstrellas = [.. Enumerable.Range(0, CANT_PUEBLOS).Select(i => "kuvra3_p" + i)];
    static readonly string[] claveRecord = [.. Enumerable.Range(0, CANT_PUEBLOS).Select(i => "kuvra3_hs" + i)];

    // ── stars and records ───────────────────────────────────────────────────
    public static int Estrellas(int i) => Prefs.GetInt(claveEstrellas[i]);
    public static void GuardarEstrellas(int i, int n) => GuardarMejor(claveEstrellas[i], n);
    public static int Record(int i) => Prefs.GetInt(claveRecord[i]);
    public static bool GuardarRecord(int i, int pts) => GuardarMejor(claveRecord[i], pts);

    public static int RecordDevastacion() => Prefs.GetInt(RECORD_DEVASTACION);
    public static bool GuardarRecordDevastacion(int pts) => GuardarMejor(RECORD_DEVASTACION, pts);
    public static int RecordPueblos() => Prefs.GetInt(RECORD_PUEBLOS);
    public static bool GuardarRecordPueblos(int n) => GuardarMejor(RECORD_PUEBLOS, n);

    /// <summary>
    /// An equal value is no improvement: it writes nothing and returns false, so true means a new
    /// best.
    /// </summary>
    static bool GuardarMejor(string clave, int valor)
    {
        if (valor <= Prefs.GetInt(clave)) return false;
        Prefs.Set(clave, valor);
        Prefs.Save();
        return true;
    }

    public static int EstrellasTotales()
    {
        int total = 0;
        for (int i = 0; i < CANT_PUEBLOS; i++) total += Estrellas(i);
        return total;
    }

    /// <summary>
    /// One star in a town opens the next. Testing i == 0 first keeps the key index from becoming
    /// -1.
    /// </summary>
    public static bool Desbloqueado(int i) => i == 0 || Estrellas(i - 1) > 0;

    /// <summary>The first town that is open and still without a star; with none, the one played last.</summary>
    public static int SiguientePendiente()
    {
        for (int i = 0; i < CANT_PUEBLOS; i++)
            if (Desbloqueado(i) && Estrellas(i) == 0) return i;
        return Calc.Clamp(actual, 0, CANT_PUEBLOS - 1);
    }

    // ── loot: one digit a town ──────────────────────────────────────────────
    public static EstadoBotin Botin(int i)
    {
        // The digit at position i belongs to town i. A string too short for the town, or a digit
        // that names no owner, reads as Ninguno.
        string digitos = Prefs.GetString(BOTINES);
        if (i < 0 || i >= CANT_PUEBLOS || i >= digitos.Length) return EstadoBotin.Ninguno;
        var estado = (EstadoBotin)(digitos[i] - '0');
        return TieneDuenio(estado) ? estado : EstadoBotin.Ninguno;
    }

    static bool TieneDuenio(EstadoBotin estado) => estado is EstadoBotin.Nuestro or EstadoBotin.DelRival;

    /// <summary>Only loot that somebody took is remembered.</summary>
    public static void GuardarBotin(int i, EstadoBotin estado, bool save)
    {
        if (i < 0 || i >= CANT_PUEBLOS || !TieneDuenio(estado) || Botin(i) == estado) return;
        // Writes all sixty digits anew, taking the others through Botin, so a short string is
        // filled up. The enum's values must stay within one digit, 0 to 9.
        var digitos = new char[CANT_PUEBLOS];
        for (int k = 0; k < CANT_PUEBLOS; k++) digitos[k] = (char)('0' + (int)(k == i ? estado : Botin(k)));
        Prefs.Set(BOTINES, new string(digitos));
        // With save false the change is set but not yet flushed; that is left to the caller.
        if (save) Prefs.Save();
    }

    // ── power cards between matches ─────────────────────────────────────────
    static readonly List<string> cartas = new(MAX_CARTAS);
    static string cartasLeidas = "";

    /// <summary>The held cards, at most two.</summary>
    public static List<string> Cartas()
    {
        string texto = Prefs.GetString(CARTAS);
        // Comparing references spares a split at each call. A different instance with the same
        // text merely causes another read.
        if (!ReferenceEquals(texto, cartasLeidas))
        {
            cartas.Clear();
            cartas.AddRange(texto.Split(',', StringSplitOptions.RemoveEmptyEntries).Take(MAX_CARTAS));
            cartasLeidas = texto;
        }
        // This is the cached list itself: a change made to it from outside would not be stored.
        return cartas;
    }

    static void EscribirCartas()
    {
        // Remembers the very string that goes into Prefs, so that the next Cartas() can recognise
        // it and keep the list.
        cartasLeidas = string.Join(',', cartas);
        Prefs.Set(CARTAS, cartasLeidas);
        Prefs.Save();
    }

    public static bool AgregarCarta(string? id)
    {
        // Calling Cartas() here also refreshes the list that Add then extends.
        if (string.IsNullOrEmpty(id) || Cartas().Count >= MAX_CARTAS) return false;
        cartas.Add(id);
        EscribirCartas();
        return true;
    }

    public static void ReemplazarCarta(int idx, string? id)
    {
        if (idx < 0 || idx >= Cartas().Count || string.IsNullOrEmpty(id)) return;
        // The mark names a card, not a slot, so it must be compared before the slot is
        // overwritten.
        if (cartas[idx] == CartaComprada) MarcarCompra("");
        cartas[idx] = id;
        EscribirCartas();
    }

    public static void ConsumirCarta(string? id)
    {
        if (string.IsNullOrEmpty(id)) return;
        if (id == CartaComprada) MarcarCompra("");
        // Remove takes the first match, so of two equal cards one stays.
        if (Cartas().Remove(id)) EscribirCartas();
    }

    /// <summary>The card that came out of a pack and is still held; "" when there is none.</summary>
    public static string CartaComprada => Prefs.GetString(COMPRADA);
    /// <summary>
    /// Sets without saving; in ReemplazarCarta the EscribirCartas that follows does that.
    /// </summary>
    public static void MarcarCompra(string id) => Prefs.Set(COMPRADA, id);
}
