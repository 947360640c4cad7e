using static Kuvra.Trozo;

namespace Kuvra;

// Where a street leaves the town: a bridge over the river, and a tunnel into the first row of the belt.
public static partial class GeneradorPueblo
{
    const float DENTRO_DEL_TUNEL = 5.5f;   // metres that the road goes on behind the mouth

    static readonly Color[] ROCAS_BOCA = [new(0.8f, 0.53f, 0.36f), new(0.7f, 0.45f, 0.31f), new(0.86f, 0.62f, 0.42f), new(0.64f, 0.41f, 0.29f), new(0.9f, 0.74f, 0.55f)];
    static readonly Color SILLAR_CLARO = new(0.46f, 0.48f, 0.53f), SILLAR_OSCURO = new(0.33f, 0.35f, 0.4f);

    public static Color PiedraTono(int h) => (Calc.Abs(h) % 4) switch
    {
        0 => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.62f), 1 => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.48f),
        2 => Paleta.Mix(Paleta.Naranja, Paleta.Hueso, 0.7f), _ => Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.38f),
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
    public static void CrearPuenteCalle(Node mundo, Mesh malla, Material matEstr, Material matCalz, float largoCalz, float anchoVial, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo)
            malla = KuvraLowPoly.Tunnel(largoCalz - DENTRO_DEL_TUNEL, anchoVial, CaminosDeTierra, Calc.Abs(Calc.Round(pos.X / PASO + 3f * pos.Z / PASO)) % 7);
        Node puente = Fabrica.Vacio("PuenteCalle", mundo, pos, rotY);
        float a = largoCalz - DENTRO_DEL_TUNEL, w = anchoVial;
        puente.Bloque("CalzadaPuente", matCalz, largoCalz / 2f, -0.06, 0, largoCalz, 0.22, w);
        PiezaBloques("Estructura", puente, Vector3.Zero, Vector3.Zero, malla, matEstr, true);
        puente.Bloque("PenumbraA", Fabrica.Transp(new(0.02f, 0.02f, 0.03f, 0.55f)), a + 1.25f, 0.3, 0, 2.3, 0.52, w + 0.7f);
        puente.Bloque("PenumbraB", Fabrica.Transp(new(0.015f, 0.015f, 0.02f, 0.85f)), a + 3.65f, 0.3, 0, 2.5, 0.52, 0.94f * (w + 0.7f));

        Material hierro = Fabrica.Lit(Paleta.Carbon), luz = Fabrica.Emisivo(new(1f, 0.85f, 0.5f), new(1f, 0.72f, 0.35f), 2.1f);
        for (int s = -1; s <= 1; s += 2)
        {
            float z = s * ((w - 0.4f) / 2f + 1.05f);
            puente.Bloque("MensulaFarol", hierro, a - 1.2f, 4.15, z, 0.5, 0.09, 0.09);
            puente.Bloque("FarolTunel", luz, a - 1.53f, 3.86, z, 0.3, 0.42, 0.3);
            puente.Bloque("FarolTapa", hierro, a - 1.53f, 4.12, z, 0.4, 0.1, 0.4);
        }
    }

    /// <param name="largo">From the edge of town to the mouth.</param>
    /// <param name="semi">Half the width of the road.</param>
    public static Mesh MallaPuenteSimple(float largo, float semi, bool esTierra)
    {
        if (KuvraLowPoly.Activo) return KuvraLowPoly.Tunnel(largo, 2f * semi, esTierra, 0);
        return MallaBloques($"puente_simple9_{Calc.Round(4f * largo)}_{Calc.Round(4f * semi)}{(esTierra ? "_t" : "_a")}", b =>
        {
            double L = largo, s = semi, w = 2 * s - 0.4;
            b.Poner([.. Estructura(L, s), .. Boca(L, w), .. Portal(L, w), .. Calzada(L, s, esTierra)]);
        });

        // Girders, posts, beams
        static Trozo[] Estructura(double L, double s) =>
        [
            .. Par(c =>
            [
                Cubo(L / 2, 0.32, c * (s + 0.28), L, 0.85, 0.5, SILLAR_CLARO), Cubo(L / 2, -0.45, c * (s + 0.28), L, 0.42, 0.62, SILLAR_OSCURO),
                .. CadaTanto(1.2, 2.4, L - 0.4, x => Cubo(x, 0.05, c * (s + 0.28), 0.28, 1.5, 0.6, SILLAR_OSCURO)),
            ]),
            .. CadaTanto(1.5, 3, L, x => Cubo(x, -0.45, 0, 0.35, 0.35, 2 * s, SILLAR_OSCURO)),
        ];

        // Darkness in the tunnel, and the rock around it
        static Trozo[] Boca(double L, double w) =>
        [
            Cubo(L + 2.65, 0.87, 0, 4.5, 1.06, w, Rgb(0.082, 0.082, 0.115)), Cubo(L + 2.65, 2.05, 0, 4.5, 1.3, w, Rgb(0.055, 0.055, 0.08)), Cubo(L + 2.65, 3.3, 0, 4.5, 1.2, w, Rgb(0.03, 0.028, 0.045)),
            Cubo(L + 4.9, 1.99, 0, 2.6, 3.74, 0.9 * w, Rgb(0.012, 0.01, 0.016)),
            .. Par(c =>
            [
                Cubo(L - 0.55, 3.35, c * (w / 2 + 0.015), 0.6, 1.2, 0.05, Rgb(0.24, 0.14, 0.07)), Cubo(L - 0.55, 2.35, c * (w / 2 + 0.015), 0.5, 0.85, 0.05, Rgb(0.12, 0.08, 0.05)),
                .. Serie(5, h =>
                {
                    double m = (h & 1) == 0 ? 0.16 : -0.1;
                    return [Cubo(L + 2.9 + m / 2, 0.93 * h + 0.46, c * (w / 2 + 1.9), m + 7.2, 0.95, m + 1.9, ROCAS_BOCA[(h + (c > 0 ? 1 : 0)) % 5])];
                }),
            ]),
            Cubo(L + 3, 4.12, 0, 7.8, 0.36, w + 2.6, ROCAS_BOCA[1]), Cubo(L + 2.95, 4.46, 0, 7.5, 0.34, w + 2.9, ROCAS_BOCA[2]),
            Cubo(L + 6.8, 2.31, 0, 0.9, 4.62, w + 5.7, ROCAS_BOCA[3]),
            Cubo(L + 3.1, 4.87, 0, 8.2, 0.5, w + 5.7, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.18f)),
            Cubo(L + 0.1, 5.05, 0.22 * w, 0.9, 0.34, 0.6, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f), 0, 14, -6),
            Cubo(L + 0.2, 5.02, -0.31 * w, 0.7, 0.3, 0.55, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.42f), 0, -18, 5),
        ];

        // Dressed stones in two greys around the opening; the arch stands a little before its posts
        static Trozo[] Portal(double L, double w)
        {
            int n = Math.Max(4, Calc.Round((float)((w + 1.8) / 0.9)));
            return
            [
                .. Par(c => Serie(5, k =>
                {
                    double d = (k & 1) == 1 ? 0.1 : 0;
                    return [Cubo(L - 0.55 + d, 0.87 * k + 0.45, c * (w / 2 + 0.45), 0.85 - d, 0.84, 0.85, (k & 1) == 0 ? SILLAR_CLARO : SILLAR_OSCURO)];
                })),
                .. Serie(n, k =>
                {
                    double d = (k & 1) == 1 ? 0.08 : 0;
                    return [Cubo(L - 0.57 + d, 4.55, -(w / 2 + 0.45) + k * (w + 0.9) / (n - 1), 0.85 - d, 0.82, 0.88, (k & 1) == 0 ? SILLAR_OSCURO : SILLAR_CLARO)];
                }),
            ];
        }

        static Trozo[] Calzada(double L, double s, bool tierra) => tierra
            ? Par(c => [Cubo((L + 4.6) / 2, 0.07, 0.42 * s * c, L + 4.6, 0.04, 1.4, Rgb(0.62, 0.5, 0.38))])
            : CadaTanto(1, 3.2, L + 4.4, x => Cubo(x, 0.08, 0, 1.5, 0.05, 0.24, Rgb(0.9, 0.88, 0.72)));
    }

    /// <summary>The same row from one place on, at even distances, as long as it lies before the end.</summary>
    static Trozo[] CadaTanto(double desde, double paso, double hasta, Func<double, Trozo> fila)
    {
        var filas = new List<Trozo>();
        for (int i = 0; desde + i * paso < hasta; i++) filas.Add(fila(desde + i * paso));
        return [.. filas];
    }

    // ── more for the same scenery, to be looked at ──────────────────────────
    /// <summary>A frame of rough stones around a tunnel mouth.</summary>
    public static Mesh MallaRocasTunel(float largo, float semi) => MallaBloques($"marco_tunel_v3_{Calc.Round(4f * largo)}_{Calc.Round(4f * semi)}", b =>
    {
        double x = largo - 0.55, z = semi + 0.7;
        b.Poner(
        [
            .. Par(c =>
            [
                .. Serie(5, j => [Cubo(x + ((j & 1) == 1 ? 0.16 : 0), 0.5 + j, c * z, 1.1, 1.02, 1.2, PiedraTono((c + 1) / 2 + j))]),
                Cubo(x + 0.2, 5.2, c * (z - 0.5), 1, 1.1, 1.2, PiedraTono(5 + c), -20 * c), Cubo(x + 0.2, 5.55, c * (z - 1.6), 1, 0.95, 1.3, PiedraTono(8 + c), -10 * c),
                Cubo(x - 0.6, 1.2, c * (z - 0.1), 0.12, 0.9, 0.7, PiedraTono(2)), Cubo(x - 0.6, 3.1, c * (z + 0.1), 0.12, 0.6, 0.5, PiedraTono(1)),
            ]),
            Cubo(x, 5.15, 0, 1.2, 1.1, 0.9, PiedraTono(11)),
            .. Cada([-0.5, 0.1, 0.6], u => [Cubo(x - 0.62, 4.9 + 0.2 * u, 1.8 * u * semi / 2, 0.14, 0.3, 0.5, Paleta.Oscuro(Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.4f), 0.55f))]),
            Cubo(x + 0.3, 6.15, 0, 1.7, 0.5, 2 * z + 1.3, PiedraTono(3)), Cubo(x + 0.3, 6.62, 0, 1.9, 0.44, 2 * z + 1.6, Paleta.Claro(Paleta.Menta, 0.1f)),
            .. Cada([-0.7, 0.1, 0.8], u => [Cubo(x - 0.3, 6.98, u * semi, 0.5, 0.34, 0.5, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f + 0.1f * (float)u), 0, 30 * u)]),
        ]);
    });

    /// <summary>A wooden trestle for a train, twice so long; the rails lie at height 0.</summary>
    public static Mesh MallaPuenteTren(float largo) => MallaBloques("puente_tren2_" + Calc.Round(largo), b =>
    {
        Color[] maderas = [new(0.82f, 0.6f, 0.35f), new(0.74f, 0.52f, 0.3f), new(0.87f, 0.66f, 0.41f)];
        int s = 13;
        b.Tile(Celda.Tablas);
        for (int i = 0; i * 0.85 < 2 * largo; i++, s = unchecked(s + 7919))
            b.Poner(Cubo(i * 0.85 - largo, (Pos(s) % 3 - 1) * 0.025 - 0.13, 0, 0.62 + 0.04 * (Pos(s) % 5), 0.12, 3.4, maderas[i % 3], gy: (Pos(s >> 2) % 5 - 2) * 1.1));
        b.Poner(
        [
            .. Cada([-1.1, 0, 1.1], z => [Cubo(0, -0.4, z, 2 * largo, 0.4, 0.3, maderas[1])]), Sup(Celda.Lisa),
            .. CadaTanto(-largo, 1.7, largo, x => Cubo(x, 0.02, 0, 0.55, 0.14, 2.7, maderas[1])),
            .. Par(c => [Cubo(0, 0.16, 0.85 * c, 2 * largo, 0.16, 0.14, RIEL)]),
        ]);
        for (double x = 3 - largo; x < largo - 1; x += 5)
            b.Poner(
            [
                Cubo(x, -0.75, 0, 0.4, 0.32, 3.4, maderas[0]), Cubo(x, -3, 0, 0.26, 0.22, 4, maderas[1]),
                .. Par(c => [Palo(x, -0.7, 1.1 * c, x, -5.6, 2.2 * c, 0.34, maderas[0]), Palo(x - 0.2, -0.9, 1.2 * c, x - 0.2, -5, -2 * c, 0.16, maderas[2])]),
            ]);
        b.Poner([Sup(Celda.Sillares), .. Par(c => Serie(3, k => [Cubo(c * (largo + 0.9 + 0.5 * k), -1.4 - 1.6 * k, 0, 2 + k, 1.6, 4.2 + 0.5 * k, uHormigon)])), Sup(Celda.Lisa)]);
    });
}
