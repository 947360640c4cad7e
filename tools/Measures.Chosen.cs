/*
 * Turns the game's chosen settings into lines of text: the worth of each species, the length of
 * each sound and the balance of each town. Chosen yields them in that order for All, which puts
 * them before the measured models. Towns and sounds are read by reflection, so a new public field
 * appears without a change here.
 */
using System.Reflection;

namespace Kuvra.Tools;

// Numbers that somebody has chosen: they are the same on every machine.
public static partial class Measures
{
    static readonly FieldInfo[] OF_A_TOWN = typeof(ConfigPueblo).GetFields(BindingFlags.Public | BindingFlags.Instance);

    static IEnumerable<string> Chosen()
    {
        foreach (Especie e in Especie.TODAS)
            yield return $"worth of {e.tipo}: size {e.clase}, {e.puntos} points{(e.esMovil ? ", moves" : "")}";
        foreach (var (name, clip) in Clips())
            yield return $"length of {name}: {clip.Samples.Length} samples";
        foreach (var (i, town) in Campania.Generar().Index())
        {
            // Fields whose value Said turns into "" are left out, so a line names only what is
            // set: a count of 0 vanishes, a 3 is listed.
            var said = from field in OF_A_TOWN let value = Said(field.GetValue(town)) where value != "" select $", {field.Name} {value}";
            yield return $"balance of town {i + 1}: {town.meta.GetType().Name}{string.Concat(said)}";
        }
    }

    /// <summary>Nothing for what is empty or does not hold.</summary>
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

    /// <summary>Every sound of the game by the name of its field.</summary>
    public static IEnumerable<(string name, AudioClip clip)> Clips()
    {
        // Comes before the fields are read, so that they hold their clips. As this is an iterator,
        // it runs anew with each enumeration.
        AudioKuvra.Init(new Node("host"));
        foreach (FieldInfo field in typeof(AudioKuvra).GetFields())
        {
            // A number is added only if an array holds several clips: two in a field x become x0
            // and x1, a single one stays x.
            AudioClip?[] clips = field.GetValue(null) switch { AudioClip one => [one], AudioClip?[] many => many, _ => [] };
            for (int i = 0; i < clips.Length; i++) yield return (field.Name + (clips.Length > 1 ? i.ToString() : ""), clips[i]!);
        }
    }
}
