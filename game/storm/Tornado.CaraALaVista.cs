namespace Kuvra;

/// <summary>Keeps the face in sight: it comes out from behind the slabs, and what flies round the body learns where to make way.</summary>
public partial class Tornado
{
    const float CARA_TALLER = 0.5f;                       // metres before the axis in the workshop
    const float CARETA_AFUERA = 2.2f;                     // metres per unit of lean towards the viewer
    const float ACERCA_MAX = 0.4f;                        // share of the way to the viewer that the face may come
    const float ACERCA_VEL = 8f, ALEJA_VEL = 0.3f;        // such shares per second
    const float CARA_LIBRE = 2f;                          // metres round the face that stay clear
    const float OJO_Y_CEJA = 0.3f;                        // metres over an eye's middle: that of eye and brow together

    // In the body's own space, found once a frame: where the face looks, level; its middle; the way from there to the viewer.
    Vector3 frente, centroCara, alEspectador;
    Vector3 centroIzq, centroDer;                         // of each eye with its brow
    float lejosEspectador;
    float acercada;                                       // how far the face has come to the viewer

    // ── before the slabs ────────────────────────────────────────────────────
    // After the camera has moved, or the face would tremble.
    protected override void LateStep(float dt)
    {
        if (!visual.Alive() || !ojos.Alive() || !cara.Alive()) return;
        // Only on the turntable one sees the face from the side; there it must not float beside the body.
        cara.LocalPosition = new(0f, 0f, TallerSkins.Girando ? CARA_TALLER : CARA_FRENTE);
        cara.LocalScale = Vector3.One;
        if (partida != null && partida.camara.Alive()) Asomar(visual, ojos, cara, partida.camara.Node.Position, dt);
        UbicarCara(visual, ojos, cara);
    }

    /// <summary>Seen from above, or leaning towards the viewer, the slabs over the face would swallow the brows.</summary>
    void Asomar(Node cuerpo, Node ojos, Node cara, Vector3 camara, float dt)
    {
        Vector3 alOjo = (camara - ojos.Position).Unit();
        float mira = Calc.SmoothStep(0.5f, 0.9f, Vector3.Dot(ojos.Forward, alOjo.Flat().Unit()));
        if (mira <= 0f) return;   // on the turntable it looks elsewhere
        cara.LocalPosition += new Vector3(0f, 0f, mira * CARETA_AFUERA * MathF.Max(0f, Vector3.Dot(cuerpo.Up, alOjo)));
        // What a wild swing still puts before it, it passes on the viewer's own line of sight, as much smaller as it is
        // nearer: nobody sees it move. Not at once, for the sake of its shadow.
        float meta = MathF.Min(ACERCA_MAX, MathF.Max(
            Tapada(cuerpo, cara.PointToWorld(new(0f, cejaY + 0.3f, CEJA_FRENTE)), camara),
            Tapada(cuerpo, cara.PointToWorld(new(0f, 0.5f * ojoEscYBase, OJO_FRENTE - 0.2f)), camara)));
        acercada = Calc.MoveTowards(acercada, meta, (meta > acercada ? ACERCA_VEL : ALEJA_VEL) * dt);
        float k = mira * acercada;
        if (k <= 0f) return;
        // The world sinks less where it is now.
        Vector3 antes = cara.PointToWorld(new(0f, 0f, OJO_FRENTE)), ahora = Vector3.Lerp(antes, camara, k);
        float sube = BentWorld.Drop(ahora.X, ahora.Z) - (1f - k) * BentWorld.Drop(antes.X, antes.Z);
        cara.Position = Vector3.Lerp(cara.Position, camara, k) + sube * Vector3.UnitY;
        cara.LocalScale = new(1f - k);
    }

    /// <summary>Share of the way from a place on the face to the viewer on which slabs stand in between.</summary>
    float Tapada(Node cuerpo, Vector3 lugar, Vector3 camara)
    {
        const float MEDIA_LAJA = 0.2f;                    // metres, half of the thickest one
        Vector3 p = cuerpo.PointToLocal(lugar), via = cuerpo.PointToLocal(camara) - p;
        Vector3 llano = via.Flat().Unit();
        float lejos = Vector3.Dot(via, llano), peor = 0f;
        if (lejos < 1f || MathF.Abs(via.Y) < 0.01f) return 0f;
        for (int i = 0; i < conos.Count; i++)
        {
            Vector3 laja = conos[i].LocalPosition;
            float a = (laja.Y - MEDIA_LAJA - p.Y) / via.Y, b = (laja.Y + MEDIA_LAJA - p.Y) / via.Y;
            float entra = MathF.Max(0f, MathF.Min(a, b)), sale = MathF.Max(a, b);
            // As far as its corner reaches: it spins.
            float borde = (Vector3.Dot(laja - p, llano) + ESQUINA * 0.5f * escBaseConos[i].X) / lejos;
            if (entra < sale && entra < borde) peor = MathF.Max(peor, MathF.Min(sale, borde));
        }
        return peor;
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

    /// <summary>How far from the nearer eye the viewer sees a place in the body's space, in metres of the face.</summary>
    float LejosDeLosOjos(Vector3 p)
    {
        Vector3 espectador = centroCara + lejosEspectador * alEspectador, via = (p - espectador).Unit();
        float Lejos(Vector3 ojo) => Vector3.Cross(ojo - espectador, via).Length();
        return MathF.Min(Lejos(centroIzq), Lejos(centroDer)) / (cara.Alive() ? cara.LocalScale.X : 1f);
    }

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
