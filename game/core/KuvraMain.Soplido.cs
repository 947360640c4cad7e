namespace Kuvra;

// The blow: it sends probes back, overturns cars and throws people. With a house loaded it throws that instead.
public partial class KuvraMain
{
    internal const float SOPLIDO_ESPERA = 3f; // seconds until the next one
    const float SOPLIDO_CUESTA = 4f;          // strength
    const float SOPLIDO_MINIMO = 8f;          // strength below which there is no breath left
    const float SOPLIDO_RADIO = 13f;          // metres for a storm of scale 1

    public float soplidoCooldown, soplidoDenegadoT;
    public int contadorSoplidos, vuelcos;

    /// <summary>The blow overturned a vehicle.</summary>
    public void NotificarVuelco() => vuelcos++;

    void IntentarSoplar()
    {
        if (soplidoCooldown <= 0f && fuerza > SOPLIDO_MINIMO) { Soplar(); return; }
        AudioKuvra.Zap(0.25f, 0.5f);
        soplidoDenegadoT = 0.25f;
    }

    void Soplar()
    {
        bool lanzoCasa = boss.Alive() && PamperoNegro.LanzarCasaDelJugador();
        soplidoCooldown = SOPLIDO_ESPERA;
        contadorSoplidos++;
        TutorialKuvra.NotificarTerremoto();
        fuerza = MathF.Max(1f, fuerza - SOPLIDO_CUESTA);
        tornado.Squash();
        if (lanzoCasa)
        {
            camara.Sacudir(0.45f);
            camara.KickFov(7f);
            return;
        }

        Vector3 centro = Aca;
        float radio = (0.3f * tornado.escalaActual + 0.7f) * SOPLIDO_RADIO;
        for (int i = SondaProyectil.Todas.Count - 1; i >= 0; i--)
        {
            SondaProyectil sonda = SondaProyectil.Todas[i];
            if (sonda.Alive() && Vector3.Distance(sonda.Node.Position, centro) < 1.4f * radio) sonda.Reflejar();
        }
        if (rival.Alive() && Afuera(rival.Node.Position, centro, radio, out Vector3 haciaElRival)) rival.Empujar(22f * haciaElRival);
        for (int i = Succionable.Todos.Count - 1; i >= 0; i--)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive() || !Afuera(s.Node.Position, centro, radio, out Vector3 hacia)) continue;
            s.Node.Get<AutoNPC>()?.VolcarPorViento();
            s.Node.Get<PersonaNPC>()?.SalirVolando(8f * hacia + 7f * Vector3.UnitY);
            if (s.clase <= 2) s.EmpujarViento(2.2f * hacia);
        }

        Explotar(centro + 1.5f * Vector3.UnitY, new(0.9f, 0.95f, 1f), 45);
        camara.Sacudir(0.5f);
        camara.KickFov(6f);
        AudioKuvra.Whoosh(0.9f);
        if (boss.Alive()) PamperoNegro.SoplidoGlobal(this, centro, radio);
    }

    /// <summary>The level direction away from the centre, for whatever stands inside the radius but not on the spot.</summary>
    static bool Afuera(Vector3 pos, Vector3 centro, float radio, out Vector3 hacia)
    {
        Vector3 lejos = (pos - centro).Flat();
        float d = lejos.Length();
        hacia = d > 0f ? lejos / d : Vector3.Zero;
        return d >= 0.1f && d <= radio;
    }
}
