namespace Kuvra;

// What makes the menus a toy box: stage, hero, toys, trays, paper. It lies under the content and never moves it.
public partial class HudKuvra
{
    // ── behind the menus ────────────────────────────────────────────────────
    // The town behind the menu is drawn a few times, unseen, so that the first picture of play does not stop the game.
    const int CALENTAR = 3;
    int mundoVisto;

    /// <summary>Stands still while a screen slides in before it.</summary>
    void DibujarFondoMenu()
    {
        if (!Gui.Repainting) return;
        using var quieto = Lienzo.En(Lienzo.Escenario);
        bool portada = pantallaMenu == PORTADA;
        DibujarEscenario(nitido: portada);
        if (portada && !EligiendoIdioma)
        {
            Rect barra = MedirPortada().barra;
            PortadaViva.Dibujar(LugarPortada(anchoV, altoV, barra.Y));
            FranjaAbajo(barra.Y - 0.06f * altoV, ventana.Bottom, 0.28f);
        }
        Gui.HidesWorld = mundoVisto++ > CALENTAR;
    }

    /// <summary>The town fills the window; what is too much of it lies below, or at both sides.</summary>
    static void DibujarEscenario(bool nitido, float a = 1f)
    {
        using var quieto = Lienzo.En(Lienzo.Ventana);
        var (_, _, ancho, alto) = Lienzo.Ventana;
        string ruta = alto > 1.5f * ancho   // nearer a square, the upright picture would lose its street
            ? nitido ? "Texturas/UI/caratula_v" : "Texturas/UI/caratula_v_lejos"
            : nitido ? "Texturas/UI/caratula" : "Texturas/UI/caratula_lejos";
        if ((Arte.Grande(ruta) ?? Arte.Grande("Texturas/UI/caratula")) is not { } t)
        {
            RectR(new(0f, 0f, ancho, alto), new(0.1f, 0.05f, 0.2f, 0.4f), 0f);
            return;
        }
        float h = ancho * t.Height / t.Width, w = alto * t.Width / t.Height;
        Gui.Image(h >= alto ? new(0f, 0f, ancho, h) : new((ancho - w) * 0.5f, 0f, w, alto), t, Color.White.WithAlpha(a), blend: a < 1f);
    }

    /// <summary>The stage fades away over the real town.</summary>
    void LevantarTelon(float t)
    {
        const float SEGUNDOS = 0.4f;
        if (t >= SEGUNDOS || !Gui.Repainting) return;
        DibujarEscenario(nitido: true, MathF.Min(0.99f, 1f - t / SEGUNDOS));
    }

    /// <summary>Room for hero and name: below the buttons of an upright screen, above those at the foot.</summary>
    static Rect LugarPortada(float ancho, float alto, float barra)
    {
        if (alto > ancho) return new(0f, 250f, ancho, barra - 340f);
        float arriba = KuvraMain.EsTactil ? 58f : 0f;   // larger buttons in the corner
        return new(0f, arriba, ancho, barra - 26f - arriba);
    }

    // ── while a town is built ───────────────────────────────────────────────
    /// <summary>One picture that stays up for as long as it takes. It needs no scene and no words.</summary>
    public static void DibujarEspera()
    {
        using var escenario = Lienzo.En(Lienzo.Escenario);
        var (_, _, ancho, alto) = Lienzo.Escenario;
        DibujarEscenario(nitido: true);
        PortadaViva.Dibujar(LugarPortada(ancho, alto, alto - Portada.BarraAlto - Portada.BajoBarra));   // as on the cover
        Gui.HidesWorld = true;
    }

    /// <summary>Looks over the language card.</summary>
    static void AsomarHeroe(Rect tarjeta)
    {
        float alto = (tarjeta.Y - 24f) / 0.7f;
        HeroeVivo.Dibujar(tarjeta.Center.X, tarjeta.Y + 0.3f * alto, alto, hasta: tarjeta.Y + 20f);
    }

