/*
 * Runs the main boss's summoning phase. EmpezarInvocacion resets the schedule, and
 * ActualizarInvocacion then moves the boss each frame, calls two trucks and two guns, drives the
 * lightning and charges the boss for each summon it loses. A lost summon costs health through
 * AplicarDanio, and the last one ends the phase whatever health remains. The court's arrays share
 * one index with INVOCA_A, and pasoInvocacion tells which slots have been filled. Entering the
 * duel calls DisolverCorte, which clears what is left.
 */
namespace Kuvra;

// The main boss's second round: it circles the obelisk, calls trucks and guns, and aims lightning at the player.
public sealed partial class PamperoNegro
{
    const float DMG_INVOCADO = 10f;
    const float CERCA_BATERIA = 20f;                // metres between the two guns, if it can be
    const float AVISO_RAYO_SOLO = 1.15f, RADIO_RAYO_SOLO = 5.5f;   // seconds; metres

    static readonly string[] K_INVOCADO = ["bosses.invocado.1", "bosses.invocado.2", "bosses.invocado.3", "bosses.invocado.4"];
    static readonly float[] INVOCA_A = [0.6f, 1.4f, 2.3f, 3.2f];   // seconds into the phase; trucks first
    static readonly Color HUMO = new(0.5f, 0.2f, 0.6f);
    static readonly AnilloSuelo.Forma
        MARCA_RAYO = new(4.6f,  5.5f,  28, new(1f, 0.18f, 0.12f, 0.65f), Alarma: true),
        AURA       = new(1f,    1.55f, 22, new(0.12f, 0.04f, 0.14f, 0.7f)),
        FILO_AURA  = new(1.55f, 1.72f, 22, new(1f, 0.3f, 0.08f, 0.8f));

    /// <summary>
    /// One slot per entry of INVOCA_A; invocadoCobrado uses the same index, so each loss is charged
    /// once.
    /// </summary>
    readonly Succionable?[] corte = new Succionable?[INVOCA_A.Length];
    readonly bool[] invocadoCobrado = new bool[INVOCA_A.Length];
    int invocadosMuertos, pasoInvocacion;
    float invocaT;
    /// <summary>
    /// Starts so far away that the first gun gets no penalty for closeness.
    /// </summary>
    Vector3 posBateriaPrevia = new(9999f, 0f, 9999f);

    Node? rayoMarca;                                // ring where the lightning will strike
    Vector3 rayoPos;
    float rayoEsperaT = 3f, rayoPendienteT;         // seconds until the next mark, and until it strikes

    // ── what only the main boss needs ───────────────────────────────────────
    void ConstruirReyerta()
    {
        // The mark and the auras' root have no parent, so they don't move with the boss, and
        // SoltarReyerta has to destroy them.
        rayoMarca = AnilloSuelo.Oculto("MarcaRayoBoss", null, MARCA_RAYO);
        aurasRoot = new Node("AurasPamperoNegro");
        for (int i = 0; i < MAX_MARCADAS; i++)
        {
            Node aura = auroAnillos[i] = AnilloSuelo.Crear("AuraMarcada" + i, aurasRoot, AURA).Node;
            AnilloSuelo.Crear("Filo", aura, FILO_AURA);
            aura.Active = false;
        }
    }

    /// <summary>
    /// Guardians and band members never build these nodes, hence the null checks.
    /// </summary>
    void SoltarReyerta()
    {
        aurasRoot?.Destroy();
        rayoMarca?.Destroy();
    }

    /// <summary>The duel begins: no more lightning, and whoever is left of its court goes up in smoke.</summary>
    void DisolverCorte(KuvraMain m)
    {
        // EmpezarDuelo calls this for guardians and band members too, whose mark is null and whose
        // court is empty.
        if (rayoMarca.Alive()) rayoMarca.Active = false;
        rayoPendienteT = 0f;
        foreach (Succionable? s in corte) DisolverInvocado(m, s);
    }

    static void DisolverInvocado(KuvraMain m, Succionable? s)
    {
        // A summon already absorbed by a storm is left alone.
        if (!s.Alive() || s.absorbido) return;
        m.ExplotarPublico(s.Node.Position + 1.5f * Vector3.UnitY, HUMO, 30);
        s.Node.Destroy();
    }

    // ── the phase ───────────────────────────────────────────────────────────
    void EmpezarInvocacion(KuvraMain m)
    {
        OlvidarMarcadas();
        pasoInvocacion = 0;
        invocaT = 0f;
        // The last summon is due at 3.2 seconds, so the court is complete before the first throw.
        casazo.cdLanzar = 6f;
        m.Anunciar(Idioma.T("bosses.fase.invocacion"), 3.5f, prioritario: true);
        AudioKuvra.Trueno(0.8f);
        m.Estruendo(0.6f, 0.9f);
    }

