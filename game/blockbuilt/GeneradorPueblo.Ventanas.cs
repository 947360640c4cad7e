/*
 * Dresses a plain box, ax wide and az deep and centred on its node, with glass on four walls and
 * something on the roof. Ventanas lays out each wall in flat coordinates and lets its local Poner
 * turn the result to the right side; Remate adds the slab and one kind of top. Neither reads what
 * the other made, but both can move the caller's die, so the order of the calls affects the
 * outcome.
 */
namespace Kuvra;

// Windows and a roof for a plain box, as objects of their own.
public static partial class GeneradorPueblo
{
    const int EN_TIRAS = 1, EN_CINTAS = 2, CON_BALCONES = 3;   // patterns; any other: single windows
    const int REMATE_LISO = 0, REMATE_TANQUE = 1, REMATE_ANTENA = 2, REMATE_CARTEL = 3, REMATE_MAQUINAS = 4;   // any other: parapet and planter

    /// <param name="y0">Foot of the band with windows, y1 its top.</param>
    /// <param name="lleno">Chance of a single window to be there.</param>
    public static void Ventanas(Node ed, ref Dado d, int patron, float y0, float y1, float ax, float az, Material matVent, float lleno)
    {
        // A band lower than 3 gets no windows, and the die is left untouched.
        if (y1 - y0 < 3f) return;
        float medio = (y0 + y1) / 2f, tira = 0.86f * (y1 - y0);
        int filas = Pisos(y1 - y0, minimo: 1);
        Material balcon = Fabrica.Lit(new(0.8f, 0.79f, 0.76f));
        for (int lado = 0; lado < 4; lado++)
        {
            bool costado = (lado & 1) != 0;
            // With ax = 10 and az = 6, even sides are 10 wide and lie 3.03 from the centre, odd
            // ones 6 wide and 5.03 away. The 0.03 keeps the glass clear of the wall.
            float pared = costado ? az : ax, cara = (costado ? ax : az) / 2f + 0.03f;
            switch (patron)
            {
                case EN_TIRAS:
                    int tiras = costado ? 3 : 2;
                    // Strips spread evenly about the middle: two on a wall of 10 stand 10 / 2.6 =
                    // 3.85 apart, at -1.92 and 1.92, each 1.6 wide.
                    for (int i = 0; i < tiras; i++) Cristal(pared / (tiras + 0.6f) * (i - (tiras - 1) / 2f), medio, ancho: 0.16f * pared, alto: tira);
                    break;
                case EN_CINTAS:
                    for (int j = 0; j < filas; j++) Cristal(u: 0f, y0 + 1.6f + ALTO_PISO * j, ancho: 0.78f * pared, alto: 0.85f);
                    break;
                default:
                    for (int columna = -1; columna <= 1; columna++)
                        for (int j = 0; j < filas; j++)
                        {
                            // A window left out takes its balcony with it, and the roll for that
                            // balcony is not made either.
                            if (!d.Chance(lleno)) continue;
                            float u = 0.28f * pared * columna;
                            Cristal(u, y0 + 1.6f + ALTO_PISO * j, ancho: 0.2f * pared, alto: 1f);
                            // The tests before the roll matter: the die is asked only on side 0 of
                            // the balcony pattern, so other patterns keep their sequence. The
                            // slab's top, 1.05 + 0.06, just covers the window's foot at 1.1.
                            if (patron == CON_BALCONES && lado == 0 && d.Chance(0.55f))
                                Poner("Balcon", balcon, u, y0 + 1.05f + ALTO_PISO * j, fuera: 0.22f, new(0.3f * pared, 0.12f, 0.44f));
                        }
                    break;
            }

            void Cristal(float u, float y, float ancho, float alto) => Poner("Ventana", matVent, u, y, fuera: 0f, new(ancho, alto, 0.06f));

            void Poner(string nombre, Material mat, float u, float y, float fuera, Vector3 tam)
            {
                // Position and piece take the same yaw, a quarter turn per side, so the thin axis
                // of the glass keeps facing outwards.
                Vector3 centro = Turn.Yaw(90f * lado).Apply(new Vector3(u, y, cara + fuera));
                Fabrica.PrimSinSombra(Shape.Cube, nombre, ed, mat, centro, new(0f, 90f * lado, 0f), tam);
            }
        }
    }

    /// <summary>A roof slab, and on it what its kind asks for.</summary>
    public static void Remate(Node ed, ref Dado d, int tipo, float alto, float ax, float az)
    {
        Material gris = Fabrica.Lit(new(0.55f, 0.55f, 0.6f));
        // The slab fills alto to alto + 0.5 and overhangs by 0.15. Pieces that stand on it count
        // from its top: the antenna's foot is 1.9 - 1.4 = 0.5, the machine room's 1.3 - 0.8 = 0.5.
        Fabrica.CuboEdif("Terraza", ed, new(0f, alto + 0.25f, 0f), new(ax + 0.3f, 0.5f, az + 0.3f), gris);
        switch (tipo)
        {
            case REMATE_LISO: break;
            case REMATE_TANQUE:
                Material chapa = Fabrica.LitIA("chapa", new(0.8f, 0.82f, 0.85f), 2f, 1f);
                Vector3 lugar = new(0.22f * ax, alto + 1.1f, 0.22f * az);
                Fabrica.Prisma("TanqueTerraza", ed, chapa, lados: 8, sombra: true, lugar, Vector3.Zero, new(1.2f, 0.6f, 1.2f));
                break;
            case REMATE_ANTENA:
                ed.Bloque("Antena", Fabrica.Lit(new(0.3f, 0.3f, 0.35f)), -0.2f * ax, alto + 1.9f, -0.2f * az, 0.1, 2.8, 0.1);
                break;
            case REMATE_CARTEL:
                // Only the sign uses the die, here and for its turn, so the other kinds leave the
                // caller's sequence as it was.
                Color luz = paletaRemeras[d.E(0, paletaRemeras.Length)];
                ed.Bloque("CartelAlto", Fabrica.Emisivo(luz, luz, 1.6f), 0, alto + 1.5f, 0, 0.85f * ax, 1.5, 0.16, gy: 90 * d.E(0, 2));
                break;
            case REMATE_MAQUINAS:
                Fabrica.CuboEdif("SalaMaquinas", ed, new(0.16f * ax, alto + 1.3f, 0.16f * az), new(0.42f * ax, 1.6f, 0.42f * az), gris);
                break;
            default:
                Material borde = Fabrica.Lit(new(0.6f, 0.6f, 0.65f));
                // Both pairs of walls run 0.3 past the box, so they cross at the corners and leave
                // no notch.
                for (int i = 1; i >= -1; i -= 2) ed.Bloque("Parapeto", borde, i * ax / 2f, alto + 0.75f, 0, 0.18, 0.5, az + 0.3f);
                for (int i = 1; i >= -1; i -= 2) ed.Bloque("Parapeto", borde, 0, alto + 0.75f, i * az / 2f, ax + 0.3f, 0.5, 0.18);
                ed.Bloque("MacetaTerraza", Fabrica.Lit(new(0.42f, 0.62f, 0.36f)), 0.28f * ax, alto + 0.85f, 0.28f * az, 0.5, 0.7, 0.5);
                break;
        }
    }
}
