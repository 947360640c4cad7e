namespace Kuvra;

// The grass that every town stands on: its lawn, the river bank, and the plain out to the horizon.
public static partial class GeneradorPueblo
{
    /// <summary>Lawns by their rounded side; towns of one size share one.</summary>
    static readonly Dictionary<int, Mesh> cachePradera = [];
    static Mesh? discoHorizonte;

    // Ground between the lawn and the river
    const float ORILLA_DESDE = -1.1f, ORILLA_HASTA = RIO_DESDE;   // metres beyond the town square; begins well under the lawn
    const float ORILLA_ALTO = -0.05f;                             // below the lawn, the ring road and its shoulders
    const float BARRANCA_HASTA = 11.3f, BARRANCA_ALTO = LECHO_ALTO;

    /// <summary>The lawn reaches 2 m beyond the town square.</summary>
    static float LadoPradera => (MITAD + 2f) * 2f;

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
        float lado = LadoPradera, rep = Fabrica.MetrosPorRep("pasto");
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
            new Node("Pasto", mundo).Add<MeshDrawer>().With(MallaPradera(LadoPradera), mat, ShadowMode.Off);
        else
            Fabrica.PrimSinSombra(Shape.Plane, "Pasto", mundo, mat, Vector3.Zero, Vector3.Zero,
                new(LadoPradera / LADO_PLANO, 1f, LadoPradera / LADO_PLANO));

        Material lejos = conTextura
            ? Fabrica.LitIA("pasto", new(0.84f, 0.88f, 0.76f), 1f, 1f)
            : Fabrica.LitTex(Fabrica.TexturaPasto(), new(0.6f, 0.7f, 0.44f), 1f);
        if (!discoHorizonte.Alive())
            discoHorizonte = Fabrica.MeshDiscoCurvo(430f, 22, 40, CURVATURA, 1f / Fabrica.MetrosPorRep("pasto"));
        new Node("Horizonte", mundo, new(0f, -0.15f, 0f)).Add<MeshDrawer>().With(discoHorizonte, lejos, ShadowMode.Off);
    }

    /// <summary>A lawn of square cells with warm and cool patches.</summary>
    public static Mesh MallaPradera(float lado)
    {
        int clave = Calc.Round(lado);
        if (cachePradera.TryGetValue(clave, out Mesh? hecha) && hecha.Alive()) return hecha;

        float rep = Fabrica.MetrosPorRep("pasto");
        int n = Calc.Clamp(Calc.Ceil(lado * 0.25f), 8, 96), fila = n + 1;
        var malla = new MallaEnObra(fila * fila);
        for (int j = 0; j < fila; j++)
            for (int k = 0; k < fila; k++)
            {
                float x = lado / n * k - lado / 2f, z = lado / n * j - lado / 2f;
                int v = malla.Siguiente;
                malla.Vertice(new(x, 0f, z), new(x / rep, z / rep), Vector3.UnitY, TonoPradera(x, z, clave));
                if (j == n || k == n) continue;
                malla.Triangulo(v, v + fila, v + 1);
                malla.Triangulo(v + 1, v + fila, v + fila + 1);
            }
        return cachePradera[clave] = malla.Terminar("Pradera_" + clave);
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
            (r, g, b) = (1f + 0.07f * w, 1f + 0.01f * w, 1f - 0.12f * w);
        }
        if (fresca > 0.64f)
        {
            float w = 0.65f * Calc.Clamp01((fresca - 0.64f) / 0.31f);
            (r, g, b) = (r + (0.89f - r) * w, g + (0.95f - g) * w, b + (0.9f - b) * w);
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
        var malla = new MallaEnObra();

        for (int lado = 0; lado < 4; lado++)
            for (int i = 0; i < tramos; i++)
            {
                for (int k = 0; k < cortes; k++)
                    Retazo(lado, i, Desde(k), ORILLA_ALTO, Desde(k + 1), ORILLA_ALTO);
                Retazo(lado, i, ORILLA_HASTA, ORILLA_ALTO, BARRANCA_HASTA, BARRANCA_ALTO);
            }
        new Node("OrillaPasto", mundo).Add<MeshDrawer>().With(malla.Terminar("OrillaPasto"), mat, ShadowMode.Off);

        float Desde(int k) => ORILLA_DESDE + (ORILLA_HASTA - ORILLA_DESDE) * k / cortes;

        // Sides meet in the corners along the diagonal: a point at distance d runs from -d to d.
        Vector3 En(int lado, float d, float y, float a)
        {
            d += MITAD;
            float s = (2f * a - 1f) * d;
            return lado switch { 0 => new(s, y, d), 1 => new(d, y, -s), 2 => new(-s, y, -d), _ => new(-d, y, s) };
        }

        void Retazo(int lado, int i, float d0, float y0, float d1, float y1)
        {
            float a0 = i / (float)tramos, a1 = (i + 1) / (float)tramos;
            Vector3 a = En(lado, d0, y0, a0), b = En(lado, d1, y1, a0), c = En(lado, d1, y1, a1), d = En(lado, d0, y0, a1);
            if (SobreLago(a.X, a.Z) && SobreLago(b.X, b.Z) && SobreLago(c.X, c.Z) && SobreLago(d.X, d.Z)) return;
            int v = malla.Siguiente;
            Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
            foreach (Vector3 e in (ReadOnlySpan<Vector3>)[a, b, c, d])
            {
                Color tono = conTextura ? TonoPradera(e.X, e.Z, Calc.Round(LadoPradera)) : Color.White;
                malla.Vertice(e, new(e.X * porMetro + corrida, e.Z * porMetro + corrida), normal, tono);
            }
            malla.Cuadro(v, v + 1, v + 2, v + 3);
        }
    }
}
