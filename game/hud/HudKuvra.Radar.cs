/*
 * Draws the round map and keeps the list of what it shows. BarrerRadar has RefrescarBlips walk the
 * town now and then and store quota items and forbidden things in fixed arrays; DibujarMinimapa
 * paints from those arrays, while boss, loot and rival are read live. Every position passes
 * through EnRadar, which uses ARadar to turn it with the camera. UbicarRadar reads the boxes of
 * soplido and rafaga, so those have to be placed before it.
 */
namespace Kuvra;

// Where to go: a round map of what lies near. An upright screen has arrows instead.
public partial class HudKuvra
{
    const float ALCANCE = 80f;           // metres from the storm to the rim
    const float ENTRE_BARRIDOS = 0.3f;   // seconds between two looks at the whole town
    const int MAX_PUNTOS = 24;           // quota dots drawn at once
    /// <summary>
    /// Slightly inside the rim, so that a pinned mark stays mostly on the glass.
    /// </summary>
    const float AL_BORDE = 0.94f;           // where things too far away are pinned, in radii

    static class Mapa
    {
        /// <summary>
        /// The upright column is zero because BarrerRadar and UbicarRadar leave at once on such a
        /// screen.
        /// </summary>
        public static readonly Medida
            //               upright  phone  desktop
            Lado       = new(0f,      236f,  176f),
            Margen     = new(0f,      26f,   40f),
            Norte      = new(0f,      36f,   30f),
            Calle      = new(0f,      5f,    4f),
            Yo         = new(0f,      15f,   12f),
            Presa      = new(0f,      12f,   9f),
            Casa       = new(0f,      14f,   11f),
            Prohibido  = new(0f,      18f,   14f),
            Botin      = new(0f,      32f,   26f),
            Rival      = new(0f,      22f,   18f);

        public static readonly Talla
            LetraNorte = new(0,       18,    15);
    }

    static readonly Color[] COL_BLIP = [new(1f, 0.85f, 0.25f), new(0.4f, 0.85f, 1f), new(1f, 0.5f, 0.75f)];

    /// <summary>
    /// Three columns of one table: the same index means the same thing in each, and only the first
    /// blipN entries count.
    /// </summary>
    readonly float[] blipX = new float[96], blipZ = new float[96];
    readonly byte[] blipItem = new byte[96];
    readonly (float x, float z, float lejos2)[] prohibidos = new (float, float, float)[8];   // the nearest comes first
    int blipN, prohibN;
    /// <summary>
    /// Time of the last sweep; 0 means none yet and lets the next one through at once.
    /// </summary>
    float blipT;

    Vector2 RadarCentro => en.radar.caja.Center;
    /// <summary>
    /// 75 units on desktop and 105 on a phone. Upright it would be negative, so it is of use only
    /// where the map has a size.
    /// </summary>
    static float RadarRadio => 0.5f * Mapa.Lado - 13f;
    /// <summary>
    /// Read anew at each use, so the dots slide with the storm between two sweeps. KuvraMain.I and
    /// its tornado must exist.
    /// </summary>
    static Vector3 RadarOjo => KuvraMain.I!.tornado.Node.Position;

    // ── the map ─────────────────────────────────────────────────────────────
    bool HayQueVer(KuvraMain m) => m.tornado.Alive()
        && ((m.nivel < 5 && m.CuotaItems > 0) || JefeQueCorre(m) != null || BotinVivo());

    /// <summary>The boss while it races the player for houses.</summary>
    static PamperoNegro? JefeQueCorre(KuvraMain m) => m.boss.Alive() && m.boss.fase == PamperoNegro.F_CARRERA ? m.boss : null;

    void BarrerRadar(KuvraMain m)
    {
        // Walking the whole town is the costly part, so after a sweep at 10.0 the next waits until
        // 10.3 has passed.
        if (esVertical || !HayQueVer(m) || (blipT != 0f && Clock.UnscaledNow <= blipT + ENTRE_BARRIDOS)) return;
        blipT = Clock.UnscaledNow;
        RefrescarBlips(m);
    }

