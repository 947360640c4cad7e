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
        public bool TocaTierra(int i, int j) => Array.Exists(VECINOS, d => !Hay(Agua, i + d.dx, j + d.dz));
    }

    static FormaLago? lago;

    /// <summary>On the beach or on the promenade behind it.</summary>
    static bool EnOrilla(float x, float z) => lago is { } l && EnMascara(x, z, out int i, out int j) && (l.Arena[i, j] || l.Costanera[i, j]);

    /// <summary>The lake along one axis: an ellipse that leans towards the edge of the town where it touches it.</summary>
    readonly struct EjeLago
    {
        public readonly float Desde, Radio;
        public readonly int Celdas;
        readonly float medio, corrida;   // half the grid's length, and from its middle to that of the ellipse

        /// <param name="min">The first water block.</param>
        /// <param name="max">The last one.</param>
        /// <param name="desvio">-1 to 1: moves the ellipse a little.</param>
        public EjeLago(int min, int max, float desvio)
        {
            bool tocaAntes = min <= -radioActual, tocaDespues = max >= radioActual;
            Desde = tocaAntes ? -MITAD - MAS_ALLA : PASO * min - INTERIOR / 2f;
            float hasta = tocaDespues ? MITAD + MAS_ALLA : PASO * max + INTERIOR / 2f;
            float haciaElBorde = tocaDespues ? 1f : tocaAntes ? -1f : 0f;
            medio = (hasta - Desde) / 2f;
            corrida = 0.1f * medio * desvio + haciaElBorde * 0.3f * medio;
            Radio = (tocaAntes || tocaDespues ? 1.6f : 1.25f) * MathF.Max(medio - 10f, 4f);
            Celdas = Math.Max(4, Calc.Ceil((hasta - Desde) / CELDA_LAGO));
        }

        public float Centro => Desde + medio + corrida;
        public float En(int celda) => Desde + CELDA_LAGO * celda + 1f;
        public float DesdeElCentro(int celda) => CELDA_LAGO * celda + 1f - medio - corrida;
    }

    static float FaseLago => 0.618f * semPueblo;

    /// <summary>How far out the shore lies in a direction, as a share of the plain ellipse.</summary>
    static float OndaDeOrilla(float angulo)
    {
        float k1 = 1.6f + 0.7f * (semPueblo % 3), k2 = 3.1f + 0.4f * (semPueblo % 5), k3 = 5.3f + 0.3f * (semPueblo % 7);
        return 1f
            + 0.13f * Calc.Sin(FaseLago + k1 * angulo)
            + 0.07f * Calc.Sin(k2 * angulo - 1.3f * FaseLago)
            + 0.04f * Calc.Sin(0.7f * FaseLago + k3 * angulo);
    }

    /// <summary>Draws the shore on the grid and publishes the water mask.</summary>
    static void TrazarLago()
    {
        var x = new EjeLago(celdasAgua.Min(c => c.gx), celdasAgua.Max(c => c.gx), Calc.Sin(1.7f * FaseLago));
        var z = new EjeLago(celdasAgua.Min(c => c.gz), celdasAgua.Max(c => c.gz), Calc.Cos(2.3f * FaseLago));
        int nx = x.Celdas, nz = z.Celdas;

        var agua = new bool[nx, nz];
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                float dx = x.DesdeElCentro(i), dz = z.DesdeElCentro(j), onda = OndaDeOrilla(MathF.Atan2(dz, dx));
                if (dx * dx / (x.Radio * x.Radio * onda * onda) + dz * dz / (z.Radio * z.Radio * onda * onda) > 1f) continue;
                bool afuera = MathF.Abs(x.En(i)) > MITAD - 2f || MathF.Abs(z.En(j)) > MITAD - 2f;
                agua[i, j] = afuera || EsAguaCelda(Calc.Round(x.En(i) / PASO), Calc.Round(z.En(j) / PASO));   // never floods another block
            }

        bool[,] orilla = Dilatar(Dilatar(agua, nx, nz), nx, nz), paseo = Dilatar(Dilatar(orilla, nx, nz), nx, nz);
        var arena = new bool[nx, nz];
        var costanera = new bool[nx, nz];
        for (int i = 0; i < nx; i++)
            for (int j = 0; j < nz; j++)
            {
                if (MathF.Abs(x.En(i)) >= MITAD - 1f || MathF.Abs(z.En(j)) >= MITAD - 1f) continue;
                arena[i, j] = orilla[i, j] && !agua[i, j];
                costanera[i, j] = paseo[i, j] && !orilla[i, j];
            }

        var origen = new Vector3(x.Desde, 0f, z.Desde);
        (mascaraAgua, origenAgua, mascaraNx, mascaraNz) = (agua, origen, nx, nz);
        lago = new(nx, nz, origen, new(x.Centro, 0f, z.Centro), agua, arena, costanera);
    }

    public static bool ConstruirLago(Node mundo, Material matAgua)
    {
        if (celdasAgua.Count == 0 || lago is not { } l) return false;
        var raiz = Fabrica.Vacio("Lago", mundo, Vector3.Zero);
        // All of it lies above streets, sidewalks and the feet of the viaduct, which reach a little under the shore.
        Capa("Costanera", l.Costanera, y: 0.085f, uvMetros: 3f, Fabrica.LitIA("vereda", new(0.86f, 0.84f, 0.8f), 1f, 1f));
        Capa("Arena",     l.Arena,     y: 0.080f, uvMetros: 6f, Fabrica.LitIA("tierra", new(1f, 0.95f, 0.78f), 1f, 1f));
        Capa("FondoLago", l.Agua,      y: 0.058f, uvMetros: 6f, matAguaFondo!);
        PiezaTiles("Espejo", raiz, AguaMallas.TilesAgua(l.Agua, l.Nx, l.Nz, l.Origen, CELDA_LAGO, y: 0.09f, sub: 1), matAgua);
        LabioLagoAlCanal(raiz, l.Agua, l.Nx, l.Nz, l.Origen);
        AmueblarCostanera(raiz, l);
        bool navegable = l.Nx >= 5 && l.Nz >= 5;
        if (navegable) PonerMuelles(raiz, l);
        PonerJuncos(raiz, l);
        if (navegable) PonerBotes(raiz, l);
        return true;

        void Capa(string nombre, bool[,] mapa, float y, float uvMetros, Material mat) =>
            PiezaTiles(nombre, raiz, MallaTiles(mapa, l.Nx, l.Nz, l.Origen, CELDA_LAGO, y, uvMetros), mat);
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
                if (l.TocaTierra(i, j)) Juncos(raiz, l.CentroDe(i, j));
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
                if (!l.Agua[i, j] || Math.Abs(56 + 11 * (i - 2) + 17 * (j - 2) + 3 * semPueblo) % 23 != 0) continue;
                if (!AlAlcance(l.CentroDe(i, j)) || l.TocaTierra(i, j)) continue;
                if (AguaOcupada(l.CentroDe(i, j), 2.8f)) continue;   // not through a dock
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
                b[i, j] = Hay(i, j) || Hay(i - 1, j) || Hay(i + 1, j) || Hay(i, j - 1) || Hay(i, j + 1);
        return b;

        bool Hay(int i, int j) => i >= 0 && j >= 0 && i < nx && j < nz && a[i, j];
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
                float x = origen.X + CELDA_LAGO * i + 1f, z = origen.Z + CELDA_LAGO * j + 1f;
                if (!agua[i, j] || MathF.Max(MathF.Abs(x), MathF.Abs(z)) < MITAD + 9.8f) continue;
                foreach (var (dx, dz) in VECINOS)
                {
                    int ni = i + dx, nj = j + dz;
                    if (ni >= 0 && nj >= 0 && ni < nx && nj < nz && agua[ni, nj]) continue;
                    Vector3 Tam(float grosor, float alto, float largo) => dx != 0 ? new(grosor, alto, largo) : new(largo, alto, grosor);
                    Losa(labio, "Caida", caida, new(x + dx, -0.16f, z + dz), Tam(0.1f, 0.52f, 2f));
                    Losa(labio, "EspumaLabio", espuma, new(x + dx, 0.115f, z + dz), Tam(0.55f, 0.05f, 2.2f));
                    bordes++;
                }
            }
        Log.Info($"[LAGO] labio al canal: {bordes} bordes");
    }
}
