namespace Kuvra;

// The numbers of the light: one recipe of a late sun against the camera, and the index by which a town would choose its own.
public partial class KuvraMain
{
    /// <summary>Everything about light that a town could choose. All towns share one; every caller gets his own copy.</summary>
    public struct RecetaLuz
    {
        public string nombre;

        // Sun
        public Color solColor;
        public float solInt, solElev, solAzim;      // angles in degrees
        public bool sombrasSuaves;
        public float sombraFuerza;

        // Light from everywhere: final values, never converted
        public Color ambCielo, ambEcuador, ambSuelo;

        // Sky
        public Color skyCenit, skyMedio, skyHorizonte, skySol;
        public float tormenta, rayos;

        // Haze, metres
        public Color niebla;
        public float nieblaIni, nieblaFin;

        // A richer rig: carried, not applied
        public Color rimColor;
        public float rimFuerza;
        public Color fillColor;
        public float fillInt, fillElev, fillAzim;
        public Color backColor;
        public float backInt, backElev, backAzim;
        public Color kickColor;
        public float kickInt, kickElev, kickAzim;
        public float dofIni, dofFin, dofApertura;
        public Color bounceColor;
        public float bounceInt, bounceElev, bounceAzim;

        // Shadows, in texels
        public float biasProf, biasNormal;

        // Finished picture
        public float bloomUmbral, bloomInt, bloomIntMovil, bloomScatter;
        public float vineta, saturacion, exposicion, contraste;
        public Vector4 smhSombras, smhMedios, smhAltas;
        public float wbTemp;
    }

    static class Luces
    {
        public const float SIN_NIEBLA = 9000f;         // haze that starts here or beyond is none
        public const float BLOOM_UMBRAL_MAX = 0.98f;
        public const float APERTURA = 6.5f;            // f-number when the recipe has none
        public const float FOCO_INICIAL = 34f;         // metres
        public const float RAYOS_CIELO = 1.05f;
        public const float DISTANCIA_SOMBRAS = 260f;   // metres

        public static readonly RecetaLuz UNICA = new()
        {
            nombre = "UNICA",
            solColor = new(1f, 0.82f, 0.61f), solInt = 1.65f, solElev = 21f, solAzim = 237f, sombrasSuaves = true, sombraFuerza = 0.88f,
            ambCielo = new(0.2562f, 0.3035f, 0.3942f), ambEcuador = new(0.2070f, 0.2199f, 0.2588f),
            ambSuelo = new(0.1721f, 0.1583f, 0.1411f),
            skyCenit = new(0.52f, 0.36f, 0.65f), skyMedio = new(1f, 0.57f, 0.57f), skyHorizonte = new(1f, 0.81f, 0.48f),
            skySol = new(1f, 0.93f, 0.86f),
            tormenta = 0.3f, rayos = 0.55f,
            niebla = new(0.64f, 0.61f, 0.73f), nieblaIni = 180f, nieblaFin = 650f,
            rimColor = Color.Black, dofIni = 9999f, dofFin = 10000f, dofApertura = 4.5f,
            biasProf = 1f, biasNormal = 0.35f,
            bloomUmbral = 1.4f, bloomScatter = 0.45f,
            saturacion = 2f, exposicion = 0.12f, contraste = 16f,
            smhSombras = new(0.96f, 0.99f, 1.06f, 0f), smhMedios = new(1f, 1f, 1f, 0f), smhAltas = new(1.04f, 1.01f, 0.96f, 0f),
        };

        /// <summary>Fill lights without shadows. They stay where they are when the world is turned.</summary>
        public static readonly (string nombre, float fuerza, Color color, float elev, float azim)[] RIG =
        [
            // name        force  colour                   elev  azim
            ("LuzContra",  0f,    Color.White,             40f,  262f),
            ("LuzRelleno", 0.37f, new(1f, 0.81f, 0.47f),   10f,  308f),
            ("LuzKicker",  0f,    Color.White,             18f,  192f),
            ("LuzRebote",  0.1f,  new(1f, 0.88f, 0.76f),  -45f,  154f),
        ];
    }

    public const int RECETAS = 10;
    const int R_DIA_CLARO = 1, R_TORMENTA = 2, R_BRASA = 3, R_ATARDECER = 4, R_RURAL = 5, R_CREPUSCULO = 7, R_NOCHE_TORMENTA = 8;
    public static readonly string[] NOMBRE_RECETA =
        ["ACTUAL", "DIA_CLARO", "TORMENTA", "BRASA", "ATARDECER", "RURAL", "MEDIODIA", "CREPUSCULO", "NOCHE_TORMENTA", "TARDE_DORADA"];

    public static RecetaLuz Receta(ConfigPueblo? cfg) => Receta(RECETA_LUZ, cfg);
    public static RecetaLuz Receta(int idx, ConfigPueblo? cfg) => Luces.UNICA;

    /// <summary>How stormy the sky of this town is, 0 to 1.</summary>
    public static float TormentaActual => Calc.Clamp01(Luces.UNICA.tormenta);

    /// <summary>The recipe of a town by its number, 1 to 60.</summary>
    public static int RecetaDeParada(int nivel)
    {
        if (nivel > 59 || Campania.EsDiaDeFuria(nivel)) return R_TORMENTA;
        if (nivel < 4) return R_DIA_CLARO;
        bool deCampo = Campania.PUEBLOS.Length >= nivel
            && Campania.PUEBLOS[nivel - 1].perfil is PerfilPueblo.Rural or PerfilPueblo.Loma or PerfilPueblo.Bosque;
        if (deCampo) return R_RURAL;
        return (nivel / 3 & 1) == 1 ? R_DIA_CLARO : R_ATARDECER;
    }

    public static bool RecetaOscura(int rec) => rec is R_TORMENTA or R_BRASA or R_ATARDECER or R_CREPUSCULO or R_NOCHE_TORMENTA;
}
