namespace Kuvra;

/// <summary>
/// How an enemy storm throws houses: it sucks one in, carries it round, whirls it as a warning and lets go. The stalker and
/// the bosses each have one; which house, how long a pause and what flies then is theirs to say.
/// </summary>
sealed class CicloCasazo
{
    const float LLEGA = 0.9f;                       // seconds until a house that is sucked in counts as loaded
    const float REVOLEO = 4f;                       // times as fast it circles before the throw
    const float ENCOGE = 0.3f;                      // seconds of squash with which the warning begins

    public float aspirarT, cdLanzar;                // seconds until the next house, and until the next throw

    readonly CuerpoTormenta cuerpo;
    readonly CasaMunicion cascaron;                 // shows the loaded house
    bool municion;                                  // a house is loaded
    float municionEnVueloT;                         // seconds for which it is still coming in

    /// <summary>What is loaded or on its way.</summary>
    public string Tipo { get; private set; } = "Casa";

    /// <summary>Seconds left of the warning.</summary>
    public float TelegrafoT { get; private set; }

    public bool Apunta => TelegrafoT > 0f;
    public bool QuiereOtra => !municion && municionEnVueloT <= 0f && aspirarT <= 0f;

    /// <param name="primerTiro">Seconds until the first throw may begin.</param>
    public CicloCasazo(Node duenio, CuerpoTormenta cuerpo, float primerTiro)
    {
        this.cuerpo = cuerpo;
        cdLanzar = primerTiro;
        cascaron = CasaMunicion.Crear();
        cascaron.duenio = duenio;
    }

    /// <summary>Large and fixed: something to throw.</summary>
    public static bool EsCasa(Succionable s) => s.clase is 4 or 5 && s.EsCosaQuieta && !s.absorbido && s.tipo != "Obelisco" && s.Alive();

    // ── the steps, in the order of a frame ──────────────────────────────────
    public void Esperar(float dt)
    {
        if (cdLanzar > 0f) cdLanzar -= dt;
        if (aspirarT > 0f) aspirarT -= dt;
    }

    /// <summary>Something of this kind is on its way in.</summary>
    public void Aspirar(string tipo) => (Tipo, municionEnVueloT) = (tipo, LLEGA);

    public void Cargar(float dt)
    {
        if (municionEnVueloT <= 0f || (municionEnVueloT -= dt) > 0f) return;
        municion = true;
        cascaron.velMult = 1f;
        cascaron.MostrarTipo(Tipo);
        cascaron.Node.Active = true;
    }

    /// <summary>Begins a warning of so many seconds, if a house is loaded and its time has come.</summary>
    public void Amagar(float dura)
    {
        if (!municion || Apunta || cdLanzar > 0f) return;
        TelegrafoT = dura;
        cuerpo.squashT = ENCOGE;
        cascaron.velMult = REVOLEO;
        AudioKuvra.AvisoCasa();
    }

    /// <summary>A frame of the warning. True at its end: the house is let go, and the owner makes it fly.</summary>
    public bool Revolear(float dt)
    {
        TelegrafoT -= dt;
        if (Apunta) return false;
        Descargar();
        return true;
    }

    /// <summary>No house and no warning any more.</summary>
    public void Descargar()
    {
        municion = false;
        TelegrafoT = 0f;
        cascaron.Node.Active = false;
    }

    public void Soltar() => cascaron.Node.Destroy();
}
