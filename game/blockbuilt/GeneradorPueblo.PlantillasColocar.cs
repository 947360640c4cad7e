/*
 * Picks a template for a cell of the town and builds its pieces where the block is still free. For
 * each block, EmpezarManzanaPlantilla empties the two static lists of footprints, the Ocupar
 * methods fill them, and AplicarPlantilla then sends each piece through ColocarPieza, which turns
 * its place, tests it against the lists and calls the builder from TIPOS_PIEZA. The lists hold one
 * block at a time, so a block must be finished before the next begins. Pieces are not entered in
 * them and so do not keep clear of one another.
 */
namespace Kuvra;

// Chooses a template for a block and lays it over what stands there already.
public static partial class GeneradorPueblo
{
    // ── choosing ────────────────────────────────────────────────────────────
    /// <summary>Neighbours to the west and south get another one, as far as there is a choice.</summary>
    public static Plantilla? ElegirPlantilla(List<Plantilla> cat, int gx, int gz, bool borde)
    {
        // Positions in cat rather than templates, because the position is what is remembered for
        // the neighbours.
        var posibles = new List<int>();
        for (int i = 0; i < cat.Count; i++)
            if (EnPerfil(cat[i].perfiles) && !(borde && cat[i].soloInterior)) posibles.Add(i);
        if (posibles.Count == 0) return null;

        int k = HashCeldaPlantilla(gx, gz, 0) % posibles.Count;
        // Steps on while the west or south cell has the same one. After a full round it is back at
        // the start, so with one candidate, or two that are both taken, a repeat is accepted.
        // Cells must be chosen from west to east and south to north for this to work: one not
        // chosen yet reads as -1 and matches nothing.
        for (int intento = 0; intento < posibles.Count && DeUnVecino(posibles[k]); intento++) k = (k + 1) % posibles.Count;
        plantillaElegida[ClaveCelda(gx, gz)] = posibles[k];
        return cat[posibles[k]];

        bool DeUnVecino(int plantilla) => Elegida(gx - 1, gz) == plantilla || Elegida(gx, gz - 1) == plantilla;
        static int Elegida(int gx, int gz) => plantillaElegida.GetValueOrDefault(ClaveCelda(gx, gz), -1);
        // gx goes above bit 20 and gz below it; adding 1000 keeps cells down to -1000 from turning
        // negative, which would smear gz over the bits of gx.
        static long ClaveCelda(int gx, int gz) => (long)(gx + 1000) << 20 | (uint)(gz + 1000);
    }

    // ── what stands there already ───────────────────────────────────────────
    static readonly List<RectSuelo> ocupSolido = [], ocupAlero = [];

    /// <summary>
    /// Call it before the block's first Ocupar call: footprints are relative to the block's middle,
    /// so old ones would bar places in the new block.
    /// </summary>
    public static void EmpezarManzanaPlantilla()
    {
        ocupSolido.Clear();
        ocupAlero.Clear();
    }

    /// <summary>
    /// Walls and eaves are kept apart: at esc = 1 they reach 2.25 and 3.1 from the middle, and in
    /// the 0.85 between them low pieces may stand but tall ones may not.
    /// </summary>
    public static void OcuparCasa(float sx, float sz, float esc, float rotY)
    {
        OcuparCaja(ocupSolido, new(-2.25f * esc, -2.25f * esc, 2.25f * esc, 2.25f * esc), sx, sz, rotY);
        OcuparCaja(ocupAlero, new(-3.1f * esc, -3.1f * esc, 3.1f * esc, 3.1f * esc), sx, sz, rotY);
    }

    /// <summary>
    /// The box is not centred on the model's origin, so the turn shifts it as well. Having no
    /// eaves, it goes into both lists alike.
    /// </summary>
    public static void OcuparKiosco(float sx, float sz, float rotY) => Ocupar(new(-1.77f, -1.38f, 1.61f, 2f), sx, sz, rotY);
    public static void OcuparGaraje(float sx, float sz, float rotY) => Ocupar(new(-1.43f, -1.32f, 1.43f, 2.52f), sx, sz, rotY);

    static void Ocupar(RectSuelo caja, float sx, float sz, float rotY)
    {
        OcuparCaja(ocupSolido, caja, sx, sz, rotY);
        OcuparCaja(ocupAlero, caja, sx, sz, rotY);
    }

