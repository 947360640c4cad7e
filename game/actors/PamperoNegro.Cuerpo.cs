/*
 * Builds and recolours the boss's body and lets it show damage. Construir runs once per boss,
 * after its look and stats are set, and makes the slabs, brows, flames, embers and house cycle
 * that the rest of the class uses. From then on a hit starts tinteT, which Tenir fades frame by
 * frame, while ActualizarDeshilache matches the missing slabs to the health lost. The body's
 * colores list holds each slab's resting colour, to which every tint returns.
 */
namespace Kuvra;

// The body of a boss: slabs that come off as it weakens, burning brows, embers.
public sealed partial class PamperoNegro
{
    const float TINTE_DURA = 0.3f;                  // seconds

    /// <summary>In which order slabs come off: all over the body, never two neighbours in a row.</summary>
    static readonly int[] ORDEN_DESHILACHE = [16, 2, 14, 6, 10, 1, 17, 8, 4, 12, 0, 15, 7];

    /// <summary>Flames run out into a tip.</summary>
    static readonly Curve LENGUA = new(new(0f, 1.3f), new(1f, 0.3f));

    CuerpoTormenta? cuerpo;                         // none before it is built
    Pinta pinta = BRASA;
    bool cejasEnLlamas = true, arcoiris;
    Particles brasas = null!, llamasCejas = null!;
    float tinteT;                                   // seconds left of the red after a hit
    bool tinteSucio;                                // the slabs still show it
    /// <summary>
    /// How many entries of ORDEN_DESHILACHE have been worked through, counting those whose slab
    /// this body lacks.
    /// </summary>
    int lajasApagadas;

    /// <summary>
    /// Reads ligero, pinta, arcoiris, cejasEnLlamas and esMini, so callers set these first. It also
    /// creates casazo, so the cycle's timers can be changed only afterwards, as InvocarBanda does.
    /// </summary>
    void Construir()
    {
        Vivos.Add(this);
        cuerpo = new(Node, new("B", ligero, GiroPie: 175f, GiroSube: 160f), ColorDeLaja);
        cuerpo.Rastros(ligero ? 3 : 5, new(0.45f, 0.38f, 0.4f, 0.4f));
        cuerpo.Cintas(pinta.Veta.WithAlpha(0.55f), giroBase: 70f, ligero ? ["CintaB0"] : ["CintaB0", "CintaB1"]);
        cuerpo.Cara(blanco: new(1f, 0.85f, 0.6f), ColorDePupila(), MaterialDeCeja(), tamCeja: new(0.95f, 0.2f, 0.14f), enojo: 25f);
        cuerpo.Polvo(colorA: new(0.18f, 0.14f, 0.16f, 0.55f), colorB: new(0.32f, 0.22f, 0.2f, 0.4f),
            tam: new(0.9f, 2.4f), vida: new(0.5f, 1.1f), vel: new(2f, 5f), max: 160, porSegundo: 55f, radio: 1.2f);
        // Made even for a boss whose brows don't burn, because Repintar may light them later.
        llamasCejas = Llamas(cuerpo.careta);
        llamasCejas.Node.Active = cejasEnLlamas;
        brasas = Brasas(cuerpo.visual);
        if (!esMini) ConstruirReyerta();
        // The player's shell is static: the first boss built makes it, and later ones reuse it
        // while it is alive.
        if (!cascaronJugador.Alive()) cascaronJugador = CasaMunicion.Crear();
        casazo = new(Node, cuerpo, PRIMER_TIRO);
        Escalar(escala);
    }

    /// <summary>
    /// Keeps the field and the node in step, since reach, spacing and effect heights are worked out
    /// from escala.
    /// </summary>
    void Escalar(float e)
    {
        escala = e;
        Node.LocalScale = new(e);
    }

    /// <summary>
    /// In the rainbow, t runs the hue from 0 (red) to 0.85 and stops short of red again, while
    /// alpha falls from 0.9 to 0.7.
    /// </summary>
    Color ColorDeLaja(int k, float t) => arcoiris
        ? Color.FromHsv(0.85f * t, 0.72f, 1f, 0.9f - 0.2f * t)
        : CuerpoTormenta.Degrade(pinta.Base, pinta.Copa, pinta.Veta, k, t);

    /// <summary>
    /// A Pinta without pupils has alpha 0 there, which selects the fallbacks: a darkened brow
    /// colour for a mini, a fixed red for the main boss. Grey brows of 0.20, 0.18, 0.24 give pupils
    /// of about 0.11, 0.08, 0.11.
    /// </summary>
    Color ColorDePupila() => pinta.Pupila.A > 0.01f ? pinta.Pupila
        : esMini ? new(0.55f * pinta.Ceja.R, 0.45f * pinta.Ceja.G, 0.45f * pinta.Ceja.B)
        : new(0.8f, 0.08f, 0.05f);

    Material MaterialDeCeja() => Fabrica.Emisivo(pinta.Ceja, pinta.Ceja * 0.85f, 3.5f);

