/*
 * Draws the card shown before a town starts, and the shout that follows it. DibujarIntro is the
 * way in: it has PrepararTextosIntro fill the text fields, takes the rectangles from MedirIntro,
 * and hands each row to its own method. The predicates ConEtapas, ConLista and ConReglaDelJefe
 * decide from ConfigPueblo which form a town gets, and texts and drawing both rely on them, so
 * they must agree. The alpha a is passed down so that the card fades in as one. Two presses lead
 * out to KuvraMain: ComprarSobre and PedirIniciarNivel.
 */
namespace Kuvra;

// The card that presents a town: what it asks for, what it forbids, which power cards come along.
public partial class HudKuvra
{
    const float KUVRA_CRECE = 1.2f;          // seconds in which the shout swells and shrinks

    static readonly Color TINTA_ORDEN = new(0.85f, 0.3f, 0.22f), TINTA_CUENTA = new(1f, 0.965f, 0.87f);

    void DibujarIntro(KuvraMain m)
    {
        LevantarTelon(m.introT);
        // From here on the card is gone: neither its texts nor its places are worked out while the
        // shout is on.
        if (m.introListo) { DibujarGritoKuvra(m); return; }

        ConfigPueblo c = Campania.Actual;
        PrepararTextosIntro(c);
        LugaresIntro en = MedirIntro(c);
        // The card is fully opaque from introT = 0.5 on; at 0.25 the alpha is 0.5.
        float a = Calc.Clamp01(2f * m.introT);
        using var pieza = AjusteHud.Pieza("intro.tarjeta", en.marco);
        // Both scopes last until the method returns and close in reverse order, so everything
        // drawn below swells with en.crece.
        using var crecida = Lienzo.Con(en.crece);

        TarjetaPopup(en.tarjeta, Intro.Tapa, tituloIntro.Txt, IconoIntro(c), Intro.LetraTitulo, "intro.icono", a, UiPack.Crema);
        AdornarIntro(en, c, a);
        // The order matches that in PrepararTextosIntro: objetivoIntro is a heading for stages and
        // lists, and the whole goal in the last case.
        if (ConEtapas(c)) DibujarEtapasIntro(en.objetivo, a);
        else if (ConLista(c)) DibujarFilaItemsIntro(c, en.objetivo, a);
        else RenglonIntro(en.objetivo with { Height = Intro.ObjetivoAlto }, UiPack.Teal.WithAlpha(a), Intro.LetraObjetivo);
        if (!en.prohibido.IsEmpty) DibujarProhibidoIntro(en.prohibido, a);
        if (!en.explicacion.IsEmpty) DibujarExplicacion(en.explicacion, a);
        if (!en.jefe.IsEmpty) DibujarReglaDelJefe(en.jefe, a);
        // The rule and the notice share the row en.gira, which works because only one of them can
        // be drawn in a given mode.
        if (Campania.modoDevastacion) DibujarReglaDevastacion(en.gira, a);
        else DibujarAvisoDelSobre(m, en.gira with { Y = en.gira.Y - 4f, Height = Intro.AvisoAlto });
        if (!en.sobre.IsEmpty && BotonMovible("intro.sobre", en.sobre, sobreIntro, Intro.LetraSobre, UiPack.Tono.Dorado, a: a)) m.ComprarSobre();
        DibujarCartasIntro(en, a);
        DibujarIniciar(m, en.iniciar, a);
    }

    /// <summary>While the storm comes down.</summary>
    void DibujarGritoKuvra(KuvraMain m)
    {
        // s runs from 0 to 1 and stays there. Halfway, 0.6 s after introDespegue, the sine is 1
        // and k is 1.25; at both ends k is 1.
        float s = Calc.Clamp01((m.introT - m.introDespegue) / KUVRA_CRECE), k = 1f + 0.25f * Calc.Sin(MathF.PI * s);
        Rect r = Centrado(esVertical ? altoV * 0.5f - 160f : 320f, anchoV, 220f);
        ContornoEscalado(r, Idioma.T("hud.intro.kuvra"), Color.Lerp(COL_DORADO, new(1f, 0.4f, 0.2f), s), COL_DORADO_OSC, 150, k);
    }