    void ActualizarInvocacion(KuvraMain m, float dt)
    {
        Vector3 centro = obelisco.Alive() ? obelisco.Node.Position : Vector3.Zero;
        // 0.45 radians a second on an 11 metre circle is about 5 metres a second, below the limit
        // of 8, so the boss can keep up with its moving target. A lap takes some 14 seconds.
        float a = 0.45f * Clock.Now;
        MoverHacia(centro + 11f * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a)), 8f, dt);

        invocaT += dt;
        // One summon a frame at most; after a long frame the rest follow in the next ones.
        if (pasoInvocacion < corte.Length && invocaT >= INVOCA_A[pasoInvocacion])
        {
            corte[pasoInvocacion] = pasoInvocacion < 2 ? InvocarCamioneta(m) : InvocarBateria(m);
            pasoInvocacion++;
        }
        ActualizarRayo(m, dt, pasoInvocacion == corte.Length);
        // The phase is tested on every turn because a charge can start the duel, which destroys
        // the remaining court. Without the test those would be charged as losses too.
        for (int i = 0; i < corte.Length && fase == F_INVOCACION; i++)
            if (!PendienteDeSpawn(i) && !invocadoCobrado[i] && (!corte[i].Alive() || corte[i]!.absorbido)) CobrarInvocado(m, i);
    }

    /// <summary>Not called yet: its empty place in the court is no loss.</summary>
    bool PendienteDeSpawn(int idx) => idx >= pasoInvocacion;

    static Succionable? InvocarCamioneta(KuvraMain m)
    {
        CazatormentaNPC c = CazatormentaNPC.Crear(KuvraMain.EntradaDelPueblo());
        m.cazadores.Add(c);
        m.ExplotarPublico(c.Node.Position + 2f * Vector3.UnitY, HUMO, 30);
        AudioKuvra.Sirena(0.6f);
        m.Anunciar(Idioma.T("bosses.aviso.cazatormentas"), 2f, prioritario: true);
        return c.Node.Get<Succionable>();
    }

    /// <summary>On the crossing near the centre that is farthest from the player, and not beside the last one.</summary>
    Succionable? InvocarBateria(KuvraMain m)
    {
        // This fallback place stands if no crossing scores above -1.
        Vector3 jugador = m.tornado.Alive() ? m.tornado.Node.Position : Vector3.Zero, lugar = new(24f, 0f, -24f);
        float mejor = -1f;
        foreach (float x in GeneradorPueblo.CallesCoords)
            foreach (float z in GeneradorPueblo.CallesCoords)
            {
                if (MathF.Abs(x) > 40f || MathF.Abs(z) > 40f) continue;
                Vector3 p = new(x, 0f, z);
                if (!BateriaNPC.EnSeco(p)) continue;
                // Each metre short of 20 from the previous gun costs two. A crossing 30 metres
                // from the player but 5 from that gun scores 30 - 2 * 15 = 0, and loses to one 10
                // metres from the player and clear of it.
                float valor = Vector3.Distance(jugador, p) - 2f * MathF.Max(0f, CERCA_BATERIA - Vector3.Distance(p, posBateriaPrevia));
                if (valor > mejor) (lugar, mejor) = (p, valor);
            }
        posBateriaPrevia = lugar;
        Node bateria = BateriaAntitornado.Crear(m.Node.Child("Pueblo") ?? m.Node, lugar);
        m.ExplotarPublico(bateria.Position + 2f * Vector3.UnitY, HUMO, 30);
        m.camara.Sacudir(0.5f);
        return bateria.Get<Succionable>();
    }

    void ActualizarRayo(KuvraMain m, float dt, bool puedeArmar)
    {
        // A mark already laid runs to its strike before the wait for the next one counts down.
        if (rayoPendienteT > 0f)
        {
            rayoPendienteT -= dt;
            // The ring shrinks from 1.06 to 0.86 of its size as the strike nears.
            rayoMarca!.LocalScale = new(0.86f + 0.2f * Calc.Clamp01(rayoPendienteT / AVISO_RAYO_SOLO));
            rayoMarca.Rotate(0f, 120f * dt, 0f);
            if (rayoPendienteT > 0f) return;
            rayoMarca.Active = false;
            m.LanzarRayoVisual(rayoPos);
            if (m.tornado.Alive() && Calc.FlatDistance(m.tornado.Node.Position, rayoPos) < RADIO_RAYO_SOLO)
                m.SondaImpacto(m.tornado.Node.Position + 2f * Vector3.UnitY, "main.golpe.rayojefe");
            return;
        }
        // The wait stands still until the whole court has been called, because the subtraction is
        // skipped while puedeArmar is false.
        if (!puedeArmar || (rayoEsperaT -= dt) > 0f) return;
        rayoEsperaT = Rng.Range(3.8f, 5.2f);
        if (!m.tornado.Alive()) return;
        // Aims half a second ahead and then stays fixed, while the strike takes 1.15 seconds. A
        // player holding 10 metres a second is 6.5 metres past the mark by then, outside the 5.5
        // metre radius.
        rayoPos = (m.tornado.Node.Position + 0.5f * m.tornado.velocidad).Flat();
        rayoPendienteT = AVISO_RAYO_SOLO;
        rayoMarca!.Position = AnilloSuelo.Bajo(rayoPos);
        rayoMarca.Active = true;
        AudioKuvra.AvisoRayo();
    }

    void CobrarInvocado(KuvraMain m, int i)
    {
        invocadoCobrado[i] = true;
        m.Fortalecer(15f);
        m.Anunciar(Idioma.T(K_INVOCADO[Math.Min(invocadosMuertos, K_INVOCADO.Length - 1)]), 2.2f, prioritario: true);
        invocadosMuertos++;
        // The boss may have healed meanwhile, so the last loss sets health to the floor of 30, and
        // AplicarDanio then finds the phase finished. Without healing or other hits, 70 goes to
        // 60, 50, 40 and then 30.
        if (invocadosMuertos == corte.Length) vida = PisoDeFase();
        AplicarDanio(m, DMG_INVOCADO, 1f);
    }
}
