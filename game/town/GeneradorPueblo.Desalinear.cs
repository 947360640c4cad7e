namespace Kuvra;

// A pass over the finished town: small turns, so that it does not look machine-made. They follow from places, not from draws.
public static partial class GeneradorPueblo
{
    /// <summary>Beginnings of object names, by how far the object may be turned.</summary>
    public static readonly string[]
        DESAL_CUARTO = ["Manzana", "Chacra", "Club", "Plaza", "Playon", "Campo"],
        DESAL_LIBRE = ["Arbol", "Arbusto", "Palmera", "Juncos"],
        DESAL_PROP =
        [
            "Banco", "Tacho", "Contenedor", "Buzon", "Hidrante", "Maceta", "Valla",
            "Fardo", "Cajon", "Cajones", "Barril", "Mesa", "Carrito", "Tendedero",
        ],
        DESAL_URBANO = ["Farol", "Semaforo", "Parada", "CartelCalle", "Cartel", "Fuente", "Estatua"],
        DESAL_OBRA =
        [
            "Casa", "Edificio", "Garaje", "Kiosco", "Galpon", "Silo", "TanqueAgua",
            "Granero", "Corral", "Establo", "Tinglado", "Cabina", "Iglesia", "Molino",
        ];

    public static bool EmpiezaCon(string nombre, IReadOnlyList<string> lista)
    {
        for (int i = 0; i < lista.Count; i++)
            if (nombre.StartsWith(lista[i], StringComparison.Ordinal)) return true;
        return false;
    }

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

            if (EmpiezaCon(nombre, DESAL_CUARTO))
            {
                Girar(n, 90f * CuartoDe(n.Position));
                Desalinear(n);
            }
            else if (EmpiezaCon(nombre, DESAL_LIBRE)) Girar(n, AzarDeLugar(n.Position, sal: 113.157f) * 360f);
            else if (EmpiezaCon(nombre, DESAL_PROP)) Girar(n, Desvio(n, sal: 264.033f, abanico: 44f));
            else if (EmpiezaCon(nombre, DESAL_URBANO)) Girar(n, Desvio(n, sal: 188.595f, abanico: 16f));
            else if (EmpiezaCon(nombre, DESAL_OBRA)) Girar(n, Desvio(n, sal: 414.909f, abanico: 14f));
            else if (n.Get<Behaviour>() is null) Desalinear(n);   // never twist the parts inside a truck or a train
        }

        static void Girar(Node n, float grados) => n.LocalRotation = Turn.Yaw(grados) * n.LocalRotation;

        static float Desvio(Node n, float sal, float abanico) => (AzarDeLugar(n.Position, sal) - 0.5f) * abanico;   // degrees
    }

    /// <summary>0 to 1 without 1, the same for ever at one place.</summary>
    static float AzarDeLugar(Vector3 p, float sal)
    {
        float h = MathF.Abs(Calc.Sin(p.X * 12.9898f + p.Z * 78.233f + sal) * 43758.547f);
        return h - MathF.Floor(h);
    }

    /// <summary>By how many quarter turns a whole block is turned.</summary>
    public static int CuartoDe(Vector3 centroMundo) => Calc.Floor(AzarDeLugar(centroMundo, 641.223f) * 3.999f);
}
