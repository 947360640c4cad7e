namespace Kuvra;

// Wind and music. Music files are optional; the synthesised track takes their place.
public static partial class AudioKuvra
{
    const float VOL_SINTETIZADA = 0.16f;

    /// <summary>The track asked for last, also when the synthesised one plays instead.</summary>
    static string trackActual = "";
    static bool musicaExterna;

    /// <summary>The wind grows with the storm, and the synthesised music with it.</summary>
    public static void NivelViento(int nivel, bool ancestral)
    {
        if (!fuenteViento.Alive()) return;
        fuenteViento.Pitch = 0.85f + 0.08f * nivel + (ancestral ? 0.3f : 0f);
        fuenteViento.Volume = 0.11f + 0.018f * nivel + (ancestral ? 0.06f : 0f);
        if (!fuenteMusica.Alive() || musicaExterna) return;
        fuenteMusica.Volume = 0.14f + 0.02f * nivel;
        fuenteMusica.Pitch = ancestral ? 1.12f : 1f;
    }

    public static void MusicaMenu() => PonerMusica("peluche_a", 0.58f);
    public static void MusicaSkins() => PonerMusica("bajo_la_noche", 0.58f);
    public static void MusicaDeNivel() => PonerMusica(TrackDelPueblo(), 0.62f);
    public static void MusicaBotin() => PonerMusica("botin_dorado", 0.66f);
    public static void MusicaResultados() => PonerMusica("caida_final", 0.6f);

    static string TrackDelPueblo()
    {
        if (Campania.modoDevastacion) return "redline_anthem";
        int numero = Campania.actual + 1;
        if (numero == Campania.CANT_PUEBLOS) return "ultimo_circulo";
        return Campania.Actual.meta.Musica ?? (numero % 6) switch
        {
            0 => "caos_a",
            1 => "peluche_b",
            2 => "carrera_oasis",
            3 => "marble_dash",
            4 => "button_mash",
            _ => "black_glass_run",
        };
    }

    /// <summary>Asking for the track that is playing does not start it again.</summary>
    static void PonerMusica(string nombre, float vol)
    {
        if (!fuenteMusica.Alive() || (nombre == trackActual && fuenteMusica.Playing)) return;
        var externa = Assets.Load<AudioClip>("Musica/" + nombre);
        musicaExterna = externa.Alive();
        fuenteMusica.Clip = musicaExterna ? externa : clipMusica;
        fuenteMusica.Volume = musicaExterna ? vol : VOL_SINTETIZADA;
        fuenteMusica.Level = musicaExterna ? MUSICA_DE_ARCHIVO : MUSICA_SINTETIZADA;
        fuenteMusica.Pitch = 1f;
        fuenteMusica.Loop = true;
        trackActual = nombre;
        fuenteMusica.Play();
    }
}
