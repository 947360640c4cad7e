namespace Kuvra;

/// <summary>How the storm grows, and what it makes of the things that happen to it.</summary>
public partial class Tornado
{
    public const float POP_DUR = 0.5f;                                // seconds
    const float ESCALA_NIVEL_1 = 1.2f, ESCALA_POR_NIVEL = 1.32f, ESCALA_ANCESTRAL = 4.4f;
    const float SQUASH_DURA = 0.35f, SOPLE_DURA = 0.8f, DOLOR_DURA = 0.8f, DOLOR_SQUASH = 0.25f, ERUCTO_ESPERA = 0.4f;

    public static float EscalaDeNivel(int n) => ESCALA_NIVEL_1 * MathF.Pow(ESCALA_POR_NIVEL, n - 1);

    /// <summary>It swells without a sound as soon as it is seen. All at once would throw the camera back.</summary>
    public void EmpezarEn(int n)
    {
        nivel = n;
        escalaObjetivo = EscalaDeNivel(n);
        popNivelT = POP_DUR;
    }

    public void SubirNivel(int n)
    {
        nivel = n;
        escalaObjetivo = EscalaDeNivel(n);
        DispararPop();
        Vector3 pecho = Node.Position + new Vector3(0f, 3.5f * escalaActual, 0f);
        VfxKuvra.Soltar("Flash_round_ellow", pecho, 0.65f + 0.32f * escalaActual, 1f);
        if (n >= NIVEL_MAX) VfxKuvra.Soltar("Flash_star_ellow_purple", pecho, 1.3f + 0.35f * escalaActual, 1.6f);
    }

    (int nivel, float objetivo, float suave, float pop)? tallaPropia;

    /// <summary>As small as a match begins, until <see cref="RecuperarTalla"/>: the last town's storm would burst the workshop.</summary>
    public void Achicar()
    {
        tallaPropia ??= (nivel, escalaObjetivo, escalaBase, popNivelT);
        (nivel, escalaObjetivo, escalaBase, popNivelT) = (1, 1f, 1f, 0f);
    }

    public void RecuperarTalla()
    {
        if (tallaPropia is { } talla) (nivel, escalaObjetivo, escalaBase, popNivelT) = talla;
        tallaPropia = null;
    }

    public void ModoAncestral()
    {
        ancestral = true;
        escalaObjetivo = ESCALA_ANCESTRAL;
        DispararPop();
    }

    public void DispararPop()
    {
        popNivelT = POP_DUR;
        AudioKuvra.SubBajo(0.9f);
        if (KuvraMain.I is not { } m || !m.camara.Alive()) return;
        m.camara.Sacudir(0.45f);
        m.camara.KickFov(5f);
    }

    /// <summary>Counts the level pop down and gives its factor: a sudden crouch, a swell beyond the size, a settling.</summary>
    public float MultPop(float dt)
    {
        if (popNivelT <= 0f) return 1f;
        popNivelT -= dt;
        float p = 1f - Calc.Clamp01(popNivelT / POP_DUR);
        if (p < 0.2f) return 0.82f - 0.02f * (p / 0.2f);
        if (p < 0.5f) return 0.80f + 0.32f * Calc.SmoothStep(0.2f, 0.5f, p);
        return 1.12f - 0.12f * Calc.SmoothStep(0.5f, 1f, p);
    }

    public void Golpe()
    {
        dolorT = DOLOR_DURA;
        squashT = MathF.Max(squashT, DOLOR_SQUASH);
    }

    /// <summary>The burp comes a moment later, when the house is down.</summary>
    public void Eructar() => eructoEsperaT = ERUCTO_ESPERA;

    public void Empujar(Vector3 impulso) => velocidad += impulso;

    public void Squash()
    {
        squashT = SQUASH_DURA;
        sopleT = SOPLE_DURA;
    }

    /// <summary>The squash of a blow, without its angry face.</summary>
    public void Brincar() => squashT = SQUASH_DURA;

    public void Festejar(int n)
    {
        if (papelitos.Alive()) papelitos.Emit(n);
    }
}
