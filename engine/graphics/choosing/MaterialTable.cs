/*
 * Gives a material in use a numbered slot that keeps its packed colours and the pipelines chosen
 * for it. Take hands out the number, PipelineOf and Write draw on it, and Release gives it back.
 * Refresh, once a frame, compares the slots with their materials: a new Version drops the
 * pipelines, new colours are only packed again, and slots long unused join a free list. Make finds
 * or builds pipelines in one dictionary, which slots share with SoftPipelineOf; that one needs no
 * slot and keeps its result on the material.
 */
using System.Runtime.CompilerServices;
using System.Text;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

[InlineArray(6)] struct SixPipelines { Pipeline? first; }

/// <summary>
/// Materials as the renderer needs them. Colours are compared once a frame and converted when they differ; textures,
/// keywords and other inputs decide which <see cref="Pipeline"/> a material belongs to.
/// </summary>
sealed class MaterialTable(ProgramStore programs, string plan)
{
    struct State
    {
        public Material? Material;
        /// <summary>
        /// In an empty slot Version holds the number of the next free one. When slots 3 and then 5
        /// are forgotten, free is 5 and slot 5 holds 3.
        /// </summary>
        public int Version, Users, UnusedSince;
        public bool Changed, Emits;
        public Color Base, Emission;
        public float Metallic, Smoothness;
        public ulong Tint, Shine;
        public uint Coat;
        public SixPipelines Pipelines;      // by surfaces, smooth and flat
    }

    // What flickers comes back soon: its material is not looked at anew each time.
    const int KEPT = 120;       // frames without a user

    State[] states = new State[256];
    int count, free = -1, frame;
    readonly Dictionary<string, Pipeline> pipelines = [];
    const int MANY = 4000;      // pipelines
    const int HALF_ONE = 0x3C00;

    /// <summary>Some material took another shader, texture or keyword since the last frame, or went.</summary>
    public bool AnyChanged { get; private set; }
    public bool Changed(int at) => states[at].Changed;

    /// <summary>
    /// Each call counts one user and needs one Release. A material whose last user has gone gets
    /// its old slot back until Refresh forgets it.
    /// </summary>
    public int Take(Material m)
    {
        if (m.StateOwner == this)
        {
            states[m.State].Users++;
            return m.State;
        }
        int at = free;
        if (at >= 0) free = states[at].Version;
        else
        {
            // Resizing replaces the array, so a ref into states must not be held across a call of
            // Take.
            if (count == states.Length) Array.Resize(ref states, count * 2);
            at = count++;
        }
        m.State = at;
        m.StateOwner = this;
        states[at] = new State { Material = m, Version = m.Version, Users = 1 };
        ReadColors(ref states[at]);
        return at;
    }

    public void Release(int at)
    {
        ref State s = ref states[at];
        s.Users--;
        s.UnusedSince = frame;
    }

    /// <summary>
    /// StateOwner is cleared while the slot still knows its material; otherwise Take would go on
    /// returning a number that may since belong to another.
    /// </summary>
    void Forget(int at)
    {
        states[at].Material!.StateOwner = null;
        states[at] = new State { Version = free };
        free = at;
    }

    public void Refresh()
    {
        frame++;
        AnyChanged = false;
        for (int i = 0; i < count; i++)
        {
            ref State s = ref states[i];
            if (s.Material is not { } m) continue;
            s.Changed = m.Destroyed || m.Version != s.Version;
            // An unused slot that changed goes at once, since the next Take reads the material
            // anew. Otherwise it outlasts 120 frames: released in frame 10, it goes in frame 131.
            if (s.Users == 0 && (s.Changed || frame - s.UnusedSince > KEPT)) Forget(i);
            else if (s.Changed)
            {
                AnyChanged = true;
                s.Version = m.Version;
                // These were chosen by the old shader, textures and inputs; once emptied, the next
                // PipelineOf looks them up again.
                s.Pipelines = default;
                ReadColors(ref s);
            }
            else if (ColorsDiffer(s, m)) ReadColors(ref s);
        }
    }

