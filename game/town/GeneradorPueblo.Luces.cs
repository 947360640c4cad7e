namespace Kuvra;

// Street lamps, with the light that one sees in the air.
public static partial class GeneradorPueblo
{
    const int HACES_ENTEROS = 40;   // lamps of one frame that always get their cone; later every second one

    static readonly Color POSTE_OSCURO = new(0.25f, 0.27f, 0.30f), POSTE_GRIS = new(0.66f, 0.68f, 0.70f);

    static Mesh? conoLuzMesh, discoLuzMesh;
    static Material? matHazTenue, matHazDenso, matCharcoLuz;

    /// <summary>A whole town is built within one frame, so the counter numbers its lamps.</summary>
    public static int lumFrame = -1, lumContador;

    /// <summary>Lamp columns along the street(s) nearest to the centre, with cables from one to the next.</summary>
    public static void Alumbrado(Node mundo, bool soloHorizontal)
    {
        if (CallesCoords.Count == 0) return;
        float cc = CalleCentral();
        int cuadras = Calc.Clamp(Calc.Floor((MITAD - 10f) / PASO), 1, 3);   // to either side of the centre
        Material cable = MatCable();

        for (int direccion = 0; direccion < (soloHorizontal ? 1 : 2); direccion++)
            for (int lado = 1; lado >= (cc < 1f ? 1 : -1); lado -= 2)
            {
                float off = cc < 1f ? 4.7f : lado * 4.7f, linea = lado * cc + off;
                Vector3? previo = null;
                for (int k = -cuadras; k <= cuadras; k++)
                {
                    float l = PASO * k + 8f;
                    bool enX = direccion == 0;
                    Vector3 p = enX ? new(l, 0f, linea) : new(linea, 0f, l);
                    float ax = MathF.Abs(p.X), az = MathF.Abs(p.Z);
                    bool afuera = ax > MITAD - 3f || az > MITAD - 3f, enLaPlaza = ax < 10.5f && az < 10.5f;
                    if (afuera || enLaPlaza || EnLago(p.X, p.Z))
                    {
                        previo = null;
                        continue;
                    }

                    Node columna = ColumnaAlumbrado(mundo, p, enX, off);
                    if (previo is { } antes) CableEntreColumnas(columna, antes - p, cable);
                    previo = p;
                }
            }
    }

    /// <summary>A lamp column whose arm reaches over its street.</summary>
    /// <param name="calleEnX">The street runs along x, so the arm reaches along z.</param>
    /// <param name="off">Signed distance from the middle of the street; only the sign counts.</param>
    public static Node ColumnaAlumbrado(Node parent, Vector3 pos, bool calleEnX, float off)
    {
        float a = off > 0f ? -1f : 1f;
        Vector3 d = calleEnX ? new(0f, 0f, a) : new(a, 0f, 0f), cabeza = 0.8128f * d + new Vector3(0f, 6.6142f, 0f);
        Vector3 foco = cabeza - new Vector3(0f, 0.05f, 0f);

        var raiz = Fabrica.Vacio("PosteLuz", parent, pos);
        string clave = $"urb_columna_t9_{(calleEnX ? 1 : 0)}_{(a > 0f ? 1 : 0)}";
        Mesh malla = MallaBloques(clave, b => MastilColumna(b, calleEnX, a, d, cabeza));
        PiezaBloques("MastilPl", raiz, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: true);

        Color calida = new(1f, 0.84f, 0.55f);
        Fabrica.PrimSinSombra(Shape.Cube, "Luminaria", raiz, Fabrica.Emisivo(calida, calida, 4.6f), foco, Vector3.Zero,
            calleEnX ? new(0.34f, 0.14f, 0.8f) : new(0.8f, 0.14f, 0.34f));
        if (!CercaDeGrua(raiz.Position)) HazDeLuz(raiz, foco);
        LuzPuntual(raiz, soloTarde: true, cabeza - new Vector3(0f, 0.3f, 0f), new(1f, 0.82f, 0.55f), rango: 9f, intensidad: 1.7f);
        raiz.Tragable("Poste");
        return raiz;
    }

    /// <summary>The jib of a tower crane would cut through the cone of light.</summary>
    static bool CercaDeGrua(Vector3 p)
    {
        foreach (Vector3 grua in posGruas)
            if (Calc.FlatDistanceSquared(grua, p) < 100f) return true;
        return false;
    }

