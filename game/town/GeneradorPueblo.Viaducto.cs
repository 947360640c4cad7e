/*
 * Builds the support under the train's ring in one of two ways. PuenteTrenBlender bends two
 * catalogue meshes along the track and returns false when it cannot, upon which ViaTren calls
 * TablonesViaducto for a trestle of boxes. Both cut the ring into ArcosVia arcs, collect these
 * into SECTORES_VIA meshes and place things by arc length through PuntoAnilloTren, which keeps
 * them in line with the rails. Meshes depend only on the perimeter, so they are kept by its
 * rounded value.
 */
namespace Kuvra;

// What carries the train: a bridge of the model catalogue, else a trestle of planks.
public static partial class GeneradorPueblo
{
    const int SECTORES_VIA = 8;                                   // meshes around the ring
    /// <summary>
    /// The feet end below the ground at 0, so no gap shows under them. With these values the legs
    /// are 5.39 tall and NUDO comes to about 2.25.
    /// </summary>
    const float TOPE_PATAS = 4.84f, PIE_PATAS = -0.55f;           // metres
    const float ALTO_PATAS = TOPE_PATAS - PIE_PATAS;
    const float NUDO = 0.52f * ALTO_PATAS + PIE_PATAS;            // height of the tie between the legs

    static readonly Color
        PATA = new(0.46f, 0.32f, 0.20f), CABEZAL = new(0.40f, 0.28f, 0.18f), TIRANTE = new(0.57f, 0.41f, 0.26f),
        CRUZ_OSCURA = new(0.50f, 0.35f, 0.22f), CRUZ_CLARA = new(0.63f, 0.47f, 0.30f), LARGUERO = new(0.52f, 0.37f, 0.23f);

    static readonly Color[] DURMIENTES = [new(0.58f, 0.42f, 0.27f), CRUZ_OSCURA, CRUZ_CLARA];

    static readonly Dictionary<int, Mesh[]> cachePuenteBlender = [];

    static Template? ModeloPuente => Assets.Load<Template>("Modelos/puente_tren");
    public static bool HayPuenteBlender => ModeloPuente.Alive();

    /// <summary>
    /// Multiplies before the integer division, since arco / n alone would be 0. With 231 arcs, arc
    /// 28 gives 224 / 231 = 0 and arc 29 gives 232 / 231 = 1. Arcs 0 to n - 1 stay below 8 even
    /// without the Min.
    /// </summary>
    static int SectorDeArco(int arco, int n) => Math.Min(SECTORES_VIA - 1, SECTORES_VIA * arco / n);

    public static void TablonesViaducto(Node via)
    {
        float P = PerimetroAnilloTren();
        for (int k = 0; k < SECTORES_VIA; k++)
        {
            // A copy for the lambda: the loop variable is one variable for the whole loop, and a
            // callback run later would see its changed value.
            int sector = k;
            // The mesh depends on the size of the town only, so the next town of that size takes it over.
            Mesh malla = MallasDelPueblo.LowPoly("LP_tablones_via_" + Calc.Round(P) + "_" + k, g => ArmarSectorViaducto(g, sector, P));
            KuvraLowPoly.Place("TablonesViaducto_" + k, via, Vector3.Zero, malla);
        }
    }

    static void ArmarSectorViaducto(KuvraLowPoly.Geometry g, int sector, float P)
    {
        int n = ArcosVia(), durmiente = 0;
        g.Surface = Superficie.Madera;
        // Walks the whole ring for each sector, because the sleepers of skipped arcs must still be
        // counted for the colours to continue across a seam.
        for (int i = 0; i < n; i++)
        {
            var c = new Cuerda(i, n, P);
            int durmientes = Math.Max(3, Calc.Round(c.Largo / 0.7f));
            if (SectorDeArco(i, n) == sector)
            {
                // The track point is at 5.9, so these beams span 5.20 to 5.72: they rest on the
                // trestle caps, whose top is 5.20, and reach 0.02 into the sleepers.
                for (int lado = 1; lado >= -1; lado -= 2)
                    g.Box(c.Medio + 0.85f * lado * c.Lateral - new Vector3(0f, 0.44f, 0f), new(0.44f, 0.52f, c.Largo), LARGUERO, c.Giro);
                g.Box(c.Medio - new Vector3(0f, 0.5f, 0f), new(0.36f, 0.4f, c.Largo), CABEZAL, c.Giro);
                for (int k = 0; k < durmientes; k++)
                {
                    Vector3 centro = c.Medio + c.HastaElTramo(k, durmientes) - new Vector3(0f, 0.08f, 0f);
                    g.Box(centro, new(3.3f, 0.24f, 0.3f), DURMIENTES[(durmiente + k) % 3], c.Giro);
                }
                // A trestle stands at the far end of its arc. The one at the near end may belong
                // to another sector's mesh, so it is computed again just to know where the braces
                // start.
                var caballete = new Caballete(P * (i + 1) / n);
                caballete.Armar(g);
                if (i > 0) Arriostrar(g, new Caballete(P * i / n), caballete);
            }
            durmiente += durmientes;   // their colours go on around the whole ring
        }
    }

