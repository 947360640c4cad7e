using System.Runtime.CompilerServices;

namespace Kuvra;

/// <summary>
/// What the ground, roads and boards look like: small pictures that repeat without a seam, painted in code under the asset
/// paths at which the factory looks for them. They are multiplied with the colour of their material, so what comes in many
/// colours (boards, paving) is painted nearly white. Glowing kiosk panes look better than painted ones: there is none here.
/// </summary>
static class Superficies
{
    const int LADO = 256;

    static readonly (string nombre, Action<Mosaico> pintar)[] TODAS =
    [
        ("pasto", Pasto), ("tierra", Tierra), ("tierra_camino", Camino), ("asfalto", Asfalto), ("vereda", Vereda), ("adoquin", Adoquin),
        ("madera", Madera), ("hojas", Hojarasca), ("trigo", Trigo), ("siembra", Siembra),
        ("corteza", Corteza), ("hojas_copa", Copa), ("agujas", Agujas), ("chapa", Chapa),
    ];

    [ModuleInitializer]
    internal static void Registrar()
    {
        // In the last of the folders that the factory looks through, so that a file in any of them comes first.
        Assets.Register("Texturas/agua", Olas);
        foreach (var (nombre, pintar) in TODAS)
        {
            var pintada = new Lazy<Texture>(() =>
            {
                var mosaico = new Mosaico(LADO);
                pintar(mosaico);
                return mosaico.Textura(nombre);
            });
            Assets.Register("Texturas/" + nombre, () => pintada.Value);
            if (nombre == "pasto") Assets.Register("Texturas/cesped", () => pintada.Value);   // one picture serves both
        }
    }

    // ── ground ──────────────────────────────────────────────────────────────
    /// <summary>6 m: four mown stripes, soft patches, blades.</summary>
    static void Pasto(Mosaico m)
    {
        m.Llenar(new(0.645f, 0.84f, 0.82f));
        m.Cada((x, y) => 1f + 0.025f * Mosaico.Escalon(MathF.Sin(y * 2f * Calc.TAU) * 6f));
        m.Manchas(celdas: 14, fuerza: 0.05f, semilla: 11);
        m.Manchas(celdas: 37, fuerza: 0.05f, semilla: 12);
        m.Trazos(cuantos: 900, largo: 0.022f, ancho: 0.004f, grados: 90f, abre: 25f, fuerza: 0.10f, semilla: 13);
    }

    /// <summary>6 m of warm earth with pebbles.</summary>
    static void Tierra(Mosaico m)
    {
        m.Llenar(new(0.78f, 0.69f, 0.60f));
        m.Manchas(celdas: 4, fuerza: 0.14f, semilla: 21);
        m.Manchas(celdas: 13, fuerza: 0.10f, semilla: 22);
        m.Piedras(cuantas: 70, desde: 0.006f, hasta: 0.016f, fuerza: 0.14f, semilla: 23);
    }

    /// <summary>The same, trodden down.</summary>
    static void Camino(Mosaico m)
    {
        m.Llenar(new(0.80f, 0.74f, 0.68f));
        m.Manchas(celdas: 4, fuerza: 0.06f, semilla: 26);
        m.Manchas(celdas: 11, fuerza: 0.06f, semilla: 27);
        m.Piedras(cuantas: 45, desde: 0.006f, hasta: 0.014f, fuerza: 0.12f, semilla: 28);
    }

    /// <summary>10 m: worn patches and a little grit.</summary>
    static void Asfalto(Mosaico m)
    {
        m.Llenar(new(0.97f, 0.96f, 0.98f));
        m.Manchas(celdas: 4, fuerza: 0.06f, semilla: 31);
        m.Manchas(celdas: 11, fuerza: 0.06f, semilla: 32);
        m.Manchas(celdas: 60, fuerza: 0.07f, semilla: 33);
    }

    /// <summary>3 m: slabs of one metre.</summary>
    static void Vereda(Mosaico m)
    {
        m.Llenar(new(0.99f, 0.98f, 0.96f));
        m.Losas(columnas: 3, filas: 3, corridas: false, junta: 0.022f, oscura: 0.20f, tono: 0.07f, semilla: 41);
        m.Manchas(celdas: 12, fuerza: 0.05f, semilla: 42);
    }

    /// <summary>2.5 m of setts in running bond.</summary>
    static void Adoquin(Mosaico m)
    {
        m.Llenar(new(0.97f, 0.94f, 0.92f));
        m.Losas(columnas: 6, filas: 10, corridas: true, junta: 0.09f, oscura: 0.26f, tono: 0.16f, semilla: 51);
        m.Manchas(celdas: 9, fuerza: 0.05f, semilla: 52);
    }

