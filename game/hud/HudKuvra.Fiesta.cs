/*
 * Plays the closing party as a timeline over m.finalT. Each pass DibujarFinDeFiesta first handles
 * a press, then has MedirFiesta work out all the rectangles for that moment, and then draws
 * whichever parts are due: the card of numbers, the dedication that replaces it, and at last the
 * way out. The texts come from finLineas, finDedFrase and finDedAutor, which PrepararTextosFiesta
 * must have filled before. Hardly any animation state is kept, so a jump in finalT simply shows
 * the later picture.
 */
namespace Kuvra;

// The party after the last town: the campaign in four lines, a dedication, and the way home. All of it stands at the foot of the
// screen; the rest is the storm's.
public partial class HudKuvra
{
    // Seconds since the results opened.
    public static readonly float[] FIN_BEATS = [3f, 4.4f, 5.8f, 7.2f];
    /// <summary>
    /// The numbers are gone at 11.1, which is 10.8 plus CAMBIA_FIESTA; the dedication fades in from
    /// there until 11.9.
    /// </summary>
    public const float FIN_DEDICATORIA = 10.8f, FIN_PUERTA = 15f;
    const float FIN_HACE_LUGAR = 1.8f;       // the storm begins to make room for the card
    const float SUBE_FIESTA = 0.25f, SALTA_FIESTA = 0.35f, CAMBIA_FIESTA = 0.3f;   // seconds: a row rises, a title lands, a card fades

    // Icons of the headline and of the three rows below it.
    static readonly int[] FIN_ICONOS = [UiPack.SIN_ICONO, UiPack.ICO_ESTRELLA, UiPack.ICO_MONEDA, UiPack.ICO_VIENTO];

    static class Fiesta
    {
        /// <summary>
        /// Banda has to hold the taller of two stacks: the card with three rows, or the dedication
        /// with button and plate below it. On the phone these take 394 and 404 of its 440, so a
        /// larger row or margin needs checking against it.
        /// </summary>
        public static readonly Medida
            //                 upright  phone  desktop
            Ancho        = new(960f,    1020f, 1020f),
            Banda        = new(640f,    440f,  400f),    // from the cards' top to the foot of the canvas
            Tapa         = new(104f,    96f,   86f),
            Fila         = new(78f,     70f,   64f),
            EntreFilas   = new(20f,     16f,   17f),
            Margen       = new(33f,     28f,   27f),
            Corona       = new(104f,    110f,  96f),
            Frase        = new(68f,     71f,   65f),
            Autor        = new(52f,     55f,   49f),
            SobreBoton   = new(36f,     22f,   24f),
            BotonAncho   = new(820f,    640f,  480f),
            BotonAlto    = new(120f,    122f,  92f),
            SobrePlaca   = new(26f,     18f,   18f),
            PlacaAlto    = new(56f,     60f,   46f);

        public static readonly Talla
            LetraTitulo  = new(58,      54,    48),
            LetraFila    = new(41,      38,    33),
            LetraFrase   = new(40,      42,    38),
            LetraAutor   = new(32,      34,    30),
            LetraBoton   = new(44,      44,    32),
            LetraPlaca   = new(28,      30,    22);
    }

    readonly record struct LugaresFiesta(Rect cielo, Rect numeros, Rect primeraFila, Rect corona, Rect dedicatoria, Rect menu, Rect placa);

    /// <summary>
    /// Frame of the last press that was counted; -1 is none yet.
    /// </summary>
    int finTapFrame = -1;

