namespace Kuvra;

/// <summary>A townsperson on foot: strolls, runs from storms, can be thrown through the air.</summary>
public sealed class PersonaNPC : Behaviour
{
    public static readonly List<PersonaNPC> Todas = [];

    public Vector3 dir;
    public float timerDir;
    public float velocidad = 1.3f;
    public bool panico;
    public float gritoCooldown;
    public float faseHop;
    public bool volando;
    public Vector3 velVuelo;
    public float tumbadoRestante;
    public Vector3 escalaBase = Vector3.One;
    public bool escalaAnimada;

    public void CambiarDir() { }
    public void SalirVolando(Vector3 vel) { }
}
