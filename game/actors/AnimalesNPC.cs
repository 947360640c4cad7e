namespace Kuvra;

public sealed class VacaNPC : Behaviour
{
    public Vector3 dir;
    public float timer;
    public void Cambiar() { }
}

public sealed class AnimalNPC : Behaviour
{
    public float velocidad = 0.6f, pausaMin = 1.5f, pausaMax = 4f, caminataMin = 1.5f, caminataMax = 4f;
    public float radioCorral = 5f, pasoHz = 3f, amplitudPata = 28f, cabeceo = 14f;
    public Vector3 corral, dir = Vector3.UnitX;
    public float timer;
    public bool pastando = true;
    public float fase;
    public Node? cabeza;
    public readonly Node?[] patas = new Node?[4];
    public readonly Quaternion[] patasBase = new Quaternion[4];
    public int nPatas;
    public Quaternion cabezaBase = Quaternion.Identity;
    public Succionable? succ;
    public void Pastar() { }
    public void Caminar() { }
}

public sealed class PerroNPC : Behaviour
{
    public Vector3 dir;
    public float timer, ladridoCooldown;
}
