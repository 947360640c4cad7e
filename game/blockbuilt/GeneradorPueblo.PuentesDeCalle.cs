using static Kuvra.Trozo;

namespace Kuvra;

// Where a street leaves the town: a bridge over the river, and a tunnel into the first row of the belt.
public static partial class GeneradorPueblo
{
    const float DENTRO_DEL_TUNEL = 5.5f;   // metres that the road goes on behind the mouth

    static readonly Color[] ROCAS_BOCA =
        [new(0.8f, 0.53f, 0.36f), new(0.7f, 0.45f, 0.31f), new(0.86f, 0.62f, 0.42f), new(0.64f, 0.41f, 0.29f), new(0.9f, 0.74f, 0.55f)];
    static readonly Color SILLAR_CLARO = new(0.46f, 0.48f, 0.53f), SILLAR_OSCURO = new(0.33f, 0.35f, 0.4f);

    public static Color PiedraTono(int h) => (Calc.Abs(h) % 4) switch
    {
        0 => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.62f),
        1 => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.48f),
        2 => Paleta.Mix(Paleta.Naranja, Paleta.Hueso, 0.7f),
        _ => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.38f),
    };

    static void PuentesDeCalles(Node mundo)
    {
        float L = BocaTunelCalle - MITAD, ancho = AnchoVial, largo = L + DENTRO_DEL_TUNEL;
        if (L < 3f) return;
        string textura = CaminosDeTierra ? TexTierraCamino(true) : "asfalto";
        Color tinte = CaminosDeTierra ? TinteTierraCamino() : Paleta.Mix(Paleta.Carbon, Paleta.Gris, Perfil == P_INDUSTRIAL ? 0.3f : 0.55f);
        Material calzada = Fabrica.LitSuelo(textura, tinte, largo, ancho);
        Mesh malla = MallaPuenteSimple(L, ancho / 2f, CaminosDeTierra);
        foreach (float c in CallesCoords)
        {
            Puente(new(MITAD, 0f, c), 0f);
            Puente(new(-MITAD, 0f, c), 180f);
            Puente(new(c, 0f, MITAD), -90f);
            Puente(new(c, 0f, -MITAD), 90f);
        }
        void Puente(Vector3 pos, float rotY)
        {
            if (SaleCalle(pos)) CrearPuenteCalle(mundo, malla, Fabrica.MatAtlas(), calzada, largo, ancho, pos, rotY);
        }
    }

    /// <summary>A street reaches this point of the town's edge: no lake lies before it.</summary>
    static bool SaleCalle(Vector3 borde) => !EsAguaEnMundo(0.97f * borde.X, 0.97f * borde.Z);

    /// <summary>Its x axis leads out of town.</summary>
    public static void CrearPuenteCalle(Node mundo, Mesh malla, Material matEstr, Material matCalz,
        float largoCalz, float anchoVial, Vector3 pos, float rotY)
    {
        float boca = largoCalz - DENTRO_DEL_TUNEL;
        if (KuvraLowPoly.Activo)
        {
            int variante = Calc.Abs(Calc.Round(pos.X / PASO + 3f * pos.Z / PASO)) % 7;
            malla = KuvraLowPoly.Tunnel(boca, anchoVial, CaminosDeTierra, variante);
        }
        Node puente = Fabrica.Vacio("PuenteCalle", mundo, pos, rotY);
        puente.Bloque("CalzadaPuente", matCalz, largoCalz / 2f, -0.06, 0, largoCalz, 0.22, anchoVial);
        PiezaBloques("Estructura", puente, Vector3.Zero, Vector3.Zero, malla, matEstr, sombra: true);

        // The road darkens in two steps behind the mouth.
        Material penumbra = Fabrica.Transp(new(0.02f, 0.02f, 0.03f, 0.55f)), noche = Fabrica.Transp(new(0.015f, 0.015f, 0.02f, 0.85f));
        //            name         material  x             y    z  width height depth
        puente.Bloque("PenumbraA", penumbra, boca + 1.25f, 0.3, 0, 2.3,  0.52,  anchoVial + 0.7f);
        puente.Bloque("PenumbraB", noche,    boca + 3.65f, 0.3, 0, 2.5,  0.52,  0.94f * (anchoVial + 0.7f));

        Material hierro = Fabrica.Lit(Paleta.Carbon), luz = Fabrica.Emisivo(new(1f, 0.85f, 0.5f), new(1f, 0.72f, 0.35f), 2.1f);
        for (int s = -1; s <= 1; s += 2)
        {
            float z = s * ((anchoVial - 0.4f) / 2f + 1.05f);
            //            name            material x             y     z  width height depth
            puente.Bloque("MensulaFarol", hierro,  boca - 1.2f,  4.15, z, 0.5,  0.09,  0.09);
            puente.Bloque("FarolTunel",   luz,     boca - 1.53f, 3.86, z, 0.3,  0.42,  0.3);
            puente.Bloque("FarolTapa",    hierro,  boca - 1.53f, 4.12, z, 0.4,  0.1,   0.4);
        }
    }

    /// <param name="largo">From the edge of town to the mouth.</param>
    /// <param name="semi">Half the width of the road.</param>
    public static Mesh MallaPuenteSimple(float largo, float semi, bool esTierra)
    {
        if (KuvraLowPoly.Activo) return KuvraLowPoly.Tunnel(largo, 2f * semi, esTierra, 0);
        return MallaBloques($"puente_simple9_{Calc.Round(4f * largo)}_{Calc.Round(4f * semi)}{(esTierra ? "_t" : "_a")}", b =>
        {
            double hueco = 2.0 * semi - 0.4;
            b.Poner(VigasDePuente(largo, semi));
            b.Poner(BocaDeTunel(largo, hueco));
            b.Poner(PortalDeTunel(largo, hueco));
            b.Poner(MarcasDePuente(largo, semi, esTierra));
        });
    }

    // In the four tables below the mouth lies at x = L, s is half the road's width and w the width of the opening.
    static Trozo[] VigasDePuente(double L, double s) =>
    [
        //                                            x       y     z               width height depth
        .. Par(c =>
        [
                                                 Cubo(L / 2,  0.32, c * (s + 0.28), L,    0.85,  0.5,   SILLAR_CLARO),     // side girder
                                                 Cubo(L / 2, -0.45, c * (s + 0.28), L,    0.42,  0.62,  SILLAR_OSCURO),    // lower beam
            .. CadaTanto(1.2, 2.4, L - 0.4, x => Cubo(x,      0.05, c * (s + 0.28), 0.28, 1.5,   0.6,   SILLAR_OSCURO)),   // posts
        ]),
        .. CadaTanto(1.5, 3, L, x =>             Cubo(x,     -0.45, 0,              0.35, 0.35,  2 * s, SILLAR_OSCURO)),   // cross beams
    ];

    static Trozo[] BocaDeTunel(double L, double w)
    {
        return
        [
            //       x         y      z                    width height depth
                Cubo(L + 2.65, 0.87,  0,                   4.5,  1.06,  w,       Rgb(0.082, 0.082, 0.115)),       // darkness, below
                Cubo(L + 2.65, 2.05,  0,                   4.5,  1.3,   w,       Rgb(0.055, 0.055, 0.08)),        // darker
                Cubo(L + 2.65, 3.3,   0,                   4.5,  1.2,   w,       Rgb(0.03, 0.028, 0.045)),        // darkest
                Cubo(L + 4.9,  1.99,  0,                   2.6,  3.74,  0.9 * w, Rgb(0.012, 0.01, 0.016)),        // back wall
            .. Par(c =>
            [
                Cubo(L - 0.55, 3.35,  c * (w / 2 + 0.015), 0.6,  1.2,   0.05,    Rgb(0.24, 0.14, 0.07)),          // upper board
                Cubo(L - 0.55, 2.35,  c * (w / 2 + 0.015), 0.5,  0.85,  0.05,    Rgb(0.12, 0.08, 0.05)),          // lower board
                .. Serie(5, capa => [CapaDeRoca(c, capa)]),
            ]),
                Cubo(L + 3,    4.12,  0,                   7.8,  0.36,  w + 2.6, ROCAS_BOCA[1]),                  // lower roof slab
                Cubo(L + 2.95, 4.46,  0,                   7.5,  0.34,  w + 2.9, ROCAS_BOCA[2]),                  // upper roof slab
                Cubo(L + 6.8,  2.31,  0,                   0.9,  4.62,  w + 5.7, ROCAS_BOCA[3]),                  // rear block
                Cubo(L + 3.1,  4.87,  0,                   8.2,  0.5,   w + 5.7, Verdor(0.18f)),                  // grass
                Cubo(L + 0.1,  5.05,  0.22 * w,            0.9,  0.34,  0.6,     Verdor(0.3f), gy: 14, gz: -6),   // bushes
                Cubo(L + 0.2,  5.02, -0.31 * w,            0.7,  0.3,   0.55,    Verdor(0.42f), gy: -18, gz: 5),
        ];

        Trozo CapaDeRoca(int c, int capa)
        {
            double sale = (capa & 1) == 0 ? 0.16 : -0.1;
            Color roca = ROCAS_BOCA[(capa + (c > 0 ? 1 : 0)) % ROCAS_BOCA.Length];
            return Cubo(L + 2.9 + sale / 2, 0.93 * capa + 0.46, c * (w / 2 + 1.9), sale + 7.2, 0.95, sale + 1.9, roca);
        }
    }

    /// <summary>Dressed stones in two greys around the opening; the arch stands a little before its jambs.</summary>
    static Trozo[] PortalDeTunel(double L, double w)
    {
        int dovelas = Math.Max(4, Calc.Round((float)((w + 1.8) / 0.9)));
        return [.. Par(c => Serie(5, k => [Jamba(c, k)])), .. Serie(dovelas, k => [Dovela(k)])];

        Trozo Jamba(int c, int k)
        {
            double entra = (k & 1) == 1 ? 0.1 : 0;
            return Cubo(L - 0.55 + entra, 0.87 * k + 0.45, c * (w / 2 + 0.45), 0.85 - entra, 0.84, 0.85, Alterno(k, SILLAR_CLARO, SILLAR_OSCURO));
        }

        Trozo Dovela(int k)
        {
            double entra = (k & 1) == 1 ? 0.08 : 0, z = -(w / 2 + 0.45) + k * (w + 0.9) / (dovelas - 1);
            return Cubo(L - 0.57 + entra, 4.55, z, 0.85 - entra, 0.82, 0.88, Alterno(k, SILLAR_OSCURO, SILLAR_CLARO));
        }
    }

    static Trozo[] MarcasDePuente(double L, double s, bool tierra) => tierra
        //                                     x              y     z             width    height depth
        ? Par(c =>                       [Cubo((L + 4.6) / 2, 0.07, 0.42 * s * c, L + 4.6, 0.04,  1.4,  Rgb(0.62, 0.5, 0.38))])   // wheel tracks
        : CadaTanto(1, 3.2, L + 4.4, x => Cubo(x,             0.08, 0,            1.5,     0.05,  0.24, Rgb(0.9, 0.88, 0.72)));   // centre dashes

    /// <summary>The same row from one place on, at even distances, as long as it lies before the end.</summary>
    static Trozo[] CadaTanto(double desde, double paso, double hasta, Func<double, Trozo> fila)
    {
        var filas = new List<Trozo>();
        for (int i = 0; desde + i * paso < hasta; i++) filas.Add(fila(desde + i * paso));
        return [.. filas];
    }
}
