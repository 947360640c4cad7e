namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A hotel: marquee with bulbs, flags, and its name in neon on the roof.</summary>
    public static float EdifHotel(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        const float ENTRE = 1.4f, MARGEN = 0.65f;   // windows
        const float hCartel = 2.1f;
        int pisos = Pisos(alto, 2), h = HashClave(clave);
        float anchoMarq = MathF.Min(0.7f * ax, 3.6f), sL = MathF.Min(0.92f * ax / 19.5f, 0.26f);
        float yCartel = alto + 2.4f + hCartel / 2f, zCartel = 0.1f * az;
        int k0 = Pos(h >> 4) % 6;
        Color neon = k0 == 1 ? new(0.35f, 0.75f, 1f) : paletaRemeras[k0];
        float t = Calc.Clamp01(KuvraMain.TormentaActual);

        CuerpoTex(ed, clave, (h & 8) != 0 ? Celda.Revoque : Celda.Ladrillos, Celda.Sillares, ax, az, alto, c, Color.Lerp(c, eGrisOscuro, 0.45f), 3.1f);
        PiezaEdif("Detalle", ed, MallaEdif(clave, "_det", b =>
        {
            var d = new Dado(h);
            CajaCara(b, FRENTE, ax, az, 0f, 1.25f, 0.02f, 1.9f, 2.4f, 0.05f, Vidrio);
            CajaCara(b, FRENTE, ax, az, 0f, 1.25f, 0.07f, 0.06f, 2.4f, 0.04f, eBlanco);
            CajaCara(b, FRENTE, ax, az, 0f, 2.85f, 0f, anchoMarq, 0.28f, 0.8f, eRojoMarquesina);
            CajaCara(b, FRENTE, ax, az, 0f, 2.85f, 0.74f, anchoMarq + 0.02f, 0.36f, 0.08f, eBlanco);
            foreach (var (l, j, k, _, u) in PorVentana(ax, az, ENTRE, MARGEN, 1, pisos))
            {
                float y = ALTO_PISO * j + 1.55f;
                CajaCara(b, l, ax, az, u, y, 0f, 1.12f, 1.22f, 0.07f, eBlanco);
                if (ConPersiana(h, l, j, k))
                {
                    b.Tile(Celda.Persiana);
                    CajaCara(b, l, ax, az, u, y, 0.07f, 0.88f, 0.98f, 0.04f, Color.Lerp(c, eBlanco, 0.5f));
                    b.TileOff();
                }
                else CajaCara(b, l, ax, az, u, y, 0.07f, 0.88f, 0.98f, 0.03f, eVentanaApagada);
            }
            LosaDeAzotea(b, h, ax, az, alto);
            for (int i = -1; i <= 1; i++)
            {
                float x = MathF.Min(0.3f * ax, 1.3f) * i, z = 0.1f - az / 2f;
                b.Caja(new(x, alto + 1.4f, z), new(0.08f, 1.8f, 0.08f), eGrisClaro);
                b.Caja(new(x + 0.3f, alto + 2.05f, z), new(0.55f, 0.36f, 0.04f), paletaRemeras[d.E(0, 6)]);
            }
            for (int s = -1; s <= 1; s += 2) b.Caja(new(0.4f * ax * s, alto + 1.6f, zCartel), new(0.16f, 2.4f, 0.16f), eGrisOscuro);
            b.Caja(new(0f, yCartel, zCartel), new(0.96f * ax, hCartel, 0.14f), eGrisOscuro);
            b.Caja(new(0f, yCartel, zCartel), new(0.96f * ax + 0.14f, hCartel + 0.14f, 0.18f), eBlanco);
            b.Caja(new(0f, yCartel, zCartel), new(0.96f * ax, hCartel, 0.2f), eGrisOscuro);
        }), Fabrica.MatAtlas(), true);

        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", b =>
        {
            var d = new Dado(unchecked(h + 3));
            float p = d.F(0.35f, 0.75f);
            foreach (var (l, j, k, _, u) in PorVentana(ax, az, ENTRE, MARGEN, 1, pisos))
                if (d.Chance(p) && !ConPersiana(h, l, j, k)) Encendida(b, l, ax, az, u, ALTO_PISO * j + 1.55f, 0.09f, 0.88f, 0.98f, 0.03f);
            int focos = Math.Max(3, Calc.Round(anchoMarq / 0.6f));
            for (int i = 0; i < focos; i++) CajaCara(b, FRENTE, ax, az, (i - (focos - 1) / 2f) * anchoMarq / focos, 2.66f, 0.2f, 0.22f, 0.1f, 0.22f, Color.White);
            CajaCara(b, FRENTE, ax, az, 0f, 1.25f, 0.03f, 1.8f, 2.3f, 0.03f, Color.White);
        }), MatVentCalida(), false);

        PiezaEdif("Letras", ed, MallaEdif(clave, "_letras", b =>
        {
            Palabra(b, 0.16f, 0f);
            float th = hCartel - 0.22f, w = 0.96f * ax - 0.22f;
            for (int s = -1; s <= 1; s += 2)
            {
                b.Caja(new(0f, yCartel + s * th / 2f, zCartel), new(w + 0.08f, 0.08f, 0.34f), Color.White);
                b.Caja(new(s * w / 2f, yCartel, zCartel), new(0.08f, th, 0.34f), Color.White);
            }
        }), Fabrica.Emisivo(Color.Lerp(neon, Color.White, 0.35f), neon, Cuant(2f * t + 4.5f, 0.25f)), false);
        LuzPuntual(ed, true, new(0f, alto + 0.8f, -az / 2f - 1.2f), neon, 11f, 1.6f);
        PiezaEdif("Halo", ed, MallaEdif(clave, "_halo", b => Palabra(b, 0.24f, 0.55f * sL)), Fabrica.Transp(neon.WithAlpha(0.12f + 0.12f * t)), false);
        return alto + 2.4f + hCartel + 0.2f;

        void Palabra(Bloques b, float esp, float inflar)
        {
            for (int s = -1; s <= 1; s += 2)
                LetrasVoxel(b, "HOTEL", new(0f, yCartel, zCartel + 0.1f * s), new(-s, 0f, 0f), new(0f, 0f, s), sL, esp, Color.White, inflar);
        }
    }
}
