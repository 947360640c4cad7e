using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// The surroundings of a <see cref="ReflectionProbe"/> as a cube of pictures, for glass, metal and wet road. A capture
/// takes one side a frame; until the last one is there, the old cube counts.
/// </summary>
sealed unsafe class Mirror(GL gl, InternalFormat light) : IDisposable
{
    // In the order of a cube map. The pictures stand upright and a cube map wants them upside down: shaders turn the
    // direction over instead, so what looks up is the third side and what looks down the fourth.
    static readonly (Vector3 ahead, Vector3 up)[] SIDES =
    [
        (Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitY, Vector3.UnitZ),
        (Vector3.UnitY, -Vector3.UnitZ), (Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitY),
    ];

    readonly Target picture = new(gl, light, depth: true);
    ReflectionProbe? probe;
    Camera? eye;
    uint cube, coming;
    int captures, side;

    /// <summary>How strongly surfaces mirror; 0 while there is nothing to see in the cube.</summary>
    public float Strength => cube != 0 && probe.Alive() && probe.Running ? probe.Intensity : 0f;

    /// <summary>The camera for the side that is due now, with its picture bound. None when nobody asked for a capture.</summary>
    public Camera? NextSide()
    {
        ReflectionProbe? asking = ReflectionProbe.All.Count > 0 ? ReflectionProbe.All[^1] : null;
        if (asking == null) return null;
        if (asking != probe || asking.Captures != captures)
        {
            (probe, captures, side) = (asking, asking.Captures, 0);
            if (captures == 0) return null;
            eye = new Node("MirrorEye", probe.Node).Add<Camera>();
            (eye.IsMain, eye.FieldOfView, eye.Near, eye.Far) = (false, 90f, probe.Near, probe.Far);
            picture.Resize(probe.Resolution, probe.Resolution);
            if (coming == 0) coming = NewCube();
        }
        if (!eye.Alive()) return null;
        eye.Node.Rotation = Turn.Look(SIDES[side].ahead, SIDES[side].up, Quaternion.Identity);
        picture.Bind();
        return eye;
    }

    /// <summary>Takes over the side that was just drawn.</summary>
    public void KeepSide()
    {
        gl.BindTexture(TextureTarget.TextureCubeMap, coming);
        gl.CopyTexSubImage2D(TextureTarget.TextureCubeMapPositiveX + side, 0, 0, 0, 0, 0, (uint)picture.Width, (uint)picture.Height);
        if (++side < SIDES.Length) return;
        gl.GenerateMipmap(TextureTarget.TextureCubeMap);
        if (cube != 0) gl.DeleteTexture(cube);
        (cube, coming) = (coming, 0);
        eye!.Node.DestroyNow();
        eye = null;
    }

    uint NewCube()
    {
        uint id = gl.GenTexture();
        gl.BindTexture(TextureTarget.TextureCubeMap, id);
        for (int i = 0; i < SIDES.Length; i++)
            gl.TexImage2D(TextureTarget.TextureCubeMapPositiveX + i, 0, light, (uint)picture.Width, (uint)picture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.TextureCubeMap, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        gl.TexParameter(TextureTarget.TextureCubeMap, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        return id;
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.TextureCubeMap, cube);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    public void Dispose()
    {
        picture.Dispose();
        if (cube != 0) gl.DeleteTexture(cube);
        if (coming != 0) gl.DeleteTexture(coming);
    }
}
