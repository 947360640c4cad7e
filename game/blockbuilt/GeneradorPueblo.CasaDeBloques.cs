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

    const int A_DOS_AGUAS = 0, A_DOS_AGUAS_BAJO = 1, AZOTEA = 2, A_UN_AGUA = 3;   // forms of the roof

    /// <summary>Where chimneys and roof extras begin, by the form of the roof.</summary>
    public static readonly float[] Y_TECHO = [4.5f, 4.05f, 3.5f, 4.05f];

    static readonly Color
        BLANCO_CASA = new(0.97f, 0.97f, 0.95f), UMBRAL = new(0.86f, 0.83f, 0.76f),
        LADRILLO_CASA = new(0.7f, 0.5f, 0.45f), LADRILLO_OSC = new(0.62f, 0.43f, 0.4f);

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
            cuerpo = Agrisar(TonoVariado(paletaCasas[id % 6], f.E(0, 3)), GrisDePared);
            techo = Agrisar(TonoVariado(paletaTechos[id / 2 % 5], f.E(0, 3)), GrisDeTecho);
            tilePared = f.E(0, 5) switch { 0 or 1 => Celda.Revoque, 2 => Celda.Ladrillos, 3 => Celda.Tablas, _ => Celda.Siding };
            tileTecho = f.E(0, 4) switch { 0 or 1 => Celda.Tejas, 2 => Celda.Tejuelas, _ => Celda.Chapa };
            vTecho = f.Chance(0.5f) ? A_DOS_AGUAS : f.E(1, 4);
            rotTecho = id % 2 * 90f;
            yTecho = Y_TECHO[vTecho];
            tieneChimenea = f.Chance(0.7f);
            lxChim = f.Chance(0.5f) ? 1.2f : -1.2f;
            f.F();   // chooses nothing, but without this step every draw below would change
            tienePorche = f.Chance(0.4f);
            cPuerta = (id & 1) == 0 ? new(0.88f, 0.35f, 0.35f) : new(0.45f, 0.7f, 0.88f);
            decoTanque = f.Chance(0.55f);
            decoBuhardilla = f.Chance(0.5f);
            esqCanio = f.E(0, 4);
            tieneAC = f.Chance(0.12f);
            tieneParrilla = f.Chance(0.3f);
        }
    }

    static void CasaDeBloques(Node padre, Vector3 pos, float rotY, int semilla, float escala)
    {
        Node casa = Fabrica.Vacio("Casa", padre, pos, rotY);
        if (escala != 1f) casa.LocalScale = new(escala);

        int id = Calc.Abs(semilla) % CASAS_DISTINTAS;
        var r = new RecetaCasa(id);
        PiezaDeProp(casa, "CuerpoCasa", $"casa2_m{id}_g{Calc.Round(grisura * 100f)}", sombra: true, b => ArmarCasa(b, r));
        Material luz = Fabrica.Emisivo(colVentana, colVentana, 1.3f);
        for (int s = -1; s <= 1; s += 2) casa.Bloque("Vent", luz, 1.3 * s, 1.9, 2.13, 0.8, 0.8, 0.08);
        if (r.tieneChimenea && Calc.Abs(semilla) % 12 == 2) HumoChimenea(casa, new(r.lxChim, r.yTecho + 1.45f, -0.6f));

        var d = new Dado(unchecked(semilla * 9781 + 4231));
        if (d.Chance(0.45f))
        {
            int cual = d.E(0, SILUETAS);
            if (r.tienePorche && cual is TOLDO_ENTRADA or BALCON) cual = MASTIL;   // there is a roof already
            RompeSilueta(casa, cual, r.yTecho, ref d, Fabrica.Lit(r.blanco), r.cuerpo);
        }
        casa.Tragable("Casa");
    }

    // ── body ────────────────────────────────────────────────────────────────
    static void ArmarCasa(Bloques b, RecetaCasa r)
    {
        b.Poner(ParedesDeCasa(r));
        if (r.tilePared == Celda.Revoque) b.Poner(EsquinasDeCasa(r.blanco));
        TechoCasaBloques(b, r.vTecho, r.rotTecho, r.tileTecho, r.techo, r.cuerpo, r.blanco);

        Quaternion conElTecho = Turn.Yaw(r.rotTecho);
        if (r.decoBuhardilla && r.vTecho == A_DOS_AGUAS) b.Poner(Girar(conElTecho, BuhardillaDeCasa(r)));
        if (r.decoTanque && r.vTecho is A_DOS_AGUAS_BAJO or A_UN_AGUA)
        {
            Vector3 lugar = r.vTecho == A_DOS_AGUAS_BAJO ? V(0, 4.9, 1.55) : V(0.95, 4.42, -1.45);
            b.Poner(Girar(conElTecho, TanqueDeTecho(lugar,
                losa: (lado: 0.78, alto: 0.15),
                cuba: (sube: 0.07, alto: 0.62, radio: 0.4, arriba: 0.37),
                tapa: (alto: 0.12, radio: 0.26, arriba: 0.04))));
        }
        if (r.vTecho != AZOTEA) b.Poner(BajadaDeCasa(r.esqCanio));
        if (r.tieneAC) b.Poner(AireDeCasa());
        if (r.tieneParrilla) b.Poner(ParrillaDeCasa());
        b.Poner(AberturasDeCasa(r));
        if (r.tieneChimenea) b.Poner(ChimeneaDeCasa(r));
        b.Poner(r.tienePorche ? PorcheDeCasa(r) : SenderoDeCasa());
    }

    static Trozo[] ParedesDeCasa(RecetaCasa r) =>
    [
        //                        x  y     z  width height depth
        Sup(r.tilePared),    Cubo(0, 1.6,  0, 4.2,  3.2,   4.2,  r.cuerpo),                // walls
        Sup(Celda.Sillares), Cubo(0, 0.2,  0, 4.35, 0.4,   4.35, Tono(r.cuerpo, 0.72f)),   // plinth
        Sup(Celda.Lisa),     Cubo(0, 3.05, 0, 4.5,  0.22,  4.5,  r.blanco),                // cornice
    ];

    static Trozo[] EsquinasDeCasa(Color blanco) => Par(sx => Par(sz => Serie(4, k =>
    [
        //         x          y                z          width height depth
        (k & 1) == 0
            ? Cubo(2.08 * sx, 0.62 + 0.68 * k, 2.08 * sz, 0.32, 0.46,  0.32, blanco)                 // long corner stone
            : Cubo(2.05 * sx, 0.62 + 0.68 * k, 2.05 * sz, 0.26, 0.46,  0.26, Tono(blanco, 0.93f)),   // short one
    ])));

    /// <summary>High enough for its window to look out of the roof.</summary>
    static Trozo[] BuhardillaDeCasa(RecetaCasa r) =>
    [
        //                     x     y     z     width height depth
                          Cubo(1.3,  4.55, 1.05, 0.85, 0.95,  0.85, r.cuerpo),                        // dormer
                          Cubo(1.72, 4.65, 1.05, 0.06, 0.44,  0.44, Rgb(0.99, 0.93, 0.76)),           // its window
        Sup(r.tileTecho), Cubo(1.28, 5.11, 1.05, 1.05, 0.1,   1,    Tono(r.techo, 0.95f), gz: -14),   // its roof
        Sup(Celda.Lisa),
    ];

    static Trozo[] BajadaDeCasa(int esquina)
    {
        double x = (esquina & 1) == 0 ? 2.17 : -2.17, z = esquina < 2 ? 2.02 : -2.02;
        Color zinc = Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.4f);
        return
        [
            //   x  y     z         width height depth
            Cubo(x, 1.58, z,        0.1,  3.05,  0.1,  zinc),   // downpipe
            Cubo(x, 3.14, 0.93 * z, 0.1,  0.1,   0.34, zinc),   // its elbow
        ];
    }

    static Trozo[] AireDeCasa() =>
    [
        //    x     y     z     width height depth
        Cubo(-2.22, 1.02, 0.75, 0.3,  0.44,  0.58, Paleta.Mix(Paleta.Gris, Paleta.Blanco, 0.55f)),   // air conditioner
        Cubo(-2.39, 1.02, 0.75, 0.04, 0.36,  0.48, Paleta.Gris),                                     // its grille
    ];

    static Trozo[] ParrillaDeCasa() =>
    [
        //                         x     y      z     width height depth
        Sup(Celda.Ladrillos), Cubo(0.95, 0.5,  -2.42, 0.92, 1,     0.62, LADRILLO_CASA),                        // barbecue
        Sup(Celda.Lisa),      Cubo(0.95, 1.04, -2.42, 1.04, 0.1,   0.72, Paleta.Oscuro(Paleta.Carbon, 0.1f)),   // grill
                              Cubo(0.95, 1.42, -2.55, 0.34, 0.68,  0.34, LADRILLO_OSC),                         // flue
    ];

    /// <summary>The panes of the front windows are not among them: they glow, so they are objects of their own.</summary>
    static Trozo[] AberturasDeCasa(RecetaCasa r) =>
    [
        //                            x         y      z     width height depth
                                 Cubo(0,        1.05,  2.09, 1.2,  2.1,   0.1,  r.blanco),               // door frame
        Sup(Celda.Puerta),       Cubo(0,        0.95,  2.13, 1,    1.9,   0.08, r.cPuerta),              // door
        Sup(Celda.Lisa),
        .. Par(s =>
        [
                                 Cubo(1.3 * s,  1.9,   2.1,  1.15, 1.15,  0.09, r.blanco),               // frame of a front window
                                 Cubo(1.3 * s,  2.54,  2.15, 1.32, 0.15,  0.16, r.blanco),               // lintel
                                 Cubo(1.3 * s,  1.28,  2.16, 0.95, 0.14,  0.22, r.blanco),               // sill
        ]),
        .. Par(s =>
        [
                                 Cubo(2.13 * s, 1.9,  -0.6,  0.09, 1.2,   1.2,  r.blanco),               // frame of a side window
            Sup(Celda.Persiana), Cubo(2.17 * s, 1.9,  -0.6,  0.07, 1,     1,    Rgb(0.93, 0.9, 0.82)),   // its shutter
            Sup(Celda.Lisa),
        ]),
    ];

    static Trozo[] ChimeneaDeCasa(RecetaCasa r) =>
    [
        //                         x         y                 z    width height depth
        Sup(Celda.Ladrillos), Cubo(r.lxChim, r.yTecho + 0.45, -0.6, 0.55, 1.5,   0.55, LADRILLO_CASA),   // chimney
        Sup(Celda.Lisa),      Cubo(r.lxChim, r.yTecho + 1.28, -0.6, 0.72, 0.25,  0.72, LADRILLO_OSC),    // its cap
    ];

    static Trozo[] SenderoDeCasa() =>
    [
        //                     x                            y      z                width height depth
                          Cubo(0,                           0.09,  2.38,            1.3,  0.18,  0.5,  UMBRAL),     // landing
        .. Serie(3, i => [Cubo((i & 1) == 0 ? 0.06 : -0.06, 0.045, 2.85 + 0.62 * i, 0.68, 0.09,  0.5,  UMBRAL)]),   // stepping stones
    ];

    static Trozo[] PorcheDeCasa(RecetaCasa r) =>
    [
        //                        x         y     z     width height depth
        Sup(Celda.Sillares), Cubo(0,        0.09, 2.85, 3.2,  0.18,  1.3,  UMBRAL),                         // deck
        Sup(Celda.Lisa),
        .. Par(s =>         [Cubo(1.35 * s, 1.32, 3.32, 0.18, 2.3,   0.18, Rgb(0.62, 0.44, 0.3))]),         // posts
        .. Par(s =>
        [
                             Cubo(1.35 * s, 0.98, 2.72, 0.1,  0.1,   1.05, r.blanco),                       // rail
                             Cubo(1.35 * s, 0.6,  2.72, 0.06, 0.55,  1,    r.blanco),                       // panel
        ]),
        Sup(r.tileTecho),    Cubo(0,        2.62, 2.92, 3.6,  0.16,  1.7,  Tono(r.techo, 0.95f), gx: 12),   // roof: rain runs to the street
        Sup(Celda.Lisa),     Cubo(0,        0.07, 3.68, 1.3,  0.14,  0.45, UMBRAL),                         // step
    ];

    /// <summary>The bay window of a house in a laid out block.</summary>
    public static void DetalleCasaDeBarrio(Node casa, int variante)
    {
        int s = variante == 0 ? 1 : -1;
        Color marco = Rgb(0.87, 0.85, 0.78);
        PiezaDeProp(casa, "MiradorArquitectonico", "urban_mirador_v1_" + variante, sombra: true, b => b.Poner(
        [
            //                        x         y      z    width height depth
            Sup(Celda.Sillares), Cubo(2.2 * s,  1.45, -0.3, 0.45, 1.55,  1.5,  marco),                  // body
            Sup(Celda.Lisa),     Cubo(2.44 * s, 1.57, -0.3, 0.06, 1.04,  1.22, Rgb(0.26, 0.4, 0.47)),   // glass
                                 Cubo(2.49 * s, 1.57, -0.3, 0.08, 1.1,   0.07, marco),                  // mullion
                                 Cubo(2.27 * s, 0.74, -0.3, 0.65, 0.12,  1.66, marco),                  // sill
                                 Cubo(2.24 * s, 2.3,  -0.3, 0.65, 0.14,  1.72, Paleta.Carbon),          // head
        ]));
    }
}
