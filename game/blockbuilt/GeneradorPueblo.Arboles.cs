/*
 * Makes leafy trees of cubes, pines of stacked four-sided tiers, and crowns of crossed leaf cards.
 * ArbolDeBloques draws size, crown shape and green from Rng and numbers its trees with
 * contArbolCopa, so its result depends on earlier calls; pines and card crowns follow the seed
 * they are given. Follaje swaps the mesh of each crown cube for one with rounded shading and keeps
 * those meshes in cacheFollaje. PinoDeBloques is PinoSuelto followed by Tragable.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Street trees and pines of the block-built town.
public static partial class GeneradorPueblo
{
    /// <summary>Crowns by their balls, the largest first.</summary>
    public static readonly (float x, float y, float z, float tam)[][] RACIMOS_ARBOL =
    [
        [(0f, 2.90f, 0f, 2.2f), ( 0.75f, 3.7f, 0.55f, 1.5f), (-0.6f, 3.9f, -0.4f, 1.3f)],
        [(0f, 2.75f, 0f, 2.3f), (-0.85f, 3.5f, 0.50f, 1.4f), ( 0.8f, 3.4f, -0.5f, 1.5f), (0.1f, 4.3f,  0.0f, 1.2f)],
        [(0f, 2.80f, 0f, 2.0f), ( 0.60f, 3.6f, 0.60f, 1.4f), (-0.7f, 3.5f, -0.3f, 1.3f), (0.0f, 4.4f,  0.0f, 1.4f)],
        [(0f, 2.70f, 0f, 2.1f), ( 0.90f, 3.3f, 0.00f, 1.3f), (-0.9f, 3.4f,  0.3f, 1.2f), (0.2f, 4.2f, -0.6f, 1.3f), (-0.25f, 4.55f, 0.35f, 1f)],
    ];

    public static readonly Color[] verdesArbol = DecoUrbana.VERDES, VERDES_PINAR_B = DecoUrbana.VERDES_PINAR;
    /// <summary>
    /// CopaEnFlor switches between entries 0 and 1 of a slice every ten trees: number 3 takes pink
    /// 0, 13 takes pink 1, 23 pink 0 again. FLORECIDOS therefore needs at least four colours, the
    /// two pinks first.
    /// </summary>
    public static readonly Color[] copasRosa = DecoUrbana.FLORECIDOS[..2], copasVioleta = DecoUrbana.FLORECIDOS[2..];

    // Young, grown, old
    static readonly (float desde, float hasta)[] PORTES_ARBOL = [(0.66f, 0.8f), (0.92f, 1.1f), (1.2f, 1.48f)];

    static void ArbolDeBloques(Node padre, Vector3 pos)
    {
        Node arbol = Fabrica.Vacio("Arbol", padre, pos);
        var (desde, hasta) = PORTES_ARBOL[Rng.Range(0, PORTES_ARBOL.Length)];
        float s = Rng.Range(desde, hasta);
        // Only the height gets the second factor, so the crown stays as deep as it is wide.
        arbol.LocalScale = new(s, s * Rng.Range(0.92f, 1.14f), s);
        PiezaDeProp(arbol, "Tronco", "arbol_tronco", sombra: true, b => b.Poner(
        [
            //                      x  y     z  width height depth
            Sup(Celda.Tablas), Cubo(0, 0.45, 0, 0.66, 0.9,   0.66, Tono(DecoUrbana.TRONCO, 0.88f)),   // foot
                               Cubo(0, 1.5,  0, 0.5,  1.7,   0.5,  DecoUrbana.TRONCO),                // trunk
        ]), Fabrica.TexIA("corteza").Alive() ? Fabrica.LitIA("corteza", Color.White, 4f, 4f) : null);

        var racimo = RACIMOS_ARBOL[Rng.Range(0, RACIMOS_ARBOL.Length)];
        // The counter rises with each tree, but Rng is asked for a green only when CopaEnFlor
        // gives null. A blooming tree uses one draw less, which shifts the draws after it.
        Material hojas = MatCopa(CopaEnFlor(contArbolCopa++) ?? verdesArbol[Rng.Range(0, verdesArbol.Length)]);
        // The cubes are 0.86 as high as wide, so 0.43 of the width is half the height; the third
        // crown gives 2.8 + 0.43 * 2 = 3.66.
        float tapa = racimo[0].y + 0.43f * racimo[0].tam;   // top of the largest ball
        for (int i = 0; i < racimo.Length; i++)
        {
            var bola = racimo[i];
            // The limit makes the smaller balls sink into the first. In the third crown the ball
            // at 4.4 with size 1.4 gets side 1.204, so it comes down to 3.66 + 0.361 = 4.02; its
            // underside at 3.50 is then below the first ball's top.
            float lado = bola.tam * (i == 0 ? 1f : 0.86f), y = MathF.Min(bola.y, tapa + 0.3f * lado);   // none hangs in the air
            ShadowMode sombra = i == 0 ? ShadowMode.On : ShadowMode.Off;
            Follaje(Fabrica.CuboR("Copa" + i, arbol, new(bola.x, y, bola.z), new(lado, 0.86f * lado, lado), hojas, sombra));
        }
        arbol.Tragable("Arbol");
    }

    /// <summary>Of every ten trees that a town counts, one blooms pink and one violet; the others have no such colour.</summary>
    internal static Color? CopaEnFlor(int numero) => (numero % 10) switch
    {
        3 => copasRosa[numero / 10 % 2],
        8 => copasVioleta[numero / 10 % 2],
        _ => null,
    };

    /// <summary>Leaves in a colour; without their texture the plain colour.</summary>
    internal static Material MatCopa(Color col) => Fabrica.LitIA("hojas_copa", col, 1.5f, 1.5f);

    /// <summary>
    /// From a cube's own mesh to its rounded one, so that blocks with the same mesh share the
    /// result.
    /// </summary>
    static readonly Dictionary<Mesh, Mesh> cacheFollaje = [];

    /// <summary>Lights one block of a crown as if it were round.</summary>
    public static void Follaje(Node? bloque)
    {
        if (!bloque.Alive() || bloque.Get<MeshDrawer>() is not { } dibujo || !dibujo.Mesh.Alive()) return;
        // A stored mesh may have been destroyed since; it is then built again and its entry
        // overwritten.
        if (!cacheFollaje.TryGetValue(dibujo.Mesh, out Mesh? redonda) || !redonda.Alive())
        {
            // Away from the tree, so that neither place nor size of this one matters.
            var molde = new Node("__follaje");
            var prueba = molde.Add<MeshDrawer>().With(dibujo.Mesh, null);
            Fabrica.NormalesDeVolumen(molde, Vector3.Zero, 0.7f);
            // Taken from the drawer after NormalesDeVolumen has worked on it, and before the mould
            // is destroyed.
            redonda = prueba.Mesh!;
            redonda.Name = dibujo.Mesh.Name + "_Vol";
            molde.DestroyNow();
            cacheFollaje[dibujo.Mesh] = redonda;
        }
        // Call this once per block: a second call would look up the rounded mesh as a new key and
        // round it again.
        dibujo.Mesh = redonda;
    }

    // ── pine ────────────────────────────────────────────────────────────────
    static void PinoDeBloques(Node padre, Vector3 pos, int semilla, bool sombra) =>
        PinoSuelto(padre, pos, semilla, sombra).Tragable("Arbol");

    /// <summary>A pine that no storm reaches.</summary>
    static Node PinoSuelto(Node padre, Vector3 pos, int semilla, bool sombra)
    {
        // Gives 4 to 6 tiers. Dividing by 7 makes the green change at a slower pace than the
        // tiers: seeds 14 to 20 share one shade while their tier count goes round.
        int pisos = Calc.Abs(semilla) % 3 + 4, tono = Calc.Abs(semilla / 7) % VERDES_PINAR_B.Length;
        Node pino = Fabrica.Vacio("Arbol", padre, pos);
        PortePino(semilla, out float escala, out float alto);
        pino.LocalScale = new(escala, alto, escala);
        pino.LocalEuler = new(0f, Calc.Abs(semilla) % 16 * 22.5f, 0f);
        // Size and turn stay on the node, so the mesh depends on just the two values in its name.
        PiezaDeProp(pino, "CuerpoPino", $"pino_v3_{pisos}_{tono}", sombra, b => ArmarPino(b, pisos, VERDES_PINAR_B[tono]),
            Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", Color.White, 4f, 4f) : null);
        return pino;
    }

    static void ArmarPino(Bloques b, int pisos, Color verde)
    {
        Color corteza = Rgb(0.48, 0.33, 0.22);
        b.Poner(
        [
            //                       x     y     z     width height depth
            Sup(Celda.Corteza), Cubo(0,    1,    0,    0.46, 2,     0.46, corteza),                // trunk
                                Cubo(0,    0.12, 0,    0.68, 0.24,  0.68, Tono(corteza, 0.82f)),   // its flare
                                Cubo(0.28, 0.08, 0.14, 0.3,  0.16,  0.22, Tono(corteza, 0.76f)),   // a root, not flush with the trunk
        ]);
        double y = 1.9, r = 2.1;
        // A tier is 1.35 high but the next starts 0.8 up, so they overlap by 0.55. The step also
        // runs after the last tier and leaves y and r ready for the tip: 4 tiers give y = 1.9 +
        // 3.2 = 5.1 and r = 2.1 * 0.78^4, about 0.78.
        for (int i = 0; i < pisos; i++, y += 0.8, r *= 0.78)
            b.Poner(
            [
                //          x  y        z   height radius    top
                Prisma(4, V(0, y - 0.1, 0), 0.16,  r * 1.02, r * 0.8, Tono(verde, 0.72f), fase: 45),                          // skirt
                Prisma(4, V(0, y,       0), 1.35,  r,        0.3 * r, Tono(verde, (i & 1) == 0 ? 1.06f : 0.93f), fase: 45),   // tier
            ]);
        b.Poner(Prisma(4, V(0, y, 0), alto: 1.5, radio: 1.1 * r, radioArriba: 0.03, Tono(verde, 0.92f), fase: 45));   // tip
    }

    // ── crowns of crossed cards ─────────────────────────────────────────────
    public static Node HojasDeCopa(Node padre, Vector3 centro, float radio, int semilla, Color tinte)
    {
        int va = Calc.Abs(semilla) % 4;
        // Only the green channel of the tint enters the name, in twelfths: 0.50 and 0.52 both give
        // 6.
        Mesh malla = MallaPlanos($"copa_hojas_v{va}_{Calc.Round(tinte.G * 12f)}", FormaHojasCopa(va, tinte));
        Node copa = PiezaPlanos("HojasCopa", padre, malla, MatHojas());
        copa.LocalPosition = centro;
        copa.LocalScale = new(radio);
        copa.LocalEuler = new(0f, 27f * va, 0f);
        return copa;
    }

    /// <summary>
    /// The cards surround a crown of about unit size, which HojasDeCopa then scales by radio. Each
    /// group turns by its own angle per variant (17, 11 and 13 degrees), so the variants differ in
    /// more than a turn of the whole.
    /// </summary>
    public static List<Plano> FormaHojasCopa(int va, Color tinte)
    {
        var cartas = new List<Plano>(12);
        for (int i = 0; i < 6; i++)   // upright, all around
        {
            float rumbo = 60f * i + 17f * va;
            Carta(EnRedondo(0.72f, rumbo, (i + va) % 3 * 0.1f + 0.05f), new(0f, rumbo + 90f, 0f), ancho: 1.5f);
        }
        for (int i = 0; i < 4; i++)   // tilted, above them
        {
            float rumbo = 90f * i + 45f + 11f * va;
            Carta(EnRedondo(0.45f, rumbo, 0.62f), new(-42f, rumbo + 90f, 0f), ancho: 1.35f);
        }
        for (int i = 0; i < 2; i++) Carta(new(0f, 0.92f, 0f), new(-85f, 90f * i + 13f * va, 0f), ancho: 1.45f);   // flat, on top
        return cartas;

        void Carta(Vector3 centro, Vector3 euler, float ancho)
        {
            // centro is the middle of the card but Plano is given its foot, so this goes down half
            // the height along the card's own tilted upright: 0.45 of the width, as the height is
            // 0.9 of it.
            Vector3 pie = centro - Turn.Euler(euler).Apply(new Vector3(0f, 0.45f * ancho, 0f));
            // Count is read before the card is added, so it is the card's index; the share of
            // white runs through 0.08, 0.15 and 0.22.
            Color color = Color.Lerp(tinte, Color.White, (cartas.Count + va) % 3 * 0.07f + 0.08f);
            cartas.Add(new(pie, euler, new(ancho, 0.9f * ancho), color));
        }
    }

    /// <summary>On a circle around the upright axis.</summary>
    static Vector3 EnRedondo(float radio, float grados, float y) => new(radio * Calc.Cos(grados * Calc.RAD), y, radio * Calc.Sin(grados * Calc.RAD));
}
