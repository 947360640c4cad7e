namespace Kuvra;

// Power cards as a reward for three stars, and the pack that coins buy.
public partial class KuvraMain
{
    public const int PRECIO_SOBRE = 500;      // coins

    /// <summary>What <see cref="premioPaso"/> holds: he chooses one of three cards; with both hands full, then the one to give up.</summary>
    public const int PREMIO_ELIGE = 0, PREMIO_CAMBIA = 1;

    // Seconds of results: from then on a press skips the stars; the cards are offered; they open by themselves
    const float SALTAR_DESDE = 0.5f, PREMIO_DESDE = 6.5f, PREMIO_SOLO = 8f;

    public bool premioActivo, premioAbierto, premioResuelto;
    public int premioPaso = PREMIO_ELIGE;
    public readonly int[] cartas = new int[3];           // those on offer, by their place in the catalogue
    public int premioNueva = -1, cartaElegida = -1;      // places among those three
    public string premioTexto = "";
    public float cartasT, evaporandoT;

    public bool PremioPendiente => premioActivo && !premioResuelto;
    public bool PremioEnPantalla => PremioPendiente && premioAbierto;
    public static bool PuedeComprarSobre => Campania.Cartas().Count < Campania.MAX_CARTAS && Campania.CartaComprada.Length == 0;

    /// <summary>Three different cards; the results screen shows them when it is done with its stars.</summary>
    public void AbrirPremio()
    {
        if (Campania.EsElUltimo) return;
        List<int> mazo = [.. Enumerable.Range(0, PODER_IDS.Length)];
        for (int i = 0; i < cartas.Length; i++)
        {
            int k = Rng.Range(0, mazo.Count);
            cartas[i] = mazo[k];
            mazo.RemoveAt(k);
        }
        premioActivo = true;
        premioAbierto = premioResuelto = false;
        premioPaso = PREMIO_ELIGE;
        premioNueva = cartaElegida = -1;
        cartasT = evaporandoT = 0f;
        premioTexto = "";
    }

    void PasoPremio(float dt)
    {
        if (premioAbierto) PasoCartas(dt);
        else if (finalT < PREMIO_DESDE)
        {
            if (finalT > SALTAR_DESDE && AlgoPulsado()) finalT = PREMIO_DESDE;
        }
        else if (AlgoPulsado() || finalT > PREMIO_SOLO)
        {
            cartasT = 0f;
            premioAbierto = true;
        }
    }

    void PasoCartas(float dt)
    {
        cartasT += dt;
        if (premioPaso == PREMIO_ELIGE)
        {
            if (Input.WentDown(Key.D1)) ElegirPoder(0);
            else if (Input.WentDown(Key.D2)) ElegirPoder(1);
            else if (Input.WentDown(Key.D3)) ElegirPoder(2);
        }
        else if (Input.WentDown(Key.D1)) ReemplazarCartaPremio(0);
        else if (Input.WentDown(Key.D2)) ReemplazarCartaPremio(1);
        else if (Input.WentDown(Key.Escape)) VolverAlPremio();
    }

    static bool AlgoPulsado()
    {
        if (Input.AnyKeyWentDown || Input.MouseWentDown()) return true;
        for (int i = 0; i < Input.Touches.Count; i++)
            if (Input.Touches[i].Phase == TouchPhase.Began) return true;
        return false;
    }

    public void ElegirPoder(int idx)
    {
        // A press that opened the screen cannot also choose.
        if (!PremioPendiente || premioPaso != PREMIO_ELIGE || idx < 0 || idx >= cartas.Length || cartasT < 0.2f) return;
        if (!Campania.AgregarCarta(PODER_IDS[cartas[idx]]))   // both hands are full: one has to go
        {
            premioNueva = idx;
            premioPaso = PREMIO_CAMBIA;
            AudioKuvra.Ding();
            return;
        }
        CerrarPremio(idx);
    }

    public void ReemplazarCartaPremio(int slot)
    {
        if (!PremioPendiente || premioPaso != PREMIO_CAMBIA || premioNueva < 0) return;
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
        premioPaso = PREMIO_ELIGE;
        premioNueva = -1;
        AudioKuvra.Ding(0.5f, 0.8f);
    }

    void CerrarPremio(int idx)
    {
        premioResuelto = true;
        premioPaso = PREMIO_ELIGE;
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
            Anunciar(Idioma.T("main.sobre.sinplata"), 2f, prioritario: true);
            AudioKuvra.Puaj(0.6f);
            return false;
        }
        string[] posibles = [.. PODER_IDS.Where(p => !Campania.Cartas().Contains(p))];
        string id = posibles[Rng.Range(0, posibles.Length)];
        Campania.AgregarCarta(id);
        Campania.MarcarCompra(id);
        Equipar(id);   // the match behind the intro card is set up already
        Anunciar(Idioma.F("main.sobre.salio", TituloPoder(id)), 3f, prioritario: true);
        AudioKuvra.Campana(0.8f);
        flash = 0.4f;
        return true;
    }
}
