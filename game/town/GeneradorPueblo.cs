namespace Kuvra;

/// <summary>
/// Builds the town of a match and describes it while it is played. This file holds the state of the town and the tables;
/// every build starts by resetting it, so that nothing of the last town leaks into the next.
/// </summary>
public static partial class GeneradorPueblo
{
    // ── measures of the street grid ─────────────────────────────────────────
    public const float PASO = 25f;                         // metres from block to block
    public const float CALLE = 7f, MEDIA_CALLE = 3.5f;     // an asphalt street and its half
    public const float INTERIOR = 18f;                     // side of a block between its streets
    public const float CURVATURA = 0.00042f;               // distant scenery sinks by this times the squared distance

    // ── profiles of a town, and zones of its blocks ─────────────────────────
    public const int
        P_CLASICO = PerfilPueblo.Clasico, P_RIO = PerfilPueblo.Rio, P_CENTRO = PerfilPueblo.Centro, P_RURAL = PerfilPueblo.Rural,
        P_COSTA = PerfilPueblo.Costa, P_INDUSTRIAL = PerfilPueblo.Industrial, P_LOMA = PerfilPueblo.Loma, P_BOSQUE = PerfilPueblo.Bosque;

    public const int
        Z_CASAS = 0, Z_EDIF = 1, Z_EDIF_BAJO = 2, Z_TORRE = 3, Z_IGLESIA = 4, Z_CANCHA = 5,
        Z_INDUS = 6, Z_CAMPO = 7, Z_CHACRA = 8, Z_AGUA = 9, Z_RIBERA = 10, Z_COSTANERA = 11,
        Z_PLAYON = 12, Z_PARQUE = 13, Z_COMERCIAL = 14, Z_CLUB = 15, Z_BOSQUE = 16, Z_TALA = 17;

    // ── the town being played ───────────────────────────────────────────────
    /// <summary>Half the side of the town square, metres.</summary>
    public static float MITAD = 108f;

    /// <summary>Centre lines of the streets, the same along both axes: 12.5, -12.5, 37.5, ... or only 0.</summary>
    public static readonly List<float> CallesCoords = [];

    public static int Perfil;
    public static int semPueblo;

    /// <summary>Rings of blocks around the plaza; 0 is the town with a single street.</summary>
    public static int radioActual;

    /// <summary>How grey the facades are.</summary>
    public static float grisura;

    /// <summary>The bounds count only while this is true; a town without a lake leaves the old ones.</summary>
    public static bool HayLago;
    public static float LagoX0, LagoX1, LagoZ0, LagoZ1;

    public static readonly List<(int gx, int gz)> celdasAgua = [], celdasTerraza = [];
    public static float terrazaActual;
    public static readonly List<Vector3> zonasVerdes = [], parques = [];

    /// <summary>World places on the water that boats, docks and reeds have taken.</summary>
    public static readonly List<Vector3> ocupadosAgua = [];
    public static int contBotes;

    /// <summary>What hides the storm from the camera. The owners stand in a parallel list.</summary>
    public static readonly List<Obstructor> Obstructores = [];
    public static readonly List<Succionable> ObstructorDuenio = [];

    public static Succionable? BotinActual;
    public static int ClaseBotin;
    public static Node? Candado;

    public static int chimeneasHumo;
    public static bool hitoTorrePuesta;
    public static int lucesPuntuales;
    public static readonly List<Vector3> posGruas = [];
    public static int contArbolCopa;
    public static Material? matTierraRural, mataPastoRural;

    public static readonly Dictionary<long, int> plantillaElegida = [];
    public static int piezasOmitidas;

    // ── tables ──────────────────────────────────────────────────────────────
    /// <summary>Streets may use pieces of the model catalogue.</summary>
    public static readonly bool CaminosBlender = true;

