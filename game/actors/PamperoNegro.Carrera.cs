/*
 * Runs the race for the marked houses. Each frame the boss picks a prey, moves to it and sucks in
 * what is near, while RevisarMarcadas settles the marks that are gone and sets new ones. A slot in
 * marcadas and the ring with the same index in auroAnillos belong together: a lit ring means that
 * the mark is not settled yet. A mark that the boss did not take goes to CobrarMarcada, which
 * rewards the player, hurts the boss and counts towards the end of the round.
 */
namespace Kuvra;

// The main boss's first round: both storms race for houses that it has marked. Five lost ones end it.
public sealed partial class PamperoNegro
{
    const int MAX_MARCADAS = 7, META_MARCADAS = 5;
    const float DMG_MARCADA = 6f;
    const float LEJOS_DEL_JUGADOR = 25f;            // metres: there it marks first
    const float RADIO_PROPIO = 8f;                  // metres of its suction

    static readonly string[] K_MARCADA = ["bosses.marcada.1", "bosses.marcada.2", "bosses.marcada.3", "bosses.marcada.4", "bosses.marcada.5"];

    public readonly Succionable?[] marcadas = new Succionable?[MAX_MARCADAS];   // prey marked in the race
    readonly Node?[] auroAnillos = new Node?[MAX_MARCADAS];                     // one on the ground under each
    Node? aurasRoot;
    int comidasJugador;
    Succionable? presa;
    float tickBusqueda, tickSuccion, tickMarcadas;

    void EmpezarCarrera(KuvraMain m)
    {
        m.Anunciar(Idioma.T("bosses.fase.carrera"), 3.5f, prioritario: true);
        AudioKuvra.Sirena(0.6f);
        RevisarMarcadas(m);
    }

    void ActualizarCarrera(KuvraMain m, float dt)
    {
        tickBusqueda -= dt;
        // It chooses again each second, or at once when the prey is gone or already being
        // swallowed by anyone.
        if (tickBusqueda <= 0f || !presa.Alive() || presa.absorbido)
        {
            tickBusqueda = 1f;
            presa = ElegirPresa(m);
        }
        if (presa.Alive()) MoverHacia(presa.Node.Position, 11f, dt);
        else MoverHacia(m.tornado.Alive() ? m.tornado.Node.Position : Vector3.Zero, 9f, dt);
        SuccionPropia(m, dt);
        tickMarcadas -= dt;
        if (tickMarcadas <= 0f)
        {
            tickMarcadas = 0.15f;
            RevisarMarcadas(m);
        }
        ActualizarAuras(dt);
    }

    static bool Comestible(KuvraMain m, Succionable s) =>
        s.clase <= 5 && !s.absorbido && s.Alive() && s.tipo != "Pedacito" && !m.EsItemCriticoDeLista(s.tipo);

    /// <summary>Mostly the nearest marked one; else what pays for the way, among some sixty of all.</summary>
    Succionable? ElegirPresa(KuvraMain m)
    {
        Vector3 aca = Node.Position;
        Succionable? elegida = null;
        if (Rng.Chance(0.65f))
        {
            float cerca = float.MaxValue;
            foreach (Succionable? s in marcadas)
                if (s.Alive() && !s.absorbido && Vector3.DistanceSquared(s.Node.Position, aca) is var d && d < cerca) (elegida, cerca) = (s, d);
            if (elegida != null) return elegida;
        }
        float mejor = -1f;
        // The step is at least 1, or a short list would loop for good. 600 items give a step of 10
        // and 60 looks; 119 still give a step of 1, so all are seen.
        for (int i = 0, paso = Math.Max(1, Succionable.Todos.Count / 60); i < Succionable.Todos.Count; i += paso)
        {
            Succionable s = Succionable.Todos[i];
            if (!Comestible(m, s)) continue;
            // The 5 metres keep very near items from winning on distance alone, and the divisor
            // above zero: 100 points at 15 metres and 40 at 3 are both worth 5.
            float valor = s.puntos / (Vector3.Distance(s.Node.Position, aca) + 5f);
            if (valor > mejor) (elegida, mejor) = (s, valor);
        }
        return elegida;
    }

    void SuccionPropia(KuvraMain m, float dt)
    {
        tickSuccion -= dt;
        if (tickSuccion > 0f) return;
        tickSuccion = 0.15f;
        // Backwards, so that an item leaving the list while it is absorbed makes the loop skip
        // none.
        for (int i = Succionable.Todos.Count - 1; i >= 0; i--)
        {
            Succionable s = Succionable.Todos[i];
            if (Calc.FlatDistanceSquared(s.Node.Position, Node.Position) < RADIO_PROPIO * RADIO_PROPIO && Comestible(m, s)) s.Absorber(Node);
        }
    }

