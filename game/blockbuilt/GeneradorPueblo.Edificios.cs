namespace Kuvra;

// Tall buildings of the block-built town: the choice among six families. Each family's builder returns the height of its top.
public static partial class GeneradorPueblo
{
    const float ALTO_PISO = 2.9f;       // metres from floor to floor
    const float PARCELA_MAX = 6f;       // no building is wider or deeper
    const int OFICINAS = 0, DEPTOS = 1, ANTIGUO = 2, HOTEL = 3, DECO = 4, OBRA = 5;

    public static readonly Color
        eBlanco         = new(0.96f, 0.95f, 0.91f),
        eGrisLosa       = new(0.58f, 0.58f, 0.62f),
        eGrisClaro      = new(0.78f, 0.79f, 0.80f),
        eGrisOscuro     = new(0.33f, 0.34f, 0.38f),
        eVidrioOscuro   = new(0.16f, 0.24f, 0.36f),
        eVentanaApagada = new(0.20f, 0.26f, 0.38f),
        eMadera         = new(0.72f, 0.52f, 0.28f),
        eNaranjaObra    = new(1.00f, 0.50f, 0.10f),
        eAmarilloGrua   = new(0.98f, 0.74f, 0.12f),
        eRojoMarquesina = new(0.78f, 0.16f, 0.18f),
        eVerdin         = new(0.45f, 0.70f, 0.60f),
        ePizarra        = new(0.36f, 0.38f, 0.45f),
        eHormigon       = new(0.66f, 0.64f, 0.60f),
        ePiedraPB       = new(0.74f, 0.70f, 0.62f);

    static void EdificioDeBloques(Node padre, Vector3 pos, float alto, int semilla, int idxColor)
    {
        Node ed = Fabrica.Vacio("Edificio", padre, pos);
        var d = new Dado(semilla);
        int familia = Familia(d.F(), alto);

        float ancho = d.F(3.9f, 5.4f), fondo = d.F(3.9f, 5.4f);
        (ancho, fondo) = d.E(0, 4) switch
        {
            1 => (ancho * 0.72f, fondo * 1.12f),   // narrow and deep
            2 => (ancho * 1.12f, fondo * 0.74f),   // wide and shallow
            _ => (ancho, fondo),
        };
        if (familia == DECO) (ancho, fondo) = (MathF.Max(ancho, 4.6f), MathF.Max(fondo, 4.6f));
        float ax = Cuant(ancho, 0.25f), az = Cuant(fondo, 0.25f);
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
        ed.Tragable("Edificio");
        Obstruir(ed, alto: tope + 1f, radio: MathF.Max(ax, az) / 2f + 0.6f);
    }

    /// <summary>The draw picks the family, unless the height is too great (old house, hotel) or too small (tower, building site).</summary>
    static int Familia(float u, float alto) => u switch
    {
        < 0.2f => OFICINAS,
        < 0.42f => DEPTOS,
        < 0.6f => alto > 22f ? OFICINAS : ANTIGUO,
        < 0.76f => alto > 26f ? DECO : HOTEL,
        < 0.92f => alto < 12f ? DEPTOS : DECO,
        _ => alto < 10f ? HOTEL : OBRA,
    };

    static int Pisos(float alto, int minimo) => Math.Max(Calc.Floor(alto / ALTO_PISO), minimo);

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

    public static Color ColorFachada(int idx) => ColorFachada(idx, TONO_PROPIO);
    public static Color ColorFachada(int idx, int paso) =>
        Agrisar(TonoVariado(paletaEdificios[Calc.Repeat(idx, paletaEdificios.Length)], paso), GrisDePared);

    public static Celda TileFachada(int h) => (Pos(h >> 5) % 3) switch { 0 => Celda.Ladrillos, 1 => Celda.Revoque, _ => Celda.Hormigon };

    /// <summary>Whether the shutter of a window is down: face, floor and column.</summary>
    public static bool ConPersiana(int h, int l, int f, int i) => Pos(unchecked(97 * l + (h >> 2) + 57 * f + 13 * i)) % 10 < 3;
}
