namespace Kuvra;

// The world is bent corner by corner, so a large slab with eight of them would stay straight and cut through the ground.
public static partial class GeneradorPueblo
{
    const float LADO_PLANO = 10f;   // metres: the shared plane, before it is scaled

    static readonly Dictionary<int, Mesh> cacheCuboSub = [];
    static Mesh? planoSub;

    /// <summary>Large slabs get enough corners to follow the bent world.</summary>
    public static void SubdividirLosasParaCurva(Node mundo)
    {
        const float GRANDE = 12f;   // metres
        Mesh cubo = Shapes.Of(Shape.Cube), plano = Shapes.Of(Shape.Plane);
        var piezas = new List<MeshDrawer>();
        mundo.CollectTree(piezas);
        foreach (MeshDrawer d in piezas)
        {
            if (d.Mesh != cubo && d.Mesh != plano) continue;
            Vector3 escala = d.Node.WorldScale;
            float lado = MathF.Max(escala.X, escala.Z);
            if (d.Mesh == plano && lado * LADO_PLANO > GRANDE) d.Mesh = PlanoSubdividido();
            if (d.Mesh == cubo && escala.Y < 1f && lado > GRANDE) d.Mesh = CuboSubdividido(Calc.Clamp(Calc.Ceil(lado / 6f), 4, 48));
        }
    }

    /// <summary>The unit cube with n x n cells on its top, and sides that bend with it.</summary>
    public static Mesh CuboSubdividido(int n)
    {
        if (cacheCuboSub.TryGetValue(n, out Mesh? hecho) && hecho.Alive()) return hecho;
        const float M = 0.5f;
        var malla = new MallaEnObra();
        Tapa(malla, n, lado: 1f, y: M);
        //      bottom left      bottom right     top right        top left         looks
        Cara(1, new(-M, -M, -M), new( M, -M, -M), new( M, -M,  M), new(-M, -M,  M), -Vector3.UnitY);
        Cara(n, new(-M, -M, -M), new(-M, -M,  M), new(-M,  M,  M), new(-M,  M, -M), -Vector3.UnitX);
        Cara(n, new( M, -M,  M), new( M, -M, -M), new( M,  M, -M), new( M,  M,  M),  Vector3.UnitX);
        Cara(n, new( M, -M, -M), new(-M, -M, -M), new(-M,  M, -M), new( M,  M, -M), -Vector3.UnitZ);
        Cara(n, new(-M, -M,  M), new( M, -M,  M), new( M,  M,  M), new(-M,  M,  M),  Vector3.UnitZ);
        return cacheCuboSub[n] = malla.Terminar("CuboSub" + n);

        // In so many pieces from left to right
        void Cara(int piezas, Vector3 q0, Vector3 q1, Vector3 q2, Vector3 q3, Vector3 afuera)
        {
            for (int i = 0; i <= piezas; i++)
            {
                float u = i / (float)piezas;
                int v = malla.Siguiente;
                malla.Vertice(Vector3.Lerp(q0, q1, u), new(u, 0f), afuera);
                malla.Vertice(Vector3.Lerp(q3, q2, u), new(u, 1f), afuera);
                if (i < piezas) malla.Cuadro(v, v + 2, v + 3, v + 1);
            }
        }
    }

    public static Mesh PlanoSubdividido()
    {
        if (planoSub.Alive()) return planoSub;
        var malla = new MallaEnObra();
        Tapa(malla, 40, LADO_PLANO, y: 0f);
        return planoSub = malla.Terminar("PlanoSub");
    }

    /// <summary>A level square of n x n cells that looks up.</summary>
    static void Tapa(MallaEnObra malla, int n, float lado, float y)
    {
        for (int fila = 0; fila <= n; fila++)
            for (int col = 0; col <= n; col++)
            {
                var uv = new Vector2(col / (float)n, fila / (float)n);
                int v = malla.Siguiente;
                malla.Vertice(new((uv.X - 0.5f) * lado, y, (uv.Y - 0.5f) * lado), uv, Vector3.UnitY);
                if (fila < n && col < n) malla.Cuadro(v, v + n + 1, v + n + 2, v + 1);
            }
    }
}
