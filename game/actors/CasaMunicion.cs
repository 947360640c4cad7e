namespace Kuvra;

/// <summary>
/// What a storm carries as ammunition: a small model of the swallowed thing that circles it. Also builds these models for
/// everybody who throws them.
/// </summary>
public sealed class CasaMunicion : Behaviour
{
    const float LADO = 1.6f;                        // metres: the box into which any model fits

    /// <summary>Too large to be told apart in the air: a little house stands for all of them.</summary>
    static readonly string[] COMO_CASA = ["Casa", "Silo", "Galpon", "Bateria", "Iglesia", "Pedazon", "Chimenea", "Edificio"];

    public static readonly Color PARED = new(0.93f, 0.86f, 0.72f), TEJA = new(0.78f, 0.28f, 0.22f), MADERA = new(0.4f, 0.26f, 0.15f);

    static readonly (string nombre, Color color, Vector3 pos, float ladeo, Vector3 escala)[] CASITA =
    [
        //                     x    y      z       roll     width  height depth
        ("Cuerpo", PARED,  new(0f,  0f,    0f),     0f, new(1.5f,  1.15f, 1.5f)),
        ("Techo",  TEJA,   new(0f,  0.85f, 0f),    45f, new(1.25f, 1.25f, 1.6f)),
        ("Puerta", MADERA, new(0f, -0.25f, 0.78f),  0f, new(0.45f, 0.7f,  0.1f)),
    ];

    static readonly List<Behaviour> conductas = [];

    public Node? duenio;                            // none, or hidden: it hides itself
    public float velMult = 1f;                      // speed of its circling
    float ang;                                      // radians
    Modelo modelo;

    /// <summary>A hidden one that shows "Casa".</summary>
    public static CasaMunicion Crear()
    {
        var m = new Node("CasaMunicion").Add<CasaMunicion>();
        m.MostrarTipo("Casa");
        m.Node.Active = false;
        return m;
    }

    public void MostrarTipo(string tipo) => modelo.Mostrar(Node, tipo);

    protected override void Step(float dt)
    {
        if (!duenio.Alive() || !duenio.ActiveInTree) { Node.Active = false; return; }
        float s = MathF.Max(duenio.LocalScale.X, 0.2f);
        ang += 2.6f * velMult * dt;
        Node.Position = duenio.Position + s * new Vector3(1.7f * Calc.Cos(ang), 1.4f + 0.3f * Calc.Sin(2f * ang), 1.7f * Calc.Sin(ang));
        Node.LocalScale = new(0.55f * s);
        Node.Rotate(0f, 160f * velMult * dt, 30f * dt);
    }

    /// <summary>The model that a flying or circling thing shows; built anew only when the type changes.</summary>
    public struct Modelo
    {
        Node? prop;
        string? tipo;

        public void Mostrar(Node padre, string nuevo)
        {
            if (nuevo == tipo && prop.Alive()) return;
            tipo = nuevo;
            prop?.Destroy();
            prop = ConstruirProp(nuevo);
            prop.SetParent(padre);
        }
    }

    // ── models ──────────────────────────────────────────────────────────────
    /// <summary>A small model of any object of the town, without its behaviour; a little house when there is none.</summary>
    public static Node ConstruirProp(string? tipo)
    {
        if (string.IsNullOrEmpty(tipo) || Array.IndexOf(COMO_CASA, tipo) >= 0) return ConstruirCasita("Prop_Casa");

        Node cosa = GeneradorPueblo.PropParaIcono(tipo, null);
        conductas.Clear();
        cosa.CollectTree(conductas);
        foreach (Behaviour b in conductas) b.DestroyNow();   // it must not count as prey, or drive off
        if (!GeneradorPueblo.CajaEnMundo(cosa, conInactivos: true, out Bounds caja))
        {
            cosa.DestroyNow();
            return ConstruirCasita("Prop_Casa");
        }
        Vector3 t = caja.Size;
        float mayor = MathF.Max(t.X, MathF.Max(t.Y, t.Z)), s = mayor > 0.01f ? LADO / mayor : 1f;
        var raiz = new Node("Prop_" + tipo);
        cosa.SetParent(raiz);
        cosa.LocalScale = new(s);
        cosa.LocalPosition = -s * caja.Center;
        return raiz;
    }

    public static Node ConstruirCasita(string nombre)
    {
        var casa = new Node(nombre);
        foreach (var (parte, color, pos, ladeo, escala) in CASITA)
            Fabrica.CuboEdifSinSombra(parte, casa, Fabrica.Lit(color), pos, new(0f, 0f, ladeo), escala);
        return casa;
    }
}
