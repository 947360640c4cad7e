using static Kuvra.Trozo;

namespace Kuvra;

// Houses of the town and cabins of the country. The door side faces +z.
public static partial class KuvraLowPoly
{
    const int DISENOS_CASA = 24;
    static readonly Color LUZ_VENTANA = new(1f, 0.84f, 0.53f);

    public static Node House(Node parent, Vector3 pos, float rotation, int seed, float scale)
    {
        if (PerfilRuralBlender) return Cabin(parent, pos, rotation, seed, scale);
        if (CasaBlender(parent, pos, rotation, seed, scale, out Node? go)) return go!;

        int id = (seed & int.MaxValue) % DISENOS_CASA, estilo = id % 6;
        string clave = $"LP_house_v3_{id}{(SombraActivaPara(estilo) ? "_sc" : "")}";
        return PonerCasa(parent, pos, rotation, scale, Cached(clave, g => ArmarCasa(g, id, estilo)));
    }

    public static Node Cabin(Node parent, Vector3 pos, float rotation, int seed, float scale)
    {
        if (CabaniaBlender(parent, pos, rotation, seed, scale, out Node? go)) return go!;
        int id = seed & 7;
        return PonerCasa(parent, pos, rotation, scale, Cached("LP_cabana_" + id, g => ArmarCabana(g, id)));
    }

    static Node PonerCasa(Node parent, Vector3 pos, float rotation, float scale, Mesh malla)
    {
        Node casa = Place("Casa", parent, pos, malla);
        casa.LocalRotation = Turn.Yaw(rotation);
        casa.LocalScale = new(scale);
        return casa.Tragable("Casa", 4, 120);
    }

