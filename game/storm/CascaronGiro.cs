/*
 * Carries one small jointed body up and round the funnel of a Tornado for about a second. Lanzar
 * copies shape, colours and start place from its arguments, draws the random rates and switches
 * the node on. From then on Step derives height, angle, size, limb pose and opacity from the
 * elapsed time, and switches the node off at the end or when the storm is gone. Nothing is
 * destroyed here, so another Lanzar can start the same node afresh.
 */
namespace Kuvra;

/// <summary>One swallowed creature's likeness: flung round the funnel's wall, tumbling and flapping, gone in a second.</summary>
public sealed class CascaronGiro : Behaviour
{
    const float ALETEO = 65f;                             // degrees
    const float TOPE = 8.2f;                              // no shell climbs higher, in storm scales

    public Node? cuerpo, cabeza, miembroA, miembroB;
    public Material? matCuerpo, matCabeza, matMiembro;    // both limbs share one

    Tornado? torn;
    float vida, dur = 1f;                                 // seconds since the start, and in all
    float ang, velAng, h0, hTop;                          // way round and up the funnel
    float esc0;                                           // size at the start
    float faseM, velFlap, largoM;                         // limbs: radians, radians per second, metres
    Tornado.Aleteo modo;
    Vector3 hombro, giro;                                 // giro: degrees per second
    Color cA, cB, cC;                                     // body, head, limbs
    float alfaPrev = -1f;

    public void Lanzar(Tornado t, in Tornado.FormaBicho f, Vector3 pos, float escBicho)
    {
        torn = t;
        float e = MathF.Max(t.escalaActual, 0.05f);
        Vector3 d = pos - t.Node.Position;
        h0 = Calc.Clamp(d.Y, 1.8f * e, 5.5f * e);
        // In storm scales: a start at 2 climbs to 6.2, but one at 5.5 stops at 8.2 instead of 9.7.
        hTop = MathF.Min(h0 + 4.2f * e, TOPE * e);
        // Right on the axis there is no direction to read, so chance picks one.
        ang = d.X * d.X + d.Z * d.Z > 0.0001f ? MathF.Atan2(d.Z, d.X) : Rng.Unit() * Calc.TAU;
        dur = Rng.Range(0.85f, 1.1f);
        vida = 0f;
        // Two full turns in a lifetime, however long that is.
        velAng = 2f * Calc.TAU / dur;
        esc0 = MathF.Max(escBicho, 0.05f) * f.boost;
        modo = f.modo;
        largoM = modo == Tornado.Aleteo.ComoAlas ? f.miembro.X : f.miembro.Y;
        hombro = f.hombro;

        faseM = Rng.Unit() * Calc.TAU;
        velFlap = Rng.Range(17f, 26f);
        float x = Rng.Range(220f, 430f) * Signo(), y = Rng.Range(180f, 340f), z = Rng.Range(120f, 270f) * Signo();
        giro = new(x, y, z);

        if (cuerpo.Alive()) cuerpo.LocalScale = f.cuerpo;
        if (cabeza.Alive()) { cabeza.LocalScale = f.cabeza; cabeza.LocalPosition = f.posCabeza; }
        if (miembroA.Alive()) miembroA.LocalScale = f.miembro;
        if (miembroB.Alive()) miembroB.LocalScale = f.miembro;
        (cA, cB, cC) = (f.colCuerpo, f.colCabeza, f.colMiembro);
        // No real opacity equals -1, so the next Pintar surely writes the new colours, even if the
        // last one painted was also 1.
        alfaPrev = -1f;
        Pintar(1f);

        Node.Position = pos;
        Node.Rotation = Rng.AnyTurn();
        Node.LocalScale = new(esc0);
        Node.Active = true;
    }

    static float Signo() => Rng.Unit() < 0.5f ? -1f : 1f;

    protected override void Step(float dt)
    {
        vida += dt;
        if (!torn.Alive() || vida >= dur)
        {
            Node.Active = false;
            return;
        }
        float u = vida / dur, h = h0 + (hTop - h0) * u;
        ang += dt * velAng;
        // Follows the wall as it is at this height now; the floor of half a storm scale keeps the
        // path from shrinking onto the axis.
        float r = MathF.Max(1.03f * torn.RadioParedA(h), 0.5f * MathF.Max(torn.escalaActual, 0.05f));
        Node.Position = torn.Node.Position + new Vector3(r * Calc.Cos(ang), h, r * Calc.Sin(ang));
        // Size runs from 0.5 to 1.12 at u = 0.12, then down to 0.32 at the end.
        float tam = u < 0.12f ? 0.5f + 0.62f * u / 0.12f : 1.12f - 0.8f * Calc.Clamp01((u - 0.12f) / 0.88f);   // pops, then dwindles
        Node.LocalScale = new(esc0 * tam);
        Node.Rotate(giro * dt);
        Aletear(ALETEO * Calc.Sin(vida * velFlap + faseM));
        // Opaque until u = 0.55, then linear: half gone at 0.775.
        Pintar(u < 0.55f ? 1f : 1f - (u - 0.55f) / 0.45f);
    }

    void Aletear(float g)
    {
        if (!miembroA.Alive() || !miembroB.Alive()) return;
        Quaternion a = modo == Tornado.Aleteo.AdelanteYAtras ? Turn.Euler(g, 0f, 0f) : Turn.Euler(0f, 0f, g);
        // The opposite turn makes the limbs mirror each other.
        Quaternion b = Quaternion.Conjugate(a);
        Vector3 brazoA = modo == Tornado.Aleteo.ComoAlas ? new(0.5f * largoM, 0f, 0f) : new(0f, -0.5f * largoM, 0f);
        Vector3 brazoB = modo == Tornado.Aleteo.ComoAlas ? -brazoA : brazoA;
        miembroA.LocalRotation = a;
        miembroB.LocalRotation = b;
        // A limb is placed by its middle, so half its length is turned along with it; that keeps
        // its inner end fixed at the shoulder.
        miembroA.LocalPosition = a.Apply(brazoA) + hombro;
        miembroB.LocalPosition = b.Apply(brazoB) + new Vector3(-hombro.X, hombro.Y, -hombro.Z);
    }

    public void Pintar(float alfa)
    {
        // Spares the materials while opacity stands still.
        if (alfa == alfaPrev) return;
        alfaPrev = alfa;
        if (matCuerpo.Alive()) matCuerpo.BaseColor = cA = cA.WithAlpha(alfa);
        if (matCabeza.Alive()) matCabeza.BaseColor = cB = cB.WithAlpha(alfa);
        if (matMiembro.Alive()) matMiembro.BaseColor = cC = cC.WithAlpha(alfa);
    }
}
