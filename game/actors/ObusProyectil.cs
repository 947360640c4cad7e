namespace Kuvra;

/// <summary>A battery's shell: a high arc, a ring on the ground for the last second, a blast.</summary>
public partial class ObusProyectil : Behaviour
{
    public static readonly List<ObusProyectil> Todos = [];

    public static float TiempoDeVuelo(float dist) => 0f;
    public static void Disparar(Vector3 origen, Vector3 objetivo, float tVuelo) { }
    public static void LimpiarTodos() { }
}
