/*
 * Sorts the meshes of a town into things once, then switches the small ones off and on by their
 * distance from the camera. RegistrarPueblo starts a fresh scan with the single instance; Escanear
 * groups the drawers and Registrar decides which groups enter the lists. After that, Step walks
 * the lists with a cursor that carries over between frames. An optional meter shows the counts and
 * the frame rate.
 */
using System.Text;

namespace Kuvra;

/// <summary>
/// Keeps thousands of small things cheap: hides those far from the camera, an eighth of the list a frame, and takes the
/// shadows off everything too small to be missed. What the player has to find stays visible.
/// </summary>
public sealed class CullingProps : Behaviour
{
    const float TAM_CHICO = 1.4f;                        // metres: below it a thing is small
    const float DIST_APAGA = 90f, DIST_PRENDE = 80f;     // metres; between the two a thing stays as it is
    const int TANDAS = 8;

    public static bool CULLING_ACTIVO = true, MEDIDOR;
    public static CullingProps? instancia;

    // Alike by index
    readonly List<Node> props = new(4096);
    readonly List<MeshDrawer[]> rends = new(4096);
    readonly List<bool> visibles = new(4096);
    /// <summary>
    /// The cursor is where the next frame goes on; apagados has to equal the number of false
    /// entries in visibles.
    /// </summary>
    int cursor, apagados;
    Camera? cam;

    public int Registrados => props.Count;

    public static void RegistrarPueblo(Node? mundo)
    {
        if (!mundo.Alive()) return;
        if (!instancia.Alive()) instancia = new Node("CullingProps").Add<CullingProps>();
        instancia.Escanear(mundo);
    }

    // ── taking stock ────────────────────────────────────────────────────────
    void Escanear(Node mundo)
    {
        props.Clear();
        rends.Clear();
        visibles.Clear();
        cam = null;
        cursor = apagados = 0;

        var todos = new List<MeshDrawer>();
        mundo.CollectTree(todos);
        var grupos = new Dictionary<Node, List<MeshDrawer>>(2048);
        var orden = new List<Node>(2048);
        foreach (MeshDrawer d in todos)
        {
            if (d.Bend == 0f) continue;   // the sky is always far away
            // Drawers under one Succionable form one group, so a thing of several meshes is
            // measured and hidden as a whole. Any other drawer stands for itself.
            Node raiz = d.Node.GetAbove<Succionable>()?.Node ?? d.Node;
            if (!grupos.TryGetValue(raiz, out var grupo))
            {
                grupos[raiz] = grupo = [];
                // The list keeps the order of discovery, which a Dictionary does not promise.
                orden.Add(raiz);
            }
            grupo.Add(d);
        }

        ConfigPueblo cfg = Campania.Actual;
        foreach (Node raiz in orden) Registrar(raiz, grupos[raiz], cfg);
    }

    static float Lado(Bounds b) => MathF.Max(b.Size.X, MathF.Max(b.Size.Y, b.Size.Z));

    void Registrar(Node raiz, List<MeshDrawer> grupo, ConfigPueblo cfg)
    {
        Bounds union = grupo[0].WorldBounds;
        foreach (MeshDrawer d in grupo) union = union.With(d.WorldBounds);
        var presa = raiz.Get<Succionable>();

        // Large things never enter the lists and so are never hidden here; only their small parts
        // lose their shadow. On a 3 metre thing, a part of 0.5 metres throws none.
        if (Lado(union) >= TAM_CHICO)
        {
            if (presa?.tipo == "Arbol") return;   // the small parts of a crown throw its shadow together
            foreach (MeshDrawer d in grupo)
                if (Lado(d.WorldBounds) < TAM_CHICO) d.Shadows = ShadowMode.Off;
            return;
        }

        // This comes before the test below, so small things that must stay visible lose their
        // shadows too.
        foreach (MeshDrawer d in grupo) d.Shadows = ShadowMode.Off;
        if (EsCritico(raiz, presa, cfg)) return;
        props.Add(raiz);
        rends.Add([.. grupo]);
        visibles.Add(true);
    }

    /// <summary>Something the player looks for, or that looks after itself.</summary>
    static bool EsCritico(Node raiz, Succionable? presa, ConfigPueblo cfg)
    {
        // Any one of these is enough: it moves, is loot, has a class above 5, is an obelisk, or
        // counts towards the town's quota or goal.
        if (presa != null && (presa.esMovil || presa.EsBotin || presa.clase > 5 || presa.tipo == "Obelisco"
            || Campania.EsTipoDeCuota(cfg.perfil, presa.tipo) || Campania.DemandaObjetivoDe(cfg, presa.tipo) > 0)) return true;
        return raiz.GetAbove<PropLOD>() != null;
    }

