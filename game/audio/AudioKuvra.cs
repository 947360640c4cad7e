namespace Kuvra;

/// <summary>Every sound of the game: synthesised once for the run, then one call for each effect.</summary>
public static partial class AudioKuvra
{
    const int CORTAS = 16, LARGAS = 3;    // voices for effects
    const float DURACION_LARGA = 0.6f;    // seconds; longer clips have voices of their own, or short ones would cut them off
    const int CLASE_GRANDE = 4;           // from this size on a swallow thuds instead of popping

    // The mix: what each kind of sound gets beside its volume, so that twenty effects a second stay below the limiter and
    // wind and music are heard between them.
    const float EFECTOS = 0.38f, VIENTO = 1.5f, MUSICA_SINTETIZADA = 3.5f, MUSICA_DE_ARCHIVO = 0.75f;
    const float AVISOS = 1.6f;   // beside other effects: a short sound needs more than a jingle to be as clear

    static Voice? fuenteViento, fuenteMusica;
    static Voice[]? pool;
    static readonly Voice[] poolLargo = new Voice[LARGAS];
    static int poolIdx, poolLargoIdx;

    /// <summary>Gives the controller's node the wind, the music and the voices for effects. Once for each scene.</summary>
    public static void Init(Node host)
    {
        if (!clipViento.Alive()) Sintetizar();

        fuenteViento = Bucle(host, clipViento, 0.14f, VIENTO);
        pool ??= new Voice[CORTAS];
        for (int i = 0; i < CORTAS; i++) pool[i] = ParaEfectos(host);
        for (int i = 0; i < LARGAS; i++) poolLargo[i] = ParaEfectos(host);
        fuenteMusica = Bucle(host, clipMusica, VOL_SINTETIZADA, MUSICA_SINTETIZADA);
        trackActual = "";
        musicaExterna = false;
    }

    static Voice ParaEfectos(Node host)
    {
        var voz = host.Add<Voice>();
        voz.Level = EFECTOS;
        return voz;
    }

    static Voice Bucle(Node host, AudioClip? clip, float vol, float mezcla)
    {
        var voz = host.Add<Voice>();
        voz.Clip = clip;
        voz.Loop = true;
        voz.Volume = vol;
        voz.Level = mezcla;
        voz.Rank = Rank.Background;
        voz.Play();
        return voz;
    }

    static void Tocar(AudioClip? clip, float vol, float pitch, Rank rango = Rank.Effect)
    {
        if (pool == null || !clip.Alive()) return;
        bool larga = clip.Seconds > DURACION_LARGA;
        Voice voz = larga ? poolLargo[poolLargoIdx] : pool[poolIdx];
        if (larga) poolLargoIdx = (poolLargoIdx + 1) % LARGAS;
        else poolIdx = (poolIdx + 1) % CORTAS;
        voz.Pitch = larga ? 1f : pitch;
        voz.Rank = rango;
        voz.PlayOnce(clip, vol);
    }

    static void Melodia(AudioClip? clip, float vol) => Tocar(clip, vol, 1f, Rank.Signal);
    static void Senal(AudioClip? clip, float vol, float pitch) => Tocar(clip, AVISOS * vol, pitch, Rank.Signal);

    // ── signals: what a player must not miss, so all else steps back ────────
    public static void Nivel()        => Melodia(clipNivel,  0.80f);
    public static void Mision()       => Melodia(clipMision, 0.85f);
    public static void Final()        => Melodia(clipFinal,  0.90f);
    public static void Tick()         => Senal(clipTick,   0.50f, 1.0f);
    public static void BotinAbierto() => Senal(clipTrueno, 0.60f, 1.0f);
    public static void AvisoRayo()    => Senal(clipZap,    0.30f, 0.7f);   // a ring on the ground: lightning will strike there
    public static void AvisoRayos()   => Senal(clipZap,    0.40f, 0.7f);   // three of them
    public static void AvisoCasa()    => Senal(clipZap,    0.45f, 0.6f);   // a storm swings a house
    public static void CasaLanzada()  => Senal(clipZap,    0.50f, 1.5f);
    public static void CasaCae()      => Senal(clipZap,    0.35f, 1.9f);   // half way down
    public static void GolpeSonda()   => Senal(clipZap,    0.80f, 1.3f);
    public static void GolpeRayo()    => Senal(clipZap,    0.90f, 0.8f);

    public static void GolpeCasa()
    {
        Senal(clipChoque, 1f, Rng.Range(0.9f, 1.1f));
        Senal(clipCrujido, 0.8f, 0.7f);
    }

    // ── effects ─────────────────────────────────────────────────────────────
    public static void Pop(int clase)
    {
        if (clase >= CLASE_GRANDE)
        {
            AudioClip? grande = Rng.Unit() < 0.5f ? clipPopGrande : clipPopGrande2;
            Tocar(grande, 0.9f, Rng.Range(0.9f, 1.1f));
            return;
        }
        AudioClip? chico = clipPops[Rng.Range(0, clipPops.Length)];
        float vol = Rng.Range(0.5f, 0.7f);
        Tocar(chico, vol, Rng.Range(0.85f, 1.25f) - 0.08f * clase);   // small things sound higher
    }

    public static void Grito(float vol) => Tocar(clipGrito, vol, Rng.Range(0.8f, 1.4f));
    public static void Trueno(float vol) => Tocar(clipTrueno, vol, Rng.Range(0.8f, 1.1f));
    public static void Ancestral() => Tocar(clipAncestral, 0.95f, 1f);
    public static void Ding() => Ding(0.8f, 1f);
    public static void Ding(float vol, float pitch) => Tocar(clipDing, vol, pitch);
    public static void Choque(float vol) => Tocar(clipChoque, vol, Rng.Range(0.9f, 1.1f));
    public static void Bocina(float vol) => Tocar(clipBocina, vol, Rng.Range(0.85f, 1.2f));
    public static void Campana(float vol) => Tocar(clipCampana, vol, 1f);
    public static void Ladrido(float vol) => Tocar(clipLadrido, vol, Rng.Range(0.9f, 1.3f));
    public static void Sirena(float vol) => Tocar(clipSirena, vol, 1f);
    public static void Zap(float vol, float pitch) => Tocar(clipZap, vol, pitch);
    public static void Latido(float vol) => Tocar(clipLatido, vol, 1f);
    public static void Splash(float vol) => Tocar(clipSplash, vol, Rng.Range(0.9f, 1.1f));
    public static void Whoosh(float vol) => Tocar(clipWhoosh, vol, Rng.Range(0.9f, 1.1f));
    public static void Puaj(float vol) => Puaj(vol, 1f);
    public static void Puaj(float vol, float pitch) => Tocar(clipPuaj, vol, pitch);
    public static void SubBajo(float vol) => Tocar(clipSweep, vol, 1f);
    public static void Crujido(float vol, float pitch) => Tocar(clipCrujido, vol, pitch);
}
