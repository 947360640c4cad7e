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
    public static void AgroPrisma(Geometry g, int lados, bool tapa, bool piso, Vector3 pie, float alto, float rBase, float rTope, Color col, float fase, Quaternion q)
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
        for (int k = 1; k < lados - 1 && tapa && rTope > PUNTA; k++) g.Tri(Anillo(0, alto, rTope), Anillo(k + 1, alto, rTope), Anillo(k, alto, rTope), col);
        for (int k = 1; k < lados - 1 && piso && rBase > PUNTA; k++) g.Tri(Anillo(0, 0f, rBase), Anillo(k, 0f, rBase), Anillo(k + 1, 0f, rBase), col);

        Vector3 Anillo(int k, float y, float radio)
        {
            float t = (fase + 360f * (k % lados) / lados) * Calc.RAD;
            return pie + q.Apply(new(radio * Calc.Cos(t), y, radio * Calc.Sin(t)));
        }
    }

    /// <summary>Hangs a mesh under a model; small parts cast no shadow.</summary>
    static Node AgroPieza(string nombre, Node padre, Vector3 pos, Mesh malla, bool sombra = true)
    {
        Node parte = Place(nombre, padre, pos, malla);
        if (!sombra) SingSinSombra(parte);
        return parte;
    }

    /// <summary>A number that belongs to a place, so that whatever stands there looks the same whenever the town is built.</summary>
    internal static int VarianteEn(Vector3 pos, float kx, float kz) => Calc.Abs(Calc.Round(pos.X * kx + pos.Z * kz));
}
