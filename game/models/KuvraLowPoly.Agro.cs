using static Kuvra.Trozo;

namespace Kuvra;

// The kit of the farm structures, silo and water tower.
public static partial class KuvraLowPoly
{
    // Tinted copies of the surface material, kept for the run.
    public static Material? agroTinteTorreTanque, agroTinteCuba, agroTinteTapa, agroTinteTorreMolino, agroTinteAspa;
    public static readonly Material?[] tqBlenderMatTorre = new Material?[2], tqBlenderMatCuba = new Material?[2], tqBlenderMatTapa = new Material?[2];

    public static readonly Color[] tqBlenderTinteTorre = [new(0.66f, 0.50f, 0.36f), new(0.58f, 0.62f, 0.68f)];
    public static readonly Color[] tqBlenderTinteCuba = [new(0.47f, 0.68f, 0.91f), new(0.60f, 0.82f, 0.72f)];
    public static readonly Color[] tqBlenderTinteTapa = [new(0.87f, 0.36f, 0.26f), new(0.30f, 0.55f, 0.85f)];

    // ── kit ─────────────────────────────────────────────────────────────────
    /// <summary>The material of a slot, made in this colour on the first call.</summary>
    public static Material AgroTinte(ref Material? slot, string nombre, Color c)
    {
        if (!slot.Alive()) slot = new Material(SurfaceMaterial) { Name = nombre, BaseColor = c.WithAlpha(1f) };
        return slot;
    }

    /// <summary>The vertex colour that shows as the wanted one under a tinted material.</summary>
    public static Color AgroCompensar(Color deseado, Color tinte)
    {
        return new(Canal(deseado.R, tinte.R), Canal(deseado.G, tinte.G), Canal(deseado.B, tinte.B));

        static float Canal(float quiere, float tiene) => Color.ToDisplay(Calc.Clamp01(Color.ToLinear(quiere) / MathF.Max(Color.ToLinear(tiene), 0.001f)));
    }

    static Node AgroPieza(string nombre, Node padre, Mesh malla, bool sombra, Material material)
    {
        Node parte = AgroPieza(nombre, padre, Vector3.Zero, malla, sombra);
        parte.Get<MeshDrawer>()!.Material = material;
        return parte;
    }

