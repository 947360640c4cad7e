namespace Kuvra.Engine;

/// <summary>Straight pieces between keys (time, value), both ends held.</summary>
public readonly struct Curve(params Vector2[] keys)
{
    public static readonly Curve One = new(new Vector2(0f, 1f));

    /// <summary>Full for most of a life, and gone at its end.</summary>
    public static readonly Curve FadeLate = new(new Vector2(0f, 1f), new Vector2(0.7f, 1f), new Vector2(1f, 0f));

    readonly Vector2[] keys = keys;

    public float At(float t)
    {
        if (keys == null || keys.Length == 0) return 1f;
        if (t <= keys[0].X) return keys[0].Y;
        for (int i = 1; i < keys.Length; i++)
            if (t <= keys[i].X) return keys[i - 1].Y + (keys[i].Y - keys[i - 1].Y) * (t - keys[i - 1].X) / MathF.Max(keys[i].X - keys[i - 1].X, 1e-6f);
        return keys[^1].Y;
    }
}
