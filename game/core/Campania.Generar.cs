/*
 * Builds the sixty town records by arithmetic on the town number and a handful of tables. Generar
 * runs from the static constructor and calls GenerarPueblo for each index, which sizes the town,
 * has Dureza and Amenazas set its difficulty, lets Objetivo choose one goal by number, then scales
 * that goal and adds kind, prohibition and colours. The helpers all write into the same
 * ConfigPueblo, and later ones read the flags, radius, time and lists that earlier ones left
 * there. Nothing called from Generar may read Actual or PUEBLOS, because their array is assigned
 * only once it returns.
 */
using static Kuvra.PerfilPueblo;

namespace Kuvra;

// How the sixty towns come about. i counts towns from 0, n from 1.
public static partial class Campania
{
    // ── which town asks for what, by number; every tenth one hides the obelisk, the rest get a shopping list ──
    public static readonly int[]
        NIV_PAMPERO = [9, 17, 27, 38, 49, 58],
        NIV_SOBREVIVIR = [7, 12, 21, 28, 37, 47, 57],
        NIV_VEHICULOS = [5, 14, 22, 31, 41, 51],
        NIV_BONUS = [6, 15, 24, 35, 45, 55],
        NIV_ETAPAS = [13, 19, 26, 29, 34, 39, 43, 48, 53, 59],
        NIV_PERSONAS = [8, 16, 25, 33, 42, 52];

    /// <summary>The kind of each town.</summary>
    static readonly byte[] PERFIL_NIVEL =
    [
        Clasico, Clasico, Clasico,    Clasico,    Loma,    Costa,  Clasico, Rural,  Centro,  Clasico,   // 1 to 10
        Costa,   Loma,    Rural,      Industrial, Bosque,  Loma,   Centro,  Costa,  Clasico, Centro,    // 11 to 20
        Rural,   Costa,   Bosque,     Costa,      Centro,  Loma,   Bosque,  Costa,  Clasico, Centro,    // 21 to 30
        Clasico, Rural,   Industrial, Centro,     Bosque,  Rural,  Bosque,  Costa,  Centro,  Loma,      // 31 to 40
        Centro,  Clasico, Bosque,     Costa,      Rural,   Centro, Costa,   Bosque, Rural,   Centro,    // 41 to 50
        Costa,   Centro,  Loma,       Bosque,     Clasico, Rural,  Bosque,  Rural,  Costa,   Centro,    // 51 to 60
    ];

    /// <summary>Seconds of a match by block radius.</summary>
    static readonly float[] TIEMPO_BASE = [145f, 157f, 168f, 179f, 190f];

    readonly record struct Colores(Color Sol, Color Niebla, Color Cenit, Color Medio, Color Horizonte)
    {
        /// <summary>
        /// Overwrites all five colours, so a record that is dressed again, as the tour's is, keeps
        /// none from its last stop.
        /// </summary>
        public void Vestir(ConfigPueblo c) =>
            (c.sol, c.niebla, c.cieloCenit, c.cieloMedio, c.cieloHorizonte) = (Sol, Niebla, Cenit, Medio, Horizonte);
    }

    /// <summary>
    /// Dealt by i % 6, whatever the town's kind; another row would change the modulus and with it
    /// the colours of later towns.
    /// </summary>
    static readonly Colores[] PALETAS =
    [
        //  sun                       fog                       top of the sky            its middle                horizon
        new(new(1.00f, 0.68f, 0.42f), new(0.93f, 0.62f, 0.52f), new(0.30f, 0.27f, 0.52f), new(0.93f, 0.52f, 0.47f), new(1.00f, 0.78f, 0.48f)),
        new(new(1.00f, 0.80f, 0.50f), new(0.90f, 0.75f, 0.55f), new(0.35f, 0.32f, 0.50f), new(0.95f, 0.65f, 0.45f), new(1.00f, 0.85f, 0.55f)),
        new(new(0.85f, 0.75f, 0.65f), new(0.72f, 0.78f, 0.88f), new(0.22f, 0.32f, 0.55f), new(0.55f, 0.65f, 0.85f), new(0.95f, 0.85f, 0.70f)),
        new(new(1.00f, 0.82f, 0.45f), new(0.95f, 0.80f, 0.50f), new(0.45f, 0.35f, 0.40f), new(0.95f, 0.70f, 0.40f), new(1.00f, 0.88f, 0.55f)),
        new(new(0.75f, 0.60f, 0.80f), new(0.60f, 0.55f, 0.75f), new(0.15f, 0.15f, 0.40f), new(0.50f, 0.35f, 0.60f), new(0.95f, 0.55f, 0.50f)),
        new(new(1.00f, 0.55f, 0.30f), new(0.75f, 0.50f, 0.40f), new(0.25f, 0.18f, 0.28f), new(0.85f, 0.45f, 0.30f), new(1.00f, 0.70f, 0.35f)),
    ];

