/*
 * Runs the side missions of a match. In play, PasoMisiones either counts down the pause before the
 * next mission or measures the one that is running. NuevaMision takes a teaching mission or has
 * SortearMision draw one, then notes in misionBase where its counter starts. Progress is whatever
 * ContadorDeMision shows above that base. Reaching the count leads to CumplirMision, which pays
 * and starts the pause; too long without progress breaks the streak and brings another mission at
 * once.
 */
namespace Kuvra;

// One small side mission at a time; a streak of them pays more and more.
public partial class KuvraMain
{
    const float PACIENCIA = 40f;              // seconds without progress until another mission takes over
    const float PACIENCIA_LECCION = 20f;      // more of them for a teaching mission
    const float VENTANA_RAFAGA = 6f;          // seconds within which quick bites count together

    public Mision misionActual = new(default, null, 0, "");
    public bool misionActiva;
    public int misionProgreso, misionBase, racha;
    /// <summary>
    /// Runs down only in play, so the first mission comes ten seconds into it.
    /// </summary>
    public float misionCooldown = 10f;
    public float misionSinProgreso, misionNuevaT, misionFlashT;
    public int misionIdiomaVer, misionNivelAviso = -1;   // language and level for which its text was made
    public int tutorialPaso;                  // the next of the teaching missions
    /// <summary>
    /// Moments on Clock.Now, oldest first: ContadorDeMision drops outdated ones from the front
    /// only.
    /// </summary>
    public readonly List<float> tiemposDeTrago = [];

    public enum TipoMision { AspirarTipo, Combo, Rafaga, Volcar, ClaseGrande, Soplar }

    public struct Mision(TipoMision tipo, string? objetoTipo, int cantidad, string clave)
    {
        public TipoMision tipo = tipo;
        public string? objetoTipo = objetoTipo;
        public int cantidad = cantidad;
        public string clave = clave;
        public string texto = "";
    }

    /// <summary>The first towns teach with these, one after the other.</summary>
    public static readonly Mision[] MISIONES_TUTORIAL =
    [
        //  what to do              with what    count text
        new(TipoMision.AspirarTipo, "Maceta",    3,    "main.tut.macetas"),
        new(TipoMision.AspirarTipo, "Vecino",    3,    "main.tut.vecinos"),
        new(TipoMision.Combo,       null,        3,    "main.tut.combo"),
        new(TipoMision.Soplar,      null,        1,    "main.tut.soplar"),
        new(TipoMision.AspirarTipo, "Farol",     2,    "main.mision.faroles"),
        new(TipoMision.AspirarTipo, "Tendedero", 1,    "main.tut.tendedero"),
        new(TipoMision.Rafaga,      null,        5,    "main.tut.rafaga"),
    ];

    void PasoMisiones(float dt)
    {
        if (!misionActiva)
        {
            if ((misionCooldown -= dt) <= 0f) NuevaMision();
            return;
        }
        ActualizarMision();
        // A mission met just now has also set the wait to zero, so it returns here and its streak
        // survives.
        if ((misionSinProgreso += dt) <= PACIENCIA) return;
        racha = 0;
        Anunciar(Idioma.T("main.mision.nueva"), 2f);
        NuevaMision();
    }

    void NuevaMision()
    {
        bool leccion = Campania.Actual.misionesTutorial && tutorialPaso < MISIONES_TUTORIAL.Length;
        if (leccion)
        {
            // Mision is a struct, so this is a copy, and the touch wording set below leaves the
            // table as it is. The step moves on at once: a lesson that runs out of time is not
            // repeated.
            misionActual = MISIONES_TUTORIAL[tutorialPaso++];
            if (misionActual.tipo == TipoMision.Soplar && EsTactil) misionActual.clave = "main.tut.soplar.tactil";
        }
        else misionActual = SortearMision();

        ArmarTextoMision();
        misionActiva = true;
        misionProgreso = 0;
        // A lesson starts below zero and so has 60 seconds for its first progress; from then on
        // the usual 40 apply.
        misionSinProgreso = leccion ? -PACIENCIA_LECCION : 0f;
        if (misionActual.tipo == TipoMision.Rafaga) tiemposDeTrago.Clear();
        // Most counters run over the whole match, so their start is taken off: with 7 pots
        // swallowed before, a mission for 4 is met at 11. The multiplier and the quick bites show
        // a present state and count from zero.
        misionBase = misionActual.tipo is TipoMision.Combo or TipoMision.Rafaga ? 0 : ContadorDeMision();
        misionNuevaT = 0.35f;
        AudioKuvra.Ding(0.45f, 0.9f);
    }

