namespace Kuvra;

// Tall buildings of the block-built town: the choice among six families, and the facade kit that all of them use.
public static partial class GeneradorPueblo
{
    const float ALTO_PISO = 2.9f;       // metres from floor to floor
    const float PARCELA_MAX = 6f;       // no building is wider or deeper
    const int OFICINAS = 0, DEPTOS = 1, ANTIGUO = 2, HOTEL = 3, DECO = 4, OBRA = 5;
    const int FRENTE = 3;               // the face with door, marquee and sign

    public static readonly Color
        eBlanco = new(0.96f, 0.95f, 0.91f), eGrisLosa = new(0.58f, 0.58f, 0.62f), eGrisClaro = new(0.78f, 0.79f, 0.8f), eGrisOscuro = new(0.33f, 0.34f, 0.38f),
        eVidrioOscuro = new(0.16f, 0.24f, 0.36f), eVentanaApagada = new(0.2f, 0.26f, 0.38f), eMadera = new(0.72f, 0.52f, 0.28f),
        eNaranjaObra = new(1f, 0.5f, 0.1f), eAmarilloGrua = new(0.98f, 0.74f, 0.12f), eRojoMarquesina = new(0.78f, 0.16f, 0.18f),
        eVerdin = new(0.45f, 0.7f, 0.6f), ePizarra = new(0.36f, 0.38f, 0.45f), eHormigon = new(0.66f, 0.64f, 0.6f), ePiedraPB = new(0.74f, 0.7f, 0.62f);

    static void EdificioDeBloques(Node padre, Vector3 pos, float alto, int semilla, int idxColor)
    {
        Node ed = Fabrica.Vacio("Edificio", padre, pos);
        var d = new Dado(semilla);
        int familia = Familia(d.F(), alto);

        float w = d.F(3.9f, 5.4f), fondo = d.F(3.9f, 5.4f);
        switch (d.E(0, 4))
        {
            case 1: w *= 0.72f; fondo *= 1.12f; break;
            case 2: w *= 1.12f; fondo *= 0.74f; break;
        }
        if (familia == DECO) (w, fondo) = (MathF.Max(w, 4.6f), MathF.Max(fondo, 4.6f));
        float ax = Cuant(w, 0.25f), az = Cuant(fondo, 0.25f);
        alto = MathF.Max(Cuant(alto, 0.5f), 7f);

        if (idxColor < 0) idxColor = d.E(0, paletaEdificios.Length);
        int paso = d.E(0, 3);
        Color c = ColorFachada(idxColor, paso);
        int variante = d.E(0, 4);
        (ax, az) = (MathF.Min(ax, PARCELA_MAX), MathF.Min(az, PARCELA_MAX));

        string clave = $"ed{familia}_{Calc.Round(ax * 4f)}_{Calc.Round(az * 4f)}_{Calc.Round(alto * 2f)}_{variante}_{paso + 3 * idxColor}";
        float tope = familia switch
        {
            OFICINAS => EdifOficinas(ed, clave, ax, az, alto, c),
            DEPTOS => EdifDeptos(ed, clave, ax, az, alto, c),
            ANTIGUO => EdifAntiguo(ed, clave, ax, az, alto, c, variante),
            HOTEL => EdifHotel(ed, clave, ax, az, alto, c),
            DECO => EdifDeco(ed, clave, ax, az, alto, c),
            _ => EdifObra(ed, clave, ax, az, alto),
        };
        ed.Tragable("Edificio", 5, 250);
        Obstruir(ed, tope + 1f, MathF.Max(ax, az) / 2f + 0.6f);
    }

    /// <summary>Towers are no old buildings, and nobody builds a low hotel.</summary>
    static int Familia(float u, float alto) => u switch
    {
        < 0.2f => OFICINAS,
        < 0.42f => DEPTOS,
        < 0.6f => alto > 22f ? OFICINAS : ANTIGUO,
        < 0.76f => alto > 26f ? DECO : HOTEL,
        < 0.92f => alto < 12f ? DEPTOS : DECO,
        _ => alto < 10f ? HOTEL : OBRA,
    };

    static int Pisos(float alto, int menos) => Math.Max(Calc.Floor(alto / ALTO_PISO), menos);

    // ── small tools ─────────────────────────────────────────────────────────
    /// <summary>A number from a text, so that equal keys share their details, too.</summary>
    public static int HashClave(string s)
    {
        uint h = 2166136261u;
        foreach (char ch in s) h = unchecked((h ^ ch) * 16777619u);
        return (int)h;
    }

    public static int Pos(int x) => x & int.MaxValue;
    public static float Cuant(float v, float paso) => MathF.Round(v / paso) * paso;

    public static Color ColorFachada(int idx) => ColorFachada(idx, 1);
    public static Color ColorFachada(int idx, int paso) => Agrisar(TonoVariado(paletaEdificios[Calc.Repeat(idx, paletaEdificios.Length)], paso), new(0.68f, 0.66f, 0.62f));

    public static Celda TileFachada(int h) => (Pos(h >> 5) % 3) switch { 0 => Celda.Ladrillos, 1 => Celda.Revoque, _ => Celda.Hormigon };

    /// <summary>Whether the shutter of a window is down: face, floor and column.</summary>
    public static bool ConPersiana(int h, int l, int f, int i) => Pos(unchecked(97 * l + (h >> 2) + 57 * f + 13 * i)) % 10 < 3;

