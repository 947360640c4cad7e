namespace Kuvra;

// The level grid: ten towns a page, and the one to play next.
public partial class HudKuvra
{
    const int POR_PAGINA = 10;
    const float SUBE = 60f, ESCALONADO = 0.035f;   // cards rise so far, each so many seconds after the one before

    int paginaMenu = -1;            // below 0: the page of the next open town
    int seleccionado = -1;

    string? avisoBloqueadoTxt;
    float avisoBloqueadoT;          // seconds left

    int totalEstrellasCache = -1, paginaCache = -1, detCache = -1, aJugarCache = -1;
    string totalEstrellasTxt = "", detTxt1 = "", jugarTxt = "";
    string? paginaTxtCache, detTxt2;

    void OlvidarTextosNiveles()
    {
        paginaTxtCache = avisoBloqueadoTxt = null;
        paginaCache = detCache = aJugarCache = -1;
    }

    void DibujarNiveles(KuvraMain m)
    {
        int columnas = esVertical ? 2 : 5;
        float wCarta = Segun(500f, 338f, 250f), hCarta = Segun(170f, 214f, 158f);
        float sepX = apaisadoMovil ? 26f : 20f, sepY = Segun(18f, 26f, 22f);
        float ancho = columnas * wCarta + (columnas - 1) * sepX;
        var grilla = new Rect((anchoV - ancho) * 0.5f, Segun(safeTop + 256f, 228f, 408f), ancho, POR_PAGINA / columnas * (hCarta + sepY) - sepY);

        int siguiente = Campania.SiguientePendiente(), paginas = (Campania.CANT_PUEBLOS + POR_PAGINA - 1) / POR_PAGINA;
        if (paginaMenu < 0) paginaMenu = siguiente / POR_PAGINA;

        Rect panel = PanelNiveles(), flechas = grilla.Inset(-60f - Segun(0f, 120f, 90f));
        Matrix4x4 lienzo = Gui.Matrix;
        float cabe = esVertical ? 1f : MathF.Min(1f, anchoV / flechas.Width);   // a narrow window shows all of it smaller
        Gui.Matrix = Gui.ScaleAbout(new(anchoV * 0.5f, panel.Y), cabe, cabe) * lienzo;
        DibujarFondoNiveles(panel);
        AdornarNiveles();
        Gui.Matrix = lienzo;
        if (BotonMovible("niveles.volver", new(safeIzq + 40f, esVertical ? safeTop + 40f : 40f, Segun(240f, 270f, 210f), Segun(100f, 90f, 64f)),
            Idioma.T("hud.boton.volver"), Segun(30, 30, 22), UiPack.Tono.Coral)) IrAPantalla(PORTADA);
        DibujarTotalEstrellas();
        Gui.Matrix = Gui.ScaleAbout(new(anchoV * 0.5f, panel.Y), cabe, cabe) * lienzo;
        Paginar(grilla, panel, paginas);

        int apuntado = -1, primero = paginaMenu * POR_PAGINA, ultimo = Math.Min(primero + POR_PAGINA, Campania.CANT_PUEBLOS);
        Matrix4x4 antes = AjusteHud.Abrir("niveles.grilla", grilla.Inset(-10f));
        for (int i = primero; i < ultimo; i++)
        {
            int k = i - primero;
            float sube = SUBE * (1f - UiPack.EaseOut(4f * (Clock.UnscaledNow - pantCambioT - ESCALONADO * k)));
            var carta = new Rect(grilla.X + k % columnas * (wCarta + sepX), grilla.Y + k / columnas * (hCarta + sepY) + sube, wCarta, hCarta);
            if (DibujarPueblo(m, i, carta, siguiente)) apuntado = i;
        }
        AjusteHud.Cerrar(antes);

        DibujarDetalle(apuntado >= 0 ? apuntado : seleccionado >= 0 ? seleccionado : siguiente, grilla.Bottom);
        DibujarJugarNivel(m, seleccionado >= 0 ? seleccionado : siguiente);
        Gui.Matrix = lienzo;
    }

