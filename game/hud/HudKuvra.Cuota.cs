/*
 * Shows what the next level asks for as a card with a chip per type, or as a single sign when
 * nivel is above 4 or the ancestral state is on. UbicarCuota measures the column and reserves its
 * place, and DibujarBarra paints it there, scaled down if it had to shrink. en.yFuerza and
 * en.mando must be set beforehand, because upright the column hangs from the first, and it shrinks
 * to stay clear of the second.
 */
namespace Kuvra;

// How the storm grows: what the next level asks for, in a column on the left.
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
            LetraCartel = new(36,      34,    32);
    }

    TextoHecho etiquetaNivelTxt, cartelEnDosTxt;
    readonly TextoHecho[] cuotaCuentaTxt = new TextoHecho[CHIPS];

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
        // Must skip and cap just as TarjetaCuota does, or the height of the card and its chips
        // would disagree.
        for (int i = 0, n = m.CuotaItems; i < n && filas < CHIPS; i++)
            if (m.CuotaPide(i) > 0) filas++;
        return filas;
    }

    /// <summary>
    /// There is one gap fewer than there are chips: three rows on desktop give 56 + 3 * 88 - 10 +
    /// 24 - 2 = 332. No rows give 0, and then UbicarCuota sets no place.
    /// </summary>
    public float AltoColumnaCuota(KuvraMain m) => EnCartelCuota(m) ? AltoChipCuota
        : FilasCuota(m) is > 0 and var filas ? Columna.Tapa + filas * (AltoChipCuota + SepChipCuota) - SepChipCuota + 2f * Columna.Aire - 2f : 0f;

    /// <summary>A tall column shrinks before it reaches the joystick.</summary>
    void UbicarCuota(KuvraMain m)
    {
        // The card's padding lies outside the column's X, so that chips and sign share the same
        // left edge.
        float alto = AltoColumnaCuota(m), aire = EnCartelCuota(m) ? 0f : Columna.Aire;
        if (alto <= 0f) return;
        var tarjeta = new Rect(safeIzq + Columna.X - aire, YColumnaCuota, AnchoChipCuota + 2f * aire, alto);
        // If 300 of a card 400 high fit above the joystick, k is 0.75. The width shrinks by the
        // same factor; DibujarBarra recovers k from visto and scales about the top left corner, so
        // the drawing matches the reserved place.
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
        // The first match wins: ancestral state, living boss, campaign goal, forbidden obelisk.
        // The pattern also fails when AsaltoFinal.I is null, which gives the singular wording.
        string clave = m.ancestralActivo ? "hud.cuota.ancestral"
            : m.boss.Alive() ? AsaltoFinal.I is { Transformado: false, Total: > 1 } ? "hud.cuota.vencelos" : "hud.cuota.vencelo"
            : Campania.Actual.objetivo != TipoObjetivo.Obelisco ? "hud.cuota.nivelmaximo"
            : PamperoNegro.ObeliscoVedado ? "hud.cuota.vencelo" : "hud.cuota.alobelisco";
        if (EstiloHud.FondoVisible("cuota"))
        {
            UiPack.PlacaCrema(r, 1f, 16f);
            RectR(r.Inset(5f), EstiloHud.Fondo("cuota", Color.Clear), 11f);
        }
        if (m.ancestralActivo) BordeR(r, Arcoiris(0.75f), 5f, 16f);
        string txt = Idioma.T(clave);
        // Keyed by the text itself, so a change of message or of language splits the lines anew.
        if (cartelEnDosTxt.Viejo(txt)) cartelEnDosTxt.Txt = EnDosRenglones(txt);
        UnaODosLineas(r, r.Height, txt, cartelEnDosTxt.Txt, COL_TINTA, Columna.LetraCartel);
    }

    void TarjetaCuota(KuvraMain m, Rect tarjeta)
    {
        if (etiquetaNivelTxt.Viejo(m.nivel)) etiquetaNivelTxt.Txt = Idioma.F("hud.cuota.titulo", m.nivel + 1);
        TarjetaDeJuego("cuota", tarjeta, Columna.Tapa, etiquetaNivelTxt.Txt);

        var chip = new Rect(tarjeta.X + Columna.Aire, tarjeta.Y + Columna.Tapa + Columna.Aire, AnchoChipCuota, AltoChipCuota);
        // j walks the quota and k the chips drawn, so types that ask for nothing leave no gap and
        // k stays a valid index into cuotaCuentaTxt.
        for (int j = 0, k = 0, n = m.CuotaItems; j < n && k < CHIPS; j++)
        {
            if (m.CuotaPide(j) <= 0) continue;
            // Passed by ref so that the remembered numbers and text are kept in the array and not
            // in a copy.
            ChipCuota(chip, m.CuotaTipo(j)!, m.CuotaHecho(j), m.CuotaPide(j), ref cuotaCuentaTxt[k++]);
            chip = chip.Moved(0f, AltoChipCuota + SepChipCuota);
        }
    }

    void ChipCuota(Rect chip, string tipo, int hecho, int pide, ref TextoHecho cuentaTxt)
    {
        float icono = LadoChipCuota, h = chip.Height;
        // hecho may go past pide; from equality on, the tick replaces the count.
        bool lleno = hecho >= pide;
        UiPack.TarjetaEnergia(chip, 1f);
        if (lleno) BordeR(chip, COL_VERDE, 2f, 18f);
        var dibujo = new Rect(chip.X + 6f, chip.Center.Y - icono * 0.5f, icono, icono);
        Gui.Image(dibujo, IconoItem(tipo), Color.White.WithAlpha(lleno ? 0.55f : 1f), ImageFit.Fit, 10f);

        var cuenta = new Rect(chip.X + icono + 12f, chip.Y + 7f, chip.Width - icono - 20f, h - 14f);
        if (cuentaTxt.Viejo(hecho, pide)) cuentaTxt.Txt = $"{hecho}/{pide}";
        if (lleno) UiPack.Tilde(Disco(cuenta.Center, h - 22f), 1f);
        else TextoPlano(cuenta, cuentaTxt.Txt, stMedio, UiPack.Ciruela, Calc.Round(0.52f * h));
    }
}
