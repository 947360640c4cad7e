namespace Kuvra;

/// <summary>Plain shapes with light painted into them: eyes are not lit by the sun, and still want to look round.</summary>
static class MallasTornado
{
    static Mesh? ojo, contorno, nube, pupilaOscura, pupilaClara;

    /// <summary>White, with a breath of sky in its lower third.</summary>
    public static Mesh Ojo => ojo.Alive() ? ojo : ojo = Pintar(Shape.Sphere, "OjoTornado",
        y => Color.Lerp(Color.White, new(0.62f, 0.74f, 0.9f), Calc.SmoothStep(-0.16f, -0.5f, y)));

    /// <summary>A ball turned inside out. Only its far half is drawn, so round an eye it is an outline from every side.</summary>
    public static Mesh Contorno
    {
        get
        {
            if (contorno.Alive()) return contorno;
            contorno = Shapes.Of(Shape.Sphere).Copy("ContornoOjo");
            contorno.Triangles = [.. Enumerable.Reverse(contorno.Triangles)];
            return contorno;
        }
    }

    /// <summary>The crown stands in its own light, brighter at the upper edge; lit like a house it is a smudge.</summary>
    public static Mesh Nube => nube.Alive() ? nube : nube = Pintar(Shape.Quad, "NubeTornado",
        y => new Color(1f, 1f, 1f) * MathF.Pow(1.335f + 0.23f * y, 2.2f));

    /// <summary>Deep above, glowing at the foot. Bright colours glow less, or they turn white.</summary>
    public static Mesh Pupila(Color color) => MathF.Max(color.R, MathF.Max(color.G, color.B)) > 0.5f
        ? pupilaClara.Alive() ? pupilaClara : pupilaClara = Pupila("PupilaClara", 1.5f)
        : pupilaOscura.Alive() ? pupilaOscura : pupilaOscura = Pupila("PupilaOscura", 3f);

    static Mesh Pupila(string nombre, float pie) =>
        Pintar(Shape.Sphere, nombre, y => new Color(1f, 1f, 1f) * Calc.Lerp(pie, 0.55f, y + 0.5f));

    static Mesh Pintar(Shape forma, string nombre, Func<float, Color> porAltura)
    {
        Mesh malla = Shapes.Of(forma).Copy(nombre);
        malla.Colors = [.. malla.Positions.Select(p => porAltura(p.Y).WithAlpha(1f))];
        return malla;
    }
}
