/*
 * Throws dust past the camera from two particle systems that Start hangs under this node. Rafaga
 * emits a whole burst at once when it is called, while Step feeds the other system grain by grain
 * during short breezes that it schedules by game time. Before Start has run neither emits, as both
 * check their system first.
 */
namespace Kuvra;

/// <summary>Dust that flies past the lens: a burst when something big shakes the town, and now and then a faint breeze.</summary>
public sealed class PolvoCamara : Behaviour
{
    public static PolvoCamara? I;

    static readonly Color ARENA = new(0.82f, 0.72f, 0.56f), BRUMA = new(0.85f, 0.78f, 0.62f);

    Particles? psRafaga, psBrisa;
    float proximaBrisa, brisaHasta;       // game time
    float brisaDir = 1f, brisaFuerza = 1f;
    float acumBrisa;                      // particles owed

    protected override void OnEnable() => I = this;
    /// <summary>
    /// An instance that a newer one has replaced must not clear the newer one's entry.
    /// </summary>
    protected override void OnDisable() { if (I == this) I = null; }

    protected override void Start()
    {
        psRafaga = CrearSistema("PolvoRafaga");
        psRafaga.StretchBySpeed = 0.055f;
        psRafaga.StretchLength = 1.6f;
        psBrisa = CrearSistema("PolvoBrisa");
        proximaBrisa = Clock.Now + Rng.Range(4f, 8f);
    }

    // Travels with the camera, and is only thrown by hand.
    Particles CrearSistema(string nombre)
    {
        var p = new Node(nombre, Node).Add<Particles>();
        p.Material = Fabrica.MatParticulas();
        p.Max = 90;
        p.Local = true;
        p.AlphaOverLife = Curve.FadeLate;
        p.Bend = 0f;
        return p;
    }

    public void Rafaga(float fuerza)
    {
        if (!psRafaga.Alive()) return;
        // A fuerza of 1 gives 16 grains and 2 gives 26, the ceiling; 0 or less still gives 6.
        int n = Calc.Clamp(Calc.Round(10f * fuerza + 6f), 6, 26);
        for (int i = 0; i < n; i++)
        {
            float lado = Lado();
            Vector3 pos = new(lado * Rng.Range(1.6f, 2.6f), Rng.Range(-1.1f, 1.1f), Rng.Range(0.8f, 2.3f));
            // The sideways speed runs against the starting side, so a grain from either edge
            // crosses the view.
            Vector3 vel = new(-lado * Rng.Range(7f, 15f), Rng.Range(-1.5f, 2.5f), Rng.Range(-0.5f, 0.5f));
            float tam = Rng.Range(0.1f, 0.34f), vida = Rng.Range(0.3f, 0.65f);
            psRafaga.Emit(pos, vel, tam, vida, ARENA.WithAlpha(Rng.Range(0.22f, 0.45f)));
        }
    }

    static float Lado() => Rng.Unit() < 0.5f ? -1f : 1f;

    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { JuegoActivo: true } || Clock.Scale <= 0f) return;
        if (Clock.Now >= proximaBrisa)
        {
            // The next breeze is at least 6 seconds off and this one lasts 2.2 at most, so two
            // never overlap.
            proximaBrisa = Clock.Now + Rng.Range(6f, 13f);
            brisaHasta = Clock.Now + Rng.Range(1.2f, 2.2f);
            brisaDir = Lado();
            brisaFuerza = Rng.Unit() < 0.3f ? 1.8f : 1f;
        }
        if (Clock.Now >= brisaHasta || !psBrisa.Alive()) return;
        // With dt 0.1 and strength 1, each step owes 0.7 grains: the first emits none, the second
        // reaches 1.4, emits one and keeps 0.4. Carrying the rest keeps the rate independent of
        // the frame rate.
        for (acumBrisa += dt * 7f * brisaFuerza; acumBrisa >= 1f; acumBrisa -= 1f)
        {
            Vector3 pos = new(brisaDir * Rng.Range(2.4f, 3.6f), Rng.Range(-1f, 1.3f), Rng.Range(4f, 8f));
            Vector3 vel = new(-brisaDir * Rng.Range(2.2f, 4.5f) * brisaFuerza, Rng.Range(-0.3f, 0.5f), 0f);
            float tam = Rng.Range(0.25f, 0.7f), vida = Rng.Range(1.6f, 2.6f);
            psBrisa.Emit(pos, vel, tam, vida, BRUMA.WithAlpha(Rng.Range(0.05f, 0.1f)));
        }
    }
}
