using static Kuvra.Trozo;

namespace Kuvra;

// The houses of the town. The door side faces +z.
public static partial class KuvraLowPoly
{
    const int DISENOS_CASA = 24;

    /// <summary>The designs take these in turn.</summary>
    enum Estilo
    {
        Bungalow,   // with a bay
        DosPisos,
        Terraza,    // flat roof and a pergola
        Galeria,    // long porch and an annex
        Balcon,     // two floors and a balcony
        Chalet,     // steep hip roof, bay and annex
    }

    public static Node House(Node parent, Vector3 pos, float rotation, int seed, float scale)
    {
        if (PerfilRuralBlender) return Cabin(parent, pos, rotation, seed, scale);
        if (CasaBlender(parent, pos, rotation, seed, scale, out Node? go)) return go!;

        int id = (seed & int.MaxValue) % DISENOS_CASA;
        var estilo = (Estilo)(id % 6);
        string clave = $"LP_house_v3_{id}{(SombraActivaPara((int)estilo) ? "_sc" : "")}";
        return PonerCasa(parent, pos, rotation, scale, Cached(clave, g => ArmarCasa(g, id, estilo)));
    }

    static Node PonerCasa(Node parent, Vector3 pos, float rotation, float scale, Mesh malla)
    {
        Node casa = Place("Casa", parent, pos, malla);
        casa.LocalRotation = Turn.Yaw(rotation);
        casa.LocalScale = new(scale);
        return casa.Tragable("Casa");
    }

    static void ArmarCasa(Geometry g, int id, Estilo estilo)
    {
        int pisos = estilo is Estilo.DosPisos or Estilo.Balcon ? 2 : 1;
        Superficie pared = estilo is Estilo.Bungalow or Estilo.Galeria ? Superficie.Yeso : Superficie.Madera;
        float h = pisos == 2 ? 5.2f : 3.1f;
        Color muro = Color.Lerp(Walls[id % 6], new(0.85f, 0.85f, 0.87f), 0.32f), techo = Roofs[id % 6];
        bool mirador = estilo is Estilo.Bungalow or Estilo.Chalet, postigos = id % 2 == 0;

        g.Poner(
            //   centre                size
            Cubo(0, 0.14,          0,  4.5, 0.28, 4.45,  Trim * 0.8f),   // plinth
            Sup(pared),
            Cubo(0, h / 2 + 0.22f, 0,  4.2, h,    4.1,   muro),          // body
            Sup(Superficie.Yeso),
            Cubo(0, h + 0.18f,     0,  4.5, 0.16, 4.4,   Trim));         // eaves band

        TecharCasa(g, estilo, h, muro, techo);
        if (mirador)
            g.Poner(
                //      centre             size
                Cubo(   -1.2, 1.4,  2.32,  1.3,  1.75, 0.62,  muro),             // bay
                Ventana(-1.2, 1.65, 2.65,  0.9,  0.96),                          // its window
                Cubo(   -1.2, 2.39, 2.33,  1.56, 0.15, 0.9,   techo, gx: -8));   // its roof
        if (estilo == Estilo.Balcon)
            g.Poner(
            [
                //                      centre                       size
                Cubo(                   0,              2.92, 2.38,  3.85, 0.16, 0.8,   Trim),     // balcony
                Cubo(                   0,              3.46, 2.78,  3.85, 0.08, 0.08,  Iron),     // hand rail
                .. Serie(11, i => [Cubo(0.36 * (i - 5), 3.23, 2.78,  0.05, 0.52, 0.05,  Iron)]),   // balusters
            ]);

        g.Poner(
            //   centre             size
            Cubo(0,    1.2,  2.1,   1.12, 2.12, 0.14,  Trim),                    // front door frame
            Cubo(0,    1.14, 2.19,  0.88, 1.96, 0.09,  techo),                   // leaf: stands out past the plinth
            Cubo(0.29, 1.05, 2.25,  0.06, 0.06, 0.08,  Rgb(0.79, 0.64, 0.36)),   // knob
            Cubo(0,    0.08, 2.62,  1.6,  0.16, 1.0,   Trim * 0.92f));           // step
        double alero = estilo == Estilo.Galeria ? 4.3 : 2.65;
        if (estilo is not (Estilo.Terraza or Estilo.Balcon))
            g.Poner(Cubo(0, 2.49, 2.57,  alero, 0.14, 1.16,  techo, gx: -8));   // door canopy
        g.Poner(Par(s => [Cubo(1.15 * s, 1.28, 2.96,  0.11, 2.35, 0.11,  Trim)]));   // porch posts

        for (int i = 0; i < pisos; i++)
        {
            float y = 1.66f + 2.6f * i;
            if (i > 0 || !mirador) g.Poner(Ventana(-1.34, y, 2.1,  0.68, 0.97,  postigos: postigos));   // left front window
            g.Poner(
            [
                //          centre              size
                Ventana(    1.34,     y,  2.1,  0.68, 0.97,  postigos: postigos),   // right front window
                .. Par(s =>
                [
                    Ventana(2.13 * s, y, -0.9,  0.8,  1.0,   yaw: 90 * s),          // side window, back
                    Ventana(2.13 * s, y,  0.9,  0.8,  1.0,   yaw: 90 * s),          // side window, front
                ]),
            ]);
            if (i > 0) g.Poner(Cubo(0, 2.95, 0,  4.3, 0.13, 4.2,  Trim));   // floor band
        }
        for (int i = 0; i < pisos; i++)
            g.Poner(Par(s => [Ventana(1.18 * s, 1.66f + 2.6f * i, -2.1,  0.85, 1.02,  yaw: 180)]));   // back windows

        g.Poner(
            //   centre           size
            Cubo(0, 1.07, -2.13,  0.78, 1.9,  0.12,  Trim * 0.72f),   // back door
            Cubo(0, 1.38, -2.21,  0.53, 0.68, 0.04,  Glass));         // its glass
        if (estilo is Estilo.Galeria or Estilo.Chalet)
        {
            int s = estilo == Estilo.Chalet ? 1 : -1;
            g.Poner(
                //      centre                 size
                Cubo(   2.34 * s, 1.06, -0.8,  0.85, 2.12, 2.1,   muro * 0.97f),        // annex
                Cubo(   2.38 * s, 2.19, -0.8,  1.08, 0.14, 2.35,  techo, gz: -9 * s),   // its roof
                Ventana(2.79 * s, 1.36, -0.8,  0.92, 0.9,         yaw: 90 * s));        // its window
        }
        g.Poner(Cubo(0, 0.43, -2.08,  4.25, 0.22, 0.12,  Trim * 0.86f));   // back skirting
        g.Poner(Par(s => [Cubo(2.23 * s, h + 0.2f, 0,  0.1, 0.1, 4.6,  Iron)]));   // gutters, clear of the roof above them

        if (SombraActivaPara((int)estilo)) SombrearCasa(g, estilo, pisos, h, muro, pared);
    }

