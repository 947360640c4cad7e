/*
 * Draws and runs the level menu in immediate mode: one call both paints the screen and handles its
 * clicks and keys. DibujarNiveles is the way in; it asks MedirNiveles for a fresh layout, then
 * hands those rectangles to the methods that draw the background, page controls, cards, goal row
 * and play button. What lasts between calls is the page, the selected town and the notice about a
 * locked town. Paging comes before the grid and the grid before the row and button below it,
 * because each step can change what the next one shows. Texts are cached in TextoHecho fields and
 * rebuilt only when Viejo says that their key has changed.
 */
namespace Kuvra;

// The level grid: ten towns a page, and the one to play next.
public partial class HudKuvra
{
    /// <summary>
    /// PAGINAS rounds up, so a last page that is not full still counts: 25 towns would give (25 +
    /// 9) / 10 = 3.
    /// </summary>
    const int POR_PAGINA = 10, PAGINAS = (Campania.CANT_PUEBLOS + POR_PAGINA - 1) / POR_PAGINA;
    const float SUBE_PUEBLO = 60f, ESCALONADO = 0.035f;   // cards rise so far, each so many seconds after the one before
    const float AVISO_BLOQUEADO = 2f;              // seconds

    static class Niveles
    {
        public static readonly Medida
            //                   upright  phone   desktop
            PanelY         = new(0f,      172f,   362f),     // upright, the panel is the whole window
            PanelAncho     = new(0f,      1842f,  1378f),
            PanelAlto      = new(0f,      568f,   614f),
            PanelVelo      = new(0.55f,   0.35f,  0.3f),     // its alpha
            GrillaY        = new(256f,    228f,   408f),
            CartaAncho     = new(500f,    338f,   250f),
            CartaAlto      = new(170f,    214f,   158f),
            CartaTapa      = new(46f,     56f,    42f),
            HuecoX         = new(20f,     26f,    20f),
            HuecoY         = new(18f,     26f,    22f),
            Candado        = new(84f,     82f,    60f),      // sides of the signs on a card
            Botin          = new(34f,     36f,    26f),
            Desafio        = new(46f,     48f,    36f),
            Corona         = new(52f,     54f,    40f),
            VolverAncho    = new(240f,    270f,   210f),
            VolverAlto     = new(100f,    90f,    64f),
            EstrellasY     = new(55f,     51f,    47f),
            EstrellasAncho = new(300f,    340f,   250f),
            EstrellasAlto  = new(70f,     68f,    50f),
            RotuloY        = new(168f,    143f,   338f),
            RotuloAlto     = new(60f,     58f,    48f),
            FlechaDelPie   = new(480f,    735f,   588f),     // from the foot of the canvas up to the piece's top
            FlechaAncho    = new(110f,    120f,   90f),
            FlechaAlto     = new(170f,    220f,   170f),
            PuntosDelPie   = new(408f,    380f,   316f),
            Punto          = new(26f,     26f,    16f),
            DetalleDelPie  = new(604f,    252f,   274f),
            DetalleAlto    = new(64f,     66f,    56f),
            DetalleEnDos   = new(88f,     88f,    72f),      // the same, for a long goal on two lines
            RecordAncho    = new(210f,    230f,   180f),
            JugarDelPie    = new(260f,    156f,   198f),
            JugarAncho     = new(900f,    700f,   460f),
            JugarAlto      = new(120f,    130f,   76f);

        public static readonly Talla
            Columnas       = new(2,       5,      5),
            LetraCarta     = new(40,      40,     28),
            LetraVolver    = new(30,      30,     22),
            LetraEstrellas = new(36,      40,     30),
            LetraRotulo    = new(38,      36,     30),
            LetraFlecha    = new(56,      78,     62),
            LetraAviso     = new(28,      30,     24),
            LetraDetalle   = new(32,      32,     24),
            LetraRecord    = new(30,      32,     24),
            LetraJugar     = new(48,      42,     34);
    }

