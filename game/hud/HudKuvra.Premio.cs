/*
 * Draws the prize screen in two steps chosen by m.premioPaso: taking one of three cards or, with
 * full hands, naming the held card that goes. DibujarPremio turns m.cartasT into an opening
 * fraction, has MedirPremio place everything, draws the panel and passes on to ElegirCarta or
 * ElegirCualSeVa. Both draw through DibujarCartaPremio, which also reports the click, and hand the
 * choice to KuvraMain. The only thing kept here between frames is the split card names.
 */
namespace Kuvra;

// The prize for three stars: one of three power cards, and what to do with full hands.
public partial class HudKuvra
{
    /// <summary>
    /// Both are compared with m.cartasT, so the chest opens 0.2 seconds after the panel is fully
    /// in.
    /// </summary>
    const float ABRE_PREMIO = 0.35f, ABRE_COFRE = 0.55f;   // seconds
    const float SUBE_CARTA = 100f, ALZA_CARTA = 8f;        // canvas units: while the screen opens; under the pointer

    const string CLAVE_PREMIO_PIE_TACTIL = "hud.premio.sacar.tactil";

    /// <summary>
    /// Indexed by the place of the held card, so it needs an entry for each card a hand can hold.
    /// </summary>
    public static readonly string[] CLAVE_PREMIO_PIE = ["hud.premio.sacar.1", "hud.premio.sacar.2"];
    /// <summary>
    /// This and BORDES_CARTA are indexed along with m.cartas and must not be shorter.
    /// </summary>
    public static readonly string[] CARTA_NUM = ["[1]", "[2]", "[3]"];
    public static readonly Color[] BORDES_CARTA = [new(0.4f, 0.8f, 1f), new(1f, 0.7f, 0.3f), new(0.7f, 1f, 0.5f)];

    static readonly Color CANTO_CARTA = new(0.52f, 0.33f, 0.08f), TINTA_CARTA = new(0.07f, 0.16f, 0.25f);

    static class Premio
    {
        /// <summary>
        /// Upright with full hands, the texts under the cards end 250 + 460 + 116 = 826 below the
        /// panel's top and the button begins at 1080 - 84 - 110 = 886, which leaves 60 free. Redo
        /// this sum when a height changes.
        /// </summary>
        public static readonly Medida
            //                 upright  phone  desktop
            Ancho        = new(1020f,   1560f, 1300f),
            Alto         = new(1260f,   1000f, 950f),
            AltoConBoton = new(1080f,   1000f, 950f),    // upright, the button needs less than the hero who stands in its place
            Tapa         = new(100f,    100f,  88f),
            Cofre        = new(92f,     96f,   84f),
            Subtitulo    = new(126f,    112f,  100f),     // below the panel's top, as the cards
            Cartas       = new(250f,    216f,  200f),
            CartaAlto    = new(460f,    466f,  444f),
            EntreCartas  = new(34f,     90f,   70f),
            Rotulo       = new(44f,     42f,   38f),     // over a card; the capsule on its lower edge
            Texto        = new(116f,    118f,  106f),    // under a card
            Pueblo       = new(150f,    130f,  140f),    // the print along the panel's foot
            Heroe        = new(330f,    150f,  156f),
            BotonAncho   = new(600f,    700f,  560f),
            VolverAncho  = new(300f,    420f,  336f),
            BotonAlto    = new(110f,    116f,  88f),
            BajoBoton    = new(84f,     56f,   70f);

        public static readonly Talla
            LetraTitulo  = new(50,      56,    46),
            LetraFrase   = new(30,      34,    28),
            LetraRotulo  = new(26,      28,    24),
            LetraNombre  = new(36,      36,    36),
            LetraTexto   = new(32,      32,    28),
            LetraBoton   = new(32,      36,    26);
    }

