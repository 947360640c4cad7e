namespace Kuvra;

// Windows and a roof for a plain box, as objects of their own.
public static partial class GeneradorPueblo
{
    const int EN_TIRAS = 1, EN_CINTAS = 2, CON_BALCONES = 3;   // patterns; any other: single windows

    /// <param name="y0">Foot of the band with windows, y1 its top.</param>
    /// <param name="lleno">Chance of a single window to be there.</param>
    public static void Ventanas(Node ed, ref Dado d, int patron, float y0, float y1, float ax, float az, Material matVent, float lleno)
    {
        if (y1 - y0 < 3f) return;
        float medio = (y0 + y1) / 2f, tira = 0.86f * (y1 - y0);
        int filas = Math.Max(1, Calc.Floor((y1 - y0) / ALTO_PISO));
        Material balcon = Fabrica.Lit(new(0.8f, 0.79f, 0.76f));
        for (int a = 0; a < 4; a++)
        {
            float w = (a & 1) == 0 ? ax : az, cara = ((a & 1) == 0 ? az : ax) / 2f + 0.03f;
            switch (patron)
            {
                case EN_TIRAS:
                    int s = (a & 1) + 2;
                    for (int i = 0; i < s; i++) Poner("Ventana", matVent, w / (s + 0.6f) * (i - ((a & 1) + 1) / 2f), medio, 0f, 0.16f * w, tira, 0.06f);
                    break;
                case EN_CINTAS:
                    for (int j = 0; j < filas; j++) Poner("Ventana", matVent, 0f, y0 + 1.6f + ALTO_PISO * j, 0f, 0.78f * w, 0.85f, 0.06f);
                    break;
                default:
                    for (int c = -1; c <= 1; c++)
                        for (int j = 0; j < filas; j++)
                        {
                            if (!d.Chance(lleno)) continue;
                            Poner("Ventana", matVent, 0.28f * w * c, y0 + 1.6f + ALTO_PISO * j, 0f, 0.2f * w, 1f, 0.06f);
                            if (patron == CON_BALCONES && a == 0 && d.Chance(0.55f)) Poner("Balcon", balcon, 0.28f * w * c, y0 + 1.05f + ALTO_PISO * j, 0.22f, 0.3f * w, 0.12f, 0.44f);
                        }
                    break;
            }

            void Poner(string nombre, Material mat, float u, float y, float fuera, float ancho, float alto, float grosor) =>
                Fabrica.PrimSinSombra(Shape.Cube, nombre, ed, mat, Turn.Yaw(90f * a).Apply(new Vector3(u, y, cara + fuera)), new(0f, 90f * a, 0f), new(ancho, alto, grosor));
        }
    }

    /// <param name="tipo">0 bare, 1 tank, 2 mast, 3 sign, 4 machine room, any other: parapet and planter.</param>
    public static void Remate(Node ed, ref Dado d, int tipo, float alto, float ax, float az)
    {
        Material gris = Fabrica.Lit(new(0.55f, 0.55f, 0.6f));
        Fabrica.CuboEdif("Terraza", ed, new(0f, alto + 0.25f, 0f), new(ax + 0.3f, 0.5f, az + 0.3f), gris);
        switch (tipo)
        {
            case 0: break;
            case 1:
                Fabrica.Prisma("TanqueTerraza", ed, Fabrica.LitIA("chapa", new(0.8f, 0.82f, 0.85f), 2f, 1f), 8, true, new(0.22f * ax, alto + 1.1f, 0.22f * az), Vector3.Zero, new(1.2f, 0.6f, 1.2f));
                break;
            case 2:
                ed.Bloque("Antena", Fabrica.Lit(new(0.3f, 0.3f, 0.35f)), -0.2f * ax, alto + 1.9f, -0.2f * az, 0.1, 2.8, 0.1);
                break;
            case 3:
                Color s = paletaRemeras[d.E(0, paletaRemeras.Length)];
                ed.Bloque("CartelAlto", Fabrica.Emisivo(s, s, 1.6f), 0, alto + 1.5f, 0, 0.85f * ax, 1.5, 0.16, gy: 90 * d.E(0, 2));
                break;
            case 4:
                Fabrica.CuboEdif("SalaMaquinas", ed, new(0.16f * ax, alto + 1.3f, 0.16f * az), new(0.42f * ax, 1.6f, 0.42f * az), gris);
                break;
            default:
                Material borde = Fabrica.Lit(new(0.6f, 0.6f, 0.65f));
                for (int i = 1; i >= -1; i -= 2) ed.Bloque("Parapeto", borde, i * ax / 2f, alto + 0.75f, 0, 0.18, 0.5, az + 0.3f);
                for (int i = 1; i >= -1; i -= 2) ed.Bloque("Parapeto", borde, 0, alto + 0.75f, i * az / 2f, ax + 0.3f, 0.5, 0.18);
                ed.Bloque("MacetaTerraza", Fabrica.Lit(new(0.42f, 0.62f, 0.36f)), 0.28f * ax, alto + 0.85f, 0.28f * az, 0.5, 0.7, 0.5);
                break;
        }
    }
}
