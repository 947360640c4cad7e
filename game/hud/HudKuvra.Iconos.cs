namespace Kuvra;

// Pictures by the name of what they show. A missing one is remembered as missing: every caller has a drawn fallback.
public partial class HudKuvra
{
    Dictionary<string, Texture?>? cacheIconos, cacheCartas;

    /// <summary>An object of the town, by its type.</summary>
    public Texture? IconoItem(string tipo)
    {
        cacheIconos ??= [];
        if (!cacheIconos.TryGetValue(tipo, out var icono))
            cacheIconos[tipo] = icono = Assets.Load<Texture>("Texturas/Iconos/icono_" + tipo.ToLowerInvariant());
        return icono;
    }

    /// <summary>A power card, by the power's id.</summary>
    public Texture? ImagenCarta(string id)
    {
        cacheCartas ??= [];
        if (!cacheCartas.TryGetValue(id, out var carta))
            cacheCartas[id] = carta = Assets.Load<Texture>("Texturas/Cartas/carta_" + id);
        return carta;
    }
}
