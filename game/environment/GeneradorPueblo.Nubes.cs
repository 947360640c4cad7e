namespace Kuvra;

/// <summary>The dressing of the sky: clouds that circle the town, towers, mist and lightning.</summary>
public static partial class GeneradorPueblo
{
    /// <summary>The near clouds of this town, in order of creation.</summary>
    public static readonly List<Node> nubesVivas = [];
    static Material? matNube;
    static readonly Dictionary<string, Mesh> cacheNubes = [];

    /// <summary>Carries a cloud round the town.</summary>
    public sealed class NubeOrbita : Behaviour
    {
        /// <summary>Degrees per second; negative runs the other way.</summary>
        public float vel = 0.1f;
    }

    public static void ConstruirNubes(Node mundo) { }
    public static Node CrearNube(Node? padre, int i, Vector3 pos, float tormenta, float lejania) => Fabrica.Vacio("Nube", padre, pos);
    public static Mesh MallaNube(string clave, Func<Mesh> armar) => armar();
    public static Material MatNube() => MatVC();

    /// <summary>Plain white, for meshes that carry their colours.</summary>
    public static Material MatVC() => Fabrica.Lit(Color.White);
    public static int HorizonteHash() => 0;
    public static Color HorizonteDeHash(int hq) => Color.White;
}

/// <summary>Carries its object along a straight lane and back to the start.</summary>
public sealed class NubeDrift : Behaviour
{
    public Vector3 centro, eje = Vector3.UnitX, lateral;
    public float largo = 148f, vel = 1.5f, t;    // half length, metres per second, place on the lane
    public bool listo;
    public void Configurar(Vector3 centroCarril, Vector3 ejeDeriva, float medioLargo, float velocidad) { }
}