    /// <summary>Above the buttons at the lower right.</summary>
    void UbicarRadar(KuvraMain m)
    {
        if (esVertical || !HayQueVer(m)) return;
        float d = Mapa.Lado;
        // Rests 18 units above the higher of the two buttons.
        var r = new Rect(anchoV - safeDer - Mapa.Margen - d, MathF.Min(en.soplido.caja.Y, en.rafaga.caja.Y) - 18f - d, d, d);
        // The last rectangle reaches half a plate higher, because the plate of the north is
        // centred on the map's upper edge.
        en.radar = tablero.Fijar(new Lugar("radar", r, r.Inset(-8f), r.Union(r.Moved(0f, -0.5f * Mapa.Norte))));
    }

    public void DibujarMinimapa(KuvraMain m)
    {
        // Nothing here takes clicks, so the passes that do not paint are skipped.
        if (!en.radar.Hay || !Gui.Repainting) return;
        using var _ = en.radar.Abrir();
        Rect r = en.radar.caja;
        float d = r.Width;
        // Only the glass can be switched off; streets, dots and the north are drawn either way.
        if (EstiloHud.FondoVisible("radar"))
        {
            UiPack.DiscoEnergia(r, 1f);
            RectR(r.Inset(10f), EstiloHud.Fondo("radar", UiPack.NavyMapa), d * 0.5f - 10f);
            Gui.Soft(Disco(r.Center, 0.7f * d), new(0.2f, 0.42f, 0.55f, 0.5f), 0.07f * d, d);   // light in the middle of the glass
        }
        DibujarCalles(Mapa.Calle);
        DibujarBlips(m);
        Punto(RadarCentro, Mapa.Yo, Color.White);

        Rect placa = Disco(new(r.Center.X, r.Y), Mapa.Norte);
        UiPack.PlacaCrema(placa, 1f, UiPack.SEGUN_ALTO);
        TextoPlano(placa.Moved(0f, -1f), "N", stMedio, UiPack.Teal, Mapa.LetraNorte);
    }

    /// <summary>The centre lines of the streets as chords of the circle; the map turns, the plate of the north does not.</summary>
    void DibujarCalles(float grosor)
    {
        // The same turn that ARadar gives the dots. The sign is reversed because screen Y runs
        // downward; with another angle the dots would leave their streets.
        using var _ = Lienzo.Con(Gui.RotationAbout(RadarCentro, -CamaraKuvra.YAW_MUNDO));
        Color col = Color.White.WithAlpha(0.14f);
        // Length of a chord at a distance from the centre given in radii: at 0.6 it is 0.8 of the
        // diameter, 120 units on desktop. Beyond 1 the root has no value, hence the checks in the
        // loop.
        float Cuerda(float aparte) => 2f * RadarRadio * MathF.Sqrt(1f - aparte * aparte);
        foreach (float c in GeneradorPueblo.CallesCoords)
        {
            // Each coordinate serves for a street in both directions. One 48 metres from the storm
            // lies at 48 / 80 = 0.6.
            float tx = (c - RadarOjo.X) / ALCANCE, tz = (c - RadarOjo.Z) / ALCANCE;
            if (MathF.Abs(tx) < 1f) Gui.Fill(Rect.Around(RadarCentro + new Vector2(RadarRadio * tx, 0f), grosor, Cuerda(tx)), col);
            if (MathF.Abs(tz) < 1f) Gui.Fill(Rect.Around(RadarCentro - new Vector2(0f, RadarRadio * tz), Cuerda(tz), grosor), col);
        }
    }

