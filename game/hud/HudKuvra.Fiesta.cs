namespace Kuvra;

// The party after the last town: the campaign in four lines, a dedication, and the way home.
public partial class HudKuvra
{
    // Seconds since the results opened.
    public static readonly float[] FIN_BEATS = [3f, 4.4f, 5.8f, 7.2f];
    public const float FIN_DEDICATORIA = 10.8f;
    const float FIN_PUERTA = 15f;

    // Icons of the three rows below the headline.
    static readonly int[] FIN_ICONOS = [0, UiPack.ICO_ESTRELLA, UiPack.ICO_MONEDA, UiPack.ICO_VIENTO];

    int finLineasSonadas, finTapFrame = -1;

    void DibujarFinDeFiesta(KuvraMain m)
    {
        SaltarBeat(m);
        float t = m.finalT;
        if (t < 2f) finLineasSonadas = 0;
        OscurecerSuelo(0.45f * Calc.Clamp01(t / 2f));

        float a = t < FIN_DEDICATORIA ? 1f : Calc.Clamp01(1f - 3.5f * (t - FIN_DEDICATORIA));
        if (a > 0.01f) DibujarNumeros(m, t, a);
        if (t >= FIN_DEDICATORIA + 0.3f && finDedFrase.Length > 0) DibujarDedicatoria(Calc.Clamp01((t - FIN_DEDICATORIA - 0.3f) / 0.8f));
        if (t >= FIN_PUERTA) DibujarSalidaFiesta(m, Calc.Clamp01(2f * (t - FIN_PUERTA)));
    }

    /// <summary>The lower part of the town, without an edge against the upper one.</summary>
    void OscurecerSuelo(float a)
    {
        float desde = EnPixel(0.52f * altoV), lleno = EnPixel(0.72f * altoV);
        var noche = new Color(0.1f, 0.05f, 0.18f, a);
        Gui.Fill(new(0f, desde, anchoV, lleno - desde), noche.WithAlpha(0f), noche, 0f);
        Gui.Fill(new(0f, lleno, anchoV, altoV - lleno + 20f), noche);
    }

    /// <summary>A tap or a key goes on to the next beat; one press counts once, however many passes see it.</summary>
    void SaltarBeat(KuvraMain m)
    {
        bool toque = Gui.Event.Kind == GuiEventKind.KeyDown || Gui.Event is { Kind: GuiEventKind.MouseDown, Button: 0 };
        if (!toque || m.finalT <= 0.6f || finTapFrame == Clock.Frame) return;
        finTapFrame = Clock.Frame;
        foreach (float beat in FIN_BEATS)
            if (m.finalT < beat) { m.finalT = beat; return; }
        if (m.finalT < FIN_PUERTA) m.finalT = m.finalT < FIN_DEDICATORIA ? FIN_DEDICATORIA : FIN_PUERTA;
    }

    void DibujarNumeros(KuvraMain m, float t, float a)
    {
        int filas = 0;
        for (int k = 0; k < finLineas.Length; k++)
        {
            if (finLineas[k] == null) continue;
            if (k > 0) filas++;
            if (!Gui.Repainting || t < FIN_BEATS[k] || k < finLineasSonadas) continue;
            finLineasSonadas = k + 1;
            AudioKuvra.Ding(0.8f, 1f + 0.12f * k);
            m.flash = MathF.Max(m.flash, 0.25f);
        }

        float w = MathF.Min(anchoV - 80f, Segun(900f, 880f, 1020f)), h = Segun(78f, 74f, 64f), hCab = Segun(104f, 96f, 86f);
        float sep = Calc.Round(0.26f * h), margen = Calc.Round(0.42f * h);
        float hTarjeta = hCab + 2f * margen + h * Math.Max(1, filas) + sep * Math.Max(0, filas - 1);
        var r = new Rect((anchoV - w) * 0.5f, esVertical ? safeTop + 0.15f * altoV : Segun(0f, 116f, 104f), w, hTarjeta);
        Matrix4x4 antes = AjusteHud.Abrir("finfiesta.numeros", new(r.X - 12f, r.Y - 52f, w + 60f, hTarjeta + 64f));
        UiPack.TarjetaConCabecera(r, hCab, out Rect cabecera, out Rect cuerpo, 0.96f * a);
        cabecera = cabecera with { Height = hCab };
        if (t >= FIN_BEATS[0] && finLineas[0] is { } titulo)
        {
            Matrix4x4 quieta = Gui.Matrix;
            float k = 1f + 1.2f * MathF.Max(0f, FIN_BEATS[0] + 0.35f - t);
            Gui.Matrix = Gui.ScaleAbout(cabecera.Center, k, k) * quieta;
            SombraA(new(r.X + 0.32f * hCab, r.Y, w - 0.64f * hCab, hCab), titulo, stGrande, UiPack.Crema, Calc.Round(0.56f * hCab), a);
            Gui.Matrix = quieta;
        }

        float y = cuerpo.Y + margen;
        for (int k = 1; k < finLineas.Length; k++)
        {
            if (finLineas[k] is not { } linea) continue;
            float u = t - FIN_BEATS[k];
            if (u >= 0f)
            {
                float sube = 54f * MathF.Max(0f, 0.22f - u);
                DibujarFilaFiesta(new(cuerpo.X + margen, y + sube, cuerpo.Width - 2f * margen, h), linea, FIN_ICONOS[k], a * Calc.Clamp01(u / 0.22f));
            }
            y += h + sep;
        }
        if (t >= FIN_BEATS[0])
        {
            float corona = Segun(104f, 110f, 96f);
            UiPack.Corona(new(r.Right - 0.66f * corona, r.Y - 0.44f * corona, corona, corona), a);
        }
        AjusteHud.Cerrar(antes);
    }

