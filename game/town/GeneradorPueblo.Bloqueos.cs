namespace Kuvra;

// Where people may not walk: ponds for ever, houses as long as they stand.
public static partial class GeneradorPueblo
{
    const int CADA_CUANTOS_FRAMES = 30;
    const float MEDIO_OBELISCO = 1.45f;

    // What is large enough to stand in somebody's way, metres
    const float ALTO_BLOQUEO = 2.2f, LADO_BLOQUEO = 1.6f, LADO_MAXIMO = 60f, HOLGURA = 0.3f;

    /// <summary>The owners stand in a parallel list; the first ones are fixed and have none.</summary>
    public static readonly List<RectSuelo> BloqueosPeaton = [];
    public static readonly List<Succionable?> bloqueosDuenio = [];
    public static int bloqueosFijos;
    public static int frameMantenimiento = -1;

    public static void RegistrarBloqueos()
    {
        BloqueosPeaton.Clear();
        bloqueosDuenio.Clear();
        foreach (var (gx, gz) in celdasAgua)
            Agregar(RectSuelo.Cuadrado(PASO * gx, PASO * gz, MEDIO_ESTANQUE), duenio: null);
        if (radioActual > 0 && !HayObeliscoTragable())
            Agregar(RectSuelo.Cuadrado(0f, 0f, MEDIO_OBELISCO), duenio: null);
        bloqueosFijos = BloqueosPeaton.Count;

        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (!s.Alive() || s.esMovil || s.EsBotin || s.clase < 3 || !CajaEnMundo(s.Node, conInactivos: false, out Bounds caja)) continue;
            Vector3 t = caja.Size;
            if (t.Y < ALTO_BLOQUEO || t.X < LADO_BLOQUEO || t.Z < LADO_BLOQUEO || t.X > LADO_MAXIMO || t.Z > LADO_MAXIMO) continue;
            Agregar(new(caja.Min.X + HOLGURA, caja.Min.Z + HOLGURA, caja.Max.X - HOLGURA, caja.Max.Z - HOLGURA), s);
        }

        static void Agregar(RectSuelo r, Succionable? duenio)
        {
            BloqueosPeaton.Add(r);
            bloqueosDuenio.Add(duenio);
        }
    }

    /// <summary>Farm animals are drawn anywhere on a field, also where a barn or a garage came to stand: they start beside it.</summary>
    static void SacarAnimales()
    {
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && Especie.De(s.tipo) is { esMovil: true, terreno: > 0f } && SinLugar(s.Node.Position))
                s.Node.Position = Alrededor(s.Node.Position).FirstOrDefault(EsPastura, s.Node.Position);

        static bool SinLugar(Vector3 p) => EnBloqueo(p.X, p.Z, Andar.CUERPO_ANIMAL);

        static bool EsPastura(Vector3 p) =>
            !SinLugar(p) && HastaLaCalle(p) >= TERRENO && EnElPueblo(p, TERRENO) == p.Flat() && !EsAguaEnMundo(p.X, p.Z);
    }

    static bool HayObeliscoTragable()
    {
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && s.tipo == "Obelisco") return true;
        return false;
    }

    /// <summary>Drops what belonged to swallowed owners, also from the list of what hides the storm.</summary>
    public static void MantenerBloqueos()
    {
        for (int i = BloqueosPeaton.Count - 1; i >= bloqueosFijos; i--)
        {
            if (bloqueosDuenio[i] is { } s && s.Alive() && !s.absorbido) continue;
            BloqueosPeaton.RemoveAt(i);
            bloqueosDuenio.RemoveAt(i);
        }
        for (int i = Math.Min(Obstructores.Count, ObstructorDuenio.Count) - 1; i >= 0; i--)
        {
            if (ObstructorDuenio[i].Alive() && !ObstructorDuenio[i].absorbido) continue;
            Obstructores.RemoveAt(i);
            ObstructorDuenio.RemoveAt(i);
        }
    }

    /// <summary>Moves a walker out of whatever he has entered, to the nearest side. Called by every walker in every frame.</summary>
    public static Vector3 ResolverBloqueoPeaton(Vector3 pos, float radio)
    {
        if (Clock.Frame != frameMantenimiento && Clock.Frame % CADA_CUANTOS_FRAMES == 0)
        {
            frameMantenimiento = Clock.Frame;
            MantenerBloqueos();
        }
        for (int i = 0; i < BloqueosPeaton.Count; i++)
        {
            var (x0, z0, x1, z1) = BloqueosPeaton[i].Crecido(radio);
            if (pos.X < x0 || pos.X > x1 || pos.Z < z0 || pos.Z > z1) continue;

            float oeste = pos.X - x0, este = x1 - pos.X, sur = pos.Z - z0, norte = z1 - pos.Z;
            float cerca = MathF.Min(MathF.Min(oeste, este), MathF.Min(sur, norte));
            if (cerca == oeste) pos.X = x0;
            else if (cerca == este) pos.X = x1;
            else if (cerca == sur) pos.Z = z0;
            else pos.Z = z1;
        }
        return pos;
    }
}