    Rect PanelNiveles() => esVertical ? new(0f, 0f, anchoV, altoV)
        : apaisadoMovil ? new((anchoV - 1842f) * 0.5f, 172f, 1842f, 568f) : new((anchoV - 1378f) * 0.5f, 362f, 1378f, 614f);

    void DibujarFondoNiveles(Rect panel)
    {
        float radio = esVertical ? 0f : 16f;
        RectR(panel, new(0.04f, 0.16f, 0.2f, Segun(0.55f, 0.35f, 0.3f)), radio);
        if (!esVertical) BordeR(panel, Color.White.WithAlpha(0.16f), 2f, radio);
    }

    void DibujarTotalEstrellas()
    {
        if (totalEstrellasCache < 0)
        {
            totalEstrellasCache = Campania.EstrellasTotales();
            totalEstrellasTxt = $"{totalEstrellasCache} / {3 * Campania.CANT_PUEBLOS}";
        }
        float w = Segun(300f, 340f, 250f);
        var chip = new Rect(anchoV - w - 40f - safeDer, Segun(safeTop + 55f, 51f, 47f), w, Segun(70f, 68f, 50f));
        Matrix4x4 antes = AjusteHud.Abrir("niveles.chip_estrellas", chip);
        UiPack.PlacaCrema(chip, 1f, -1f);
        ChipEstrella(chip, totalEstrellasTxt, UiPack.Teal, Segun(36, 40, 30));
        AjusteHud.Cerrar(antes);
    }

    // ── pages ───────────────────────────────────────────────────────────────
    void IrAPagina(int pagina)
    {
        paginaMenu = pagina;
        AudioKuvra.Ding();
    }

    void Paginar(Rect grilla, Rect panel, int paginas)
    {
        if (Gui.Event.Kind == GuiEventKind.KeyDown && !Gui.Event.Used && Gui.Event.Key is Key.Left or Key.Right)
        {
            IrAPagina(Calc.Clamp(paginaMenu + (Gui.Event.Key == Key.Right ? 1 : -1), 0, paginas - 1));
            Gui.Event.Use();
        }
        if (paginaTxtCache == null || paginaCache != paginaMenu)
        {
            paginaCache = paginaMenu;
            paginaTxtCache = Idioma.F("hud.menu.niveles", paginaMenu * POR_PAGINA + 1, Math.Min((paginaMenu + 1) * POR_PAGINA, Campania.CANT_PUEBLOS));
        }
        int tam = Segun(38, 36, 30);
        float h = Segun(60f, 58f, 48f);
        var rotulo = new Rect(esVertical ? grilla.X : panel.X - 16f, esVertical ? safeTop + 168f : panel.Y - 0.5f * h, 0.7f * h + 1.17f * AnchoTexto(paginaTxtCache, tam), h);
        Matrix4x4 antes = AjusteHud.Abrir("niveles.caption", rotulo);
        UiPack.PlacaCrema(rotulo, 1f, -1f);
        TextoPlano(rotulo, paginaTxtCache, stMedio, UiPack.Teal, tam);
        AjusteHud.Cerrar(antes);

        float wFlecha = Segun(110f, 120f, 90f), hFlecha = Segun(170f, 220f, 170f), yFlecha = Segun(altoV - 480f, 345f, 492f);
        var izq = new Rect(esVertical ? safeIzq + 30f : grilla.X - wFlecha - 40f, yFlecha, wFlecha, hFlecha);
        var der = new Rect(esVertical ? anchoV - 140f - safeDer : grilla.Right + 40f, yFlecha, wFlecha, hFlecha);
        if (paginaMenu > 0 && Flecha("niveles.flecha_izq", izq, "<")) IrAPagina(paginaMenu - 1);
        if (paginaMenu < paginas - 1 && Flecha("niveles.flecha_der", der, ">")) IrAPagina(paginaMenu + 1);
        DibujarPuntosPagina(paginas);
    }

