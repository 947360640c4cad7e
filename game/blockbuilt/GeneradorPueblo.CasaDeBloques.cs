using static Kuvra.Trozo;

namespace Kuvra;

// The house of the block-built town. Its front is +z. There are 24 bodies; the seed also decides what breaks the outline.
public static partial class GeneradorPueblo
{
    const int CASAS_DISTINTAS = 24;

    public static readonly Color[] paletaCasas =
    [
        Paleta.Claro(Paleta.Lavanda, 0.22f), Paleta.Claro(Paleta.Coral, 0.3f), Paleta.Crema,
        Paleta.Claro(Paleta.Celeste, 0.1f), Paleta.Claro(Paleta.Menta, 0.28f), Paleta.Claro(Paleta.VerdePal, 0.12f),
    ];

    public static readonly Color[] paletaTechos =
    [
        Paleta.Oscuro(Paleta.Violeta, 0.18f), Paleta.Oscuro(Paleta.Coral, 0.2f), Paleta.Oscuro(Paleta.Petroleo, 0.05f),
        Paleta.Oscuro(Paleta.Naranja, 0.22f), Paleta.Oscuro(Paleta.Lavanda, 0.3f),
    ];

    /// <summary>Where chimneys and roof extras begin, by the form of the roof.</summary>
    public static readonly float[] Y_TECHO = [4.5f, 4.05f, 3.5f, 4.05f];

    const int A_DOS_AGUAS = 0, AZOTEA = 2, A_UN_AGUA = 3;   // roofs; 1 is a flatter 0

    static readonly Color BLANCO_CASA = new(0.97f, 0.97f, 0.95f), UMBRAL = new(0.86f, 0.83f, 0.76f), LADRILLO_CASA = new(0.7f, 0.5f, 0.45f), LADRILLO_OSC = new(0.62f, 0.43f, 0.4f);

    /// <summary>All that shapes one of the bodies. The order of the draws belongs to it.</summary>
    sealed class RecetaCasa
    {
        public readonly Color cuerpo, techo, blanco = BLANCO_CASA, cPuerta;
        public readonly Celda tilePared, tileTecho;
        public readonly int vTecho, esqCanio;
        public readonly float rotTecho, yTecho, lxChim;
        public readonly bool tieneChimenea, tienePorche, decoTanque, decoBuhardilla, tieneAC, tieneParrilla;

        public RecetaCasa(int id)
        {
            var f = new Dado(id * 7351 + 977);
            cuerpo = Agrisar(TonoVariado(paletaCasas[id % 6], f.E(0, 3)), new(0.68f, 0.66f, 0.62f));
            techo = Agrisar(TonoVariado(paletaTechos[id / 2 % 5], f.E(0, 3)), new(0.476f, 0.462f, 0.434f, 0.7f));
            tilePared = f.E(0, 5) switch { 0 or 1 => Celda.Revoque, 2 => Celda.Ladrillos, 3 => Celda.Tablas, _ => Celda.Siding };
            tileTecho = f.E(0, 4) switch { 0 or 1 => Celda.Tejas, 2 => Celda.Tejuelas, _ => Celda.Chapa };
            vTecho = f.Chance(0.5f) ? A_DOS_AGUAS : f.E(1, 4);
            rotTecho = id % 2 * 90f;
            yTecho = Y_TECHO[vTecho];
            tieneChimenea = f.Chance(0.7f);
            lxChim = f.Chance(0.5f) ? 1.2f : -1.2f;
            f.F();   // once chose something; without it all later houses would change
            tienePorche = f.Chance(0.4f);
            cPuerta = (id & 1) == 0 ? new(0.88f, 0.35f, 0.35f) : new(0.45f, 0.7f, 0.88f);
            decoTanque = f.Chance(0.55f);
            decoBuhardilla = f.Chance(0.5f);
            esqCanio = f.E(0, 4);
            tieneAC = f.Chance(0.12f);
            tieneParrilla = f.Chance(0.3f);
        }
    }

    /// <summary>Pulls a colour towards the grey of an industrial town.</summary>
    static Color Agrisar(Color c, Color gris) => grisura > 0f ? Color.Lerp(c, gris, grisura) : c;

