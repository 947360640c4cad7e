/*
 * Turns lists of leaf cards into two-sided meshes, keeps these by key and hangs them under plant
 * nodes. ArbustoCards, Helecho and Enredadera reduce their seed to a few variants, let a Forma
 * method lay out the cards, pass them to MallaPlanos and finish in Planta. On a known key the
 * cards are not looked at, so the key has to name whatever the shape depends on. Position, heading
 * and scale stay out of the mesh and go on the node, which lets many plants share one.
 */
namespace Kuvra;

// Plants of flat leaf cards: bush, fern, creeper. Each card stands on its lower edge.
public static partial class GeneradorPueblo
{
    /// <param name="pos">Middle of the lower edge.</param>
    /// <param name="euler">Degrees.</param>
    /// <param name="tam">Width and height.</param>
    public readonly record struct Plano(Vector3 pos, Vector3 euler, Vector2 tam, Color col);

    /// <summary>
    /// Nodes with the same key draw the same Mesh object: altering one alters them all.
    /// </summary>
    public static readonly Dictionary<string, Mesh> cachePlanos = [];
    static Material? matFronda, matHojas;

    public static Mesh MallaPlanos(string clave, List<Plano> planos)
    {
        // A mesh that is no longer alive counts as missing; it is built again and replaces the old
        // entry.
        if (cachePlanos.TryGetValue(clave, out Mesh? hecha) && hecha.Alive()) return hecha;
        int n = planos.Count;
        Vector3[] v = new Vector3[4 * n], normales = new Vector3[4 * n];
        var uv = new Vector2[4 * n];
        var c = new Color[4 * n];
        // Two triangles for each of the two sides, three indices each: 12 a card, over only 4
        // vertices.
        var t = new int[12 * n];
        for (int i = 0; i < n; i++)
        {
            Plano p = planos[i];
            Quaternion q = Turn.Euler(p.euler);
            float w = p.tam.X / 2f;
            int s = 4 * i;
            // The origin is the middle of the lower edge, so the rotation tips the card about its
            // foot and p.pos stays where it touches.
            ReadOnlySpan<Vector3> esquinas = [new(-w, 0f, 0f), new(w, 0f, 0f), new(w, p.tam.Y, 0f), new(-w, p.tam.Y, 0f)];
            ReadOnlySpan<Vector2> en = [new(0f, 0f), new(1f, 0f), new(1f, 1f), new(0f, 1f)];
            for (int k = 0; k < 4; k++)
            {
                v[s + k] = p.pos + q.Apply(esquinas[k]);
                // Both sides share these vertices and so this one normal: the back is lit like the
                // front.
                normales[s + k] = q.Apply(Vector3.UnitZ);
                uv[s + k] = en[k];
                c[s + k] = Fabrica.Lin(p.col);
            }
            // Both windings: a leaf has no inside.
            ReadOnlySpan<int> caras = [s, s + 2, s + 1, s, s + 3, s + 2, s, s + 1, s + 2, s, s + 2, s + 3];
            // Card 1 has s = 4: it uses vertices 4 to 7 and fills indices 12 to 23.
            caras.CopyTo(t.AsSpan(12 * i));
        }
        return cachePlanos[clave] = new Mesh { Positions = v, Normals = normales, Uv = uv, Colors = c, Triangles = t }.RecalculateBounds();
    }

    public static Node PiezaPlanos(string nombre, Node? padre, Mesh malla, Material mat)
    {
        var pieza = new Node(nombre, padre);
        pieza.Add<MeshDrawer>().With(malla, mat, ShadowMode.Off);
        return pieza;
    }

    public static Material MatFronda() => matFronda.Alive() ? matFronda : matFronda = DeHoja("Texturas/fronda");
    public static Material MatHojas() => matHojas.Alive() ? matHojas : matHojas = DeHoja("Texturas/hojas_rama");
    /// <summary>
    /// Without a live texture the result is MatVC(), which the callers then keep in their field for
    /// as long as it is alive.
    /// </summary>
    static Material DeHoja(string ruta) => Assets.Load<Texture>(ruta) is { } tex && tex.Alive() ? Fabrica.TranspTex(tex, Color.White) : MatVC();

    // ── plants ──────────────────────────────────────────────────────────────
    public static Node ArbustoCards(Node padre, Vector3 pos, float esc, int semilla)
    {
        int va = Calc.Abs(semilla) % 4;
        Mesh malla = MallaPlanos("arbusto_cards_v" + va, FormaArbusto(va));
        // As 8 is a multiple of 4, a variant comes in two headings only: seed 13 gives variant 1
        // at 225 degrees, seed 9 variant 1 at 45.
        return Planta("ArbustoHojas", padre, pos, yaw: Calc.Abs(semilla) % 8 * 45f, esc, "Domo", malla, MatHojas());
    }

