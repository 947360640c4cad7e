namespace Kuvra;

// How the storm grows: what the next level asks for, on the left, and the strength that keeps it alive.
public partial class HudKuvra
{
    const int CHIPS = 4;                 // a longer quota shows only its first four types

    static class Columna
    {
        public static readonly Medida
            //                upright  phone  desktop
            X           = new(56f,     52f,   52f),
            Y           = new(240f,    268f,  232f),     // upright: below the strength bar
            ChipAncho   = new(246f,    228f,  256f),
            ChipAlto    = new(98f,     90f,   78f),
            Icono       = new(86f,     78f,   66f),
            EntreChips  = new(14f,     12f,   10f),
            Aire        = new(16f,     12f,   12f),
            Tapa        = new(70f,     66f,   56f);

        public static readonly Talla
            LetraCartel = new(26,      26,    18);
    }

    static class Vigor
    {
        public static readonly Medida
            //                upright  phone  desktop
            YMinima     = new(270f,    138f,  118f),
            BajoLaPila  = new(8f,      12f,   12f),
            Largo       = new(700f,    700f,  560f),
            Alto        = new(44f,     46f,   26f);

        public static readonly Talla
            LetraSin    = new(28,      30,    22),
            LetraGira   = new(26,      28,    20);
    }

    TextoHecho etiquetaNivelTxt;
    readonly TextoHecho[] cuotaCuentaTxt = new TextoHecho[CHIPS];

    // ── the column ──────────────────────────────────────────────────────────
    /// <summary>Upright, the left column hangs below the stack; in landscape it stands beside it.</summary>
    float BajoLaPila => esVertical ? en.yFuerza : 0f;

    public float YColumnaCuota => BajoLaPila + Columna.Y;
    public float AnchoChipCuota => Columna.ChipAncho;
    public float AltoChipCuota => Columna.ChipAlto;
    public float LadoChipCuota => Columna.Icono;
    public float SepChipCuota => Columna.EntreChips;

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

    public float AltoColumnaCuota(KuvraMain m) => EnCartelCuota(m) ? AltoChipCuota
        : FilasCuota(m) is > 0 and var filas ? Columna.Tapa + filas * (AltoChipCuota + SepChipCuota) - SepChipCuota + 2f * Columna.Aire - 2f : 0f;

    /// <summary>A tall column shrinks before it reaches the joystick.</summary>
    void UbicarCuota(KuvraMain m)
    {
        float alto = AltoColumnaCuota(m), aire = EnCartelCuota(m) ? 0f : Columna.Aire;
        if (alto <= 0f) return;
        var tarjeta = new Rect(safeIzq + Columna.X - aire, YColumnaCuota, AnchoChipCuota + 2f * aire, alto);
        float k = tarjeta.Overlaps(en.mando.visto) ? (en.mando.visto.Y - Tablero.AIRE - tarjeta.Y) / alto : 1f;
        Rect visto = tarjeta with { Width = k * tarjeta.Width, Height = k * alto };
        en.cuota = tablero.Fijar(new Lugar("cuota", tarjeta, visto, visto));
    }

    public void DibujarBarra(KuvraMain m)
    {
        if (!en.cuota.Hay) return;
        using var _ = en.cuota.Abrir();
        Rect r = en.cuota.caja;
        float k = en.cuota.visto.Height / r.Height;
        using var encogida = Lienzo.Con(Gui.ScaleAbout(new(r.X, r.Y), k, k));
        if (EnCartelCuota(m)) CartelCuota(m, r);
        else TarjetaCuota(m, r);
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
        Sombra(r, Idioma.T(clave), stMedio, COL_TINTA, Columna.LetraCartel);
    }

