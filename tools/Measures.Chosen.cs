using System.Reflection;

namespace Kuvra.Tools;

/// <summary>Numbers that somebody has chosen instead of built: they are the same on every machine.</summary>
public static partial class Measures
{
    /// <summary>By name, with everything that is not empty.</summary>
    static IEnumerable<string> Chosen()
    {
        foreach (Especie e in Especie.TODAS)
            yield return $"worth of {e.tipo}: size {e.clase}, {e.puntos} points{(e.esMovil ? ", moves" : "")}";
        foreach (var (name, clip) in Clips())
            yield return $"length of {name}: {clip.Samples.Length} samples";
        foreach (var (i, town) in Campania.Generar().Index())
            yield return $"balance of town {i + 1}: {town.meta.GetType().Name}"
                + string.Concat(typeof(ConfigPueblo).GetFields(BindingFlags.Public | BindingFlags.Instance).Select(f => (f.Name, said: Said(f.GetValue(town)))).Where(f => f.said != "")
                    .Select(f => $", {f.Name} {f.said}"));
    }

    static string Said(object? value) => value switch
    {
        null or false or 0 or 0f => "",
        true => "yes",
        float f => f.ToString("0.###"),
        Color c => $"{c.R:0.##}/{c.G:0.##}/{c.B:0.##}",
        EtapaObjetivo e => $"{e.tipoObj ?? e.clave} {e.cant}",
        Array all => string.Join(' ', all.Cast<object>().Select(Said)),
        _ => value.ToString()!,
    };

    public static IEnumerable<(string name, AudioClip clip)> Clips()
    {
        AudioKuvra.Init(new Node("host"));
        foreach (FieldInfo field in typeof(AudioKuvra).GetFields())
        {
            AudioClip?[] clips = field.GetValue(null) switch { AudioClip one => [one], AudioClip?[] many => many, _ => [] };
            for (int i = 0; i < clips.Length; i++) yield return (field.Name + (clips.Length > 1 ? i.ToString() : ""), clips[i]!);
        }
    }
}
