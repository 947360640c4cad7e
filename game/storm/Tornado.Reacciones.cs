namespace Kuvra;

/// <summary>How the storm grows, and what it makes of the things that happen to it.</summary>
public partial class Tornado
{
    public const float POP_DUR = 0.5f;

    public void SubirNivel(int n) { }
    public void ModoAncestral() { }
    public float MultPop(float dt) => 1f;
    public void DispararPop() { }
    public void Golpe() { }
    public void Eructar() { }
    public void Empujar(Vector3 impulso) { }
    public void Squash() { }
    public void Festejar(int n) { }
}
