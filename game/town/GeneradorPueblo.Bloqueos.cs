namespace Kuvra;

// Where people may not walk.
public static partial class GeneradorPueblo
{
    /// <summary>Rectangles (xmin, zmin, xmax, zmax) with their owners in a parallel list; the first ones are fixed and have none.</summary>
    public static readonly List<Vector4> BloqueosPeaton = [];
    public static readonly List<Succionable?> bloqueosDuenio = [];
    public static int bloqueosFijos;
    public static int frameMantenimiento = -1;

    public static void RegistrarBloqueos() { }
    public static void MantenerBloqueos() { }
    public static Vector3 ResolverBloqueoPeaton(Vector3 pos, float radio) => pos;
}
