namespace Kuvra;

// Where the pieces of the results stand.
public partial class HudKuvra
{
    static class Resultado
    {
        public static readonly Medida
            //                   upright  phone   desktop
            Y              = new(120f,    64f,    96f),
            Ancho          = new(960f,    1400f,  1240f),
            Alto           = new(960f,    891f,   840f),
            AltoCorta      = new(678f,    602f,   578f),     // a defeat without stars and coins
            Tapa           = new(100f,    100f,   92f),
            SubtituloY     = new(146f,    124f,   104f),     // every further Y is counted from the card's top
            PuntosY        = new(196f,    176f,   160f),
            PuntosAncho    = new(760f,    860f,   720f),
            PuntosAlto     = new(96f,     96f,    86f),
            CifraY         = new(202f,    180f,   164f),
            RecordY        = new(302f,    282f,   252f),
            RecordAlto     = new(54f,     46f,    46f),
            DueloY         = new(380f,    336f,   300f),
            RangoY         = new(478f,    392f,   384f),
            RedobleY       = new(500f,    414f,   404f),
            EstrellasY     = new(616f,    516f,   520f),
            Estrella       = new(140f,    118f,   98f),
            BandejaArriba  = new(6f,      0f,     8f),       // the stars' tray reaches so far beyond them
            BandejaAbajo   = new(6f,      4f,     8f),
            MonedaX        = new(240f,    330f,   280f),     // from the middle
            MonedaY        = new(656f,    550f,   548f),
            Moneda         = new(34f,     40f,    34f),
            MonedaGiraX    = new(-145f,   -170f,  -145f),    // the tour has no stars, and its coins take their place
            MonedaGiraY    = new(710f,    636f,   634f),
            MonedaGira     = new(38f,     44f,    38f),
            CofreY         = new(840f,    716f,   700f),
            Cofre          = new(96f,     92f,    80f),
            PieY           = new(850f,    736f,   722f),
            AutorY         = new(792f,    672f,   660f),     // further down it would stand on the printed roofs
            PuebloImpreso  = new(130f,    160f,   150f),
            HeroeX         = new(0f,      150f,   138f),     // from the card's left edge
            HeroeY         = new(0f,      766f,   748f),
            Heroe          = new(215f,    235f,   222f),
            HeroeCorta     = new(420f,    310f,   330f);

        public static readonly Talla
            LetraTitulo    = new(52,      60,     52),
            LetraFin       = new(34,      40,     32),
            LetraFaltante  = new(30,      36,     28),
            LetraPuntos    = new(72,      84,     72),
            LetraRecord    = new(32,      34,     30),
            LetraNuevo     = new(32,      38,     30),
            LetraDuelo     = new(34,      40,     34),
            LetraRedoble   = new(44,      54,     44),
            LetraRango     = new(56,      68,     56),
            LetraMonedas   = new(28,      34,     28),
            LetraGira      = new(32,      40,     32),
            LetraPie       = new(26,      28,     22),
            LetraPremio    = new(28,      30,     24),
            LetraCerca     = new(28,      30,     26);
    }

    /// <summary>The buttons under the results, by how many there are.</summary>
    sealed record Botonera(Medida Ancho, Medida Alto, Medida Hueco, Talla LetraSalir, Talla LetraOtraVez = default, Talla LetraSeguir = default)
    {
        public static readonly Botonera
            //         width                  height                 gap                 letters: leave   try again        go on
            Uno  = new(new(900f, 700f, 520f), new(120f, 130f, 96f), new(0f, 0f, 0f),    new(44, 44, 32)),
            Dos  = new(new(900f, 520f, 380f), new(110f, 118f, 92f), new(20f, 80f, 60f), new(38, 40, 28), new(38, 42, 28)),
            Tres = new(new(900f, 420f, 300f), new(110f, 112f, 84f), new(20f, 40f, 30f), new(36, 36, 24), new(36, 38, 24), new(40, 40, 26));
    }

    /// <summary>A button that these results do not have is empty.</summary>
    readonly record struct LugaresFinal(Rect panel, bool corta, Botonera botones, Rect salir, Rect otraVez = default, Rect seguir = default)
    {
        public Rect Renglon(float y, float alto) => Caja(y, panel.Width - 2f * MARGEN_TARJETA, alto);
        public Rect Caja(float y, float ancho, float alto) => new(panel.Center.X - 0.5f * ancho, panel.Y + y, ancho, alto);
        public Rect Moneda(float x, float y, float lado) => new(panel.Center.X + x, panel.Y + y, lado, lado);
    }

    static bool HaySiguiente(KuvraMain m) => !m.derrota && m.objetivoCumplido && Campania.actual < Campania.CANT_PUEBLOS - 1;

    /// <summary>Upright the buttons stand one below the other at the foot; else in a row on the card's lower edge.</summary>
    LugaresFinal MedirFinal(KuvraMain m)
    {
        bool corta = m.derrota && m.estrellasGanadas == 0 && txtMonedas == null;
        Rect panel = Centrado(Techo + Resultado.Y, Resultado.Ancho, corta ? Resultado.AltoCorta : Resultado.Alto);
        Botonera b = finDeCampania ? Botonera.Uno : HaySiguiente(m) ? Botonera.Tres : Botonera.Dos;
        Rect EnColumna(float delPie, int fila) => Centrado(altoV - delPie + fila * (b.Alto + b.Hueco), b.Ancho, b.Alto);
        Rect EnFila(float delMedio) => Centrado(panel.Bottom - 0.5f * b.Alto, b.Ancho, b.Alto).Moved(delMedio * (b.Ancho + b.Hueco), 0f);

        if (finDeCampania) return new(panel, corta, b, salir: esVertical ? EnColumna(380f, 0) : EnFila(0f).Moved(0f, 0.15f * b.Alto));
        if (HaySiguiente(m))
            return esVertical
                ? new(panel, corta, b, seguir: EnColumna(580f, 0), otraVez: EnColumna(580f, 1), salir: EnColumna(580f, 2))
                : new(panel, corta, b, salir: EnFila(-1f), otraVez: EnFila(0f), seguir: EnFila(1f));
        return esVertical
            ? new(panel, corta, b, otraVez: EnColumna(510f, 0), salir: EnColumna(510f, 1))
            : new(panel, corta, b, otraVez: EnFila(-0.5f), salir: EnFila(0.5f));
    }
}
