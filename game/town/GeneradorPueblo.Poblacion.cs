/*
 * Fills a finished layout with people, animals and vehicles, scaled by radioActual and adjusted by
 * the current campaign level. Places on sidewalks come from PosicionLibre, so CallesCoords must be
 * filled before Poblar runs.
 */
namespace Kuvra;

// Who lives in a town with blocks: people, dogs, birds and traffic, in numbers that follow its size.
public static partial class GeneradorPueblo
{
    static void Poblar(Node mundo)
    {
        // Radius 4 gives 1. Radius 2 gives (5 / 9)² = 0.31, hence 26 people, while the dogs fall
        // to 3 and are lifted to their minimum of 4.
        float lado = (2 * radioActual + 1) / 9f, lleno = lado * lado;   // 1 for the largest town
        int Cuantos(float enElMayor, int minimo) => Math.Max(minimo, (int)(enElMayor * lleno));

        for (int i = Cuantos(85f, minimo: 14); i > 0; i--) Persona(mundo, PosicionLibre(), SIN_CAMISETA);
        for (int i = Cuantos(12f, minimo: 4); i > 0; i--) Perro(mundo, PosicionLibre());
        for (int i = 0; i < 10; i++) Paloma(mundo, PuntoEn(-9f, 9f, -9f, 9f));   // on the plaza
        for (int i = Cuantos(14f, minimo: 4); i > 0; i--) Paloma(mundo, PosicionLibre());

        ConfigPueblo conf = Campania.Actual;
        // The root makes traffic follow the side of the town, not its area.
        int autos = Math.Max(4, (int)(MathF.Sqrt(lleno) * (conf.autosExtra + 14)));
        // A level that asks for 20 vehicles gets at least 28, buses not counted.
        if (conf.objetivo == TipoObjetivo.Vehiculos) autos = Math.Max(autos, conf.objetivoValor + 8);
        for (int i = 0; i < autos; i++)
        {
            if (Perfil == P_RURAL && i % 3 == 0) Tractor(mundo, Vector3.Zero, 0f, 3 + 7 * i, rodante: true, i);
            else Auto(mundo, i, colectivo: false);
        }
        for (int i = 0, colectivos = Cuantos(4f, minimo: 3); i < colectivos; i++) Auto(mundo, 1 + 3 * i, colectivo: true);
    }

    static void SoltarBandadas(Node mundo)
    {
        for (int i = 0; i < 4; i++)
        {
            float x = Rng.Range(-MITAD, MITAD), y = Rng.Range(22f, 34f), z = Rng.Range(-MITAD, MITAD);
            BandadaNPC.CrearBandada(mundo, x, y, z);
        }
    }
}