    /// <summary>One trestle bent under the track.</summary>
    readonly struct Caballete
    {
        /// <summary>
        /// The point on the track and its axes. lateral points out of the ring, so side 1 is the
        /// outer leg and -1 the inner one. The height of p is that of the track, and each use
        /// replaces it.
        /// </summary>
        readonly Vector3 p, lateral, adelante;
        readonly Quaternion giro;

        public Caballete(float s)
        {
            PuntoAnilloTren(s, out p, out float rotY);
            giro = Turn.Yaw(rotY);
            lateral = giro.Apply(Vector3.UnitX);
            adelante = giro.Apply(Vector3.UnitZ);
        }

        /// <summary>
        /// Distance of a leg from the centre line: 1.15 at the top, 2.05 at the foot, about 1.58 at
        /// NUDO. The clamp stops the splay beyond either end.
        /// </summary>
        static float Apertura(float y) => 1.15f + 0.9f * Calc.Clamp01((TOPE_PATAS - y) / ALTO_PATAS);

        /// <summary>A point of a leg; they splay towards the ground.</summary>
        public Vector3 Pata(int lado, float y, float afuera = 0f) => (p + lateral * (lado * (Apertura(y) + afuera))) with { Y = y };

        public void Armar(KuvraLowPoly.Geometry g)
        {
            for (int lado = -1; lado <= 1; lado += 2) Viga(g, Pata(lado, PIE_PATAS), Pata(lado, TOPE_PATAS), adelante, 0.36f, 0.36f, PATA);
            g.Box(p with { Y = (TOPE_PATAS + PIE_PATAS) / 2f }, new(0.34f, ALTO_PATAS, 0.34f), PATA, giro);
            g.Box(p with { Y = 5.02f }, new(3.6f, 0.36f, 0.42f), CABEZAL, giro);
            g.Box(p with { Y = -0.1f }, new(5f, 0.3f, 0.44f), CABEZAL, giro);
            // The tie goes on the front of the legs and the crosses on the back, each 0.27 from
            // the middle. Legs reach 0.18 and planks are 0.14 thick, so they do not cut into each
            // other.
            g.Box(p with { Y = NUDO } + 0.27f * adelante, new(2f * Apertura(NUDO) + 0.5f, 0.3f, 0.14f), TIRANTE, giro);
            // One cross above the tie and one below, each stopping 0.1 from its centre height.
            Cruz(g, 4.69f, NUDO + 0.1f);
            Cruz(g, NUDO - 0.1f, 0.1f);
        }

        void Cruz(KuvraLowPoly.Geometry g, float arriba, float abajo)
        {
            Vector3 atras = -0.27f * adelante;
            Viga(g, Pata(-1, arriba) + atras, Pata(1, abajo) + atras, adelante, 0.3f, 0.14f, TIRANTE);
            Viga(g, Pata(1, arriba) + atras, Pata(-1, abajo) + atras, adelante, 0.3f, 0.14f, CRUZ_OSCURA);
        }

        public Vector3 Afuera(int lado) => lateral * lado;
    }

    static void Arriostrar(KuvraLowPoly.Geometry g, in Caballete antes, in Caballete este)
    {
        const float CARA = 0.27f;   // on the outer face of the legs
        for (int lado = -1; lado <= 1; lado += 2)
        {
            Viga(g, antes.Pata(lado, 4.54f, CARA), este.Pata(lado, 0.3f, CARA), este.Afuera(lado), 0.3f, 0.14f, CRUZ_OSCURA);
            Viga(g, antes.Pata(lado, 0.3f, CARA), este.Pata(lado, 4.54f, CARA), este.Afuera(lado), 0.3f, 0.14f, CRUZ_CLARA);
        }
    }