    void DibujarBlips(KuvraMain m)
    {
        float t = Clock.UnscaledNow, pulso = 1f + 0.1f * Calc.Sin(5f * t);
        Vector2 p;
        // The count is not reset between kinds, so the first entry of the quota is served first
        // and can use up all 24 dots.
        for (int k = 0, dibujados = 0; k < COL_BLIP.Length; k++)
            for (int i = 0; i < blipN && dibujados < MAX_PUNTOS; i++)
            {
                // The reach is tested again because the storm has moved since the sweep.
                if (blipItem[i] % 3 != k || !EnRadar(blipX[i], blipZ[i], clavar: false, out p)) continue;
                Punto(p, pulso * Mapa.Presa, COL_BLIP[k]);
                dibujados++;
            }

        for (int i = 0; i < prohibN; i++)
        {
            if (!EnRadar(prohibidos[i].x, prohibidos[i].z, clavar: false, out p)) continue;
            Punto(p, Mapa.Prohibido, new(0.85f, 0.12f, 0.12f));
            Gui.Image(Disco(p, 0.8f * Mapa.Prohibido), UiPack.T("calavera"));
        }

        if (JefeQueCorre(m) is { } jefe)
        {
            foreach (Succionable? presa in jefe.marcadas)
            {
                // Marked houses can be missing, gone or already swallowed.
                if (!presa.Alive() || presa.absorbido) continue;
                // Those out of reach are pinned to the rim and drawn fainter.
                bool dentro = EnRadar(presa.Node.Position, out p);
                Punto(p, pulso * Mapa.Casa, new(1f, 0.35f, 0.12f, dentro ? 1f : 0.7f));
            }
            EnRadar(jefe.Node.Position, out p);
            Punto(p, Mapa.Rival, new(0.55f, 0.08f, 0.28f));
        }
        if (BotinVivo() && m.PosBotin is { } botin)
        {
            EnRadar(botin, out p);
            // While it is disputed the star swells between 1.0 and 1.3 times its size.
            BlipBotin(p.X, p.Y, Mapa.Botin * (m.disputaActiva ? 1.15f + 0.15f * Calc.Sin(6f * t) : 1f), 1f);
        }
        if (m.rival.Alive())
        {
            EnRadar(m.rival.Node.Position, out p);
            BlipRival(p.X, p.Y, Mapa.Rival, 1f);
        }
    }

    /// <summary>World distance in radii of the map, to places on it: x right, y up.</summary>
    public static void ARadar(float dx, float dz, out float sx, out float sy)
    {
        // A plain rotation, so distances stay as they were. With a yaw of 90 degrees, (1, 0) would
        // become (0, 1): what lay to the right is now at the top.
        float a = CamaraKuvra.YAW_MUNDO * Calc.RAD, cos = Calc.Cos(a), sin = Calc.Sin(a);
        sx = cos * dx - sin * dz;
        sy = sin * dx + cos * dz;
    }

    bool EnRadar(Vector3 p, out Vector2 punto) => EnRadar(p.X, p.Z, clavar: true, out punto);

    /// <summary>False for what lies beyond the rim; it may be pinned there.</summary>
    bool EnRadar(float x, float z, bool clavar, out Vector2 punto)
    {
        ARadar((x - RadarOjo.X) / ALCANCE, (z - RadarOjo.Z) / ALCANCE, out float sx, out float sy);
        // Something 160 metres away has a length of 2, so k is 0.47 and it lands at 0.94 radii in
        // its true direction.
        float largo = MathF.Sqrt(sx * sx + sy * sy), k = clavar && largo > 1f ? AL_BORDE / largo : 1f;
        // Y is subtracted because the map counts upward and the canvas downward.
        punto = new(RadarCentro.X + RadarRadio * sx * k, RadarCentro.Y - RadarRadio * sy * k);
        return largo <= 1f;
    }

