/*
 * Picks the object that serves as a town's loot and dresses it up. ElegirBotin clears the previous
 * choice, has BuscarBotin find an object of a wanted type or build a statue, marks it as loot and
 * hands it to VestirBotin. That one shows the type's own model or gilds the parts, then hangs a
 * ring of gems and a padlock on the node. The town's objects have to stand already, since the
 * search goes through the tree below mundo. Without loot, BotinActual and Candado stay null and
 * ClaseBotin stays 0.
 */
namespace Kuvra;

// The golden object that a town hides: an ordinary thing, gilded, with a ring of gems and a padlock.
public static partial class GeneradorPueblo
{
    const float ALTO_MODELO_BOTIN = 6.5f;
    const int GEMAS = 6;
    const float BRILLO_ORO = 0.7f;   // bright in the shade; with more of it gold is a flat yellow without any edges

    static Material? matOro, matOroClaro;
    static readonly HashSet<string> botinesSinModelo = [];   // the log names each of them once

    /// <summary>Which parts of a loot object shine, by their names; what is not named here is gold all over.</summary>
    static readonly Dictionary<string, string[]> PARTES_DORADAS = new()
    {
        ["Iglesia"] = ["Torre", "PuntaTorre", "VentCampana"],
        ["Chimenea"] = ["BocaCh", "FranjaCh"],
        ["TanqueAgua"] = ["Tanque", "TapaT"],
        ["Molino"] = ["Aspa"],
    };

    /// <summary>The catalogue's own statue of a loot type; none leaves the gilded object.</summary>
    public static Template? ModeloBotin(string? clave)
    {
        if (string.IsNullOrEmpty(clave)) return null;
        Template? modelo = Assets.Load<Template>("Modelos/Botines/" + clave);
        if (modelo == null && botinesSinModelo.Add(clave))
            Log.Info($"[Botin] sin modelo propio para '{clave}' (Modelos/Botines/{clave}): va la pieza procedural dorada.");
        return modelo;
    }

    /// <summary>
    /// Nearest to the world's origin, heights ignored; at equal distance the earlier one in the
    /// list stays, and null means that nothing of that type is left.
    /// </summary>
    public static Succionable? MasCercanoAlCentro(IReadOnlyList<Succionable> todos, string tipo)
    {
        Succionable? mejor = null;
        float menor = float.MaxValue;
        foreach (Succionable s in todos)
        {
            if (!s.Alive() || s.absorbido || s.tipo != tipo) continue;
            float d = Calc.FlatDistanceSquared(s.Node.Position, Vector3.Zero);
            if (d < menor) (mejor, menor) = (s, d);
        }
        return mejor;
    }

    public static void ElegirBotin(Node mundo)
    {
        BotinActual = null;
        Candado = null;
        ClaseBotin = 0;
        int pueblo = Campania.actual;
        if (KuvraMain.EsPuebloDelBoss || Campania.modoDevastacion || !Campania.TieneBotin(pueblo)) return;
        if (BuscarBotin(mundo, Campania.TipoBotin(pueblo), Campania.TipoBotinAlternativo(pueblo)) is not { } botin) return;

        // Kept before the next line overwrites it: the model, the gilded parts and the radius of
        // the ring go by the old type.
        string tipo = botin.tipo;
        botin.tipo = "Botin";
        botin.clase = 6;
        botin.puntos = 250;
        ClaseBotin = Campania.ClaseBotinDe(pueblo);
        BotinActual = botin;
        VestirBotin(botin.Node, tipo);
    }

    static Succionable? BuscarBotin(Node mundo, string tipo, string alternativo)
    {
        var todos = new List<Succionable>();
        mundo.CollectTree(todos);
        if (MasCercanoAlCentro(todos, tipo) is { } propio) return propio;
        // A town that announces a statue gets one rather than the other type.
        if (tipo != "Estatua" && MasCercanoAlCentro(todos, alternativo) is { } otro) return otro;

        MirarQueHay(mundo);
        Estatua(mundo, Libre("Estatua", PuntoCuotaGrande(soloSuelo: false, 4f)), Perfil);
        // The list was gathered before the statue stood, so it has to be gathered again to find
        // it.
        todos.Clear();
        mundo.CollectTree(todos);
        return MasCercanoAlCentro(todos, "Estatua");
    }

