namespace Kuvra;

/// <summary>Every sound of the game: synthesised once for the run, then one call for each effect.</summary>
public static partial class AudioKuvra
{
    /// <summary>Gives the controller's node the wind, the music and the voices for effects. Once for each scene.</summary>
    public static void Init(Node host) { }

    // ── effects ─────────────────────────────────────────────────────────────
    public static void Pop(int clase) { }
    public static void Grito(float vol) { }
    public static void Trueno(float vol) { }
    public static void Ancestral() { }
    public static void Ding() { }
    public static void Ding(float vol, float pitch) { }
    public static void Choque(float vol) { }
    public static void Nivel() { }
    public static void Tick() { }
    public static void Final() { }
    public static void Bocina(float vol) { }
    public static void Campana(float vol) { }
    public static void Ladrido(float vol) { }
    public static void Sirena(float vol) { }
    public static void Zap(float vol, float pitch) { }
    public static void Latido(float vol) { }
    public static void Mision() { }
    public static void Splash(float vol) { }
    public static void Whoosh(float vol) { }
    public static void Puaj(float vol) { }
    public static void Puaj(float vol, float pitch) { }
    public static void SubBajo(float vol) { }
    public static void Crujido(float vol, float pitch) { }

    // ── wind and music ──────────────────────────────────────────────────────
    public static void NivelViento(int nivel, bool ancestral) { }
    public static void MusicaMenu() { }
    public static void MusicaSkins() { }
    public static void MusicaDeNivel() { }
    public static void MusicaBotin() { }
    public static void MusicaResultados() { }
}
