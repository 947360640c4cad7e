namespace Kuvra;

// Factory blocks and lorry parks. Positions are metres from the middle of the block.
public static partial class GeneradorPueblo
{
    const int CHIMENEAS_CON_HUMO = 4;   // in one town

    public static void ManzanaIndustrial(Node parent, Vector3 centro, int variante)
    {
        var m = GrupoManzana("ZonaIndustrial", parent, centro);
        int h = Calc.Abs(unchecked((Calc.Round(centro.X) * 73856093) ^ (Calc.Round(centro.Z) * 19349663)));
        switch (variante)
        {
            case 1:   // silos
                Silo(m, new(-4f, 0f, -4f));
                Silo(m, new(0f, 0f, -5f));
                Silo(m, new(4f, 0f, -4f));
                TanqueAgua(m, new(3f, 0f, 4f));
                Contenedor(m, new(-5.5f, 0f, 4.5f), 0f);
                GruaTorre(m, new(6.4f, 0f, 5.8f), h);
                break;
            case 2:   // shed with a crane
                Galpon(m, new(0f, 0f, 2f));
                TanqueAgua(m, new(-5.5f, 0f, -5f));
                Camion(m, new(Perfil == P_INDUSTRIAL ? 0.6f : 5f, 0f, -5f), 90f);   // a chimney may stand in its corner
                PilaContenedores(m, new(-6.2f, 0f, 2.4f), 98f, unchecked(h + 1));   // along the wall of the shed
                GruaTorre(m, new(6.6f, 0f, 6.4f), unchecked(h + 2));
                break;
            default:   // shed with silos
                Galpon(m, new(0f, 0f, -2f));
                Silo(m, new(-5.5f, 0f, 5.5f));
                Silo(m, new(-2.5f, 0f, 6.5f));
                Cajones(m, new(5.8f, 0f, 5.2f));
                PilaContenedores(m, new(5.9f, 0f, 0.2f), 90f, h);
                break;
        }
        // The few that smoke stand near the plaza: the first to be built are in a corner that the camera has its back to.
        bool centrica = MathF.Abs(centro.X) + MathF.Abs(centro.Z) <= 2f * PASO;
        if (Perfil == P_INDUSTRIAL) ChimeneaFabrica(m, new(6.2f, 0f, -6.2f), centrica && chimeneasHumo++ < CHIMENEAS_CON_HUMO);
        Farol(m, new(-8.3f, 0f, 0f), conLuz: false);
        Tacho(m, new(8.3f, 0f, 2.5f));
    }

    public static void Playon(Node parent, Vector3 centro, int semilla)
    {
        var m = GrupoManzana("Playon", parent, centro);
        Losa(m, "Losa", Fabrica.LitSuelo("asfalto", new(0.62f, 0.61f, 0.63f), 15f, 15f), new(0f, 0.05f, 0f), new(15f, 0.1f, 15f));
        for (int i = 0, n = Calc.Abs(semilla) % 2 + 2; i < n; i++) Camion(m, new(4.5f * i - 4.5f, 0f, -3f), 0f);
        PilaContenedores(m, new(-3.6f, 0f, 5.5f), 0f, semilla);
        Cajones(m, new(5.5f, 0f, 5.5f));
        Valla(m, new(6.6f, 0f, 0f), 90f);
        Farol(m, new(6.8f, 0f, -6.8f), conLuz: false);
        Tacho(m, new(-6.8f, 0f, 0f));
    }
}
