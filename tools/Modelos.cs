using Kuvra.Engine;

namespace Kuvra.Tools;

/// <summary>All models of the game by name, for the contact sheet.</summary>
static class Modelos
{
    public static readonly (string nombre, Func<Node, Node?> hacer)[] Todos =
    [
        ("Cubo", padre => Fabrica.Prim(Shape.Cube, "Cubo", padre, Fabrica.Lit(new(0.8f, 0.6f, 0.4f)), default, default, Vector3.One)),
    ];
}
