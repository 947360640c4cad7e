namespace Kuvra;

public sealed class BoteFlotante : Behaviour
{
    public Quaternion baseRot = Quaternion.Identity;
    public float baseY, fase;
    public Succionable? succ;
}

public sealed class PelotaNPC : Behaviour
{
    public Vector3 dir;
    public float timer;
    public Vector3 centro;
    public void Patear() { }
}

/// <summary>A tethered balloon.</summary>
public sealed class GloboNPC : Behaviour;

/// <summary>A hot-air balloon that drifts over the town.</summary>
public sealed class GloboAereoNPC : Behaviour
{
    public static void Crear(Node padre) { }
}
