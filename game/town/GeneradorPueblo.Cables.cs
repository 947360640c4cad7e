/*
 * Hangs sagging cables between columns, each as three straight bars through the four points of
 * Comba. CableEntreColumnas makes a node for each bar, while Vano merges the three into one mesh
 * on a single node. CableTocaAgua tells whether the straight line between two points comes near
 * water.
 */
namespace Kuvra;

// The cables that sag from one lamp column to the next.
public static partial class GeneradorPueblo
{
    const float ALT_CABLE = 5.6f, GROSOR_CABLE = 0.05f;   // metres

    static Mesh? mallaCuboCable;

    static Material MatCable() => Fabrica.Lit(new(0.16f, 0.16f, 0.19f));

    /// <summary>The four points of a cable that sags from the column before to this one, in this column's space.</summary>
    static (Vector3 a, Vector3 b, Vector3 c, Vector3 d) Comba(Vector3 desde)
    {
        // A column 10 m away along x gives heights 5.6, 5.0, 5.0 and 5.6 at x = 10, 7, 3 and 0.
        Vector3 a = desde + new Vector3(0f, ALT_CABLE, 0f), d = new(0f, ALT_CABLE, 0f), baja = new(0f, 0.6f, 0f);
        return (a, Calc.Lerp(a, d, 0.3f) - baja, Calc.Lerp(a, d, 0.7f) - baja, d);
    }

    static void CableEntreColumnas(Node columna, Vector3 desde, Material mat)
    {
        var (a, b, c, d) = Comba(desde);
        CableTramo(columna, a, b, mat);
        CableTramo(columna, b, c, mat);
        CableTramo(columna, c, d, mat);
    }

    public static void CableTramo(Node padre, Vector3 a, Vector3 b, Material mat)
    {
        float L = (b - a).Length();
        if (L < 0.05f) return;
        var cable = Fabrica.PrimSinSombra(Shape.Cube, "Cable", padre, mat, (a + b) * 0.5f, Vector3.Zero, new(GROSOR_CABLE, GROSOR_CABLE, L));
        cable.LocalRotation = Turn.Look(b - a);
    }

    /// <summary>The sagging cable from one column back to the one before, as one mesh.</summary>
    public static void Vano(Node poste, Vector3 posPrev, Vector3 posPoste, Material mat)
    {
        // Has to be filled before Tramo runs, which takes it as not null.
        mallaCuboCable ??= Shapes.Of(Shape.Cube);
        var (a, b, c, d) = Comba(posPrev - posPoste);
        var malla = Mesh.Merge("Vano", [Tramo(a, b), Tramo(b, c), Tramo(c, d)]);
        new Node("Cable", poste).Add<MeshDrawer>().With(malla, mat, ShadowMode.Off).ReceiveShadows = false;

        // Applied from left to right: stretch the cube along z, turn z towards b, move it to the
        // middle. Another order would skew or misplace the bar.
        static (Mesh, Matrix4x4) Tramo(Vector3 a, Vector3 b) => (mallaCuboCable!,
            Matrix4x4.CreateScale(GROSOR_CABLE, GROSOR_CABLE, MathF.Max(0.05f, (b - a).Length()))
            * Matrix4x4.CreateFromQuaternion(Turn.Look(b - a)) * Matrix4x4.CreateTranslation((a + b) * 0.5f));
    }

    public static bool CableTocaAgua(Vector3 a, Vector3 b)
    {
        // Samples lie 2 m apart at most: 25 m makes 13 steps and 14 points.
        int m = Math.Max(2, Calc.Ceil((b - a).Length() / 2f));
        for (int i = 0; i <= m; i++)
        {
            Vector3 p = Calc.Lerp(a, b, i / (float)m);
            if (EnLago(p.X, p.Z)) return true;
            // 9 m reaches 1.6 m beyond a pond's edge.
            foreach (var (gx, gz) in celdasAgua)
                if (MathF.Abs(p.X - PASO * gx) < 9f && MathF.Abs(p.Z - PASO * gz) < 9f) return true;
        }
        return false;
    }
}
