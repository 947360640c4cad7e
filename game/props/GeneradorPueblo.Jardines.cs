namespace Kuvra;

// Wild flowers and grass between the houses, all in one mesh.
public static partial class GeneradorPueblo
{
    const float PASO_JARDIN = 3.2f;     // metres between the places where a clump may stand
    const float DE_LA_CALLE = 5.3f;     // from the middle of a street
    const float DE_LAS_COSAS = 1.2f;    // from whatever stands in the way of people
    const float MEDIA_MATA = 0.45f;     // so far the plants of a clump stand from its middle

    /// <summary>The flat pieces that are grass, on which flowers grow as on the open ground; exact names.</summary>
    static readonly string[] CESPEDES = ["Cesped", "CespedPlaza"];

    static readonly Color[] FLORES_JARDIN =
        [new(0.98f, 0.91f, 0.74f), new(0.93f, 0.45f, 0.44f), new(0.69f, 0.52f, 0.83f), new(1f, 0.77f, 0.28f)];
    static readonly Color TALLO = new(0.25f, 0.48f, 0.2f);

    public static void SembrarFlores(Node mundo, int radio)
    {
        if (KuvraLowPoly.Activo) SembrarJardinesLowPoly(mundo);
        else SembrarFloresDeBloques(mundo, radio);
    }

    public static void SembrarJardinesLowPoly(Node mundo)
    {
        var plantas = new List<(Mesh, Matrix4x4)>();
        List<Bounds> pisos = PisosDeManzanas(mundo);
        for (float x = 3f - MITAD; x < MITAD - 3f; x += PASO_JARDIN)
            for (float z = 3f - MITAD; z < MITAD - 3f; z += PASO_JARDIN)
            {
                int o = HashFlor(x, z, 17);   // decides how all flowers of the clump look
                if (o % 11 > 1) continue;
                float px = x + o % 17 * 0.085f, pz = z + o / 17 % 17 * 0.085f;
                if (CercaDeCalle(px, pz) || EnBloqueo(px, pz, DE_LAS_COSAS) || EsAguaEnMundo(px, pz)) continue;
                if (EnOrilla(px, pz) || SobrePiso(pisos, px, pz)) continue;
                for (int i = 0; i < o % 2 + 2; i++)
                {
                    float rumbo = i * 2.39996f + o, r = 0.18f + 0.1f * i;
                    var lugar = Matrix4x4.CreateTranslation(px + r * Calc.Cos(rumbo), 0f, pz + r * Calc.Sin(rumbo));
                    plantas.Add((MallaFlor(i, altura: (o + 7 * i) % ALTURAS_FLOR, tono: o / 13 % TONOS_FLOR), lugar));
                }
            }
        Node jardin = KuvraLowPoly.Place("FloresYPastoLowPoly", mundo, Vector3.Zero, Mesh.Merge("JardinesLowPoly", plantas));
        KuvraLowPoly.SingSinSombra(jardin);
        Log.Info($"[Jardines] plantas={plantas.Count}");
    }

    /// <summary>Whatever covers the ground inside a block: paths, yards, courts, the pitch, sown fields.</summary>
    static List<Bounds> PisosDeManzanas(Node mundo)
    {
        const float DESDE = 0.03f, HASTA = 0.25f;   // metres of height
        var piezas = new List<MeshDrawer>();
        mundo.CollectTree(piezas);
        var pisos = new List<Bounds>();
        foreach (MeshDrawer d in piezas)
        {
            if (d.Node.Parent == mundo || !d.Mesh.Alive() || Array.IndexOf(CESPEDES, d.Node.Name) >= 0) continue;
            Bounds caja = d.WorldBounds;
            float lado = MathF.Max(caja.Size.X, caja.Size.Z);
            if (caja.Max.Y is > DESDE and < HASTA && lado is > 1f and < PASO) pisos.Add(caja);
        }
        return pisos;
    }

    static bool SobrePiso(List<Bounds> pisos, float x, float z)
    {
        foreach (Bounds piso in pisos)
            if (MathF.Abs(x - piso.Center.X) < piso.Extents.X + MEDIA_MATA && MathF.Abs(z - piso.Center.Z) < piso.Extents.Z + MEDIA_MATA)
                return true;
        return false;
    }

