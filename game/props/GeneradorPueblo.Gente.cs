using static Kuvra.Trozo;

namespace Kuvra;

// Townspeople and animals.
public static partial class GeneradorPueblo
{
    public static readonly Color[] pielesVecino = [new(0.98f, 0.82f, 0.68f), new(0.85f, 0.62f, 0.45f), new(0.55f, 0.38f, 0.26f)];

    /// <summary>The block being built stands on a terrace.</summary>
    public static bool EnTerraza => terrazaActual > 0.01f;

    /// <summary>A person without a given shirt draws one.</summary>
    static readonly Color SIN_CAMISETA = default;

    /// <param name="camisetaForzada">The shirt, or <see cref="SIN_CAMISETA"/>.</param>
    public static void Persona(Node padre, Vector3 pos, Color camisetaForzada)
    {
        Node raiz = Fabrica.Vacio("Vecino", padre, pos);
        Color remera = ((Vector4)camisetaForzada).LengthSquared() < 1e-10f ? paletaRemeras[Rng.Range(0, paletaRemeras.Length)] : camisetaForzada;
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
        float r = Rng.Unit();
        Animal("Perrito", padre, pos, r < 0.34f ? 0 : r < 0.67f ? 1 : 2);
    }

    static void Animal(string tipo, Node padre, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio(tipo, padre, pos);
        if (KuvraLowPoly.Activo) KuvraLowPoly.Creature(raiz, tipo, variante); else AnimalDeBloques(raiz, tipo, pos, variante);
    }

    // ── pigeons ─────────────────────────────────────────────────────────────
    sealed record Plumaje(Color Cuerpo, Color Cabeza, Color Tornasol, Color Ala, Color Primaria, Color Pico, Color Cera, Color Patas);

    static readonly Plumaje[] PLUMAJES =
    [
        new(Rgb(0.74, 0.77, 0.85), Rgb(0.52, 0.56, 0.70), Rgb(0.22, 0.72, 0.58), Rgb(0.40, 0.44, 0.58), Rgb(0.26, 0.29, 0.40), Rgb(0.95, 0.58, 0.20), Rgb(0.92, 0.90, 0.94), Rgb(0.88, 0.32, 0.34)),
        new(Rgb(0.50, 0.53, 0.60), Rgb(0.36, 0.39, 0.47), Rgb(0.62, 0.34, 0.74), Rgb(0.26, 0.28, 0.35), Rgb(0.16, 0.17, 0.22), Rgb(0.30, 0.30, 0.34), Rgb(0.85, 0.84, 0.88), Rgb(0.86, 0.36, 0.34)),
        new(Rgb(0.88, 0.80, 0.70), Rgb(0.78, 0.68, 0.60), Rgb(0.86, 0.52, 0.46), Rgb(0.62, 0.50, 0.40), Rgb(0.42, 0.32, 0.26), Rgb(0.28, 0.26, 0.28), Rgb(0.94, 0.92, 0.90), Rgb(0.90, 0.42, 0.38)),
    ];

    public static void Paloma(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Paloma", padre, pos);
        int v = VarianteDePos(pos, PLUMAJES.Length);
        Plumaje p = PLUMAJES[v];
        Node bulto = PiezaDeProp(raiz, "PalomaBulto", "palomaBulto_" + v, false, b => b.Poner(
            Prisma(8, V(0, 0.135, -0.15), 0.32, 0.07, 0.088, p.Cuerpo, 22.5, Giro(84, 0, 0)),
            Prisma(6, V(0, 0.185, 0.155), 0.105, 0.058, 0.05, p.Cabeza, 0, Giro(10, 0, 0)),
            Cubo(0, 0.203, 0.148, 0.126, 0.05, 0.118, p.Tornasol, 10)));
        Fabrica.NormalesDeVolumen(bulto, new(0f, 0.17f, 0.02f), 0.55f);
        PiezaDeProp(raiz, "PalomaDetalle", "palomaDet_" + v, false, b => b.Poner(
        [
            .. Par(s =>
            [
                Cubo(0.072 * s, 0.19, -0.03, 0.05, 0.095, 0.26, p.Ala, 0, -3 * s, -22 * s),
                Cubo(0.02 * s, 0.212, -0.18, 0.032, 0.026, 0.2, p.Primaria, 0, 13 * s, -6 * s),
            ]),
            Prisma(4, V(0, 0.235, 0.2), 0.075, 0.021, 0, p.Pico, 45, Giro(90, 0, 0)),
            Cubo(0, 0.25, 0.225, 0.04, 0.026, 0.03, p.Cera),
            Cubo(0, 0.255, 0.185, 0.132, 0.024, 0.024, Rgb(0.08, 0.08, 0.1)),
            Cubo(0, 0.15, -0.244, 0.052, 0.016, 0.19, p.Primaria, 6),
            Cubo(0.028, 0.15, -0.24, 0.052, 0.016, 0.19, p.Primaria, 6, -17),
            Cubo(-0.028, 0.15, -0.24, 0.052, 0.016, 0.19, p.Primaria, 6, 17),
            .. Par(s => [Cubo(0.03 * s, 0.042, 0.02, 0.02, 0.084, 0.02, p.Patas)]),
        ]));
        raiz.Add<PalomaNPC>();
        raiz.Tragable("Paloma", 1, 15, esMovil: true);
        PropLOD.Poner(raiz, 70f);
    }
}