    // ── what a town's card has ──────────────────────────────────────────────
    static bool ConEtapas(ConfigPueblo c) => c.objetivo == TipoObjetivo.Etapas && c.etapas != null;
    /// <summary>
    /// Null and an empty array both count as no list, so the methods that draw the list may index
    /// listaTipos without asking again.
    /// </summary>
    static bool ConLista(ConfigPueblo c) => c.objetivo == TipoObjetivo.Lista && c.listaTipos is { Length: > 0 };
    static bool ConExplicacion(ConfigPueblo c) => !Campania.modoDevastacion && !ConLista(c);   // a list speaks for itself
    static bool ConReglaDelJefe(ConfigPueblo c) => !Campania.modoDevastacion && c.objetivo == TipoObjetivo.Obelisco;

    /// <summary>
    /// The first match wins: devastation hides the sign of a challenge, and a challenge hides that
    /// of the boss.
    /// </summary>
    static int IconoIntro(ConfigPueblo c) =>
        Campania.modoDevastacion ? UiPack.ICO_CALAVERA
        : c.esDesafio ? UiPack.ICO_ALERTA
        : ConReglaDelJefe(c) ? UiPack.ICO_TERREMOTO : UiPack.ICO_VIENTO;

    // ── texts ───────────────────────────────────────────────────────────────
    TextoHecho tituloIntro;                  // guards all of them
    string objetivoIntro = "", prohibidoIntro = "", sobreIntro = "";
    string[] etapasIntro = [];
    (string una, string dos) explicacionIntro, reglaIntro;

    void PrepararTextosIntro(ConfigPueblo c)
    {
        bool gira = Campania.modoDevastacion;
        // One key guards all the texts, so they are rebuilt or kept together. Devastation uses -1,
        // which no town has, since towns count from 0. A text that depends on something else that
        // changes while the card is up does not belong behind this check.
        if (!tituloIntro.Viejo(gira ? -1 : Campania.actual)) return;
        tituloIntro.Txt = gira ? c.nombre : Idioma.F(c.esDesafio ? "hud.intro.niveldesafio" : "hud.nivel.n", Campania.actual + 1);
        // A points goal gets its own sentence only outside devastation; there it falls through to
        // the general one with objetivoTexto.
        objetivoIntro = ConLista(c) ? Idioma.F("hud.intro.objetivo.aspira", ListaDeCompras(c))
            : ConEtapas(c) ? Idioma.T("hud.intro.objetivo.orden")
            : c.objetivo == TipoObjetivo.Puntos && !gira ? Idioma.F("hud.intro.objetivo.puntos", Campania.Miles(c.objetivoValor))
            : Idioma.F("hud.intro.objetivo", c.objetivoTexto.ToUpperInvariant());
        prohibidoIntro = c.prohibidoTexto is { } prohibido ? Idioma.F("hud.prohibido", prohibido.ToUpperInvariant()) : "";
        etapasIntro = ConEtapas(c) ? TextosDeEtapas(c) : [];
        sobreIntro = Idioma.F("hud.intro.sobre", KuvraMain.PRECIO_SOBRE);

        string explicacion = Campania.ExplicacionDe(c), regla = Idioma.T("hud.intro.devastacion.regla");
        explicacionIntro = (explicacion.Replace("\n", EsCJK(Idioma.Actual) ? "" : " "), explicacion);   // their full stops are as wide as a sign
        // The rule carries its own break mark, three spaces on each side of a dash. A translation
        // without exactly that mark gives the same text in both forms.
        reglaIntro = (regla, regla.Replace("   -   ", "\n"));
    }

    /// <summary>
    /// Call only after ConEtapas has said yes, since etapas may be null. Stages are numbered from 1
    /// for the player.
    /// </summary>
    static string[] TextosDeEtapas(ConfigPueblo c) => [.. c.etapas!.Select((e, i) => Idioma.F("hud.intro.etapa", i + 1, e.texto))];

    static string ListaDeCompras(ConfigPueblo c)
    {
        // Type and amount are paired by index, so listaCants needs an entry for each entry of
        // listaTipos; DibujarFilaItemsIntro pairs them in the same way.
        var cosas = c.listaTipos!.Zip(c.listaCants!, (tipo, n) => Lengua.Cuantos(n, Idioma.Plural(tipo, n)));
        return Campania.Enumerar([.. cosas], "hud.sep.coma", "hud.sep.y");
    }

    // ── the goal ────────────────────────────────────────────────────────────
    void RenglonIntro(Rect r, Color col, int tam)
    {
        using var pieza = AjusteHud.Pieza("intro.objetivo", r);
        TextoPlano(r, objetivoIntro, stMedio, col, tam);
    }

