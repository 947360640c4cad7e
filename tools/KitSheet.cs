/*
 * Draws the interface's widgets, many in several states, on one page in an offscreen window and
 * saves it as a picture. Run readies the game, loads a scene made of Page, steps thirty frames and
 * then saves. On each repaint Page fills the background and draws five zones, laid out in units of
 * 1920 by 1080 that Gui.Matrix scales to the window. Some widgets belong to a hud that stays
 * switched off and lends its methods; its styles have to be prepared before the zones use them.
 */
using static Kuvra.UiPack;

namespace Kuvra.Tools;

/// <summary>Every widget of the interface in one picture, with its states.</summary>
static class KitSheet
{
    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 1920, 1080);
        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window);
        Arranque.Preparar();
        Prefs.Open(null);
        // Chosen before the scene loads, so that the page and the hud's styles meet it from their
        // first frame on.
        if (options.Has("bricks")) (Skin, VOXEL) = ("bricks", true);
        Scene.Load(() => new Node("kit").Add<Page>());
        // Scaled by height / 1080 like the page itself, so the pointer stays on the same widget at
        // any size: at a height of 720 it stands at x 400.
        Input.Mouse = new(600f * height / 1080f, height - 118f * height / 1080f);   // over one button, to show it
        // The picture shows the moment after the last of these steps, so whatever moves with time
        // is seen there and not at its start.
        for (int i = 0; i < 30; i++) FrameLoop.Step(Stage.DT, window, renderer);
        string file = options.Text("out", "kit.png");
        renderer.SavePicture(file);
        Console.WriteLine($"{file}: {Gui.QuadCount} shapes in {Gui.DrawCount} draws");
        return 0;
    }

    sealed class Page : Behaviour
    {
        /// <summary>
        /// The node is switched off before the component is added; the page calls the hud's drawing
        /// methods itself.
        /// </summary>
        readonly HudKuvra hud = new Node("hud") { Active = false }.Add<HudKuvra>();   // without a match it has nothing to show by itself
        static readonly Color INK = new(0.07f, 0.16f, 0.25f);

        protected override void OnGui()
        {
            if (!Gui.Repainting) return;
            // Comes before the zones, because Gauges and Labels pass hud.stMedio on.
            hud.PrepararEstilos();
            // Only the height sets the scale. A window of 1280 x 720 gives 2/3 and fits exactly;
            // one of 1000 x 1000 gives 0.926, and the page, then 1778 wide, is cut off at the
            // right.
            float k = Screen.Height / 1080f;
            Gui.Matrix = Matrix4x4.CreateScale(k, k, 1f);
            // This half ends in the colour that the next one begins with, so no seam shows at 540.
            // Change both together.
            Gui.Fill(new(0f, 0f, 1920f, 540f), new(0.86f, 0.5f, 0.72f), new Color(0.98f, 0.62f, 0.64f), 0f);
            Gui.Fill(new(0f, 540f, 1920f, 540f), new(0.98f, 0.62f, 0.64f), new Color(1f, 0.86f, 0.62f), 0f);
            Buttons();
            Icons();
            Panels();
            Gauges();
            Labels();
        }

        static readonly TextStyle caption = new() { Bold = true };

        static void Zone(Rect r, string title)
        {
            Gui.Fill(r, Color.White.WithAlpha(0.3f), 22f);
            Say(r.X + 110f, r.Y + 31f, title, 20f);
        }

        static void Say(float x, float y, string text, float size)
        {
            caption.Size = size;
            // The box only marks the spot. Nearly all texts are larger than 10 by 10, so the style
            // must not clip or wrap them.
            Gui.Label(Rect.Around(new(x, y), 10f, 10f), text, caption, INK);
        }

        static void Buttons()
        {
            Zone(new(24f, 24f, 976f, 500f), "BUTTONS");
            (Tono tone, string text)[] rows =
                [(Tono.Verde, "PLAY LEVEL 7"), (Tono.Celeste, "RETRY"), (Tono.Coral, "< BACK"), (Tono.Dorado, "PLAY"), (Tono.Gris, "DEVASTATION")];
            for (int i = 0; i < rows.Length; i++)
            {
                // Five rows, 86 apart: the last runs from 428 to 496 and stays inside the zone,
                // which ends at 524. The columns are 206 apart, and the fourth ends at 974 of
                // 1000.
                var r = new Rect(168f, 84f + 86f * i, 188f, 68f);
                Say(90f, r.Y + 34f, rows[i].tone.ToString(), 19f);
                Boton(r, rows[i].text, 20, rows[i].tone);
                Boton(r.Moved(206f, 0f), rows[i].text, 20, rows[i].tone);
                Boton(r.Moved(412f, 0f), rows[i].text, 20, rows[i].tone, forzarApretado: true);
                // A switch for the whole Gui, not for one button: it has to be on again before the
                // next row, or all that follows is drawn disabled, too.
                Gui.Enabled = false;
                Boton(r.Moved(618f, 0f), rows[i].text, 20, rows[i].tone);
                Gui.Enabled = true;
            }
        }

        static void Icons()
        {
            Zone(new(1020f, 24f, 876f, 500f), "ICONS");
            Color[] grounds = [Crema, Teal, new(0.98f, 0.6f, 0.66f)];
            // One strip for each ground; its middle, 358 + 23 = 381, is the height at which the
            // small icons are centred below.
            for (int row = 0; row < 3; row++) Gui.Fill(new(1040f, 358f + 52f * row, 836f, 46f), grounds[row], 14f);
            for (int i = 0; i < 16; i++)
            {
                // Eight to a row: icon 9 lands in column 1 of row 1, at 1195, 266.
                IconoCartoon(Rect.Around(new(1090f + i % 8 * 105f, 132f + i / 8 * 134f), 112f, 112f), i, 1f);
                for (int row = 0; row < 3; row++) IconoCartoon(Rect.Around(new(1070f + 51.5f * i, 381f + 52f * row), 32f, 32f), i, 1f);
            }
        }

        void Panels()
        {
            Zone(new(24f, 544f, 620f, 512f), "PANELS");
            hud.TarjetaTitulo(new(44f, 612f, 270f, 190f), 56f, "CARD WITH HEADER", 20, 1f);
            TarjetaEnergia(new(334f, 612f, 130f, 190f), 1f);
            CabeceraTeal(new(484f, 612f, 140f, 56f), 1f, -1f, false);
            CapsulaTeal(new(484f, 684f, 140f, 46f), 1f);
            PlacaCrema(new(484f, 746f, 140f, 52f), 1f, -1f);
            PlacaTexto(new(64f, 826f, 250f, 50f), "LOOT LOCKED", 18, false, ICO_CANDADO, 1f, null, 0f);
            PlacaTexto(new(352f, 826f, 272f, 50f), "FORBIDDEN: BUSES", 18, true, ICO_ALERTA, 1f, null, 0f);
            DiscoEnergia(new(44f, 896f, 140f, 140f), 1f);
            AroMapa(new(204f, 896f, 140f, 140f), 1f);
            // Shares its centre, 274, 966, with the ring drawn just before, to show how a plate
            // sits inside it.
            PlacaCrema(new(250f, 942f, 48f, 48f), 1f, -1f);
            BotonRedondo(new(362f, 904f, 78f, 78f), "II", 30, false);
            BotonCerrar(new(452f, 904f, 78f, 78f));
            BotonRedondo(new(542f, 904f, 78f, 78f), ">", 30, false);
        }

        void Gauges()
        {
            Zone(new(664f, 544f, 590f, 512f), "BARS, KEYS");
            Barra(new(684f, 612f, 550f, 44f), 0.62f, new(0.15f, 0.73f, 0.82f, 0.95f), 1f);
            // The words are no part of the bar: they have to be drawn after it, or it would cover
            // them.
            hud.Sombra(new(684f, 615f, 550f, 38f), "800 PTS TO GO", hud.stMedio, Color.White, 28);
            Barra(new(684f, 670f, 550f, 44f), 1f, new(0.28f, 0.85f, 0.55f, 0.95f), 1f);
            hud.Sombra(new(684f, 673f, 550f, 38f), "GOAL COMPLETE!", hud.stMedio, Color.White, 28);
            (float share, Color color)[] bars = [(0.78f, HudKuvra.COL_CELESTE), (0.44f, HudKuvra.COL_DORADO), (0.22f, HudKuvra.COL_ROJO)];
            for (int i = 0; i < 3; i++)
            {
                var r = new Rect(722f, 740f + 60f * i, 512f, 34f);
                BarraTeal(r, bars[i].share, bars[i].color, 1f);
                // Centred on the bar's height (740 - 19 + 36 = 757 = 740 + 17) and drawn after it,
                // as it covers the first 32 units.
                Rayo(new(r.X - 40f, r.Y - 19f, 72f, 72f), 1f);
            }
            Llave(new(684f, 928f, 120f, 42f), "SHIFT", true, 1f);
            Llave(new(820f, 928f, 52f, 42f), "1", false, 1f);
            Badge(new(890f, 928f, 42f, 42f), "3", 1f);
            hud.ChipEstrella(new(1130f, 924f, 104f, 50f), "14", Teal, 28);
            Estrella(new(1000f, 920f, 60f, 60f), false, 1f);
            Estrella(new(1060f, 920f, 60f, 60f), true, 1f);
            HabilidadCartoon(new(684f, 986f, 268f, 54f), "SPACE = QUAKE", 1f, ICO_TERREMOTO);
            HabilidadCartoon(new(966f, 986f, 268f, 54f), "BURST [SHIFT]", 0.5f, ICO_VIENTO);
        }

        void Labels()
        {
            Zone(new(1274f, 544f, 622f, 512f), "LETTERS, HALOS");
            hud.Contorno(new(1294f, 600f, 580f, 96f), "1.240", hud.stMedio, HudKuvra.COL_DORADO, HudKuvra.COL_DORADO_OSC, 64);
            hud.Contorno(new(1294f, 690f, 580f, 60f), "MISSION COMPLETE!", hud.stMedio, Amarillo, TealOscuro, 36);
            hud.Sombra(new(1294f, 750f, 580f, 60f), "Shadow on light letters", hud.stMedio, Color.White, 30);
            // Has signs beyond plain ASCII, so a font that lacks them gives itself away here.
            hud.TextoPlano(new(1294f, 800f, 580f, 60f), "Plain letters ★ ñ Ç 竜巻", hud.stMedio, Teal, 30);
            var r = new Rect(1340f, 900f, 200f, 80f);
            Boton(r, "GO", 30, Tono.Dorado);
            HaloBoton(r, 1f, Tono.Dorado, 10f);
            r = r.Moved(270f, 0f);
            Boton(r, "GO", 30, Tono.Celeste);
            HudKuvra.HaloDorado(r, 1f, 6f);
        }
    }
}