    /// <summary>What a shopping list may hold: how many are asked for, from which town number on, and from which block radius on.</summary>
    public readonly record struct ItemLista(string tipo, int min, int max, int nivelMin, int radioMin);

    /// <summary>Its length deals the towns: with one more row, towns that have nothing to do with it ask for other things.</summary>
    static readonly ItemLista[] POOL_LISTA =
    [
        //  kind             min max town radius
        new("Maceta",        4,  8,   1,  0),
        new("Vecino",        3,  8,   1,  0),
        new("Tacho",         2,  2,   1,  0),
        new("Farol",         2,  3,   1,  0),
        new("Tendedero",     1,  2,   1,  0),
        new("Banco",         2,  3,   3,  1),
        new("Arbol",         3,  6,   3,  1),
        new("Perrito",       2,  3,   4,  2),
        new("Vaca",          2,  4,   4,  2),
        new("Auto",          2,  4,   5,  1),
        new("Kiosco",        1,  2,   6,  1),
        new("Casa",          2,  5,   8,  1),
        new("Colectivo",     1,  2,   9,  3),
        new("Edificio",      2,  3,  13,  1),
        new("Cazatormentas", 1,  2,  19,  0),
    ];

    /// <summary>
    /// ArmarProhibicion starts at (5 * nivel) % 8 and walks on from there, so both the length and
    /// the order decide what a town forbids.
    /// </summary>
    static readonly string[] PROHIBIBLES = ["Colectivo", "Edificio", "Garaje", "Camion", "Contenedor", "TanqueAgua", "Galpon", "Silo"];

    public static ConfigPueblo[] Generar()
    {
        ValidarCuotas();
        var todos = new ConfigPueblo[CANT_PUEBLOS];
        for (int i = 0; i < CANT_PUEBLOS; i++) todos[i] = GenerarPueblo(i);
        return todos;
    }

    // Later lines read what earlier ones wrote: keep the order.
    static ConfigPueblo GenerarPueblo(int i)
    {
        int n = i + 1;
        bool obelisco = n % 10 == 0;
        var c = new ConfigPueblo
        {
            radioManzanas = i < 1 ? 0 : i < 3 ? 1 : i < 6 ? 2 : i < 10 ? 3 : 4,
            sinEdificiosAltos = i < 4,
            edificiosSuaves = i is >= 4 and < 8,
            misionesTutorial = i < 2,
            sinFuerza = i < 2,
            sinCazatormentas = i < 4,
        };

        // Also sets esDesafio and esRespiro, which Amenazas, the time below, EscalarObjetivo and
        // the prohibition read.
        float dureza = Dureza(c, i);
        Amenazas(c, i, dureza);

        // The radius is the index here, so it must stay within 0 to 4. Town 14 has radius 4 and is
        // a challenge: 190 * 1.12 * 0.85 gives about 181 seconds. Objetivo may still lengthen or
        // replace this.
        c.tiempo = TIEMPO_BASE[c.radioManzanas];
        if (c.radioManzanas >= 1) c.tiempo *= 1.12f;
        if (c.esDesafio) c.tiempo *= 0.85f;
        else if (c.esRespiro) c.tiempo *= 1.15f;

        bool sinRival = i < 4 || obelisco || En(n, NIV_SOBREVIVIR);
        c.rivalNivel = sinRival ? ConfigPueblo.SIN_RIVAL : n == 5 ? 2 : ConfigPueblo.RIVAL_AL_EMPEZAR;

        // Points to reach, with four fifths of the hardness applied. Town 14: i = 13 and dureza =
        // 1.28 give 1.224 * (3900 + 500), about 5386. The part that grows with i stops at 10000,
        // from i = 34 on.
        int meta = Calc.Round((1f + 0.8f * (dureza - 1f)) * (Math.Min(300 * i, 10000) + 500));
        Objetivo(c, i, meta);
        // Replaces the list that Objetivo has just dealt. The pool itself offers no "Arbol" before
        // town 3.
        if (i == 0) PonerLista(c, ["Tacho", "Arbol"], [2, 2]);
        EscalarObjetivo(c);

        // Must come before ArmarProhibicion, which hands c.perfil to EsTipoDeCuota.
        c.perfil = PERFIL_NIVEL[i];
        if (i >= 7 && !obelisco && !c.esRespiro && (i > 48 || n % 3 == 2)) ArmarProhibicion(c, n, En(n, NIV_VEHICULOS));

        c.masEdificios = i > 11 && n % 4 == 1;
        // The |= keeps the true that a survival goal has already set in Objetivo.
        c.masCampo |= i > 2 && n % 5 == 2;
        PALETAS[i % PALETAS.Length].Vestir(c);
        return c;
    }

