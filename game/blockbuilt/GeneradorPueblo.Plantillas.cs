namespace Kuvra;

// Reads the templates of street furniture and lays one of them over a block.
public static partial class GeneradorPueblo
{
    public enum Mira { Ninguna, Calle, Adentro, N, S, E, O, Camara }

    /// <summary>One template: what it puts on a block, and where.</summary>
    public sealed class Plantilla
    {
        public string id = "", nombre = "";
        public int kioscoEsquina = SIN_DATO;   // 0 NE, 1 NW, 2 SE, 3 SW, -1 none
        public float kioscoMira = -1f;         // degrees, below 0: as the plot
        public readonly List<Pieza> piezas = [], borde = [];
        public bool soloInterior;              // never on the edge of town
        public int perfiles = TODOS;           // one bit for each profile
    }

    /// <summary>One line of a template.</summary>
    /// <param name="x">Metres from the middle of the block; z runs north.</param>
    /// <param name="solo">The only profiles that have it.</param>
    /// <param name="no">Profiles that do not.</param>
    public readonly record struct Pieza(string tipo, float x, float z, Mira mira, string var, int solo, int no, bool sinFlorecer);

    const int TODOS = -1, SIN_DATO = -2;
    static readonly string[] NOMBRES_PERFIL = ["CLASICO", "RIO", "CENTRO", "RURAL", "COSTA", "INDUSTRIAL", "LOMA", "BOSQUE"];
    static readonly float[] RUMBO_ESQUINA = [45f, 315f, 135f, 225f];

    static List<Plantilla>? catResidencial, catComercial, catEdificios;
    public static List<Plantilla> CatalogoResidencial() => catResidencial ??= ParsearCatalogo(PLANTILLAS_RESIDENCIALES);
    public static List<Plantilla> CatalogoComercial() => catComercial ??= ParsearCatalogo(PLANTILLAS_COMERCIALES);
    public static List<Plantilla> CatalogoEdificios() => catEdificios ??= ParsearCatalogo(PLANTILLAS_EDIFICIOS);

