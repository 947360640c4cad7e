namespace Kuvra;

/// <summary>
/// Ways through the town for those who drive: a coarse grid of what stands there, and a search over it. Shared by all
/// trucks; its arrays are used again by every search.
/// </summary>
public static class RutaPueblo
{
    const float CELDA = 3f, MARGEN = 24f;            // metres: side of a cell; beyond the town, both sides together
    const float HOLGURA = 1.4f;                      // metres that a truck keeps from a wall
    const float VIGENCIA = 1.5f;                     // seconds between two looks at the town
    const int RECTO = 10, DIAGONAL = 14;             // cost of a step
    const int EXPANSIONES = 2600, ANILLOS = 6;

    static readonly int[] DX = [1, -1, 0, 0, 1, 1, -1, -1], DZ = [0, 0, 1, -1, 1, -1, 1, -1];   // straight ones first

    static int n;                                    // cells a side
    static float origen, tGrilla = -99f;
    static bool[] ocupada = [], cerrado = [];        // by x + z n
    static int[] costoG = [], costoF = [], padre = [], heap = [];
    static int heapN;

    static int Celda(float v) => Calc.Floor((origen + v) / CELDA);
    static float Mundo(int i) => CELDA * i - origen + CELDA / 2f;
    static bool Dentro(int x, int z) => x >= 0 && z >= 0 && x < n && z < n;

    static void AsegurarGrilla()
    {
        int lado = Calc.Ceil((2f * GeneradorPueblo.MITAD + MARGEN) / CELDA);
        if (lado != n)
        {
            n = lado;
            int celdas = n * n;
            (ocupada, cerrado) = (new bool[celdas], new bool[celdas]);
            (costoG, costoF, padre, heap) = (new int[celdas], new int[celdas], new int[celdas], new int[celdas]);
            tGrilla = -99f;
        }
        if (Clock.Now - tGrilla < VIGENCIA) return;

        tGrilla = Clock.Now;
        origen = n * CELDA / 2f;
        Array.Clear(ocupada);
        List<RectSuelo> bloqueos = GeneradorPueblo.BloqueosPeaton;
        for (int k = 0; k < bloqueos.Count; k++)
        {
            RectSuelo r = bloqueos[k];
            int x0 = Math.Max(0, Celda(r.XMin - HOLGURA)), x1 = Math.Min(n - 1, Celda(r.XMax + HOLGURA));
            int z0 = Math.Max(0, Celda(r.ZMin - HOLGURA)), z1 = Math.Min(n - 1, Celda(r.ZMax + HOLGURA));
            for (int z = z0; z <= z1; z++)
                for (int x = x0; x <= x1; x++) ocupada[x + z * n] = true;
        }
    }

    /// <summary>Nothing stands between the two points.</summary>
    public static bool Despejado(Vector3 a, Vector3 b)
    {
        AsegurarGrilla();
        int k = Calc.Ceil(Calc.FlatDistance(a, b) / (CELDA / 2f));
        for (int i = 0; i <= k && k > 0; i++)
        {
            Vector3 p = a + (b - a) * ((float)i / k);
            int x = Celda(p.X), z = Celda(p.Z);
            if (Dentro(x, z) && ocupada[x + z * n]) return false;
        }
        return true;
    }

    /// <summary>Fills <paramref name="salida"/> with the points to drive to, the goal last. False: there is no way, or none is needed.</summary>
    public static bool Camino(Vector3 desde, Vector3 hasta, List<Vector3> salida)
    {
        AsegurarGrilla();
        salida.Clear();
        int s = CeldaLibre(Celda(desde.X), Celda(desde.Z)), g = CeldaLibre(Celda(hasta.X), Celda(hasta.Z));
        if (s == g || !Buscar(s, g)) return false;

        for (int c = g; c >= 0 && c != s; c = padre[c]) salida.Add(new(Mundo(c % n), 0f, Mundo(c / n)));
        salida.Reverse();
        if (salida.Count >= 3) Alisar(desde, salida);
        return salida.Count > 0;
    }