    /// <summary>Marks challenge and respite towns and says how hard the town is; 1 is plain.</summary>
    static float Dureza(ConfigPueblo c, int i)
    {
        // Leaves the first four towns unmarked; without it i = 3 would count as a challenge.
        if (i < 4) return 1f;
        float dureza;
        // The order matters: i = 9 fits both tests and must become a challenge, as every obelisk
        // town does. That leaves the respites at i = 14, 24, 34, 44 and 54.
        if (i % 5 == 3 || (i + 1) % 10 == 0) (c.esDesafio, dureza) = (true, 1.28f);
        else if (i % 5 == 4 && i != 4) (c.esRespiro, dureza) = (true, 0.8f);
        else dureza = (i % 5) switch { 0 => 0.95f, 2 => 1.08f, _ => 1f };
        // From i = 30 on, each town adds one percent, for respites too. The last one gets 1.28 *
        // 1.30 = 1.664.
        return i > 29 ? dureza * (1f + 0.01f * (i - 29)) : dureza;
    }

    static void Amenazas(ConfigPueblo c, int i, float dureza)
    {
        int n = i + 1;
        if (i >= 2)
        {
            // The cap holds for the growth by number alone; hardness comes on top and may pass it.
            // Town 60: 0.6 + 1.8 is cut to 1.75, then multiplied by 1 + 0.6 * 0.664, about 2.45.
            float tope = i <= 38 ? 1.45f : i <= 50 ? 1.6f : 1.75f;
            c.drenajeFactor = MathF.Min(tope, 0.6f + 0.03f * n) * (1f + 0.6f * (dureza - 1f));
        }

        // A challenge adds one and a respite takes one away, but never the last. Town 15 goes from
        // 2 to 1, town 59 from 5 to 6.
        c.maxCamionetas = i < 4 ? 0 : i < 9 ? 1 : i < 15 ? 2 : i < 40 ? 3 : i < 52 ? 4 : 5;
        if (c.esDesafio) c.maxCamionetas++;
        else if (c.esRespiro && c.maxCamionetas >= 2) c.maxCamionetas--;

        c.sondaDanio = MathF.Min(14f, 6.5f + 0.18f * n);
        // Rises by a quarter for each town from i = 11, up to a cap that itself steps from 3 to 4
        // to 5. Town 15 reaches 1 and, being a respite, is halved to 0.5.
        if (i >= 11) c.alertaInicial = MathF.Min(i <= 29 ? 3f : i <= 44 ? 4f : 5f, (i - 10) / 4f);
        if (c.esRespiro) c.alertaInicial *= 0.5f;
    }

