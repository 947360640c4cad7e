namespace Kuvra;

/// <summary>
/// A mesh while its corners are gathered. Either all corners bring a normal or none does, and the same goes for texture places and colours.
/// </summary>
/// <param name="vertices">Room to begin with.</param>
public sealed class MallaEnObra(int vertices = 0)
{
    readonly List<Vector3> posiciones = new(vertices), normales = new(vertices);
    readonly List<Vector2> uvs = new(vertices);
    readonly List<Color> colores = new(vertices);
    readonly List<int> triangulos = new(vertices * 3 / 2);

    /// <summary>The index that the next corner will get.</summary>
    public int Siguiente => posiciones.Count;

    public void Vertice(Vector3 pos, Vector2? uv = null, Vector3? normal = null, Color? color = null)
    {
        posiciones.Add(pos);
        if (uv is { } u) uvs.Add(u);
        if (normal is { } n) normales.Add(n);
        if (color is { } c) colores.Add(c);
    }

    public void Triangulo(int a, int b, int c) => triangulos.AddRange([a, b, c]);

    /// <summary>Four corners in the order of the rim, split from the first to the third.</summary>
    public void Cuadro(int a, int b, int c, int d) => triangulos.AddRange([a, b, c, a, c, d]);

    public Mesh Terminar(string nombre) => new Mesh(nombre)
    {
        Positions = [.. posiciones], Normals = [.. normales], Uv = [.. uvs], Colors = [.. colores], Triangles = [.. triangulos],
    }.RecalculateBounds();
}