    bool Flecha(string id, Rect r, string txt)
    {
        Matrix4x4 antes = AjusteHud.Abrir(id, r);
        bool clic = UiPack.BotonRedondo(r, txt, Segun(56, 78, 62), verde: txt == ">");
        AjusteHud.Cerrar(antes);
        return clic;
    }

    void DibujarPuntosPagina(int paginas)
    {
        float lado = Segun(26f, 26f, 16f), paso = 2.2f * lado, y = Segun(altoV - 408f, 700f, 764f);
        Matrix4x4 antes = AjusteHud.Abrir("niveles.puntos_pagina", new((anchoV - paginas * paso) * 0.5f, y - 24f, paginas * paso, lado + 48f));
        for (int p = 0; p < paginas; p++)
        {
            float cx = anchoV * 0.5f + paso * (p - (paginas - 1) * 0.5f);
            var punto = new Rect(cx - 0.5f * lado, y, lado, lado);
            bool esta = p == paginaMenu;
            RectR(punto, esta ? UiPack.Amarillo : UiPack.Teal.WithAlpha(0.85f), lado * 0.5f);
            BordeR(punto, esta ? UiPack.OroOscuro : UiPack.Crema.WithAlpha(0.55f), 2f, lado * 0.5f);
            if (Gui.Button(new(cx - 0.5f * paso, y - 24f, paso, lado + 48f))) IrAPagina(p);
        }
        AjusteHud.Cerrar(antes);
    }

    // ── one town ────────────────────────────────────────────────────────────
    /// <summary>True when the pointer is over a town that can be played.</summary>
    bool DibujarPueblo(KuvraMain m, int i, Rect r, int siguiente)
    {
        bool abierto = Campania.Desbloqueado(i);
        if (abierto && i == seleccionado) Aro(r, COL_CELESTE.WithAlpha(0.6f));
        else if (abierto && i == siguiente)
        {
            float pulso = 0.5f + 0.3f * Calc.Sin(4f * Clock.Now);
            Brillar(r.Inset(-4f), UiPack.Amarillo, pulso);
            Aro(r, COL_DORADO.WithAlpha(pulso));
        }
        Rect cuerpo = TarjetaTitulo(r, Segun(46f, 56f, 42f), nivelTxt[i + 1], Segun(40, 40, 28), abierto ? 1f : 0.7f);

        if (!abierto)
        {
            float lado = Segun(84f, 82f, 60f);
            UiPack.Candado(Rect.Around(cuerpo.Center, lado, lado), 0.85f);
            if (Gui.Button(r))
            {
                avisoBloqueadoTxt = Idioma.F("hud.menu.bloqueado", i);   // the town before it, as players count
                avisoBloqueadoT = 2f;
            }
            return false;
        }

        int estrellas = Campania.Estrellas(i);
        float s = MathF.Min(0.68f * cuerpo.Height, 0.74f * cuerpo.Width / 2.456f), paso = 0.862f * s;
        for (int j = 0; j < 3; j++) EstrellaCentrada(cuerpo.Center.X + (j - 1) * paso, cuerpo.Center.Y, s, j < estrellas);

        if (Campania.Botin(i) == 1)
        {
            float c = Segun(34f, 36f, 26f);
            UiPack.Moneda(new(r.X - 0.25f * c, r.Bottom - 0.75f * c, c, c), 1f);
        }
        if (estrellas == 0 && Campania.PUEBLOS[i].esDesafio) UiPack.Alerta(Insignia(r, Segun(46f, 48f, 36f)), 1f);
        else if (estrellas == 3) UiPack.Corona(Insignia(r, Segun(52f, 54f, 40f)), 1f);

        if (Gui.Button(r))
        {
            if (i == seleccionado) m.ElegirPueblo(i);
            else
            {
                seleccionado = i;
                AudioKuvra.Ding();
            }
        }
        return r.Contains(Gui.Pointer);
    }

