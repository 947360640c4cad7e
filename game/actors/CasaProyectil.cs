/*
 * Flies a thrown house in a straight line until it hits, times out or leaves the map. Disparar
 * builds the model with CasaMunicion and sets speed and strength; each Step moves it, then tests
 * either the bosses or the storm, depending on delJugador. A hit, the end of its time and the edge
 * of the map all lead to Reventar, which shows the burst and destroys the node.
 */
namespace Kuvra;

/// <summary>A house thrown flat: by the player at the bosses, or by a boss at the player.</summary>
public sealed class CasaProyectil : Behaviour
{
    const float EMPUJE = 16f;                       // metres per second

    public Vector3 vel;
    public float vida = 2.6f;                       // seconds until it bursts by itself
    public bool delJugador;
    /// <summary>
    /// Only bosses feel it; a hit on the storm goes through SondaImpacto instead. Disparar
    /// overwrites the default.
    /// </summary>
    public float dmg = 12f;

    public static void Disparar(Vector3 origen, Vector3 dir, bool delJugador, float velocidad) =>
        Disparar(origen, dir, delJugador, velocidad, "Casa", 4);

    public static void Disparar(Vector3 origen, Vector3 dir, bool delJugador, float velocidad, string tipo, int clase)
    {
        Node casa = CasaMunicion.ConstruirProp(tipo);
        casa.Name = "CasaProyectil";
        casa.Position = origen;
        casa.LocalScale = new(clase > 3 ? 1.7f : 1.3f);
        CasazoAcosador.Estela(casa, new(0.9f, 0.82f, 0.65f, 0.7f));
        var tiro = casa.Add<CasaProyectil>();
        (tiro.delJugador, tiro.dmg, tiro.vel) = (delJugador, PamperoNegro.DmgProyectil(clase), dir.Unit() * velocidad);
    }

    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { } m) { Node.Destroy(); return; }
        Node.Position += vel * dt;
        Node.Rotate(320f * dt, 240f * dt, 0f);
        // Before the lifetime check, so a hit in the last frame still counts; true means that the
        // house has already burst.
        if (delJugador ? DaEnUnJefe(m) : DaEnLaTormenta(m)) return;

        vida -= dt;
        float limite = GeneradorPueblo.MITAD + 6f;
        if (vida <= 0f || MathF.Abs(Node.Position.X) > limite || MathF.Abs(Node.Position.Z) > limite) Reventar(m, impacto: false);
    }

    bool DaEnUnJefe(KuvraMain m)
    {
        for (int i = 0; i < PamperoNegro.Vivos.Count; i++)
        {
            PamperoNegro jefe = PamperoNegro.Vivos[i];
            if (!jefe.Alive() || jefe.fase == PamperoNegro.F_CAIDA) continue;
            // Measured flat, so height does not matter: a boss of scale 2 is hit within 4.6 m.
            if (Calc.FlatDistance(jefe.Node.Position, Node.Position) >= 2.3f * jefe.escala) continue;
            Reventar(m, impacto: true);
            jefe.RecibirCasazo(m, vel.Unit(), dmg);
            return true;
        }
        return false;
    }

    bool DaEnLaTormenta(KuvraMain m)
    {
        if (!m.tornado.Alive() || Calc.FlatDistance(m.tornado.Node.Position, Node.Position) >= 1.8f * m.tornado.escalaActual + 1f) return false;
        Reventar(m, impacto: true);
        // Asked before the hit is passed on, so a shield that the hit used up would still spare
        // the storm the push and the freeze.
        bool escudo = m.PoderEnUso("escudo");
        m.SondaImpacto(m.tornado.Node.Position + 2f * Vector3.UnitY, "main.golpe.casazo");
        if (escudo) return true;
        m.tornado.Empujar(EMPUJE * vel.Unit());
        PamperoNegro.MarcarEmpujon();
        m.HitStopPublico(0.1f);
        return true;
    }

    public void Reventar(KuvraMain m, bool impacto)
    {
        // One that hit nothing bursts near the ground, whatever its height.
        Vector3 pos = impacto ? Node.Position : Node.Position with { Y = 0.5f };
        m.ExplotarPublico(pos, new(0.9f, 0.8f, 0.62f), impacto ? 50 : 30);
        m.ExplotarPublico(pos, new(0.78f, 0.3f, 0.22f), 20);
        if (impacto)
        {
            VfxKuvra.Soltar("Flash_round_ellow", pos, 1.6f, 3f);
            AudioKuvra.Crujido(0.8f, 0.7f);
        }
        else
        {
            AudioKuvra.Crujido(0.5f, 0.7f);
            AudioKuvra.Puaj(0.4f, 0.9f);
        }
        Node.Destroy();
    }
}
