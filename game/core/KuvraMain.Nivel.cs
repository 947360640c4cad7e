/*
 * Sets up a match and holds the graphics level. Wake prepares what the picture needs before a town
 * exists; Start then builds the town, the storm, its cards, the camera and the controls, and ends
 * in the intro or the menu with the storm hidden. The builders share fields such as tornado and
 * camara, so each may only run once those it reads are set. The graphics level is kept in Prefs
 * and put into effect by AplicarGrafica.
 */
namespace Kuvra;

// How a level is set up, from the empty scene to the first frame.
public partial class KuvraMain
{
    protected override void Wake()
    {
        vivo = this;
        EscalaTiempo.Reiniciar();
        App.TargetFrameRate = 60;
        PublicarPantalla();
        // There is no storm yet, so the ground bends round the origin, as LateStep also has it
        // without one.
        BentWorld.Set(Vector3.Zero, CURVA_FUERZA, CURVA_MAX);
    }

    protected override void OnEnable() => vivo = this;

    protected override void OnDestroy()
    {
        TutorialKuvra.Abortar();
        GuardarRecordsDeGira();
    }

    // The order counts: each line relies on those above it.
    protected override void Start()
    {
        TutorialKuvra.Cargar();
        Node.GetOrAdd<MarcadorAyuda>();
        // These static lists can still hold objects of an earlier match, so they are emptied
        // before the town is built.
        Succionable.Todos.Clear();
        PersonaNPC.Todas.Clear();
        enGira = Campania.modoDevastacion;
        if (enGira)
        {
            Campania.PrepararGira(0);
            BateriaAntitornado.LimpiarTodas();
        }

        ConfigPueblo pueblo = Campania.Actual;
        tiempoRestante = tiempoPico = pueblo.tiempo * FactorTiempo;
        ConstruirAmbiente();
        GeneradorPueblo.Construir(Node);
        // Counts the living objects of the banned kind, so the town must stand already.
        VerificarProhibido();
        if (Campania.modoDevastacion) aspirablesIniciales = AspirablesVivos();

        ConstruirTornado();
        EquiparCartas();
        ConstruirCamara();
        ConstruirExplosiones();
        ConstruirEscombros();
        AudioKuvra.Init(Node);
        Node.Add<HudKuvra>();
        Node.Add<ControlTactil>();

        calor = pueblo.alertaInicial;
        // In the last boss town the storm starts fully grown; nivel and the storm itself are set
        // together so that they agree.
        if (EsPuebloDelBoss && Campania.EsElUltimo)
        {
            nivel = Tornado.NIVEL_MAX;
            tornado.EmpezarEn(nivel);
        }

        if (Campania.autoJugar)
        {
            estado = Estado.Intro;
            AudioKuvra.MusicaDeNivel();
            // After a retry the intro starts by itself after a quarter of a second, without a key.
            // The mark is used up here, so it serves for one start only.
            saltarIntroRapido = esReintento;
            esReintento = false;
        }
        else
        {
            estado = Estado.Menu;
            AudioKuvra.MusicaMenu();
        }
        tornado.Node.Active = false;   // the intro shows it again
    }

    void ConstruirTornado()
    {
        // On a street between two crossings: houses stand beside it, and each crossing has a lamp on the corner towards the viewer.
        (float x, float z) = GeneradorPueblo.radioActual switch
        {
            0 => (-0.6f * GeneradorPueblo.MITAD, 0f),
            1 => (-12f, -5f),
            _ => (-12f, -30f),
        };
        // Hangs at the height from which UpdateIntro lowers it: halfway through the fall it is
        // still at 30 of the 40 metres.
        tornado = new Node("Tornado", null, new(x, ALTURA_INTRO, z)).Add<Tornado>();
        tornado.Construir();
    }

    void EquiparCartas()
    {
        slots.Clear();
        foreach (string id in Campania.Cartas()) Equipar(id);
    }

    /// <summary>A card gets the next key; one that no longer exists leaves its key to the next.</summary>
    void Equipar(string id)
    {
        // Once the keys are used up, further cards are left out, their look on the storm included.
        if (slots.Count >= TECLAS_PODER.Length || !EsPoderConocido(id)) return;
        slots.Add(new PoderSlot
        {
            id = id,
            tecla = TECLAS_PODER[slots.Count],
            cd = CooldownDe(id),
            dur = DuracionDe(id),
        });
        tornado.AplicarVisualPoder(id);
    }

    void ConstruirCamara()
    {
        var nodo = new Node("CamaraPrincipal");
        var ojo = nodo.Add<Camera>();
        ojo.FieldOfView = 58f;
        ojo.Near = 0.9f;
        ojo.Far = 800f;
        ojo.EdgeSmoothing = !EsTactil;
        Quality.Samples = EsTactil ? 1 : 8;
        camara = nodo.Add<CamaraKuvra>();
        SeguirAlTornado();
    }

    /// <summary>
    /// Needs both camara and tornado. The position is set outright, 12 metres above the storm and
    /// 16 towards negative Z.
    /// </summary>
    void SeguirAlTornado()
    {
        camara.objetivo = tornado.Node;
        camara.MirarCasas();
        camara.Node.Position = Aca + new Vector3(0f, 12f, -16f);
    }

    // ── graphics level ──────────────────────────────────────────────────────
    const string PREF_GRAFICA = "kuvra_grafica";
    public const int GRAFICA_MEDIA = 1, GRAFICA_PLENA = 2;

    /// <summary>Medium or full. Applied at once.</summary>
    public static int Grafica
    {
        get => Prefs.GetInt(PREF_GRAFICA, GRAFICA_MEDIA);
        set
        {
            // Saved first, because AplicarGrafica reads the level back from Prefs.
            Prefs.Set(PREF_GRAFICA, value);
            I?.AplicarGrafica();
        }
    }

    public void AplicarGrafica()
    {
        bool plena = Grafica == GRAFICA_PLENA;
        Node.GetOrAdd<ReflejoCiudad>();
        Shader.SetKeyword("KUVRA_REFLECTIONS", true);
        Shader.SetGlobal("_KuvraReflejos", 1f);
        Shader.SetKeyword("MAQ_LITE", !plena);
        if (cieloEscena.Alive()) cieloEscena.SetFloat("_Rayos", Luces.RAYOS_CIELO);
        if (dofEscena != null)
        {
            dofEscena.On = plena;
            // Medium ends here with the effect off; a step meant for both levels has to stand
            // above this block.
            if (!plena) return;
            dofEscena.FocalLength.Override(95f);
            dofEscena.Blades = 6;
        }
    }

    /// <summary>
    /// The size of one pixel as a share of the screen: 1920 by 1080 gives about 0.00052 and
    /// 0.00093. A side of zero counts as 1, which avoids a division by zero. UpdateJuego repeats
    /// the call, so a resized window is followed in play.
    /// </summary>
    static void PublicarPantalla() =>
        Shader.SetGlobal("_MaqTexel", new Vector4(1f / Math.Max(1, Screen.Width), 1f / Math.Max(1, Screen.Height), 0f, 0f));
}
