namespace Kuvra;

// Cars, buses, trucks, rowing boats.
public static partial class GeneradorPueblo
{
    public static readonly Color
        acOscuro = new(0.18f, 0.18f, 0.21f),
        acPlata = new(0.74f, 0.75f, 0.78f),
        acBlanco = new(0.95f, 0.95f, 0.92f),
        acGoma = new(0.13f, 0.13f, 0.15f),
        acLlanta = new(0.78f, 0.79f, 0.82f),
        acVidrio = new(0.64f, 0.8f, 0.9f);

    public static readonly Color[] paletaAutos = [Paleta.Coral, Paleta.Turquesa, Paleta.Naranja, Paleta.Violeta, Paleta.Hueso, Paleta.Carbon];

    public static void Auto(Node padre, int i, bool colectivo) { }
    public static Mesh MallaCuerpoAuto(int ci) => new("autoCuerpo_");
    public static Mesh MallaVidriosAuto() => new("autoVidrios");
    public static Mesh MallaRuedasAuto(string clave, float px, float pz, float ancho) => new(clave);
    public static Mesh MallaCuerpoColectivo(int ci) => new("coleCuerpo_");
    public static Mesh MallaVidriosColectivo() => new("coleVidrios");

    public static void Camion(Node padre, Vector3 pos, float rotY) { }
    public static Mesh MallaCajaCamionChapa() => new("cajaCamion_t5");
    public static Mesh MallaCajaCamionMadera() => new("cajaCamion_t3");
    public static Mesh MallaVidriosCamion() => new("vidriosCamion");
    public static Mesh MallaRuedasCamion() => new("ruedasCamion");

    public static void Bote(Node padre, Vector3 pos, float rotY, int variante) { }
}
