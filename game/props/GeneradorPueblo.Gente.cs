/*
 * Places townspeople and animals, each under a fresh node that is then filled by the low-poly or
 * the block builder. Looks come from two sources: shirts, skins and dogs are drawn from Rng, while
 * farm animals and the low-poly human take their variant from the position.
 */
namespace Kuvra;

// Townspeople and animals.
public static partial class GeneradorPueblo
{
    public static readonly Color[] pielesVecino = [new(0.98f, 0.82f, 0.68f), new(0.85f, 0.62f, 0.45f), new(0.55f, 0.38f, 0.26f)];

    /// <summary>The block being built stands on a terrace.</summary>
    public static bool EnTerraza => terrazaActual > 0.01f;

    /// <summary>A person without a given shirt draws one.</summary>
    public static readonly Color SIN_CAMISETA = default;

    /// <param name="camisetaForzada">The shirt, or <see cref="SIN_CAMISETA"/>.</param>
    public static void Persona(Node padre, Vector3 pos, Color camisetaForzada)
    {
        Node raiz = Fabrica.Vacio("Vecino", padre, pos);
        // Measures all four channels, so opaque black still counts as a given shirt, its alpha
        // being 1.
        bool sinCamiseta = ((Vector4)camisetaForzada).LengthSquared() < 1e-10f;
        // Draws only when no shirt is given; a forced one uses one number less and shifts what
        // later draws from Rng receive.
        Color remera = sinCamiseta ? paletaRemeras[Rng.Range(0, paletaRemeras.Length)] : camisetaForzada;
        Color piel = pielesVecino[Rng.Range(0, pielesVecino.Length)];
        if (KuvraLowPoly.Activo) KuvraLowPoly.Human(raiz, remera, piel, KuvraLowPoly.VarianteEn(pos, 7.3f, 11.7f) % 8);
        else PersonaDeBloques(raiz, pos, remera, piel);
    }

    // ── farm animals and dogs ───────────────────────────────────────────────
    public static void Vaca(Node padre, Vector3 pos) => Animal("Vaca", padre, pos, KuvraLowPoly.VarianteEn(pos, 5.1f, 9.3f));
    public static void Oveja(Node padre, Vector3 pos) => Animal("Oveja", padre, pos, KuvraLowPoly.VarianteEn(pos, 8.9f, 3.7f));
    public static void Chancho(Node padre, Vector3 pos) => Animal("Chancho", padre, pos, KuvraLowPoly.VarianteEn(pos, 6.7f, 4.3f));

    public static void Perro(Node padre, Vector3 pos)
    {
        // Splits the draw into near thirds: 0.2 gives variant 0, 0.5 gives 1, 0.9 gives 2.
        float r = Rng.Unit();
        Animal("Perrito", padre, pos, r < 0.34f ? 0 : r < 0.67f ? 1 : 2);
    }

    /// <summary>
    /// tipo names the node and also tells the builders which animal to make, so changing it changes
    /// both.
    /// </summary>
    static void Animal(string tipo, Node padre, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio(tipo, padre, pos);
        if (KuvraLowPoly.Activo) KuvraLowPoly.Creature(raiz, tipo, variante);
        else AnimalDeBloques(raiz, tipo, pos, variante);
    }
}
