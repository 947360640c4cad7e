namespace Kuvra;

// Industry, fields, farms and the blocks by the water. Positions are metres from the middle of the block.
public static partial class GeneradorPueblo
{
    const int CHIMENEAS_CON_HUMO = 4;   // in one town
    enum Cultivo { Trigo, Siembra, Maiz, Girasol }

    public static void ManzanaIndustrial(Node parent, Vector3 centro, int variante)
    {
        var m = GrupoManzana("ZonaIndustrial", parent, centro);
        int h = Calc.Abs(unchecked((Calc.Round(centro.X) * 73856093) ^ (Calc.Round(centro.Z) * 19349663)));
        switch (variante)
        {
            case 1:
                Silo(m, new(-4f, 0f, -4f));
                Silo(m, new(0f, 0f, -5f));
                Silo(m, new(4f, 0f, -4f));
                TanqueAgua(m, new(3f, 0f, 4f));
                Contenedor(m, new(-5.5f, 0f, 4.5f), 0f);
                GruaTorre(m, new(6.4f, 0f, 5.8f), h);
                break;
            case 2:
                Galpon(m, new(0f, 0f, 2f));
                TanqueAgua(m, new(-5.5f, 0f, -5f));
                Camion(m, new(Perfil == P_INDUSTRIAL ? 0.6f : 5f, 0f, -5f), 90f);   // a chimney may stand in its corner
                PilaContenedores(m, new(-6.2f, 0f, 2.4f), 98f, unchecked(h + 1));   // along the wall of the shed
                GruaTorre(m, new(6.6f, 0f, 6.4f), unchecked(h + 2));
                break;
            default:
                Galpon(m, new(0f, 0f, -2f));
                Silo(m, new(-5.5f, 0f, 5.5f));
                Silo(m, new(-2.5f, 0f, 6.5f));
                Cajones(m, new(5.8f, 0f, 5.2f));
                PilaContenedores(m, new(5.9f, 0f, 0.2f), 90f, h);
                break;
        }
        // The few that smoke stand near the plaza: the first to be built are in a corner that the camera has its back to.
        bool centrica = MathF.Abs(centro.X) + MathF.Abs(centro.Z) <= 2f * PASO;
        if (Perfil == P_INDUSTRIAL) ChimeneaFabrica(m, new(6.2f, 0f, -6.2f), centrica && chimeneasHumo++ < CHIMENEAS_CON_HUMO);
        Farol(m, new(-8.3f, 0f, 0f), false);
        Tacho(m, new(8.3f, 0f, 2.5f));
    }

    /// <summary>A place in the block: x is drawn before z.</summary>
    static Vector3 PuntoEn(float x0, float x1, float z0, float z1)
    {
        float x = Rng.Range(x0, x1);
        return new(x, 0f, Rng.Range(z0, z1));
    }

    public static void Campo(Node parent, Vector3 centro)
    {
        var m = GrupoManzana("Campo", parent, centro);
        zonasVerdes.Add(centro);
        Cerco(m);
        DecoUrbana.Alameda(m, new(7f, 0f, -5.4f), new(7f, 0f, 5.4f), 4);
        Vector3 arbol = PuntoEn(-6f, 3f, -6f, 6f), otroArbol = PuntoEn(-6f, 3f, -6f, 6f);
        if (Perfil == P_RURAL && Rng.Unit() < 0.34f)
        {
            Granero(m, new(-3.4f, 0f, -4.4f), Rng.Unit() < 0.5f ? 180f : 0f, Calc.Round(centro.X * 3f + centro.Z * 7f));
            arbol = FueraDelGranero(arbol);
            otroArbol = FueraDelGranero(otroArbol);
        }
        DecoUrbana.ArbolVariado(m, arbol, 1);
        DecoUrbana.ArbolVariado(m, otroArbol, 4);
        for (int i = Campania.Actual.masCampo ? 2 : 3; i > 0; i--) Vaca(m, PuntoEn(-5f, 5f, -5f, 5f));

        bool conGrupo = Perfil switch { P_RURAL => true, P_CLASICO or P_LOMA => Rng.Unit() < 0.4f, _ => false };
        if (!conGrupo) return;
        Vector3 lugar = PuntoEn(-4f, 2f, -4f, 4f);
        GrupoAnimales(m, lugar, Rng.Unit() < 0.5f, Perfil == P_RURAL ? 3 : 2);

        // The same place on the other half of the field.
        static Vector3 FueraDelGranero(Vector3 p) => p.X < 1.5f && p.Z < 0.8f ? p with { Z = MathF.Max(-p.Z, 1.5f) } : p;
    }