    /// <summary>A square bar between two points.</summary>
    public static void AgroBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col)
    {
        float largo = Vector3.Distance(a, b);
        if (largo >= 0.0001f) g.Box((a + b) / 2f, new(grosor, largo, grosor), col, Turn.UpTo(b - a));
    }

    /// <summary>An angle iron; the signs choose on which sides its two flanges lie.</summary>
    public static void AgroPerfilL(Geometry g, Vector3 a, Vector3 fin, float ala, float esp, float fx, float fz, Color col)
    {
        float largo = Vector3.Distance(a, fin), h = (ala - esp) / 2f;
        if (largo < 0.0001f) return;
        Quaternion giro = Turn.UpTo(fin - a);
        Vector3 medio = (a + fin) / 2f;
        g.Box(medio + giro.Apply(new(0f, 0f, h * fz)), new(ala, largo, esp), col, giro);
        g.Box(medio + giro.Apply(new(h * fx, 0f, 0f)), new(esp, largo, ala), col, giro);
    }

    /// <summary>A thick ring around the y axis.</summary>
    public static void AgroAro(Geometry g, float rIn, float rOut, float y0, float y1, int n, Color col)
    {
        for (int k = 0; k < n; k++)
        {
            Vector3 medio = En(k + 0.5f, 1f, 0f);
            AgroCara(g, En(k, rOut, y0), En(k, rOut, y1), En(k + 1, rOut, y1), En(k + 1, rOut, y0), medio, col);
            AgroCara(g, En(k, rIn, y0), En(k, rIn, y1), En(k + 1, rIn, y1), En(k + 1, rIn, y0), -medio, col);
            AgroCara(g, En(k, rIn, y1), En(k, rOut, y1), En(k + 1, rOut, y1), En(k + 1, rIn, y1), Vector3.UnitY, col);
            AgroCara(g, En(k, rIn, y0), En(k, rOut, y0), En(k + 1, rOut, y0), En(k + 1, rIn, y0), -Vector3.UnitY, col);
        }

        Vector3 En(float k, float radio, float y) => new(radio * Calc.Cos(Calc.TAU * k / n), y, radio * Calc.Sin(Calc.TAU * k / n));
    }

    /// <summary>A lattice tower of four angle irons that leans inwards. Half widths at foot and top, then thicknesses, in metres.</summary>
    /// <param name="Sobra">How far the ring beams stand out.</param>
    readonly record struct Reticula(float Pie, float Tope, float Alto, float Ala, float Espesor, float Viga, float Cruz, float Sobra)
    {
        public float Borde(float y) => Pie + (Tope - Pie) * Calc.Clamp01(y / Alto);
    }

    /// <summary>Ring beams at some heights, and crosses between each of the others and the next.</summary>
    static void Armar(Geometry g, Reticula r, ReadOnlySpan<float> anillos, ReadOnlySpan<float> cruces, Color patas, Color viga)
    {
        g.Surface = Superficie.Metal;
        for (int i = 0; i < 4; i++)
        {
            float sx = (i & 1) == 0 ? 1f : -1f, sz = i < 2 ? 1f : -1f;
            AgroPerfilL(g, new(r.Pie * sx, 0f, r.Pie * sz), new(r.Tope * sx, r.Alto, r.Tope * sz), r.Ala, r.Espesor, -sx, -sz, patas);
        }
        foreach (float y in anillos)
        {
            float e = r.Borde(y);
            g.Poner(Par(s => [Cubo(0, y, -e * s, 2 * e + r.Sobra, r.Viga, r.Viga, viga), Cubo(-e * s, y, 0, r.Viga, r.Viga, 2 * e + r.Sobra, viga)]));
        }
        for (int i = 0; i + 1 < cruces.Length; i++)
        {
            float y1 = cruces[i], y2 = cruces[i + 1], a = r.Borde(y1), b = r.Borde(y2);
            for (int s = 1; s >= -1; s -= 2)
            {
                AgroBarra(g, new(-a, y1, s * a), new(b, y2, s * b), r.Cruz, viga);
                AgroBarra(g, new(a, y1, s * a), new(-b, y2, s * b), r.Cruz, viga);
                AgroBarra(g, new(s * a, y1, -a), new(s * b, y2, b), r.Cruz, viga);
                AgroBarra(g, new(s * a, y1, a), new(s * b, y2, -b), r.Cruz, viga);
            }
        }
    }

    // ── silo ────────────────────────────────────────────────────────────────
    public static Node SiloLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Silo", parent, pos);
        int n = VariantesBlender("silo"), v = n > 0 ? VarianteEn(pos, 3.7f, 7.3f) % n : 0;
        if (n > 0 && MallaBlender("silo", v) is { } cuerpo)
        {
            AgroPieza("CuerpoSi", raiz, Vector3.Zero, cuerpo);
            if (ParteBlender("silo", v, "techo") is { } techo) AgroPieza("TechoSi", raiz, Vector3.Zero, techo);
            if (ParteBlender("silo", v, "escalera") is { } escalera) AgroPieza("EscaleraSi", raiz, Vector3.Zero, escalera, sombra: false);
        }
        else
        {
            AgroPieza("CuerpoSi", raiz, Vector3.Zero, Cached("LP_agro_silo_cuerpo_v1", ArmarSilo));
            AgroPieza("TechoSi", raiz, Vector3.Zero, Cached("LP_agro_silo_techo_v1", g => g.Poner(
                Sup(Superficie.Tejado), Tambor(12, 5.05, 1.5, 1.44, 0.24, Rgb(0.72, 0.32, 0.27), 15),
                Sup(Superficie.Liso), Tambor(8, 6.46, 0.12, 0.38, 0.38, Iron * 1.8f, 0, Cara.Arriba), Tambor(8, 6.55, 0.22, 0.3, 0.3, Iron * 1.8f, 0, Cara.Arriba))));
            AgroPieza("EscaleraSi", raiz, Vector3.Zero, Cached("LP_agro_silo_escalera_v1", ArmarEscaleraSilo), sombra: false);
        }
        return raiz.Tragable("Silo", 4, 100);
    }

    static void ArmarSilo(Geometry g) => g.Poner(
    [
        Tambor(12, 0, 0.28, 1.42, 1.42, Rgb(0.66, 0.64, 0.60), 15, Cara.Arriba),
        Sup(Superficie.Liso),
        Tambor(12, 0.25, 4.8, 1.3, 1.3, Iron * 2f, 15),
        .. Serie(4, k => [Tambor(12, 1.05 + 1.15 * k, 0.16, 1.37, 1.37, Iron, 15, Cara.Tapas)]),
        Tambor(12, 4.9, 0.17, 1.44, 1.44, Iron, 15, Cara.Abajo),
        Cubo(0, 0.46, -1.24, 0.72, 0.56, 0.52, Iron * 1.35f),
        Cubo(0, 0.16, -1.42, 0.46, 0.3, 0.3, Iron),
    ]);

    static void ArmarEscaleraSilo(Geometry g)
    {
        Color hierro = Iron * 1.6f, cano = Iron * 1.3f;
        g.Poner(
        [
            Sup(Superficie.Liso),
            .. Par(s => [Cubo(0.22 * s, 2.8, -1.46, 0.06, 5.0, 0.06, hierro)]),
            .. Serie(10, k => [Cubo(0, 0.55 + 0.5 * k, -1.46, 0.5, 0.05, 0.05, hierro)]),
            .. Serie(4, k => [Cubo(0, 1.9 + k, -1.9, 0.64, 0.05, 0.05, hierro), .. Par(s => [Cubo(0.31 * s, 1.9 + k, -1.68, 0.05, 0.05, 0.48, hierro)])]),
            Tubo(6, -1.52, 0, 0, -1.52, 6.3, 0, 0.085, cano),
            Tubo(6, -1.605, 6.3, 0, -0.275, 6.3, 0, 0.085, cano),
            Tubo(6, -0.36, 6.3, 0, -0.36, 5.87, 0, 0.085, cano),
            .. Serie(3, k => [Cubo(-1.4, 1.2 + 1.7 * k, 0, 0.34, 0.1, 0.24, hierro)]),
        ]);
    }

    // ── water tower ─────────────────────────────────────────────────────────
    static readonly Color TORRE_TANQUE = new(0.58f, 0.62f, 0.68f);

    public static Node TanqueAguaLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("TanqueAgua", parent, pos);
        if (TanqueAguaBlender(raiz, pos)) return raiz;

        AgroPieza("PatasT", raiz, Cached("LP_agro_tanque_torre_v1", ArmarTorreTanque), true, AgroTinte(ref agroTinteTorreTanque, "LP_TorreTanque", TORRE_TANQUE));
        // White vat and lid: their materials alone give the colour.
        AgroPieza("Tanque", raiz, Cached("LP_agro_tanque_cuba_v1", g => g.Poner(Tambor(12, 4.6, 1.4, 1.5, 1.5, Color.White, 0, Cara.Abajo))),
            true, AgroTinte(ref agroTinteCuba, "LP_CubaTanque", new(0.35f, 0.62f, 0.75f)));
        AgroPieza("ArosT", raiz, Vector3.Zero, Cached("LP_agro_tanque_aros_v1", g => g.Poner(
            [Sup(Superficie.Liso), .. Serie(3, k => [Tambor(12, 4.64 + 0.6 * k, 0.13, 1.56, 1.56, Iron, 0, Cara.Tapas)])])), sombra: false);
        AgroPieza("TapaT", raiz, Cached("LP_agro_tanque_tapa_v1", g => g.Poner(
            Sup(Superficie.Metal), Tambor(12, 6.0, 0.95, 1.62, 0.2, Color.White, 0, Cara.Abajo), Tambor(8, 6.95, 0.22, 0.22, 0.22, Color.White, 0, Cara.Arriba))),
            true, AgroTinte(ref agroTinteTapa, "LP_TapaTanque", new(0.36f, 0.40f, 0.44f)));
        AgroPieza("EscaleraT", raiz, Vector3.Zero, Cached("LP_agro_tanque_escalera_v1", ArmarEscaleraTanque), sombra: false);
        return raiz.Tragable("TanqueAgua", 3, 70);
    }

    static void ArmarTorreTanque(Geometry g)
    {
        Color patas = AgroCompensar(Iron * 1.7f, TORRE_TANQUE), vigas = AgroCompensar(Iron * 1.35f, TORRE_TANQUE), madera = AgroCompensar(new(0.52f, 0.41f, 0.30f), TORRE_TANQUE);
        Armar(g, new(1.12f, 0.96f, 4.6f, 0.26f, 0.08f, 0.09f, 0.06f, 0.2f), [1.4f, 3f, 4.5f], [1.4f, 3f, 4.5f], patas, vigas);
        g.Poner(
        [
            Cubo(0, 2.3, 0, 0.14, 4.6, 0.14, patas),
            .. Par(sz => Par(sx => [Palo(-0.96 * sx, 3.95, -0.96 * sz, -1.2 * sx, 4.52, -1.2 * sz, 0.1, patas)])),
            Sup(Superficie.Madera),
            Cubo(0, 4.58, 0, 2.3, 0.12, 2.3, madera),
        ]);
    }

    static void ArmarEscaleraTanque(Geometry g)
    {
        Color hierro = Iron * 1.6f;
        g.Poner(
        [
            Sup(Superficie.Liso),
            .. Par(s => [Cubo(0.22 * s, 3.25, -1.68, 0.06, 6.1, 0.06, hierro)]),
            .. Serie(12, k => [Cubo(0, 0.55 + 0.5 * k, -1.68, 0.5, 0.05, 0.05, hierro)]),
            Cubo(0, 1.4, -1.4, 0.06, 0.06, 0.6, hierro),
            Cubo(0, 3.0, -1.4, 0.06, 0.06, 0.6, hierro),
            .. Serie(3, k => [Cubo(0, 2.6 + 1.1 * k, -2.05, 0.62, 0.05, 0.05, hierro), .. Par(s => [Cubo(0.3 * s, 2.6 + 1.1 * k, -1.87, 0.05, 0.05, 0.4, hierro)])]),
        ]);
    }

    /// <summary>Puts the catalogue's tower under the root, if it has all five parts.</summary>
    public static bool TanqueAguaBlender(Node t, Vector3 pos)
    {
        int n = VariantesBlender("tanque_agua");
        if (n <= 0) return false;
        int v = VarianteEn(pos, 7.31f, 3.17f) % n, p = v % 2;
        if (ParteBlender("tanque_agua", v, "patas") is not { } patas || ParteBlender("tanque_agua", v, "tanque") is not { } cuba
            || ParteBlender("tanque_agua", v, "aros") is not { } aros || ParteBlender("tanque_agua", v, "tapa") is not { } tapa
            || ParteBlender("tanque_agua", v, "escalera") is not { } escalera) return false;

        AgroPieza("PatasT", t, patas, true, AgroTinte(ref tqBlenderMatTorre[p], "LP_TorreTanqueB" + p, tqBlenderTinteTorre[p]));
        AgroPieza("Tanque", t, cuba, true, AgroTinte(ref tqBlenderMatCuba[p], "LP_CubaTanqueB" + p, tqBlenderTinteCuba[p]));
        AgroPieza("ArosT", t, Vector3.Zero, aros, sombra: false);
        AgroPieza("TapaT", t, tapa, true, AgroTinte(ref tqBlenderMatTapa[p], "LP_TapaTanqueB" + p, tqBlenderTinteTapa[p]));
        AgroPieza("EscaleraT", t, Vector3.Zero, escalera, sombra: false);
        t.Tragable("TanqueAgua", 3, 70);
        return true;
    }
}
