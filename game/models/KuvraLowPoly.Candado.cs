using static Kuvra.Trozo;

namespace Kuvra;

// The padlock that turns above locked loot.
public static partial class KuvraLowPoly
{
    public static Node CandadoLP(Node? parent)
    {
        Node candado = Place("Candado", parent, Vector3.Zero, Cached("LP_candado", ArmarCandado));
        candado.Get<MeshDrawer>()!.Material = Fabrica.Emisivo(Color.White, new(1f, 0.8f, 0.4f), 0.5f);   // seen from afar, in the shade too
        return candado;
    }

    static void ArmarCandado(Geometry g)
    {
        const int TRAMOS = 8;                       // of the shackle's bow
        const double RADIO = 0.3, HOMBRO = 0.98;    // half its width, and where the bow begins
        Color oro = Rgb(1, 0.74, 0.2), borde = Rgb(0.8, 0.5, 0.12), acero = Rgb(0.8, 0.85, 0.92), hueco = Rgb(0.25, 0.15, 0.08);
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                               centre               size
            Cubo(                            0, 0.4,  0,          1,    0.7,  0.44,  oro),             // body: ends inside the rims, or it flickers
            .. Cada([0.05, 0.75], y => [Cubo(0, y,    0,          1.06, 0.1,  0.5,   borde)]),         // rims
            .. Par(s =>
            [
                Cubo(                        0, 0.46, 0.225 * s,  0.2,  0.2,  0.02,  hueco, gz: 45),   // keyhole, on either side: it turns
                Cubo(                        0, 0.3,  0.225 * s,  0.09, 0.24, 0.02,  hueco),           // its slot
            ]),
        ]);
        g.Poner(Par(s => [Tubo(8,  RADIO * s, 0.78, 0,  RADIO * s, HOMBRO, 0,  0.085,  acero)]));   // legs of the shackle
        for (int i = 0; i < TRAMOS; i++) g.Beam(Arco(i), Arco(i + 1), 0.085f, acero, sides: 8);

        static Vector3 Arco(int i) => V(RADIO * Math.Cos(Math.PI * i / TRAMOS), HOMBRO + RADIO * Math.Sin(Math.PI * i / TRAMOS), 0);
    }
}
