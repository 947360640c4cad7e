using static Kuvra.Trozo;

namespace Kuvra;

// Fountain and statue of the block-built town.
public static partial class GeneradorPueblo
{
    static void FuenteDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Fuente", padre, pos);
        Color piedra = Rgb(0.85, 0.83, 0.8), oscura = Rgb(0.66, 0.64, 0.6), bronce = Rgb(0.72, 0.55, 0.26), w = Color.White;
        PiezaDeProp(raiz, "Pileta", "urb_fuente_piedra_t6", true, b => b.Poner(
        [
            Sup(Celda.Sillares), Prisma(12, V(0, 0, 0), 0.44, 1.6, 1.6, piedra, 15),
            .. Serie(12, i => Girar(Turn.Yaw(30f * i + 15f), Cubo(1.52, 0.52, 0, 0.22, 0.26, 0.8, (i & 1) == 0 ? piedra : oscura))),
            Prisma(8, V(0, 0.44, 0), 0.44, 0.2, 0.2, oscura), Prisma(8, V(0, 0.86, 0), 0.16, 0.65, 0.65, piedra), Prisma(6, V(0, 1.03, 0), 0.24, 0.12, 0.12, oscura), Sup(Celda.Lisa),
            .. Serie(4, j => Girar(Turn.Yaw(45f + 90f * j), Cubo(1.5, 0.72, 0, 0.22, 0.16, 0.26, bronce), Cubo(1.3, 0.7, 0, 0.18, 0.09, 0.09, bronce))),
        ]));
        PiezaDeProp(raiz, "Agua", "urb_fuente_agua", false, b => b.Poner(Prisma(12, V(0, 0.37, 0), 0.1, 1.35, 1.35, w, 15), Prisma(8, V(0, 1, 0), 0.06, 0.525, 0.525, w)),
            Fabrica.Emisivo(new(0.35f, 0.7f, 0.98f), new(0.3f, 0.65f, 0.95f), 0.4f));
        PiezaDeProp(raiz, "Espuma", "urb_fuente_espuma", false, b => b.Poner(
        [
            Cubo(0, 1.36, 0, 0.16, 0.3, 0.16, w),
            .. Serie(4, i => Girar(Turn.Yaw(90f * i), Cubo(0, 1.46, 0.15, 0.11, 0.18, 0.11, w, 25))),
            .. Serie(4, i => { Vector3 p = Turn.Yaw(45f + 90f * i).Apply(V(0, 0.74, 0.62)); return [Cubo(p.X, p.Y, p.Z, 0.11, 0.52, 0.11, w)]; }),
        ]), Fabrica.Emisivo(new(0.78f, 0.93f, 1f), new(0.7f, 0.9f, 1f), 0.5f));
        KuvraLowPoly.Chorro(raiz);
        raiz.Tragable("Fuente", 2, 50);
    }

    static void EstatuaDeBloques(Node padre, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio("Estatua", padre, pos);
        Color piedra = Rgb(0.82, 0.8, 0.75), oscura = Rgb(0.68, 0.66, 0.61), bronce = Rgb(0.72, 0.55, 0.26), bronceOsc = Rgb(0.46, 0.34, 0.17);
        PiezaDeProp(raiz, "Pedestal", "urb_estatua_pedestal_t6", true, b => b.Poner(
            Sup(Celda.Sillares), Cubo(0, 0.07, 0, 1.5, 0.14, 1.5, oscura), Cubo(0, 0.46, 0, 1.34, 0.64, 1.34, piedra), Cubo(0, 0.84, 0, 1.5, 0.12, 1.5, oscura), Sup(Celda.Lisa),
            Cubo(0, 0.5, -0.72, 0.82, 0.5, 0.06, oscura)));
        raiz.Bloque("Placa", Fabrica.Lit(bronce), 0, 0.5, -0.78, 0.7, 0.4, 0.06);
        PiezaDeProp(raiz, "Figura", "urb_estatua_fig" + variante, true, b => FiguraEstatua(b, variante, bronce, bronceOsc, piedra, oscura));
        raiz.Tragable("Estatua", 3, 95);
    }

    /// <summary>What a town honours, by its profile.</summary>
    public static void FiguraEstatua(Bloques b, int variante, Color bronce, Color bronceOsc, Color piedra, Color piedraOsc)
    {
        Color B = bronce, D = bronceOsc;
        Quaternion acostado = Turn.Euler(90f, 0f, 0f);
        b.Poner(variante switch
        {
            P_RIO => [   // ferryman
                Cubo(0, 1.5, 0, 0.5, 1.2, 0.4, B), Cubo(0, 1.1, 0, 0.54, 0.16, 0.44, D), Cubo(0, 2.28, 0, 0.36, 0.36, 0.36, B), Cubo(0, 2.44, -0.1, 0.3, 0.1, 0.22, D),
                Cubo(0.35, 1.8, 0, 0.12, 2.4, 0.12, B, gz: 35), Cubo(0.22, 1.98, 0, 0.2, 0.18, 0.2, D, gz: 35), Cubo(0.48, 1.6, 0, 0.2, 0.18, 0.2, D, gz: 35), Cubo(-0.34, 2.78, 0, 0.3, 0.5, 0.06, D, gz: 35)],
            P_CENTRO => [   // column
                Cubo(0, 1.02, 0, 0.92, 0.24, 0.92, D, gy: 45), Cubo(0, 1.24, 0, 0.76, 0.24, 0.76, D, gy: 45),
                Prisma(4, V(0, 1.36, 0), 2.08, 0.32, 0.2, B, 0), Prisma(4, V(0, 2.02, 0), 0.08, 0.3, 0.3, D, 0), Prisma(4, V(0, 2.86, 0), 0.08, 0.26, 0.26, D, 0),
                Cubo(0, 3.6, 0, 0.24, 0.24, 0.24, B, 45, 45)],
            P_RURAL => [   // bull
                Cubo(0, 1.6, 0, 1.4, 0.8, 0.7, B), Cubo(0.85, 1.85, 0, 0.5, 0.45, 0.5, B), Cubo(1.1, 1.76, 0, 0.16, 0.2, 0.34, D),
                .. Par(s => [Cubo(0.86, 2.1, 0.22 * s, 0.09, 0.24, 0.09, D, gz: 22 * s), .. Par(x => [Cubo(0.5 * x, 1.05, 0.22 * s, 0.16, 0.32, 0.16, D)])]),
                Cubo(-0.72, 1.62, 0, 0.08, 0.6, 0.08, D, gz: 18)],
            P_COSTA => [   // anchor
                Cubo(0, 1.9, 0, 0.16, 2, 0.16, B), Cubo(0, 2.62, 0, 0.12, 0.12, 0.9, D), Prisma(8, V(0, 3.02, -0.04), 0.08, 0.18, 0.18, D, giro: acostado),
                Cubo(0, 1.1, 0, 1.6, 0.16, 0.16, B), .. Par(s => [Cubo(0.78 * s, 1.28, 0, 0.3, 0.3, 0.14, B, gz: 45)]),
                Prisma(8, V(0, 1.62, 0), 0.1, 0.16, 0.16, D), Prisma(8, V(0, 1.84, 0), 0.1, 0.16, 0.16, D)],
            P_INDUSTRIAL => [   // cogwheel
                Prisma(8, V(0, 1.9, -0.16), 0.32, 0.9, 0.9, B, giro: acostado), Prisma(6, V(0, 1.9, -0.2), 0.4, 0.25, 0.25, D, 30, acostado),
                .. Serie(4, i => [Radio(45 + 90 * i, 0.56f, 0.14, 0.7, 0.22, D)]), .. Serie(6, i => [Radio(60 * i, 0.94f, 0.24, 0.22, 0.3, B)])],
            P_LOMA => [   // cairn
                Sup(Celda.Sillares), Cubo(0, 1.25, 0, 0.95, 0.7, 0.95, piedra, gy: 30), Cubo(0.05, 1.85, -0.04, 0.7, 0.55, 0.7, piedraOsc, gy: -20), Cubo(-0.04, 2.35, 0.04, 0.45, 0.45, 0.45, piedra, gy: 40),
                Cubo(0.62, 1.02, -0.3, 0.32, 0.24, 0.32, piedraOsc, gy: 55), Cubo(-0.58, 0.99, 0.34, 0.28, 0.2, 0.28, piedraOsc, gy: -12), Sup(Celda.Lisa),
                Cubo(-0.02, 2.6, 0, 0.3, 0.04, 0.2, B, gy: 40)],
            _ => (Trozo[])[   // founder with hat, cape and scroll
                Cubo(0, 1.47, 0, 0.56, 1.15, 0.42, B), Cubo(0, 0.96, -0.02, 0.6, 0.18, 0.48, D), Cubo(0, 1.3, 0, 0.6, 0.12, 0.46, D),
                Cubo(0, 1.5, 0.26, 0.82, 1, 0.16, D), Cubo(0, 1.98, 0.12, 0.88, 0.14, 0.34, D), Cubo(0, 2.22, 0, 0.34, 0.34, 0.34, B),
                Prisma(8, V(0, 2.4, 0), 0.06, 0.31, 0.31, D), Prisma(8, V(0, 2.44, 0), 0.36, 0.16, 0.16, D),
                Cubo(-0.58, 2.11, 0, 0.14, 0.64, 0.14, B, gz: 60), Cubo(-0.86, 2.27, 0, 0.17, 0.16, 0.17, D, gz: 60),
                Cubo(0.36, 1.62, -0.04, 0.14, 0.72, 0.16, B, gz: -8), Prisma(6, V(0.4, 1.2, -0.16), 0.3, 0.07, 0.07, D, 30, Turn.Euler(0f, 0f, 90f))],
        });

        static Trozo Radio(float grados, float lejos, double ancho, double alto, double fondo, Color c)
        {
            Quaternion q = Turn.Euler(0f, 0f, grados);
            return Cubo(V(0, 1.9, 0) + q.Apply(new Vector3(0f, lejos, 0f)), V(ancho, alto, fondo), c, q);
        }
    }
}
