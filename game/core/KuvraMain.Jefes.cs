namespace Kuvra;

// Every tenth town has a guardian over its obelisk; the last one sends them all.
public partial class KuvraMain
{
    public bool bossYaInvocado;

    public static bool EsPuebloDelBoss =>
        !Campania.modoDevastacion && (Campania.actual + 1) % 10 == 0 && Campania.Actual.objetivo == TipoObjetivo.Obelisco;

    /// <summary>The first boss storm alive, or none.</summary>
    public PamperoNegro? boss => PamperoNegro.Primario.Alive() ? PamperoNegro.Primario : null;

    void LlamarAlJefe()
    {
        if (bossYaInvocado || !EsPuebloDelBoss) return;
        bossYaInvocado = true;
        PamperoNegro.VedarObelisco();
        Run(RutinaInvocarBoss());
    }

    IEnumerator<Wait> RutinaInvocarBoss()
    {
        bool ultimo = Campania.EsElUltimo;
        yield return Wait.Seconds(ultimo ? 2f : 5f);
        if (estado != Estado.Juego || victoria || derrota || boss.Alive() || AsaltoFinal.I.Alive()) yield break;

        RebrotePueblo.Crear();
        if (ultimo)
        {
            AsaltoFinal.Iniciar(this);
            yield break;
        }
        PamperoNegro.ResetPelea();
        PamperoNegro.InvocarMini(this, Campania.actual / 10);
    }
}
