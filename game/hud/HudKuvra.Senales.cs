namespace Kuvra;

// Small animated drawings with which the tutorial points at things. Nothing here remembers anything but a text.
public partial class HudKuvra
{
    static readonly Color NEGRO_SOMBRA = new(0f, 0f, 0f, 0.35f);

    TextoHecho distTxt;

    /// <summary>A thumb that shows how to push: press, out, hold, back, in 1.6 seconds.</summary>
    /// <param name="dir">Where to, as a unit vector.</param>
    public void GlifoJoystickFantasma(Vector2 c, Vector2 dir, float t, float alfa, float escG)
    {
        float d = 120f * escG, u = t % 1.6f, lejos = 0f, apretado = 0.88f;
        RectR(Disco(c, d), Color.White.WithAlpha(0.3f * alfa), d);
        BordeR(Disco(c, d), Color.White.WithAlpha(0.6f * alfa), 3f, d);
        if (u < 0.2f) apretado = 1f - 0.12f * u / 0.2f;
        else if (u < 1f) lejos = UiPack.EaseOut((u - 0.2f) / 0.8f);
        else if (u < 1.3f) lejos = 1f;
        else
        {
            lejos = 1f - (u - 1.3f) / 0.3f;
            apretado = 0.88f + 0.12f * (u - 1.3f) / 0.3f;
        }

        float mando = 52f * escG;
        ReadOnlySpan<float> estela = [0.35f, 0.22f, 0.12f];
        for (int k = 1; k <= 3; k++)
            if (lejos * k / 3f is > 0.02f and var f) RectR(Disco(c + dir * d * f, 0.9f * mando), COL_DORADO.WithAlpha(estela[k - 1] * alfa), mando);
        Vector2 dedo = c + dir * d * lejos;
        mando *= apretado;
        RectR(Disco(dedo + new Vector2(4f, 4f), mando), NEGRO_SOMBRA.Con(alfa), mando);
        RectR(Disco(dedo, mando), COL_DORADO.WithAlpha(alfa), mando);
        BordeR(Disco(dedo, mando), Color.White.WithAlpha(0.8f * alfa), 3f, mando);
    }

    public void GlifoTecla(Rect r, string letra, bool apretada, float alfa)
    {
        if (apretada) r = r.Inset(0.04f * r.Width);
        RectR(r.Moved(4f, 4f), NEGRO_SOMBRA.Con(alfa), 12f);
        RectR(r, apretada ? COL_DORADO.WithAlpha(alfa) : COL_NAVY.WithAlpha(0.85f * alfa), 12f);
        BordeR(r, Color.White.WithAlpha(0.9f * alfa), 3f, 12f);
        TextoPlano(r, letra, stMedio, (apretada ? COL_TINTA : Color.White).WithAlpha(alfa), 30);
    }

    public void GlifoWASD(float cx, float cy, float t, float alfa)
    {
        int k = (int)(t % 1.6f / 0.4f);   // round the keys: W, D, S, A
        GlifoTecla(new(cx - 32f, cy - 100f, 64f, 64f), Input.Label(Key.W), k == 0, alfa);
        GlifoTecla(new(cx - 104f, cy - 32f, 64f, 64f), Input.Label(Key.A), k == 3, alfa);
        GlifoTecla(new(cx - 32f, cy - 32f, 64f, 64f), Input.Label(Key.S), k == 2, alfa);
        GlifoTecla(new(cx + 40f, cy - 32f, 64f, 64f), Input.Label(Key.D), k == 1, alfa);
    }

    /// <summary>Two rings that grow and fade in turn.</summary>
    public void AnilloPulso2D(Vector2 c, float r, float t, Color col)
    {
        for (int i = 0; i < 2; i++)
        {
            float g = Calc.Repeat((0.55f * i + t) / 1.1f, 1f), d = 2f * (1f + 0.6f * g) * r;
            BordeR(Disco(c, d), COL_NAVY.WithAlpha(0.8f * col.A * (1f - g)), 9f, d);
            BordeR(Disco(c, d).Inset(2f), col.WithAlpha(col.A * (1f - g)), 5f, d);
        }
    }

    /// <param name="ang">Degrees, clockwise: 0 points up, 180 down.</param>
    public void Chevron(Vector2 p, float ang, float lado, Color col, float alfa)
    {
        Texture tri = Fabrica.TexturaTriangulo();
        using var _ = Lienzo.Con(Gui.RotationAbout(p, ang));
        Rect r = Rect.Around(p, lado, lado);
        Color borde = COL_NAVY.WithAlpha(0.85f * alfa);
        Gui.Image(r.Moved(-3f, -3f), tri, borde);
        Gui.Image(r.Moved(3f, -3f), tri, borde);
        Gui.Image(r.Moved(-3f, 3f), tri, borde);
        Gui.Image(r.Moved(3f, 3f), tri, borde);
        Gui.Image(r, tri, col.WithAlpha(alfa));
    }

