using static Kuvra.Trozo;

namespace Kuvra;

// Street trees and pines of the block-built town.
public static partial class GeneradorPueblo
{
    /// <summary>Crowns by their balls: place and radius.</summary>
    public static readonly Vector4[][] RACIMOS_ARBOL =
    [
        [new(0f, 2.9f, 0f, 2.2f), new(0.75f, 3.7f, 0.55f, 1.5f), new(-0.6f, 3.9f, -0.4f, 1.3f)],
        [new(0f, 2.75f, 0f, 2.3f), new(-0.85f, 3.5f, 0.5f, 1.4f), new(0.8f, 3.4f, -0.5f, 1.5f), new(0.1f, 4.3f, 0f, 1.2f)],
        [new(0f, 2.8f, 0f, 2f), new(0.6f, 3.6f, 0.6f, 1.4f), new(-0.7f, 3.5f, -0.3f, 1.3f), new(0f, 4.4f, 0f, 1.4f)],
        [new(0f, 2.7f, 0f, 2.1f), new(0.9f, 3.3f, 0f, 1.3f), new(-0.9f, 3.4f, 0.3f, 1.2f), new(0.2f, 4.2f, -0.6f, 1.3f), new(-0.25f, 4.55f, 0.35f, 1f)],
    ];

    public static readonly Color[] verdesArbol = DecoUrbana.VERDES, VERDES_PINAR_B = DecoUrbana.VERDES_PINAR;
    public static readonly Color[] copasRosa = DecoUrbana.FLORECIDOS[..2], copasVioleta = DecoUrbana.FLORECIDOS[2..];

    // Young, grown, old
    static readonly (float desde, float hasta)[] PORTES_ARBOL = [(0.66f, 0.8f), (0.92f, 1.1f), (1.2f, 1.48f)];

    static void ArbolDeBloques(Node padre, Vector3 pos)
    {
        Node arbol = Fabrica.Vacio("Arbol", padre, pos);
        var (desde, hasta) = PORTES_ARBOL[Rng.Range(0, PORTES_ARBOL.Length)];
        float s = Rng.Range(desde, hasta);
        arbol.LocalScale = new(s, s * Rng.Range(0.92f, 1.14f), s);
        PiezaDeProp(arbol, "Tronco", "arbol_tronco", true, b => b.Poner(
            Sup(Celda.Tablas), Cubo(0, 0.45, 0, 0.66, 0.9, 0.66, Tono(DecoUrbana.TRONCO, 0.88f)), Cubo(0, 1.5, 0, 0.5, 1.7, 0.5, DecoUrbana.TRONCO)),
            Fabrica.TexIA("corteza").Alive() ? Fabrica.LitIA("corteza", Color.White, 4f, 4f) : null);

        Vector4[] racimo = RACIMOS_ARBOL[Rng.Range(0, RACIMOS_ARBOL.Length)];
        int n = contArbolCopa++;
        Color color = (n % 10) switch   // two of ten bloom
        {
            3 => copasRosa[n / 10 % 2],
            8 => copasVioleta[n / 10 % 2],
            _ => verdesArbol[Rng.Range(0, verdesArbol.Length)],
        };
        Material hojas = MatCopa(color);
        float tapa = racimo[0].Y + 0.43f * racimo[0].W;   // top of the largest ball
        for (int e = 0; e < racimo.Length; e++)
        {
            float d = racimo[e].W * (e == 0 ? 1f : 0.86f), y = MathF.Min(racimo[e].Y, tapa + 0.3f * d);   // none hangs in the air
            Follaje(Fabrica.CuboR("Copa" + e, arbol, new(racimo[e].X, y, racimo[e].Z), new(d, 0.86f * d, d), hojas, e == 0 ? ShadowMode.On : ShadowMode.Off));
        }
        arbol.Tragable("Arbol", 2, 20);
    }

    /// <summary>Leaves in a colour; without their texture the plain colour.</summary>
    internal static Material MatCopa(Color col) => Fabrica.LitIA("hojas_copa", col, 1.5f, 1.5f);

    static readonly Dictionary<Mesh, Mesh> cacheFollaje = [];

    /// <summary>Lights one block of a crown as if it were round.</summary>
    public static void Follaje(Node? bloque)
    {
        if (!bloque.Alive() || bloque.Get<MeshDrawer>() is not { } dibujo || !dibujo.Mesh.Alive()) return;
        if (!cacheFollaje.TryGetValue(dibujo.Mesh, out Mesh? redonda) || !redonda.Alive())
        {
            // Away from the tree, so that neither place nor size of this one matters.
            var molde = new Node("__follaje");
            var prueba = molde.Add<MeshDrawer>().With(dibujo.Mesh, null);
            Fabrica.NormalesDeVolumen(molde, Vector3.Zero, 0.7f);
            redonda = prueba.Mesh!;
            redonda.Name = dibujo.Mesh.Name + "_Vol";
            molde.DestroyNow();
            cacheFollaje[dibujo.Mesh] = redonda;
        }
        dibujo.Mesh = redonda;
    }