    void DibujarEtapasIntro(Rect objetivo, float a)
    {
        RenglonIntro(objetivo with { Height = 48f }, TINTA_ORDEN.WithAlpha(a), Intro.LetraOrden);
        // Each stage takes a step of EtapaFila but its plate is only EtapaAlto high; the
        // difference is the gap between plates.
        Rect todas = Centrado(objetivo.Y + Intro.OrdenFila - 1f, MathF.Min(objetivo.Width, Intro.EtapaAncho), Intro.EtapaFila * etapasIntro.Length);
        using var pieza = AjusteHud.Pieza("intro.etapas", todas);
        for (int i = 0; i < etapasIntro.Length; i++)
        {
            Rect fila = todas with { Y = todas.Y + i * Intro.EtapaFila, Height = Intro.EtapaAlto };
            RectR(fila, UiPack.CremaOscura.WithAlpha(0.75f * a), 10f);
            TextoPlano(fila, etapasIntro[i], stMedio, UiPack.Teal.WithAlpha(a), Intro.LetraEtapa);
        }
    }

    void DibujarFilaItemsIntro(ConfigPueblo c, Rect objetivo, float a)
    {
        using var pieza = AjusteHud.Pieza("intro.items", objetivo);
        var rejilla = new GeoFilaItemsIntro(c.listaTipos!.Length, objetivo.Width);
        TextoPlano(objetivo with { Height = Intro.ListaTitulo }, objetivoIntro, stMedio, UiPack.Teal.WithAlpha(a), Intro.LetraLista);
        for (int i = 0; i < c.listaTipos.Length; i++)
        {
            // The slot for the amount is derived from the item's tile, so the two stay together
            // however many items share the width.
            Rect ficha = rejilla.Ficha(objetivo, i), cuenta = rejilla.Cuenta(ficha);
            DibujarItem(ficha, c.listaTipos[i], a);
            RanuraCandy(cuenta, 0.9f * a);
            Sombra(cuenta, ItemCantTxt(c.listaCants![i]), stMedio, TINTA_CUENTA.WithAlpha(a), Intro.LetraCuenta);
        }
    }

    void DibujarItem(Rect r, string tipo, float a)
    {
        Gui.Soft(r.Moved(2f, 5f), new(0.05f, 0.03f, 0.12f, 0.4f * a), 3f, 10f);
        // With a picture the method ends here; without one the item becomes a plain plate with its
        // plural name.
        if (IconoItem(tipo) is { } icono)
        {
            Gui.Image(r, icono, Color.White.WithAlpha(a), ImageFit.Fit, 10f);
            return;
        }
        RectR(r, new(0.99f, 0.97f, 0.93f, 0.95f * a), 10f);
        TextoPlano(r, Idioma.Plural(tipo, 2), stMedio, COL_TINTA.WithAlpha(a), Intro.LetraItem);
    }

    static string[]? itemCantTxt;

    /// <summary>"x12".</summary>
    public static string ItemCantTxt(int n)
    {
        // The table holds x0 to x40, built once, so that drawing each frame makes no new strings.
        // An amount outside it, such as 50, still comes out right but is built on each call.
        itemCantTxt ??= [.. Enumerable.Range(0, 41).Select(i => "x" + i)];
        return n >= 0 && n < itemCantTxt.Length ? itemCantTxt[n] : "x" + n;
    }

    // ── rules ───────────────────────────────────────────────────────────────
    void DibujarProhibidoIntro(Rect fila, float a)
    {
        float h = Intro.ProhibidoAlto, icono = 1.3f * h;
        // The plate grows with its text but not beyond the row. A text 400 wide asks for 476, and
        // the line below gets 476 - 74 = 402, just enough to hold it unshrunk.
        float w = MathF.Min(fila.Width, MathF.Max(Intro.ProhibidoAncho, AnchoTexto(prohibidoIntro, Intro.LetraProhibido) + 76f));
        Rect placa = Centrado(fila.Y + Intro.SobreProhibido, w, h);
        // The piece reaches 0.75 h past the plate on each side, because the alert sign sticks out
        // 0.45 * 1.3 h = 0.585 h on the left.
        using var pieza = AjusteHud.Pieza("intro.prohibido", new(placa.X - 0.75f * h, placa.Y - 6f, w + 1.5f * h, h + 14f));
        UiPack.PlacaAlerta(placa, a, UiPack.SEGUN_ALTO);
        // Fades towards the plate instead of becoming transparent: its own shadow would show through.
        Color tinta = Color.Lerp(UiPack.Coral, Color.White, 0.85f + 0.15f * Calc.Sin(3f * Clock.Now));
        var renglon = new Rect(placa.X + 50f, placa.Y + Intro.ProhibidoTextoY, w - 74f, Intro.ProhibidoTexto);
        SombraA(renglon, prohibidoIntro, stMedio, tinta, Intro.LetraProhibido, a);
        UiPack.Alerta(new(placa.X - 0.45f * icono, placa.Center.Y - 0.5f * icono, icono, icono), a);
    }