    /// <param name="encoge">A narrow window shows all but the two corners smaller.</param>
    /// <param name="rotulo">Only its left end: it is as wide as its text. So is <paramref name="detalle"/>, which is the whole row.</param>
    readonly record struct LugaresNiveles(
        Matrix4x4 encoge, Rect volver, Rect estrellas, Rect panel, Rect rotulo, Rect grilla,
        Rect izquierda, Rect derecha, Rect puntos, Rect detalle, Rect jugar)
    {
        /// <summary>
        /// The place k counts from 0 within the page, not over all towns, and fills row by row. On
        /// a desktop k = 7 is column 2 of row 1, so 2 * 270 to the right of the grid's corner and
        /// 180 below it.
        /// </summary>
        public Rect Carta(int k) => new(
            grilla.X + k % Niveles.Columnas * (Niveles.CartaAncho + Niveles.HuecoX),
            grilla.Y + k / Niveles.Columnas * (Niveles.CartaAlto + Niveles.HuecoY), Niveles.CartaAncho, Niveles.CartaAlto);

        /// <summary>
        /// Cuts the row of dots into PAGINAS strips of equal width that touch each other, so a
        /// click between two dots still lands on a page.
        /// </summary>
        public Rect Pagina(int p) => puntos with { X = puntos.X + p * puntos.Width / PAGINAS, Width = puntos.Width / PAGINAS };
    }

    int paginaMenu = -1;            // below 0: the page of the next open town
    /// <summary>
    /// Below 0 no town is selected and the next pending one stands in for it. A click on an open
    /// card sets it; a second click on the same card starts the town.
    /// </summary>
    int seleccionado = -1;
    int bloqueado;                  // the locked town that was clicked last
    /// <summary>
    /// On the Clock.Now scale: until then the notice takes the place of the goal row.
    /// </summary>
    float bloqueadoHasta;

    /// <summary>
    /// One for each town, because NombreDeNivel calls Viejo without a key: a shared one could not
    /// tell which town its text belongs to.
    /// </summary>
    readonly TextoHecho[] nivelTxt = new TextoHecho[Campania.CANT_PUEBLOS];
    TextoHecho totalEstrellasTxt, paginaTxt, avisoBloqueadoTxt, detalleTxt, detalleEnDosTxt, recordNivelTxt, jugarTxt;

    /// <summary>
    /// Works out the whole layout anew on each call, so a change of window or format needs no other
    /// step. Rectangles come before the scaling in encoge, which the caller has to apply.
    /// </summary>
    LugaresNiveles MedirNiveles()
    {
        const float PARA_EL_DEDO = 36f;   // the row of the pages is so much taller than its dots
        Rect panel = esVertical ? ventana : Centrado(Niveles.PanelY, Niveles.PanelAncho, Niveles.PanelAlto);
        // A column or row is a card plus its gap, and the last gap is taken off again. On a
        // desktop that is 5 * 270 - 20 = 1330 wide and 2 * 180 - 22 = 338 high. POR_PAGINA must
        // stay divisible by the number of columns, or the height loses a row.
        Rect grilla = Centrado(Techo + Niveles.GrillaY,
            Niveles.Columnas * (Niveles.CartaAncho + Niveles.HuecoX) - Niveles.HuecoX,
            POR_PAGINA / Niveles.Columnas * (Niveles.CartaAlto + Niveles.HuecoY) - Niveles.HuecoY);
        var flecha = new Rect(0f, altoV - Niveles.FlechaDelPie, Niveles.FlechaAncho, Niveles.FlechaAlto);
        // Each side needs the arrow, the 40 between it and the grid, and 20 to spare. A desktop
        // wants 1330 + 2 * (60 + 90) = 1630, so a canvas 1467 wide gives about 0.9. It never
        // enlarges, and upright it stays at 1.
        float cabe = esVertical ? 1f : MathF.Min(1f, anchoV / (grilla.Width + 2f * (60f + flecha.Width)));
        float yDetalle = altoV - Niveles.DetalleDelPie;
        // The dots' row ends at altoV - 364 and the play button starts at altoV - 260, so a row 64
        // high fits between them from altoV - 350.
        if (esVertical && yDetalle < grilla.Bottom) yDetalle = altoV - 350f;   // a short screen: below the dots of the pages instead

        return new(Gui.ScaleAbout(new(anchoV * 0.5f, Niveles.PanelY), cabe, cabe),
            volver: new(safeIzq + MARGEN, Techo + MARGEN, Niveles.VolverAncho, Niveles.VolverAlto),
            estrellas: new(anchoV - Niveles.EstrellasAncho - MARGEN - safeDer, Techo + Niveles.EstrellasY,
                Niveles.EstrellasAncho, Niveles.EstrellasAlto),
            panel,
            rotulo: new(esVertical ? grilla.X : panel.X - 16f, Techo + Niveles.RotuloY, 0f, Niveles.RotuloAlto),
            grilla,
            izquierda: flecha with { X = esVertical ? safeIzq + 30f : grilla.X - flecha.Width - 40f },
            derecha: flecha with { X = esVertical ? anchoV - safeDer - 30f - flecha.Width : grilla.Right + 40f },
            puntos: Centrado(altoV - Niveles.PuntosDelPie - 0.5f * PARA_EL_DEDO, PAGINAS * 2.2f * Niveles.Punto, Niveles.Punto + PARA_EL_DEDO),
            detalle: Centrado(yDetalle, grilla.Width, Niveles.DetalleAlto),
            jugar: Centrado(altoV - Niveles.JugarDelPie, Niveles.JugarAncho, Niveles.JugarAlto));
    }

