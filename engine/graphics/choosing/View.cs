namespace Kuvra.Engine;

/// <summary>A piece in view: the middle of the box around it as the eye sees it, and half its sides along the axes of the world.</summary>
struct Sighting
{
    public int Item;
    public Vector3 At, Sides;
}

/// <summary>What a camera sees of the bent world. Places as the eye sees them are right, up and ahead of it, in metres.</summary>
readonly struct View
{
    const float STEEPEST = 0.38f;       // the bent ground never falls more than this per metre

    public readonly Vector3 Eye, Right, Up, Ahead;

    /// <summary>How far one sees to the side and upwards, a metre ahead.</summary>
    public readonly float TanX, TanY;
    public readonly float Near, Far;

    /// <summary>Centre x and z, strength and deepest drop, as the shaders have them.</summary>
    public readonly Vector4 Bend;

    /// <summary>The axes of the world as the eye sees them.</summary>
    public readonly Vector3 AxisX, AxisY, AxisZ;

    public View(Camera camera, float aspect, Vector4 bend)
    {
        Node node = camera.Node;
        (Eye, Right, Up, Ahead) = (node.Position, node.Right, node.Up, node.Forward);
        TanY = MathF.Tan(camera.FieldOfView * 0.5f * Calc.RAD);
        TanX = TanY * aspect;
        (Near, Far, Bend) = (camera.Near, camera.Far, bend);
        (AxisX, AxisY, AxisZ) = (new(Right.X, Up.X, Ahead.X), new(Right.Y, Up.Y, Ahead.Y), new(Right.Z, Up.Z, Ahead.Z));
    }

    /// <summary>Metres from the eye to the nearest point of a piece's box.</summary>
    public float Nearest(in Sighting seen)
    {
        Vector3 way = seen.At.X * Right + seen.At.Y * Up + seen.At.Z * Ahead;
        return Vector3.Max(Vector3.Abs(way) - seen.Sides, Vector3.Zero).Length();
    }

    /// <summary>Whether a piece may be in the picture, and where.</summary>
    public bool Sees(in Item item, ref Sighting seen)
    {
        Vector3 c = item.Center, e = item.Extent;
        if (item.Bend != 0f && Bend.Z > 0f)
        {
            // Sunk like its middle; what hangs deeper or higher at the rim makes the box taller.
            float x = c.X - Bend.X, z = c.Z - Bend.Y, d2 = x * x + z * z, left = MathF.Exp(-Bend.Z * d2 / Bend.W), wide = MathF.Sqrt(e.X * e.X + e.Z * e.Z);
            c.Y -= item.Bend * Bend.W * (1f - left);
            e.Y += wide * MathF.Min(2f * Bend.Z * (MathF.Sqrt(d2) + wide), STEEPEST);
        }
        c -= Eye;
        Vector3 at = c.X * AxisX + c.Y * AxisY + c.Z * AxisZ, half = e.X * Vector3.Abs(AxisX) + e.Y * Vector3.Abs(AxisY) + e.Z * Vector3.Abs(AxisZ);
        (seen.At, seen.Sides) = (at, e);
        float last = at.Z + half.Z;
        return last > Near && at.Z - half.Z < Far && MathF.Abs(at.X) - half.X < last * TanX && MathF.Abs(at.Y) - half.Y < last * TanY;
    }
}
