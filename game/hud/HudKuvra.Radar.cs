namespace Kuvra;

// Where to go: a round map in landscape, arrows at the edge in portrait.
public partial class HudKuvra
{
    const float ALCANCE = 80f;           // metres from the storm to the rim
    const float ENTRE_BARRIDOS = 0.3f;   // seconds between two looks at the whole town
    const int MAX_PUNTOS = 24;           // quota dots drawn at once
    const float BORDE = 0.94f;           // where things too far away are pinned, in radii

    static readonly Color[] COL_BLIP = [new(1f, 0.85f, 0.25f), new(0.4f, 0.85f, 1f), new(1f, 0.5f, 0.75f)];

    readonly float[] blipX = new float[96], blipZ = new float[96], prohibX = new float[8], prohibZ = new float[8];
    readonly byte[] blipItem = new byte[96];
    int blipN, prohibN;
    float blipT;

    // The map of this pass.
    Vector2 radarCentro;
    float radarRadio;
    Vector3 radarOjo;

    // ── the map ─────────────────────────────────────────────────────────────
    bool HayQueVer(KuvraMain m) => m.tornado.Alive()
        && ((m.nivel < 5 && m.CuotaItems > 0) || JefeQueCorre(m) != null || BotinVivo());

    /// <summary>The boss while it races the player for houses.</summary>
    static PamperoNegro? JefeQueCorre(KuvraMain m) => m.boss.Alive() && m.boss.fase == PamperoNegro.F_CARRERA ? m.boss : null;

    public void DibujarMinimapa(KuvraMain m)
    {
        if (esVertical || !Gui.Repainting || !HayQueVer(m)) return;
        float ahora = Clock.UnscaledNow;
        if (ahora > blipT + ENTRE_BARRIDOS || blipT == 0f)
        {
            blipT = ahora;
            RefrescarBlips(m);
        }

        bool movil = apaisadoMovil;
        float d = movil ? 236f : 176f, x = anchoV - d - safeDer - (KuvraMain.EsTactil ? 26f : 40f);
        float y = KuvraMain.EsTactil ? AVirtual(ControlTactil.ZonaSoplido(), 0f).Y - 18f - d : YRafagaPC - 18f - d;
        var r = new Rect(x, y, d, d);
        Matrix4x4 antes = AjusteHud.Abrir("radar", r.Inset(-8f));
        radarCentro = r.Center;
        radarRadio = d * 0.5f - 13f;
        radarOjo = m.tornado.Node.Position;

        if (EstiloHud.FondoVisible("radar"))
        {
            UiPack.DiscoEnergia(r, 1f);
            RectR(r.Inset(10f), EstiloHud.Fondo("radar", UiPack.NavyMapa), d * 0.5f - 10f);
            Gui.Soft(Rect.Around(r.Center, 0.7f * d, 0.7f * d), new(0.2f, 0.42f, 0.55f, 0.5f), 0.07f * d, d);   // light in the middle of the glass
        }
        DibujarCalles(movil ? 5f : 4f);
        DibujarBlips(m, movil);
        Punto(radarCentro, movil ? 18f : 14f, Color.White);

        float norte = movil ? 36f : 30f;
        Rect placa = Rect.Around(new(radarCentro.X, y), norte, norte);
        UiPack.PlacaCrema(placa, 1f, norte * 0.5f);
        TextoPlano(placa.Moved(0f, -1f), "N", stMedio, UiPack.Teal, movil ? 18 : 15);
        AjusteHud.Cerrar(antes);
    }

    /// <summary>The centre lines of the streets as chords of the circle; the map turns, the plate of the north does not.</summary>
    void DibujarCalles(float grosor)
    {
        Matrix4x4 antes = Gui.Matrix;
        Color col = Color.White.WithAlpha(0.14f);
        if (MathF.Abs(CamaraKuvra.YAW_MUNDO) > 0.01f) Gui.Matrix = Gui.RotationAbout(radarCentro, -CamaraKuvra.YAW_MUNDO) * antes;
        foreach (float c in GeneradorPueblo.CallesCoords)
        {
            float tx = (c - radarOjo.X) / ALCANCE, tz = (c - radarOjo.Z) / ALCANCE;
            if (MathF.Abs(tx) < 1f) Gui.Fill(Rect.Around(radarCentro + new Vector2(radarRadio * tx, 0f), grosor, 2f * radarRadio * MathF.Sqrt(1f - tx * tx)), col);
            if (MathF.Abs(tz) < 1f) Gui.Fill(Rect.Around(radarCentro - new Vector2(0f, radarRadio * tz), 2f * radarRadio * MathF.Sqrt(1f - tz * tz), grosor), col);
        }
        Gui.Matrix = antes;
    }

