namespace Kuvra;

// The golden loot: locked until the goal is met, then a race for it.
public partial class KuvraMain
{
    const float TIEMPO_DISPUTA = 20f;         // seconds that the race has at least
    const int PUNTOS_BOTIN = 250;

    internal static readonly Color ORO = new(1f, 0.85f, 0.3f);

    public bool disputaActiva;
    public float disputaT;                    // seconds of the race; they stay when it is over
    public EstadoBotin botinEstadoRonda;
    public bool botinRecuperadoRonda;
    public int monedasBotinRonda;
    public float avisoCandadoT;               // somebody pulled at the padlock; the HUD warns earlier, by a notice of its own
    public bool avisoCandadoDado;

    /// <summary>It stands, and no storm has it yet.</summary>
    internal static Succionable? BotinEnPie => GeneradorPueblo.BotinActual is { absorbido: false } b && b.Alive() ? b : null;

    public bool BotinVivo => BotinEnPie != null;
    public Vector3? PosBotin => BotinEnPie?.Node.Position;

    /// <summary>The race is on and nobody has won it. Its protection against defeat, <see cref="disputaActiva"/>, lasts until the victory.</summary>
    public bool CorrenPorElBotin => disputaActiva && BotinVivo;

    /// <summary>Open or not, the storm could not swallow it yet.</summary>
    public bool BotinMuyGrande => BotinEnPie is { } b && b.clase > tornado.ClaseMaxima;

    /// <summary>Metres on the ground; -1 without loot or storm.</summary>
    public float DistJugadorBotin => DistanciaAlBotin(tornado);
    public float DistRivalBotin => DistanciaAlBotin(rival);

    static float DistanciaAlBotin(Component? tormenta) =>
        BotinEnPie is { } b && tormenta.Alive() ? Calc.FlatDistance(tormenta.Node.Position, b.Node.Position) : -1f;

    /// <summary>Somebody pulls at the padlock: says once what it is.</summary>
    public void AvisoCandado()
    {
        if (avisoCandadoDado || disputaActiva || objetivoCumplido) return;
        avisoCandadoDado = true;
        avisoCandadoT = 2f;
    }

    /// <summary>The storm pulls at open loot that it is too small for, many times a second: says so as long as nothing else is said.</summary>
    public void AvisoBotinGrande()
    {
        if (anuncioT <= 0f) Anunciar(Idioma.T("main.aviso.crecer"), 2f);
    }

    void AbrirDisputa()
    {
        disputaActiva = true;
        disputaT = 0f;
        botinEstadoRonda = EstadoBotin.Ninguno;
        disputaAbiertaEn = juegoT;
        hints.Clear();                        // one about the padlock would come too late
        if (BotinEnPie is { } botin) botin.clase = GeneradorPueblo.ClaseBotin;
        if (GeneradorPueblo.Candado.Alive())
        {
            Explotar(GeneradorPueblo.Candado.Position, ORO, 60);
            GeneradorPueblo.Candado.Destroy();
            GeneradorPueblo.Candado = null;
        }
        tiempoRestante = MathF.Max(tiempoRestante, TIEMPO_DISPUTA);
        tiempoPico = MathF.Max(tiempoPico, tiempoRestante);
        string llamada = Idioma.T("main.botin.disputa");
        Anunciar(BotinMuyGrande ? $"{llamada} {Idioma.T("main.aviso.crecer")}" : llamada, 3f, prioritario: true);
        Estruendo(1f, 0.8f, 8f);
        Vibrar();
        AudioKuvra.BotinAbierto();
        AudioKuvra.MusicaBotin();
    }

    void CobrarBotin(Succionable s)
    {
        EstadoBotin antes = Campania.Botin(Campania.actual);
        int monedas = antes switch { EstadoBotin.Ninguno => 30, EstadoBotin.DelRival => 10, _ => 5 };
        string nombre = Campania.NombreBotin(Campania.actual);
        monedasBotinRonda = monedas;
        botinEstadoRonda = EstadoBotin.Nuestro;
        botinRecuperadoRonda = antes == EstadoBotin.DelRival;
        puntos += PUNTOS_BOTIN;
        monedasRonda += monedas;
        mayorObjeto = nombre;
        mayorPuntos = int.MaxValue;           // nothing beats gold
        totalTragados++;

        HitStopPublico(0.2f);
        Estruendo(0.8f, 0.6f, 8f);
        Explotar(s.Node.Position + 2f * Vector3.UnitY, ORO, 90);
        AudioKuvra.Campana(1f);
        AudioKuvra.Latido(0.7f);
        Vibrar();
        Anunciar(Idioma.F(botinRecuperadoRonda ? "main.botin.recuperado" : "main.botin.tuyo", nombre, monedas), 3f, prioritario: true);
        AgregarPopup(s.Node.Position + 3f * Vector3.UnitY, "+" + monedas, ORO);
        IniciarVictoria();
    }

    void CerrarDisputaPorRival(Succionable s)
    {
        botinEstadoRonda = EstadoBotin.DelRival;
        Anunciar(Idioma.T("main.botin.rival"), 3f, prioritario: true);
        AudioKuvra.Trueno(0.8f);
        flash = 0.5f;
        Vibrar();
        AgregarPopup(s.Node.Position + 3f * Vector3.UnitY, Idioma.T("main.popup.perdistebotin"), new(0.6f, 0.6f, 0.65f));
        victoriaSinFiesta = true;
        Run(VictoriaEn(1.5f));
    }

    /// <summary>The player leaves the loot where it is and takes his victory.</summary>
    public void TerminarDisputa()
    {
        if (disputaActiva && estado == Estado.Juego && !victoria) IniciarVictoria();
    }
}