    static void OcuparCaja(List<RectSuelo> lista, RectSuelo c, float sx, float sz, float rotY)
    {
        // Rounded to whole quarters, so the box stays square to the axes: -90 repeats to 270 and
        // gives 3, while 350 gives 4, which is 0. It turns about the model's origin, hence before
        // the move.
        for (int n = Calc.Round(Calc.Repeat(rotY, 360f) / 90f) % 4; n > 0; n--) c = c.GiradoUnCuarto();
        lista.Add(c.Movido(sx, sz));
    }

    static bool Pisada(List<RectSuelo> lista, float x, float z, float r)
    {
        foreach (RectSuelo c in lista)
        {
            // Distance to the nearest point of the box along each axis, 0 between its edges: for a
            // box from 1 to 3, x = 0.5 gives 0.5 and x = 2 gives 0.
            float dx = MathF.Max(MathF.Max(c.XMin - x, 0f), x - c.XMax), dz = MathF.Max(MathF.Max(c.ZMin - z, 0f), z - c.ZMax);
            // Strictly less, so touching is allowed and a radius of 0 is never barred, not even
            // inside a box; "arbolcentro" relies on that.
            if (dx * dx + dz * dz < r * r) return true;
        }
        return false;
    }

    /// <summary>What the corner of a template becomes in a block that will be turned by q quarters.</summary>
    public static int EsquinaCompensada(int esquina, int q)
    {
        // SIN_KIOSCO and SIN_DATO are no corners and pass through unchanged.
        if (esquina < 0 || esquina >= RUMBO_ESQUINA.Length) return esquina;
        // NE with q = 1: 45 - 90 repeats to 315, which is NW; turning the block back by 90 brings
        // it to NE again.
        float rumbo = Calc.Repeat(RUMBO_ESQUINA[esquina] - 90f * q, 360f);
        int hallada = Array.FindIndex(RUMBO_ESQUINA, r => MathF.Abs(Calc.DeltaAngle(r, rumbo)) < 1f);
        return hallada >= 0 ? hallada : esquina;
    }

    // ── placing ─────────────────────────────────────────────────────────────
    /// <summary>Where a piece goes and what decides how it looks.</summary>
    readonly record struct Lugar(Node Manzana, Vector3 Pos, float Yaw, int Semilla, int Cuartos, Pieza Pieza);

    /// <param name="RadioPieza">Metres it keeps from what stands on the block; 0: it finds room by itself.</param>
    /// <param name="Alta">Does not fit under eaves.</param>
    /// <param name="HeadingFrente">Where the model looks by itself; none for what only lies along or across.</param>
    /// <param name="Girar">Its builder takes no heading: it is turned afterwards.</param>
    sealed record TipoPieza(float RadioPieza, bool Alta, float? HeadingFrente, bool Girar, Action<Lugar> Hacer);