    /// <summary>
    /// The order matters: the background first, then the two corners outside the scaling, then the
    /// rest inside it.
    /// </summary>
    void DibujarNiveles(KuvraMain m)
    {
        int siguiente = Campania.SiguientePendiente();
        // From here on the page stays where the player left it; only a value below 0 makes it
        // follow the next town again. Town index 13 opens page 1.
        if (paginaMenu < 0) paginaMenu = siguiente / POR_PAGINA;
        LugaresNiveles en = MedirNiveles();

        using (Lienzo.Con(en.encoge))
        {
            DibujarFondoNiveles(en.panel);
            AdornarNiveles();
        }
        if (BotonMovible("niveles.volver", en.volver, Idioma.T("hud.boton.volver"), Niveles.LetraVolver, UiPack.Tono.Coral)) IrAPantalla(PORTADA);
        DibujarTotalEstrellas(en.estrellas);

        // Opened a second time because the corners above had to be drawn without it. It holds to
        // the end of the method and so covers the play button too.
        using var encogido = Lienzo.Con(en.encoge);
        Paginar(en);
        // elegido is read after DibujarPagina has run, so a click on a card already counts for the
        // row and the button below.
        int apuntado = DibujarPagina(m, en, siguiente), elegido = seleccionado >= 0 ? seleccionado : siguiente;
        if (Clock.Now < bloqueadoHasta) DibujarAvisoBloqueado(en.detalle);
        else DibujarDetalle(apuntado >= 0 ? apuntado : elegido, en.detalle);
        // Takes the selected town, not the one under the pointer: hovering changes the goal row
        // but not what would be played.
        DibujarJugarNivel(m, elegido, en.jugar);
    }

    void DibujarFondoNiveles(Rect panel)
    {
        // Upright the panel fills the window, so it gets neither round corners nor a border.
        float radio = esVertical ? 0f : 16f;
        RectR(panel, new(0.04f, 0.16f, 0.2f, Niveles.PanelVelo), radio);
        if (!esVertical) BordeR(panel, Color.White.WithAlpha(0.16f), 2f, radio);
    }

    void DibujarTotalEstrellas(Rect chip)
    {
        int estrellas = Campania.EstrellasTotales();
        // A town gives up to three stars, so 25 towns would show a total of 75.
        if (totalEstrellasTxt.Viejo(estrellas)) totalEstrellasTxt.Txt = $"{estrellas} / {3 * Campania.CANT_PUEBLOS}";
        using var pieza = AjusteHud.Pieza("niveles.chip_estrellas", chip);
        UiPack.PlacaCrema(chip, 1f, UiPack.SEGUN_ALTO);
        ChipEstrella(chip, totalEstrellasTxt.Txt, UiPack.Teal, Niveles.LetraEstrellas);
    }

    // ── pages ───────────────────────────────────────────────────────────────
    int PrimeroDePagina => paginaMenu * POR_PAGINA;
    /// <summary>
    /// One past the last town of the page, cut off on a page that is not full: with 25 towns page 2
    /// runs from 20 up to, not including, 25.
    /// </summary>
    int TrasPagina => Math.Min(PrimeroDePagina + POR_PAGINA, Campania.CANT_PUEBLOS);

    /// <summary>
    /// Does not check the range: callers must pass 0 to PAGINAS - 1, since the towns to draw are
    /// counted from this page.
    /// </summary>
    void IrAPagina(int pagina)
    {
        paginaMenu = pagina;
        AudioKuvra.Ding();
    }

