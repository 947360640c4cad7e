namespace Kuvra;

// What replaces or joins the goal panel: the devastation tour, a boss, and the call to the loot.
public partial class HudKuvra
{
    static readonly string?[] CLAVE_BOSS_FASE = [null, "hud.boss.fase.1", "hud.boss.fase.2", "hud.boss.fase.3", "hud.boss.fase.4"];

    TextoHecho oleadaTxt, peligroTxt;
    bool heroArmado;                     // the loot call of this dispute has its text
    string heroSubTxt = "";

    // ── the tour ────────────────────────────────────────────────────────────
    public void DibujarDevastacion(KuvraMain m)
    {
        float w = Segun(960f, 980f, 820f), h = Segun(116f, 108f, 84f), x = (anchoV - w) * 0.5f, y = esVertical ? safeTop + 150f : 24f;
        var marco = new Rect(x - 6f, y - 4f, w + 12f, h);
        Matrix4x4 antes = AjusteHud.Abrir("devastacion", marco);
        RectR(marco.Moved(0f, 4f), new(0.1f, 0.05f, 0.2f, 0.25f), 18f);
        UiPack.PlacaEnergia(marco, false, 1f);
        RectRTop(marco with { Height = Segun(44f, 46f, 36f) }, new(0.24f, 0.105f, 0.3f), 18f);
        if (oleadaTxt.Viejo(m.oleada, m.pueblosArrasados)) oleadaTxt.Txt = Idioma.F("hud.devastacion.oleada", m.oleada, m.pueblosArrasados);
        Sombra(new(x, y, w, Segun(46f, 50f, 36f)), oleadaTxt.Txt, stMedio, Color.White, Segun(36, 40, 27));

        int peligro = Calc.Round(m.MultPeligro * 100f), baterias = m.BateriasVivas;
        if (peligroTxt.Viejo(peligro, baterias))
        {
            string n = $"{peligro / 100}.{peligro % 100:00}";
            peligroTxt.Txt = baterias <= 0 ? Idioma.F("hud.devastacion.peligro", n) : Idioma.F("hud.devastacion.peligro.bat", n, baterias, Idioma.Plural("Bateria", baterias));
        }
        Contorno(new(x, y + Segun(54f, 52f, 40f), w, Segun(52f, 48f, 38f)), peligroTxt.Txt, stMedio, new(0.8f, 0.15f, 0.12f), UiPack.Crema, (int)((1f + 0.05f * Calc.Sin(4f * Ahora)) * Segun(42, 44, 32)));
        AjusteHud.Cerrar(antes);
    }

