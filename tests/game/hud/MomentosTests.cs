/*
 * Loads a scene, brings it to the workshop, the prize cards or the last party, and checks at a row
 * of window sizes that interface pieces and 3D things leave one another free. AbrirTaller and
 * Ganar reach the moment; CadaVentana then resizes the window between the turns of a loop. A
 * Solapes is shown the different windows and asked for its verdict at the end, so a failure there
 * can stem from an earlier look. SeVe projects meshes into window pixels and holds them against
 * the pieces just read. Window, language and current game are static, so the order of calls
 * matters.
 */
using Kuvra.Tools;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

/// <summary>The three rewards in every window: the workshop, the prize cards and the last party.</summary>
public sealed class MomentosTests
{
    const float ROCE = 4f;
    const int MATE = 6;   // the tallest hat

    /// <summary>One scene meets all windows in turn, as if the player dragged its corner.</summary>
    static IEnumerable<string> CadaVentana()
    {
        // The window changes as a side effect between two yields, so the caller's loop body runs
        // at the size it was just handed. Collecting the labels into a list first would leave the
        // last size for all the work.
        foreach (var fila in Solapes.Ventanas)
        {
            var (ancho, alto, telefono) = fila.Data;
            Pantalla(ancho, alto);
            AjusteHud.VistaMovil = telefono;
            yield return $"{ancho} x {alto}{(telefono ? " phone" : "")}";
        }
    }

    /// <summary>
    /// Writes the fields that speak of victory by hand, so no match has to be played out; they must
    /// be in place before Finalizar. Town 60 also gets the obelisk flag, and is the one the party
    /// tests ask for.
    /// </summary>
    static KuvraMain Ganar(int pueblo, string guardado = "")
    {
        Stage.Load(pueblo, "fr", startAtOnce: true, guardado);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        KuvraMain m = KuvraMain.I!;
        (m.objetivoCumplido, m.seLlevoElObelisco, m.fraccionTiempoAlObjetivo) = (true, pueblo == 60, 0.5f);
        m.Finalizar();
        return m;
    }

    static KuvraMain AbrirTaller()
    {
        Stage.Load(1, "en", startAtOnce: false);
        KuvraMain m = KuvraMain.I!;
        m.Node.Get<HudKuvra>()!.EntrarSkins(m);
        Stage.Pass(0.5f);
        return m;
    }

    /// <summary>At a share of a piece's width and height.</summary>
    static void ClicEn(string id, float x, float y)
    {
        // A fresh Solapes keeps this look out of the caller's own. First throws if the piece is
        // not on screen. Boxes are in pixels and Clic takes canvas units, hence the division: a
        // box at 100, 200 wide, with x = 0.4 and scale 2, is clicked at (100 + 80) / 2 = 90.
        Rect caja = new Solapes(ROCE).Mirar("").First(p => p.id == id).caja;
        Clic((caja.X + x * caja.Width) / Lienzo.Escala, (caja.Y + y * caja.Height) / Lienzo.Escala);
    }

    /// <summary>
    /// ToScreen counts y upwards and the interface counts it downwards, so y is flipped: 700 in a
    /// window 720 high becomes 20. The pattern matches whatever comes and just gives the point a
    /// name.
    /// </summary>
    static Vector2 EnPantalla(Vector3 lugar) => Camera.Main!.ToScreen(lugar) is var p ? new(p.X, Screen.Height - p.Y) : default;

    /// <summary>No solid piece of a thing is outside the window or under the interface.</summary>
    static void SeVe(string donde, Node cosa, List<Piezas.Vista> piezas)
    {
        var dibujos = new List<MeshDrawer>();
        cosa.CollectTree(dibujos);
        var ventana = new Rect(0f, 0f, Screen.Width, Screen.Height);
        // A node without meshes would otherwise pass, as the loops below would have nothing to
        // test.
        Assert.NotEmpty(dibujos);
        foreach (MeshDrawer dibujo in dibujos.Where(d => !d.Material!.Blends))
            foreach (Vector3 punto in dibujo.Mesh!.Positions)
            {
                Vector2 p = EnPantalla(dibujo.Node.PointToWorld(punto));
                if (!ventana.Contains(p)) Assert.Fail($"{donde}: {dibujo.Node.Name} leaves the window at {p}");
                foreach (Piezas.Vista pieza in piezas)
                    if (pieza.caja.Contains(p)) Assert.Fail($"{donde}: {dibujo.Node.Name} is under {pieza.id}");
            }
    }

    [Fact]
    public void The_workshop_shows_sign_welder_storm_and_hat_beside_its_shelves()
    {
        KuvraMain m = AbrirTaller();
        Node taller = TallerSkins.rig!.Node;
        var solapes = new Solapes(ROCE, "skins.panel");
        foreach (string ventana in CadaVentana())
        {
            for (int solapa = 0; solapa < Skins.CATS; solapa++)
            {
                // Half a tab is added to hit the middle: with 5 tabs, tab 2 is clicked at 2.5 / 5
                // = 0.5 of the width.
                ClicEn("skins.solapas", (solapa + 0.5f) / Skins.CATS, 0.5f);
                ClicEn("skins.grilla", 0.4f, 0.1f);   // something to buy
                solapes.Mirar($"{ventana}, tab {solapa}");
            }
            // The clicks above tried other things on, so the tallest hat is put back for each
            // window, with a second to settle before the pieces are read.
            m.tornado.AplicarSkin(0, 0, MATE, 0, 0);
            Stage.Pass(1f);
            List<Piezas.Vista> piezas = solapes.Mirar(ventana);
            foreach (Node cosa in (Node[])[taller.Child("Soldador")!, m.tornado.sombrero!, m.tornado.conos[^1], m.tornado.conos[0]])
                SeVe(ventana, cosa, piezas);
            // The sign is redrawn in each language but held against the pieces read before the
            // loop. The last language stays on for the tabs of the next window.
            foreach (Idioma.Lang idioma in Enum.GetValues<Idioma.Lang>())
            {
                Idioma.Cambiar((int)idioma);
                TallerSkins.rig.ActualizarNeon();
                SeVe($"{ventana}, {idioma}", taller.Child("Cartel")!, piezas);
            }
        }
        solapes.NoHayNinguno();
        // Proves that the clicks did bring up the buy button; without it the absence of overlaps
        // would say little.
        Assert.Contains("skins.comprar", solapes.Vistas);
    }

