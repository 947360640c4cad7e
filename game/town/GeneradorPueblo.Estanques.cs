/*
 * Chooses which grid cells of the town hold water and later fills them, with bridges where a
 * street parts two ponds. UbicarAgua has to run first: it adds the cells to celdasAgua and sets
 * HayLago and the lake's bounds. ConstruirAgua then reads that list, tries ConstruirLago if
 * UsaLago is set, and lays ponds, reeds, boats and bridges when no lake comes of it.
 */
namespace Kuvra;

// The water blocks of a town, as ponds unless they make a lake, and the bridges between ponds.
public static partial class GeneradorPueblo
{
    /// <summary>Made once and kept for the run.</summary>
    public static Material? matAgua, matAguaFondo;

    /// <summary>Ponds and lake, before anything is built: streets and quays must know where the water will be.</summary>
    static void UbicarAgua(int r)
    {
        for (int gx = -r; gx <= r; gx++)
            for (int gz = -r; gz <= r; gz++)
                if ((gx, gz) != (0, 0) && ZonaDe(gx, gz, r) == Z_AGUA) celdasAgua.Add((gx, gz));

        HayLago = UsaLago && celdasAgua.Count > 0;
        // The zeroes wipe the bounds of an earlier build, and the return has to stay ahead of Min
        // and Max, which throw on an empty list.
        LagoX0 = LagoX1 = LagoZ0 = LagoZ1 = 0f;
        if (!HayLago) return;
        LagoX0 = PASO * celdasAgua.Min(c => c.gx) - INTERIOR / 2f;
        LagoX1 = PASO * celdasAgua.Max(c => c.gx) + INTERIOR / 2f;
        LagoZ0 = PASO * celdasAgua.Min(c => c.gz) - INTERIOR / 2f;
        LagoZ1 = PASO * celdasAgua.Max(c => c.gz) + INTERIOR / 2f;
        TrazarLago();
    }

    public static void ConstruirAgua(Node mundo)
    {
        if (celdasAgua.Count == 0) return;
        if (!matAgua.Alive()) matAgua = MaterialDeAgua(new(0.34f, 0.7f, 0.92f, 0.62f));
        if (!matAguaFondo.Alive()) matAguaFondo = Fabrica.Lit(new(0.16f, 0.36f, 0.46f));
        AguaMallas.Configurar(matAgua, esRio: false);
        if (UsaLago && ConstruirLago(mundo, matAgua)) return;

        var agua = Fabrica.Vacio("Agua", mundo, Vector3.Zero);
        foreach (var (gx, gz) in celdasAgua)
        {
            var c = new Vector3(PASO * gx, 0f, PASO * gz);
            Losa(agua, "Fondo", matAguaFondo, c with { Y = 0.02f }, new(15f, 0.03f, 15f)).Get<MeshDrawer>()!.ReceiveShadows = false;
            Lamina("Espejo", agua, AguaMallas.Pano(c, 2f * MEDIO_ESTANQUE, y: 0.06f, sub: 6), matAgua);
            // 3 * gz never changes the remainder, so gx alone decides: gx = 3, gz = 1 gives 18 % 3
            // = 0 and reeds, gx = 1 gives 8 % 3 = 2 and none.
            if ((5 * gx + 3 * gz) % 3 == 0) Juncos(agua, c + new Vector3(5.8f, 0f, -5.2f));
        }
        // Comes after the loop because Juncos enters each clump in ocupadosAgua, and boats must
        // find them all there.
        BotesDePaisaje(agua);
        foreach (var (gx, gz) in celdasAgua)
        {
            // Looking only towards +x and +z gives each pair of neighbours one bridge: (1, 0) and
            // (2, 0) meet at 1.5 * PASO, found from (1, 0) alone.
            if (EsAguaCelda(gx + 1, gz)) PuenteCalle(mundo, new(PASO * gx + PASO / 2f, 0f, PASO * gz), calleEnX: false);
            if (EsAguaCelda(gx, gz + 1)) PuenteCalle(mundo, new(PASO * gx, 0f, PASO * gz + PASO / 2f), calleEnX: true);
        }
    }

    /// <summary>Railings, and near the centre also arches, where a street runs between two ponds.</summary>
    public static void PuenteCalle(Node mundo, Vector3 centro, bool calleEnX)
    {
        var puente = Fabrica.Vacio("Puente", mundo, centro);
        Material baranda = Fabrica.Lit(new(0.9f, 0.88f, 0.82f)), poste = Fabrica.Lit(new(0.62f, 0.45f, 0.3f));
        for (int lado = 1; lado >= -1; lado -= 2)
        {
            Poner("Baranda", baranda, new(0f, 0.62f, 5.25f * lado), new(18f, 0.14f, 0.14f));
            for (int k = -1; k <= 1; k++) Poner("PosteP", poste, new(8.5f * k, 0.32f, 5.25f * lado), new(0.16f, 0.64f, 0.16f));
        }
        // Measures across the street, not along it: a bridge on a street along x at Z = -10 gets
        // arches whatever its X.
        bool centrico = MathF.Abs(calleEnX ? centro.Z : centro.X) < 13.5f;
        if (centrico)
        {
            Material arco = Fabrica.Lit(new(0.8f, 0.78f, 0.74f));
            for (int lado = 1; lado >= -1; lado -= 2)
            {
                Poner("Arco", arco, new(0f, 2.6f, 5.8f * lado), new(13.75f, 0.45f, 0.45f));
                for (int k = -1; k <= 1; k += 2) Poner("Columna", arco, new(6.75f * k, 1.3f, 5.8f * lado), new(0.45f, 2.6f, 0.45f));
            }
            // Lamps do not go through Poner, so x and z are swapped by hand for a street along z.
            Farol(puente, calleEnX ? new(-9f, 0f, 6.4f) : new(6.4f, 0f, -9f), conLuz: false);
            Farol(puente, calleEnX ? new(9f, 0f, -6.4f) : new(-6.4f, 0f, 9f), conLuz: false);
        }
        puente.Tragable("Puente");

        void Poner(string nombre, Material mat, Vector3 pos, Vector3 tam) => LosaDeCalle(puente, nombre, mat, calleEnX, pos, tam);
    }
}