    void Paginar(in LugaresNiveles en)
    {
        // Keys are read before anything is drawn, so the label, the arrows and the grid all work
        // with the new page. Here the clamps keep the page in range.
        if (Pulsada(Key.Left)) IrAPagina(Math.Max(paginaMenu - 1, 0));
        if (Pulsada(Key.Right)) IrAPagina(Math.Min(paginaMenu + 1, PAGINAS - 1));
        // Towns are shown counting from 1 and TrasPagina is exclusive, so page 1, when full, reads
        // 11 and 20.
        if (paginaTxt.Viejo(paginaMenu)) paginaTxt.Txt = Idioma.F("hud.menu.niveles", PrimeroDePagina + 1, TrasPagina);
        // The layout gives only the left end and the height. DibujarPlacaNiveles takes 0.6 of the
        // height off for the round ends, so 0.7 leaves a little air besides the 17 percent added
        // to the text.
        Rect rotulo = en.rotulo with { Width = 0.7f * en.rotulo.Height + 1.17f * AnchoTexto(paginaTxt.Txt, Niveles.LetraRotulo) };
        DibujarPlacaNiveles("niveles.caption", rotulo, paginaTxt.Txt, Niveles.LetraRotulo);

        // An arrow is missing on the page where it would lead nowhere, which is why the step needs
        // no clamp.
        if (paginaMenu > 0 && Flecha("niveles.flecha_izq", en.izquierda, "<")) IrAPagina(paginaMenu - 1);
        if (paginaMenu < PAGINAS - 1 && Flecha("niveles.flecha_der", en.derecha, ">")) IrAPagina(paginaMenu + 1);
        DibujarPuntosPagina(en);
    }

    /// <summary>
    /// Shared by the page label and the goal row. The caller picks a width that has room for the
    /// round ends as well as the text.
    /// </summary>
    void DibujarPlacaNiveles(string id, Rect r, string txt, int tam)
    {
        using var pieza = AjusteHud.Pieza(id, r);
        UiPack.PlacaCrema(r, 1f, UiPack.SEGUN_ALTO);
        TextoPlano(Holgado(Rect.Around(r.Center, r.Width - 0.6f * r.Height, r.Height)), txt, stMedio, UiPack.Teal, tam);   // all between its round ends
    }

    /// <summary>
    /// The sign on the button also decides its colour: only "&gt;" is green.
    /// </summary>
    static bool Flecha(string id, Rect r, string txt)
    {
        using var pieza = AjusteHud.Pieza(id, r);
        return UiPack.BotonRedondo(r, txt, Niveles.LetraFlecha, verde: txt == ">");
    }

    void DibujarPuntosPagina(in LugaresNiveles en)
    {
        using var pieza = AjusteHud.Pieza("niveles.puntos_pagina", en.puntos);
        float lado = Niveles.Punto;
        for (int p = 0; p < PAGINAS; p++)
        {
            Rect punto = Rect.Around(en.Pagina(p).Center, lado, lado);
            bool esta = p == paginaMenu;
            RectR(punto, esta ? UiPack.Amarillo : UiPack.Teal.WithAlpha(0.85f), lado * 0.5f);
            BordeR(punto, esta ? UiPack.OroOscuro : UiPack.Crema.WithAlpha(0.55f), 2f, lado * 0.5f);
            // The whole strip can be clicked, not just the dot, which is small for a finger.
            if (Gui.Button(en.Pagina(p))) IrAPagina(p);
        }
    }

    /// <returns>The open town under the pointer, or -1.</returns>
    int DibujarPagina(KuvraMain m, in LugaresNiveles en, int siguiente)
    {
        using var pieza = AjusteHud.Pieza("niveles.grilla", en.grilla.Inset(-10f));
        int apuntado = -1;
        for (int i = PrimeroDePagina; i < TrasPagina; i++)
        {
            int k = i - PrimeroDePagina;
            // The argument grows by 4 a second, so a card needs a quarter of a second to arrive.
            // The tenth (k = 9) starts at 0.315 s and is in place at 0.565 s. IrAPagina leaves
            // pantCambioT alone, so turning a page does not play the rise again.
            float falta = SUBE_PUEBLO * (1f - UiPack.EaseOut(4f * (Clock.UnscaledNow - pantCambioT - ESCALONADO * k)));
            // The card gets the moved rectangle for its clicks as well, so they follow it while it
            // rises.
            if (DibujarPueblo(m, i, en.Carta(k).Moved(0f, falta), siguiente)) apuntado = i;
        }
        return apuntado;
    }

