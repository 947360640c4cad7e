/*
 * Takes a beaten storm from its defeat to its prize. EmpezarCaida stops its attacks and settles
 * dirBorde; ActualizarCaida then sweeps it level along that direction until it is past the edge,
 * where it drops and shrinks. Below FONDO, CobrarVictoria chooses between a short farewell and the
 * full feast, pays, and destroys the node last, since the steps before it still read the node. The
 * choice hangs on delAsalto, the other storms in Vivos and the phases left in the assault.
 */
namespace Kuvra;

// Beaten: swept over the edge of town in a rain of confetti, then the prize.
public sealed partial class PamperoNegro
{
    const float BORDE_MUNDO = 8f;                   // metres beyond the town's square where the ground ends for it
    const float VEL_BARRIDO = 34f, GRAVEDAD = 26f;  // metres per second; and per second squared
    const float FONDO = -16f;                       // metres: gone

    static readonly Color AGUA = new(0.5f, 0.75f, 1f);

    Vector3 dirBorde;
    float caidaVelY, papelitosT;
    bool derrotaCobrada;

    void EmpezarCaida(KuvraMain m)
    {
        ApagarRayos();
        DisolverCorte(m);
        casazo.Descargar();
        // This one's fase must be F_CAIDA by now, or it would count itself as still fighting and
        // municionJugador would stay on.
        if (!Vivos.Exists(static j => j.Alive() && j.fase != F_CAIDA))
        {
            municionJugador = false;
            if (cascaronJugador.Alive()) cascaronJugador.Node.Active = false;
        }
        // A direction set earlier is kept. A zero vector must not get through: the sweep would
        // stand still and never reach the edge.
        if (dirBorde.LengthSquared() < 0.5f) dirBorde = DirAlBordeMasCercano();
        if (!delAsalto) m.Anunciar(Idioma.T("bosses.fase.alvacio"), 3f, prioritario: true);
        AudioKuvra.Trueno(1f);
        m.HitStopPublico(delAsalto ? 0.15f : 0.3f);
        m.Estruendo(delAsalto ? 0.7f : 1f, 1.8f, 12f);
        caidaVelY = papelitosT = 0f;
    }

    /// <summary>
    /// The town is a square about the origin, so the larger coordinate names the nearer edge: (-30,
    /// 0, 12) gives (-1, 0, 0). The very centre gives (0, 0, 1), so the length is always 1.
    /// </summary>
    Vector3 DirAlBordeMasCercano()
    {
        Vector3 p = Node.Position;
        return MathF.Abs(p.X) > MathF.Abs(p.Z) ? new(p.X < 0f ? -1f : 1f, 0f, 0f) : new(0f, 0f, p.Z < 0f ? -1f : 1f);
    }

    void ActualizarCaida(KuvraMain m, float dt)
    {
        papelitosT -= dt;
        if (papelitosT <= 0f)
        {
            papelitosT = 0.12f;
            float x = Rng.Range(-4f, 4f), y = Rng.Range(2f, 9f), z = Rng.Range(-4f, 4f);
            m.ExplotarPublico(Node.Position + new Vector3(x, 0.5f * y * escala, z), Color.FromHsv(Rng.Unit(), 0.75f, 1f), 25);
        }

        Vector3 pos = Node.Position;
        float limite = GeneradorPueblo.MITAD + BORDE_MUNDO;
        // Being past the limit on one axis is enough to end the sweep.
        if (MathF.Abs(pos.X) <= limite && MathF.Abs(pos.Z) <= limite)
        {
            Node.Position = pos + dirBorde * (VEL_BARRIDO * dt);
            Node.Rotation = Quaternion.Normalize(Turn.Yaw(220f * dt) * Node.Rotation);
            return;
        }
        // From height 0, the 16 metres down to FONDO take about 1.1 seconds, with 10 metres per
        // second of drift outward.
        caidaVelY += GRAVEDAD * dt;
        Node.Position = pos + (10f * dirBorde - caidaVelY * Vector3.UnitY) * dt;
        Node.Rotation = Quaternion.Normalize(Turn.Euler(90f * dirBorde.Z * dt, 260f * dt, -90f * dirBorde.X * dt) * Node.Rotation);
        Escalar(MathF.Max(0.4f, escala - 1.2f * dt));
        if (Node.Position.Y < FONDO && !derrotaCobrada) CobrarVictoria(m);
    }

