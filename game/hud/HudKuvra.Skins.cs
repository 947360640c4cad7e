/*
 * Runs the screen on which the player tries on skins and buys them. EntrarSkins copies what is
 * equipped into skinProbando and stands the storm on TARIMA; SalirSkins must follow, for it puts
 * the storm back. In between, DibujarSkins measures the places with MedirSkins and hands them to
 * the cards, the buy button and the tabs, which work on the category in solapaSkins. A pressed
 * card goes to Probar, which changes skinProbando and dresses the storm through AplicarPreview;
 * DibujarComprar then offers what skinProbando holds, unless the player owns it.
 */
namespace Kuvra;

// The skins workshop: the storm on its turntable, and beside or under it what it can wear.
public partial class HudKuvra
{
    const int COLUMNAS_SKIN = 4;
    const float TEMBLOR = 0.7f;              // seconds that the purse shakes when it is too light

    static readonly Vector3 TARIMA = new(0f, 1.3f, -10f);

    // Tabs stand in another order than the categories are numbered.
    public static readonly string[] CLAVE_SOLAPA_SKIN =
        ["hud.skins.solapa.color", "hud.skins.solapa.ojos", "hud.skins.solapa.sombrero", "hud.skins.solapa.accesorios", "hud.skins.solapa.estela"];
    /// <summary>
    /// The position is a tab, the value a category. It must match CLAVE_SOLAPA_SKIN entry for
    /// entry, because DibujarSolapas reads both with one index.
    /// </summary>
    public static readonly int[] SOLAPA_A_CAT = [Skins.CAT_COLOR, Skins.CAT_OJOS, Skins.CAT_SOMBRERO, Skins.CAT_ACCESORIO, Skins.CAT_ESTELA];

    /// <summary>The workshop is up: the camera frames the storm.</summary>
    public static bool EnSkins;

    /// <summary>Where a press begins to turn the storm on its turntable: screen pixels, y from the top.</summary>
    public static Rect ZonaArrastreSkins;

    /// <summary>What the workshop's or the party's cards leave free for the storm: screen pixels, y from the top.</summary>
    public static Rect HuecoRetrato;

    static class Taller
    {
        /// <summary>
        /// The heights share a panel of 1000. On a phone the buy button begins at 1000 - 38 - 100 =
        /// 862, just below FinGrilla at 844; on a desktop it is 880 against 860. Keep that order,
        /// or the last row of cards gets under the button.
        /// </summary>
        public static readonly Medida
            //                  upright  phone  desktop
            VolverAncho   = new(240f,    270f,  210f),
            VolverAlto    = new(90f,     90f,   64f),
            PanelAncho    = new(1020f,   1180f, 880f),
            Tapa          = new(92f,     92f,   76f),
            MonederoAncho = new(300f,    300f,  250f),
            MonederoAlto  = new(72f,     72f,   58f),
            Monedero      = new(118f,    118f,  100f),   // below the panel's top, as the next three
            Solapas       = new(214f,    214f,  178f),
            Grilla        = new(326f,    326f,  268f),
            FinGrilla     = new(844f,    844f,  860f),
            SolapaAlto    = new(88f,     88f,   70f),
            EntreCartas   = new(18f,     18f,   16f),
            CartaAlto     = new(214f,    214f,  200f),   // at most
            Insignia      = new(40f,     40f,   32f),
            Moneda        = new(32f,     32f,   26f),
            MonedaChica   = new(27f,     27f,   22f),
            ComprarAncho  = new(560f,    560f,  480f),
            ComprarAlto   = new(100f,    100f,  84f),
            BajoComprar   = new(38f,     38f,   36f);

        public static readonly Talla
            LetraVolver   = new(30,      30,    22),
            LetraTitulo   = new(46,      46,    38),
            LetraMonedero = new(40,      40,    32),
            LetraSolapa   = new(36,      36,    28),
            LetraNombre   = new(26,      26,    20),
            LetraPrecio   = new(30,      30,    24),
            PrecioChico   = new(26,      26,    20),
            LetraComprar  = new(36,      36,    28);
    }

    /// <param name="escena">What is left for the garage.</param>
    readonly record struct LugaresSkins(
        Rect volver, Rect escena, Rect panel, Rect monedero, Rect solapas, Rect grilla, Rect primeraCarta, Rect comprar)
    {
        /// <summary>
        /// Cards run row by row: card 5 stands in column 5 % 4 = 1 and row 5 / 4 = 1. The division
        /// is done in whole numbers, so the cards of a row share their top.
        /// </summary>
        public Rect Carta(int k) => primeraCarta.Moved(
            k % COLUMNAS_SKIN * (primeraCarta.Width + Taller.EntreCartas),
            k / COLUMNAS_SKIN * (primeraCarta.Height + Taller.EntreCartas));
    }

