/*
 * Draws the two plates that can stand at the top of the play screen: the tour's, with wave and
 * danger, and the boss's, with name and health. Each works in two steps: a Ubicar method fixes the
 * plate on tablero, keeps the Lugar in en and returns its lower edge, then the drawing method
 * opens that Lugar and draws inside its caja. Placing must therefore come before drawing. The boss
 * plate serves a single boss or a living AsaltoFinal band, and takes its width from the tour's
 * measures.
 */
namespace Kuvra;

// What takes the place of the goal panel: the devastation tour, and a boss.
public partial class HudKuvra
{
    /// <summary>
    /// Indexed by the boss's phase. Slot 0 is null, so a phase used here must lie between 1 and 4.
    /// </summary>
    static readonly string?[] CLAVE_BOSS_FASE = [null, "hud.boss.fase.1", "hud.boss.fase.2", "hud.boss.fase.3", "hud.boss.fase.4"];
    static readonly Color CIRUELA_HONDA = new(0.24f, 0.105f, 0.3f);

    static class Gira
    {
        public static readonly Medida
            //                 upright  phone  desktop
            Y            = new(150f,    24f,   24f),
            Ancho        = new(960f,    980f,  820f),
            Alto         = new(116f,    108f,  84f),
            Franja       = new(44f,     46f,   36f);

        public static readonly Talla
            LetraOleada  = new(36,      40,    27),
            LetraPeligro = new(42,      44,    32);
    }

    static class Jefe
    {
        public static readonly Medida
            //                upright  phone  desktop
            Nombre      = new(50f,     46f,   40f),
            Barra       = new(46f,     42f,   36f),
            Punto       = new(22f,     20f,   16f);      // one for each of a band

        public static readonly Talla
            LetraNombre = new(38,      36,    32),
            LetraFase   = new(26,      26,    20);
    }

    /// <summary>
    /// Both keep a finished text, which is formatted again only when Viejo reports that its numbers
    /// have changed.
    /// </summary>
    TextoHecho oleadaTxt, peligroTxt;

    /// <summary>A dark plate with a band of colour along its top.</summary>
    static void PlacaConFranja(Rect marco, float franja, Color col)
    {
        // The shadow goes first, 4 units lower, and the band last, or the plate would cover it.
        // Plate-wide corners of 18 are shared by shadow and band.
        RectR(marco.Moved(0f, 4f), new(0.1f, 0.05f, 0.2f, 0.25f), 18f);
        UiPack.PlacaEnergia(marco, clara: false, 1f);
        RectRTop(marco with { Height = franja }, col, 18f);
    }

    // ── the tour ────────────────────────────────────────────────────────────
    /// <returns>Its lower edge.</returns>
    float UbicarDevastacion()
    {
        en.objetivo = tablero.Fijar(new Lugar("devastacion", ConMarco(Centrado(Techo + Gira.Y, Gira.Ancho, Gira.Alto))));
        return en.objetivo.visto.Bottom;
    }

    public void DibujarDevastacion(KuvraMain m)
    {
        using var _ = en.objetivo.Abrir();
        Rect r = en.objetivo.caja;
        PlacaConFranja(r, Gira.Franja, CIRUELA_HONDA);
        if (oleadaTxt.Viejo(m.oleada, m.pueblosArrasados)) oleadaTxt.Txt = Idioma.F("hud.devastacion.oleada", m.oleada, m.pueblosArrasados);
        Sombra(r with { Height = Gira.Franja + 2f }, oleadaTxt.Txt, stMedio, Color.White, Gira.LetraOleada);

        // Danger is held in whole hundredths, so the text changes only when a visible digit does.
        // A multiplier of 1.05 gives 105, then "1.05"; without the :00 it would read "1.5".
        int peligro = Calc.Round(m.MultPeligro * 100f), baterias = m.BateriasVivas;
        if (peligroTxt.Viejo(peligro, baterias))
        {
            string n = $"{peligro / 100}.{peligro % 100:00}";
            peligroTxt.Txt = baterias <= 0 ? Idioma.F("hud.devastacion.peligro", n)
                : Idioma.F("hud.devastacion.peligro.bat", n, baterias, Idioma.Plural("Bateria", baterias));
        }
        // What the band leaves of the plate, less 4 units at the foot: on desktop 84 - 36 - 4 =
        // 44.
        Rect renglon = r with { Y = r.Y + Gira.Franja, Height = r.Height - Gira.Franja - 4f };
        using (Latido(renglon, 1f + 0.05f * Calc.Sin(4f * Ahora)))
            Contorno(renglon, peligroTxt.Txt, stMedio, new(0.8f, 0.15f, 0.12f), UiPack.Crema, Gira.LetraPeligro);
    }

    // ── bosses ──────────────────────────────────────────────────────────────
    /// <summary>The goal panel would only say "beat it", and every plate more reaches further down towards the storm's face.</summary>
    static bool JefeEsElObjetivo(KuvraMain m) => m.boss.Alive() && !m.disputaActiva && Campania.Actual.objetivo == TipoObjetivo.Obelisco;

