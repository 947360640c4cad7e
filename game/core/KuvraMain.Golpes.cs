namespace Kuvra;

// What hurts the storm: probes and shells, a boss's lightning, thrown houses.
public partial class KuvraMain
{
    const float CASAZO_GRACIA = 1.2f;         // seconds after a house in which no other one hurts

    public int sondasTotales;                 // hits by probes, boss lightning and thrown houses
    public float casazoGraciaHasta;
    public bool derrotaPorCasazo;

    bool Intocable => estado != Estado.Juego || victoria || EnMudanza;

    /// <summary>The paper shield: the hit becomes confetti.</summary>
    bool Rebota(Vector3 pos)
    {
        if (!Rng.Chance(escudoProb)) return false;
        Explotar(pos, new(1f, 0.6f, 0.9f), 25);
        Anunciar(Idioma.T("main.golpe.papelitos"), 1.5f);
        AudioKuvra.Pop(1);
        return true;
    }

    void Doler(float cuanto)
    {
        sondasRecibidas++;
        sondasTotales++;
        tornado.Golpe();
        fuerza = MathF.Max(0f, fuerza - cuanto);
        fuerzaMinima = MathF.Min(fuerzaMinima, fuerza);
        Vibrar();
    }

    /// <summary>A probe, or something else that hurts as much.</summary>
    /// <param name="dice">Key of what is said about it; none when nothing needs to be said.</param>
    public void SondaImpacto(Vector3 pos, string? dice = "main.golpe.sonda.calambre")
    {
        if (Intocable || Rebota(pos)) return;
        Doler(1.5f * DanioSondaActual);
        calambreT = MathF.Max(calambreT, nivel <= 3 ? 1.4f : nivel == 4 ? 0.98f : 0.7f);
        camara.Sacudir(0.8f);
        Explotar(pos, new(0.4f, 0.95f, 1f), 40);
        AudioKuvra.GolpeSonda();
        if (dice != null) Anunciar(Idioma.T(dice), 1.6f);
        if (fuerza <= 0f) Derrotar();
    }

    public void GolpeDeRayoJefe(Vector3 pos)
    {
        if (Intocable || Rebota(pos)) return;
        Doler(nivel >= Tornado.NIVEL_MAX ? 12f : 16f);
        calambreT = MathF.Max(calambreT, nivel < 4 ? 0.8f : 0.5f);
        camara.Sacudir(0.95f);
        Explotar(pos + Vector3.UnitY, new(0.55f, 0.9f, 1f), 45);
        AudioKuvra.GolpeRayo();
        Anunciar(Idioma.T("main.golpe.rayojefe"), 1.8f);
        if (fuerza <= 0f) Derrotar();
    }

    public bool CasazoEnGracia => Clock.Now < casazoGraciaHasta;

    /// <summary>A whole house. True when it hurt.</summary>
    public bool GolpeDeCasazo(Vector3 pos, float dmg, Vector3 empuje)
    {
        if (Intocable || CasazoEnGracia || Rebota(pos)) return false;
        casazoGraciaHasta = Clock.Now + CASAZO_GRACIA;
        Doler(nivel >= Tornado.NIVEL_MAX ? dmg * 0.7f : dmg);
        tornado.Empujar(empuje);
        camara.Sacudir(1.1f);
        camara.KickFov(7f);
        Explotar(pos, new(1f, 0.55f, 0.25f), 40);
        AudioKuvra.GolpeCasa();
        HitStopPublico(0.12f);
        Anunciar(Idioma.T("main.golpe.casazo"), 2f);
        if (fuerza <= 0f)
        {
            derrotaPorCasazo = true;
            Derrotar();
        }
        return true;
    }

    /// <summary>Two storms touch. Only noise: whoever ran into the player pushes him.</summary>
    public void ChoqueDeTormentas(Vector3 punto)
    {
        camara.Sacudir(1.3f);
        camara.KickFov(8f);
        Explotar(punto + 3f * Vector3.UnitY, Color.White, 70);
        EyectarEscombros(6, punto + 4f * Vector3.UnitY);
        AudioKuvra.Pop(5);
        AudioKuvra.Trueno(0.7f);
        Vibrar();
        TutorialKuvra.NotificarChoque();
        if (anuncioT <= 0f) Anunciar(Idioma.T("main.choque"), 2f);
    }
}