    /// <summary>
    /// The first match wins. The NIV tables share no number and hold no multiple of ten, so the
    /// order of the branches decides nothing as long as that stays true. A number found in none of
    /// them gets a shopping list.
    /// </summary>
    static void Objetivo(ConfigPueblo c, int i, int meta)
    {
        int n = i + 1;
        if (n % 10 == 0)
        {
            c.objetivo = TipoObjetivo.Obelisco;
            // Adds to the time already scaled by radius and hardness: town 10 comes in with about
            // 170 seconds and leaves with 240. The last town drops that reckoning for a flat 300.
            c.tiempo = n == CANT_PUEBLOS ? 300f : c.tiempo + 70f;
        }
        else if (En(n, NIV_PAMPERO))
        {
            c.objetivo = TipoObjetivo.GanarPampero;
            c.objetivoValor = meta;
        }
        else if (En(n, NIV_SOBREVIVIR))
        {
            c.objetivo = TipoObjetivo.Sobrevivir;
            c.masCampo = true;
            // Replaces the time worked out before, so radius and hardness don't count here. Town 7
            // lasts 65 seconds, town 28 lasts 149, later ones 150.
            c.tiempo = MathF.Min(150f, 65f + 4f * (i - 6));
            // The cap covers the whole sum, so it can also pull down what Amenazas set: town 47
            // arrives at about 1.76 and leaves at 1.5.
            c.drenajeFactor = MathF.Min(1.5f, c.drenajeFactor + 0.15f);
            c.e2Puntos = meta;
            c.e3Puntos = (int)(meta * 1.6f);
        }
        else if (En(n, NIV_VEHICULOS))
        {
            c.objetivo = TipoObjetivo.Vehiculos;
            // Town 5 asks for 11; from i = 13 on it stays at 20, before EscalarObjetivo.
            c.objetivoValor = Math.Min(i, 13) + 7;
            c.autosExtra = 10;
        }
        else if (En(n, NIV_BONUS))
        {
            c.objetivo = TipoObjetivo.Puntos;
            c.objetivoValor = meta;
        }
        else if (En(n, NIV_PERSONAS)) PonerLista(c, ["Vecino"], [Math.Min(n / 3, 14) + 12]);
        else if (En(n, NIV_ETAPAS)) ArmarEtapas(c, n);
        else ArmarLista(c, n);
    }

    /// <summary>
    /// The two arrays are read by a shared index and must be equally long. They are kept, not
    /// copied, and EscalarObjetivo writes into the counts, so pass a fresh array for each town.
    /// </summary>
    static void PonerLista(ConfigPueblo c, string[] tipos, int[] cants)
    {
        c.objetivo = TipoObjetivo.Lista;
        c.listaTipos = tipos;
        c.listaCants = cants;
    }

    /// <summary>A challenge asks for more of everything, a respite for less.</summary>
    static void EscalarObjetivo(ConfigPueblo c)
    {
        // Works on lists and vehicle counts. Point goals already carry the hardness through meta,
        // and stages are left as they are.
        if (!c.esDesafio && !c.esRespiro) return;
        if (c.listaCants is { } cants)
            for (int k = 0; k < cants.Length; k++)
                cants[k] = Math.Max(1, Calc.Round(cants[k] * (c.esDesafio ? 1.25f : 0.8f)));
        if (c.objetivo == TipoObjetivo.Vehiculos)
        {
            // Town 14: 20 * 1.2 = 24 vehicles, and autosExtra becomes 24 - 12 = 12. The floor of
            // 22 keeps autosExtra from falling below the 10 that Objetivo gave.
            int v = Calc.Round(c.objetivoValor * (c.esDesafio ? 1.2f : 0.82f));
            c.objetivoValor = Math.Max(v, 3);
            c.autosExtra = Math.Max(v, 22) - 12;
        }
    }

    public static void ArmarEtapas(ConfigPueblo c, int nivel)
    {
        // The whole-number division shifts the cycle by one every seven towns. Town 13: (39 + 1) %
        // 5 = 0; town 19: (57 + 2) % 5 = 4.
        int variante = (3 * nivel + nivel / 7) % 5;
        if (variante == 4 && nivel <= 18) variante = 3;   // no storm chasers that early
        int puntos = Math.Min(60 * nivel + 300, 4000);

        // The order inside each variant is the order of play, as etapaActual counts through the
        // array.
        List<EtapaObjetivo> etapas = variante switch
        {
            0 =>
            [
                new("nivel", null, Math.Min(nivel / 25, 2) + 2, "campania.etapa.crece"),
                new("tipo", "Casa", nivel / 20 + 2, "campania.etapa.casas"),
                new("puntos", null, puntos, "campania.etapa.cerrapuntos"),
            ],
            1 =>
            [
                new("vuelcos", null, 2, "campania.etapa.vuelcos"),
                new("tipo", "Auto", nivel / 18 + 3, "campania.etapa.autos"),
                new("combo", null, Math.Min(nivel / 20, 3) + 4, "campania.etapa.combo"),
            ],
            2 =>
            [
                new("soplidos", null, 3, "campania.etapa.soplidos"),
                new("tipo", "Vecino", 5, "campania.etapa.vecinos"),
                new("puntos", null, puntos, "campania.etapa.cerrapuntos"),
            ],
            3 =>
            [
                new("tipo", "Vaca", 3, "campania.etapa.vacas"),
                new("tipo", "Arbol", 4, "campania.etapa.arboles"),
                new("tipo", "Casa", nivel / 26 + 2, "campania.etapa.postre"),
            ],
            _ =>
            [
                new("tipo", "Tendedero", 1, "campania.etapa.disfraz"),
                new("tipo", "Cazatormentas", 1, "campania.etapa.cazalo"),
                new("puntos", null, puntos, "campania.etapa.festejo"),
            ],
        };
        // A fourth stage for late towns; variant 1 is left out because it already ends on a combo.
        // Town 43 asks for 2 + 5 = 7.
        if (nivel >= 43 && variante != 1) etapas.Add(new("combo", null, Math.Min(nivel / 18, 3) + 5, "campania.etapa.remate"));

        c.objetivo = TipoObjetivo.Etapas;
        c.etapas = [.. etapas];
    }

