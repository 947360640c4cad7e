namespace Kuvra;

// Whether a match has met the goal of its town, and how many stars that is worth.
public static partial class Campania
{
    const float SOBRA_2 = 0.2f, SOBRA_3 = 0.35f;   // share of the town's time left at the goal, for two and for three stars
    const float OBELISCO_A_TIEMPO = 0.8f;          // share of that time within which the obelisk gives two
    const int OBELISCO_GOLPES = 6;                 // fewer hits than these make them three

    public static bool ObjetivoCumplido(KuvraMain m)
    {
        if (modoDevastacion) return false;
        ConfigPueblo c = Actual;
        return c.objetivo switch
        {
            TipoObjetivo.Puntos => m.puntos >= c.objetivoValor,
            TipoObjetivo.Vehiculos => m.vehiculosTragados >= c.objetivoValor,
            TipoObjetivo.Sobrevivir => !m.derrota && m.estado == KuvraMain.Estado.Final,
            TipoObjetivo.GanarPampero => m.puntos >= c.objetivoValor && !m.derrota && m.LeGanoAlPampero,
            TipoObjetivo.Obelisco => m.seLlevoElObelisco && !m.derrota,
            TipoObjetivo.Lista => ListaCompleta(c, m),
            TipoObjetivo.Etapas => c.etapas != null && m.etapaActual >= c.etapas.Length,
            _ => false,
        };
    }

    static bool ListaCompleta(ConfigPueblo c, KuvraMain m)
    {
        if (c.listaTipos == null || c.listaCants == null) return false;
        for (int k = 0; k < c.listaTipos.Length; k++)
            if (m.TragadosDe(c.listaTipos[k]) < c.listaCants[k]) return false;
        return true;
    }

    public static int EvaluarEstrellas(KuvraMain m)
    {
        if (modoDevastacion || !m.objetivoCumplido) return 0;
        ConfigPueblo c = Actual;
        switch (c.objetivo)
        {
            case TipoObjetivo.Sobrevivir:
                return m.puntos >= c.e3Puntos ? 3 : m.puntos >= c.e2Puntos ? 2 : 1;
            case TipoObjetivo.Obelisco:
                bool aTiempo = m.tiempoDelObelisco > 0f && m.tiempoDelObelisco <= OBELISCO_A_TIEMPO * c.tiempo;
                return !aTiempo ? 1 : m.sondasTotales < OBELISCO_GOLPES ? 3 : 2;
            default:
                return m.fraccionTiempoAlObjetivo >= SOBRA_3 ? 3 : m.fraccionTiempoAlObjetivo >= SOBRA_2 ? 2 : 1;
        }
    }
}
