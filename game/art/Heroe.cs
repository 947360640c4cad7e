using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// The whirlwind as a toy: stacked rings, two big eyes, no mouth. Body, eye, pupil and brow are pictures of their own, so that it
/// can look about and blink. It stands at 0, 0 and is 100 high; a share is half the distance between its eyes.
/// </summary>
static class Heroe
{
    public const float ALTO = 100f, PARTE = ALTO / 8.9f;
    public const float CARA_X = 0.1f * PARTE, CARA_Y = -0.52f * ALTO;

    /// <summary>What the picture of the body shows.</summary>
    public static readonly Rect MARCO = new(-46f, -105f, 92f, 108f);

    static readonly Color PIE = new(1f, 0.90f, 0.74f), ALTURA = new(0.50f, 0.74f, 1f), MARRON = new(0.30f, 0.18f, 0.11f);

    readonly record struct Anillo(SKPath Forma, Color Color, float X, float Y, float Ancho, float Alto);

    /// <param name="anillos">Fewer for small pictures.</param>
    /// <param name="tinta">Width of the outline.</param>
    public static void Cuerpo(SKCanvas lienzo, int anillos, float tinta)
    {
        var pila = new Anillo[anillos];
        for (int i = 0; i < anillos; i++) pila[i] = Hacer(i, anillos);

        Anillo cima = pila[^1];
        float grueso = 0.34f * cima.Alto, alto = 0.164f * cima.Ancho;
        Rect borde = Rect.Around(new(cima.X, cima.Y - 0.42f * cima.Alto), cima.Ancho, alto);
        Rect hueco = new(borde.X + 1.5f * grueso, borde.Y + 0.62f * grueso, borde.Width - 3f * grueso, borde.Height - 1.47f * grueso);

        foreach (Anillo a in pila) lienzo.Engordar(a.Forma, Juguete.TINTA, tinta);
        lienzo.Engordar(Ovalo(borde), Juguete.TINTA, tinta);
        foreach (Anillo a in pila) Dibujar(lienzo, a, tinta);

        lienzo.Linea(Ovalo(borde), Juguete.TINTA, 1.1f * tinta);
        lienzo.LlenarBajando(Ovalo(borde), borde.Y, borde.Bottom, new(0.70f, 0.85f, 1f), new(0.97f, 0.99f, 1f));
        lienzo.Linea(Ovalo(hueco), Juguete.TINTA, 1.1f * tinta);
        lienzo.LlenarBajando(Ovalo(hueco), hueco.Y, hueco.Bottom, new(0.20f, 0.27f, 0.58f), new(0.38f, 0.52f, 0.90f));
        lienzo.Dentro(Ovalo(hueco), l =>
        {
            Rect h = hueco;
            Remolino(l, new(h.X + 0.10f * h.Width, h.Y + 0.28f * h.Height, 0.76f * h.Width, 0.82f * h.Height), 190f, 130f, 0.15f * cima.Alto);
            Remolino(l, new(h.X + 0.26f * h.Width, h.Y + 0.52f * h.Height, 0.48f * h.Width, 0.64f * h.Height), 200f, 150f, 0.15f * cima.Alto);
        });
    }

    static void Remolino(SKCanvas lienzo, Rect r, float desde, float barre, float ancho) =>
        lienzo.Linea(Armar(p => p.AddArc(new SKRect(r.X, r.Y, r.Right, r.Bottom), desde, barre)), new(0.62f, 0.78f, 1f, 0.9f), ancho);

    static Anillo Hacer(int i, int anillos)
    {
        float sube = i / (anillos - 1f);   // 0 at the foot, 1 at the top

        // A funnel, drawn in behind the eyes so that they stand out.
        float cintura = MathF.Cos(MathF.Min(MathF.Abs(8.5f * sube - 5f) / 2.3f, 1f) * MathF.PI / 2f);
        float ancho = 2f * PARTE * (0.46f + 3.3f * MathF.Pow(sube, 1.42f)) * (1f - 0.12f * cintura * cintura);
        float alto = 0.98f * ALTO / anillos, comba = 0.052f * ancho;   // seen from slightly above
        float x = 0.26f * PARTE * MathF.Sin(6.2f * sube + 0.5f) * (1f - 0.35f * sube);
        float y = -(0.05f + 0.83f * sube) * ALTO - comba;

        // Tilted in turn, less and less towards the top; the last one lies flat under the rim.
        float grados = i == anillos - 1 ? 0f : (3.6f - 2.4f * sube) * (i % 2 == 0 ? 1f : -1f);
        Color color = Color.Lerp(PIE, ALTURA, 1.7f * sube).Claro(i % 2 == 1 ? 0.42f : 0f);
        return new(Banda(x, y, ancho, alto, comba).Girada(grados, x, y), color, x, y, ancho, alto);
    }

