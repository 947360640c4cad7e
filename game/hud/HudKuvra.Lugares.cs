namespace Kuvra;

// Where everything of the play screen stands. Worked out before anything is drawn; each piece measures itself in its own file.
public partial class HudKuvra
{
    const float ORILLA = 10f;            // nothing that looks for a place comes nearer to them

    /// <summary>What the tutorial points at: canvas units, where the player has put them; empty when not up.</summary>
    public static Rect RectObjetivoV, RectCuotaV, RectTimerV, RectPadV, RectRafagaV, RectTerremotoV, RectProhibidoV, RectSlot0V;

    /// <summary>A piece that is not up has the default.</summary>
    struct LugaresJuego
    {
        public Lugar pausa, puntos, timer, rival, alerta;                        // the upper corners
        public Lugar objetivo, candado, prohibido, jefe, fuerza, mision;         // the stack at the top
        public Lugar cuota, combo, tags;                                         // the left side
        public Lugar mando, soplido, rafaga, poderes, radar;                     // the foot
        public Lugar hero, fps;
        public float yFuerza;                                                    // what hangs below the stack is measured from here
        public Rect cara;                                                        // the storm's eyes and brows
        public Rect tiempoExtra, ayuda, anuncio, saltar, teclas;
        public Pildorita pildora;
        public Senal marcador, flechaBotin, flechaRival;
    }

    readonly Tablero tablero = new();
    LugaresJuego en, enAntes;            // of this pass, and of the last

    /// <summary>The order is the rank: what stays longer comes first, and what comes later gives way.</summary>
    void Ubicar(KuvraMain m)
    {
        Rect campo = Rect.Between(new(safeIzq + ORILLA, safeTop + ORILLA), new(anchoV - safeDer - ORILLA, altoV - ORILLA));
        (enAntes, en) = (campo == tablero.Borde ? en : default, default);   // in another window everything looks for its place anew
        tablero.Empezar(campo);

        UbicarPila(m);
        UbicarEsquinas(m);
        UbicarControles(m);
        UbicarPoderes(m);
        UbicarRadar(m);
        UbicarCuota(m);
        UbicarFps();

        en.cara = MedirCara(m);
        UbicarRival(m);
        UbicarMision(m);
        UbicarAlerta(m);
        UbicarCombo(m);
        UbicarTags(m);
        if (m.juegoT > ENTRA_HUD) tablero.Pasar(en.cara);   // until then the camera is on its way, and the face is where it will not stay
        UbicarHero(m);

        tablero.Ajustar();
        PublicarAnclas();
        Rect carril = CarrilDelAnuncio(m);
        UbicarTutorial(m);
        UbicarTiempoExtra(m);
        UbicarAnuncio(m, carril);
        UbicarAyuda(m);
        UbicarMarcador();
        UbicarFlechas(m);
        UbicarPopups(m);
    }

    /// <summary>Goal, forbidden plate, boss and strength, each below the one before.</summary>
    void UbicarPila(KuvraMain m)
    {
        float pie = 0f;
        if (Campania.modoDevastacion) pie = UbicarDevastacion();
        else if (!JefeEsElObjetivo(m)) pie = UbicarObjetivo(m);
        if (m.boss.Alive()) pie = UbicarJefe(pie);
        if (!Campania.modoDevastacion) pie = UbicarProhibido(m, pie);
        UbicarFuerza(pie);
    }

    Rect MedirCara(KuvraMain m)
    {
        const float ANCHO = 2f, ALTO = 1.3f, CEJAS = 0.12f;   // in distances between the eyes
        if (!m.tornado.Alive() || !m.tornado.ojoIzq.Alive() || !m.tornado.ojoDer.Alive()) return default;
        if (!ProyectarMundo(m.tornado.ojoIzq.Position, out Vector2 a) || !ProyectarMundo(m.tornado.ojoDer.Position, out Vector2 b)) return default;
        float entre = Vector2.Distance(a, b);
        return Rect.Around((a + b) * 0.5f, ANCHO * entre, ALTO * entre).Moved(0f, -CEJAS * entre);
    }

    void PublicarAnclas()
    {
        RectObjetivoV = en.objetivo.Ajustado;
        RectCuotaV = en.cuota.Ajustado;
        RectTimerV = en.timer.Ajustado;
        RectPadV = en.mando.Hay ? en.mando.Ajustado : ZonaMando;
        RectRafagaV = en.rafaga.Ajustado;
        RectTerremotoV = en.soplido.Ajustado;
        RectProhibidoV = en.prohibido.Ajustado;
        RectSlot0V = SlotsPxCount > 0 ? AjusteHud.Ajustado(en.poderes.id, en.poderes.marco, Ranura(0)) : default;
    }
}
