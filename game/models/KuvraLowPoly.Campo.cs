/*
 * Builds a windmill or a barn as a root node with named child pieces and places it under a parent.
 * Windmill parts are chosen one by one: an imported mesh where the variant has it, else one that
 * an Armar method builds under a Cached key. An imported barn replaces walls, roof and details at
 * once. Two things outlive a call: the turn counter that deals out barn types and the two tint
 * slots for wheels. Inside the Armar methods a surface holds for the pieces after it, so their
 * order matters.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Windmill and barn.
public static partial class KuvraLowPoly
{
    // ── windmill ────────────────────────────────────────────────────────────
    static readonly Color TORRE_MOLINO = new(0.62f, 0.64f, 0.68f);
    /// <summary>
    /// Second slot for the wheel tint, used by TinteAspa while agroTinteAspa is alive with another
    /// colour.
    /// </summary>
    static Material? agroTinteOtraAspa;

    public static Node MolinoLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Molino", parent, pos);
        // The position picks the variant, so a mill on the same spot keeps its look. With no
        // imported variants v is 0, which also avoids a remainder by zero.
        int n = VariantesBlender("molino"), v = n >= 1 ? VarianteEn(pos, 7.31f, 13.7f) % n : 0;

        if (MallaBlender("molino", v) is { } torre) AgroPieza("TorreM", raiz, Vector3.Zero, torre);
        else AgroPieza("TorreM", raiz, Cached("LP_agro_molino_torre_v1", ArmarTorreMolino), true, AgroTinte(ref agroTinteTorreMolino, "LP_TorreMolino", TORRE_MOLINO));

        Color piedra = new(0.62f, 0.63f, 0.64f);
        // The trough is a solid block with its top at 0.42; the water reaches 0.43, so it shows
        // just above the block, and the two long rims rise past it to 0.475.
        AgroPieza("BebederoM", raiz, Vector3.Zero, Suelta("bebedero", g => g.Poner(
        [
            Cubo(0, 0.21, 0, 1.5, 0.42, 0.62, piedra),
            Sup(Superficie.Liso), Cubo(0, 0.38, 0, 1.36, 0.1, 0.48, Glass * 1.6f), Sup(Superficie.Yeso),
            .. Par(s => [Cubo(0, 0.43, -0.3 * s, 1.56, 0.09, 0.09, piedra)]),
        ])), sombra: false);

        // Neck, wheel and tail hang from this node, so its one yaw turns them together: the wheel
        // sits at +z, the tail at -z.
        Node cabeza = Fabrica.Vacio("CabezaM", raiz, new(0f, 6.75f, 0f), 250f);
        AgroPieza("CuelloM", cabeza, new(0f, 0f, 0.05f), Suelta("cuello", g => g.Poner(
            Sup(Superficie.Liso), Cubo(0, 0, 0, 0.5, 0.5, 0.9, Iron * 1.8f), Cubo(0, 0.28, -0.05, 0.4, 0.06, 0.7, Iron * 1.2f))));

        bool importada = ParteBlender("molino", v, "aspa") != null;
        Node aspa = AgroPieza("Aspa", cabeza, new(0f, 0.05f, 0.62f), ParteBlender("molino", v, "aspa") ?? Cached("LP_agro_molino_rueda_v1", ArmarRuedaMolino));
        // The wheel mesh lies flat, so this tilt about x stands it up, 15 degrees short of
        // vertical.
        aspa.LocalEuler = new(75f, 0f, 0f);
        aspa.Get<MeshDrawer>()!.Material = TinteAspa(importada ? new(0.84f, 0.86f, 0.90f) : new(0.50f, 0.52f, 0.55f));
        aspa.Add<GiroSimple>().velocidad = 50f;

        AgroPieza("ColaM", cabeza, Vector3.Zero, Suelta("cola", g => g.Poner(
            Sup(Superficie.Liso),
            Cubo(0, 0, -0.95, 0.08, 0.08, 1.7, Iron * 1.7f),
            Cubo(0, 0.12, -1.55, 0.06, 1.2, 1.3, Rgb(0.95, 0.94, 0.89)),
            Cubo(0, 0.12, -1.55, 0.09, 0.24, 1.1, Rgb(0.86, 0.26, 0.22)))), sombra: false);
        return raiz.Tragable("Molino", 3, 110);

        // Decides for each part: a variant that lacks one still gets the built mesh, so imported
        // and built parts can mix in one mill.
        Mesh Suelta(string parte, Action<Geometry> armar) => ParteBlender("molino", v, parte) ?? Cached($"LP_agro_molino_{parte}_v1", armar);
    }

    /// <summary>Imported and built wheels may stand in one town, each in its own tint.</summary>
    static Material TinteAspa(Color c)
    {
        // The first slot stays with the colour it holds while its material is alive. MolinoLP
        // passes just two colours, one for imported and one for built wheels, which is as many as
        // there are slots.
        if (!agroTinteAspa.Alive() || agroTinteAspa.BaseColor == c) return AgroTinte(ref agroTinteAspa, "LP_AspaMolino", c);
        return AgroTinte(ref agroTinteOtraAspa, "LP_AspaMolino", c);
    }

    static void ArmarTorreMolino(Geometry g)
    {
        // The colours are compensated for TORRE_MOLINO, the same tint MolinoLP gives the tower's
        // material; change both together.
        Color patas = AgroCompensar(Iron * 1.7f, TORRE_MOLINO), vigas = AgroCompensar(Iron * 1.4f, TORRE_MOLINO), madera = AgroCompensar(new(0.55f, 0.42f, 0.30f), TORRE_MOLINO);
        Armar(g, new(0.95f, 0.32f, 6.3f, 0.19f, 0.06f, 0.08f, 0.055f, 0.14f), [1.7f, 3.5f, 5.3f], [0f, 1.7f, 3.5f, 5.3f], patas, vigas);
        g.Poner(
            Cubo(0, 3.4, 0, 0.07, 6.2, 0.07, patas),
            Sup(Superficie.Madera),
            Cubo(0, 6.3, 0, 1.1, 0.1, 1.1, madera));
    }

    /// <summary>Lies flat and turns about y; white, because its material gives the colour.</summary>
    static void ArmarRuedaMolino(Geometry g)
    {
        // Sixteen blades at 22.5 degrees close the circle. Each spans 0.42 to 2.05 from the axle,
        // so its tip ends within the rim, which runs from 2.02 to 2.1.
        g.Poner([Sup(Superficie.Metal), .. Serie(16, i => [Cubo(1.235, 0, 0, 1.63, 0.05, 0.4, Color.White, 28).Girada(Turn.Yaw(-22.5f * i))])]);
        AgroAro(g, 2.02f, 2.1f, -0.035f, 0.035f, 16, Color.White);
        g.Poner(Tambor(8, -0.12, 0.24, 0.3, 0.3, Color.White, 0, Cara.Tapas));
    }

    // ── barn ────────────────────────────────────────────────────────────────
    static readonly Color[] ROJOS_GRANERO = [new(0.72f, 0.26f, 0.21f), new(0.62f, 0.24f, 0.20f), new(0.48f, 0.34f, 0.26f)];
    static readonly Color BLANCO_GRANERO = new(0.94f, 0.93f, 0.88f), TEJA_GRANERO = new(0.38f, 0.36f, 0.38f), MADERA_GRANERO = new(0.42f, 0.28f, 0.20f);

    public static Node GraneroLP(Node parent, Vector3 pos, float rotY, int semilla)
    {
        Node raiz = Fabrica.Vacio("Granero", parent, pos, rotY);
        int v = Calc.Abs(semilla) % 3;
        if (MallaGranero(semilla) is { } importado)
        {
            // The imported mesh is the whole barn; the two empty nodes keep the same child names
            // as in a built one.
            AgroPieza("CuerpoGr", raiz, Vector3.Zero, importado);
            Fabrica.Vacio("TechoGr", raiz, Vector3.Zero);
            Fabrica.Vacio("DetalleGr", raiz, Vector3.Zero);
        }
        else
        {
            Color rojo = ROJOS_GRANERO[v];
            // The red goes into the mesh, so the key carries v to keep the three colours apart.
            AgroPieza("CuerpoGr", raiz, Vector3.Zero, Cached("LP_agro_granero_cuerpo_v1_" + v, g => ArmarGranero(g, rojo)));
            AgroPieza("TechoGr", raiz, Vector3.Zero, Cached("LP_agro_granero_techo_v1_" + v, ArmarTechoGranero));
            AgroPieza("DetalleGr", raiz, Vector3.Zero, Cached("LP_agro_granero_detalle_v1_" + v, g => ArmarDetalleGranero(g, rojo)));
        }
        return raiz.Tragable("Granero", 4, 150);
    }

    /// <summary>The catalogue's barns take turns across the town.</summary>
    public static Mesh? MallaGranero(int semilla)
    {
        // The result depends on the order of calls as well as on the seed. The turn advances only
        // when a type is available, and is then spent even if no mesh comes back. Three turns in a
        // row share turno / 3, and one bit of the mixed seed may shift the variant: turn 4 with
        // the bit set and two variants gives (1 + 1) % 2 = 0.
        int turno = turnoGranero;
        if (TipoDisponible(TIPOS_GRANERO_BLENDER, turno) is not { } tipo) return null;
        int n = VariantesBlender(tipo);
        turnoGranero = turno + 1;
        return MallaBlender(tipo, (turno / 3 + (Mezclar(semilla) & 1)) % Math.Max(n, 1));
    }

    static void ArmarGranero(Geometry g, Color rojo)
    {
        g.Poner(Sup(Superficie.Madera), Cubo(0, 2.2, 0, 7.4, 4.4, 5.6, rojo));
        // Five points from the wall top at 4.4 up to the peak, cut into three triangles that fan
        // out from the first point.
        ReadOnlySpan<Vector2> hastial = [new(-2.78f, 4.4f), new(-1.7f, 5.95f), new(0f, 6.72f), new(1.7f, 5.95f), new(2.78f, 4.4f)];   // z, y
        // Runs twice, for the end walls at x = -3.7 and 3.7; x also serves as the outward
        // direction.
        for (float x = -3.7f; x < 4f; x += 7.4f)
            for (int i = 1; i < 4; i++)
                AgroTri(g, En(x, hastial[0]), En(x, hastial[i]), En(x, hastial[i + 1]), new(x, 0f, 0f), rojo);
        g.Poner(
        [
            Sup(Superficie.Liso),
            .. Par(sz => Par(sx => [Cubo(3.66 * sx, 2.2, 2.76 * sz, 0.22, 4.4, 0.22, BLANCO_GRANERO)])),
            Cubo(0, 0.14, 0, 7.5, 0.28, 5.7, BLANCO_GRANERO),
            Cubo(0, 4.34, 0, 7.5, 0.2, 5.7, BLANCO_GRANERO),
        ]);

        // Profile points hold depth in X and height in Y, hence the swap.
        static Vector3 En(float x, Vector2 p) => new(x, p.Y, p.X);
    }

    static void ArmarTechoGranero(Geometry g)
    {
        // The roof reaches 0.1 past each end wall. Its underside at the ridge is 6.86 - 0.16 =
        // 6.70, so the gable's tip at 6.72 is buried in the thickness.
        const float X = 3.8f, GRUESO = 0.16f;
        ReadOnlySpan<Vector2> perfil = [new(-2.98f, 4.3f), new(-1.72f, 6.08f), new(0f, 6.86f), new(1.72f, 6.08f), new(2.98f, 4.3f)];   // z, y
        for (int j = 0; j < 4; j++)
        {
            Vector2 a = perfil[j], b = perfil[j + 1];
            float s = j < 2 ? -1f : 1f;
            g.Surface = Superficie.Tejado;
            AgroCara(g, new(-X, a.Y, a.X), new(-X, b.Y, b.X), new(X, b.Y, b.X), new(X, a.Y, a.X), new(0f, 1f, s), TEJA_GRANERO);
            g.Surface = Superficie.Madera;
            AgroCara(g, new(-X, a.Y - GRUESO, a.X), new(-X, b.Y - GRUESO, b.X), new(X, b.Y - GRUESO, b.X), new(X, a.Y - GRUESO, a.X), new(0f, -1f, -s), Rgb(0.30, 0.24, 0.20));
            g.Surface = Superficie.Liso;
            for (int lado = 1; lado >= -1; lado -= 2)
                AgroCara(g, new(X * lado, a.Y, a.X), new(X * lado, b.Y, b.X), new(X * lado, b.Y - GRUESO, b.X), new(X * lado, a.Y - GRUESO, a.X), new(lado, 0f, 0f), BLANCO_GRANERO);
        }
        // Closes the eaves between underside and top: 4.14 is 4.3 - GRUESO, so these numbers must
        // follow the profile and the thickness.
        for (int s = -1; s <= 1; s += 2)
            AgroCara(g, new(-X, 4.14f, 2.98f * s), new(X, 4.14f, 2.98f * s), new(X, 4.3f, 2.98f * s), new(-X, 4.3f, 2.98f * s), new(0f, 0f, s), BLANCO_GRANERO);
        g.Poner(Cubo(0, 6.86, 0, 7.7, 0.16, 0.34, TEJA_GRANERO * 0.8f));
    }

    /// <summary>Doors, hayloft and weather vane.</summary>
    static void ArmarDetalleGranero(Geometry g, Color rojo)
    {
        Color blanco = BLANCO_GRANERO;
        // The door layers step outward from the wall at z = -2.8: frame to -2.88, leaf to -2.92,
        // middle strip to -2.96. Equal depths would make them flicker.
        g.Poner(
        [
            Sup(Superficie.Liso), Cubo(0, 1.55, -2.83, 3.3, 3.1, 0.1, blanco),
            Sup(Superficie.Madera), Cubo(0, 1.5, -2.88, 3.0, 2.9, 0.08, MADERA_GRANERO),
            Sup(Superficie.Liso), Cubo(0, 1.5, -2.93, 0.14, 2.9, 0.06, blanco),
            .. Cada([-0.78, 0.78], x =>
            [
                Palo(x - 0.62, 0.18, -2.935, x + 0.62, 2.82, -2.935, 0.12, blanco),
                Palo(x + 0.62, 0.18, -2.935, x - 0.62, 2.82, -2.935, 0.12, blanco),
            ]),
            Cubo(0, 0.2, -2.935, 3.0, 0.12, 0.06, blanco),
            Cubo(0, 2.8, -2.935, 3.0, 0.12, 0.06, blanco),
            Cubo(0, 3.22, -2.9, 3.8, 0.12, 0.1, Iron * 1.8f),
            Sup(Superficie.Madera), Cubo(0, 5.28, -2.075, 1.4, 1.64, 1.55, rojo),
            Sup(Superficie.Tejado),
        ]);
        // Still in the Tejado surface set at the end of the list above. The two slopes overhang
        // the hayloft box by 0.1 at the sides and 0.08 in front.
        for (int s = -1; s <= 1; s += 2)
            AgroCara(g, new(0.8f * s, 6.1f, -2.93f), new(0.8f * s, 6.1f, -1.3f), new(0f, 6.56f, -1.3f), new(0f, 6.56f, -2.93f), new(s, 1f, 0f), TEJA_GRANERO);
        g.Surface = Superficie.Madera;
        // Fills the gable over the box, whose top is at 6.1; the back one lists its base corners
        // in reverse because it faces the other way.
        AgroTri(g, new(0.8f, 6.1f, -2.85f), new(-0.8f, 6.1f, -2.85f), new(0f, 6.56f, -2.85f), -Vector3.UnitZ, rojo);
        AgroTri(g, new(-0.8f, 6.1f, -1.3f), new(0.8f, 6.1f, -1.3f), new(0f, 6.56f, -1.3f), Vector3.UnitZ, rojo);
        // The vane's post starts at 6.79, below the ridge at 6.86, so it does not float.
        g.Poner(
            Sup(Superficie.Liso), Cubo(0, 5.05, -2.88, 1.2, 1.0, 0.1, blanco),
            Sup(Superficie.Madera), Cubo(0, 5.05, -2.94, 0.96, 0.8, 0.06, MADERA_GRANERO),
            Sup(Superficie.Liso), Cubo(0, 4.62, -3.05, 1.0, 0.16, 0.42, Rgb(0.86, 0.72, 0.34)),
            Sup(Superficie.Madera), Cubo(0, 6.3, -3.05, 0.18, 0.18, 0.8, MADERA_GRANERO),
            Sup(Superficie.Liso),
            Cubo(2.4, 7.1, 0, 0.07, 0.62, 0.07, Iron * 1.8f),
            Cubo(2.4, 7.48, 0, 0.62, 0.06, 0.06, Iron * 1.8f),
            Cubo(2.4, 7.48, 0, 0.06, 0.06, 0.62, Iron * 1.8f));
    }
}