    Particles Llamas(Node careta)
    {
        var p = new Node("LlamasCejas", careta, new(0f, 0.75f, 1.5f)) { LocalEuler = new(-90f, 0f, 0f) }.Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        (p.ColorA, p.ColorB) = (pinta.Ceja.WithAlpha(0.9f), pinta.Veta.WithAlpha(0.7f));
        (p.Size, p.Life, p.Speed) = (new(0.18f, 0.4f), new(0.25f, 0.55f), new(1.5f, 3f));
        (p.Max, p.Rate) = (60, 42f);
        (p.Shape, p.BoxSize) = (EmitterShape.Box, new(2.3f, 0.3f, 0.1f));
        (p.AlphaOverLife, p.SizeOverLife, p.StretchLength) = (Curve.FadeLate, LENGUA, 2.4f);
        p.Local = p.ScaleWithParents = true;
        return p;
    }

    Particles Brasas(Node padre)
    {
        var p = new Node("Brasas", padre, new(0f, 0.5f, 0f)).Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        (p.ColorA, p.ColorB) = (pinta.Veta.WithAlpha(0.8f), pinta.Ceja.WithAlpha(0.5f));
        (p.Size, p.Life) = (new(0.1f, 0.28f), new(0.8f, 1.5f));
        (p.Max, p.Rate) = (90, 32f);
        (p.Shape, p.Radius) = (EmitterShape.Circle, 2.4f);
        p.AlphaOverLife = Curve.FadeLate;
        p.Orbit = new(3.5f, 5.5f);
        (p.DriftA, p.DriftB) = (new(0f, 1.5f, 0f), new(0f, 3f, 0f));
        p.Local = p.ScaleWithParents = true;
        return p;
    }

    // ── what a fight does to it ─────────────────────────────────────────────
    void Tenir(float dt)
    {
        if (tinteT > 0f)
        {
            tinteT -= dt;
            // u falls from 1 to 0 over the 0.3 seconds and weighs the tint against the resting
            // colour. The tint itself deepens meanwhile: its green goes from 0.725 at u = 1 to
            // about 0.59 at u = 0.5.
            float u = Calc.Clamp01(tinteT / TINTE_DURA), k = 0.5f * u;
            Color tinte = new(1f, 0.45f + 0.55f * k, 0.3f + 0.7f * k, 0.9f + 0.1f * k);
            for (int i = 0; i < cuerpo!.matsConos.Count; i++) cuerpo.matsConos[i].BaseColor = Color.Lerp(cuerpo.colores[i], tinte, u);
            tinteSucio = true;
        }
        else if (tinteSucio)
        {
            // Runs once after a tint, so resting colours aren't written again each frame.
            tinteSucio = false;
            for (int i = 0; i < cuerpo!.matsConos.Count; i++) cuerpo.matsConos[i].BaseColor = cuerpo.colores[i];
        }
    }

    /// <summary>So many slabs are off as health is gone; they come back when it heals.</summary>
    void ActualizarDeshilache()
    {
        // With 13 entries and 70% health, 0.3 * 13 = 3.9 rounds to 4, so slabs 16, 2, 14 and 6 are
        // off. Healing to 80% gives 3, and slab 6 returns first, as the last to go.
        int n = ORDEN_DESHILACHE.Length, meta = Calc.Clamp(Calc.Round((1f - VidaFrac) * n), 0, n);
        for (; lajasApagadas < meta; lajasApagadas++)
            if (Laja(lajasApagadas) is { } laja)
            {
                laja.Active = false;
                brasas.Emit(8);
            }
        while (lajasApagadas > meta)
            if (Laja(--lajasApagadas) is { } laja) laja.Active = true;
    }

    Node? Laja(int orden)
    {
        // A body with fewer slabs gives null here; callers still count the step, so the order
        // stays aligned with health.
        int k = ORDEN_DESHILACHE[orden];
        return k < cuerpo!.conos.Count && cuerpo.conos[k].Alive() ? cuerpo.conos[k] : null;
    }

    void Repintar(Pinta nueva)
    {
        pinta = nueva;
        arcoiris = false;
        // Writes colores as well as the material, or the next hit's tint would fade back to the
        // old colour. ColorDeLaja reads pinta and arcoiris, hence both are set before.
        for (int k = 0, n = cuerpo!.matsConos.Count; k < n; k++)
            cuerpo.matsConos[k].BaseColor = cuerpo.colores[k] = ColorDeLaja(k, k / (n - 1f));
        // The red is given outright because esMini stays set on a transformed member, and
        // ColorDePupila would derive the pupils from the brows.
        Material pupila = Fabrica.Unlit(new(0.8f, 0.08f, 0.05f));
        cuerpo.matsPropios.Add(pupila);
        for (int i = 0; i < 2; i++)
        {
            cuerpo.cejas[i].Get<MeshDrawer>()!.Material = MaterialDeCeja();
            cuerpo.pupilas[i].Get<MeshDrawer>()!.Material = pupila;
        }
        cejasEnLlamas = true;
        llamasCejas.Node.Active = true;
        (brasas.ColorA, brasas.ColorB) = (new(1f, 0.4f, 0.1f, 0.8f), new(1f, 0.12f, 0.04f, 0.5f));
        brasas.Emit(40);
    }
}
