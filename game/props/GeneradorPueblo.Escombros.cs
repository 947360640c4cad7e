namespace Kuvra;

// What lies on and beside dirt roads.
public static partial class GeneradorPueblo
{
    static readonly Color[] PASTOS_CAMINO =
        [Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f), Paleta.Menta, Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.35f)];

    /// <summary>Grass on the verges, sticks and puddles on the road: one mesh for the whole town.</summary>
    public static void EscombrosRurales(Node mundo, float anchoVial)
    {
        if (CallesCoords.Count == 0) return;
        int total = 0;
        Mesh malla = MallasDelPueblo.DeBloques($"escombros_{semPueblo}_{Calc.Round(MITAD)}", b => total = ArmarEscombros(b, anchoVial));
        Log.Info($"[ESCOMBROS] piezas={total} verts={malla.VertexCount}");
        PiezaCentrada("Escombros", mundo, malla, Fabrica.MatAtlas(), sombra: false);
    }

    static int ArmarEscombros(Bloques b, float ancho)
    {
        const float PASO_CAMINO = 1.4f;   // metres between the places where something may lie
        int total = 0;
        foreach (bool porX in (ReadOnlySpan<bool>)[true, false])
            for (int n = 0; n < CallesCoords.Count; n++)
                for (float f = 4f - MITAD; f < MITAD - 4f; f += PASO_CAMINO)
                {
                    float c = CallesCoords[n];
                    int azar = HashFlor(c * 3.3f + (porX ? 1f : 1.7f) * f, c - 0.37f * f, porX ? n : n + 17);
                    if (Escombro(b, new(porX, c, ancho), f, azar)) total++;
                }
        return total;
    }

    /// <summary>A dirt road that runs along x or along z, by its middle line and its width.</summary>
    readonly record struct CaminoRural(bool PorX, float Eje, float Ancho)
    {
        public Vector3 En(float aLoLargo, float alCostado) => PorX ? new(aLoLargo, 0f, Eje + alCostado) : new(Eje + alCostado, 0f, aLoLargo);
    }

    /// <summary>What lies about so far along a road; false for nothing.</summary>
    static bool Escombro(Bloques b, CaminoRural camino, float cerca, int azar)
    {
        const int ALGO = 55, RAMA = 86, CHARCO = 90, PASTO = 92;   // from these draws of 100 on; on the verge it is always grass
        const float CENTRO = 15f;                                  // metres: nothing lies near the plaza
        int suerte = azar % 100;
        if (suerte < ALGO) return false;
        float alCostado = (azar / 100 % 1000 / 1000f - 0.5f) * camino.Ancho, aLoLargo = cerca + (azar / 7 % 100 / 100f - 0.5f) * 1.2f;
        Vector3 p = camino.En(aLoLargo, alCostado);
        if ((MathF.Abs(p.X) < CENTRO && MathF.Abs(p.Z) < CENTRO) || EsAguaEnMundo(p.X, p.Z)) return false;

        float medio = camino.Ancho / 2f, yaw = azar % 36 * 10f;
        bool banquina = MathF.Abs(alCostado) > medio - 1.1f;
        if (banquina) Pasto(b, camino.En(aLoLargo, (alCostado < 0f ? -1f : 1f) * (medio - 0.35f - 0.25f * (azar % 3))), yaw, azar);
        else if (suerte >= PASTO) Pasto(b, p, yaw, azar);
        else if (suerte >= CHARCO) Charco(b, camino, aLoLargo, azar);
        else if (suerte >= RAMA) Rama(b, p, yaw / 2f + (camino.PorX ? 0f : 90f), azar);
        else return false;
        return true;
    }

    static void Charco(Bloques b, CaminoRural camino, float aLoLargo, int azar)
    {
        Vector3 p = camino.En(aLoLargo, ((azar & 1) == 1 ? 0.2f : -0.2f) * camino.Ancho);
        p.Y = camino.PorX ? 0.039f : 0.026f;   // streets along x lie higher; the puddle has to stand out of them
        float largo = 0.9f + 0.25f * (azar % 5), hondo = 0.45f + 0.12f * (azar % 3);
        Vector3 tam = camino.PorX ? new(largo, 0.012f, hondo) : new(hondo, 0.012f, largo);
        b.Caja(p, tam, new(0.3f, 0.3f, 0.28f));
    }

    static void Pasto(Bloques b, Vector3 p, float yaw, int azar)
    {
        Color color = PASTOS_CAMINO[azar / 3 % 3];
        int hojas = azar % 2 + 3;
        for (int j = 0; j < hojas; j++)
        {
            float a = yaw + j * 360f / hojas, alto = (azar + 13 * j) % 9 * 0.03f + 0.22f, cae = (azar + j) % 5 * 4f + 14f;
            float cos = Calc.Cos(a * Calc.RAD), sin = Calc.Sin(a * Calc.RAD);
            Vector3 centro = new(p.X + 0.07f * cos, alto / 2f + 0.02f, p.Z + 0.07f * sin), euler = new(cae * sin, a, cae * cos);
            b.Caja(centro, euler, new(0.05f, alto, 0.09f), (j & 1) == 0 ? color : Tono(color, 1.12f));
        }
    }

    static void Rama(Bloques b, Vector3 p, float yaw, int azar)
    {
        Color oscuro = new(0.42f, 0.3f, 0.2f), claro = new(0.56f, 0.42f, 0.28f);
        float largo = 0.45f + 0.09f * (azar % 6);
        b.Caja(new(p.X, 0.045f, p.Z), new Vector3(0f, yaw, 0f), new(largo, 0.05f, 0.05f), (azar & 1) == 0 ? oscuro : claro);
        var ramita = new Vector3(p.X + 0.25f * largo * Calc.Cos(yaw * Calc.RAD), 0.04f, p.Z - 0.25f * largo * Calc.Sin(yaw * Calc.RAD));
        b.Caja(ramita, new Vector3(0f, yaw + 35f, 0f), new(0.4f * largo, 0.04f, 0.04f), oscuro);
    }
}