    /// <summary>
    /// Keys are lower case, as LeerPieza makes them. Girar needs a builder that leaves its node as
    /// the last child of the block. Where the call passes no heading and Girar is false, as for
    /// "globo" or "farol", the template's mira has no effect.
    /// </summary>
    static readonly Dictionary<string, TipoPieza> TIPOS_PIEZA = new()
    {
        //                    radius tall   front turn
        ["bici"]        = new(0.30f, false, 90f,  false, l => BiciApoyada(l.Manzana, l.Pos, l.Yaw)),
        ["arbol"]       = new(0.35f, false, 0f,   false, PonerArbol),
        ["tacho"]       = new(0.31f, false, 180f, true,  l => Tacho(l.Manzana, l.Pos)),
        ["valla"]       = new(0.50f, true,  180f, false, l => Valla(l.Manzana, l.Pos, l.Yaw)),
        ["banco"]       = new(0.35f, false, 0f,   false, l => Banco(l.Manzana, l.Pos, l.Yaw)),
        ["globo"]       = new(0.40f, true,  0f,   false, l => Globo(l.Manzana, l.Pos)),
        ["farol"]       = new(0.30f, true,  0f,   false, l => Farol(l.Manzana, l.Pos, conLuz: false)),
        ["buzon"]       = new(0.31f, false, 180f, true,  l => Buzon(l.Manzana, l.Pos)),
        ["parada"]      = new(0.70f, true,  180f, false, l => ParadaColectivo(l.Manzana, l.Pos, l.Yaw)),
        ["maceta"]      = new(0.41f, false, 0f,   false, l => Maceta(l.Manzana, l.Pos, ColorDeMaceta(l.Pieza.var, l.Semilla))),
        ["cabina"]      = new(0.60f, true,  270f, true,  l => Cabina(l.Manzana, l.Pos)),
        ["cartel"]      = new(0.40f, true,  90f,  false, l => CartelCalle(l.Manzana, l.Pos, l.Yaw)),
        ["cajones"]     = new(0.80f, false, 0f,   true,  l => Cajones(l.Manzana, l.Pos)),
        ["cantero"]     = new(0.65f, false, null, false, l => DecoUrbana.Cantero(l.Manzana, l.Pos, l.Yaw, l.Semilla)),
        ["alameda"]     = new(0.50f, false, 0f,   false, PonerAlameda),
        ["comercio"]    = new(0.50f, false, 0f,   false, l => DecoUrbana.Comercio(l.Manzana, l.Pos, l.Yaw, l.Semilla)),
        ["hidrante"]    = new(0.31f, false, 180f, true,  l => Hidrante(l.Manzana, l.Pos)),
        ["luminaria"]   = new(0.25f, true,  0f,   false, l => DecoUrbana.Luminaria(l.Manzana, l.Pos)),
        ["tendedero"]   = new(0.20f, false, null, false, l => Tendedero(l.Manzana, l.Pos, l.Yaw)),
        ["contenedor"]  = new(0.90f, false, 270f, false, l => Contenedor(l.Manzana, l.Pos, l.Yaw)),
        ["arbolcentro"] = new(0.00f, false, 0f,   false, ArbolCentro),
    };
    /// <summary>
    /// Takes the same path as a known type, so its warning appears only when the place is free.
    /// </summary>
    static readonly TipoPieza DESCONOCIDA =
        new(RadioPieza: 0.5f, Alta: false, HeadingFrente: 0f, Girar: false, l => Log.Warning("[PLANTILLA] tipo desconocido: " + l.Pieza.tipo));

    public static void AplicarPlantilla(Node m, Plantilla pl, int q, int semilla, bool borde)
    {
        List<Pieza> piezas = borde && pl.borde.Count > 0 ? pl.borde : pl.piezas;
        // The index enters the seed: a line inserted in a template changes the look of the pieces
        // after it.
        for (int i = 0; i < piezas.Count; i++) ColocarPieza(m, piezas[i], q, semilla, i);
    }

    /// <param name="q">Quarter turns that the block will be turned back by.</param>
    public static void ColocarPieza(Node m, Pieza p, int q, int semilla, int idx)
    {
        if (!EnPerfil(p.solo) || (p.no >> Perfil & 1) != 0) return;
        TipoPieza tipo = TIPOS_PIEZA.GetValueOrDefault(p.tipo, DESCONOCIDA);
        // From here on the place is in the turned block, and the footprints have to be recorded in
        // that same frame.
        Vector3 pos = Cuartos(p.x, p.z, q);
        if (Pisada(ocupSolido, pos.X, pos.Z, tipo.RadioPieza) || (tipo.Alta && Pisada(ocupAlero, pos.X, pos.Z, tipo.RadioPieza)))
        {
            piezasOmitidas++;
            return;
        }

        float yaw = RotDe(tipo, HeadingObjetivo(p.mira, pos.X, pos.Z, q));
        // Same town, block seed and line give the same look. The product may wrap to a negative
        // number, which is why users take Abs before a remainder.
        tipo.Hacer(new(m, pos, yaw, unchecked(semilla * 97 + idx * 31 + semPueblo * 1543), q, p));
        // Must follow Hacer directly, while the new node is still the last child.
        if (tipo.Girar) GirarUltimo(m, yaw);
    }

