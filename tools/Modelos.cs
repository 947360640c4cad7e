using G = Kuvra.GeneradorPueblo;
using K = Kuvra.KuvraLowPoly;

namespace Kuvra.Tools;

/// <summary>All models of the game by name, for the contact sheet.</summary>
static class Modelos
{
    static readonly Color CORAL = Paleta.Coral;

    /// <summary>First draws that choose each of the six families of tall buildings in turn.</summary>
    static readonly float[] TIRADAS = [0.1f, 0.3f, 0.5f, 0.7f, 0.85f, 0.95f];

    /// <summary>
    /// Where a builder takes no variant number, the entry varies the position instead, as for
    /// Paloma at x 0, 1.3 and 2.6. Edificio mixes two choices in one number: i + 6 * (i % 3) gives
    /// 0, 7, 14, 3, 10, 17, which differ modulo 6 while the quotient runs 0, 1, 2 twice.
    /// BloqueEdificio covers six first draws at three heights: i = 13 gives height 20, the draw 0.3
    /// and the third seed that fits it. Such a seed is searched for by DadoDe, which tries dice
    /// from 0 upwards.
    /// </summary>
    public static readonly (string nombre, Action<Node> hacer)[] Todos =
    [
        .. Serie("Casa", 24, (p, i) => K.House(p, default, 0f, i, 1f)),
        .. Serie("Cabana", 8, (p, i) => K.Cabin(p, default, 0f, i, 1f)),
        ("Kiosco", p => G.Kiosco(p, default, 0f)),
        ("Garaje", p => G.Garaje(p, default, 0f)),
        ("Parada", p => G.ParadaColectivo(p, default, 0f)),
        ("Cabina", p => G.Cabina(p, default)),

        .. Serie("Edificio", 6, (p, i) => K.Building(p, default, i + 6 * (i % 3), 14f, false)),
        .. Serie("Torre", 3, (p, i) => K.GlassBuilding(p, default, 6 * i, 13f)),
        .. Serie("Comercio", 6, (p, i) => K.Building(p, default, i, 5f, true)),
        .. Serie("Velero", 3, (p, i) => K.Place("Velero", p, default, K.MallaVelero(i))),

        ("Silo", p => K.SiloLP(p, default)),
        ("TanqueAgua", p => K.TanqueAguaLP(p, default)),
        ("Molino", p => K.MolinoLP(p, default)),
        .. Serie("Granero", 3, (p, i) => K.GraneroLP(p, default, 0f, i)),
        ("Galpon", p => K.GalponLP(p, default)),
        .. Serie("Contenedor", 3, (p, i) => K.ContenedorLP(p, new(i, 0f, 0f), 0f)),
        ("Chimenea", p => K.ChimeneaFabricaLP(p, default)),
        .. Serie("Grua", 2, (p, i) => K.GruaTorreLP(p, default, 8 * i, out _)),
        ("Iglesia", p => K.IglesiaLP(p, default)),
        .. Serie("Troncos", 3, (p, i) => K.CabaniaLP(p, default, 0f, i)),
        ("Fuente", p => K.FuenteLP(p, default)),
        ("Candado", p => K.CandadoLP(p)),
        .. Serie("Estatua", 7, (p, i) => K.EstatuaLP(p, default, i)),

        .. Serie("Auto", 6, (p, i) => Quieto(p, () => G.Auto(p, i, false))),
        .. Serie("Colectivo", 2, (p, i) => Quieto(p, () => G.Auto(p, i, true))),
        .. Serie("Camion", 2, (p, i) => G.Camion(p, new(0f, 0f, i), 0f)),
        .. Serie("Tractor", 3, (p, i) => G.Tractor(p, default, 0f, i)),
        .. Serie("Bote", 2, (p, i) => G.Bote(p, default, 0f, i)),
        ("Bici", p => G.BiciApoyada(p, default, 0f)),

        .. Serie("Pila", 3, (p, i) => G.PilaContenedores(p, default, 0f, i)),
        ("Tranquera", p => G.Tranquera(p, default, 0f)),
        ("Carrito", p => G.CarritoHelados(p, default)),
        ("Cantero", p => DecoUrbana.Cantero(p, default, 0f, 1)),
        ("Luminaria", p => DecoUrbana.Luminaria(p, default)),
        ("Tobogan", p => DecoUrbana.Tobogan(p, default, 0f, new(1))),
        ("Hamaca", p => DecoUrbana.Hamaca(p, default, 0f)),
        ("Calesita", p => DecoUrbana.Calesita(p, default, new(1))),
        ("MaderaBanco", p => DecoUrbana.Banco(p, default, 0f)),
        ("Maiz", p => G.PiezaBloques("Maiz", p, default, default, G.MallaMaiz(0), Fabrica.MatAtlas(), true)),
        ("Girasol", p => G.PiezaBloques("Girasol", p, default, default, G.MallaGirasol(0), Fabrica.MatAtlas(), true)),

        ("ManzanaPlaza", p => G.PlazaLowPoly(p, default)),
        ("ManzanaCancha", p => G.CanchaLowPoly(p, default)),
        ("ManzanaParque", p => DecoUrbana.Parque(p, default, 1)),
        ("ManzanaTenis", p => DecoUrbana.CanchaTenis(p, default, 0f)),
        .. Serie("ManzanaResidencial", 3, (p, i) => G.ManzanaResidencialDisenada(p, new(25f * i, 0f, 25f), 4, false)),
        ("ManzanaBosque", p => G.ManzanaBosque(p, new(37.5f, 0f, 12.5f), 12345, true)),
        ("ManzanaTala", p => G.ManzanaTala(p, default, 1)),

        ("Farol", p => G.Farol(p, default, false)),
        ("Banco", p => K.Bench(p, default, 0f)),
        ("Tacho", p => G.Tacho(p, default)),
        ("Buzon", p => G.Buzon(p, default)),
        ("Hidrante", p => G.Hidrante(p, default)),
        ("Cartel", p => G.CartelCalle(p, default, 0f)),
        ("Maceta", p => G.Maceta(p, default, CORAL)),
        ("Cajones", p => G.Cajones(p, default)),
        ("Valla", p => G.Valla(p, default, 0f)),
        ("Tendedero", p => G.Tendedero(p, default, 0f)),
        .. Serie("Jardin", 2, (p, i) => K.Garden(p, i)),

        .. Serie("Persona", 8, (p, i) => K.Human(p, G.paletaRemeras[i % 6], G.pielesVecino[i % 3], i)),
        .. Serie("Vaca", 3, (p, i) => K.Creature(p, "Vaca", i)),
        .. Serie("Chancho", 2, (p, i) => K.Creature(p, "Chancho", i)),
        ("Oveja", p => K.Creature(p, "Oveja", 0)),
        .. Serie("Perro", 3, (p, i) => K.Creature(p, "Perrito", i)),
        .. Serie("Paloma", 3, (p, i) => G.Paloma(p, new(i * 1.3f, 0f, 0f))),
        ("Bandada", p => BandadaNPC.CrearBandada(p, 0f, 0f, 0f)),
        ("Globo", p => G.Globo(p, default)),
        ("GloboAereo", GloboAereoNPC.Crear),
        ("Condor", p => CondorNPC.Crear(p, 0)),

        .. Serie("Arbol", 6, (p, i) => K.Tree(p, default, i, i, 1f)),

        // The other town, best seen with --blocks: only then its surfaces are there
        .. DeBloques("Casa", 24, (p, i) => { G.Casa(p, default, 180f, i, 1f); G.DetalleCasaDeBarrio(p.LastChild, i & 1); }),
        .. DeBloques("Cabana", 3, (p, i) => G.Cabania(p, default, 180f, i)),
        .. DeBloques("Edificio", 18, (p, i) => G.Edificio(p, default, 12f + 4f * (i / 6), DadoDe(TIRADAS[i % 6], i / 6), i)),
        .. DeBloques("Garaje", 1, (p, _) => G.Garaje(p, default, 180f)), .. DeBloques("Silo", 1, (p, _) => G.Silo(p, default)),
        .. DeBloques("Galpon", 1, (p, _) => G.Galpon(p, default)), .. DeBloques("Tanque", 1, (p, _) => G.TanqueAgua(p, default)),
        .. DeBloques("Contenedor", 3, (p, i) => G.Contenedor(p, new(i, 0f, 0f), 0f)), .. DeBloques("Molino", 1, (p, _) => G.Molino(p, default)),
        .. DeBloques("Chimenea", 1, (p, _) => G.ChimeneaFabrica(p, default, false)), .. DeBloques("Grua", 2, (p, i) => G.GruaTorre(p, default, 8 * i)),
        .. DeBloques("Granero", 3, (p, i) => G.Granero(p, default, 0f, i)),
        .. DeBloques("Kiosco", 1, (p, _) => G.Kiosco(p, default, 180f)), .. DeBloques("Fuente", 1, (p, _) => G.Fuente(p, default)),
        .. DeBloques("Parada", 1, (p, _) => G.ParadaColectivo(p, default, 0f)), .. DeBloques("Cabina", 1, (p, _) => G.Cabina(p, default)),
        .. DeBloques("Estatua", 7, (p, i) => G.Estatua(p, default, i)), .. DeBloques("Banco", 1, (p, _) => G.Banco(p, default, 180f)),
        .. DeBloques("Farol", 1, (p, _) => G.Farol(p, default, false)), .. DeBloques("Tendedero", 1, (p, _) => G.Tendedero(p, default, 0f)),
        .. DeBloques("Arbol", 6, (p, i) => G.Arbol(p, default)), .. DeBloques("Pino", 3, (p, i) => G.Pino(p, default, i, true)),
        .. DeBloques("Especie", 12, (p, i) => DecoUrbana.ArbolDeEspecie(p, default, i, i % 6)),
        .. DeBloques("Persona", 4, (p, i) => G.Persona(p, new(i / 7.3f, 0f, 0f), Color.Clear)), .. DeBloques("Perro", 3, (p, i) => G.Perro(p, new(i, 0f, 0f))),
        .. DeBloques("Vaca", 2, (p, i) => G.Vaca(p, new(i / 5.1f, 0f, 0f))), .. DeBloques("Chancho", 3, (p, i) => G.Chancho(p, new(i / 6.7f, 0f, 0f))),
        .. DeBloques("Oveja", 3, (p, i) => G.Oveja(p, new(i / 8.9f, 0f, 0f))),
        .. DeBloques("Flores", 3, (p, i) => G.PiezaBloques("Flor", p, default, default, G.MallaBloques("muestra_flor" + i, b =>
        {
            // Flower, bush and tall grass go into one mesh, side by side at x 0, 1.2 and -0.8. All
            // their numbers come from i, so each sample stays the same from run to run.
            G.Flor(b, 0f, 0f, i, i);
            G.Arbusto(b, 1.2f, 0f, 7 * i);
            G.PastoAlto(b, -0.8f, 0f, i);
        }), Fabrica.MatAtlas(), false)),
        .. DeBloques("Hojas", 4, (p, i) => _ = i switch
        {
            0 => G.ArbustoCards(p, default, 1f, 1),
            1 => G.Helecho(p, default, 1f, 1, 0f),
            2 => G.Enredadera(p, default, 4f, 1),
            _ => G.HojasDeCopa(p, default, 1.5f, 1, Paleta.Menta),
        }),
        .. DeBloques("Iglesia", 1, (p, _) => G.ManzanaIglesia(p, default)), .. DeBloques("Comercio", 4, (p, i) => DecoUrbana.Comercio(p, default, 180f, i)),
        .. DeBloques("Plaza", 1, (p, _) => G.Plaza(p, default)), .. DeBloques("Cancha", 1, (p, _) => G.Cancha(p, default)),
        .. DeBloques("Puente", 2, (p, i) =>
            G.CrearPuenteCalle(p, G.MallaPuenteSimple(6f, 3.5f, i == 1), Fabrica.MatAtlas(), Fabrica.Lit(Paleta.Gris), 11.5f, 7f, default, 0f)),

        // Nothing in the game builds these
        .. DeBloques("PlantillaP", 12, (p, i) => Plantilla(p, G.CatalogoResidencial()[i])),
        .. DeBloques("PlantillaC", 4, (p, i) => Plantilla(p, G.CatalogoComercial()[i])),
        .. DeBloques("PlantillaE", 8, (p, i) => Plantilla(p, G.CatalogoEdificios()[i])),
        .. DeBloques("Manzana", 4, (p, i) => G.ManzanaCasasAnterior(p, new(25f * i, 0f, 25f), 5 + 3 * i, false)),
        .. DeBloques("Terraza", 1, (p, _) => G.Terraza(p, default, 3f)),
        .. DeBloques("Ventanas", 6, (p, i) =>
        {
            // One die serves both calls below and is passed by ref, so Remate goes on where
            // Ventanas stopped. Swapping them would change what each one draws.
            var d = new G.Dado(i);
            // Centred at 6 and 12 high, so it stands on the ground and ends at 12. The windows,
            // from 1 to 11.5, and the top piece at 12 repeat these measures and have to follow
            // them.
            Fabrica.CuboEdif("Cuerpo", p, new(0f, 6f, 0f), new(5f, 12f, 4f), Fabrica.Lit(G.ColorFachada(i)));
            // Six samples share four kinds: i % 4 gives 0, 1, 2, 3, 0, 1, and the last two differ
            // from the first by their die and colour.
            G.Ventanas(p, ref d, i % 4, 1f, 11.5f, 5f, 4f, G.MatVentCalida(), 0.8f);
            G.Remate(p, ref d, i, 12f, 5f, 4f);
        }),
        .. DeBloques("Rocas", 1, (p, _) => G.PiezaBloques("Rocas", p, default, default, G.MallaRocasTunel(6f, 3.5f), Fabrica.MatAtlas(), true)),
        .. DeBloques("Caballete", 1, (p, _) => G.PiezaBloques("Tren", p, default, default, G.MallaPuenteTren(12f), Fabrica.MatAtlas(), true)),
        .. DeBloques("Canal", 1, (p, _) => EnPueblo(p, Canal)), .. DeBloques("Reflejos", 1, (p, _) => Estanque(p)),
        .. DeBloques("Camino", 1, (p, _) => EnPueblo(p, Camino)), .. DeBloques("Semaforos", 1, (p, _) => EnPueblo(p, G.SemaforosCruce)),
        .. DeBloques("Nube", 2, Nube),
        .. DeBloques("Pata", 1, (p, _) => G.PiezaBloques("Pata", p, default, default, Pata(), Fabrica.MatAtlas(), true)),
        ("BloqueTunel", p => K.Place("Tunel", p, default, K.Tunnel(6f, 7f, false, 0))),
        ("BloqueGloboAereo", p => G.PiezaBloques("Globo", p, default, default, G.MallaGloboAero(), Fabrica.MatAtlas(), true)),
    ];

