namespace Kuvra.Engine;

/// <summary>x, y is the upper left corner in the interface, the lower left one for texture coordinates.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Center => new(X + Width * 0.5f, Y + Height * 0.5f);
    public bool Contains(Vector2 p) => p.X >= X && p.X < X + Width && p.Y >= Y && p.Y < Y + Height;
    public bool IsEmpty => Width <= 0f || Height <= 0f;

    /// <summary>They share more than an edge. An empty rectangle overlaps nothing.</summary>
    public bool Overlaps(Rect o) => !IsEmpty && !o.IsEmpty && X < o.Right && Right > o.X && Y < o.Bottom && Bottom > o.Y;

    /// <summary>The smallest rectangle round both. An empty one does not count.</summary>
    public Rect Union(Rect o) => o.IsEmpty ? this : IsEmpty ? o
        : Between(new(MathF.Min(X, o.X), MathF.Min(Y, o.Y)), new(MathF.Max(Right, o.Right), MathF.Max(Bottom, o.Bottom)));

    /// <summary>Smaller by so much on every side; a negative value grows it.</summary>
    public Rect Inset(float by) => new(X + by, Y + by, Width - 2f * by, Height - 2f * by);
    public Rect Moved(float x, float y) => new(X + x, Y + y, Width, Height);
    public static Rect Around(Vector2 center, float width, float height) => new(center.X - width * 0.5f, center.Y - height * 0.5f, width, height);

    /// <summary>From any two opposite corners.</summary>
    public static Rect Between(Vector2 a, Vector2 b) => new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Abs(b.X - a.X), MathF.Abs(b.Y - a.Y));
}