    /// <summary>One that the town can still give and the storm can do, and not the same again.</summary>
    Mision SortearMision()
    {
        var posibles = new List<Mision>();
        void Aspirar(string tipo, int masDe, int cantidad, string clave)
        {
            // Each masDe is one less than its cantidad, so a kind is offered only while enough of
            // it is left: more than 3 pots means at least the 4 asked for.
            if (ContarVivos(tipo) > masDe) posibles.Add(new(TipoMision.AspirarTipo, tipo, cantidad, clave));
        }

        Aspirar("Maceta", masDe: 3, cantidad: 4, "main.mision.macetas");
        Aspirar("Vecino", masDe: 4, cantidad: 5, "main.mision.vecinos");
        Aspirar("Farol", masDe: 2, cantidad: 3, "main.mision.faroles");
        if (multiplicador <= 3) Aspirar("Tacho", masDe: 1, cantidad: 2, "main.mision.tachos");
        // Needs no condition, so the list is never empty when the draw comes.
        posibles.Add(new(TipoMision.Rafaga, null, 5, "main.mision.rafaga"));
        // The multiplier counts from zero, so at 4 or more this mission would be met as soon as it
        // began. The one for 6 below has its own limit for the same reason.
        if (multiplicador <= 3) posibles.Add(new(TipoMision.Combo, null, 4, "main.mision.combo"));
        if (nivel > 1)
        {
            Aspirar("Arbol", masDe: 3, cantidad: 4, "main.mision.arboles");
            Aspirar("Vaca", masDe: 1, cantidad: 2, "main.mision.vacas");
            if (ContarVivos("Auto") > 1) posibles.Add(new(TipoMision.Volcar, null, 2, "main.mision.volcar"));
        }
        if (nivel > 2)
        {
            Aspirar("Auto", masDe: 2, cantidad: 3, "main.mision.autos");
            if (multiplicador <= 5) posibles.Add(new(TipoMision.Combo, null, 6, "main.mision.combo"));
        }
        if (nivel > 3) posibles.Add(new(TipoMision.ClaseGrande, null, 2, "main.mision.grandes"));

        Mision m = posibles[Rng.Range(0, posibles.Count)];
        // The tries are limited because the last mission may be the only candidate; then it comes
        // again. The count is compared too, since both combo missions share a key.
        for (int i = 0; i < 9 && m.clave == misionActual.clave && m.cantidad == misionActual.cantidad; i++)
            m = posibles[Rng.Range(0, posibles.Count)];
        return m;
    }

    /// <summary>
    /// Reads misionActual, which must be set before this is called.
    /// </summary>
    int ContadorDeMision()
    {
        switch (misionActual.tipo)
        {
            case TipoMision.AspirarTipo: return ContarTipo(misionActual.objetoTipo);
            case TipoMision.Combo: return Math.Min(multiplicador, misionActual.cantidad);
            case TipoMision.Volcar: return vuelcos;
            case TipoMision.Soplar: return contadorSoplidos;
            case TipoMision.ClaseGrande:
                return casasTragadas + ContarTipo("Edificio") + ContarTipo("Iglesia")
                    + ContarTipo("Colectivo") + ContarTipo("Silo") + ContarTipo("Galpon");
            // Asking also trims the list. With bites at 10, 12 and 17 seconds, a look at 17 drops
            // the first, which is 7 seconds old, and returns 2.
            default:   // quick bites
                while (tiemposDeTrago.Count > 0 && Clock.Now - tiemposDeTrago[0] > VENTANA_RAFAGA) tiemposDeTrago.RemoveAt(0);
                return tiemposDeTrago.Count;
        }
    }

    void ActualizarMision()
    {
        // "Grow first" goes away with the next level.
        if (misionIdiomaVer != Idioma.Version || (misionActual.tipo == TipoMision.AspirarTipo && misionNivelAviso != nivel)) ArmarTextoMision();

        int progreso = ContadorDeMision() - misionBase;
        // Compared with the last frame, not with the best so far: a multiplier that fell and
        // climbs again counts as progress.
        if (progreso > misionProgreso) misionSinProgreso = 0f;
        misionProgreso = progreso;
        if (progreso >= misionActual.cantidad) CumplirMision();
    }

    /// <summary>
    /// Notes the language and level it wrote for, by which ActualizarMision sees that the text is
    /// out of date.
    /// </summary>
    void ArmarTextoMision()
    {
        misionIdiomaVer = Idioma.Version;
        misionNivelAviso = nivel;
        misionActual.texto = Idioma.F(misionActual.clave, misionActual.cantidad);
        if (misionActual.tipo == TipoMision.AspirarTipo) misionActual.texto += AvisoCrecer(misionActual.objetoTipo);
    }

    void CumplirMision()
    {
        racha++;
        // The streak already includes this mission: the first pays 100, the third 300, and three
        // in a row 600 together.
        int premio = 100 * racha;
        puntos += premio;
        DarTiempoExtra(5f, Idioma.T("main.tiempoextra.5"));
        misionActiva = false;
        misionCooldown = 3.5f;
        Fortalecer(12f);
        // A stronger flash that is still fading is not cut short.
        flash = MathF.Max(flash, 0.4f);
        camara.KickFov(5f);
        AudioKuvra.Mision();
        if (AvisoFresco) misionFlashT = 1.4f;   // its own row says it
        else Anunciar(Idioma.F("main.mision.cumplida", premio, racha), 2.5f, prioritario: true);
        AgregarPopup(SobreTornado(5f), "+" + premio, new(0.4f, 1f, 0.7f));
        // Comes after the prize, so that the goal is judged with the new points.
        ChequearObjetivo();
    }
}
