namespace Kuvra;

// The skins workshop: on the left the storm on its turntable, on the right what it can wear.
public partial class HudKuvra
{
    const int COLUMNAS_SKIN = 4;
    const float TEMBLOR = 0.7f;              // seconds that the purse shakes when it is too light

    static readonly Vector3 TARIMA = new(0f, 1.3f, -10f);

    // Tabs stand in another order than the categories are numbered.
    public static readonly string[] CLAVE_SOLAPA_SKIN =
        ["hud.skins.solapa.color", "hud.skins.solapa.ojos", "hud.skins.solapa.sombrero", "hud.skins.solapa.accesorios", "hud.skins.solapa.estela"];
    public static readonly int[] SOLAPA_A_CAT = [Skins.CAT_COLOR, Skins.CAT_OJOS, Skins.CAT_SOMBRERO, Skins.CAT_ACCESORIO, Skins.CAT_ESTELA];

    /// <summary>The workshop is up: the camera frames the storm.</summary>
    public static bool EnSkins;

    /// <summary>Where a press begins to turn the storm on its turntable: screen pixels, y from the top.</summary>
    public static Rect ZonaArrastreSkins;

    /// <summary>What the workshop's or the party's cards leave free for the storm: screen pixels, y from the top.</summary>
    public static Rect HuecoRetrato;

    int solapaSkins;                         // a category
    readonly int[] skinProbando = new int[Skins.CATS];
    float skinRojoT;                         // seconds left of the shaking
    Vector3 posTornadoPrevia;

    int comprarCache = -1;                   // option + 100 x category
    string comprarTxt = "";
    string[]? clavesSolapaTxt;

    void OlvidarTextosSkins()
    {
        comprarCache = -1;
        clavesSolapaTxt = null;
    }

    // ── in and out ──────────────────────────────────────────────────────────
    public void EntrarSkins(KuvraMain m)
    {
        pantallaMenu = SKINS;
        EnSkins = true;
        AudioKuvra.MusicaSkins();
        TallerSkins.Mostrar(true, m);
        solapaSkins = Skins.CAT_COLOR;
        skinRojoT = 0f;
        comprarCache = -1;
        for (int cat = 0; cat < Skins.CATS; cat++) skinProbando[cat] = Skins.Equipado(cat);
        if (m.tornado.Alive())
        {
            posTornadoPrevia = m.tornado.Node.Position;
            m.tornado.Node.Position = TARIMA;
            m.tornado.Node.Active = true;
            AplicarPreview(m);
        }
        AudioKuvra.Ding();
    }

    public void SalirSkins(KuvraMain m)
    {
        pantallaMenu = PORTADA;
        EnSkins = false;
        AudioKuvra.MusicaMenu();
        TallerSkins.Mostrar(false, m);
        if (m.tornado.Alive())
        {
            m.tornado.AplicarSkin();
            m.tornado.Node.Position = posTornadoPrevia;
            m.tornado.Node.Active = false;
        }
        AudioKuvra.Ding();
    }

    /// <summary>The storm wears what is being tried, bought or not.</summary>
    void AplicarPreview(KuvraMain m)
    {
        if (m.tornado.Alive())
            m.tornado.AplicarSkin(skinProbando[Skins.CAT_COLOR], skinProbando[Skins.CAT_OJOS], skinProbando[Skins.CAT_SOMBRERO], skinProbando[Skins.CAT_ESTELA], skinProbando[Skins.CAT_ACCESORIO]);
    }

