/*
 * Builds a pigeon as one node with two meshes: the bulk of body and head, and the details laid
 * over it. Paloma lets the place choose the plumage, takes the pieces from BultoDePaloma and
 * DetalleDePaloma, and then adds behaviour and a PropLOD. Both meshes are built once per plumage
 * under keys that end in its index, so the lists may depend on nothing but their Plumaje.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// A pigeon in one of three plumages. It faces +z.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// Cuerpo, Cabeza and Tornasol colour the bulk, the other five the details. Primaria serves
    /// both the flight feathers and the tail.
    /// </summary>
    sealed record Plumaje(Color Cuerpo, Color Cabeza, Color Tornasol, Color Ala, Color Primaria, Color Pico, Color Cera, Color Patas);

    static readonly Plumaje[] PLUMAJES =
    [
        // blue-grey
        new(Cuerpo:   Rgb(0.74, 0.77, 0.85), Cabeza: Rgb(0.52, 0.56, 0.70), Tornasol: Rgb(0.22, 0.72, 0.58), Ala:   Rgb(0.40, 0.44, 0.58),
            Primaria: Rgb(0.26, 0.29, 0.40), Pico:   Rgb(0.95, 0.58, 0.20), Cera:     Rgb(0.92, 0.90, 0.94), Patas: Rgb(0.88, 0.32, 0.34)),
        // dark
        new(Cuerpo:   Rgb(0.50, 0.53, 0.60), Cabeza: Rgb(0.36, 0.39, 0.47), Tornasol: Rgb(0.62, 0.34, 0.74), Ala:   Rgb(0.26, 0.28, 0.35),
            Primaria: Rgb(0.16, 0.17, 0.22), Pico:   Rgb(0.30, 0.30, 0.34), Cera:     Rgb(0.85, 0.84, 0.88), Patas: Rgb(0.86, 0.36, 0.34)),
        // fawn
        new(Cuerpo:   Rgb(0.88, 0.80, 0.70), Cabeza: Rgb(0.78, 0.68, 0.60), Tornasol: Rgb(0.86, 0.52, 0.46), Ala:   Rgb(0.62, 0.50, 0.40),
            Primaria: Rgb(0.42, 0.32, 0.26), Pico:   Rgb(0.28, 0.26, 0.28), Cera:     Rgb(0.94, 0.92, 0.90), Patas: Rgb(0.90, 0.42, 0.38)),
    ];

    public static void Paloma(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Paloma", padre, pos);
        // Must be a valid index of PLUMAJES; the count comes from the array, so a new row needs no
        // change here.
        int v = VarianteDePos(pos, PLUMAJES.Length);
        Node bulto = PiezaDeProp(raiz, "PalomaBulto", "palomaBulto_" + v, sombra: false, b => b.Poner(BultoDePaloma(PLUMAJES[v])));
        // Only the bulk gets volume normals, so a piece moved between the two lists also changes
        // its shading.
        Fabrica.NormalesDeVolumen(bulto, new(0f, 0.17f, 0.02f), mezcla: 0.55f);
        PiezaDeProp(raiz, "PalomaDetalle", "palomaDet_" + v, sombra: false, b => b.Poner(DetalleDePaloma(PLUMAJES[v])));
        raiz.Add<PalomaNPC>();
        raiz.Tragable("Paloma");
        PropLOD.Poner(raiz, distancia: 70f);
    }

    /// <summary>
    /// The body is a prism laid almost flat: turned 84 degrees, its foot at z -0.15 is the rear,
    /// and its top reaches z 0.17, under the head.
    /// </summary>
    static Trozo[] BultoDePaloma(Plumaje p) =>
    [
        //     sides   x  y       z       height radii: foot, top
        Prisma(8,    V(0, 0.135, -0.15),  0.32,  0.07,  0.088, p.Cuerpo, giro: Giro(84, 0, 0)),      // body
        Prisma(6,    V(0, 0.185,  0.155), 0.105, 0.058, 0.05,  p.Cabeza, fase: 0, Giro(10, 0, 0)),   // head
        Cubo(0, 0.203, 0.148, 0.126, 0.05, 0.118, p.Tornasol, gx: 10),                               // sheen of the neck
    ];

    /// <summary>
    /// Par gives s either sign, so turns about y and z carry it too, or the two sides would not
    /// mirror. The eye bar is 0.132 wide and the head at most 0.116, so it shows on both sides. The
    /// legs end at y 0, which puts the origin on the ground.
    /// </summary>
    static Trozo[] DetalleDePaloma(Plumaje p) =>
    [
        //       x          y       z      width  height depth
        .. Par(s =>
        [
            Cubo(0.072 * s, 0.19,  -0.03,  0.05,  0.095, 0.26,  p.Ala, gy: -3 * s, gz: -22 * s),       // wing
            Cubo(0.02 * s,  0.212, -0.18,  0.032, 0.026, 0.2,   p.Primaria, gy: 13 * s, gz: -6 * s),   // flight feathers
        ]),
        Prisma(4, V(0, 0.235, 0.2), alto: 0.075, radio: 0.021, radioArriba: 0, p.Pico, fase: 45, Giro(90, 0, 0)),   // beak
        Cubo(    0,         0.25,   0.225, 0.04,  0.026, 0.03,  p.Cera),                               // cere
        Cubo(    0,         0.255,  0.185, 0.132, 0.024, 0.024, Rgb(0.08, 0.08, 0.1)),                 // eyes: one bar through the head
        Cubo(    0,         0.15,  -0.244, 0.052, 0.016, 0.19,  p.Primaria, gx: 6),                    // tail: middle
        Cubo(    0.028,     0.15,  -0.24,  0.052, 0.016, 0.19,  p.Primaria, gx: 6, gy: -17),           // right
        Cubo(   -0.028,     0.15,  -0.24,  0.052, 0.016, 0.19,  p.Primaria, gx: 6, gy: 17),            // left
        Cubo(   -0.03,      0.042,  0.02,  0.02,  0.084, 0.02,  p.Patas),                              // left leg
        Cubo(    0.03,      0.042,  0.02,  0.02,  0.084, 0.02,  p.Patas),                              // right leg
    ];
}
