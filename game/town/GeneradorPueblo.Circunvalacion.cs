namespace Kuvra;

// The ring road around a town with blocks. The traffic drives its laps here.
public static partial class GeneradorPueblo
{
    const float ANCHO_CIRCUNVALACION = 7f, ANCHO_BANQUINA = 1.3f;
    const float RAYA_ALTO = -0.005f;   // sunk into the paving: any higher, and the dashes are planks in the air

    /// <summary>From the centre of the town to the centre line of the ring road.</summary>
    public static float RadioCircunvalacion => MITAD + 6f;

    public static void ConstruirCircunvalacion(Node parent)
    {
        var anillo = Fabrica.Vacio("Circunvalacion", parent, Vector3.Zero);
        float R = RadioCircunvalacion, medio = ANCHO_CIRCUNVALACION / 2f;
        Color asfalto = Paleta.Mix(Paleta.Carbon, Paleta.Gris, 0.55f), banquina = new(0.57f, 0.52f, 0.43f);
        Material raya = Fabrica.Lit(new(0.85f, 0.79f, 0.57f));

        for (int s = -1; s <= 1; s += 2)
        {
            // Every run lies some millimetres above the next, so that the overlaps do not flicker.
            Asfaltar(new(-R - medio, -0.045f, s * R), new(R + medio, -0.045f, s * R), enX: true);
            Asfaltar(new(s * R, -0.04f, medio - R), new(s * R, -0.04f, R - medio), enX: false);
            foreach (float c in CallesCoords)   // links to the streets
            {
                float enlace = s * (MITAD + 3f);
                if (!SobreLago(enlace, c)) TramoCircunvalacion(anillo, new(enlace, -0.035f, c), 6f, 7f, asfalto);
                if (!SobreLago(c, enlace)) TramoCircunvalacion(anillo, new(c, -0.03f, enlace), 7f, 6f, asfalto);
            }
            for (float x = 2f - R; x < R - 1f; x += 3.5f)   // dashes
            {
                if (!SobreLago(x, s * R)) Losa(anillo, "EjeVial", raya, new(x, RAYA_ALTO, s * R), new(1.65f, 0.1f, 0.13f));
                if (!SobreLago(s * R, x)) Losa(anillo, "EjeVial", raya, new(s * R, RAYA_ALTO, x), new(0.13f, 0.1f, 1.65f));
            }
            float borde = s * (R + 4.15f);
            Banquina(new(-medio - R, -0.09f, borde), new(R + medio, -0.09f, borde), enX: true);
            Banquina(new(borde, -0.085f, -medio - R), new(borde, -0.085f, R + medio), enX: false);
        }

        void Asfaltar(Vector3 a, Vector3 b, bool enX) => TramoSegmentado(anillo, a, b, ANCHO_CIRCUNVALACION, asfalto, enX);
        void Banquina(Vector3 a, Vector3 b, bool enX) => TramoSegmentado(anillo, a, b, ANCHO_BANQUINA, banquina, enX);
    }

    /// <summary>Paving in pieces of about 4 m, so that a lake can take some out.</summary>
    public static void TramoSegmentado(Node parent, Vector3 a, Vector3 b, float ancho, Color tint, bool alLargoDeX)
    {
        float L = (b - a).Length();
        int n = Math.Max(1, Calc.Ceil(L / 4f));
        float largo = L / n + 0.02f;   // overlaps hide the joints
        for (int k = 0; k < n; k++)
        {
            Vector3 p = Calc.Lerp(a, b, (k + 0.5f) / n);
            if (!SobreLago(p.X, p.Z)) TramoCircunvalacion(parent, p, alLargoDeX ? largo : ancho, alLargoDeX ? ancho : largo, tint);
        }
    }

    public static void TramoCircunvalacion(Node parent, Vector3 pos, float x, float z, Color tint) =>
        Losa(parent, "CalzadaCircunvalacion", Fabrica.LitSuelo("asfalto", tint, x, z), pos, new(x, 0.12f, z));

    public static bool SobreLago(float x, float z) => UsaLago && EsAguaEnMundo(x, z);
}
