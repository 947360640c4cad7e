using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// How a pass meets what is drawn already. Each sets all of it at its head, so that none depends on the one before and
/// none has to put anything back.
/// </summary>
/// <param name="Tests">Leaves out what lies behind it.</param>
/// <param name="Writes">Notes its own depth. Depth can only be cleared with it.</param>
/// <param name="Blends">Mixes with the colours behind it.</param>
readonly record struct DrawState(bool Tests = false, bool Writes = false, bool Blends = false)
{
    public static readonly DrawState
        Solid     = new(Tests: true, Writes: true),     // shadow maps as well
        Sky       = new(Tests: true),
        Blended   = new(Tests: true, Blends: true),
        Picture   = new(),                              // painted over as a whole
        Interface = new(Blends: true);

    public void Set(GL gl)
    {
        if (Tests) gl.Enable(EnableCap.DepthTest); else gl.Disable(EnableCap.DepthTest);
        if (Blends) gl.Enable(EnableCap.Blend); else gl.Disable(EnableCap.Blend);
        gl.DepthMask(Writes);
        gl.DepthFunc(DepthFunction.Lequal);     // pieces that lie over everything draw with another
    }
}
