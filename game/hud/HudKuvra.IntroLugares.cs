namespace Kuvra;

// Where the rows of a town's card stand: one below the other, those that the town has.
public partial class HudKuvra
{
    const float MARGEN_TARJETA = 50f;        // canvas units between a card's edge and what it says

    static class Intro
    {
        // "Fila" is what a row takes of the card's height, "Alto" what it draws on.
        public static readonly Medida
            //                     upright  phone   desktop
            Ancho            = new(980f,    1500f,  1150f),
            Tapa             = new(84f,     88f,    66f),
            Arriba           = new(126f,    128f,   100f),   // from the card's top to its first row
            Abajo            = new(66f,     64f,    58f),
            LibreArriba      = new(160f,    36f,    48f),    // of the canvas, round card and button
            LibreAbajo       = new(140f,    30f,    40f),
            LibreALosLados   = new(100f,    90f,    90f),    // of the window
            CreceHasta       = new(1.5f,    1.3f,   1.17f),  // times its size, to fill the rest
            ObjetivoFila     = new(96f,     100f,   78f),
            ObjetivoAlto     = new(78f,     86f,    72f),
            OrdenFila        = new(74f,     76f,    64f),    // the line above the stages
            EtapaFila        = new(66f,     62f,    56f),
            EtapaAlto        = new(54f,     52f,    46f),
            EtapaAncho       = new(880f,    1280f,  900f),
            ListaTitulo      = new(42f,     44f,    34f),
            ListaPie         = new(26f,     24f,    20f),
            ItemLado         = new(118f,    124f,   96f),
            ItemCuenta       = new(46f,     48f,    38f),
            ItemHueco        = new(26f,     30f,    24f),
            ProhibidoFila    = new(114f,    110f,   92f),
            SobreProhibido   = new(16f,     16f,    12f),
            ProhibidoAlto    = new(62f,     62f,    50f),
            ProhibidoAncho   = new(880f,    1040f,  780f),   // at least
            ProhibidoTextoY  = new(8f,      8f,     5f),
            ProhibidoTexto   = new(48f,     50f,    42f),
            ExplicacionFila  = new(80f,     82f,    72f),
            ExplicacionAlto  = new(52f,     54f,    46f),
            ExplicacionEnDos = new(74f,     76f,    66f),
            JefeFila         = new(76f,     72f,    56f),
            JefeAlto         = new(60f,     58f,    46f),
            JefeAncho        = new(920f,    1300f,  980f),
            GiraFila         = new(56f,     58f,    46f),    // the tour's rule; in a town, what came of the pack
            AvisoAlto        = new(48f,     50f,    40f),
            CartasFila       = new(150f,    148f,   116f),
            SobreCartas      = new(54f,     56f,    44f),    // for their heading
            CartaAncho       = new(470f,    560f,   440f),
            CartaAlto        = new(96f,     92f,    72f),
            CartaHueco       = new(36f,     40f,    28f),
            SobreX           = new(90f,     250f,   210f),   // the pack's button, from the middle
            SobreAncho       = new(340f,    330f,   260f),
            SobreAlto        = new(48f,     50f,    38f),
            SobreIniciar     = new(44f,     28f,    24f),
            IniciarAncho     = new(900f,    720f,   560f),
            IniciarAlto      = new(120f,    120f,   92f),
            PuebloImpreso    = new(110f,    120f,   105f),
            HeroeAlto        = new(0f,      220f,   188f),
            HeroePie         = new(0f,      238f,   210f);   // below the lid

        public static readonly Talla
            LetraTitulo      = new(44,      50,     38),
            LetraObjetivo    = new(56,      64,     48),
            LetraOrden       = new(32,      34,     26),
            LetraEtapa       = new(36,      36,     28),
            LetraLista       = new(30,      32,     25),
            LetraItem        = new(22,      18,     18),     // in place of a missing picture
            LetraCuenta      = new(34,      36,     28),
            LetraProhibido   = new(36,      36,     28),
            LetraExplicacion = new(30,      32,     27),
            LetraRegla       = new(28,      30,     23),
            LetraAviso       = new(30,      32,     25),
            LetraCartas      = new(26,      28,     21),
            LetraSobre       = new(24,      24,     18),
            LetraIniciar     = new(48,      52,     40);
    }

    /// <summary>The rows run across the card. One that the town does not have is empty.</summary>
    /// <param name="marco">Card and button on the canvas. All else is counted before <paramref name="crece"/> makes it fill the frame.</param>
    readonly record struct LugaresIntro(
        Rect marco, Matrix4x4 crece, Rect tarjeta,
        Rect objetivo, Rect prohibido, Rect explicacion, Rect jefe, Rect gira, Rect cartas, Rect sobre, Rect iniciar);

