namespace Kuvra;

/// <summary>What the storm reaches: swallowed when it fits, shaken when it is too big, pulled when it is near.</summary>
public partial class Tornado
{
    const float TICK_SUCCION = 0.12f;                              // seconds
    const float RADIO_BASE = 2.9f, RADIO_POR_NIVEL = 1.35f;        // metres
    const float RADIO_ANCESTRAL = 1.6f, RADIO_MOJADO = 0.5f;
    const float ALCANCE_TIRON = 1.9f;                              // in suction radii
    const float TIRON = 0.12f;                                     // metres per tick, times the strength below

    public float tickSuccion;                                      // seconds until it reaches out again

    public float RadioSuccion
    {
        get
        {
            float radio = (RADIO_BASE + RADIO_POR_NIVEL * nivel) * (0.7f + 0.3f * escalaActual);
            if (KuvraMain.I is not { } m) return radio;
            return radio * m.radioMult * (m.mojadoT > 0f ? RADIO_MOJADO : 1f);
        }
    }

    /// <summary>The largest size that fits into it now.</summary>
    public int ClaseMaxima => ancestral || nivel >= NIVEL_MAX ? 6 : gigante ? 5 : nivel;

    /// <summary>The town forbids this kind of thing: it counts against the player.</summary>
    public static bool EsProhibido(string? tipo) => Campania.Actual.prohibidoTipo is { } prohibido && prohibido == tipo;

    void Succionar(float dt)
    {
        tickSuccion -= dt;
        if (tickSuccion > 0f) return;
        tickSuccion = TICK_SUCCION;

        float alcance = RadioSuccion * (ancestral ? RADIO_ANCESTRAL : 1f), tiron = alcance * ALCANCE_TIRON;
        int claseMaxima = ClaseMaxima;
        Vector3 aca = Node.Position;
        var todos = Succionable.Todos;
        for (int i = todos.Count - 1; i >= 0; i--)   // backwards: entries may leave on the way
        {
            Succionable presa = todos[i];
            if (!presa.Alive() || presa.absorbido) continue;
            Vector3 alli = presa.Node.Position;
            float dist2 = Calc.FlatDistanceSquared(alli, aca);
            if (dist2 >= tiron * tiron) continue;

            bool cabe = presa.clase <= claseMaxima;
            if (dist2 < alcance * alcance)
            {
                if (EsProhibido(presa.tipo)) presa.Temblar();
                if (cabe) presa.Absorber(Node);
                else
                {
                    presa.Temblar();
                    TutorialKuvra.AvisarMuyGrande();
                }
            }
            else if (cabe && dist2 > 0.01f)
            {
                float dist = MathF.Sqrt(dist2), fuerza = (1f - dist / tiron) * (0.9f + 0.25f * nivel);
                presa.EmpujarViento((alli - aca).Flat() / dist * (-TIRON * fuerza));
            }
        }
    }
}