    /// <summary>The turn that makes a model look along a heading; what has no front lies along or across it.</summary>
    static float RotDe(TipoPieza tipo, float? objetivo)
    {
        if (objetivo is not { } rumbo) return 0f;
        // A "tacho" looks to 180 by itself; to look east, 90 - 180 repeats to 270.
        if (tipo.HeadingFrente is { } frente) return Calc.Repeat(rumbo - frente, 360f);
        // 0.7071 is the cosine of 45 degrees: headings nearer to north or south give 0, the others
        // 90.
        return MathF.Abs(MathF.Cos(rumbo * Calc.RAD)) > 0.7071f ? 0f : 90f;
    }

    static void GirarUltimo(Node m, float yaw) => m.LastChild.LocalEuler = m.LastChild.LocalEuler with { Y = yaw };

    static Vector3 Cuartos(float x, float z, int q)
    {
        // One quarter takes (3, 1) to (-1, 3), from east towards north, so headings fall by 90 for
        // each; HeadingObjetivo and EsquinaCompensada count the same way.
        for (; q > 0; q--) (x, z) = (-z, x);
        return new(x, 0f, z);
    }

    /// <summary>Where a piece should look, in degrees from north; none if it does not matter.</summary>
    static float? HeadingObjetivo(Mira mira, float px, float pz, int q)
    {
        // px and pz are turned already, so Calle and Adentro need no q: the larger coordinate
        // tells the nearest side, and (2, -8) looks to 180 for the street and 0 for inwards.
        // Compass directions take off 90 for each quarter, which the block's turn back restores.
        // At (8, 8.3) the corner case applies and gives about 44 degrees. Negative results are
        // fine, as RotDe brings them into range.
        float ax = MathF.Abs(px), az = MathF.Abs(pz);
        return mira switch
        {
            Mira.Calle when MathF.Abs(ax - az) < 0.6f && ax > 7f => MathF.Atan2(px, pz) * Calc.DEG,   // out of the corner
            Mira.Calle => ax <= az ? (pz > 0f ? 0f : 180f) : px > 0f ? 90f : 270f,
            Mira.Adentro => ax <= az ? (pz > 0f ? 180f : 0f) : px > 0f ? 270f : 90f,
            Mira.N => -90f * q,
            Mira.S => 180f - 90f * q,
            Mira.E => 90f - 90f * q,
            Mira.O => 270f - 90f * q,
            Mira.Camara => 225f - 90f * q,
            _ => null,
        };
    }

    // ── pieces with variants ────────────────────────────────────────────────
    /// <summary>"KIND:SIZE:SCALE", all but the kind optional.</summary>
    static void PonerArbol(Lugar l)
    {
        // "PINO:G:1.2" is a large pine at scale 1.2. With no variant it is a COPA, and a scale
        // left out goes on as -1.
        string[] partes = (l.Pieza.var.Length > 0 ? l.Pieza.var : "COPA").Split(':');
        int porte = partes.Length > 1 ? PorteDe(partes[1]) : DecoUrbana.PORTE_LIBRE;
        float escala = partes.Length > 2 ? Num(partes[2]) : -1f;
        DecoUrbana.ArbolDeEspecie(l.Manzana, l.Pos, l.Semilla, EspecieDe(partes[0]), porte, escala, l.Pieza.sinFlorecer);
    }

    static int EspecieDe(string s) => s.ToUpperInvariant() switch
    {
        "ALAMO" => DecoUrbana.ARB_ALAMO,
        "REDONDO" => DecoUrbana.ARB_REDONDO,
        "PINO" => DecoUrbana.ARB_PINO,
        "OTOÑO" or "OTONIO" or "OTONAL" or "OTOÑAL" => DecoUrbana.ARB_OTONIO,
        "PINOALTO" or "PINO_ALTO" => DecoUrbana.ARB_PINO_ALTO,
        _ => DecoUrbana.ARB_COPA,
    };

    static int PorteDe(string s) => s.ToUpperInvariant() switch
    {
        "C" or "CHICO" => DecoUrbana.PORTE_CHICO,
        "M" or "MEDIANO" => DecoUrbana.PORTE_MEDIANO,
        "G" or "GRANDE" => DecoUrbana.PORTE_GRANDE,
        _ => DecoUrbana.PORTE_LIBRE,
    };

    /// <summary>
    /// "flor:" with a number picks from the palette, wrapping round at its end; a word other than
    /// celeste reads as 0, the first colour. Without the prefix the seed decides.
    /// </summary>
    static Color ColorDeMaceta(string var, int semilla) => Valor(var, "flor:") switch
    {
        "celeste" => Paleta.Turquesa,
        { } n => paletaFlores[Calc.Abs((int)Num(n)) % paletaFlores.Length],
        null => paletaFlores[Calc.Abs(semilla) % paletaFlores.Length],
    };

