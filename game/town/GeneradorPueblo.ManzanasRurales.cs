/*
 * Builds fields with grazing animals and farms with a crop, both inside a fence whose open side,
 * towards +x, is lined with trees. Campo draws most of its layout from the shared Rng, while
 * Chacra derives crop, building and animal counts from its seed and uses Rng mainly for places.
 * Sembrar lays out the crop of a farm; Cerco and GrupoAnimales serve both kinds of block. Adding,
 * removing or reordering a draw changes what later users of Rng receive.
 */
namespace Kuvra;

// Fields and farms. Positions are metres from the middle of the block.
public static partial class GeneradorPueblo
{
    enum Cultivo { Trigo, Siembra, Maiz, Girasol }

    public static void Campo(Node parent, Vector3 centro)
    {
        var m = GrupoManzana("Campo", parent, centro);
        zonasVerdes.Add(centro);
        Cerco(m);
        DecoUrbana.Alameda(m, new(7f, 0f, -5.4f), new(7f, 0f, 5.4f), 4);
        // Both places are drawn before the barn is decided, so these four draws are the same with
        // or without one.
        Vector3 arbol = PuntoEn(-6f, 3f, -6f, 6f), otroArbol = PuntoEn(-6f, 3f, -6f, 6f);
        // Outside P_RURAL the && stops before the draw. A barn then costs one more, for the way it
        // faces.
        if (Perfil == P_RURAL && Rng.Unit() < 0.34f)
        {
            Granero(m, new(-3.2f, 0f, -3.9f), Rng.Unit() < 0.5f ? 180f : 0f, Calc.Round(centro.X * 3f + centro.Z * 7f));
            // Moving a tree uses no draw: (-2, -4) goes to z = 4, and (0, 0.5) to z = 1.5, the
            // least allowed.
            arbol = FueraDelGranero(arbol);
            otroArbol = FueraDelGranero(otroArbol);
        }
        DecoUrbana.ArbolVariado(m, arbol, 1);
        DecoUrbana.ArbolVariado(m, otroArbol, 4);
        for (int i = Campania.Actual.masCampo ? 2 : 3; i > 0; i--) Vaca(m, PuntoEn(-5f, 5f, -5f, 5f));

        // P_RURAL gets its group without a draw, P_CLASICO and P_LOMA get one in about 40% of
        // fields, and other profiles neither draw nor get one.
        bool conGrupo = Perfil switch { P_RURAL => true, P_CLASICO or P_LOMA => Rng.Unit() < 0.4f, _ => false };
        if (!conGrupo) return;
        // Animals stand at most 1.8 m from this point, so they stay within x -5.8 to 3.8 and z
        // -5.8 to 5.8, inside the fence.
        Vector3 lugar = PuntoEn(-4f, 2f, -4f, 4f);
        GrupoAnimales(m, lugar, Rng.Unit() < 0.5f, Perfil == P_RURAL ? 3 : 2);

        // The same place on the other half of the field.
        static Vector3 FueraDelGranero(Vector3 p) => p.X < 1.5f && p.Z < 0.8f ? p with { Z = MathF.Max(-p.Z, 1.5f) } : p;
    }

    public static void Chacra(Node parent, Vector3 centro, int semilla)
    {
        var m = GrupoManzana("Chacra", parent, centro);
        zonasVerdes.Add(centro);
        // The remainders below need a value that is not negative. For s = 7 the crop is 7 / 3 % 4
        // = 2, Maiz; the building is 7 % 4 = 3, the house; there is no tractor, there are three
        // cows and no pigs.
        int s = Calc.Abs(semilla);
        Sembrar(m, (Cultivo)(s / 3 % 4), s);
        Cerco(m);
        Tranquera(m, new(0f, 0f, 7.5f), 0f);
        switch (s % 4)
        {
            case 0: Molino(m, new(-5.5f, 0f, -5.5f)); break;
            case 1: Silo(m, new(-5.5f, 0f, -5.5f)); break;
            case 2: Granero(m, new(-3.2f, 0f, -3.9f), 180f, semilla); break;
            default: Casa(m, new(-3.5f, 0f, -3.5f), 180f, semilla); break;
        }
        // s is even here, so the tractor is turned by either 0 or 48 degrees.
        if ((s & 1) == 0) Tractor(m, new(4.6f, 0f, -5.2f), s % 4 * 24f, semilla);
        DecoUrbana.Alameda(m, new(6.6f, 0f, -4.4f), new(6.6f, 0f, 4.4f), 3);
        for (int i = s % 2 + 2; i > 0; i--) Vaca(m, PuntoEn(-5f, 5f, -4f, 4f));
        if (s % 3 == 0) GrupoAnimales(m, new(Rng.Range(-2f, 4f), 0f, 4.5f), ovejas: false, 2);
    }

