namespace Kuvra.Engine;

/// <summary>A ribbon through points that always shows its flat side to the camera.</summary>
public sealed class LineDrawer : Drawer
{
    /// <summary>Only the first <see cref="Count"/> are drawn. Rewritten in place as often as needed.</summary>
    public Vector3[] Points = [];
    public int Count;
    public bool Local;
    public bool Closed;
    public float Width = 1f;

    /// <summary>Width along the line, times <see cref="Width"/>.</summary>
    public Curve WidthCurve = Curve.One;
    public Color From = Color.White, To = Color.White;

    /// <summary>How much is seen of each point, 0 to 1. None: everything.</summary>
    public float[]? Fade;

    /// <summary>Points that round off a sharp bend, and each end.</summary>
    public int CornerVertices, CapVertices;

    internal override void AddGeometry(Camera camera)
    {
        int count = Math.Min(Count, Points.Length);
        if (count < 2 || !Material.Alive()) return;
        Ribbon.MakeRoom(count * (1 + CornerVertices) + 2 * CapVertices + 1);

        Vector3 Place(int i) => Local ? Node.PointToWorld(Points[i]) : Points[i];
        float length = 0f;
        Vector3 before = Place(0);
        for (int i = 1; i <= (Closed ? count : count - 1); i++)
        {
            Vector3 p = Place(i % count);
            length += Vector3.Distance(before, p);
            before = p;
        }
        if (length <= 0f) return;

        int n = 0;
        float along = 0f;
        before = Place(0);
        fade = FadeOf(0);
        if (!Closed) AddCap(ref n, before, before - Place(1), 0f, rising: true);
        for (int i = 0; i < count; i++)
        {
            Vector3 p = Place(i);
            fade = FadeOf(i);
            along += Vector3.Distance(before, p) / length;
            if (CornerVertices > 0 && i > 0 && i < count - 1) AddCorner(ref n, before, p, Place(i + 1), along, length);
            else Ribbon.Points[n++] = At(p, along, 1f);
            before = p;
        }
        if (Closed)
        {
            fade = FadeOf(0);
            Ribbon.Points[n++] = At(Place(0), 1f, 1f);
        }
        else AddCap(ref n, before, before - Place(count - 2), 1f, rising: false);
        Ribbon.Add(Material, camera, n, Bend, Closed);
    }

    float fade = 1f;   // of the point in work
    float FadeOf(int i) => Fade != null && i < Fade.Length ? Fade[i] : 1f;

    Ribbon.Point At(Vector3 place, float along, float width)
    {
        Color color = Color.Lerp(From, To, along);
        return new(place, Width * WidthCurve.At(along) * width, color with { A = color.A * fade }, along);
    }

    /// <summary>Half a disc at an end, drawn as ever narrower pieces.</summary>
    void AddCap(ref int n, Vector3 end, Vector3 outwards, float along, bool rising)
    {
        float radius = Width * WidthCurve.At(along) * 0.5f;
        if (CapVertices <= 0 || radius <= 0f) return;
        outwards = outwards.Unit() * radius;
        for (int k = 1; k <= CapVertices; k++)
        {
            float a = (rising ? CapVertices + 1 - k : k) / (float)CapVertices * Calc.PI * 0.5f;
            Ribbon.Points[n++] = At(end + outwards * MathF.Sin(a), along, MathF.Cos(a));
        }
    }

    /// <summary>Cuts a sharp bend with a short curve, or the ribbon is pinched there.</summary>
    void AddCorner(ref int n, Vector3 before, Vector3 corner, Vector3 after, float along, float length)
    {
        Vector3 a = before - corner, b = after - corner;
        float la = a.Length(), lb = b.Length(), cut = MathF.Min(MathF.Min(la, lb) * 0.4f, Width * WidthCurve.At(along) * 0.5f);
        if (la <= 0f || lb <= 0f || Vector3.Dot(a, b) < -0.9f * la * lb)   // nearly straight
        {
            Ribbon.Points[n++] = At(corner, along, 1f);
            return;
        }
        Vector3 from = corner + a / la * cut, to = corner + b / lb * cut;
        for (int k = 0; k <= CornerVertices; k++)
        {
            float t = k / (float)CornerVertices;
            Vector3 p = Vector3.Lerp(Vector3.Lerp(from, corner, t), Vector3.Lerp(corner, to, t), t);
            Ribbon.Points[n++] = At(p, Calc.Clamp01(along + (t * 2f - 1f) * cut / length), 1f);
        }
    }
}
