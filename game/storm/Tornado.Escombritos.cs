/*
 * Moves cubes of dirt up the funnel in spirals, the state of each piece held at one index across
 * parallel arrays. TreparEscombritos builds them when first run with a living body, then advances
 * them by the time step and sends those past the top back to the foot.
 */
namespace Kuvra;

/// <summary>Small debris that climbs the funnel.</summary>
public partial class Tornado
{
    const int ESCOMBRITOS = 26;
    const float ALTURA_SUELTA = 12.5f;                    // here a piece lets go and starts again at the foot

    static readonly Color[] TIERRAS =
    [
        new(0.45f, 0.32f, 0.22f), new(0.56f, 0.42f, 0.30f), new(0.35f, 0.26f, 0.18f), new(0.63f, 0.51f, 0.38f), new(0.50f, 0.36f, 0.24f),
    ];

    public Node[]? escombritos;
    public float[] escFase = [], escAltura = [], escVelGiro = [], escVelSube = [], escTam = [];

    public void ConstruirEscombritos()
    {
        escombritos = new Node[ESCOMBRITOS];
        escFase = new float[ESCOMBRITOS];
        escAltura = new float[ESCOMBRITOS];
        escVelGiro = new float[ESCOMBRITOS];
        escVelSube = new float[ESCOMBRITOS];
        escTam = new float[ESCOMBRITOS];
        // Remainders by 5, 4 and 3 repeat together only after 60, so no two of the 26 share size,
        // turn and climb.
        for (int i = 0; i < ESCOMBRITOS; i++)
        {
            escTam[i] = 0.13f + 0.045f * (i % 5);
            escombritos[i] = Fabrica.CuboEdifSinSombra("Escombrito" + i, visual!, Fabrica.Lit(TIERRAS[i % 5]), default, default, new(escTam[i]));
            escFase[i] = i * ANGULO_AUREO;
            escAltura[i] = 0.3f + 11.5f * i / ESCOMBRITOS;
            escVelGiro[i] = 2.6f + 0.7f * (i % 4);
            escVelSube[i] = 1.1f + 0.55f * (i % 3);
        }
    }

    void TreparEscombritos(float dt)
    {
        if (!visual.Alive()) return;
        if (escombritos == null) ConstruirEscombritos();
        if (dt <= 0f) return;
        float animo = 0.8f + 0.25f * nivel, e = MathF.Max(escalaActual, 0.05f);
        for (int i = 0; i < ESCOMBRITOS; i++)
        {
            Node pieza = escombritos![i];
            if (!pieza.Alive()) continue;
            escFase[i] += dt * escVelGiro[i] * animo;
            escAltura[i] += dt * animo * escVelSube[i];
            if (escAltura[i] > ALTURA_SUELTA)
            {
                escAltura[i] = 0.25f + 0.12f * (i % 5);
                // The clock term shifts the angle at which a piece starts again from one climb to
                // the next.
                escFase[i] = 0.31f * Clock.Now + i * ANGULO_AUREO;
            }
            // Dividing by e turns world metres into body units. At scale 1 and storm height 0, a
            // piece at 3 circles at 0.55 + 0.82 * 3 + 0.35 = 3.36.
            float r = RadioEmbudoA(Node.Position.Y + escalaActual * escAltura[i]) / e + 0.35f;
            float c = Calc.Cos(escFase[i]), s = Calc.Sin(escFase[i]);
            pieza.LocalPosition = new(r * c, escAltura[i], r * s);
            // Reads the position just set; escTam stays untouched, so a hidden piece regains its
            // full size.
            pieza.LocalScale = new(escTam[i] * FueraDeLaCara(c, s, pieza.LocalPosition));   // dirt on its eyes would look like a second pair
            pieza.LocalRotation = Turn.Euler(57f * escFase[i], 91f * escFase[i], 40f * escAltura[i]);
        }
    }
}
