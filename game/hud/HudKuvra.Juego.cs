namespace Kuvra;

// The screen of a match in play.
public partial class HudKuvra
{
    // ── what the tutorial points at: canvas units, empty when not drawn ─────
    public static Rect RectObjetivoV, RectCuotaV, RectTimerV, RectPadV, RectRafagaV, RectTerremotoV, RectProhibidoV, RectSlot0V;

    public void DibujarJuego(KuvraMain m) { }

    /// <summary>Runs in every pass outside of play.</summary>
    void SoltarPartida()
    {
        SlotsPxCount = 0;
        CartasVisibles = false;
    }

    void OlvidarTextosJuego() { }

    /// <summary>What a lost match lacked for its goal, for the results.</summary>
    public string TextoFaltante(KuvraMain m) => "";
}
