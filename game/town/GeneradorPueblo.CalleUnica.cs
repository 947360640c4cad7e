/*
 * Lays out the smallest town from written positions: first the slabs of road and pavement, then
 * houses, street furniture and trees, at last the living. Just the places of people and pigeons
 * are drawn at random.
 */
namespace Kuvra;

// The smallest town: one street along x with nine houses.
public static partial class GeneradorPueblo
{
    /// <summary>Houses along the street: x and side; the seeds count up from 3.</summary>
    static readonly (float x, int lado)[] CASAS_CALLE_UNICA =
        [(-24f, 1), (-12f, 1), (-18f, -1), (0f, 1), (-6f, -1), (12f, 1), (6f, -1), (24f, 1), (18f, -1)];

    public static void ConstruirCalleUnica(Node mundo, Material matCalle, Color tinteVereda, Material matLinea)
    {
        Material vereda = Fabrica.LitSuelo("vereda", tinteVereda, 2f * MITAD, ANCHO_VEREDA);
        //          name          material  centre                       size
        Losa(mundo, "CalleUnica", matCalle, new(0f, 0.02f, 0f),          new(2f * MITAD, 0.04f, CALLE));
        Losa(mundo, "Vereda1",    vereda,   new(0f, 0.03f, EJE_VEREDA),  new(2f * MITAD, 0.06f, ANCHO_VEREDA));
        Losa(mundo, "Vereda2",    vereda,   new(0f, 0.03f, -EJE_VEREDA), new(2f * MITAD, 0.06f, ANCHO_VEREDA));
        // Dashes reach from 0.035 to 0.055 and so rise 1.5 cm above the road's top at 0.04; level
        // with it, the two surfaces would flicker.
        for (float x = 4f - MITAD; x < MITAD - 4f; x += PASO_RAYA)
            Losa(mundo, "LineaCalle", matLinea, new(x, 0.045f, 0f), new(LARGO_RAYA, 0.02f, ANCHO_RAYA));

        for (int i = 0; i < CASAS_CALLE_UNICA.Length; i++)
        {
            var (x, lado) = CASAS_CALLE_UNICA[i];
            // Houses stand 12 m apart on each side, the sides shifted by 6 m and turned opposite
            // ways.
            Casa(mundo, new(x, 0f, 9.5f * lado), lado > 0 ? 180f : 0f, i + 3);
        }
        Kiosco(mundo, new(-30f, 0f, -9.5f), 0f);
        Tendedero(mundo, new(30f, 0f, -9.5f), 20f);
        Tendedero(mundo, new(-30f, 0f, 9.5f), 100f);
        // Ten pots whose colours mirror about the middle: x = -27 and 27 both take 27 / 6 = 4, x =
        // -3 and 3 take 0.
        for (int x = -27; x <= 27; x += 6) Maceta(mundo, new(x, 0f, -6f), paletaRemeras[Math.Abs(x) / 6 % 6]);
        Tacho(mundo, new(12f, 0f, 6.1f));
        Tacho(mundo, new(-18f, 0f, -6.1f));
        Farol(mundo, new(0f, 0f, 6.1f), conLuz: true);
        Farol(mundo, new(-24f, 0f, -6.1f), conLuz: false);
        Arbol(mundo, new(30f, 0f, 14.5f));
        Arbol(mundo, new(-30f, 0f, -15.5f));
        Arbol(mundo, new(8f, 0f, -14.5f));
        Banco(mundo, new(20f, 0f, -6.1f), 0f);

        for (int i = 0; i < 13; i++) Persona(mundo, PuntoEn(-30f, 30f, -6.1f, 6.1f), SIN_CAMISETA);
        for (int i = 0; i < 6; i++) Paloma(mundo, PuntoEn(-28f, 28f, -8.5f, 8.5f));
        Perro(mundo, new(10f, 0f, 3f));
    }
}