    readonly record struct LugaresPremio(Rect panel, Rect cofre, Rect subtitulo, Rect primeraCarta, Rect volver, Rect quedarme)
    {
        /// <summary>
        /// Only the first card is stored; the others follow at steps of one card and one gap.
        /// </summary>
        public Rect Carta(int i) => primeraCarta.Moved(i * (primeraCarta.Width + Premio.EntreCartas), 0f);

        /// <summary>Some cards side by side, with the labels over and the texts under them.</summary>
        public Rect Cartas(int desde, int hasta) =>
            Rect.Between(new(Carta(desde).X - 8f, primeraCarta.Y - Premio.Rotulo), new(Carta(hasta).Right + 8f, primeraCarta.Bottom + Premio.Texto));
    }

    /// <summary>
    /// One entry per power, in the order of PODER_IDS; NombreDeCarta fills them when they are first
    /// asked for.
    /// </summary>
    readonly TextoHecho[] nombresCarta = new TextoHecho[KuvraMain.PODER_IDS.Length];

    /// <summary>
    /// Full hands choose the panel's height, the change step makes room for a second button, and
    /// abierto, from 0 to 1, lifts the cards into place.
    /// </summary>
    LugaresPremio MedirPremio(bool llenas, bool cambia, float abierto)
    {
        const float ENTRE_BOTONES = 30f;
        float alto = llenas ? Premio.AltoConBoton : Premio.Alto, anchoCarta = CartasPoder.PROPORCION * Premio.CartaAlto;
        Rect panel = Centrado(0.5f * (altoV - alto), Premio.Ancho, alto);
        // The cards start 100 units low and rise; the panel, its subtitle and the buttons stay
        // where they are.
        float yCartas = panel.Y + Premio.Cartas + SUBE_CARTA * (1f - UiPack.EaseOut(abierto));
        // Three cards and two gaps are centred as one box, which is then cut to its first card.
        // The change step uses the same three places: the new card, then the held ones.
        Rect cartas = Centrado(yCartas, 3f * anchoCarta + 2f * Premio.EntreCartas, Premio.CartaAlto);
        // On desktop the pair takes 336 + 30 + 560 = 926 and is centred as a whole. Outside the
        // change step this is 0 and quedarme stands alone in the middle; volver then lies over it
        // and must not be drawn.
        float antesDeQuedarme = cambia ? Premio.VolverAncho + ENTRE_BOTONES : 0f;
        Rect botones = Centrado(panel.Bottom - Premio.BajoBoton - Premio.BotonAlto, antesDeQuedarme + Premio.BotonAncho, Premio.BotonAlto);
        return new(panel,
            cofre: new(panel.Right - Premio.Cofre - 30f, panel.Y + 0.5f * (Premio.Tapa - Premio.Cofre), Premio.Cofre, Premio.Cofre),
            subtitulo: Centrado(panel.Y + Premio.Subtitulo, panel.Width - 80f, 50f),
            primeraCarta: cartas with { Width = anchoCarta },
            volver: botones with { Width = Premio.VolverAncho },
            quedarme: botones with { X = botones.X + antesDeQuedarme, Width = Premio.BotonAncho });
    }

    void DibujarPremio(KuvraMain m)
    {
        float v = Calc.Clamp01(m.cartasT / ABRE_PREMIO);
        bool llenas = Campania.Cartas().Count >= Campania.MAX_CARTAS, cambia = m.premioPaso == KuvraMain.PREMIO_CAMBIA;
        LugaresPremio en = MedirPremio(llenas, cambia, v);
        // Drawn before the fade below is opened, because its strength already carries v and would
        // otherwise be dimmed twice.
        Velo(0.95f * v);
        using var aparece = Lienzo.Tenue(v);

        using (AjusteHud.Pieza("premio.tarjeta", en.panel.Inset(-10f)))
        {
            string titulo = Idioma.T("hud.premio.titulo");
            TarjetaPopup(en.panel, Premio.Tapa, titulo, UiPack.ICO_ESTRELLA, Premio.LetraTitulo, "premio.icono", 1f, UiPack.Crema);
            AdornarPremio(en.panel);
            // The lid goes by the time itself, since v stops at 1 before the chest is due to open.
            UiPack.Cofre(en.cofre, m.cartasT > ABRE_COFRE, 1f);
        }
        // The change step comes first because hands are normally full there too; the pointer or
        // touch wording matters only with a free hand.
        string frase = cambia ? "hud.premio.cualseva" : llenas ? "hud.premio.elegi.lleno"
            : KuvraMain.EsTactil ? "hud.premio.elegi" : "hud.premio.elegi.pc";
        using (AjusteHud.Pieza("premio.subtitulo", en.subtitulo))
            TextoPlano(en.subtitulo, Idioma.T(frase), stMedio, UiPack.Teal, Premio.LetraFrase);

        if (cambia) ElegirCualSeVa(m, en);
        else ElegirCarta(m, en, llenas);
    }

