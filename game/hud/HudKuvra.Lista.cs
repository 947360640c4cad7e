namespace Kuvra;

// The shopping list of a town: one chip for each type of object.
public partial class HudKuvra
{
    const float SEP_CHIPS = 16f, SEP_FILAS = 14f;

    TextoHecho[] chipCuentaTxt = [];
    string[] chipNombreTxt = [];         // shown when a type has no picture
    (int pueblo, int version) chipsDe = (-1, 0);

    public void PrepararChips()
    {
        string[] tipos = Campania.Actual.listaTipos!;
        if (chipsDe == (Campania.actual, Idioma.Version) && chipCuentaTxt.Length == tipos.Length) return;
        chipsDe = (Campania.actual, Idioma.Version);
        chipCuentaTxt = new TextoHecho[tipos.Length];
        chipNombreTxt = [.. tipos.Select(t => Idioma.Plural(t, 2))];
    }

    public void DibujarObjetivoLista(KuvraMain m)
    {
        PrepararChips();
        ConfigPueblo c = Campania.Actual;
        string[] tipos = c.listaTipos!;
        int n = tipos.Length, columnas = esVertical && n >= 5 ? 4 : n, filas = columnas < n ? 2 : 1;
        bool pcTactil = !esVertical && !apaisadoMovil && KuvraMain.EsTactil;
        float icono = pcTactil ? 68f : Segun(94f, 96f, 54f), aire = Segun(10f, 10f, 8f), ancho = pcTactil ? 146f : Segun(200f, 190f, 128f);
        float cuenta = pcTactil ? 36f : Segun(46f, 46f, 30f), cabecera = Segun(70f, 66f, 56f), alto = icono + 2f * aire + cuenta + 6f;

        float total = columnas * ancho + (columnas - 1) * SEP_CHIPS, y0 = esVertical ? safeTop + 150f : 10f;
        float cuerpo = (filas == 2 ? SEP_FILAS : 0f) + alto * filas + 30f, x = (anchoV - total) * 0.5f;
        var marco = new Rect(x - 24f, y0, total + 48f, cuerpo + cabecera + 8f);
        Matrix4x4 antes = AjusteHud.Abrir("objetivos", marco);
        RectObjetivoV = AjusteHud.Ajustado("objetivos", marco);

        float hCab = cabecera - 14f;
        if (EstiloHud.FondoVisible("objetivos")) UiPack.TarjetaConCabecera(new(marco.X, y0 + 4f, marco.Width, cuerpo + cabecera - 14f), hCab, out _, out _, 1f);
        string titulo = Idioma.T("hud.obj.titulo");
        var renglon = new Rect(marco.X + 0.24f * hCab, y0 + 4f, marco.Width - 0.48f * hCab, hCab);
        TextoPlano(renglon, titulo, stMedio, EstiloHud.Texto("objetivos", UiPack.Crema), UiPack.TamQueEntra(titulo, stMedio, Calc.Round(0.66f * hCab), renglon.Width));

        for (int i = 0; i < n; i++)
        {
            int fila = i / columnas, enFila = fila == 0 ? columnas : n - columnas;
            float izq = (anchoV - (ancho * enFila + SEP_CHIPS * (enFila - 1))) * 0.5f;
            var chip = new Rect(izq + (ancho + SEP_CHIPS) * (i % columnas), y0 + cabecera - 6f + (alto + SEP_FILAS) * fila, ancho, alto);
            float salto = i < m.chipPopT.Length && m.chipPopT[i] > 0f ? 1f + 0.12f * Calc.Sin(Calc.PI * (1f - m.chipPopT[i] / 0.45f)) : 1f;
            chip = Rect.Around(chip.Center, ancho * salto, alto * salto);
            DibujarChip(m, i, chip, salto, icono, aire, cuenta, pcTactil);
        }
        AjusteHud.Cerrar(antes);
    }

    /// <param name="k">1, or more while the chip jumps for joy.</param>
    void DibujarChip(KuvraMain m, int i, Rect r, float k, float icono, float aire, float cuenta, bool pcTactil)
    {
        ConfigPueblo c = Campania.Actual;
        string tipo = c.listaTipos![i];
        int pide = c.listaCants![i], hecho = Math.Min(m.TragadosDe(tipo), pide);
        bool falta = hecho < pide;
        bool lejos = falta && Campania.ClaseDe(tipo) > m.nivel && !m.ancestralActivo && !m.PoderEnUso("gigante");

        UiPack.TarjetaEnergia(r, 1f);
        if (!falta) RectR(r, new(0.2f, 0.8f, 0.35f, 0.22f), 16f);
        BordeR(r, falta ? new(0.88f, 0.73f, 0.51f) : COL_VERDE, falta ? 1.5f : 2.5f, 18f);

        float lado = icono * k;
        var dibujo = new Rect(r.Center.X - lado * 0.5f, r.Y + aire * k, lado, lado);
        if (IconoItem(tipo) is { } foto) Gui.Image(dibujo, foto, Color.White.WithAlpha(!falta ? 0.55f : lejos ? 0.45f : 1f), ImageFit.Fit, 10f);
        else Sombra(dibujo, chipNombreTxt[i], stMedio, COL_TINTA.WithAlpha(falta ? 0.95f : 0.5f), Fz(esVertical || apaisadoMovil ? 22 : 16));
        if (lejos) UiPack.Candado(new(r.Right - lado * 0.5f - 6f, r.Y + 6f, lado * 0.5f, lado * 0.5f), 0.95f);

        float y = r.Y + (icono + aire + 6f) * k;
        if (falta)
        {
            if (chipCuentaTxt[i].Viejo(hecho)) chipCuentaTxt[i].Txt = $"{hecho}/{pide}";
            Sombra(new(r.X + 8f, y, r.Width - 16f, cuenta * k), chipCuentaTxt[i].Txt, stMedio, UiPack.Ciruela, esVertical ? Fz(32) : apaisadoMovil ? Fz(34) : pcTactil ? 24 : 22);
        }
        else
        {
            float tilde = cuenta * k - 8f;
            UiPack.Tilde(new(r.Center.X - tilde * 0.5f, y + 4f, tilde, tilde), 1f);
        }
    }
}