    // ── reading ─────────────────────────────────────────────────────────────
    /// <summary>Says in the log which lines it does not understand, and leaves them out.</summary>
    public static List<Plantilla> ParsearCatalogo(string texto)
    {
        var catalogo = new List<Plantilla>();
        Plantilla? actual = null;
        List<Pieza>? lista = null;
        foreach (string cruda in texto.Split('\n'))
        {
            string linea = cruda.Trim();
            if (linea.Length == 0 || linea.StartsWith("//", StringComparison.Ordinal)) continue;
            if (linea[0] == '#')
            {
                catalogo.Add(actual = LeerEncabezado(linea[1..]));
                lista = actual.piezas;
            }
            else if (actual == null || lista == null) continue;
            else if (linea.StartsWith("borde:", StringComparison.Ordinal)) lista = actual.borde;
            else if (linea.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries) is { Length: >= 4 } palabras) lista.Add(LeerPieza(palabras));
            else Log.Warning("[PLANTILLA] linea rara en " + actual.id + ": " + linea);
        }
        return catalogo;
    }

    static Plantilla LeerEncabezado(string linea)
    {
        string[] campos = linea.Split('|', StringSplitOptions.TrimEntries);
        var pl = new Plantilla { id = campos[0], nombre = campos.Length > 1 ? campos[1] : campos[0] };
        foreach (string opcion in campos.Skip(2))
        {
            if (Valor(opcion, "kiosco=") is { } kiosco)
            {
                string[] partes = kiosco.Split(':');
                pl.kioscoEsquina = EsquinaDe(partes[0]);
                if (partes.Length > 1) pl.kioscoMira = HeadingCardinal(partes[1]);
            }
            else if (opcion == "interior") pl.soloInterior = true;
            else if (Valor(opcion, "perfiles=") is { } si) pl.perfiles = MascaraPerfiles(si);
            else if (Valor(opcion, "no=") is { } no && MascaraPerfiles(no) is not TODOS and var fuera) pl.perfiles = (pl.perfiles == TODOS ? 255 : pl.perfiles) & ~fuera;
        }
        return pl;
    }

    static Pieza LeerPieza(string[] palabras)
    {
        int solo = TODOS, no = 0;
        bool sinFlorecer = false;
        foreach (string opcion in palabras.Skip(5))
        {
            if (Valor(opcion, "solo=") is { } si) solo = MascaraPerfiles(si);
            else if (Valor(opcion, "no=") is { } fuera) no |= MascaraPerfiles(fuera) is not TODOS and var m ? m : 0;
            else if (opcion == "nf") sinFlorecer = true;
        }
        string var = palabras.Length > 4 && palabras[4] != "-" ? palabras[4] : "";
        return new(palabras[0].ToLowerInvariant(), Num(palabras[1]), Num(palabras[2]), MiraDe(palabras[3]), var, solo, no, sinFlorecer);
    }

    static string? Valor(string opcion, string clave) => opcion.StartsWith(clave, StringComparison.Ordinal) ? opcion[clave.Length..] : null;
    static float Num(string s) => float.TryParse(s.Replace(',', '.'), System.Globalization.NumberStyles.Float, System.Globalization.CultureInfo.InvariantCulture, out float x) ? x : 0f;

    static int EsquinaDe(string s) => s.Trim().ToUpperInvariant() switch { "NE" => 0, "NO" => 1, "SE" => 2, "SO" => 3, "-" or "NINGUNO" or "NO_KIOSCO" => -1, _ => SIN_DATO };
    static float HeadingCardinal(string s) => s.Trim().ToUpperInvariant() switch { "N" => 0f, "E" => 90f, "S" => 180f, "O" => 270f, _ => -1f };

    static int MascaraPerfiles(string lista)
    {
        int mascara = 0;
        foreach (string nombre in lista.Split(','))
            if (Array.IndexOf(NOMBRES_PERFIL, nombre.Trim().ToUpperInvariant()) is >= 0 and var bit) mascara |= 1 << bit;
        return mascara == 0 ? TODOS : mascara;
    }

    static Mira MiraDe(string s) => s.ToLowerInvariant() switch
    {
        "calle" => Mira.Calle, "adentro" => Mira.Adentro, "n" => Mira.N, "s" => Mira.S, "e" => Mira.E, "o" => Mira.O, "camara" or "cámara" => Mira.Camara, _ => Mira.Ninguna,
    };

    static bool EnPerfil(int mascara) => mascara == TODOS || (mascara >> Perfil & 1) != 0;

    // ── choosing ────────────────────────────────────────────────────────────
    /// <summary>Neighbours to the west and south get another one, as far as there is a choice.</summary>
    public static Plantilla? ElegirPlantilla(List<Plantilla> cat, int gx, int gz, bool borde)
    {
        var posibles = new List<int>();
        for (int i = 0; i < cat.Count; i++)
            if (EnPerfil(cat[i].perfiles) && !(borde && cat[i].soloInterior)) posibles.Add(i);
        if (posibles.Count == 0) return null;

        int k = HashCeldaPlantilla(gx, gz, 0) % posibles.Count;
        for (int v = 0; v < posibles.Count && (Elegida(gx - 1, gz) == posibles[k] || Elegida(gx, gz - 1) == posibles[k]); v++) k = (k + 1) % posibles.Count;
        plantillaElegida[ClaveCelda(gx, gz)] = posibles[k];
        return cat[posibles[k]];

        static int Elegida(int gx, int gz) => plantillaElegida.GetValueOrDefault(ClaveCelda(gx, gz), -1);
        static long ClaveCelda(int gx, int gz) => (long)(gx + 1000) << 20 | (uint)(gz + 1000);
    }

    // ── what stands there already ───────────────────────────────────────────
    static readonly List<RectSuelo> ocupSolido = [], ocupAlero = [];

    public static void EmpezarManzanaPlantilla()
    {
        ocupSolido.Clear();
        ocupAlero.Clear();
    }

    public static void OcuparCasa(float sx, float sz, float esc, float rotY)
    {
        OcuparCaja(ocupSolido, new(-2.25f * esc, -2.25f * esc, 2.25f * esc, 2.25f * esc), sx, sz, rotY);
        OcuparCaja(ocupAlero, new(-3.1f * esc, -3.1f * esc, 3.1f * esc, 3.1f * esc), sx, sz, rotY);
    }

    public static void OcuparKiosco(float sx, float sz, float rotY) => Ocupar(new(-1.77f, -1.38f, 1.61f, 2f), sx, sz, rotY);
    public static void OcuparGaraje(float sx, float sz, float rotY) => Ocupar(new(-1.43f, -1.32f, 1.43f, 2.52f), sx, sz, rotY);

    static void Ocupar(RectSuelo caja, float sx, float sz, float rotY)
    {
        OcuparCaja(ocupSolido, caja, sx, sz, rotY);
        OcuparCaja(ocupAlero, caja, sx, sz, rotY);
    }

    static void OcuparCaja(List<RectSuelo> lista, RectSuelo c, float sx, float sz, float rotY)
    {
        for (int n = Calc.Round(Calc.Repeat(rotY, 360f) / 90f) % 4; n > 0; n--) c = c.GiradoUnCuarto();
        lista.Add(c.Movido(sx, sz));
    }

    static bool Pisada(List<RectSuelo> lista, float x, float z, float r)
    {
        foreach (RectSuelo c in lista)
        {
            float dx = MathF.Max(MathF.Max(c.XMin - x, 0f), x - c.XMax), dz = MathF.Max(MathF.Max(c.ZMin - z, 0f), z - c.ZMax);
            if (dx * dx + dz * dz < r * r) return true;
        }
        return false;
    }

    /// <summary>What the corner of a template becomes in a block that will be turned by q quarters.</summary>
    public static int EsquinaCompensada(int esquina, int q)
    {
        if (esquina < 0 || esquina >= RUMBO_ESQUINA.Length) return esquina;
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

    static readonly Dictionary<string, TipoPieza> TIPOS_PIEZA = new()
    {
        //                     radius  tall   front  turn
        ["bici"]       = new(0.30f, false, 90f,  false, l => BiciApoyada(l.Manzana, l.Pos, l.Yaw)),
        ["arbol"]      = new(0.35f, false, 0f,   false, PonerArbol),
        ["tacho"]      = new(0.31f, false, 180f, true,  l => Tacho(l.Manzana, l.Pos)),
        ["valla"]      = new(0.50f, true,  180f, false, l => Valla(l.Manzana, l.Pos, l.Yaw)),
        ["banco"]      = new(0.35f, false, 0f,   false, l => Banco(l.Manzana, l.Pos, l.Yaw)),
        ["globo"]      = new(0.40f, true,  0f,   false, l => Globo(l.Manzana, l.Pos)),
        ["farol"]      = new(0.30f, true,  0f,   false, l => Farol(l.Manzana, l.Pos, false)),
        ["buzon"]      = new(0.31f, false, 180f, true,  l => Buzon(l.Manzana, l.Pos)),
        ["parada"]     = new(0.70f, true,  180f, false, l => ParadaColectivo(l.Manzana, l.Pos, l.Yaw)),
        ["maceta"]     = new(0.41f, false, 0f,   false, l => Maceta(l.Manzana, l.Pos, ColorDeMaceta(l.Pieza.var, l.Semilla))),
        ["cabina"]     = new(0.60f, true,  270f, true,  l => Cabina(l.Manzana, l.Pos)),
        ["cartel"]     = new(0.40f, true,  90f,  false, l => CartelCalle(l.Manzana, l.Pos, l.Yaw)),
        ["cajones"]    = new(0.80f, false, 0f,   true,  l => Cajones(l.Manzana, l.Pos)),
        ["cantero"]    = new(0.65f, false, null, false, l => DecoUrbana.Cantero(l.Manzana, l.Pos, l.Yaw, l.Semilla)),
        ["alameda"]    = new(0.50f, false, 0f,   false, PonerAlameda),
        ["comercio"]   = new(0.50f, false, 0f,   false, l => DecoUrbana.Comercio(l.Manzana, l.Pos, l.Yaw, l.Semilla)),
        ["hidrante"]   = new(0.31f, false, 180f, true,  l => Hidrante(l.Manzana, l.Pos)),
        ["luminaria"]  = new(0.25f, true,  0f,   false, l => DecoUrbana.Luminaria(l.Manzana, l.Pos)),
        ["tendedero"]  = new(0.20f, false, null, false, l => Tendedero(l.Manzana, l.Pos, l.Yaw)),
        ["contenedor"] = new(0.90f, false, 270f, false, l => Contenedor(l.Manzana, l.Pos, l.Yaw)),
        ["arbolcentro"] = new(0f,   false, 0f,   false, ArbolCentro),
    };
    static readonly TipoPieza DESCONOCIDA = new(0.5f, false, 0f, false, l => Log.Warning("[PLANTILLA] tipo desconocido: " + l.Pieza.tipo));

    public static void AplicarPlantilla(Node m, Plantilla pl, int q, int semilla, bool borde)
    {
        List<Pieza> piezas = borde && pl.borde.Count > 0 ? pl.borde : pl.piezas;
        for (int i = 0; i < piezas.Count; i++) ColocarPieza(m, piezas[i], q, semilla, i);
    }

    /// <param name="q">Quarter turns that the block will be turned back by.</param>
    public static void ColocarPieza(Node m, Pieza p, int q, int semilla, int idx)
    {
        if (!EnPerfil(p.solo) || (p.no >> Perfil & 1) != 0) return;
        TipoPieza tipo = TIPOS_PIEZA.GetValueOrDefault(p.tipo, DESCONOCIDA);
        Vector3 pos = Cuartos(p.x, p.z, q);
        if (Pisada(ocupSolido, pos.X, pos.Z, tipo.RadioPieza) || (tipo.Alta && Pisada(ocupAlero, pos.X, pos.Z, tipo.RadioPieza)))
        {
            piezasOmitidas++;
            return;
        }

        float yaw = RotDe(tipo, HeadingObjetivo(p.mira, pos.X, pos.Z, q));
        tipo.Hacer(new(m, pos, yaw, unchecked(semilla * 97 + idx * 31 + semPueblo * 1543), q, p));
        if (tipo.Girar) GirarUltimo(m, yaw);
    }

    /// <summary>The turn that makes a model look along a heading; what has no front lies along or across it.</summary>
    static float RotDe(TipoPieza tipo, float? objetivo)
    {
        if (objetivo is not { } rumbo) return 0f;
        if (tipo.HeadingFrente is { } frente) return Calc.Repeat(rumbo - frente, 360f);
        return MathF.Abs(MathF.Cos(rumbo * Calc.RAD)) > 0.7071f ? 0f : 90f;
    }

    static void GirarUltimo(Node m, float yaw) => m.LastChild.LocalEuler = m.LastChild.LocalEuler with { Y = yaw };

    static Vector3 Cuartos(float x, float z, int q)
    {
        for (; q > 0; q--) (x, z) = (-z, x);
        return new(x, 0f, z);
    }

    /// <summary>Where a piece should look, in degrees from north; none if it does not matter.</summary>
    static float? HeadingObjetivo(Mira mira, float px, float pz, int q)
    {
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
        string[] partes = (l.Pieza.var.Length > 0 ? l.Pieza.var : "COPA").Split(':');
        DecoUrbana.ArbolDeEspecie(l.Manzana, l.Pos, l.Semilla, EspecieDe(partes[0]), partes.Length > 1 ? PorteDe(partes[1]) : -1, partes.Length > 2 ? Num(partes[2]) : -1f, l.Pieza.sinFlorecer);
    }

    static int EspecieDe(string s) => s.ToUpperInvariant() switch
    {
        "ALAMO" => DecoUrbana.ARB_ALAMO, "REDONDO" => DecoUrbana.ARB_REDONDO, "PINO" => DecoUrbana.ARB_PINO,
        "OTOÑO" or "OTONIO" or "OTONAL" or "OTOÑAL" => DecoUrbana.ARB_OTONIO, "PINOALTO" or "PINO_ALTO" => DecoUrbana.ARB_PINO_ALTO, _ => DecoUrbana.ARB_COPA,
    };

    static int PorteDe(string s) => s.ToUpperInvariant() switch { "C" or "CHICO" => 0, "M" or "MEDIANO" => 1, "G" or "GRANDE" => 2, _ => -1 };

    static Color ColorDeMaceta(string var, int semilla) => Valor(var, "flor:") switch
    {
        "celeste" => Paleta.Turquesa,
        { } n => paletaFlores[Calc.Abs((int)Num(n)) % paletaFlores.Length],
        null => paletaFlores[Calc.Abs(semilla) % paletaFlores.Length],
    };

    /// <summary>"hasta:x,z,n": a row of n trees to that place.</summary>
    static void PonerAlameda(Lugar l)
    {
        string[] v = Valor(l.Pieza.var, "hasta:")?.Split(',') ?? [];
        if (v.Length >= 3) DecoUrbana.Alameda(l.Manzana, l.Pos, Cuartos(Num(v[0]), Num(v[1]), l.Cuartos), (int)Num(v[2]));
        else DecoUrbana.Alameda(l.Manzana, l.Pos, l.Pos, 3);
    }

    /// <summary>The tree in the middle of a block is as large as the houses let it be.</summary>
    static void ArbolCentro(Lugar l)
    {
        float r = RadioLibreCentro();
        var (especie, porte, escala) = l.Pieza.var == "E6"
            ? r switch { >= 1.45f => (DecoUrbana.ARB_REDONDO, 1, 1f), >= 0.72f => (DecoUrbana.ARB_ALAMO, 1, 1f), _ => (-1, 0, 0f) }
            : r switch
            {
                >= 1.6f => (Perfil == P_BOSQUE ? DecoUrbana.ARB_PINO : DecoUrbana.ARB_COPA, 2, 1.3f),
                >= 1f => (DecoUrbana.ARB_ALAMO, 2, 1.46f),
                >= 0.5f => (DecoUrbana.ARB_ALAMO, 0, 0.75f),
                _ => (-1, 0, 0f),
            };
        if (especie >= 0) DecoUrbana.ArbolDeEspecie(l.Manzana, l.Pos, l.Semilla, especie, porte, escala, false);
        else if (l.Pieza.var != "E6") Maceta(l.Manzana, l.Pos, paletaFlores[Calc.Abs(l.Semilla) % paletaFlores.Length]);
        else if (r >= 0.4f) Maceta(l.Manzana, l.Pos, paletaFlores[1]);
    }

    static float RadioLibreCentro()
    {
        float libre = 99f;
        foreach (RectSuelo c in ocupSolido) libre = MathF.Min(libre, MathF.Max(MathF.Max(MathF.Max(c.XMin, -c.XMax), MathF.Max(c.ZMin, -c.ZMax)), 0f));
        return libre - 0.75f;
    }

    // ── the commercial strip ────────────────────────────────────────────────
    static void FrenteDeBloques(Node manzana, Vector3 centro, int semilla)
    {
        EmpezarManzanaPlantilla();
        int gx = Calc.Round(centro.X / PASO), gz = Calc.Round(centro.Z / PASO);
        bool borde = Math.Max(Math.Abs(gx), Math.Abs(gz)) >= radioActual;
        if (ElegirPlantilla(CatalogoComercial(), gx, gz, borde) is { } pl) AplicarPlantilla(manzana, pl, 0, semilla, borde);
    }
}