    /// <summary>
    /// Builds one block from a template. The table picks templates by index, so the catalogues must
    /// hold at least 12, 4 and 8 of them; a shorter one fails when the model is built, not when the
    /// table is made.
    /// </summary>
    static void Plantilla(Node manzana, G.Plantilla pl)
    {
        // Called before every template, so that each block begins anew instead of going on from
        // the one before.
        G.EmpezarManzanaPlantilla();
        G.AplicarPlantilla(manzana, pl, 0, 1, false);
    }

    /// <summary>For what is laid out by the size and the streets of a town: a tiny one stands in.</summary>
    static void EnPueblo(Node padre, Action<Node> hacer)
    {
        // ToArray makes a copy: the list is emptied in place below, and a mere reference to it
        // would be emptied, too.
        var (mitad, calles) = (G.MITAD, G.CallesCoords.ToArray());
        // Half the width: the town reaches from -14 to 14, with streets at -2 and 2.
        G.MITAD = 14f;
        G.CallesCoords.Clear();
        G.CallesCoords.AddRange([-2f, 2f]);
        // The small town lasts only as long as this call, so the action has to finish its building
        // before it returns.
        try { hacer(padre); }
        finally
        {
            // Runs even if a builder throws; otherwise every later model or town would meet the
            // tiny measures. The list is refilled rather than replaced, so whoever holds it sees
            // the old streets again.
            G.MITAD = mitad;
            G.CallesCoords.Clear();
            G.CallesCoords.AddRange(calles);
        }
    }