    /// <summary>A frame that beats around a panel, with a knob at each corner.</summary>
    public void DestelloPanel(Rect r, Color col, float t, float alfa)
    {
        if (r.Width < 1f) return;
        float s = MathF.Abs(Calc.Sin(2.5f * Calc.PI * t));
        Rect marco = r.Inset(-(8f * s + 6f));
        BordeR(marco, col.WithAlpha((0.5f + 0.5f * s) * alfa), 6f, 20f);
        Color punto = Color.White.WithAlpha((0.6f + 0.4f * s) * alfa);
        RectR(Disco(new(marco.X, marco.Y), 12f), punto, 3f);
        RectR(Disco(new(marco.Right, marco.Y), 12f), punto, 3f);
        RectR(Disco(new(marco.X, marco.Bottom), 12f), punto, 3f);
        RectR(Disco(new(marco.Right, marco.Bottom), 12f), punto, 3f);
    }

    // ── the thing that a lesson is about ────────────────────────────────────
    const float MARCADOR_ANCHO = 150f, MARCADOR_ALTO = 100f, MARCADOR_METROS = 32f;

    static Succionable? Senalado => !Grita && Paso?.ancla is TutorialKuvra.Ancla.Tornado or TutorialKuvra.Ancla.Cuota or TutorialKuvra.Ancla.Prohibido
        && TutorialKuvra.ObjMundo is { absorbido: false } s && s.Alive() ? s : null;

    /// <summary>Words keep off the thing itself. Its sign is placed after them: it moves with the town, and would push them about.</summary>
    void ReservarSenalado()
    {
        if (Senalado is not { } s) return;
        Vector3 pos = s.Node.Position;
        if (!ProyectarMundo(pos + new Vector3(0f, 0.3f, 0f), out Vector2 pie) || !ventana.Contains(pie) || BajoUnBoton(pie, enAntes.marcador)) return;
        ProyectarMundo(pos + new Vector3(0f, 1.6f, 0f), out Vector2 arriba);
        en.marcador = new(Rect.Around(new(arriba.X, arriba.Y - 18f - 0.5f * MARCADOR_ALTO), MARCADOR_ANCHO, MARCADOR_ALTO), pie, aLaVista: true);
        tablero.Pasar(Rect.Between(arriba, pie).Inset(-17f));
    }

    /// <summary>Above the object while it is on the screen, else at the edge.</summary>
    void UbicarMarcador()
    {
        if (en.marcador.aLaVista) en.marcador = en.marcador with { caja = tablero.Seguir(en.marcador.caja, enAntes.marcador.caja) };
        else if (Senalado is { } s) en.marcador = UbicarFlecha(s.Node.Position + new Vector3(0f, 0.3f, 0f), enAntes.marcador);
    }

    /// <summary>Rings an object of the town and says how far it is; out of sight, an arrow points to it.</summary>
    /// <param name="rojo">It is forbidden.</param>
    public void DibujarMarcadorMundo(KuvraMain m, Succionable? s, bool rojo, float alfa)
    {
        Senal senal = en.marcador;
        if (!Gui.Repainting || senal.caja.IsEmpty || !s.Alive() || Camera.Main is not { } cam) return;
        Color col = (rojo ? COL_ROJO : Color.White).WithAlpha(alfa);
        if (!senal.aLaVista)
        {
            FlechaBorde(senal, col, SIN_MEDALLA);
            return;
        }
        Piezas.Anotar("marcador", senal.caja, senal.Rumbo);
        float t = Clock.UnscaledNow;
        Vector3 pos = s.Node.Position;
        AnilloPulso2D(senal.meta, Calc.Clamp(1500f / MathF.Max(Vector3.Distance(cam.Node.Position, pos), 1f), 40f, 130f), t, col);

        // The chevron stands on the object's side of the metres.
        float lado = senal.Rumbo.Y < 0f ? -1f : 1f;
        Vector2 punta = senal.caja.Center + new Vector2(0f, lado * 18f), rumbo = (senal.meta - punta).Unit();
        Chevron(punta + rumbo * 6f * Calc.Sin(6f * Calc.PI * t), Grados(rumbo), 56f, col, alfa);
        if (!m.tornado.Alive()) return;
        int metros = Calc.Round(Vector3.Distance(m.tornado.Node.Position, pos));
        if (distTxt.Viejo(metros)) distTxt.Txt = Idioma.F("tut2.dist", metros);
        Vector2 medio = senal.caja.Center - new Vector2(0f, lado * 0.5f * (MARCADOR_ALTO - MARCADOR_METROS));
        Rect cartel = Rect.Around(medio, MARCADOR_ANCHO, MARCADOR_METROS);
        UiPack.CapsulaTeal(cartel, alfa);
        TextoPlano(cartel, distTxt.Txt, stMedio, UiPack.Crema.WithAlpha(alfa), 20);
    }
}