    void ElegirCarta(KuvraMain m, in LugaresPremio en, bool llenas)
    {
        using (AjusteHud.Pieza("premio.cartas", en.Cartas(0, 2)))
            for (int i = 0; i < m.cartas.Length; i++)
            {
                // Only a label: the key press is not read here. Without a text the card gets no
                // capsule.
                string? tecla = KuvraMain.EsTactil ? null : CARTA_NUM[i];
                if (DibujarCartaPremio(en.Carta(i), m.cartas[i], BORDES_CARTA[i], tecla, clickeable: true)) m.ElegirPoder(i);
            }
        if (!llenas) return;   // with a free hand a card has to be taken
        if (BotonMovible("premio.quedarme", en.quedarme, Idioma.T("hud.premio.quedarme"), Premio.LetraBoton, UiPack.Tono.Coral)) m.RechazarPremio();
    }

    void ElegirCualSeVa(KuvraMain m, in LugaresPremio en)
    {
        using (AjusteHud.Pieza("premio.carta_nueva", en.Cartas(0, 0)))
        {
            // The clamp keeps the index within the three cards. Not being clickable, this card
            // glows all the time.
            DibujarCartaPremio(en.Carta(0), m.cartas[Calc.Clamp(m.premioNueva, 0, 2)], UiPack.Oro, null, clickeable: false);
            RotularCarta(en.Carta(0), "hud.premio.lanueva", COL_FIN_ORO);
        }

        List<string> tuyas = Campania.Cartas();
        // Noted in the loop and acted on after it, so that no card is replaced while the list is
        // still being walked.
        int seVa = -1;
        // With an empty hand the piece still covers one place instead of running backwards.
        using (AjusteHud.Pieza("premio.cartas_tuyas", en.Cartas(1, Math.Max(1, tuyas.Count))))
            for (int j = 0; j < tuyas.Count; j++)
            {
                string pie = Idioma.T(KuvraMain.EsTactil ? CLAVE_PREMIO_PIE_TACTIL : CLAVE_PREMIO_PIE[j]);
                if (DibujarCartaPremio(en.Carta(j + 1), IdxPoder(tuyas[j]), COL_CELESTE, pie, clickeable: true)) seVa = j;
                RotularCarta(en.Carta(j + 1), "hud.premio.latuya", UiPack.Teal);
            }
        if (seVa >= 0) m.ReemplazarCartaPremio(seVa);

        using (AjusteHud.Pieza("premio.botones", en.volver.Union(en.quedarme)))
        {
            if (UiPack.Boton(en.volver, Idioma.T("hud.boton.volver"), Premio.LetraBoton, UiPack.Tono.Celeste)) m.VolverAlPremio();
            if (UiPack.Boton(en.quedarme, Idioma.T("hud.premio.quedarme"), Premio.LetraBoton, UiPack.Tono.Coral)) m.RechazarPremio();
        }
    }

    void RotularCarta(Rect carta, string clave, Color tinta)
    {
        // The extra 8 units leave room for the lift: a card under the pointer rises just to the
        // label's lower edge and not into it.
        Rect encima = carta with { Y = carta.Y - Premio.Rotulo - ALZA_CARTA, Height = Premio.Rotulo };
        TextoPlano(encima, Idioma.T(clave), stMedio, tinta, Premio.LetraRotulo);
    }

    /// <summary>Index of a power; 0 when there is none of that name any more.</summary>
    static int IdxPoder(string id) => Math.Max(0, Array.IndexOf(KuvraMain.PODER_IDS, id));