    LugaresFiesta MedirFiesta(float t)
    {
        // The card is only as long as the rows that have come, so it is never empty.
        float filas = 0f, y = altoV - Fiesta.Banda;
        // Each row that has a text adds 0 to 1, starting SUBE_FIESTA before its beat and full on
        // the beat, so its place is open when it arrives. This needs EaseOut to hold at 0 and 1
        // outside its range.
        for (int k = 1; k < finLineas.Length; k++)
            if (finLineas[k] != null) filas += UiPack.EaseOut((t - FIN_BEATS[k]) / SUBE_FIESTA + 1f);
        // The margins come in with the first row, and one gap is taken off because n rows have n -
        // 1 gaps. Three rows on the desktop give 54 - 17 + 3 * 81 = 280.
        float cuerpo = MathF.Min(filas, 1f) * (2f * Fiesta.Margen - Fiesta.EntreFilas) + filas * (Fiesta.Fila + Fiesta.EntreFilas);
        // The card slides up from 60 below its place during the first quarter second.
        Rect numeros = Centrado(y + 60f * (1f - UiPack.EaseOut((t - FIN_BEATS[0]) / SUBE_FIESTA)), Fiesta.Ancho, Fiesta.Tapa + cuerpo);

        // Same test for the signature as in DibujarDedicatoria, so the card has no blank strip
        // when there is none.
        Rect dedicatoria = Centrado(y, Fiesta.Ancho, Fiesta.Frase + (finDedAutor != null ? Fiesta.Autor : 0f) + 2f * Fiesta.Margen);
        Rect menu = Centrado(dedicatoria.Bottom + Fiesta.SobreBoton, Fiesta.BotonAncho, Fiesta.BotonAlto);
        // The width is estimated from the number of letters, not measured; the plate is later
        // capped at the card's width.
        float anchoPlaca = 2.4f * Fiesta.PlacaAlto + 0.66f * Fiesta.LetraPlaca * Letras(Idioma.T("hud.fin.devastacion"));
        return new(
            cielo: Rect.Between(new(ventana.X, ventana.Y + safeTop), new(ventana.Right, t < FIN_HACE_LUGAR ? ventana.Bottom : y)),
            numeros,
            primeraFila: Centrado(y + Fiesta.Tapa + Fiesta.Margen, Fiesta.Ancho - 2f * Fiesta.Margen, Fiesta.Fila),
            corona: new(numeros.Right - 0.66f * Fiesta.Corona, numeros.Y - 0.44f * Fiesta.Corona, Fiesta.Corona, Fiesta.Corona),
            dedicatoria, menu,
            placa: Centrado(menu.Bottom + Fiesta.SobrePlaca, MathF.Min(Fiesta.Ancho, anchoPlaca), Fiesta.PlacaAlto));
    }

    void DibujarFinDeFiesta(KuvraMain m)
    {
        // Comes before finalT is read, so that a change made by the press already counts in this
        // pass.
        SaltarBeat(m);
        float t = m.finalT;
        LugaresFiesta en = MedirFiesta(t);
        HuecoRetrato = EnPixelesQuietos(en.cielo);
        FranjaAbajo(altoV - 1.4f * Fiesta.Banda, ventana.Bottom + DESDE, 0.55f * Calc.Clamp01(t / FIN_BEATS[0]));

        // The smaller of fade-in and fade-out wins: 0.5 at t = 3.15, and 0.5 again at t = 10.95.
        // Outside the two it is negative and nothing is drawn.
        float numeros = MathF.Min(t - FIN_BEATS[0], FIN_DEDICATORIA + CAMBIA_FIESTA - t) / CAMBIA_FIESTA;
        if (numeros > 0f) DibujarNumeros(en, t, Calc.Clamp01(numeros));
        float dedicatoria = (t - FIN_DEDICATORIA - CAMBIA_FIESTA) / 0.8f;
        // An empty phrase leaves out the card only; the way out keeps its place and time.
        if (dedicatoria > 0f && finDedFrase.Length > 0) DibujarDedicatoria(en.dedicatoria, Calc.Clamp01(dedicatoria));
        if (t >= FIN_PUERTA) DibujarSalidaFiesta(m, en, Calc.Clamp01(2f * (t - FIN_PUERTA)));
    }

    /// <summary>A tap or a key goes on to the next beat; one press counts once, however many passes see it.</summary>
    void SaltarBeat(KuvraMain m)
    {
        bool toque = Gui.Event.Kind == GuiEventKind.KeyDown || Gui.Event is { Kind: GuiEventKind.MouseDown, Button: 0 };
        // The frame number is the guard, so a key and a click within one frame also count as one
        // press.
        if (!toque || finTapFrame == Clock.Frame) return;
        finTapFrame = Clock.Frame;
        m.AdelantarFiesta();
    }

