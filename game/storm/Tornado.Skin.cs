namespace Kuvra;

/// <summary>The equipped or tried-on skin on the storm.</summary>
public partial class Tornado
{
    /// <summary>The two colours of the storm's energy.</summary>
    public Color estelaA = new(0.05f, 0.8f, 1f), estelaB = new(1f, 0.06f, 0.6f);

    public Node? sombrero, accesorio;
    public int sombreroIdxActual = -1, accesorioIdxActual = -1;

    public void AplicarSkin() => AplicarSkin(Skins.Equipado(Skins.CAT_COLOR), Skins.Equipado(Skins.CAT_OJOS),
        Skins.Equipado(Skins.CAT_SOMBRERO), Skins.Equipado(Skins.CAT_ESTELA), Skins.Equipado(Skins.CAT_ACCESORIO));

    public void AplicarSkin(int idxColor, int idxOjos, int idxSombrero, int idxEstela, int idxAccesorio)
    {
        if (!visual.Alive() || matsConos.Count == 0) return;
        VestirColor(Elegida(Skins.COLORES, idxColor));
        VestirOjos(Elegida(Skins.OJOS, idxOjos));
        VestirEstela(Elegida(Skins.ESTELAS, idxEstela));

        if (idxSombrero != sombreroIdxActual || (idxSombrero >= 1 && !sombrero.Alive()))
        {
            sombreroIdxActual = idxSombrero;
            Quitar(visual, "Sombrero");
            sombrero = idxSombrero >= 1 ? ConstruirSombrero(idxSombrero) : null;
        }
        if (cara.Alive() && (idxAccesorio != accesorioIdxActual || (idxAccesorio >= 1 && !accesorio.Alive())))
        {
            accesorioIdxActual = idxAccesorio;
            Quitar(cara, "Accesorio");
            accesorio = idxAccesorio >= 1 ? ConstruirAccesorio(idxAccesorio) : null;
        }
    }

    static Skins.Opcion Elegida(Skins.Opcion[] opciones, int idx) => opciones[Calc.Clamp(idx, 0, opciones.Length - 1)];

    /// <summary>A hat or an extra by its number; past the last one there is nothing to put on.</summary>
    static Skins.Opcion Prenda(Skins.Opcion[] prendas, int idx) => idx >= 0 && idx < prendas.Length ? prendas[idx] : default;

    void VestirColor(Skins.Opcion color)
    {
        int n = matsConos.Count;
        for (int i = 0; i < n; i++)
        {
            coloresBase[i] = ColorLaja(i, color.a, color.b, n > 1 ? i / (n - 1f) : 0f);
            if (!ancestral) matsConos[i].BaseColor = coloresBase[i];
        }
        coloresLimpios = true;
    }

    void VestirOjos(Skins.Opcion ojos)
    {
        colPupilaSkin = ojos.a;
        // The red eyes of a furious storm keep their colour until it calms down.
        if (expr != Expresion.Endemoniado) PintarPupilas(ojos.a);
        else colPupActual = ojos.a;
    }

    void VestirEstela(Skins.Opcion estela)
    {
        estelaA = estela.a.WithAlpha(1f);
        estelaB = estela.b.WithAlpha(1f);
        if (!motas.Alive()) return;
        motas.ColorA = estela.a;
        motas.ColorB = estela.b;
        motas.Clear();
    }

    static void Quitar(Node padre, string nombre)
    {
        for (int i = padre.ChildCount - 1; i >= 0; i--)
            if (padre[i].Name == nombre) padre[i].Destroy();
    }

    public void ChispasDeProbador() =>
        VfxKuvra.Soltar("Sparkle_ellow", Node.Position + new Vector3(0f, 4.2f * escalaActual, 0f), 0.8f + 0.4f * escalaActual, 2f);

    /// <summary>A hat on a cushion of cloud, tilted, and never quite still.</summary>
    public Node ConstruirSombrero(int idx)
    {
        var raiz = new Node("Sombrero", visual, new(0f, SOMBRERO_Y, 0f)) { LocalEuler = new(0f, 0f, -9f) };
        raiz.Add<GiroSimple>().velocidad = 24f;
        Fabrica.PuffGO("AlmohadonNube", raiz, new(0f, -0.7f, 0f), 3.4f, new(0.95f, 0.95f, 1f, 0.8f));
        Guardarropa.Poner(raiz, Prenda(Skins.SOMBREROS, idx));
        return raiz;
    }

    /// <summary>Made for eyes at their usual distance, and stretched to the real one.</summary>
    public Node ConstruirAccesorio(int idx)
    {
        var raiz = new Node("Accesorio", cara) { LocalScale = new(ojoSepX / 1.1f, 1f, 1f) };
        Guardarropa.Poner(raiz, Prenda(Skins.ACCESORIOS, idx));
        return raiz;
    }
}
