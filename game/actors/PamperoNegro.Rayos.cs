/*
 * Runs a large boss's lightning as a two-state timer and owns the rings and mortars it builds on
 * the first update. While rayoFaseT is above zero the warning rings shrink; when it runs out, the
 * bolts strike. Otherwise rayoCdT counts down to the next aiming. The points in rayoJefePos are
 * fixed at aiming and reused by the strike, so a player who moves on can escape. OnDestroy
 * releases the arsenal through SoltarArsenal.
 */
namespace Kuvra;

// The arsenal of the large bosses: volleys of lightning with a warning, and the mortars that lob their houses.
public sealed partial class PamperoNegro
{
    const int RAYOS = 3;
    const float AVISO_RAYO = 1.5f;                  // seconds
    const float RADIO_RAYO = 3.4f;                  // metres

    static readonly AnilloSuelo.Forma ANILLO_JEFE = new(2.5f, 3.2f, 24, new(1f, 0.18f, 0.1f, 0.8f), Alarma: true);

    /// <summary>Not the shared stream: how a bolt looks must not change what happens in a match.</summary>
    static readonly LocalRandom azarRayo = new(211);

    Node[] rayoAnillos = [];                        // none until the first volley
    readonly CasazoAcosador?[] morteros = new CasazoAcosador?[2];
    readonly Vector3[] rayoJefePos = new Vector3[RAYOS];
    float rayoCdT = 8f, rayoFaseT;                  // seconds until the next volley, left of its warning

    void ActualizarRayosDelCielo(KuvraMain m, float dt)
    {
        // Must come before any aiming, which indexes the rings; a non-empty array also keeps this
        // from building twice.
        if (rayoAnillos.Length == 0) ConstruirArsenalJefe();
        if (!m.tornado.Alive()) return;
        if (rayoFaseT > 0f)
        {
            rayoFaseT -= dt;
            // u falls from 1 to 0, so the rings shrink to 78% with a 5% pulse; at 0.75 s left, u =
            // 0.5 and the base scale is 0.89.
            float u = Calc.Clamp01(rayoFaseT / AVISO_RAYO), c = (0.78f + 0.22f * u) * (1f + 0.05f * Calc.Sin(14f * Clock.Now));
            foreach (Node anillo in rayoAnillos) anillo.LocalScale = new(c, 1f, c);
            if (rayoFaseT <= 0f) GolpeDeRayos(m);
            return;
        }
        rayoCdT -= dt;
        if (rayoCdT <= 0f) ApuntarRayos(m);
    }

    void ApuntarRayos(KuvraMain m)
    {
        Vector3 jugador = AnilloSuelo.Bajo(m.tornado.Node.Position);
        for (int i = 0; i < RAYOS; i++)
        {
            // The first bolt aims at the player, the others at least 4.5 m off, beyond RADIO_RAYO,
            // so they miss whoever stands still.
            float a = i == 0 ? 0f : Rng.Below1() * Calc.TAU, r = i == 0 ? 0f : Rng.Range(4.5f, 9f);
            rayoJefePos[i] = jugador + r * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a));
            rayoAnillos[i].Position = rayoJefePos[i];
        }
        Mostrar(rayoAnillos, visibles: true);
        rayoFaseT = AVISO_RAYO;
        AudioKuvra.AvisoRayos();
        Avisar(m, Aviso.Rayos, "bosses.aviso.rayosjefe");
    }

    void GolpeDeRayos(KuvraMain m)
    {
        Mostrar(rayoAnillos, visibles: false);
        foreach (Vector3 p in rayoJefePos)
        {
            KuvraMain.RayoHasta(p, azarRayo).DestroyAfter(0.15f);
            m.ExplotarPublico(p + 0.5f * Vector3.UnitY, new(0.6f, 0.9f, 1f), 22);
        }
        m.flash = MathF.Max(m.flash, 0.55f);
        AudioKuvra.Trueno(0.55f);
        // A second loop, so that its break cannot cut short the effects of the remaining bolts.
        foreach (Vector3 p in rayoJefePos)
        {
            // Measured against where the player is now, ignoring height; exactly 3.4 m away is a
            // miss.
            if (Calc.FlatDistanceSquared(p, m.tornado.Node.Position) >= RADIO_RAYO * RADIO_RAYO) continue;
            m.GolpeDeRayoJefe(p);
            break;                                  // one hit a volley
        }
        rayoCdT = EsColosal ? Rng.Range(3.2f, 5f) : Rng.Range(7.5f, 10.5f);
    }

    static void Mostrar(Node[] nodos, bool visibles)
    {
        foreach (Node n in nodos) n.Active = visibles;
    }

    /// <summary>
    /// Cancels a pending strike. rayoCdT stays at or below zero, as only a strike resets it, so the
    /// next update with a living player storm aims afresh.
    /// </summary>
    void ApagarRayos()
    {
        if (rayoFaseT <= 0f) return;
        rayoFaseT = 0f;
        Mostrar(rayoAnillos, visibles: false);
    }

    void ConstruirArsenalJefe()
    {
        rayoAnillos = new Node[RAYOS];
        for (int i = 0; i < RAYOS; i++) rayoAnillos[i] = AnilloSuelo.Oculto("AnilloRayoJefe", null, ANILLO_JEFE);
        for (int i = 0; i < morteros.Length; i++) morteros[i] = CasazoAcosador.Crear(ANILLO_JEFE);
    }

    /// <summary>
    /// Does nothing if no update ever built the arsenal: the ring array is empty and the mortars
    /// are null.
    /// </summary>
    void SoltarArsenal()
    {
        foreach (Node n in rayoAnillos) n.Destroy();
        foreach (CasazoAcosador? c in morteros) c?.Node.Destroy();
    }
}
