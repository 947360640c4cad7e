namespace Kuvra;

/// <summary>The moving body: it sways like a snake, leans into its way, squashes, and changes colour with what happens to it.</summary>
public partial class Tornado
{
    // Sway of the funnel's axis, in metres at the top. The slow wave carries a fast ripple.
    public const float SERP_LENTA_AMP = 1.55f, SERP_LENTA_W = 2.64f, SERP_RAPIDA_AMP = 0.45f, SERP_RAPIDA_W = 8.48f;
    public const float SERP_DESFASE = 2.3f, SERP_LAG = 0.04f, SERP_LAG_MAX = 0.55f, SERP_T_CARA = 0.5337f;
    const float VAIVEN_TALLER = 0.45f, VAIVEN_RAFAGA = 1.35f, LAG_RAFAGA = 1.8f;

    const float BAMBOLEO = 3.1f, RITMO_BAMBOLEO = 3.1f;   // degrees; radians per second
    const float INCLINA = 1.4f, INCLINA_MAX = 14f;        // degrees per metre per second, degrees
    const float HACIA_EL_OJO = 0.4f;                      // share left of lean and sway towards the viewer: the top would shut over the face

    static readonly Color MOJADO = new(0.35f, 0.55f, 0.9f), ELECTRICO = new(1f, 0.95f, 0.4f);

    public float faseWobble, squashT;

    // This frame's sway; slabs, arcs, face and energy all share it.
    internal float serpMul = 1f, lagX, lagZ;

    // The way to the viewer, seen from the face. None without a camera, nor on the turntable, where the storm looks straight ahead.
    Vector3 alOjo;

    void BuscarAlEspectador() => alOjo = !TallerSkins.Girando && partida != null && partida.camara.Alive()
        ? partida.camara.Node.Position - Node.PointToWorld(new(0f, caraY, 0f)) : default;

    /// <summary>A level lean or sway without most of what points at the viewer.</summary>
    (float x, float z) SinTaparLaCara(float x, float z)
    {
        Vector3 ojo = alOjo.Flat().Unit();
        float sobra = (1f - HACIA_EL_OJO) * MathF.Max(0f, x * ojo.X + z * ojo.Z);
        return (x - sobra * ojo.X, z - sobra * ojo.Z);
    }

    /// <summary>How far the funnel's axis stands aside at a place from foot (0) to top (1). The foot never moves.</summary>
    public (float ox, float oz) SerpOffset(float tL, float mul, float lagX, float lagZ)
    {
        float t = Clock.Now, fase = SERP_DESFASE * tL, t2 = tL * tL;
        float lenta = SERP_LENTA_AMP * t2 * mul, rapida = SERP_RAPIDA_AMP * t2 * tL * mul;
        return SinTaparLaCara(
            t2 * lagX + lenta * Calc.Sin(SERP_LENTA_W * t - fase) + rapida * Calc.Sin(SERP_RAPIDA_W * t - 1.7f * fase),
            t2 * lagZ + lenta * Calc.Sin(0.83f * SERP_LENTA_W * t - fase + 1.9f)
                + rapida * Calc.Sin(1.19f * SERP_RAPIDA_W * t - 1.7f * fase + 0.7f));
    }

    void MecerLajas(float dt)
    {
        serpMul = TallerSkins.Girando ? VAIVEN_TALLER : EnRafaga ? VAIVEN_RAFAGA : 1f;
        Vector3 v = Node.DirectionToLocal(velocidad);
        float arrastre = EnRafaga ? LAG_RAFAGA : 1f;      // the top trails behind the foot
        lagX = Calc.Clamp(-SERP_LAG * v.X, -SERP_LAG_MAX, SERP_LAG_MAX) * arrastre;
        lagZ = Calc.Clamp(-SERP_LAG * v.Z, -SERP_LAG_MAX, SERP_LAG_MAX) * arrastre;

        int n = conos.Count;
        float paso = n >= 2 ? 1f / (n - 1) : 0f, t = Clock.Now;
        for (int i = 0; i < n; i++)
        {
            Node laja = conos[i];
            float tL = i * paso, pulso = 1f + 0.025f * Calc.Sin(t * (1.3f + 0.8f * tL) + i);
            var (ox, oz) = SerpOffset(tL, serpMul, lagX, lagZ);
            laja.Rotate(0f, velGiro[i] * dt, 0f);
            laja.LocalPosition = posBaseConos[i] + new Vector3(ox, 0f, oz);
            laja.LocalScale = escBaseConos[i] * new Vector3(pulso, 1f, pulso);
        }
    }

