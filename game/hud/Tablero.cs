namespace Kuvra;

/// <summary>
/// Shares out the room of a screen: first come, first served. Whoever finds its place taken gets the nearest free one, so
/// no piece needs to know another.
/// </summary>
sealed class Tablero
{
    public const float AIRE = 8f;        // between a piece that gave way and the one it gave way to
    const float DE_COSTADO = 1.5f;       // the screen is laid out in columns: a step aside counts more than one up or down
    const float DE_ESQUINA = 1000f;      // the way that is as bad as having no clear line to one's thing
    const float APEGO = 0.6f;            // how much what follows something likes the place that it had; without it, it would flit between two
    const int EN_LINEA = -2, DONDE_ESTA = -1;   // the tries of a search that come before those beside other pieces

    readonly List<Lugar> puestos = new(48);
    readonly List<Rect> ocupado = new(48), dePaso = new(4);
    public Rect Borde { get; private set; }

    public void Empezar(Rect dentroDe)
    {
        Borde = dentroDe;
        puestos.Clear();
        ocupado.Clear();
        dePaso.Clear();
    }

    // ── the elements of the editor: they know nothing of its changes, so each moves alone ──
    /// <summary>Takes its place, free or not.</summary>
    public Lugar Fijar(Lugar lugar)
    {
        puestos.Add(lugar);
        ocupado.Add(lugar.visto);
        return lugar;
    }

    /// <param name="antes">Where it stood in the last pass: it stays in that row while there is room, though its own may have become free.</param>
    public Lugar Acomodar(Lugar lugar, Lugar antes = default)
    {
        Lugar enSuFila = lugar.Corrido(new(0f, antes.visto.Y - lugar.visto.Y));
        if (antes.Hay && Libre(enSuFila.visto)) return Fijar(enSuFila);
        return Fijar(lugar.Corrido(Buscar(lugar.visto, default).Center - lugar.visto.Center));
    }

    /// <summary>From here on the elements count where the player has put them.</summary>
    public void Ajustar()
    {
        for (int i = 0; i < puestos.Count; i++)
            if (puestos[i].Hay) ocupado[i] = puestos[i].Ajustado;
    }

    // ── everything else ─────────────────────────────────────────────────────
    public Rect Fijar(Rect r) => Fijar(new Lugar(null!, r)).visto;

    /// <summary>Something of the town that runs past behind the pieces. Whoever looks for a place keeps off it; whoever has one stays.</summary>
    public void Pasar(Rect r) => dePaso.Add(Fijar(r));

    /// <summary>
    /// Nobody can read what leaps about: a piece that has a place keeps it as long as no other piece needs the room. False when
    /// it has none, or has lost it.
    /// </summary>
    public bool Quedarse(Rect antes, Rect frenteA = default) => Quedarse(new Lugar(null!, antes), frenteA);

    public bool Quedarse(Lugar antes, Rect frenteA = default)
    {
        if (antes.visto.IsEmpty || !Libre(antes.visto, soloPiezas: true)) return false;
        if (!frenteA.IsEmpty && !Libre(Entre(antes.visto, frenteA), frenteA, soloPiezas: true)) return false;
        Fijar(antes);
        return true;
    }

    /// <param name="frenteA">What it points at, and would rather have in plain sight.</param>
    public Rect Acomodar(Rect r, Rect frenteA = default) => Fijar(Buscar(r, default, frenteA));

    /// <summary>For a piece that goes along with something of the town.</summary>
    /// <param name="antes">Where it stood in the last pass.</param>
    public Rect Seguir(Rect r, Rect antes) => Fijar(Buscar(r, antes));

    public bool Cabe(Rect r, Rect frenteA = default) => Buscar(r, default, frenteA) is var hallado && Libre(hallado) && Enfrenta(hallado, frenteA);

    // ── free room ───────────────────────────────────────────────────────────
    /// <summary>The first piece that is in its way; empty without one.</summary>
    /// <param name="salvo">What stands on this does not count.</param>
    /// <param name="soloPiezas">Nor does what only runs past.</param>
    public Rect Estorbo(Rect r, Rect salvo = default, bool soloPiezas = false)
    {
        foreach (Rect o in ocupado)
            if (r.Overlaps(o) && !o.Overlaps(salvo) && !(soloPiezas && dePaso.Contains(o))) return o;
        return default;
    }

    bool Libre(Rect r, Rect salvo = default, bool soloPiezas = false) => Estorbo(r, salvo, soloPiezas).IsEmpty;

