using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// What glass, metal and wet road mirror: two cubes of pictures. One holds the sky and is drawn when the game asks for it.
/// The other holds the surroundings of a <see cref="ReflectionProbe"/>; a capture takes one side a frame, and until the
/// last one is there, the old cube or the sky counts.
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

    const int SKY_SIZE = 64;
    const float SKY_STRENGTH = 0.85f, SKY_AWAY = 1e5f;

    readonly Target picture = new(gl, light, depth: true), skyPicture = new(gl, light);
    ReflectionProbe? probe;
    Camera? eye;
    uint cube, coming, sky;
    int captures, side, skyVersion = -1;

    bool Captured => cube != 0 && Quality.RealtimeReflections && probe.Alive() && probe.Running;

    /// <summary>How strongly surfaces mirror; 0 while there is nothing to see.</summary>
    public float Strength => Captured ? probe!.Intensity : sky != 0 ? SKY_STRENGTH : 0f;

    /// <summary>The room that the pictures show: its middle, and half its sides. The sky is far away on all sides.</summary>
    public (Vector4 middle, Vector4 half) Room => Captured ? (new(probe!.Node.Position, 0f), new(probe.BoxSize * 0.5f, 0f)) : (default, new(SKY_AWAY));

    // ── the surroundings ────────────────────────────────────────────────────
    /// <summary>The camera for the side that is due now, with its picture bound. None when nobody asked for a capture.</summary>
    public Camera? NextSide()
    {
        ReflectionProbe? asking = ReflectionProbe.All.Count > 0 ? ReflectionProbe.All[^1] : null;
        if (asking == null || !Quality.RealtimeReflections) return null;
        if (asking != probe || asking.Captures != captures)
        {
            if (asking != probe) Forget(ref cube);      // another place
            (probe, captures, side) = (asking, asking.Captures, 0);
            if (captures == 0) return null;
            if (eye.Alive()) eye.Node.DestroyNow();
            eye = new Node("MirrorEye", probe.Node).Add<Camera>();
            (eye.IsMain, eye.FieldOfView, eye.Near, eye.Far) = (false, 90f, probe.Near, probe.Far);
            picture.Resize(probe.Resolution, probe.Resolution);
            Forget(ref coming);
            coming = NewCube(picture.Width);
        }
        if (!eye.Alive()) return null;
        eye.Node.Rotation = Turn.Look(SIDES[side].ahead, SIDES[side].up, Quaternion.Identity);
        picture.Bind();
        return eye;
    }

    /// <summary>Takes over the side that was just drawn.</summary>
    public void KeepSide()
    {
        Keep(coming, side, picture.Width);
        if (++side < SIDES.Length) return;
        gl.GenerateMipmap(TextureTarget.TextureCubeMap);
        Forget(ref cube);
        (cube, coming) = (coming, 0);
        eye!.Node.DestroyNow();
        eye = null;
    }

    // ── the sky ─────────────────────────────────────────────────────────────
    /// <summary>Draws the sky anew when the game has asked for it since the last time. "Draw" gets the axes of each side.</summary>
    public void FollowSky(Action<Vector3, Vector3, Vector3> draw)
    {
        if (skyVersion == Ambience.EnvironmentVersion && sky != 0) return;
        skyVersion = Ambience.EnvironmentVersion;
        skyPicture.Resize(SKY_SIZE, SKY_SIZE);
        if (sky == 0) sky = NewCube(SKY_SIZE);
        DrawState.Picture.Set(gl);
        for (int i = 0; i < SIDES.Length; i++)
        {
            skyPicture.Bind();
            Quaternion turn = Turn.Look(SIDES[i].ahead, SIDES[i].up, Quaternion.Identity);
            draw(turn.Apply(Vector3.UnitX), turn.Apply(Vector3.UnitY), turn.Apply(Vector3.UnitZ));
            Keep(sky, i, SKY_SIZE);
        }
        gl.GenerateMipmap(TextureTarget.TextureCubeMap);
    }

    // ── cubes ───────────────────────────────────────────────────────────────
    void Keep(uint into, int side, int size)
    {
        gl.BindTexture(TextureTarget.TextureCubeMap, into);
        gl.CopyTexSubImage2D(TextureTarget.TextureCubeMapPositiveX + side, 0, 0, 0, 0, 0, (uint)size, (uint)size);
    }

    uint NewCube(int size)
    {
        uint id = gl.GenTexture();
        gl.BindTexture(TextureTarget.TextureCubeMap, id);
        for (int i = 0; i < SIDES.Length; i++)
            gl.TexImage2D(TextureTarget.TextureCubeMapPositiveX + i, 0, light, (uint)size, (uint)size, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.TextureCubeMap, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        gl.TexParameter(TextureTarget.TextureCubeMap, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        return id;
    }

    void Forget(ref uint what)
    {
        if (what != 0) gl.DeleteTexture(what);
        what = 0;
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.TextureCubeMap, Captured ? cube : sky);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    public void Dispose()
    {
        picture.Dispose();
        skyPicture.Dispose();
        Forget(ref cube);
        Forget(ref coming);
        Forget(ref sky);
    }
}
