namespace Kuvra;

// The prize for three stars: one of three power cards, and what to do with full hands.
public partial class HudKuvra
{
    const float ABRE_PREMIO = 0.35f;         // seconds

    const string CLAVE_PREMIO_PIE_TACTIL = "hud.premio.sacar.tactil";

    public static readonly string[] CLAVE_PREMIO_PIE = ["hud.premio.sacar.1", "hud.premio.sacar.2"];
    public static readonly string[] CARTA_NUM = ["[1]", "[2]", "[3]"];
    public static readonly Color[] BORDES_CARTA = [new(0.4f, 0.8f, 1f), new(1f, 0.7f, 0.3f), new(0.7f, 1f, 0.5f)];

    static readonly Color TINTA_CARTA = new(0.15f, 0.2f, 0.35f);

    void DibujarPremio(KuvraMain m)
    {
        float v = Calc.Clamp01(m.cartasT / ABRE_PREMIO);
        Velo(0.95f * v);
        float w = Segun(1020f, 1560f, 1300f), h = Segun(1120f, 900f, 840f);
        var panel = new Rect((anchoV - w) * 0.5f, esVertical ? MathF.Max(safeTop + 70f, (altoV - 1120f) * 0.5f - 40f) : Segun(0f, 70f, 110f), w, h);
        float hCab = Segun(100f, 100f, 88f), cofre = Segun(92f, 96f, 84f);
        Matrix4x4 antes = AjusteHud.Abrir("premio.tarjeta", new(panel.X - 10f, panel.Y - 34f, w + 20f, h + 44f));
        TarjetaPopup(panel, hCab, Idioma.T("hud.premio.titulo"), UiPack.ICO_ESTRELLA, Segun(50, 56, 46), "premio.icono", v, UiPack.Crema);
        AdornarPremio(panel, v);
        UiPack.Cofre(new(panel.Right - cofre - 30f, panel.Y + (hCab - cofre) * 0.5f, cofre, cofre), m.cartasT > 0.55f, v);
        AjusteHud.Cerrar(antes);

        float wCarta = Segun(300f, 330f, 300f), hCarta = Segun(420f, 462f, 420f), sep = Segun(30f, 44f, 38f);
        var primera = new Rect((anchoV - 3f * wCarta - 2f * sep) * 0.5f, panel.Y + Segun(250f, 232f, 200f) + 100f * (1f - UiPack.EaseOut(v)), wCarta, hCarta);
        if (m.premioPaso == 0) ElegirCarta(m, panel, primera, sep, v);
        else ElegirCualSeVa(m, panel, primera, sep, v);
    }

    void SubtituloPremio(Rect panel, string clave, float v)
    {
        var r = new Rect(panel.X, panel.Y + Segun(132f, 136f, 116f), panel.Width, 50f);
        Matrix4x4 antes = AjusteHud.Abrir("premio.subtitulo", r);
        TextoPlano(r, Idioma.T(clave), stMedio, UiPack.Teal.WithAlpha(v), Segun(30, 34, 26));
        AjusteHud.Cerrar(antes);
    }

    /// <summary>The row of buttons at the foot of the panel.</summary>
    Rect PiePremio(Rect panel, float w)
    {
        float h = Segun(110f, 116f, 88f);
        return new((anchoV - w) * 0.5f, panel.Bottom - h - Segun(64f, 60f, 56f), w, h);
    }

    float AnchoQuedarme => Segun(640f, 700f, 560f);

    void ElegirCarta(KuvraMain m, Rect panel, Rect r, float sep, float v)
    {
        bool llenas = Campania.Cartas().Count >= 2;
        SubtituloPremio(panel, llenas ? "hud.premio.elegi.lleno" : KuvraMain.EsTactil ? "hud.premio.elegi" : "hud.premio.elegi.pc", v);
        Matrix4x4 antes = AjusteHud.Abrir("premio.cartas", new(r.X - 10f, r.Y - 10f, 3f * r.Width + 2f * sep + 20f, r.Height + 20f));
        for (int i = 0; i < m.cartas.Length; i++)
            if (DibujarCartaPremio(r.Moved((r.Width + sep) * i, 0f), m.cartas[i], BORDES_CARTA[i], v, KuvraMain.EsTactil ? null : CARTA_NUM[i], clickeable: true)) m.ElegirPoder(i);
        AjusteHud.Cerrar(antes);
        if (!llenas) return;   // with a free hand a card has to be taken
        Rect boton = PiePremio(panel, AnchoQuedarme);
        antes = AjusteHud.Abrir("premio.quedarme", boton.Inset(-8f));
        if (BotonPremio(boton, "hud.premio.quedarme", UiPack.Tono.Coral, v)) m.RechazarPremio();
        AjusteHud.Cerrar(antes);
    }

