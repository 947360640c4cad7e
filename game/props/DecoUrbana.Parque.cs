/*
 * Builds a square park with its furniture and playground, and separately a fenced tennis court,
 * from boxes and a few round pieces under a root node. The park lays its slabs first, then places
 * each piece in coordinates relative to its middle. Its slide and carousel share one seeded
 * generator, while trees and planters get seeds of their own. The height lookup does not read the
 * scene: it repeats the slab sizes as constants, so both must change together.
 */
namespace Kuvra;

// Park with its playground, and the tennis court.
public static partial class DecoUrbana
{
    /// <summary>
    /// The lawn box is centred at 0.06 and 0.12 thick, so its top is 0.12. The z path is centred at
    /// 0.15 and 0.1 thick, which gives 0.2.
    /// </summary>
    public const float ALTO_CESPED = 0.12f, ALTO_SENDERO = 0.2f;   // metres: tops of the park's slabs
    const float MEDIO_PARQUE = 8f, MEDIO_SENDERO = 1.3f;           // half their widths

    /// <summary>Top of a park's slabs so far from its middle; 0 beside it.</summary>
    public static float AltoDelParque(float x, float z)
    {
        (x, z) = (MathF.Abs(x), MathF.Abs(z));
        // The outer edge still counts as park, so x = 8 gives a height and x = 8.01 gives 0.
        if (x > MEDIO_PARQUE || z > MEDIO_PARQUE) return 0f;
        // Being near either axis is enough, because the two paths cross: (1, 5) gives 0.2, (3, 4)
        // gives 0.12. The path's own edge at 1.3 already counts as lawn.
        return x < MEDIO_SENDERO || z < MEDIO_SENDERO ? ALTO_SENDERO : ALTO_CESPED;
    }

    public static void Parque(Node padre, Vector3 centro, int semilla)
    {
        var r = new Az(semilla);
        Node raiz = Fabrica.Vacio("Parque", padre, centro);
        Material cesped = Fabrica.LitIA("cesped", CESPED, 4f, 4f);
        Material baldosasX = Fabrica.LitIA("vereda", BALDOSA, 6f, 2f), baldosasZ = Fabrica.LitIA("vereda", BALDOSA, 2f, 6f);
        //                                 x  y     z   width height depth
        raiz.Bloque("Cesped",   cesped,    0, 0.06, 0, 16,    0.12,  16);
        raiz.Bloque("SenderoX", baldosasX, 0, 0.14, 0, 16,    0.1,   2.6);
        raiz.Bloque("SenderoZ", baldosasZ, 0, 0.15, 0,  2.6,  0.1,   16);   // a little higher, or the crossing flickers

        Banco(raiz, new(-4.6f, 0f, 1.9f), 0f);
        Banco(raiz, new(4.6f, 0f, -1.9f), 180f);
        // The quarter turn is drawn before the call, and the slide then draws its colour from the
        // same generator. The carousel draws after both, so a new draw or another order here
        // changes the colours of existing parks.
        Tobogan(raiz, new(-5f, 0f, -5f), r.Sig() % 4 * 90f, r);
        Hamaca(raiz, new(5f, 0f, -5f), 90f);
        Calesita(raiz, new(-5f, 0f, 5f), r);
        // Separate seeds keep the trees and planters independent of how many numbers the
        // playground has drawn.
        ArbolVariado(raiz, new(6.2f, 0f, 5.8f), semilla + 1);
        ArbolVariado(raiz, new(-6.6f, 0f, 0.6f), semilla + 2);
        ArbolVariado(raiz, new(1.2f, 0f, 6.6f), semilla + 3);
        Luminaria(raiz, new(2.4f, 0f, 2.4f));
        Luminaria(raiz, new(-2.4f, 0f, -2.4f));
        Cantero(raiz, new(2.6f, 0f, -6.2f), 0f, semilla + 4);
        Cantero(raiz, new(-2.6f, 0f, 6.2f), 90f, semilla + 5);
    }

