/*
 * Puts up one traffic light: a block mesh for the pole and housing, and three lamp prisms on nodes
 * of their own, so that each can change its material alone. MatsSemaforo must run before the lamps
 * are made, so Semaforo calls it first. The lit and dark materials are static and shared between
 * lights, and SemaforoCiclo receives both sets together with the lamps.
 */
namespace Kuvra;

// A traffic light: its pole and housing, and three lamps that a cycle switches.
public static partial class GeneradorPueblo
{
    static readonly Color SEM_OSCURO = new(0.20f, 0.22f, 0.25f), SEM_NEGRO = new(0.13f, 0.14f, 0.16f), SEM_BLANCO = new(0.92f, 0.92f, 0.88f);

    static Material[]? matsSemOn, matsSemOff;

    public static void Semaforo(Node parent, Vector3 pos)
    {
        MatsSemaforo();
        var raiz = Fabrica.Vacio("Semaforo", parent, pos);
        Mesh malla = MallaBloques("urb_semaforo_t9", EstructuraSemaforo);
        PiezaBloques("EstructuraS", raiz, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: true);

        var luces = new MeshDrawer[3];
        for (int i = 0; i < 3; i++)
        {
            // Lamp 0, the red one, is on top: the heights are 3.52, 3.22 and 2.92, within the
            // housing's 2.70 to 3.70.
            Node luz = Fabrica.Prisma("LuzS", raiz, matsSemOff![i], lados: 8, sombra: false,
                new(0f, 3.52f - 0.3f * i, 0f), euler: new(90f, 0f, 0f), escala: new(0.22f));
            luces[i] = luz.Get<MeshDrawer>()!;
        }
        // The last argument is drawn anew for each light, so lights built together do not share
        // one value.
        raiz.Add<SemaforoCiclo>().Configurar(luces, matsSemOn!, matsSemOff!, Rng.Range(0f, 9f));
        raiz.Tragable("Semaforo");
    }

    static void EstructuraSemaforo(Bloques b)
    {
        b.Tile(Celda.Hormigon);
        b.Caja(new(0f, 0.09f, 0f), new(0.44f, 0.18f, 0.44f), uHormigon);    // footing
        b.TileOff();
        b.Caja(new(0f, 0.21f, 0f), new(0.36f, 0.08f, 0.36f), SEM_OSCURO);   // base plate
        for (int i = 0; i < 4; i++)                                         // its bolts
            b.Caja(new(i % 2 == 0 ? 0.13f : -0.13f, 0.26f, i < 2 ? 0.13f : -0.13f), new(0.06f, 0.04f, 0.06f), SEM_NEGRO);

        //     centre                     size
        b.Caja(new( 0.000f, 1.60f, 0.0f), new(0.14f, 2.80f, 0.14f), SEM_OSCURO);   // pole
        b.Caja(new( 0.000f, 0.62f, 0.0f), new(0.16f, 0.14f, 0.16f), SEM_BLANCO);   // bands
        b.Caja(new( 0.000f, 0.86f, 0.0f), new(0.16f, 0.14f, 0.16f), SEM_BLANCO);
        b.Caja(new(-0.080f, 1.30f, 0.0f), new(0.02f, 0.40f, 0.10f), SEM_NEGRO);    // push-button
        b.Caja(new( 0.000f, 3.20f, 0.0f), new(0.40f, 1.00f, 0.34f), SEM_OSCURO);   // housing
        b.Caja(new( 0.205f, 3.20f, 0.0f), new(0.03f, 0.94f, 0.30f), SEM_NEGRO);    // back plate
        b.Caja(new( 0.215f, 3.50f, 0.1f), new(0.05f, 0.09f, 0.06f), SEM_NEGRO);    // brackets
        b.Caja(new( 0.215f, 2.90f, 0.1f), new(0.05f, 0.09f, 0.06f), SEM_NEGRO);
        b.Caja(new( 0.000f, 3.73f, 0.0f), new(0.44f, 0.09f, 0.38f), SEM_NEGRO);    // caps
        b.Caja(new( 0.000f, 2.66f, 0.0f), new(0.44f, 0.09f, 0.38f), SEM_NEGRO);
        // A visor sits 0.14 above its lamp and is 0.52 deep against the housing's 0.34, so it juts
        // out 0.09 on both faces.
        for (int i = 0; i < 3; i++) b.Caja(new(0f, 3.66f - 0.3f * i, 0f), new(0.30f, 0.04f, 0.52f), SEM_NEGRO);   // visors
    }

    public static void MatsSemaforo()
    {
        if (matsSemOn != null) return;
        matsSemOn = new Material[3];
        matsSemOff = new Material[3];
        for (int i = 0; i < 3; i++)
        {
            // Both sets follow the order of colsSemaforo, so one index means the same lamp in
            // each. Dark red is 0.3 of the full colour: 0.3, 0.075, 0.06.
            matsSemOn[i] = Fabrica.Emisivo(colsSemaforo[i], colsSemaforo[i], 2.2f);
            matsSemOff[i] = Fabrica.Lit(colsSemaforo[i] * 0.3f);
        }
    }
}
