namespace Kuvra;

// Power cards as a reward for three stars, and the pack that coins buy.
public partial class KuvraMain
{
    public const int PRECIO_SOBRE = 500;      // coins

    public bool PremioPendiente => premioActivo && !premioResuelto;
    public bool PremioEnPantalla => PremioPendiente && premioAbierto;
    public static bool PuedeComprarSobre => Campania.Cartas().Count < 2 && Campania.CartaComprada.Length == 0;

    /// <summary>Three different cards; the results screen shows them when it is done with its stars.</summary>
    public void AbrirPremio()
    {
        if (Campania.actual >= Campania.CANT_PUEBLOS - 1) return;
        List<int> mazo = [.. Enumerable.Range(0, PODER_IDS.Length)];
        for (int i = 0; i < cartas.Length; i++)
        {
            int k = Rng.Range(0, mazo.Count);
            cartas[i] = mazo[k];
            mazo.RemoveAt(k);
        }
        premioActivo = true;
        premioAbierto = premioResuelto = false;
        premioPaso = 0;
        premioNueva = cartaElegida = -1;
        cartasT = evaporandoT = 0f;
        premioTexto = "";
    }

    public void ElegirPoder(int idx)
    {
        // A press that opened the screen cannot also choose.
        if (!PremioPendiente || premioPaso != 0 || idx < 0 || idx >= cartas.Length || cartasT < 0.2f) return;
        if (!Campania.AgregarCarta(PODER_IDS[cartas[idx]]))   // both hands are full: one has to go
        {
            premioNueva = idx;
            premioPaso = 1;
            AudioKuvra.Ding();
            return;
        }
        CerrarPremio(idx);
    }

    public void ReemplazarCartaPremio(int slot)
    {
        if (!PremioPendiente || premioPaso != 1 || premioNueva < 0) return;
        Campania.ReemplazarCarta(slot, PODER_IDS[cartas[premioNueva]]);
        CerrarPremio(premioNueva);
    }

    public void RechazarPremio()
    {
        if (PremioPendiente) CerrarPremio(-1);
    }

    public void VolverAlPremio()
    {
        if (!PremioPendiente) return;
        premioPaso = 0;
        premioNueva = -1;
        AudioKuvra.Ding(0.5f, 0.8f);
    }

    void CerrarPremio(int idx)
    {
        premioResuelto = true;
        premioPaso = 0;
        cartaElegida = idx;
        evaporandoT = 0.8f;
        premioTexto = TextoInventario();
        AudioKuvra.Ding();
        flash = MathF.Max(flash, 0.5f);
    }

    /// <summary>A card that the player does not hold yet, for coins.</summary>
    public bool ComprarSobre()
    {
        if (!PuedeComprarSobre) return false;
        if (!Skins.GastarMonedas(PRECIO_SOBRE))
        {
            Anunciar(Idioma.T("main.sobre.sinplata"), 2f, true);
            AudioKuvra.Puaj(0.6f);
            return false;
        }
        string[] posibles = [.. PODER_IDS.Where(p => !Campania.Cartas().Contains(p))];
        string id = posibles[Rng.Range(0, posibles.Length)];
        Campania.AgregarCarta(id);
        Campania.MarcarCompra(id);
        Equipar(id);   // the match behind the intro card is set up already
        Anunciar(Idioma.F("main.sobre.salio", TituloPoder(id)), 3f, true);
        AudioKuvra.Campana(0.8f);
        flash = 0.4f;
        return true;
    }
}