    public static void Banco(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Banco", padre, pos, rotY);
        Material madera = Fabrica.Lit(MADERA);
        //                               x    y      z     width height depth
        raiz.Bloque("PataB1",   madera, -0.7, 0.25,  0,    0.14, 0.5,   0.55);
        raiz.Bloque("PataB2",   madera,  0.7, 0.25,  0,    0.14, 0.5,   0.55);
        raiz.Bloque("Asiento",  madera,  0,   0.53,  0,    1.8,  0.12,  0.6);
        raiz.Bloque("Respaldo", madera,  0,   0.88, -0.28, 1.8,  0.5,   0.1);
        raiz.Tragable("Banco", puntos: 30);
    }

    public static void Tobogan(Node padre, Vector3 pos, float rotY, Az r)
    {
        Node raiz = Fabrica.Vacio("Tobogan", padre, pos, rotY);
        Material metal = Fabrica.Lit(METAL), vivo = Fabrica.Lit(r.Uno(VIVOS));
        // Each step is a solid block from the ground up, centred at half its height. The tops rise
        // 0.45, 0.9, 1.35, 1.8 and end just below the platform's top at 1.82.
        for (int i = 0; i < 4; i++) raiz.Bloque("EscalonTo" + i, metal, -2.45 + 0.35 * i, (i + 1) * 0.225, 0, 0.34, (i + 1) * 0.45, 0.8);
        //                                x    y      z     width height depth
        raiz.Bloque("PosteTo0",   metal, -0.9, 0.87, -0.4,  0.14, 1.75,  0.14);
        raiz.Bloque("PosteTo1",   metal, -0.9, 0.87,  0.4,  0.14, 1.75,  0.14);
        raiz.Bloque("Plataforma", vivo,  -0.9, 1.75,  0,    1,    0.14,  1);
        // Half the length, 1.74, turned by 30.4 degrees spans about 1.5 across and 0.88 down. The
        // ramp therefore runs from (-0.4, 1.82), the platform's edge, to (2.6, 0.06) near the
        // ground; length, centre and angle must change together.
        raiz.Bloque("Rampa",      vivo,   1.1, 0.94,  0,    3.48, 0.12,  0.9, gz: -30.4);
        raiz.Bloque("BarandaTo0", metal,  1.1, 1.1,   0.42, 3.48, 0.1,   0.1, gz: -30.4);
        raiz.Bloque("BarandaTo1", metal,  1.1, 1.1,  -0.42, 3.48, 0.1,   0.1, gz: -30.4);
    }

    public static void Hamaca(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Hamaca", padre, pos, rotY);
        Material metal = Fabrica.Lit(METAL_CLARO), vivo = Fabrica.Lit(VIVOS[0]);
        //                                x    y     z  width height depth
        raiz.Bloque("PosteHa0",   metal, -1.2, 1.1,  0, 0.16, 2.2,   0.16);
        raiz.Bloque("PosteHa1",   metal,  1.2, 1.1,  0, 0.16, 2.2,   0.16);
        raiz.Bloque("Travesanio", metal,  0,   2.18, 0, 2.7,  0.16,  0.16);
        // Spans 0.95 to 2.15, from the top of the seat into the crossbar.
        raiz.Bloque("Cadena",     metal,  0,   1.55, 0, 0.07, 1.2,   0.07);
        raiz.Bloque("AsientoHa",  vivo,   0,   0.9,  0, 0.8,  0.1,   0.32);
    }

