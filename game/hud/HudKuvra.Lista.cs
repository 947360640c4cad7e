/*
 * Sizes and draws the goal card of a town that asks for several types of object. MedirLista works
 * out the card's place, and DibujarObjetivoLista later lays the chips inside en.objetivo with the
 * same chip measures, so a change to one has to be matched in the other. PrepararChips renews the
 * cached texts when the town changes, and DibujarChip fills each chip from listaTipos and
 * listaCants, which run in parallel and must not be null here.
 */
namespace Kuvra;

// The shopping list of a town: one chip for each type of object.
public partial class HudKuvra
{
    const float SEP_CHIPS = 16f, SEP_FILAS = 14f;

    static class Compra
    {
        public static readonly Medida
            //                upright  phone  desktop
            Y           = new(154f,    14f,   14f),
            Tapa        = new(56f,     52f,   42f),
            ChipAncho   = new(200f,    190f,  128f),
            Icono       = new(94f,     96f,   54f),
            IconoChato  = new(0f,      72f,   50f),
            Aire        = new(10f,     10f,   8f),
            Cuenta      = new(46f,     46f,   30f);

        public static readonly Talla
            PorFila     = new(4,       99,    99),
            LetraCuenta = new(32,      34,    22),
            LetraNombre = new(22,      22,    16);
    }

    /// <summary>A storm with a hat gets a flat list, without lid and with the counts beside the pictures: the hat is behind it.</summary>
    static bool ListaChata => Lienzo.Formato != Formato.Vertical && ConSombrero;
    static bool ConSombrero => KuvraMain.I is { } m && m.tornado.Alive() && m.tornado.sombrero.Alive();

    /// <summary>
    /// The upright value of IconoChato, 0, is never used, since a flat list is never upright.
    /// </summary>
    static float IconoChip => ListaChata ? Compra.IconoChato : Compra.Icono;
    /// <summary>
    /// On desktop 54 + 16 + 30 + 6 = 106, or 50 + 16 = 66 when flat, where the count takes no
    /// height of its own.
    /// </summary>
    static float AltoChip => IconoChip + 2f * Compra.Aire + (ListaChata ? 0f : Compra.Cuenta + 6f);
    /// <summary>
    /// One gap fewer than chips: three on desktop take 3 * 144 - 16 = 416.
    /// </summary>
    static float AnchoChips(int chips) => chips * (Compra.ChipAncho + SEP_CHIPS) - SEP_CHIPS;

    TextoHecho chipsHechos;              // guards the two below
    TextoHecho[] chipCuentaTxt = [];
    string[] chipNombreTxt = [];         // shown when a type has no picture

    /// <summary>
    /// Both arrays are replaced together, so they match the list in length and no count of the
    /// previous town survives.
    /// </summary>
    public void PrepararChips()
    {
        string[] tipos = Campania.Actual.listaTipos!;
        if (!chipsHechos.Viejo(Campania.actual, tipos.Length)) return;
        chipCuentaTxt = new TextoHecho[tipos.Length];
        chipNombreTxt = [.. tipos.Select(t => Idioma.Plural(t, 2))];
    }

    Lugar MedirLista()
    {
        // Rounds up: six types at four to a row make two rows. The flat height counts a single
        // row, which holds because wide formats allow 99 chips in one.
        int n = Campania.Actual.listaTipos!.Length, filas = (n + Compra.PorFila - 1) / Compra.PorFila;
        float alto = ListaChata ? AltoChip : Compra.Tapa + filas * (AltoChip + SEP_FILAS) - SEP_FILAS + 30f;
        return new("objetivos", Centrado(Techo + Compra.Y, AnchoChips(Math.Min(n, Compra.PorFila)) + 48f, alto));
    }

