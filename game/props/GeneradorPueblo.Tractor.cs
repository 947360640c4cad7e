using static Kuvra.Trozo;

namespace Kuvra;

public static partial class GeneradorPueblo
{
    static readonly Color[] PINTURAS_TRACTOR = [new(0.78f, 0.18f, 0.16f), new(0.9f, 0.62f, 0.12f), new(0.24f, 0.42f, 0.24f)];

    public static void Tractor(Node padre, Vector3 pos, float rotY, int semilla) =>
        Tractor(padre, pos, rotY, semilla, rodante: false, idx: 0);

    /// <param name="rodante">Drives in traffic, as vehicle number <paramref name="idx"/>.</param>
    public static void Tractor(Node padre, Vector3 pos, float rotY, int semilla, bool rodante, int idx)
    {
        Node raiz = Fabrica.Vacio("Tractor", padre, pos, rotY);
        int v = Calc.Abs(semilla) % PINTURAS_TRACTOR.Length;
        Node cuerpo = PiezaDeProp(raiz, "CuerpoTr", "tractor_v1_" + v, sombra: true, b => ArmarTractor(b, PINTURAS_TRACTOR[v]));
        cuerpo.LocalEuler = new(0f, rodante ? -90f : 0f, 0f);   // its front is +x, while traffic drives along +z
        raiz.Tragable("Tractor");
        if (!rodante) return;
        raiz.Add<AutoNPC>().Inicializar(idx);
        raiz.Get<Succionable>()!.esMovil = true;
    }

    static void ArmarTractor(Bloques b, Color pintura)
    {
        Color goma = Rgb(0.12, 0.12, 0.13), metal = Rgb(0.45, 0.47, 0.52), vidrio = Rgb(0.62, 0.78, 0.88), llanta = Rgb(0.88, 0.86, 0.8);
        b.Poner(
        [
            //        x     y      z         length height across
            Cubo(     0.62, 0.92,  0,        1.3,   0.62,  0.86,  pintura),           // bonnet
            Cubo(    -0.3,  0.98,  0,        0.72,  0.74,  0.94,  pintura),           // body
            .. Par(s =>
            [
                Cubo(-0.72, 1.2,   0.62 * s, 1.05,  0.16,  0.34,  pintura),           // mudguard: top
                Cubo(-0.24, 1.02,  0.62 * s, 0.16,  0.5,   0.34,  pintura, gz: 38),   // and front
            ]),
            Cubo(    -0.66, 1.36,  0,        0.44,  0.14,  0.52,  goma),              // seat
            Cubo(    -0.62, 1.62,  0,        0.14,  0.4,   0.5,   goma),              // seat back
            Cubo(    -0.1,  1.46,  0,        0.08,  0.52,  0.08,  metal, gz: 28),     // steering column
            Cubo(     0.04, 1.68,  0,        0.1,   0.1,   0.44,  goma),              // steering wheel
            Cubo(    -1.02, 1.9,  -0.44,     0.1,   1.1,   0.1,   metal),             // roll bar: right post
            Cubo(    -1.02, 1.9,   0.44,     0.1,   1.1,   0.1,   metal),             // left post
            Cubo(    -1.02, 2.42,  0,        0.1,   0.1,   0.98,  metal),             // top
            Cubo(     1.02, 1.55, -0.28,     0.15,  1.1,   0.15,  metal),             // exhaust pipe
            Cubo(     1.02, 2.14, -0.28,     0.22,  0.09,  0.22,  metal),             // its cap
            Cubo(     1.28, 0.92,  0,        0.1,   0.42,  0.78,  metal),             // grille
            Cubo(     1.24, 1.2,  -0.3,      0.12,  0.16,  0.2,   vidrio),            // right lamp
            Cubo(     1.24, 1.2,   0.3,      0.12,  0.16,  0.2,   vidrio),            // left lamp
            .. Par(s =>
            [
                //        sides  x     y     from z  width radius         phase
                Rueda(s, 10,    -0.72, 0.78, 0.66,   0.3,  0.78,  goma,   18),        // rear tyre
                Rueda(s,  8,    -0.72, 0.78, 0.67,   0.32, 0.34,  llanta, 22),        // rear hub
                Rueda(s,  8,     0.92, 0.44, 0.5412, 0.24, 0.44,  goma,   22),        // front tyre
                Rueda(s,  8,     0.92, 0.44, 0.5512, 0.26, 0.2,   llanta, 22),        // front hub
            ]),
        ]);

        // From the tractor outwards on either side.
        static Trozo Rueda(int s, int lados, double x, double y, double z, double ancho, double radio, Color color, double fase) =>
            Prisma(lados, V(x, y, z * s), ancho, radio, radio, color, fase, Giro(90 * s, 0, 0));
    }
}
