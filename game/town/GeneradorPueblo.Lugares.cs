namespace Kuvra;

// Objects that are added to the finished town land on drawn places. Here they step aside when something stands there,
// without another draw: a kiosk half inside a house is the first thing one sees in a town.
public static partial class GeneradorPueblo
{
    const float PASO_AL_COSTADO = 0.75f;   // metres
    const int PASOS_AL_COSTADO = 20, PASOS_POR_LA_CALLE = 40;

    static readonly Vector3[] AL_COSTADO =
        [new(1f, 0f, 0f), new(-1f, 0f, 0f), new(0f, 0f, 1f), new(0f, 0f, -1f), new(1f, 0f, 1f), new(-1f, 0f, -1f), new(1f, 0f, -1f), new(-1f, 0f, 1f)];

    /// <summary>Half the side that a new object needs, metres.</summary>
    static readonly Dictionary<string, float> HUELLA = new()
    {
        ["Casa"] = 2.8f, ["Edificio"] = 3.2f, ["Garaje"] = 2.4f, ["Valla"] = 2.2f, ["Kiosco"] = 1.9f, ["TanqueAgua"] = 1.6f, ["Contenedor"] = 1.6f,
        ["Molino"] = 1.5f, ["Tranquera"] = 1.5f, ["Tendedero"] = 1.3f, ["Estatua"] = 1.2f, ["Arbol"] = 1f,
    };
    const float HUELLA_CHICA = 0.45f;

    /// <summary>What stands in the town: x, z, half sides. Gathered once, before the first object is added.</summary>
    static readonly List<Vector4> ocupadosSuelo = [];

    static void MirarQueHay(Node mundo)
    {
        ocupadosSuelo.Clear();
        var todos = new List<Succionable>();
        foreach (Node n in mundo)
        {
            todos.Clear();
            n.CollectTree(todos);
            // Some blocks will still turn as a whole; look at them as they will stand.
            float giro = EmpiezaCon(n.Name, DESAL_CUARTO) && !n.Name.StartsWith("ManzanaPlan_", StringComparison.Ordinal) ? CuartoDeManzana(n.Position) : 0f;
            foreach (Succionable s in todos)
            {
                if (!s.Alive() || s.esMovil) continue;
                Vector3 centro = s.Node.Position, medio = new(HUELLA_CHICA);
                if (s.clase >= 3 && CajaEnMundo(s.Node, true, out Bounds caja)) (centro, medio) = (caja.Center, caja.Extents);
                centro = n.Position + Turn.Yaw(giro).Apply(centro - n.Position);
                bool cruzado = giro is 90f or 270f;
                ocupadosSuelo.Add(new(centro.X, centro.Z, cruzado ? medio.Z : medio.X, cruzado ? medio.X : medio.Z));
            }
        }
    }

    /// <summary>The drawn place, or the nearest free one that is no closer to a street.</summary>
    static Vector3 Libre(string tipo, Vector3 p)
    {
        float medio = HUELLA.GetValueOrDefault(tipo, HUELLA_CHICA);
        if (!Entra(p, medio)) p = AlCostado(p, medio) ?? (radioActual == 0 ? AlCostado(p with { Z = -p.Z }, medio) : null) ?? p;
        ocupadosSuelo.Add(new(p.X, p.Z, medio, medio));
        return p;
    }

    static Vector3? AlCostado(Vector3 p, float medio)
    {
        bool unaCalle = radioActual == 0;   // there, only along the street
        int lados = unaCalle ? 2 : AL_COSTADO.Length, pasos = unaCalle ? PASOS_POR_LA_CALLE : PASOS_AL_COSTADO;
        float calle = HastaLaCalle(p) - 0.01f;
        for (int i = 0; i < pasos * lados; i++)
        {
            Vector3 q = p + AL_COSTADO[i % lados] * (PASO_AL_COSTADO * (i / lados + 1));
            bool adentro = MathF.Max(MathF.Abs(q.X), MathF.Abs(q.Z)) <= MITAD - 1f - medio;
            if (adentro && HastaLaCalle(q) >= calle && !EsAguaEnMundo(q.X, q.Z) && Entra(q, medio)) return q;
        }
        return null;
    }

    static bool Entra(Vector3 p, float medio)
    {
        foreach (Vector4 o in ocupadosSuelo)
            if (MathF.Abs(p.X - o.X) < medio + o.Z && MathF.Abs(p.Z - o.Y) < medio + o.W) return false;
        return true;
    }

    static float HastaLaCalle(Vector3 p)
    {
        float cerca = float.MaxValue;
        foreach (float c in CallesCoords)
        {
            cerca = MathF.Min(cerca, MathF.Abs(p.Z - c));
            if (radioActual > 0) cerca = MathF.Min(cerca, MathF.Abs(p.X - c));
        }
        return cerca;
    }
}
