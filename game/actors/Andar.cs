namespace Kuvra;

/// <summary>What people and animals on the ground have in common.</summary>
static class Andar
{
    const float BORDE = 2f;                    // from the edge of town
    public const float CUERPO_ANIMAL = 1.3f;   // from the middle of a cow to its nose

    static readonly Quaternion DE_COSTADO = Turn.Yaw(-90f);

    public static Vector3 Rumbo()
    {
        float a = Rng.Range(0f, Calc.TAU);
        return new(MathF.Cos(a), 0f, MathF.Sin(a));
    }

    public static Vector3 Dentro(Vector3 p, float borde = BORDE) => GeneradorPueblo.EnElPueblo(p, borde) with { Y = p.Y };

    /// <summary>Height of the feet at a place. A park is a step up; all other paving is thinner than a shoe.</summary>
    public static float Suelo(Vector3 p)
    {
        float alto = 0f;
        foreach (Vector3 parque in GeneradorPueblo.parques) alto = MathF.Max(alto, DecoUrbana.AltoDelParque(p.X - parque.X, p.Z - parque.Z));
        return alto;
    }

    public static Vector3 Pisar(Vector3 p, float salto = 0f) => p with { Y = Suelo(p) + salto };

    static bool ContraPared(Vector3 p) => GeneradorPueblo.EnBloqueo(p.X, p.Z, CUERPO_ANIMAL);

    /// <summary>Takes a farm animal, whose front is +x, a step along its way; off water and walls it bounces like a ball.</summary>
    public static bool Paso(Node animal, ref Vector3 dir, Vector3 hacia, float dt)
    {
        hacia = Dentro(hacia);
        Vector3 aca = animal.Position;
        bool adentro = ContraPared(aca);
        if (Cerrado(hacia))
        {
            // Straight back it would never get out of a gap between two walls.
            bool enX = Cerrado(aca with { X = hacia.X }), enZ = Cerrado(aca with { Z = hacia.Z });
            if (enX || !enZ) dir.X = -dir.X;
            if (enZ || !enX) dir.Z = -dir.Z;
            return false;
        }
        animal.Position = Pisar(hacia);
        animal.Rotation = Turn.Slerp(animal.Rotation, Turn.Look(dir, Vector3.UnitY, animal.Rotation) * DE_COSTADO, 3f * dt);
        return true;

        bool Cerrado(Vector3 p) => GeneradorPueblo.EsAguaEnMundo(p.X, p.Z) || (!adentro && ContraPared(p));
    }
}
