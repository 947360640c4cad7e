namespace Kuvra;

// Landscape around the town square: hills with their forests, a river ring, and four waterfalls that feed it. No draws.
public static partial class GeneradorPueblo
{
    // The river, metres beyond the town square
    const float RIO_DESDE = 10.9f, RIO_HASTA = 19f;
    const float RIO_ALTO = -0.4f, LECHO_ALTO = -0.8f;

    public static void ConstruirCinturon(Node mundo)
    {
        if (!KuvraLowPoly.Activo) { CinturonDeBloques(mundo); return; }
        KuvraLowPoly.Landscape(mundo, MITAD, semPueblo, -1, vegetacion: true);
        AguaPaisajeLowPoly(mundo);
    }

    /// <summary>A flat square frame of four boxes.</summary>
    public static void AnilloCuadrado(Node padre, string nombre, float rInt, float rExt, float y, float grosor, Material mat)
    {
        var anillo = Fabrica.Vacio(nombre, padre, new(0f, y, 0f));
        float c = (rInt + rExt) / 2f, ancho = rExt - rInt;
        Losa(anillo, "N", mat, new(0f, 0f, c), new(2f * rExt, grosor, ancho));
        Losa(anillo, "S", mat, new(0f, 0f, -c), new(2f * rExt, grosor, ancho));
        Losa(anillo, "E", mat, new(c, 0f, 0f), new(ancho, grosor, 2f * rInt));
        Losa(anillo, "O", mat, new(-c, 0f, 0f), new(ancho, grosor, 2f * rInt));
    }

    public static void AnilloAgua(Node padre, float rInt, float rExt, float y)
    {
        var agua = Fabrica.Vacio("RioAgua", padre, new(0f, y, 0f));
        Material mat = MaterialDeAgua(new(0.36f, 0.78f, 0.94f, 0.58f));
        AguaMallas.Configurar(mat, esRio: true);
        Lamina("Rio", agua, AguaMallas.Rio(rInt, rExt, y: 0f, paso: 2.5f, cortes: 4, metrosPorRep: 8f), mat);
    }

    /// <summary>A fresh copy of the water material, or a plain transparent one.</summary>
    static Material MaterialDeAgua(Color sinSemilla) =>
        Assets.Load<Material>("MatsBase/base_agua") is { } semilla && semilla.Alive() ? new Material(semilla) : Fabrica.Transp(sinSemilla);

    static void Lamina(string nombre, Node padre, Mesh malla, Material mat) =>
        new Node(nombre, padre).Add<MeshDrawer>().With(malla, mat, ShadowMode.Off).ReceiveShadows = false;

    public static void AguaPaisajeLowPoly(Node mundo)
    {
        var raiz = Fabrica.Vacio("AguaMontanas", mundo, Vector3.Zero);
        Material fondo = Fabrica.Lit(new(0.21f, 0.45f, 0.46f));
        AnilloCuadrado(raiz, "LechoRio", MITAD + RIO_DESDE, MITAD + RIO_HASTA, LECHO_ALTO, grosor: 0.12f, fondo);
        if (raiz.Child("LechoRio") is { } lecho)
        {
            var piezas = new List<MeshDrawer>();
            lecho.CollectTree(piezas);
            foreach (MeshDrawer d in piezas) d.ReceiveShadows = false;
        }
        AnilloAgua(raiz, MITAD + RIO_DESDE, MITAD + RIO_HASTA, RIO_ALTO);

        if (mundo.Child("LomasLowPoly")?.Get<MeshDrawer>()?.Mesh is not { } lomas) return;
        // The height query remembers its index by this very array: read it once.
        Vector3[] v = lomas.Positions;
        int[] t = lomas.Triangles;
        for (int n = 0; n < LugarCascada.LADOS; n++) new Cascada(raiz, n, v, t).Construir();
    }
}