    static void VestirBotin(Node botin, string tipo)
    {
        matOro ??= Fabrica.Emisivo(new(0.98f, 0.8f, 0.3f), new(1f, 0.85f, 0.4f), BRILLO_ORO);
        matOroClaro ??= Fabrica.Emisivo(new(0.9f, 0.85f, 0.6f), new(0.95f, 0.88f, 0.62f), BRILLO_ORO);
        Template? modelo = ModeloBotin(tipo.ToLowerInvariant());

        float pie = botin.Position.Y, tope = pie;
        var piezas = new List<Drawer>();
        // Gathered before the model is put in, so that switching these drawers off leaves the
        // model's own visible.
        botin.CollectTree(piezas);
        foreach (Drawer d in piezas)
        {
            tope = MathF.Max(tope, d is MeshDrawer m ? m.WorldBounds.Max.Y : d.Node.Position.Y);
            if (modelo != null) d.Enabled = false;
            else Dorar(d, tipo);
        }

        // Ring and padlock are children of the loot and share its scale, hence the division: 8 m
        // tall at scale 2 hangs the padlock at 8 / 2 + 1.4 = 5.4 in local units.
        float s = botin.WorldScale.Y, h = tope - pie;
        if (s < 0.0001f) s = 1f;
        // With a model the measured height belongs to parts now hidden. Things under 1.5 m, also
        // those without any drawer (h = 0), get their padlock as high as a model would.
        if (modelo != null || h < 1.5f) h = ALTO_MODELO_BOTIN;
        if (modelo != null) InstanciarEncajado(modelo, botin, ALTO_MODELO_BOTIN / s, 0f, "ModeloBotin");

        AnilloDeGemas(botin, tipo switch { "Iglesia" => 6.5f, "TanqueAgua" => 2.6f, "Chimenea" => 2.2f, _ => 2f });
        PonerCandado(botin, h / s + 1.4f);
    }

    static void Dorar(Drawer d, string tipo)
    {
        string parte = d.Node.Name;
        if (tipo == "Estatua")
        {
            // The plaque keeps its own material, and the pedestal takes the paler gold to stand
            // apart from the figure.
            if (parte != "Placa") d.Material = parte == "Pedestal" ? matOroClaro : matOro;
        }
        else if (!PARTES_DORADAS.TryGetValue(tipo, out string[]? doradas) || Array.IndexOf(doradas, parte) >= 0) d.Material = matOro;
    }

    static void AnilloDeGemas(Node botin, float radio)
    {
        var anillo = Fabrica.Vacio("AnilloBotin", botin, new(0f, 1.5f, 0f));
        anillo.Add<GiroSimple>().velocidad = 70f;
        LuzPuntual(anillo, soloTarde: false, new(0f, 0.8f, 0f), new(1f, 0.82f, 0.38f), rango: 9f, intensidad: 2f);
        anillo.Child("LuzPuntual")?.Add<LuzLatido>();
        for (int i = 0; i < GEMAS; i++)
        {
            // Six gems at 60 degrees close the circle, so this step has to change together with
            // GEMAS. At radius 2, gem 1 sits at x = 1, z = 1.73.
            float angulo = 60f * i;
            var pos = new Vector3(radio * Calc.Cos(angulo * Calc.RAD), 0f, radio * Calc.Sin(angulo * Calc.RAD));
            Fabrica.PrimSinSombra(Shape.Cube, "GemaBotin", anillo, matOro, pos, new(45f, angulo, 45f), new(0.42f));
        }
    }

    static void PonerCandado(Node botin, float y)
    {
        if (ModeloBotin("candado") is { } modelo)
        {
            Candado = Fabrica.Vacio("CandadoBotin", botin, new(0f, y, 0f));
            InstanciarEncajado(modelo, Candado, 0.8f, -0.4f, "ModeloCandado");
        }
        else Candado = Fabrica.PrimSinSombra(Shape.Cube, "CandadoBotin", botin, matOro, new(0f, y, 0f), Vector3.Zero, new(0.8f));
        Candado.Add<GiroSimple>().velocidad = 120f;
    }
}
