namespace Kuvra;

// The ring on which the train runs, high above the river, and the planes above it.
public static partial class GeneradorPueblo
{
    const float CURVA_TREN = 14f, ALTO_VIA = 5.9f;   // metres
    const float ARCO_VIA = 4.2f;                     // wished length of one piece of track

    static readonly Color RIEL = new(0.58f, 0.60f, 0.64f), TABLA = new(0.55f, 0.40f, 0.26f), VIGA = new(0.34f, 0.25f, 0.18f);

    /// <summary>Half the side of the rounded square on which the train runs.</summary>
    public static float RadioAnilloTren => MITAD + GapFila(0);

    /// <summary>Where the streets run into the tunnels of the landscape.</summary>
    public static float BocaTunelCalle => RadioAnilloTren - 4.75f;

    // The four bends together are a full circle: 87.9646 m.
    public static float PerimetroAnilloTren() => 8f * (RadioAnilloTren - CURVA_TREN) + 87.9646f;

    /// <summary>Into how many equal arcs track and viaduct are cut.</summary>
    static int ArcosVia() => Math.Max(8, Calc.Round(PerimetroAnilloTren() / ARCO_VIA));

    /// <summary>The point at arc length s on a square with round corners, anticlockwise from the south end of the east side.</summary>
    public static void PuntoBordeCuadrado(float S, float rc, float s, out Vector3 pos, out Vector2 tang, out bool enArco)
    {
        float recta = 2f * (S - rc), lado = recta + rc * Calc.PI / 2f, vuelta = 4f * lado;
        s = Calc.Repeat(s, vuelta);
        int k = Calc.Floor(s / lado);
        s -= k * lado;
        enArco = s >= recta;
        if (!enArco)
        {
            pos = new(S, 0f, s - recta / 2f);
            tang = Vector2.UnitY;
        }
        else
        {
            float angulo = (s - recta) / rc, cos = Calc.Cos(angulo), sen = Calc.Sin(angulo);
            pos = new(S - rc + rc * cos, 0f, S - rc + rc * sen);
            tang = new(-sen, cos);
        }
        for (; k > 0; k--)
        {
            pos = new(-pos.Z, 0f, pos.X);
            tang = new(-tang.Y, tang.X);
        }
    }

    public static void PuntoAnilloTren(float s, out Vector3 pos, out float rotY)
    {
        PuntoBordeCuadrado(RadioAnilloTren, CURVA_TREN, s, out pos, out Vector2 tang, out _);
        pos.Y = ALTO_VIA;
        rotY = MathF.Atan2(tang.X, tang.Y) * Calc.DEG;
    }

    /// <summary>The straight piece of track between the ends of an arc, with its own axes.</summary>
    readonly struct Cuerda
    {
        public readonly Vector3 Medio, Adelante, Lateral;
        public readonly Quaternion Giro;
        public readonly float Largo;

        public Cuerda(int arco, int arcos, float P)
        {
            PuntoAnilloTren(P * arco / arcos, out Vector3 a, out _);
            PuntoAnilloTren(P * (arco + 1) / arcos, out Vector3 b, out _);
            Medio = (a + b) / 2f;
            Adelante = (b - a).Unit();
            Giro = Turn.Yaw(MathF.Atan2(Adelante.X, Adelante.Z) * Calc.DEG);
            Lateral = Giro.Apply(Vector3.UnitX);
            Largo = (b - a).Length() + 0.06f;   // pieces overlap, or the bends gape
        }

        /// <summary>From its middle to the middle of part k of n equal parts.</summary>
        public Vector3 HastaElTramo(int k, int n) => Adelante * (Largo * ((k + 0.5f) / n - 0.5f));
    }

    /// <summary>Rails, and a planked walkway with railing on either side. A bridge of the catalogue brings its own.</summary>
    public static Mesh MallaAnilloTren()
    {
        bool celosiaPorCodigo = !KuvraLowPoly.Activo || !HayPuenteBlender;
        string variante = !KuvraLowPoly.Activo ? "_bloques" : celosiaPorCodigo ? "" : "_bl";
        return MallasDelPueblo.DeBloques("anillo_via3_" + Calc.Round(RadioAnilloTren) + variante, b =>
        {
            if (celosiaPorCodigo) ArmarVia(b);
        });
    }

    static void ArmarVia(Bloques b)
    {
        float perimetro = PerimetroAnilloTren();
        for (int i = 0, n = ArcosVia(); i < n; i++)
        {
            var c = new Cuerda(i, n, perimetro);
            for (int lado = 1; lado >= -1; lado -= 2) b.Caja(c.Medio + 0.85f * lado * c.Lateral, c.Giro, new(0.16f, 0.16f, c.Largo), RIEL);
            b.Tile(Celda.Tablas);
            for (int lado = -1; lado <= 1; lado += 2) PasarelaDeVia(b, c, c.Medio + 2.05f * lado * c.Lateral);
            b.TileOff();
        }
        if (!KuvraLowPoly.Activo) PilaresDeBloques(b);
    }

    static void PasarelaDeVia(Bloques b, in Cuerda c, Vector3 centro)
    {
        static Vector3 Y(float y) => new(0f, y, 0f);

        int tablas = Math.Max(2, Calc.Ceil(c.Largo / 0.42f));
        for (int k = 0; k < tablas; k++)
            b.Caja(centro + c.HastaElTramo(k, tablas) - Y(0.18f), c.Giro, new(0.65f, 0.13f, c.Largo / tablas - 0.025f), TABLA);

        Vector3 punta = 0.45f * c.Largo * c.Adelante;
        b.Caja(centro - Y(0.65f), c.Giro, new(0.25f, 0.35f, c.Largo), VIGA);          // beam under the planks
        b.Barra(centro - punta - Y(1.7f), centro + punta - Y(0.65f), 0.17f, TABLA);   // its brace
        b.Caja(centro + Y(0.40f), c.Giro, new(0.12f, 1.10f, 0.12f), VIGA);            // railing post
        b.Caja(centro + Y(0.92f), c.Giro, new(0.12f, 0.13f, c.Largo), TABLA);         // handrail
    }

    public static void ViaTren(Node mundo)
    {
        var via = Fabrica.Vacio("ViaTren", mundo, Vector3.Zero);
        PiezaBloques("AnilloVia", via, Vector3.Zero, Vector3.Zero, MallaAnilloTren(), Fabrica.MatAtlas(), sombra: true);
        if (KuvraLowPoly.Activo && !PuenteTrenBlender(via)) TablonesViaducto(via);
        var convoy = Fabrica.Vacio("Convoy", via, Vector3.Zero);
        var tren = via.Add<TrenNPC>();
        tren.coches = ArmarConvoy(convoy);
        tren.perimetro = PerimetroAnilloTren();
    }

    public static void AireAviones(Node mundo) => Fabrica.Vacio("Aviones", mundo, Vector3.Zero).Add<AvionSpawner>();
}