    /// <summary>
    /// The thickness grosor is measured along arriba, so that vector decides which way the flat
    /// side faces: along the track for crosses, outwards for braces.
    /// </summary>
    static void Viga(KuvraLowPoly.Geometry g, Vector3 a, Vector3 b, Vector3 arriba, float ancho, float grosor, Color col) =>
        g.Box((a + b) / 2f, new(ancho, grosor, (b - a).Length()), col, Turn.Look(b - a, arriba, Quaternion.Identity));

    // ── the bridge of the catalogue ─────────────────────────────────────────
    public static bool PuenteTrenBlender(Node via)
    {
        if (!HayPuenteBlender) return false;
        float P = PerimetroAnilloTren();
        int clave = Calc.Round(P * 10f);
        if (!cachePuenteBlender.TryGetValue(clave, out Mesh[]? mallas))
        {
            // The instance serves only to find the two meshes. They are tested after it is
            // destroyed, and a failure stores nothing in the cache.
            Node modelo = ModeloPuente!.Make();
            Mesh? tramo = MallaDe(modelo, "puente_tramo"), caballete = MallaDe(modelo, "puente_caballete");
            modelo.DestroyNow();
            if (!tramo.Alive() || !caballete.Alive())
            {
                Log.Warning("puente_tren sin puente_tramo/puente_caballete");
                return false;
            }
            cachePuenteBlender[clave] = mallas = HornearPuenteBlender(tramo, caballete, P);
        }
        Material mat = Fabrica.LitIA("puente_atlas", Color.White, 1f, 1f);
        for (int k = 0; k < mallas.Length; k++) new Node("PuenteTren_" + k, via).Add<MeshDrawer>().With(mallas[k], mat);
        return true;

        static Mesh? MallaDe(Node modelo, string nombre)
        {
            var piezas = new List<MeshDrawer>();
            modelo.CollectTree(piezas);
            return piezas.Find(d => d.Node.Name == nombre || d.Mesh?.Name == nombre)?.Mesh;
        }
    }

    /// <summary>Bends the straight parts around the ring, one span an arc and a trestle under every second one.</summary>
    public static Mesh[] HornearPuenteBlender(Mesh tramo, Mesh caballete, float P)
    {
        int n = ArcosVia();
        // Rounding the number of arcs makes them differ a little from 4.2 m. A perimeter of 971.32
        // in 231 arcs gives 4.205 each, a stretch of about 1.0012; without it the spans would not
        // meet.
        float estira = P / n / ARCO_VIA;
        var mallas = new Mesh[SECTORES_VIA];
        for (int sector = 0; sector < SECTORES_VIA; sector++)
        {
            var malla = new MallaEnObra(90_000);
            for (int k = 0; k < n; k++)
            {
                if (SectorDeArco(k, n) != sector) continue;
                Doblar(tramo, P * k / n);
                if ((k & 1) != 0) Doblar(caballete, P * k / n);
            }
            mallas[sector] = malla.Terminar("PuenteTrenBlender_" + sector);

            void Doblar(Mesh parte, float s0)
            {
                int primero = malla.Siguiente;
                for (int i = 0; i < parte.Positions.Length; i++)
                {
                    Vector3 v = parte.Positions[i];
                    // Each vertex finds its own point and heading, which is what bends the part. z
                    // = 2.1 lands at the start of the arc, 0 in its middle and -2.1 at its end; y
                    // = 0 lies at track height.
                    PuntoAnilloTren((ARCO_VIA / 2f - v.Z) * estira + s0, out Vector3 en, out float rotY);
                    // The part's z runs against the track. Without the half turn it would be mirrored, and so inside out.
                    Quaternion giro = Turn.Yaw(rotY + 180f);
                    // z is passed as 0 because the arc length has already used it. Arrays shorter
                    // than the positions fall back to plain defaults.
                    malla.Vertice(en + giro.Apply(new Vector3(v.X, v.Y, 0f)),
                        uv: i < parte.Uv.Length ? parte.Uv[i] : default,
                        normal: i < parte.Normals.Length ? giro.Apply(parte.Normals[i]) : Vector3.UnitY,
                        color: i < parte.Colors.Length ? parte.Colors[i] : Color.White);
                }
                // Indices count from the part's own first vertex, so each copy shifts them by
                // primero. All submeshes merge into one, as the bridge is drawn with a single
                // material.
                foreach (int[] t in parte.Submeshes)
                    for (int i = 0; i + 2 < t.Length; i += 3) malla.Triangulo(primero + t[i], primero + t[i + 1], primero + t[i + 2]);
            }
        }
        return mallas;
    }
}