    static void MastilColumna(Bloques b, bool calleEnX, float a, Vector3 d, Vector3 cabeza)
    {
        const float SEN = 0.766044f, COS = 0.642788f;   // the arm leans 50 degrees from the vertical
        Vector3 tope = new(0f, 6.1f, 0f), visera = calleEnX ? new(0.4f, 0.06f, 0.88f) : new(0.88f, 0.06f, 0.4f);
        Vector3 puerta = calleEnX ? new(0.16f, 0.52f, 0.03f) : new(0.03f, 0.52f, 0.16f);
        Vector3 brazo = tope + 0.4f * SEN * d + Y(0.4f * COS), inclinacion = calleEnX ? new(50f * a, 0f, 0f) : new(0f, 0f, -50f * a);

        b.Tile(Celda.Hormigon);
        b.Caja(Y(0.11f), new(0.52f, 0.22f, 0.52f), uHormigon);      // footing
        b.TileOff();
        b.Caja(Y(0.25f), new(0.40f, 0.06f, 0.40f), POSTE_OSCURO);   // base plate
        for (int i = 0; i < 4; i++)                                 // its bolts
            b.Caja(new(i % 2 == 0 ? 0.15f : -0.15f, 0.3f, i < 2 ? 0.15f : -0.15f), new(0.06f, 0.05f, 0.06f), POSTE_OSCURO);

        //     centre                size
        b.Caja(Y(3.1f),              new(0.20f, 6.20f, 0.20f), POSTE_GRIS);     // mast
        b.Caja(-0.1f * d + Y(0.95f), puerta,                   POSTE_OSCURO);   // service hatch
        b.Caja(tope - Y(0.06f),      new(0.26f, 0.16f, 0.26f), POSTE_OSCURO);   // cap
        b.Caja(brazo, inclinacion,   new(0.14f, 0.80f, 0.14f), POSTE_GRIS);     // arm
        b.Caja(cabeza + Y(0.05f),    visera,                   POSTE_OSCURO);   // lamp head
        b.Caja(cabeza + Y(0.11f),    visera * 0.62f,           POSTE_OSCURO);   // its top

        static Vector3 Y(float y) => new(0f, y, 0f);
    }

    // ── light in the air and on the ground ──────────────────────────────────
    public static void HazDeLuz(Node parent, Vector3 posFoco)
    {
        if (Clock.Frame != lumFrame)
        {
            lumFrame = Clock.Frame;
            lumContador = 0;
        }
        lumContador++;

        if (!conoLuzMesh.Alive() || !discoLuzMesh.Alive())
        {
            conoLuzMesh = Fabrica.Cono(1f, 0.07f, 1f, 12);
            discoLuzMesh = Fabrica.MeshAnillo(0.02f, 1f, 16);
            matHazTenue = Fabrica.Transp(new(1f, 0.85f, 0.55f, 0.045f));
            matHazDenso = Fabrica.Transp(new(1f, 0.85f, 0.55f, 0.085f));
            matCharcoLuz = Fabrica.Transp(new(1f, 0.85f, 0.55f, 0.06f));
        }

        float h = MathF.Max(1.5f, posFoco.Y - 0.1f), w = MathF.Min(h / 3.5f * 1.8f, 2.6f);
        if (lumContador <= HACES_ENTEROS || (lumContador & 1) == 0)
        {
            Vector3 pie = new(posFoco.X, 0.05f, posFoco.Z);
            MeshLuz("HazLuz", parent, pie, new(1.12f * w, 0.995f * h, 1.12f * w), conoLuzMesh, matHazTenue!);
            MeshLuz("HazLuzNucleo", parent, pie, new(0.55f * w, 0.99f * h, 0.55f * w), conoLuzMesh, matHazDenso!);
        }
        MeshLuz("CharcoLuz", parent, new(posFoco.X, 0.03f, posFoco.Z), new(1.15f * w, 1f, 1.15f * w), discoLuzMesh, matCharcoLuz!);
    }

    public static Node MeshLuz(string nombre, Node parent, Vector3 pos, Vector3 escala, Mesh malla, Material mat)
    {
        var luz = new Node(nombre, parent, pos) { LocalScale = escala };
        luz.Add<MeshDrawer>().With(malla, mat, ShadowMode.Off).ReceiveShadows = false;
        return luz;
    }
}
