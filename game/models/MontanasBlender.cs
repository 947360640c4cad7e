/*
 * Places imported mountains in three rings around the centre. Crear checks that the region has
 * models, draws angle, height and distance for each mountain and passes them to Poner, which
 * scales and sinks one node; MallaTenida supplies its mesh, blended with the haze colour and held
 * in the shared cache. The tier number indexes PARTES, VARIANTES and MEZCLA alike, so these must
 * stay the same length and order.
 */
namespace Kuvra;

/// <summary>
/// The far mountains, when the catalogue of imported models has some for the region: three tiers, paler the farther they
/// stand. Without them the town makes its own.
/// </summary>
public static class MontanasBlender
{
    public static bool Activo = true;

    /// <summary>
    /// RegionDeNivel's result indexes this list, and the names become part of the catalogue key, so
    /// order and spelling both matter.
    /// </summary>
    public static readonly string[] REGIONES = ["alpes", "sierras", "mesetas", "quebrada", "granito"];
    public static readonly string[] PARTES = ["cerca", "media", "lejos"];

    /// <summary>Tinted meshes, kept for the run.</summary>
    public static readonly Dictionary<string, Mesh> cache = [];

    const int CERCA = 0, MEDIA = 1, LEJOS = 2;   // tiers
    static readonly int[] VARIANTES = [3, 2, 2];
    static readonly float[] MEZCLA = [0.28f, 0.58f, 0.84f];   // share of haze, by tier

    /// <summary>False, without a random draw, when the catalogue has nothing for this region.</summary>
    public static bool Crear(Node parent, float distMin, float curvatura, Color bruma)
    {
        string tipo = "mont_" + REGIONES[KuvraLowPoly.RegionDeNivel(Campania.actual)];
        // Leaves before the first Rng call, so whatever the caller builds instead starts from an
        // untouched random sequence.
        if (!Activo || !KuvraLowPoly.Activo || !KuvraLowPoly.HayTipoBlender(tipo)) return false;

        for (int i = 0; i < 14; i++)
        {
            // The order of the draws is part of the result: moving or adding one changes all the
            // mountains after it. Peaks 2, 7 and 12 take one draw more and grow taller.
            float a = Rng.Range(-0.1f, 0.1f), alto = Rng.Range(52f, 84f);
            if (i % 5 == 2) alto *= Rng.Range(1.3f, 1.45f);
            float ang = Calc.TAU * i / 14f + a;
            // Higher peaks stand farther off: a height of 60 adds 32 to the distance from the
            // square's edge. The cap of 340 keeps this ring inside the next, which starts at 345.
            Levantar(CERCA, i, ang, MathF.Min(340f, Rng.Range(4f, 30f) + Borde(ang) + 0.8f * (40f / 60f) * alto), alto);
        }
        for (int i = 0; i < 10; i++)
        {
            float a = Rng.Range(-0.15f, 0.15f), alto = Rng.Range(95f, 140f);
            if (i % 5 == 3) alto *= Rng.Range(1.2f, 1.35f);
            float ang = Calc.TAU * (i + 0.5f) / 10f + a;
            // Starts half a step round, against a quarter for the far ring. Adding 20 to the
            // index, and 40 there, gives each tier seeds of its own.
            Levantar(MEDIA, i + 20, ang, MathF.Min(395f, MathF.Max(Rng.Range(345f, 395f), Borde(ang) + 20f)), alto);
        }
        for (int i = 0; i < 8; i++)
        {
            float a = Rng.Range(-0.2f, 0.2f), alto = Rng.Range(140f, 185f), dist = Rng.Range(410f, 425f);
            Levantar(LEJOS, i + 40, Calc.TAU * (i + 0.25f) / 8f + a, dist, alto);
        }
        return true;

        void Levantar(int nivel, int semilla, float ang, float dist, float alto) =>
            Poner(parent, tipo, nivel, semilla, ang, dist, alto, curvatura, bruma, MEZCLA[nivel]);

        // From the centre to the square of half side distMin.
        float Borde(float ang) => distMin / MathF.Max(MathF.Abs(Calc.Cos(ang)), MathF.Abs(Calc.Sin(ang)));
    }

    public static void Poner(Node parent, string tipo, int nivel, int semilla, float ang, float dist, float alto,
        float curvatura, Color bruma, float mezcla)
    {
        int variante = Calc.Repeat(7 * semilla + 3, VARIANTES[nivel]);
        // Without a mesh this one mountain is left out, and Crear still returns true.
        if (MallaTenida(tipo, PARTES[nivel], variante, bruma, mezcla) is not { } malla) return;

        // Scales the model's top to the wanted height: a mesh 50 high asked for 100 gets 2. The
        // lower bound of 1 avoids dividing by zero for a flat mesh. The width varies by up to 12
        // percent either way.
        float s = alto / MathF.Max(malla.Bounds.Max.Y, 1f), ancho = (1f + 0.12f * Calc.Sin(2.3f * semilla)) * s;
        // The ground drops with the square of the distance: a curvature of 0.0001 at 400 puts the
        // foot at -17.
        var monte = new Node("Montania", parent, new(Calc.Cos(ang) * dist, -1f - curvatura * dist * dist, Calc.Sin(ang) * dist))
        {
            LocalRotation = Turn.Yaw(37.7f * semilla % 360f),
            LocalScale = new(ancho, s, ancho),
        };
        monte.Add<MeshDrawer>().With(malla, KuvraLowPoly.SurfaceMaterial, ShadowMode.Off);
    }

    public static Mesh? MallaTenida(string tipo, string parte, int variante, Color bruma, float mezcla)
    {
        string clave = $"{tipo}_{parte}_{variante}_{Calc.Round(100f * mezcla)}_{KuvraLowPoly.Hex(bruma)}";
        // A mesh that has been destroyed stays in the dictionary, so it is tested and, if gone,
        // replaced under the same key.
        if (cache.TryGetValue(clave, out Mesh? hecha) && hecha.Alive()) return hecha;
        if (KuvraLowPoly.ParteBlender(tipo, variante, parte) is not { } origen) return null;

        // Works on a copy, as the catalogue's mesh also serves other tints.
        Mesh malla = origen.Copy("LP_montana_" + clave);
        int n = malla.VertexCount;
        // Joins all submeshes into one, since the drawer gets a single material.
        malla.Triangles = [.. malla.Submeshes.SelectMany(s => s)];
        if (malla.Uv2.Length != n) malla.Uv2 = [];
        // A mesh without a colour for each vertex counts as white, so the haze has something to
        // mix with.
        if (malla.Colors.Length != n) malla.Colors = [.. Enumerable.Repeat(Color.White, n)];
        for (int i = 0; i < n; i++)
        {
            Color c = malla.Colors[i];
            malla.Colors[i] = new(Mezclar(c.R, bruma.R), Mezclar(c.G, bruma.G), Mezclar(c.B, bruma.B));
        }
        return cache[clave] = malla.RecalculateBounds();

        // Vertex colours are linear but the haze is in display values, so the mix is made in
        // display space and turned back. White with haze 0.7 and a share of 0.84 gives 0.748
        // before that last step.
        float Mezclar(float lineal, float hacia) => Color.ToLinear(Calc.Lerp(Color.ToDisplay(lineal), hacia, mezcla));
    }
}
