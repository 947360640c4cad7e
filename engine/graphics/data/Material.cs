namespace Kuvra.Engine;

/// <summary>
/// Plain fields that a renderer reads; holds nothing on the card, so hundreds of them with colours that change every
/// frame are cheap. Materials that differ only in the four fields below still fall into one draw. Shared by reference.
/// </summary>
public sealed class Material : EngineObject
{
    readonly Dictionary<string, Vector4> values = [];
    readonly Dictionary<string, Texture> textures = [];
    readonly HashSet<string> keywords = [];
    Shader shader;

    public Material(Shader shader)
    {
        this.shader = shader;
        Name = shader.Name;
        TakeDefaults();
    }

    /// <summary>A copy with all settings.</summary>
    public Material(Material from)
    {
        shader = from.shader;
        Name = from.Name;
        Tag = from.Tag;
        Queue = from.Queue;
        BaseColor = from.BaseColor;
        EmissionColor = from.EmissionColor;
        Metallic = from.Metallic;
        Smoothness = from.Smoothness;
        foreach (var v in from.values) values[v.Key] = v.Value;
        foreach (var t in from.textures) textures[t.Key] = t.Value;
        keywords.UnionWith(from.keywords);
    }

    /// <summary>"_BaseColor", display colour.</summary>
    public Color BaseColor = Color.White;

    /// <summary>"_EmissionColor", display colour, shown while the keyword "_EMISSION" is on.</summary>
    public Color EmissionColor = Color.Black;

    /// <summary>"_Metallic".</summary>
    public float Metallic;

    /// <summary>"_Smoothness".</summary>
    public float Smoothness = 0.2f;

    public string Tag = "";

    // Where a renderer keeps its view of this material.
    internal int State, SoftVersion;
    internal object? StateOwner, SoftOwner;
    internal Pipeline? SoftPipeline;

    /// <summary>Orders blended pieces; whether a piece blends is a matter of <see cref="Blends"/>.</summary>
    public int Queue = OPAQUE;

    public const int OPAQUE = 2000, TRANSLUCENT = 3000;

    /// <summary>From this queue on, a blended mesh shows through whatever stands before it.</summary>
    public const int OVERLAY = 4000;

    /// <summary>What "_SrcBlend" and "_DstBlend" may be.</summary>
    public const float ONE = 1f, SOURCE_ALPHA = 5f, ONE_MINUS_SOURCE_ALPHA = 10f;

    /// <summary>Grows when something changes that decides with whom the material can share a draw (not the four fields above).</summary>
    public int Version { get; private set; }

    public Shader Shader
    {
        get => shader;
        set { shader = value; Version++; }
    }

    public bool Blends => shader.Family is ShaderFamily.Veil or ShaderFamily.Glow || GetFloat("_Surface") == 1f;

    void TakeDefaults()
    {
        foreach (var p in shader.Properties)
        {
            if (p.Kind == PropertyKind.Texture) continue;
            switch (p.Name)
            {
                case "_BaseColor": BaseColor = new(p.Default.X, p.Default.Y, p.Default.Z, p.Default.W); break;
                case "_EmissionColor": EmissionColor = new(p.Default.X, p.Default.Y, p.Default.Z, p.Default.W); break;
                case "_Metallic": Metallic = p.Default.X; break;
                case "_Smoothness": Smoothness = p.Default.X; break;
            }
        }
    }

    public bool Has(string property) => shader.Has(property);

    // Writing an input that the shader lacks does nothing.
    public void SetColor(string name, Color c)
    {
        if (!shader.Has(name)) return;
        if (name == "_BaseColor") BaseColor = c;
        else if (name == "_EmissionColor") EmissionColor = c;
        else SetVector(name, c);
    }

    public Color GetColor(string name)
    {
        if (name == "_BaseColor") return BaseColor;
        if (name == "_EmissionColor") return EmissionColor;
        Vector4 v = GetVector(name);
        return new(v.X, v.Y, v.Z, v.W);
    }

    public void SetFloat(string name, float value)
    {
        if (!shader.Has(name)) return;
        if (name == "_Metallic") Metallic = value;
        else if (name == "_Smoothness") Smoothness = value;
        else SetVector(name, new(value, 0f, 0f, 0f));
    }

    public float GetFloat(string name) => name switch
    {
        "_Metallic" => Metallic,
        "_Smoothness" => Smoothness,
        _ => GetVector(name).X,
    };

    public void SetVector(string name, Vector4 value)
    {
        if (!shader.Has(name) || (values.TryGetValue(name, out var old) && old == value)) return;
        values[name] = value;
        Version++;
    }

    public Vector4 GetVector(string name) =>
        values.TryGetValue(name, out var v) ? v : shader.TryGet(name, out var p) ? p.Default : default;

    public void SetTexture(string name, Texture? texture)
    {
        if (!shader.Has(name)) return;
        if (texture == null) textures.Remove(name); else textures[name] = texture;
        Version++;
    }

    /// <summary>White when none was set.</summary>
    public Texture GetTexture(string name) => textures.TryGetValue(name, out var t) && t.Alive() ? t : Texture.White;

    /// <summary>How often a texture repeats, and where it starts. Kept as "name_ST".</summary>
    public void SetTextureScale(string name, Vector2 scale, Vector2 offset = default)
    {
        if (!shader.Has(name)) return;
        values[name + "_ST"] = new(scale, offset.X, offset.Y);
        Version++;
    }

    public Vector4 GetTextureScale(string name) => values.TryGetValue(name + "_ST", out var v) ? v : new(1f, 1f, 0f, 0f);

    public void SetKeyword(string name, bool on) { if (on ? keywords.Add(name) : keywords.Remove(name)) Version++; }
    public bool Keyword(string name) => keywords.Contains(name);
    public IReadOnlyCollection<string> Keywords => keywords;
}