    public static void Chacra(Node parent, Vector3 centro, int semilla)
    {
        var m = GrupoManzana("Chacra", parent, centro);
        zonasVerdes.Add(centro);
        int s = Calc.Abs(semilla);
        Sembrar(m, (Cultivo)(s / 3 % 4), s);
        Cerco(m);
        Tranquera(m, new(0f, 0f, 7.5f), 0f);
        switch (s % 4)
        {
            case 0: Molino(m, new(-5.5f, 0f, -5.5f)); break;
            case 1: Silo(m, new(-5.5f, 0f, -5.5f)); break;
            case 2: Granero(m, new(-4.2f, 0f, -4.6f), 180f, semilla); break;
            default: Casa(m, new(-4.5f, 0f, -4.5f), 180f, semilla); break;
        }
        if ((s & 1) == 0) Tractor(m, new(4.6f, 0f, -5.2f), s % 4 * 24f, semilla);
        DecoUrbana.Alameda(m, new(6.6f, 0f, -4.4f), new(6.6f, 0f, 4.4f), 3);
        for (int i = s % 2 + 2; i > 0; i--) Vaca(m, PuntoEn(-5f, 5f, -4f, 4f));
        if (s % 3 == 0) GrupoAnimales(m, new(Rng.Range(-2f, 4f), 0f, 4.5f), false, 2);
    }

    /// <summary>Crop, furrows and bales of a farm, in a plot that lies along one axis or the other.</summary>
    static void Sembrar(Node m, Cultivo cultivo, int s)
    {
        var parcela = Fabrica.Vacio("Parcela", m, Vector3.Zero);
        if ((s & 1) != 0) parcela.LocalEuler = new(0f, 90f, 0f);
        bool trigo = cultivo == Cultivo.Trigo;
        Material suelo = trigo ? Fabrica.LitSuelo("trigo", new(1f, 0.97f, 0.88f), 14f, 14f) : Fabrica.LitSuelo("siembra", new(0.96f, 1f, 0.92f), 14f, 14f);
        Losa(parcela, "Cultivo", suelo, new(0f, 0.05f, 0f), new(14f, 0.1f, 14f));

        if (cultivo == Cultivo.Maiz) PiezaBloques("Maizal", parcela, Vector3.Zero, Vector3.Zero, MallaMaiz(s % 3), Fabrica.MatAtlas(), false);
        else if (cultivo == Cultivo.Girasol) PiezaBloques("Girasolar", parcela, Vector3.Zero, Vector3.Zero, MallaGirasol(s % 3), Fabrica.MatAtlas(), false);
        else
        {
            Material lomo = Fabrica.Lit(trigo ? new(0.86f, 0.74f, 0.4f) : new(0.55f, 0.7f, 0.38f));
            for (int i = 0; i < 9; i++) Losa(parcela, "Lomo", lomo, new(0f, 0.13f, 1.6f * i - 6.4f), new(13.4f, 0.1f, 0.46f));
        }

        if (trigo)
        {
            Material paja = Fabrica.LitIA("madera", new(0.95f, 0.84f, 0.52f), 1f, 1f);
            foreach (float x in (ReadOnlySpan<float>)[-4.5f, -1.3f])
                Fabrica.Prisma("Fardo", parcela, paja, 10, true, new(x, 0.55f, 5.4f), new(0f, 0f, 90f), new(1.1f, 0.55f, 1.1f));
        }
        if (cultivo is Cultivo.Trigo or Cultivo.Maiz)
        {
            int v = s % 3;
            PiezaBloques("PilaFardos", parcela, new(4.6f, 0f, 5.2f), new(0f, s % 4 * 22f, 0f), MallaBloques("pilafardos_v1_" + v, b => PilaFardos(b, v)), Fabrica.MatAtlas(), true);
        }
    }

