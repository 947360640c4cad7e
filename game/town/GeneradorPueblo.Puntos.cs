namespace Kuvra;

// Places drawn from the shared random stream. The order of the draws is part of the town: x always comes before z.
public static partial class GeneradorPueblo
{
    /// <summary>Anywhere on the ground between these bounds.</summary>
    static Vector3 PuntoEn(float x0, float x1, float z0, float z1)
    {
        float x = Rng.Range(x0, x1);
        return new(x, 0f, Rng.Range(z0, z1));
    }

    /// <summary>A place on some sidewalk, dry if twelve tries find one.</summary>
    public static Vector3 PosicionLibre()
    {
        const int INTENTOS = 12;
        Vector3 p = default;
        for (int i = 0; i < INTENTOS; i++)
        {
            float c = CallesCoords[Rng.Range(0, CallesCoords.Count)], t = Rng.Range(6f - MITAD, MITAD - 6f);
            bool enX = Rng.Unit() > 0.5f;
            c += Rng.Unit() > 0.5f ? 4.7f : -4.7f;
            p = enX ? new(t, 0f, c) : new(c, 0f, t);
            if (!EsAguaEnMundo(p.X, p.Z)) break;
        }
        return p;
    }

    /// <summary>On a sidewalk of the single street.</summary>
    public static Vector3 PuntoVereda1()
    {
        float x = Rng.Range(6f - MITAD, MITAD - 6f);
        return new(x, 0f, Rng.Unit() > 0.5f ? 6.1f : -6.1f);
    }

    /// <summary>Behind the houses of the single street.</summary>
    public static Vector3 PuntoFondo1()
    {
        float x = Rng.Range(8f - MITAD, MITAD - 8f);
        return new(x, 0f, Rng.Unit() > 0.5f ? 10.5f : -10.5f);
    }

    public static Vector3 PuntoVerde(bool soloSuelo, float margen)
    {
        if (zonasVerdes.Count == 0) return PuntoManzana();
        Vector3 zona = zonasVerdes[Rng.Range(0, zonasVerdes.Count)];
        for (int i = 0; soloSuelo && zona.Y > 0.01f; i++)
        {
            if (i == 8) return PuntoManzana();
            zona = zonasVerdes[Rng.Range(0, zonasVerdes.Count)];
        }
        float m = MathF.Max(1f, 7f - margen), x = Rng.Range(-m, m);
        return zona + new Vector3(x, 0f, Rng.Range(-m, m));
    }

    /// <summary>Between the plots of some block.</summary>
    public static Vector3 PuntoManzana()
    {
        int r = radioActual;
        for (int i = 0; r > 0 && i < 16; i++)
        {
            int gx = Rng.Range(-r, r + 1), gz = Rng.Range(-r, r + 1);
            if ((gx, gz) == (0, 0) || EsAguaCelda(gx, gz)) continue;
            Vector2 hueco = HUECOS_MANZANA[Rng.Range(0, 4)];
            float x = Rng.Range(-1.2f, 1.2f);
            return new(PASO * gx + hueco.X + x, 0f, PASO * gz + hueco.Y + Rng.Range(-0.8f, 0.8f));
        }
        return PosicionLibre();
    }

    public static Vector3 PuntoCuotaGrande(bool soloSuelo, float margen) => radioActual != 0 ? PuntoVerde(soloSuelo, margen) : PuntoFondo1();

    public static Vector3 PuntoCuotaChico() => radioActual != 0 ? PuntoVerde(soloSuelo: true, 2.5f) : PuntoVereda1();

    public static Vector3 PuntoAgua(int i)
    {
        if (celdasAgua.Count == 0) return PuntoCuotaGrande(soloSuelo: false, 3f);
        var (gx, gz) = celdasAgua[i % celdasAgua.Count];
        float x = Rng.Range(-5f, 5f);
        return new(PASO * gx + x, 0f, PASO * gz + Rng.Range(-5f, 5f));
    }
}
