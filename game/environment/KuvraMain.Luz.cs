namespace Kuvra;

/// <summary>The light of a match: one recipe of a late sun against the camera, the sky, the haze and the finished picture.</summary>
public partial class KuvraMain
{
    /// <summary>Everything about light that a town could choose. All towns share one.</summary>
    public struct RecetaLuz
    {
        public string nombre;

        // Sun
        public Color solColor;
        public float solInt, solElev, solAzim;      // degrees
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

        // Fields of a richer rig, carried but not applied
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

    public const int RECETAS = 10;
    public static readonly string[] NOMBRE_RECETA =
        ["ACTUAL", "DIA_CLARO", "TORMENTA", "BRASA", "ATARDECER", "RURAL", "MEDIODIA", "CREPUSCULO", "NOCHE_TORMENTA", "TARDE_DORADA"];

    public static float TormentaActual => 0.3f;

    public void ConstruirAmbiente() { }
    public static RecetaLuz Receta(ConfigPueblo? cfg) => Receta(RECETA_LUZ, cfg);
    public static RecetaLuz Receta(int idx, ConfigPueblo? cfg) => default;
    public void AplicarLuzDePerfil(ConfigPueblo? cfg) { }
    public void ActualizarSolDelCielo() { }
    public void AplicarPostDeReceta(in RecetaLuz r) { }
    public void AplicarReceta() { }
    public void RepintarAmbiente() { }
    public static int RecetaDeParada(int nivel) => 4;
    public static bool RecetaOscura(int rec) => rec is 2 or 3 or 4 or 7 or 8;
    public static Color ConLuma(Color c, float objetivo) => c;
    public static Texture CookieSol() => cookieSol ??= Texture.White;
}
