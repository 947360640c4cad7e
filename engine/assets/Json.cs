using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Kuvra.Engine;

/// <summary>
/// Fills plain records from JSON text: texts, numbers, switches, colours as {r, g, b, a}, and lists of records. Absent
/// fields keep their defaults, and so do texts and lists that say null; unknown ones are ignored. A broken text raises a
/// <see cref="JsonException"/>: the loader decides what holds instead.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NullIsAbsent } },
    };

    static void NullIsAbsent(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo field in type.Properties)
            if (field.Set is { } set) field.Set = (record, value) => { if (value != null) set(record, value); };
    }

    /// <summary>None when the text says null.</summary>
    public static T? Read<T>(string text) where T : class => JsonSerializer.Deserialize<T>(text, options);
}