    /// <summary>Two to four things; the first is always the newest that towns of this number and size can ask for.</summary>
    public static void ArmarLista(ConfigPueblo c, int nivel)
    {
        // Needs nivel to be at least 1: the rows for town 1 and radius 0 then always pass, and Max
        // below has something to work on.
        var posibles = POOL_LISTA.Where(p => p.nivelMin <= nivel && p.radioMin <= c.radioManzanas).ToArray();
        int masNuevo = posibles.Max(p => p.nivelMin);
        // From town 11 on, odd numbers get four things and even ones three.
        int cuantos = Math.Min(nivel < 4 ? 2 : nivel < 11 ? 3 : 3 + nivel % 2, posibles.Length);

        var tipos = new List<string>();
        var cants = new List<int>();
        for (int k = 0; k < cuantos; k++)
        {
            // Walks round the rows from a start that depends on number and slot. Town 4 has nine
            // rows: slot 0 starts at 28 % 9 = 1 and steps on to "Perrito" at 7, the first with the
            // newest number; slot 1 takes "Arbol" at 6, slot 2 "Tacho" at 2.
            int desde = 7 * nivel + 5 * k, paso = 0;
            for (; paso < posibles.Length; paso++)
            {
                ItemLista p = posibles[(desde + paso) % posibles.Length];
                if (tipos.Contains(p.tipo) || (k == 0 && p.nivelMin != masNuevo)) continue;
                tipos.Add(p.tipo);
                // Stays within min and max, both included. "Arbol" in town 4: 3 + (4 + 3) % 4 = 6.
                // Where min equals max the remainder is 0.
                cants.Add(p.min + (nivel + 3 * k) % (p.max - p.min + 1));
                break;
            }
            // The inner loop ends at the full length only when no row fitted.
            if (paso == posibles.Length) break;
        }
        PonerLista(c, [.. tipos], [.. cants]);
    }

    /// <summary>So many forbidden things may be swallowed in a town of this number.</summary>
    public static int ProhibidosDe(int nivel) => nivel < 22 ? 2 : 1;

    /// <summary>Forbids something that the town asks for nowhere else.</summary>
    public static void ArmarProhibicion(ConfigPueblo c, int nivel, bool esVehiculos)
    {
        // Tries each candidate once and takes the first that clashes with nothing. If all clash,
        // the record is left untouched.
        for (int k = 0; k < PROHIBIBLES.Length; k++)
        {
            // Town 11 starts at 55 % 8 = 7, "Silo", and wraps round to "Colectivo" next.
            string tipo = PROHIBIBLES[(5 * nivel + k) % PROHIBIBLES.Length];
            // The "or" belongs to the pattern, so both names are skipped in vehicle towns and
            // neither is skipped here in others.
            if (esVehiculos && tipo is "Auto" or "Colectivo") continue;
            if (EsTipoDeCuota(c.perfil, tipo)) continue;
            if (c.listaTipos != null && Array.IndexOf(c.listaTipos, tipo) >= 0) continue;
            if (c.etapas != null && Array.Exists(c.etapas, e => e.tipoObj == tipo)) continue;
            c.prohibidoTipo = tipo;
            c.prohibidoMax = ProhibidosDe(nivel);
            return;
        }
    }
}