    void CobrarVictoria(KuvraMain m)
    {
        derrotaCobrada = true;
        // The node is far below ground by now, so the effects are brought back up to it.
        Vector3 lugar = Node.Position with { Y = 0.5f };
        // This storm stays alive until the Destroy below, hence j != this. Phases still to come
        // keep the band going even when nobody else stands.
        bool sigueLaBanda = delAsalto && (Vivos.Exists(j => j != this && j.Alive()) || AsaltoFinal.I is { QuedanFases: true } a && a.Alive());
        if (sigueLaBanda) Despedir(m, lugar); else Festejar(m, lugar);
        PagarPremio(m, conFallback: !sigueLaBanda);
        Node.Destroy();
    }

    /// <summary>One of a band that fights on.</summary>
    static void Despedir(KuvraMain m, Vector3 lugar)
    {
        m.ExplotarPublico(lugar, AGUA, 45);
        VfxKuvra.Soltar("Water_blast_blue", lugar, 2f, 3f);
        VfxKuvra.Soltar("Confetti_blast_multicolor", lugar + 4f * Vector3.UnitY, 1.8f, 3f);
        AudioKuvra.Trueno(0.7f);
        AudioKuvra.Ding();
        m.Estruendo(MathF.Max(m.flash, 0.5f), 1f);
    }

    void Festejar(KuvraMain m, Vector3 lugar)
    {
        m.ExplotarPublico(lugar, AGUA, 60);
        VfxKuvra.Soltar("Water_blast_blue", lugar, 2.5f, 3f);
        VfxKuvra.Soltar("Confetti_blast_multicolor", lugar + 4f * Vector3.UnitY, 2.5f, 4f);
        Tornado? t = m.tornado.Alive() ? m.tornado : null;
        if (t != null) VfxKuvra.Soltar("Confetti_blast_multicolor", t.Node.Position + 5f * Vector3.UnitY, 2f, 4f);
        for (int i = 0; i < 4; i++)
        {
            Vector3 donde = t != null
                ? t.Node.Position + new Vector3(Rng.Range(-8f, 8f), Rng.Range(4f, 10f), Rng.Range(-8f, 8f))
                : Node.Position;
            m.ExplotarPublico(donde, Color.FromHsv(Rng.Unit(), 0.7f, 1f), 40);
        }
        t?.Festejar(150);
        AudioKuvra.Trueno(0.9f);
        AudioKuvra.Ancestral();
        AudioKuvra.Ding();
        m.Estruendo(1.3f, 1.6f, 12f);
        LiberarObelisco();
        string texto = esGira ? Idioma.T("bosses.victoria.gira") : Idioma.F("bosses.victoria.obelisco", Idioma.T(claveAQuien));
        m.Anunciar(texto, 4.5f, prioritario: true);
    }

    /// <param name="conFallback">The last one of the campaign's bands always pays.</param>
    void PagarPremio(KuvraMain m, bool conFallback)
    {
        // A prize of its own goes first. With none, PREMIO_MAYOR needs conFallback and no esGira,
        // so a storm whose band fights on pays nothing.
        int n = monedasPremio > 0 ? monedasPremio : conFallback && !esGira ? PREMIO_MAYOR : 0;
        if (n == 0) return;
        // Paid before the check on the player's storm: without a storm only the popup is dropped.
        m.monedasRonda += n;
        Skins.GanarMonedas(n);
        if (!m.tornado.Alive()) return;
        m.AgregarPopup(m.SobreTornado(6f), Idioma.F("bosses.premio.monedas", n), KuvraMain.ORO);
    }
}
