namespace Kuvra;

/// <summary>The house that a storm carries as ammunition and that circles it.</summary>
public partial class CasaMunicion : Behaviour
{
    public Node? duenio;            // none: it hides itself
    public float velMult = 1f;      // speed of its circling

    /// <summary>A hidden one that shows "Casa".</summary>
    public static CasaMunicion Crear() => new Node("CasaMunicion") { Active = false }.Add<CasaMunicion>();
    public void MostrarTipo(string tipo) { }

    /// <summary>A small model of any object of the town, without its behaviour; a little house when there is none.</summary>
    public static Node ConstruirProp(string? tipo) => new("Prop_Casa");
    public static Node ConstruirCasita(string nombre) => new(nombre);
}