    LugaresIntro MedirIntro(ConfigPueblo c)
    {
        float dentro = Intro.Ancho - 2f * MARGEN_TARJETA;
        float hObjetivo = ConEtapas(c) ? Intro.OrdenFila + Intro.EtapaFila * c.etapas!.Length
            : ConLista(c) ? new GeoFilaItemsIntro(c.listaTipos!.Length, dentro).AltoFilaItemsIntro
            : Intro.ObjetivoFila;
        float hProhibido = c.prohibidoTipo != null ? Intro.ProhibidoFila : 0f;
        float hExplicacion = ConExplicacion(c) ? Intro.ExplicacionFila : 0f;
        float hJefe = ConReglaDelJefe(c) ? Intro.JefeFila : 0f;
        float hCartas = Campania.Cartas().Count > 0 ? Intro.CartasFila : 44f;
        float hTarjeta = Intro.Arriba + hObjetivo + hProhibido + hExplicacion + hJefe + Intro.GiraFila + hCartas + Intro.Abajo;
        float hTodo = hTarjeta + Intro.SobreIniciar + Intro.IniciarAlto;

        float arriba = safeTop + Intro.LibreArriba, hLibre = altoV - arriba - Intro.LibreAbajo;
        float k = Calc.Clamp(MathF.Min(hLibre / hTodo, (ventana.Width - Intro.LibreALosLados) / Intro.Ancho), 0.5f, Intro.CreceHasta);
        Rect tarjeta = Centrado(arriba + MathF.Max(0f, (hLibre - hTodo * k) * 0.5f), Intro.Ancho, hTarjeta);

        Rect objetivo = Centrado(tarjeta.Y + Intro.Arriba, dentro, hObjetivo);
        Rect prohibido = Debajo(objetivo, hProhibido), explicacion = Debajo(prohibido, hExplicacion), jefe = Debajo(explicacion, hJefe);
        Rect gira = Debajo(jefe, Intro.GiraFila), cartas = Debajo(gira, hCartas);
        return new(Centrado(tarjeta.Y, Intro.Ancho * k, hTodo * k), Gui.ScaleAbout(new(anchoV * 0.5f, tarjeta.Y), k, k),
            tarjeta, objetivo, prohibido, explicacion, jefe, gira, cartas,
            sobre: OfreceSobre ? new(anchoV * 0.5f + Intro.SobreX, cartas.Y - 2f, Intro.SobreAncho, Intro.SobreAlto) : default,
            iniciar: Centrado(tarjeta.Bottom + Intro.SobreIniciar, Intro.IniciarAncho, Intro.IniciarAlto));

        static Rect Debajo(Rect fila, float alto) => fila with { Y = fila.Bottom, Height = alto };
    }

    /// <summary>The tiles of a list goal, each with its count below. From five on they stand in rows of three.</summary>
    readonly struct GeoFilaItemsIntro
    {
        const float SOBRE_CUENTA = 6f;

        readonly int n, porFila;
        readonly float lado, cuenta, hueco;

        public GeoFilaItemsIntro(int n, float anchoLibre)
        {
            (this.n, porFila) = (n, n >= 5 ? 3 : Math.Max(n, 1));
            float k = MathF.Min(1f, anchoLibre / (porFila * (Intro.ItemLado + Intro.ItemHueco) - Intro.ItemHueco));
            (lado, cuenta, hueco) = (k * Intro.ItemLado, k * Intro.ItemCuenta, k * Intro.ItemHueco);
        }

        float PasoY => lado + SOBRE_CUENTA + cuenta + 0.5f * hueco;
        public float Ancho => porFila * (lado + hueco) + hueco;
        public float AltoFilaItemsIntro => Intro.ListaTitulo + (n + porFila - 1) / porFila * PasoY - 0.5f * hueco + Intro.ListaPie;

        public Rect Ficha(Rect objetivo, int i)
        {
            int fila = i / porFila, enFila = Math.Min(porFila, n - fila * porFila);
            float x = objetivo.Center.X - 0.5f * (enFila * (lado + hueco) - hueco) + i % porFila * (lado + hueco);
            return new(x, objetivo.Y + Intro.ListaTitulo + fila * PasoY, lado, lado);
        }

        public Rect Cuenta(Rect ficha) => ficha with { Y = ficha.Bottom + SOBRE_CUENTA, Height = cuenta };
    }
}
