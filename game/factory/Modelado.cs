namespace Kuvra;

/// <summary>What every builder does to the root of its model: hang plain boxes under it, and hand it over to the storms.</summary>
public static class Modelado
{
    /// <summary>A plain box under a model, by its centre and full size. It casts no shadow unless asked to.</summary>
    public static Node Bloque(this Node modelo, string nombre, Material mat, double x, double y, double z,
        double ancho, double alto, double fondo, double gx = 0, double gy = 0, double gz = 0, bool sombra = false) => sombra
        ? Fabrica.Prim(Shape.Cube, nombre, modelo, mat, Trozo.V(x, y, z), Trozo.V(gx, gy, gz), Trozo.V(ancho, alto, fondo))
        : Fabrica.PrimSinSombra(Shape.Cube, nombre, modelo, mat, Trozo.V(x, y, z), Trozo.V(gx, gy, gz), Trozo.V(ancho, alto, fondo));

    /// <summary>Makes a finished model something that storms can swallow; size and points are those of its kind unless it brings its own.</summary>
    public static Node Tragable(this Node modelo, string tipo, int? clase = null, int? puntos = null)
    {
        Especie e = Especie.De(tipo) ?? throw new ArgumentException($"No row of {nameof(Especie)} names '{tipo}'.");
        var presa = modelo.Add<Succionable>();
        presa.tipo = tipo;
        presa.clase = clase ?? e.clase;
        presa.puntos = puntos ?? e.puntos;
        presa.esMovil = e.esMovil;
        return modelo;
    }
}
