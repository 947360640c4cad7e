namespace Kuvra;

// The more the storm eats, the higher the alert; the higher the alert, the more storm chasers come.
public partial class KuvraMain
{
    const int ALERTA_MAX = 5;
    const float CALOR_CEDE = 0.35f;           // alert that fades per second
    const int CAMIONETAS_TOPE = 8;            // trucks in the tour

    public float calor;                       // bites raise it, time cools it
    public int alerta;                        // its whole steps
    public bool sirenaAnunciada;
    public readonly List<CazatormentaNPC> cazadores = [];

    void ActualizarAlerta(float dt)
    {
        ConfigPueblo pueblo = Campania.Actual;
        calor = MathF.Max(pueblo.alertaInicial, calor - CALOR_CEDE * dt);
        int ahora = Math.Min(Calc.Floor(calor), ALERTA_MAX);
        if (Campania.modoDevastacion) ahora = Calc.Clamp(Math.Max(ahora, oleada), 1, ALERTA_MAX);
        if (ahora > alerta) AudioKuvra.Sirena(0.5f);
        alerta = ahora;
        if (alerta < 2 || sirenaAnunciada || pueblo.sinCazatormentas || boss.Alive() || AvisoFresco) return;   // the first towns have nobody to send
        sirenaAnunciada = true;
        Anunciar(Idioma.T("main.aviso.cazatormentas"), 3.5f, prioritario: true);
    }

    void GestionarCazadores()
    {
        ConfigPueblo pueblo = Campania.Actual;
        if (pueblo.sinCazatormentas) return;
        int activos = 0;
        for (int i = cazadores.Count - 1; i >= 0; i--)
        {
            if (!cazadores[i].Alive()) cazadores.RemoveAt(i);
            else if (!cazadores[i].retirada) activos++;
        }
        if (boss.Alive()) return;

        int hacenFalta = Campania.modoDevastacion
            ? Math.Min(oleada, CAMIONETAS_TOPE)
            : Math.Min(pueblo.maxCamionetas, alerta switch { >= 5 => 3, >= 3 => 2, 2 => 1, _ => 0 });
        while (cazadores.Count < hacenFalta)
        {
            cazadores.Add(CazatormentaNPC.Crear(EntradaDelPueblo()));
            activos++;
            Hint("cazatormentas", Idioma.T(EsTactil ? "main.hint.cazatormentas.tactil" : "main.hint.cazatormentas"));
        }
        if (activos > hacenFalta) cazadores.FindLast(c => !c.retirada)!.retirada = true;   // one a frame
    }

    /// <summary>The trucks that are in town now drive off it.</summary>
    internal void RetirarCazadores()
    {
        foreach (CazatormentaNPC c in cazadores)
            if (c.Alive()) c.retirada = true;
    }

    /// <summary>Where a street leaves the town, on dry land if it can be had.</summary>
    public static Vector3 EntradaDelPueblo()
    {
        Vector3 lugar;
        int otraVez = 8;
        do
        {
            List<float> calles = GeneradorPueblo.CallesCoords;
            float calle = calles.Count > 0 ? calles[Rng.Range(0, calles.Count)] : 0f;
            bool enX = Rng.Below1() > 0.5f;
            float borde = (Rng.Unit() > 0.5f ? 1f : -1f) * (GeneradorPueblo.MITAD - 4f);
            lugar = enX ? new(borde, 0f, calle) : new(calle, 0f, borde);
        }
        while (GeneradorPueblo.EsAguaEnMundo(lugar.X, lugar.Z) && otraVez-- > 0);
        return lugar;
    }
}