    /// <summary>A bent bar with round ends, a little narrower at its foot.</summary>
    static SKPath Banda(float x, float y, float ancho, float alto, float comba)
    {
        float radio = 0.30f * alto, medio = MathF.Max(ancho / 2f - radio, 0.5f), canto = alto / 2f - radio;
        SKPath alma = Armar(p =>
        {
            p.MoveTo(x - medio, y - canto);
            p.QuadTo(x, y - canto + 2f * comba, x + medio, y - canto);
            p.LineTo(x + 0.95f * medio, y + canto);
            p.QuadTo(x, y + canto + 2f * comba, x - 0.95f * medio, y + canto);
            p.Close();
        });
        return Juntas(Tubo(alma, 2f * radio), alma);
    }

    static void Dibujar(SKCanvas lienzo, Anillo a, float tinta)
    {
        SKRect caja = a.Forma.Bounds;
        lienzo.Linea(a.Forma, Juguete.TINTA, 1.1f * tinta);
        lienzo.LlenarBajando(a.Forma, caja.Top, caja.Bottom, a.Color.Claro(0.55f), a.Color, Color.Lerp(a.Color, new(0.42f, 0.50f, 0.95f), 0.30f));

        float medio = 0.5f * a.Ancho - 0.9f * a.Alto, y = a.Y - 0.13f * a.Alto, comba = 0.052f * a.Ancho;
        if (medio < 0.5f * a.Alto) return;
        lienzo.Linea(Armar(p =>
        {
            p.MoveTo(a.X - medio, y);
            p.QuadTo(a.X - 0.72f * medio, y + 0.55f * comba, a.X - 0.38f * medio, y + 0.88f * comba);
        }), Color.White.WithAlpha(0.85f), 0.17f * a.Alto);
    }

    // ── the face: one share is 1 here ───────────────────────────────────────
    /// <summary>The white of an eye, 2 wide and 2.34 high, with its shadow on the body.</summary>
    public static void Ojo(SKCanvas lienzo, float tinta)
    {
        lienzo.Llenar(Ovalo(0f, 0.16f, 1f + tinta, 1.17f + tinta), new Color(0.10f, 0.05f, 0.18f, 0.34f));
        lienzo.Llenar(Ovalo(0f, 0f, 1f + tinta, 1.17f + tinta), Juguete.TINTA);
        lienzo.LlenarBajando(Ovalo(0f, 0f, 1f, 1.17f), -1.17f, 1.17f, Color.White, Color.White, new(0.82f, 0.89f, 1f));
    }

    /// <summary>2 wide, with the window in which it looks.</summary>
    public static void Pupila(SKCanvas lienzo)
    {
        lienzo.LlenarBajando(Ovalo(0f, 0f, 1f, 1.06f), -1f, 1f, MARRON * new Color(0.6f, 0.6f, 0.6f), MARRON, new(0.72f, 0.42f, 0.22f));
        lienzo.Llenar(Circulo(0.35f, -0.40f, 0.35f), Color.White);
        lienzo.Llenar(Circulo(-0.35f, 0.42f, 0.16f), Color.White);
    }

    public static void Ceja(SKCanvas lienzo, float tinta)
    {
        SKPath ceja = Trazo("M-0.56,0.10 Q0,-0.24 0.56,0.10");
        lienzo.Linea(ceja, Juguete.TINTA, 0.36f + 1.2f * tinta);
        lienzo.Linea(ceja, MARRON, 0.34f - 0.2f * tinta);
        lienzo.Linea(ceja.Movida(0f, -0.07f), new(0.55f, 0.34f, 0.22f), 0.08f);
    }

    /// <summary>The whole figure at once, for pictures in which it does not move.</summary>
    public static void Quieto(SKCanvas lienzo, int anillos, float tinta)
    {
        Cuerpo(lienzo, anillos, tinta);
        float t = 1.15f * tinta / PARTE;
        foreach (Faccion p in CARA)
            lienzo.En(CARA_X + p.X * 1.06f * PARTE, CARA_Y + p.Y * 1.06f * PARTE, 1.06f * PARTE * p.Escala, p.Grados, l =>
            {
                if (p.Que == Rasgo.Ojo) Ojo(l, t);
                else if (p.Que == Rasgo.Pupila) Pupila(l);
                else Ceja(l, t);
            });
    }

    public enum Rasgo { Ojo, Pupila, Ceja }

    /// <summary>In shares, from the middle of the face.</summary>
    public readonly record struct Faccion(Rasgo Que, float X, float Y, float Escala, float Grados);

    /// <summary>The left eye is bigger, and one brow is up while the other is down: cheeky, not cute.</summary>
    public static readonly Faccion[] CARA =
    [
        //                 x       y      size   turn
        new(Rasgo.Ojo,    -1.00f,  0.00f, 0.98f, 0f),
        new(Rasgo.Pupila, -0.83f,  0.10f, 0.58f, 0f),
        new(Rasgo.Ceja,   -1.04f, -1.62f, 1.00f, -14f),
        new(Rasgo.Ojo,     1.00f,  0.06f, 0.90f, 0f),
        new(Rasgo.Pupila,  0.83f,  0.07f, 0.54f, 0f),
        new(Rasgo.Ceja,    1.04f, -1.24f, 1.00f, -9f),
    ];
}