    void DibujarFilaFiesta(Rect r, string linea, int icono, float a)
    {
        float h = r.Height, e = 0.74f * h;
        UiPack.CapsulaTeal(r, a);
        var disco = new Rect(r.X + 0.15f * h, r.Center.Y - 0.5f * e, e, e);
        UiPack.PlacaCrema(disco, a, 0.5f * e);
        UiPack.IconoCartoon(disco.Inset(0.16f * e), icono, a);
        float x = disco.Right + 12f;
        SombraA(new(x, r.Y, r.Right - 0.34f * h - x, h), linea, stMedio, UiPack.Crema, Calc.Round(0.52f * h), a);
    }

    void DibujarDedicatoria(float a)
    {
        int tam = Segun(40, 42, 38);
        float w = MathF.Min(anchoV - 80f, Segun(900f, 880f, 1020f)), hFrase = Calc.Round(1.7f * tam), hAutor = finDedAutor != null ? Calc.Round(1.3f * tam) : 0f, margen = Calc.Round(0.85f * tam);
        var r = new Rect((anchoV - w) * 0.5f, 0.42f * altoV, w, hFrase + hAutor + 2f * margen);
        Matrix4x4 antes = AjusteHud.Abrir("finfiesta.dedicatoria", r.Inset(-8f));
        UiPack.TarjetaEnergia(r, 0.96f * a);
        var linea = new Rect(r.X + margen, r.Y + margen, w - 2f * margen, hFrase);
        SombraA(linea, finDedFrase, stMedio, UiPack.Teal, tam, a);
        if (finDedAutor != null) SombraA(new(linea.X, linea.Bottom, linea.Width, hAutor), finDedAutor, stMedio, UiPack.TealClaro, Calc.Round(0.8f * tam), a);
        AjusteHud.Cerrar(antes);
    }

    void DibujarSalidaFiesta(KuvraMain m, float a)
    {
        float w = Segun(820f, 640f, 480f), h = Segun(120f, 122f, 92f);
        var boton = new Rect((anchoV - w) * 0.5f, esVertical ? altoV - 420f : Segun(0f, 810f, 830f), w, h);
        Matrix4x4 antes = AjusteHud.Abrir("finfiesta.menu", boton.Inset(-10f));
        UiPack.HaloBoton(boton, a * (0.3f + 0.2f * Calc.Sin(3.5f * Clock.Now)), UiPack.Tono.Verde, 7f);
        bool salir = UiPack.Boton(boton, ConTecla("hud.boton.menu", "hud.boton.menu.pc"), Segun(44, 44, 32), UiPack.Tono.Verde);
        AjusteHud.Cerrar(antes);

        string invita = Idioma.T("hud.fin.devastacion");
        int tam = Segun(28, 30, 22);
        float hPlaca = Segun(56f, 60f, 46f), wPlaca = MathF.Min(anchoV - 80f, 2.4f * hPlaca + 0.66f * tam * Letras(invita));
        var placa = new Rect((anchoV - wPlaca) * 0.5f, boton.Bottom + (esVertical ? 26f : 18f), wPlaca, hPlaca);
        antes = AjusteHud.Abrir("finfiesta.devastacion", placa);
        UiPack.PlacaTexto(placa, invita, tam, true, UiPack.ICO_CALAVERA, 0.9f * a, null, 0f);
        AjusteHud.Cerrar(antes);
        if (salir) m.IrAlMenu();
    }
}