    // ── one town ────────────────────────────────────────────────────────────
    /// <summary>True when the pointer is over a town that can be played.</summary>
    bool DibujarPueblo(KuvraMain m, int i, Rect r, int siguiente)
    {
        bool abierto = Campania.Desbloqueado(i);
        // The ring of the selection wins over the pulse of the next town when both are the same
        // card. Both are drawn before the card, which then covers their middle.
        if (abierto && i == seleccionado) Aro(r, COL_CELESTE.WithAlpha(0.6f));
        else if (abierto && i == siguiente)
        {
            float pulso = 0.5f + 0.3f * Calc.Sin(4f * Clock.Now);
            Brillar(r.Inset(-4f), UiPack.Amarillo, pulso);
            Aro(r, COL_DORADO.WithAlpha(pulso));
        }
        Rect cuerpo = TarjetaTitulo(r, Niveles.CartaTapa, NombreDeNivel(i), Niveles.LetraCarta, abierto ? 1f : 0.7f);

        // A locked card ends here: it shows no stars or badges, cannot be selected and does not
        // report the pointer, so the goal row keeps the selected town. A click only starts the
        // notice, or restarts it for this town.
        if (!abierto)
        {
            UiPack.Candado(Rect.Around(cuerpo.Center, Niveles.Candado, Niveles.Candado), 0.85f);
            if (Gui.Button(r)) (bloqueado, bloqueadoHasta) = (i, Clock.Now + AVISO_BLOQUEADO);
            return false;
        }

        int estrellas = Campania.Estrellas(i);
        // The tighter of the two limits sets the size. A body 250 wide and 116 high allows 78.9 by
        // height and 75.3 by width, so s is 75.3 and the centres lie 64.9 apart, the middle star
        // on the centre of the body.
        float s = MathF.Min(0.68f * cuerpo.Height, 0.74f * cuerpo.Width / 2.456f), paso = 0.862f * s;
        for (int j = 0; j < 3; j++) EstrellaCentrada(cuerpo.Center.X + (j - 1) * paso, cuerpo.Center.Y, s, j < estrellas);

        if (Campania.Botin(i) == EstadoBotin.Nuestro)
        {
            float c = Niveles.Botin;
            // Hangs over the lower left corner by a quarter of its side each way.
            UiPack.Moneda(new(r.X - 0.25f * c, r.Bottom - 0.75f * c, c, c), 1f);
        }
        // Both signs use the same corner, and the star count keeps them apart: a challenge without
        // stars gets the alert, three stars get the crown, one or two get nothing.
        if (estrellas == 0 && Campania.PUEBLOS[i].esDesafio) UiPack.Alerta(Insignia(r, Niveles.Desafio), 1f);
        else if (estrellas == 3) UiPack.Corona(Insignia(r, Niveles.Corona), 1f);

        if (Gui.Button(r))
        {
            // The first click selects and the second plays, so the goal can be read before the
            // town starts.
            if (i == seleccionado) m.ElegirPueblo(i);
            else
            {
                seleccionado = i;
                AudioKuvra.Ding();
            }
        }
        return r.Contains(Gui.Pointer);
    }

    string NombreDeNivel(int i)
    {
        if (nivelTxt[i].Viejo()) nivelTxt[i].Txt = Idioma.F("hud.nivel.n", i + 1);
        return nivelTxt[i].Txt;
    }

    static void Aro(Rect r, Color col) => RectR(r.Inset(-8f), col, 24f);
    /// <summary>
    /// Sticks out of the upper right corner: a badge of 40 goes 12 past the right edge and 14 above
    /// the top.
    /// </summary>
    static Rect Insignia(Rect carta, float b) => new(carta.Right - 0.7f * b, carta.Y - 0.35f * b, b, b);