    /// <summary>0 a warmer, darker tone, 1 the colour itself, 2 a cooler, paler one.</summary>
    public static Color TonoVariado(Color c, int paso)
    {
        if (paso == 1) return c;
        var (h, s, v) = c.ToHsv();
        (h, s, v) = paso == 0 ? (h - 0.02f, s * 1.07f, v * 0.93f) : (h + 0.02f, s * 0.93f, v * 1.05f);
        return Color.FromHsv(Calc.Repeat(h, 1f), Calc.Clamp01(s), Calc.Clamp(v, 0.18f, 0.99f));
    }

    static void CasaDeBloques(Node padre, Vector3 pos, float rotY, int semilla, float escala)
    {
        Node casa = Fabrica.Vacio("Casa", padre, pos, rotY);
        if (escala != 1f) casa.LocalScale = new(escala);

        int id = Calc.Abs(semilla) % CASAS_DISTINTAS;
        var r = new RecetaCasa(id);
        PiezaDeProp(casa, "CuerpoCasa", $"casa2_m{id}_g{Calc.Round(grisura * 100f)}", true, b => ArmarCasa(b, r));
        Material luz = Fabrica.Emisivo(colVentana, colVentana, 1.3f);
        for (int s = -1; s <= 1; s += 2) casa.Bloque("Vent", luz, 1.3 * s, 1.9, 2.13, 0.8, 0.8, 0.08);
        if (r.tieneChimenea && Calc.Abs(semilla) % 12 == 2) HumoChimenea(casa, new(r.lxChim, r.yTecho + 1.45f, -0.6f));

        var d = new Dado(unchecked(semilla * 9781 + 4231));
        if (d.Chance(0.45f))
        {
            int cual = d.E(0, 7);
            if (r.tienePorche && cual is TOLDO_ENTRADA or BALCON) cual = MASTIL;   // there is a roof already
            RompeSilueta(casa, cual, r.yTecho, ref d, Fabrica.Lit(r.blanco), r.cuerpo);
        }
        casa.Tragable("Casa", 4, 120);
    }

