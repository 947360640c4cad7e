using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Program, textures and settings that many materials share: everything but their colours and their gloss.</summary>
sealed class Pipeline
{
    public required GpuProgram Program;

    /// <summary>The same for pieces that a lamp reaches. All others save the loop over lamps, a third of the vertex work.</summary>
    public GpuProgram? LampProgram;
    public required Texture Map;

    /// <summary>Patterns of lawns and of rough ground, for meshes that have such surfaces; none on all others.</summary>
    public Texture? Grass, Earth;

    /// <summary>The same without these patterns, for whatever is too far away to show them.</summary>
    public Pipeline? Far;
    public required Vector4[] Set;
    public required Shader Shader;
    public bool Blends, TwoSided;
    public BlendingFactor From = BlendingFactor.SrcAlpha, To = BlendingFactor.OneMinusSrcAlpha;
    public int Queue, Order;
}