    void DibujarBlips(KuvraMain m, bool movil)
    {
        float t = Clock.UnscaledNow, pulso = 0.75f + 0.25f * Calc.Sin(5f * t), lado = movil ? 14f : 11f;
        for (int k = 0, dibujados = 0; k < COL_BLIP.Length; k++)
            for (int i = 0; i < blipN && dibujados < MAX_PUNTOS; i++)
            {
                if (blipItem[i] % 3 != k || !EnRadar(blipX[i], blipZ[i], false, out Vector2 en)) continue;
                Punto(en, lado, COL_BLIP[k].WithAlpha(pulso));
                dibujados++;
            }

        float prohibido = movil ? 20f : 16f;
        for (int i = 0; i < prohibN; i++)
        {
            if (!EnRadar(prohibX[i], prohibZ[i], false, out Vector2 en)) continue;
            Punto(en, prohibido, new(0.85f, 0.12f, 0.12f, 0.95f));
            Gui.Image(Rect.Around(en, 0.72f * prohibido, 0.72f * prohibido), UiPack.T("calavera"));
        }

        if (JefeQueCorre(m) is { } jefe)
        {
            foreach (Succionable? presa in jefe.marcadas)
            {
                if (!presa.Alive() || presa.absorbido) continue;
                bool dentro = EnRadar(presa.Node.Position, out Vector2 casa);
                Punto(casa, movil ? 16f : 13f, new(1f, 0.35f, 0.12f, dentro ? pulso : 0.7f * pulso));
            }
            EnRadar(jefe.Node.Position, out Vector2 suyo);
            Punto(suyo, movil ? 22f : 17f, new(0.55f, 0.08f, 0.28f, 0.95f));
        }
        if (BotinVivo() && m.PosBotin is { } botin)
        {
            EnRadar(botin, out Vector2 en);
            float late = Calc.Sin(6f * t);
            BlipBotin(en.X, en.Y, (movil ? 20f : 16f) * (1f + 0.12f * late), (m.disputaActiva ? 1f : 0.7f) * (0.85f + 0.15f * late));
        }
        if (m.rival.Alive())
        {
            EnRadar(m.rival.Node.Position, out Vector2 en);
            BlipRival(en.X, en.Y, movil ? 22f : 18f, 0.95f);
        }
    }

    /// <summary>World distance in radii of the map, to places on it: x right, y up.</summary>
    public static void ARadar(float dx, float dz, out float sx, out float sy)
    {
        float a = CamaraKuvra.YAW_MUNDO * Calc.RAD, cos = Calc.Cos(a), sin = Calc.Sin(a);
        sx = cos * dx - sin * dz;
        sy = sin * dx + cos * dz;
    }

    bool EnRadar(Vector3 p, out Vector2 en) => EnRadar(p.X, p.Z, true, out en);

    /// <summary>False for what lies beyond the rim; it may be pinned there.</summary>
    bool EnRadar(float x, float z, bool clavar, out Vector2 en)
    {
        ARadar((x - radarOjo.X) / ALCANCE, (z - radarOjo.Z) / ALCANCE, out float sx, out float sy);
        float largo = MathF.Sqrt(sx * sx + sy * sy), k = clavar && largo > 1f ? BORDE / largo : 1f;
        en = new(radarCentro.X + radarRadio * sx * k, radarCentro.Y - radarRadio * sy * k);
        return largo <= 1f;
    }

