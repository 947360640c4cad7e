namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A glass tower on a stone plinth. Returns the height of its top, like all six.</summary>
    public static float EdifOficinas(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        int pisos = Pisos(alto, 2);
        Color banda = Color.Lerp(c, Color.White, 0.35f);

        CuerpoTex(ed, clave, Celda.Hormigon, Celda.Sillares, ax, az, alto, Vidrio, ePiedraPB, 2.6f);
        PiezaEdif("Bandas", ed, MallaEdif(clave, "_bandas", b =>
        {
            for (int i = 1; i < pisos; i++) Anillo(b, ax, az, ALTO_PISO * i + 0.5f, 0.9f, 0.04f, 0.1f, banda);
            b.Tile(Celda.Sillares);
            Anillo(b, ax, az, 1.3f, 2.6f, 0f, 0.1f, ePiedraPB);
            b.TileOff();
            CajaCara(b, FRENTE, ax, az, 0f, 1.2f, 0.11f, 1.8f, 2.2f, 0.05f, Vidrio);
            CajaCara(b, FRENTE, ax, az, 0f, 1.2f, 0.16f, 0.06f, 2.2f, 0.04f, eGrisClaro);
            for (int k = 0; k < 4; k++)
                b.Caja(new((k & 1) == 0 ? ax / 2f : -ax / 2f, alto / 2f + 0.19f, k < 2 ? az / 2f : -az / 2f), new(0.34f, alto + 0.38f, 0.34f), banda);   // just below the roof's surface
            Anillo(b, ax, az, alto - 0.45f, 0.9f, 0.08f, 0.14f, banda);
        }), Fabrica.MatAtlas(), false);

        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(HashClave(clave));
            float p = d.F(0.35f, 0.8f);
            foreach (var (l, j, _, _, u) in PorVentana(ax, az, 1.15f, 0.55f, 1, pisos))
                if (d.Chance(p)) CajaCara(b, l, ax, az, u, ALTO_PISO * j + 1.9f, 0.02f, 0.95f, 1.5f, 0.05f, Color.White);
        }), MatVentFria(), false);

        float mx = -0.32f * ax, mz = -0.32f * az;   // mast
        PiezaEdif("Terraza", ed, MallaEdif(clave, "_terraza", b =>
        {
            b.Caja(new(0f, alto + 0.2f, 0f), new(ax + 0.3f, 0.4f, az + 0.3f), eGrisLosa);
            Anillo(b, ax, az, alto + 0.62f, 0.45f, 0f, 0.16f, eGrisClaro);
            var d = new Dado(unchecked(HashClave(clave) + 7));
            for (int i = 0, equipos = d.E(0, 2) + 2; i < equipos; i++)
            {
                float x = d.F(-0.2f, 0.2f), z = d.F(-0.22f * az, 0.22f * az), t = d.F(0.9f, 1.4f);
                x += 0.28f * ax * (i - 1);
                b.Caja(new(x, alto + 0.85f, z), new(t, 0.9f, 0.8f * t), eGrisClaro);
                b.Caja(new(x, alto + 1.33f, z), new(0.8f * t, 0.08f, 0.6f * t), eGrisOscuro);
            }
            b.Caja(new(mx, alto + 2.3f, mz), new(0.14f, 3.8f, 0.14f), eGrisOscuro);
            b.Caja(new(mx, alto + 3.1f, mz), new(0.7f, 0.06f, 0.06f), eGrisOscuro);
            b.Caja(new(mx, alto + 3.7f, mz), new(0.06f, 0.06f, 0.5f), eGrisOscuro);
        }), MatVC(), true);
        ed.Bloque("Baliza", Fabrica.Emisivo(new(1f, 0.2f, 0.15f), new(1f, 0.2f, 0.15f), 2.2f), mx, alto + 4.3f, mz, 0.26, 0.26, 0.26);
        return alto + 4.5f;
    }
}
