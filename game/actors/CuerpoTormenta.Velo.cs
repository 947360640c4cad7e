namespace Kuvra;

// An enemy between the camera and the player would fill the picture. The slabs that stand in the way thin out to a veil;
// the body keeps its shape, because a lower one is the warning of a strike.
public sealed partial class CuerpoTormenta
{
    const float VELA = 7f, DESVELA = 2.5f;          // how fast a slab thins out and comes back, per second
    const float VELO_DESDE = 0.85f, VELO = 0.3f;    // opacity at the first moment, and of those that stay
    const float VELO_AGACHADO = 0.5f;               // denser while it crouches: that warning must not be missed
    const int LAJAS_DEL_VELO = 11;                  // about so many of a whole funnel stay: each costs a layer over the picture
    const float PREVE = 0.2f;                       // seconds: else a ram is past the camera before it is seen through
    const float ESQUINA = 0.65f;                    // of its side: how far a spinning slab reaches
    const float LENTE = 3f;                         // metres round the camera: that near, a slab beside the way covers half the picture

    // What stays in sight of the player's storm, metres at its scale 1
    const float VISTO_ALTO = 7f, VISTO_ANCHO = 2.5f;   // height, and half the width
    const float VISTO_FRENTE = 1f;                  // before its axis: what begins behind that hides nothing

    struct Velo
    {
        public MeshDrawer dibujo;
        public Material? material;                  // none until the slab first stands in the way
        public float cuanto;                        // 0 solid, 1 thinned out
    }

    readonly Velo[] velos;
    bool agachado;

    /// <summary>The way from the camera to the player, seen from above.</summary>
    readonly record struct Vista(Vector3 Ojo, Vector3 Rumbo, float Largo, float Escala)
    {
        public bool TapadaPor(Vector3 laja, float radio, float grosor)
        {
            Vector3 hasta = (laja - Ojo).Flat();
            float adelante = Vector3.Dot(hasta, Rumbo), alCostado = (hasta - adelante * Rumbo).Length();
            if (adelante + radio < 0f || adelante - radio > Largo - VISTO_FRENTE * Escala) return false;

            // The sight widens from the lens to the whole storm; between these shares of its way it passes the slab.
            float cerca = Calc.Clamp01((adelante - radio) / Largo), lejos = Calc.Clamp01((adelante + radio) / Largo);
            float piso = Calc.Lerp(Ojo.Y - LENTE, 0f, lejos);
            float techo = Calc.Lerp(Ojo.Y + LENTE, VISTO_ALTO * Escala, Ojo.Y + LENTE > VISTO_ALTO * Escala ? cerca : lejos);
            return alCostado < radio + Calc.Lerp(LENTE, VISTO_ANCHO * Escala, lejos) && laja.Y + grosor > piso && laja.Y - grosor < techo;
        }
    }

    static Vista? VistaAlJugador()
    {
        if (Camera.Main is not { } camara || KuvraMain.I is not { JuegoActivo: true } m || !m.tornado.Alive()) return null;
        Vector3 ojo = camara.Node.Position, via = (m.tornado.Node.Position - ojo).Flat();
        return via.Length() < 1f ? null : new(ojo, via.Unit(), via.Length(), m.tornado.escalaActual);
    }

    void DejarVer(Vector3 velocidad, float dt)
    {
        Vista? vista = VistaAlJugador();
        float escala = visual.Parent!.LocalScale.X, inclinacion = visual.Up.Flat().Length();
        for (int k = 0; k < velos.Length; k++)
        {
            Vector3 lugar = BentWorld.Bend(conos[k].Position), tam = escala * conos[k].LocalScale;
            float radio = ESQUINA * tam.X, grosor = tam.Y + inclinacion * radio;
            bool tapa = vista is { } v && (v.TapadaPor(lugar, radio, grosor) || v.TapadaPor(lugar + PREVE * velocidad, radio, grosor));
            if (tapa || velos[k].cuanto > 0f) Velar(k, Calc.Clamp01(velos[k].cuanto + (tapa ? VELA : -DESVELA) * dt));
        }
    }

    void Velar(int k, float cuanto)
    {
        ref Velo velo = ref velos[k];
        velo.cuanto = cuanto;
        velo.material ??= Propio(Fabrica.Transp(Color.Clear));
        bool queda = (velos.Length - 1 - k) % Calc.Round(velos.Length / (float)LAJAS_DEL_VELO) == 0;   // from the top: it keeps its height
        float opacidad = Calc.Lerp(VELO_DESDE, !queda ? 0f : agachado ? VELO_AGACHADO : VELO, cuanto);
        velo.material.BaseColor = matsConos[k].BaseColor.WithAlpha(opacidad);
        velo.dibujo.Material = cuanto > 0f ? velo.material : matsConos[k];
        velo.dibujo.Enabled = opacidad > 0f;        // the node's switch belongs to the fight, which tears slabs off
    }
}
