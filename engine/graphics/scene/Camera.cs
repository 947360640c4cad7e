namespace Kuvra.Engine;

/// <summary>The eye: looks along its node's +z.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// <summary>The camera tagged as the main one, or none.</summary>
    public static Camera? Main
    {
        get
        {
            for (int i = all.Count - 1; i >= 0; i--)
                if (all[i].IsMain) return all[i];
            return null;
        }
    }

    public bool IsMain = true;

    /// <summary>Vertical, degrees.</summary>
    public float FieldOfView = 58f;
    public float Near = 0.9f, Far = 800f;
    public bool PostProcessing = true, EdgeSmoothing = true;

    internal override void Enter() => all.Add(this);
    internal override void Leave() => all.Remove(this);

    /// <summary>Row-vector matrix from the world to the camera: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            var m = Matrix4x4.CreateFromQuaternion(Node.Rotation);
            m.Translation = Node.Position;
            Matrix4x4.Invert(m, out var view);
            return view;
        }
    }

    /// <summary>Row-vector projection to clip space, z from -w to w.</summary>
    public Matrix4x4 Projection(float aspect)
    {
        float f = 1f / MathF.Tan(FieldOfView * 0.5f * Calc.RAD);
        return new(f / aspect, 0f, 0f, 0f, 0f, f, 0f, 0f, 0f, 0f, (Far + Near) / (Far - Near), 1f, 0f, 0f, -2f * Far * Near / (Far - Near), 0f);
    }

    /// <summary>
    /// Place on the screen in pixels from the bottom left; z is the depth in metres. Behind the camera the depth is
    /// negative and x, y come out mirrored. Bend the point first: <see cref="BentWorld.Bend"/>.
    /// </summary>
    public Vector3 ToScreen(Vector3 world)
    {
        Vector3 v = world - Node.Position;
        v = Vector3.Transform(v, Quaternion.Inverse(Node.Rotation));
        float f = 1f / MathF.Tan(FieldOfView * 0.5f * Calc.RAD), w = MathF.Abs(v.Z) < 1e-4f ? 1e-4f : v.Z;
        float aspect = Screen.Width / (float)Math.Max(1, Screen.Height);
        return new((v.X * f / aspect / w * 0.5f + 0.5f) * Screen.Width, (v.Y * f / w * 0.5f + 0.5f) * Screen.Height, v.Z);
    }

    /// <summary>The same with x and y from 0 to 1.</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        Vector3 p = ToScreen(world);
        return new(p.X / Math.Max(1, Screen.Width), p.Y / Math.Max(1, Screen.Height), p.Z);
    }
}
