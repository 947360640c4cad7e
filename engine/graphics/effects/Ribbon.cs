namespace Kuvra.Engine;

/// <summary>Turns a row of points into a band that shows its flat side to the camera. Lines and trails share it.</summary>
static class Ribbon
{
    public struct Point(Vector3 position, float width, Color color, float along)
    {
        public Vector3 Position = position;   // unbent
        public float Width = width, Along = along;
        public Color Color = color;
    }

    /// <summary>Scratch for one ribbon; callers fill it and pass the number of points.</summary>
    public static Point[] Points = new Point[128];
    static Vector3[] places = new Vector3[128], sides = new Vector3[128];

    public static void MakeRoom(int count)
    {
        if (Points.Length < count) Array.Resize(ref Points, Math.Max(count, Points.Length * 2));
    }

    /// <summary>
    /// Two quads for each piece, split along the middle: where the band turns away, a single one would be cut along its
    /// diagonal and show a zigzag. Seen end-on it grows narrow instead of turning into a fan.
    /// </summary>
    public static void Add(Material material, Camera camera, int count, float bend, bool closed)
    {
        if (count < 2) return;
        if (places.Length < count) { places = new Vector3[Points.Length]; sides = new Vector3[Points.Length]; }
        Vector3 eye = camera.Node.Position, sum = Vector3.Zero;
        for (int i = 0; i < count; i++)
        {
            Vector3 p = Points[i].Position;
            sum += p;
            places[i] = bend == 0f ? p : p with { Y = p.Y - bend * BentWorld.Drop(p.X, p.Z) };
        }
        Vector3 last = Vector3.Zero;
        for (int i = 0; i < count; i++)
        {
            Vector3 before = places[i > 0 ? i - 1 : closed ? count - 2 : 0], after = places[i < count - 1 ? i + 1 : closed ? 1 : count - 1];
            Vector3 along = (after - before).Unit(), toEye = (eye - places[i]).Unit();
            Vector3 side = Vector3.Cross(along, toEye);
            float slant = side.Length();
            side = slant > 0.001f ? side / slant : last;
            if (Vector3.Dot(side, last) < 0f) side = -side;   // the band goes on; only its direction on the screen turned round
            last = side;
            sides[i] = side * (Points[i].Width * 0.5f * Calc.SmoothStep(0f, 0.4f, slant));
        }

        var quads = DynamicGeometry.Add(material, (count - 1) * 2, sum / count);
        for (int i = 0; i < count - 1; i++)
        {
            ref readonly Point a = ref Points[i], b = ref Points[i + 1];
            Vector3 pa = places[i], pb = places[i + 1], sa = sides[i], sb = sides[i + 1];
            var q = quads.Slice(i * 8, 8);
            q[0] = new(pa - sa, a.Color, new(a.Along, 0f));
            q[1] = new(pb - sb, b.Color, new(b.Along, 0f));
            q[2] = q[5] = new(pb, b.Color, new(b.Along, 0.5f));
            q[3] = q[4] = new(pa, a.Color, new(a.Along, 0.5f));
            q[6] = new(pb + sb, b.Color, new(b.Along, 1f));
            q[7] = new(pa + sa, a.Color, new(a.Along, 1f));
        }
    }
}