    // ── every frame ─────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (MEDIDOR) Medir();
        if (!CULLING_ACTIVO || props.Count == 0) return;
        if (!cam.Alive()) cam = Camera.Main;
        if (!cam.Alive()) return;

        Vector3 ojo = cam.Node.Position;
        // The extra one keeps short lists moving and covers the remainder: 4000 things make 501 a
        // frame, 5 things make one. Eight frames thus get round the whole list.
        for (int quedan = props.Count / TANDAS + 1; quedan > 0 && props.Count > 0; quedan--)
        {
            if (cursor >= props.Count) cursor = 0;
            if (!props[cursor].Alive())
            {
                Olvidar(cursor);
                // The last entry has just moved into this slot, so the cursor stays to look at it
                // next.
                continue;
            }
            float d2 = Vector3.DistanceSquared(props[cursor].Position, ojo);
            // Squares are compared to spare the root. A thing at 85 metres keeps its state either
            // way, so a camera hovering near the limit does not make it flicker.
            if (!visibles[cursor] && d2 < DIST_PRENDE * DIST_PRENDE) SetVisible(cursor, ver: true);
            else if (visibles[cursor] && d2 > DIST_APAGA * DIST_APAGA) SetVisible(cursor, ver: false);
            cursor++;
        }
    }

    void Olvidar(int i)
    {
        // Has to run before the swap, while slot i still tells about the thing that is gone.
        // Filling the hole from the end avoids shifting three long lists; their order does not
        // matter.
        if (!visibles[i]) apagados--;
        int ultimo = props.Count - 1;
        (props[i], rends[i], visibles[i]) = (props[ultimo], rends[ultimo], visibles[ultimo]);
        props.RemoveAt(ultimo);
        rends.RemoveAt(ultimo);
        visibles.RemoveAt(ultimo);
    }

    void SetVisible(int i, bool ver)
    {
        // Call it only for a real change, as the callers do, or the count of hidden things goes
        // wrong.
        visibles[i] = ver;
        foreach (MeshDrawer d in rends[i])
            if (d.Alive()) d.Enabled = ver;
        apagados += ver ? -1 : 1;
    }

    public void PrenderTodo()
    {
        // Lasts only while CULLING_ACTIVO is off; otherwise the next rounds of Step hide the
        // distant things again.
        for (int i = 0; i < props.Count; i++)
            if (!visibles[i]) SetVisible(i, ver: true);
        cursor = 0;
    }

    // ── meter, for whoever tunes this ───────────────────────────────────────
    static readonly TextStyle estiloMedidor = new() { Size = 14f, Align = TextAlign.Left };
    readonly StringBuilder sb = new(160);
    float fpsSuav, refrescoT;
    string textoMedidor = "";

    void Medir()
    {
        float dt = Clock.UnscaledDt;
        // The first reading is taken whole, later ones move the average by 6 percent: from 60, a
        // frame at 30 gives 58.2. A frame of zero length is left out, as it would divide by zero.
        if (dt > 0f) fpsSuav = fpsSuav <= 0f ? 1f / dt : fpsSuav + (1f / dt - fpsSuav) * 0.06f;
        refrescoT -= dt;
        // The average takes in every frame, but the text is rebuilt about four times a second,
        // which keeps it readable and saves strings.
        if (refrescoT > 0f) return;
        refrescoT = 0.25f;
        sb.Clear().Append("MEDIDOR CULLING   (F10 = culling on/off)\n")
            .Append("Culling: ").Append(CULLING_ACTIVO ? "ON" : "OFF").Append("   FPS: ").Append(Calc.Round(fpsSuav)).Append('\n')
            .Append("Props: ").Append(props.Count).Append(" registrados, ").Append(apagados).Append(" apagados\n")
            .Append("Draw calls: ").Append("(solo editor)");
        textoMedidor = sb.ToString();
    }

    protected override void OnGui()
    {
        if (!MEDIDOR) return;
        var caja = new Rect(8f, Screen.Height - 106f, 330f, 98f);
        Gui.Fill(caja, new(0f, 0f, 0f, 0.6f), 4f);
        Gui.Label(caja.Inset(8f), textoMedidor, estiloMedidor);
    }
}
