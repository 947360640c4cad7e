/*
 * Runs the welding arc and a fixed ring of sparks, reused and never created here. Soldar counts
 * down to a burst, lets EmitirChispa launch sparks while it lasts, then moves those still alive.
 * ApagarSoldadura resets the timers and hides the sparks before the garage is shown.
 */
namespace Kuvra;

/// <summary>The welder works in bursts: an arc, and sparks that bounce on the floor.</summary>
public sealed partial class TallerSkinsRig
{
    const int CHISPAS = 32;
    /// <summary>
    /// A slot comes round again after 32 / 40 = 0.8 s, the longest life in EmitirChispa; change the
    /// three together.
    /// </summary>
    const float CHISPAS_POR_SEGUNDO = 40f;                // none is taken again while it still flies

    readonly Vector3[] velChispa = new Vector3[CHISPAS];
    readonly float[] vidaChispa = new float[CHISPAS];     // seconds left
    int chispaIdx;
    float chispasDebidas;
    /// <summary>
    /// tRafaga runs from start to start, so the dark pause lasts between 0.6 and 2.4 s.
    /// </summary>
    float tRafaga = 1f, rafagaRestante;                   // seconds to the next burst, and left of this one

    void ApagarSoldadura()
    {
        tRafaga = 1f;
        rafagaRestante = 0f;
        Array.Clear(vidaChispa);
        foreach (Node chispa in chispas) chispa.LocalScale = Vector3.Zero;
    }

    void Soldar(float dt)
    {
        tRafaga -= dt;
        if (tRafaga <= 0f)
        {
            tRafaga = Rng.Range(2.2f, 3.4f);
            rafagaRestante = Rng.Range(1f, 1.6f);
        }
        if (rafagaRestante > 0f)
        {
            rafagaRestante -= dt;
            arco!.LocalScale = new(0.3f + 0.3f * Rng.Unit());
            // The fraction carries over: at 60 steps a second 0.67 is owed each step, two sparks
            // every three.
            for (chispasDebidas += CHISPAS_POR_SEGUNDO * dt; chispasDebidas >= 1f; chispasDebidas--) EmitirChispa();
        }
        else arco!.LocalScale = Vector3.Zero;

        // Runs between bursts too, so that the last sparks finish their flight.
        for (int i = 0; i < CHISPAS; i++)
        {
            if (vidaChispa[i] <= 0f) continue;
            vidaChispa[i] -= dt;
            if (vidaChispa[i] <= 0f) { chispas[i].LocalScale = Vector3.Zero; continue; }
            ref Vector3 v = ref velChispa[i];
            v.Y -= 16f * dt;
            Vector3 p = chispas[i].LocalPosition + v * dt;
            if (p.Y < 0.12f)
            {
                // Lifted back to the floor, or the next step could flip the speed again. A fall at
                // 6 m/s returns at 2.1.
                p.Y = 0.12f;
                v *= new Vector3(0.6f, -0.35f, 0.6f);
            }
            chispas[i].LocalPosition = p;
            // Full size until 0.25 s are left, then down towards a quarter.
            chispas[i].LocalScale = new(0.22f * MathF.Min(1f, 0.25f + 3f * vidaChispa[i]));
        }
    }

    void EmitirChispa()
    {
        chispaIdx = (chispaIdx + 1) % CHISPAS;
        chispas[chispaIdx].LocalPosition = puntaSoldador;
        velChispa[chispaIdx] = new(Rng.Range(-3f, 4.5f), Rng.Range(3f, 8f), Rng.Range(-3f, 1f));
        vidaChispa[chispaIdx] = Rng.Range(0.35f, 0.8f);
    }
}
