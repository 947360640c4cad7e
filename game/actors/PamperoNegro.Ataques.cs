namespace Kuvra;

// At close quarters: the player's blow and his ram, the brush that hurts nobody.
public sealed partial class PamperoNegro
{
    // What the player does to it
    const float DMG_SOPLIDO = 4f, DMG_CHOQUE = 3f, MULT_EMBESTIDA_RAFAGA = 3f;
    const float UMBRAL_EMBESTIDA = 8.5f;            // metres per second towards the boss that make a ram

    static float graciaEmpujonHasta;                // until then a plain ram is only a brush

    float cdEmbestida, cdRoce;                      // seconds

    /// <summary>The player was just pushed: what he runs into now is not his doing.</summary>
    public static void MarcarEmpujon() => graciaEmpujonHasta = Clock.Now + 1.1f;

    // ── the blow ────────────────────────────────────────────────────────────
    public static void SoplidoGlobal(KuvraMain m, Vector3 centro, float radio)
    {
        for (int i = Vivos.Count - 1; i >= 0; i--)
            if (Vivos[i].Alive()) Vivos[i].RecibirSoplido(m, centro, radio);
    }

    void RecibirSoplido(KuvraMain m, Vector3 centro, float radio)
    {
        Vector3 lejos = (Node.Position - centro).Flat();
        if (fase is F_PRESENTACION or F_CAIDA || lejos.Length() > 1.3f * radio + 2f * escala) return;
        staggerT = 0.5f;
        velocidad = Vector3.Zero;
        if (fase == F_DUELO && cicloDuelo != ACERCARSE) Pasar(RECUPERO, 0.8f);
        velExtra += 8f * lejos.Unit();
        VfxKuvra.Soltar("Sparkle_ellow", Node.Position + 2.5f * escala * Vector3.UnitY, 1.4f, 3f);
        AplicarDanio(m, DMG_SOPLIDO, 0.7f);
        Avisar(m, Aviso.Soplido, "bosses.aviso.terremoto");
    }

    // ── running into each other ─────────────────────────────────────────────
    void DetectarEmbestida(KuvraMain m, float dt)
    {
        if (cdEmbestida > 0f) { cdEmbestida -= dt; return; }
        if (!m.tornado.Alive()) return;
        Tornado t = m.tornado;
        Vector3 n = (Node.Position - t.Node.Position).Flat();
        float d = n.Length();
        if (d < 0.01f || d >= 2.2f * (escala + t.escalaActual)) return;
        n /= d;

        bool rafaga = t.EnRafaga, quiere = rafaga || (ApuntaHacia(n) && Clock.Now >= graciaEmpujonHasta);
        if (Vector3.Dot(t.velocidad, n) > UMBRAL_EMBESTIDA && quiere) Embestida(m, n, rafaga);
        else RoceConJugador(m, d, dt);
    }

    /// <summary>The player steers at the boss. Keys and stick go by the picture, which is turned against the world.</summary>
    static bool ApuntaHacia(Vector3 n)
    {
        var pedido = new Vector3(Input.Horizontal + ControlTactil.mov.X, 0f, Input.Vertical + ControlTactil.mov.Y);
        return pedido.LengthSquared() > 0.09f && Vector3.Dot(CamaraKuvra.GiroMundo.Apply(pedido.Unit()), n) > 0.25f;
    }

    /// <param name="n">From the player to the boss.</param>
    void Embestida(KuvraMain m, Vector3 n, bool rafaga)
    {
        cdEmbestida = 1.2f;
        velExtra += n * (rafaga ? 30f : 18f);
        m.tornado.Empujar(-n * (rafaga ? 12f : 9f));
        MarcarEmpujon();
        m.Fortalecer(6f);
        m.HitStopPublico(rafaga ? 0.14f : 0.1f);
        Vector3 medio = EntreLosDos(m);
        VfxKuvra.Soltar("Flash_round_ellow", medio, rafaga ? 1.8f : 1.3f, 3f);
        m.ExplotarPublico(medio, Color.White, rafaga ? 70 : 50);
        AudioKuvra.Choque(rafaga ? 1f : 0.85f);
        m.camara.Sacudir(rafaga ? 1.4f : 1f);
        m.camara.KickFov(rafaga ? 9f : 6f);
        if (rafaga) Avisar(m, Aviso.Rafaga, "bosses.aviso.embestida");
        else Avisar(m, Aviso.Embestida, "bosses.aviso.choque");
        AplicarDanio(m, rafaga ? DMG_CHOQUE * MULT_EMBESTIDA_RAFAGA : DMG_CHOQUE, rafaga ? 1.1f : 0.8f);
    }

    Vector3 EntreLosDos(KuvraMain m) => (Node.Position + m.tornado.Node.Position) / 2f + 3f * Vector3.UnitY;

    void RoceConJugador(KuvraMain m, float d, float dt)
    {
        if (cdRoce > 0f) { cdRoce -= dt; return; }
        if (d >= 2f * (escala + m.tornado.escalaActual)) return;
        cdRoce = 1f;
        Vector3 n = (m.tornado.Node.Position - Node.Position).Flat().Unit();
        m.tornado.Empujar(10f * n);
        MarcarEmpujon();
        velExtra -= 7f * n;
        m.ExplotarPublico(EntreLosDos(m), new(1f, 0.5f, 0.2f), 30);
        AudioKuvra.Choque(0.5f);
        m.camara.Sacudir(0.5f);
    }
}