    int solapaSkins;                         // a category
    /// <summary>
    /// By category, the option that the storm shows, owned or not. EntrarSkins sets it back to what
    /// is equipped.
    /// </summary>
    readonly int[] skinProbando = new int[Skins.CATS];
    float skinRojoHasta;                     // when the purse stops shaking
    /// <summary>
    /// A second EntrarSkins without SalirSkins between them would store TARIMA here and lose the
    /// way back.
    /// </summary>
    Vector3 posTornadoPrevia;

    TextoHecho comprarTxt, solapasHechas;
    string[] clavesSolapaTxt = [];

    // ── in and out ──────────────────────────────────────────────────────────
    public void EntrarSkins(KuvraMain m)
    {
        pantallaMenu = SKINS;
        EnSkins = true;
        AudioKuvra.MusicaSkins();
        TallerSkins.Mostrar(true, m);
        solapaSkins = Skins.CAT_COLOR;
        skinRojoHasta = 0f;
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
        // The trail goes in before the accessory, unlike the order of the tabs. All are plain
        // numbers, so a swapped pair would still compile.
        if (m.tornado.Alive())
            m.tornado.AplicarSkin(skinProbando[Skins.CAT_COLOR], skinProbando[Skins.CAT_OJOS], skinProbando[Skins.CAT_SOMBRERO],
                skinProbando[Skins.CAT_ESTELA], skinProbando[Skins.CAT_ACCESORIO]);
    }

    // ── the screen ──────────────────────────────────────────────────────────
    LugaresSkins MedirSkins()
    {
        const float PANEL_ALTO = 1000f, RELLENO = 30f;
        const float CARTEL = 0.46f;   // width of the garage's sign, at most, in heights of the scene
        var volver = new Rect(safeIzq + MARGEN, safeTop + MARGEN, Taller.VolverAncho, Taller.VolverAlto);
        Rect panel = esVertical
            ? Centrado(altoV - MARGEN - PANEL_ALTO, Taller.PanelAncho, PANEL_ALTO)
            : new(anchoV - safeDer - MARGEN - Taller.PanelAncho, MARGEN, Taller.PanelAncho, PANEL_ALTO);
        Rect escena = Rect.Between(new(safeIzq, safeTop), esVertical ? new(anchoV, panel.Y) : new(panel.X, altoV));
        // The sign hangs in the middle of the scene. In a scene 800 high and centred at 500 it
        // reaches left to 500 - 0.5 * 0.46 * 800 = 316; if the back button ends before that, the
        // scene may use the full height, else it begins under the button.
        bool cartelAlLado = escena.Center.X - 0.5f * CARTEL * escena.Height > volver.Right;
        if (!cartelAlLado) escena = Rect.Between(new(escena.X, volver.Bottom), new(escena.Right, escena.Bottom));

        Rect dentro = panel.Inset(RELLENO);
        // Rounded up: 8 options give (8 + 3) / 4 = 2 rows, 9 give 3.
        int filas = (Skins.Opciones(solapaSkins).Length + COLUMNAS_SKIN - 1) / COLUMNAS_SKIN;
        // The last row has no gap below it, hence sep is added before the division and taken off
        // after it. On a desktop three rows get (860 - 268 + 16) / 3 - 16, about 187 each; two
        // would get 288 and are held at 200.
        float sep = Taller.EntreCartas, altoCarta = MathF.Min(Taller.CartaAlto, (Taller.FinGrilla - Taller.Grilla + sep) / filas - sep);
        Rect grilla = dentro with { Y = panel.Y + Taller.Grilla, Height = filas * (altoCarta + sep) - sep };
        // Four cards and three gaps fill the grid's width by the same sum: 820 on a desktop gives
        // (820 + 16) / 4 - 16 = 193.
        return new(volver, escena, panel,
            monedero: new(dentro.Right - 4f - Taller.MonederoAncho, panel.Y + Taller.Monedero, Taller.MonederoAncho, Taller.MonederoAlto),
            solapas: dentro with { Y = panel.Y + Taller.Solapas, Height = Taller.SolapaAlto },
            grilla,
            primeraCarta: grilla with { Width = (grilla.Width + sep) / COLUMNAS_SKIN - sep, Height = altoCarta },
            comprar: Rect.Around(new(panel.Center.X, panel.Bottom - Taller.BajoComprar - 0.5f * Taller.ComprarAlto),
                Taller.ComprarAncho, Taller.ComprarAlto));
    }

