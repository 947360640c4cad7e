namespace Kuvra;

// What a storm must have eaten to reach the next level. The rule of the tables: step k asks for size k only.
public static partial class Campania
{
    /// <summary>So many of a kind, by the block radius of the town. 0 asks for none there.</summary>
    public readonly struct Cuota(string tipo, int r0, int r1, int r2, int r3, int r4)
    {
        public readonly string tipo = tipo;
        public readonly int r0 = r0, r1 = r1, r2 = r2, r3 = r3, r4 = r4;
        public int Cant(int radio) => radio switch { 0 => r0, 1 => r1, 2 => r2, 3 => r3, _ => r4 };
    }

    /// <summary>By profile, then by level.</summary>
    static readonly Cuota[][][] CUOTAS =
    [
        //       kind          by block radius 0 to 4
        [   // Clasico
            [new("Vecino",     5, 5,  6,  6,  6), new("Perrito",    1, 1, 2, 2, 2)],
            [new("Arbol",      3, 6, 12, 20, 26), new("Vaca",       0, 3, 4, 6, 7)],
            [new("Auto",       0, 2,  3,  3,  3), new("Kiosco",     1, 2, 3, 4, 5)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Rio
            [new("Vecino",     5, 5,  6,  6,  6), new("Tendedero",  1, 1, 2, 3, 3)],
            [new("Arbol",      3, 6, 11, 18, 22), new("Poste",      0, 0, 3, 4, 5)],
            [new("Auto",       0, 2,  3,  3,  3), new("Garaje",     1, 2, 3, 4, 5)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Centro
            [new("Vecino",     5, 5,  6,  6,  6), new("Cabina",     1, 1, 2, 2, 2)],
            [new("Poste",      3, 4,  5,  6,  6), new("Valla",      0, 0, 2, 3, 4)],
            [new("Auto",       0, 2,  2,  2,  2), new("Kiosco",     1, 2, 3, 3, 4)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Rural
            [new("Vecino",     5, 5,  6,  6,  6), new("Tranquera",  1, 1, 2, 3, 3), new("Oveja", 0, 0, 3, 4, 5)],
            [new("Vaca",       2, 4,  7, 10, 12), new("Chancho",    0, 0, 3, 4, 5)],
            [new("Auto",       0, 2,  3,  2,  2), new("Molino",     1, 1, 2, 2, 2)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Costa
            [new("Vecino",     5, 5,  6,  6,  6), new("Banco",      1, 2, 3, 4, 4)],
            [new("Arbol",      3, 6, 11, 18, 22), new("Bote",       0, 0, 2, 3, 4)],
            [new("Auto",       0, 2,  3,  3,  3), new("Kiosco",     1, 2, 3, 4, 5)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Industrial
            [new("Vecino",     5, 5,  6,  6,  6), new("Cajones",    1, 2, 2, 3, 3)],
            [new("Contenedor", 2, 3,  4,  5,  5), new("Valla",      0, 0, 2, 3, 3)],
            [new("Auto",       0, 2,  3,  3,  3), new("TanqueAgua", 1, 1, 2, 2, 3)],
            [new("Casa",       5, 7, 10, 13, 16)],
        ],
        [   // Loma
            [new("Vecino",     5, 5,  6,  6,  6), new("Farol",      1, 2, 3, 4, 4)],
            [new("Arbol",      3, 6, 11, 19, 24), new("Valla",      0, 0, 2, 4, 5)],
            [new("Auto",       0, 2,  3,  3,  3), new("Garaje",     1, 2, 3, 4, 5)],
            [new("Casa",       5, 7, 12, 16, 20)],
        ],
        [   // Bosque
            [new("Vecino",     5, 5,  6,  6,  6)],
            [new("Arbol",      4, 8, 16, 26, 34), new("Vaca",       0, 2, 3, 4, 5)],
            [new("Auto",       0, 2,  3,  3,  3), new("Kiosco",     0, 1, 2, 2, 3)],
            [new("Casa",       4, 6, 10, 14, 18)],
        ],
    ];

    static readonly string[]?[] tiposDeCuota = new string[CUOTAS.Length][];

    /// <summary>A profile without a ladder plays with the first one.</summary>
    public static int IdxPerfil(int p) => p >= 0 && p < CUOTAS.Length ? p : 0;

    /// <summary>The quotas of a profile, level by level. Shared: never change them.</summary>
    public static Cuota[][] EscaleraDelPueblo(int perfil) => CUOTAS[IdxPerfil(perfil)];

    public static Cuota[] CuotaDe(int perfil, int nivel) => EscaleraDelPueblo(perfil)[Calc.Clamp(nivel, 1, Tornado.NIVEL_MAX - 1) - 1];
    public static Cuota[] CuotaDe(int nivel) => CuotaDe(Actual.perfil, nivel);

    /// <summary>Every kind that a profile asks for, in order of appearance.</summary>
    public static string[] TiposCuotaDe(int perfil)
    {
        perfil = IdxPerfil(perfil);
        return tiposDeCuota[perfil] ??= [.. CUOTAS[perfil].SelectMany(escalon => escalon).Select(c => c.tipo).Distinct()];
    }

    public static bool EsTipoDeCuota(int perfil, string? tipo) => Array.IndexOf(TiposCuotaDe(perfil), tipo) >= 0;

    /// <summary>How many of a kind the whole way up takes: the town must hold as many.</summary>
    public static int CuotaTotalDe(int perfil, string tipo, int radio)
    {
        int total = 0;
        foreach (Cuota[] escalon in EscaleraDelPueblo(perfil))
            foreach (Cuota c in escalon)
                if (c.tipo == tipo) total += c.Cant(radio);
        return total;
    }

    public static int CuotaTotalDe(string tipo, int radio) => CuotaTotalDe(Actual.perfil, tipo, radio);

    /// <summary>How many of a kind the town's goal takes.</summary>
    public static int DemandaObjetivoDe(ConfigPueblo c, string tipo) => c.meta.Pide(tipo);

    /// <summary>
    /// Size of a kind, 1 to 6, for hints, icons and the HUD: 1 for a tractor and a barn too, though both are larger. What a storm
    /// can swallow is decided by the object's own size.
    /// </summary>
    public static int ClaseDe(string? tipo) => tipo is "Tractor" or "Granero" ? 1 : Especie.De(tipo)?.clase ?? 1;

    /// <summary>A new profile or kind that somebody forgot here would play wrongly in silence.</summary>
    public static void ValidarCuotas()
    {
        int perfiles = PerfilPueblo.NOMBRES.Length;
        if (CUOTAS.Length != perfiles)
            Log.Error($"[Campania] CUOTAS tiene {CUOTAS.Length} filas y el enum PerfilPueblo tiene {perfiles}: "
                + "el perfil nuevo va a jugar con la cuota de Clasico.");
        if (BOTIN_POR_PERFIL.Length != perfiles)
            Log.Error($"[Campania] BOTIN_POR_PERFIL tiene {BOTIN_POR_PERFIL.Length} filas y el enum tiene {perfiles}: "
                + "IndexOutOfRange al construir el pueblo nuevo.");
        for (int p = 0; p < CUOTAS.Length; p++)
            for (int s = 1; s <= CUOTAS[p].Length; s++)
                foreach (Cuota c in CUOTAS[p][s - 1])
                    if (ClaseDe(c.tipo) != s)
                        Log.Error($"[Campania] CUOTAS[{PerfilPueblo.NOMBRES[p]}] escalon {s} pide '{c.tipo}' que es clase {ClaseDe(c.tipo)}. "
                            + $"Tiene que ser clase {s} exacta (ver REGLA DE ORO 1).");
    }
}