    /// <summary>The cell itself, or a free one near it; a goal is often somewhere inside a house.</summary>
    static int CeldaLibre(int cx, int cz)
    {
        cx = Calc.Clamp(cx, 0, n - 1);
        cz = Calc.Clamp(cz, 0, n - 1);
        int misma = cx + cz * n;
        if (!ocupada[misma]) return misma;
        for (int r = 1; r <= ANILLOS; r++)
            for (int i = -r; i <= r; i++)
                for (int j = -r; j <= r; j++)
                {
                    if (Math.Max(Math.Abs(i), Math.Abs(j)) != r) continue;
                    int x = cx + i, z = cz + j;
                    if (Dentro(x, z) && !ocupada[x + z * n]) return x + z * n;
                }
        return misma;
    }

    static bool Buscar(int s, int g)
    {
        Array.Clear(cerrado);
        Array.Fill(costoG, int.MaxValue);
        heapN = 0;
        costoG[s] = costoF[s] = 0;
        padre[s] = -1;
        HeapPush(s);

        int gx = g % n, gz = g / n;
        for (int hechas = 0; heapN > 0 && hechas < EXPANSIONES;)
        {
            int c = HeapPop();
            if (cerrado[c]) continue;
            cerrado[c] = true;
            if (c == g) return true;

            int cx = c % n, cz = c / n;
            for (int k = 0; k < DX.Length; k++)
            {
                int x = cx + DX[k], z = cz + DZ[k], vecina = x + z * n;
                if (!Dentro(x, z) || ocupada[vecina] || cerrado[vecina]) continue;
                bool diagonal = k >= 4;
                if (diagonal && (ocupada[x + cz * n] || ocupada[cx + z * n])) continue;   // no cutting of corners
                int costo = costoG[c] + (diagonal ? DIAGONAL : RECTO);
                if (costo >= costoG[vecina]) continue;
                costoG[vecina] = costo;
                costoF[vecina] = costo + RECTO * (Math.Abs(x - gx) + Math.Abs(z - gz));
                padre[vecina] = c;
                HeapPush(vecina);
            }
            hechas++;
        }
        return false;
    }

    /// <summary>Keeps only the points at which a truck has to turn.</summary>
    static void Alisar(Vector3 ancla, List<Vector3> ruta)
    {
        int quedan = 0;
        for (int i = 0; i < ruta.Count; i++)
        {
            if (i < ruta.Count - 1 && Despejado(ancla, ruta[i + 1])) continue;
            ancla = ruta[quedan++] = ruta[i];
        }
        ruta.RemoveRange(quedan, ruta.Count - quedan);
    }

    // ── a heap by costoF, smallest first ────────────────────────────────────
    static void HeapPush(int nodo)
    {
        // A cell comes in again whenever a shorter way to it is found.
        if (heapN == heap.Length) Array.Resize(ref heap, heapN * 2);
        int i = heapN++;
        heap[i] = nodo;
        while (i > 0 && costoF[heap[i]] < costoF[heap[(i - 1) / 2]])
        {
            int arriba = (i - 1) / 2;
            (heap[i], heap[arriba]) = (heap[arriba], heap[i]);
            i = arriba;
        }
    }

    static int HeapPop()
    {
        int raiz = heap[0];
        heap[0] = heap[--heapN];
        for (int i = 0; ;)
        {
            int menor = i, izq = 2 * i + 1, der = izq + 1;
            if (izq < heapN && costoF[heap[izq]] < costoF[heap[menor]]) menor = izq;
            if (der < heapN && costoF[heap[der]] < costoF[heap[menor]]) menor = der;
            if (menor == i) return raiz;
            (heap[i], heap[menor]) = (heap[menor], heap[i]);
            i = menor;
        }
    }
}