    /// <summary>
    /// One of 24 houses in six styles: 0 bungalow with a bay, 1 two floors, 2 flat roof with pergola, 3 long porch and
    /// annex, 4 two floors with balcony, 5 steep hip roof with bay and annex.
    /// </summary>
    static void ArmarCasa(Geometry g, int id, int estilo)
    {
        int pisos = estilo is 1 or 4 ? 2 : 1;
        Superficie pared = estilo is 0 or 3 ? Superficie.Yeso : Superficie.Madera;
        float h = pisos == 2 ? 5.2f : 3.1f;
        Color muro = Color.Lerp(Walls[id % 6], new(0.85f, 0.85f, 0.87f), 0.32f), techo = Roofs[id % 6];
        bool mirador = estilo is 0 or 5, postigos = id % 2 == 0;

        g.Poner(
            Cubo(0, 0.14, 0, 4.5, 0.28, 4.45, Trim * 0.8f),
            Sup(pared),
            Cubo(0, h / 2 + 0.22f, 0, 4.2, h, 4.1, muro),
            Sup(Superficie.Yeso),
            Cubo(0, h + 0.18f, 0, 4.5, 0.16, 4.4, Trim));

        TecharCasa(g, estilo, h, muro, techo);
        if (mirador)
            g.Poner(
                Cubo(-1.2, 1.4, 2.32, 1.3, 1.75, 0.62, muro),
                Ventana(-1.2, 1.65, 2.65, 0.9, 0.96),
                Cubo(-1.2, 2.39, 2.33, 1.56, 0.15, 0.9, techo, gx: -8));
        if (estilo == 4)
            g.Poner(
            [
                Cubo(0, 2.92, 2.38, 3.85, 0.16, 0.8, Trim),
                Cubo(0, 3.46, 2.78, 3.85, 0.08, 0.08, Iron),
                .. Serie(11, i => [Cubo(0.36 * (i - 5), 3.23, 2.78, 0.05, 0.52, 0.05, Iron)]),
            ]);

        g.Poner(   // front door
            Cubo(0, 1.2, 2.1, 1.12, 2.12, 0.14, Trim),
            Cubo(0, 1.14, 2.19, 0.88, 1.96, 0.09, techo),   // thicker than the plinth stands out
            Cubo(0.29, 1.05, 2.25, 0.06, 0.06, 0.08, Rgb(0.79, 0.64, 0.36)),
            Cubo(0, 0.08, 2.62, 1.6, 0.16, 1.0, Trim * 0.92f));
        if (estilo is not (2 or 4)) g.Poner(Cubo(0, 2.49, 2.57, estilo == 3 ? 4.3 : 2.65, 0.14, 1.16, techo, gx: -8));
        g.Poner(Par(s => [Cubo(1.15 * s, 1.28, 2.96, 0.11, 2.35, 0.11, Trim)]));

        for (int i = 0; i < pisos; i++)
        {
            float y = 1.66f + 2.6f * i;
            if (i > 0 || !mirador) g.Poner(Ventana(-1.34, y, 2.1, 0.68, 0.97, postigos: postigos));
            g.Poner(
            [
                Ventana(1.34, y, 2.1, 0.68, 0.97, postigos: postigos),
                .. Par(s => [Ventana(2.13 * s, y, -0.9, 0.8, 1.0, 90 * s), Ventana(2.13 * s, y, 0.9, 0.8, 1.0, 90 * s)]),
            ]);
            if (i > 0) g.Poner(Cubo(0, 2.95, 0, 4.3, 0.13, 4.2, Trim));
        }
        for (int i = 0; i < pisos; i++) g.Poner(Par(s => [Ventana(1.18 * s, 1.66f + 2.6f * i, -2.1, 0.85, 1.02, 180)]));

        g.Poner(   // back door
            Cubo(0, 1.07, -2.13, 0.78, 1.9, 0.12, Trim * 0.72f),
            Cubo(0, 1.38, -2.21, 0.53, 0.68, 0.04, Glass));
        if (estilo is 3 or 5)
        {
            int s = estilo == 5 ? 1 : -1;
            g.Poner(
                Cubo(2.34 * s, 1.06, -0.8, 0.85, 2.12, 2.1, muro * 0.97f),
                Cubo(2.38 * s, 2.19, -0.8, 1.08, 0.14, 2.35, techo, gz: -9 * s),
                Ventana(2.79 * s, 1.36, -0.8, 0.92, 0.9, 90 * s));
        }
        g.Poner(Cubo(0, 0.43, -2.08, 4.25, 0.22, 0.12, Trim * 0.86f));
        g.Poner(Par(s => [Cubo(2.23 * s, h + 0.2f, 0, 0.1, 0.1, 4.6, Iron)]));   // gutters, clear of the roof above them

        if (SombraActivaPara(estilo)) SombrearCasa(g, estilo, pisos, h, muro, pared);
    }

    /// <summary>With its chimney.</summary>
    static void TecharCasa(Geometry g, int estilo, float h, Color muro, Color techo)
    {
        switch (estilo)
        {
            case 2:
                g.Poner(
                [
                    Cubo(0, h + 0.28f, 0, 4.44, 0.16, 4.36, Iron),   // a little smaller than the band below: no common faces
                    .. Par(s => [Cubo(2.15 * s, h + 0.52f, 0, 0.16, 0.5, 4.4, muro), Cubo(0, h + 0.52f, 2.12 * s, 4.3, 0.5, 0.16, muro)]),
                    .. Cada([-1.8, -0.9, 0, 0.9, 1.8], x => [Cubo(x, 2.7, 2.55, 0.12, 0.15, 1.4, techo)]),
                ]);
                break;
            case 3 or 5:
                g.HipRoof(4.7f, 4.65f, h + 0.26f, estilo == 3 ? 1.05f : 1.6f, techo);
                break;
            default:
                g.Roof(4.7f, 4.65f, h + 0.26f, estilo == 4 ? 0.75f : 1.3f, muro, techo);
                break;
        }

        if (estilo != 2)
            g.Poner(
                Cubo(-1.2, h + 0.9f, -0.65, 0.44, 1.6, 0.5, muro * 0.8f),
                Cubo(-1.2, h + 1.73f, -0.65, 0.6, 0.14, 0.66, Trim * 0.8f));
    }

