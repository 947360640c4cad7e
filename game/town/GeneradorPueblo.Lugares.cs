namespace Kuvra;

// Objects that are added to the finished town land on drawn places. Here they step aside when something stands there,
// without another draw: a kiosk half inside a house is the first thing one sees in a town.
public static partial class GeneradorPueblo
{
    const float PASO_AL_COSTADO = 0.75f;   // metres
    const float TERRENO = 5.2f;            // from the middle of a street to where plots begin
    const float DETRAS = 2.5f;             // times the distance of the pavement: behind the houses of a single street
    const int PASOS_AL_COSTADO = 40;       // far enough for the next block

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
            float giro = EmpiezaCon(n.Name, DESAL_CUARTO) && !n.Name.StartsWith("ManzanaPlan_", StringComparison.Ordinal) ? 90f * CuartoDe(n.Position) : 0f;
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

    /// <summary>The drawn place, or the nearest free one that is no closer to a street, or at least on a plot.</summary>
    static Vector3 Libre(string tipo, Vector3 p)
    {
        float medio = HUELLA.GetValueOrDefault(tipo, HUELLA_CHICA);
        if (!Entra(p, medio)) p = AlCostado(p, medio) ?? (radioActual == 0 ? AlCostado(p with { Z = -p.Z }, medio) ?? AlCostado(p with { Z = DETRAS * p.Z }, medio) : null) ?? p;
        ocupadosSuelo.Add(new(p.X, p.Z, medio, medio));
        return p;
    }

    static Vector3? AlCostado(Vector3 p, float medio)
    {
        float calle = MathF.Min(HastaLaCalle(p) - 0.01f, TERRENO + medio);
        if (radioActual == 0)   // there, only along the street
        {
            for (int i = 2; i < 2 * PASOS_AL_COSTADO + 2; i++)
                if (Sirve(i % 2 == 0 ? i / 2 : -(i / 2), 0) is { } q) return q;
            return null;
        }
        for (int anillo = 1; anillo <= PASOS_AL_COSTADO; anillo++)
            for (int x = -anillo; x <= anillo; x++)
                for (int z = -anillo; z <= anillo; z += Math.Abs(x) == anillo ? 1 : 2 * anillo)
                    if (Sirve(x, z) is { } q) return q;
        return null;

        Vector3? Sirve(int x, int z)
        {
            Vector3 q = p + PASO_AL_COSTADO * new Vector3(x, 0f, z);
            bool adentro = MathF.Max(MathF.Abs(q.X), MathF.Abs(q.Z)) <= MITAD - 1f - medio;
            return adentro && HastaLaCalle(q) >= calle && !EsAguaEnMundo(q.X, q.Z) && Entra(q, medio) ? q : null;
        }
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