    // ── body ────────────────────────────────────────────────────────────────
    static void ArmarCasa(Bloques b, RecetaCasa r)
    {
        Color blanco = r.blanco;
        Quaternion R = Turn.Yaw(r.rotTecho);
        b.Poner(
            Sup(r.tilePared), Cubo(0, 1.6, 0, 4.2, 3.2, 4.2, r.cuerpo),
            Sup(Celda.Sillares), Cubo(0, 0.2, 0, 4.35, 0.4, 4.35, Tono(r.cuerpo, 0.72f)), Sup(Celda.Lisa),
            Cubo(0, 3.05, 0, 4.5, 0.22, 4.5, blanco));
        if (r.tilePared == Celda.Revoque)   // corner stones, long and short in turn
            b.Poner(Par(sx => Par(sz => Serie(4, k => [(k & 1) == 0
                ? Cubo(2.08 * sx, 0.62 + 0.68 * k, 2.08 * sz, 0.32, 0.46, 0.32, blanco)
                : Cubo(2.05 * sx, 0.62 + 0.68 * k, 2.05 * sz, 0.26, 0.46, 0.26, Tono(blanco, 0.93f))]))));
        TechoCasaBloques(b, r.vTecho, r.rotTecho, r.tileTecho, r.techo, r.cuerpo, blanco);

        if (r.vTecho == A_DOS_AGUAS && r.decoBuhardilla)   // high enough for its window to look out of the roof
            b.Poner(Girar(R,
                Cubo(1.3, 4.55, 1.05, 0.85, 0.95, 0.85, r.cuerpo),
                Cubo(1.72, 4.65, 1.05, 0.06, 0.44, 0.44, Rgb(0.99, 0.93, 0.76)),
                Sup(r.tileTecho), Cubo(1.28, 5.11, 1.05, 1.05, 0.1, 1, Tono(r.techo, 0.95f), gz: -14), Sup(Celda.Lisa)));
        if (r.decoTanque && r.vTecho is 1 or A_UN_AGUA)
        {
            Vector3 p = r.vTecho == 1 ? V(0, 4.9, 1.55) : V(0.95, 4.42, -1.45);
            b.Poner(Girar(R, TanqueDeTecho(p, 0.78, 0.15, 0.07, 0.62, 0.4, 0.37, 0.12, 0.26, 0.04)));
        }
        if (r.vTecho != AZOTEA)   // downpipe
        {
            double x = (r.esqCanio & 1) == 0 ? 2.17 : -2.17, z = r.esqCanio < 2 ? 2.02 : -2.02;
            Color zinc = Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.4f);
            b.Poner(Cubo(x, 1.58, z, 0.1, 3.05, 0.1, zinc), Cubo(x, 3.14, 0.93 * z, 0.1, 0.1, 0.34, zinc));
        }
        if (r.tieneAC)
            b.Poner(
                Cubo(-2.22, 1.02, 0.75, 0.3, 0.44, 0.58, Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.55f)),
                Cubo(-2.39, 1.02, 0.75, 0.04, 0.36, 0.48, Paleta.Gris));
        if (r.tieneParrilla)
            b.Poner(
                Sup(Celda.Ladrillos), Cubo(0.95, 0.5, -2.42, 0.92, 1, 0.62, LADRILLO_CASA), Sup(Celda.Lisa),
                Cubo(0.95, 1.04, -2.42, 1.04, 0.1, 0.72, Paleta.Oscuro(Paleta.Carbon, 0.1f)),
                Cubo(0.95, 1.42, -2.55, 0.34, 0.68, 0.34, LADRILLO_OSC));

        b.Poner(
        [
            Cubo(0, 1.05, 2.09, 1.2, 2.1, 0.1, blanco),
            Sup(Celda.Puerta), Cubo(0, 0.95, 2.13, 1, 1.9, 0.08, r.cPuerta), Sup(Celda.Lisa),
            // The panes of the front windows glow: they are objects of their own.
            .. Par(s =>
            [
                Cubo(1.3 * s, 1.9, 2.1, 1.15, 1.15, 0.09, blanco),
                Cubo(1.3 * s, 2.54, 2.15, 1.32, 0.15, 0.16, blanco),
                Cubo(1.3 * s, 1.28, 2.16, 0.95, 0.14, 0.22, blanco),
            ]),
            .. Par(s =>
            [
                Cubo(2.13 * s, 1.9, -0.6, 0.09, 1.2, 1.2, blanco),
                Sup(Celda.Persiana), Cubo(2.17 * s, 1.9, -0.6, 0.07, 1, 1, Rgb(0.93, 0.9, 0.82)), Sup(Celda.Lisa),
            ]),
        ]);
        if (r.tieneChimenea)
            b.Poner(
                Sup(Celda.Ladrillos), Cubo(r.lxChim, r.yTecho + 0.45, -0.6, 0.55, 1.5, 0.55, LADRILLO_CASA), Sup(Celda.Lisa),
                Cubo(r.lxChim, r.yTecho + 1.28, -0.6, 0.72, 0.25, 0.72, LADRILLO_OSC));
        if (r.tienePorche) b.Poner(PorcheDeCasa(r));
        else
            b.Poner(
            [
                Cubo(0, 0.09, 2.38, 1.3, 0.18, 0.5, UMBRAL),
                .. Serie(3, i => [Cubo((i & 1) == 0 ? 0.06 : -0.06, 0.045, 2.85 + 0.62 * i, 0.68, 0.09, 0.5, UMBRAL)]),
            ]);
    }

    static Trozo[] PorcheDeCasa(RecetaCasa r) =>
    [
        Sup(Celda.Sillares), Cubo(0, 0.09, 2.85, 3.2, 0.18, 1.3, UMBRAL), Sup(Celda.Lisa),
        .. Par(s => [Cubo(1.35 * s, 1.32, 3.32, 0.18, 2.3, 0.18, Rgb(0.62, 0.44, 0.3))]),
        .. Par(s => [Cubo(1.35 * s, 0.98, 2.72, 0.1, 0.1, 1.05, r.blanco), Cubo(1.35 * s, 0.6, 2.72, 0.06, 0.55, 1, r.blanco)]),
        Sup(r.tileTecho), Cubo(0, 2.62, 2.92, 3.6, 0.16, 1.7, Tono(r.techo, 0.95f), 12), Sup(Celda.Lisa),   // rain runs to the street
        Cubo(0, 0.07, 3.68, 1.3, 0.14, 0.45, UMBRAL),
    ];

    /// <summary>A water tank: its slab is centred on p; drum and lid stand that far above.</summary>
    static Trozo[] TanqueDeTecho(Vector3 p, double losa, double altoLosa, double sube, double alto, double r1, double r2, double altoTapa, double r3, double r4) =>
    [
        Cubo(p.X, p.Y, p.Z, losa, altoLosa, losa, Paleta.Gris),
        Prisma(8, p + V(0, sube, 0), alto, r1, r2, Paleta.Carbon),
        Prisma(8, p + V(0, sube + alto, 0), altoTapa, r3, r4, Paleta.Oscuro(Paleta.Carbon, 0.25f)),
    ];

    // ── roofs ───────────────────────────────────────────────────────────────
    public static void TechoCasaBloques(Bloques b, int variante, float rotY, Celda tileTecho, Color techo, Color cuerpo, Color blanco)
    {
        Quaternion R = Turn.Yaw(rotY);
        Color canaleta = Paleta.Oscuro(techo, 0.45f);
        switch (variante)
        {
            case AZOTEA: b.Poner(Azotea(techo, cuerpo, blanco)); break;
            case A_UN_AGUA:
                b.Poner(Girar(R,
                    Sup(tileTecho), Cubo(0, 3.98, 0, 5.4, 0.26, 5.9, techo, 13), Sup(Celda.Lisa),
                    Cubo(0, 3.3, 2.88, 5.45, 0.15, 0.15, canaleta),
                    Cubo(0, 3.6, -1.3, 4.19, 0.85, 1.6, cuerpo),
                    Cubo(0, 4.02, -1.75, 4.19, 0.45, 0.7, cuerpo)));
                break;
            default:
                const double MEDIO = 2.9;   // from the ridge to the gutter
                double h = variante == A_DOS_AGUAS ? 2.4 : 1.55, grados = Math.Atan2(h, MEDIO) * Calc.DEG, largo = Math.Sqrt(MEDIO * MEDIO + h * h) + 0.35;
                b.Poner(Girar(R,
                [
                    Sup(tileTecho), .. Par(s => [Cubo(1.42 * s, 3.28 + h / 2, 0, largo, 0.24, 5.8, techo, gz: -s * grados)]), Sup(Celda.Lisa),
                    Cubo(0, h + 3.3, 0, 0.62, 0.3, 5.95, Tono(techo, 0.85f)),
                    .. Par(s => [Cubo(3.02 * s, 3.24, 0, 0.15, 0.15, 5.85, canaleta)]),
                    .. variante == A_DOS_AGUAS
                        ? [Hastial(3.2, 0.9, 3.63), Hastial(2.3, 0.38, 4.27), Hastial(1.3, 0.45, 4.68)]
                        : (Trozo[])[Hastial(2.6, 0.7, 3.53), Hastial(1.3, 0.4, 4.05)],
                ]));
                break;
        }

        Trozo Hastial(double ancho, double alto, double y) => Cubo(0, y, 0, ancho, alto, 4.19, cuerpo);
    }

    static Trozo[] Azotea(Color techo, Color cuerpo, Color blanco)
    {
        return
        [
            Sup(Celda.Hormigon), Cubo(0, 3.34, 0, 4.9, 0.32, 4.9, Paleta.Mix(Paleta.Gris, techo, 0.3f)), Sup(Celda.Lisa),
            .. Serie(4, k =>
            [
                Borde(k, 2.44, 3.42, 5.06, 0.16, 0.3, blanco),
                Borde(k, 2.36, 3.81, 4.9, 0.62, 0.3, cuerpo),
                Borde(k, 2.36, 4.17, 5, 0.1, 0.36, Paleta.Oscuro(cuerpo, 0.35f)),
            ]),
            .. TanqueDeTecho(V(1.45, 3.58, -1.35), 0.85, 0.16, 0.08, 0.7, 0.45, 0.42, 0.14, 0.3, 0.05),
            Sup(Celda.Chapa), Cubo(-1.25, 3.7, 1.15, 0.8, 0.4, 0.52, Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.45f)), Sup(Celda.Lisa),
            Cubo(-0.45, 3.78, -1.55, 0.1, 0.55, 0.1, Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.3f)),
        ];

        static Trozo Borde(int lado, double lejos, double y, double largo, double alto, double grueso, Color c)
        {
            double d = (lado & 1) == 0 ? lejos : -lejos;
            return lado < 2 ? Cubo(0, y, d, largo, alto, grueso, c) : Cubo(d, y, 0, grueso, alto, largo, c);
        }
    }

    // ── what breaks the outline ─────────────────────────────────────────────
    const int MASTIL = 1, TOLDO_ENTRADA = 2, BALCON = 3;

    public static void RompeSilueta(Node casa, int cual, float yTecho, ref Dado d, Material matBlanco, Color cuerpo)
    {
        Material gris = Fabrica.Lit(new(0.62f, 0.64f, 0.66f));
        switch (cual)
        {
            case 0:
                double x = Lado(1.25, ref d, -1);
                Fabrica.Prisma("Tanque", casa, Fabrica.Lit(new(0.42f, 0.64f, 0.74f)), 8, false, V(x, yTecho + 0.62, 0.9), Vector3.Zero, V(0.55, 0.38, 0.55));
                casa.Bloque("PataTanque", gris, x, yTecho + 0.18, 0.9, 0.5, 0.4, 0.5);
                break;
            case MASTIL:
                x = Lado(1.5, ref d, -1);
                casa.Bloque("Mastil", gris, x, yTecho + 0.62, 0.4, 0.09, 1.25, 0.09);
                casa.Bloque("Cruz", gris, x, yTecho + 1.06, 0.4, 0.95, 0.08, 0.08);
                break;
            case TOLDO_ENTRADA:
                casa.Bloque("Alero", matBlanco, 0, 2.32, 2.52, 2, 0.14, 1.05, gx: 16);
                break;
            case BALCON:
                casa.Bloque("LosaBalcon", matBlanco, 0, 2.28, 2.55, 2.4, 0.16, 0.95);
                casa.Bloque("BarandaBalcon", matBlanco, 0, 2.62, 2.98, 2.4, 0.52, 0.1);
                break;
            case 4:
                Material lona = Fabrica.Lit(TonoVariado(cuerpo, 0) * 0.9f);
                for (int s = -1; s <= 1; s += 2) casa.Bloque("Toldo", lona, 1.3 * s, 2.58, 2.36, 1.45, 0.1, 0.62, gx: 24);
                break;
            case 5:
                x = Lado(2.32, ref d, 1);
                for (int k = 0; k < 3; k++) casa.Bloque("Pelda" + k, Fabrica.Lit(new(0.58f, 0.44f, 0.34f)), x, 0.3 + 0.52 * k, -1.35 + 0.55 * k, 0.55, 0.14, 0.85);
                break;
            default:
                x = Lado(2.35, ref d, 1);
                casa.Bloque("Mirador", Fabrica.Lit(TonoVariado(cuerpo, 2)), x, 1.75, 0.2, 0.7, 1.5, 1.9);
                casa.Bloque("TechitoMirador", matBlanco, x, 2.58, 0.2, 0.9, 0.16, 2.1);
                break;
        }

        static double Lado(double x, ref Dado d, int primero) => d.Chance(0.5f) ? primero * x : -primero * x;
    }

    /// <summary>The bay window of a house in a laid out block.</summary>
    public static void DetalleCasaDeBarrio(Node casa, int variante)
    {
        int s = variante == 0 ? 1 : -1;
        Color marco = Rgb(0.87, 0.85, 0.78);
        PiezaDeProp(casa, "MiradorArquitectonico", "urban_mirador_v1_" + variante, true, b => b.Poner(
            Sup(Celda.Sillares), Cubo(2.2 * s, 1.45, -0.3, 0.45, 1.55, 1.5, marco), Sup(Celda.Lisa),
            Cubo(2.44 * s, 1.57, -0.3, 0.06, 1.04, 1.22, Rgb(0.26, 0.4, 0.47)),
            Cubo(2.49 * s, 1.57, -0.3, 0.08, 1.1, 0.07, marco),
            Cubo(2.27 * s, 0.74, -0.3, 0.65, 0.12, 1.66, marco),
            Cubo(2.24 * s, 2.3, -0.3, 0.65, 0.14, 1.72, Paleta.Carbon)));
    }

    // ── cabin ───────────────────────────────────────────────────────────────
    static void CabaniaDeBloques(Node padre, Vector3 pos, float rotY, int semilla)
    {
        int a = Calc.Abs(semilla) % 3;
        Color madera = a switch { 0 => new(0.82f, 0.58f, 0.32f), 1 => new(0.7f, 0.44f, 0.26f), _ => new(0.62f, 0.54f, 0.44f) }, maderaOsc = Tono(madera, 0.78f);
        Color techo = a == 2 ? new(0.34f, 0.3f, 0.28f) : new(0.42f, 0.3f, 0.22f), marco = new(0.9f, 0.86f, 0.76f), piedra = new(0.62f, 0.6f, 0.58f);
        Node casa = Fabrica.Vacio("Casa", padre, pos, rotY);

        PiezaDeProp(casa, "CuerpoCab", "cabania_cuerpo_" + a, true, b => b.Poner(
        [
            Sup(Celda.Tablas), .. Serie(5, i =>   // courses of logs whose ends cross at the corners
            {
                double y = 0.62 * (i + 0.5), cabo = 0.5332;
                bool par = (i & 1) == 0;
                return
                [
                    par ? Cubo(0, y, 0, 6.4, 0.62, 5, madera) : Cubo(0, y, 0, 6.32, 0.62, 4.92, Tono(madera, 0.92f)),
                    .. Par(sz => Par(sx => [par
                        ? Cubo(3.38 * sx, y, 2.22 * sz, 0.4, cabo, cabo, maderaOsc)
                        : Cubo(2.92 * sx, y, 2.68 * sz, cabo, cabo, 0.4, maderaOsc)])),
                ];
            }), Sup(Celda.Lisa),
            .. Serie(3, k => [Cubo(0, 3.38 + 0.56 * k, 0, 5.2 - 2.1 * k, 0.56, 4.4, Tono(madera, 0.95f))]),
        ]));
        PiezaDeProp(casa, "TechoCab", "cabania_techo_" + a, true, b => b.Poner(
        [
            Sup(Celda.Tablas), .. Par(s => [Cubo(1.72 * s, 4.13, 0, 4.2, 0.28, 6.6, techo, gz: -34 * s)]), Sup(Celda.Lisa),
            Cubo(0, 5.27, 0, 0.95, 0.3, 6.7, Tono(techo, 0.85f)),
        ]));
        PiezaDeProp(casa, "DetalleCab", "cabania_detalle_" + a, true, b => b.Poner(
        [
            Cubo(-1.2, 1.05, 2.53, 1.3, 2.1, 0.1, marco),
            Sup(Celda.Puerta), Cubo(-1.2, 1, 2.59, 1, 1.95, 0.08, maderaOsc), Sup(Celda.Lisa),
            Cubo(1.5, 1.55, 2.53, 1.5, 1.2, 0.1, marco),
            Cubo(1.5, 1.55, 2.57, 1.24, 0.96, 0.06, Rgb(1, 0.88, 0.55)),
            Cubo(1.5, 1.55, 2.61, 0.1, 0.96, 0.04, marco),
            Cubo(1.5, 1.55, 2.61, 1.24, 0.1, 0.04, marco),
            Sup(Celda.Sillares), Cubo(3.55, 2.1, -0.8, 0.9, 4.2, 0.9, piedra), Sup(Celda.Lisa),
            Cubo(3.55, 4.35, -0.8, 1.1, 0.3, 1.1, Tono(piedra, 0.8f)),
            Cubo(-1.2, 0.12, 3, 1.5, 0.24, 0.8, Tono(piedra, 0.92f)),
            .. Serie(6, i => [Cubo(-3.65, 0.22 + 0.42 * (i / 3), -1.2 + 0.5 * (i % 3), 0.38, 0.7, 0.38, (i & 1) == 0 ? maderaOsc : Tono(madera, 0.85f), gz: 90)]),   // firewood
        ]));
        if (a != 1) HumoChimenea(casa, new(3.55f, 4.5f, -0.8f));
        casa.Tragable("Casa", 4, 120);
    }
}
