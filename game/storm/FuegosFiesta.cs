namespace Kuvra;

/// <summary>
/// Fountains and fireworks of the last party. They are measured by the picture and not by the town: the node stands at the storm's
/// foot, faces the camera, and grows with its distance, so that the picture's short side is always about 20 units long.
/// </summary>
public sealed class FuegosFiesta : Behaviour
{
    const float LADO_CORTO = 20f;

    // Fountains
    const float CHORRO = 90f, PAPELES = 20f;               // sparks and slips a second, from each
    const float FUENTE_X = 0.72f, FUENTE_X_MAX = 13f;      // share of the way to the picture's edge; units

    // Rockets
    const int COHETES = 4, RAYOS = 44;
    const float CADA_COHETE = 0.34f, VUELO = 0.8f;         // seconds
    const float ESTALLIDO = 3.3f;                          // units a second
    const float LEJOS_DE_LA_CARA = 5.5f;                   // units to each side of the storm's axis

    static readonly Color ORO = new(1f, 0.8f, 0.25f), CREMA = new(1f, 0.97f, 0.8f);
    static readonly Color[] COLORES =
    [
        new(1f, 0.3f, 0.45f), new(0.3f, 0.85f, 1f), new(1f, 0.82f, 0.2f), new(0.4f, 1f, 0.5f),
        new(1f, 0.45f, 1f), new(1f, 0.55f, 0.2f), new(0.6f, 1f, 0.95f),
    ];

    record struct Cohete(Vector3 Desde, Vector3 Hasta, Color Color, float Falta);

    readonly Cohete[] cohetes = new Cohete[COHETES];
    readonly LocalRandom azar = new(60);
    Particles chorros = null!, papeles = null!, rayos = null!, luces = null!;
    float chorroDebido, papelDebido, coheteT;
    int lanzados;
    Vector2 cielo;                                         // units from the foot to the picture's side, and to its top

    public static FuegosFiesta Encender(Vector3 pie)
    {
        var fuegos = new Node("FuegosFiesta", null, pie).Add<FuegosFiesta>();
        fuegos.luces = fuegos.Capa("Luces", Fabrica.MatParticulas(), 200);
        fuegos.chorros = fuegos.Capa("Fuentes", Efectos.Papel, 400);
        fuegos.papeles = fuegos.Capa("Papeles", Efectos.Papel, 260);
        fuegos.rayos = fuegos.Capa("Rayos", Efectos.Papel, 500);
        fuegos.papeles.Flutter = true;
        fuegos.chorros.AlphaOverLife = fuegos.papeles.AlphaOverLife = fuegos.rayos.AlphaOverLife = Curve.FadeLate;
        fuegos.chorros.StretchBySpeed = 0.06f;
        fuegos.rayos.StretchBySpeed = 0.24f;
        fuegos.rayos.SizeOverLife = new(new(0f, 1f), new(0.6f, 1f), new(1f, 0.3f));
        return fuegos;
    }

    Particles Capa(string nombre, Material material, int maximo)
    {
        var capa = new Node(nombre, Node).Add<Particles>();
        (capa.Material, capa.Max, capa.Bend) = (material, maximo, 0f);
        capa.Local = capa.ScaleWithParents = true;
        return capa;
    }

    // The blur of the miniature would take the storm's head and the whole sky.
    protected override void OnEnable() => TallerSkinsRig.MaquetaFeature(false);
    protected override void OnDisable() => TallerSkinsRig.MaquetaFeature(true);

    protected override void Step(float dt)
    {
        if (Camera.Main is not { } ojo) return;
        Medir(ojo);
        for (chorroDebido += CHORRO * dt; chorroDebido >= 1f; chorroDebido--)
            Brotar(chorros, impulso: 13.5f, abre: 0.14f, tam: 0.11f, vida: 1.6f, Color.Lerp(ORO, CREMA, azar.NextFloat()));
        for (papelDebido += PAPELES * dt; papelDebido >= 1f; papelDebido--)
            Brotar(papeles, impulso: 9f, abre: 0.26f, tam: 0.42f, vida: 3.2f, COLORES[(int)azar.Range(0f, COLORES.Length - 0.01f)]);
        if ((coheteT -= dt) <= 0f) Lanzar();
        for (int i = 0; i < COHETES; i++)
            if (cohetes[i].Falta > 0f) Volar(ref cohetes[i], dt);
    }