    public void RefrescarBlips(KuvraMain m)
    {
        blipN = prohibN = 0;
        if (!m.tornado.Alive()) return;
        Vector3 ojo = m.tornado.Node.Position;
        string? prohibido = Campania.Actual.prohibidoTipo;
        int cuota = Math.Min(m.CuotaItems, 3);
        for (int i = 0; i < Succionable.Todos.Count && blipN < blipX.Length; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive()) continue;
            bool esProhibido = prohibido != null && s.tipo == prohibido;
            int item = esProhibido ? -1 : ItemPedido(m, s.tipo, cuota);
            if (!esProhibido && item < 0) continue;
            Vector3 p = s.Node.Position;
            if (Calc.FlatDistanceSquared(p, ojo) > ALCANCE * ALCANCE) continue;
            if (!esProhibido) (blipX[blipN], blipZ[blipN], blipItem[blipN++]) = (p.X, p.Z, (byte)item);
            else if (prohibN < prohibX.Length) (prohibX[prohibN], prohibZ[prohibN++]) = (p.X, p.Z);
        }
    }

    /// <summary>The place of a type among what the quota still asks for, or -1.</summary>
    static int ItemPedido(KuvraMain m, string tipo, int cuota)
    {
        for (int i = 0; i < cuota; i++)
            if (m.CuotaTipo(i) == tipo && m.CuotaHecho(i) < m.CuotaPide(i)) return i;
        return -1;
    }

    // ── dots ────────────────────────────────────────────────────────────────
    static Texture? texBlip;

    /// <summary>A white dot with a soft edge.</summary>
    public static Texture TexBlip()
    {
        if (texBlip.Alive()) return texBlip;
        var t = new Texture("TexBlip", 16, 16) { Repeat = false, Mipmaps = false };
        for (int y = 0; y < 16; y++)
            for (int x = 0; x < 16; x++)
                t.Set(x, y, Color.White.WithAlpha(Calc.Clamp01(3f * (1f - Vector2.Distance(new(x, y), new(7.5f, 7.5f)) / 7.5f))));
        return texBlip = t;
    }

    /// <summary>With a dark rim, so that it stands out from streets and glass.</summary>
    static void Punto(Vector2 en, float lado, Color col)
    {
        Gui.Image(Rect.Around(en, lado + 5f, lado + 5f), TexBlip(), new(0.07f, 0.16f, 0.25f, 0.8f * col.A));
        Gui.Image(Rect.Around(en, lado, lado), TexBlip(), col);
    }

    static void Medalla(float cx, float cy, float d, Color fuera, Color dentro)
    {
        Gui.Image(Rect.Around(new(cx, cy), d, d), TexBlip(), fuera);
        Gui.Image(Rect.Around(new(cx, cy), 0.68f * d, 0.68f * d), TexBlip(), dentro);
    }

    public static void BlipBotin(float cx, float cy, float d, float alfa) => Medalla(cx, cy, d, COL_DORADO_OSC.WithAlpha(alfa), new(1f, 0.85f, 0.25f, alfa));
    public static void BlipRival(float cx, float cy, float d, float alfa) => Medalla(cx, cy, d, COL_ROJO.WithAlpha(alfa), new(0.22f, 0.2f, 0.28f, alfa));

    // ── arrows at the edge ──────────────────────────────────────────────────
    const int SIN_MEDALLA = 0, DE_BOTIN = 1, DE_RIVAL = 2;

    public void DibujarFlechasBorde(KuvraMain m)
    {
        if (!Gui.Repainting || Camera.Main is not { } cam) return;
        Texture tri = Fabrica.TexturaTriangulo();
        if (BotinVivo() && m.PosBotin is { } botin) FlechaBorde(cam, tri, botin, COL_DORADO, DE_BOTIN);
        if (m.rival.Alive()) FlechaBorde(cam, tri, m.rival.Node.Position, new(1f, 0.3f, 0.25f), DE_RIVAL);
    }

    public void FlechaBorde(Camera cam, Texture tri, Vector3 pos, Color col, bool botin) => FlechaBorde(cam, tri, pos, col, botin ? DE_BOTIN : DE_RIVAL);

    /// <summary>Points to a place that is not on the screen.</summary>
    /// <param name="icono">The medal behind its tip.</param>
    public void FlechaBorde(Camera cam, Texture tri, Vector3 pos, Color col, int icono)
    {
        Vector3 v = cam.ToViewport(BentWorld.Bend(pos));
        if (v.Z >= 0f && v.X is > 0.02f and < 0.98f && v.Y is > 0.02f and < 0.98f) return;
        var dir = new Vector2(v.X - 0.5f, 0.5f - v.Y) * (v.Z < 0f ? -1f : 1f);   // behind the camera everything comes out mirrored
        if (dir.Length() < 0.0001f) return;
        dir = Vector2.Normalize(dir);

        // Where the ray from the middle leaves a box that keeps clear of the panels.
        float izq = safeIzq + 50f, der = anchoV - 50f - safeDer, arriba = 0.36f * altoV, abajo = altoV - 600f;
        float kx = MathF.Abs(dir.X) < 0.0001f ? float.MaxValue : (der - izq) * 0.5f / MathF.Abs(dir.X);
        float ky = MathF.Abs(dir.Y) < 0.0001f ? float.MaxValue : (abajo - arriba) * 0.5f / MathF.Abs(dir.Y);
        Vector2 punta = new Vector2(izq + der, arriba + abajo) * 0.5f + dir * MathF.Min(kx, ky);

        float s = 72f * (1f + 0.1f * Calc.Sin(6f * Clock.UnscaledNow));
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Gui.RotationAbout(punta, MathF.Atan2(dir.X, -dir.Y) * Calc.DEG) * antes;
        Gui.Image(Rect.Around(punta + new Vector2(3f, 3f), s, s), tri, new(0.05f, 0.05f, 0.12f, 0.7f * col.A));
        Gui.Image(Rect.Around(punta, s, s), tri, col);
        Gui.Matrix = antes;
        Vector2 medalla = punta - dir * 0.95f * s;
        if (icono == DE_RIVAL) BlipRival(medalla.X, medalla.Y, 30f, 1f);
        else if (icono == DE_BOTIN) BlipBotin(medalla.X, medalla.Y, 30f, 1f);
    }
}
