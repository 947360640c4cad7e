/*
 * Builds neighbours, dogs, cows, pigs and sheep from coloured boxes and prisms. PersonaDeBloques
 * and AnimalDeBloques are given a root node, hang the meshes below it, add the behaviour component
 * and mark the root with Tragable. People and cows are one rigid mesh and dogs are two, while pigs
 * and sheep get separate nodes for head and legs, placed at neck and hips so that they can turn
 * there. Mesh keys carry the variant numbers that shape or colour depend on, so a new source of
 * variation has to enter the key as well.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// People and animals of boxes. People and dogs look to +z, farm animals to +x.
public static partial class GeneradorPueblo
{
    // ── people ──────────────────────────────────────────────────────────────
    const int CON_GORRA = 0, CON_MOCHILA = 2, PELO_LARGO = 3;

    /// <summary>
    /// Cap, backpack or long hair follow from the position, so a neighbour at the same place looks
    /// the same each time. Shirt and skin are the caller's choice.
    /// </summary>
    static void PersonaDeBloques(Node raiz, Vector3 pos, Color remera, Color piel)
    {
        // The 4 matches the rows of VECINOS_DE_BLOQUES. IndexOf gives -1 for a skin that is not in
        // pielesVecino, and all such skins would share one key, so take the colour from that list.
        int va = KuvraLowPoly.VarianteEn(pos, 7.3f, 11.7f) % 4, s = Array.IndexOf(pielesVecino, piel);
        // Packs the shirt into one number in base 6: each channel, from 0 to 1, is rounded to a
        // digit from 0 to 5. A shirt of (0.8, 0.4, 0.2) gives 4, 2, 1 and so 144 + 12 + 1 = 157.
        // Shirts that round alike share a key, which keeps the number of different meshes down.
        int tela = 36 * Calc.Round(5f * remera.R) + 6 * Calc.Round(5f * remera.G) + Calc.Round(5f * remera.B);
        PiezaDeProp(raiz, "Cuerpo", $"vecino_{tela}_{s}_{va}", sombra: true, b => b.Poner(Vecino(va, remera, piel)));
        raiz.Add<PersonaNPC>();
        raiz.Tragable("Vecino");
    }

    /// <summary>
    /// The row is the variant number, so the order must agree with CON_GORRA, CON_MOCHILA and
    /// PELO_LARGO. Row 1 has no constant because it wears nothing extra.
    /// </summary>
    static readonly (Color pantalon, Color pelo)[] VECINOS_DE_BLOQUES =
    [
        // trousers             hair
        (Rgb(0.3, 0.4, 0.6),    Rgb(0.25, 0.18, 0.12)),   // with a cap
        (Rgb(0.3, 0.4, 0.6),    Rgb(0.16, 0.12, 0.1)),
        (Rgb(0.34, 0.32, 0.3),  Rgb(0.25, 0.18, 0.12)),   // with a backpack
        (Rgb(0.22, 0.28, 0.24), Rgb(0.52, 0.36, 0.16)),   // with long hair
    ];

    /// <summary>
    /// The figure stands with its soles at y = 0 and reaches 1.23 at the top of the hair. va must
    /// be 0 to 3, since it indexes the table directly.
    /// </summary>
    static Trozo[] Vecino(int va, Color remera, Color piel)
    {
        var (pantalon, pelo) = VECINOS_DE_BLOQUES[va];
        // A cube is placed by its centre, a prism by the middle of its base. Thigh and shin
        // overlap, from 0.15 to 0.17, so the knee shows no gap. Par mirrors its parts by the sign
        // c; only the forearms differ, tilted 16 on one side and -8 on the other, which breaks the
        // stiff symmetry.
        return
        [
            //           Cubo: x          y       z      width  height depth
            //         Prisma: x          y       z      height radius top
            .. Par(c =>
            [
                          Cubo(0.115 * c, 0.27,   0.005, 0.155, 0.24,  0.175, pantalon, gz: 3 * c),         // thigh
                          Cubo(0.125 * c, 0.1,    0,     0.14,  0.14,  0.16,  Tono(pantalon, 0.9f)),        // shin
                          Cubo(0.125 * c, 0.032,  0.03,  0.16,  0.065, 0.24,  Rgb(0.2, 0.16, 0.14)),        // shoe
            ]),
                          Cubo(0,         0.44,   0,     0.42,  0.1,   0.26,  Rgb(0.18, 0.14, 0.12)),       // belt
                          Cubo(0,         0.63,   0,     0.46,  0.3,   0.27,  remera),                      // torso
                          Cubo(0,         0.8,    0,     0.52,  0.1,   0.29,  Tono(remera, 1.05f)),         // shoulders
                          Cubo(0,         0.88,   0,     0.19,  0.07,  0.19,  piel),                        // neck
            .. Par(c =>
            [
                          Cubo(0.3 * c,   0.69,   0,     0.115, 0.24,  0.135, remera, gz: 7 * c),           // sleeve
                          Cubo(0.325 * c, 0.5,    0.03,  0.105, 0.2,   0.12,  piel, gx: c < 0 ? 16 : -8),   // forearm
                          Cubo(0.325 * c, 0.385,  0.055, 0.115, 0.095, 0.13,  Tono(piel, 0.94f)),           // hand
            ]),
                   Prisma(8, V(0,         0.92,   0),    0.22,  0.175, 0.185, piel, fase: 22),              // head: it ends in the hair
                   Prisma(8, V(0,         1.13,   0),    0.1,   0.192, 0.15,  pelo, fase: 22),              // hair
                          Cubo(0,         1.115,  0.145, 0.3,   0.075, 0.1,   pelo),                        // fringe
            .. Si(va == PELO_LARGO,
                Par(c => [Cubo(0.175 * c, 1,     -0.01,  0.07,  0.2,   0.2,   pelo)])),                     // long hair
            .. Par(c =>  [Cubo(0.075 * c, 1.005,  0.175, 0.05,  0.055, 0.03,  Rgb(0.09, 0.08, 0.1))]),      // eyes
                          Cubo(0,         0.955,  0.185, 0.045, 0.04,  0.03,  Tono(piel, 0.88f)),           // nose
            .. Si(va == CON_MOCHILA,
            [
                          Cubo(0,         0.66,  -0.2,   0.32,  0.34,  0.14,  Rgb(0.62, 0.28, 0.24)),       // backpack
                          Cubo(0,         0.79,  -0.2,   0.33,  0.06,  0.15,  Rgb(0.42, 0.19, 0.16)),       // its flap
            ]),
            .. Si(va == CON_GORRA,
            [
                   Prisma(8, V(0,         1.115,  0),    0.075, 0.196, 0.17,  remera, fase: 22),            // cap
                          Cubo(0,         1.125,  0.2,   0.24,  0.035, 0.16,  Tono(remera, 0.85f)),         // its brim
            ]),
        ];

        // An empty array adds nothing to the list around it. The pieces are built before the call
        // even when they are dropped, so their expressions must work for all variants.
        static Trozo[] Si(bool lleva, Trozo[] filas) => lleva ? filas : [];
    }

    // ── animals ─────────────────────────────────────────────────────────────
    /// <param name="variante">A number that belongs to the place; of a dog its coat.</param>
    static void AnimalDeBloques(Node raiz, string tipo, Vector3 pos, int variante)
    {
        // A type that is none of the three named ones becomes a sheep, without an error.
        switch (tipo)
        {
            // The dog's variante is used as an index without a remainder, so it must already be 0
            // to 2; the collar is drawn separately from the position. The other animals take the
            // remainder by 3, which for pigs and sheep needs a number that is not negative.
            case "Perrito": PerroDeBloques(raiz, variante, VarianteDePos(pos, 3)); break;
            case "Vaca": VacaDeBloques(raiz, variante % 3); break;
            case "Chancho": ChanchoDeBloques(raiz, variante % 3); break;
            default: OvejaDeBloques(raiz, variante % 3); break;
        }
    }

    sealed record Pelaje(Color Pelo, Color Hocico, Color Mancha, Color Medias, Color Ojo);

    /// <summary>
    /// The row is the dog's variant and also part of its mesh keys.
    /// </summary>
    static readonly Pelaje[] PELAJES =
    [
        //  coat                   muzzle                 ears and patches       legs                   eyes
        new(Rgb(0.9, 0.64, 0.33),  Rgb(0.97, 0.85, 0.63), Rgb(0.45, 0.26, 0.12), Rgb(0.97, 0.92, 0.82), Rgb(0.1, 0.09, 0.1)),
        new(Rgb(0.95, 0.92, 0.86), Rgb(0.85, 0.74, 0.64), Rgb(0.48, 0.34, 0.24), Rgb(1, 0.98, 0.94),    Rgb(0.1, 0.09, 0.1)),
        new(Rgb(0.28, 0.26, 0.3),  Rgb(0.74, 0.45, 0.22), Rgb(0.82, 0.52, 0.22), Rgb(0.8, 0.5, 0.24),   Rgb(0.98, 0.86, 0.45)),
    ];
    /// <summary>
    /// The count must agree with the 3 that AnimalDeBloques passes to VarianteDePos.
    /// </summary>
    static readonly Color[] COLLARES = [new(0.9f, 0.2f, 0.22f), new(0.24f, 0.62f, 0.92f), new(0.58f, 0.82f, 0.24f)];

    /// <summary>
    /// Two meshes make up the dog. The bulk depends only on the coat, the details on coat and
    /// collar, so three coats and three collars need 3 bulks and 9 sets of details.
    /// </summary>
    static void PerroDeBloques(Node raiz, int v, int collar)
    {
        Pelaje p = PELAJES[v];
        // Lays a prism down so that its height runs along +z. The body then goes from -0.42 to
        // 0.30 and the head from 0.22 to 0.52; they overlap, and the collar sits over the joint.
        Quaternion adelante = Turn.Euler(90f, 0f, 0f);
        Node bulto = PiezaDeProp(raiz, "PerroBulto", "perroBulto_" + v, sombra: false, b => b.Poner(
        [
            //    Cubo: x  y       z      width  height depth
            //  Prisma: x  y       z      height radius top
            Prisma(6, V(0, 0.355, -0.42), 0.72,  0.145, 0.165, p.Pelo, fase: 0, giro: adelante),   // body
            Prisma(6, V(0, 0.555,  0.22), 0.3,   0.145, 0.155, p.Pelo, fase: 0, giro: adelante),   // head
                   Cubo(0, 0.495,  0.61,  0.17,  0.135, 0.22,  p.Hocico),                          // muzzle
        ]));
        // Only the bulk is passed in; the details, being a mesh of their own, keep their own
        // normals and their hard edges.
        Fabrica.NormalesDeVolumen(bulto, new(0f, 0.42f, 0.05f), 0.3f);
        PiezaDeProp(raiz, "PerroDetalle", $"perroDet_{v}_{collar}", sombra: false, b => b.Poner(
        [
            //                 x          y       z      width  height depth
                         Cubo( 0,         0.545,  0.725, 0.085, 0.065, 0.045, Rgb(0.09, 0.09, 0.11)),   // nose
            .. Par(c =>
            [
                         Cubo( 0.105 * c, 0.605,  0.455, 0.06,  0.06,  0.06,  p.Ojo),                   // eye
                         Cubo( 0.145 * c, 0.56,   0.3,   0.055, 0.24,  0.16,  p.Mancha, gz: 12 * c),    // ear
            ]),
                         Cubo( 0,         0.495,  0.205, 0.335, 0.29,  0.075, COLLARES[collar]),        // collar
                         Cubo( 0,         0.58,  -0.5,   0.078, 0.078, 0.34,  p.Pelo, gx: 55),          // tail
                         Cubo( 0,         0.767, -0.54,  0.068, 0.068, 0.16,  p.Pelo, gx: -30),         // its tip
                         Cubo( 0.01,      0.492, -0.09,  0.14,  0.03,  0.26,  p.Mancha),                // patch on the back
                         Cubo(-0.02,      0.48,  -0.33,  0.104, 0.03,  0.15,  p.Mancha),                // patch on the rump
            .. Par(c => [Cubo(-0.125 * c, 0.15,   0.235, 0.105, 0.3,   0.105, p.Medias, gx: 7)]),       // forelegs: they reach into the round belly
            .. Par(c => [Cubo(-0.125 * c, 0.15,  -0.29,  0.105, 0.3,   0.105, p.Medias, gx: -7)]),      // hind legs
        ]));
        raiz.Add<PerroNPC>();
        raiz.Tragable("Perrito");
        PropLOD.Poner(raiz, 95f);
    }

    /// <summary>
    /// The legs belong to the one mesh, so they cannot swing by themselves as those of pigs and
    /// sheep do.
    /// </summary>
    static void VacaDeBloques(Node raiz, int va)
    {
        // Only variant 1 is brown. Variants 0 and 2 get the same white and black, though under
        // different keys.
        var (cuero, mancha) = va == 1 ? (Rgb(0.82, 0.6, 0.4), Rgb(0.5, 0.32, 0.2)) : (Rgb(0.97, 0.97, 0.95), Rgb(0.12, 0.12, 0.14));
        Color rosa = Rgb(0.96, 0.72, 0.7);
        // Spots are slabs 0.04 thick, sunk 0.005 into the hide so that no faces coincide: the back
        // ends at 1.35 and its spots run from 1.345 to 1.385. The legs reach up to 0.68, past the
        // belly at 0.65, and the nested Cada calls set one at each pairing of the two z and two x
        // values.
        PiezaDeProp(raiz, "CuerpoV", "vaca_v5_" + va, sombra: true, b => b.Poner(
        [
            //        x      y       z          width height depth
                Cubo(-0.1,   1,      0,         1.5,  0.7,   0.62, cuero),                   // body
                Cubo( 0.26,  1.365,  0.1,       0.44, 0.04,  0.34, mancha),                  // spots on the back
                Cubo(-0.4,   1.365, -0.1,       0.38, 0.04,  0.3,  mancha),
                Cubo( 0.1,   1.06,   0.325,     0.4,  0.36,  0.04, mancha),                  // spots on one side
                Cubo(-0.48,  0.94,   0.325,     0.28, 0.28,  0.04, mancha),
                Cubo(-0.28,  1.12,  -0.325,     0.46, 0.32,  0.04, mancha),                  // spots on the other
                Cubo( 0.36,  0.9,   -0.325,     0.26, 0.24,  0.04, mancha),
                Cubo(-0.87,  1.08,   0.08,      0.04, 0.32,  0.28, mancha),                  // spot on the rump
                Cubo(-0.36,  0.6,    0,         0.34, 0.16,  0.3,  rosa),                    // udder
                Cubo( 0.8,   1.42,   0,         0.44, 0.46,  0.46, cuero),                   // head
                Cubo( 0.78,  1.64,   0.09,      0.36, 0.04,  0.26, mancha),                  // spot on its top
                Cubo( 0.72,  1.5,    0.245,     0.24, 0.22,  0.04, mancha),                  // spot on its side
                Cubo( 1.09,  1.26,   0,         0.24, 0.24,  0.44, rosa),                    // muzzle
            .. Par(s =>
            [
                Cubo( 1.005, 1.5,   -0.13 * s,  0.04, 0.09,  0.09, Rgb(0.08, 0.08, 0.09)),   // eye
                Cubo( 1.215, 1.29,  -0.11 * s,  0.03, 0.07,  0.07, Rgb(0.72, 0.46, 0.46)),   // nostril
                Cubo( 0.74,  1.7,   -0.185 * s, 0.09, 0.13,  0.09, Rgb(0.93, 0.88, 0.74)),   // horn
                Cubo( 0.76,  1.52,  -0.3 * s,   0.12, 0.11,  0.14, mancha),                  // ear
                Cubo( 0.76,  1.52,  -0.385 * s, 0.09, 0.08,  0.04, rosa),                    // its inside
            ]),
            .. Cada([0.2, -0.2], z => Cada([0.5, -0.54], x =>
            [
                Cubo( x,     0.42,   z,         0.2,  0.52,  0.2,  cuero),                   // leg
                Cubo( x,     0.09,   z,         0.22, 0.18,  0.22, mancha),                  // hoof
            ])),
                Cubo(-0.885, 1.08,   0,         0.07, 0.46,  0.07, cuero),                   // tail
                Cubo(-0.885, 0.78,   0,         0.1,  0.16,  0.1,  mancha),                  // its tuft
        ]));
        raiz.Add<VacaNPC>();
        raiz.Tragable("Vaca");
    }

    // ── pigs and sheep swing their legs and nod: the behaviour finds "Cabeza…" and "Pata…" by name ──
    static readonly Color OJO_OSCURO = new(0.1f, 0.08f, 0.09f);
    /// <summary>
    /// One skin per variant; snout and tail are derived from it by darkening, so a new skin needs
    /// just one colour here.
    /// </summary>
    static readonly Color[] PIELES_CHANCHO = [new(0.97f, 0.74f, 0.74f), new(0.86f, 0.62f, 0.58f), new(0.42f, 0.36f, 0.38f)];

    static void ChanchoDeBloques(Node raiz, int va)
    {
        Color rosa = PIELES_CHANCHO[va], jeta = Tono(rosa, 0.84f), casco = new(0.55f, 0.32f, 0.34f);
        // Common start of the keys for body, head and leg, which keeps the three meshes of each
        // variant apart from one another and from those of other variants.
        string clave = "chancho_v5_" + va;
        // Holds just what stays still. The curl of the tail is three small boxes, each higher than
        // the last, shifted to and fro and turned by 0, 45 and 95 degrees.
        PiezaDeProp(raiz, "CuerpoCh", clave + "_cuerpo", sombra: true, b => b.Poner(
        [
            //    x     y      z     width height depth
            Cubo(-0.12, 0.55,  0,    1.04, 0.6,   0.58, rosa),           // body
            Cubo(-0.66, 0.72,  0.03, 0.06, 0.12,  0.06, jeta),           // curly tail: root
            Cubo(-0.7,  0.82, -0.03, 0.06, 0.11,  0.06, jeta, gz: 45),   // middle
            Cubo(-0.66, 0.9,   0.02, 0.06, 0.1,   0.06, jeta, gz: 95),   // tip
        ]));
        // Coordinates count from the neck, not from the root. The back of the head lies at 0.6 -
        // 0.21 = 0.39 and the body ends at 0.40, so the two just overlap.
        Cabeza("CabezaCh", raiz, cuello: new(0.6f, 0.62f, 0f), clave, b => b.Poner(
        [
            //       x       y      z          width  height depth
                Cubo(0,      0.02,  0,         0.42,  0.44,  0.48, rosa),                         // head
                Cubo(0.27,  -0.04,  0,         0.14,  0.22,  0.26, jeta),                         // snout
            .. Par(s =>
            [
                Cubo(0.345, -0.02, -0.055 * s, 0.03,  0.08,  0.05, casco),                        // nostril
                Cubo(0.215,  0.13, -0.14 * s,  0.035, 0.07,  0.07, OJO_OSCURO),                   // eye
                Cubo(0.04,   0.29, -0.155 * s, 0.07,  0.17,  0.12, rosa, gx: -14 * s, gz: -14),   // ear
            ]),
        ]));
        Mesh pata = MallaPataCaja(clave + "_pata", rosa, casco, an: 0.17f, al: 0.3f);
        // The hips lie at 0.32 while the belly begins at 0.25, so the tops of the legs are hidden
        // in the body and stay covered as they swing. Sideways they reach 0.185 + 0.085 = 0.27,
        // inside the body's 0.29.
        Patas("PataCh", raiz, pata, adelante: 0.32f, atras: -0.5f, alto: 0.32f, lado: 0.185f);

        // Head and legs are already in place when the behaviour is added, so it can find them by
        // name whenever it looks. The numbers below make the pig slower than the sheep, with a
        // lower step rate and smaller swings.
        var paso = raiz.Add<AnimalNPC>();
        paso.velocidad = 0.45f;
        paso.radioCorral = 4.5f;
        (paso.pausaMin, paso.pausaMax) = (2f, 5f);
        (paso.caminataMin, paso.caminataMax) = (1.5f, 3.5f);
        (paso.pasoHz, paso.amplitudPata, paso.cabeceo) = (2.2f, 22f, 10f);
        raiz.Tragable("Chancho");
        PropLOD.Poner(raiz, 110f);
    }

    static readonly (Color lana, Color cara)[] OVEJAS_DE_BLOQUES =
    [
        // wool                 face
        (Rgb(0.97, 0.96, 0.92), Rgb(0.93, 0.86, 0.74)),
        (Rgb(0.88, 0.84, 0.76), Rgb(0.93, 0.86, 0.74)),
        (Rgb(0.6, 0.58, 0.56),  Rgb(0.24, 0.21, 0.2)),
    ];

    /// <summary>
    /// Centres lie near the faces of the body, so each tuft is partly buried and only the rest
    /// shows: the first is centred at 0.98, exactly the top of the body, and rises to 1.08. The
    /// position in the list also picks the shade, so reordering the rows recolours the wool.
    /// </summary>
    static readonly (double x, double y, double z, double lado)[] VELLONES =
    [
        // x    y      z     edge
        ( 0.28, 0.98,  0.1,  0.2),    // on the back
        ( 0.02, 1.02, -0.12, 0.22),
        (-0.26, 0.98,  0.14, 0.19),
        (-0.44, 0.94, -0.08, 0.18),
        ( 0.16, 0.94,  0.26, 0.16),
        (-0.1,  0.96,  0.24, 0.15),
        ( 0.42, 0.84, -0.18, 0.16),   // on the chest
        ( 0.38, 0.64,  0.24, 0.15),
        (-0.5,  0.72,  0.2,  0.16),   // on the rump
        (-0.54, 0.58, -0.16, 0.15),
        ( 0.1,  0.48,  0.26, 0.14),   // along the belly
        (-0.24, 0.46, -0.24, 0.14),
        ( 0.3,  0.52, -0.28, 0.13),
        (-0.06, 0.5,  -0.3,  0.13),
    ];

    static void OvejaDeBloques(Node raiz, int va)
    {
        var (lana, cara) = OVEJAS_DE_BLOQUES[va];
        string clave = "oveja_v5_" + va;
        // Shades repeat every four tufts, with factors 0.93, 0.965, 1.0 and 1.035, so that
        // neighbours in the list differ.
        Color Vellon(int i) => Tono(lana, 0.93f + 0.035f * (i % 4));
        PiezaDeProp(raiz, "CuerpoOv", clave + "_cuerpo", sombra: true, b => b.Poner(
        [
            //                                 x     y     z    width   height  depth
                                         Cubo(-0.05, 0.7,  0,   0.95,   0.56,   0.56,   lana),                // body
            .. VELLONES.Select((v, i) => Cubo( v.x,  v.y,  v.z, v.lado, v.lado, v.lado, Vellon(i))),          // tufts of wool
                                         Cubo(-0.56, 0.78, 0,   0.14,   0.15,   0.14,   Tono(lana, 0.96f)),   // tail
        ]));
        // Relative to the neck, as with the pig: the face begins at 0.52 + 0.02 - 0.15 = 0.39,
        // behind the front of the body at 0.425, which hides the joint.
        Cabeza("CabezaOv", raiz, cuello: new(0.52f, 0.84f, 0f), clave, b => b.Poner(
        [
            //        x       y       z          width  height depth
                Cubo( 0.02,   0,      0,         0.3,   0.3,   0.3,  cara),                            // face
                Cubo(-0.05,   0.185,  0,         0.28,  0.16,  0.32, lana),                            // cap of wool
                Cubo( 0.06,   0.24,   0.08,      0.13,  0.12,  0.13, Tono(lana, 0.96f)),               // tufts on it
                Cubo(-0.1,    0.25,  -0.09,      0.12,  0.11,  0.12, Tono(lana, 1.02f)),
                Cubo( 0.175, -0.075,  0,         0.03,  0.05,  0.07, Tono(cara, 0.72f)),               // nose
            .. Par(s =>
            [
                Cubo( 0.175,  0.03,  -0.085 * s, 0.035, 0.07,  0.06, OJO_OSCURO),                      // eye
                Cubo( 0,      0.02,  -0.185 * s, 0.05,  0.09,  0.13, Tono(cara, 0.94f), gz: 18 * s),   // ear
            ]),
        ]));
        // The hoof is the leg colour times 0.75 in each channel; change both together.
        Mesh pata = MallaPataCaja(clave + "_pata", piel: new(0.22f, 0.19f, 0.17f), casco: new(0.165f, 0.1425f, 0.1275f), an: 0.11f, al: 0.44f);
        // Hip height equals leg length, both 0.44, so the hooves rest exactly at y = 0. Change one
        // and the other has to follow, or the sheep floats or sinks.
        Patas("PataOv", raiz, pata, adelante: 0.28f, atras: -0.32f, alto: 0.44f, lado: 0.17f);

        var paso = raiz.Add<AnimalNPC>();
        paso.velocidad = 0.7f;
        paso.radioCorral = 5f;
        (paso.pausaMin, paso.pausaMax) = (1.5f, 4f);
        (paso.caminataMin, paso.caminataMax) = (1.5f, 4f);
        (paso.pasoHz, paso.amplitudPata, paso.cabeceo) = (3f, 30f, 18f);
        raiz.Tragable("Oveja");
        PropLOD.Poner(raiz, 100f);
    }

    /// <summary>
    /// The node sits at the neck and armar builds around that origin, so turning the node makes the
    /// head nod about the neck instead of about the ground.
    /// </summary>
    static void Cabeza(string nombre, Node raiz, Vector3 cuello, string clave, Action<Bloques> armar) =>
        PiezaBloques(nombre, raiz, cuello, Vector3.Zero, MallaBloques(clave + "_cabeza", armar), Fabrica.MatAtlas(), sombra: true);

    /// <summary>
    /// All four nodes use the one mesh, whose origin is the hip, so that each leg can turn on its
    /// own.
    /// </summary>
    static void Patas(string nombre, Node raiz, Mesh pata, float adelante, float atras, float alto, float lado)
    {
        for (int i = 0; i < 4; i++)
        {
            // Even numbers are front legs and odd ones hind legs; 0 and 1 stand on the +z side, 2
            // and 3 on the -z side. The number ends up in the node's name, so a new order would
            // give the names to other legs.
            Vector3 cadera = new((i & 1) == 0 ? adelante : atras, alto, i < 2 ? lado : -lado);
            PiezaBloques(nombre + i, raiz, cadera, Vector3.Zero, pata, Fabrica.MatAtlas(), sombra: false);
        }
    }

    /// <summary>A leg that hangs from its hip.</summary>
    public static Mesh MallaPataCaja(string clave, Color piel, Color casco, float an, float al) => MallaBloques(clave, b =>
    {
        // The box hangs from y = 0 down to -al, which puts the pivot at its upper end.
        b.Caja(new(0f, -al / 2f, 0f), new(an, al, an), piel);
        // Centred 0.045 above the end and 0.09 high, so the hoof finishes level with the leg at
        // -al. It is 0.025 wider than the leg, which keeps the side faces apart.
        b.Caja(new(0f, 0.045f - al, 0f), new(an + 0.025f, 0.09f, an + 0.025f), casco);
    });

    /// <summary>The same, rounded.</summary>
    public static Mesh MallaPata(string clave, Color piel, Color casco, float an, float al) => MallaBloques(clave, b =>
    {
        // Radii are shares of an: 0.52 at the foot, narrowing to 0.44 at the top.
        b.Prisma(6, new(0f, -al, 0f), Quaternion.Identity, 0.82f * al, 0.52f * an, 0.44f * an, piel, 15f);
        // Here the hoof grows with the leg instead of keeping a fixed height. It spans -0.81 to
        // -1.01 of al, so it encloses the lower end and goes slightly beyond it: with al = 0.5 it
        // ends at -0.505.
        b.Caja(new(0f, 0.09f * al - al, 0.01f), new(1.06f * an, 0.2f * al, 1.1f * an), casco);
    });
}
