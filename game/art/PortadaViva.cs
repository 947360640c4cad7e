namespace Kuvra;

/// <summary>
/// What flies before the stage of the cover: wind, paper, toys and the hero, and the name below them. It lies under the buttons
/// and fills the room that they leave.
/// </summary>
public static class PortadaViva
{
    /// <summary>A toy that the wind has caught. Places from the middle of the name, in units of a screen 1080 high.</summary>
    readonly record struct Volando(string Tipo, float X, float Y, float Tam, float Grados);

    /// <summary>How the pieces stand to each other, wide or upright.</summary>
    sealed record Reparto(float Ancho, float Alto, float BajoNombre, float Nombre, float Pie, float Heroe, Volando[] Atras, Volando[] Adelante);

    static readonly Reparto APAISADO = new(Ancho: 1920f, Alto: 836f, BajoNombre: 196f, Nombre: 220f, Pie: 128f, Heroe: 722f,
        Atras:
        [
            //              x      y     size  turn
            new("arbol",   -400f, -404f, 124f, -20f),
            new("banco",    460f, -508f, 108f,  16f),
        ],
        Adelante:
        [
            new("vaca",    -454f, -170f, 176f, -14f),
            new("auto",     480f, -140f, 176f,  13f),
            new("casa",     540f, -350f, 150f,  14f),
            new("perrito", -630f, -310f, 112f,  12f),
            new("vecino",   680f, -220f, 100f,  16f),
            new("tacho",   -630f,  -80f, 100f, -18f),
        ]);

    static readonly Reparto VERTICAL = new(Ancho: 1080f, Alto: 1112f, BajoNombre: 170f, Nombre: 228f, Pie: 140f, Heroe: 880f,
        Atras:
        [
            //              x      y     size  turn
            new("arbol",   -444f, -690f, 128f, -20f),
            new("banco",    452f, -740f, 112f,  16f),
        ],
        Adelante:
        [
            new("vaca",    -392f, -224f, 176f, -14f),
            new("auto",     390f, -206f, 172f,  13f),
            new("casa",     426f, -440f, 150f,  14f),
            new("perrito", -436f, -430f, 120f,  12f),
            new("vecino",   290f, -330f,  96f,  16f),
            new("tacho",   -276f, -330f,  96f, -18f),
        ]);

    // Motion
    const float LADEO = 8f, MECIDA = 3.1f, FLOTA = 7f;   // degrees, seconds, units
    const float CAIDA = 26f;                             // paper, units a second

    /// <summary>Draw it after the stage. The room ends where the buttons begin; a tall one takes the upright arrangement.</summary>
    public static void Dibujar(Rect lugar)
    {
        if (!Gui.Repainting) return;
        Reparto c = lugar.Height > lugar.Width ? VERTICAL : APAISADO;
        float k = MathF.Min(lugar.Width / c.Ancho, lugar.Height / c.Alto), t = Clock.UnscaledNow;
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Matrix4x4.CreateScale(k, k, 1f) * Matrix4x4.CreateTranslation(lugar.Center.X, lugar.Bottom - k * c.BajoNombre, 0f) * antes;

        float pie = c.Pie, cabeza = pie - 0.72f * c.Heroe, cintura = pie - 0.47f * c.Heroe;
        // The paper is gone before it reaches the houses.
        Papel(new(-0.5f * c.Ancho, c.BajoNombre - c.Alto, c.Ancho, 0.68f * c.Alto), hueco: 0.42f * c.Heroe, cuantos: 44);
        Viento(cabeza, cintura, c.Heroe, t, atras: true);
        Juguetes(c.Atras, t, 0);
        HeroeVivo.Dibujar(0f, pie, c.Heroe, hasta: 10f);   // the name hides the foot
        Viento(cabeza, cintura, c.Heroe, t, atras: false);
        Juguetes(c.Adelante, t, c.Atras.Length);

        Rect n = Logo.MARCO;
        float letra = c.Nombre / 100f;
        Gui.Image(new(letra * n.X, letra * n.Y, letra * n.Width, letra * n.Height), Arte.Grande("Texturas/UI/logo"));
        Gui.Matrix = antes;
    }

