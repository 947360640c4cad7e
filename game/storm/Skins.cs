/*
 * Holds the tables of what can be worn, with their prices, and the player's state: coins, what is
 * owned and what is worn. The public methods that touch this state call Cargar first, which fills
 * the three static fields from the preferences on first use; later calls work on the fields and
 * write changes back. An item is known by its category and its index in that category's table, in
 * memory as in the preferences. Olvidar empties the fields, so that the next call loads again.
 */
using System.Globalization;
using System.Text;
using static Kuvra.Guardarropa;
using static Kuvra.IconosSkins;

namespace Kuvra;

/// <summary>The player's coins, and everything that the storm can wear. Kept in the preferences.</summary>
public static class Skins
{
    /// <summary>
    /// These numbers index CLAVE_EQ, own and equipado, and they are also written into the saved
    /// list of owned things. Renumbering them would make an old save point at other categories. A
    /// new category needs a higher CATS, a key in CLAVE_EQ and an arm in Opciones.
    /// </summary>
    public const int CAT_COLOR = 0, CAT_OJOS = 1, CAT_SOMBRERO = 2, CAT_ESTELA = 3, CAT_ACCESORIO = 4, CATS = 5;
    public const int MONEDAS_POR_ESTRELLA = 10;
    const string CLAVE_MONEDAS = "kuvra_monedas", CLAVE_MIGRA = "kuvra_monedas_migra", CLAVE_OWN = "kuvra_skins_own";
    static readonly string[] CLAVE_EQ =
        ["kuvra_skin_color", "kuvra_skin_ojos", "kuvra_skin_sombrero", "kuvra_skin_estela", "kuvra_skin_accesorio"];

    /// <summary>One thing to wear. What its two colours mean stands over each table.</summary>
    public readonly record struct Opcion(string clave, int precio, Color a, Color b, string precioTxt)
    {
        /// <summary>
        /// Looked up at each read, so the tables hold only keys and no translated text.
        /// </summary>
        public string nombre => Idioma.T(clave);

        // Only hats and extras have these.
        internal Func<Utileria.Parte[]>? modelo { get; init; }
        internal Func<Color, Color, Juguete>? icono { get; init; }
        internal bool chato { get; init; }
        internal float ladeo { get; init; }
    }

    /// <summary>
    /// Must stay above the tables: static fields are initialised in the order of the text, and a
    /// table that came first would read the default value instead.
    /// </summary>
    static readonly Color NADA = Color.Clear;

    /// <summary>
    /// The first entry of this table, as of the others, costs nothing: Cargar marks index 0 as
    /// owned and falls back to it. The garage paints its tins with entries 1 to 8, so at least nine
    /// must remain.
    /// </summary>
    public static readonly Opcion[] COLORES =
    [
        // name                      coins  foot of the funnel        its top
        Op("skins.color.clasico",        0, new(0.92f, 0.88f, 0.82f), new(0.85f, 0.92f, 1.00f)),
        Op("skins.color.fuego",        150, new(1.00f, 0.28f, 0.08f), new(1.00f, 0.76f, 0.22f)),
        Op("skins.color.hielo",        100, new(0.42f, 0.86f, 1.00f), new(0.92f, 1.00f, 1.00f)),
        Op("skins.color.tormenta",     150, new(0.58f, 0.30f, 0.92f), new(0.80f, 0.78f, 0.95f)),
        Op("skins.color.alien",        200, new(0.24f, 0.92f, 0.30f), new(0.80f, 1.00f, 0.30f)),
        Op("skins.color.dorado",       300, new(1.00f, 0.70f, 0.10f), new(1.00f, 0.96f, 0.55f)),
        Op("skins.color.chicle",       200, new(1.00f, 0.38f, 0.78f), new(1.00f, 0.82f, 0.95f)),
        Op("skins.color.noche",        250, new(0.16f, 0.22f, 0.62f), new(0.40f, 0.54f, 1.00f)),
        Op("skins.color.carbon",       250, new(0.26f, 0.28f, 0.32f), new(1.00f, 0.45f, 0.15f)),
        Op("skins.color.menta",        200, new(0.36f, 0.85f, 0.68f), new(0.95f, 1.00f, 0.92f)),
    ];

