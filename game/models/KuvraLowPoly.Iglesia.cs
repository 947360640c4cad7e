/*
 * Places a church under a parent node, from an imported model or from meshes built here. IglesiaLP
 * chooses between the two and returns the finished root. For the built church it passes the Armar
 * methods to Cached, each under a fixed key, and each writes one piece into a Geometry. The pieces
 * share one local space with the nave centred on the origin, so they fit only while their numbers
 * agree with one another and with TORRE_IGLESIA.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The church. Its tower, with the door and the rose window, stands at the +z end.
public static partial class KuvraLowPoly
{
    static readonly Color CREMA_IGLESIA = new(0.97f, 0.93f, 0.85f), TEJAS_IGLESIA = new(0.72f, 0.38f, 0.32f);
    static readonly Color GRIS_IGLESIA = Rgb(0.85, 0.85, 0.80), HUECO_CAMPANA = new(0.3f, 0.24f, 0.18f);
    /// <summary>
    /// The tower is 2.4 deep, so it spans z 4.4 to 6.8 and sinks 0.1 into the nave, which ends at
    /// 4.5. The door and the rose window have their z written out as numbers near 6.9 and must be
    /// moved by hand if this changes.
    /// </summary>
    const float TORRE_IGLESIA = 5.6f;   // z of the tower's middle

    public static Node IglesiaLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Iglesia", parent, pos);
        int v = VarianteEn(raiz.Position, 3f, 7f);
        // All or nothing: the nave and its three parts must all be there, otherwise the whole
        // church is built below. Imported and built pieces thus never mix in one church.
        if (VariantesBlender("iglesia") > 0 && MallaBlender("iglesia", v) is { } importada && ParteBlender("iglesia", v, "torre") is { } torre
            && ParteBlender("iglesia", v, "punta") is { } punta && ParteBlender("iglesia", v, "campana") is { } campana)
        {
            AgroPieza("Nave", raiz, importada);
            AgroPieza("Torre", raiz, torre, SingMatTinte(CREMA_IGLESIA));
            AgroPieza("VentCampana", raiz, campana, SingMatTinte(HUECO_CAMPANA));
            AgroPieza("PuntaTorre", raiz, punta, SingMatTinte(TEJAS_IGLESIA));
            return raiz.Tragable("Iglesia");
        }

        AgroPieza("Nave", raiz, Cached("LP_sing_iglesia_nave", ArmarNave));
        AgroPieza("Torre", raiz, Cached("LP_sing_iglesia_torre", ArmarTorreIglesia), SingMatTinte(CREMA_IGLESIA));
        AgroPieza("Quoin", raiz, Cached("LP_sing_iglesia_quoin", ArmarSillares), sombra: false);
        AgroPieza("VentCampana", raiz, Cached("LP_sing_iglesia_campana", ArmarHuecosCampanario), SingMatTinte(HUECO_CAMPANA));
        AgroPieza("PuntaTorre", raiz, Cached("LP_sing_iglesia_punta", ArmarAguja), SingMatTinte(TEJAS_IGLESIA));
        AgroPieza("Cruz1", raiz, Cached("LP_sing_iglesia_cruz", ArmarCruz));
        AgroPieza("Porton", raiz, Cached("LP_sing_iglesia_porton", ArmarPortonIglesia));
        AgroPieza("Roseton", raiz, Cached("LP_sing_iglesia_roseton", ArmarRoseton));
        return raiz.Tragable("Iglesia");
    }

    /// <summary>White, like the openings and the spire: their materials give the colour.</summary>
    static void ArmarTorreIglesia(Geometry g) => g.Poner(
        //            faces  centre                  size
        Cubo(                0, 4.5, TORRE_IGLESIA,  2.4,  9,   2.4,   Color.White),            // tower
        Caras(Cara.SinPiso,  0, 0.3, TORRE_IGLESIA,  2.52, 0.6, 2.52,  Color.White * 0.84f));   // plinth

    static void ArmarHuecosCampanario(Geometry g) =>
        Campanario(g, y: 6.86f, afuera: 1.24f, w: 1f, h: 1.32f, punta: 0.42f, Color.White);

    static void ArmarAguja(Geometry g)
    {
        g.Poner(
            Sup(Superficie.Tejado),
            Cubo(0, 9.08, TORRE_IGLESIA,  2.9, 0.16, 2.9,  Color.White * 0.8f));   // eaves slab
        Vector3 punta = new(0f, 11.65f, TORRE_IGLESIA);
        // Yaws of 0, 90, 180 and 270 make four slopes out of one. They start at the slab's top,
        // 9.08 + 0.08 = 9.16, and inside its edge, 1.36 against 1.45.
        for (int k = 0; k < 4; k++)
        {
            Quaternion q = Turn.Yaw(90f * k);
            Vector3 medio = new(0f, 9.16f, TORRE_IGLESIA);
            g.Tri(medio + q.Apply(new(-1.36f, 0f, 1.36f)), medio + q.Apply(new(1.36f, 0f, 1.36f)), punta, Color.White * ((k & 1) == 0 ? 1f : 0.94f));
        }
    }

    static void ArmarCruz(Geometry g) => g.Poner(
        Sup(Superficie.Liso),
        //   centre                   size
        Cubo(0, 12.3, TORRE_IGLESIA,  0.12, 1.2,  0.12,  GRIS_IGLESIA),    // upright
        Cubo(0, 12.5, TORRE_IGLESIA,  0.7,  0.12, 0.12,  GRIS_IGLESIA));   // arms

    static void ArmarPortonIglesia(Geometry g)
    {
        g.Surface = Superficie.Liso;
        // The plinth's front is at 5.6 + 1.26 = 6.86, so the frame at 6.88 just clears it, and the
        // leaf lies another 0.02 out. At equal depth the surfaces would flicker through each
        // other.
        SingOjiva(g, new(0f, 0f, 6.88f), w: 1.3f, h: 2.3f, punta: 0.5f, Quaternion.Identity, Trim);   // frame
        g.Surface = Superficie.Madera;
        SingOjiva(g, new(0f, 0f, 6.9f), w: 1.06f, h: 2.2f, punta: 0.4f, Quaternion.Identity, Rgb(0.60, 0.42, 0.30));   // leaf
        g.Poner(
            Sup(Superficie.Roca),
            Cubo(0, 0.09, 7.06,  1.7, 0.18, 0.5,  GRIS_IGLESIA * 0.9f));   // step
    }

    static void ArmarNave(Geometry g)
    {
        g.Poner(
            //            faces  centre       size
            Cubo(                0, 2.2,  0,  6,    4.4, 9,     CREMA_IGLESIA),           // walls
            Caras(Cara.SinPiso,  0, 0.25, 0,  6.12, 0.5, 9.12,  CREMA_IGLESIA * 0.82f),   // plinth
            Caras(Cara.SinPiso,  0, 4.28, 0,  6.16, 0.2, 9.16,  Trim));                   // cornice
        g.Roof(w: 6.8f, d: 9.6f, y: 4.38f, rise: 2.1f, CREMA_IGLESIA, TEJAS_IGLESIA);
        g.Surface = Superficie.Liso;
        for (int s = -1; s <= 1; s += 2)
            for (float z = -3f; z <= 3f; z += 3f)   // side windows
            {
                Quaternion q = Turn.Yaw(90f * s);
                Vector3 pie = new(3.02f * s, 1.25f, z);
                SingOjiva(g, pie, w: 1.04f, h: 2f, punta: 0.62f, q, Trim);
                // The offset is in the window's own axes and q turns it, so its 0.02 points
                // outwards on either wall: x 3.04 on one, -3.04 on the other.
                SingOjiva(g, pie + q.Apply(new(0f, 0.12f, 0.02f)), w: 0.8f, h: 1.88f, punta: 0.48f, q, Glass);
            }
        Quaternion atras = Turn.Yaw(180f);   // end window
        SingOjiva(g, new(0f, 1.6f, -4.52f), w: 1.24f, h: 2.1f, punta: 0.72f, atras, Trim);
        SingOjiva(g, new(0f, 1.72f, -4.54f), w: 1f, h: 1.98f, punta: 0.58f, atras, Glass);
    }

    /// <summary>Corner stones and bands of the tower, and the frames of its belfry.</summary>
    static void ArmarSillares(Geometry g)
    {
        Color sillar = Rgb(0.97, 0.97, 0.95);
        g.Surface = Superficie.Roca;
        for (int k = 0; k < 4; k++)
            for (int j = 0; j < 4; j++)
            {
                float sx = (k & 1) == 1 ? 1f : -1f, sz = k < 2 ? -1f : 1f;
                // The sum comes before the &, so this asks whether k + j is even. The long side
                // therefore swaps between x and z from one course to the next.
                Vector3 tam = (k + j & 1) == 0 ? new(0.56f, 0.48f, 0.36f) : new(0.36f, 0.48f, 0.56f);
                Cara vistas = Cara.Arriba | (sx > 0f ? Cara.Derecha : Cara.Izquierda) | (sz > 0f ? Cara.Frente : Cara.Atras);
                // Taking off half the size puts the outer faces 1.28 from the axis for either
                // stone shape, 0.08 proud of the wall and 0.02 proud of the plinth.
                SingCaras(g, vistas, new(sx * (1.28f - tam.X / 2f), 0.62f + 1.55f * j, TORRE_IGLESIA + sz * (1.28f - tam.Z / 2f)), tam, sillar);
            }
        g.Poner(
            Sup(Superficie.Yeso),
            //            faces  centre                   size
            Caras(Cara.SinPiso,  0, 6.62, TORRE_IGLESIA,  2.62, 0.18, 2.62,  Trim),    // belfry floor
            Caras(Cara.SinPiso,  0, 8.9,  TORRE_IGLESIA,  2.66, 0.2,  2.66,  Trim));   // top cornice
        Campanario(g, y: 6.78f, afuera: 1.22f, w: 1.24f, h: 1.44f, punta: 0.5f, Trim);
    }

    /// <summary>A pointed arch on each side of the tower.</summary>
    static void Campanario(Geometry g, float y, float afuera, float w, float h, float punta, Color color)
    {
        g.Surface = Superficie.Liso;
        for (int k = 0; k < 4; k++)
        {
            Quaternion q = Turn.Yaw(90f * k);
            // The tower's z is added after the turn; added before, the arches would circle the
            // origin instead of the tower. An afuera of 1.2 or less, half the tower's width, would
            // sink them into the wall.
            SingOjiva(g, q.Apply(new(0f, y, afuera)) + new Vector3(0f, 0f, TORRE_IGLESIA), w, h, punta, q, color);
        }
    }

    static void ArmarRoseton(Geometry g)
    {
        Color vitral = Rgb(0.88, 0.60, 0.42);
        g.Surface = Superficie.Liso;
        for (int k = 0; k < 8; k++)
        {
            // k + 1 reaches 8, one full turn past k = 0, so the ring closes without a wrap.
            g.Quad(En(k, 0.55f, 6.88f), En(k, 0.7f, 6.88f), En(k + 1, 0.7f, 6.88f), En(k + 1, 0.55f, 6.88f), Trim);
            g.Tri(new(0f, 4.1f, 6.86f), En(k, 0.55f, 6.86f), En(k + 1, 0.55f, 6.86f), (k & 1) == 0 ? vitral : vitral * 0.82f);
        }
        SingPanel(g, new(0f, 4.1f, 6.9f), w: 0.07f, h: 1.1f, Quaternion.Identity, Trim);
        SingPanel(g, new(0f, 4.1f, 6.9f), w: 1.1f, h: 0.07f, Quaternion.Identity, Trim);

        static Vector3 En(int k, float radio, float z)
        {
            // The half step puts the corners at 22.5 degrees, 67.5 and so on, which leaves level
            // sides at top and bottom.
            float t = 45f * (k + 0.5f) * Calc.RAD;
            return new(radio * Calc.Cos(t), 4.1f + radio * Calc.Sin(t), z);
        }
    }
}
