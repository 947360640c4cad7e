/*
 * Holds small drawing helpers for panels, arches, discs and tinted materials, and two buildings
 * made with them, a church and a log cabin. IglesiaLP uses an imported church only if all its
 * parts are there, and otherwise builds each piece; CabaniaLP always builds its own. Walls, roofs
 * and details are separate cached meshes in the building's own coordinates, so their offsets must
 * agree. Flat panels are layered a few hundredths apart, and g.Surface is state that each drawing
 * step leaves behind for the next.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The kit of the landmarks, church and log cabin.
public static partial class KuvraLowPoly
{
    /// <summary>Tinted copies of the surface material, one for each colour.</summary>
    public static readonly Dictionary<Color, Material> singTintes = [];

    // ── kit ─────────────────────────────────────────────────────────────────
    public static void SingCaras(Geometry g, Cara caras, Vector3 centro, Vector3 tam, Color col) => CarasDeCaja(g, caras, centro, tam, col, Quaternion.Identity);

    /// <summary>An upright panel that faces the turned +z.</summary>
    public static void SingPanel(Geometry g, Vector3 centro, float w, float h, Quaternion q, Color col)
    {
        // Only the width is turned by q and the height stays vertical, so q should be a turn about
        // the y axis. The corners run counter-clockwise as seen from the side the panel faces.
        Vector3 x = q.Apply(new(w / 2f, 0f, 0f)), y = new(0f, h / 2f, 0f);
        g.Quad(centro - x - y, centro + x - y, centro + x + y, centro - x + y, col);
    }

    /// <summary>A panel with a pointed arch, from its foot.</summary>
    public static void SingOjiva(Geometry g, Vector3 pie, float w, float h, float punta, Quaternion q, Color col)
    {
        // pie is the middle of the bottom edge. h reaches the point where the arch begins and
        // punta comes on top, so h = 2.3 and punta = 0.5 give 2.8 in all.
        Vector3 x = q.Apply(new(w / 2f, 0f, 0f)), y = new(0f, h, 0f);
        g.Quad(pie - x, pie + x, pie + x + y, pie - x + y, col);
        g.Tri(pie - x + y, pie + x + y, pie + new Vector3(0f, h + punta, 0f), col);
    }

    /// <summary>A level polygon that looks up.</summary>
    public static void SingDisco(Geometry g, int lados, Vector3 centro, float radio, float faseGrados, Color col)
    {
        // A fan of lados - 2 triangles from corner 0; fewer than three sides draw nothing. The
        // angle runs from +x to +z, so corner i + 1 has to come before corner i for the face to
        // look up.
        for (int i = 1; i < lados - 1; i++) g.Tri(En(0), En(i + 1), En(i), col);

        Vector3 En(int i)
        {
            float t = (faseGrados + 360f * i / lados) * Calc.RAD;
            return centro + new Vector3(radio * Calc.Cos(t), 0f, radio * Calc.Sin(t));
        }
    }

    public static Material SingMatTinte(Color col)
    {
        // A stored material may have been destroyed since, hence the Alive test; a dead one is
        // replaced under the same colour.
        if (singTintes.TryGetValue(col, out Material? m) && m.Alive()) return m;
        return singTintes[col] = new Material(SurfaceMaterial) { BaseColor = col };
    }

    public static void SingSinSombra(Node objeto)
    {
        // A node without a MeshDrawer is left as it is.
        if (objeto.Get<MeshDrawer>() is { } dibujo) dibujo.Shadows = ShadowMode.Off;
    }

    // ── church ──────────────────────────────────────────────────────────────
    static readonly Color CREMA_IGLESIA = new(0.97f, 0.93f, 0.85f), TEJAS_IGLESIA = new(0.72f, 0.38f, 0.32f), HUECO_CAMPANA = new(0.3f, 0.24f, 0.18f);
    /// <summary>
    /// The tower is 2.4 deep and spans z = 4.4 to 6.8, so it overlaps the nave's end at 4.5. Door
    /// and rose window have their z written out for this front, from 6.86 on, and must be moved
    /// along with it.
    /// </summary>
    const float TORRE_IGLESIA = 5.6f;   // z of the tower's middle

    public static Node IglesiaLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Iglesia", parent, pos);
        // The variant comes from the root's position, so the root has to exist first.
        int v = VarianteEn(raiz.Position, 3f, 7f);
        // All four parts have to be found for the same variant. If one is missing, the whole
        // church is built below rather than mixed.
        if (VariantesBlender("iglesia") > 0 && MallaBlender("iglesia", v) is { } importada && ParteBlender("iglesia", v, "torre") is { } torre
            && ParteBlender("iglesia", v, "punta") is { } punta && ParteBlender("iglesia", v, "campana") is { } campana)
        {
            AgroPieza("Nave", raiz, Vector3.Zero, importada);
            AgroPieza("Torre", raiz, torre, true, SingMatTinte(CREMA_IGLESIA));
            AgroPieza("VentCampana", raiz, campana, true, SingMatTinte(HUECO_CAMPANA));
            AgroPieza("PuntaTorre", raiz, punta, true, SingMatTinte(TEJAS_IGLESIA));
            return raiz.Tragable("Iglesia", 4, 200);
        }

        Color gris = Rgb(0.85, 0.85, 0.80);
        AgroPieza("Nave", raiz, Vector3.Zero, Cached("LP_sing_iglesia_nave", ArmarNave));
        // The mesh is white and the tinted material gives the colour, so Color.White * 0.84f makes
        // a foot that is darker than the wall in the same tint.
        AgroPieza("Torre", raiz, Cached("LP_sing_iglesia_torre", g => g.Poner(
            Cubo(0, 4.5, TORRE_IGLESIA, 2.4, 9, 2.4, Color.White),
            Caras(Cara.SinPiso, 0, 0.3, TORRE_IGLESIA, 2.52, 0.6, 2.52, Color.White * 0.84f))), true, SingMatTinte(CREMA_IGLESIA));
        AgroPieza("Quoin", raiz, Vector3.Zero, Cached("LP_sing_iglesia_quoin", ArmarSillares), sombra: false);
        // This opening lies at 1.24 from the tower's axis, 0.02 in front of the frame that
        // ArmarSillares draws at 1.22. It is 0.24 narrower, which leaves a border of 0.12 on each
        // side.
        AgroPieza("VentCampana", raiz, Cached("LP_sing_iglesia_campana", g => Campanario(g, 6.86f, 1.24f, 1f, 1.32f, 0.42f, Color.White)), true, SingMatTinte(HUECO_CAMPANA));
        AgroPieza("PuntaTorre", raiz, Cached("LP_sing_iglesia_punta", g =>
        {
            g.Poner(Sup(Superficie.Tejado), Cubo(0, 9.08, TORRE_IGLESIA, 2.9, 0.16, 2.9, Color.White * 0.8f));
            Vector3 punta = new(0f, 11.65f, TORRE_IGLESIA);
            // Four triangles, one for each side of the spire, meet at punta. Every other one is
            // slightly darker, so the edges stay readable.
            for (int k = 0; k < 4; k++)
            {
                Quaternion q = Turn.Yaw(90f * k);
                Vector3 medio = new(0f, 9.16f, TORRE_IGLESIA);
                g.Tri(medio + q.Apply(new(-1.36f, 0f, 1.36f)), medio + q.Apply(new(1.36f, 0f, 1.36f)), punta, Color.White * ((k & 1) == 0 ? 1f : 0.94f));
            }
        }), true, SingMatTinte(TEJAS_IGLESIA));
        AgroPieza("Cruz1", raiz, Vector3.Zero, Cached("LP_sing_iglesia_cruz", g => g.Poner(
            Sup(Superficie.Liso), Cubo(0, 12.3, TORRE_IGLESIA, 0.12, 1.2, 0.12, gris), Cubo(0, 12.5, TORRE_IGLESIA, 0.7, 0.12, 0.12, gris))));
        AgroPieza("Porton", raiz, Vector3.Zero, Cached("LP_sing_iglesia_porton", g =>
        {
            g.Surface = Superficie.Liso;
            // The frame lies at 6.88 to clear the tower's foot, which reaches 5.6 + 1.26 = 6.86;
            // the door leaf lies 0.02 further out.
            SingOjiva(g, new(0f, 0f, 6.88f), 1.3f, 2.3f, 0.5f, Quaternion.Identity, Trim);
            g.Surface = Superficie.Madera;
            SingOjiva(g, new(0f, 0f, 6.9f), 1.06f, 2.2f, 0.4f, Quaternion.Identity, Rgb(0.60, 0.42, 0.30));
            g.Poner(Sup(Superficie.Roca), Cubo(0, 0.09, 7.06, 1.7, 0.18, 0.5, gris * 0.9f));
        }));
        AgroPieza("Roseton", raiz, Vector3.Zero, Cached("LP_sing_iglesia_roseton", ArmarRoseton));
        return raiz.Tragable("Iglesia", 4, 200);
    }

    static void ArmarNave(Geometry g)
    {
        g.Poner(
            Cubo(0, 2.2, 0, 6, 4.4, 9, CREMA_IGLESIA),
            Caras(Cara.SinPiso, 0, 0.25, 0, 6.12, 0.5, 9.12, CREMA_IGLESIA * 0.82f),
            Caras(Cara.SinPiso, 0, 4.28, 0, 6.16, 0.2, 9.16, Trim));
        g.Roof(6.8f, 9.6f, 4.38f, 2.1f, CREMA_IGLESIA, TEJAS_IGLESIA);
        g.Surface = Superficie.Liso;
        for (int s = -1; s <= 1; s += 2)
            for (float z = -3f; z <= 3f; z += 3f)
            {
                // Turns the panel's +z to +x or -x, so each window looks away from the nave.
                Quaternion q = Turn.Yaw(90f * s);
                Vector3 pie = new(3.02f * s, 1.25f, z);
                SingOjiva(g, pie, 1.04f, 2f, 0.62f, q, Trim);
                // The offset is turned along with the window, so its 0.02 points outwards on both
                // walls and puts the glass in front of the frame.
                SingOjiva(g, pie + q.Apply(new(0f, 0.12f, 0.02f)), 0.8f, 1.88f, 0.48f, q, Glass);
            }
        // Only the back wall gets an end window, as the tower stands against the front.
        Quaternion atras = Turn.Yaw(180f);
        SingOjiva(g, new(0f, 1.6f, -4.52f), 1.24f, 2.1f, 0.72f, atras, Trim);
        SingOjiva(g, new(0f, 1.72f, -4.54f), 1f, 1.98f, 0.58f, atras, Glass);
    }

    /// <summary>Corner stones and bands of the tower, and the frames of its belfry.</summary>
    static void ArmarSillares(Geometry g)
    {
        Color sillar = Rgb(0.97, 0.97, 0.95);
        g.Surface = Superficie.Roca;
        for (int k = 0; k < 4; k++)
            for (int j = 0; j < 4; j++)
            {
                // k counts the corners: its lowest bit chooses left or right, and k < 2 the back
                // pair.
                float sx = (k & 1) == 1 ? 1f : -1f, sz = k < 2 ? -1f : 1f;
                // The sum is taken before the &, so this tests whether k + j is even. The long
                // side changes from x to z with each stone going up, as in bonded masonry.
                Vector3 tam = (k + j & 1) == 0 ? new(0.56f, 0.48f, 0.36f) : new(0.36f, 0.48f, 0.56f);
                // Only the top and the two outer sides are drawn. Subtracting half the size puts
                // those sides at 1.28 from the tower's axis whichever way the stone lies, 0.08
                // proud of the wall at 1.2.
                SingCaras(g, Cara.Arriba | (sx > 0f ? Cara.Derecha : Cara.Izquierda) | (sz > 0f ? Cara.Frente : Cara.Atras),
                    new(sx * (1.28f - tam.X / 2f), 0.62f + 1.55f * j, TORRE_IGLESIA + sz * (1.28f - tam.Z / 2f)), tam, sillar);
            }
        g.Poner(
            Sup(Superficie.Yeso),
            Caras(Cara.SinPiso, 0, 6.62, TORRE_IGLESIA, 2.62, 0.18, 2.62, Trim),
            Caras(Cara.SinPiso, 0, 8.9, TORRE_IGLESIA, 2.66, 0.2, 2.66, Trim));
        Campanario(g, 6.78f, 1.22f, 1.24f, 1.44f, 0.5f, Trim);
    }

    /// <summary>A pointed arch on each side of the tower.</summary>
    static void Campanario(Geometry g, float y, float afuera, float w, float h, float punta, Color color)
    {
        g.Surface = Superficie.Liso;
        for (int k = 0; k < 4; k++)
        {
            Quaternion q = Turn.Yaw(90f * k);
            // The arch is turned about the origin first and then moved to the tower. Turning it
            // after the move would swing the arches around the nave instead.
            SingOjiva(g, q.Apply(new(0f, y, afuera)) + new Vector3(0f, 0f, TORRE_IGLESIA), w, h, punta, q, color);
        }
    }

    static void ArmarRoseton(Geometry g)
    {
        Color vitral = Rgb(0.88, 0.60, 0.42);
        g.Surface = Superficie.Liso;
        // Eight sectors: a ring of trim from radius 0.55 to 0.7, and glass 0.02 behind it in two
        // alternating shades.
        for (int k = 0; k < 8; k++)
        {
            g.Quad(En(k, 0.55f, 6.88f), En(k, 0.7f, 6.88f), En(k + 1, 0.7f, 6.88f), En(k + 1, 0.55f, 6.88f), Trim);
            g.Tri(new(0f, 4.1f, 6.86f), En(k, 0.55f, 6.86f), En(k + 1, 0.55f, 6.86f), (k & 1) == 0 ? vitral : vitral * 0.82f);
        }
        // The two bars are 1.1 long, twice the glass radius, and lie in front of the ring.
        SingPanel(g, new(0f, 4.1f, 6.9f), 0.07f, 1.1f, Quaternion.Identity, Trim);
        SingPanel(g, new(0f, 4.1f, 6.9f), 1.1f, 0.07f, Quaternion.Identity, Trim);

        static Vector3 En(int k, float radio, float z)
        {
            // The half step starts the octagon at 22.5 degrees, which puts a flat side at the top
            // and bottom. k = 8 gives 382.5 degrees, the same corner as k = 0, and closes the
            // ring.
            float t = 45f * (k + 0.5f) * Calc.RAD;
            return new(radio * Calc.Cos(t), 4.1f + radio * Calc.Sin(t), z);
        }
    }

    // ── log cabin ───────────────────────────────────────────────────────────
    static readonly (Color madera, Color techo)[] MADERAS_CABANIA =
    [
        (new(0.82f, 0.58f, 0.32f), new(0.42f, 0.30f, 0.22f)),
        (new(0.70f, 0.44f, 0.26f), new(0.42f, 0.30f, 0.22f)),
        (new(0.62f, 0.54f, 0.44f), new(0.34f, 0.30f, 0.28f)),
    ];

    /// <summary>Its caller makes it something to swallow and lets the chimney smoke.</summary>
    public static Node CabaniaLP(Node parent, Vector3 pos, float rotY, int semilla)
    {
        Node raiz = Fabrica.Vacio("Casa", parent, pos);
        raiz.LocalRotation = Turn.Yaw(rotY);
        int v = Calc.Abs(semilla) % 3;
        var (madera, techo) = MADERAS_CABANIA[v];
        AgroPieza("CuerpoCab", raiz, Vector3.Zero, Cached("LP_sing_cabania_cuerpo_" + v, g => ArmarTroncos(g, madera)));
        // Each slab is 4.2 long and tilted by 34 degrees, so from its middle at x = 1.72 it
        // reaches about 1.74 to either side: one end comes to the middle at a height of about 5.3,
        // the other overhangs the wall at 3.2. The box at 5.27 covers the joint.
        AgroPieza("TechoCab", raiz, Vector3.Zero, Cached("LP_sing_cabania_techo_" + v, g => g.Poner(
        [
            Sup(Superficie.Tejado),
            .. Par(s => [Cubo(1.72 * s, 4.13, 0, 4.2, 0.28, 6.6, techo, gz: -34 * s)]),
            Cubo(0, 5.27, 0, 0.95, 0.3, 6.7, techo * 0.85f),
        ])));
        AgroPieza("DetalleCab", raiz, Vector3.Zero, Cached("LP_sing_cabania_detalle_" + v, g => ArmarDetalleCabania(g, madera)));
        return raiz;
    }

    static void ArmarTroncos(Geometry g, Color madera)
    {
        Color punta = madera * 1.06f, oscura = madera * 0.78f;
        g.Surface = Superficie.Madera;
        for (int i = 0; i < 5; i++)   // courses of logs; every second one is wider and shows its top
        {
            bool ancho = (i & 1) == 0;
            // Courses are 0.62 high and centred at 0.31, 0.93 and so on, five of them up to 3.1.
            // The narrow ones are set back by 0.04 on each side.
            float y = 0.62f * (i + 0.5f), e = ancho ? 0f : -0.08f;
            // A narrow course needs no top, as a wide one always lies on it: i runs from 0 to 4,
            // so the last course is wide. The wide one's top shows as a ledge.
            SingCaras(g, ancho ? Cara.SinPiso : Cara.Lados, new(0f, y, 0f), new(6.4f + e, 0.62f, 5f + e), ancho ? madera : madera * 0.92f);
            for (int k = 0; k < 4; k++)   // crossing log ends at the corners
            {
                int sx = (k & 1) == 1 ? 1 : -1, sz = k < 2 ? -1 : 1;
                // Wide courses push their ends out along x and narrow ones along z, so the logs
                // seem to cross at the corners.
                Vector3 centro = ancho ? new(3.38f * sx, y, 2.22f * sz) : new(2.92f * sx, y, 2.68f * sz);
                Vector3 tam = ancho ? new(0.4f, 0.5332f, 0.5332f) : new(0.5332f, 0.5332f, 0.4f);
                SingCaras(g, Cara.Arriba | (ancho ? Cara.Atras | Cara.Frente : Cara.Izquierda | Cara.Derecha), centro, tam, oscura);
                // The cut end is drawn by itself in a lighter tone, while the call above draws the
                // top and the two long sides.
                SingCaras(g, ancho ? (sx > 0 ? Cara.Derecha : Cara.Izquierda) : sz > 0 ? Cara.Frente : Cara.Atras, centro, tam, punta);
            }
        }
        // The gables stand on the last course, at 5 * 0.62 = 3.1. The second one lists its base
        // corners the other way round, so it faces -z.
        g.Tri(new(-3.2f, 3.1f, 2.5f), new(3.2f, 3.1f, 2.5f), new(0f, 4.95f, 2.5f), madera * 0.95f);
        g.Tri(new(3.2f, 3.1f, -2.5f), new(-3.2f, 3.1f, -2.5f), new(0f, 4.95f, -2.5f), madera * 0.95f);
    }

    static void ArmarDetalleCabania(Geometry g, Color madera)
    {
        Color marco = Rgb(0.90, 0.86, 0.76), vidrio = Rgb(1, 0.88, 0.55), piedra = Rgb(0.62, 0.60, 0.58), oscura = madera * 0.78f;
        g.Poner(
            Sup(Superficie.Liso), Cubo(-1.2, 1.05, 2.53, 1.3, 2.1, 0.1, marco),
            Sup(Superficie.Madera), Cubo(-1.2, 1, 2.59, 1, 1.95, 0.08, oscura));
        // Each centre lies on the wall's surface and the turn faces the window outwards: front,
        // back and the -x side. The +x side has the chimney.
        SingVentanaCabania(g, new(1.5f, 1.55f, 2.5f), Quaternion.Identity, marco, vidrio);
        SingVentanaCabania(g, new(1.2f, 1.55f, -2.5f), Turn.Yaw(180f), marco, vidrio);
        SingVentanaCabania(g, new(-3.2f, 1.55f, 1f), Turn.Yaw(-90f), marco, vidrio);
        g.Poner(
        [
            Sup(Superficie.Roca),
            Cubo(3.55, 2.1, -0.8, 0.9, 4.2, 0.9, piedra),
            Cubo(3.55, 4.35, -0.8, 1.1, 0.3, 1.1, piedra * 0.8f),
            Cubo(-1.2, 0.12, 3, 1.5, 0.24, 0.8, piedra * 0.92f),
            Sup(Superficie.Madera),
            .. Serie(6, k =>
            {
                // k / 3 is an integer division that gives the row, and k % 3 the place in it. Log
                // 4 lies in the second row at y = 0.64 and z = -0.7.
                double y = 0.22 + 0.42 * (k / 3), z = -1.2 + 0.5 * (k % 3);
                return [Tubo(5, -4, y, z, -3.3, y, z, 0.19, (k & 1) == 0 ? oscura : madera * 0.85f)];
            }),
        ]);
    }

    public static void SingVentanaCabania(Geometry g, Vector3 centro, Quaternion q, Color marco, Color vidrio)
    {
        // The surface is put back at the end, so a caller can go on drawing with the one it had
        // set.
        Superficie antes = g.Surface;
        g.Surface = Superficie.Liso;
        g.Box(En(0f, 0.03f), new(1.5f, 1.2f, 0.1f), marco, q);
        g.Surface = Superficie.Luz;
        // The frame's front is at 0.03 + 0.05 = 0.08, so the pane at 0.085 just clears it and the
        // bars at 0.095 clear the pane.
        SingPanel(g, En(0f, 0.085f), 1.24f, 0.96f, q, vidrio);
        g.Surface = Superficie.Liso;
        SingPanel(g, En(0f, 0.095f), 0.1f, 0.96f, q, marco);
        SingPanel(g, En(0f, 0.095f), 1.24f, 0.1f, q, marco);
        g.Box(En(-0.66f, 0.1f), new(1.62f, 0.1f, 0.22f), marco * 0.9f, q);
        g.Surface = antes;

        // Offsets are given as height and distance out from the wall, then turned by q, so the
        // same numbers serve each wall.
        Vector3 En(float y, float z) => centro + q.Apply(new(0f, y, z));
    }
}
