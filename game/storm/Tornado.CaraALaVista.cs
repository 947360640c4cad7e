namespace Kuvra;

/// <summary>Keeps the face in sight: it comes out from behind the slabs, and what flies round the body learns where to make way.</summary>
public partial class Tornado
{
    const float CARA_TALLER = 0.5f;                       // metres before the axis in the workshop
    const float CARETA_AFUERA = 2.2f;                     // metres per unit of lean towards the viewer
    const float CARA_LIBRE = 2f;                          // metres round the face that stay clear
    const float OJO_Y_CEJA = 0.3f;                        // metres over an eye's middle: that of eye and brow together

    // In the body's own space, found once a frame: where the face looks, level; its middle; the way from there to the viewer.
    Vector3 frente, centroCara, alEspectador;
    Vector3 centroIzq, centroDer;                         // of each eye with its brow
    float lejosEspectador;

    // ── before the slabs ────────────────────────────────────────────────────
    // After the camera has moved, or the face would tremble.
    protected override void LateStep(float dt)
    {
        if (!visual.Alive() || !ojos.Alive() || !cara.Alive()) return;
        // Only on the turntable one sees the face from the side; there it must not float beside the body.
        float afuera = TallerSkins.Girando ? CARA_TALLER : CARA_FRENTE;
        if (partida != null && partida.camara.Alive()) afuera += Asoma(visual, ojos, partida.camara.Node.Position);
        cara.LocalPosition = new(0f, 0f, afuera);
        UbicarCara(visual, ojos, cara);
    }

    /// <summary>Metres that the face comes forward: seen from above, the slabs over it would swallow the brows.</summary>
    static float Asoma(Node cuerpo, Node ojos, Vector3 camara)
    {
        Vector3 via = (camara - ojos.Position).Unit();
        float mira = Calc.SmoothStep(0.5f, 0.9f, Vector3.Dot(ojos.Forward, via.Flat().Unit()));   // on the turntable it looks elsewhere
        return mira * CARETA_AFUERA * MathF.Max(0f, Vector3.Dot(cuerpo.Up, via));
    }

    // ── for arcs, ribbons and dirt ──────────────────────────────────────────
    void UbicarCara(Node cuerpo, Node ojos, Node cara)
    {
        frente = cuerpo.DirectionToLocal(ojos.Forward).Flat().Unit();
        centroCara = cuerpo.PointToLocal(cara.PointToWorld(new(0f, 0f, OJO_FRENTE)));
        Vector3 via = Camera.Main is { } ojo ? cuerpo.PointToLocal(ojo.Node.Position) - centroCara : frente;
        lejosEspectador = via.Length();
        alEspectador = via.Unit();
        centroIzq = cuerpo.PointToLocal(cara.PointToWorld(new(-ojoSepX, OJO_Y_CEJA, OJO_FRENTE)));
        centroDer = cuerpo.PointToLocal(cara.PointToWorld(new(ojoSepX, OJO_Y_CEJA, OJO_FRENTE)));
    }

    /// <summary>How far from the nearer eye the viewer sees a place in the body's space.</summary>
    float LejosDeLosOjos(Vector3 p)
    {
        Vector3 espectador = centroCara + lejosEspectador * alEspectador, via = (p - espectador).Unit();
        float Lejos(Vector3 ojo) => Vector3.Cross(ojo - espectador, via).Length();
        return MathF.Min(Lejos(centroIzq), Lejos(centroDer));
    }

    /// <summary>To the viewer a place of the town is behind the face, or so near to it that what rings the place would ring an eye.</summary>
    /// <param name="aire">Metres from an eye's middle.</param>
    public bool TapaConLaCara(Vector3 sitio, float aire) =>
        visual.Alive() && visual.PointToLocal(BentWorld.Bend(sitio)) is var p
        && Vector3.Dot(p - centroCara, alEspectador) < 0f && LejosDeLosOjos(p) < aire;

    /// <summary>
    /// Share that shows of something flying round the body, by its direction and its place in the body's space: none of it
    /// right before the eyes, nor where the viewer sees it across them.
    /// </summary>
    internal float FueraDeLaCara(float cos, float sin, Vector3 p)
    {
        float delante = Calc.SmoothStep(0.1f, 0.5f, cos * frente.X + sin * frente.Z);
        if (delante <= 0f) return 1f;
        float tapa = 1f - Calc.SmoothStep(0.75f * CARA_LIBRE, 1.25f * CARA_LIBRE, MathF.Abs(p.Y - caraY));

        Vector3 v = p - centroCara;
        float antes = Vector3.Dot(v, alEspectador);
        if (antes > 0f && antes < lejosEspectador)
        {
            // What is nearer to the viewer covers what lies farther inwards than it does itself.
            float aparta = (v - antes * alEspectador).Length() * lejosEspectador / (lejosEspectador - antes);
            tapa = MathF.Max(tapa, 1f - Calc.SmoothStep(CARA_LIBRE, 1.5f * CARA_LIBRE, aparta));
        }
        return 1f - delante * tapa;
    }
}
