namespace Kuvra;

// What the match tells the player: a line in the middle of the screen, hints, and texts that float up. The HUD draws them.
public partial class KuvraMain
{
    const float ANUNCIO_CEDE = 0.8f;          // seconds before its end from which a line makes way for any other
    const float SOLO_LA_META = 3f;            // seconds of play that belong to the call of the goal
    const float HINT_DURA = 4.5f;             // seconds
    const float POPUP_DURA = 1.2f;            // seconds
    const float POPUP_SUBE = 3f;              // metres per second
    const string PREF_HINT = "kuvra3_hint_";

    public string anuncio = "";
    public float anuncioT, anuncioDur = 2f;
    public bool anuncioPrio;
    readonly Queue<(string clave, string texto)> hints = [];   // wait for their turn
    public readonly List<Popup> popups = [];

    // ── announcements ───────────────────────────────────────────────────────
    /// <summary>
    /// One line in the middle of the screen. Without priority it is dropped while the current one is fresh. A victory has the last
    /// word, whatever else the bite that wins brings about.
    /// </summary>
    public void Anunciar(string txt, float dur, bool prioritario = false)
    {
        if (victoria || (!prioritario && AnuncioOcupado)) return;
        anuncio = txt;
        anuncioT = anuncioDur = dur;
        anuncioPrio = prioritario;
    }

    internal bool AnuncioOcupado => anuncioT > ANUNCIO_CEDE;

    /// <summary>The call of the goal is being said, or something else that counts, and nobody can have read it yet.</summary>
    bool AvisoFresco => juegoT < SOLO_LA_META || (anuncioPrio && AnuncioOcupado);

    /// <summary>A hint that a player sees once in his life, as soon as nothing else that counts is being said.</summary>
    public void Hint(string clave, string texto)
    {
        if (Prefs.GetInt(PREF_HINT + clave) == 0) hints.Enqueue((clave, texto));
    }

    void DecirHint()
    {
        if (hints.Count == 0 || AvisoFresco) return;
        var (clave, texto) = hints.Dequeue();
        if (Prefs.GetInt(PREF_HINT + clave) == 1) return;   // each truck that comes in brings the same one
        Prefs.Set(PREF_HINT + clave, 1);
        Prefs.Save();
        Anunciar(texto, HINT_DURA, prioritario: true);
    }

    // ── popups ──────────────────────────────────────────────────────────────
    /// <summary>A text that floats up from a place in the world.</summary>
    public struct Popup
    {
        public Vector3 pos;
        public string txt;
        public float t;       // age in seconds
        public Color col;
    }

    internal void AgregarPopup(Vector3 pos, string txt, Color col) => popups.Add(new Popup { pos = pos, txt = txt, col = col });

    void EnvejecerPopups(float dt)
    {
        for (int i = popups.Count - 1; i >= 0; i--)
        {
            Popup p = popups[i];
            p.t += dt;
            p.pos.Y += POPUP_SUBE * dt;
            popups[i] = p;
            if (p.t > POPUP_DURA) popups.RemoveAt(i);
        }
    }
}