    public static Node Helecho(Node padre, Vector3 pos, float esc, int semilla, float rotY)
    {
        int va = Calc.Abs(semilla) % 4;
        Mesh malla = MallaPlanos("helecho_v" + va, FormaHelecho(va));
        return Planta("Helecho", padre, pos, yaw: 23f * va + rotY, esc, "Frondas", malla, MatFronda());
    }

    public static Node Enredadera(Node padre, Vector3 pos, float ancho, int semilla)
    {
        int va = Calc.Abs(semilla) % 3;
        // The width enters the key in half metres: 1.9 and 2.1 both give 4 and share a mesh, with
        // the width of whichever came first.
        Mesh malla = MallaPlanos($"enredadera_v{va}_{Calc.Round(2f * ancho)}", FormaEnredadera(va, ancho));
        return Planta("Enredadera", padre, pos, yaw: 0f, esc: 1f, "Colgantes", malla, MatHojas());
    }

    static Node Planta(string nombre, Node padre, Vector3 pos, float yaw, float esc, string hojas, Mesh malla, Material mat)
    {
        Node raiz = Fabrica.Vacio(nombre, padre, pos, yaw);
        raiz.LocalScale = new(esc);
        PiezaPlanos(hojas, raiz, malla, mat);
        return raiz;
    }

    public static List<Plano> FormaArbusto(int va)
    {
        var cartas = new List<Plano>(7);
        for (int i = 0; i < 5; i++)   // leaning, all around
        {
            float rumbo = 19f * va + 72f * i;
            // Varies lean and width together: k = 0, 1, 2 gives -28, -36, -44 degrees and 1.05,
            // 1.20, 1.35 across.
            int k = (va + i) % 3;
            cartas.Add(new(
                pos: EnRedondo(0.34f, rumbo, 0f),
                euler: new(-8f * k - 28f, rumbo + 90f, 0f),
                tam: new(0.15f * k + 1.05f, 0.85f),
                col: Color.Lerp(Paleta.Menta, Paleta.Petroleo, (va + i) % 4 * 0.11f + 0.12f)));
        }
        // At -78 degrees they lie almost flat and close the bush when seen from above.
        for (int i = 0; i < 2; i++)   // crossed, on top
            cartas.Add(new(
                pos: new(0f, 0.42f, 0f),
                euler: new(-78f, 23f * va + 90f * i, 0f),
                tam: new(1f, 0.8f),
                col: Color.Lerp(Paleta.Menta, Paleta.Crema, 0.18f)));
        return cartas;
    }

    public static List<Plano> FormaHelecho(int va)
    {
        // Even variants have 3 fronds and odd ones 4, spread over half a turn: 60 or 45 degrees
        // apart.
        int frondas = va % 2 + 3;
        var cartas = new List<Plano>(frondas);
        for (int i = 0; i < frondas; i++)
        {
            // Lengths run from 1.5 to 2.16 in four steps: va = 1, i = 2 gives 15 % 4 = 3, so 2.16.
            float rumbo = 11f * va + 180f / frondas * i, largo = (va + 7 * i) % 4 * 0.22f + 1.5f;
            cartas.Add(new(
                pos: EnRedondo(0.12f, rumbo, 0f),
                euler: new(-((va + i) % 3 * 10f + 16f), rumbo, 0f),
                tam: new(0.9f * largo, largo),
                col: Color.Lerp(Paleta.Menta, Paleta.Petroleo, i % 3 * 0.14f + 0.18f)));
        }
        return cartas;
    }

    public static List<Plano> FormaEnredadera(int va, float ancho)
    {
        // About one strand per 1.05 of width. The minimum of 4 also keeps the division by tiras -
        // 1 below from being by zero.
        int tiras = Math.Max(Calc.Round(ancho / 1.05f), 4);
        var cartas = new List<Plano>(tiras);
        for (int i = 0; i < tiras; i++)
        {
            float u = i / (tiras - 1f);
            // At u = 0.5 the sine adds the full 1.6, at the ends nothing; the last term adds 0 to
            // 0.6 so that the outline is uneven.
            float largo = 1.6f * Calc.Sin(Calc.PI * u) + 1f + (va + 13 * i) % 4 * 0.2f;   // the middle strands hang longest
            // The 180 degree pitch turns the card over, so that it hangs down from its lower edge.
            // Strands run along z from -ancho / 2 to +ancho / 2, and every other one is turned a
            // quarter.
            cartas.Add(new(
                pos: new(0f, 0f, (u - 0.5f) * ancho),
                euler: new(180f, ((va + i) & 1) != 0 ? 90f : 0f, 0f),
                tam: new((va + i) % 3 * 0.2f + 0.95f, largo),
                col: Color.Lerp(Paleta.Menta, Paleta.VerdeAgua, (va + i) % 4 * 0.2f)));
        }
        return cartas;
    }
}
