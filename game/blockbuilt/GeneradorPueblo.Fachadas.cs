namespace Kuvra;

// The kit that all tall buildings of boxes use: faces, windows, body, glass. A body is ax wide and az deep.
public static partial class GeneradorPueblo
{
    // ── one face of the building: 0 looks to +x, 1 to +z, 2 to -x, 3 to -z ──
    const int CARAS_DE_CALLE = 2;   // this face and the next get shops, doors and scaffolding
    const int FRENTE = 3;           // the face with the main door, marquee and sign

    /// <summary>The signs of x and z of the four corners.</summary>
    static (float x, float z)[] SignosDeEsquina => [(1f, 1f), (-1f, 1f), (1f, -1f), (-1f, -1f)];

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

    /// <summary>One face of a body, in the mesh that is being built. Its boxes are measured as in <see cref="CajaCara"/>.</summary>
    readonly record struct Fachada(Bloques Malla, int Lado, float Ax, float Az)
    {
        public float Ancho => AnchoCara(Lado, Ax, Az);
        public bool DeCalle => Lado >= CARAS_DE_CALLE;

        public void Caja(float u, float y, float fuera, float ancho, float alto, float grosor, Color col) =>
            CajaCara(Malla, Lado, Ax, Az, u, y, fuera, ancho, alto, grosor, col);

        public void Persiana(float u, float y, float fuera, float ancho, float alto, float grosor, Color col)
        {
            Malla.Tile(Celda.Persiana);
            Caja(u, y, fuera, ancho, alto, grosor, col);
            Malla.TileOff();
        }

        /// <summary>A lit pane, wide enough to cover the edges of the dark one behind it.</summary>
        public void Encendida(float u, float y, float fuera, float ancho, float alto, float grosor) =>
            Caja(u, y, fuera, ancho + 0.02f, alto + 0.02f, grosor, Color.White);

        public Vector3 Punto(float u, float y, float fuera) =>
            NrmCara(Lado) * (SemiCara(Lado, Ax, Az) + fuera) + TanCara(Lado) * u + new Vector3(0f, y, 0f);

        /// <summary>The u of each column of windows.</summary>
        public float[] Columnas(float paso, float margen)
        {
            var cols = new float[COLUMNAS_MAX];
            return cols[..GeneradorPueblo.Columnas(Ancho, paso, margen, cols)];
        }

        /// <summary>The places of its windows, floor by floor up to the one below hastaPiso.</summary>
        public IEnumerable<Hueco> Huecos(float paso, float margen, int desdePiso, int hastaPiso)
        {
            float[] cols = Columnas(paso, margen);
            for (int piso = desdePiso; piso < hastaPiso; piso++)
                for (int k = 0; k < cols.Length; k++) yield return new(this, piso, k, cols.Length, cols[k]);
        }
    }

    static Fachada[] Fachadas(Bloques b, float ax, float az) => [new(b, 0, ax, az), new(b, 1, ax, az), new(b, 2, ax, az), new(b, 3, ax, az)];

    /// <summary>A band around the whole body.</summary>
    public static void Anillo(Bloques b, float ax, float az, float y, float alto, float fuera, float grosor, Color col)
    {
        for (int l = 0; l < 4; l++) CajaCara(b, l, ax, az, 0f, y, fuera, AnchoCara(l, ax, az) + 2f * (fuera + grosor), alto, grosor, col);
    }

    // ── windows ─────────────────────────────────────────────────────────────
    const int COLUMNAS_MAX = 8;   // the widest face has seven

    /// <summary>The place of a window: one of so many columns, U metres from the middle of its face.</summary>
    readonly record struct Hueco(Fachada Cara, int Piso, int Columna, int Columnas, float U)
    {
        public float Suelo => ALTO_PISO * Piso;
        public bool Cerrado(int hash) => ConPersiana(hash, Cara.Lado, Piso, Columna);
    }

    /// <summary>Where the windows of a face stand, from its middle; at least one.</summary>
    public static int Columnas(float anchoCara, float paso, float margen, float[] salida)
    {
        int n = Calc.Clamp(Calc.Floor((anchoCara - 2f * margen) / paso + 0.001f), 1, salida.Length);
        for (int i = 0; i < n; i++) salida[i] = (i - (n - 1) / 2f) * paso;
        return n;
    }

    /// <summary>The places of all windows, face by face.</summary>
    static IEnumerable<Hueco> Huecos(Bloques b, float ax, float az, float paso, float margen, int desdePiso, int hastaPiso) =>
        Fachadas(b, ax, az).SelectMany(cara => cara.Huecos(paso, margen, desdePiso, hastaPiso));

    // ── pieces and materials ────────────────────────────────────────────────
    public static Node PiezaEdif(string nombre, Node ed, Mesh malla, Material mat, bool sombra) =>
        PiezaBloques(nombre, ed, Vector3.Zero, Vector3.Zero, malla, mat, sombra);

    /// <summary>The town's grey belongs to the mesh's key, but not to the building's: that one seeds the dice.</summary>
    static Mesh MallaEdif(string clave, string parte, Action<Bloques> armar) =>
        MallasDelPueblo.DeBloques($"{clave}_g{Calc.Round(grisura * 100f)}{parte}", armar);

    public static Material MatVentCalida() => Fabrica.Emisivo(new(1f, 0.72f, 0.35f), new(1f, 0.72f, 0.35f), 1.1f);
    public static Material MatVentFria() => Fabrica.Emisivo(new(0.8f, 0.92f, 1f), new(0.75f, 0.9f, 1f), 1.3f);

    /// <summary>The body on its plinth, cut into pieces of at most 5 m: the world bends.</summary>
    public static void CuerpoTex(Node ed, string clave, Celda tileFach, Celda tilePB,
        float ax, float az, float alto, Color cFach, Color cPB, float hPB) =>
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
        }), Fabrica.MatAtlas(), sombra: true);

    /// <summary>A flat roof with its parapet; on some buildings of sheet metal.</summary>
    static void LosaDeAzotea(Bloques b, int hash, float ax, float az, float alto)
    {
        if ((hash & 32) == 0) b.Tile(Celda.Chapa);
        b.Caja(new(0f, alto + 0.2f, 0f), new(ax + 0.3f, 0.4f, az + 0.3f), eGrisLosa);
        b.TileOff();
        Anillo(b, ax, az, y: alto + 0.6f, alto: 0.4f, fuera: 0f, grosor: 0.16f, eGrisClaro);
    }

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