    /// <summary>From a lake of three cells that touches the east edge.</summary>
    static void Canal(Node p)
    {
        // A material of its own, so that setting it up as a river does not touch the loaded one.
        var agua = new Material(Assets.Load<Material>("MatsBase/base_agua")!);
        AguaMallas.Configurar(agua, esRio: true);
        // Needs the measures of EnPueblo: with a MITAD of 14 the lake is placed at x 11. The array
        // is one row of three cells, and the 1 and 3 after it repeat that size.
        G.ConectarLagoAlCanal(p, new[,] { { true, true, true } }, 1, 3, new(G.MITAD - 3f, 0f, -3f), agua);
    }

    /// <summary>Fair, then stormy. In the sky their bounds are much larger than they are: they would be specks on the sheet.</summary>
    static void Nube(Node p, int i)
    {
        MeshDrawer cuerpo = G.NubeParaFoto(p, i, i).GetBelow<MeshDrawer>()!;
        // Copied first and measured afterwards, so the mesh that the builder supplied keeps its
        // large bounds and only the sample gets tight ones.
        cuerpo.Mesh = cuerpo.Mesh!.Copy("muestra_nube").RecalculateBounds();
    }

    static void Estanque(Node p)
    {
        // The name and the size, 8 x 0.1 x 8, are given again to Reflejos below; both calls have
        // to agree for the reflections to lie on this water.
        p.Bloque("Agua", Fabrica.Lit(Paleta.Turquesa), 0, 0, 0, 8, 0.1, 8);
        G.Reflejos(p, "Agua", default, new(8f, 0.1f, 8f), 0f);
    }