    void DibujarExplicacion(Rect fila, float a)
    {
        Rect r = fila with { Height = Intro.ExplicacionAlto };
        using var pieza = AjusteHud.Pieza("intro.explicacion", r);
        UnaODosLineas(r, Intro.ExplicacionEnDos, explicacionIntro.una, explicacionIntro.dos, UiPack.Teal.WithAlpha(a), Intro.LetraExplicacion);
    }

    /// <summary>On one line, unless that would make it smaller than on two.</summary>
    /// <param name="hDos">Height of the row when there are two.</param>
    void UnaODosLineas(Rect r, float hDos, string una, string dos, Color col, int tam)
    {
        // With tam 40 the size on two lines is 34. A text that fits on one line at 36 stays there;
        // one that would have to shrink to 30 is broken instead.
        int tamDos = Calc.Round(0.85f * tam);
        if (UiPack.TamQueEntra(una, stMedio, tam, r.Width) >= tamDos) TextoPlano(r, una, stMedio, col, tam);
        else TextoPlano(r with { Height = hDos }, dos, stMedio, col, tamDos);
    }

    void DibujarReglaDelJefe(Rect fila, float a)
    {
        Rect r = Centrado(fila.Y, Intro.JefeAncho, Intro.JefeAlto);
        float icono = r.Height - 10f;
        using var pieza = AjusteHud.Pieza("intro.boss", r.Inset(-6f));
        UiPack.PlacaCrema(r, a, 12f);
        Gui.Image(new(r.X + 8f, r.Y + 5f, icono, icono), IconoItem("Casa"), Color.White.WithAlpha(a), ImageFit.Fit, 8f);
        // Campania.actual counts from 0, so the last town is CANT_PUEBLOS - 1 and gets the second
        // text.
        string regla = Idioma.T(Campania.actual < Campania.CANT_PUEBLOS - 1 ? "hud.intro.boss.mecanica" : "hud.intro.boss.mecanica60");
        // The text starts 14 past the icon's width and ends 8 before the plate's right edge: 14 +
        // 8 makes the 22 taken off the width.
        TextoPlano(r with { X = r.X + icono + 14f, Width = r.Width - icono - 22f }, regla, stMedio, UiPack.Teal.WithAlpha(a), Intro.LetraRegla);
    }

    void DibujarReglaDevastacion(Rect fila, float a)
    {
        Rect r = fila with { Height = 48f };
        using var pieza = AjusteHud.Pieza("intro.devastacion", r);
        UnaODosLineas(r, r.Height - 16f, reglaIntro.una, reglaIntro.dos, COL_FIN_ORO.WithAlpha(0.95f * a), Intro.LetraRegla);
    }

    // ── power cards ─────────────────────────────────────────────────────────
    static bool OfreceSobre => KuvraMain.PuedeComprarSobre && !Campania.modoDevastacion;

    /// <summary>What came of the pack: a card, and then it is on offer no more, or too few coins.</summary>
    void DibujarAvisoDelSobre(KuvraMain m, Rect r)
    {
        if (m.anuncioT <= 0f) return;
        // The time left fades the notice out over its last 0.4, the time gone by fades it in over
        // its first 0.1. With 0.2 left the alpha is 0.5.
        float a = Calc.Clamp01(m.anuncioT / 0.4f) * Calc.Clamp01((m.anuncioDur - m.anuncioT) / 0.1f);
        int tam = Intro.LetraAviso;
        // One height of the plate is added at each end for the round caps, and the text then gets
        // the plate less half a height on each side.
        Rect placa = Rect.Around(r.Center, MathF.Min(r.Width, AnchoTexto(m.anuncio, tam) + 2f * r.Height), r.Height);
        Piezas.Anotar("intro.aviso", placa);
        // The colour is read from whether the pack is still on offer, not from a result kept with
        // the notice.
        RectR(placa, (OfreceSobre ? COL_FIN_MAL : COL_FIN_OK).WithAlpha(a), 0.5f * r.Height);
        TextoPlano(Rect.Around(r.Center, placa.Width - r.Height, r.Height), m.anuncio, stMedio, Color.White.WithAlpha(a), tam);
    }

