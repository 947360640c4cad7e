namespace Kuvra;

/// <summary>The hero of the menus: bobs, blinks and looks at the pointer. For the storm of the town see <see cref="Tornado"/>.</summary>
public static class HeroeVivo
{
    const float SUBE = 6f, VAIVEN = 2.4f;              // units at full size; seconds for up and down
    const float PARPADEO = 0.12f, ENTRE_PARPADEOS = 4f; // seconds; each blink comes up to a second early or late
    const float MIRADA = 0.16f;                        // of half an eye
    const float GRANDE = 400f;                         // from this height on it has more rings and thinner lines

    /// <summary>Stands at x, pie. Where it looks, in halves of an eye, is added to the pointer.</summary>
    /// <param name="hasta">Its foot is cut off below this line, where something else stands before it.</param>
    public static void Dibujar(float x, float pie, float alto, float miraX = 0f, float miraY = 0f, float alfa = 1f, float hasta = float.MaxValue)
    {
        if (!Gui.Repainting) return;
        float t = Clock.UnscaledNow, k = alto / Heroe.ALTO, chico = MathF.Min(1f, alto / GRANDE);
        pie += SUBE * chico * MathF.Sin(t * Calc.TAU / VAIVEN);
        Color tinte = Color.White.WithAlpha(alfa);

        Rect m = Heroe.MARCO, cuerpo = new(x + k * m.X, pie + k * m.Y, k * m.Width, k * m.Height);
        float queda = MathF.Min(1f, (hasta - cuerpo.Y) / cuerpo.Height);
        if (queda <= 0f) return;
        Texture? dibujo = Arte.Grande(alto > GRANDE ? "Texturas/UI/Heroe/cuerpo" : "Texturas/UI/Heroe/cuerpo_chico");
        Gui.ImagePart(cuerpo with { Height = cuerpo.Height * queda }, dibujo, new(0f, 1f - queda, 1f, queda), tinte);

        float parte = 1.06f * k * Heroe.PARTE;
        var cara = new Vector2(x + k * Heroe.CARA_X, pie + k * Heroe.CARA_Y);
        Vector2 hacia = Gui.Pointer - cara;
        Vector2 mira = new Vector2(miraX, miraY) + (Input.MousePresent ? hacia * (MIRADA / MathF.Max(hacia.Length(), 3f * parte)) : default);
        float abierto = Abierto(t);
        foreach (ref readonly Heroe.Faccion p in Heroe.CARA.AsSpan())
        {
            Vector2 en = cara + parte * new Vector2(p.X, p.Y);
            if (p.Que == Heroe.Rasgo.Pupila) en += parte * mira;
            if (p.Que != Heroe.Rasgo.Ceja) en.Y = cara.Y + (en.Y - cara.Y) * abierto;
            else en.Y += (1f - abierto) * 0.35f * parte;
            Rasgo(p, en, parte * p.Escala, p.Que == Heroe.Rasgo.Ceja ? 1f : abierto, tinte);
        }
    }

    static void Rasgo(in Heroe.Faccion p, Vector2 en, float escala, float abierto, Color tinte)
    {
        var (ruta, marco) = Arte.RASGOS[(int)p.Que];
        Matrix4x4 antes = Gui.Matrix;
        if (p.Grados != 0f) Gui.Matrix = Gui.RotationAbout(en, p.Grados) * antes;
        var lugar = new Rect(en.X + escala * marco.X, en.Y + escala * marco.Y * abierto, escala * marco.Width, escala * marco.Height * abierto);
        Gui.Image(lugar, Arte.Grande(ruta), tinte);
        Gui.Matrix = antes;
    }

    /// <summary>1 open, nearly 0 shut.</summary>
    static float Abierto(float t)
    {
        int cual = (int)(t / ENTRE_PARPADEOS);
        float desde = cual * ENTRE_PARPADEOS + KuvraLowPoly.Mezclar(cual) / (float)int.MaxValue, pasa = (t - desde) / PARPADEO;
        return pasa is > 0f and < 1f ? MathF.Max(0.08f, MathF.Abs(2f * pasa - 1f)) : 1f;
    }
}
