/*
 * Builds the two kinds of block that stand beside water: a small park on the bank and a waterfront
 * with two houses. Both hang their pieces on a group made for the block and add the block's centre
 * to zonasVerdes, from which PuntoVerde draws places. The waterfront first asks HaciaElAgua which
 * way the water lies, then lays its pieces out along that direction and the one across it.
 */
namespace Kuvra;

// The blocks beside a river or a lake. Positions are metres from the middle of the block.
public static partial class GeneradorPueblo
{
    public static void Ribera(Node parent, Vector3 centro, int semilla)
    {
        var m = GrupoManzana("Ribera", parent, centro);
        zonasVerdes.Add(centro);
        DecoUrbana.Alameda(m, new(-6.4f, 0f, 5.2f), new(6.4f, 0f, 5.2f), 5);
        for (int i = 0; i < 3; i++) DecoUrbana.ArbolVariado(m, new(5f * i - 5f, 0f, -5.2f), semilla + i);
        Banco(m, new(-2.5f, 0f, 0f), 90f);
        Banco(m, new(3.5f, 0f, 0f), 270f);
        DecoUrbana.Luminaria(m, new(0f, 0f, 6.6f));
        DecoUrbana.Luminaria(m, new(0f, 0f, -6.6f));
        DecoUrbana.Cantero(m, new(6.6f, 0f, 1.5f), 90f, semilla);
        DecoUrbana.Cantero(m, new(-6.6f, 0f, 1.5f), 90f, semilla + 1);
        Tacho(m, new(-6.5f, 0f, -3.5f));
        Estatua(m, new(0f, 0f, 1.8f), Perfil);
        Persona(m, new(2f, 0f, 3f), SIN_CAMISETA);
        Perro(m, new(-3f, 0f, -3f));
        Paloma(m, new(1.2f, 0f, -2f));
        if ((semilla & 1) == 0) Tendedero(m, new(6.4f, 0f, -5.5f), 45f);
    }

    /// <summary>The way from a block to the water beside it, and whether a dock would reach it.</summary>
    static Vector3 HaciaElAgua(Vector3 centro, int gx, int gz, out bool muelle)
    {
        muelle = true;
        // A neighbour cell counts only if the points 22 m and 26 m out are wet too; 22 m is where
        // Costanera puts the dock.
        foreach (var (dx, dz) in VECINOS)
        {
            var d = new Vector3(dx, 0f, dz);
            // The shore is not square: dock and boats need real water where they will be.
            if (EsAguaCelda(gx + dx, gz + dz) && HayAgua(centro + 22f * d) && HayAgua(centro + 26f * d)) return d;
        }
        muelle = false;
        // Without a dock, a water cell at a corner still turns the block towards +x or -x, with +x
        // tried first. If no corner is water, the answer is +z.
        if (EsAguaCelda(gx + 1, gz + 1) || EsAguaCelda(gx + 1, gz - 1)) return Vector3.UnitX;
        if (EsAguaCelda(gx - 1, gz + 1) || EsAguaCelda(gx - 1, gz - 1)) return -Vector3.UnitX;
        return Vector3.UnitZ;

        static bool HayAgua(Vector3 p) => EsAguaEnMundo(p.X, p.Z);
    }

    public static void Costanera(Node parent, Vector3 centro, int gx, int gz)
    {
        var m = GrupoManzana("Costanera", parent, centro);
        zonasVerdes.Add(centro);
        // With water on +x, d is (1, 0, 0), p is (0, 0, 1) and yaw is 90. No prefix in the DESAL
        // lists matches "Costanera", so Desalinear leaves the group unturned and d stays true.
        Vector3 d = HaciaElAgua(centro, gx, gz, out bool muelle), p = new(-d.Z, 0f, d.X);   // towards the water, and along it
        float yaw = MathF.Atan2(d.X, d.Z) * Calc.DEG;
        int semilla = gz + 5 * gx;

        Casa(m, -4.8f * d + 4.8f * p, yaw, semilla);
        Casa(m, -4.8f * d - 4.8f * p, yaw, semilla + 2);
        if (muelle)
        {
            Muelle(m, 22f * d, MathF.Abs(d.X) > 0.5f);
            // AguaOcupada is asked in world coordinates, while Bote takes a place within the
            // block. A boat is left out where the water is taken.
            foreach (Vector3 lugar in (ReadOnlySpan<Vector3>)[22f * d + 3.2f * p, 20.5f * d - 3.2f * p])
                if (!AguaOcupada(m.PointToWorld(lugar), 2.8f)) Bote(m, lugar, yaw + 90f);
        }
        else
        {
            DecoUrbana.Cantero(m, 6.4f * d - 5f * p, yaw + 90f, semilla + 5);
            DecoUrbana.ArbolVariado(m, 7.4f * d, semilla + 7);
        }
        DecoUrbana.ArbolVariado(m, 2f * d + 6.6f * p, semilla);
        DecoUrbana.ArbolVariado(m, 2f * d - 6.6f * p, semilla + 3);
        Banco(m, 4.2f * d + 2.2f * p, yaw);
        Banco(m, 4.2f * d - 2.2f * p, yaw);
        DecoUrbana.Luminaria(m, 4.2f * d);
        DecoUrbana.Cantero(m, 6.4f * d + 5f * p, yaw + 90f, semilla);
        Tacho(m, 4.2f * d - 5.5f * p);
        Persona(m, 5.5f * d + p, SIN_CAMISETA);
    }
}