    /// <summary>The card itself with its name on it, and under it what it does.</summary>
    /// <param name="colBorde">Glows round a card under the pointer, and round one that is already chosen.</param>
    /// <param name="pie">What stands in the capsule on its lower edge, if anything.</param>
    bool DibujarCartaPremio(Rect r, int idxPoder, Color colBorde, string? pie, bool clickeable)
    {
        // The picture's corners are rounded by 26 - 6 = 20, so the edge stays equally wide round
        // the bends.
        const float CANTO = 6f, RADIO = 26f;
        // A click can only come back from the passes that do not paint; the painting pass returns
        // false on every path below.
        if (!Gui.Repainting) return clickeable && Gui.Button(r);
        KuvraMain.Poder poder = KuvraMain.PODERES[idxPoder];
        float bajoCapsula = 0.5f * Premio.Rotulo;
        // Starts half a capsule lower because the capsule hangs over the card's edge. On desktop
        // that is 19 units down, with 87 left for the text. Measured before the lift, so the text
        // stays still.
        var debajo = new Rect(r.X - 8f, r.Bottom + bajoCapsula, r.Width + 16f, Premio.Texto - bajoCapsula);
        TextoPlano(debajo, poder.desc, stMedio, UiPack.Teal, Premio.LetraTexto);

        // Tested on the resting place. Were it tested after the lift, a pointer at the lower edge
        // would lose the card as soon as it rose.
        bool apuntada = clickeable && !KuvraMain.EsTactil && Gui.Hovered(r);
        Gui.Soft(r.Moved(0f, 10f), CANTO_CARTA.WithAlpha(0.45f), 9f, RADIO);
        // Comes after the shadow, which stays on the ground while the card leaves it.
        if (apuntada) r = r.Moved(0f, -ALZA_CARTA);
        if (apuntada || !clickeable) Gui.Soft(r.Inset(-9f), colBorde, 9f, RADIO + 9f);
        RectR(r, CANTO_CARTA, RADIO);
        // A power without a picture gets a plain teal face, and its name is still written over it.
        if (ImagenCarta(poder.id) is { } dibujo) Gui.Image(r.Inset(CANTO), dibujo, Color.White, ImageFit.Stretch, RADIO - CANTO);
        else RectR(r.Inset(CANTO), UiPack.Teal, RADIO - CANTO);

        var nombre = Rect.Around(new(r.Center.X, r.Y + CartasPoder.NOMBRE_Y * r.Height), 0.84f * r.Width, 0.24f * r.Height);
        Contorno(nombre, NombreDeCarta(idxPoder), stMedio, UiPack.Crema, TINTA_CARTA, Premio.LetraNombre);
        if (pie == null) return false;
        // Grows with the text, half a capsule's height on either side, but never wider than the
        // card.
        float anchoPie = MathF.Min(r.Width, AnchoTexto(pie, Premio.LetraRotulo) + Premio.Rotulo);
        var capsula = Rect.Around(new(r.Center.X, r.Bottom - CANTO), anchoPie, Premio.Rotulo);
        UiPack.CapsulaTeal(capsula, 1f);
        TextoPlano(Rect.Around(capsula.Center, capsula.Width - 20f, capsula.Height), pie, stMedio, UiPack.Crema, Premio.LetraRotulo);
        return false;
    }

    /// <summary>The power's name in two lines. A short one stays whole.</summary>
    string NombreDeCarta(int idxPoder)
    {
        const int CABEN = 10;   // letters in a line
        string titulo = KuvraMain.PODERES[idxPoder].titulo;
        // Taken by reference so that the new text is kept in the array and not in a copy.
        ref TextoHecho nombre = ref nombresCarta[idxPoder];
        // Split again only when the entry is out of date for this title, as after a change of
        // language. Ten letters stay on one line, eleven are split.
        if (nombre.Viejo(titulo)) nombre.Txt = Letras(titulo) <= CABEN ? titulo : EnDosRenglones(titulo);
        return nombre.Txt;
    }
}