    /// <summary>With its chimney.</summary>
    static void TecharCasa(Geometry g, Estilo estilo, float h, Color muro, Color techo)
    {
        switch (estilo)
        {
            case Estilo.Terraza:
                g.Poner(
                [
                    //                     centre                               size
                    Cubo(                  0,             h + 0.28f, 0,         4.44, 0.16, 4.36,  Iron),      // flat roof: inside the band, or it flickers
                    .. Par(s =>
                    [
                        Cubo(              2.15 * s,      h + 0.52f, 0,         0.16, 0.5,  4.4,   muro),      // side parapet
                        Cubo(              0,             h + 0.52f, 2.12 * s,  4.3,  0.5,  0.16,  muro),      // front and back parapet
                    ]),
                    .. Serie(5, i => [Cubo(0.9 * (i - 2), 2.7,       2.55,      0.12, 0.15, 1.4,   techo)]),   // pergola
                ]);
                break;
            case Estilo.Galeria or Estilo.Chalet:
                g.HipRoof(w: 4.7f, d: 4.65f, y: h + 0.26f, rise: estilo == Estilo.Galeria ? 1.05f : 1.6f, techo);
                break;
            default:
                g.Roof(w: 4.7f, d: 4.65f, y: h + 0.26f, rise: estilo == Estilo.Balcon ? 0.75f : 1.3f, muro, techo);
                break;
        }

        if (estilo != Estilo.Terraza)
            g.Poner(
                //   centre                   size
                Cubo(-1.2, h + 0.9f,  -0.65,  0.44, 1.6,  0.5,   muro * 0.8f),    // chimney
                Cubo(-1.2, h + 1.73f, -0.65,  0.6,  0.14, 0.66,  Trim * 0.8f));   // its cap
    }

    /// <summary>Below the eaves, the floor band and the porch.</summary>
    static void SombrearCasa(Geometry g, Estilo estilo, int pisos, float h, Color muro, Superficie pared)
    {
        const float PIE = 0.22f;   // where the walls begin
        FranjaCuerpoCasa(g, yArriba: h + 0.1f, alto: 0.55f, oscuro: 0.66f, muro, pared, PIE, h);
        if (pisos == 2) FranjaCuerpoCasa(g, yArriba: 2.885f, alto: 0.25f, oscuro: 0.82f, muro, pared, PIE, h);
        if (estilo is Estilo.Terraza or Estilo.Balcon) return;
        float x = estilo == Estilo.Galeria ? 2.112f : 1.325f;
        g.FranjaContacto(new(-x, 2.346f, 2.05f), new(x, 2.346f, 2.05f), Vector3.UnitZ, alto: 0.45f, muro, pared, PIE, h, oscuroArriba: 0.74f);
    }

    /// <summary>Dark strips round the body of a house (4.2 by 4.1), where eaves or a floor band shade it.</summary>
    public static void FranjaCuerpoCasa(Geometry g, float yArriba, float alto, float oscuro, Color pared, Superficie superficie,
        float baseSomb, float altoSomb)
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