    /// <summary>Crop, furrows and bales of a farm, in a plot that lies along one axis or the other.</summary>
    static void Sembrar(Node m, Cultivo cultivo, int s)
    {
        // Soil, crop and bales all hang on this node, so one quarter turn for odd s swings the
        // whole plot together.
        var parcela = Fabrica.Vacio("Parcela", m, Vector3.Zero);
        if ((s & 1) != 0) parcela.LocalEuler = new(0f, 90f, 0f);
        bool trigo = cultivo == Cultivo.Trigo;
        Material suelo = trigo
            ? Fabrica.LitSuelo("trigo", new(1f, 0.97f, 0.88f), 14f, 14f)
            : Fabrica.LitSuelo("siembra", new(0.96f, 1f, 0.92f), 14f, 14f);
        Losa(parcela, "Cultivo", suelo, new(0f, 0.05f, 0f), new(14f, 0.1f, 14f));

        int variante = s % 3;
        if (cultivo == Cultivo.Maiz) Plantar("Maizal", MallaMaiz(variante));
        else if (cultivo == Cultivo.Girasol) Plantar("Girasolar", MallaGirasol(variante));
        else
        {
            Material lomo = Fabrica.Lit(trigo ? new(0.86f, 0.74f, 0.4f) : new(0.55f, 0.7f, 0.38f));
            // Nine ridges 1.6 m apart run from z = -6.4 to 6.4, centred on the 14 m plot.
            for (int i = 0; i < 9; i++) Losa(parcela, "Lomo", lomo, new(0f, 0.13f, 1.6f * i - 6.4f), new(13.4f, 0.1f, 0.46f));
        }

        if (trigo)
        {
            Material paja = Fabrica.LitIA("madera", new(0.95f, 0.84f, 0.52f), 1f, 1f);
            foreach (float x in (ReadOnlySpan<float>)[-4.5f, -1.3f])
                Fabrica.Prisma("Fardo", parcela, paja, 10, sombra: true, new(x, 0.55f, 5.4f), new(0f, 0f, 90f), new(1.1f, 0.55f, 1.1f));
        }
        if (cultivo is Cultivo.Trigo or Cultivo.Maiz)
        {
            // The builder gives each variant different turns, so the mesh name has to carry the
            // variant.
            Mesh pila = MallaBloques("pilafardos_v1_" + variante, b => PilaFardos(b, variante));
            PiezaBloques("PilaFardos", parcela, new(4.6f, 0f, 5.2f), new(0f, s % 4 * 22f, 0f), pila, Fabrica.MatAtlas(), sombra: true);
        }

        void Plantar(string nombre, Mesh malla) =>
            PiezaBloques(nombre, parcela, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: false);
    }

    /// <summary>Three layers of bales, each one bale shorter than the layer below.</summary>
    static void PilaFardos(Bloques b, int variante)
    {
        Color paja = new(0.9f, 0.78f, 0.44f), atadura = new(0.78f, 0.64f, 0.32f);
        for (int i = 0; i < 3; i++)
            for (int j = 0; j < 3 - i; j++)
            {
                // Only the middle layer is shifted, by 0.06; the bottom and top stay centred.
                float corrida = i == 2 ? 0f : 0.06f * i;
                // Subtracting (2 - i) / 2 centres each layer: the bottom bales lie at -1.18, 0 and
                // 1.18, the middle ones at -0.59 and 0.59 before the shift.
                var p = new Vector3(corrida + (j - (2 - i) / 2f) * 1.18f, 0.38f + 0.76f * i, 0f);
                // The remainder less 2 runs from -2 to 2, so turns stay within 7 degrees. Variant
                // 1, layer 1, bale 0 gives 4 - 2 = 2, which is 7 degrees.
                var giro = new Vector3(0f, ((variante + 3 * i + j) % 5 - 2) * 3.5f, 0f);
                b.Tile(Celda.Persiana);   // its fine rows pass for straw
                b.Caja(p, giro, new Vector3(1.1f, 0.75f, 0.85f), paja);
                b.TileOff();
                // The band is 0.02 wider and deeper than the bale, so it shows on the outside
                // instead of sharing its faces.
                b.Caja(p, giro, new Vector3(1.12f, 0.1f, 0.87f), atadura);
            }
    }

    /// <summary>The wooden fence of fields and farms, open towards +x.</summary>
    public static void Cerco(Node m)
    {
        Material madera = Fabrica.Lit(new(0.58f, 0.42f, 0.28f));
        Lado(enX: true, 7.5f);
        Lado(enX: true, -7.5f);
        Lado(enX: false, -7.5f);

        // borde is the z of a side that runs along x, and the x of the one that runs along z.
        void Lado(bool enX, float borde)
        {
            LosaDeCalle(m, "PaloC", madera, enX, new(0f, 0.42f, borde), new(15f, 0.09f, 0.1f));
            LosaDeCalle(m, "PaloC", madera, enX, new(0f, 0.78f, borde), new(15f, 0.09f, 0.1f));
            for (int k = -1; k <= 1; k++) LosaDeCalle(m, "PosteC", madera, enX, new(7f * k, 0.5f, borde), new(0.18f, 1f, 0.18f));
        }
    }

    public static void GrupoAnimales(Node padre, Vector3 centro, bool ovejas, int n)
    {
        for (int i = 0; i < n; i++)
        {
            // Even spacing with up to 0.4 radians of jitter: three animals stay at least 1.29
            // radians apart. A single animal stands on the centre and draws no distance.
            float angulo = Calc.TAU * i / n + Rng.Range(-0.4f, 0.4f), d = n == 1 ? 0f : Rng.Range(1f, 1.8f);
            Vector3 p = centro + new Vector3(d * Calc.Cos(angulo), 0f, d * Calc.Sin(angulo));
            if (ovejas) Oveja(padre, p); else Chancho(padre, p);
        }
    }
}
