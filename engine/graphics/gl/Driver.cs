using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>How pieces get to the card, the slowest first.</summary>
public enum DrawPath
{
    /// <summary>The inputs are moved to the instances of each draw.</summary>
    Plain,
    /// <summary>A draw starts at any instance.</summary>
    FirstInstance,
    /// <summary>Many draws in one call.</summary>
    Lists,
}

/// <summary>What kind of driver this is, and what it offers beyond OpenGL 3.3.</summary>
public static class Driver
{
    /// <summary>Parts of the names of drivers that draw without a card.</summary>
    static readonly string[] SOFTWARE = ["llvmpipe", "softpipe", "Software Rasterizer", "Software Renderer", "Basic Render Driver", "SwiftShader"];

    public static RenderPlan PlanFor(string name) =>
        Array.Exists(SOFTWARE, part => name.Contains(part, StringComparison.OrdinalIgnoreCase)) ? RenderPlan.Software : RenderPlan.Card;

    /// <summary>Many drivers answer with the very version that was asked for, and name all else as extensions.</summary>
    public static DrawPath QuickestPath(GL gl)
    {
        int version = gl.GetInteger(GetPName.MajorVersion) * 10 + gl.GetInteger(GetPName.MinorVersion);
        var extensions = new HashSet<string>();
        for (int i = gl.GetInteger(GetPName.NumExtensions) - 1; i >= 0; i--) extensions.Add(gl.GetStringS(StringName.Extensions, (uint)i));
        bool Has(int since, string extension) => version >= since || extensions.Contains(extension);

        if (!Has(42, "GL_ARB_base_instance")) return DrawPath.Plain;
        // By several reports, lists come out mangled there.
        if (OperatingSystem.IsWindows() && gl.GetStringS(StringName.Vendor)?.Contains("Intel") == true) return DrawPath.FirstInstance;
        return Has(40, "GL_ARB_draw_indirect") && Has(43, "GL_ARB_multi_draw_indirect") ? DrawPath.Lists : DrawPath.FirstInstance;
    }

    /// <summary>Samples a pixel. Some drivers break their word.</summary>
    public static int MostSamples(GL gl) =>
        Math.Min(gl.GetInteger((GetPName)GLEnum.MaxColorTextureSamples), gl.GetInteger((GetPName)GLEnum.MaxDepthTextureSamples));
}
