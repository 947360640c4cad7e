/*
 * Lays out the town square and makes pieces for it, such as the paving, the obelisk and the
 * ice-cream cart. PlazaLowPoly hangs everything on one node at the centre, so its positions are
 * relative to that. Flat layers overlap there, and small steps in height keep them apart. Fuente
 * and CarritoHelados can also be placed alone, under another parent.
 */
using static Kuvra.Trozo;

namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A flat paving whose texture repeats by its size.</summary>
    public static void PisoUrbano(Node padre, string nombre, Vector3 pos, float ancho, float largo, string textura) =>
        padre.Bloque(nombre, Fabrica.LitSuelo(textura, new(0.87f, 0.87f, 0.83f), ancho, largo), pos.X, pos.Y, pos.Z, ancho, 0.06, largo);

    public static void Fuente(Node padre, Vector3 pos)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.FuenteLP(padre, pos);
        else FuenteDeBloques(padre, pos);
    }

    /// <summary>The middle of every town: lawn, walks, obelisk and what stands around it.</summary>
    public static void PlazaLowPoly(Node parent, Vector3 center)
    {
        Node plaza = Fabrica.Vacio("Plaza", parent, center);
        // Blocks are centred on their position: the lawn's top lies at 0.015 + 0.03 = 0.045, those
        // of the walks at 0.075 to 0.085. Two layers at one height would flicker where they
        // overlap.
        plaza.Bloque("CespedPlaza", Fabrica.LitSuelo("pasto", new(0.72f, 0.8f, 0.59f), 18f, 18f), 0, 0.015, 0, 18, 0.06, 18);
        // Where two walks cross, one lies a little higher.
        PisoUrbano(plaza, "PaseoNorteSur", new(0f, 0.045f, 0f), ancho: 1.65f, largo: 18f, "adoquin");
        PisoUrbano(plaza, "PaseoEsteOeste", new(0f, 0.05f, 0f), ancho: 18f, largo: 1.65f, "adoquin");
        for (int s = -1; s <= 1; s += 2)
        {
            // These may share the height of the north-south walk, since they begin at x 7.15 and
            // it ends at 0.825.
            PisoUrbano(plaza, "PaseoPerimetral", new(7.7f * s, 0.045f, 0f), ancho: 1.1f, largo: 16.5f, "vereda");
            PisoUrbano(plaza, "PaseoPerimetral", new(0f, 0.055f, 7.7f * s), ancho: 16.5f, largo: 1.1f, "vereda");
        }

        var rotonda = new KuvraLowPoly.Geometry();
        rotonda.Ring(new(0f, 0.09f, 0f), radius: 2.9f, width: 1.35f, new(0.83f, 0.79f, 0.68f), segments: 40);
        rotonda.Ring(new(0f, 0.105f, 0f), radius: 3.6f, width: 0.1f, new(0.63f, 0.61f, 0.53f), segments: 40);
        KuvraLowPoly.Place("RotondaPlaza", plaza, Vector3.Zero, rotonda.Finish("LP_rotonda_plaza"));

        Node obelisco = KuvraLowPoly.Place("Obelisco", plaza, Vector3.Zero, MallaObelisco());
        // Unlike the cart, the obelisk becomes prey only in devastation mode or when it is the
        // campaign's objective.
        if (Campania.modoDevastacion || Campania.Actual.objetivo == TipoObjetivo.Obelisco) obelisco.Tragable("Obelisco");

        for (int i = 0; i < 4; i++)
        {
            // The lowest bit of i gives the side in x, the half of the loop the side in z: 0 is
            // (-1, -1), 1 is (1, -1), 2 is (-1, 1), 3 is (1, 1).
            int sx = (i & 1) == 1 ? 1 : -1, sz = i < 2 ? -1 : 1;
            DecoUrbana.ArbolVariado(plaza, new(5.2f * sx, 0f, 5.2f * sz), i + 6);
            Banco(plaza, new(5.2f * sx, 0f, 3.6f * sz), i < 2 ? 0f : 180f);
            DecoUrbana.Cantero(plaza, new(3.4f * sx, 0f, 5.2f * sz), 90f, i);
            DecoUrbana.Luminaria(plaza, new(8.2f * sx, 0f, 8.2f * sz));
        }
        Fuente(plaza, new(5.4f, 0f, 0f));
        CarritoHelados(plaza, new(-5.3f, 0f, -1.5f));
        Tacho(plaza, new(6.8f, 0f, 1.8f));
        for (int j = 0; j < 4; j++) Persona(plaza, new(-6f + 4f * j, 0f, 7.6f), SIN_CAMISETA);
    }

    /// <summary>Lower in the country, by the sea and in the woods.</summary>
    static Mesh MallaObelisco()
    {
        float alto = Perfil is P_RURAL or P_COSTA or P_BOSQUE ? 5.8f : 8.8f;
        Color piedra = Rgb(0.83, 0.82, 0.75);
        var g = new KuvraLowPoly.Geometry();
        // The top step ends at 0.72 + 0.13 = 0.85, where the shaft begins; a change of height here
        // must move the shaft, the tip and the plaque as well.
        g.Poner(
            //       x  y     z      width height depth
            Cubo(    0, 0.1,  0,     2.9,  0.2,   2.9,   piedra * 0.87f),                         // four steps
            Cubo(    0, 0.28, 0,     2.5,  0.18,  2.5,   piedra * 0.91f),
            Cubo(    0, 0.48, 0,     2.05, 0.22,  2.05,  piedra),
            Cubo(    0, 0.72, 0,     1.5,  0.26,  1.5,   piedra * 0.96f));
        g.Frustum(new(0f, 0.85f, 0f), width: 1.02f, height: alto, topWidth: 0.53f, piedra);       // shaft
        // As wide as the shaft's top, so that no ledge shows. The tall obelisk ends at 0.85 + 8.8
        // + 1.1 = 10.75.
        g.Frustum(new(0f, 0.85f + alto, 0f), width: 0.53f, height: 1.1f, topWidth: 0f, piedra);   // tip
        g.Surface = Superficie.Liso;
        // Its back lies at z 0.5025, just clear of the shaft, whose face is at 0.51 at the foot
        // but has drawn in a little by this height.
        g.Poner(Cubo(0, 1.32, 0.515, 0.35, 0.32,  0.025, Rgb(0.37, 0.32, 0.24)));                 // plaque
        return g.Finish("LP_obelisco_piedra");
    }

    public static void CarritoHelados(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Carrito", padre, pos);
        Material crema = Fabrica.Lit(new(0.97f, 0.95f, 0.9f)), rosa = Fabrica.Lit(new(0.95f, 0.45f, 0.6f));
        Material goma = Fabrica.Lit(new(0.15f, 0.15f, 0.17f)), madera = Fabrica.Lit(new(0.6f, 0.45f, 0.3f));
        //                               x     y     z     width height depth
        raiz.Bloque("CajaCh",   crema,   0,    0.75, 0,    1.6,  1.1,   0.9, sombra: true);
        raiz.Bloque("FranjaCh", rosa,    0,    1.05, 0.46, 1.6,  0.3,   0.04, sombra: true);
        raiz.Bloque("RuedaCh1", goma,    0.5,  0.22, 0,    0.14, 0.45,  0.45);
        raiz.Bloque("RuedaCh2", goma,   -0.5,  0.22, 0,    0.14, 0.45,  0.45);
        raiz.Bloque("PaloS",    madera,  0.3,  1.8,  0,    0.08, 1.8,   0.08);
        // The tilted boards meet at x 0.3, midway between their centres and right over the pole.
        raiz.Bloque("TablonT1", rosa,   -0.15, 2.62, 0,    1.1,  0.08,  1.4, gz: 25);
        raiz.Bloque("TablonT2", crema,   0.75, 2.62, 0,    1.1,  0.08,  1.36, gz: -25);   // shorter: both ends in one plane would flicker at the ridge
        raiz.Tragable("Carrito");
    }
}
