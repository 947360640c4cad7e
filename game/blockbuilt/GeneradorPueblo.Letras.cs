namespace Kuvra;

// Letters of boxes on a grid of 3 x 5 dots.
public static partial class GeneradorPueblo
{
    static readonly string[]
        FUENTE_H = ["101", "101", "111", "101", "101"],
        FUENTE_O = ["111", "101", "101", "101", "111"],
        FUENTE_T = ["111", "010", "010", "010", "010"],
        FUENTE_E = ["111", "100", "111", "100", "111"],
        FUENTE_L = ["100", "100", "100", "100", "111"];

    /// <summary>Whatever has no letter of its own is an L.</summary>
    public static string[] Glifo(char ch) => ch switch { 'H' => FUENTE_H, 'O' => FUENTE_O, 'T' => FUENTE_T, 'E' => FUENTE_E, _ => FUENTE_L };

    /// <param name="tan">Where the word runs.</param>
    /// <param name="nrm">Out of the wall that carries it.</param>
    /// <param name="s">From dot to dot.</param>
    /// <param name="inflar">Makes the dots overlap: the halo around a sign.</param>
    public static void LetrasVoxel(Bloques b, string texto, Vector3 centro, Vector3 tan, Vector3 nrm, float s, float esp, Color col, float inflar)
    {
        Quaternion giro = Turn.Look(nrm);
        float x0 = (1 - 2 * texto.Length) * s;
        for (int k = 0; k < texto.Length; k++)
        {
            string[] filas = Glifo(texto[k]);
            for (int i = 0; i < 5; i++)
                for (int j = 0; j < 3; j++)
                    if (filas[i][j] == '1')
                        b.Caja(centro + tan * (x0 + (j + 4 * k) * s) + new Vector3(0f, (2 - i) * s, 0f), giro, new(s + inflar, s + inflar, esp), col);
        }
    }
}
