namespace Kuvra;

// Shapes that the kits of the model makers share.
public static partial class KuvraLowPoly
{
    /// <summary>A quad that faces the given side, in whichever order its corners come.</summary>
    public static void AgroCara(Geometry g, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 afuera, Color col)
    {
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), afuera) >= 0f) g.Quad(a, b, c, d, col);
        else g.Quad(a, d, c, b, col);
    }

    public static void AgroTri(Geometry g, Vector3 a, Vector3 b, Vector3 c, Vector3 afuera, Color col)
    {
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), afuera) >= 0f) g.Tri(a, b, c, col);
        else g.Tri(a, c, b, col);
    }

    // Corner signs of each face, seen from outside: -z, +z, -x, +x, top, bottom.
    static readonly Vector3[][] ESQUINAS_DE_CARA =
    [
        [new(1, -1, -1), new(-1, -1, -1), new(-1, 1, -1), new(1, 1, -1)],
        [new(-1, -1, 1), new(1, -1, 1), new(1, 1, 1), new(-1, 1, 1)],
        [new(-1, -1, -1), new(-1, -1, 1), new(-1, 1, 1), new(-1, 1, -1)],
        [new(1, -1, 1), new(1, -1, -1), new(1, 1, -1), new(1, 1, 1)],
        [new(-1, 1, -1), new(-1, 1, 1), new(1, 1, 1), new(1, 1, -1)],
        [new(-1, -1, -1), new(1, -1, -1), new(1, -1, 1), new(-1, -1, 1)],
    ];

    /// <summary>The chosen faces of a box, in one flat colour.</summary>
    internal static void CarasDeCaja(Geometry g, Cara caras, Vector3 centro, Vector3 tam, Color col, Quaternion q)
    {
        for (int i = 0; i < 6; i++)
        {
            if ((caras & (Cara)(1 << i)) == 0) continue;
            Vector3[] e = ESQUINAS_DE_CARA[i];
            g.Quad(P(e[0]), P(e[1]), P(e[2]), P(e[3]), col);
        }

        Vector3 P(Vector3 signos) => centro + q.Apply(signos * tam * 0.5f);
    }

    /// <summary>An upright prism, frustum or, with no radius on top, cone, turned about the centre of its foot.</summary>
    public static void AgroPrisma(Geometry g, int lados, bool tapa, bool piso, Vector3 pie, float alto, float rBase, float rTope,
        Color col, float fase, Quaternion q)
    {
        const float PUNTA = 0.0005f;   // a smaller radius is a point
        if (lados <= 0) return;
        Vector3 punta = pie + q.Apply(new(0f, alto, 0f));
        for (int k = 0; k < lados; k++)
        {
            Vector3 a = Anillo(k, 0f, rBase), b = Anillo(k + 1, 0f, rBase);
            if (rTope <= PUNTA) g.Tri(a, punta, b, col);
            else g.Quad(a, Anillo(k, alto, rTope), Anillo(k + 1, alto, rTope), b, col);
        }
        if (lados < 3) return;
        for (int k = 1; k < lados - 1 && tapa && rTope > PUNTA; k++)
            g.Tri(Anillo(0, alto, rTope), Anillo(k + 1, alto, rTope), Anillo(k, alto, rTope), col);
        for (int k = 1; k < lados - 1 && piso && rBase > PUNTA; k++)
            g.Tri(Anillo(0, 0f, rBase), Anillo(k, 0f, rBase), Anillo(k + 1, 0f, rBase), col);

        Vector3 Anillo(int k, float y, float radio)
        {
            float t = (fase + 360f * (k % lados) / lados) * Calc.RAD;
            return pie + q.Apply(new(radio * Calc.Cos(t), y, radio * Calc.Sin(t)));
        }
    }

    /// <summary>A square bar between two points.</summary>
    public static void AgroBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col)
    {
        float largo = Vector3.Distance(a, b);
        if (largo >= 0.0001f) g.Box((a + b) / 2f, new(grosor, largo, grosor), col, Turn.UpTo(b - a));
    }

    /// <summary>An angle iron; the signs choose on which sides its two flanges lie.</summary>
    public static void AgroPerfilL(Geometry g, Vector3 a, Vector3 fin, float ala, float esp, float fx, float fz, Color col)
    {
        float largo = Vector3.Distance(a, fin), h = (ala - esp) / 2f;
        if (largo < 0.0001f) return;
        Quaternion giro = Turn.UpTo(fin - a);
        Vector3 medio = (a + fin) / 2f;
        g.Box(medio + giro.Apply(new(0f, 0f, h * fz)), new(ala, largo, esp), col, giro);
        g.Box(medio + giro.Apply(new(h * fx, 0f, 0f)), new(esp, largo, ala), col, giro);
    }

    /// <summary>A thick ring around the y axis.</summary>
    public static void AgroAro(Geometry g, float rIn, float rOut, float y0, float y1, int n, Color col)
    {
        for (int k = 0; k < n; k++)
        {
            Vector3 medio = En(k + 0.5f, 1f, 0f);
            AgroCara(g, En(k, rOut, y0), En(k, rOut, y1), En(k + 1, rOut, y1), En(k + 1, rOut, y0), medio, col);
            AgroCara(g, En(k, rIn, y0), En(k, rIn, y1), En(k + 1, rIn, y1), En(k + 1, rIn, y0), -medio, col);
            AgroCara(g, En(k, rIn, y1), En(k, rOut, y1), En(k + 1, rOut, y1), En(k + 1, rIn, y1), Vector3.UnitY, col);
            AgroCara(g, En(k, rIn, y0), En(k, rOut, y0), En(k + 1, rOut, y0), En(k + 1, rIn, y0), -Vector3.UnitY, col);
        }

        Vector3 En(float k, float radio, float y) => new(radio * Calc.Cos(Calc.TAU * k / n), y, radio * Calc.Sin(Calc.TAU * k / n));
    }

    public static void SingCaras(Geometry g, Cara caras, Vector3 centro, Vector3 tam, Color col) =>
        CarasDeCaja(g, caras, centro, tam, col, Quaternion.Identity);

    /// <summary>An upright panel that faces the turned +z.</summary>
    public static void SingPanel(Geometry g, Vector3 centro, float w, float h, Quaternion q, Color col)
    {
        Vector3 x = q.Apply(new(w / 2f, 0f, 0f)), y = new(0f, h / 2f, 0f);
        g.Quad(centro - x - y, centro + x - y, centro + x + y, centro - x + y, col);
    }

    /// <summary>A panel with a pointed arch, from its foot.</summary>
    public static void SingOjiva(Geometry g, Vector3 pie, float w, float h, float punta, Quaternion q, Color col)
    {
        Vector3 x = q.Apply(new(w / 2f, 0f, 0f)), y = new(0f, h, 0f);
        g.Quad(pie - x, pie + x, pie + x + y, pie - x + y, col);
        g.Tri(pie - x + y, pie + x + y, pie + new Vector3(0f, h + punta, 0f), col);
    }

    /// <summary>A level polygon that looks up.</summary>
    public static void SingDisco(Geometry g, int lados, Vector3 centro, float radio, float faseGrados, Color col)
    {
        for (int i = 1; i < lados - 1; i++) g.Tri(En(0), En(i + 1), En(i), col);

        Vector3 En(int i)
        {
            float t = (faseGrados + 360f * i / lados) * Calc.RAD;
            return centro + new Vector3(radio * Calc.Cos(t), 0f, radio * Calc.Sin(t));
        }
    }
}
