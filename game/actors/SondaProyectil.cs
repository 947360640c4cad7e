namespace Kuvra;

/// <summary>A homing probe. The player's blow turns it back, once.</summary>
public partial class SondaProyectil : Behaviour
{
    public static readonly List<SondaProyectil> Todas = [];

    public Vector3 vel;
    public float vida = 3.5f;
    public bool reflejada;

    public static void Disparar(Vector3 origen, Vector3 dir) { }
    public void Reflejar() { }
}
