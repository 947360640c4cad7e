namespace Kuvra;

/// <summary>Far lightning: a flash in the sky, a bolt now and then, and the thunder later.</summary>
public sealed class TormentaCielo : Behaviour
{
    public void Inicializar(List<Node> nubesDelPueblo, float nivelTormenta) { }
    public void DispararAhora() { }
    public Node? RayoGO(int i) => null;
    public static float Golpe(float t, float g, float a) => 0f;
    public void Intervalo(out float mn, out float mx) => mn = mx = 10f;
}