    /// <summary>Two roads: a single short one may get no tuft of grass.</summary>
    static void Camino(Node p)
    {
        Color tierra = new(0.7f, 0.55f, 0.38f);
        // Runs twice, for z = -5 and z = 5. Roads 5 wide with middles 10 apart leave a gap of 5
        // between them.
        for (float z = -5f; z <= 5f; z += 10f)
        {
            // As long as the town is wide, 28 inside EnPueblo. Called outside it, the road would
            // take the size of whatever town was built last.
            p.Bloque("Calle", Fabrica.Lit(tierra), 0, 0, z, 2 * G.MITAD, 0.04, 5);
            // Gets the same z, width and colour as the road above, so that the frayed edge meets
            // it.
            G.DeshilacharCalle(p, z, 5f, true, tierra);
        }
    }

    /// <summary>
    /// Makes only the mesh; the entry in the table places it and gives it the atlas material.
    /// </summary>
    static Mesh Pata() => G.MallaPata("muestra_pata", Paleta.Hueso, Paleta.Carbon, 0.2f, 0.6f);

    /// <summary>The seed of the n-th dice whose first draw is about this.</summary>
    static int DadoDe(float tirada, int n) => Enumerable.Range(0, 100000).Where(s => MathF.Abs(new G.Dado(s).F() - tirada) < 0.02f).ElementAt(n);

