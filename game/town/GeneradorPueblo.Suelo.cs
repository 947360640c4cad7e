namespace Kuvra;

// Lawn, horizon, haze and distant mountains: what every town stands on and in.
public static partial class GeneradorPueblo
{
    /// <summary>Lawns by their rounded side; towns of one size share one.</summary>
    static readonly Dictionary<int, Mesh> cachePradera = [];
    static Mesh? discoHorizonte;

    // Ground between the lawn and the river
    const float ORILLA_DESDE = -1.1f, ORILLA_HASTA = 10.9f;   // metres beyond the town square; begins well under the lawn
    const float ORILLA_ALTO = -0.05f;                        // below the lawn, the ring road and its shoulders
    const float BARRANCA_HASTA = 11.3f, BARRANCA_ALTO = -0.8f;

    static readonly Color[] TONOS_MONTANIA = [new(0.60f, 0.50f, 0.52f), new(0.66f, 0.55f, 0.52f), new(0.54f, 0.48f, 0.54f), new(0.63f, 0.55f, 0.58f)];

    /// <summary>Distance, height, opacity and drawing order of the mist at the feet of the mountains.</summary>
    static readonly (float alto, float alfa, int cola)[] BRUMAS = [(12f, 0.55f, 2992), (22f, 0.6f, 2991), (34f, 0.65f, 2990)];

