namespace Kuvra;

/// <summary>Everything that a storm can swallow: what it is, how big, and the spiral that ends it.</summary>
public sealed class Succionable : Behaviour
{
    public string tipo = "Cosa";
    public int clase = 1;                  // size 1 to 6
    public int puntos = 10;
    public bool absorbido;                 // its spiral has started
    public bool esMovil;                   // moves by itself
    public Node? tornado;                  // the storm that takes it
    public Vector3 escalaInicial;

    /// <summary>All that stand, in the order in which they came.</summary>
    public static readonly List<Succionable> Todos = [];

    public void GuardarEscala() { }

    /// <summary>Starts the spiral towards a storm, given by its node.</summary>
    public void Absorber(Node torn) { }

    /// <summary>Too big for that storm: it only trembles.</summary>
    public void Temblar() { }

    public void EmpujarViento(Vector3 delta) { }
}
