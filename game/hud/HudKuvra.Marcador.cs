namespace Kuvra;

// Score, clock and rival, in the upper corners.
public partial class HudKuvra
{
    const float ULTIMOS = 10.5f;         // seconds in which the clock warns

    float puntosVisF = -1f;              // the score as it rolls; negative before the first repaint
    TextoHecho puntosTxt, timerTxt, rivalTxt;

    static float Ahora => Clock.Now;     // stands still in a pause, as all pulses do

    void DibujarPuntos(KuvraMain m)
    {
        int v = m.puntos;
        if (KuvraMain.Grafica >= 2)
        {
            if (Gui.Repainting)
            {
                if (puntosVisF < 0f) puntosVisF = v;
                puntosVisF += (v - puntosVisF) * Calc.Follow(7f, Clock.Dt);
                if (MathF.Abs(v - puntosVisF) < 1.5f) puntosVisF = v;
            }
            if (puntosVisF >= 0f) v = Calc.Round(puntosVisF);
        }
        if (puntosTxt.Viejo(v)) puntosTxt.Txt = ConPuntos(v);

        // Long scores shrink before they run into the goal panel.
        float x = safeIzq + Segun(152f, 160f, 150f), libre = esVertical ? 620f : (PanelSuperior().X - 14f - x) / 0.86f;
        var r = new Rect(x, esVertical ? safeTop + 20f : 18f, MathF.Min(620f, libre), 96f);
        Matrix4x4 antes = AjusteHud.Abrir("puntos", r);
        Contorno(r, puntosTxt.Txt, stChico, EstiloHud.Texto("puntos", COL_DORADO), EstiloHud.Acento("puntos", COL_DORADO_OSC), Segun(58, 80, 64));
        AjusteHud.Cerrar(antes);
    }

    void DibujarTimer(KuvraMain m)
    {
        bool ancestral = m.ancestralActivo;
        float resta = ancestral ? 0f : MathF.Max(m.tiempoRestante, 0f);
        int s = (int)(Campania.modoDevastacion ? m.juegoT : resta);
        if (timerTxt.Viejo(s)) timerTxt.Txt = $"{s / 60}:{s % 60:00}";
        bool apura = !Campania.modoDevastacion && resta <= ULTIMOS;

        int t = Segun(52, 68, 52), tam = apura && !ancestral ? (int)(t * (1f + 0.12f * MathF.Abs(Calc.Sin(6f * Ahora)))) : t;
        float icono = 1.5f * t, texto = timerTxt.Txt.Length * t * 0.56f, p = 0.85f * icono + 6f + texto + 20f;
        float borde = anchoV - 40f - safeDer, x = borde - p, y = esVertical ? safeTop + 20f : 25f;
        var marco = new Rect(x - 0.2f * icono, y - 6f, p + 0.2f * icono + 6f, 92f);
        RectTimerV = AjusteHud.Ajustado("timer", marco, new(borde - texto - 14f - 1.15f * t, y, 1.15f * t + texto + 22f, 80f));

        Matrix4x4 antes = AjusteHud.Abrir("timer", marco);
        var renglon = new Rect(x + p - 540f, y, 520f, 80f);
        if (ancestral) Suelto(renglon, Idioma.T("hud.timer.ancestral"), stChicoDer, Arcoiris(0.7f), tam);
        else
        {
            UiPack.PlacaCrema(new(x, y, p, 80f), 1f, -1f);
            Sombra(renglon, timerTxt.Txt, stChicoDer, apura ? COL_ROJO : UiPack.Teal, tam);
            var reloj = new Rect(x - 0.15f * icono, y + 40f - 0.5f * icono, icono, icono);
            Matrix4x4 dentro = AjusteHud.Abrir("timer.reloj", reloj);
            UiPack.Reloj(reloj, 1f);
            AjusteHud.Cerrar(dentro);
        }
        if (m.avisoTiempoExtra > 0f)
            Suelto(LugarDelAviso(m, x - 0.15f * icono - 12f, y), m.textoTiempoExtra, stChicoDer, new(0.45f, 1f, 0.55f, Calc.Clamp01(2f * m.avisoTiempoExtra)), Segun(36, 44, 36));
        AjusteHud.Cerrar(antes);
        libreDerecha = y + 88f;
    }

