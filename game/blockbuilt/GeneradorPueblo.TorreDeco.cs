namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>Three ribbed bodies, each narrower than the one below, with a lit crown and a spire.</summary>
    public static float EdifDeco(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        const float hAguja = 3.2f;
        float[] ws = [1f, 0.76f, 0.54f], hs = [Cuant(alto / 2f, 0.5f), Cuant(0.3f * alto, 0.5f), 0f];
        hs[2] = alto - hs[0] - hs[1];
        float[] ys = [0f, hs[0], hs[0] + hs[1]];
        Color nerv = Color.Lerp(c, Color.White, 0.5f);
        var cols = new float[12];
        float corona = alto + 0.55f;

        for (int k = 0; k < 3; k++)
        {
            var tam = new Vector3(ax * ws[k], hs[k], az * ws[k]);
            PiezaBloques("Cuerpo" + k, ed, new(0f, ys[k], 0f), Vector3.Zero, MallaEdif(clave, $"_cue{k}_t4", b =>
            {
                b.Tile(Celda.Revoque);
                b.Caja(new(0f, tam.Y / 2f, 0f), tam, c);
                b.TileOff();
            }), Fabrica.MatAtlas(), true);
        }

        PiezaEdif("Nervaduras", ed, MallaEdif(clave, "_nerv", b =>
        {
            for (int k = 0; k < 3; k++)
            {
                float bx = ax * ws[k], bz = az * ws[k], H = hs[k], Y = ys[k];
                for (int l = 0; l < 4; l++)
                    for (int i = 0, n = Columnas(AnchoCara(l, bx, bz), 0.8f, 0.2f, cols); i < n; i++)
                    {
                        CajaCara(b, l, bx, bz, cols[i], Y + H / 2f + 0.15f, 0f, 0.22f, H + 0.3f, 0.14f, nerv);
                        if (i < n - 1) CajaCara(b, l, bx, bz, cols[i] + 0.4f, Y + H / 2f, 0.01f, 0.36f, H - 0.8f, 0.04f, eVentanaApagada);
                    }
                Anillo(b, bx, bz, Y + H + 0.15f, 0.3f, 0f, 0.2f, nerv);
                Anillo(b, bx, bz, Y + H + 0.42f, 0.25f, -0.2f, 0.2f, nerv);
            }
            b.Tile(Celda.Sillares);
            Anillo(b, ax, az, 1.15f, 2.3f, 0.06f, 0.12f, ePiedraPB);
            b.TileOff();
            CajaCara(b, FRENTE, ax, az, 0f, 1.55f, 0.18f, 1.7f, 3.1f, 0.08f, nerv);
            CajaCara(b, FRENTE, ax, az, 0f, 1.3f, 0.27f, 1.2f, 2.6f, 0.04f, new(0.3f, 0.24f, 0.2f));

            b.Caja(new(0f, corona + 0.3f, 0f), new(1.6f, 0.6f, 1.6f), nerv);
            b.Caja(new(0f, corona + 0.85f, 0f), new(1.1f, 0.5f, 1.1f), nerv);
            b.Caja(new(0f, corona + 1.3f, 0f), new(0.65f, 0.4f, 0.65f), nerv);
            b.Caja(new(0f, corona + 1.5f + hAguja / 2f, 0f), new(0.18f, hAguja, 0.18f), eGrisClaro);
            Pinaculos(b, 0.9f, new(0.22f, 1.2f, 0.22f), nerv);
        }), Fabrica.MatAtlas(), true);

        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(unchecked(HashClave(clave) + 9));
            float p = d.F(0.3f, 0.7f);
            for (int k = 0; k < 3; k++)
            {
                float bx = ax * ws[k], bz = az * ws[k];
                int filas = Math.Max(1, Calc.Floor((hs[k] - 0.8f) / ALTO_PISO));
                for (int l = 0; l < 4; l++)
                    for (int i = 0, n = Columnas(AnchoCara(l, bx, bz), 0.8f, 0.2f, cols); i < n - 1; i++)
                        for (int m = 0; m < filas; m++)
                            if (d.Chance(p)) Encendida(b, l, bx, bz, cols[i] + 0.4f, ys[k] + 1.5f + ALTO_PISO * m, 0.03f, 0.36f, 1.6f, 0.04f);
            }
            b.Caja(new(0f, corona + 1.5f + hAguja + 0.15f, 0f), new(0.34f), Color.White);
            Pinaculos(b, 1.58f, new(0.26f), Color.White);
        }), MatVentCalida(), false);
        return corona + 1.5f + hAguja + 0.4f;

        void Pinaculos(Bloques b, float y, Vector3 tam, Color col)
        {
            for (int k = 0; k < 4; k++) b.Caja(new((k & 1) == 0 ? 0.55f : -0.55f, corona + y, k < 2 ? 0.55f : -0.55f), tam, col);
        }
    }
}
