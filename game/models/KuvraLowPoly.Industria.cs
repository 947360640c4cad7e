using static Kuvra.Trozo;

namespace Kuvra;

// Shed, container, chimney, tower crane.
public static partial class KuvraLowPoly
{
    public static Material? indMatBocaChimenea;

    public static void IndBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col) => AgroBarra(g, a, b, grosor, col);

    /// <summary>A plain window, lit or dark by its place in the model.</summary>
    public static void IndVentana(Geometry g, Vector3 p, float w, float h, Quaternion q)
    {
        Superficie antes = g.Surface;
        bool encendida = HayLuz(p, 0.4f);
        g.Surface = Superficie.Liso;
        g.Box(p, new(w + 0.2f, h + 0.2f, 0.1f), Trim, q);
        g.Surface = encendida ? Superficie.Luz : Superficie.Liso;
        g.Box(p + q.Apply(new(0f, 0f, 0.065f)), new(w, h, 0.03f), encendida ? LUZ_VENTANA : Glass, q);
        g.Surface = antes;
    }

    public static Material IndMatBocaChimenea() => AgroTinte(ref indMatBocaChimenea, "LP_BocaChimenea", new(0.33f, 0.31f, 0.30f));

    // ── shed ────────────────────────────────────────────────────────────────
    static readonly Color PARED_GALPON = new(0.82f, 0.74f, 0.60f), CUBIERTA = new(0.56f, 0.61f, 0.66f);

    public static Node GalponLP(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Galpon", padre, pos);
        int n = VariantesBlender("galpon");
        Vector3 mundo = raiz.Position;
        if (n > 0 && MallaBlender("galpon", VarianteEn(mundo, 7f, 13f) % n) is { } importado)
        {
            AgroPieza("CuerpoG", raiz, Vector3.Zero, importado);
            Fabrica.Vacio("TechoG", raiz, Vector3.Zero);
            Fabrica.Vacio("PortonG", raiz, Vector3.Zero);
        }
        else
        {
            AgroPieza("CuerpoG", raiz, Vector3.Zero, Cached("LP_ind_galpon_cuerpo_v1", g => g.Poner(
                Cubo(0, 0.22, 0, 7.12, 0.44, 9.12, Rgb(0.60, 0.59, 0.57)),
                Sup(Superficie.Madera), Cubo(0, 1.82, 0, 7, 2.76, 9, PARED_GALPON),
                Sup(Superficie.Liso), Cubo(0, 3.12, 0, 7.08, 0.16, 9.08, Trim * 0.86f))));
            AgroPieza("TechoG", raiz, Vector3.Zero, Cached("LP_ind_galpon_techo_v1", ArmarTechoGalpon));
            AgroPieza("PortonG", raiz, Vector3.Zero, Cached("LP_ind_galpon_porton_v1", ArmarPortonesGalpon), sombra: false);
        }
        return raiz.Tragable("Galpon", 4, 150);
    }

    static void ArmarTechoGalpon(Geometry g)
    {
        g.Surface = Superficie.Madera;
        g.Roof(7.5f, 9.6f, 3.2f, 1.45f, PARED_GALPON, CUBIERTA);
        g.Poner(
        [
            Sup(Superficie.Liso),
            Cubo(0, 4.75, 0, 0.8, 0.26, 9.72, CUBIERTA * 0.72f),
            .. Serie(3, i => [Cubo(0, 5.07, 3 * (i - 1), 0.6, 0.5, 0.6, Iron)]),
            .. Par(s => [Cubo(3.7 * s, 3.14, 0, 0.2, 0.2, 9.6, Iron)]),
            .. Par(sz => Par(sx => [Cubo(-3.6 * sx, 1.62, -4.38 * sz, 0.16, 3.05, 0.16, Iron)])),
        ]);
    }

    static void ArmarPortonesGalpon(Geometry g)
    {
        Color pilar = Rgb(0.68, 0.61, 0.49);
        g.Poner(
        [
            Sup(Superficie.Liso),
            .. Serie(5, i => Par(s => [Cubo(3.56 * s, 1.8, 2 * (i - 2), 0.14, 2.66, 0.24, pilar)])),
            .. Par(sx => Par(sz => [Cubo(3.3 * sx, 1.8, 4.56 * sz, 0.24, 2.66, 0.14, pilar)])),
        ]);
        for (int e = 1; e >= -1; e -= 2)   // a door at either end
        {
            double z = 4.5 * e;
            g.Poner(
                Sup(Superficie.Madera), Cubo(0, 1.35, z + 0.07 * e, 3.4, 2.7, 0.12, Rgb(0.28, 0.40, 0.58)),
                Sup(Superficie.Liso), Cubo(0, 1.35, z + 0.15 * e, 0.08, 2.6, 0.05, Trim),
                Cubo(0, 0.55, z + 0.15 * e, 3.4, 0.12, 0.05, Trim),
                Cubo(0, 1.8, z + 0.15 * e, 3.4, 0.12, 0.05, Trim),
                Cubo(0, 2.86, z + 0.14 * e, 4.8, 0.16, 0.2, Iron));
            for (int s = -1; s <= 1; s += 2) IndVentana(g, new(2.5f * s, 2.35f, 4.55f * e), 0.9f, 0.55f, Turn.Yaw(e == 1 ? 0f : 180f));
        }
        for (int s = -1; s <= 1; s += 2)
            for (int k = 0; k < 4; k++) IndVentana(g, new(3.55f * s, 2.35f, 2f * k - 3f), 1f, 0.55f, Turn.Yaw(90f * s));
    }

    // ── container ───────────────────────────────────────────────────────────
    static readonly Color[] CONTENEDORES = [new(0.25f, 0.50f, 0.35f), new(0.55f, 0.30f, 0.25f), new(0.30f, 0.40f, 0.60f)];

    public static Node ContenedorLP(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Contenedor", padre, pos, rotY);
        int i = VarianteEn(pos, 1f, 3f) % 3;
        if (MallaBlender("contenedor", i) is { } importado) AgroPieza("CajaCo", raiz, Vector3.Zero, importado);
        else
        {
            AgroPieza("CajaCo", raiz, Vector3.Zero, Cached("LP_ind_contenedor_caja_v1_" + i, g =>
                g.Poner(Sup(Superficie.Madera), Cubo(0, 1.15, 0, 2.4, 2.0, 1.6, CONTENEDORES[i]))));
            AgroPieza("MarcoCo", raiz, Vector3.Zero, Cached("LP_ind_contenedor_marco_v1", ArmarMarcoContenedor), sombra: false);
            AgroPieza("LogoCo", raiz, Vector3.Zero, Cached("LP_ind_contenedor_logo_v1", g =>
            {
                Color rojo = Rgb(0.86, 0.22, 0.22);
                g.Poner([Sup(Superficie.Liso), .. Par(s =>
                [
                    Cubo(0.35, 1.25, 0.84 * s, 0.96, 0.46, 0.06, Rgb(0.96, 0.96, 0.94)),
                    Cubo(0.35, 1.41, 0.885 * s, 0.42, 0.08, 0.03, rojo),
                    Cubo(0.35, 1.09, 0.885 * s, 0.42, 0.08, 0.03, rojo),
                    Cubo(0.35, 1.25, 0.885 * s, 0.44, 0.08, 0.03, rojo, gz: -34 * s),
                ])]);
            }), sombra: false);
        }
        return raiz.Tragable("Contenedor", 2, 40);
    }

    static void ArmarMarcoContenedor(Geometry g) => g.Poner(
    [
        Sup(Superficie.Liso),
        .. Par(sz => Par(sx => [Cubo(-1.2 * sx, 1.15, -0.8 * sz, 0.18, 2.1, 0.18, Iron)])),
        .. Par(s => [Cubo(0, 2.19, -0.8 * s, 2.4, 0.1, 0.14, Iron)]),
        .. Par(s => [Cubo(-1.2 * s, 2.19, 0, 0.14, 0.1, 1.6, Iron)]),
        .. Serie(3, k => [Cubo(-0.75 + 0.75 * k, 2.17, 0, 0.1, 0.06, 1.5, Iron)]),
        .. Par(s => [Cubo(0, 0.08, -0.55 * s, 2.3, 0.16, 0.26, Iron * 0.75f)]),
        Cubo(-1.215, 1.15, 0, 0.03, 1.8, 0.05, Iron * 0.5f),
        .. Cada([-0.56, -0.22, 0.22, 0.56], z => [Cubo(-1.26, 1.12, z, 0.07, 1.86, 0.07, Trim * 0.88f), Cubo(-1.3, 0.98, z < 0 ? z + 0.08 : z - 0.08, 0.05, 0.16, 0.14, Iron)]),
    ]);

    // ── chimney ─────────────────────────────────────────────────────────────
    static readonly Color LADRILLO_CHIMENEA = new(0.66f, 0.40f, 0.32f);

    public static Node ChimeneaFabricaLP(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Chimenea", padre, pos);
        int n = VariantesBlender("chimenea"), v = n > 0 ? VarianteEn(pos, 3.7f, 7.3f) % n : 0;
        if (n > 0 && MallaBlender("chimenea", v) is { } importada)
        {
            AgroPieza("BaseCh", raiz, Vector3.Zero, importada);
            if (ParteBlender("chimenea", v, "franja") is { } franja) AgroPieza("FranjaCh", raiz, Vector3.Zero, franja, sombra: false);
            if (ParteBlender("chimenea", v, "boca") is { } boca) AgroPieza("BocaCh", raiz, boca, false, IndMatBocaChimenea());
        }
        else
        {
            AgroPieza("BaseCh", raiz, Vector3.Zero, Cached("LP_ind_chimenea_base_v1", ArmarBaseChimenea));
            AgroPieza("TuboCh", raiz, Vector3.Zero, Cached("LP_ind_chimenea_tubo_v1", g => g.Poner(
                Sup(Superficie.Roca),
                Tubo(8, 0, 1.5, 0, 0, 5.1, 0, 0.95, LADRILLO_CHIMENEA, 0.88),
                Tubo(8, 0, 5.1, 0, 0, 8.3, 0, 0.8, LADRILLO_CHIMENEA * 0.96f, 0.73),
                Tubo(8, 0, 8.3, 0, 0, 10.85, 0, 0.66, LADRILLO_CHIMENEA * 0.92f, 0.62))));
            AgroPieza("FranjaCh", raiz, Vector3.Zero, Cached("LP_ind_chimenea_franjas_v1", g => g.Poner(
                Sup(Superficie.Roca),
                Tubo(8, 0, 2.6, 0, 0, 3.02, 0, 1.03, Color.White),
                Tubo(8, 0, 4.85, 0, 0, 5.35, 0, 1.04, Color.White),
                Tubo(8, 0, 8.05, 0, 0, 8.55, 0, 0.88, Color.White))), sombra: false);
            AgroPieza("BocaCh", raiz, Cached("LP_ind_chimenea_boca_v1", g => g.Poner(
                Sup(Superficie.Metal), Tubo(8, 0, 10.85, 0, 0, 11.3, 0, 0.7, Color.White, 0.92), Tubo(8, 0, 11.3, 0, 0, 11.44, 0, 0.96, Color.White))), false, IndMatBocaChimenea());
        }
        return raiz.Tragable("Chimenea", 4, 180);
    }

    static void ArmarBaseChimenea(Geometry g)
    {
        g.Poner(
            Cubo(0, 0.14, -0.25, 2.5, 0.28, 2.5, Rgb(0.60, 0.58, 0.55)),
            Sup(Superficie.Roca), Cubo(0, 0.99, -0.25, 2.4, 1.42, 2.4, LADRILLO_CHIMENEA),
            Sup(Superficie.Tejado), Cubo(0, 1.76, -0.25, 2.7, 0.14, 2.7, Rgb(0.50, 0.55, 0.60)),
            Sup(Superficie.Madera), Cubo(0, 0.6, -1.48, 1.0, 1.2, 0.08, Rgb(0.42, 0.30, 0.20)),
            Sup(Superficie.Liso), Cubo(0, 1.24, -1.5, 1.16, 0.14, 0.12, Trim),
            Cubo(0, 1.66, -1.58, 2.7, 0.13, 0.13, Iron));
        IndVentana(g, new(-1.25f, 1.15f, 0.2f), 0.4f, 0.3f, Turn.Yaw(-90f));
    }

    // ── tower crane ─────────────────────────────────────────────────────────
    static readonly Color[] PINTURAS_GRUA = [new(0.95f, 0.72f, 0.12f), new(0.85f, 0.25f, 0.18f), new(0.25f, 0.45f, 0.80f)];
    static readonly Color OXIDO = new(0.48f, 0.28f, 0.15f);
    const float TRAMO_GRUA = 1.45f;   // metres of one section of the mast

    /// <param name="topeTorre">Height at which the jib turns.</param>
    public static Node GruaTorreLP(Node padre, Vector3 pos, int semilla, out float topeTorre)
    {
        Node raiz = Fabrica.Vacio("GruaTorre", padre, pos);
        int color = Calc.Abs(semilla) % 3, alta = Calc.Abs(semilla / 7) % 3, tramos = 6 + 2 * alta;
        topeTorre = TRAMO_GRUA * tramos + 0.75f;

        int v = (semilla & int.MaxValue) % Math.Max(VariantesBlender("grua"), 1);
        Mesh? torre = MallaBlender("grua", v), pluma = torre == null ? null : ParteBlender("grua", v, "pluma");
        if (torre != null && pluma != null) topeTorre = torre.Bounds.Max.Y - 0.25f;
        else
        {
            torre = Cached($"LP_ind_grua_torre_v1_{color}_{alta}", g => ArmarTorreGrua(g, color, tramos));
            pluma = Cached("LP_ind_grua_pluma_v1_" + color, g => ArmarPluma(g, color));
        }

        AgroPieza("TorreGr", raiz, Vector3.Zero, torre);
        Node giro = Fabrica.Vacio("PlumaGiro", raiz, new(0f, topeTorre, 0f), unchecked(Calc.Abs(semilla) * 47) % 360);
        giro.Add<GiroSimple>().velocidad = (semilla & 1) == 1 ? -4.5f : 4.5f;
        AgroPieza("PlumaGr", giro, Vector3.Zero, pluma);
        return raiz.Tragable("Grua", 4, 220);
    }

    static (Color pintura, Color oscura, Color comida) PinturaGrua(int color)
    {
        Color p = PINTURAS_GRUA[color];
        return (p, (p * 0.55f).WithAlpha(1f), Color.Lerp(p, OXIDO, 0.45f));
    }

    static void ArmarTorreGrua(Geometry g, int color, int tramos)
    {
        var (pintura, oscura, comida) = PinturaGrua(color);
        const float A = 0.55f;
        double tope = TRAMO_GRUA * tramos + 1.0;
        g.Poner(
        [
            Cubo(0, 0.3, 0, 2.4, 0.6, 2.4, Rgb(0.62, 0.60, 0.56)),
            Sup(Superficie.Liso),
            .. Par(sz => Par(sx =>
            [
                Cubo(A * sx, 1.05, A * sz, 0.16, 0.9, 0.16, comida),
                Cubo(A * sx, (tope + 1.5) / 2, A * sz, 0.15, tope - 1.5, 0.15, pintura),
            ])),
        ]);
        for (int i = 0; i < tramos; i++)   // lacing zigzags upwards; every third section is weathered
        {
            float y0 = 0.8f + TRAMO_GRUA * i, y1 = y0 + TRAMO_GRUA, a = (i & 1) == 0 ? -A : A;
            Color vista = (i + color) % 3 == 0 ? comida : oscura;
            IndBarra(g, new(a, y0, -A), new(-a, y1, -A), 0.09f, vista);
            IndBarra(g, new(-a, y0, A), new(a, y1, A), 0.09f, oscura);
            IndBarra(g, new(-A, y0, -a), new(-A, y1, a), 0.09f, oscura);
            IndBarra(g, new(A, y0, a), new(A, y1, -a), 0.09f, vista);
        }
        g.Poner(Par(s => [Cubo(0, tope - 0.08, A * s, 1.25, 0.12, 0.12, pintura), Cubo(A * s, tope - 0.08, 0, 0.12, 0.12, 1.25, pintura)]));
    }

    /// <summary>The jib points along +x, its counterweight along -x.</summary>
    static void ArmarPluma(Geometry g, int color)
    {
        var (pintura, oscura, comida) = PinturaGrua(color);
        g.Poner(
        [
            Sup(Superficie.Liso),
            Cubo(0.55, 0.55, 0, 1.5, 1.3, 1.2, pintura),
            Cubo(1.31, 0.62, 0, 0.06, 0.7, 0.9, Glass),
            Cubo(0.75, 0.72, 0.61, 0.8, 0.45, 0.03, Glass),
            Cubo(-0.1, 0.5, -0.61, 0.26, 0.55, 0.02, comida),
            Cubo(5.6, 1.05, 0, 9.4, 0.13, 0.13, pintura),
            Cubo(5.6, 0.45, 0, 9.4, 0.13, 0.13, pintura),
            Cubo(3.1, 0.45, 0, 1.4, 0.14, 0.14, comida),
            Cubo(8.2, 0.45, 0, 1.0, 0.14, 0.14, comida),
            Cubo(9.9, 0.75, 0, 0.5, 0.7, 0.15, OXIDO),
            .. Serie(8, i => [Palo(1 + 1.15 * i, (i & 1) == 0 ? 0.45 : 1.05, 0, 2.15 + 1.15 * i, (i & 1) == 0 ? 1.05 : 0.45, 0, 0.08, oscura)]),
            Cubo(-2.4, 0.85, 0, 3.2, 0.14, 0.9, pintura),
            Sup(Superficie.Yeso), Cubo(-3.4, 0.35, 0, 1.0, 1.1, 1.3, Rgb(0.58, 0.56, 0.52)), Sup(Superficie.Liso),
            Cubo(0, 2.2, 0, 0.16, 2.2, 0.16, pintura),
            Palo(0, 3.25, 0, 7.25, 1.05, 0, 0.055, Iron),
            Palo(-3.6, 0.92, 0, 0, 3.25, 0, 0.055, Iron),
            Cubo(7.4, 0.32, 0, 0.5, 0.22, 0.4, oscura),
            Cubo(7.4, -2.1, 0, 0.05, 4.7, 0.05, Iron),
            Cubo(7.4, -4.5, 0, 0.34, 0.4, 0.16, pintura),
        ]);
    }
}
