using static Kuvra.Utileria;

namespace Kuvra;

/// <summary>
/// What the storm can put on. A hat stands on y = 0 and looks along +z; an accessory lies round the face's middle, whose eyes
/// stand at x = ±1.1 and end at z = 2.2.
/// </summary>
static partial class Guardarropa
{
    // By number of the option; 0 is nothing.
    static readonly Func<Parte[]>[] SOMBREROS =
    [
        SombreroGorrita, SombreroGalera, SombreroGaucho, SombreroCorona, SombreroBoina,
        SombreroMate, SombreroCasco, SombreroBruja, SombreroChef, SombreroPirata,
    ];

    static readonly Func<Parte[]>[] ACCESORIOS =
        [AccesorioSol, AccesorioNerd, AccesorioAntifaz, AccesorioBigote, AccesorioMonio, AccesorioParche, AccesorioMonoculo];

    const int GORRITA = 1, GAUCHO = 3, BOINA = 5, CASCO = 7;
    const float LADEO_BOINA = 8f;   // degrees: a beret sits to one side

    // Colours that several of them share.
    static readonly Color ORO = new(1f, 0.8f, 0.2f), ORO_VIEJO = new(0.72f, 0.5f, 0.08f);
    static readonly Color ROJO = new(0.85f, 0.2f, 0.2f), BORDO = new(0.62f, 0.11f, 0.14f);
    static readonly Color NEGRO = new(0.15f, 0.15f, 0.19f), GRIS = new(0.28f, 0.28f, 0.35f), METAL = new(0.62f, 0.65f, 0.71f);
    static readonly Color CREMA = new(0.97f, 0.93f, 0.84f), BLANCO = new(0.97f, 0.96f, 0.94f);

    /// <summary>So low that the storm's rim would hide it.</summary>
    public static bool EsChato(int sombrero) => sombrero is GORRITA or GAUCHO or BOINA or CASCO;

    public static void PonerSombrero(Node raiz, int idx)
    {
        if (idx == BOINA) raiz = new Node("Cuerpo", raiz) { LocalEuler = new(0f, 0f, LADEO_BOINA) };
        Poner(raiz, SOMBREROS, idx);
    }

    public static void PonerAccesorio(Node raiz, int idx) => Poner(raiz, ACCESORIOS, idx);

    static void Poner(Node raiz, Func<Parte[]>[] modelos, int idx)
    {
        if (idx >= 1 && idx <= modelos.Length) Colgar(raiz, modelos[idx - 1]());
    }
}