    void DibujarSkins(KuvraMain m)
    {
        LugaresSkins en = MedirSkins();
        HuecoRetrato = EnPixelesQuietos(en.escena);
        // Starts below the back button even where the scene reaches up beside it, so that pressing
        // the button does not also turn the storm.
        ZonaArrastreSkins = EnPixelesQuietos(Rect.Between(new(en.escena.X, en.volver.Bottom), new(en.escena.Right, en.escena.Bottom)));
        if (BotonMovible("skins.volver", en.volver, Idioma.T("hud.boton.volver"), Taller.LetraVolver, UiPack.Tono.Coral))
        {
            SalirSkins(m);
            return;
        }
        using (AjusteHud.Pieza("skins.panel", en.panel))
            TarjetaTitulo(en.panel, Taller.Tapa, Idioma.T("hud.skins.titulo"), Taller.LetraTitulo, 1f);

        // The seconds left are also the strength of the shake: it starts at 9 * 0.7 = 6.3 units to
        // each side and dies away to nothing.
        float tiembla = MathF.Max(0f, skinRojoHasta - Clock.Now);
        Rect monedero = en.monedero.Moved(9f * tiembla * Calc.Sin(42f * Clock.Now), 0f);
        DibujarMonedero("skins.monedas", monedero, tiembla > 0f ? UiPack.Coral : COL_DORADO, Taller.LetraMonedero);
        DibujarOpciones(m, en);
        DibujarComprar(m, en.comprar);
        DibujarSolapas(en.solapas);   // last: another tab has another grid
    }

    void DibujarSolapas(Rect fila)
    {
        const float SEP = 12f, SUBE = 6f, RELLENO = 44f;   // the last: of a tab, beside its word
        if (solapasHechas.Viejo()) clavesSolapaTxt = Array.ConvertAll(CLAVE_SOLAPA_SKIN, Idioma.T);
        // Each tab is as wide as its word needs: five as wide as the longest would make all letters tiny.
        float palabras = 0f, mayor = 0f, cuantas = clavesSolapaTxt.Length, libre = fila.Width + SEP - cuantas * SEP;
        foreach (string palabra in clavesSolapaTxt)
        {
            palabras += AnchoTexto(palabra, Taller.LetraSolapa);
            mayor = MathF.Max(mayor, AnchoTexto(palabra, Taller.LetraSolapa));
        }
        // Words shrink only when they and their padding do not fit; what is left over is shared
        // evenly, so the tabs fill the row. With 772 free for five tabs, 552 remain for words:
        // words of 690 shrink to 0.8 and keep 44 of padding, words of 400 stay whole and get 74.4.
        float achica = MathF.Min(1f, (libre - cuantas * RELLENO) / palabras), relleno = (libre - achica * palabras) / cuantas, x = fila.X;
        // One letter size for the whole row, found for the widest tab. The buttons take it as
        // exact, or each would pick its own.
        int tam = UiPack.TamGrupo(clavesSolapaTxt, stMedio, Taller.LetraSolapa, relleno + achica * mayor - 0.4f * fila.Height);
        using var _ = AjusteHud.Pieza("skins.solapas", fila.Inset(-SUBE));
        for (int i = 0; i < clavesSolapaTxt.Length; i++)
        {
            bool esta = SOLAPA_A_CAT[i] == solapaSkins;
            float sube = esta ? SUBE : 0f;
            var solapa = new Rect(x, fila.Y - sube, relleno + achica * AnchoTexto(clavesSolapaTxt[i], Taller.LetraSolapa), fila.Height + sube);
            x = solapa.Right + SEP;
            // The button comes first in the test, so the open tab is drawn too; only then is a
            // press on it ignored.
            if (!UiPack.Boton(solapa, clavesSolapaTxt[i], tam, esta ? UiPack.Tono.Verde : UiPack.Tono.Celeste, tamExacto: true) || esta) continue;
            solapaSkins = SOLAPA_A_CAT[i];
            AudioKuvra.Ding();
        }
    }

    // ── what there is to wear ───────────────────────────────────────────────
    void DibujarOpciones(KuvraMain m, in LugaresSkins en)
    {
        Skins.Opcion[] opciones = Skins.Opciones(solapaSkins);
        using var _ = AjusteHud.Pieza("skins.grilla", en.grilla.Inset(-8f));
        for (int k = 0; k < opciones.Length; k++)
        {
            // Drawing belongs to the repaint alone, but the button below must run in every pass,
            // or it would miss the press.
            if (Gui.Repainting) DibujarOpcion(opciones[k], k, en.Carta(k));
            if (Gui.Button(en.Carta(k))) Probar(m, k);
        }
    }

