/*
 * Builds two kinds of balloon: a small one as nodes in the scene with a behaviour attached, and a
 * big one as a single mesh for the caller to place. Three writers fill the big one's Bloques:
 * ArmarEnvoltura stacks the shell, ArmarSogas runs four ropes along it, and a table of rows adds
 * burner and basket. They share one origin, with the basket just above y 0 and the lowest layer of
 * the shell at 2.2, so a height changed in one has to be followed in the others.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Toy balloon on a thread, and the hot-air balloon.
public static partial class GeneradorPueblo
{
    static readonly Color[] GLOBOS =
        [new(1f, 0.3f, 0.3f), new(1f, 0.75f, 0.2f), new(0.4f, 0.7f, 1f), new(0.6f, 0.95f, 0.4f), new(0.95f, 0.5f, 0.9f)];

    public static void Globo(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Globo", padre, pos);
        // The thread is centred at half its length and so runs from 0 to 2.2, while the ball is
        // centred at 2.5; lengthening the one means lifting the other.
        raiz.Bloque("Hilo", Fabrica.Lit(new(0.85f, 0.85f, 0.85f)), 0, 1.1, 0, 0.03, 2.2, 0.03, sombra: true);
        Material color = Fabrica.Lit(GLOBOS[Rng.Range(0, GLOBOS.Length)]);
        Fabrica.Bola("Bomba", raiz, color, true, 8, 5, new(0f, 2.5f, 0f), Vector3.Zero, new(0.75f, 0.9f, 0.75f));
        raiz.Add<GloboNPC>();
        raiz.Tragable("Globo");
    }

    // ── hot-air balloon ─────────────────────────────────────────────────────
    /// <summary>Radius of each layer of the envelope, from the mouth up.</summary>
    static readonly float[] CAPAS_GLOBO = [0.85f, 1.45f, 1.95f, 2.4f, 2.7f, 2.9f, 2.95f, 2.9f, 2.7f, 2.3f, 1.8f, 1.1f];

    /// <summary>Every second gore; those between them are cream.</summary>
    static readonly Color[] GAJOS_GLOBO = [new(1f, 0.66f, 0.72f), new(0.55f, 0.8f, 1f), new(0.58f, 0.9f, 0.64f), new(0.78f, 0.64f, 1f)];
    static readonly Color CREMA_GLOBO = new(1f, 0.95f, 0.8f), SOGA_GLOBO = new(0.8f, 0.7f, 0.52f), ACERO_GLOBO = new(0.55f, 0.57f, 0.6f);

    public static Mesh MallaGloboAero() => MallaBloques("globo_aero_pastel_v3", b =>
    {
        ArmarEnvoltura(b);
        ArmarSogas(b);
        // A Sup row holds for the rows after it, so the basket has to stay between Tablas and
        // Lisa. Par hands out both signs, and one Par inside another gives the four corners.
        b.Poner(
        [
            //                   Cubo: x         y      z         width     height depth
            //                 Prisma: x         y      z         height    radius top
            //                   Palo: x         y      z         to x      to y   to z      thickness
                           Prisma(8, V(0,        1.52,  0),       0.12,     1.1,   1.1,      SOGA_GLOBO, fase: 0),        // burner ring
            .. Par(e => Par(f => [Palo(0.62 * f, 1.08,  0.62 * e, 0.28 * f, 1.62,  0.28 * e, 0.07, ACERO_GLOBO)])),       // struts
                                  Cubo(0,        1.66,  0,        0.72,     0.09,  0.72,     ACERO_GLOBO),                // plate
                                  Cubo(0,        1.82,  0,        0.3,      0.24,  0.3,      Rgb(0.35, 0.36, 0.4)),       // burner
            Sup(Celda.Tablas),    Cubo(0,        0.62,  0,        1.3,      0.85,  1.3,      Rgb(0.72, 0.54, 0.34)),      // basket
            Sup(Celda.Lisa),      Cubo(0,        1.06,  0,        1.42,     0.13,  1.42,     Rgb(0.83, 0.66, 0.42)),      // its rim
            .. Par(e => Par(f => [Cubo(0.66 * f, 0.62,  0.66 * e, 0.15,     0.98,  0.15,     Rgb(0.83, 0.66, 0.42))])),   // corner posts
            .. Cuatro(_ =>
            [
                                  Cubo(0,        0.46,  0.76,     0.26,     0.36,  0.26,     Rgb(0.86, 0.77, 0.58)),      // sandbag
                                  Cubo(0,        0.7,   0.76,     0.14,     0.12,  0.14,     Rgb(0.86, 0.77, 0.58)),      // its tie
                                  Cubo(0,        0.94,  0.7,      0.05,     0.36,  0.05,     SOGA_GLOBO),                 // its hanger
            ]),
                                  Cubo(0.3,      1.1,  -0.25,     0.2,      0.34,  0.2,      ACERO_GLOBO),                // gas bottle
                                  Cubo(0.3,      1.2,  -0.14,     0.06,     0.06,  0.03,     Rgb(0.35, 0.85, 0.35)),      // green lamp
                                  Cubo(0.3,      1.1,  -0.14,     0.06,     0.06,  0.03,     Rgb(0.9, 0.3, 0.25)),        // red lamp
        ]);
    });

    /// <summary>A shell of cubes in eight gores, open at the mouth.</summary>
    static void ArmarEnvoltura(Bloques b)
    {
        // The grid reaches 6 * 0.55 = 3.3 from the axis, enough for the widest layer of 2.95; a
        // radius above that would come out cut off square. GRUESO is 0.6875, more than one cell,
        // so the wall has no gap along the x and z axes.
        const float CELDA = 0.55f, GRUESO = 1.25f * CELDA, LADO = 0.561f;   // neighbours overlap a little
        for (int i = 0; i < CAPAS_GLOBO.Length; i++)
            for (int j = -6; j <= 6; j++)
                for (int k = -6; k <= 6; k++)
                {
                    float x = CELDA * j, z = CELDA * k, radio = MathF.Sqrt(x * x + z * z);
                    // Drops the cells further than GRUESO inside the rim. In the lowest layer,
                    // radius 0.85, the hollow ends at 0.1625, so just the middle cell goes and the
                    // eight round it form the mouth.
                    bool hueco = i < CAPAS_GLOBO.Length - 1 && radio <= CAPAS_GLOBO[i] - GRUESO;   // the top layer is solid
                    if (radio > CAPAS_GLOBO[i] || hueco) continue;
                    // Atan2 gives minus half to half a turn, and adding 1 keeps the number
                    // positive, so % 8 lands in 0 to 7. At x 1.1, z 0.55 it is 8.59, which floors
                    // to 8 and gives gore 0, a coloured one; at z -0.55 it is 7.41 and gives gore
                    // 7, cream. Even gores halve to 0 to 3, one for each entry of GAJOS_GLOBO.
                    int gajo = Calc.Floor((MathF.Atan2(z, x) / Calc.TAU + 1f) * 8f) % 8;
                    b.Caja(new(x, 2.2f + CELDA * i, z), new(LADO), (gajo & 1) == 1 ? CREMA_GLOBO : GAJOS_GLOBO[gajo / 2]);
                }
        b.Caja(new(0f, 2.32f + CELDA * CAPAS_GLOBO.Length, 0f), new(0.8f, 0.32f, 0.8f), CREMA_GLOBO);
    }

    /// <summary>
    /// Each rope follows the five points of curva as four straight boxes, from radius 1.05 near the
    /// burner ring out to 3.1, just outside the widest layer. A bar then joins the ring to a corner
    /// of the basket.
    /// </summary>
    static void ArmarSogas(Bloques b)
    {
        ReadOnlySpan<(float radio, float y)> curva = [(1.05f, 1.62f), (1.15f, 2.5f), (2.3f, 3.5f), (2.85f, 4.5f), (3.1f, 5.6f)];
        for (int i = 0; i < 4; i++)
        {
            float a = (45f + 90f * i) * Calc.RAD;
            Vector3 d = new(Calc.Cos(a), 0f, Calc.Sin(a));
            for (int t = 0; t + 1 < curva.Length; t++)
            {
                Vector3 desde = d * curva[t].radio + new Vector3(0f, curva[t].y, 0f);
                Vector3 hasta = d * curva[t + 1].radio + new Vector3(0f, curva[t + 1].y, 0f);
                // UpTo lays the box's own height along the piece, so the length goes in as y. The
                // extra 0.05 closes the bends: the first piece is 0.886 long and its box 0.936.
                b.Caja((desde + hasta) / 2f, Turn.UpTo(hasta - desde), new(0.1f, Vector3.Distance(desde, hasta) + 0.05f, 0.1f), SOGA_GLOBO);
            }
            // The ropes stand at 45, 135, 225 and 315 degrees, where neither part of d is 0, so
            // Sign finds a corner. A rope on an axis would get a 0 and end at the middle of a
            // side.
            Vector3 esquinaCanasto = new(0.62f * MathF.Sign(d.X), 1.05f, 0.62f * MathF.Sign(d.Z));
            b.Barra(d + new Vector3(0f, 1.58f, 0f), esquinaCanasto, 0.08f, SOGA_GLOBO);
        }
    }
}
