namespace Kuvra;

// Whoever keeps losing a town gets an easier one.
public partial class KuvraMain
{
    const float DIF_BASE = 1.18f, DIF_PIEDAD_3 = 0.86f, DIF_PIEDAD_5 = 0.76f;   // plain, after 3 and after 5 defeats in a row
    const string PREF_DERROTAS_IDX = "kuvra_derrotas_idx", PREF_DERROTAS_SEG = "kuvra_derrotas_seg";

    // Written without a save of their own: the next one takes them along, at the latest when the program ends.
    public static int derrotasPuebloIdx { get => Prefs.GetInt(PREF_DERROTAS_IDX, -1); set => Prefs.Set(PREF_DERROTAS_IDX, value); }
    public static int derrotasSeguidas { get => Prefs.GetInt(PREF_DERROTAS_SEG); set => Prefs.Set(PREF_DERROTAS_SEG, value); }

    public static int DerrotasSeguidasAca => !Campania.modoDevastacion && derrotasPuebloIdx == Campania.actual ? derrotasSeguidas : 0;

    /// <summary>Above 1 the town is harder.</summary>
    public static float Dificultad => Campania.modoDevastacion ? 1f : DerrotasSeguidasAca switch
    {
        >= 5 => DIF_BASE * DIF_PIEDAD_5,
        >= 3 => DIF_BASE * DIF_PIEDAD_3,
        _ => DIF_BASE,
    };

    public static float FactorTiempo => 1f / ((Dificultad - 1f) * 0.55f + 1f);

    /// <summary>From the third defeat in a row on, each lets one more forbidden thing pass.</summary>
    static int ProhibidosDeMas => Math.Max(0, DerrotasSeguidasAca - 2);

    /// <summary>0 in the first towns, 1 from town 55 on.</summary>
    static float Avance => Calc.Clamp01((Campania.modoDevastacion ? 20 : Campania.actual - 4) / 50f);

    /// <summary>Scales the time between two shots of a storm chaser.</summary>
    public static float FactorCamioneta() => (1f - 0.45f * Avance) / Dificultad;

    /// <summary>Metres from which a storm chaser sees the storm.</summary>
    public static float RangoCamioneta() => (34f + 8f * Avance) * ((Dificultad - 1f) * 0.5f + 1f);

    public float DanioSondaActual =>
        (Campania.modoDevastacion ? MathF.Min(6f + 0.55f * oleada, 15f) : Campania.Actual.sondaDanio) * Dificultad;

    public static void AnotarDerrota()
    {
        if (Campania.modoDevastacion) return;
        int seguidas = DerrotasSeguidasAca;
        derrotasPuebloIdx = Campania.actual;
        derrotasSeguidas = seguidas + 1;
    }
}
