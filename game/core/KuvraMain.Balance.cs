/*
 * Gathers figures while a match runs and turns them into one log line when it ends. AnotarBocado
 * books each bite under the storm's level of that moment, which Banda supplies as an index.
 * AnotarFin puts the caller's text in front of what Balance builds, keeps the result in debugFin
 * and logs it. Balance only reads the counters and resets none of them.
 */
using System.Text;

namespace Kuvra;

// One line in the log at the end of a match, for whoever balances the towns. Nothing here changes the play.
public partial class KuvraMain
{
    /// <summary>Share of its points by which a bite counts as growth, by how many sizes it is below the storm's.</summary>
    public static readonly float[] DIETA = [1f, 0.35f, 0.15f, 0.05f];

    /// <summary>The line of the last match.</summary>
    public static string debugFin = "";

    public float crecimiento, drenTotal, maxDt;
    public int sondasRecibidas;
    public float disputaAbiertaEn = -1f;

    // By the storm's level
    const int BANDAS = Tornado.NIVEL_MAX + 1;
    /// <summary>
    /// Indexed by the level itself, hence one slot more than NIVEL_MAX; the loops below leave slot
    /// 0 out.
    /// </summary>
    public readonly float[] segNivelAlcanzado = new float[BANDAS], tBanda = new float[BANDAS];
    public readonly int[] crudoBanda = new int[BANDAS], multSumBanda = new int[BANDAS], bocadosBanda = new int[BANDAS];
    public readonly int[] comboMaxBanda = new int[BANDAS], tachosBanda = new int[BANDAS];

    int Banda => Calc.Clamp(nivel, 1, Tornado.NIVEL_MAX);

    /// <summary>Before the bite lengthens the chain.</summary>
    void AnotarBocado(Succionable s)
    {
        // A storm of level 4 that eats a Vaca (size 2, 40 points) is two sizes above it and gains
        // 0.15 * 40 = 6. Prey of its own size or bigger counts in full, and three or more sizes
        // below gives 0.05.
        crecimiento += DIETA[Calc.Clamp(nivel - s.clase, 0, DIETA.Length - 1)] * s.puntos;
        crudoBanda[Banda] += s.puntos;
        multSumBanda[Banda] += multiplicador;
        bocadosBanda[Banda]++;
        // The chain does not hold this bite yet, so one is added.
        comboMaxBanda[Banda] = Math.Max(comboMaxBanda[Banda], combo + 1);
    }

    void AnotarFin(string fin)
    {
        debugFin = fin + Balance();
        Log.Info("[KUVRA] " + debugFin);
    }

    string Balance()
    {
        // A level that was never reached still has 0 here and is printed as -1.
        static float Momento(float t) => t > 0f ? t : -1f;

        ConfigPueblo pueblo = Campania.Actual;
        var b = new StringBuilder();
        b.Append($" CREC={Calc.Round(crecimiento)} extraDado={Calc.Round(tiempoExtraDado)}s radio={pueblo.radioManzanas}");
        for (int n = 2; n <= Tornado.NIVEL_MAX; n++) b.Append($" t{n}={Momento(segNivelAlcanzado[n]):F1}");
        for (int n = 1; n < Tornado.NIVEL_MAX; n++)
        {
            b.Append($" | CUOTA{n}:");
            // Kinds of which a town of this radius asks none are left out.
            foreach (Campania.Cuota c in Campania.CuotaDe(n))
                if (c.Cant(pueblo.radioManzanas) is > 0 and var pide) b.Append($" {c.tipo} {TragadosDe(c.tipo)}/{pide}");
        }
        if (rival.Alive())
        {
            b.Append($" | PAMPERO niv={rival.nivel}");
            for (int n = 2; n <= Tornado.NIVEL_MAX; n++) b.Append($" r{n}={Momento(rival.segNivel[n]):F1}");
            b.Append($" choques={rival.choques}");
        }
        b.Append($" | BOTIN={(int)botinEstadoRonda} clase={GeneradorPueblo.ClaseBotin} dispT={disputaAbiertaEn:F1}");
        b.Append($" rivalNiv={(rival.Alive() ? rival.nivel : 0)}");
        for (int n = 1; n <= Tornado.NIVEL_MAX; n++)
        {
            if (bocadosBanda[n] == 0 && tBanda[n] < 0.05f) continue;
            // Average multiplier per bite, not per point: bites at 1, 1 and 2 give 4 / 3 = 1.33.
            float mult = bocadosBanda[n] > 0 ? multSumBanda[n] / (float)bocadosBanda[n] : 0f;
            // The floor of 0.01 s keeps the rate finite when a band has bites but no time booked.
            b.Append($" | N{n} t={tBanda[n]:F1} crudo/s={crudoBanda[n] / MathF.Max(tBanda[n], 0.01f):F1}");
            b.Append($" multProm={mult:F2} comboMax={comboMaxBanda[n]} tachos={tachosBanda[n]}");
        }
        return b.ToString();
    }
}
