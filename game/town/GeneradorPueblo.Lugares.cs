namespace Kuvra;

// Objects that are added to the finished town land on drawn places. Here they step aside when the place is taken, by a
// thing, a street or a court, without another draw: a kiosk half inside a house is the first thing one sees in a town.
public static partial class GeneradorPueblo
{
    const float PASO_AL_COSTADO = 0.75f;   // metres
    const float TERRENO = 5.2f;            // from the middle of a street to where plots begin
    const float DETRAS = 2.5f;             // times the distance of the pavement: behind the houses of a single street
    const float MEDIO_CORDON = 0.13f;      // the kerb belongs to the street
    const float ENTRADA = 1.5f;            // before either door of a garage

    /// <summary>What no storm takes and nothing may stand on; exact names.</summary>
    static readonly string[] LUGARES_FIJOS =
    [
        "Plaza", "CanchaTenis", "Cancha", "Tobogan", "Hamaca", "Calesita",
        "SenderoX", "SenderoZ", "SenderoVecinal", "PasajeNorteSur", "PasajeEsteOeste", "Veredon",   // where people walk
        "PaloC",                                                                                    // the fence of a field
    ];

    readonly record struct Ocupado(float X, float Z, float MedioX, float MedioZ);

    /// <summary>What stands in the town. Gathered once, before the first object is added.</summary>
    static readonly List<Ocupado> ocupadosSuelo = [];

    static void MirarQueHay(Node mundo)
    {
        ocupadosSuelo.Clear();
        foreach (Node n in mundo)
        {
            // Some blocks will still turn as a whole; look at them as they will stand.
            bool gira = EmpiezaCon(n.Name, DESAL_CUARTO) && !n.Name.StartsWith("ManzanaPlan_", StringComparison.Ordinal);
            Ocupar(n, n.Position, gira ? 90f * CuartoDe(n.Position) : 0f);
        }
    }

    static void Ocupar(Node n, Vector3 eje, float giro)
    {
        Succionable? s = n.Get<Succionable>();
        bool fijo = Array.IndexOf(LUGARES_FIJOS, n.Name) >= 0;
        if (fijo || (s.Alive() && !s.esMovil))
        {
            Vector3 centro = n.Position, medio = new(Especie.MEDIO_CHICO);
            // A crane's jib turns high above the street; only the tower takes room.
            if ((fijo || s!.clase >= 3) && CajaEnMundo(n.Child("TorreGr") ?? n, conInactivos: true, out Bounds caja))
                (centro, medio) = (caja.Center, caja.Extents);
            centro = eje + Turn.Yaw(giro).Apply(centro - eje);
            bool cruzado = giro is 90f or 270f;
            ocupadosSuelo.Add(new(centro.X, centro.Z, cruzado ? medio.Z : medio.X, cruzado ? medio.X : medio.Z));
        }
        foreach (Node hijo in n) Ocupar(hijo, eje, giro);
    }

    /// <summary>The drawn place, or the nearest free one that is no closer to a street, or at least on a plot.</summary>
    static Vector3 Libre(string tipo, Vector3 p)
    {
        float medio = Especie.De(tipo)?.medio ?? Especie.MEDIO_CHICO;
        float calle = MathF.Max(AnchoVial / 2f + MEDIO_CORDON + medio, MathF.Min(HastaLaCalle(p) - 0.01f, TERRENO + medio));
        foreach (Vector3 q in radioActual == 0 ? PorLaCalle(p, calle) : Alrededor(p))
        {
            bool adentro = MathF.Max(MathF.Abs(q.X), MathF.Abs(q.Z)) <= MITAD - 1f - medio;
            if (!adentro || HastaLaCalle(q) < calle || !EnSeco(q, medio) || !Entra(q, medio)) continue;
            p = q;
            break;
        }
        if (tipo == "Garaje") medio += ENTRADA;
        ocupadosSuelo.Add(new(p.X, p.Z, medio, medio));
        return p;
    }

    /// <summary>The place itself, then ring after ring around it until the whole town has been offered.</summary>
    static IEnumerable<Vector3> Alrededor(Vector3 p)
    {
        yield return p;
        for (int anillo = 1; anillo * PASO_AL_COSTADO < 2f * MITAD; anillo++)
            for (int x = -anillo; x <= anillo; x++)
                for (int z = -anillo; z <= anillo; z += Math.Abs(x) == anillo ? 1 : 2 * anillo)
                    yield return p + PASO_AL_COSTADO * new Vector3(x, 0f, z);
    }

    /// <summary>Along a single street: on this side, then on the other, then behind the houses.</summary>
    static IEnumerable<Vector3> PorLaCalle(Vector3 p, float calle)
    {
        float fila = MathF.CopySign(MathF.Max(MathF.Abs(p.Z), calle), p.Z);
        foreach (float z in (float[])[fila, -fila, DETRAS * fila])
            for (int i = 1; i * PASO_AL_COSTADO < 4f * MITAD; i++)
                yield return new(p.X + PASO_AL_COSTADO * (i % 2 == 0 ? i / 2 : -(i / 2)), p.Y, z);
    }

    static bool EnSeco(Vector3 p, float medio) =>
        !EsAguaEnMundo(p.X - medio, p.Z - medio) && !EsAguaEnMundo(p.X + medio, p.Z - medio)
        && !EsAguaEnMundo(p.X - medio, p.Z + medio) && !EsAguaEnMundo(p.X + medio, p.Z + medio);

    static bool Entra(Vector3 p, float medio)
    {
        foreach (Ocupado o in ocupadosSuelo)
            if (MathF.Abs(p.X - o.X) < medio + o.MedioX && MathF.Abs(p.Z - o.Z) < medio + o.MedioZ) return false;
        return true;
    }

    static float HastaLaCalle(Vector3 p)
    {
        float cerca = float.MaxValue;
        foreach (float c in CallesCoords)
        {
            cerca = MathF.Min(cerca, MathF.Abs(p.Z - c));
            if (radioActual > 0) cerca = MathF.Min(cerca, MathF.Abs(p.X - c));
        }
        return cerca;
    }
}
