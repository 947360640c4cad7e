namespace Kuvra;

// The lake of a coast town with beach, promenade, reeds and docks. Everything follows from the seed, nothing is drawn.
public static partial class GeneradorPueblo
{
    const float CELDA_LAGO = 2f;          // metres
    const float MAS_ALLA = 26f;           // so far the lake runs on into the river around the town

    /// <summary>The lake as it was laid out before the blocks: its grid and the middle of its shape.</summary>
    sealed record FormaLago(int Nx, int Nz, Vector3 Origen, Vector3 Centro, bool[,] Agua, bool[,] Arena, bool[,] Costanera)
    {
        public Vector3 CentroDe(int i, int j) => Origen + new Vector3(CELDA_LAGO * i + 1f, 0f, CELDA_LAGO * j + 1f);
        public bool Hay(bool[,] mapa, int i, int j) => i >= 0 && j >= 0 && i < Nx && j < Nz && mapa[i, j];
    }

    static FormaLago? lago;

    /// <summary>On the beach or on the promenade behind it.</summary>
    static bool EnOrilla(float x, float z) => lago is { } l && EnMascara(x, z, out int i, out int j) && (l.Arena[i, j] || l.Costanera[i, j]);

    /// <summary>Draws the shore on the grid and publishes the water mask.</summary>
    static void TrazarLago()
    {
        int r = radioActual, sem = semPueblo;
        int minX = celdasAgua.Min(c => c.gx), maxX = celdasAgua.Max(c => c.gx), minZ = celdasAgua.Min(c => c.gz), maxZ = celdasAgua.Max(c => c.gz);
        float x0 = minX > -r ? PASO * minX - 9f : -MITAD - MAS_ALLA, x1 = maxX < r ? PASO * maxX + 9f : MITAD + MAS_ALLA;
        float z0 = minZ > -r ? PASO * minZ - 9f : -MITAD - MAS_ALLA, z1 = maxZ < r ? PASO * maxZ + 9f : MITAD + MAS_ALLA;
        float hx = (x1 - x0) / 2f, hz = (z1 - z0) / 2f, ph = 0.618f * sem;
        int nx = Math.Max(4, Calc.Ceil(hx)), nz = Math.Max(4, Calc.Ceil(hz));

        // An ellipse that leans towards the edge of the town, with a wavy shore
        float cx = 0.1f * hx * Calc.Sin(1.7f * ph) + Lado(minX, maxX) * 0.3f * hx, cz = 0.1f * hz * Calc.Cos(2.3f * ph) + Lado(minZ, maxZ) * 0.3f * hz;
        float ax = (AlBorde(minX, maxX) ? 1.6f : 1.25f) * MathF.Max(hx - 10f, 4f), az = (AlBorde(minZ, maxZ) ? 1.6f : 1.25f) * MathF.Max(hz - 10f, 4f);
        float k1 = 1.6f + 0.7f * (sem % 3), k2 = 3.1f + 0.4f * (sem % 5), k3 = 5.3f + 0.3f * (sem % 7);
        var origen = new Vector3(x0, 0f, z0);
        var agua = new bool[nx, nz];
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                float dx = 2f * i + 1f - hx - cx, dz = 2f * j + 1f - hz - cz, a = MathF.Atan2(dz, dx);
                float G = 1f + 0.13f * Calc.Sin(ph + k1 * a) + 0.07f * Calc.Sin(k2 * a - 1.3f * ph) + 0.04f * Calc.Sin(0.7f * ph + k3 * a);
                if (dx * dx / (ax * ax * G * G) + dz * dz / (az * az * G * G) > 1f) continue;
                float x = x0 + 2f * i + 1f, z = z0 + 2f * j + 1f;
                bool afuera = MathF.Abs(x) > MITAD - 2f || MathF.Abs(z) > MITAD - 2f;
                agua[i, j] = afuera || EsAguaCelda(Calc.Round(x / PASO), Calc.Round(z / PASO));   // never floods another block
            }

