namespace Kuvra.Engine;

/// <summary>x, y is the upper left corner in the interface, the lower left one for texture coordinates.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Center => new(X + Width * 0.5f, Y + Height * 0.5f);
    public bool Contains(Vector2 p) => p.X >= X && p.X < X + Width && p.Y >= Y && p.Y < Y + Height;

    /// <summary>Smaller by so much on every side; a negative value grows it.</summary>
    public Rect Inset(float by) => new(X + by, Y + by, Width - 2f * by, Height - 2f * by);
    public Rect Moved(float x, float y) => new(X + x, Y + y, Width, Height);
    public static Rect Around(Vector2 center, float width, float height) => new(center.X - width * 0.5f, center.Y - height * 0.5f, width, height);
}
