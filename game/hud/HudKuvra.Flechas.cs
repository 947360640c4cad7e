namespace Kuvra;

// Arrows at the edge of the screen, towards what lies beyond it.
public partial class HudKuvra
{
    const int SIN_MEDALLA = 0, DE_BOTIN = 1, DE_RIVAL = 2;
    const float LADO_FLECHA = 60f, LADO_MEDALLA = 42f;
    const float LUGAR_FLECHA = 120f;     // the square in which arrow and medal turn
    const float SALE_DEL_BOTON = 90f;    // round a button: an arrow stays until its thing has come out so far

    /// <summary>Something that points. The default is not up.</summary>
    /// <param name="meta">What it points at, on the canvas or beyond it.</param>
    readonly record struct Senal(Rect caja, Vector2 meta, bool aLaVista = false)
    {
        public Vector2 Rumbo => (meta - caja.Center).Unit();
    }

    /// <summary>An upright screen has no radar.</summary>
    void UbicarFlechas(KuvraMain m)
    {
        if (!esVertical) return;
        if (BotinVivo() && m.PosBotin is { } botin) en.flechaBotin = UbicarFlecha(botin, enAntes.flechaBotin);
        if (m.rival.Alive()) en.flechaRival = UbicarFlecha(m.rival.Node.Position, enAntes.flechaRival);
    }

    /// <summary>A place on the screen that nobody sees. Whoever has an arrow keeps it until the place is well clear.</summary>
    bool BajoUnBoton(Vector2 p, in Senal antes)
    {
        float aire = antes.caja.IsEmpty || antes.aLaVista ? 0f : SALE_DEL_BOTON;
        bool Bajo(in Lugar l) => l.Ajustado.Inset(-aire).Contains(p);
        return Bajo(en.soplido) || Bajo(en.rafaga) || Bajo(en.radar) || Bajo(en.poderes);
    }

    /// <summary>Where the way from the middle to a place leaves the screen. None for a place that is in sight.</summary>
    Senal UbicarFlecha(Vector3 pos, Senal antes)
    {
        if (Camera.Main is not { } cam) return default;
        Vector3 pixel = cam.ToScreen(BentWorld.Bend(pos));
        Vector2 centro = ventana.Center, meta = DePixeles(new(pixel.X, pixel.Y));
        if (pixel.Z > 0f && ventana.Contains(meta) && !BajoUnBoton(meta, antes)) return default;
        if (pixel.Z <= 0f) meta = centro - (meta - centro).Unit() * 10f * altoV;   // behind the camera everything comes out mirrored

        Vector2 via = Vector2.Abs(meta - centro);
        if (!(via.Length() > 1f && float.IsFinite(via.Length()))) return default;
        Vector2 borde = centro + (meta - centro) * MathF.Min(centro.X / via.X, centro.Y / via.Y);
        return new(tablero.Seguir(Disco(borde, LUGAR_FLECHA), antes.caja), meta);
    }

    void DibujarFlechasBorde()
    {
        FlechaBorde(en.flechaBotin, COL_DORADO, DE_BOTIN);
        FlechaBorde(en.flechaRival, new(1f, 0.3f, 0.25f), DE_RIVAL);
    }

    /// <param name="icono">The medal behind its tip.</param>
    void FlechaBorde(Senal flecha, Color col, int icono)
    {
        if (flecha.caja.IsEmpty) return;
        Piezas.Anotar("flecha", flecha.caja, flecha.Rumbo);
        Vector2 medalla = flecha.caja.Center - flecha.Rumbo * 0.5f * (LUGAR_FLECHA - LADO_MEDALLA);
        float late = Calc.Sin(6f * Clock.UnscaledNow);
        // A bare triangle has three tips: the shaft tells which one is meant.
        using (Lienzo.Con(Gui.RotationAbout(flecha.caja.Center, Grados(flecha.Rumbo))))
        {
            Rect asta = Rect.Around(flecha.caja.Center + new Vector2(0f, 14f - 4f * late), 22f, 64f);
            RectR(asta.Inset(-4f), COL_NAVY.WithAlpha(0.85f * col.A), 9f);
            RectR(asta, col, 6f);
        }
        Chevron(flecha.caja.Center + flecha.Rumbo * (28f + 4f * late), Grados(flecha.Rumbo), LADO_FLECHA, col, col.A);
        if (icono == DE_RIVAL) BlipRival(medalla.X, medalla.Y, LADO_MEDALLA, 1f);
        else if (icono == DE_BOTIN) BlipBotin(medalla.X, medalla.Y, LADO_MEDALLA, 1f);
    }
}