    /// <summary>Below the eaves, the floor band and the porch.</summary>
    static void SombrearCasa(Geometry g, int estilo, int pisos, float h, Color muro, Superficie pared)
    {
        FranjaCuerpoCasa(g, h + 0.1f, 0.55f, 0.66f, muro, pared, 0.22f, h);
        if (pisos == 2) FranjaCuerpoCasa(g, 2.885f, 0.25f, 0.82f, muro, pared, 0.22f, h);
        if (estilo is 2 or 4) return;
        float x = estilo == 3 ? 2.112f : 1.325f;
        g.FranjaContacto(new(-x, 2.346f, 2.05f), new(x, 2.346f, 2.05f), Vector3.UnitZ, 0.45f, muro, pared, 0.22f, h, 0.74f);
    }

    /// <summary>One of eight cabins; every third is alpine, 0 and 6 are all roof.</summary>
    static void ArmarCabana(Geometry g, int id)
    {
        bool alpina = id % 3 == 0, todoTecho = id is 0 or 6;
        float w = id == 2 ? 4.8f : 4.1f, d = id == 5 ? 4.8f : 4.2f, h = alpina ? 3.3f : 2.6f;
        Color muro = Walls[id % 6], techo = Roofs[id % 6];

        g.Poner(Sup(Superficie.Roca), Cubo(0, 0.37, 0, w + 0.15f, 0.74, d + 0.1f, Rgb(0.67, 0.64, 0.56)), Sup(Superficie.Madera));
        if (todoTecho)
        {
            // The roof comes down to the ground floor: walls of full height would stick out of it.
            g.Poner(Cubo(0, 1.525, 0, w, 1.75, d, muro));
            g.Roof(w + 1f, d + 0.1f, 1.6f, 4.1f, muro, techo);
        }
        else
        {
            g.Poner(Cubo(0, h / 2 + 0.65f, 0, w, h, d, muro));
            if (id == 4) g.HipRoof(w + 0.9f, d + 0.8f, h + 0.7f, 1.65f, techo);
            else g.Roof(w + 0.9f, d + 0.9f, h + 0.7f, alpina ? 2.4f : 1.6f, muro, techo);
        }

        float frente = d / 2;
        g.Poner(
        [
            Sup(Superficie.Madera),
            Cubo(0, 0.39, frente + 0.65f, w + 0.45f, 0.19, 1.6, muro * 0.83f),
            .. Serie(3, i => [Cubo(0, 0.11 + 0.095 * i, frente + 1.25 - 0.2 * i, 1.4, 0.18, 0.36, muro)]),
            .. Par(s =>
            [
                Tubo(6, s * (w / 2 - 0.22), 0.5, frente + 1.1, s * (w / 2 - 0.22), 2.65, frente + 1.1, 0.085, muro * 0.7f),
                .. Serie(5, k => [Cubo(s * (0.9 + 0.23 * k), 0.95, frente + 1.18, 0.055, 0.95, 0.06, muro * 0.72f)]),
                Cubo(1.4 * s, 1.44, frente + 1.18, 1.1, 0.09, 0.1, muro * 0.65f),
            ]),
        ]);
        if (!todoTecho) g.Poner(Cubo(0, 2.76, frente + 0.62, w + 0.45f, 0.14, 1.65, techo, gx: -10));

        g.Poner(
        [
            Sup(Superficie.Liso),
            Cubo(0, 1.42, frente + 0.05, 0.95, 1.94, 0.14, muro * 0.55f),
            Ventana(0, 1.7, frente + 0.14f, 0.49, 0.65),
            .. Par(s =>
            [
                Ventana(1.24f * s, 1.8, frente + 0.06f, 0.8, 1.03, postigos: true),
                Ventana(s * (w / 2 + 0.04f), todoTecho ? 1.5 : 1.8, -0.25, 1.25, 1.02, 90 * s, true),
                Ventana(1.1f * s, 1.8, -0.06f - frente, 0.84, 1.03, 180),
            ]),
        ]);
        // The gable of design 3 stands out as far as its roof.
        if (id == 3) g.Poner(Ventana(0, 4.9, (d + 0.9f) / 2 + 0.07f, 0.8, 0.9));
        else if (alpina) g.Poner(Ventana(0, 4.08, frente + 0.07f, 0.8, 0.9));

        g.Poner(
            Sup(Superficie.Roca),
            Cubo(-1.1, h + 1.2f, -1, 0.63, 2.2, 0.68, Rgb(0.60, 0.58, 0.52)),
            Cubo(-1.1, h + 2.33f, -1, 0.82, 0.14, 0.88, Trim));
        if (id is 2 or 5)
            g.Poner(
                Sup(Superficie.Madera), Cubo(2.45, 1.18, -0.5, 1.05, 2.05, 2.1, muro * 0.93f),
                Sup(Superficie.Tejado), Cubo(2.55, 2.27, -0.5, 1.4, 0.15, 2.35, techo, gz: -12));
    }

