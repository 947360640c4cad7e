namespace Kuvra;

public static partial class GeneradorPueblo
{
    static readonly Color LOSA_OBRA = new(0.78f, 0.76f, 0.72f), PILAR_OBRA = new(0.6f, 0.58f, 0.55f), LADRILLO_OBRA = new(0.75f, 0.42f, 0.3f), CANIO_ANDAMIO = new(0.72f, 0.74f, 0.7f);

    /// <summary>A building that is not finished: bare storeys above, scaffolding around, a crane on top.</summary>
    public static float EdifObra(Node ed, string clave, float ax, float az, float alto)
    {
        const float ENTRE = 1.5f, MARGEN = 0.7f;   // windows
        const float hMastil = 5f;
        int pisos = Pisos(alto, 3), pisosTerm = Math.Max(Calc.Round(pisos * 0.55f), 2), h = HashClave(clave);
        float hTerm = pisosTerm * ALTO_PISO, yTecho = pisos * ALTO_PISO;
        Vector3 pieGrua = new(0.22f * ax, yTecho + 0.26f, 0.15f * az);

        CuerpoTex(ed, clave, Celda.Hormigon, Celda.Hormigon, ax, az, hTerm, eHormigon, eHormigon, 0f);
        PiezaEdif("Obra", ed, MallaEdif(clave, "_obra", b =>
        {
            for (int i = pisosTerm; i <= pisos; i++)
            {
                b.Caja(new(0f, ALTO_PISO * i + 0.13f, 0f), new(ax + 0.1f, 0.26f, az + 0.1f), LOSA_OBRA);
                if (i < pisos) Pilares(b, ALTO_PISO * i);
            }
            b.Tile(Celda.Ladrillos);
            b.Caja(new(0.1f * ax, hTerm + 0.96f, az / 2f - 0.35f), new(0.5f * ax, 1.4f, 0.3f), LADRILLO_OBRA);
            b.TileOff();
            foreach (var (l, j, _, _, u) in PorVentana(ax, az, ENTRE, MARGEN, 0, pisosTerm)) CajaCara(b, l, ax, az, u, ALTO_PISO * j + 1.6f, 0.01f, 0.95f, 1.2f, 0.04f, eVentanaApagada);

            b.Caja(new(-0.2f * ax, hTerm + 0.6f, 0.2f * az), new(1.6f, 0.8f, 1f), eNaranjaObra);
            b.Caja(new(0.25f * ax, hTerm + 0.45f, -0.1f * az), new(0.9f, 0.5f, 0.7f), eGrisClaro);
            b.Tile(Celda.Ladrillos);
            b.Caja(new(-0.05f * ax, hTerm + 0.54f, -0.28f * az), new(1.1f, 0.55f, 0.8f), LADRILLO_OBRA);
            b.TileOff();
        }), Fabrica.MatAtlas(), true);
        PiezaEdif("Andamio", ed, MallaEdif(clave, "_andamio", Andamio), MatVC(), false);
        PiezaEdif("Grua", ed, MallaEdif(clave, "_grua", b => Grua(b, pieGrua, hMastil, ax / 2f + 2.6f)), MatVC(), true);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(unchecked(h + 13));
            foreach (var (l, j, _, _, u) in PorVentana(ax, az, ENTRE, MARGEN, 0, pisosTerm))
                if (d.Chance(0.3f)) Encendida(b, l, ax, az, u, ALTO_PISO * j + 1.6f, 0.03f, 0.95f, 1.2f, 0.04f);
            b.Caja(pieGrua with { Y = yTecho + 0.26f + hMastil + 1.85f }, new(0.22f), Color.White);
        }), MatVentCalida(), false);
        return yTecho + 0.26f + hMastil + 2.1f;

        void Pilares(Bloques b, float y)
        {
            int nx = Math.Max(1, Calc.Round(ax / 2.2f)), nz = Math.Max(1, Calc.Round(az / 2.2f));
            for (int j = 0; j <= nx; j++)
                for (int k = 0; k <= nz; k++)
                    if (j == 0 || j == nx || k == 0 || k == nz)
                        b.Caja(new(-ax / 2f + 0.25f + (ax - 0.5f) * j / nx, y + 1.58f, -az / 2f + 0.25f + (az - 0.5f) * k / nz), new(0.4f, 2.64f, 0.4f), PILAR_OBRA);
        }

        void Andamio(Bloques b)
        {
            const float NIVEL = 2.2f;   // from deck to deck
            float a = hTerm + ALTO_PISO;
            for (int l = 2; l < 4; l++)
            {
                float w = AnchoCara(l, ax, az);
                int q = Math.Max(2, Calc.Round(w / 1.3f));
                float s = w / q;
                for (int j = 0; j <= q; j++)
                {
                    CajaCara(b, l, ax, az, j * s - w / 2f, a / 2f, 0.62f, 0.09f, a, 0.09f, CANIO_ANDAMIO);
                    CajaCara(b, l, ax, az, j * s - w / 2f, a / 2f, 0.1f, 0.09f, a, 0.09f, CANIO_ANDAMIO);
                }
                Vector3 plano = NrmCara(l) * (SemiCara(l, ax, az) + 0.66f), tan = TanCara(l);
                for (int j = 1; j <= Calc.Floor(a / NIVEL); j++)
                {
                    float y = NIVEL * j;
                    CajaCara(b, l, ax, az, 0f, y, 0.62f, w + 0.1f, 0.08f, 0.08f, CANIO_ANDAMIO);
                    CajaCara(b, l, ax, az, 0f, y - 0.04f, 0.16f, w + 0.1f, 0.07f, 0.48f, eMadera);
                    for (int k = 0; k < q; k++)
                        b.Barra(plano + tan * (k * s - w / 2f) + new Vector3(0f, y - NIVEL, 0f), plano + tan * ((k + 1) * s - w / 2f) + new Vector3(0f, y, 0f), 0.05f, CANIO_ANDAMIO);
                }
            }
            CajaCara(b, FRENTE, ax, az, -0.12f * ax, 0.52f * a, 0.74f, 0.62f * ax, 0.8f * a, 0.05f, eNaranjaObra);
            CajaCara(b, FRENTE, ax, az, -0.12f * ax, 0.52f * a, 0.76f, 0.62f * ax, 0.5f, 0.04f, eBlanco);
        }
    }

    /// <summary>The yellow crane on a building site, its jib towards -x.</summary>
    static void Grua(Bloques b, Vector3 pie, float mastil, float L)
    {
        Color amarillo = eAmarilloGrua, oscuro = eGrisOscuro;
        Vector3 t = pie + new Vector3(0f, mastil, 0f);
        Caja(pie, 0f, 0.15f, 0f, 1.2f, 0.3f, 1.2f, oscuro);
        for (int k = 0; k < 4; k++) Caja(pie, (k & 1) == 0 ? 0.3f : -0.3f, mastil / 2f, k < 2 ? 0.3f : -0.3f, 0.1f, mastil, 0.1f, amarillo);
        for (float a = 0.7f; a < mastil; a += 0.7f)
        {
            Caja(pie, 0f, a, 0f, 0.7f, 0.06f, 0.06f, amarillo);
            Caja(pie, 0f, a, 0f, 0.06f, 0.06f, 0.7f, amarillo);
            b.Barra(pie + new Vector3(-0.3f, a - 0.7f, -0.34f), pie + new Vector3(0.3f, a, -0.34f), 0.05f, amarillo);
            b.Barra(pie + new Vector3(-0.34f, a - 0.7f, 0.3f), pie + new Vector3(-0.34f, a, -0.3f), 0.05f, amarillo);
        }

        Caja(t, 0.15f, 0.35f, -0.5f, 0.6f, 0.7f, 0.55f, amarillo);
        Caja(t, 0.15f, 0.4f, -0.78f, 0.5f, 0.4f, 0.05f, Vidrio);
        Caja(t, 0.3f - L / 2f, 0.45f, 0f, L, 0.12f, 0.12f, amarillo);
        Caja(t, 0.3f - L / 2f, 0.05f, 0f, L, 0.12f, 0.12f, amarillo);
        for (float c = 0f; c < L - 0.3f; c += 0.6f) b.Barra(t + new Vector3(0.3f - c, 0.05f, 0f), t + new Vector3(-0.3f - c, 0.45f, 0f), 0.05f, amarillo);
        Caja(t, 1.1f, 0.25f, 0f, 1.6f, 0.14f, 0.14f, amarillo);
        Caja(t, 1.8f, 0f, 0f, 0.5f, 0.6f, 0.6f, oscuro);
        Caja(t, 0f, 1.1f, 0f, 0.12f, 1.4f, 0.12f, amarillo);
        b.Barra(t + new Vector3(0f, 1.8f, 0f), t + new Vector3(0.5f - L, 0.5f, 0f), 0.04f, oscuro);
        b.Barra(t + new Vector3(0f, 1.8f, 0f), t + new Vector3(1.8f, 0.35f, 0f), 0.04f, oscuro);

        float gancho = -0.62f * L;
        Caja(t, gancho, -0.1f, 0f, 0.4f, 0.2f, 0.3f, oscuro);
        Caja(t, gancho, -1.5f, 0f, 0.04f, 2.8f, 0.04f, oscuro);
        Caja(t, gancho, -2.95f, 0f, 0.25f, 0.3f, 0.15f, oscuro);
        Caja(t, gancho, -3.25f, 0f, 0.2f, 0.2f, 1.8f, LADRILLO_OBRA);

        void Caja(Vector3 desde, float x, float y, float z, float ancho, float alto, float fondo, Color c) => b.Caja(desde + new Vector3(x, y, z), new(ancho, alto, fondo), c);
    }
}