    public void RefrescarBlips(KuvraMain m)
    {
        // Emptied before the check, so that a dead storm leaves no old dots behind.
        blipN = prohibN = 0;
        if (!m.tornado.Alive()) return;
        Vector3 ojo = m.tornado.Node.Position;
        // During a dispute nothing counts as forbidden, and such a type can then show up as a
        // quota item.
        string? prohibido = m.disputaT > 0f ? null : Campania.Actual.prohibidoTipo;
        // No more than there are colours in COL_BLIP.
        int cuota = Math.Min(m.CuotaItems, 3);
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive()) continue;
            bool esProhibido = prohibido != null && s.tipo == prohibido;
            // Forbidden wins over the quota: a type that is both gets only the skull.
            int item = esProhibido ? -1 : ItemPedido(m, s.tipo, cuota);
            if (!esProhibido && item < 0) continue;
            Vector3 p = s.Node.Position;
            float lejos2 = Calc.FlatDistanceSquared(p, ojo);
            if (lejos2 > ALCANCE * ALCANCE) continue;
            // Past 96 further quota items are dropped in list order, near or far. The increment
            // has to stand in the last target, since the targets are evaluated from left to right
            // and the first two need the old index.
            if (esProhibido) AnotarProhibido(p.X, p.Z, lejos2);
            else if (blipN < blipX.Length) (blipX[blipN], blipZ[blipN], blipItem[blipN++]) = (p.X, p.Z, (byte)item);
        }
    }

    void AnotarProhibido(float x, float z, float lejos2)
    {
        // When full, only something nearer than the last entry gets in, and it takes that entry's
        // place.
        if (prohibN < prohibidos.Length) prohibN++;
        else if (lejos2 >= prohibidos[^1].lejos2) return;
        int i = prohibN - 1;
        // Shifts the farther ones back by one. With 100, 400 and 900 stored, 225 moves 900 and 400
        // along and lands at index 1.
        for (; i > 0 && prohibidos[i - 1].lejos2 > lejos2; i--) prohibidos[i] = prohibidos[i - 1];
        prohibidos[i] = (x, z, lejos2);
    }

    /// <summary>The place of a type among what the quota still asks for, or -1.</summary>
    static int ItemPedido(KuvraMain m, string tipo, int cuota)
    {
        // A finished entry no longer matches, so its dots vanish with the next sweep.
        for (int i = 0; i < cuota; i++)
            if (m.CuotaTipo(i) == tipo && m.CuotaHecho(i) < m.CuotaPide(i)) return i;
        return -1;
    }

    // ── dots ────────────────────────────────────────────────────────────────
    static Texture? texBlip;

    /// <summary>A white dot with a soft edge.</summary>
    public static Texture TexBlip()
    {
        // Built once and kept; a texture that has been destroyed is built again.
        if (texBlip.Alive()) return texBlip;
        var t = new Texture("TexBlip", 16, 16) { Repeat = false, Mipmaps = false };
        for (int y = 0; y < 16; y++)
            for (int x = 0; x < 16; x++)
                t.Set(x, y, Color.White.WithAlpha(Calc.Clamp01(3f * (1f - Vector2.Distance(new(x, y), new(7.5f, 7.5f)) / 7.5f))));
        return texBlip = t;
    }

    /// <summary>With a dark rim, so that it stands out from streets and glass. Never translucent: yellow over blue is olive.</summary>
    static void Punto(Vector2 p, float lado, Color col)
    {
        // The rim shows 1.5 units all round, whatever the size of the dot.
        RectR(Disco(p, lado + 3f), new(0.04f, 0.1f, 0.18f), lado);
        RectR(Disco(p, lado), col, lado);
    }

    /// <summary>A star in a white ring: no dot of the quota looks like it.</summary>
    public static void BlipBotin(float cx, float cy, float d, float alfa)
    {
        // Fades ring, disc and star together, since Punto takes no opacity of its own.
        using var _ = Lienzo.Tenue(alfa);
        Punto(new(cx, cy), d, Color.White);
        RectR(Disco(new(cx, cy), 0.82f * d), COL_DORADO_OSC, d);
        UiPack.Estrella(Disco(new(cx - 0.03f * d, cy - 0.03f * d), 1.05f * d), llena: true, 1f);
    }

    public static void BlipRival(float cx, float cy, float d, float alfa)
    {
        // Here the opacity goes into each colour, so below 1 the red shines through the dark core.
        RectR(Disco(new(cx, cy), 0.9f * d), COL_ROJO.WithAlpha(alfa), d);
        RectR(Disco(new(cx, cy), 0.55f * d), new(0.22f, 0.2f, 0.28f, alfa), d);
    }
}