    // ── what is to be played ────────────────────────────────────────────────
    void DibujarAvisoBloqueado(Rect fila)
    {
        // Its index is the number of the town before it, as players count.
        if (avisoBloqueadoTxt.Viejo(bloqueado)) avisoBloqueadoTxt.Txt = Idioma.F("hud.menu.bloqueado", bloqueado);
        int tam = Fz(Niveles.LetraAviso);
        // As wide as its text plus room for the lock and the ends, but never wider than the row.
        Rect placa = Centrado(fila.Y, MathF.Min(fila.Width, 2.2f * fila.Height + 1.17f * AnchoTexto(avisoBloqueadoTxt.Txt, tam)), fila.Height);
        using var pieza = AjusteHud.Pieza("niveles.aviso_bloqueado", placa);
        UiPack.PlacaTexto(placa, avisoBloqueadoTxt.Txt, tam, coral: true, UiPack.ICO_CANDADO);
    }

    /// <summary>The goal and the record share the row. A long goal takes two lines, or nobody could read it.</summary>
    void DibujarDetalle(int i, Rect fila)
    {
        const float HUECO = 12f;
        ConfigPueblo pueblo = Campania.PUEBLOS[i];
        int record = Campania.Record(i), tam = Fz(Niveles.LetraDetalle);
        // Without a record the goal may use the whole row. On a desktop a record takes 12 + 180 =
        // 192 of 1330 and leaves 1138.
        float wRecord = record < 1 ? 0f : HUECO + Niveles.RecordAncho, cabe = fila.Width - wRecord;
        if (detalleTxt.Viejo(i)) detalleTxt.Txt = Idioma.F("hud.menu.detalle", i + 1, pueblo.objetivoTexto);
        string txt = detalleTxt.Txt;
        Rect placa = fila;
        // Splits only when one line would have to shrink to three quarters of its size or less:
        // with 24, at 18 and below. The two lines are then set at 20.
        if (UiPack.TamQueEntra(txt, stMedio, tam, cabe) <= 0.75f * tam)
        {
            // The separator that joins the parts of the goal, handed to EnDosRenglones for the
            // split; goals in stages use a different one from the rest.
            string junta = Idioma.T(pueblo.objetivo == TipoObjetivo.Etapas ? "campania.encadena.sep" : "campania.lista.coma");
            if (detalleEnDosTxt.Viejo(txt)) detalleEnDosTxt.Txt = EnDosRenglones(txt, junta);
            txt = detalleEnDosTxt.Txt;
            tam = Calc.Round(0.85f * tam);
            placa = Rect.Around(fila.Center, fila.Width, Niveles.DetalleEnDos);
        }
        float w = MathF.Min(0.6f * fila.Height + 1.17f * AnchoTexto(txt, tam), cabe);
        // Centres goal and record as one block, then cuts the plate back to its own part. With w =
        // 600 and a record on a desktop the block is 792 wide: the plate has the first 600 and the
        // chip runs from 612 to 792.
        placa = Centrado(placa.Y, w + wRecord, placa.Height) with { Width = w };
        DibujarPlacaNiveles("niveles.detalle", placa, txt, tam);
        if (record < 1) return;

        if (recordNivelTxt.Viejo(record)) recordNivelTxt.Txt = Campania.Miles(record);
        // Measured from the row and not from the plate, so it keeps its height when the goal takes
        // two lines.
        var chip = new Rect(placa.Right + HUECO, fila.Y + 5f, Niveles.RecordAncho, fila.Height - 10f);
        using var pieza = AjusteHud.Pieza("niveles.record", chip);
        UiPack.CapsulaTeal(chip, 1f);
        ChipEstrella(chip, recordNivelTxt.Txt, COL_DORADO, Niveles.LetraRecord);
    }

    void DibujarJugarNivel(KuvraMain m, int i, Rect r)
    {
        if (jugarTxt.Viejo(i)) jugarTxt.Txt = Idioma.F("hud.menu.jugarnivel", i + 1);
        using var pieza = AjusteHud.Pieza("niveles.jugar", r.Inset(-10f));
        float pulso = 0.45f + 0.25f * Calc.Sin(3f * Clock.Now);
        Brillar(r, UiPack.Amarillo, pulso);
        HaloDorado(r, pulso, 6f);
        // Confirmado() does the same as a click on the button, also when no card was ever
        // selected: i is then the next pending town.
        if (UiPack.Boton(r, jugarTxt.Txt, Niveles.LetraJugar, UiPack.Tono.Verde) || Confirmado()) m.ElegirPueblo(i);
    }
}
