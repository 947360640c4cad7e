namespace Kuvra;

/// <summary>One of the pooled cubes that fly around after a big bite.</summary>
public sealed class EscombroFugaz : Behaviour
{
    public float vida = 3.2f;
    public Vector3 escala0;

    public void Reiniciar() { }
}
