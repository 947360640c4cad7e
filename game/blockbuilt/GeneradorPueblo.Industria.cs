using static Kuvra.Trozo;

namespace Kuvra;

// Industry of the block-built town: shed, container, factory chimney, tower crane.
public static partial class GeneradorPueblo
{
    static void GalponDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Galpon", padre, pos);
        Color zinc = Rgb(0.4, 0.43, 0.47), pilastra = Rgb(0.68, 0.61, 0.49), claro = Rgb(0.95, 0.94, 0.9);
        PiezaDeProp(raiz, "CuerpoG", "galpon_cuerpo_t59", true, b => b.Poner(
            Sup(Celda.Hormigon), Cubo(0, 0.22, 0, 7.12, 0.44, 9.12, Rgb(0.58, 0.57, 0.55)),
            Sup(Celda.Chapa), Cubo(0, 1.82, 0, 7, 2.76, 9, Rgb(0.82, 0.74, 0.6))));
        PiezaDeProp(raiz, "TechoG", "galpon_techo_t5", true, b => b.Poner(
        [
            Sup(Celda.Chapa), .. Serie(5, i => [Cubo(0, 3.2 + (i + 0.5) * 0.29, 0, 7.5 * (1 - i / 5.0), 0.3074, 9.6, Rgb(0.72, 0.76, 0.8))]), Sup(Celda.Lisa),
            Cubo(0, 4.75, 0, 0.8, 0.26, 9.7, zinc),
            .. Cada([-1, 0, 1], k => [Cubo(0, 5.07, 3 * k, 0.6, 0.5, 0.6, zinc)]),
            .. Par(s => [Cubo(3.7 * s, 3.14, 0, 0.2, 0.2, 9.64, zinc), .. Par(t => [Cubo(3.6 * s, 1.62, 4.38 * t, 0.16, 3.05, 0.16, zinc)])]),
        ]));
        PiezaDeProp(raiz, "PortonG", "galpon_detalles_t10", false, b => b.Poner(
        [
            .. Par(s => [.. Serie(5, k => [Cubo(3.56 * s, 1.8, 2 * k - 4, 0.14, 2.66, 0.24, pilastra)]), .. Par(t => [Cubo(3.3 * t, 1.8, 4.56 * s, 0.24, 2.66, 0.14, pilastra)])]),
            .. Par(a =>
            [
                Sup(Celda.Persiana), Cubo(0, 1.35, 4.57 * a, 3.4, 2.7, 0.12, Rgb(0.28, 0.4, 0.58)), Sup(Celda.Lisa),
                Cubo(0, 1.35, 4.65 * a, 0.08, 2.6, 0.05, claro),
                Cubo(0, 0.55, 4.65 * a, 3.4, 0.12, 0.05, claro), Cubo(0, 1.8, 4.65 * a, 3.4, 0.12, 0.05, claro),
                Cubo(0, 2.86, 4.64 * a, 4.8, 0.16, 0.2, Rgb(0.3, 0.31, 0.34)),
                .. Par(s => [Cubo(2.5 * s, 2.35, 4.55 * a, 1.1, 0.75, 0.08, claro), Cubo(2.5 * s, 2.35, 4.58 * a, 0.9, 0.55, 0.06, PANEL_CLARO)]),
                .. Serie(4, k => [Cubo(3.54 * a, 2.35, 2 * k - 3, 0.08, 0.75, 1.2, claro), Cubo(3.57 * a, 2.35, 2 * k - 3, 0.06, 0.55, 1, PANEL_CLARO)]),
            ]),
        ]));
        raiz.Tragable("Galpon", 4, 150);
    }

    static readonly Color[] CONTENEDORES = [new(0.25f, 0.5f, 0.35f), new(0.55f, 0.3f, 0.25f), new(0.3f, 0.4f, 0.6f)];

    static void ContenedorDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Contenedor", padre, pos, rotY);
        Color marco = Rgb(0.26, 0.27, 0.3), cierre = Rgb(0.86, 0.87, 0.89), rojo = Rgb(0.86, 0.22, 0.22);
        PiezaDeProp(raiz, "CajaCo", "contenedor_caja_t5", true, b => b.Poner(Sup(Celda.Chapa), Cubo(0, 1.15, 0, 2.4, 2, 1.6, Color.White)), MatAtlasTinte(CONTENEDORES[KuvraLowPoly.VarianteEn(pos, 1f, 3f) % 3]));
        PiezaDeProp(raiz, "MarcoCo", "contenedor_estructura", false, b => b.Poner(
        [
            .. Par(sx => Par(sz => [Cubo(1.2 * sx, 1.15, 0.8 * sz, 0.18, 2.1, 0.18, marco)])),
            .. Par(s => [Cubo(0, 2.19, 0.8 * s, 2.4, 0.1, 0.14, marco), Cubo(1.2 * s, 2.19, 0, 0.14, 0.1, 1.6, marco), Cubo(0, 0.08, 0.55 * s, 2.3, 0.16, 0.26, Rgb(0.17, 0.17, 0.19))]),
            .. Serie(5, i => [Cubo(-1 + 0.5 * i, 2.17, 0, 0.1, 0.06, 1.5, marco)]),
            Cubo(-1.215, 1.15, 0, 0.03, 1.8, 0.05, Rgb(0.12, 0.12, 0.13)),
            .. Cada([-0.56, -0.22, 0.22, 0.56], z => [Cubo(-1.26, 1.12, z, 0.07, 1.86, 0.07, cierre), Cubo(-1.3, 0.98, z < 0 ? z + 0.08 : z - 0.08, 0.05, 0.16, 0.14, cierre)]),
        ]), MatVC());
        PiezaDeProp(raiz, "LogoCo", "contenedor_logo", false, b => b.Poner(Par(a =>
        [
            Cubo(0.35, 1.25, 0.84 * a, 0.96, 0.46, 0.06, Rgb(0.96, 0.96, 0.94)),
            Cubo(0.35, 1.41, 0.885 * a, 0.42, 0.08, 0.03, rojo), Cubo(0.35, 1.09, 0.885 * a, 0.42, 0.08, 0.03, rojo),
            Cubo(0.35, 1.25, 0.885 * a, 0.44, 0.08, 0.03, rojo, gz: -34 * a),
        ])), MatVC());
        raiz.Tragable("Contenedor", 2, 40);
    }

    static void ChimeneaDeBloques(Node padre, Vector3 pos, bool humo)
    {
        Node raiz = Fabrica.Vacio("Chimenea", padre, pos);
        Color ladrillo = Rgb(0.66, 0.4, 0.32), zinc = Rgb(0.5, 0.55, 0.6), claro = Rgb(0.92, 0.9, 0.86), w = Color.White;
        PiezaDeProp(raiz, "BaseCh", "chimenea_base_t6_1_5_11", true, b => b.Poner(
            Sup(Celda.Sillares), Cubo(0, 0.14, -0.25, 2.5, 0.28, 2.5, Rgb(0.6, 0.58, 0.55)),
            Sup(Celda.Ladrillos), Cubo(0, 0.99, -0.25, 2.4, 1.42, 2.4, ladrillo),
            Sup(Celda.Chapa), Cubo(0, 1.76, -0.25, 2.7, 0.14, 2.7, zinc),
            Sup(Celda.Puerta), Cubo(0, 0.6, -1.48, 1, 1.2, 0.08, Rgb(0.42, 0.3, 0.2)), Sup(Celda.Lisa),
            Cubo(0, 1.24, -1.5, 1.16, 0.14, 0.12, claro),
            Cubo(-1.23, 1.15, 0.2, 0.08, 0.5, 0.6, claro), Cubo(-1.25, 1.15, 0.2, 0.06, 0.36, 0.46, PANEL_CLARO),
            Cubo(0, 1.66, -1.58, 2.7, 0.13, 0.13, zinc)));
        PiezaDeProp(raiz, "TuboCh", "chimenea_tubo_t1", true, b => b.Poner(
            Sup(Celda.Ladrillos), Prisma(8, V(0, 1.5, 0), 3.6, 0.95, 0.95, ladrillo), Prisma(8, V(0, 5.1, 0), 3.2, 0.8, 0.8, ladrillo), Prisma(8, V(0, 8.3, 0), 2.55, 0.66, 0.66, ladrillo)));
        PiezaDeProp(raiz, "FranjaCh", "chimenea_franjas_t6", false, b => b.Poner(
            Sup(Celda.Sillares), Prisma(8, V(0, 2.6, 0), 0.42, 1.03, 1.03, w), Prisma(8, V(0, 4.85, 0), 0.5, 1.04, 1.04, w), Prisma(8, V(0, 8.05, 0), 0.5, 0.88, 0.88, w)), MatAtlasTinte(claro));
        PiezaDeProp(raiz, "BocaCh", "chimenea_boca_t5", false, b => b.Poner(
            Sup(Celda.Chapa), Prisma(8, V(0, 10.85, 0), 0.45, 0.7, 0.92, w), Prisma(8, V(0, 11.3, 0), 0.14, 0.96, 0.96, w)), MatAtlasTinte(new(0.33f, 0.31f, 0.3f)));
        if (humo) HumoAlto(raiz);
        raiz.Tragable("Chimenea", 4, 180);
        Obstruir(raiz, 12f, 2.2f);
    }

    // ── tower crane ─────────────────────────────────────────────────────────
    sealed record PinturaGrua(Color Pintura, Color Comida, Color Oxido, Color Oscuro, Color Acero)
    {
        public static PinturaGrua De(int i)
        {
            Color pintura = i switch { 0 => new(0.95f, 0.72f, 0.12f), 1 => new(0.85f, 0.25f, 0.18f), _ => new(0.25f, 0.45f, 0.8f) }, oxido = new(0.48f, 0.28f, 0.15f);
            return new(pintura, Color.Lerp(pintura, oxido, 0.45f), oxido, Tono(pintura, 0.55f), new(0.35f, 0.36f, 0.4f));
        }
    }

    const double SECCION_GRUA = 1.45;   // metres of tower

    static void GruaDeBloques(Node padre, Vector3 pos, int semilla)
    {
        int color = Calc.Abs(semilla) % 3, porte = Calc.Abs(semilla / 7) % 3, pisos = 2 * porte + 6;
        PinturaGrua p = PinturaGrua.De(color);
        Node raiz = Fabrica.Vacio("GruaTorre", padre, pos);
        PiezaDeProp(raiz, "TorreGr", $"grua_torre_v3_{color}_{porte}", true, b => b.Poner(TorreDeGrua(p, color, pisos)));
        float tope = pisos * (float)SECCION_GRUA + 0.75f;
        Node pluma = Fabrica.Vacio("PlumaGiro", raiz, new(0f, tope, 0f), Calc.Repeat(unchecked(Calc.Abs(semilla) * 47), 360));
        pluma.Add<GiroSimple>().velocidad = (semilla & 1) != 0 ? -4.5f : 4.5f;
        PiezaDeProp(pluma, "PlumaGr", "grua_pluma_v3_" + color, true, b => b.Poner(PlumaDeGrua(p)));

        posGruas.Add(raiz.Position);
        raiz.Tragable("Grua", 4, 220);
        Obstruir(raiz, tope + 2.5f, 1.6f);
    }

    static Trozo[] TorreDeGrua(PinturaGrua p, int color, int pisos)
    {
        double H = pisos * SECCION_GRUA + 0.4;
        return
        [
            Sup(Celda.Hormigon), Cubo(0, 0.3, 0, 2.4, 0.6, 2.4, Rgb(0.62, 0.6, 0.56)), Sup(Celda.Lisa),
            .. Par(sx => Par(sz =>
            [
                Cubo(0.55 * sx, 0.6 + H / 2, 0.55 * sz, 0.15, H, 0.15, p.Pintura),
                Cubo(0.55 * sx, 1.05, 0.55 * sz, 0.16, 0.9, 0.16, p.Comida),
                Cubo(0.55 * sx, 0.66, 0.55 * sz, 0.17, 0.18, 0.17, p.Oxido),
            ])),
            .. Serie(pisos, i =>
            {
                double y = 1.3 + SECCION_GRUA * i, e = (i & 1) == 0 ? 38 : -38, lado = (i & 2) == 0 ? -0.55 : 0.55;
                Color gastada = (i + color) % 3 == 0 ? p.Comida : p.Oscuro;
                return
                [
                    Cubo(0, y, -0.55, 1.35, 0.09, 0.09, gastada, gz: e), Cubo(0, y, 0.55, 1.35, 0.09, 0.09, p.Oscuro, gz: -e),
                    Cubo(-0.55, y, 0, 0.09, 0.09, 1.35, p.Oscuro, e), Cubo(0.55, y, 0, 0.09, 0.09, 1.35, gastada, -e),
                    .. (i & 1) == 0 ? [Cubo(lado, y + 0.35, -lado, 0.17, 0.22, 0.17, p.Oxido)] : (Trozo[])[],
                ];
            }),
        ];
    }

    static Trozo[] PlumaDeGrua(PinturaGrua p) =>
    [
        Cubo(0.55, 0.55, 0, 1.5, 1.3, 1.2, p.Pintura),   // cab
        Cubo(0.15, 0.95, 0.61, 0.34, 0.4, 0.02, p.Comida), Cubo(-0.1, 0.5, -0.61, 0.26, 0.55, 0.02, p.Comida),
        Cubo(1.31, 0.62, 0, 0.06, 0.7, 0.9, Rgb(0.55, 0.75, 0.88)),
        Cubo(5.6, 1.05, 0, 9.4, 0.13, 0.13, p.Pintura), Cubo(5.6, 0.45, 0, 9.4, 0.13, 0.13, p.Pintura),   // jib
        Cubo(3.1, 0.45, 0, 1.4, 0.14, 0.14, p.Comida), Cubo(8.2, 0.45, 0, 1, 0.14, 0.14, p.Comida),
        Cubo(9.9, 0.75, 0, 0.5, 0.7, 0.15, p.Oxido),
        .. Serie(8, i => [Cubo(1.6 + 1.15 * i, 0.75, 0, 0.85, 0.08, 0.08, p.Oscuro, gz: (i & 1) == 0 ? 44 : -44)]),
        Cubo(-2.4, 0.85, 0, 3.2, 0.14, 0.9, p.Pintura),
        Sup(Celda.Hormigon), Cubo(-3.4, 0.35, 0, 1, 1.1, 1.3, Rgb(0.58, 0.56, 0.52)), Sup(Celda.Lisa),
        Cubo(0, 2.2, 0, 0.16, 2.2, 0.16, p.Pintura),
        Cubo(3.6, 2.15, 0, 7.6, 0.055, 0.055, p.Acero, gz: -17), Cubo(-1.9, 2.35, 0, 4.2, 0.055, 0.055, p.Acero, gz: 33),
        Cubo(7.4, 0.32, 0, 0.5, 0.22, 0.4, p.Oscuro),
        Cubo(7.4, -2.1, 0, 0.05, 4.7, 0.05, p.Acero), Cubo(7.4, -4.5, 0, 0.34, 0.4, 0.16, p.Pintura),
    ];
}