    static void Aro(Rect r, Color col) => RectR(r.Inset(-8f), col, 24f);
    static Rect Insignia(Rect carta, float b) => new(carta.Right - 0.7f * b, carta.Y - 0.35f * b, b, b);

    // ── what is to be played ────────────────────────────────────────────────
    void DibujarDetalle(int i, float bajoGrilla)
    {
        float y = Segun(altoV - 604f, 828f, 806f), h = Segun(64f, 66f, 56f);
        if (esVertical && y < bajoGrilla) y = altoV - 350f;   // a short screen: below the dots of the pages instead
        if (avisoBloqueadoT > 0f && avisoBloqueadoTxt is { } aviso)
        {
            int tamAviso = Fz(Segun(28, 30, 24));
            float wAviso = MathF.Min(anchoV - 80f, 2.2f * h + 1.17f * AnchoTexto(aviso, tamAviso));
            var placa = new Rect((anchoV - wAviso) * 0.5f, y, wAviso, h);
            Matrix4x4 previa = AjusteHud.Abrir("niveles.aviso_bloqueado", placa);
            UiPack.PlacaTexto(placa, aviso, tamAviso, true, UiPack.ICO_CANDADO, 1f, null, 0f);
            AjusteHud.Cerrar(previa);
            if (Gui.Repainting) avisoBloqueadoT -= Clock.Dt;
            return;
        }
        if (i != detCache)
        {
            detCache = i;
            detTxt1 = Idioma.F("hud.menu.detalle", i + 1, Campania.PUEBLOS[i].objetivoTexto);
            detTxt2 = Campania.Record(i) is >= 1 and var record ? ConPuntos(record) : null;
        }
        int tam = UiPack.TamQueEntra(detTxt1, stMedio, Fz(Segun(32, 32, 24)), anchoV - 340f);
        float w = 0.6f * h + 1.17f * AnchoTexto(detTxt1, tam), wRecord = detTxt2 == null ? 0f : Segun(210f, 230f, 180f) + 12f;
        var r = new Rect((anchoV - w - wRecord) * 0.5f, y, w, h);
        Matrix4x4 antes = AjusteHud.Abrir("niveles.detalle", r);
        UiPack.PlacaCrema(r, 1f, -1f);
        TextoPlano(r, detTxt1, stMedio, UiPack.Teal, tam);
        AjusteHud.Cerrar(antes);

        if (detTxt2 == null) return;
        var chip = new Rect(r.Right + 12f, y + 5f, wRecord - 12f, h - 10f);
        antes = AjusteHud.Abrir("niveles.record", chip);
        UiPack.CapsulaTeal(chip, 1f);
        ChipEstrella(chip, detTxt2, COL_DORADO, Segun(30, 32, 24));
        AjusteHud.Cerrar(antes);
    }

    void DibujarJugarNivel(KuvraMain m, int i)
    {
        if (i != aJugarCache)
        {
            aJugarCache = i;
            jugarTxt = Idioma.F("hud.menu.jugarnivel", i + 1);
        }
        float w = Segun(900f, 700f, 460f);
        var r = new Rect((anchoV - w) * 0.5f, Segun(altoV - 260f, 924f, 882f), w, Segun(120f, 130f, 76f));
        Matrix4x4 antes = AjusteHud.Abrir("niveles.jugar", r.Inset(-10f));
        float pulso = 0.45f + 0.25f * Calc.Sin(3f * Clock.Now);
        Brillar(r, UiPack.Amarillo, pulso);
        HaloDorado(r, pulso, 6f);
        bool jugar = UiPack.Boton(r, jugarTxt, Segun(48, 42, 34), UiPack.Tono.Verde);
        AjusteHud.Cerrar(antes);
        if (jugar || Confirmado()) m.ElegirPueblo(i);
    }
}