    static void Hojarasca(Mosaico m)
    {
        m.Llenar(new(0.86f, 0.88f, 0.92f));
        m.Manchas(celdas: 5, fuerza: 0.16f, semilla: 61);
        m.Trazos(cuantos: 420, largo: 0.022f, ancho: 0.010f, grados: 0f, abre: 180f, fuerza: 0.20f, semilla: 62);
    }

    // ── fields ──────────────────────────────────────────────────────────────
    /// <summary>8 m of ripe wheat in rows.</summary>
    static void Trigo(Mosaico m)
    {
        m.Llenar(new(0.97f, 0.82f, 0.47f));
        m.Cada((x, y) => 1f - 0.16f * MathF.Pow(0.5f + 0.5f * MathF.Cos(x * 16f * Calc.TAU), 3f));
        m.Manchas(celdas: 6, fuerza: 0.10f, semilla: 71);
        m.Trazos(cuantos: 1300, largo: 0.026f, ancho: 0.004f, grados: 90f, abre: 18f, fuerza: 0.17f, semilla: 72);
    }

    /// <summary>8 m of furrows with young green on top.</summary>
    static void Siembra(Mosaico m)
    {
        m.Llenar(new(0.60f, 0.50f, 0.42f));
        m.Cada((x, y) => 1f + 0.16f * MathF.Sin(x * 10f * Calc.TAU));
        m.Manchas(celdas: 9, fuerza: 0.10f, semilla: 81);
        m.Matas(filas: 10, porFila: 26, radio: 0.018f, new(0.42f, 0.70f, 0.38f), semilla: 82);
    }

    // ── wood, leaves, metal ─────────────────────────────────────────────────
    static void Madera(Mosaico m)
    {
        m.Llenar(new(0.99f, 0.97f, 0.94f));
        m.Losas(columnas: 1, filas: 5, corridas: false, junta: 0.05f, oscura: 0.34f, tono: 0.12f, semilla: 91);
        m.Vetas(ancho: 3, alto: 42, fuerza: 0.12f, semilla: 92);
    }

    static void Corteza(Mosaico m)
    {
        m.Llenar(new(0.62f, 0.46f, 0.34f));
        m.Vetas(ancho: 26, alto: 4, fuerza: 0.34f, semilla: 101);
        m.Vetas(ancho: 60, alto: 9, fuerza: 0.14f, semilla: 102);
    }

    static void Copa(Mosaico m)
    {
        m.Llenar(new(0.94f, 0.95f, 0.88f));
        m.Manchas(celdas: 6, fuerza: 0.16f, semilla: 111);
        m.Trazos(cuantos: 520, largo: 0.03f, ancho: 0.013f, grados: 0f, abre: 180f, fuerza: 0.15f, semilla: 112);
    }

    static void Agujas(Mosaico m)
    {
        m.Llenar(new(0.55f, 0.74f, 0.50f));
        m.Manchas(celdas: 6, fuerza: 0.14f, semilla: 121);
        m.Trazos(cuantos: 900, largo: 0.04f, ancho: 0.005f, grados: 90f, abre: 30f, fuerza: 0.20f, semilla: 122);
    }

    static void Chapa(Mosaico m)
    {
        m.Llenar(new(0.97f, 0.98f, 1f));
        m.Cada((x, y) => 1f - 0.22f * (0.5f + 0.5f * MathF.Cos(x * 12f * Calc.TAU)));
        m.Manchas(celdas: 5, fuerza: 0.05f, semilla: 131);
    }

    // ── water ───────────────────────────────────────────────────────────────
    /// <summary>3.2 m of glints that lie over water: white, and clear between the crests.</summary>
    static Texture Olas()
    {
        const int CRESTAS = 4;
        var tex = new Texture("agua", LADO, LADO);
        for (int j = 0; j < LADO; j++)
            for (int i = 0; i < LADO; i++)
            {
                // Whole numbers of waves only, so that the edges join.
                float x = Calc.TAU * i / LADO, y = Calc.TAU * j / LADO;
                float cresta = MathF.Sin(CRESTAS * y + 1.1f * MathF.Sin(2f * x + y) + 0.5f * MathF.Sin(3f * x - 2f * y));
                float tramo = MathF.Sin(2f * x + 3f * y) + 0.6f * MathF.Sin(3f * x - 5f * y);   // a crest shines only here and there
                tex.Set(i, j, Color.White.WithAlpha((cresta - 0.8f) * 8f * Calc.Clamp01(tramo)));
            }
        return tex;
    }
}