    static bool CercaDeCalle(float x, float z)
    {
        foreach (float c in CallesCoords)
            if (MathF.Abs(x - c) < DE_LA_CALLE || MathF.Abs(z - c) < DE_LA_CALLE) return true;
        return false;
    }

    // Flowers only differ in their place in the clump, height and colour, so a town stamps copies of a few dozen.
    const int FLORES_POR_MATA = 3, ALTURAS_FLOR = 11, TONOS_FLOR = 4;
    static readonly Mesh?[,,,] mallasFlor = new Mesh?[2, FLORES_POR_MATA, ALTURAS_FLOR, TONOS_FLOR];   // bare ones, then those in bloom

    static Mesh MallaFlor(int i, int altura, int tono)
    {
        bool florece = Perfil != P_INDUSTRIAL;
        ref Mesh? malla = ref mallasFlor[florece ? 1 : 0, i, altura, tono];
        if (malla.Alive()) return malla;
        var g = new KuvraLowPoly.Geometry { Surface = Superficie.Liso };
        ArmarFlor(g, i, altura * 0.025f + 0.24f, florece ? FLORES_JARDIN[tono] : null, petalos: tono == 2 ? 5 : 7);
        return malla = g.Finish("Flor");
    }

    static void ArmarFlor(KuvraLowPoly.Geometry g, int i, float alto, Color? flor, int petalos)
    {
        const float SUELO = 0.025f;
        var punta = new Vector3(0.045f, alto + SUELO, 0f);
        g.Beam(new(0f, SUELO, 0f), punta, radius: 0.017f, TALLO, sides: 5, endRadius: 0.011f);
        for (int s = -1; s <= 1; s += 2)   // leaves
        {
            var pie = new Vector3(0f, SUELO + 0.45f * alto, 0f);
            Vector3 fin = pie + new Vector3(0.14f * s, 0.08f, 0.025f), lado = pie + new Vector3(0.07f * s, 0.02f, 0.065f);
            g.Tri(pie, fin, lado, TALLO * 1.12f);
            g.Tri(lado, fin, pie, TALLO);
        }

        if (flor is { } color)
        {
            for (int j = 0; j < petalos; j++)
            {
                float a = j * Calc.TAU / petalos, ca = Calc.Cos(a), sa = Calc.Sin(a);
                Vector3 fin = punta + new Vector3(0.16f * ca, 0.03f, 0.16f * sa);
                g.Tri(punta, punta + new Vector3(0.075f * ca - 0.05f * sa, 0f, 0.075f * sa + 0.05f * ca), fin, color);
                g.Tri(punta, fin, punta + new Vector3(0.075f * ca + 0.05f * sa, 0f, 0.075f * sa - 0.05f * ca), color * 0.94f);
            }
            Vector3 corazon = punta + new Vector3(0f, 0.026f, 0f);
            g.Crown(corazon, new(0.045f, 0.03f, 0.045f), new(0.93f, 0.63f, 0.14f), seed: i, sides: 6, conifer: false);
        }

        for (int j = 0; j < 4; j++)   // blades of grass, seen from both sides
        {
            float b = j * 2.4f + i, cb = Calc.Cos(b), sb = Calc.Sin(b);
            Vector3 uno = new(0.028f * sb, SUELO, -0.028f * cb), otro = new(-0.028f * sb, SUELO, 0.028f * cb);
            var fin = new Vector3(0.1f * cb, SUELO + 0.16f + 0.045f * j, 0.1f * sb);
            g.Tri(uno, otro, fin, TALLO * (1f + 0.08f * j));
            g.Tri(otro, uno, fin, TALLO * 0.88f);
        }
    }

    /// <summary>A number that belongs to a spot of the ground.</summary>
    public static int HashFlor(float x, float z, int extra) => Calc.Abs(unchecked(Calc.Round(x * 73.9f + z * 131.3f) + extra * 7919));

    /// <summary>The spot lies in the way of something that people walk around, or within a margin of it.</summary>
    public static bool EnBloqueo(float x, float z, float margen)
    {
        for (int i = 0; i < BloqueosPeaton.Count; i++)
        {
            RectSuelo b = BloqueosPeaton[i];
            if (x > b.XMin - margen && x < b.XMax + margen && z > b.ZMin - margen && z < b.ZMax + margen) return true;
        }
        return false;
    }
}