    /// <summary>
    /// Only the first colour counts as the pupil; the second is filled with black because Opcion
    /// asks for two.
    /// </summary>
    public static readonly Opcion[] OJOS =
    [
        // name                      coins  pupil
        Op("skins.ojos.marron",          0, new(0.30f, 0.18f, 0.11f), Color.Black),
        Op("skins.ojos.celeste",        50, new(0.22f, 0.58f, 0.95f), Color.Black),
        Op("skins.ojos.verde",          50, new(0.18f, 0.58f, 0.28f), Color.Black),
        Op("skins.ojos.violeta",       100, new(0.55f, 0.28f, 0.80f), Color.Black),
        Op("skins.ojos.azabache",      100, new(0.07f, 0.07f, 0.10f), Color.Black),
        Op("skins.ojos.fucsia",        150, new(0.90f, 0.15f, 0.58f), Color.Black),
        Op("skins.ojos.rojo",          150, new(0.80f, 0.12f, 0.10f), Color.Black),
        Op("skins.ojos.dorado",        200, new(0.92f, 0.72f, 0.15f), Color.Black),
    ];

    /// <summary>
    /// The first entry is the bare head. It goes through Op, so its modelo stays null and
    /// Guardarropa.Poner hangs nothing for it.
    /// </summary>
    public static readonly Opcion[] SOMBREROS =
    [
        // name                          coins  the two colours of its picture                      model            picture
        Op("skins.sombrero.nada",            0, NADA,                     NADA),
        Prenda("skins.sombrero.gorrita",   150, new(0.85f, 0.20f, 0.20f), new(0.65f, 0.13f, 0.15f), SombreroGorrita, Gorrita, chato: true),
        Prenda("skins.sombrero.galera",    250, new(0.16f, 0.16f, 0.20f), new(0.85f, 0.25f, 0.20f), SombreroGalera,  Galera),
        Prenda("skins.sombrero.gaucho",    300, new(0.45f, 0.30f, 0.16f), new(0.12f, 0.10f, 0.10f), SombreroGaucho,  Gaucho,  chato: true),
        Prenda("skins.sombrero.corona",    400, new(1.00f, 0.78f, 0.15f), new(0.90f, 0.15f, 0.20f), SombreroCorona,  Corona),
        Prenda("skins.sombrero.boina",     200, new(0.55f, 0.16f, 0.22f), new(0.38f, 0.10f, 0.15f), SombreroBoina,   Boina,   chato: true, ladeo: 8f),
        Prenda("skins.sombrero.mate",      350, new(0.55f, 0.36f, 0.18f), new(0.75f, 0.78f, 0.82f), SombreroMate,    Mate),
        Prenda("skins.sombrero.casco",     250, new(1.00f, 0.55f, 0.10f), new(0.95f, 0.95f, 0.90f), SombreroCasco,   Casco,   chato: true),
        Prenda("skins.sombrero.bruja",     350, new(0.36f, 0.16f, 0.55f), new(1.00f, 0.80f, 0.20f), SombreroBruja,   Bruja),
        Prenda("skins.sombrero.chef",      300, new(0.97f, 0.96f, 0.93f), new(0.72f, 0.74f, 0.78f), SombreroChef,    Chef),
        Prenda("skins.sombrero.pirata",    450, new(0.13f, 0.13f, 0.16f), new(1.00f, 0.80f, 0.25f), SombreroPirata,  Pirata),
    ];

    /// <summary>
    /// The fourth number is opacity: each trail starts denser in its first colour than in its
    /// second.
    /// </summary>
    public static readonly Opcion[] ESTELAS =
    [
        // name                      coins  the two colours of the trail
        Op("skins.estela.polvo",         0, new(1.00f, 1.00f, 1.00f, 0.80f), new(0.72f, 0.86f, 1.00f, 0.50f)),
        Op("skins.estela.fuego",       150, new(1.00f, 0.85f, 0.20f, 0.75f), new(1.00f, 0.22f, 0.05f, 0.55f)),
        Op("skins.estela.hielo",       100, new(0.85f, 0.98f, 1.00f, 0.75f), new(0.20f, 0.50f, 1.00f, 0.55f)),
        Op("skins.estela.flores",      150, new(1.00f, 0.55f, 0.85f, 0.75f), new(0.55f, 0.30f, 1.00f, 0.55f)),
        Op("skins.estela.estrellitas", 200, new(1.00f, 0.98f, 0.55f, 0.85f), new(1.00f, 0.55f, 0.10f, 0.55f)),
        Op("skins.estela.toxica",      150, new(0.55f, 1.00f, 0.25f, 0.75f), new(0.05f, 0.55f, 0.35f, 0.55f)),
        Op("skins.estela.corazones",   250, new(1.00f, 0.30f, 0.50f, 0.80f), new(1.00f, 0.85f, 0.92f, 0.55f)),
    ];