    // ── the screen ──────────────────────────────────────────────────────────
    void DibujarSkins(KuvraMain m)
    {
        if (esVertical) { SalirSkins(m); return; }
        if (Gui.Repainting && skinRojoT > 0f) skinRojoT -= Clock.Dt;
        if (BotonMovible("skins.volver", new(safeIzq + 40f, 40f, Segun(0f, 270f, 210f), Segun(0f, 90f, 64f)), Idioma.T("hud.boton.volver"), Segun(0, 30, 22), UiPack.Tono.Coral))
        {
            SalirSkins(m);
            return;
        }

        float w = Segun(0f, 1180f, 880f);
        var panel = new Rect(anchoV - w - 40f - safeDer, 40f, w, 1000f);
        ZonaArrastreSkins = new(0f, escala * Segun(0f, 130f, 100f), escala * panel.X, Screen.Height);
        HuecoRetrato = new(0f, 0f, escala * panel.X, Screen.Height);
        Matrix4x4 antes = AjusteHud.Abrir("skins.panel", panel);
        TarjetaTitulo(panel, Segun(0f, 92f, 76f), Idioma.T("hud.skins.titulo"), Segun(0, 46, 38), 1f);
        AjusteHud.Cerrar(antes);

        DibujarMonedasSkins(panel);
        DibujarSolapas(panel);
        DibujarOpciones(m, panel);
        DibujarComprar(m, panel);
    }

    void DibujarMonedasSkins(Rect panel)
    {
        float w = Segun(0f, 300f, 250f), h = Segun(0f, 72f, 58f);
        float tiembla = skinRojoT > 0f ? 9f * skinRojoT * Calc.Sin(42f * Clock.Now) : 0f;
        var r = new Rect(panel.Right - w - 34f + tiembla, Segun(0f, 158f, 140f), w, h);
        DibujarMonedero("skins.monedas", r, skinRojoT > 0f ? UiPack.Coral : COL_DORADO, Segun(0, 40, 32));
    }

    void DibujarSolapas(Rect panel)
    {
        const float SEP = 12f;
        clavesSolapaTxt ??= [.. CLAVE_SOLAPA_SKIN.Select(Idioma.T)];
        float ancho = panel.Width - 60f, w = (ancho - 4f * SEP) / 5f, h = Segun(0f, 88f, 70f), x = panel.X + 30f, y = Segun(0f, 254f, 218f);
        int tam = UiPack.TamGrupo(clavesSolapaTxt, stMedio, Calc.Round(0.42f * h), w - 0.4f * h);
        Matrix4x4 antes = AjusteHud.Abrir("skins.solapas", new(x - 4f, y - 10f, ancho + 8f, h + 14f));
        for (int i = 0; i < clavesSolapaTxt.Length; i++)
        {
            bool esta = SOLAPA_A_CAT[i] == solapaSkins;
            float sube = esta ? 6f : 0f;
            var solapa = new Rect(x + i * (w + SEP), y - sube, w, h + sube);
            if (!UiPack.Boton(solapa, clavesSolapaTxt[i], tam, esta ? UiPack.Tono.Verde : UiPack.Tono.Celeste, tamExacto: true) || esta) continue;
            solapaSkins = SOLAPA_A_CAT[i];
            AudioKuvra.Ding();
        }
        AjusteHud.Cerrar(antes);
    }

    // ── what there is to wear ───────────────────────────────────────────────
    void DibujarOpciones(KuvraMain m, Rect panel)
    {
        Skins.Opcion[] opciones = Skins.Opciones(solapaSkins);
        float x = panel.X + 30f, y = Segun(0f, 366f, 308f), ancho = panel.Width - 60f, sep = Segun(0f, 18f, 16f), alto = Segun(0f, 214f, 200f);
        int filas = (opciones.Length + COLUMNAS_SKIN - 1) / COLUMNAS_SKIN;
        float w = (ancho - 3f * sep) / COLUMNAS_SKIN, h = MathF.Min(alto, (Segun(0f, 884f, 904f) - y - sep * (filas - 1)) / Math.Max(filas, 1));
        Matrix4x4 antes = AjusteHud.Abrir("skins.grilla", new(x - 6f, y - 16f, ancho + 22f, (sep + h) * filas - sep + 24f));
        for (int k = 0; k < opciones.Length; k++)
        {
            var carta = new Rect(x + k % COLUMNAS_SKIN * (w + sep), y + k / COLUMNAS_SKIN * (h + sep), w, h);
            if (Gui.Repainting) DibujarOpcion(opciones[k], k, carta, compacta: h < alto - 20f);
            if (Gui.Button(carta)) Probar(m, k);
        }
        AjusteHud.Cerrar(antes);
    }

