/*
 * Makes each effect from a template that is loaded at first use and kept by name, then sets a
 * timer that destroys it.
 */
namespace Kuvra;

/// <summary>Ready-made bursts of particles by name; ten live at most, and the oldest makes room.</summary>
public static class VfxKuvra
{
    const int MAX_VIVOS = 10;

    static readonly Dictionary<string, Template?> cache = [];
    static readonly List<Node> vivos = [];

    public static void Soltar(string nombre, Vector3 pos, float escala, float vida)
    {
        // A name whose load failed is tried again at its next call.
        if (!cache.TryGetValue(nombre, out Template? molde) || !molde.Alive())
            cache[nombre] = molde = Assets.Load<Template>("VFX/" + nombre);
        if (!molde.Alive()) return;

        // Effects whose time ran out leave first, so only living ones count towards the limit;
        // appending keeps the oldest at index 0.
        for (int i = vivos.Count - 1; i >= 0; i--)
            if (!vivos[i].Alive()) vivos.RemoveAt(i);
        if (vivos.Count >= MAX_VIVOS)
        {
            vivos[0].Destroy();
            vivos.RemoveAt(0);
        }

        Node efecto = molde.Make();
        efecto.Position = pos;
        if (escala != 1f) efecto.LocalScale *= escala;
        efecto.DestroyAfter(vida);
        vivos.Add(efecto);
    }
}