    /// <summary>
    /// A framed window that faces the turned +z. Whether light burns behind it follows from its place in the model, so
    /// every house of a design has the same lit windows.
    /// </summary>
    public static void Window(Geometry g, Vector3 p, float w, float h, Quaternion q, bool shutters)
    {
        Superficie antes = g.Surface;
        bool encendida = HayLuz(p, 0.48f);

        g.Surface = Superficie.Liso;
        Marco(0f, 0f, 0f, w + 0.2f, h + 0.2f, 0.13f, Trim);
        g.Surface = encendida ? Superficie.Luz : Superficie.Liso;
        Marco(0f, 0f, 0.075f, w, h, 0.045f, encendida ? LUZ_VENTANA : Glass);
        g.Surface = Superficie.Liso;
        Marco(0f, 0f, 0.11f, 0.065f, h, 0.065f, Trim);
        Marco(0f, -0.1f * h, 0.11f, w, 0.06f, 0.065f, Trim);
        Marco(0f, -0.5f * h - 0.14f, 0.09f, w + 0.32f, 0.12f, 0.29f, Trim);
        for (int lado = -1; lado <= 1 && shutters; lado += 2) Marco(lado * (0.5f * w + 0.25f), 0f, 0f, 0.27f, h + 0.1f, 0.08f, new(0.36f, 0.44f, 0.40f));
        g.Surface = antes;

        void Marco(float x, float y, float z, float ancho, float alto, float fondo, Color color) =>
            g.Box(p + q.Apply(new(x, y, z)), new(ancho, alto, fondo), color, q);
    }

    /// <param name="parte">How many of all windows are lit.</param>
    static bool HayLuz(Vector3 p, float parte)
    {
        float s = Calc.Sin(p.X * 12.9898f + p.Y * 78.233f + p.Z * 37.719f) * 43758.5453f;
        return s - MathF.Floor(s) < parte;
    }

    /// <summary>Dark strips round the body of a house (4.2 by 4.1), where eaves or a floor band shade it.</summary>
    public static void FranjaCuerpoCasa(Geometry g, float yArriba, float alto, float oscuro, Color pared, Superficie superficie, float baseSomb, float altoSomb)
    {
        const float X = 2.1f, Z = 2.05f, ESQUINA = 0.012f;   // the strips meet at the corners
        Franja(-X - ESQUINA, Z, X + ESQUINA, Z, Vector3.UnitZ);
        Franja(X + ESQUINA, -Z, -X - ESQUINA, -Z, -Vector3.UnitZ);
        Franja(X, -Z - ESQUINA, X, Z + ESQUINA, Vector3.UnitX);
        Franja(-X, Z + ESQUINA, -X, -Z - ESQUINA, -Vector3.UnitX);

        void Franja(float x0, float z0, float x1, float z1, Vector3 afuera) =>
            g.FranjaContacto(new(x0, yArriba, z0), new(x1, yArriba, z1), afuera, alto, pared, superficie, baseSomb, altoSomb, oscuro);
    }

    public static bool SombraActivaPara(int style) => SombraContacto && (SOMBRA_SOLO_ESTILO < 0 || style == SOMBRA_SOLO_ESTILO);
}