    /// <summary>Everything that rides on the funnel, then the funnel's own lean and squash.</summary>
    void MoverCuerpo(float dt)
    {
        bool calado = sombrero.Alive() && !HudKuvra.EnSkins;
        Anclar(corona, calado ? coronaY - CORONA_HUNDIDA : coronaY, 1f);
        var (alto, talla) = !calado ? (SOMBRERO_Y, 1f) : Prenda(Skins.SOMBREROS, sombreroIdxActual).chato ? CHATO_CALADO : CALADO;
        Anclar(sombrero, alto, 1f);
        if (sombrero.Alive()) sombrero.LocalScale = new(talla);
        if (corona.Alive()) corona.Rotate(0f, 18f * dt, 0f);

        faseWobble += RITMO_BAMBOLEO * dt;
        if (visual.Alive())
        {
            var (x, z) = SinTaparLaCara(
                Calc.Clamp(INCLINA * velocidad.X, -INCLINA_MAX, INCLINA_MAX) - BAMBOLEO * Calc.Cos(0.8f * faseWobble),
                Calc.Clamp(INCLINA * velocidad.Z, -INCLINA_MAX, INCLINA_MAX) + BAMBOLEO * Calc.Sin(faseWobble));
            visual.LocalRotation = Turn.Euler(z, 0f, -x);
            Aplastar(visual, dt);
            LlevarCara(visual);
        }
        GirarCara(dt);
        GirarEscombros(dt);
    }

    void Anclar(Node? pieza, float alto, float tL)
    {
        if (!pieza.Alive()) return;
        var (ox, oz) = SerpOffset(tL, serpMul, lagX, lagZ);
        pieza.LocalPosition = new(ox, alto, oz);
    }

    /// <summary>
    /// The face rides on the body without its lean, or it would hang askew. It crouches a little deeper: the top is low then, and
    /// comes over it.
    /// </summary>
    void LlevarCara(Node cuerpo)
    {
        if (!ojos.Alive()) return;
        var (ox, oz) = SerpOffset(SERP_T_CARA, serpMul, lagX, lagZ);
        ojos.Position = cuerpo.PointToWorld(new(ox, caraY * (0.75f + 0.25f * cuerpo.LocalScale.Y), oz));
        ojos.LocalScale = cuerpo.LocalScale;
    }

    void Aplastar(Node cuerpo, float dt)
    {
        if (squashT <= 0f && eructoT <= 0f)
        {
            if (cuerpo.LocalScale.Y != 1f) cuerpo.LocalScale = Vector3.One;
            return;
        }
        float ancho = 1f, alto = 1f;
        if (squashT > 0f)
        {
            squashT -= dt;
            float w = Calc.Sin((1f - Calc.Clamp01(squashT / SQUASH_DURA)) * Calc.PI);
            ancho += 0.22f * w;
            alto -= 0.28f * w;
        }
        if (eructoT > 0f)
        {
            eructoT -= dt;
            float w = Calc.Sin((1f - Calc.Clamp01(eructoT / ERUCTO_DURA)) * Calc.PI);
            ancho *= 1f + 0.08f * w;
            alto *= 1f - 0.04f * w;
        }
        cuerpo.LocalScale = new(ancho, alto, ancho);
    }

    void GirarEscombros(float dt)
    {
        float t = Clock.Now;
        for (int i = 0; i < escombros.Count; i++)
        {
            Node cubo = escombros[i];
            float h = 0.4f + Calc.Repeat(0.53f * i + 1.1f * t, 6.4f);
            float ang = 1.35f * i + t * (2.2f + 0.5f * (i % 5)), r = 0.7f + 0.45f * h;
            cubo.LocalPosition = new(r * Calc.Cos(ang), h, r * Calc.Sin(ang));
            cubo.Rotate(300f * dt, 200f * dt, 0f);
        }
    }

    void PintarLajas()
    {
        int n = matsConos.Count;
        if (ancestral)
        {
            float paso = n >= 2 ? 1f / (n - 1) : 0f;
            for (int i = 0; i < n; i++)
            {
                Color c = Color.FromHsv(Calc.Repeat(0.5f * Clock.Now + 0.12f * i, 1f), 0.88f, 1f) * 1.25f;
                matsConos[i].BaseColor = c.WithAlpha(0.75f - 0.24f * i * paso);
            }
            coloresLimpios = false;
        }
        else if (partida == null || coloresBase.Count != n) return;
        else if (partida.mojadoT > 0f) Tenir(MOJADO, Calc.Clamp01(Calc.Clamp01(partida.mojadoT / 1.5f) * 0.8f));
        else if (partida.calambreT > 0f) Tenir(ELECTRICO, Calc.Clamp01(0.6f * MathF.Abs(Calc.Sin(30f * Clock.Now))));
        else if (!coloresLimpios)
        {
            Tenir(default, 0f);
            coloresLimpios = true;
        }
    }

    void Tenir(Color tinte, float k)
    {
        for (int i = 0; i < matsConos.Count; i++)
            matsConos[i].BaseColor = Color.Lerp(coloresBase[i], tinte, k).WithAlpha(coloresBase[i].A);
        coloresLimpios = false;
    }

    void MostrarDisfraz()
    {
        if (partida != null && remeraDisfraz.Alive()) remeraDisfraz.Active = partida.Disfrazado;
    }
}
