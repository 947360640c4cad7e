namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static Mesh MallaVelero(int variante) => new("LP_velero_v1_" + Calc.Repeat(variante, 3));
}