    /// <summary>
    /// Changes of keywords or of "_WetSurface" raise Version, so they need no comparison here.
    /// Emission counts only while it is shown.
    /// </summary>
    static bool ColorsDiffer(in State s, Material m) =>
        s.Base != m.BaseColor || s.Metallic != m.Metallic || s.Smoothness != m.Smoothness || s.Emits && s.Emission != m.EmissionColor;

    const float WET = 0.35f;        // a wet road is at least so smooth

    static void ReadColors(ref State s)
    {
        Material m = s.Material!;
        s.Base = m.BaseColor;
        s.Emission = m.EmissionColor;
        s.Metallic = m.Metallic;
        s.Smoothness = m.Smoothness;
        s.Emits = m.Keyword("_EMISSION");
        Color tint = m.BaseColor.ToLinear(), glow = s.Emits ? m.EmissionColor.ToLinear() : Color.Clear;
        s.Tint = MeshPacker.Halves(tint.R, tint.G, tint.B, tint.A);
        // The fourth half stays zero because Write puts the bend into the top 16 bits with an OR.
        s.Shine = MeshPacker.Halves(glow.R, glow.G, glow.B, 0f);
        bool wet = m.GetFloat("_WetSurface") > 0.5f;
        // From the lowest byte up: metallic, smoothness, wetness; Write fills the top one.
        // Metallic 0 and smoothness 0.2 when wet give 0xFF5900, as 0.35 * 255 rounds to 89.
        s.Coat = Byte(m.Metallic) | Byte(wet ? MathF.Max(m.Smoothness, WET) : m.Smoothness) << 8 | (wet ? 255u << 16 : 0u);
    }

    static uint Byte(float x) => (uint)MathF.Round(Calc.Clamp01(x) * 255f);

    public void Write(int at, ref Instance to, float bend, bool receives)
    {
        ref readonly State s = ref states[at];
        to.Tint = s.Tint;
        to.Shine = s.Shine | (ulong)(bend == 1f ? HALF_ONE : BitConverter.HalfToUInt16Bits((Half)bend)) << 48;
        to.Coat = s.Coat | (receives ? 0xFF000000u : 0u);
    }

    // ── which program, which settings ───────────────────────────────────────
    public static MeshUse UseOf(Material m) => m.Shader.Family switch
    {
        ShaderFamily.Lit or ShaderFamily.Surface => IsWhite(m, "_BaseMap") ? MeshUse.Solid : MeshUse.Textured,
        ShaderFamily.Solid => MeshUse.Solid,
        ShaderFamily.Unlit when !m.Blends && IsWhite(m, "_BaseMap") => MeshUse.Solid,       // eyes, signs, lit panes
        _ => MeshUse.Sheet,
    };

    static bool IsWhite(Material m, string map) => m.GetTexture(map) == Texture.White;

    public Pipeline PipelineOf(int at, MeshCopy mesh)
    {
        ref State s = ref states[at];
        Material m = s.Material!;
        MeshSurfaces surfaces = mesh.Surfaces;
        bool patterned = m.Shader.Family == ShaderFamily.Surface && !(IsWhite(m, "_GrassMap") && IsWhite(m, "_EarthMap") && IsWhite(m, "_BaseMap"));
        bool ownSurface = m.GetFloat("_GrassSurface") > 0.5f || m.GetFloat("_ReflectiveGlass") > 0.5f;
        // Ground stays only for a Surface shader with at least one of its three maps set.
        // "_GrassSurface" or "_ReflectiveGlass" above 0.5 turns any kind into Mixed.
        if (surfaces == MeshSurfaces.Ground && !patterned || ownSurface) surfaces = MeshSurfaces.Mixed;
        Pipeline found = Known(ref s, surfaces, mesh.Flat);
        // A ground pipeline whose material has a base map gets no Far, so its Far stays null.
        if (surfaces == MeshSurfaces.Ground && IsWhite(m, "_BaseMap")) found.Far = Known(ref s, MeshSurfaces.Mixed, mesh.Flat);
        return found;
    }

    /// <summary>
    /// Two places for each kind of surface, smooth before flat: kind 2 and flat give index 5, the
    /// last there is.
    /// </summary>
    Pipeline Known(ref State s, MeshSurfaces surfaces, bool flat) =>
        s.Pipelines[(int)surfaces * 2 + (flat ? 1 : 0)] ??= Make(s.Material!, flat ? "FLAT" : "", surfaces);

