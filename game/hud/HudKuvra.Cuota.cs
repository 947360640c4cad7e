namespace Kuvra;

// How the storm grows: what the next level asks for, on the left, and the strength that keeps it alive.
public partial class HudKuvra
{
    const int CHIPS = 4;                 // a longer quota shows only its first four types

    TextoHecho etiquetaNivelTxt;
    readonly TextoHecho[] cuotaCuentaTxt = new TextoHecho[CHIPS];

    // ── the column ──────────────────────────────────────────────────────────
    public float YColumnaCuota => Segun(offY + BAJO_PANELES + 240f, 268f, 232f);
    public float AnchoChipCuota => Segun(246f, 228f, 256f);
    public float AltoChipCuota => Segun(98f, 90f, 78f);
    public float LadoChipCuota => Segun(86f, 78f, 66f);
    public float SepChipCuota => Segun(14f, 12f, 10f);

    /// <summary>The top of the quota: one line instead of chips.</summary>
    static bool EnCartelCuota(KuvraMain m) => m.ancestralActivo || m.nivel > 4;

    public int FilasCuota(KuvraMain m)
    {
        if (EnCartelCuota(m)) return 1;
        int filas = 0;
        for (int i = 0, n = m.CuotaItems; i < n && filas < CHIPS; i++)
            if (m.CuotaPide(i) > 0) filas++;
        return filas;
    }

    public float AltoColumnaCuota(KuvraMain m)
    {
        int filas = FilasCuota(m);
        return filas <= 0 ? 0f : EscalaCuota(filas) * (AltoChipCuota * filas + SepChipCuota * (filas - 1) + Segun(80f + 10f + 34f, 76f + 10f + 28f, 66f + 10f + 28f));
    }

    /// <summary>On a phone a tall column would reach into the joystick.</summary>
    float EscalaCuota(int filas) => apaisadoMovil && filas > 2 ? 0.88f : 1f;

    public void DibujarBarra(KuvraMain m)
    {
        float w = AnchoChipCuota, alto = AltoColumnaCuota(m), x = safeIzq + Segun(56f, 52f, 52f), y = YColumnaCuota;
        var marco = new Rect(x - 14f, y - 2f, w + 28f, MathF.Max(alto - 20f, 120f));
        Matrix4x4 antes = AjusteHud.Abrir("cuota", marco);
        RectCuotaV = AjusteHud.Ajustado("cuota", marco, marco with { Height = MathF.Max(alto + 8f, 120f) });
        float k = EscalaCuota(FilasCuota(m));
        if (k < 1f) Gui.Matrix = Gui.ScaleAbout(new(marco.X, marco.Y), k, k) * Gui.Matrix;
        if (EnCartelCuota(m)) CartelCuota(m, new(x, y, w, AltoChipCuota));
        else if (alto > 0f) TarjetaCuota(m, x, y);
        AjusteHud.Cerrar(antes);
    }

    void CartelCuota(KuvraMain m, Rect r)
    {
        string clave = m.ancestralActivo ? "hud.cuota.ancestral"
            : m.boss.Alive() ? AsaltoFinal.I is { Transformado: false, Total: > 1 } ? "hud.cuota.vencelos" : "hud.cuota.vencelo"
            : Campania.Actual.objetivo != TipoObjetivo.Obelisco ? "hud.cuota.nivelmaximo"
            : ObeliscoVedado() ? "hud.cuota.vencelo" : "hud.cuota.alobelisco";
        if (EstiloHud.FondoVisible("cuota"))
        {
            UiPack.PlacaCrema(r, 1f, 16f);
            RectR(r.Inset(5f), EstiloHud.Fondo("cuota", Color.Clear), 11f);
        }
        if (m.ancestralActivo) BordeR(r, Arcoiris(0.75f), 5f, 16f);
        Sombra(r, Idioma.T(clave), stMedio, COL_TINTA, esVertical || apaisadoMovil ? Fz(26) : 18);
    }

