/*
 * Builds a barn from three pieces: body, roof and details. GraneroLP first asks MallaGranero for
 * an imported mesh that stands for the whole barn, and falls back on the three Armar methods,
 * whose meshes are cached by colour variant. MallaGranero reads and advances the shared counter
 * turnoGranero, so which barn appears depends on the order of calls as well as on the seed. The
 * Armar methods share one coordinate system, with the ridge along x and the ground at y = 0, and
 * their measures have to be changed together.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The barn. Its doors face -z.
public static partial class KuvraLowPoly
{
    /// <summary>
    /// Indexed by the seed modulo 3 in GraneroLP, so the number of entries and that divisor must
    /// stay equal.
    /// </summary>
    static readonly Color[] ROJOS_GRANERO = [new(0.72f, 0.26f, 0.21f), new(0.62f, 0.24f, 0.20f), new(0.48f, 0.34f, 0.26f)];
    static readonly Color BLANCO_GRANERO = new(0.94f, 0.93f, 0.88f), TEJA_GRANERO = new(0.38f, 0.36f, 0.38f);
    static readonly Color MADERA_GRANERO = new(0.42f, 0.28f, 0.20f);

    public static Node GraneroLP(Node parent, Vector3 pos, float rotY, int semilla)
    {
        Node raiz = Fabrica.Vacio("Granero", parent, pos, rotY);
        int v = Calc.Abs(semilla) % 3;
        // Calling this uses up a turn of the shared counter whenever a type is available, so call
        // it once for each barn.
        if (MallaGranero(semilla) is { } importado)
        {
            AgroPieza("CuerpoGr", raiz, importado);
            // Empty nodes stand in for roof and details, which gives the root the same three
            // children in both branches.
            Fabrica.Vacio("TechoGr", raiz, Vector3.Zero);
            Fabrica.Vacio("DetalleGr", raiz, Vector3.Zero);
        }
        else
        {
            Color rojo = ROJOS_GRANERO[v];
            // The builder captures the colour, so the key has to carry v; otherwise barns of
            // different colours would share one cache entry.
            AgroPieza("CuerpoGr", raiz, Cached("LP_agro_granero_cuerpo_v1_" + v, g => ArmarGranero(g, rojo)));
            AgroPieza("TechoGr", raiz, Cached("LP_agro_granero_techo_v1_" + v, ArmarTechoGranero));
            AgroPieza("DetalleGr", raiz, Cached("LP_agro_granero_detalle_v1_" + v, g => ArmarDetalleGranero(g, rojo)));
        }
        return raiz.Tragable("Granero");
    }

    /// <summary>The catalogue's barns take turns across the town.</summary>
    public static Mesh? MallaGranero(int semilla)
    {
        int turno = turnoGranero;
        // With no type available the counter stays where it is, and the caller builds the barn
        // itself.
        if (TipoDisponible(TIPOS_GRANERO_BLENDER, turno) is not { } tipo) return null;
        int n = VariantesBlender(tipo);
        turnoGranero = turno + 1;
        // The variant moves on after every three turns, and one bit of the mixed seed may shift it
        // by one more. Turn 7 with that bit set and n = 2 gives (2 + 1) % 2 = 1. Math.Max avoids a
        // division by zero when there are no variants.
        return MallaBlender(tipo, (turno / 3 + (Mezclar(semilla) & 1)) % Math.Max(n, 1));
    }

    static void ArmarGranero(Geometry g, Color rojo)
    {
        g.Poner(
            Sup(Superficie.Madera),
            Cubo(0, 2.2, 0,  7.4, 4.4, 5.6,  rojo));   // walls
        // The inner points end inside the thickness of the roof: the peak at 6.72 lies between the
        // roof's underside at 6.70 and its top at 6.86. Move this profile together with perfil in
        // ArmarTechoGranero, or a gap opens or the gable pokes through.
        ReadOnlySpan<Vector2> hastial = [new(-2.78f, 4.4f), new(-1.7f, 5.95f), new(0f, 6.72f), new(1.7f, 5.95f), new(2.78f, 4.4f)];   // z, y
        // Runs twice, for x = -3.7 and 3.7, the two end walls. The inner loop fans three triangles
        // out from the first of the five points.
        for (float x = -3.7f; x < 4f; x += 7.4f)   // gable ends
            for (int i = 1; i < 4; i++)
                AgroTri(g, En(x, hastial[0]), En(x, hastial[i]), En(x, hastial[i + 1]), new(x, 0f, 0f), rojo);
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                           centre                       size
            .. Par(sz => Par(sx => [Cubo(3.66 * sx, 2.2,  2.76 * sz,  0.22, 4.4,  0.22,  BLANCO_GRANERO)])),   // corner posts
            Cubo(                        0,         0.14, 0,          7.5,  0.28, 5.7,   BLANCO_GRANERO),      // plinth
            Cubo(                        0,         4.34, 0,          7.5,  0.2,  5.7,   BLANCO_GRANERO),      // eaves band
        ]);

        // The profile's X is the barn's z, and its Y is the height.
        static Vector3 En(float x, Vector2 p) => new(x, p.Y, p.X);
    }

    static void ArmarTechoGranero(Geometry g)
    {
        const float X = 3.8f, GRUESO = 0.16f;
        // Runs from the eaves at -z over the ridge to the eaves at +z. The loop needs this order,
        // as it takes the first two stretches as the side that faces -z.
        ReadOnlySpan<Vector2> perfil = [new(-2.98f, 4.3f), new(-1.72f, 6.08f), new(0f, 6.86f), new(1.72f, 6.08f), new(2.98f, 4.3f)];   // z, y
        Color cielorraso = Rgb(0.30, 0.24, 0.20);
        for (int j = 0; j < 4; j++)
        {
            Vector2 a = perfil[j], b = perfil[j + 1];
            float s = j < 2 ? -1f : 1f;
            g.Surface = Superficie.Tejado;
            AgroCara(g, Sobre(-X, a), Sobre(-X, b), Sobre(X, b), Sobre(X, a), new(0f, 1f, s), TEJA_GRANERO);   // slope
            g.Surface = Superficie.Madera;
            AgroCara(g, Bajo(-X, a), Bajo(-X, b), Bajo(X, b), Bajo(X, a), new(0f, -1f, -s), cielorraso);       // its underside
            g.Surface = Superficie.Liso;
            // These close the slab's open ends at x = 3.8 and -3.8, which is 0.1 beyond the end
            // walls.
            for (int lado = 1; lado >= -1; lado -= 2)   // verge boards
                AgroCara(g, Sobre(X * lado, a), Sobre(X * lado, b), Bajo(X * lado, b), Bajo(X * lado, a), new(lado, 0f, 0f), BLANCO_GRANERO);
        }
        for (int s = -1; s <= 1; s += 2)   // fascias
        {
            float z = 2.98f * s;
            // Closes the slab along the eaves. The heights are the profile's lowest point, 4.3,
            // and 4.3 - GRUESO = 4.14, written out as numbers, so they must follow any change to
            // either.
            AgroCara(g, new(-X, 4.14f, z), new(X, 4.14f, z), new(X, 4.3f, z), new(-X, 4.3f, z), new(0f, 0f, s), BLANCO_GRANERO);
        }
        g.Poner(Cubo(0, 6.86, 0,  7.7, 0.16, 0.34,  TEJA_GRANERO * 0.8f));   // ridge cap

        static Vector3 Sobre(float x, Vector2 p) => new(x, p.Y, p.X);
        // The thickness is measured straight down, not at right angles to the slope, so both faces
        // share the same x and z and the edge boards stay upright.
        static Vector3 Bajo(float x, Vector2 p) => new(x, p.Y - GRUESO, p.X);
    }

    /// <summary>Doors, hayloft and weather vane.</summary>
    static void ArmarDetalleGranero(Geometry g, Color rojo)
    {
        Color blanco = BLANCO_GRANERO;
        // The layers step outwards from the wall at z = -2.8: the frame's face is at -2.88, the
        // leaves at -2.92, the centre stile at -2.96 and the rails at -2.965. Keeping the faces
        // apart stops them from flickering against each other.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //       centre / from            size / to                thickness
            Cubo(    0,        1.55, -2.83,   3.3,      3.1,   0.1,           blanco),           // door frame
            Sup(Superficie.Madera),
            Cubo(    0,        1.5,  -2.88,   3.0,      2.9,   0.08,          MADERA_GRANERO),   // door leaves
            Sup(Superficie.Liso),
            Cubo(    0,        1.5,  -2.93,   0.14,     2.9,   0.06,          blanco),           // centre stile
            .. Cada([-0.78, 0.78], x =>
            [
                Palo(x - 0.62, 0.18, -2.935,  x + 0.62, 2.82, -2.935,  0.12,  blanco),           // cross brace
                Palo(x + 0.62, 0.18, -2.935,  x - 0.62, 2.82, -2.935,  0.12,  blanco),           // cross brace
            ]),
            Cubo(    0,        0.2,  -2.935,  3.0,      0.12,  0.06,          blanco),           // bottom rail
            Cubo(    0,        2.8,  -2.935,  3.0,      0.12,  0.06,          blanco),           // top rail
            Cubo(    0,        3.22, -2.9,    3.8,      0.12,  0.1,           Iron * 1.8f),      // door track
            Sup(Superficie.Madera),
            Cubo(    0,        5.28, -2.075,  1.4,      1.64,  1.55,          rojo),             // hayloft dormer
            Sup(Superficie.Tejado),
        ]);
        // The Sup that ends the list above sets the surface for these faces. The roof starts at z
        // = -2.93, a little in front of the dormer's wall at -2.85.
        for (int s = -1; s <= 1; s += 2)   // the dormer's roof, then its gables
            AgroCara(g, new(0.8f * s, 6.1f, -2.93f), new(0.8f * s, 6.1f, -1.3f), new(0f, 6.56f, -1.3f), new(0f, 6.56f, -2.93f),
                new(s, 1f, 0f), TEJA_GRANERO);
        g.Surface = Superficie.Madera;
        AgroTri(g, new(0.8f, 6.1f, -2.85f), new(-0.8f, 6.1f, -2.85f), new(0f, 6.56f, -2.85f), -Vector3.UnitZ, rojo);
        // Needed because the dormer's ridge at 6.56 stands above the main roof, which is at about
        // 6.27 there. The corners run the other way round from the front gable, as this one faces
        // +z.
        AgroTri(g, new(-0.8f, 6.1f, -1.3f), new(0.8f, 6.1f, -1.3f), new(0f, 6.56f, -1.3f), Vector3.UnitZ, rojo);
        g.Poner(
            Sup(Superficie.Liso),
            //   centre             size
            Cubo(0,   5.05, -2.88,  1.2,  1.0,  0.1,   blanco),                  // hayloft door frame
            Sup(Superficie.Madera),
            Cubo(0,   5.05, -2.94,  0.96, 0.8,  0.06,  MADERA_GRANERO),          // hayloft door
            Sup(Superficie.Liso),
            Cubo(0,   4.62, -3.05,  1.0,  0.16, 0.42,  Rgb(0.86, 0.72, 0.34)),   // hay ledge
            Sup(Superficie.Madera),
            Cubo(0,   6.3,  -3.05,  0.18, 0.18, 0.8,   MADERA_GRANERO),          // hoist beam
            Sup(Superficie.Liso),
            Cubo(2.4, 7.1,   0,     0.07, 0.62, 0.07,  Iron * 1.8f),             // weather vane: post
            Cubo(2.4, 7.48,  0,     0.62, 0.06, 0.06,  Iron * 1.8f),             // arm along x
            Cubo(2.4, 7.48,  0,     0.06, 0.06, 0.62,  Iron * 1.8f));            // arm along z
    }
}