    /// <summary>The same for quads that were made for this picture.</summary>
    public Pipeline SoftPipelineOf(Material m)
    {
        if (m.SoftPipeline is { } known && m.SoftOwner == this && m.SoftVersion == m.Version) return known;
        m.SoftOwner = this;
        m.SoftVersion = m.Version;
        return m.SoftPipeline = Make(m, "SOFT");
    }

    Pipeline Make(Material m, string kind, MeshSurfaces surfaces = MeshSurfaces.Mixed)
    {
        bool ground = surfaces == MeshSurfaces.Ground;
        Shader shader = m.Shader;
        bool lit = shader.Family is ShaderFamily.Lit or ShaderFamily.Surface, glow = shader.Family == ShaderFamily.Glow;
        string definitions = $"{kind} {plan}";
        if (kind != "SOFT") definitions += " MESH";
        if (lit && UseOf(m) == MeshUse.Textured) definitions += " TEXTURED";
        if (lit && surfaces == MeshSurfaces.Trim) definitions += " ALL_TRIM";
        if (shader.Family == ShaderFamily.Unlit && IsWhite(m, "_BaseMap")) definitions += " NO_MAP";
        if (ground) definitions += " GROUND_MAPS";
        foreach (ShaderProperty p in shader.Properties)
            if (p.Kind == PropertyKind.Switch && m.GetFloat(p.Name) != 0f) definitions += " ON" + p.Name;

        Texture map = m.GetTexture("_BaseMap");
        Texture? grass = ground ? m.GetTexture("_GrassMap") : null, earth = ground ? m.GetTexture("_EarthMap") : null;
        var set = new Vector4[Shader.SET];
        // Pack leaves out base colour, emission, metallic and smoothness, so materials that differ
        // only in these get equal sets and, glow aside, can share a pipeline.
        shader.Pack(m, set);
        // The gain is one divided by the mean, so a mean of 0.25 gives 4.
        if (ground) (set[Shader.GRASS_GAIN], set[Shader.EARTH_GAIN]) = (Vector4.One / grass!.Mean, Vector4.One / earth!.Mean);
        // Opaque materials count as queue 0 here and share whatever their queue; the pipeline's
        // Queue is then that of the material it was made for.
        var key = new StringBuilder().Append(shader.Name).Append('|').Append(definitions).Append('|').Append(RuntimeHelpers.GetHashCode(map))
            .Append('|').Append(m.Blends ? m.Queue : 0);
        foreach (Vector4 v in set) key.Append('|').Append(v);
        // Glow is driven by colours that change every frame and belong to one material alone.
        if (glow) key.Append('|').Append(RuntimeHelpers.GetHashCode(m));
        if (ground) key.Append('|').Append(RuntimeHelpers.GetHashCode(grass)).Append('|').Append(RuntimeHelpers.GetHashCode(earth));
        // Different textures can have equal hash codes, so the references are compared too; on a
        // mismatch the new pipeline takes over the entry.
        if (pipelines.TryGetValue(key.ToString(), out Pipeline? known) && known.Map == map && known.Grass == grass && known.Earth == earth) return known;

        // A picture that slides makes a new one in every frame. Those in use are held by whoever draws with them.
        if (pipelines.Count > MANY) pipelines.Clear();
        // Order is the count before this one is stored: 0 for the first, and 0 again after a
        // clearing.
        return pipelines[key.ToString()] = new Pipeline
        {
            Program = programs.Get(shader, definitions),
            LampProgram = lit ? programs.Get(shader, definitions + " LAMPS") : null,
            Map = map, Grass = grass, Earth = earth, Set = set, Shader = shader, Blends = m.Blends, Queue = m.Queue,
            TwoSided = kind == "SOFT" || shader.Family == ShaderFamily.Veil || glow,
            From = glow || m.GetFloat("_SrcBlend") == Material.ONE && shader.Family == ShaderFamily.Unlit ? BlendingFactor.One : BlendingFactor.SrcAlpha,
            To = m.GetFloat("_DstBlend") == Material.ONE ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha,
            Order = pipelines.Count,
        };
    }
}