    /// <summary>"hasta:x,z,n": a row of n trees to that place.</summary>
    static void PonerAlameda(Lugar l)
    {
        // The end is written in the template's own axes and needs the same quarters that l.Pos has
        // had. Commas part the values here, so decimals need a point: "hasta:6.5,-2,4" is four
        // trees. With fewer than three values the row starts and ends at the piece's own place.
        string[] v = Valor(l.Pieza.var, "hasta:")?.Split(',') ?? [];
        if (v.Length >= 3) DecoUrbana.Alameda(l.Manzana, l.Pos, Cuartos(Num(v[0]), Num(v[1]), l.Cuartos), (int)Num(v[2]));
        else DecoUrbana.Alameda(l.Manzana, l.Pos, l.Pos, 3);
    }

    /// <summary>The tree in the middle of a block is as large as the houses let it be.</summary>
    static void ArbolCentro(Lugar l)
    {
        // Its radius in the table is 0, so this is reached even when the middle is built over. The
        // limits fall from step to step and the first that fits wins; below the last a pot is set
        // regardless, except in "E6", which may stay empty.
        float libre = RadioLibreCentro();
        if (l.Pieza.var == "E6")   // a passage: smaller trees, or nothing at all
        {
            if (libre >= 1.45f) Plantar(DecoUrbana.ARB_REDONDO, DecoUrbana.PORTE_MEDIANO, escala: 1f);
            else if (libre >= 0.72f) Plantar(DecoUrbana.ARB_ALAMO, DecoUrbana.PORTE_MEDIANO, escala: 1f);
            else if (libre >= 0.4f) Maceta(l.Manzana, l.Pos, paletaFlores[1]);
        }
        else if (libre >= 1.6f) Plantar(Perfil == P_BOSQUE ? DecoUrbana.ARB_PINO : DecoUrbana.ARB_COPA, DecoUrbana.PORTE_GRANDE, escala: 1.3f);
        else if (libre >= 1f) Plantar(DecoUrbana.ARB_ALAMO, DecoUrbana.PORTE_GRANDE, escala: 1.46f);
        else if (libre >= 0.5f) Plantar(DecoUrbana.ARB_ALAMO, DecoUrbana.PORTE_CHICO, escala: 0.75f);
        else Maceta(l.Manzana, l.Pos, paletaFlores[Calc.Abs(l.Semilla) % paletaFlores.Length]);

        void Plantar(int especie, int porte, float escala) =>
            DecoUrbana.ArbolDeEspecie(l.Manzana, l.Pos, l.Semilla, especie, porte, escala, uniforme: false);
    }

    static float RadioLibreCentro()
    {
        // Takes the larger of the two axis distances from the middle to each box, 0 if the box
        // covers it: x from 2 to 5 and z from 1 to 4 gives 2, so 1.25 is returned. The result can
        // be negative, and with no footprints it is 98.25, which allows the largest tree. Eaves
        // are not counted.
        float libre = 99f;
        foreach (RectSuelo c in ocupSolido)
            libre = MathF.Min(libre, MathF.Max(MathF.Max(MathF.Max(c.XMin, -c.XMax), MathF.Max(c.ZMin, -c.ZMax)), 0f));
        return libre - 0.75f;
    }

    // ── the commercial strip ────────────────────────────────────────────────
    static void FrenteDeBloques(Node manzana, Vector3 centro, int semilla)
    {
        // No footprints are recorded after this, so none of the template's pieces is left out for
        // lack of room.
        EmpezarManzanaPlantilla();
        int gx = Calc.Round(centro.X / PASO), gz = Calc.Round(centro.Z / PASO);
        // The outermost ring of cells: with radioActual = 4, the cell (-4, 2) is on the edge.
        bool borde = Math.Max(Math.Abs(gx), Math.Abs(gz)) >= radioActual;
        if (ElegirPlantilla(CatalogoComercial(), gx, gz, borde) is { } pl) AplicarPlantilla(manzana, pl, 0, semilla, borde);
    }
}
