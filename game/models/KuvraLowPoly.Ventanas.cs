namespace Kuvra;

// The windows of houses, factories and log cabins.
public static partial class KuvraLowPoly
{
    static readonly Color LUZ_VENTANA = new(1f, 0.84f, 0.53f);

    /// <summary>
    /// A framed window that faces the turned +z. Whether light burns behind it follows from its place in the model, so
    /// every house of a design has the same lit windows.
    /// </summary>
    public static void Window(Geometry g, Vector3 p, float w, float h, Quaternion q, bool shutters)
    {
        Superficie antes = g.Surface;
        bool encendida = HayLuz(p, parte: 0.48f);

        g.Surface = Superficie.Liso;
        Marco(0f, 0f,                0f,        w + 0.2f,  h + 0.2f, 0.13f,   Trim);                              // frame
        g.Surface = encendida ? Superficie.Luz : Superficie.Liso;
        Marco(0f, 0f,                0.075f,    w,         h,        0.045f,  encendida ? LUZ_VENTANA : Glass);   // pane
        g.Surface = Superficie.Liso;
        Marco(0f, 0f,                0.11f,     0.065f,    h,        0.065f,  Trim);                              // mullion
        Marco(0f, -0.1f * h,         0.11f,     w,         0.06f,    0.065f,  Trim);                              // transom
        Marco(0f, -0.5f * h - 0.14f, 0.09f,     w + 0.32f, 0.12f,    0.29f,   Trim);                              // sill
        for (int lado = -1; lado <= 1 && shutters; lado += 2)
            Marco(lado * (0.5f * w + 0.25f), 0f, 0f, 0.27f, h + 0.1f, 0.08f, new(0.36f, 0.44f, 0.40f));
        g.Surface = antes;

        void Marco(float x, float y, float z, float ancho, float alto, float fondo, Color color) =>
            g.Box(p + q.Apply(new(x, y, z)), new(ancho, alto, fondo), color, q);
    }

    /// <param name="parte">How many of all windows are lit.</param>
    static bool HayLuz(Vector3 p, float parte)
    {
        float s = Calc.Sin(p.X * 12.9898f + p.Y * 78.233f + p.Z * 37.719f) * 43758.5453f;
        return s - MathF.Floor(s) < parte;
    }

    /// <summary>A plain factory window, lit or dark by its place in the model.</summary>
    public static void IndVentana(Geometry g, Vector3 p, float w, float h, Quaternion q)
    {
        Superficie antes = g.Surface;
        bool encendida = HayLuz(p, parte: 0.4f);
        g.Surface = Superficie.Liso;
        g.Box(p, new(w + 0.2f, h + 0.2f, 0.1f), Trim, q);
        g.Surface = encendida ? Superficie.Luz : Superficie.Liso;
        g.Box(p + q.Apply(new(0f, 0f, 0.065f)), new(w, h, 0.03f), encendida ? LUZ_VENTANA : Glass, q);
        g.Surface = antes;
    }

    /// <summary>A log cabin's window: always lit.</summary>
    public static void SingVentanaCabania(Geometry g, Vector3 centro, Quaternion q, Color marco, Color vidrio)
    {
        Superficie antes = g.Surface;
        g.Surface = Superficie.Liso;
        g.Box(En(0f, 0.03f), new(1.5f, 1.2f, 0.1f), marco, q);   // frame
        g.Surface = Superficie.Luz;
        SingPanel(g, En(0f, 0.085f), w: 1.24f, h: 0.96f, q, vidrio);   // pane
        g.Surface = Superficie.Liso;
        SingPanel(g, En(0f, 0.095f), w: 0.1f, h: 0.96f, q, marco);   // mullion
        SingPanel(g, En(0f, 0.095f), w: 1.24f, h: 0.1f, q, marco);   // transom
        g.Box(En(-0.66f, 0.1f), new(1.62f, 0.1f, 0.22f), marco * 0.9f, q);   // sill
        g.Surface = antes;

        Vector3 En(float y, float z) => centro + q.Apply(new(0f, y, z));
    }
}
