namespace Kuvra;

// Where is water? Asked by everybody who walks, so the answers cost next to nothing and allocate nothing.
public static partial class GeneradorPueblo
{
    const float MEDIO_ESTANQUE = 7.4f;   // half the side of a pond, metres

    /// <summary>Cells of 2 m that are lake; none in a town without one, and then the other three mean nothing.</summary>
    public static bool[,]? mascaraAgua;
    public static Vector3 origenAgua;
    public static int mascaraNx, mascaraNz;

    public static void LimpiarMascaraAgua() => mascaraAgua = null;

    /// <summary>The one answer for the whole game. In a lake town the mask alone decides.</summary>
    public static bool EsAguaEnMundo(float x, float z)
    {
        if (mascaraAgua != null) return EnMascara(x, z, out int ix, out int iz) && mascaraAgua[ix, iz];
        for (int i = 0; i < celdasAgua.Count; i++)
        {
            float cx = PASO * celdasAgua[i].gx, cz = PASO * celdasAgua[i].gz;
            if (cx - MEDIO_ESTANQUE <= x && x <= cx + MEDIO_ESTANQUE && cz - MEDIO_ESTANQUE <= z && z <= cz + MEDIO_ESTANQUE) return true;
        }
        return false;
    }

    static bool EnMascara(float x, float z, out int ix, out int iz)
    {
        ix = Calc.Floor((x - origenAgua.X) / CELDA_LAGO);
        iz = Calc.Floor((z - origenAgua.Z) / CELDA_LAGO);
        return ix >= 0 && iz >= 0 && ix < mascaraNx && iz < mascaraNz;
    }

    public static bool EsAguaCelda(int gx, int gz)
    {
        for (int i = 0; i < celdasAgua.Count; i++)
            if (celdasAgua[i] == (gx, gz)) return true;
        return false;
    }

    /// <summary>Open water, deep enough for a hull: lake, ponds, and the river around the town.</summary>
    public static bool EsAguaTotal(float x, float z)
    {
        bool sabeLaMascara = mascaraAgua != null && EnMascara(x, z, out _, out _);
        if (sabeLaMascara && EsAguaEnMundo(x, z)) return true;

        int gx = Calc.Round(x / PASO), gz = Calc.Round(z / PASO);
        if (!sabeLaMascara && EsAguaCelda(gx, gz) && MathF.Abs(x - PASO * gx) <= 7.1f && MathF.Abs(z - PASO * gz) <= 7.1f) return true;

        float m = MathF.Max(MathF.Abs(x), MathF.Abs(z));
        return KuvraLowPoly.Activo && m > MITAD + 11.4f && m < MITAD + 18.5f;
    }

    public static bool CascoEnAgua(Vector3 p, float rotY, float largo, float manga)
    {
        Quaternion q = Turn.Yaw(rotY);
        Vector3 borda = q.Apply(new(manga / 2f, 0f, 0f)), proa = q.Apply(new(0f, 0f, largo / 2f));
        return Flota(p) && Flota(p + borda + proa) && Flota(p - borda + proa) && Flota(p + borda - proa) && Flota(p - borda - proa)
            && Flota(p + proa / 2f) && Flota(p - proa / 2f);

        static bool Flota(Vector3 punto) => EsAguaTotal(punto.X, punto.Z);
    }

    public static bool CercaDeMuelle(Vector3 p, float r)
    {
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.Alive() && s.tipo == "Muelle" && Vector3.DistanceSquared(s.Node.Position, p) < r * r) return true;
        }
        return false;
    }

    public static bool AguaOcupada(Vector3 mundo, float dist)
    {
        for (int i = 0; i < ocupadosAgua.Count; i++)
            if (Vector3.DistanceSquared(ocupadosAgua[i], mundo) < dist * dist) return true;
        return false;
    }

    public static void QuitarOcupado(Vector3 p)
    {
        for (int i = ocupadosAgua.Count - 1; i >= 0; i--)
        {
            if (Vector3.DistanceSquared(ocupadosAgua[i], p) >= 0.25f) continue;
            ocupadosAgua.RemoveAt(i);
            return;
        }
    }

    /// <summary>A free place and heading for a hull of that size, away from docks and from other boats.</summary>
    public static bool BuscarAguaLibre(float largo, float manga, float separacion, LocalRandom rnd, out Vector3 pos, out float rot)
    {
        const int INTENTOS = 240;
        pos = default;
        rot = 0f;
        var centros = new List<Vector3>();
        for (int ix = 0; mascaraAgua != null && ix < mascaraNx; ix++)
            for (int iz = 0; iz < mascaraNz; iz++)
                if (mascaraAgua[ix, iz])
                    centros.Add(new(origenAgua.X + CELDA_LAGO * ix + 1f, origenAgua.Y, origenAgua.Z + CELDA_LAGO * iz + 1f));
        foreach (var (gx, gz) in celdasAgua) centros.Add(new(PASO * gx, 0f, PASO * gz));
        if (centros.Count == 0) return false;

        for (int i = 0; i < INTENTOS; i++)
        {
            Vector3 p = centros[rnd.Next(centros.Count)];
            p.X += 4f * (float)rnd.NextDouble() - 2f;
            p.Z += 4f * (float)rnd.NextDouble() - 2f;
            if (MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z)) > MITAD + 8f) continue;
            float rumbo = 360f * (float)rnd.NextDouble();
            if (AguaOcupada(p, separacion) || !CascoEnAgua(p, rumbo, largo + 1f, manga + 1f) || CercaDeMuelle(p, largo / 2f + 8f)) continue;
            pos = p;
            rot = rumbo;
            return true;
        }
        return false;
    }
}