    [Fact]
    public void Whatever_is_tried_on_is_shown_from_the_front()
    {
        KuvraMain m = AbrirTaller();
        // The storm has to face away first, or the last check could hold without the click having
        // done anything.
        Stage.Pass(7f);
        Assert.True(m.tornado.ojos!.Forward.Z > 0.8f);   // it has turned its back
        ClicEn("skins.grilla", 0.4f, 0.1f);
        Stage.Pass(1f);
        Assert.True(m.tornado.ojos.Forward.Z < -0.9f);
    }

    [Theory]
    [InlineData("", "premio.cartas")]
    [InlineData("kuvra_cartas=turbo,iman", "premio.botones")]
    public void Nothing_covers_a_prize_card(string guardado, string ultimaPieza)
    {
        KuvraMain m = Ganar(1, guardado);
        Stage.Pass(9f);
        var solapes = new Solapes(ROCE, "premio.tarjeta", "premio.icono");
        foreach (string ventana in CadaVentana()) solapes.Mirar(ventana);
        // With two cards saved, the choice can leave the prize pending; the windows are then gone
        // through again, and the second case demands that its buttons were seen.
        m.ElegirPoder(2);
        if (m.PremioPendiente) foreach (string ventana in CadaVentana()) solapes.Mirar(ventana + ", full hands");
        solapes.NoHayNinguno();
        Assert.Contains(ultimaPieza, solapes.Vistas);
    }

    [Fact]
    public void At_the_party_the_storm_and_its_fireworks_stand_clear_of_the_cards()
    {
        KuvraMain m = Ganar(60);
        m.tornado.AplicarSkin(0, 0, MATE, 0, 0);
        Node fuegos = Scene.FindRoot("FuegosFiesta")!;
        var solapes = new Solapes(ROCE);
        foreach (string ventana in CadaVentana())
        {
            // Set anew for each window, because the end of the previous turn moved it on to
            // FIN_PUERTA.
            m.finalT = HudKuvra.FIN_BEATS[^1];
            Stage.Pass(2.5f);
            List<Piezas.Vista> piezas = solapes.Mirar(ventana);
            foreach (Node cosa in (Node[])[m.tornado.sombrero!, m.tornado.ojos!]) SeVe(ventana, cosa, piezas);
            foreach (string nombre in (string[])["Fuentes", "Rayos"])
            {
                Particles capa = fuegos.Child(nombre)!.Get<Particles>()!;
                // The gap is read after Mirar has drawn this window, so the particles are held
                // against the current layout.
                Vector2[] vistas = [.. Enumerable.Range(0, capa.Count).Select(i => EnPantalla(capa.PlaceOf(i))).Where(HudKuvra.HuecoRetrato.Contains)];
                // The strict comparison also fails an empty layer, 0 > 0, before Max below could
                // throw on an empty array.
                Assert.True(vistas.Length > 0.6f * capa.Count, $"{ventana}: {vistas.Length} of {capa.Count} {nombre} are seen");
                Assert.True(vistas.Max(p => p.X) - vistas.Min(p => p.X) > 0.35f * Screen.Width, $"{ventana}: {nombre} are small");
            }
            m.finalT = HudKuvra.FIN_PUERTA;
            solapes.Mirar(ventana + ", the way out");
        }
        solapes.NoHayNinguno();
        Assert.Superset(new HashSet<string> { "finfiesta.numeros", "finfiesta.dedicatoria", "finfiesta.menu" }, solapes.Vistas);
    }

    [Fact]
    public void The_card_of_the_party_comes_with_its_first_line_and_grows_tap_by_tap()
    {
        KuvraMain m = Ganar(60);
        float Alto() => new Solapes(ROCE).Mirar("").Find(p => p.id == "finfiesta.numeros").caja.Height;   // looking presses a key, too
        Stage.Pass(1f);
        Piezas.Anotadas = [];
        Stage.Pass(1.5f);
        Assert.Empty(Piezas.Anotadas);

        m.finalT = HudKuvra.FIN_BEATS[0];
        float antes = 0f;
        // The first beat was set by hand, so the loop expects the second onwards. The key pressed
        // inside Alto moves finalT on, which is why the beat is checked after the height is read.
        // Starting from 0, a missing card cannot pass either.
        foreach (float beat in HudKuvra.FIN_BEATS[1..])
        {
            Stage.Pass(0.3f);
            float alto = Alto();
            Assert.Equal(beat, m.finalT);
            Assert.True(alto > antes);
            antes = alto;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Workshop_and_party_make_no_garbage(bool fiesta)
    {
        _ = fiesta ? Ganar(60) : AbrirTaller();
        Stage.Pass(fiesta ? 8f : 1f);
        // The time passed above lets one-off allocations happen first. The counter covers this
        // thread alone, and a single byte in 100 frames fails the test.
        long memoria = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Gui.RunFrame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memoria);
    }
}
