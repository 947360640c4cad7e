namespace Kuvra;

// Passes over the finished town: small turns, so that it does not look machine-made, and flat pieces that can bend.
public static partial class GeneradorPueblo
{
    /// <summary>Beginnings of object names, by how far the object may be turned.</summary>
    public static readonly string[]
        DESAL_CUARTO = ["Manzana", "Chacra", "Club", "Plaza", "Playon", "Campo"],
        DESAL_LIBRE = ["Arbol", "Arbusto", "Palmera", "Juncos"],
        DESAL_PROP = ["Banco", "Tacho", "Contenedor", "Buzon", "Hidrante", "Maceta", "Valla", "Fardo", "Cajon", "Cajones", "Barril", "Mesa", "Carrito", "Tendedero"],
        DESAL_URBANO = ["Farol", "Semaforo", "Parada", "CartelCalle", "Cartel", "Fuente", "Estatua"],
        DESAL_OBRA = ["Casa", "Edificio", "Garaje", "Kiosco", "Galpon", "Silo", "TanqueAgua", "Granero", "Corral", "Establo", "Tinglado", "Cabina", "Iglesia", "Molino"];

    /// <summary>Flat static pieces that gather under one node; exact names.</summary>
    public static readonly string[] EstaticosCombinables =
    [
        "Pasto", "Horizonte", "Montania", "MontaniaChica", "CalleH", "CalleV", "CalleUnica", "LineaCalle", "VeredaH1", "VeredaH2",
        "VeredaV1", "VeredaV2", "Vereda1", "Vereda2", "Cordon", "SenderoPlaza", "PisoPlaza", "SendaX", "SendaZ", "Cinturon",
    ];

    /// <summary>What the merging of the last town made; freed by the next one.</summary>
    public static readonly List<Mesh> mallasCombinadas = [];
    public static readonly List<Material> materialesHorneados = [];

    static readonly Dictionary<int, Mesh> cacheCuboSub = [];
    static Mesh? planoSub;

    public static bool EmpiezaCon(string nombre, IReadOnlyList<string> lista)
    {
        for (int i = 0; i < lista.Count; i++)
            if (nombre.StartsWith(lista[i], StringComparison.Ordinal)) return true;
        return false;
    }

    public static bool EsCombinable(string nombre) => Array.IndexOf(EstaticosCombinables, nombre) >= 0;

    public static void DesalinearPueblo(Node raiz)
    {
        // Whole blocks turn: what hides the storm from the camera has to go with its building.
        int n = Math.Min(Obstructores.Count, ObstructorDuenio.Count);
        var enSuDuenio = new Vector3[n];
        for (int i = 0; i < n; i++)
            if (ObstructorDuenio[i].Alive()) enSuDuenio[i] = ObstructorDuenio[i].Node.PointToLocal(Obstructores[i].Pie);

        Desalinear(raiz);

        for (int i = 0; i < n; i++)
        {
            if (!ObstructorDuenio[i].Alive()) continue;
            Vector3 p = ObstructorDuenio[i].Node.PointToWorld(enSuDuenio[i]);
            Obstructores[i] = Obstructores[i] with { X = p.X, Z = p.Z };
        }
    }

    static void Desalinear(Node padre)
    {
        for (int i = 0; i < padre.ChildCount; i++)
        {
            Node n = padre[i];
            string nombre = n.Name;
            if (nombre.StartsWith("ManzanaPlan_", StringComparison.Ordinal) || nombre == "TiraComercial") continue;

            if (EmpiezaCon(nombre, DESAL_CUARTO)) { Girar(n, 90f * CuartoDe(n.Position)); Desalinear(n); }
            else if (EmpiezaCon(nombre, DESAL_LIBRE)) Girar(n, Azar(n, 113.157f) * 360f);
            else if (EmpiezaCon(nombre, DESAL_PROP)) Girar(n, (Azar(n, 264.033f) - 0.5f) * 44f);
            else if (EmpiezaCon(nombre, DESAL_URBANO)) Girar(n, (Azar(n, 188.595f) - 0.5f) * 16f);
            else if (EmpiezaCon(nombre, DESAL_OBRA)) Girar(n, (Azar(n, 414.909f) - 0.5f) * 14f);
            else if (n.Get<Behaviour>() is null) Desalinear(n);   // never twist the parts inside a truck or a train
        }

        static void Girar(Node n, float grados) => n.LocalRotation = Turn.Yaw(grados) * n.LocalRotation;

        static float Azar(Node n, float sal) => AzarDeLugar(n.Position, sal);
    }

    /// <summary>0 to 1 without 1, the same for ever at one place.</summary>
    static float AzarDeLugar(Vector3 p, float sal)
    {
        float h = MathF.Abs(Calc.Sin(p.X * 12.9898f + p.Z * 78.233f + sal) * 43758.547f);
        return h - MathF.Floor(h);
    }

