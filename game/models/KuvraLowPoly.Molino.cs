/*
 * Assembles a windmill whose wheel turns, with a water trough at its foot. MolinoLP hangs tower
 * and trough on the root, and neck, wheel and tail on a head node, so these three share its height
 * and heading. Each part is looked up among the imported models by itself and built here if
 * missing, so one mill may mix both kinds. Built tower and wheel rely on a tinted material for
 * their final colour.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The windmill and its trough.
public static partial class KuvraLowPoly
{
    static readonly Color TORRE_MOLINO = new(0.62f, 0.64f, 0.68f);
    static Material? agroTinteOtraAspa;

    public static Node MolinoLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Molino", parent, pos);
        int n = VariantesBlender("molino"), v = n >= 1 ? VarianteEn(pos, 7.31f, 13.7f) % n : 0;

        if (MallaBlender("molino", v) is { } torre) AgroPieza("TorreM", raiz, torre);
        else
        {
            Material tinte = AgroTinte(ref agroTinteTorreMolino, "LP_TorreMolino", TORRE_MOLINO);
            AgroPieza("TorreM", raiz, Cached("LP_agro_molino_torre_v1", ArmarTorreMolino), tinte);
        }
        AgroPieza("BebederoM", raiz, Suelta("bebedero", ArmarBebedero), sombra: false);

        // The head is at 6.75 and the gearbox reaches 0.25 below it, to 6.5, where the pump rod
        // ends. Turning this node swings wheel and tail together.
        Node cabeza = Fabrica.Vacio("CabezaM", raiz, new(0f, 6.75f, 0f), rotY: 250f);
        AgroPieza("CuelloM", cabeza, new(0f, 0f, 0.05f), Suelta("cuello", ArmarCuelloMolino));

        Mesh? importada = ParteBlender("molino", v, "aspa");
        Node aspa = AgroPieza("Aspa", cabeza, new(0f, 0.05f, 0.62f), importada ?? Cached("LP_agro_molino_rueda_v1", ArmarRuedaMolino));
        // The wheel is modelled flat with its axle along y. Tipping it 75 degrees about x brings
        // the axle to within 15 degrees of the head's z axis.
        aspa.LocalEuler = new(75f, 0f, 0f);
        aspa.Get<MeshDrawer>()!.Material = TinteAspa(importada != null ? new(0.84f, 0.86f, 0.90f) : new(0.50f, 0.52f, 0.55f));
        aspa.Add<GiroSimple>().velocidad = 50f;

        AgroPieza("ColaM", cabeza, Suelta("cola", ArmarColaMolino), sombra: false);
        return raiz.Tragable("Molino");

        Mesh Suelta(string parte, Action<Geometry> armar) => ParteBlender("molino", v, parte) ?? Cached($"LP_agro_molino_{parte}_v1", armar);
    }

    static void ArmarBebedero(Geometry g)
    {
        Color piedra = new(0.62f, 0.63f, 0.64f);
        // The trough is a solid block. The water's top, at 0.43, lies 0.01 above it and below the
        // rims at 0.475, which makes it look hollow.
        g.Poner(
        [
            //                centre              size
            Cubo(             0, 0.21,  0,        1.5,  0.42, 0.62,  piedra),         // trough
            Sup(Superficie.Liso),
            Cubo(             0, 0.38,  0,        1.36, 0.1,  0.48,  Glass * 1.6f),   // water
            Sup(Superficie.Yeso),
            .. Par(s => [Cubo(0, 0.43, -0.3 * s,  1.56, 0.09, 0.09,  piedra)]),       // rims
        ]);
    }

    static void ArmarCuelloMolino(Geometry g) => g.Poner(
        Sup(Superficie.Liso),
        //   centre           size
        Cubo(0, 0,     0,     0.5, 0.5,  0.9,  Iron * 1.8f),    // gearbox
        Cubo(0, 0.28, -0.05,  0.4, 0.06, 0.7,  Iron * 1.2f));   // its lid

    static void ArmarColaMolino(Geometry g) => g.Poner(
        Sup(Superficie.Liso),
        //   centre           size
        Cubo(0, 0,    -0.95,  0.08, 0.08, 1.7,  Iron * 1.7f),              // boom
        Cubo(0, 0.12, -1.55,  0.06, 1.2,  1.3,  Rgb(0.95, 0.94, 0.89)),    // vane
        Cubo(0, 0.12, -1.55,  0.09, 0.24, 1.1,  Rgb(0.86, 0.26, 0.22)));   // its stripe

    /// <summary>Imported and built wheels may stand in one town, each in its own tint.</summary>
    static Material TinteAspa(Color c)
    {
        // The first slot is used while it holds no live material or already has this colour;
        // another colour goes to the second. After an imported wheel has filled the first, a built
        // one does not disturb it.
        if (!agroTinteAspa.Alive() || agroTinteAspa.BaseColor == c) return AgroTinte(ref agroTinteAspa, "LP_AspaMolino", c);
        return AgroTinte(ref agroTinteOtraAspa, "LP_AspaMolino", c);
    }

    static void ArmarTorreMolino(Geometry g)
    {
        // The tower's material multiplies in TORRE_MOLINO, so the mesh colours are adjusted for
        // that tint beforehand.
        Color patas = AgroCompensar(Iron * 1.7f, TORRE_MOLINO), vigas = AgroCompensar(Iron * 1.4f, TORRE_MOLINO);
        Color madera = AgroCompensar(new(0.55f, 0.42f, 0.30f), TORRE_MOLINO);
        var torre = new Reticula(Pie: 0.95f, Tope: 0.32f, Alto: 6.3f, Ala: 0.19f, Espesor: 0.06f, Viga: 0.08f, Cruz: 0.055f, Sobra: 0.14f);
        ArmarReticula(g, torre, anillos: [1.7f, 3.5f, 5.3f], cruces: [0f, 1.7f, 3.5f, 5.3f], patas, vigas);
        g.Poner(
            //   centre      size
            Cubo(0, 3.4, 0,  0.07, 6.2, 0.07,  patas),     // pump rod
            Sup(Superficie.Madera),
            Cubo(0, 6.3, 0,  1.1,  0.1, 1.1,   madera));   // platform
    }

    /// <summary>Lies flat and turns about y; white, because its material gives the colour.</summary>
    static void ArmarRuedaMolino(Geometry g)
    {
        // Sixteen steps of 22.5 degrees make the full circle. Each blade is pitched 28 degrees
        // about its own length before it is turned into place, and reaches 1.235 + 0.815 = 2.05,
        // inside the rim's 2.02 to 2.1.
        g.Poner(
        [
            Sup(Superficie.Metal),
            .. Serie(16, i => [Cubo(1.235, 0, 0,  1.63, 0.05, 0.4,  Color.White, gx: 28).Girada(Turn.Yaw(-22.5f * i))]),   // blades
        ]);
        AgroAro(g, rIn: 2.02f, rOut: 2.1f, y0: -0.035f, y1: 0.035f, n: 16, Color.White);   // rim
        g.Poner(Tambor(lados: 8,  y: -0.12, alto: 0.24, radio: 0.3,  radioArriba: 0.3,  Color.White, tapas: Cara.Tapas));   // hub
    }
}
