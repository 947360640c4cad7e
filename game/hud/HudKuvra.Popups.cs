namespace Kuvra;

// Points and words that float up from where they were earned.
public partial class HudKuvra
{
    const float SUBE_POPUP = 40f, VIDA_POPUP = 1.2f;   // canvas units per second, seconds
    const int LETRA_POPUP = 34;

    //                                              upright  phone  desktop
    static readonly Medida POPUPS_BAJO_FUERZA = new(146f,    200f,  146f);

    /// <param name="lado">To which side it gives way, -1 or 1; 0 while nothing was in its way. It keeps to that side for life.</param>
    /// <param name="letras">Empty when it found no room.</param>
    readonly record struct PopupPuesto(KuvraMain.Popup popup, int lado, Rect letras);

    List<PopupPuesto> popups = [], popupsAntes = [];

    void UbicarPopups(KuvraMain m)
    {
        (popups, popupsAntes) = (popupsAntes, popups);
        popups.Clear();
        if (Camera.Main is not { } cam) return;
        foreach (KuvraMain.Popup p in m.popups)
        {
            Vector3 pixel = cam.ToScreen(BentWorld.Bend(p.pos));
            if (pixel.Z < 0f || string.IsNullOrEmpty(p.txt)) continue;
            // Never above the stack. They rise below that limit too, or all of them would end in one heap.
            Vector2 centro = DePixeles(new(pixel.X, pixel.Y));
            centro.Y = MathF.Max(centro.Y, en.yFuerza + POPUPS_BAJO_FUERZA + SUBE_POPUP * (VIDA_POPUP - p.t));
            popups.Add(JuntoAOtros(p, Rect.Around(centro, AnchoTexto(p.txt, LETRA_POPUP) + 12f, LETRA_POPUP + 2f)));
        }
    }

    /// <summary>"+50" and "+25" from one bite must not read "+5025": the later one moves aside.</summary>
    PopupPuesto JuntoAOtros(in KuvraMain.Popup p, Rect r)
    {
        const float LEJOS = 420f;        // forty at once: nobody misses those that would stand farther off
        int lado = LadoDe(p);
        Rect letras = r;
        while (Estorbo(letras) is { IsEmpty: false } otro)   // always going one way it comes to an end
        {
            if (lado == 0) lado = r.Center.X < otro.Center.X ? -1 : 1;
            letras = letras with { X = lado > 0 ? otro.Right + 0.1f : otro.X - letras.Width - 0.1f };
        }
        bool entero = letras.X >= 0f && letras.Right <= anchoV && letras.Bottom <= altoV;
        return new(p, lado, entero && MathF.Abs(letras.X - r.X) <= LEJOS ? letras : default);
    }

    /// <summary>A popup only rises: its place on the ground and its text tell it from the others.</summary>
    int LadoDe(in KuvraMain.Popup p)
    {
        foreach (PopupPuesto antes in popupsAntes)
            if (antes.popup.pos.Flat() == p.pos.Flat() && antes.popup.txt == p.txt) return antes.lado;
        return 0;
    }

    Rect Estorbo(Rect r)
    {
        foreach (PopupPuesto otro in popups)
            if (r.Overlaps(otro.letras)) return otro.letras;
        return tablero.Estorbo(r);
    }

    void DibujarPopups()
    {
        foreach (var (p, _, letras) in popups)
        {
            if (letras.IsEmpty) continue;
            Piezas.Anotar("popup", letras);
            float a = 1f - Calc.Clamp01((p.t - 0.5f) / 0.7f);
            Color col = p.txt[0] switch { '-' => UiPack.Coral, '+' => UiPack.Amarillo, _ => p.col };
            Suelto(Holgado(letras), p.txt, stMedio, col.WithAlpha(a), LETRA_POPUP);
        }
    }
}