    public static readonly Opcion[] ACCESORIOS =
    [
        // name                          coins  the two colours of its picture                      model              picture
        Op("skins.accesorio.nada",           0, NADA,                     NADA),
        Prenda("skins.accesorio.sol",      200, new(0.08f, 0.08f, 0.10f), new(0.55f, 0.60f, 0.70f), AccesorioSol,      Sol),
        Prenda("skins.accesorio.nerd",     150, new(0.42f, 0.26f, 0.12f), new(0.20f, 0.14f, 0.08f), AccesorioNerd,     Nerd),
        Prenda("skins.accesorio.antifaz",  300, new(0.25f, 0.12f, 0.38f), new(0.15f, 0.07f, 0.24f), AccesorioAntifaz,  Antifaz),
        Prenda("skins.accesorio.bigote",   200, new(0.30f, 0.19f, 0.09f), new(0.22f, 0.13f, 0.06f), AccesorioBigote,   Bigote),
        Prenda("skins.accesorio.monio",    250, new(0.85f, 0.16f, 0.20f), new(0.97f, 0.93f, 0.84f), AccesorioMonio,    Monio),
        Prenda("skins.accesorio.parche",   300, new(0.10f, 0.10f, 0.12f), new(0.55f, 0.40f, 0.22f), AccesorioParche,   Parche),
        Prenda("skins.accesorio.monoculo", 350, new(1.00f, 0.80f, 0.20f), new(0.72f, 0.50f, 0.08f), AccesorioMonoculo, Monoculo),
    ];

    static int monedas = -1;               // -1: nothing loaded yet
    /// <summary>
    /// One row per category, each as long as its table, so the rows differ in length.
    /// </summary>
    static bool[][]? own;
    static int[]? equipado;

    /// <summary>
    /// The price text is made once, with the invariant culture, so it does not change with the
    /// system's regional settings.
    /// </summary>
    static Opcion Op(string clave, int precio, Color a, Color b) => new(clave, precio, a, b, precio.ToString(CultureInfo.InvariantCulture));

    /// <summary>A hat or an extra. A new one stands last: the player's things are kept by their numbers.</summary>
    /// <param name="chato">So low that the storm's rim would hide it.</param>
    /// <param name="ladeo">How far it sits to one side, degrees.</param>
    static Opcion Prenda(string clave, int precio, Color a, Color b, Func<Utileria.Parte[]> modelo, Func<Color, Color, Juguete> icono,
        bool chato = false, float ladeo = 0f) => Op(clave, precio, a, b) with { modelo = modelo, icono = icono, chato = chato, ladeo = ladeo };

    /// <summary>
    /// CAT_COLOR has no arm of its own and is served by the default, which also answers for an
    /// unknown number.
    /// </summary>
    public static Opcion[] Opciones(int cat) => cat switch
    {
        CAT_OJOS => OJOS,
        CAT_SOMBRERO => SOMBREROS,
        CAT_ESTELA => ESTELAS,
        CAT_ACCESORIO => ACCESORIOS,
        _ => COLORES,
    };

    // ── coins ───────────────────────────────────────────────────────────────
    public static int Monedas()
    {
        Cargar();
        return monedas;
    }

    public static void GanarMonedas(int n)
    {
        if (n <= 0) return;
        Cargar();
        // Compares against the room that is left instead of adding first, since the sum could
        // overflow. With 2147483600 coins there is room for 47, so a gain of 100 stops at
        // int.MaxValue.
        monedas = n > int.MaxValue - monedas ? int.MaxValue : monedas + n;
        Prefs.Set(CLAVE_MONEDAS, monedas);
        Prefs.Save();
    }

    public static bool GastarMonedas(int n)
    {
        Cargar();
        // A zero or negative price is refused too; otherwise a negative n would add coins.
        if (n <= 0 || monedas < n) return false;
        monedas -= n;
        Prefs.Set(CLAVE_MONEDAS, monedas);
        return true;
    }

    // ── the wardrobe ────────────────────────────────────────────────────────
    public static bool Poseida(int cat, int idx)
    {
        Cargar();
        // The index is checked before the row is read, so any idx may be asked about; cat must be
        // from 0 to CATS - 1.
        return idx >= 0 && idx < own![cat].Length && own[cat][idx];
    }

    public static int Equipado(int cat)
    {
        Cargar();
        return equipado![cat];
    }