    // ── one face of the building ────────────────────────────────────────────
    public static Vector3 NrmCara(int l) => l switch { 0 => Vector3.UnitX, 1 => Vector3.UnitZ, 2 => -Vector3.UnitX, _ => -Vector3.UnitZ };
    public static Vector3 TanCara(int l) => (l & 1) == 0 ? Vector3.UnitZ : Vector3.UnitX;
    public static float AnchoCara(int l, float ax, float az) => (l & 1) == 0 ? az : ax;
    public static float SemiCara(int l, float ax, float az) => (l & 1) == 0 ? ax / 2f : az / 2f;

    /// <summary>A box that stands on a face.</summary>
    /// <param name="u">Along the face, from its middle.</param>
    /// <param name="fuera">Gap between the body and the box; below 0 it sinks in.</param>
    public static void CajaCara(Bloques b, int l, float ax, float az, float u, float y, float fuera, float ancho, float alto, float grosor, Color col)
    {
        Vector3 centro = NrmCara(l) * (SemiCara(l, ax, az) + fuera + grosor / 2f) + TanCara(l) * u + new Vector3(0f, y, 0f);
        b.Caja(centro, (l & 1) == 0 ? new(grosor, alto, ancho) : new Vector3(ancho, alto, grosor), col);
    }

    /// <summary>A lit pane, wide enough to cover the edges of the dark one behind it.</summary>
    static void Encendida(Bloques b, int l, float ax, float az, float u, float y, float fuera, float ancho, float alto, float grosor) =>
        CajaCara(b, l, ax, az, u, y, fuera, ancho + 0.02f, alto + 0.02f, grosor, Color.White);

    /// <summary>A band around the whole body.</summary>
    public static void Anillo(Bloques b, float ax, float az, float y, float alto, float fuera, float grosor, Color col)
    {
        for (int l = 0; l < 4; l++) CajaCara(b, l, ax, az, 0f, y, fuera, AnchoCara(l, ax, az) + 2f * (fuera + grosor), alto, grosor, col);
    }

    /// <summary>Where the windows of a face stand, from its middle; at least one.</summary>
    public static int Columnas(float anchoCara, float paso, float margen, float[] salida)
    {
        int n = Calc.Clamp(Calc.Floor((anchoCara - 2f * margen) / paso + 0.001f), 1, salida.Length);
        for (int i = 0; i < n; i++) salida[i] = (i - (n - 1) / 2f) * paso;
        return n;
    }

    /// <summary>The places of all windows: face by face, floor by floor, column k of n, and how far from the middle of the face.</summary>
    static IEnumerable<(int l, int piso, int k, int n, float u)> PorVentana(float ax, float az, float paso, float margen, int desde, int hasta)
    {
        var cols = new float[8];
        for (int l = 0; l < 4; l++)
        {
            int n = Columnas(AnchoCara(l, ax, az), paso, margen, cols);
            for (int j = desde; j < hasta; j++)
                for (int k = 0; k < n; k++) yield return (l, j, k, n, cols[k]);
        }
    }

    // ── pieces and materials ────────────────────────────────────────────────
    public static Node PiezaEdif(string nombre, Node ed, Mesh malla, Material mat, bool sombra) => PiezaBloques(nombre, ed, Vector3.Zero, Vector3.Zero, malla, mat, sombra);

    /// <summary>The grey of the town belongs to the mesh, but not to the key: that one seeds the dice.</summary>
    static Mesh MallaEdif(string clave, string parte, Action<Bloques> armar) =>
        MallasDelPueblo.DeBloques($"{clave}_g{Calc.Round(grisura * 100f)}{parte}", armar);

    public static Material MatVentCalida() => Fabrica.Emisivo(new(1f, 0.72f, 0.35f), new(1f, 0.72f, 0.35f), 1.1f);
    public static Material MatVentFria() => Fabrica.Emisivo(new(0.8f, 0.92f, 1f), new(0.75f, 0.9f, 1f), 1.3f);

    /// <summary>The body on its plinth, cut into pieces of at most 5 m: the world bends.</summary>
    public static void CuerpoTex(Node ed, string clave, Celda tileFach, Celda tilePB, float ax, float az, float alto, Color cFach, Color cPB, float hPB) =>
        PiezaEdif("Cuerpo", ed, MallaEdif(clave, $"_piel{(int)tileFach}_{(int)tilePB}", b =>
        {
            if (hPB > 0.01f)
            {
                b.Tile(tilePB);
                b.Caja(new(0f, hPB / 2f, 0f), new(ax, hPB, az), cPB);
            }
            b.Tile(tileFach);
            int n = Math.Max(1, Calc.Ceil((alto - hPB) / 5f));
            float s = (alto - hPB) / n;
            for (int i = 0; i < n; i++) b.Caja(new(0f, hPB + (i + 0.5f) * s, 0f), new(ax, s, az), cFach);
            b.TileOff();
        }), Fabrica.MatAtlas(), true);

    // ── glass ───────────────────────────────────────────────────────────────
    static Color vidrioCache;
    static bool vidrioListo;

    /// <summary>The sky in the windows. Every town looks it up once.</summary>
    public static Color Vidrio
    {
        get
        {
            if (!vidrioListo) (vidrioCache, vidrioListo) = (VidrioDelCielo(), true);
            return vidrioCache;
        }
    }

    public static void OlvidarVidrio() => vidrioListo = false;

    public static Color VidrioDelCielo()
    {
        KuvraMain.RecetaLuz r = KuvraMain.Receta(Campania.Actual);
        Color c = Color.Lerp(r.skyMedio, r.skyHorizonte, 0.3f);
        return new(Dieciseisavo(c.R), Dieciseisavo(c.G), Dieciseisavo(c.B));
        static float Dieciseisavo(float x) => MathF.Round(Calc.Clamp01(x * 0.72f) * 16f) / 16f;
    }
}