    public static readonly Color[] paletaEdificios =
    [
        new(0.87f, 0.81f, 0.72f), new(0.78f, 0.72f, 0.66f), new(0.70f, 0.74f, 0.79f), new(0.85f, 0.68f, 0.58f), new(0.73f, 0.63f, 0.58f),
        new(0.66f, 0.73f, 0.68f), new(0.81f, 0.76f, 0.60f), new(0.62f, 0.66f, 0.75f), new(0.88f, 0.74f, 0.70f), new(0.58f, 0.61f, 0.65f),
    ];

    public static readonly Color[] paletaRemeras =
        [Paleta.Coral, Paleta.Lavanda, Paleta.Crema, Paleta.Turquesa, Paleta.Violeta, Paleta.Magenta];

    public static readonly Color[] paletaFlores =
        [new(0.95f, 0.35f, 0.45f), new(0.95f, 0.75f, 0.25f), new(0.65f, 0.45f, 0.90f), new(0.98f, 0.55f, 0.75f), new(0.98f, 0.95f, 0.92f)];

    /// <summary>Red, amber, green.</summary>
    public static readonly Color[] colsSemaforo = [new(1f, 0.25f, 0.2f), new(1f, 0.8f, 0.2f), new(0.3f, 0.95f, 0.4f)];

    /// <summary>From a cell of any grid to the four beside it.</summary>
    public static readonly (int dx, int dz)[] VECINOS = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    /// <summary>Where a block has room between its plots, from its centre.</summary>
    public static readonly Vector2[] HUECOS_MANZANA = [new(0f, 7f), new(0f, -7f), new(7f, 0f), new(-7f, 0f)];

    public static readonly Color
        uHormigon = new(0.70f, 0.69f, 0.66f), uChapa = new(0.68f, 0.71f, 0.74f), uHierro = new(0.24f, 0.26f, 0.30f),
        uMadera = new(0.72f, 0.48f, 0.26f), uMaderaOsc = new(0.50f, 0.32f, 0.20f);

    // ── small questions ─────────────────────────────────────────────────────
    /// <summary>Towns by the water gather their ponds into one lake.</summary>
    public static bool UsaLago => Perfil == P_COSTA;

    /// <summary>The street nearest to the centre, as a distance; 0 without streets.</summary>
    public static float CalleCentral()
    {
        float cerca = float.MaxValue;
        for (int i = 0; i < CallesCoords.Count; i++) cerca = MathF.Min(cerca, MathF.Abs(CallesCoords[i]));
        return CallesCoords.Count == 0 ? 0f : cerca;
    }

    /// <summary>How far beyond the town square a row of the landscape lies.</summary>
    public static float GapFila(int fila)
    {
        float primera = (MITAD - 34f) * 0.08f + 10.5f;
        return fila switch { 0 => primera, 1 => primera + 9f, 2 => primera + 19.5f, _ => primera + 32f };
    }

    /// <summary>The nearest place on the ground that lies so many metres inside the edge of town.</summary>
    public static Vector3 EnElPueblo(Vector3 p, float borde)
    {
        float limite = MITAD - borde;
        return new(Calc.Clamp(p.X, -limite, limite), 0f, Calc.Clamp(p.Z, -limite, limite));
    }

    /// <summary>The upright world box around all meshes on a node and below it; false when there is none.</summary>
    public static bool CajaEnMundo(Node nodo, bool conInactivos, out Bounds caja)
    {
        bool hay = false;
        caja = default;
        Sumar(nodo, conInactivos, ref hay, ref caja);
        return hay;

        static void Sumar(Node n, bool conInactivos, ref bool hay, ref Bounds caja)
        {
            if (!conInactivos && !n.ActiveInTree) return;
            if (n.Get<MeshDrawer>() is { } d && d.Mesh.Alive())
            {
                caja = hay ? caja.With(d.WorldBounds) : d.WorldBounds;
                hay = true;
            }
            for (int i = 0; i < n.ChildCount; i++) Sumar(n[i], conInactivos, ref hay, ref caja);
        }
    }
}
