namespace Kuvra;

/// <summary>Carries its object along a straight lane; past one end it comes in at the other.</summary>
public sealed class NubeDrift : Behaviour
{
    public Vector3 centro, eje = Vector3.UnitX, lateral;
    public float largo = 148f, vel = 1.5f, t;    // half length, metres per second, place on the lane
    public bool listo;

    public void Configurar(Vector3 centroCarril, Vector3 ejeDeriva, float medioLargo, float velocidad)
    {
        centro = centroCarril;
        eje = ejeDeriva.LengthSquared() > 1e-6f ? Vector3.Normalize(ejeDeriva) : Vector3.UnitX;
        largo = MathF.Max(medioLargo, 10f);
        vel = velocidad;
        Vector3 hasta = Node.Position - centro;
        t = Vector3.Dot(hasta, eje);
        lateral = hasta - eje * t;
        Volver();
        listo = true;
    }

    void Volver()
    {
        if (t > largo) t -= 2f * largo;
        else if (t < -largo) t += 2f * largo;
    }

    protected override void Start()
    {
        if (!listo) Configurar(Vector3.Zero, Vector3.UnitX, GeneradorPueblo.MITAD + 40f, Rng.Range(0.8f, 2.2f));
    }

    protected override void Step(float dt)
    {
        t += vel * dt;
        Volver();
        Node.Position = centro + lateral + eje * t;
    }
}
