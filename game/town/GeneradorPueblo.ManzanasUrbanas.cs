/*
 * Builds the blocks of the built-up part of a town: plaza, pitch, houses, offices, church, shops,
 * tennis club and park. Plaza, pitch, church and shop front each choose between a low-poly version
 * and one made of blocks, by KuvraLowPoly.Activo. The office block has the strictest order: each
 * building is created, turned and fitted to its plot before the next one begins. Club and park
 * also enter their centre in zonasVerdes, which PuntoVerde reads.
 */
namespace Kuvra;

// Blocks of houses, offices and shops. Positions are metres from the middle of the block.
public static partial class GeneradorPueblo
{
    const float ESQUINA = 3.9f;          // from the middle of a block to the middle of a corner plot
    const float ALTO_DE_TORRE = 14f;     // only blocks that go higher may get the landmark tower
    const float AGRANDA_TORRE = 1.18f;

    public static void Plaza(Node parent, Vector3 centro)
    {
        if (KuvraLowPoly.Activo) PlazaLowPoly(parent, centro);
        else PlazaDeBloques(parent, centro);
    }

    public static void Cancha(Node parent, Vector3 centro)
    {
        if (KuvraLowPoly.Activo) CanchaLowPoly(parent, centro);
        else CanchaDeBloques(parent, centro);
    }

    public static void ManzanaCasas(Node parent, Vector3 centro, int semilla, bool borde) =>
        ManzanaResidencialDisenada(parent, centro, semilla, borde);

    /// <summary>Four buildings around a courtyard. One corner rises above the others.</summary>
    public static void ManzanaEdificios(Node parent, Vector3 centro, float altoMin, float altoMax, int semilla)
    {
        var m = GrupoManzana("ManzanaPlan_Centro", parent, centro);
        // Heights and colours come from this generator, seeded by block and town, and not from the
        // shared Rng stream.
        var dado = new Dado(semilla * 61 + semPueblo * 9176);
        int color = dado.E(0, paletaEdificios.Length), alta = dado.E(0, 4);

        for (int i = 0; i < 4; i++)
        {
            float x = i % 2 == 0 ? ESQUINA : -ESQUINA, z = i < 2 ? ESQUINA : -ESQUINA, e = dado.F();
            // Squaring e favours low buildings: between 6 and 14 m, e = 0.5 gives 8 m instead of
            // 10. The chosen corner gets 85% to 100% of altoMax.
            float alto = i == alta ? Calc.Lerp(0.85f * altoMax, altoMax, dado.F()) : Calc.Lerp(altoMin, altoMax, e * e);
            if (i == alta && !hitoTorrePuesta && Perfil is P_CLASICO or P_CENTRO && altoMax > ALTO_DE_TORRE && radioActual >= 2)
            {
                alto = altoMax * AGRANDA_TORRE;
                hitoTorrePuesta = true;   // one for the whole town
            }
            // Colours step through the palette by 3: with seven entries and a start of 5, the
            // corners get 5, 1, 4 and 0.
            Edificio(m, new(x, 0f, z), alto, semilla * 17 + i * 101 + semPueblo * 733, (color + 3 * i) % paletaEdificios.Length);
            // This relies on Edificio having just added the building as the last child; add
            // nothing to m in between.
            Node edificio = m.LastChild;
            edificio.LocalEuler = edificio.LocalEuler with { Y = KuvraLowPoly.GiroCamara(i < 2 ? 0f : 180f, semilla * 7 + i, m) };
            // Fitting comes after the turn because it measures the box in the world. It also
            // overwrites the last entry of Obstructores, so it must run before the next building
            // is made. The scale is uniform: a building 7.5 m wide shrinks to 0.8, in height too.
            EncajarEdificioEnParcela(edificio, m, x, z);
        }
        // Fitted buildings reach from 0.9 to 6.9 m off the centre lines, which leaves 1.8 m for
        // the passages of 1.35 m.
        PatioCentroDisenado(m);
    }

    public static void ManzanaIglesia(Node parent, Vector3 centro)
    {
        var m = GrupoManzana("ManzanaIglesia", parent, centro);
        if (KuvraLowPoly.Activo) KuvraLowPoly.IglesiaLP(m, Vector3.Zero); else IglesiaDeBloques(m);
        Arbol(m, new(-6f, 0f, -5f));
        Arbol(m, new(6f, 0f, -5f));
        Farol(m, new(0f, 0f, -8.3f), conLuz: false);
    }

    public static void ManzanaComercial(Node parent, Vector3 centro, int semilla)
    {
        // Desalinear skips this exact name and everything under it, so the shops and their
        // furniture stay in line.
        var m = GrupoManzana("TiraComercial", parent, centro);
        for (int i = 0; i < 3; i++) DecoUrbana.Comercio(m, new(5.3f * i - 5.3f, 0f, 4.2f), 180f, semilla + i);
        Material baldosas = Fabrica.LitSuelo("vereda", new(0.94f, 0.92f, 0.88f), 16f, 9.5f);
        Losa(m, "Veredon", baldosas, new(0f, 0.04f, -2.55f), new(16f, 0.08f, 9.5f));
        if (KuvraLowPoly.Activo) FrenteComercial(m, semilla); else FrenteDeBloques(m, centro, semilla);
        for (int i = 0; i < 3; i++) Persona(m, new(3.5f * i - 4f, 0f, -3.4f), SIN_CAMISETA);
        Paloma(m, new(0.5f, 0f, -5f));
    }

    /// <summary>What stands before the three shops.</summary>
    static void FrenteComercial(Node m, int semilla)
    {
        DecoUrbana.Comercio(m, new(-5.3f, 0f, -1.5f), 90f, semilla + 3);
        foreach (float x in (ReadOnlySpan<float>)[0f, 5.7f])
        {
            DecoUrbana.ArbolVariado(m, new(x, 0f, -5.8f), semilla + 8);
            Banco(m, new(x, 0f, -4.2f), 180f);
        }
        DecoUrbana.Luminaria(m, new(7.5f, 0f, -6.7f));
        Tacho(m, new(6.8f, 0f, -4.2f));
    }

    public static void Club(Node parent, Vector3 centro)
    {
        var m = GrupoManzana("Club", parent, centro);
        zonasVerdes.Add(centro);
        var canchas = Fabrica.Vacio("Canchas", m, Vector3.Zero);
        // The scale also shrinks the places of the courts: z = 6 becomes 3.6 in the block. Lamps
        // and bench hang on m and keep their size.
        canchas.LocalScale = new(0.6f);
        DecoUrbana.CanchaTenis(canchas, new(0f, 0f, 6f), 0f);
        DecoUrbana.CanchaTenis(canchas, new(0f, 0f, -6f), 0f);
        DecoUrbana.Luminaria(m, new(0f, 0f, 7f));
        DecoUrbana.Luminaria(m, new(0f, 0f, -7f));
        Banco(m, new(-3f, 0f, 8.2f), 180f);   // outside the fence: the courts fill the whole block
        Tacho(m, new(-5f, 0f, 8.2f));
        Persona(m, new(0.5f, 0f, 6f), SIN_CAMISETA);
    }

    static void ManzanaParque(Node parent, Vector3 centro, int semilla)
    {
        zonasVerdes.Add(centro);
        parques.Add(centro);
        DecoUrbana.Parque(parent, centro, semilla);
    }
}
