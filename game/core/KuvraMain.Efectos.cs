/*
 * Bursts come from one shared emitter that is moved, scaled and tinted before it emits; debris
 * comes from a fixed pool of cubes that are switched on and thrown. Both builders have to run
 * before play, since Explotar and EyectarEscombros only use what already exists. Slow motion is a
 * coroutine that brakes EscalaTiempo and releases it again.
 */
namespace Kuvra;

// What makes a swallow or a hit feel heavy: bursts, debris, slow motion. All is built with the level, nothing in play.
public partial class KuvraMain
{
    const int ESCOMBROS = 40;

    public static readonly Color[] coloresEscombro =
        [new(0.7f, 0.5f, 0.35f), new(0.85f, 0.45f, 0.4f), new(0.6f, 0.6f, 0.65f), new(0.9f, 0.8f, 0.6f)];

    public Particles? explosionCompartida;
    public readonly List<Node> poolEscombros = [];
    /// <summary>
    /// The slot tried last. The next search starts just after it, so cubes are reused in rotation.
    /// </summary>
    public int poolEscombroIdx;

    void ConstruirExplosiones()
    {
        explosionCompartida = new Node("Explosiones").Add<Particles>();
        explosionCompartida.Size = new(0.25f, 0.7f);
        explosionCompartida.Life = new(0.35f, 0.8f);
        explosionCompartida.Speed = new(4f, 9f);
        explosionCompartida.Max = 500;
        explosionCompartida.Gravity = 1.2f;
        explosionCompartida.Shape = EmitterShape.Sphere;
        explosionCompartida.Radius = 0.4f;
        explosionCompartida.AlphaOverLife = Curve.FadeLate;
        explosionCompartida.Material = Fabrica.MatParticulas();
    }

    void ConstruirEscombros()
    {
        for (int i = 0; i < ESCOMBROS; i++)
        {
            // The colour is drawn once here; EyectarEscombros renews size, place and motion, but
            // not the material.
            Material color = Fabrica.Lit(coloresEscombro[Rng.Range(0, coloresEscombro.Length)]);
            Node cubo = Fabrica.Prim(Shape.Cube, "EscombroFisico", Node, color, default, default, Vector3.One);
            cubo.Add<Body>();
            cubo.Add<EscombroFugaz>();
            // Inactive means free: EscombroLibre hands out only cubes that are switched off.
            cubo.Active = false;
            poolEscombros.Add(cubo);
        }
    }

    public void ExplotarPublico(Vector3 pos, Color c, int cantidad) => Explotar(pos, c, cantidad);
    public void EscombrosPublico(int cantidad, Vector3 origen) => EyectarEscombros(cantidad, origen);

    /// <summary>Flashes and shakes the picture as much as the moment is worth.</summary>
    internal void Estruendo(float destello, float sacudida, float fov = 0f)
    {
        // Set outright, so a weaker flash replaces a stronger one.
        flash = destello;
        camara.Sacudir(sacudida);
        camara.KickFov(fov);
    }

    /// <summary>Slow motion for so many real seconds.</summary>
    public void HitStopPublico(float dur) => Run(HitStop(dur));

    void Explotar(Vector3 pos, Color c, int cantidad)
    {
        if (!explosionCompartida.Alive()) return;
        explosionCompartida.Node.Position = pos;
        // Seen from ever farther away, it grows with the storm like everything about it.
        explosionCompartida.Node.LocalScale = new(tornado.escalaActual);
        explosionCompartida.ColorA = explosionCompartida.ColorB = c;
        explosionCompartida.Emit(cantidad);
    }

    void EyectarEscombros(int cantidad, Vector3 origen)
    {
        for (int i = 0; i < cantidad; i++)
        {
            // With the pool used up the rest is dropped: six pieces asked for with four cubes free
            // throws four.
            if (EscombroLibre() is not { } cubo) return;
            cubo.LocalScale = new Vector3(Rng.Range(0.25f, 0.65f));
            cubo.Position = origen + Rng.InBall() * 1.2f;
            cubo.Rotation = Rng.AnyTurn();
            cubo.Active = true;

            float rumbo = Rng.Below1() * Calc.TAU;
            var cuerpo = cubo.Get<Body>()!;
            // One heading around the vertical axis, with separate speeds for x and z, so the
            // horizontal speed stays between 6 and 14. The upward part is at least 6, so each
            // piece starts by rising.
            cuerpo.Velocity = new(Rng.Range(6f, 14f) * Calc.Cos(rumbo), Rng.Range(6f, 13f), Rng.Range(6f, 14f) * Calc.Sin(rumbo));
            cuerpo.Spin = Rng.InBall() * 12f;
            cubo.Get<EscombroFugaz>()!.Reiniciar();
        }
    }

    Node? EscombroLibre()
    {
        for (int i = 0; i < poolEscombros.Count; i++)
        {
            // Steps before it looks and wraps from 39 to 0, so one call tries each slot once. With
            // an empty pool the loop doesn't run, and the modulo never divides by zero.
            poolEscombroIdx = (poolEscombroIdx + 1) % poolEscombros.Count;
            if (!poolEscombros[poolEscombroIdx].Active) return poolEscombros[poolEscombroIdx];
        }
        return null;
    }

    static IEnumerator<Wait> HitStop(float dur)
    {
        // When Frenar refuses, this leaves without Soltar, so a call releases only a brake it took
        // itself.
        if (!EscalaTiempo.Frenar()) yield break;
        // Real seconds, because scaled ones would be stretched by the slow motion itself.
        yield return Wait.RealSeconds(dur);
        EscalaTiempo.Soltar();
    }

    // Only phones vibrate. The calls stay: they mark what a player should feel.
    public static void Vibrar() { }
    void VibrarTrago(int clase) { }
}
