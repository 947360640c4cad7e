using SkiaSharp;

namespace Kuvra;

/// <summary>The plain round shapes from which everything is put together. y grows downwards.</summary>
static class Formas
{
    public static SKPath Circulo(float x, float y, float radio) => Ovalo(x, y, radio, radio);

    public static SKPath Ovalo(float x, float y, float radioX, float radioY, float grados = 0f) =>
        Armar(p => p.AddOval(new SKRect(x - radioX, y - radioY, x + radioX, y + radioY))).Girada(grados, x, y);

    public static SKPath Ovalo(Rect r) => Ovalo(r.Center.X, r.Center.Y, 0.5f * r.Width, 0.5f * r.Height);

    /// <summary>A box with round corners, turned about its middle.</summary>
    public static SKPath Caja(float x, float y, float ancho, float alto, float radio = 0f, float grados = 0f)
    {
        radio = MathF.Max(0f, MathF.Min(radio, 0.5f * MathF.Min(ancho, alto)));
        return Armar(p => p.AddRoundRect(new SKRect(x, y, x + ancho, y + alto), radio, radio)).Girada(grados, x + 0.5f * ancho, y + 0.5f * alto);
    }

    public static SKPath Caja(Rect r, float radio = 0f) => Caja(r.X, r.Y, r.Width, r.Height, radio);

    /// <summary>Corners from x and y in turn, all rounded alike.</summary>
    public static SKPath Poligono(float radio, params float[] xy)
    {
        int n = xy.Length / 2;
        SKPoint Punta(int i) => new(xy[i % n * 2], xy[i % n * 2 + 1]);
        return Armar(p =>
        {
            // From the middle of an edge, where no corner is being rounded.
            SKPoint a = Punta(n - 1), b = Punta(0);
            p.MoveTo(0.5f * (a.X + b.X), 0.5f * (a.Y + b.Y));
            for (int i = 0; i < n; i++)
            {
                if (radio > 0f) p.ArcTo(Punta(i), Punta(i + 1), radio);
                else p.LineTo(Punta(i));
            }
            p.Close();
        });
    }

    /// <summary>Five points; the waist is the inner radius as a share of the outer one.</summary>
    public static SKPath Estrella(float x, float y, float radio, float punta, float cintura = 0.5f)
    {
        var xy = new float[20];
        for (int i = 0; i < 10; i++)
        {
            float angulo = i * MathF.PI / 5f - MathF.PI / 2f, lejos = i % 2 == 0 ? radio : radio * cintura;
            xy[2 * i] = x + lejos * MathF.Cos(angulo);
            xy[2 * i + 1] = y + lejos * MathF.Sin(angulo);
        }
        return Poligono(punta, xy);
    }

    /// <summary>Wedges of light around a point. Angles in radians; each wedge opens so far to either side.</summary>
    public static SKPath Abanico(Vector2 desde, float lejos, int cuantos, Func<int, float> rumbo, float abre) => Armar(p =>
    {
        for (int i = 0; i < cuantos; i++)
        {
            float angulo = rumbo(i);
            p.MoveTo(desde.X, desde.Y);
            p.LineTo(desde.X + lejos * MathF.Cos(angulo - abre), desde.Y + lejos * MathF.Sin(angulo - abre));
            p.LineTo(desde.X + lejos * MathF.Cos(angulo + abre), desde.Y + lejos * MathF.Sin(angulo + abre));
            p.Close();
        }
    });

    /// <summary>Any outline in the short notation of vector files: M, L, C, Q, A, Z.</summary>
    public static SKPath Trazo(string datos) => SKPath.ParseSvgPathData(datos) ?? throw new FormatException(datos);

    /// <summary>A thick line with round ends, as a shape that can have an outline of its own.</summary>
    public static SKPath Tubo(string datos, float ancho) => Tubo(Trazo(datos), ancho);

    public static SKPath Tubo(SKPath linea, float ancho)
    {
        using var pluma = Pincel.Pluma(ancho);
        return Armar(p => pluma.GetFillPath(linea, p)).Simplify();
    }

    public static SKPath Juntas(params SKPath[] formas)
    {
        using var suma = new SKPath.OpBuilder();
        foreach (var forma in formas) suma.Add(forma, SKPathOp.Union);
        var todas = new SKPath();
        return suma.Resolve(todas) ? todas : formas[0];
    }

    /// <summary>What lies inside both.</summary>
    public static SKPath En(this SKPath forma, SKPath otra) => forma.Op(otra, SKPathOp.Intersect);

    public static SKPath Movida(this SKPath forma, float x, float y) => forma.Cambiada(SKMatrix.CreateTranslation(x, y));
    public static SKPath Girada(this SKPath forma, float grados, float x, float y) =>
        grados == 0f ? forma : forma.Cambiada(SKMatrix.CreateRotationDegrees(grados, x, y));
    public static SKPath Espejo(this SKPath forma) => forma.Cambiada(SKMatrix.CreateScale(-1f, 1f));

    static SKPath Cambiada(this SKPath forma, SKMatrix como)
    {
        var otra = new SKPath(forma);
        otra.Transform(como);
        return otra;
    }

    public static SKPath Armar(Action<SKPathBuilder> dibujar)
    {
        using var p = new SKPathBuilder();
        dibujar(p);
        return p.Detach();
    }
}