    /// <summary>By how many quarter turns a whole block is turned.</summary>
    public static int CuartoDe(Vector3 centroMundo) => Calc.Floor(AzarDeLugar(centroMundo, 641.223f) * 3.999f);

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
            Vector3 s = d.Node.WorldScale;
            float m = MathF.Max(s.X, s.Z);
            if (d.Mesh == plano) { if (m * 10f > GRANDE) d.Mesh = PlanoSubdividido(); }
            else if (s.Y < 1f && m > GRANDE) d.Mesh = CuboSubdividido(Calc.Clamp(Calc.Ceil(m / 6f), 4, 48));
        }
    }

    /// <summary>The unit cube with n x n cells on its top, and sides that bend with it.</summary>
    public static Mesh CuboSubdividido(int n)
    {
        if (cacheCuboSub.TryGetValue(n, out Mesh? hecho) && hecho.Alive()) return hecho;
        var p = new List<Vector3>(); var normales = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        Tapa(n, 1f, 0.5f, p, normales, uv, t);

        const float M = 0.5f;
        Cara(1, new(-M, -M, -M), new(M, -M, -M), new(M, -M, M), new(-M, -M, M), -Vector3.UnitY);
        Cara(n, new(-M, -M, -M), new(-M, -M, M), new(-M, M, M), new(-M, M, -M), -Vector3.UnitX);
        Cara(n, new(M, -M, M), new(M, -M, -M), new(M, M, -M), new(M, M, M), Vector3.UnitX);
        Cara(n, new(M, -M, -M), new(-M, -M, -M), new(-M, M, -M), new(M, M, -M), -Vector3.UnitZ);
        Cara(n, new(-M, -M, M), new(M, -M, M), new(M, M, M), new(-M, M, M), Vector3.UnitZ);

        return cacheCuboSub[n] = new Mesh("CuboSub" + n)
        {
            Positions = [.. p], Normals = [.. normales], Uv = [.. uv], Triangles = [.. t],
        }.RecalculateBounds();

        // In so many pieces from left to right
        void Cara(int piezas, Vector3 q0, Vector3 q1, Vector3 q2, Vector3 q3, Vector3 afuera)
        {
            for (int i = 0; i <= piezas; i++)
            {
                float u = i / (float)piezas;
                int v = p.Count;
                p.Add(Vector3.Lerp(q0, q1, u)); p.Add(Vector3.Lerp(q3, q2, u));
                normales.Add(afuera); normales.Add(afuera);
                uv.Add(new(u, 0f)); uv.Add(new(u, 1f));
                if (i < piezas) t.AddRange([v, v + 2, v + 3, v, v + 3, v + 1]);
            }
        }
    }

    public static Mesh PlanoSubdividido()
    {
        if (planoSub.Alive()) return planoSub;
        var p = new List<Vector3>(); var normales = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        Tapa(40, 10f, 0f, p, normales, uv, t);
        return planoSub = new Mesh("PlanoSub") { Positions = [.. p], Normals = [.. normales], Uv = [.. uv], Triangles = [.. t] }.RecalculateBounds();
    }

    /// <summary>A level square of n x n cells that looks up.</summary>
    static void Tapa(int n, float lado, float y, List<Vector3> p, List<Vector3> normales, List<Vector2> uv, List<int> t)
    {
        for (int r = 0; r <= n; r++)
            for (int c = 0; c <= n; c++)
            {
                var q = new Vector2(c / (float)n, r / (float)n);
                p.Add(new((q.X - 0.5f) * lado, y, (q.Y - 0.5f) * lado));
                normales.Add(Vector3.UnitY);
                uv.Add(q);
                if (r == n || c == n) continue;
                int v = r * (n + 1) + c;
                t.AddRange([v, v + n + 1, v + n + 2, v, v + n + 2, v + 1]);
            }
    }

    /// <summary>Frees what merging left of the last town.</summary>
    public static void SoltarHorneado()
    {
        foreach (Mesh m in mallasCombinadas) m.Destroy();
        mallasCombinadas.Clear();
        foreach (Material m in materialesHorneados) m.Destroy();
        materialesHorneados.Clear();
    }

    /// <summary>Gathers the flat pieces of the town under one node.</summary>
    public static void CompactarEstaticos(Node mundo)
    {
        SoltarHorneado();
        var estatico = Fabrica.Vacio("PuebloEstatico", mundo, Vector3.Zero);
        for (int i = mundo.ChildCount - 1; i >= 0; i--)
            if (mundo[i] != estatico && EsCombinable(mundo[i].Name)) mundo[i].SetParent(estatico, keepWorld: true);
    }
}
