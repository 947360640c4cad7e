/*
 * Fills forest and logging blocks with soil, undergrowth, pines and sometimes a cabin, under a
 * root node at the block's centre. ManzanaBosque lays the soil, walks a grid of pines and sets the
 * cabin last, while ManzanaTala lays its own soil, one body of blocks and three pines. Kinds,
 * sizes, turns and gaps are worked out here from seeds and positions, without a random draw.
 * Trees, pines and cabins go to a version made of blocks when KuvraLowPoly.Activo is false.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Trees, forest and logging blocks, forest cabin.
public static partial class GeneradorPueblo
{
    public static void Arbol(Node padre, Vector3 pos)
    {
        if (!KuvraLowPoly.Activo) { ArbolDeBloques(padre, pos); return; }
        // The sum may wrap, so the mask clears the sign bit before the remainder: -1 becomes
        // 2147483647. The kind stays below ARB_PINO_ALTO, which Pino asks for by name.
        int semilla = unchecked(Calc.Round(31f * pos.X + 17f * pos.Z) + semPueblo);
        KuvraLowPoly.Tree(padre, pos, (semilla & int.MaxValue) % DecoUrbana.ARB_PINO_ALTO, semilla, scale: 0.85f);
    }

    // ── forest ──────────────────────────────────────────────────────────────
    public static void ManzanaBosque(Node padre, Vector3 centro, int semilla, bool denso)
    {
        var lugarCabania = new Vector3(0f, 0f, 2f);
        bool conCabania = denso && KuvraLowPoly.VarianteEn(centro, 3f, 7f) % 5 == 0;
        Node raiz = Fabrica.Vacio("Bosque", padre, centro);
        SueloBosque(raiz, semilla);
        // Steps of 4 m reach -7, -3, 1 and 5 on each axis, 16 places; steps of 6 m reach -7, -1
        // and 5, only 9.
        float paso = denso ? 4f : 6f;
        int pinos = 0;
        for (float x = -7f; x <= 7f; x += paso)
            for (float z = -7f; z <= 7f; z += paso)
            {
                // Hashed from the pine's own place, not from the block's seed; h then decides gap,
                // shift and shape.
                int h = KuvraLowPoly.VarianteEn(new(centro.X + x, 0f, centro.Z + z), 7.7f, 13.1f);
                if (h % 7 == 0) continue;   // a gap
                // Shifts the pine off the grid by up to 0.9 m: h = 23 gives the digits 3 and 4, so
                // 0.45 m along x and 0.9 m along z.
                var p = new Vector3(x + (h % 5 - 2) * 0.45f, 0f, z + (h / 5 % 5 - 2) * 0.45f);
                // AlClaro measures from the cabin, hence the subtraction and the addition. Gaps
                // don't advance the counter, so one in three planted pines casts a shadow.
                Pino(raiz, conCabania ? lugarCabania + AlClaro(p - lugarCabania) : p, h, sombra: pinos++ % 3 == 0);
            }
        if (conCabania) Cabania(raiz, lugarCabania, Calc.Abs(semilla) % 4 * 90f, semilla);

        // Out of the cabin by the nearest side, or the pine would grow through its roof.
        static Vector3 AlClaro(Vector3 p)
        {
            const float CLARO = 4.2f;   // metres
            float x = MathF.Abs(p.X), z = MathF.Abs(p.Z);
            if (MathF.Max(x, z) >= CLARO) return p;
            // Moves along the longer axis only. At (1, -1) from the cabin the two tie, x wins, and
            // the pine goes to (4.2, -1).
            return x >= z ? p with { X = p.X < 0f ? -CLARO : CLARO } : p with { Z = p.Z < 0f ? -CLARO : CLARO };
        }
    }

    public static void SueloBosque(Node raiz, int semilla)
    {
        raiz.Bloque("Mantillo", Fabrica.LitSuelo("hojas", new(0.72f, 0.58f, 0.4f), 18f, 18f), 0, 0.045, 0, 18, 0.09, 18);
        int v = Calc.Abs(semilla) % 4;
        // The turn divides by 3 first so that it doesn't simply follow v: seed 7 gives mesh 3 at
        // 180 degrees. The pairs repeat every 12 seeds.
        Node sotobosque = Fabrica.Vacio("Sotobosque", raiz, Vector3.Zero, Calc.Abs(semilla) / 3 % 4 * 90f);
        // The name carries only v, so the builder must take nothing else from the seed.
        PiezaDeProp(sotobosque, "MatasSB", "sotobosque_v" + v, sombra: false, b => b.Poner(Serie(12, i => Maleza(37 * i + 101 * v))));
    }

    /// <summary>A bush, a fallen branch or a stone; one number decides which, and where it lies.</summary>
    static Trozo[] Maleza(int a)
    {
        // For a = 37, x is 7 - 7.5 = -0.5 and z is 0.4 + 2 - 7.5 = -5.1; 37 % 5 = 2 then makes it
        // a branch, turned by 225 degrees.
        double x = a % 15 - 7.5, z = a % 3 * 0.4 + a / 15 % 15 - 7.5;
        Color mata = Rgb(0.3, 0.55, 0.3), otroVerde = Tono(mata, a % 3 * 0.08f + 0.9f);
        Color rama = Rgb(0.42, 0.3, 0.2), piedra = Rgb(0.58, 0.57, 0.55);
        return (a % 5) switch
        {
            //              x  y     z  width height depth
            0 or 1 => [Cubo(x, 0.3,  z, 0.55, 0.45,  0.28, otroVerde),               // bush, of two crossed boxes
                       Cubo(x, 0.28, z, 0.28, 0.4,   0.55, mata)],
            2 or 3 => [Cubo(x, 0.16, z, 1.3,  0.16,  0.18, rama, gy: a % 8 * 45)],   // fallen branch
            _      => [Cubo(x, 0.18, z, 0.45, 0.3,   0.4,  piedra)],                 // stone
        };
    }

    public static void Pino(Node padre, Vector3 pos, int semilla, bool sombra)
    {
        if (!KuvraLowPoly.Activo) { PinoDeBloques(padre, pos, semilla, sombra); return; }
        Node pino = KuvraLowPoly.Tree(padre, pos, DecoUrbana.ARB_PINO_ALTO, semilla, scale: 1f);
        PortePino(semilla, out float esc, out float alto);
        pino.LocalScale = new(1.3f * esc, 1.3f * alto, 1.3f * esc);
        pino.LocalEuler = new(0f, Calc.Abs(semilla) % 16 * 22.5f, 0f);
        if (!sombra) KuvraLowPoly.SingSinSombra(pino);
    }

    /// <summary>Young, middling or old: width and height of a pine.</summary>
    public static void PortePino(int semilla, out float esc, out float altoP)
    {
        unchecked
        {
            // Picks a class by its number of steps and its least width: 0.62 to 0.79, 0.9 to 1.09
            // or 1.22 to 1.54. Seed 10 is old, 0.31 + 1.22 = 1.53 wide, and its height is 0.94
            // times that, about 1.44.
            var (m, desde) = (Calc.Abs(17 * semilla) % 3) switch { 0 => (18, 0.62f), 1 => (20, 0.9f), _ => (33, 1.22f) };
            esc = Calc.Abs(13 * semilla) % m * 0.01f + desde;
            altoP = (Calc.Abs(29 * semilla) % 26 * 0.01f + 0.9f) * esc;
        }
    }

    public static void Cabania(Node padre, Vector3 pos, float rotY, int semilla)
    {
        if (!KuvraLowPoly.Activo) { CabaniaDeBloques(padre, pos, rotY, semilla); return; }
        // A live node from here ends the method, so the smoke and the Tragable call below apply
        // only to the fallback cabin.
        if (KuvraLowPoly.CabaniaDelBosque(padre, pos, rotY, semilla).Alive()) return;
        Node casa = KuvraLowPoly.CabaniaLP(padre, pos, rotY, semilla);
        if (Calc.Abs(semilla) % 3 != 1) HumoChimenea(casa, new(3.55f, 4.5f, -0.8f));
        casa.Tragable("Casa");
    }

    // ── logging ─────────────────────────────────────────────────────────────
    public static void ManzanaTala(Node padre, Vector3 centro, int semilla)
    {
        Node raiz = Fabrica.Vacio("Tala", padre, centro);
        zonasVerdes.Add(centro);
        raiz.Bloque("TierraTala", Fabrica.LitSuelo("tierra", new(1f, 0.9f, 0.72f), 18f, 18f), 0, 0.045, 0, 18, 0.09, 18);
        int s = Calc.Abs(semilla);
        PiezaDeProp(raiz, "CuerpoTala", "tala_v" + s % 3, sombra: false, b => ArmarTala(b, s));
        unchecked
        {
            // Different factors and offsets keep the three pines from sharing one seed; they may
            // wrap, hence unchecked.
            Pino(raiz, new(-6.8f, 0f, 6.5f), 3 * semilla + 1, sombra: true);
            Pino(raiz, new(6.5f, 0f, 6.8f), 5 * semilla + 2, sombra: false);
            Pino(raiz, new(-6.2f, 0f, -6.6f), 7 * semilla + 3, sombra: false);
        }
    }

    /// <summary>Stumps, felled logs and a woodpile. The first block of its kind decides how all look.</summary>
    static void ArmarTala(Bloques b, int s)
    {
        Color madera = Rgb(0.45, 0.31, 0.21), corte = Rgb(0.93, 0.85, 0.66);
        for (int x = -6; x <= 6; x += 4)
            for (int z = -6; z <= 6; z += 4)
            {
                if ((Calc.Abs(3 * x + 5 * z) + s) % 4 == 0) continue;
                b.Poner(
                    //   x  y     z  width height depth
                    Cubo(x, 0.28, z, 0.5,  0.42,  0.5,  madera),   // stump
                    Cubo(x, 0.5,  z, 0.44, 0.06,  0.44, corte));   // its cut
            }

        for (int j = 0; j < 4; j++)
        {
            int q = 53 * j + s, grados = q % 8 * 45;
            double x = q % 10 - 5, z = q / 3 % 10 - 5;
            // Half the log (1.5) plus half the cut's thickness (0.03) puts each cut right against
            // an end. A positive turn swings +x towards -z, so dz is subtracted at the +x end.
            double dx = 1.53 * Calc.Cos(grados * Calc.RAD), dz = 1.53 * Calc.Sin(grados * Calc.RAD);
            b.Poner(
                //   x       y     z       width height depth
                Cubo(x,      0.34, z,      3,    0.62,  0.62, madera, gy: grados),   // felled log
                Cubo(x + dx, 0.34, z - dz, 0.06, 0.54,  0.54, corte, gy: grados),    // its cut ends
                Cubo(x - dx, 0.34, z + dz, 0.06, 0.54,  0.54, corte, gy: grados));
        }

        for (int i = 0; i < 8; i++)   // the woodpile: two layers of four
        {
            Color tono = (i & 1) == 0 ? madera : Tono(madera, 1.15f);
            // The quarter turn about z lays the 1.4 m height along x. Log 6 is in layer 1, place
            // 2: y 0.85, z -4.3.
            b.Poner(Cubo(6.2, 0.3 + 0.55 * (i / 4), -5.5 + 0.6 * (i % 4), 0.5, 1.4, 0.5, tono, gz: 90));
        }
    }
}
