namespace Kuvra;

/// <summary>What may stand between the viewer and the storm: towers, and before a small storm any house.</summary>
public sealed partial class CamaraKuvra
{
    const int CLASE_CASA = 4;                             // the size from which a thing hides a storm
    const float CERCA = 30f;                              // metres beyond the camera's own distance
    const float ALTURA_CARA = 5f;                         // in storm scales
    const float HOLGURA = 0.5f;                           // metres of air round a house

    readonly List<(Succionable duenia, Bounds caja)> casas = [];
    readonly List<Bounds> cerca = [];                     // those that still stand near the storm, found once a step

    /// <summary>Takes note of the houses of a new town. Not of cranes: the box round one is mostly air.</summary>
    public void MirarCasas()
    {
        casas.Clear();
        foreach (Succionable s in Succionable.Todos)
        {
            if (!s.Alive() || s.clase < CLASE_CASA || s.esMovil || s.tipo == "Grua") continue;
            if (GeneradorPueblo.CajaEnMundo(s.Node, conInactivos: false, out Bounds caja)) casas.Add((s, caja));
        }
    }

    void BuscarCerca(in Toma t)
    {
        float alcance = t.Lejos + CERCA;
        cerca.Clear();
        for (int i = 0; i < casas.Count; i++)
        {
            var (duenia, caja) = casas[i];
            if (Calc.FlatDistanceSquared(caja.Center, t.Pie) < alcance * alcance && duenia.Alive() && !duenia.absorbido) cerca.Add(caja);
        }
    }

    /// <summary>A house would hide the face of a storm at this place from a camera at that one.</summary>
    bool Tapada(in Toma t, Vector3 pie, Vector3 camara)
    {
        Vector3 cara = pie + new Vector3(0f, ALTURA_CARA * t.E, 0f), via = camara - cara;
        for (int i = 0; i < cerca.Count; i++)
        {
            Vector3 centro = cerca[i].Center - cara, medio = cerca[i].Extents + new Vector3(HOLGURA);
            float entra = 0f, sale = 1f;
            Recortar(centro.X, medio.X, via.X, ref entra, ref sale);
            Recortar(centro.Z, medio.Z, via.Z, ref entra, ref sale);
            // The ground sinks away from the storm, and the house with it.
            float techo = centro.Y + medio.Y - BentWorld.Drop(BentWorld.Center.X + centro.X, BentWorld.Center.Z + centro.Z);
            if (entra < sale && MathF.Min(via.Y * entra, via.Y * sale) < techo) return true;
        }
        return false;
    }

    /// <summary>Leaves of a way only the part between two walls.</summary>
    static void Recortar(float centro, float medio, float via, ref float entra, ref float sale)
    {
        if (MathF.Abs(via) < 1e-4f) via = 1e-4f;
        float a = (centro - medio) / via, b = (centro + medio) / via;
        entra = MathF.Max(entra, MathF.Min(a, b));
        sale = MathF.Min(sale, MathF.Max(a, b));
    }
}