    public static void Calesita(Node padre, Vector3 pos, Az r)
    {
        Node raiz = Fabrica.Vacio("Calesita", padre, pos);
        Material vivo = Fabrica.Lit(r.Uno(VIVOS));
        Fabrica.Prisma("Disco", raiz, vivo, lados: 8, sombra: false, new(0f, 0.3f, 0f), Vector3.Zero, new(2.4f, 0.12f, 2.4f));
        for (int i = 0; i < 4; i++)
        {
            // Quarter turns put the seats at (0.85, 0), (0, 0.85) and their opposites. The 45
            // degree steps leave seats 0 and 2 square to the axes and the other two diagonal.
            double x = 0.85 * Calc.Cos(i * Calc.PI / 2f), z = 0.85 * Calc.Sin(i * Calc.PI / 2f);
            raiz.Bloque("Asiento" + i, Fabrica.Lit(VIVOS[3]), x, 0.55, z, 0.42, 0.36, 0.42, gy: 45 * i);
        }
    }

    /// <summary>Its length runs along x.</summary>
    public static void CanchaTenis(Node padre, Vector3 centro, float rotY)
    {
        Node raiz = Fabrica.Vacio("CanchaTenis", padre, centro, rotY);
        Material polvo = Fabrica.LitIA("tierra", POLVO, 6f, 3f), linea = Fabrica.Lit(BLANCO), metal = Fabrica.Lit(METAL);
        Material red = Fabrica.Transp(new(0.12f, 0.14f, 0.16f, 0.55f)), tejido = Fabrica.Transp(new(0.35f, 0.42f, 0.38f, 0.3f));

        //                                         x         y      z          width height depth
        raiz.Bloque(    "Polvo",          polvo,   0,        0.05,  0,        24,    0.1,   11);
        // The sign s is -1 on the first pass and 1 on the second, so each line gets its mirror
        // image. Lines reach from 0.085 to 0.135: they are sunk into the clay, whose top is 0.1,
        // and still show above it.
        for (int k = 0, s = -1; k < 2; k++, s = 1)
        {
            raiz.Bloque("LineaLat" + k,   linea,   0,        0.11,  5.3 * s,  23.6,  0.05,  0.2);
            raiz.Bloque("LineaFondo" + k, linea,  11.8 * s,  0.11,  0,         0.2,  0.05,  10.6);
            raiz.Bloque("LineaServ" + k,  linea,   6.4 * s,  0.11,  0,         0.2,  0.05,  8.4);
        }
        // Its length is twice 6.4, so it joins the two service lines.
        raiz.Bloque(    "LineaCentro",    linea,   0,        0.11,  0,        12.8,  0.05,  0.16);
        // The net
        raiz.Bloque(    "PosteRed0",      metal,   0,        0.6,  -5.8,       0.18, 1.2,   0.18);
        raiz.Bloque(    "PosteRed1",      metal,   0,        0.6,   5.8,       0.18, 1.2,   0.18);
        raiz.Bloque(    "Malla",          red,     0,        0.52,  0,         0.06, 0.9,   11.6);
        // The tape starts at 0.95 and the net ends at 0.97, so they overlap without a gap.
        raiz.Bloque(    "Cinta",          linea,   0,        1.02,  0,         0.1,  0.14,  11.6);
        // The fence
        for (int k = 0; k < 4; k++)
        {
            // The high bit of k picks the side in x and the low bit the side in z: k = 2 gives (1,
            // -1), and the four values cover the four corners.
            int sx = k < 2 ? -1 : 1, sz = (k & 1) == 0 ? -1 : 1;
            raiz.Bloque("PosteTej" + k,   metal,  13.5 * sx, 1.5,   6.8 * sz,  0.22, 3,     0.22);
        }
        for (int k = 0, s = -1; k < 2; k++, s = 1)
        {
            // The panels are 27 and 13.6 long, twice the 13.5 and 6.8 of the corner posts, so they
            // run from post to post.
            raiz.Bloque("PanioLargo" + k, tejido,  0,        1.5,   6.8 * s,  27,    2.9,   0.06);
            raiz.Bloque("PanioCorto" + k, tejido, 13.5 * s,  1.5,   0,         0.06, 2.9,   13.6);
        }
    }
}