    static void Juguetes(Volando[] todos, float t, int desde)
    {
        Matrix4x4 antes = Gui.Matrix;
        for (int i = 0; i < todos.Length; i++)
        {
            ref readonly Volando v = ref todos[i];
            float fase = t * Calc.TAU / MECIDA + 1.9f * (desde + i);
            var en = new Vector2(v.X, v.Y + FLOTA * MathF.Sin(0.7f * fase));
            Gui.Matrix = Gui.RotationAbout(en, v.Grados + LADEO * MathF.Sin(fase)) * antes;
            Gui.Image(Rect.Around(en, v.Tam, v.Tam), Arte.Juguete(v.Tipo));
        }
        Gui.Matrix = antes;
    }

    /// <summary>Eight breaths around head and waist, each a quarter of an ellipse, that come and go one after the other.</summary>
    static void Viento(float cabeza, float cintura, float alto, float t, bool atras)
    {
        for (int i = 0; i < 4; i++)
        {
            bool arriba = i < 2, izquierda = i % 2 == 0;
            float ancho = (arriba ? 0.65f : 0.55f) * alto, hondo = (arriba ? 0.152f : 0.125f) * alto;
            float fase = 0.5f + 0.5f * MathF.Sin(t * 1.7f + 2.2f * i + (atras ? 1f : 0f));
            float corre = 10f * fase * (atras == izquierda ? 1f : -1f);
            float x = izquierda ? -ancho + corre : corre, y = (arriba ? cabeza : cintura) - (atras ? hondo : 0f);
            var espejo = new Rect(izquierda ? 1f : 0f, atras ? 1f : 0f, izquierda ? -1f : 1f, atras ? -1f : 1f);   // one picture, four quarters
            Color tinte = Color.White.WithAlpha((atras ? 0.6f : 0.7f) + 0.25f * fase);
            Gui.ImagePart(new(x, y, ancho, hondo), Arte.Grande("Texturas/UI/viento"), espejo, tinte);
        }
    }

    static readonly Color[] COLORES =
        [new(1f, 0.42f, 0.72f), new(0.35f, 0.85f, 1f), new(1f, 0.85f, 0.3f), new(0.45f, 0.85f, 0.45f), new(1f, 0.97f, 0.9f)];

    /// <summary>Paper that falls through a room and fades at its top and foot, with a gap in the middle for whoever stands there.</summary>
    /// <param name="hueco">Half of the gap.</param>
    public static void Papel(Rect lugar, float hueco, int cuantos)
    {
        float t = Clock.UnscaledNow, medio = 0.5f * lugar.Width;
        Matrix4x4 antes = Gui.Matrix;
        for (int i = 0; i < cuantos; i++)
        {
            float azar = KuvraLowPoly.Mezclar(i + 7) / (float)int.MaxValue, otro = KuvraLowPoly.Mezclar(i + 91) / (float)int.MaxValue;
            float cae = Calc.Repeat(azar * lugar.Height + t * CAIDA * (0.7f + 0.6f * otro), lugar.Height) / lugar.Height;
            float x = (i % 2 == 0 ? -1f : 1f) * (hueco + (medio - hueco) * otro) + 14f * MathF.Sin(t + 9f * azar);
            var en = new Vector2(lugar.Center.X + x, lugar.Y + lugar.Height * cae);
            Gui.Matrix = Gui.RotationAbout(en, 180f * azar + 40f * MathF.Sin(1.3f * t + 7f * otro)) * antes;
            Gui.Fill(Rect.Around(en, 18f, 11f), COLORES[i % COLORES.Length].WithAlpha(MathF.Min(1f, 5f * MathF.Min(cae, 1f - cae))), 3f);
        }
        Gui.Matrix = antes;
    }
}