    /// <summary>Models of the block-built town: their builders ask which town it is.</summary>
    static (string, Action<Node>)[] DeBloques(string nombre, int cuantos, Action<Node, int> hacer) => Serie("Bloque" + nombre, cuantos, (p, i) =>
    {
        // Read at each build, not when the table is made, so it is the value of that moment that
        // comes back.
        bool antes = K.Activo;
        // Some builders appear in both halves of the table: G.Kiosco makes Kiosco as well as
        // BloqueKiosco, and this switch is what tells them apart.
        K.Activo = false;
        // Put back even if the builder throws, or the models and towns after it would be built in
        // blocks.
        try { hacer(p, i); } finally { K.Activo = antes; }
    });

    /// <summary>Vehicles drive off to a street while they are built; here they have none.</summary>
    static void Quieto(Node padre, Action hacer)
    {
        // Has to come first: the loop below works on the vehicles that this call hangs under the
        // node.
        hacer();
        // Takes every child for a vehicle. One without an AutoNPC would end in a null reference,
        // so nothing else may be built under this node.
        foreach (Node auto in padre)
        {
            // Switched off before it is moved back, so that its own driving does not carry it away
            // again in later frames.
            auto.Get<AutoNPC>()!.Enabled = false;
            (auto.LocalPosition, auto.LocalRotation) = (default, Quaternion.Identity);   // the last town may still have streets
            // Shown even if the builder left it hidden; Measures skips nodes that are not active.
            auto.Active = true;
        }
    }

    /// <summary>
    /// Names are numbered from 0: Serie("Casa", 24, ...) gives Casa0 to Casa23. Each entry keeps
    /// its own i, and the builder runs only when the entry's action is called.
    /// </summary>
    static (string, Action<Node>)[] Serie(string nombre, int cuantos, Action<Node, int> hacer) =>
        [.. Enumerable.Range(0, cuantos).Select(i => ($"{nombre}{i}", (Action<Node>)(p => hacer(p, i))))];
}