    static Color TintePasto() => Perfil switch
    {
        P_BOSQUE => Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.34f),
        P_RURAL => Paleta.Claro(Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.62f), 0.14f),
        P_INDUSTRIAL => Paleta.Claro(Paleta.Mix(Paleta.Menta, Paleta.VerdePal, 0.55f), 0.1f),
        P_COSTA => Paleta.Claro(Paleta.Mix(Paleta.Menta, Paleta.VerdeAgua, 0.35f), 0.3f),
        _ => Paleta.Claro(Paleta.Menta, 0.3f),
    };

    /// <summary>The lawn's material and how its mesh coordinates follow from metres: repeats = metres * porMetro + corrida.</summary>
    static Material MatPasto(out float porMetro, out float corrida)
    {
        float lado = (MITAD + 2f) * 2f, rep = Fabrica.MetrosPorRep("pasto");
        if (Fabrica.TexIA("pasto").Alive())
        {
            porMetro = 1f / rep;
            corrida = 0f;
            return Fabrica.LitIA("pasto", TintePasto(), 1f, 1f);
        }
        porMetro = 1f / lado;
        corrida = 0.5f;
        return Fabrica.LitTex(Fabrica.TexturaPasto(), TintePasto() * 0.74f, lado / rep * 0.8f);
    }

    static void Suelo(Node mundo)
    {
        Material mat = MatPasto(out _, out _);
        bool conTextura = Fabrica.TexIA("pasto").Alive();
        if (conTextura)
            new Node("Pasto", mundo).Add<MeshDrawer>().With(MallaPradera((MITAD + 2f) * 2f), mat, ShadowMode.Off);
        else
            Fabrica.PrimSinSombra(Shape.Plane, "Pasto", mundo, mat, Vector3.Zero, Vector3.Zero, new((MITAD + 2f) / 5f, 1f, (MITAD + 2f) / 5f));

        Material lejos = conTextura
            ? Fabrica.LitIA("pasto", new(0.84f, 0.88f, 0.76f), 1f, 1f)
            : Fabrica.LitTex(Fabrica.TexturaPasto(), new(0.6f, 0.7f, 0.44f), 1f);
        if (!discoHorizonte.Alive()) discoHorizonte = Fabrica.MeshDiscoCurvo(430f, 22, 40, CURVATURA, 1f / Fabrica.MetrosPorRep("pasto"));
        new Node("Horizonte", mundo, new(0f, -0.15f, 0f)).Add<MeshDrawer>().With(discoHorizonte, lejos, ShadowMode.Off);

        Color bruma = Ambience.Fog ? Ambience.FogColor : Campania.Actual.niebla;
        if (Ambience.SkyMaterial.Alive() && Ambience.SkyMaterial.Has("_Horizonte"))
            bruma = (bruma + Ambience.SkyMaterial.GetColor("_Horizonte")) * 0.5f;

        float distMin = MITAD + GapFila(3) + 12f;
        if (!MontanasBlender.Crear(mundo, distMin, CURVATURA, bruma)) Montanias(mundo, distMin, bruma);
        BrumaAlPie(mundo, distMin, bruma);
    }

    /// <summary>A lawn of square cells with warm and cool patches.</summary>
    public static Mesh MallaPradera(float lado)
    {
        int clave = Calc.Round(lado);
        if (cachePradera.TryGetValue(clave, out Mesh? hecha) && hecha.Alive()) return hecha;

        float rep = Fabrica.MetrosPorRep("pasto");
        int n = Calc.Clamp(Calc.Ceil(lado * 0.25f), 8, 96), fila = n + 1;
        var p = new Vector3[fila * fila];
        var color = new Color[p.Length];
        var uv = new Vector2[p.Length];
        for (int j = 0, i = 0; j < fila; j++)
            for (int k = 0; k < fila; k++, i++)
            {
                float x = lado / n * k - lado / 2f, z = lado / n * j - lado / 2f;
                p[i] = new(x, 0f, z);
                uv[i] = new(x / rep, z / rep);
                color[i] = TonoPradera(x, z, clave);
            }

        var t = new int[n * n * 6];
        for (int j = 0, i = 0; j < n; j++)
            for (int k = 0; k < n; k++)
            {
                int a = j * fila + k, b = a + fila;
                t[i++] = a; t[i++] = b; t[i++] = a + 1;
                t[i++] = a + 1; t[i++] = b; t[i++] = b + 1;
            }

        var arriba = new Vector3[p.Length];
        Array.Fill(arriba, Vector3.UnitY);
        return cachePradera[clave] = new Mesh("Pradera_" + clave)
        {
            Positions = p, Normals = arriba, Uv = uv, Colors = color, Triangles = t,
        }.RecalculateBounds();
    }

    /// <summary>Linear colour of the lawn at a place: mostly white, here and there a little warmer or cooler.</summary>
    static Color TonoPradera(float x, float z, float k)
    {
        float r = 1f, g = 1f, b = 1f;
        float calida = Noise.At(0.731f * k + 0.018f * x, 0.731f * k + 0.018f * z);
        float fresca = Noise.At(1.917f * k + 37f + 0.045f * x, 1.917f * k + 37f + 0.045f * z);
        if (calida > 0.6f)
        {
            float w = 0.6f * Calc.Clamp01((calida - 0.6f) / 0.32f);
            r = 1f + 0.07f * w; g = 1f + 0.01f * w; b = 1f - 0.12f * w;
        }
        if (fresca > 0.64f)
        {
            float w = 0.65f * Calc.Clamp01((fresca - 0.64f) / 0.31f);
            r += (0.89f - r) * w; g += (0.95f - g) * w; b += (0.9f - b) * w;
        }
        return Fabrica.Lin(new(r, g, b));
    }

    /// <summary>
    /// Grass from the lawn to the river, then the bank that dips into its bed: without it the ground gapes there. A coast
    /// town leaves out what the lake covers, so the lake must be known by now.
    /// </summary>
    static void OrillaDePasto(Node mundo)
    {
        if (!KuvraLowPoly.Activo) return;   // there the river runs right behind the lawn
        float pieza = HayLago ? 2.4f : 4f;  // metres; small enough to follow a shore
        int cortes = Calc.Round((ORILLA_HASTA - ORILLA_DESDE) / pieza);
        bool conTextura = Fabrica.TexIA("pasto").Alive();
        Material mat = MatPasto(out float porMetro, out float corrida);
        float largo = 2f * (MITAD + ORILLA_HASTA);
        int tramos = Calc.Ceil(largo / pieza);
        var p = new List<Vector3>(); var n = new List<Vector3>(); var uv = new List<Vector2>(); var color = new List<Color>(); var t = new List<int>();

        for (int lado = 0; lado < 4; lado++)
            for (int i = 0; i < tramos; i++)
            {
                for (int k = 0; k < cortes; k++)
                    Pieza(lado, i, Desde(k), ORILLA_ALTO, Desde(k + 1), ORILLA_ALTO);
                Pieza(lado, i, ORILLA_HASTA, ORILLA_ALTO, BARRANCA_HASTA, BARRANCA_ALTO);
            }

        float Desde(int k) => ORILLA_DESDE + (ORILLA_HASTA - ORILLA_DESDE) * k / cortes;

        // Sides meet in the corners along the diagonal: a point at distance d runs from -d to d.
        Vector3 En(int lado, float d, float y, float a)
        {
            d += MITAD;
            float s = (2f * a - 1f) * d;
            return lado switch { 0 => new(s, y, d), 1 => new(d, y, -s), 2 => new(-s, y, -d), _ => new(-d, y, s) };
        }

        void Pieza(int lado, int i, float d0, float y0, float d1, float y1)
        {
            float a0 = i / (float)tramos, a1 = (i + 1) / (float)tramos;
            Vector3 a = En(lado, d0, y0, a0), b = En(lado, d1, y1, a0), c = En(lado, d1, y1, a1), d = En(lado, d0, y0, a1);
            if (SobreLago(a.X, a.Z) && SobreLago(b.X, b.Z) && SobreLago(c.X, c.Z) && SobreLago(d.X, d.Z)) return;
            int v = p.Count;
            Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
            foreach (Vector3 e in (ReadOnlySpan<Vector3>)[a, b, c, d])
            {
                p.Add(e);
                n.Add(normal);
                uv.Add(new(e.X * porMetro + corrida, e.Z * porMetro + corrida));
                color.Add(conTextura ? TonoPradera(e.X, e.Z, Calc.Round((MITAD + 2f) * 2f)) : Color.White);
            }
            t.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
        }

        var malla = new Mesh("OrillaPasto") { Positions = [.. p], Normals = [.. n], Uv = [.. uv], Colors = [.. color], Triangles = [.. t] };
        new Node("OrillaPasto", mundo).Add<MeshDrawer>().With(malla.RecalculateBounds(), mat, ShadowMode.Off);
    }

    /// <summary>Three rings of mountains in code, where the catalogue has none. Its draws shift everything that follows.</summary>
    static void Montanias(Node mundo, float distMin, Color bruma)
    {
        for (int i = 0; i < 12; i++)
        {
            float a = Rng.Range(-0.12f, 0.12f), h = Rng.Range(34f, 64f), f;
            if (i % 6 == 3) { h *= Rng.Range(1.45f, 1.6f); f = Rng.Range(1.05f, 1.3f); }
            else f = Rng.Range(1.3f, 1.8f);
            float angulo = Calc.TAU * i / 12f + a, e = Borde(angulo);
            float d = MathF.Min(340f, Rng.Range(10f, 45f) + e + 1.3f * h * f);
            Poner(3 + 17 * i, 0, angulo, d, MathF.Min(h * f, (d - e) / 1.1f), h, i, 0.26f, 8f);
        }
        for (int i = 0; i < 10; i++)
        {
            float a = Rng.Range(-0.15f, 0.15f), h = Rng.Range(75f, 115f), f;
            if (i % 5 == 2) { h *= Rng.Range(1.35f, 1.5f); f = Rng.Range(1f, 1.25f); }
            else f = Rng.Range(1.2f, 1.6f);
            float angulo = Calc.TAU * (i + 0.5f) / 10f + a, e = Borde(angulo);
            float d = MathF.Min(395f, MathF.Max(Rng.Range(345f, 395f), e + h * f)), radio = MathF.Min(h * f, d - e);
            Poner(101 + 23 * i, 1, angulo, d, radio, h, i + 1, 0.27f, Hundido(d + radio) - Hundido(d));
        }
        for (int i = 0; i < 8; i++)
        {
            float a = Rng.Range(-0.2f, 0.2f), h = Rng.Range(120f, 165f), f = Rng.Range(1.2f, 1.5f), d = Rng.Range(410f, 425f);
            Poner(211 + 31 * i, 2, Calc.TAU * (i + 0.25f) / 8f + a, d, h * f, h, i + 2, 0.45f, Hundido(d + h * f) - Hundido(d));
        }

        static float Hundido(float d) => d * d * CURVATURA;
        float Borde(float angulo) => distMin / MathF.Max(MathF.Abs(Calc.Cos(angulo)), MathF.Abs(Calc.Sin(angulo)));

        void Poner(int semilla, int nivel, float angulo, float d, float radio, float alto, int tono, float mezcla, float falda) =>
            Fabrica.MontaniaGO("Montania", mundo, semilla, nivel, new(Calc.Cos(angulo) * d, -Hundido(d) - 2f, Calc.Sin(angulo) * d),
                radio, alto, Color.Lerp(TONOS_MONTANIA[tono % 4], bruma, mezcla), bruma, falda);
    }

    static void BrumaAlPie(Node mundo, float distMin, Color bruma)
    {
        const int PASOS = 64;
        for (int anillo = 0; anillo < 3; anillo++)
        {
            float d = anillo switch { 0 => distMin * 1.414f + 24f, 1 => 340f, _ => 402f }, y = -CURVATURA * d * d - 2f;
            var (alto, alfa, cola) = BRUMAS[anillo];
            var p = new Vector3[2 * PASOS + 2];
            var uv = new Vector2[p.Length];
            var blanco = new Color[p.Length];
            Array.Fill(blanco, Color.White);
            var t = new int[PASOS * 6];
            for (int b = 0; b <= PASOS; b++)
            {
                float angulo = Calc.TAU * b / PASOS, x = Calc.Cos(angulo) * d, z = Calc.Sin(angulo) * d;
                p[2 * b] = new(x, y - 1.5f, z);
                p[2 * b + 1] = new(x, y + alto, z);
                uv[2 * b] = new(0.5f, 0.5f);
                uv[2 * b + 1] = new(0.5f + 0.16f * Calc.Sin(3f * angulo + d), 0.96f);
                if (b == PASOS) break;
                int i = 6 * b, v = 2 * b;
                t[i] = v; t[i + 1] = v + 2; t[i + 2] = v + 3;
                t[i + 3] = v; t[i + 4] = v + 3; t[i + 5] = v + 1;
            }
            Material mat = Fabrica.TranspTex(Fabrica.TexturaBlob(), bruma.WithAlpha(alfa));
            mat.Queue = cola;
            var malla = new Mesh("BrumaPie") { Positions = p, Uv = uv, Colors = blanco, Triangles = t };
            new Node("BrumaPie", mundo).Add<MeshDrawer>().With(malla.RecalculateBounds(), mat, ShadowMode.Off);
        }
    }
}
