namespace Kuvra;

// Frayed edges for a dirt road, and traffic lights. No town uses them; the contact sheet shows them.
public static partial class GeneradorPueblo
{
    /// <summary>Tongues of earth and tufts of grass along a dirt road.</summary>
    public static void DeshilacharCalle(Node mundo, float c, float anchoVial, bool horizontal, Color tinteTierra)
    {
        if (!matTierraRural.Alive()) matTierraRural = Fabrica.Lit(new(0.97f * tinteTierra.R, 0.95f * tinteTierra.G, 0.93f * tinteTierra.B));
        if (!mataPastoRural.Alive()) mataPastoRural = Fabrica.Lit(new(0.55f, 0.82f, 0.42f));
        float semi = anchoVial / 2f;
        for (float u = 3f - MITAD; u < MITAD - 3f; u += 3.1f)
        {
            int azar = Calc.Abs(Calc.Round(13.1f * c + 7.7f * u + (horizontal ? 0f : 991f)));
            if (azar % 5 <= 1) continue;
            float lado = (azar & 1) != 0 ? -1f : 1f, largo = 1.1f + 0.55f * (azar % 4);
            // The heights differ by direction, so that nothing flickers where two roads cross.
            if (azar % 3 > 0)
            {
                float fondo = 0.5f + 0.45f * (azar % 3), y = horizontal ? 0.035f : 0.03f;
                LosaDeCalle(mundo, "LenguaTierra", matTierraRural, horizontal, new(u, y, c + lado * (semi + 0.35f * fondo)), new(largo, 0.03f, fondo));
            }
            else
            {
                float fondo = 0.4f + 0.35f * (azar % 2), y = horizontal ? 0.045f : 0.042f;
                LosaDeCalle(mundo, "MataPasto", mataPastoRural, horizontal, new(u, y, c + lado * (semi - 0.55f * fondo)), new(largo, 0.03f, fondo));
            }
        }
    }

    /// <summary>Traffic lights at the corners of the central crossings.</summary>
    public static void SemaforosCruce(Node mundo)
    {
        float calle = CalleCentral();
        if (calle < 1f) return;
        float cerca = calle + 4.7f, lejos = calle + 29.7f;
        foreach (var (sx, sz) in SignosDeEsquina) Poner(sx * cerca, sz * cerca);
        if (MITAD <= calle + 33f) return;
        Poner(lejos, -lejos);
        Poner(-lejos, lejos);

        void Poner(float x, float z)
        {
            var lugar = new Vector3(x, 0f, z);
            if (!EnAguaMundo(lugar)) Semaforo(mundo, lugar);
        }
    }

    /// <summary>On a pond or so near to it that a post would stand on its shore.</summary>
    public static bool EnAguaMundo(Vector3 p)
    {
        foreach (var (gx, gz) in celdasAgua)
            if (MathF.Abs(p.X - PASO * gx) < 8.4f && MathF.Abs(p.Z - PASO * gz) < 8.4f) return true;
        return false;
    }
}