    void ElegirCualSeVa(KuvraMain m, Rect panel, Rect r, float sep, float v)
    {
        SubtituloPremio(panel, "hud.premio.cualseva", v);
        int tam = Segun(26, 30, 22);
        r = r.Moved(0f, Segun(0f, 8f, 26f));   // the labels above the cards stay clear of the question
        Matrix4x4 antes = AjusteHud.Abrir("premio.carta_nueva", new(r.X - 8f, r.Y - 56f, r.Width + 16f, r.Height + 64f));
        TextoPlano(new(r.X, r.Y - 48f, r.Width, 44f), Idioma.T("hud.premio.lanueva"), stMedio, COL_FIN_ORO.WithAlpha(v), tam);
        DibujarCartaPremio(r, m.cartas[Calc.Clamp(m.premioNueva, 0, 2)], COL_DORADO, v, null, clickeable: false);
        AjusteHud.Cerrar(antes);

        List<string> tuyas = Campania.Cartas();
        float paso = r.Width + sep;
        antes = AjusteHud.Abrir("premio.cartas_tuyas", new(r.X + paso - 8f, r.Y - 56f, paso * Math.Max(1, tuyas.Count) - sep + 16f, r.Height + 64f));
        for (int j = 0; j < tuyas.Count; j++)
        {
            Rect carta = r.Moved(paso * (j + 1), 0f);
            TextoPlano(new(carta.X, r.Y - 48f, r.Width, 44f), Idioma.T("hud.premio.latuya"), stMedio, UiPack.AzulLogo.WithAlpha(v), tam);
            string pie = Idioma.T(KuvraMain.EsTactil ? CLAVE_PREMIO_PIE_TACTIL : CLAVE_PREMIO_PIE[j]);
            if (!DibujarCartaPremio(carta, IdxPoder(tuyas[j]), COL_CELESTE, v, pie, clickeable: true)) continue;
            m.ReemplazarCartaPremio(j);
            break;
        }
        AjusteHud.Cerrar(antes);

        const float SEP = 30f;
        float ancho = MathF.Min(1.6f * AnchoQuedarme, panel.Width - 2f * MARGEN_TARJETA - SEP), wVolver = 0.375f * ancho;
        Rect fila = PiePremio(panel, ancho + SEP);
        antes = AjusteHud.Abrir("premio.botones", fila.Inset(-8f));
        if (BotonPremio(fila with { Width = wVolver }, "hud.boton.volver", UiPack.Tono.Celeste, v)) m.VolverAlPremio();
        if (BotonPremio(new(fila.X + wVolver + SEP, fila.Y, ancho - wVolver, fila.Height), "hud.premio.quedarme", UiPack.Tono.Coral, v)) m.RechazarPremio();
        AjusteHud.Cerrar(antes);
    }

    bool BotonPremio(Rect r, string clave, UiPack.Tono tono, float v) => BotonTenue(r, Idioma.T(clave), Segun(32, 36, 26), tono, v);

    /// <summary>Index of a power; 0 when there is none of that name any more.</summary>
    static int IdxPoder(string id) => Math.Max(0, Array.IndexOf(KuvraMain.PODER_IDS, id));

    /// <param name="pie">What stands in the capsule at its foot, if anything.</param>
    bool DibujarCartaPremio(Rect r, int idxPoder, Color colBorde, float alfa, string? pie, bool clickeable)
    {
        if (!Gui.Repainting) return clickeable && Gui.Button(r);
        KuvraMain.Poder poder = KuvraMain.PODERES[idxPoder];
        bool grande = r.Width > 290f;
        RectR(r.Moved(0f, 6f), new(0.1f, 0.05f, 0.2f, 0.3f * alfa), 18f);
        UiPack.TarjetaEnergia(r, alfa);
        if (ImagenCarta(poder.id) is { } dibujo) Gui.Image(r, dibujo, Color.White.WithAlpha(alfa), ImageFit.Fit, 18f);
        else
        {
            RectR(r.Inset(6f), new(0.97f, 0.9f, 0.78f, 0.95f * alfa), 14f);
            TextoPlano(new(r.X + 8f, r.Y + 0.24f * r.Height, r.Width - 16f, 80f), poder.titulo, stMedio, TINTA_CARTA.WithAlpha(alfa), grande ? 26 : 20);
        }
        BordeR(r, colBorde.WithAlpha(alfa), 4f, 18f);

        float hDesc = 0.2f * r.Height;   // clear of the symbol
        var desc = new Rect(r.X + 10f, r.Bottom - hDesc - (pie != null ? 40f : 14f), r.Width - 20f, hDesc);
        RectR(desc, new(0.99f, 0.96f, 0.9f, 0.93f * alfa), 10f);
        TextoPlano(desc, poder.desc, stMedio, TINTA_CARTA.WithAlpha(0.95f * alfa), grande ? 26 : 19);
        if (pie != null)
        {
            var capsula = new Rect(r.X + 0.14f * r.Width, r.Bottom - 40f, 0.72f * r.Width, 34f);
            UiPack.CapsulaTeal(capsula, alfa);
            TextoPlano(capsula.Moved(0f, -1f), pie, stMedio, UiPack.Crema.WithAlpha(0.95f * alfa), grande ? 26 : 20);
        }
        return false;
    }
}
