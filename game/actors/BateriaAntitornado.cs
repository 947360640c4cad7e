namespace Kuvra;

/// <summary>All anti-storm batteries at once, for those who build, count or clear them.</summary>
public static class BateriaAntitornado
{
    public static Node Crear(Node? padre, Vector3 pos) => BateriaNPC.Construir(padre, pos);

    /// <summary>Those not being swallowed.</summary>
    public static int Vivas
    {
        get
        {
            int vivas = 0;
            foreach (BateriaNPC b in BateriaNPC.Todas)
                if (b.Alive() && !b.EnDestruccion) vivas++;
            return vivas;
        }
    }

    /// <summary>Batteries and shells in flight, to the end: a new town may grow in this very call.</summary>
    public static void LimpiarTodas()
    {
        for (int i = BateriaNPC.Todas.Count - 1; i >= 0; i--) BateriaNPC.Todas[i].Node.DestroyNow();
        BateriaNPC.Todas.Clear();
        ObusProyectil.LimpiarTodos();
    }
}