    void DibujarCartasIntro(in LugaresIntro en, float a)
    {
        // The label stops 20 before the pack's button, but never gets narrower than 280. With the
        // row at 100 and the button at 700 it is 580 wide.
        Rect fila = en.cartas, rotulo = en.sobre.IsEmpty ? fila : fila with { Width = MathF.Max(280f, en.sobre.X - 20f - fila.X) };
        List<string> cartas = Campania.Cartas();
        if (cartas.Count == 0)
        {
            using (AjusteHud.Pieza("intro.sincartas", rotulo))
                TextoPlano(rotulo, Idioma.T("hud.intro.sincartas"), stMedio, UiPack.Teal.WithAlpha(a), Intro.LetraCartas);
            return;
        }

        // Cards keep their full width until the row is too short, then shrink alike. For three
        // cards, a row of 900 and a gap of 20, the step is at most 306.7, and three steps less one
        // gap fill the 900 exactly.
        float paso = MathF.Min(Intro.CartaAncho + Intro.CartaHueco, (fila.Width + Intro.CartaHueco) / cartas.Count);
        Rect todas = Centrado(fila.Y + Intro.SobreCartas, paso * cartas.Count - Intro.CartaHueco, Intro.CartaAlto);
        Rect primera = todas with { Width = paso - Intro.CartaHueco };
        using var pieza = AjusteHud.Pieza("intro.cartas", fila with { Y = primera.Y - 4f, Height = primera.Height + 4f });
        rotulo = rotulo with { Height = Intro.SobreCartas - 12f };
        TextoPlano(rotulo, Idioma.T("hud.intro.concartas"), stMedio, UiPack.Teal.WithAlpha(a), Intro.LetraCartas);
        for (int i = 0; i < cartas.Count; i++) DibujarCartaIntro(primera.Moved(i * paso, 0f), cartas[i], a);
    }

    void DibujarCartaIntro(Rect r, string id, float a)
    {
        float h = r.Height, borde = 0.1f * h, wMax = 0.56f * h;
        UiPack.PlacaCrema(r, a, 0.28f * h);
        Texture? dibujo = ImagenCarta(id);
        // A missing picture, or one without height, takes 0.63, which also keeps the division from
        // meeting a zero.
        float forma = dibujo is { Height: > 0 } ? dibujo.Width / (float)dibujo.Height : 0.63f;
        float wCarta = (h - 2f * borde) * forma, hCarta = h - 2f * borde;
        // Too wide a picture is cut back to wMax with its proportions kept. At h = 100 a square
        // one would be 80 by 80 and becomes 56 by 56.
        if (wCarta > wMax) (wCarta, hCarta) = (wMax, wMax / forma);
        // The picture is centred in a column wMax wide, so the title starts at the same x whatever
        // the picture's shape.
        var carta = new Rect(r.X + borde + (wMax - wCarta) * 0.5f, r.Center.Y - hCarta * 0.5f, wCarta, hCarta);
        RectR(carta.Moved(3f, 3f), new(0.1f, 0.06f, 0.16f, 0.28f * a), 8f);
        if (dibujo != null) Gui.Image(carta, dibujo, Color.White.WithAlpha(a), ImageFit.Fit, 8f);
        else RectR(carta, new(0.99f, 0.97f, 0.93f, 0.95f * a), 8f);
        BordeR(carta, COL_DORADO.WithAlpha(a), 3f, 8f);
        float x = r.X + borde + wMax + 0.14f * h;
        TextoPlano(new(x, r.Y, r.Right - borde - x, h), KuvraMain.TituloPoder(id), stMedio, UiPack.Teal.WithAlpha(a), Calc.Round(0.42f * h));
    }

    static void DibujarIniciar(KuvraMain m, Rect r, float a)
    {
        using var pieza = AjusteHud.Pieza("intro.iniciar", r.Inset(-7f));
        // Swings between 0.1 and 0.5 of a, so the glow fades in with the card. It is drawn before
        // the button and therefore lies behind it.
        float pulso = a * (0.3f + 0.2f * Calc.Sin(3.2f * Clock.Now));
        Brillar(r, UiPack.Amarillo, pulso);
        RectR(r.Inset(-7f), new(1f, 0.97f, 0.8f, pulso), 34f);
        string txt = Campania.modoDevastacion
            ? ConTecla("hud.intro.adevastar", "hud.intro.adevastar.pc")
            : ConTecla("hud.intro.iniciar", "hud.intro.iniciar.pc");
        if (BotonTenue(r, txt, Intro.LetraIniciar, UiPack.Tono.Verde, a)) m.PedirIniciarNivel();
    }
}
