namespace Kuvra;

/// <summary>
/// Water surfaces. Green of the vertex colour: 0 at the bank, 1 in open water. The coordinates count repeats of the
/// streaks, along the flow where there is one.
/// </summary>
public static class AguaMallas
{
    const float REP_QUIETA = 0.125f;   // repeats per metre of still water

    static Color Orilla(float w) => new(1f, Calc.Clamp01(w), 1f);

    static Vector2 UvQuieta(float x, float z) => new(x * REP_QUIETA, z * REP_QUIETA);

    /// <summary>The river around the town: four strips that meet at the corners on the diagonal.</summary>
    public static Mesh Rio(float rInt, float rExt, float y, float paso, int cortes, float metrosPorRep)
    {
        float a = (rInt + rExt) / 2f, largo = 2f * a;
        int filas = Math.Max(2, Calc.Ceil(largo / paso));
        var malla = new MallaEnObra();
        //    side  from            flows            towards the town
        Tramo(0,    new(-a, y,  a),  Vector3.UnitX,  -Vector3.UnitZ);
        Tramo(1,    new( a, y,  a), -Vector3.UnitZ,  -Vector3.UnitX);
        Tramo(2,    new( a, y, -a), -Vector3.UnitX,   Vector3.UnitZ);
        Tramo(3,    new(-a, y, -a),  Vector3.UnitZ,   Vector3.UnitX);
        return malla.Terminar("RioAgua").RecalculateNormals();

        void Tramo(int lado, Vector3 inicio, Vector3 rumbo, Vector3 lateral) =>
            Franja(malla, inicio, rumbo, lateral, largo, rExt - rInt, filas, cortes, metrosPorRep,
                corrida: lado * largo / metrosPorRep, inglete: true);
    }

    /// <summary>A straight strip of flowing water from a to b.</summary>
    public static Mesh Tira(Vector3 a, Vector3 b, Vector3 lateral, float ancho, int segLargo, int segAncho, float metrosPorRep)
    {
        var malla = new MallaEnObra();
        Franja(malla, a, (b - a).Unit(), lateral.Unit(), (b - a).Length(), ancho, Math.Max(1, segLargo), Math.Max(1, segAncho),
            metrosPorRep, corrida: 0f, inglete: false);
        return malla.Terminar("TiraAgua").RecalculateNormals();
    }

    /// <param name="corrida">Repeats of the streaks before this strip.</param>
    /// <param name="inglete">Both ends are cut at 45 degrees, the shorter side being the one that lateral points to.</param>
    static void Franja(MallaEnObra malla, Vector3 inicio, Vector3 rumbo, Vector3 lateral,
        float largo, float ancho, int filas, int cortes, float metrosPorRep, float corrida, bool inglete)
    {
        int primero = malla.Siguiente;
        for (int j = 0; j <= filas; j++)
            for (int k = 0; k <= cortes; k++)
            {
                float cruce = k / (float)cortes;   // 0 to 1 from bank to bank
                float adentro = ancho * (cruce - 0.5f), recorte = inglete ? adentro : 0f;
                float avance = recorte + (largo - 2f * recorte) * j / filas;
                malla.Vertice(inicio + rumbo * avance + lateral * adentro, new(corrida + avance / metrosPorRep, cruce),
                    color: Orilla((1f - 2f * MathF.Abs(cruce - 0.5f)) * 1.6f));
            }
        for (int j = 0; j < filas; j++)
            for (int k = 0; k < cortes; k++)
            {
                int v = primero + j * (cortes + 1) + k, delante = v + cortes + 1;
                malla.Triangulo(v, delante, v + 1);   // faces up
                malla.Triangulo(v + 1, delante, delante + 1);
            }
    }

    /// <summary>The lake over its mask, each cell in sub x sub squares.</summary>
    public static Mesh TilesAgua(bool[,] mapa, int nx, int nz, Vector3 origen, float tam, float y, int sub)
    {
        int[,] dist = DistanciasALaOrilla(mapa, nx, nz);
        var malla = new MallaEnObra();
        float lado = tam / Math.Max(1, sub);
        for (int ix = 0; ix < nx; ix++)
            for (int iz = 0; iz < nz; iz++)
            {
                if (!mapa[ix, iz]) continue;
                for (int k = 0; k < sub; k++)
                    for (int l = 0; l < sub; l++)
                    {
                        int v = malla.Siguiente;
                        Punto(ix, iz, k, l);
                        Punto(ix, iz, k + 1, l);
                        Punto(ix, iz, k + 1, l + 1);
                        Punto(ix, iz, k, l + 1);
                        malla.Cuadro(v, v + 3, v + 2, v + 1);
                    }
            }
        return malla.Terminar("LagoAgua").RecalculateNormals();

        void Punto(int ix, int iz, int k, int l)
        {
            float x = origen.X + tam * ix + lado * k, z = origen.Z + tam * iz + lado * l;
            malla.Vertice(new(x, y, z), UvQuieta(x, z), color: Orilla(OrillaEnPunto(mapa, dist, nx, nz, origen, tam, x, z)));
        }
    }

