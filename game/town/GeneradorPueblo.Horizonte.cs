/*
 * Surrounds the town with mountains and three circular walls of mist, all tinted from one fog
 * colour. CerrarHorizonte mixes that colour, lets MontanasBlender try first and calls Montanias
 * only when it returns false, then adds the mist either way. Mountains and mist share one rule for
 * height: at distance d they sink by d * d * CURVATURA and 2 more, so a change to one needs the
 * same change in the other.
 */
namespace Kuvra;

// What closes the view: rings of distant mountains, and the mist at their feet.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// Poner picks with tono % 4: a fifth tone would go unused, and with three the index would run
    /// past the end.
    /// </summary>
    static readonly Color[] TONOS_MONTANIA =
        [new(0.60f, 0.50f, 0.52f), new(0.66f, 0.55f, 0.52f), new(0.54f, 0.48f, 0.54f), new(0.63f, 0.55f, 0.58f)];

    static void CerrarHorizonte(Node mundo)
    {
        Color bruma = Ambience.Fog ? Ambience.FogColor : Campania.Actual.niebla;
        if (HorizonteDelCielo() is { } cielo) bruma = (bruma + cielo) * 0.5f;

        // Half the side of the square that the near and middle mountains stay out of. Its corners
        // lie 1.414 times as far out, hence the radius of the nearest mist.
        float distMin = MITAD + GapFila(3) + 12f;
        if (!MontanasBlender.Crear(mundo, distMin, CURVATURA, bruma)) Montanias(mundo, distMin, bruma);

        // The farthest is drawn first.
        BrumaAlPie(mundo, distMin * 1.414f + 24f, alto: 12f, bruma.WithAlpha(0.55f), cola: 2992);
        BrumaAlPie(mundo, 340f,                   alto: 22f, bruma.WithAlpha(0.60f), cola: 2991);
        BrumaAlPie(mundo, 402f,                   alto: 34f, bruma.WithAlpha(0.65f), cola: 2990);
    }

    /// <summary>Three rings of mountains in code, where the catalogue has none. Its draws shift everything that follows.</summary>
    static void Montanias(Node mundo, float distMin, Color bruma)
    {
        // Each mountain calls Rng.Range four times and each peak once more, so the rings make 50,
        // 42 and 32 calls; adding or moving one changes the town built afterwards.
        for (int i = 0; i < 12; i++)   // near
        {
            float desvio = Rng.Range(-0.12f, 0.12f), alto = Rng.Range(34f, 64f);
            bool pico = i % 6 == 3;
            if (pico) alto *= Rng.Range(1.45f, 1.6f);
            float anchura = pico ? Rng.Range(1.05f, 1.3f) : Rng.Range(1.3f, 1.8f);   // radius by height
            float angulo = Calc.TAU * i / 12f + desvio, borde = Borde(angulo);
            float d = MathF.Min(340f, Rng.Range(10f, 45f) + borde + 1.3f * alto * anchura);
            // When the cap of 340 pulls a mountain in, it gets narrower instead of crossing the
            // border: with borde 280, alto 60 and anchura 1.5, d is 340 and the radius drops from
            // 90 to 60 / 1.1, about 54.5.
            float radio = MathF.Min(alto * anchura, (d - borde) / 1.1f);
            Poner(semilla: 3 + 17 * i, nivel: 0, angulo, d, radio, alto, tono: i, mezcla: 0.26f, falda: 8f);
        }
        for (int i = 0; i < 10; i++)   // middle
        {
            float desvio = Rng.Range(-0.15f, 0.15f), alto = Rng.Range(75f, 115f);
            bool pico = i % 5 == 2;
            if (pico) alto *= Rng.Range(1.35f, 1.5f);
            float anchura = pico ? Rng.Range(1f, 1.25f) : Rng.Range(1.2f, 1.6f);
            float angulo = Calc.TAU * (i + 0.5f) / 10f + desvio, borde = Borde(angulo);
            float d = MathF.Min(395f, MathF.Max(Rng.Range(345f, 395f), borde + alto * anchura));
            float radio = MathF.Min(alto * anchura, d - borde);
            Poner(semilla: 101 + 23 * i, nivel: 1, angulo, d, radio, alto, tono: i + 1, mezcla: 0.27f, Falda(d, radio));
        }
        for (int i = 0; i < 8; i++)   // far
        {
            float desvio = Rng.Range(-0.2f, 0.2f), alto = Rng.Range(120f, 165f);
            float radio = alto * Rng.Range(1.2f, 1.5f), d = Rng.Range(410f, 425f);
            float angulo = Calc.TAU * (i + 0.25f) / 8f + desvio;
            Poner(semilla: 211 + 31 * i, nivel: 2, angulo, d, radio, alto, tono: i + 2, mezcla: 0.45f, Falda(d, radio));
        }

        static float Hundido(float d) => d * d * CURVATURA;
        // For d = 400 and radio = 100 this is (250000 - 160000) * CURVATURA.
        static float Falda(float d, float radio) => Hundido(d + radio) - Hundido(d);   // reaches the bent ground behind it
        // Distance from the centre to the edge of the square in this direction: distMin at 0
        // degrees, 1.414 * distMin at 45. The larger of the two is at least 0.707, so it never
        // divides by zero.
        float Borde(float angulo) => distMin / MathF.Max(MathF.Abs(Calc.Cos(angulo)), MathF.Abs(Calc.Sin(angulo)));

        void Poner(int semilla, int nivel, float angulo, float d, float radio, float alto, int tono, float mezcla, float falda) =>
            Fabrica.MontaniaGO("Montania", mundo, semilla, nivel, new(Calc.Cos(angulo) * d, -Hundido(d) - 2f, Calc.Sin(angulo) * d),
                radio, alto, Color.Lerp(TONOS_MONTANIA[tono % 4], bruma, mezcla), bruma, falda);
    }

    /// <summary>A wall of mist in a circle of radius d, fading out in waves towards its top.</summary>
    static void BrumaAlPie(Node mundo, float d, float alto, Color color, int cola)
    {
        const int PASOS = 64;
        float y = -CURVATURA * d * d - 2f;
        var malla = new MallaEnObra();
        // Runs to 64 inclusive: the 65th column closes the circle on top of the first. Each quad
        // uses the two vertices of the next turn, so the last column adds none.
        for (int i = 0; i <= PASOS; i++)
        {
            float angulo = Calc.TAU * i / PASOS, x = Calc.Cos(angulo) * d, z = Calc.Sin(angulo) * d;
            int v = malla.Siguiente;
            malla.Vertice(new(x, y - 1.5f, z), new(0.5f, 0.5f), color: Color.White);
            // Three whole waves fit the circle, so the seam does not show; adding d shifts them
            // from ring to ring.
            malla.Vertice(new(x, y + alto, z), new(0.5f + 0.16f * Calc.Sin(3f * angulo + d), 0.96f), color: Color.White);
            if (i < PASOS) malla.Cuadro(v, v + 2, v + 3, v + 1);
        }
        Material mat = Fabrica.TranspTex(Fabrica.TexturaBlob(), color);
        mat.Queue = cola;
        new Node("BrumaPie", mundo).Add<MeshDrawer>().With(malla.Terminar("BrumaPie"), mat, ShadowMode.Off);
    }
}
