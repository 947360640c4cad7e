namespace Kuvra.Engine;

/// <summary>A value that counts only while it is overridden; both can be saved and put back.</summary>
public sealed class Setting<T>
{
    readonly T usual;
    public T Value;
    public bool Overridden;

    /// <summary>What the picture shows.</summary>
    public T Shown => Overridden ? Value : usual;

    public Setting(T usual) => Value = this.usual = usual;
    public void Override(T value) { Value = value; Overridden = true; }
}

/// <summary>One effect on the finished picture. Effects that the profile lacks are skipped by everybody.</summary>
public abstract class PostEffect { public bool On = true; }

public sealed class Bloom : PostEffect
{
    public readonly Setting<float> Threshold = new(0.9f), Intensity = new(0f), Scatter = new(0.7f);
}

public sealed class DepthOfField : PostEffect
{
    public readonly Setting<float> FocusDistance = new(10f), Aperture = new(5.6f), FocalLength = new(50f);
    public int Blades = 5;
}

public sealed class ColorAdjustments : PostEffect
{
    public readonly Setting<float> Exposure = new(0f), Contrast = new(0f), Saturation = new(0f);
    public readonly Setting<Color> Filter = new(Color.White);
}

public sealed class ToneCurve : PostEffect
{
    public bool Neutral = true;
}

public sealed class Vignette : PostEffect
{
    public readonly Setting<float> Intensity = new(0f), Smoothness = new(0.2f);
    public readonly Setting<Color> Tint = new(Color.Black);
}

public sealed class WhiteBalance : PostEffect
{
    public readonly Setting<float> Temperature = new(0f), Tint = new(0f);
}

public sealed class ShadowsMidtonesHighlights : PostEffect
{
    static readonly Vector4 PLAIN = new(1f, 1f, 1f, 0f);
    public readonly Setting<Vector4> Shadows = new(PLAIN), Midtones = new(PLAIN), Highlights = new(PLAIN);
}

public sealed class PostProfile
{
    readonly List<PostEffect> effects = [];

    public T Add<T>() where T : PostEffect, new()
    {
        var effect = new T();
        effects.Add(effect);
        return effect;
    }

    public T? Get<T>() where T : PostEffect
    {
        for (int i = 0; i < effects.Count; i++)
            if (effects[i] is T found) return found;
        return null;
    }
}

/// <summary>Makes a profile count for the whole picture. The last one that is switched on wins.</summary>
public sealed class PostVolume : Component
{
    static readonly List<PostVolume> all = [];
    public static PostProfile? Current => all.Count > 0 ? all[^1].Profile : null;
    public PostProfile Profile = new();
    internal override void Enter() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}