    void DibujarOpcion(Skins.Opcion o, int k, Rect r, bool compacta)
    {
        bool propia = Skins.Poseida(solapaSkins, k), puesta = k == Skins.Equipado(solapaSkins);
        UiPack.TarjetaEnergia(r, 1f);
        var vidriera = new Rect(r.X + 12f, r.Y + 12f, r.Width - 24f, r.Height * (propia ? 0.54f : 0.44f));
        RectR(vidriera, UiPack.TealOscuro, 12f);
        RectR(vidriera.Inset(2f), UiPack.Teal, 10f);
        DibujarMuestraSkin(solapaSkins, k, vidriera.Inset(8f));
        TextoPlano(new(r.X + 8f, vidriera.Bottom + (compacta ? 4f : 8f), r.Width - 16f, 34f), o.nombre, stMedio, puesta ? UiPack.OroOscuro : UiPack.Teal, compacta ? Segun(0, 22, 17) : Segun(0, 26, 20));

        if (!propia)
        {
            float c = compacta ? Segun(0f, 27f, 22f) : Segun(0f, 32f, 26f), w = c + 12f + Segun(0f, 20f, 16f) * o.precioTxt.Length;
            float x = r.X + (r.Width - w) * 0.5f, y = r.Bottom - c - (compacta ? 8f : 14f);
            DibujarMoneda(x, y, c);
            TextoPlano(new(x + c + 8f, y - 4f, w, c + 8f), o.precioTxt, stChico, Skins.Monedas() < o.precio ? UiPack.Coral : UiPack.Teal, compacta ? Segun(0, 26, 20) : Segun(0, 30, 24));
        }
        if (puesta) BordeR(r, COL_DORADO, 5f, 18f);
        else if (k == skinProbando[solapaSkins]) BordeR(r, COL_CELESTE, 4f, 18f);

        float s = Segun(0f, 40f, 32f);
        var insignia = new Rect(r.Right - 0.7f * s, r.Y - 0.35f * s, s, s);
        if (!propia) UiPack.Candado(insignia, 0.95f);
        else if (!puesta) UiPack.Tilde(insignia, 0.95f);
    }

    /// <summary>On it goes; what belongs to the player also stays on.</summary>
    void Probar(KuvraMain m, int k)
    {
        skinProbando[solapaSkins] = k;
        if (Skins.Poseida(solapaSkins, k))
        {
            Skins.Equipar(solapaSkins, k);
            AudioKuvra.Ding();
        }
        else AudioKuvra.Ding(0.6f, 1.25f);
        AplicarPreview(m);
        if (m.tornado.Alive()) m.tornado.ChispasDeProbador();
        TallerSkins.rig?.Presentar();
    }

    void DibujarComprar(KuvraMain m, Rect panel)
    {
        Skins.Opcion[] opciones = Skins.Opciones(solapaSkins);
        int k = Calc.Clamp(skinProbando[solapaSkins], 0, opciones.Length - 1);
        if (Skins.Poseida(solapaSkins, k)) return;
        if (comprarCache != k + 100 * solapaSkins)
        {
            comprarCache = k + 100 * solapaSkins;
            comprarTxt = Idioma.F("hud.skins.comprar", opciones[k].precioTxt);
        }
        float w = Segun(0f, 560f, 480f), h = Segun(0f, 100f, 84f);
        var boton = new Rect(panel.X + (panel.Width - w) * 0.5f, panel.Bottom - h - Segun(0f, 42f, 38f), w, h);
        if (!BotonMovible("skins.comprar", boton, comprarTxt, Segun(0, 36, 28), Skins.Monedas() < opciones[k].precio ? UiPack.Tono.Gris : UiPack.Tono.Verde)) return;
        if (Skins.Comprar(solapaSkins, k))
        {
            Skins.Equipar(solapaSkins, k);
            AudioKuvra.Ding();
            AplicarPreview(m);
        }
        else
        {
            skinRojoT = TEMBLOR;
            AudioKuvra.Puaj(0.5f, 1.15f);
        }
    }