    void DibujarNumeros(in LugaresFiesta en, float t, float a)
    {
        Rect r = en.numeros, tapa = r with { Height = Fiesta.Tapa };
        using var _ = AjusteHud.Pieza("finfiesta.numeros", r.Union(en.corona));
        // Until the card is a margin taller than its header there is no room for a body, and the
        // header shape covers all of it. On the desktop that is below 86 + 27 = 113.
        if (r.Height < tapa.Height + Fiesta.Margen) UiPack.CabeceraTeal(r, a, 22f, soloArriba: false);
        else UiPack.TarjetaConCabecera(r, tapa.Height, out Rect _, out Rect _, a);

        // The title lands at 1.42 times its size and shrinks evenly to 1 within SALTA_FIESTA.
        float k = 1f + 1.2f * MathF.Max(0f, FIN_BEATS[0] + SALTA_FIESTA - t);
        Rect titulo = Rect.Around(tapa.Center, tapa.Width - Fiesta.Corona, tapa.Height);
        using (Latido(tapa, k)) SombraA(titulo, finLineas[0] ?? "", stGrande, UiPack.Crema, Fiesta.LetraTitulo, a);

        Rect fila = en.primeraFila;
        for (int i = 1; i < finLineas.Length; i++)
        {
            if (finLineas[i] is not { } linea || t < FIN_BEATS[i]) continue;
            float llega = Calc.Clamp01((t - FIN_BEATS[i]) / SUBE_FIESTA);
            DibujarFilaFiesta(fila.Moved(0f, 12f * (1f - llega)), linea, FIN_ICONOS[i], a * llega);
            // Moves on only after a row was drawn, so a line that is null, such as no coins,
            // leaves no hole.
            fila = fila.Moved(0f, Fiesta.Fila + Fiesta.EntreFilas);
        }
        UiPack.Corona(en.corona, a);
    }

    void DibujarFilaFiesta(Rect r, string linea, int icono, float a)
    {
        float h = r.Height;
        UiPack.CapsulaTeal(r, a);
        // The icon covers 0.05 to 1.15 of the height from the left, and the text below starts at
        // 1.3. For h = 64 that is 3 to 74, with the text from 83.
        UiPack.IconoCartoon(Rect.Around(new(r.X + 0.6f * h, r.Center.Y), 1.1f * h, 1.1f * h), icono, a);
        SombraA(Rect.Around(r.Center, r.Width - 2.6f * h, h), linea, stMedio, UiPack.Crema, Fiesta.LetraFila, a);
    }

    void DibujarDedicatoria(Rect r, float a)
    {
        using var _ = AjusteHud.Pieza("finfiesta.dedicatoria", r.Inset(-8f), r);
        UiPack.TarjetaEnergia(r, a);
        Rect frase = r.Inset(Fiesta.Margen) with { Height = Fiesta.Frase };
        SombraA(frase, finDedFrase, stMedio, UiPack.Teal, Fiesta.LetraFrase, a);
        if (finDedAutor == null) return;
        TextoPlano(frase with { Y = frase.Bottom, Height = Fiesta.Autor }, finDedAutor, stMedio, COL_FIN_ORO.WithAlpha(a), Fiesta.LetraAutor);
    }

    void DibujarSalidaFiesta(KuvraMain m, in LugaresFiesta en, float a)
    {
        using (AjusteHud.Pieza("finfiesta.devastacion", en.placa))
            UiPack.PlacaTexto(en.placa, Idioma.T("hud.fin.devastacion"), Fiesta.LetraPlaca, coral: true, UiPack.ICO_CALAVERA, 0.9f * a);
        using (AjusteHud.Pieza("finfiesta.menu", en.menu.Inset(-10f), en.menu))
        {
            UiPack.HaloBoton(en.menu, a * (0.3f + 0.2f * Calc.Sin(3.5f * Clock.Now)), UiPack.Tono.Verde, 7f);
            if (UiPack.Boton(en.menu, ConTecla("hud.boton.menu", "hud.boton.menu.pc"), Fiesta.LetraBoton, UiPack.Tono.Verde)) m.IrAlMenu();
        }
    }
}
