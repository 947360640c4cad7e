/*
 * Sets up street pieces from a position and, where details vary, a seed. The planter and the lamp
 * are a root node filled with boxes, and registered through Tragable once their pieces exist. The
 * shop is handed to one of two builders, depending on whether the low-poly look is active.
 */
namespace Kuvra;

// Planters, park lamps, corner shops.
public static partial class DecoUrbana
{
    public static void Cantero(Node padre, Vector3 pos, float rotY, int semilla)
    {
        var r = new Az(semilla);
        Node raiz = Fabrica.Vacio("Cantero", padre, pos, rotY);
        Material ladrillo = Fabrica.Lit(LADRILLO), tierra = Fabrica.LitIA("tierra", TIERRA, 2f, 1f);
        //                              x  y     z  width height depth
        raiz.Bloque("Borde",  ladrillo, 0, 0.17, 0, 2.6,  0.34,  1.3);
        raiz.Bloque("Tierra", tierra,   0, 0.36, 0, 2.2,  0.12,  0.95);

        for (int i = 0; i < 3; i++)
        {
            // Each flower takes two draws, first its offset in z and then its colour, so swapping
            // them changes the planter a seed gives.
            float z = r.Flt(-0.2f, 0.2f);
            raiz.Bloque("Flor" + i, Fabrica.Lit(r.Uno(FLORES)), -0.75 + 0.75 * i, 0.55, z, 0.45, 0.32, 0.45);
        }
        raiz.Tragable("Maceta");
    }

    /// <summary>A park lamp: its globe glows, but lights nothing.</summary>
    public static void Luminaria(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Farol", padre, pos);
        Material metal = Fabrica.Lit(METAL);
        //                            x  y     z  width height depth
        raiz.Bloque("BaseLum", metal, 0, 0.16, 0, 0.44, 0.32,  0.44);
        raiz.Bloque("Columna", metal, 0, 1.2,  0, 0.2,  2.2,   0.2);
        Fabrica.Bola("Globo", raiz, Fabrica.Encendido(CALIDO), sombra: false, seg: 5, anillos: 3, new(0f, 2.5f, 0f), Vector3.Zero, new(0.62f));
        raiz.Tragable("Farol", puntos: 25);
    }

    public static void Comercio(Node padre, Vector3 pos, float rotY, int semilla)
    {
        if (!KuvraLowPoly.Activo) { ComercioDeBloques(padre, pos, rotY, semilla); return; }
        // Building is given no turn, so the yaw is set on the node it returns.
        KuvraLowPoly.Building(padre, pos, semilla, height: 5.2f, shop: true).LocalRotation = Turn.Yaw(rotY);
    }
}
