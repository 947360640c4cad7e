/*
 * Disparar builds the probe's node and gives it its speed; from then on Step steers, moves and
 * tests it each frame. Until Reflejar is called it homes on the player's storm and can hit only
 * that; afterwards it flies straight and can hit only a truck. Buildings stop it in both states,
 * and any hit, or the end of its time, destroys the node.
 */
namespace Kuvra;

/// <summary>A homing probe. The player's blow turns it back, once: then it brings him the truck that it finds.</summary>
public sealed class SondaProyectil : Behaviour
{
    const float VEL = 17f;                          // metres per second
    const float GUIA = 0.55f, GUIA_CERCA = 0.15f, CERCA = 7f;   // how hard it steers; near the storm it can be dodged

    /// <summary>Those in the air.</summary>
    public static readonly List<SondaProyectil> Todas = [];

    public Vector3 vel;
    public float vida = 3.5f;                       // seconds left
    public bool reflejada;

    protected override void OnEnable() => Todas.Add(this);
    protected override void OnDisable() => Todas.Remove(this);

    /// <summary>
    /// Speed is VEL times dir, so dir should have length 1; steering later pulls any other speed
    /// towards VEL.
    /// </summary>
    public static void Disparar(Vector3 origen, Vector3 dir)
    {
        var sonda = new Node("Sonda", null, origen);
        Material luz = Fabrica.Emisivo(new(0.4f, 0.95f, 1f), new(0.3f, 0.9f, 1f), 3f);
        Fabrica.Bola("Bulbo", sonda, luz, sombra: true, seg: 5, anillos: 3, Vector3.Zero, Vector3.Zero, new(0.35f));
        EstelaProyectil.Poner(sonda, ancho: 0.25f, anchoFinal: 0.02f, dura: 0.35f, new(0.5f, 0.95f, 1f, 0.8f), new(0.5f, 0.95f, 1f, 0f));
        sonda.Add<SondaProyectil>().vel = VEL * dir;
    }

    public void Reflejar()
    {
        if (reflejada) return;
        reflejada = true;
        // From 17 m/s it goes back at 22.1, plus 4 upwards. The seconds left are not renewed.
        vel = -1.3f * vel + new Vector3(0f, 4f, 0f);
        if (Node.GetBelow<MeshDrawer>() is { } bulbo) bulbo.Material = Fabrica.Emisivo(new(1f, 0.6f, 0.9f), new(1f, 0.4f, 0.8f), 3f);
    }

    protected override void Step(float dt)
    {
        // The hit tests below read the storm without asking again whether it lives.
        if (KuvraMain.I is not { } m || !m.tornado.Alive()) { Node.Destroy(); return; }
        Tornado t = m.tornado;
        Vector3 pos = Node.Position;
        if (!reflejada)
        {
            Vector3 falta = t.Node.Position + new Vector3(0f, 2f * t.escalaActual, 0f) - pos;
            float guia = falta.LengthSquared() < CERCA * CERCA ? GUIA_CERCA : GUIA;
            // Closes a share of the gap to the wanted velocity: at 0.02 s, 1.1 % far off and 0.3 %
            // within 7 m.
            vel += (VEL * falta.Unit() - vel) * Calc.Clamp01(guia * dt);
        }
        pos += vel * dt;
        Node.Position = pos;

        // Buildings come first, so one shields a storm or truck in reach behind it.
        if (DaEnUnEdificio(pos)) { Reventar(m, pos); return; }
        if (reflejada ? DaEnUnaCamioneta(m, pos) : DaEnLaTormenta(m, pos)) { Node.Destroy(); return; }
        vida -= dt;
        if (vida <= 0f || pos.Y < -1f) Node.Destroy();
    }

    static bool DaEnUnEdificio(Vector3 pos)
    {
        List<Obstructor> edificios = GeneradorPueblo.Obstructores;
        for (int i = 0; i < edificios.Count; i++)
        {
            Obstructor e = edificios[i];
            float x = pos.X - e.X, z = pos.Z - e.Z;
            // An upright cylinder with no lower limit; its top counts, its rim does not.
            if (pos.Y <= e.Tope && x * x + z * z < e.Radio * e.Radio) return true;
        }
        return false;
    }

    void Reventar(KuvraMain m, Vector3 pos)
    {
        m.ExplotarPublico(pos, new(1f, 0.75f, 0.3f), 12);
        AudioKuvra.Zap(0.3f, 0.9f);
        Node.Destroy();
    }

    static bool DaEnUnaCamioneta(KuvraMain m, Vector3 pos)
    {
        for (int i = m.cazadores.Count - 1; i >= 0; i--)
        {
            CazatormentaNPC c = m.cazadores[i];
            if (!c.Alive() || Calc.FlatDistanceSquared(c.Node.Position, pos) >= 2.5f * 2.5f) continue;
            // Without a Succionable the truck stays, yet the probe is spent.
            c.Node.Get<Succionable>()?.Absorber(m.tornado.Node);
            return true;
        }
        return false;
    }

    static bool DaEnLaTormenta(KuvraMain m, Vector3 pos)
    {
        // Level distance only, height is ignored: at scale 1 the reach is 1.9 m.
        float radio = 1.3f * m.tornado.escalaActual + 0.6f;
        if (Calc.FlatDistanceSquared(m.tornado.Node.Position, pos) >= radio * radio) return false;
        m.SondaImpacto(pos);
        return true;
    }
}