    public void DibujarObjetivoLista(KuvraMain m)
    {
        using var _ = en.objetivo.Abrir();
        // Must run before chipCuentaTxt is measured and indexed below.
        PrepararChips();
        Rect tarjeta = en.objetivo.caja;
        if (!ListaChata) TarjetaDeJuego("objetivos", tarjeta, Compra.Tapa, Idioma.T("hud.obj.titulo"));

        int n = chipCuentaTxt.Length, porFila = Compra.PorFila;
        for (int i = 0; i < n; i++)
        {
            int fila = i / porFila;
            // Each row is centred by its own number of chips, so a last row of two stands in the
            // middle rather than at the left.
            float x = tarjeta.Center.X - 0.5f * AnchoChips(Math.Min(n - fila * porFila, porFila)) + i % porFila * (Compra.ChipAncho + SEP_CHIPS);
            var chip = new Rect(x, tarjeta.Y + (ListaChata ? 0f : Compra.Tapa + 4f) + fila * (AltoChip + SEP_FILAS), Compra.ChipAncho, AltoChip);
            // The timers may be fewer than the chips. As one runs from 0.45 down to 0, the chip
            // swells to 1.12 halfway and returns to its size.
            bool salta = i < m.chipPopT.Length && m.chipPopT[i] > 0f;   // for joy
            using (Latido(chip, salta ? 1f + 0.12f * Calc.Sin(Calc.PI * (1f - m.chipPopT[i] / 0.45f)) : 1f)) DibujarChip(m, i, chip);
        }
    }

    void DibujarChip(KuvraMain m, int i, Rect r)
    {
        ConfigPueblo c = Campania.Actual;
        string tipo = c.listaTipos![i];
        // Capped, so swallowing seven of five still reads as five and counts as done.
        int pide = c.listaCants![i], hecho = Math.Min(m.TragadosDe(tipo), pide);
        bool falta = hecho < pide;
        // Still needed, but of a class above the storm's level, and no active power lifts that
        // limit. Such a chip is dimmed and gets a padlock.
        bool lejos = falta && Campania.ClaseDe(tipo) > m.nivel && !m.ancestralActivo && !m.PoderEnUso("gigante");

        UiPack.TarjetaEnergia(r, 1f);
        if (!falta) RectR(r, new(0.2f, 0.8f, 0.35f, 0.22f), 16f);
        BordeR(r, falta ? new(0.88f, 0.73f, 0.51f) : COL_VERDE, falta ? 1.5f : 2.5f, 18f);

        float lado = IconoChip;
        var dibujo = new Rect(ListaChata ? r.X + Compra.Aire : r.Center.X - lado * 0.5f, r.Y + Compra.Aire - (ListaChata ? 2f : 0f), lado, lado);
        if (IconoItem(tipo) is { } foto) Gui.Image(dibujo, foto, Color.White.WithAlpha(!falta ? 0.55f : lejos ? 0.45f : 1f), ImageFit.Fit, 10f);
        else Sombra(dibujo, chipNombreTxt[i], stMedio, COL_TINTA.WithAlpha(falta ? 0.95f : 0.5f), Compra.LetraNombre);
        if (lejos) UiPack.Candado(new((ListaChata ? dibujo.Right + 12f : r.Right) - lado * 0.5f - 6f, r.Y + 6f, lado * 0.5f, lado * 0.5f), 0.95f);

        var cuenta = new Rect(r.X + 8f, dibujo.Bottom + 6f, r.Width - 16f, Compra.Cuenta);
        // When flat, the count is centred between the picture's right edge and the chip's.
        if (ListaChata) cuenta = Rect.Around(new(0.5f * (dibujo.Right + r.Right), dibujo.Center.Y), r.Right - dibujo.Right, Compra.Cuenta);
        // The amount asked for need not be in the key: it belongs to the town, and PrepararChips
        // empties these texts when that changes.
        if (chipCuentaTxt[i].Viejo(hecho)) chipCuentaTxt[i].Txt = $"{hecho}/{pide}";
        if (falta) Sombra(cuenta, chipCuentaTxt[i].Txt, stMedio, UiPack.Ciruela, Compra.LetraCuenta);
        else UiPack.Tilde(Rect.Around(cuenta.Center, cuenta.Height - 8f, cuenta.Height - 8f), 1f);
    }
}