        bool[,] orilla = Dilatar(Dilatar(agua, nx, nz), nx, nz), paseo = Dilatar(Dilatar(orilla, nx, nz), nx, nz);
        var arena = new bool[nx, nz];
        var costanera = new bool[nx, nz];
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                if (MathF.Abs(x0 + 2f * i + 1f) >= MITAD - 1f || MathF.Abs(z0 + 2f * j + 1f) >= MITAD - 1f) continue;
                arena[i, j] = orilla[i, j] && !agua[i, j];
                costanera[i, j] = paseo[i, j] && !orilla[i, j];
            }

        (mascaraAgua, origenAgua, mascaraNx, mascaraNz) = (agua, origen, nx, nz);
        lago = new(nx, nz, origen, new(x0 + hx + cx, 0f, z0 + hz + cz), agua, arena, costanera);

        float Lado(int min, int max) => max >= r ? 1f : min <= -r ? -1f : 0f;
        bool AlBorde(int min, int max) => min <= -r || max >= r;
    }

    public static bool ConstruirLago(Node mundo, Material matAgua)
    {
        if (celdasAgua.Count == 0 || lago is not { } l) return false;
        var raiz = Fabrica.Vacio("Lago", mundo, Vector3.Zero);
        // All of it lies above streets, sidewalks and the feet of the viaduct, which reach a little under the shore.
        PiezaTiles("Costanera", raiz, MallaTiles(l.Costanera, l.Nx, l.Nz, l.Origen, CELDA_LAGO, 0.085f, 3f), Fabrica.LitIA("vereda", new(0.86f, 0.84f, 0.8f), 1f, 1f));
        PiezaTiles("Arena", raiz, MallaTiles(l.Arena, l.Nx, l.Nz, l.Origen, CELDA_LAGO, 0.08f, 6f), Fabrica.LitIA("tierra", new(1f, 0.95f, 0.78f), 1f, 1f));
        PiezaTiles("FondoLago", raiz, MallaTiles(l.Agua, l.Nx, l.Nz, l.Origen, CELDA_LAGO, 0.058f, 6f), matAguaFondo!);
        PiezaTiles("Espejo", raiz, AguaMallas.TilesAgua(l.Agua, l.Nx, l.Nz, l.Origen, CELDA_LAGO, 0.09f, 1), matAgua);
        LabioLagoAlCanal(raiz, l.Agua, l.Nx, l.Nz, l.Origen);
        AmueblarCostanera(raiz, l);
        bool navegable = l.Nx >= 5 && l.Nz >= 5;
        if (navegable) PonerMuelles(raiz, l);
        PonerJuncos(raiz, l);
        if (navegable) PonerBotes(raiz, l);
        return true;
    }

    /// <summary>Lamps, benches and trees, on every second cell of the promenade that its number picks.</summary>
    static void AmueblarCostanera(Node raiz, FormaLago l)
    {
        int n = 0;
        for (int i = 0; i < l.Nx; i += 2)
            for (int j = 0; j < l.Nz; j += 2)
            {
                int s = Math.Abs(7 * i + 13 * j + semPueblo);
                if (!l.Costanera[i, j] || s % 5 != 0) continue;
                Vector3 p = l.CentroDe(i, j), alAgua = l.Centro - p;
                if (s % 15 == 0) DecoUrbana.Luminaria(raiz, p);
                else if (s % 10 == 0) Banco(raiz, p, MathF.Atan2(alAgua.X, alAgua.Z) * Calc.DEG + 180f);
                else if (n % 3 == 0) DecoUrbana.ArbolVariado(raiz, p, s);
                n++;
            }
    }

    static void PonerJuncos(Node raiz, FormaLago l)
    {
        for (int i = 1; i < l.Nx - 1; i += 3)
            for (int j = 1; j < l.Nz - 1; j += 3)
            {
                if (!l.Agua[i, j] || (8 + 5 * (i - 1) + 3 * (j - 1)) % 4 != 0) continue;
                if (AguaOcupada(l.CentroDe(i, j), 1.9f)) continue;   // not through a dock
                if (Array.Exists(VECINOS, d => !l.Agua[i + d.dx, j + d.dz])) Juncos(raiz, l.CentroDe(i, j));
            }
    }

    static void PonerMuelles(Node raiz, FormaLago l)
    {
        int faltan = radioActual / 2 + 2;
        for (int i = 2; i <= l.Nx - 3; i++)
            for (int j = 2; j <= l.Nz - 3; j++)
            {
                if (!l.Arena[i, j] || Math.Abs(13 * i + 7 * j + 5 * semPueblo) % 11 != 0) continue;
                int k = Array.FindIndex(VECINOS, v => l.Agua[i + v.dx, j + v.dz]);
                if (k < 0) continue;
                var (dx, dz) = VECINOS[k];
                if (!l.Hay(l.Agua, i + 2 * dx, j + 2 * dz) || !l.Hay(l.Agua, i + 3 * dx, j + 3 * dz)) continue;
                Muelle(raiz, l.CentroDe(i, j) + 3.2f * new Vector3(dx, 0f, dz), dx != 0);
                if (--faltan == 0) return;
            }
    }

    static void PonerBotes(Node raiz, FormaLago l)
    {
        int faltan = radioActual + 4;
        for (int i = 2; i <= l.Nx - 3; i++)
            for (int j = 2; j <= l.Nz - 3; j++)
            {
                if (!l.Agua[i, j] || Math.Abs(56 + 11 * (i - 2) + 17 * (j - 2) + 3 * semPueblo) % 23 != 0 || !AlAlcance(l.CentroDe(i, j))) continue;
                if (Array.Exists(VECINOS, d => !l.Agua[i + d.dx, j + d.dz]) || AguaOcupada(l.CentroDe(i, j), 2.8f)) continue;   // not through a dock
                Bote(raiz, l.CentroDe(i, j), (40 + 7 * (i - 2) + 13 * (j - 2)) % 8 * 45f);
                if (--faltan == 0) return;
            }
    }

    /// <summary>A flat mesh over the true cells of a grid.</summary>
    public static Mesh MallaTiles(bool[,] mapa, int nx, int nz, Vector3 origen, float tam, float y, float uvMetros)
    {
        var malla = new MallaEnObra();
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                if (!mapa[i, j]) continue;
                int v = malla.Siguiente;
                float x = origen.X + tam * i, z = origen.Z + tam * j;
                Punto(x, z);
                Punto(x + tam, z);
                Punto(x + tam, z + tam);
                Punto(x, z + tam);
                malla.Cuadro(v, v + 3, v + 2, v + 1);
            }
        return malla.Terminar("TilesLago").RecalculateNormals();

        void Punto(float x, float z) => malla.Vertice(new(x, y, z), new(x / uvMetros, z / uvMetros));
    }

    /// <summary>Every true cell and its four neighbours.</summary>
    public static bool[,] Dilatar(bool[,] a, int nx, int nz)
    {
        var b = new bool[nx, nz];
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
                b[i, j] = a[i, j] || i > 0 && a[i - 1, j] || i + 1 < nx && a[i + 1, j] || j > 0 && a[i, j - 1] || j + 1 < nz && a[i, j + 1];
        return b;
    }

    public static Node PiezaTiles(string nombre, Node padre, Mesh malla, Material mat)
    {
        var pieza = new Node(nombre, padre);
        pieza.Add<MeshDrawer>().With(malla, mat, ShadowMode.Off).ReceiveShadows = nombre != "FondoLago";
        return pieza;
    }

    /// <summary>Where the lake ends over the lower river it spills over a lip.</summary>
    public static void LabioLagoAlCanal(Node raiz, bool[,] agua, int nx, int nz, Vector3 origen)
    {
        var labio = Fabrica.Vacio("LabioLago", raiz, Vector3.Zero);
        Material caida = Fabrica.Transp(new(0.78f, 0.93f, 0.97f, 0.82f)), espuma = Fabrica.Transp(new(1f, 1f, 1f, 0.8f));
        int bordes = 0;
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                float x = origen.X + 2f * i + 1f, z = origen.Z + 2f * j + 1f;
                if (!agua[i, j] || MathF.Max(MathF.Abs(x), MathF.Abs(z)) < MITAD + 9.8f) continue;
                foreach (var (dx, dz) in VECINOS)
                {
                    int ni = i + dx, nj = j + dz;
                    if (ni >= 0 && nj >= 0 && ni < nx && nj < nz && agua[ni, nj]) continue;
                    bool enX = dx != 0;
                    Losa(labio, "Caida", caida, new(x + dx, -0.16f, z + dz), enX ? new(0.1f, 0.52f, 2f) : new(2f, 0.52f, 0.1f));
                    Losa(labio, "EspumaLabio", espuma, new(x + dx, 0.115f, z + dz), enX ? new(0.55f, 0.05f, 2.2f) : new(2.2f, 0.05f, 0.55f));
                    bordes++;
                }
            }
        Log.Info($"[LAGO] labio al canal: {bordes} bordes");
    }
}
