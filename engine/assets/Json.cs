using System.Text.Json;

namespace Kuvra.Engine;

/// <summary>
/// Fills plain records from JSON text: texts, numbers, switches, colours as {r, g, b, a}, and lists of records. Absent
/// fields keep their defaults, unknown ones are ignored. A broken text raises a <see cref="JsonException"/>: the loader
/// decides what holds instead.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>None when the text says null.</summary>
    public static T? Read<T>(string text) where T : class => JsonSerializer.Deserialize<T>(text, options);
}
