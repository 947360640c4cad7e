namespace Kuvra;

/// <summary>One of the pooled cubes that fly around after a big bite. Shrinks at the end and waits for the next one.</summary>
public sealed class EscombroFugaz : Behaviour
{
    const float VIDA = 3.2f, ENCOGE = 0.6f;   // seconds, and how many of them it shrinks

    public float vida = VIDA;
    public Vector3 escala0;
    Body rb = null!;

    protected override void Wake() => rb = Node.Get<Body>()!;

    public void Reiniciar()
    {
        vida = VIDA;
        escala0 = Node.LocalScale;
    }

    protected override void Step(float dt)
    {
        vida -= dt;
        if (vida < ENCOGE) Node.LocalScale = escala0 * MathF.Max(0.01f, vida / ENCOGE);
        if (vida > 0f) return;
        rb.Velocity = rb.Spin = Vector3.Zero;
        Node.Active = false;
    }
}
