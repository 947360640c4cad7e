using System.Diagnostics.CodeAnalysis;

namespace Kuvra.Engine;

/// <summary>Anything that can be destroyed while somebody still holds it: nodes, components, meshes, materials, textures, clips.</summary>
public abstract class EngineObject
{
    public string Name = "";

    /// <summary>True from the moment of destruction. Ask through <see cref="Life.Alive"/>, which also covers null.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>Marks a mesh, material, texture or clip as gone. Nodes and components have their own, richer way.</summary>
    public virtual void Destroy() => Destroyed = true;

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}

public static class Life
{
    /// <summary>The one test for "is it still there": false for null and for everything destroyed. The operators ?. and ?? see only a real null.</summary>
    public static bool Alive([NotNullWhen(true)] this EngineObject? o) => o is { Destroyed: false };
}
