/*
 * Each TutorialTick advances the tutorial, releases the clock, measures whether the player has
 * moved, then asks for whatever step suits the current town. Town index 0 walks a chain in which
 * each step waits until the one before is marked done; later towns have single lessons with
 * conditions of their own. TutorialKuvra remembers what is done, so the checks can run on every
 * tick.
 */
namespace Kuvra;

// Asks for the steps of the tutorial when their moment comes.
public partial class KuvraMain
{
    const float TUT_GRACIA_RELOJ_MAX = 20f;   // seconds for which the first two steps may stop the clock

    public Vector3 tutSpawn;
    public float tutMovAcum, tutGraciaReloj, tutScanT;
    public float tutFallbackCrecerT = -1f;

    void TutorialTick(float dt)
    {
        TutorialKuvra.Tick(Clock.UnscaledDt);
        // Cleared on every tick, so a freeze lasts only while PrimeraLeccion keeps setting it
        // again.
        TutorialKuvra.CongelaReloj = false;
        if (Campania.modoDevastacion) return;

        if (Conduce()) tutMovAcum += dt;
        // Half a second of steering in total, not necessarily in one go, or more than 4 metres
        // from tutSpawn (16 is squared).
        bool seMovio = tutMovAcum >= 0.5f || Vector3.DistanceSquared(Aca, tutSpawn) > 16f;
        switch (Campania.actual)
        {
            case 0:
                PrimeraLeccion(seMovio, dt);
                break;
            case 1 when ControlTactil.HayRafaga && !TutorialKuvra.Hecho("n2.rafaga") && juegoT > 6f && tornado.rafagaCD <= 0f:
                TutorialKuvra.Pedir("n2.rafaga");
                break;
            case 2 when !TutorialKuvra.Hecho("n3.terremoto") && juegoT > 6f && soplidoCooldown <= 0f:
                TutorialKuvra.Pedir("n3.terremoto");
                break;
        }
        if (Campania.actual >= 1) LeccionesDeTodos();

        if ((tutScanT -= dt) > 0f) return;
        tutScanT = 0.25f;
        TutorialKuvra.ObjMundo = ElegirObjetivoMundo(TutorialKuvra.TipoMundoActivo, TutorialKuvra.ObjMundo);
    }

    static bool Conduce() =>
        (ControlTactil.arrastrando && ControlTactil.mov.LengthSquared() > 0.09f)
        || MathF.Abs(Input.Horizontal) > 0.1f || MathF.Abs(Input.Vertical) > 0.1f;

    // Town 1: move, swallow a bin, see the goal, grow. One after the other.
    void PrimeraLeccion(bool seMovio, float dt)
    {
        if (!TutorialKuvra.Hecho("n1.mover"))
        {
            if (seMovio) TutorialKuvra.Completar("n1.mover");
            else if (juegoT > 0.3f) TutorialKuvra.Pedir("n1.mover");
        }
        else if (!TutorialKuvra.Hecho("n1.aspirar"))
        {
            // When HayVivo finds no bin, the step is given up after 8 seconds of play; otherwise
            // the chain would stall here.
            if (TragadosDe("Tacho") > 0) TutorialKuvra.MarcarHecho("n1.aspirar");
            else if (HayVivo("Tacho", CERCA)) TutorialKuvra.Pedir("n1.aspirar");
            else if (juegoT > 8f) TutorialKuvra.MarcarHecho("n1.aspirar");
        }
        else if (!TutorialKuvra.Hecho("n1.objetivo"))
        {
            if (objetivoCumplido) TutorialKuvra.MarcarHecho("n1.objetivo"); else TutorialKuvra.Pedir("n1.objetivo");
        }
        else if (!TutorialKuvra.Hecho("n1.crecer")) LeccionDeCrecer();
        else if (!TutorialKuvra.Hecho("n1.fin") && nivel >= 2) TutorialKuvra.Pedir("n1.fin");

        if (!TutorialKuvra.Hecho("n1.tiempo") && tiempoRestante is < 40f and > 5f && !objetivoCumplido && anuncioT <= 0.3f)
            TutorialKuvra.Pedir("n1.tiempo");

        // Both steps draw on one budget of 20 seconds; once it is spent the clock runs on even if
        // a step is still active.
        if (tutGraciaReloj < TUT_GRACIA_RELOJ_MAX && (TutorialKuvra.EsActivo("n1.mover") || TutorialKuvra.EsActivo("n1.aspirar")))
        {
            tutGraciaReloj += dt;
            TutorialKuvra.CongelaReloj = true;
        }
    }

    void LeccionDeCrecer()
    {
        if (nivel > 1) { TutorialKuvra.MarcarHecho("n1.crecer"); return; }
        // Negative means not yet started. If the chain gets here at 12 seconds of play, the lesson
        // is asked for only after 37, and growing before then skips it.
        if (tutFallbackCrecerT < 0f) tutFallbackCrecerT = juegoT;
        if (juegoT > tutFallbackCrecerT + 25f) TutorialKuvra.Pedir("n1.crecer");
        if (TutorialKuvra.EsActivo("n1.crecer") && PrimerItemCuotaFaltante() is >= 0 and var k)
            TutorialKuvra.SetProgreso(CuotaTipo(k)!, CuotaHecho(k), CuotaPide(k));
    }

    void LeccionesDeTodos()
    {
        if (Campania.Actual.prohibidoTipo != null && juegoT > 2.5f && prohibidosTragados == 0 && !TutorialKuvra.Hecho("n2.prohibido"))
            TutorialKuvra.Pedir("n2.prohibido");
        // Comes only after n2.rafaga in town index 1, and after n3.terremoto from index 2 on.
        if (juegoT > 4f && HudKuvra.SlotsPxCount > 0 && !TutorialKuvra.Hecho("nx.carta")
            && TutorialKuvra.Hecho(Campania.actual == 1 ? "n2.rafaga" : "n3.terremoto")) TutorialKuvra.Pedir("nx.carta");
    }
}
