namespace Kuvra;

/// <summary>Electric arcs on the funnel's wall, and small debris that climbs it.</summary>
public partial class Tornado
{
    public const int MAX_ARCOS = 8;

    public static Material? matArco;

    public Node[]? arcos;
    public Mesh[]? arcoMesh;
    public float[]? arcoT, arcoTL, arcoAng, arcoTL2, arcoAng2;

    public Node[]? escombritos;
    public float[]? escFase, escAltura, escVelGiro, escVelSube, escTam;

    public void ConstruirArcos() { }
    public void ActualizarEstatica(float dt, float serpMul, float lagX, float lagZ) { }
    public void ApagarArcos() { }
    public void EscribirArco(int i, float serpMul, float lagX, float lagZ, float grosor) { }
    public void ConstruirEscombritos() { }
    public Particles? CrearPolvo(Node padre) => null;
}