    /// <summary>As it is, or on a crowded screen so much smaller that it finds a place.</summary>
    public Rect Encoger(Rect r)
    {
        for (int i = 0; i < 4 && !Cabe(r); i++) r = Rect.Around(r.Center, 0.85f * r.Width, 0.85f * r.Height);
        return r;
    }

    /// <summary>The free stretch of a row to both sides of x.</summary>
    public Rect Hueco(float x, float y, float alto)
    {
        float desde = Borde.X, hasta = Borde.Right;
        foreach (Rect o in ocupado)
        {
            if (!o.Overlaps(new(Borde.X, y, Borde.Width, alto))) continue;
            if (o.Right <= x) desde = MathF.Max(desde, o.Right + AIRE);
            else if (o.X >= x) hasta = MathF.Min(hasta, o.X - AIRE);
        }
        return new(desde, y, hasta - desde, alto);
    }

    /// <summary>
    /// The nearest free place touches other pieces or the border, or is in line with what it points at, so only those need trying.
    /// With none, it stays.
    /// </summary>
    Rect Buscar(Rect r, Rect antes, Rect frenteA = default)
    {
        r = r with { X = DentroX(r.X, r), Y = DentroY(r.Y, r) };
        if (Libre(r) && Enfrenta(r, frenteA)) return r;

        Rect mejor = r;
        float menor = float.MaxValue;
        int primera = frenteA.IsEmpty ? DONDE_ESTA : EN_LINEA;
        for (int i = primera; i < 2 * ocupado.Count; i++)
        {
            float x = DentroX(Esquina(i, r, frenteA).X, r);
            for (int j = primera; j < 2 * ocupado.Count && DE_COSTADO * MathF.Abs(x - r.X) < menor; j++)
            {
                Rect otro = r with { X = x, Y = DentroY(Esquina(j, r, frenteA).Y, r) };
                float cuesta = Camino(r, otro) + (antes.IsEmpty ? 0f : APEGO * Camino(antes, otro));
                if (cuesta >= menor || !Libre(otro)) continue;
                if (!Enfrenta(otro, frenteA)) cuesta += DE_ESQUINA;
                if (cuesta < menor) (mejor, menor) = (otro, cuesta);
            }
        }
        return mejor;
    }

    /// <summary>A column and a row to try for the upper left corner: from 0 on, before and behind each piece in turn.</summary>
    Vector2 Esquina(int intento, Rect r, Rect frenteA)
    {
        Vector2 medidas = new(r.Width, r.Height);
        if (intento == EN_LINEA) return frenteA.Center - 0.5f * medidas;
        if (intento == DONDE_ESTA) return new(r.X, r.Y);
        Rect o = ocupado[intento / 2];
        return intento % 2 == 0 ? new Vector2(o.X - AIRE, o.Y - AIRE) - medidas : new(o.Right + AIRE, o.Bottom + AIRE);
    }

    /// <summary>A straight way leads from it to the other, along a row or a column, and nothing else stands on that way.</summary>
    bool Enfrenta(Rect r, Rect a)
    {
        if (a.IsEmpty) return true;
        var (desde, hasta) = Via(r, a);
        return (desde.X == hasta.X || desde.Y == hasta.Y) && Libre(Entre(r, a), salvo: a);
    }

    /// <summary>What must be free for that way.</summary>
    public static Rect Entre(Rect r, Rect a) => Via(r, a) is var (desde, hasta) ? Rect.Between(desde, hasta).Inset(-1f) : default;

    /// <summary>The shortest way from the middle line of a piece to well inside another.</summary>
    public static (Vector2 desde, Vector2 hasta) Via(Rect r, Rect a)
    {
        Vector2 desde = MasCerca(r, 0.45f, a.Center);
        return (desde, MasCerca(a, 0.15f, desde));
    }

    static Vector2 MasCerca(Rect r, float hondo, Vector2 p)
    {
        Rect dentro = r.Inset(hondo * MathF.Min(r.Width, r.Height));
        return Vector2.Clamp(p, new(dentro.X, dentro.Y), new(dentro.Right, dentro.Bottom));
    }

    static float Camino(Rect de, Rect a) => ((a.Center - de.Center) * new Vector2(DE_COSTADO, 1f)).Length();
    float DentroX(float x, Rect r) => MathF.Max(Borde.X, MathF.Min(x, Borde.Right - r.Width));
    float DentroY(float y, Rect r) => MathF.Max(Borde.Y, MathF.Min(y, Borde.Bottom - r.Height));
}
