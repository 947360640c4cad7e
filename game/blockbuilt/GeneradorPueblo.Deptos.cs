namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>Flats: a balcony before every window, laundry on one of them, shops in the two back faces.</summary>
    public static float EdifDeptos(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        const float ENTRE = 1.9f, MARGEN = 0.75f;   // balconies
        int pisos = Pisos(alto, 2), h = HashClave(clave);
        var cols = new float[8];
        Color baranda = (h & 1) != 0 ? eGrisOscuro : eBlanco, persiana = Color.Lerp(c, eBlanco, 0.55f);

        CuerpoTex(ed, clave, TileFachada(h), Celda.Sillares, ax, az, alto, c, ePiedraPB, ALTO_PISO);
        PiezaEdif("Detalle", ed, MallaEdif(clave, "_det", b =>
        {
            var d = new Dado(h);
            int caraRopa = d.E(0, 4), pisoRopa = d.E(0, Math.Max(pisos - 1, 1)) + 1;
            Color toldo = paletaRemeras[d.E(0, paletaRemeras.Length)];
            for (int l = 0; l < 4; l++)
            {
                int n = Columnas(AnchoCara(l, ax, az), ENTRE, MARGEN, cols);
                for (int j = 1; j < pisos; j++)
                    for (int k = 0; k < n; k++)
                    {
                        float u = cols[k], a = ALTO_PISO * j;
                        CajaCara(b, l, ax, az, u, a + 0.09f, 0f, 1.7f, 0.18f, 0.74f, eGrisClaro);
                        CajaCara(b, l, ax, az, u, a + 0.42f, 0.6f, 1.7f, 0.5f, 0.1f, baranda);
                        CajaCara(b, l, ax, az, u - 0.8f, a + 0.42f, 0.02f, 0.1f, 0.5f, 0.68f, baranda);
                        CajaCara(b, l, ax, az, u + 0.8f, a + 0.42f, 0.02f, 0.1f, 0.5f, 0.68f, baranda);
                        CajaCara(b, l, ax, az, u, a + 0.71f, 0.58f, 1.78f, 0.08f, 0.14f, eGrisOscuro);
                        if (ConPersiana(h, l, j, k))
                        {
                            b.Tile(Celda.Persiana);
                            CajaCara(b, l, ax, az, u, a + 1.15f, 0.01f, 0.8f, 1.8f, 0.05f, persiana);
                            b.TileOff();
                        }
                        else CajaCara(b, l, ax, az, u, a + 1.15f, 0.01f, 0.8f, 1.8f, 0.04f, eVentanaApagada);
                        if (d.Chance(0.33f)) Toldo(l, u, a);
                        if (k == 0 && l == caraRopa && j == pisoRopa)
                        {
                            CajaCara(b, l, ax, az, u, a + 1.75f, 0.55f, 1.5f, 0.04f, 0.04f, eGrisOscuro);
                            for (int m = -1; m <= 1; m++)
                                CajaCara(b, l, ax, az, u + 0.42f * m, a + 1.5f, 0.54f, 0.3f, 0.45f, 0.05f, paletaRemeras[(m + 1 + d.E(0, 3)) % 6]);
                        }
                    }
                PlantaBaja(l, n);
            }
            Techo();

            void Toldo(int l, float u, float a)
            {
                // Down and away from the wall, whichever way the face looks
                Quaternion giro = Turn.About(TanCara(l), l is 1 or 2 ? 22f : -22f);
                Vector3 nrm = NrmCara(l), centro = nrm * (SemiCara(l, ax, az) + 0.36f) + TanCara(l) * u + new Vector3(0f, a + 2.25f, 0f);
                b.Caja(centro, giro, DeCara(l, 0.78f, 0.08f), toldo);
                b.Caja(centro + giro.Apply(nrm) * 0.36f, giro, DeCara(l, 0.1f, 0.16f), eBlanco);
            }
            static Vector3 DeCara(int l, float fuera, float alto) => (l & 1) == 0 ? new(fuera, alto, 1.6f) : new(1.6f, alto, fuera);

            void PlantaBaja(int l, int n)
            {
                float o = AnchoCara(l, ax, az);
                if (l < 2)
                {
                    for (int k = 0; k < n; k++) CajaCara(b, l, ax, az, cols[k], 1.6f, 0.01f, 0.9f, 1f, 0.04f, eVentanaApagada);
                    return;
                }
                CajaCara(b, l, ax, az, 0f, 2.55f, 0.08f, 0.8f * o, 0.6f, 0.14f, paletaRemeras[Pos(h >> 3) % 6]);
                for (int m = 0; m < 4; m++) CajaCara(b, l, ax, az, (m - 1.5f) * 0.42f, 2.55f, 0.22f, 0.24f, 0.34f, 0.05f, eBlanco);
                CajaCara(b, l, ax, az, 0f, 1.25f, 0f, 0.8f * o, 1.6f, 0.06f, Vidrio);
            }

            void Techo()
            {
                LosaDeAzotea(b, h, ax, az, alto);
                b.Caja(new(0.18f * ax, alto + 1.1f, 0.2f * az), new(0.42f * ax, 1.5f, 0.4f * az), c);
                b.Caja(new(0.18f * ax, alto + 1.93f, 0.2f * az), new(0.5f * ax, 0.18f, 0.48f * az), eGrisLosa);
                Vector3 tanque = new(-0.22f * ax, alto, -0.2f * az);
                b.Prisma(6, tanque + new Vector3(0f, 0.4f, 0f), Quaternion.Identity, 0.5f, 0.45f, 0.45f, eGrisOscuro, 0f);
                b.Prisma(8, tanque + new Vector3(0f, 0.9f, 0f), Quaternion.Identity, 1.25f, 0.8f, 0.8f, eGrisClaro, 0f);
                b.Prisma(8, tanque + new Vector3(0f, 2.15f, 0f), Quaternion.Identity, 0.3f, 0.85f, 0.5f, eGrisOscuro, 0f);
                b.Caja(new(0.38f * ax, alto + 1.6f, -0.38f * az), new(0.08f, 2.4f, 0.08f), eGrisOscuro);
                b.Caja(new(0.38f * ax, alto + 2.6f, -0.38f * az), new(0.9f, 0.05f, 0.05f), eGrisOscuro);
            }
        }), Fabrica.MatAtlas(), true);

        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(unchecked(h + 11));
            float p = d.F(0.25f, 0.55f);
            for (int l = 0; l < 4; l++)
            {
                int n = Columnas(AnchoCara(l, ax, az), ENTRE, MARGEN, cols);
                for (int j = 1; j < pisos; j++)
                    for (int k = 0; k < n; k++)
                        if (d.Chance(p) && !ConPersiana(h, l, j, k)) Encendida(b, l, ax, az, cols[k], ALTO_PISO * j + 1.15f, 0.03f, 0.8f, 1.8f, 0.04f);
                if (l >= 2) Encendida(b, l, ax, az, 0f, 1.25f, 0.03f, 0.8f * AnchoCara(l, ax, az), 1.6f, 0.05f);
            }
        }), MatVentCalida(), false);
        return alto + 2.8f;
    }

    /// <summary>A flat roof with its parapet; on some buildings of sheet metal.</summary>
    static void LosaDeAzotea(Bloques b, int h, float ax, float az, float alto)
    {
        if ((h & 32) == 0) b.Tile(Celda.Chapa);
        b.Caja(new(0f, alto + 0.2f, 0f), new(ax + 0.3f, 0.4f, az + 0.3f), eGrisLosa);
        b.TileOff();
        Anillo(b, ax, az, alto + 0.6f, 0.4f, 0f, 0.16f, eGrisClaro);
    }
}
