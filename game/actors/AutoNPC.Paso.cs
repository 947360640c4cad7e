namespace Kuvra;

// Who gives way. A vehicle stops behind whoever is in its way; where two are in each other's way, the one built first goes on.
public sealed partial class AutoNPC
{
    const float SEPARACION = 0.8f;                  // metres between two that stand in a row
    const float FRENA = 4f;                         // share of the free way that it takes in a second: it stops softly
    const float MIRA = 12f;                         // metres from middle to middle: two buses, and the way on which the fastest brakes
    const float NADIE = 99f;

    // Three may wait for each other in a ring, and a storm that stays may keep a wreck on its side.
    const float PACIENCIA = 20f, SE_CUELA = 2f;     // seconds of standing until it squeezes past everybody, and for how long

    /// <summary>All that are on the road, the first built first.</summary>
    static readonly List<AutoNPC> enLaCalle = [];

    float espera;                                   // seconds since it last got on

    float MedioLargo => esColectivo ? 3.4f : 1.84f;
    float MedioAncho => esColectivo ? 1.05f : 0.82f;

    protected override void OnEnable() => enLaCalle.Add(this);
    protected override void OnDisable() => enLaCalle.Remove(this);

    /// <summary>How far it gets of the <paramref name="d"/> metres that it wants to go in this frame.</summary>
    float Ceder(float d, float dt)
    {
        if (espera >= PACIENCIA)
        {
            espera = espera < PACIENCIA + SE_CUELA ? espera + dt : 0f;
            return d;
        }

        float libre = d;
        bool antes = false;                         // whether this one was built before the other
        for (int i = 0; i < enLaCalle.Count; i++)
        {
            AutoNPC otro = enLaCalle[i];
            if (otro == this) { antes = true; continue; }
            float hueco = FRENA * dt * Hueco(otro);
            if (hueco < libre && !(antes && otro.Hueco(this) < NADIE)) libre = hueco;
        }
        espera = libre > 0.1f * d ? 0f : espera + dt;
        return libre;
    }

    /// <summary>Metres up to somebody who is in its way.</summary>
    float Hueco(AutoNPC otro)
    {
        Vector3 f = direccionCircular, g = otro.direccionCircular, a = otro.Node.Position - Node.Position;
        float adelante = Vector3.Dot(a, f), costado = MathF.Abs(f.X * a.Z - f.Z * a.X);
        if (adelante is <= 0f or > MIRA || costado > MIRA) return NADIE;

        float largo = MathF.Abs(Vector3.Dot(f, g)), cruzado = MathF.Abs(f.X * g.Z - f.Z * g.X);
        if (costado >= MedioAncho + otro.MedioLargo * cruzado + otro.MedioAncho * largo) return NADIE;
        return MathF.Max(0f, adelante - MedioLargo - otro.MedioLargo * largo - otro.MedioAncho * cruzado - SEPARACION);
    }
}