    // ── bosses ──────────────────────────────────────────────────────────────
    public void DibujarBossBar(KuvraMain m)
    {
        if (!m.boss.Alive()) return;
        PamperoNegro jefe = m.boss;
        AsaltoFinal? banda = AsaltoFinal.I.Alive() ? AsaltoFinal.I : null;
        float w = Segun(900f, 980f, 780f), nombre = Segun(44f, 40f, 30f), t = Segun(40f, 38f, 28f), x = (anchoV - w) * 0.5f, y = bossBarY;
        Matrix4x4 antes = AjusteHud.Abrir("boss", new(x - 70f, y - 8f, w + 140f, nombre + Segun(92f, 86f, 68f)));
        Suelto(new(x, y, w, nombre), banda?.NombreBanda ?? jefe.nombre, stMedio, new(1f, 0.32f, 0.18f), (int)((1f + 0.04f * Calc.Sin(3f * Ahora)) * Segun(34, 34, 26)));

        float vida = banda?.FracTotal() ?? jefe.VidaFrac, golpe = banda?.GolpeFlash() ?? jefe.golpeFlashT;
        float by = y + nombre + 2f, bx = golpe > 0f ? x + golpe / 0.45f * 5f * Calc.Sin(55f * golpe) : x, calavera = Segun(54f, 50f, 38f);
        UiPack.Calavera(new(x - calavera - 14f, by + (t - calavera) * 0.5f, calavera, calavera), 0.95f);
        BarraCandy(new(bx, by, w, t), vida, new(0.85f, 0.16f, 0.1f, 0.95f), 0f, 0.92f);

        // What the last hits took follows behind, and blinks.
        float rastro = banda?.fracSuave ?? jefe.vidaFracSuave;
        if (Gui.Repainting)
        {
            rastro = Calc.MoveTowards(rastro, vida, 0.25f * Clock.Dt);
            if (banda != null) banda.fracSuave = rastro;
            else jefe.vidaFracSuave = rastro;
        }
        if (rastro > vida + 0.003f)
            RectR(new(bx + 4f + (w - 8f) * vida, by + 5f, MathF.Max((w - 8f) * (rastro - vida), 2f), t - 10f), Color.White.WithAlpha(0.55f + 0.25f * Calc.Sin(14f * Ahora)), 4f);
        if (golpe > 0f) BordeR(new(bx - 3f, by - 3f, w + 6f, t + 6f), Color.White.WithAlpha(golpe / 0.45f), 3f, t);

        if (banda == null) Suelto(new(x, by + t + 2f, w, Segun(36f, 28f, 28f)), Idioma.T(CLAVE_BOSS_FASE[jefe.fase == PamperoNegro.F_CAIDA ? 4 : 3]), stMedio, new(1f, 0.85f, 0.55f), Fz(Segun(26, 26, 19)));
        else
        {
            float punto = Segun(22f, 20f, 15f), paso = 1.7f * punto;
            for (int i = 0, total = banda.Total, enPie = banda.EnPie(); i < total; i++)
                Gui.Image(Rect.Around(new(x + w * 0.5f + paso * (i - (total - 1) * 0.5f), by + t + 6f + punto * 0.5f), punto, punto), TexBlip(),
                    i < enPie ? new(1f, 0.32f, 0.18f, 0.95f) : new(0.25f, 0.22f, 0.3f, 0.6f));
        }
        AjusteHud.Cerrar(antes);
    }

    // ── the loot call ───────────────────────────────────────────────────────
    /// <summary>True while the call is up: the first seconds of a dispute.</summary>
    bool PrepararHero(KuvraMain m)
    {
        if (!m.disputaActiva) return false;
        if (!heroArmado)
        {
            heroArmado = true;
            heroSubTxt = Idioma.F("hud.botin.herosub", Calc.Ceil(MathF.Max(m.tiempoRestante, 0f)));
        }
        return m.disputaT < 3f;
    }

    public void DibujarHeroBotin(float t)
    {
        float k = 1f;   // lands, then beats twice
        if (t < 0.25f) k = 1.3f - 0.3f * Calc.Clamp01(1f - (1f - 4f * t) * (1f - 4f * t));
        else if (t < 1.75f) k = 1f + 0.07f * MathF.Max(0f, Calc.Sin((t - 0.25f) / 1.5f * 4f * Calc.PI));
        float a = t < 0.1f ? t / 0.1f : Calc.Clamp01((3f - t) * 2f), y = esVertical ? MathF.Max(0.4f * altoV - 170f, YColumnaCuota + AltoColumnaCuota(KuvraMain.I!) + 10f) : 390f;
        Matrix4x4 antes = AjusteHud.Abrir("hero", new(0.25f * anchoV, y, 0.5f * anchoV, 130f));
        Contorno(new(40f, y, anchoV - 80f, 130f), Idioma.T("hud.botin.hero"), stAnuncio, COL_DORADO.Con(a), COL_DORADO_OSC.Con(a), (int)(k * Segun(72, 92, 72)));
        if (heroSubTxt.Length > 0)
        {
            int z = Segun(28, 32, 24);
            float h = Segun(56f, 60f, 48f), w = MathF.Min(anchoV - 80f, 1.4f * h + z * Letras(heroSubTxt) * 0.64f);
            UiPack.PlacaTexto(new((anchoV - w) * 0.5f, y + 134f, w, h), heroSubTxt, z, false, -1, a, null, 0f);
        }
        AjusteHud.Cerrar(antes);
    }
}
