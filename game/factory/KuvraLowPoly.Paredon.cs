namespace Kuvra;

// Parcel walls around the catalogue's houses.
public static partial class KuvraLowPoly
{
    const float VANO = 0.9f;         // half the gate, and the room round the house

    /// <summary>b: bounds of the house's mesh. h: a seed, never negative; one house in three gets a railing.</summary>
    public static void Paredon(Node casa, Bounds b, int h, bool madera)
    {
        if (casa.Parent is { } padre && padre.Name.StartsWith("Parcela", StringComparison.Ordinal)) return;
        int hx = Calc.Ceil(b.Extents.X + VANO), hz = Calc.Ceil(b.Extents.Z + VANO);
        bool reja = h / 11 % 3 == 0;
        float c = b.Center.X, d = b.Center.Z;
        string clave = FormattableString.Invariant($"LP_paredon_v1_{hx}_{hz}_{(reja ? 1 : 0)}{(madera ? "_m" : "")}_{c:0.###}_{d:0.###}");
        Place("Paredon", casa, Vector3.Zero, Cached(clave, g => Muro(g, hx, hz, c, d, reja, madera)));
    }

    static void Muro(Geometry g, int hx, int hz, float c, float d, bool reja, bool madera)
    {
        Color pared = madera ? new(0.62f, 0.46f, 0.32f) : Color.Lerp(Trim, new(0.88f, 0.84f, 0.74f), 0.6f);
        Color remate = madera ? new(0.48f, 0.35f, 0.25f) : Trim;
        float w = hx - VANO;   // each side of the gate

        // Middle of each run, its length along x or z, and how much longer its cap is
        (float x, float z, float largoX, float largoZ, float mas)[] tramos =
        [
            (c - hx,          d,      0f,      2f * hz, 0.1f),   // left
            (c + hx,          d,      0f,      2f * hz, 0.1f),   // right
            (c,               d - hz, 2f * hx, 0f,      0.1f),   // back
            (c - hx + w / 2f, d + hz, w,       0f,      0f),     // left of the gate
            (c + hx - w / 2f, d + hz, w,       0f,      0f),     // right of it
        ];
        g.Surface = madera ? Superficie.Madera : Superficie.Yeso;
        foreach (var t in tramos)
            g.Box(new(t.x, 0.275f, t.z), t.largoX > 0f ? new(t.largoX, 0.55f, 0.18f) : new(0.18f, 0.55f, t.largoZ), pared);
        g.Surface = Superficie.Liso;
        foreach (var t in tramos)
            g.Box(new(t.x, 0.59f, t.z), t.largoX > 0f ? new(t.largoX + t.mas, 0.08f, 0.28f) : new(0.28f, 0.08f, t.largoZ + t.mas), remate);
        foreach (var (x, z) in new[] { (c - hx, d - hz), (c + hx, d - hz), (c - hx, d + hz), (c + hx, d + hz), (c - VANO, d + hz), (c + VANO, d + hz) })
        {
            g.Box(new(x, 0.385f, z), new(0.34f, 0.77f, 0.34f), remate);   // pillar
            g.Box(new(x, 0.82f, z), new(0.42f, 0.1f, 0.42f), remate);     // its cap
        }
        if (!reja) return;
        foreach (var t in tramos)
        {
            var largo = new Vector3(t.largoX, 0f, t.largoZ);
            Vector3 desde = new Vector3(t.x, 0f, t.z) - largo / 2f;
            int n = Math.Max(Calc.Round((t.largoX + t.largoZ) / 0.42f), t.mas > 0f ? 2 : 1);
            for (int k = 0; k <= n; k++) g.Box(desde + largo * (k / (float)n) + new Vector3(0f, 0.925f, 0f), new(0.05f, 0.75f, 0.05f), Iron);
            g.Box(new(t.x, 1.27f, t.z), new(t.largoX + 0.05f, 0.06f, t.largoZ + 0.05f), Iron);     // top rail
            g.Box(new(t.x, 0.8875f, t.z), new(t.largoX + 0.05f, 0.05f, t.largoZ + 0.05f), Iron);   // lower rail
        }
    }
}
