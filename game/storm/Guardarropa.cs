using static Kuvra.Utileria;

namespace Kuvra;

/// <summary>
/// What the storm can put on. A hat stands on y = 0 and looks along +z; an accessory lies round the face's middle, whose eyes
/// stand at x = ±1.1 and end at z = 2.2.
/// </summary>
static partial class Guardarropa
{
    // Colours that several of them share.
    static readonly Color ORO = new(1f, 0.8f, 0.2f), ORO_VIEJO = new(0.72f, 0.5f, 0.08f);
    static readonly Color ROJO = new(0.85f, 0.2f, 0.2f), BORDO = new(0.62f, 0.11f, 0.14f);
    static readonly Color NEGRO = new(0.15f, 0.15f, 0.19f), GRIS = new(0.28f, 0.28f, 0.35f), METAL = new(0.62f, 0.65f, 0.71f);
    static readonly Color CREMA = new(0.97f, 0.93f, 0.84f), BLANCO = new(0.97f, 0.96f, 0.94f);

    public static void Poner(Node raiz, Skins.Opcion prenda)
    {
        if (prenda.ladeo != 0f) raiz = new Node("Cuerpo", raiz) { LocalEuler = new(0f, 0f, prenda.ladeo) };
        if (prenda.modelo != null) Colgar(raiz, prenda.modelo());
    }
}