    /// <summary>The bonus time stands between score or goal and the clock; on a narrow phone below everything on the right.</summary>
    Rect LugarDelAviso(KuvraMain m, float hasta, float y)
    {
        if (esVertical) return new(60f, safeTop + 42f, anchoV - 360f - safeDer, 48f);
        if (hasta - PanelSuperior().Right > 130f || Campania.Actual.objetivo == TipoObjetivo.Lista) return new(hasta - 520f, y + 12f, 520f, 56f);
        float bajo = SuenaAlerta(m) ? 288f : m.rival.Alive() ? YRival + 62f : 113f;
        return new(anchoV - 560f - safeDer, bajo, 520f, 56f);
    }

    /// <summary>Lower edge of what stands on the right so far, with some air.</summary>
    float libreDerecha;

    /// <summary>Round the colour circle in 1.25 seconds.</summary>
    static Color Arcoiris(float saturacion) => Color.FromHsv(Calc.Repeat(0.8f * Ahora, 1f), saturacion, 1f);

    /// <summary>On a phone the rival's line stands beside the list of goals or the forbidden plate: half the wider of both.</summary>
    static float MedioPanelMovil()
    {
        ConfigPueblo c = Campania.Actual;
        float lista = c is { objetivo: TipoObjetivo.Lista, listaTipos: { } tipos } ? tipos.Length * 103f + 16f : 0f;
        return MathF.Max(lista, c.prohibidoTipo != null ? 430f : 350f);
    }

    float YRival => Segun(safeTop + 96f, 150f, 122f);

    void DibujarRival(KuvraMain m, TornadoRival rival)
    {
        bool porBotin = rival.plan == TornadoRival.Plan.Botin;
        if (rivalTxt.Viejo(rival.puntos, (int)rival.plan, m.disputaActiva ? 1 : 0))
        {
            string clave = porBotin ? "hud.rival.botin" : m.disputaActiva ? "hud.rival.chico" : rival.plan == TornadoRival.Plan.Robar ? "hud.rival.roba" : "hud.rival.caza";
            rivalTxt.Txt = Idioma.F(clave, ConPuntos(rival.puntos));
        }
        bool late = porBotin || rival.puntos > m.puntos;
        int z = (int)((late ? 1f + 0.06f * Calc.Sin(8f * Ahora) : 1f) * Segun(26, 34, 27));
        float h = Segun(50f, 56f, 56f), insignia = Segun(38f, 44f, 40f), y = YRival;
        float tope = apaisadoMovil ? MathF.Min(560f, anchoV * 0.5f - safeDer - MedioPanelMovil() - 52f) : 560f;
        float w = MathF.Min(1.1f * h + Letras(rivalTxt.Txt) * z * 0.6f, tope), x = anchoV - 40f - safeDer - w;

        Matrix4x4 antes = AjusteHud.Abrir("rival", new(anchoV - 20f - MathF.Min(550f, tope) - safeDer, y - 4f, MathF.Min(550f, tope), h + 8f));
        Color col = rival.plan == TornadoRival.Plan.Cazar && m.puntos >= rival.puntos ? UiPack.Teal
            : porBotin ? UiPack.Coral.WithAlpha(0.7f + 0.3f * Calc.Sin(7f * Ahora)) : UiPack.Coral;
        UiPack.PlacaTexto(new(x, y, w, h), rivalTxt.Txt, z, false, -1, 1f, col, 0.55f * insignia);
        UiPack.Badge(new(x + w - 0.6f * insignia, y - 0.22f * insignia, insignia, insignia), NUMS[Calc.Clamp(rival.nivel, 0, 60)], 1f);
        AjusteHud.Cerrar(antes);
        libreDerecha = y + h + 8f;
    }
}