    // ── the marks ───────────────────────────────────────────────────────────
    void RevisarMarcadas(KuvraMain m)
    {
        int quedan = 0;
        for (int i = 0; i < MAX_MARCADAS; i++)
        {
            Succionable? s = marcadas[i];
            if (s.Alive() && !s.absorbido) { quedan++; continue; }
            // Only a lit ring has something to settle. Putting it out here makes each loss count
            // once.
            if (auroAnillos[i] is not { Active: true } aura) continue;
            marcadas[i] = null;
            aura.Active = false;
            if (s.Alive() && s.tornado == Node)
            {
                m.Anunciar(Idioma.T("bosses.aviso.terobo"), 2f);
                AudioKuvra.Puaj(0.6f, 0.8f);
            }
            else CobrarMarcada(m);                  // whoever else took it, the boss has lost it
        }
        // CobrarMarcada above may have ended the race, and then no new houses may be marked.
        if (fase != F_CARRERA) return;

        Vector3 jugador = m.tornado.Alive() ? m.tornado.Node.Position : Vector3.Zero;
        // Houses that the boss took are replaced, those the player won are not: with 2 won and 4
        // standing, 7 - 2 - 4 = 1 new mark. Even with 4 won there is room for 3, enough for the
        // fifth.
        int faltan = MAX_MARCADAS - comidasJugador - quedan;
        // The first pass takes only houses far from the player; the second fills what is still
        // missing from anywhere.
        for (int pasada = 0; pasada < 2; pasada++)
            for (int i = 0; i < Succionable.Todos.Count && faltan > 0; i++)
            {
                Succionable s = Succionable.Todos[i];
                if (!CicloCasazo.EsCasa(s) || YaMarcada(s) || m.EsItemCriticoDeLista(s.tipo)) continue;
                if (pasada == 0 && Vector3.DistanceSquared(s.Node.Position, jugador) < LEJOS_DEL_JUGADOR * LEJOS_DEL_JUGADOR) continue;
                int libre = Array.IndexOf(marcadas, null);
                marcadas[libre] = s;
                if (auroAnillos[libre] is { } aura) aura.Active = true;
                faltan--;
            }
    }

    bool YaMarcada(Succionable s) => Array.IndexOf(marcadas, s) >= 0;

    void ActualizarAuras(float dt)
    {
        // Swells and shrinks by a tenth, about once every 1.4 seconds.
        float late = 1f + 0.1f * Calc.Sin(4.5f * Clock.Now);
        for (int i = 0; i < MAX_MARCADAS; i++)
        {
            if (auroAnillos[i] is not { Active: true } aura || marcadas[i] is not { } s || !s.Alive() || s.absorbido) continue;
            aura.Position = AnilloSuelo.Bajo(s.Node.Position);
            aura.LocalScale = new(late * (s.clase == 5 ? 3.1f : 2.3f));
            aura.Rotate(0f, 40f * dt, 0f);
        }
    }

    void CobrarMarcada(KuvraMain m)
    {
        // Several marks can fall in one check. The count must stop at five, as it is also the
        // index into the five texts of K_MARCADA.
        if (fase != F_CARRERA || comidasJugador >= META_MARCADAS) return;
        m.Fortalecer(15f);
        m.Anunciar(Idioma.T(K_MARCADA[comidasJugador]), 2.2f, prioritario: true);
        comidasJugador++;
        // The fifth mark brings vida to the floor of the phase before the damage, so the count
        // decides and not how much life was left.
        if (comidasJugador == META_MARCADAS) vida = PisoDeFase();
        AplicarDanio(m, DMG_MARCADA, 0.8f);
    }

    /// <summary>A swallow of this boss has ended.</summary>
    public void PresaRobada(Succionable s)
    {
        // Small prey is announced one time in five, so that the messages do not pile up.
        if (KuvraMain.I is { } m && fase == F_CARRERA && (s.clase > 3 || Rng.Chance(0.2f)))
            m.Anunciar(Idioma.F("bosses.robo.sellevo", nombre, Idioma.Tipo(s.tipo)), 1.8f);
    }

    /// <summary>
    /// Slots and rings are cleared together: during the race, a ring left lit over an empty slot
    /// would be paid to the player as a lost house.
    /// </summary>
    void OlvidarMarcadas()
    {
        Array.Clear(marcadas);
        foreach (Node? aura in auroAnillos)
            if (aura != null) aura.Active = false;
    }
}