    void DibujarOpcion(Skins.Opcion o, int k, Rect r)
    {
        // Rows that had to shrink much: on a desktop three rows of about 187 still count as normal
        // against 200 - 20, four rows of 136 are compact.
        bool propia = Skins.Poseida(solapaSkins, k), puesta = k == Skins.Equipado(solapaSkins), compacta = r.Height < Taller.CartaAlto - 20f;
        UiPack.TarjetaEnergia(r, 1f);
        Rect vidriera = r.Inset(12f) with { Height = r.Height * (propia ? 0.54f : 0.44f) };
        RectR(vidriera, UiPack.TealOscuro, 12f);
        RectR(vidriera.Inset(2f), UiPack.Teal, 10f);
        DibujarMuestraSkin(solapaSkins, k, vidriera.Inset(8f));
        var nombre = new Rect(vidriera.X, vidriera.Bottom + (compacta ? 2f : 8f), vidriera.Width, 34f);
        TextoPlano(nombre, o.nombre, stMedio, puesta ? UiPack.OroOscuro : UiPack.Teal, Taller.LetraNombre);
        if (!propia) DibujarPrecio(o, r, compacta);
        if (puesta) BordeR(r, COL_DORADO, 5f, 18f);
        else if (k == skinProbando[solapaSkins]) BordeR(r, COL_CELESTE, 4f, 18f);

        var insignia = new Rect(r.Right - 0.7f * Taller.Insignia, r.Y - 0.35f * Taller.Insignia, Taller.Insignia, Taller.Insignia);
        if (!propia) UiPack.Candado(insignia, 0.95f);
        else if (!puesta) UiPack.Tilde(insignia, 0.95f);
    }

    /// <summary>A coin and a number, centred as one at the foot of a card.</summary>
    void DibujarPrecio(Skins.Opcion o, Rect carta, bool compacta)
    {
        const float HUECO = 8f;
        int tam = compacta ? Taller.PrecioChico : Taller.LetraPrecio;
        float moneda = compacta ? Taller.MonedaChica : Taller.Moneda, ancho = moneda + HUECO + AnchoTexto(o.precioTxt, tam);
        float x = carta.Center.X - 0.5f * ancho, y = carta.Bottom - moneda - (compacta ? 13f : 16f);
        DibujarMoneda(x, y, moneda);
        Color tinta = Skins.Monedas() < o.precio ? UiPack.Coral : UiPack.Teal;
        // The label gets the width of coin and number together. TextoPlano shrinks what does not
        // fit, so this slack keeps the number at its size, and being left-aligned it stays by the
        // coin.
        TextoPlano(new(x + moneda + HUECO, y - 4f, ancho, moneda + 8f), o.precioTxt, stChico, tinta, tam);
    }

    /// <summary>On it goes; what belongs to the player also stays on.</summary>
    void Probar(KuvraMain m, int k)
    {
        // For an option that is not owned this is the whole change: nothing is equipped, and the
        // buy button, drawn later in the same pass, already offers it.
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

    void DibujarComprar(KuvraMain m, Rect boton)
    {
        Skins.Opcion[] opciones = Skins.Opciones(solapaSkins);
        int k = Calc.Clamp(skinProbando[solapaSkins], 0, opciones.Length - 1);
        if (Skins.Poseida(solapaSkins, k)) return;
        // Both numbers are needed as a key, since the same k stands for another option in another
        // category.
        if (comprarTxt.Viejo(solapaSkins, k)) comprarTxt.Txt = Idioma.F("hud.skins.comprar", opciones[k].precioTxt);
        UiPack.Tono tono = Skins.Monedas() < opciones[k].precio ? UiPack.Tono.Gris : UiPack.Tono.Verde;
        // Grey is only a colour. The button still takes the press, and Skins.Comprar decides; its
        // refusal is what makes the purse shake.
        if (!BotonMovible("skins.comprar", boton, comprarTxt.Txt, Taller.LetraComprar, tono)) return;
        if (Skins.Comprar(solapaSkins, k))
        {
            Skins.Equipar(solapaSkins, k);
            AudioKuvra.Ding();
            AplicarPreview(m);
        }
        else
        {
            skinRojoHasta = Clock.Now + TEMBLOR;
            AudioKuvra.Puaj(0.5f, 1.15f);
        }
    }
}
