namespace Kuvra;

/// <summary>Glowing rings on the ground under the nearest things that the storm still needs to grow.</summary>
public sealed class MarcadorAyuda : Behaviour
{
    const int ANILLOS = 14;
    const float ALCANCE2 = 72f * 72f;         // square metres
    const float REFRESCO = 0.25f;             // seconds

    static readonly AnilloSuelo.Forma ANILLO = new(0.78f, 1.15f, 20, new(1f, 0.92f, 0.35f, 0.55f));
    static readonly float[] ESCALA_CLASE = [0.85f, 1.25f, 1.7f, 2.2f];

    readonly Node[] anillos = new Node[ANILLOS];
    readonly Succionable[] marcado = new Succionable[ANILLOS];   // nearest first
    readonly float[] marcadoD2 = new float[ANILLOS];
    int activos;
    float tRefresco;

    protected override void OnEnable() => tRefresco = 0f;

    protected override void LateStep(float dt)
    {
        if (KuvraMain.I is not { JuegoActivo: true } m || !m.tornado.Alive())
        {
            // Before the rings are built activos is 0, so Mostrar is not called on empty slots.
            if (activos > 0) Mostrar(0);
            return;
        }
        if (anillos[0] == null) ConstruirAnillos();
        if ((tRefresco -= dt) <= 0f)
        {
            tRefresco = REFRESCO;
            Rescanear(m);
        }

        float pulso = 1f + 0.12f * Calc.Sin(4.2f * Clock.Now);
        for (int i = 0; i < activos; i++)
        {
            Succionable s = marcado[i];
            // Things can be swallowed or destroyed between scans; the ring then stays hidden until
            // a later scan hands it out again.
            if (!s.Alive() || s.absorbido) { anillos[i].Active = false; continue; }
            anillos[i].Position = AnilloSuelo.Bajo(s.Node.Position);
            // Classes outside 1 to 3 share the last scale, 2.2.
            anillos[i].LocalScale = new Vector3(pulso * ESCALA_CLASE[s.clase is >= 1 and <= 3 ? s.clase - 1 : 3]);
        }
    }

    void ConstruirAnillos()
    {
        for (int i = 0; i < ANILLOS; i++) anillos[i] = AnilloSuelo.Oculto("AnilloAyuda" + i, Node, ANILLO);
    }

    void Mostrar(int cuantos)
    {
        activos = cuantos;
        for (int i = 0; i < ANILLOS; i++) anillos[i].Active = i < cuantos;
    }

    void Rescanear(KuvraMain m)
    {
        int n = 0;
        Vector3 aca = m.tornado.Node.Position;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive()) continue;
            float d2 = Vector3.DistanceSquared(s.Node.Position, aca);
            if (d2 > ALCANCE2 || (n == ANILLOS && d2 >= marcadoD2[n - 1]) || !FaltaEsteTipo(m, s.tipo)) continue;

            int k = Math.Min(n, ANILLOS - 1);   // the farthest falls off a full list
            // Insertion from the back: with squared distances 4, 9, 25 in the list, a new 16 moves
            // 25 to slot 3 and lands in slot 2.
            for (; k > 0 && marcadoD2[k - 1] > d2; k--) (marcado[k], marcadoD2[k]) = (marcado[k - 1], marcadoD2[k - 1]);
            (marcado[k], marcadoD2[k]) = (s, d2);
            n = Math.Min(n + 1, ANILLOS);
        }
        Mostrar(n);
    }

    static bool FaltaEsteTipo(KuvraMain m, string tipo)
    {
        // The first quota entry of that type decides; a type outside the quota gets no ring.
        for (int k = 0, n = m.CuotaItems; k < n; k++)
            if (m.CuotaTipo(k) == tipo) return m.CuotaHecho(k) < m.CuotaPide(k);
        return false;
    }
}