    /// <summary>Steps from each water cell to the nearest one that touches land or the end of the grid; -1 on land.</summary>
    static int[,] DistanciasALaOrilla(bool[,] mapa, int nx, int nz)
    {
        var dist = new int[nx, nz];
        var cola = new Queue<(int x, int z)>();
        bool Seca(int x, int z) => x < 0 || z < 0 || x >= nx || z >= nz || !mapa[x, z];
        for (int x = 0; x < nx; x++)
            for (int z = 0; z < nz; z++)
            {
                dist[x, z] = -1;
                if (!mapa[x, z] || !(Seca(x + 1, z) || Seca(x - 1, z) || Seca(x, z + 1) || Seca(x, z - 1))) continue;
                dist[x, z] = 0;
                cola.Enqueue((x, z));
            }
        while (cola.TryDequeue(out var celda))
            foreach (var (dx, dz) in GeneradorPueblo.VECINOS)
            {
                int x = celda.x + dx, z = celda.z + dz;
                if (Seca(x, z) || dist[x, z] >= 0) continue;
                dist[x, z] = dist[celda.x, celda.z] + 1;
                cola.Enqueue((x, z));
            }
        return dist;
    }

    /// <summary>0 along the shore, 1 from three cells into the water on. Beyond the grid counts as open water.</summary>
    public static float OrillaEnPunto(bool[,] mapa, int[,] dist, int nx, int nz, Vector3 origen, float tam, float px, float pz)
    {
        float u = (px - origen.X) / tam - 0.5f, v = (pz - origen.Z) / tam - 0.5f;
        int i0 = Calc.Floor(u), j0 = Calc.Floor(v);
        float fu = u - i0, fv = v - j0, suma = 0f, pesos = 0f;
        for (int di = 0; di < 2; di++)
            for (int dj = 0; dj < 2; dj++)
            {
                int i = i0 + di, j = j0 + dj;
                float peso = (di == 1 ? fu : 1f - fu) * (dj == 1 ? fv : 1f - fv);
                int lejos = i < 0 || j < 0 || i >= nx || j >= nz ? 3 : mapa[i, j] ? dist[i, j] : 0;
                suma += peso * Calc.Clamp01(lejos / 3f);
                pesos += peso;
            }
        return pesos > 0f ? suma / pesos : 1f;
    }

    /// <summary>The square sheet of one pond.</summary>
    public static Mesh Pano(Vector3 centro, float lado, float y, int sub)
    {
        var malla = new MallaEnObra();
        for (int i = 0; i <= sub; i++)
            for (int j = 0; j <= sub; j++)
            {
                float ti = i / (float)sub, tj = j / (float)sub;
                float x = centro.X + (ti - 0.5f) * lado, z = centro.Z + (tj - 0.5f) * lado;
                float alBorde = MathF.Min(MathF.Min(ti, 1f - ti), MathF.Min(tj, 1f - tj));
                int v = malla.Siguiente;
                malla.Vertice(new(x, y, z), UvQuieta(x, z), color: Orilla(alBorde * sub / 1.5f));
                if (i == sub || j == sub) continue;
                malla.Triangulo(v, v + 1, v + sub + 1);
                malla.Triangulo(v + 1, v + sub + 2, v + sub + 1);
            }
        return malla.Terminar("PanoAgua").RecalculateNormals();
    }

    /// <summary>Tells the water shader whether it draws a river or still water.</summary>
    public static void Configurar(Material? m, bool esRio)
    {
        if (!m.Alive()) return;
        m.SetTexture("_BaseMap", CascadaAguaViva.TexVetas());
        m.SetFloat("_UsaUV", esRio ? 1f : 0f);
        m.SetFloat("_Flujo", esRio ? 0.12f : 0.04f);
        m.SetFloat("_Vetas", esRio ? 0.35f : 0.22f);
        m.SetFloat("_Amp", esRio ? 0.06f : 0.07f);
        m.SetFloat("_Escala", esRio ? 1.1f : 0.95f);
        m.SetFloat("_Vel", esRio ? 1.3f : 0.9f);
    }
}
