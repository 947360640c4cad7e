namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A cream-coloured house of old: cornices, framed windows, and a mansard or a green dome on top.</summary>
    public static float EdifAntiguo(Node ed, string clave, float ax, float az, float alto, Color c, int variante)
    {
        const float ENTRE = 1.35f, MARGEN = 0.6f;   // windows
        Color crema = Color.Lerp(c, new(0.93f, 0.84f, 0.62f), 0.65f), piedra = new(0.7f, 0.66f, 0.58f), moldura = Color.Lerp(crema, Color.White, 0.6f);
        int pisos = Pisos(alto, 2), h = HashClave(clave);
        bool cupula = variante % 2 == 1;

        CuerpoTex(ed, clave, Celda.Revoque, Celda.Sillares, ax, az, alto, crema, piedra, ALTO_PISO);
        PiezaEdif("Molduras", ed, MallaEdif(clave, "_mold", b =>
        {
            Anillo(b, ax, az, 0.6f, 1.2f, 0f, 0.14f, piedra);
            for (int i = 1; i < pisos; i++) Anillo(b, ax, az, ALTO_PISO * i - 0.12f, 0.24f, 0f, 0.22f, moldura);
            Anillo(b, ax, az, alto - 0.5f, 0.3f, 0f, 0.22f, moldura);
            Anillo(b, ax, az, alto - 0.18f, 0.36f, 0f, 0.36f, moldura);
            foreach (var (l, j, k, n, u) in PorVentana(ax, az, ENTRE, MARGEN, 0, pisos)) Abertura(l, j, k, n, u);

            void Abertura(int l, int j, int k, int n, float u)
            {
                float medio = ALTO_PISO * j + 1.45f, y = medio, hueco = 1.7f;
                if (EsPuerta(l, j, k, n))
                {
                    (y, hueco) = (1.15f, 2.3f);
                    CajaCara(b, l, ax, az, u, y, 0.01f, 0.72f, hueco, 0.04f, new(0.35f, 0.22f, 0.14f));
                }
                else if (j > 0 && ConPersiana(h, l, j, k))
                {
                    b.Tile(Celda.Persiana);
                    CajaCara(b, l, ax, az, u, y, 0.01f, 0.72f, hueco, 0.05f, Color.Lerp(crema, eBlanco, 0.4f));
                    b.TileOff();
                }
                else CajaCara(b, l, ax, az, u, y, 0.01f, 0.72f, hueco, 0.04f, eVentanaApagada);

                CajaCara(b, l, ax, az, u, hueco / 2f + y + 0.1f, 0f, 0.95f, 0.2f, 0.12f, moldura);
                if (!EsPuerta(l, j, k, n)) CajaCara(b, l, ax, az, u, y - hueco / 2f - 0.06f, 0f, 0.95f, 0.12f, 0.16f, moldura);
                if (j > 0 && k < n - 1) CajaCara(b, l, ax, az, u + ENTRE / 2f, medio, 0f, 0.16f, 2.5f, 0.07f, moldura);
            }
        }), Fabrica.MatAtlas(), false);

        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(unchecked(h + 5));
            float p = d.F(0.3f, 0.65f);
            foreach (var (l, j, k, n, u) in PorVentana(ax, az, ENTRE, MARGEN, 0, pisos))
                if (!EsPuerta(l, j, k, n) && d.Chance(p) && (j == 0 || !ConPersiana(h, l, j, k)))
                    Encendida(b, l, ax, az, u, ALTO_PISO * j + 1.45f, 0.03f, 0.72f, 1.7f, 0.04f);
        }), MatVentCalida(), false);

        PiezaEdif("Remate", ed, MallaEdif(clave, "_remate", b =>
        {
            Anillo(b, ax, az, alto + 0.62f, 0.08f, 0.08f, 0.12f, moldura);
            for (int l = 0; l < 4; l++)
            {
                float w = AnchoCara(l, ax, az);
                int m = Calc.Floor(w / 0.55f);
                for (int j = 0; j <= m; j++) CajaCara(b, l, ax, az, w / m * (j - m / 2f), alto + 0.3f, 0.08f, 0.12f, 0.56f, 0.12f, moldura);
            }
            if (cupula) Cupula(b); else Mansarda(b);
        }), Fabrica.MatAtlas(), true);
        return alto + (cupula ? 4.2f : 2f);

        static bool EsPuerta(int l, int j, int k, int n) => l >= 2 && j == 0 && k == n / 2;

        void Cupula(Bloques b)
        {
            ReadOnlySpan<(float y, float alto, float r1, float r2, Color col)> torre =
            [
                (0f, 1.3f, 1f, 1f, crema), (1.3f, 0.2f, 1.15f, 1.15f, moldura),
                (1.5f, 0.7f, 1.05f, 0.95f, eVerdin), (2.2f, 0.8f, 0.95f, 0.45f, eVerdin), (3f, 0.4f, 0.45f, 0f, eVerdin),
            ];
            Vector3 pie = new(1.05f - ax / 2f, alto, 1.05f - az / 2f);
            foreach (var t in torre) b.Prisma(8, pie + new Vector3(0f, t.y, 0f), Quaternion.Identity, t.alto, t.r1, t.r2, t.col, 0f);
            b.Caja(pie + new Vector3(0f, 3.7f, 0f), new(0.1f, 0.9f, 0.1f), moldura);
            b.Tile(Celda.Tejas);
            b.Caja(new(0.22f * ax, alto + 0.55f, 0.18f * az), new(1.3f, 0.7f, 1.3f), ePizarra);
            b.TileOff();
        }

        void Mansarda(Bloques b)
        {
            var cols = new float[8];
            b.Tile(Celda.Tejas);
            b.Caja(new(0f, alto + 0.35f, 0f), new(ax - 0.3f, 0.7f, az - 0.3f), ePizarra);
            b.Caja(new(0f, alto + 1f, 0f), new(ax - 0.5f, 0.65f, az - 0.5f), ePizarra);
            b.Caja(new(0f, alto + 1.55f, 0f), new(ax - 1.2f, 0.5f, az - 1.2f), ePizarra);
            b.TileOff();
            b.Caja(new(0f, alto + 1.86f, 0f), new(ax - 1f, 0.14f, az - 1f), eGrisOscuro);
            for (int l = 2; l < 4; l++)
                for (int k = 0, n = Columnas(AnchoCara(l, ax, az) - 0.8f, 1.8f, 0.4f, cols); k < n; k++)
                {
                    CajaCara(b, l, ax, az, cols[k], alto + 0.75f, -0.25f, 0.8f, 0.9f, 0.5f, crema);
                    CajaCara(b, l, ax, az, cols[k], alto + 0.75f, 0.26f, 0.45f, 0.5f, 0.04f, eVentanaApagada);
                    CajaCara(b, l, ax, az, cols[k], alto + 1.27f, -0.3f, 1f, 0.14f, 0.62f, eGrisOscuro);
                }
        }
    }
}
