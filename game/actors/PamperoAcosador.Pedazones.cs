namespace Kuvra;

// A house that misses leaves food behind: whoever dodges it wins strength back.
public sealed partial class PamperoAcosador
{
    const float PEDAZON_CURA = 8f;                  // strength won by a piece of debris
    const int MAX_PEDAZONES = 8;

    readonly Succionable?[] pedazones = new Succionable?[MAX_PEDAZONES];
    readonly bool[] pedazonDelJugador = new bool[MAX_PEDAZONES];   // his storm holds it
    int pedazonIdx;
    bool ensenioEsquive;

    /// <summary>What is left of a house that did not hurt: the player can eat it and win strength back.</summary>
    /// <param name="dio">It hit a storm that did not feel it.</param>
    public void SoltarPedazon(KuvraMain m, Vector3 pos, bool dio)
    {
        int clase = m.nivel switch { <= 2 => 2, 3 => 3, _ => 4 };
        Succionable pedazon = Pedazon.Crear(GeneradorPueblo.EnElPueblo(pos, 4f), lado: 1.2f + 0.3f * clase, clase, puntos: 25 * clase);
        if (pedazonDelJugador[pedazonIdx]) Curar(m);   // it will not be watched to its end
        pedazones[pedazonIdx] = pedazon;
        pedazonDelJugador[pedazonIdx] = false;
        pedazonIdx = (pedazonIdx + 1) % MAX_PEDAZONES;
        if (ensenioEsquive || dio || m.CasazoEnGracia) return;   // whoever was just hit has dodged nothing
        ensenioEsquive = true;
        m.Anunciar(Idioma.T("bosses.acosador.esquivaste"), 2.5f, prioritario: true);
    }

    static void Curar(KuvraMain m)
    {
        m.Fortalecer(PEDAZON_CURA);
        AudioKuvra.Ding(0.6f, 1.3f);
    }

    void VigilarPedazones(KuvraMain m)
    {
        for (int i = 0; i < MAX_PEDAZONES; i++)
        {
            if (pedazones[i].Alive())
            {
                if (pedazones[i]!.absorbido && m.tornado.Alive() && pedazones[i]!.tornado == m.tornado.Node) pedazonDelJugador[i] = true;
                continue;
            }
            pedazones[i] = null;
            if (!pedazonDelJugador[i]) continue;
            pedazonDelJugador[i] = false;
            Curar(m);
            m.Anunciar(Idioma.T("bosses.acosador.escombro"), 1.5f);
        }
    }
}