    void Medir(Camera ojo)
    {
        Vector3 pie = ojo.ToScreen(Node.Position);
        float porUnidad = Math.Min(Screen.Width, Screen.Height) / LADO_CORTO;   // pixels
        float unidad = 2f * MathF.Max(1f, pie.Z) * MathF.Tan(0.5f * ojo.FieldOfView * Calc.RAD) * porUnidad / Screen.Height;   // metres
        Node.Rotation = ojo.Node.Rotation;
        Node.LocalScale = new(unidad);
        cielo = new Vector2(0.5f * Screen.Width, Screen.Height - pie.Y) / porUnidad;
        // Things fall in metres.
        (chorros.Gravity, papeles.Gravity, rayos.Gravity) = (1.3f * unidad, 0.52f * unidad, 0.13f * unidad);
    }

    /// <summary>One particle from each of the two fountains.</summary>
    void Brotar(Particles capa, float impulso, float abre, float tam, float vida, Color color)
    {
        float x = MathF.Min(FUENTE_X * cielo.X, FUENTE_X_MAX);
        for (int lado = -1; lado <= 1; lado += 2)
        {
            Vector3 rumbo = new(azar.Range(-abre, abre), azar.Range(0.7f, 1f), azar.Range(-abre, abre));
            capa.Emit(new(lado * x, 0f, 0f), impulso * rumbo, tam * azar.Range(0.7f, 1f), vida * azar.Range(0.8f, 1f), color);
        }
    }

    /// <summary>Left and right in turn, behind the storm.</summary>
    void Lanzar()
    {
        coheteT = CADA_COHETE * azar.Range(0.7f, 1.3f);
        float x = (lanzados % 2 == 0 ? -1f : 1f) * azar.Range(LEJOS_DE_LA_CARA, MathF.Max(LEJOS_DE_LA_CARA, 0.9f * cielo.X));
        Vector3 desde = new(0.7f * x, 0f, 4f), hasta = new(x, cielo.Y * azar.Range(0.68f, 0.95f), 4f);
        cohetes[lanzados % COHETES] = new(desde, hasta, COLORES[lanzados % COLORES.Length], VUELO);
        lanzados++;
    }

    void Volar(ref Cohete cohete, float dt)
    {
        cohete.Falta -= dt;
        float falta = MathF.Max(0f, cohete.Falta) / VUELO;
        Vector3 lugar = Vector3.Lerp(cohete.Hasta, cohete.Desde, falta * falta);
        luces.Emit(lugar, default, 0.55f, 0.3f, CREMA);
        if (cohete.Falta > 0f) return;

        // Three rings as a child would draw them; a true ball of sparks is a smudge from afar.
        float fuerza = ESTALLIDO * azar.Range(0.75f, 1.15f), fase = azar.NextFloat();
        luces.Emit(lugar, default, 3f * fuerza, 0.7f, cohete.Color.WithAlpha(0.7f));
        Estallar(lugar, RAYOS / 2, fase, fuerza, cohete.Color);
        Estallar(lugar, RAYOS / 2, fase + 0.5f, 0.7f * fuerza, cohete.Color);
        Estallar(lugar, RAYOS / 4, fase, 0.38f * fuerza, CREMA);
    }

    void Estallar(Vector3 lugar, int cuantos, float fase, float velocidad, Color color)
    {
        for (int i = 0; i < cuantos; i++)
        {
            var (sin, cos) = MathF.SinCos(Calc.TAU * (i + fase) / cuantos);
            var rumbo = new Vector3(cos, sin, 0f);
            rayos.Emit(lugar + 0.15f * velocidad * rumbo, velocidad * azar.Range(0.92f, 1f) * rumbo, 0.17f, azar.Range(1.1f, 1.4f), color);
        }
    }
}