    // ── pine ────────────────────────────────────────────────────────────────
    static void PinoDeBloques(Node padre, Vector3 pos, int semilla, bool sombra) => PinoSuelto(padre, pos, semilla, sombra).Tragable("Arbol", 2, 20);

    /// <summary>A pine that no storm reaches.</summary>
    static Node PinoSuelto(Node padre, Vector3 pos, int semilla, bool sombra)
    {
        int pisos = Calc.Abs(semilla) % 3 + 4, tono = Calc.Abs(semilla / 7) % VERDES_PINAR_B.Length;
        Node pino = Fabrica.Vacio("Arbol", padre, pos);
        PortePino(semilla, out float escala, out float alto);
        pino.LocalScale = new(escala, alto, escala);
        pino.LocalEuler = new(0f, Calc.Abs(semilla) % 16 * 22.5f, 0f);
        PiezaDeProp(pino, "CuerpoPino", $"pino_v3_{pisos}_{tono}", sombra, b => ArmarPino(b, pisos, VERDES_PINAR_B[tono]),
            Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", Color.White, 4f, 4f) : null);
        return pino;
    }

    static void ArmarPino(Bloques b, int pisos, Color g)
    {
        Color corteza = Rgb(0.48, 0.33, 0.22);
        b.Poner(Sup(Celda.Corteza),
            Cubo(0, 1, 0, 0.46, 2, 0.46, corteza), Cubo(0, 0.12, 0, 0.68, 0.24, 0.68, Tono(corteza, 0.82f)),
            Cubo(0.28, 0.08, 0.14, 0.3, 0.16, 0.22, Tono(corteza, 0.76f)));   // a root, not flush with the trunk
        double y = 1.9, r = 2.1;
        for (int i = 0; i < pisos; i++, y += 0.8, r *= 0.78)
            b.Poner(
                Prisma(4, V(0, y - 0.1, 0), 0.16, r * 1.02, r * 0.8, Tono(g, 0.72f), 45),
                Prisma(4, V(0, y, 0), 1.35, r, 0.3 * r, Tono(g, (i & 1) == 0 ? 1.06f : 0.93f), 45));
        b.Poner(Prisma(4, V(0, y, 0), 1.5, 1.1 * r, 0.03, Tono(g, 0.92f), 45), Sup(Celda.Lisa));
    }

    // ── crowns of crossed cards ─────────────────────────────────────────────
    public static Node HojasDeCopa(Node padre, Vector3 centro, float radio, int semilla, Color tinte)
    {
        int va = Calc.Abs(semilla) % 4;
        Mesh malla = MallaPlanos($"copa_hojas_v{va}_{Calc.Round(tinte.G * 12f)}", FormaHojasCopa(va, tinte));
        Node copa = PiezaPlanos("HojasCopa", padre, malla, MatHojas());
        copa.LocalPosition = centro;
        copa.LocalScale = new(radio);
        copa.LocalEuler = new(0f, 27f * va, 0f);
        return copa;
    }

    public static List<Plano> FormaHojasCopa(int va, Color tinte)
    {
        var cartas = new List<Plano>(12);
        for (int i = 0; i < 6; i++)
        {
            float a = 60f * i + 17f * va;
            Carta(i, EnRedondo(0.72f, a, (i + va) % 3 * 0.1f + 0.05f), new(0f, a + 90f, 0f), 1.5f);
        }
        for (int j = 0; j < 4; j++)
        {
            float a = 90f * j + 45f + 11f * va;
            Carta(6 + j, EnRedondo(0.45f, a, 0.62f), new(-42f, a + 90f, 0f), 1.35f);
        }
        for (int f = 0; f < 2; f++) Carta(10 + f, new(0f, 0.92f, 0f), new(-85f, 90f * f + 13f * va, 0f), 1.45f);
        return cartas;

        void Carta(int i, Vector3 p, Vector3 e, float t) => cartas.Add(new(
            p - Turn.Euler(e).Apply(new Vector3(0f, 0.45f * t, 0f)), e, new(t, 0.9f * t), Color.Lerp(tinte, Color.White, (i + va) % 3 * 0.07f + 0.08f)));
    }

    /// <summary>On a circle around the upright axis.</summary>
    static Vector3 EnRedondo(float radio, float grados, float y) => new(radio * Calc.Cos(grados * Calc.RAD), y, radio * Calc.Sin(grados * Calc.RAD));
}
