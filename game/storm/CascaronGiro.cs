namespace Kuvra;

/// <summary>One swallowed creature's likeness on its way up the funnel.</summary>
public sealed class CascaronGiro : Behaviour
{
    public Node? cuerpo, cabeza, miembroA, miembroB;
    public Material? matCuerpo, matCabeza, matMiembro;

    public void Lanzar(Tornado t, in Tornado.FormaBicho f, Vector3 pos, float escBicho) { }
    public void Pintar(float alfa) { }
}
