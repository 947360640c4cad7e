namespace Kuvra;

/// <summary>
/// A ring on the ground that warns of something or points at it. All of them are built here, so that each is seen whole
/// wherever it lies: over the highest paving, and drawn after dust, smoke and water.
/// </summary>
public sealed class AnilloSuelo : Component
{
    /// <summary>Metres. The paths of the park are the highest ground in town, and bent ground needs some air.</summary>
    public const float ALTURA = DecoUrbana.ALTO_SENDERO + 0.05f;

    const int COLA = 3100;                          // other translucent things are drawn around 3000
    const float TRASLUCE = 0.7f;                    // share of its opacity that a warning keeps behind something

    /// <summary>Inner and outer radius in metres, sides, colour.</summary>
    /// <param name="Alarma">Something is about to strike there: it shows through houses and through the storm itself.</param>
    public readonly record struct Forma(float Dentro, float Fuera, int Lados, Color Color, bool Alarma = false);

    static readonly Dictionary<(float, float, int), Mesh> mallas = [];

    Material material = null!;                      // its own, since many blink
    Material? trasluz;
    Color color;

    /// <summary>Shown at its height, at the middle of its parent.</summary>
    public static AnilloSuelo Crear(string nombre, Node? padre, Forma forma)
    {
        var clave = (forma.Dentro, forma.Fuera, forma.Lados);
        if (!mallas.TryGetValue(clave, out Mesh? malla) || !malla.Alive())
            mallas[clave] = malla = Fabrica.MeshAnillo(forma.Dentro, forma.Fuera, forma.Lados);

        var anillo = new Node(nombre, padre).Add<AnilloSuelo>();
        anillo.Node.Position = Bajo(anillo.Node.Position);
        anillo.color = forma.Color;
        anillo.material = Pintar(anillo.Node, malla, COLA);
        if (forma.Alarma) anillo.trasluz = Pintar(new Node("Trasluz", anillo.Node), malla, Material.OVERLAY);
        anillo.Atenuar(1f);
        return anillo;
    }

    static Material Pintar(Node nodo, Mesh malla, int cola)
    {
        Material material = Fabrica.Transp(Color.Clear);
        material.Queue = cola;
        nodo.Add<MeshDrawer>().With(malla, material, ShadowMode.Off).ReceiveShadows = false;
        return material;
    }

    /// <summary>The same, hidden until it is needed.</summary>
    public static Node Oculto(string nombre, Node? padre, Forma forma)
    {
        Node nodo = Crear(nombre, padre, forma).Node;
        nodo.Active = false;
        return nodo;
    }

    /// <summary>Where a ring lies that marks a place.</summary>
    public static Vector3 Bajo(Vector3 lugar) => lugar with { Y = ALTURA };

    /// <summary>To a share of its own opacity.</summary>
    public void Atenuar(float parte)
    {
        material.BaseColor = color.WithAlpha(parte * color.A);
        if (trasluz != null) trasluz.BaseColor = color.WithAlpha(TRASLUCE * parte * color.A);
    }

    protected override void OnDestroy()
    {
        material.Destroy();
        trasluz?.Destroy();
    }
}
