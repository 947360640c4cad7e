namespace Kuvra;

// What carries the train around the block-built town.
public static partial class GeneradorPueblo
{
    /// <summary>Sleepers, a pair of posts under every third piece of track, and four towers of stone.</summary>
    static void PilaresDeBloques(Bloques b)
    {
        const float ALTO = 4.2f, DEBAJO = 0.83f;   // of a post, and from the rails down to its top
        float P = PerimetroAnilloTren();
        int n = ArcosVia();
        for (int i = 0; i < n; i++)
        {
            var c = new Cuerda(i, n, P);
            for (int k = 0; k < 4; k++)
            {
                Vector3 centro = c.Medio + (k - 1.5f) * c.Largo / 4f * c.Adelante - new Vector3(0f, 0.2f, 0f);
                b.Caja(centro, c.Giro, new(3.6f, 0.2f, 0.34f), Alterno(k, TABLA, VIGA));   // sleeper
            }
        }
        b.Tile(Celda.Tablas);
        for (int i = 0; i < n; i += 3)
        {
            var c = new Cuerda(i, n, P);
            for (int s = -1; s <= 1; s += 2)
                b.Caja(c.Medio + 2.05f * s * c.Lateral - new Vector3(0f, DEBAJO + ALTO / 2f, 0f), c.Giro, new(0.5f, ALTO, 0.5f), VIGA);   // post
        }
        b.Tile(Celda.Sillares);
        for (int k = 0; k < 4; k++)
        {
            var c = new Cuerda((int)(n * (k + 0.5f) / 4f), n, P);
            for (int s = -1; s <= 1; s += 2)
            {
                Vector3 torre = c.Medio + 3.1f * s * c.Lateral;
                //     centre                             turn    size
                b.Caja(torre - new Vector3(0f, 1.9f, 0f), c.Giro, new(1.3f, 6.6f, 1.3f), uHormigon);                // tower
                b.Caja(torre + new Vector3(0f, 1.5f, 0f), c.Giro, new(1.6f, 0.3f, 1.6f), Tono(uHormigon, 0.85f));   // its cap
            }
        }
        b.TileOff();
    }
}
