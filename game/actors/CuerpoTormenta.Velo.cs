namespace Kuvra;

// An enemy between the camera and the player would fill the picture. From the lowest slab that stands before the player's
// face upwards it thins out to a veil. The body keeps its shape, because a lower one is the warning of a strike.
public sealed partial class CuerpoTormenta
{
    const float VELA = 7f, DESVELA = 2.5f;          // how fast a slab thins out and comes back, per second
    const float VELO = 0.55f;                       // opacity of all the slabs that the eye looks through
    const float VELO_AGACHADO = 0.75f;              // denser while it crouches: that warning must not be missed
    const float VELO_EN_LENTE = 0.3f, LEJOS = 30f;  // share of that right at the camera, where it tints everything; metres until all of it
    const float VELO_DESDE = 0.9f;                  // of one slab, at the first moment
    const int LAJAS_DEL_VELO = 11;                  // about so many of a whole funnel stay: each costs a layer over the picture
    const float CAPAS_MAX = 4f;                     // of them behind one another
    const float PREVE = 0.2f;                       // seconds: else a ram is past the camera before it is seen through
    const float ESQUINA = 0.65f;                    // of its side: how far a spinning slab reaches
    const float CEJAS_ARRIBA = 1.5f;                // metres over the eyes to which the face may show
    const float CARA_MIN = 0.001f;                  // size of a face that is gone; at 0 it could not turn
    const float LENTE = 3f;                         // metres round the camera: that near, a slab beside the way covers half the picture

    // The player's face, metres at his scale 1
    const float CARA_DESDE = 3.2f, CARA_HASTA = 6.2f, CARA_ANCHO = 2f;   // heights, and half the width
    const float CARA_FRENTE = 2f;                   // before his axis: what begins behind that hides nothing of it

    struct Velo
    {
        public MeshDrawer dibujo;
        public Material? material;                  // none until the slab first stands in the way
        public float cuanto;                        // 0 solid, 1 thinned out
    }

    readonly Velo[] velos;
    bool agachado;

    /// <summary>The way from the camera to the player's face; direction and length are level.</summary>
    readonly record struct Vista(Vector3 Ojo, Vector3 Rumbo, float Largo, float Escala)
    {
        public bool TapadaPor(Vector3 laja, float radio, float grosor)
        {
            Vector3 hasta = (laja - Ojo).Flat();
            float adelante = Vector3.Dot(hasta, Rumbo), alCostado = (hasta - adelante * Rumbo).Length();
            if (adelante + radio < 0f || adelante - radio > Largo - CARA_FRENTE * Escala) return false;

            // The sight widens from the lens to the whole face; between these shares of its way it passes the slab.
            float cerca = Calc.Clamp01((adelante - radio) / Largo), lejos = Calc.Clamp01((adelante + radio) / Largo);
            float piso = Calc.Lerp(Ojo.Y - LENTE, CARA_DESDE * Escala, Ojo.Y - LENTE > CARA_DESDE * Escala ? lejos : cerca);
            float techo = Calc.Lerp(Ojo.Y + LENTE, CARA_HASTA * Escala, Ojo.Y + LENTE > CARA_HASTA * Escala ? cerca : lejos);
            return alCostado < radio + Calc.Lerp(LENTE, CARA_ANCHO * Escala, lejos) && laja.Y + grosor > piso && laja.Y - grosor < techo;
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
        Vector3 ojo = Camera.Main?.Node.Position ?? default;
        float escala = visual.Parent!.LocalScale.X, inclinacion = visual.Up.Flat().Length();
        bool tapa = false;                          // once true, for all above: a solid top would float
        for (int k = 0; k < velos.Length; k++)
        {
            Vector3 lugar = BentWorld.Bend(conos[k].Position), tam = escala * conos[k].LocalScale;
            float radio = ESQUINA * tam.X, grosor = tam.Y + inclinacion * radio;
            tapa = tapa || vista is { } v && (v.TapadaPor(lugar, radio, grosor) || v.TapadaPor(lugar + PREVE * velocidad, radio, grosor));
            if (tapa || velos[k].cuanto > 0f) Velar(k, Calc.Clamp01(velos[k].cuanto + (tapa ? VELA : -DESVELA) * dt), lugar - ojo);
        }

        // The face goes with the slab that stands behind its brows for who looks down on it: over the veil, they would float alone.
        int lajaDeLaCara = Calc.Round((OJOS_Y + CEJAS_ARRIBA - PIE) / Fabrica.RIVAL_ALTO * (velos.Length - 1));
        ojos.LocalScale = new(MathF.Max(1f - velos[lajaDeLaCara].cuanto, CARA_MIN));
    }

    void Velar(int k, float cuanto, Vector3 mirada)
    {
        ref Velo velo = ref velos[k];
        velo.cuanto = cuanto;
        velo.material ??= Propio(Fabrica.Transp(Color.Clear));
        float opacidad = Calc.Lerp(VELO_DESDE, OpacidadEnElVelo(k, mirada), cuanto);
        velo.material.BaseColor = matsConos[k].BaseColor.WithAlpha(opacidad);
        velo.dibujo.Material = cuanto > 0f ? velo.material : matsConos[k];
        velo.dibujo.Enabled = opacidad > 0f;        // the node's switch belongs to the fight, which tears slabs off
    }

    /// <summary>Seen from the side a slab is alone; from above or below several cover each other, and each has to be fainter.</summary>
    float OpacidadEnElVelo(int k, Vector3 mirada)
    {
        int cadaCuantas = Calc.Round(velos.Length / (float)LAJAS_DEL_VELO);
        if ((velos.Length - 1 - k) % cadaCuantas != 0) return 0f;   // counted from the top: it keeps its height
        float cruza = conos[k].LocalScale.X * MathF.Abs(Vector3.Dot(mirada.Unit(), visual.Up));   // metres up or down on the way through
        float capas = Calc.Clamp(cruza * LAJAS_DEL_VELO / Fabrica.RIVAL_ALTO, 1f, CAPAS_MAX);
        float todas = (agachado ? VELO_AGACHADO : VELO) * Calc.Lerp(VELO_EN_LENTE, 1f, mirada.Length() / LEJOS);
        return 1f - MathF.Pow(1f - todas, 1f / capas);
    }
}