    void TarjetaCuota(KuvraMain m, Rect tarjeta)
    {
        if (etiquetaNivelTxt.Viejo(m.nivel)) etiquetaNivelTxt.Txt = Idioma.F("hud.cuota.titulo", m.nivel + 1);
        TarjetaDeJuego("cuota", tarjeta, Columna.Tapa, etiquetaNivelTxt.Txt);

        var chip = new Rect(tarjeta.X + Columna.Aire, tarjeta.Y + Columna.Tapa + Columna.Aire, AnchoChipCuota, AltoChipCuota);
        for (int j = 0, k = 0, n = m.CuotaItems; j < n && k < CHIPS; j++)
        {
            if (m.CuotaPide(j) <= 0) continue;
            ChipCuota(chip, m.CuotaTipo(j)!, m.CuotaHecho(j), m.CuotaPide(j), ref cuotaCuentaTxt[k++]);
            chip = chip.Moved(0f, AltoChipCuota + SepChipCuota);
        }
    }

    void ChipCuota(Rect chip, string tipo, int hecho, int pide, ref TextoHecho cuentaTxt)
    {
        float icono = LadoChipCuota, h = chip.Height;
        bool lleno = hecho >= pide;
        UiPack.TarjetaEnergia(chip, 1f);
        if (lleno) BordeR(chip, COL_VERDE, 2f, 18f);
        Gui.Image(new(chip.X + 6f, chip.Center.Y - icono * 0.5f, icono, icono), IconoItem(tipo), Color.White.WithAlpha(lleno ? 0.55f : 1f), ImageFit.Fit, 10f);

        var cuenta = new Rect(chip.X + icono + 12f, chip.Y + 7f, chip.Width - icono - 20f, h - 14f);
        if (cuentaTxt.Viejo(hecho, pide)) cuentaTxt.Txt = $"{hecho}/{pide}";
        if (lleno) UiPack.Tilde(Disco(cuenta.Center, h - 22f), 1f);
        else TextoPlano(cuenta, cuentaTxt.Txt, stMedio, UiPack.Ciruela, Calc.Round(0.52f * h));
    }

    // ── strength ────────────────────────────────────────────────────────────
    /// <summary>The lightning at the left end of the bar.</summary>
    static Rect RayoDe(Rect barra)
    {
        float lado = 2.1f * (barra.Height + 8f);
        return Disco(new(barra.X - 0.12f * lado, barra.Center.Y), lado);
    }

    void UbicarFuerza(float pie)
    {
        en.yFuerza = MathF.Max(Techo + Vigor.YMinima, pie + Vigor.BajoLaPila);
        if (Campania.Actual.sinFuerza) return;
        bool gira = Campania.modoDevastacion;   // there it is all that counts
        Rect barra = Centrado(en.yFuerza, Vigor.Largo * (gira ? 1.16f : 1f), Vigor.Alto + (gira ? 8f : 0f)), aro = barra.Inset(-4f);
        var marco = new Rect(barra.X - 34f, barra.Y - 12f, barra.Width + 68f, barra.Height + 26f);
        en.fuerza = tablero.Fijar(new Lugar("fuerza", barra, marco, aro.Union(aro.Moved(-0.35f * RayoDe(barra).Width, 0f))));
    }

    public void DibujarFuerza(KuvraMain m)
    {
        if (!en.fuerza.Hay) return;
        using var _ = en.fuerza.Abrir();
        Rect r = en.fuerza.caja, renglon = r.Moved(22f, 0f);
        float f = m.fuerza / 100f;
        bool sinFuerza = f <= 0.3f;
        Color col = sinFuerza ? COL_ROJO.WithAlpha(0.7f + 0.3f * Calc.Sin(10f * Ahora)) : f <= 0.5f ? COL_DORADO : m.drenajeMult < 1f ? COL_VERDE : COL_CELESTE;
        UiPack.BarraTeal(r.Inset(-4f), f, col, 1f);
        UiPack.Rayo(RayoDe(r), 1f);
        if (sinFuerza) Sombra(renglon, Idioma.T("hud.fuerza.sin"), stChico, Color.White.WithAlpha(0.95f), Vigor.LetraSin);
        else if (Campania.modoDevastacion) Suelto(renglon, Idioma.T("hud.fuerza"), stChico, Color.White, Vigor.LetraGira);
    }
}