    // ── swatches ────────────────────────────────────────────────────────────
    void DibujarMuestraSkin(int cat, int idx, Rect r)
    {
        Skins.Opcion o = Skins.Opciones(cat)[idx];
        Color a = o.a.WithAlpha(1f), b = o.b.WithAlpha(1f);
        float m = MathF.Min(r.Width, r.Height);
        switch (cat)
        {
            case Skins.CAT_COLOR:
                for (int n = 3; n >= 0; n--)   // the funnel, band by band, from its foot
                    RectR(new(r.X, r.Y + 0.25f * n * r.Height, r.Width, 0.25f * r.Height + 1f), Color.Lerp(b, a, n / 3f), n is 0 or 3 ? 6f : 0f);
                break;
            case Skins.CAT_OJOS:
                float s = 0.72f * m, p = 0.46f * s;
                Rect ojo = Rect.Around(r.Center, s, 0.92f * s), pupila = Rect.Around(r.Center, p, p);
                RectR(ojo, Color.White, s * 0.5f);
                RectR(pupila, a, p * 0.5f);
                RectR(new(pupila.X + 0.58f * p, pupila.Y + 0.12f * p, 0.26f * p, 0.26f * p), Color.White, 0.13f * p);
                break;
            case Skins.CAT_ESTELA:
                for (int j = 0; j < 3; j++)
                    RectR(new(r.X + r.Width * (0.18f + 0.24f * j), r.Y + r.Height * (0.58f - 0.22f * j), 0.26f * m, 0.26f * m), j == 1 ? b : a, 0.13f * m);
                break;
            default:
                if (idx == 0) MuestraNada(r.Center, 0.62f * m);
                else if (IconoSkin(cat, idx) is { } icono)
                {
                    float lado = MathF.Min(r.Width, r.Height + 14f);   // up to the rim of its window
                    Gui.Image(Rect.Around(r.Center, lado, lado), icono, Color.White, ImageFit.Fit, 10f);
                }
                else if (cat == Skins.CAT_SOMBRERO) MuestraSombrero(idx, r, a, b);
                else MuestraAccesorio(r, a, m);
                break;
        }
    }

    /// <summary>A ring with a bar across.</summary>
    static void MuestraNada(Vector2 centro, float lado)
    {
        Color tinta = UiPack.TealClaro.WithAlpha(0.8f);
        float grosor = 0.12f * lado;
        BordeR(Rect.Around(centro, lado, lado), tinta, grosor, 0.5f * lado);
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Gui.RotationAbout(centro, -45f) * antes;
        RectR(Rect.Around(centro, lado - 1.5f * grosor, grosor), tinta, 0f);
        Gui.Matrix = antes;
    }

    static void MuestraSombrero(int idx, Rect r, Color a, Color b)
    {
        var ala = new Rect(r.Center.X - 0.36f * r.Width, r.Y + 0.62f * r.Height, 0.72f * r.Width, 0.12f * r.Height);
        float w = (idx == 4 ? 0.5f : 0.38f) * r.Width, h = (idx == 2 ? 0.42f : 0.26f) * r.Height;
        RectR(ala, a, 5f);
        RectR(new(r.Center.X - 0.5f * w, ala.Y - h, w, h + 4f), idx == 4 ? a : b, 5f);
    }

    static void MuestraAccesorio(Rect r, Color a, float m)
    {
        float q = 0.36f * m, x = r.Center.X, y = r.Y + 0.45f * r.Height;
        RectR(new(x - 6f - q, y - 0.5f * q, q, q), a, 8f);
        RectR(new(x + 6f, y - 0.5f * q, q, q), a, 8f);
        RectR(new(x - 8f, y - 4f, 16f, 8f), a, 3f);
    }

    Texture?[]? texSombreros, texAccesorios;

    /// <summary>All hats, or all extras, are fetched with the first one.</summary>
    Texture? IconoSkin(int cat, int idx)
    {
        static Texture?[] Todos(int cat, string nombre) =>
            [.. Enumerable.Range(0, Skins.Opciones(cat).Length).Select(i => i == 0 ? null : Assets.Load<Texture>("Texturas/Iconos/skin_" + nombre + i))];
        return cat == Skins.CAT_SOMBRERO ? (texSombreros ??= Todos(cat, "sombrero_"))[idx] : (texAccesorios ??= Todos(cat, "accesorio_"))[idx];
    }
}