    // ── the level grid ──────────────────────────────────────────────────────
    void AdornarNiveles()
    {
        if (!Gui.Repainting) return;
        if (esVertical)
        {
            HeroeVivo.Dibujar(510f, safeTop + 236f, 205f);
            return;
        }
        if (apaisadoMovil)
        {
            HeroeVivo.Dibujar(anchoV * 0.5f, 176f, 165f);
            return;
        }
        float x = anchoV * 0.5f;
        HeroeVivo.Dibujar(x, 366f, 288f);
        Volando("arbol", x - 218f, 190f, 84f, -18f, 0f);
        Volando("vaca", x - 270f, 292f, 78f, 10f, 2f);
        Volando("casa", x + 220f, 176f, 88f, 14f, 4f);
        Volando("auto", x + 276f, 296f, 84f, -8f, 6f);
    }

    /// <summary>A toy that the wind keeps in the air.</summary>
    static void Volando(string tipo, float x, float y, float lado, float grados, float fase)
    {
        float t = Clock.UnscaledNow * 2f + fase;
        var en = new Vector2(x, y + 5f * MathF.Sin(0.7f * t));
        using var girado = Lienzo.Con(Gui.RotationAbout(en, grados + 8f * MathF.Sin(t)));
        Gui.Image(Rect.Around(en, lado, lado), Arte.Juguete(tipo));
    }

    /// <summary>Light around the one thing to press next, under its halo.</summary>
    static void Brillar(Rect r, Color c, float a) => Gui.Soft(r.Inset(-7f), c.WithAlpha(a), 7f, 22f);

    // ── cards ───────────────────────────────────────────────────────────────
    static readonly Color ARENA = new(0.965f, 0.905f, 0.775f), ARENA_HONDA = new(0.86f, 0.77f, 0.62f), SOMBRA_PIE = new(0.45f, 0.28f, 0.15f, 0.2f);

    /// <summary>A dent in the face of a card: groups things without another frame.</summary>
    static void Bandeja(Rect r, float radio, float a)
    {
        RectR(r.Moved(0f, 2f), Color.White.WithAlpha(0.8f * a), radio);
        RectR(r, ARENA_HONDA.WithAlpha(a), radio);
        Gui.Fill(r with { Y = r.Y + 2.5f, Height = r.Height - 2.5f }, Color.Lerp(ARENA, ARENA_HONDA, 0.25f).WithAlpha(a), ARENA.WithAlpha(a), radio);
    }

    /// <summary>The town, printed in the colour of the card along its foot.</summary>
    static void ImprimirPueblo(Rect tarjeta, float alto, float a)
    {
        var pie = new Rect(tarjeta.X + 4f, tarjeta.Bottom - 11f - alto, tarjeta.Width - 8f, alto);
        Gui.Image(pie, Arte.Grande("Texturas/UI/pueblo_impreso"), Color.White.WithAlpha(a), radius: 14f);
    }

    static void DePie(string tipo, float x, float pie, float lado, float a) =>
        Gui.Image(new(x - lado * 0.5f, pie - lado, lado, lado), Arte.Juguete(tipo), Color.White.WithAlpha(a));

    static void Sombrita(float x, float pie, float ancho, float a) =>
        Gui.Soft(Rect.Around(new(x, pie), ancho, 8f), SOMBRA_PIE.WithAlpha(1.4f * SOMBRA_PIE.A * a), 3f, 4f);