    /// <summary>Three layers of bales, each one bale shorter than the layer below.</summary>
    static void PilaFardos(Bloques b, int variante)
    {
        Color paja = new(0.9f, 0.78f, 0.44f), atadura = new(0.78f, 0.64f, 0.32f);
        for (int i = 0; i < 3; i++)
            for (int j = 0; j < 3 - i; j++)
            {
                float corrida = i == 2 ? 0f : 0.06f * i;
                var p = new Vector3(corrida + (j - (2 - i) / 2f) * 1.18f, 0.38f + 0.76f * i, 0f);
                var giro = new Vector3(0f, ((variante + 3 * i + j) % 5 - 2) * 3.5f, 0f);
                b.Tile(Celda.Persiana);   // its fine rows pass for straw
                b.Caja(p, giro, new Vector3(1.1f, 0.75f, 0.85f), paja);
                b.TileOff();
                b.Caja(p, giro, new Vector3(1.12f, 0.1f, 0.87f), atadura);
            }
    }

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
        foreach (var (dx, dz) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            var d = new Vector3(dx, 0f, dz);
            // The shore is not square: dock and boats need real water where they will be.
            if (EsAguaCelda(gx + dx, gz + dz) && HayAgua(centro + 22f * d) && HayAgua(centro + 26f * d)) return d;
        }
        muelle = false;
        if (EsAguaCelda(gx + 1, gz + 1) || EsAguaCelda(gx + 1, gz - 1)) return Vector3.UnitX;
        if (EsAguaCelda(gx - 1, gz + 1) || EsAguaCelda(gx - 1, gz - 1)) return -Vector3.UnitX;
        return Vector3.UnitZ;

        static bool HayAgua(Vector3 p) => EsAguaEnMundo(p.X, p.Z);
    }

    public static void Costanera(Node parent, Vector3 centro, int gx, int gz)
    {
        var m = GrupoManzana("Costanera", parent, centro);
        zonasVerdes.Add(centro);
        Vector3 d = HaciaElAgua(centro, gx, gz, out bool muelle), p = new(-d.Z, 0f, d.X);
        float yaw = MathF.Atan2(d.X, d.Z) * Calc.DEG;
        int S = gz + 5 * gx;

        Casa(m, -4.8f * d + 4.8f * p, yaw, S);
        Casa(m, -4.8f * d - 4.8f * p, yaw, S + 2);
        if (muelle)
        {
            Muelle(m, 22f * d, MathF.Abs(d.X) > 0.5f);
            foreach (Vector3 lugar in (ReadOnlySpan<Vector3>)[22f * d + 3.2f * p, 20.5f * d - 3.2f * p])
                if (!AguaOcupada(m.PointToWorld(lugar), 2.8f)) Bote(m, lugar, yaw + 90f);
        }
        else
        {
            DecoUrbana.Cantero(m, 6.4f * d - 5f * p, yaw + 90f, S + 5);
            DecoUrbana.ArbolVariado(m, 7.4f * d, S + 7);
        }
        DecoUrbana.ArbolVariado(m, 2f * d + 6.6f * p, S);
        DecoUrbana.ArbolVariado(m, 2f * d - 6.6f * p, S + 3);
        Banco(m, 4.2f * d + 2.2f * p, yaw);
        Banco(m, 4.2f * d - 2.2f * p, yaw);
        DecoUrbana.Luminaria(m, 4.2f * d);
        DecoUrbana.Cantero(m, 6.4f * d + 5f * p, yaw + 90f, S);
        Tacho(m, 4.2f * d - 5.5f * p);
        Persona(m, 5.5f * d + p, SIN_CAMISETA);
    }

    public static void Playon(Node parent, Vector3 centro, int semilla)
    {
        var m = GrupoManzana("Playon", parent, centro);
        Losa(m, "Losa", Fabrica.LitSuelo("asfalto", new(0.62f, 0.61f, 0.63f), 15f, 15f), new(0f, 0.05f, 0f), new(15f, 0.1f, 15f));
        for (int i = 0, n = Calc.Abs(semilla) % 2 + 2; i < n; i++) Camion(m, new(4.5f * i - 4.5f, 0f, -3f), 0f);
        PilaContenedores(m, new(-3.6f, 0f, 5.5f), 0f, semilla);
        Cajones(m, new(5.5f, 0f, 5.5f));
        Valla(m, new(6.6f, 0f, 0f), 90f);
        Farol(m, new(6.8f, 0f, -6.8f), false);
        Tacho(m, new(-6.8f, 0f, 0f));
    }
}