    public static void Equipar(int cat, int idx)
    {
        // Keeps the rule that only owned things are worn. Indices outside the table fail here as
        // well, so the write below needs no check.
        if (!Poseida(cat, idx)) return;
        equipado![cat] = idx;
        Prefs.Set(CLAVE_EQ[cat], idx);
        Prefs.Save();
    }

    /// <summary>Buys, but does not put on.</summary>
    public static bool Comprar(int cat, int idx)
    {
        Cargar();
        Opcion[] opciones = Opciones(cat);
        // The range tests come first because the later terms index with idx. For the cap at 150
        // coins, a balance of 149 is refused and 150 is enough, leaving 0. A refusal changes
        // nothing.
        if (idx < 0 || idx >= opciones.Length || own![cat][idx] || monedas < opciones[idx].precio) return false;
        monedas -= opciones[idx].precio;
        own[cat][idx] = true;
        Prefs.Set(CLAVE_MONEDAS, monedas);
        // Saves the preferences as well, so the lowered balance set just above is stored together
        // with the new item.
        PersistirOwn();
        return true;
    }

    // ── the store ───────────────────────────────────────────────────────────
    static void PersistirOwn()
    {
        // Builds the text that Cargar takes apart: owning the free options and the second hat
        // gives "0:0,1:0,2:0,2:2,3:0,4:0". It is written whole each time, free options included.
        var lista = new StringBuilder();
        for (int cat = 0; cat < CATS; cat++)
            for (int i = 0; i < own![cat].Length; i++)
                if (own[cat][i]) lista.Append(lista.Length > 0 ? "," : "").Append(cat).Append(':').Append(i);
        Prefs.Set(CLAVE_OWN, lista.ToString());
        Prefs.Save();
    }

    static void Cargar()
    {
        // All three must be present. Olvidar resets them together, and a loaded balance is never
        // negative, so -1 cannot be mistaken for one.
        if (own != null && equipado != null && monedas >= 0) return;
        // Must come before the balance is read, because it adds the payout to the stored coins and
        // not to the field.
        PagarEstrellasViejas();
        // A negative stored number would look like "nothing loaded yet" and force a reload at each
        // call, so it becomes 0.
        monedas = Math.Max(0, Prefs.GetInt(CLAVE_MONEDAS));

        own = new bool[CATS][];
        for (int cat = 0; cat < CATS; cat++)
        {
            own[cat] = new bool[Opciones(cat).Length];
            // Owned whatever the save says; the fallback for worn items below relies on it.
            own[cat][0] = true;
        }
        // What was bought, as "category:option" pieces. Damaged pieces are skipped, the rest counts.
        foreach (string pieza in Prefs.GetString(CLAVE_OWN).Split(','))
        {
            // For "2:3" the colon is at 1, which gives category 2 and option 3, the gaucho hat. An
            // empty text splits into one empty piece, where the colon is at -1 and the piece is
            // dropped.
            int corte = pieza.IndexOf(':');
            if (corte > 0 && int.TryParse(pieza.AsSpan(0, corte), out int cat) && int.TryParse(pieza.AsSpan(corte + 1), out int idx)
                && cat >= 0 && cat < CATS && idx >= 0 && idx < own[cat].Length) own[cat][idx] = true;
        }

        equipado = new int[CATS];
        for (int cat = 0; cat < CATS; cat++)
        {
            // First brought into the table's range, then checked for ownership. A stored hat 99
            // becomes 10, the last one, and is worn only if it was bought; if not, 0 is worn.
            int idx = Calc.Clamp(Prefs.GetInt(CLAVE_EQ[cat]), 0, own[cat].Length - 1);
            equipado[cat] = own[cat][idx] ? idx : 0;
        }
    }

    /// <summary>Stars that were won before there were coins are paid out, once.</summary>
    static void PagarEstrellasViejas()
    {
        // The flag makes the payout happen once; without it each load would pay the same stars
        // again.
        if (Prefs.GetInt(CLAVE_MIGRA) != 0) return;
        // With 30 coins and 12 stars, 30 + 10 * 12 = 150 is stored. The balance and the flag are
        // both set before the one Save.
        Prefs.Set(CLAVE_MONEDAS, Prefs.GetInt(CLAVE_MONEDAS) + MONEDAS_POR_ESTRELLA * Campania.EstrellasTotales());
        Prefs.Set(CLAVE_MIGRA, 1);
        Prefs.Save();
    }

    /// <summary>Reads everything anew from the preferences, as after a start of the program.</summary>
    public static void Olvidar() => (monedas, own, equipado) = (-1, null, null);
}
