namespace Kuvra;

/// <summary>
/// A boss storm: a guardian of the obelisk, a member of a band, or the black storm itself. This file holds who it is, its
/// name, the lock on the obelisk and its end; how it comes, looks, fights, throws and falls stands in the others.
/// </summary>
public sealed partial class PamperoNegro : Behaviour
{
    // Only the main boss knows the race and the summoning; all others go from their entrance to the duel.
    public const int F_PRESENTACION = 0, F_CARRERA = 1, F_INVOCACION = 2, F_DUELO = 3, F_CAIDA = 4;
    public const float VIDA_MAX = 100f;
    public const float RASTRO_VIDA = 0.25f;         // share of the bar per second by which its trail follows

    const int PREMIO_MAYOR = 200, PREMIO_GUARDIAN = 75;   // coins
    const int CLASE_VEDADO = 7, CLASE_LIBRE = 6;    // of the obelisk; no storm swallows a 7

    /// <summary>Those that live, in order of their coming.</summary>
    public static readonly List<PamperoNegro> Vivos = [];

    // ── the one that counts ─────────────────────────────────────────────────
    public static PamperoNegro? Primario => Vivos.Count > 0 ? Vivos[0] : null;
    public static PamperoNegro? I => Primario;

    // ── who it is ───────────────────────────────────────────────────────────
    string claveNombre = "bosses.nombre.pamperonegro", claveAQuien = "bosses.aquien.pamperonegro";
    bool esMini;                                    // guardian or member of a band
    bool delAsalto;                                 // member of a band
    bool esGira;                                    // of the devastation tour
    bool ligero;                                    // a light body
    bool liberaObelisco = true;                     // frees the obelisk when it goes without a fight to the end
    int monedasPremio = PREMIO_MAYOR;
    Succionable? obelisco;

    public int fase;
    public float vidaMax = VIDA_MAX, vida = VIDA_MAX;
    public float golpeFlashT;                       // 0.45 after every hit
    public float vidaFracSuave = 1f;                // follows the health: the trail in the boss bar
    public float escala = CuerpoTormenta.ESCALA_NACE;   // the camera frames it by this
    float escalaObjetivo = 3.5f;

    public float VidaFrac => Calc.Clamp01(vida / vidaMax);
    public float EscalaPublica => escala;

    /// <summary>A large member of a band: calls lightning and lobs houses.</summary>
    bool JefeGrande => delAsalto && !ligero;

    /// <summary>The last of the last wave: heals.</summary>
    bool EsColosal => JefeGrande && !cejasEnLlamas;

    public string nombre => Idioma.T(claveNombre);

    // ── the obelisk ─────────────────────────────────────────────────────────
    static Succionable? BuscarObelisco()
    {
        for (int i = 0; i < Succionable.Todos.Count; i++)
            if (Succionable.Todos[i] is { tipo: "Obelisco", absorbido: false } o && o.Alive()) return o;
        return null;
    }

    static Succionable? vedado;                     // none while it is free

    /// <summary>No storm can swallow it yet: a boss is still to come, or to be beaten.</summary>
    public static bool ObeliscoVedado => vedado.Alive();
    public static void VedarObelisco() { if ((vedado = BuscarObelisco()) != null) vedado.clase = CLASE_VEDADO; }
    public static void LiberarObelisco() { if (vedado.Alive()) vedado.clase = CLASE_LIBRE; vedado = null; }

    // ── between fights ──────────────────────────────────────────────────────
    /// <summary>A new fight: every hint may be given again.</summary>
    public static void ResetPelea()
    {
        avisosDados = Aviso.Ninguno;
        ResetMunicion();
    }

    public static void ResetMunicion()
    {
        municionJugador = false;
        graciaEmpujonHasta = 0f;
        if (cascaronJugador.Alive()) cascaronJugador.Node.Active = false;
        Vivos.RemoveAll(static jefe => !jefe.Alive());
    }

    /// <summary>Hints that are given once in a fight.</summary>
    [Flags]
    enum Aviso { Ninguno = 0, Soplido = 1, Embestida = 2, Rafaga = 4, Casazo = 8, Cargado = 16, Escupida = 32, Rayos = 64 }

    static Aviso avisosDados;

    static void Avisar(KuvraMain m, Aviso cual, string clave, float dur = 3f)
    {
        if ((avisosDados & cual) != 0) return;
        avisosDados |= cual;
        m.Anunciar(Idioma.T(clave), dur, prioritario: true);
    }

    // ── the end ─────────────────────────────────────────────────────────────
    protected override void OnDestroy()
    {
        SoltarArsenal();
        Vivos.Remove(this);
        if (liberaObelisco && !derrotaCobrada) LiberarObelisco();   // nobody guards it any more
        SoltarReyerta();
        casazo?.Soltar();
        if (Vivos.Count == 0)
        {
            if (cascaronJugador.Alive()) cascaronJugador.Node.Destroy();   // at the end of a scene it may have gone first
            cascaronJugador = null;
            municionJugador = false;
        }
        cuerpo?.Soltar();
    }
}