    /// <returns>Its lower edge.</returns>
    float UbicarJefe(float pie)
    {
        // Below whatever ends at pie, but no higher than the goal panel's own place, which it
        // takes when pie is small.
        float y = MathF.Max(pie + Tablero.AIRE, Techo + PanelMeta.Y);
        en.jefe = tablero.Fijar(new Lugar("boss", Centrado(y, Gira.Ancho + 12f, Jefe.Nombre + Jefe.Barra + 8f)));
        return en.jefe.visto.Bottom;
    }

    /// <summary>One plate: the name, and below it the health with what to do about it.</summary>
    public void DibujarBossBar(KuvraMain m)
    {
        // Has to stay ahead of m.boss!, which is read without a null check once the plate has a
        // place.
        if (!en.jefe.Hay) return;
        using var _ = en.jefe.Abrir();
        PamperoNegro jefe = m.boss!;
        // Null unless the band is alive, so each ?? below falls back to the single boss.
        AsaltoFinal? banda = AsaltoFinal.I.Alive() ? AsaltoFinal.I : null;
        // Leaves the left 0.9 of the height to the skull, which spans 0.08 to 0.88 of it: with a
        // height of 84, about 7 to 74, and the text starts near 76.
        Rect r = en.jefe.caja, dentro = r with { X = r.X + 0.9f * r.Height, Width = r.Width - 0.9f * r.Height - 12f };
        RectR(r.Moved(0f, 4f), new(0.1f, 0.05f, 0.2f, 0.25f), 20f);
        Gui.Fill(r, Color.Lerp(CIRUELA_HONDA, COL_CORAL, 0.2f), CIRUELA_HONDA, 20f);
        BordeR(r, COL_CORAL, 2.5f, 20f);
        UiPack.Calavera(Disco(new(r.X + 0.48f * r.Height, r.Center.Y), 0.8f * r.Height), 1f);

        Rect nombre = dentro with { Y = r.Y + 1f, Height = Jefe.Nombre };
        using (Latido(nombre, 1f + 0.02f * Calc.Sin(3f * Ahora)))
            Sombra(nombre, banda?.NombreBanda ?? jefe.nombre, stMedio, UiPack.Crema, Jefe.LetraNombre);

        float golpe = banda?.GolpeFlash() ?? jefe.golpeFlashT;
        Rect barra = dentro with { Y = r.Y + Jefe.Nombre, Height = Jefe.Barra };
        // The shake fades with the hit's timer: up to 5 units at 0.45, none at 0. Barra itself is
        // moved, so health, dots and phase text shake together.
        if (golpe > 0f) barra = barra.Moved(golpe / 0.45f * 5f * Calc.Sin(55f * golpe), 0f);
        VidaDelJefe(barra, banda?.FracTotal() ?? jefe.VidaFrac, banda?.fracSuave ?? jefe.vidaFracSuave, golpe);
        if (banda != null) PuntosDeLaBanda(barra.Center, banda.Total, banda.EnPie());
        else
        {
            // Any phase other than F_CAIDA is announced as F_DUELO.
            int fase = jefe.fase == PamperoNegro.F_CAIDA ? PamperoNegro.F_CAIDA : PamperoNegro.F_DUELO;
            Suelto(barra, Idioma.T(CLAVE_BOSS_FASE[fase]!), stMedio, Color.White, Jefe.LetraFase);
        }
    }

    /// <param name="rastro">What the last hits took follows behind, and blinks.</param>
    static void VidaDelJefe(Rect r, float vida, float rastro, float golpe)
    {
        BarraCandy(r, vida, new(0.92f, 0.2f, 0.14f), 0f, 1f);
        Rect canal = r.Inset(5f);
        // The small threshold keeps a sliver from blinking once the trail has all but caught up.
        // With health 0.6, trail 0.7 and a channel of 400, the strip starts at 240 and is 40 wide;
        // it is never thinner than 2.
        if (rastro > vida + 0.003f)
        {
            Rect perdido = canal with { X = canal.X + canal.Width * vida, Width = MathF.Max(canal.Width * (rastro - vida), 2f) };
            RectR(perdido, Color.White.WithAlpha(0.55f + 0.25f * Calc.Sin(14f * Ahora)), 4f);
        }
        if (golpe > 0f) BordeR(r.Inset(-3f), Color.White.WithAlpha(golpe / 0.45f), 3f, r.Height);
    }

    /// <summary>
    /// Centres the row on its middle: four dots stand at -1.5, -0.5, 0.5 and 1.5 steps, a step
    /// being 1.7 dots. The first enPie are cream, so they tell how many still stand, not which.
    /// </summary>
    static void PuntosDeLaBanda(Vector2 centro, int total, int enPie)
    {
        for (int i = 0; i < total; i++)
            Punto(centro + new Vector2(1.7f * Jefe.Punto * (i - (total - 1) * 0.5f), 0f), Jefe.Punto, i < enPie ? UiPack.Crema : CIRUELA_HONDA);
    }
}
