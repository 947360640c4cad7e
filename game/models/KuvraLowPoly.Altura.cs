namespace Kuvra;

// How high the landscape stands somewhere, for whatever is put on it.
public static partial class KuvraLowPoly
{
    /// <summary>Which triangles of a terrain lie under a spot. Thousands of questions come during a build.</summary>
    public sealed class IndiceTerreno
    {
        public int[] tris = [];
        public float minX, minZ, paso;
        public int nx, nz;
        public int[]?[] celdas = [];
    }

    public static IndiceTerreno? indiceTerreno;

    /// <summary>Height of a terrain mesh at (x, z); 0 beside it.</summary>
    public static float HeightOnLandscape(Vector3[] v, int[] t, float x, float z)
    {
        IndiceTerreno idx = Indice(v, t);
        int cx = Calc.Floor((x - idx.minX) / idx.paso), cz = Calc.Floor((z - idx.minZ) / idx.paso);
        if (cx < 0 || cz < 0 || cx >= idx.nx || cz >= idx.nz || idx.celdas[cx + cz * idx.nx] is not { } celda) return 0f;

        foreach (int j in celda)
        {
            Vector3 a = v[t[j]], b = v[t[j + 1]], c = v[t[j + 2]];
            float det = (a.X - c.X) * (b.Z - c.Z) + (c.X - b.X) * (a.Z - c.Z);
            if (MathF.Abs(det) < 1e-5f) continue;
            float wa = ((x - c.X) * (b.Z - c.Z) + (c.X - b.X) * (z - c.Z)) / det;
            float wb = ((x - c.X) * (c.Z - a.Z) + (a.X - c.X) * (z - c.Z)) / det;
            if (wa >= -1e-4f && wb >= -1e-4f && wa + wb <= 1.0001f) return wa * a.Y + wb * b.Y + (1f - wa - wb) * c.Y;
        }
        return 0f;
    }

    /// <summary>The index of a terrain, kept until another triangle array is asked about.</summary>
    public static IndiceTerreno Indice(Vector3[] v, int[] t)
    {
        const int CELDAS = 64;
        if (indiceTerreno != null && ReferenceEquals(indiceTerreno.tris, t)) return indiceTerreno;

        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 p in v)
        {
            min = Vector3.Min(min, p);
            max = Vector3.Max(max, p);
        }
        float paso = MathF.Max((max.X - min.X) / CELDAS, (max.Z - min.Z) / CELDAS) + 0.001f;

        var listas = new List<int>?[CELDAS * CELDAS];
        for (int j = 0; j + 2 < t.Length; j += 3)
        {
            Vector3 a = v[t[j]], b = v[t[j + 1]], c = v[t[j + 2]];
            Vector3 desde = (Vector3.Min(a, Vector3.Min(b, c)) - min) / paso, hasta = (Vector3.Max(a, Vector3.Max(b, c)) - min) / paso;
            for (int cz = Celda(desde.Z); cz <= Celda(hasta.Z); cz++)
                for (int cx = Celda(desde.X); cx <= Celda(hasta.X); cx++)
                    (listas[cx + cz * CELDAS] ??= new(8)).Add(j);
        }
        return indiceTerreno = new()
        {
            tris = t, minX = min.X, minZ = min.Z, paso = paso, nx = CELDAS, nz = CELDAS,
            celdas = Array.ConvertAll(listas, l => l?.ToArray()),
        };

        static int Celda(float x) => Calc.Clamp(Calc.Floor(x), 0, CELDAS - 1);
    }

    /// <summary>Where something of this size can stand on a slope: its lowest footing, NaN on broken ground.</summary>
    public static float ApoyoEnLadera(Vector3[] v, int[] t, float x, float z, float esc)
    {
        float d = 0.75f * esc;
        float bajo = HeightOnLandscape(v, t, x, z), alto = bajo;
        Medir(x + d, z);
        Medir(x - d, z);
        Medir(x, z + d);
        Medir(x, z - d);
        return alto - bajo > 1.4f * esc ? float.NaN : bajo;

        void Medir(float px, float pz)
        {
            float y = HeightOnLandscape(v, t, px, pz);
            bajo = MathF.Min(bajo, y);
            alto = MathF.Max(alto, y);
        }
    }
}