    /// <summary>Hero on the left, a bit of town on the right, as long as the goal leaves them room.</summary>
    void AdornarIntro(in LugaresIntro en, ConfigPueblo c, float a)
    {
        if (!Gui.Repainting) return;
        Rect tarjeta = en.tarjeta;
        ImprimirPueblo(tarjeta, Intro.PuebloImpreso, a);
        if (ConExplicacion(c)) return;   // it runs across the whole card

        float medio = AnchoTexto(objetivoIntro, ConLista(c) ? Intro.LetraLista : Intro.LetraObjetivo) * 0.5f, centro = tarjeta.Center.X;
        if (ConLista(c))
        {
            float fichas = new GeoFilaItemsIntro(c.listaTipos!.Length, en.objetivo.Width).Ancho;
            medio = MathF.Min(MathF.Max(medio, 0.5f * fichas) + 30f, tarjeta.Width * 0.5f - 22f);
            Bandeja(Rect.Between(new(centro - medio, tarjeta.Y + Intro.Tapa + 20f), new(centro + medio, en.objetivo.Bottom - 4f)), 18f, a);
        }
        float alto = Intro.HeroeAlto, lugar = tarjeta.Width * 0.5f - MARGEN_TARJETA - 0.45f * alto, k = alto / 188f;
        if (esVertical || medio + 12f > lugar - 0.45f * alto) return;
        if (!ConLista(c) && c.prohibidoTipo != null) return;   // its plate stands there

        float pie = tarjeta.Y + Intro.Tapa + Intro.HeroePie, derecha = centro + lugar;
        Sombrita(centro - lugar, pie, 88f * k, a);
        HeroeVivo.Dibujar(centro - lugar, pie, alto, 0.3f, 0f, a);
        if (!ConLista(c) && !en.sobre.IsEmpty) pie -= 58f * k;   // its button stands there
        Sombrita(derecha, pie, 200f * k, a);
        DePie("arbol", derecha - 66f * k, pie + 4f, 84f * k, a);
        DePie("casa", derecha + 4f * k, pie + 6f, 118f * k, a);
        DePie("vecino", derecha + 76f * k, pie + 2f, 66f * k, a);
    }

    // ── results ─────────────────────────────────────────────────────────────
    /// <summary>The hero finds a place where nothing is said: in a corner of the card, or before it.</summary>
    void AdornarFinal(KuvraMain m, in LugaresFinal en, float a)
    {
        if (!Gui.Repainting) return;
        Rect panel = en.panel;
        ImprimirPueblo(panel, Resultado.PuebloImpreso, a);
        float alto = en.corta ? Resultado.HeroeCorta : Resultado.Heroe;
        if (esVertical)
        {
            float pie = altoV - (en.seguir.IsEmpty ? 504f : 574f);             // on the uppermost button
            bool dice = m.premioActivo || txtProx != null || finDeCampania;   // at the foot of the card
            if (en.corta || !dice || pie - alto > panel.Bottom) HeroeVivo.Dibujar(panel.Center.X, pie, alto, alfa: a);
        }
        else if (en.corta) HeroeVivo.Dibujar(panel.Center.X, altoV + 10f, alto, 0f, -0.2f, a);
        else
        {
            float x = panel.X + Resultado.HeroeX, pie = panel.Y + Resultado.HeroeY;
            string? abajo = m.premioResuelto ? m.premioTexto : txtProx;
            if (abajo != null && AnchoTexto(abajo, Resultado.LetraPremio) * 0.5f > panel.Center.X - x - 60f) return;
            Sombrita(x, pie, 100f, a);
            HeroeVivo.Dibujar(x, pie, alto, 0.3f, 0f, a);
        }
    }

    /// <summary>Below the cards there is room until both hands are full: then the buttons take it.</summary>
    void AdornarPremio(Rect panel)
    {
        if (!Gui.Repainting) return;
        ImprimirPueblo(panel, Premio.Pueblo, 1f);
        if (Campania.Cartas().Count >= 2) return;
        float alto = Premio.Heroe, x = panel.Center.X, pie = panel.Bottom - 26f;
        Sombrita(x, pie, 0.45f * alto, 1f);
        HeroeVivo.Dibujar(x, pie, alto);
        DePie("casa", x - 1.1f * alto, pie + 4f, 0.6f * alto, 1f);
        DePie("arbol", x - 0.7f * alto, pie + 4f, 0.42f * alto, 1f);
        DePie("vaca", x + 0.74f * alto, pie + 4f, 0.4f * alto, 1f);
        DePie("auto", x + 1.15f * alto, pie + 6f, 0.5f * alto, 1f);
    }

    /// <summary>Paper behind the card of a winner.</summary>
    void FestejarFinal(float a)
    {
        if (!Gui.Repainting) return;
        using var tenue = Lienzo.Tenue(a);
        PortadaViva.Papel(Rect.Around(ventana.Center, ventana.Width, ventana.Height + 120f), 0f, 110);
    }

    static void Resplandor(Rect r, float a) =>
        Gui.Soft(Disco(r.Center, 0.5f * r.Width), new(1f, 0.9f, 0.42f, 0.85f * a), 0.16f * r.Width, 0.25f * r.Width);
}