    void TarjetaCuota(KuvraMain m, float x, float y)
    {
        float w = AnchoChipCuota, h = AltoChipCuota, icono = LadoChipCuota, sep = SepChipCuota;
        float aire = Segun(16f, 12f, 12f), hCab = Segun(70f, 66f, 56f);
        var tarjeta = new Rect(x - aire, y, w + 2f * aire, hCab + FilasCuota(m) * (h + sep) - sep + 2f * aire - 2f);
        if (EstiloHud.FondoVisible("cuota")) UiPack.TarjetaConCabecera(tarjeta, hCab, out _, out _, 1f);
        if (etiquetaNivelTxt.Viejo(m.nivel)) etiquetaNivelTxt.Txt = Idioma.F("hud.cuota.titulo", m.nivel + 1);
        string titulo = etiquetaNivelTxt.Txt;
        var renglon = new Rect(tarjeta.X + 0.24f * hCab, y, tarjeta.Width - 0.48f * hCab, hCab);
        TextoPlano(renglon, titulo, stMedio, EstiloHud.Texto("cuota", UiPack.Crema), UiPack.TamQueEntra(titulo, stMedio, Calc.Round(0.66f * hCab), renglon.Width));

        for (int j = 0, k = 0, n = m.CuotaItems; j < n && k < CHIPS; j++)
        {
            int pide = m.CuotaPide(j), hecho = m.CuotaHecho(j);
            if (pide <= 0) continue;
            var chip = new Rect(x, y + aire + hCab + k * (h + sep), w, h);
            UiPack.TarjetaEnergia(chip, 1f);
            bool lleno = hecho >= pide;
            if (lleno) BordeR(chip, COL_VERDE, 2f, 18f);
            if (IconoItem(m.CuotaTipo(j)!) is { } foto)
                Gui.Image(new(x + 6f, chip.Center.Y - icono * 0.5f, icono, icono), foto, Color.White.WithAlpha(lleno ? 0.55f : 1f), ImageFit.Fit, 10f);
            var cuenta = new Rect(x + icono + 12f, chip.Y + 7f, w - icono - 20f, h - 14f);
            if (lleno) UiPack.Tilde(Rect.Around(cuenta.Center, h - 22f, h - 22f), 1f);
            else
            {
                ref TextoHecho txt = ref cuotaCuentaTxt[k];
                if (txt.Viejo(hecho, pide)) txt.Txt = $"{hecho}/{pide}";
                TextoPlano(cuenta, txt.Txt, stMedio, UiPack.Ciruela, UiPack.TamQueEntra(txt.Txt, stMedio, Calc.Round(0.52f * h), cuenta.Width));
            }
            k++;
        }
    }

    // ── strength ────────────────────────────────────────────────────────────
    /// <summary>The frame that the layout editor moves, and the bar with its lightning.</summary>
    (Rect marco, Rect barra) MedirFuerza()
    {
        bool gira = Campania.modoDevastacion;
        float largo = esVertical ? gira ? 812f : 700f : (apaisadoMovil ? 700f : 560f) * (gira ? 1.16f : 1f);
        float alto = (esVertical ? 44f : apaisadoMovil ? 46f : KuvraMain.EsTactil ? 34f : 26f) + (gira ? 8f : 0f);
        float x = (anchoV - largo) * 0.5f, rayo = 2.1f * (alto + 8f);
        return (new(x - 34f, offY + 82f, largo + 68f, alto + 26f), new(x - 0.62f * rayo, offY + BAJO_PANELES + alto * 0.5f - rayo * 0.5f, largo + 0.62f * rayo + 4f, rayo));
    }

    public void DibujarFuerza(KuvraMain m)
    {
        var (marco, barra) = MedirFuerza();
        var r = new Rect(marco.X + 34f, marco.Y + 12f, marco.Width - 68f, marco.Height - 26f);
        Matrix4x4 antes = AjusteHud.Abrir("fuerza", marco);
        float f = m.fuerza / 100f;
        bool sinFuerza = f <= 0.3f;
        Color col = sinFuerza ? COL_ROJO.WithAlpha(0.7f + 0.3f * Calc.Sin(10f * Ahora)) : f <= 0.5f ? COL_DORADO : m.drenajeMult < 1f ? COL_VERDE : COL_CELESTE;
        UiPack.BarraTeal(r.Inset(-4f), f, col, 1f);
        UiPack.Rayo(new(barra.X, barra.Y, barra.Height, barra.Height), 1f);

        var renglon = new Rect(r.X + 22f, r.Y - 1f, r.Width, r.Height + 2f);
        if (sinFuerza) Sombra(renglon, Idioma.T("hud.fuerza.sin"), stChico, Color.White.WithAlpha(0.95f), Fz(Segun(28, 30, 22)));
        else if (Campania.modoDevastacion) Sombra(renglon, Idioma.T("hud.fuerza"), stChico, Color.White.WithAlpha(0.8f), Fz(Segun(26, 28, 20)));
        AjusteHud.Cerrar(antes);
    }

    // ── one line of what ails the storm ─────────────────────────────────────
    public void DibujarTag(string? txt, Color col, float y)
    {
        int tam = Segun(26, 28, 18);
        float h = Segun(46f, 48f, 34f), w = MathF.Max(3f * h, 1.2f * h + 0.75f * tam * Letras(txt ?? "        "));
        if (apaisadoMovil) w = MathF.Min(w, 296f);   // up to the mission in the middle
        UiPack.PlacaTexto(new(safeIzq + 40f, y, w, h), txt ?? "", tam, false, -1, 1f, col, 0f);
    }
}
