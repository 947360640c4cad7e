/*
 * Draws a tuning panel that F10 opens and closes, and keeps its own copy of most values it shows.
 * Sincronizar fills that copy from the scene, the rows drawn by OnGui edit it, and Aplicar writes
 * all of it back at the end of a pass. A read therefore has to come before the first write, which
 * is why Step reads on opening and again once the sun it held is gone. Curvature, camera and bands
 * skip the copy: their rows read and write the static fields or the shared material directly.
 */
using System.Globalization;
using System.Text;

namespace Kuvra;

/// <summary>
/// F10: sliders for light, haze, picture, bend and camera, for whoever tunes them. Every change goes straight into the
/// scene; a button copies the values as text. Lives as long as the program and stores nothing.
/// </summary>
public sealed class PanelLuz : Behaviour
{
    /// <summary>
    /// In panel units, before the scaling in OnGui. ETIQUETA and VALOR are the fixed columns left
    /// and right of a slider; Fila and the colour strip both reckon with them.
    /// </summary>
    const float ANCHO = 430f, ALTO = 860f, ETIQUETA = 150f, VALOR = 52f;
    /// <summary>
    /// Has to stand above the two styles: static fields are initialised in the order of the text,
    /// and Dorado reads this one while they are being built.
    /// </summary>
    static readonly Color DORADO = new(1f, 0.85f, 0.4f);

    static readonly LayoutStyle ESTILO_TITULO = Dorado(Layout.Label, Layout.Label.Text.Align);
    static readonly LayoutStyle ESTILO_SECCION = Dorado(Layout.Button, TextAlign.Left);

    static LayoutStyle Dorado(LayoutStyle de, TextAlign alineado)
    {
        LayoutStyle s = de.Copy();
        s.Text.Bold = true;
        s.Text.Color = DORADO;
        s.Text.Align = alineado;
        return s;
    }

    /// <summary>A light as the sliders see it: its colour always has full brightness.</summary>
    sealed class Perilla
    {
        /// <summary>
        /// Null when the last read found no such light; the other fields then keep what they held
        /// before, and Escribir does nothing.
        /// </summary>
        public Light? luz;
        public bool on = true;
        public float fuerza, tono, sat;

        public void Leer(string nombre)
        {
            luz = Buscar(nombre);
            if (luz == null) return;
            on = luz.Enabled;
            fuerza = luz.Intensity;
            // Only hue and saturation survive, so Escribir gives back a colour whose strongest
            // channel is 1. The sun of the recipe, (1, 0.82, 0.61), becomes about 32 degrees and
            // 0.39 and returns unchanged; brightness is left to the intensity.
            AHsv(luz.Color, out tono, out sat);
        }

        public void Escribir()
        {
            if (!luz.Alive()) return;
            luz.Enabled = on;
            luz.Intensity = fuerza;
            luz.Color = DeHsv(tono, sat);
        }
    }

    /// <summary>One of the three lights from everywhere.</summary>
    struct Ambiental
    {
        public float luma, tono, sat;
        /// <summary>
        /// Scaling the full-brightness colour to the stored luma gives back the colour that was
        /// read, because hue and saturation fix the ratios between the channels and luma fixes
        /// their size.
        /// </summary>
        public readonly Color Color => ConLuma(DeHsv(tono, sat), luma);

        public void Leer(Color c)
        {
            luma = Luma(c);
            AHsv(c, out tono, out sat);
        }
    }

    public bool visible;
    /// <summary>
    /// Holds no state of its own, so the switch shows whatever EscalaTiempo has at that moment.
    /// </summary>
    public bool pausa { get => EscalaTiempo.PausaDelPanel; set => EscalaTiempo.PausaDelPanel = value; }
    Vector2 scroll;
    /// <summary>
    /// Unscaled seconds until the next attempt to find the sun. It starts at zero, so the first
    /// attempt is made at once.
    /// </summary>
    float reintento;

    readonly Perilla sol = new(), relleno = new(), contra = new(), kicker = new(), rebote = new();
    float solElev, solAzim, sombraFuerza;    // degrees, degrees, share
    Ambiental cielo, ecuador, suelo;
    ColorAdjustments? ca;
    Bloom? bloom;
    DepthOfField? dof;
    WhiteBalance? wb;
    float exposicion, saturacion, contraste, temperatura, nieblaIni, nieblaFin, bloomInt, dofApertura;
    bool dofOn = true;
    bool secLuz = true, secCurva, secCam, secMaq;
    Material? matMaqueta;

    /// <summary>Once, when the program starts.</summary>
    public static void Bootstrap()
    {
        // A second call finds the living panel and adds nothing.
        if (App.IsMobile || Scene.Find<PanelLuz>() != null) return;
        var n = new Node("PanelLuz");
        Scene.Keep(n);
        n.Add<PanelLuz>();
    }

    // ── colours ─────────────────────────────────────────────────────────────
    public static float Luma(Color c) => 0.2126f * c.R + 0.7152f * c.G + 0.0722f * c.B;

    public static Color ConLuma(Color c, float objetivo)
    {
        float l = Luma(c);
        // A colour near black has no usable ratios and would divide by almost zero, so it becomes
        // a grey of the wanted luma. Otherwise each channel grows by the same factor: white at a
        // target of 0.3 turns into (0.3, 0.3, 0.3). Alpha is set to 1 whatever the scaling made of
        // it.
        return l < 0.001f ? new(objetivo, objetivo, objetivo) : (c * (objetivo / l)).WithAlpha(1f);
    }

    /// <summary>Hue in degrees, and saturation.</summary>
    public static void AHsv(Color c, out float tono, out float sat)
    {
        var (h, s, _) = c.ToHsv();
        (tono, sat) = (h * 360f, s);
    }

    public static Color DeHsv(float tono, float sat) => Color.FromHsv(tono / 360f, sat, 1f);

    public static Light? Buscar(string nombre) => Scene.FindRoot(nombre)?.Get<Light>();

    // ── scene to sliders and back ───────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (Input.WentDown(Key.F10))
        {
            visible = !visible;
            if (visible)
            {
                // Reads before OnGui can draw, or Aplicar would write the values of the previous
                // opening over the scene.
                Sincronizar();
                // Closing the panel does not set this back.
                KuvraMain.RECETA_AUTO = false;
            }
            else pausa = false;   // its switch is gone with the panel
        }
        // A living sun ends the search, so changes made with the sliders are not read over. Only
        // when it is gone, as after a change of scene, is everything read again, twice a second.
        if (!visible || sol.luz.Alive()) return;
        // Unscaled, so that the search does not depend on the time scale while the game is paused.
        reintento -= Clock.UnscaledDt;
        if (reintento > 0f) return;
        reintento = 0.5f;
        Sincronizar();
    }

    public void Sincronizar()
    {
        sol.Leer("Sol");
        relleno.Leer("LuzRelleno");
        contra.Leer("LuzContra");
        kicker.Leer("LuzKicker");
        rebote.Leer("LuzRebote");
        if (sol.luz != null)
        {
            Vector3 giro = sol.luz.Node.Euler;
            // Brings the angle into -180 to 180, so that a sun slightly below the horizon reads
            // -10 and not 350. The 21 degrees of the recipe pass unchanged.
            solElev = giro.X > 180f ? giro.X - 360f : giro.X;
            solAzim = giro.Y;
            sombraFuerza = sol.luz.ShadowStrength;
        }
        cielo.Leer(Ambience.Sky);
        ecuador.Leer(Ambience.Equator);
        suelo.Leer(Ambience.Ground);

        // The root named PostFX comes first, the current volume second. With neither, all four
        // effects are null: their rows are left out and Aplicar passes over them.
        PostProfile? perfil = Scene.FindRoot("PostFX")?.Get<PostVolume>()?.Profile ?? PostVolume.Current;
        ca = perfil?.Get<ColorAdjustments>();
        bloom = perfil?.Get<Bloom>();
        dof = perfil?.Get<DepthOfField>();
        wb = perfil?.Get<WhiteBalance>();
        if (ca != null) (exposicion, saturacion, contraste) = (ca.Exposure.Value, ca.Saturation.Value, ca.Contrast.Value);
        if (wb != null) temperatura = wb.Temperature.Value;
        (nieblaIni, nieblaFin) = (Ambience.FogStart, Ambience.FogEnd);
        if (bloom != null) bloomInt = bloom.Intensity.Value;
        if (dof != null) (dofOn, dofApertura) = (dof.On, dof.Aperture.Value);
    }

    /// <summary>
    /// Writes every value, changed or not. While the panel is open, whatever other code sets on
    /// these lights, the ambient, the haze or the effects lasts only until the next pass, unless it
    /// is read in first.
    /// </summary>
    public void Aplicar()
    {
        sol.Escribir();
        if (sol.luz.Alive())
        {
            // Built anew from two angles with no roll; the supporting lights have no angle sliders
            // and keep their direction.
            sol.luz.Node.Rotation = Turn.Euler(solElev, solAzim, 0f);
            sol.luz.ShadowStrength = sombraFuerza;
        }
        relleno.Escribir();
        contra.Escribir();
        kicker.Escribir();
        rebote.Escribir();
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (cielo.Color, ecuador.Color, suelo.Color);
        if (ca != null)
        {
            ca.Exposure.Override(exposicion);
            ca.Saturation.Override(saturacion);
            ca.Contrast.Override(contraste);
        }
        wb?.Temperature.Override(temperatura);
        (Ambience.FogStart, Ambience.FogEnd) = (nieblaIni, nieblaFin);
        bloom?.Intensity.Override(bloomInt);
        if (dof != null)
        {
            dof.On = dofOn;
            dof.Aperture.Override(dofApertura);
        }
    }

    // ── the panel ───────────────────────────────────────────────────────────
    protected override void OnGui()
    {
        if (!visible) return;
        // Grows with screens above 900 pixels and never shrinks. At 1080 the scale is 1.2 and 1080
        // / 1.2 - 20 = 880 units are free, so ALTO limits the height; at 720 the scale stays 1 and
        // the panel gets 700.
        float s = MathF.Max(1f, Screen.Height / 900f);
        // Kept to be put back at the end, because the matrix would otherwise scale whatever is
        // drawn after the panel.
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Matrix4x4.CreateScale(s, s, 1f);
        Layout.BeginArea(new(10f, 10f, ANCHO, MathF.Min(ALTO, Screen.Height / s - 20f)));

        // The 150 equals the fixed widths of the switch and the button, 80 + 70; change them
        // together.
        Layout.BeginLine(150f, 3);
        Layout.Text("PANEL DE LUZ  (F10 cierra)");
        if (Layout.Toggle(pausa, " PAUSA", 80f) != pausa) pausa = !pausa;
        if (Layout.Press("Re-leer", 70f)) Sincronizar();
        Layout.EndLine();

        // Asked once, after the button above, so a successful re-read already counts in this pass.
        // The same answer decides at the end whether to write: without a sun, old values must not
        // reach the ambient and the haze.
        bool hayRig = sol.luz.Alive();
        if (!hayRig) Layout.Text("No hay rig en escena (entra a un nivel) y toca Re-leer.");
        else
        {
            scroll = Layout.BeginScroll(scroll);
            if (Seccion("ILUMINACION", ref secLuz)) Iluminacion();
            if (Seccion("CURVATURA", ref secCurva))
            {
                // Takes effect at once, without Aplicar.
                KuvraMain.CURVA_FUERZA = Fila("curvatura", KuvraMain.CURVA_FUERZA, 0f, 0.012f, "0.0000");
                KuvraMain.CURVA_MAX = Fila("caida maxima", KuvraMain.CURVA_MAX, 5f, 60f, "0");
            }
            if (Seccion("MAQUETA (franjas)", ref secMaq)) Franjas();
            if (Seccion("CAMARA", ref secCam)) Camara();
            Layout.Space(8f);
            if (Layout.Press("COPIAR RECETA AL PORTAPAPELES", 0f, 30f))
            {
                string texto = Receta();
                // The clipboard hook may be missing; the text still reaches the log.
                App.SetClipboard?.Invoke(texto);
                Log.Info("[PANEL LUZ] receta copiada:\n" + texto);
            }
            Layout.EndScroll();
        }
        Layout.EndArea();
        Gui.Matrix = antes;
        if (hayRig) Aplicar();
    }

    /// <summary>
    /// Changes only the panel's copy; the scene follows when OnGui calls Aplicar.
    /// </summary>
    void Iluminacion()
    {
        Titulo("SOL (key + sombras)");
        sol.on = Layout.Toggle(sol.on, " encendido");
        sol.fuerza = Fila("intensidad", sol.fuerza, 0f, 4f, "0.00");
        solElev = Fila("elevacion", solElev, 3f, 85f, "0");
        solAzim = Fila("azimut", solAzim, 0f, 360f, "0");
        FilaColor("sol", ref sol.tono, ref sol.sat);
        sombraFuerza = Fila("fuerza sombra", sombraFuerza, 0f, 1f, "0.00");

        Titulo("RIG DE APOYO");
        Layout.BeginLine();
        relleno.on = Layout.Toggle(relleno.on, " relleno", 90f);
        contra.on = Layout.Toggle(contra.on, " contra", 85f);
        kicker.on = Layout.Toggle(kicker.on, " kicker", 85f);
        rebote.on = Layout.Toggle(rebote.on, " rebote", 85f);
        Layout.EndLine();
        Apoyo("relleno", relleno);
        Apoyo("contra", contra);
        Apoyo("kicker", kicker);
        Apoyo("rebote", rebote);

        Titulo("AMBIENTE (color de las sombras)");
        // The upper ends leave room above the recipe, whose sky, equator and ground have lumas of
        // about 0.30, 0.22 and 0.16.
        FilaAmbiente("cielo", ref cielo, 0.6f);
        FilaAmbiente("ecuador", ref ecuador, 0.5f);
        FilaAmbiente("suelo", ref suelo, 0.4f);

        Titulo("GRADACION");
        if (ca == null) Layout.Text("(no encontre el PostFX — toca Re-leer en un nivel)");
        else
        {
            exposicion = Fila("exposicion", exposicion, -1f, 1f, "0.00");
            saturacion = Fila("saturacion", saturacion, -20f, 60f, "0");
            contraste = Fila("contraste", contraste, -20f, 60f, "0");
        }
        if (wb != null) temperatura = Fila("temperatura", temperatura, -30f, 30f, "0");

        Titulo("NIEBLA");
        nieblaIni = Fila("empieza", nieblaIni, 30f, 800f, "0");
        nieblaFin = Fila("termina", nieblaFin, 120f, 1200f, "0");

        // Leaves before the heading, which would otherwise stand over nothing.
        if (bloom == null && dof == null) return;
        Titulo("BLOOM Y FOCO");
        if (bloom != null) bloomInt = Fila("bloom", bloomInt, 0f, 2f, "0.00");
        if (dof == null) return;
        dofOn = Layout.Toggle(dofOn, " profundidad de campo");
        dofApertura = Fila("apertura f/", dofApertura, 1f, 16f, "0.0");
    }

    static void Apoyo(string nombre, Perilla p)
    {
        p.fuerza = Fila(nombre, p.fuerza, 0f, 2f, "0.00");
        FilaColor(nombre, ref p.tono, ref p.sat);
    }

    /// <summary>
    /// Ambiental is a struct and has to come by ref, or the edits would be lost with the copy.
    /// Perilla is a class, so Apoyo can do without.
    /// </summary>
    static void FilaAmbiente(string nombre, ref Ambiental a, float max)
    {
        a.luma = Fila(nombre + " luz", a.luma, 0f, max, "0.000");
        FilaColor(nombre, ref a.tono, ref a.sat);
    }

    static void Camara()
    {
        CamaraKuvra.AJ_ALTURA = Fila("altura x", CamaraKuvra.AJ_ALTURA, 0.5f, 1.6f, "0.00");
        CamaraKuvra.AJ_DIST = Fila("distancia x", CamaraKuvra.AJ_DIST, 0.5f, 1.6f, "0.00");
        CamaraKuvra.AJ_FOV = Fila("fov extra", CamaraKuvra.AJ_FOV, -15f, 15f, "0");
        CamaraKuvra.ZONA_ALTURA = Fila("altura en edificios x", CamaraKuvra.ZONA_ALTURA, 1f, 2.2f, "0.00");
        // These four numbers are literals of the panel, not read from CamaraKuvra.
        if (Layout.Press("Restaurar camara original", 0f, 26f))
            (CamaraKuvra.AJ_FOV, CamaraKuvra.AJ_DIST, CamaraKuvra.AJ_ALTURA, CamaraKuvra.ZONA_ALTURA) = (-4f, 0.76f, 0.88f, 1.6f);
    }

    // ── the blurred bands above and below the picture's middle ──────────────
    void BuscarMatMaqueta()
    {
        // Looked up again only when there is none or it has been destroyed; callers still have to
        // expect null.
        if (!matMaqueta.Alive()) matMaqueta = ScreenPasses.MaterialOf("MaquetaTiltShift");
    }

    void Franjas()
    {
        BuscarMatMaqueta();
        if (matMaqueta == null)
        {
            Layout.Text("(no encontre el material de franjas)");
            return;
        }
        // The material stores the middle of the sharp band and half its height, while the sliders
        // show its edges: 0.507 and 0.01 appear as 0.517 and 0.497.
        float centro = matMaqueta.GetFloat("_Centro"), ancho = matMaqueta.GetFloat("_Ancho");
        float arriba = Fila("borde superior", centro + ancho, 0.3f, 1f, "0.000");
        float abajo = Fila("borde inferior", centro - ancho, 0f, 0.7f, "0.000");
        PonerFranjas(arriba, abajo);
        matMaqueta.SetFloat("_Fuerza", Fila("fuerza (px)", matMaqueta.GetFloat("_Fuerza"), 0f, 24f, "0.0"));
        matMaqueta.SetFloat("_Suave", Fila("suavidad", matMaqueta.GetFloat("_Suave"), 0.5f, 4f, "0.00"));
        Layout.Text("OJO: estos valores QUEDAN guardados (material compartido).");
        // Comes after the sliders have written, so in the pass of the click the restored values
        // win.
        if (!Layout.Press("Restaurar franjas (sup 0.517 / inf 0.497 / fza 16.4)", 0f, 26f)) return;
        matMaqueta.SetFloat("_Centro", 0.507f);
        matMaqueta.SetFloat("_Ancho", 0.01f);
        matMaqueta.SetFloat("_Fuerza", 16.4f);
        matMaqueta.SetFloat("_Suave", 2.59f);
    }

    /// <summary>The sharp middle keeps a least height.</summary>
    void PonerFranjas(float arriba, float abajo)
    {
        // The lower edge has precedence. Raised to 0.6 under an upper edge of 0.517, it pushes
        // that to 0.62, which is stored as middle 0.61 and half height 0.01. Needs a material that
        // is not null; Franjas has checked it.
        arriba = MathF.Max(arriba, abajo + 0.02f);
        matMaqueta!.SetFloat("_Centro", (arriba + abajo) / 2f);
        matMaqueta.SetFloat("_Ancho", (arriba - abajo) / 2f);
    }

    // ── rows ────────────────────────────────────────────────────────────────
    static float Fila(string etiqueta, float v, float min, float max, string fmt)
    {
        Layout.BeginLine(ETIQUETA + VALOR, 3);
        Layout.Text(etiqueta, ETIQUETA);
        v = Layout.Slider(v, min, max);
        // The format rounds only the text; the value returned keeps its full precision.
        Layout.Text(v.ToString(fmt, CultureInfo.InvariantCulture), VALOR);
        Layout.EndLine();
        return v;
    }

    static void FilaColor(string etiqueta, ref float tono, ref float sat)
    {
        tono = Fila(etiqueta + " tono", tono, 0f, 360f, "0");
        sat = Fila(etiqueta + " satur", sat, 0f, 1f, "0.00");
        Rect r = Layout.Next(0f, 6f);
        // Lies under the slider alone, between the two fixed columns, and shows the colour at full
        // brightness, without intensity or luma.
        Gui.Fill(new(r.X + ETIQUETA, r.Y, r.Width - ETIQUETA - VALOR, r.Height), DeHsv(tono, sat));
    }

    static void Titulo(string t)
    {
        Layout.Space(6f);
        Layout.Text(t, 0f, ESTILO_TITULO);
    }

    static bool Seccion(string t, ref bool abierto)
    {
        Layout.Space(6f);
        // The arrow is chosen before the click is known, so it turns in the next pass, while the
        // returned state already opens or closes the section in this one.
        if (Layout.Press((abierto ? "▼ " : "▶ ") + t, 0f, 26f, ESTILO_SECCION)) abierto = !abierto;
        return abierto;
    }

    // ── the values as text ──────────────────────────────────────────────────
    static string Rgba(Color c) => string.Create(CultureInfo.InvariantCulture, $"({c.R:0.000}, {c.G:0.000}, {c.B:0.000})");

    /// <summary>
    /// Takes lights, ambient, haze and effects from the panel's copy, not from the scene, but
    /// camera and bands from where they live.
    /// </summary>
    public string Receta()
    {
        // The section of the bands may never have been opened, and only it would have fetched the
        // material.
        BuscarMatMaqueta();
        var t = new StringBuilder();
        // The FormattableString parameter delays the formatting until the culture is given. With a
        // plain string the text would follow the system's language, and 1.65 could come out as
        // 1,65.
        void Poner(FormattableString s) => t.Append(s.ToString(CultureInfo.InvariantCulture));
        Poner($"RECETA AFINADA (PanelLuz F10 v2)");
        Poner($"\nsol: on={sol.on} int={sol.fuerza:0.00} elev={solElev:0} azim={solAzim:0}");
        Poner($" color={Rgba(DeHsv(sol.tono, sol.sat))} sombra={sombraFuerza:0.00}");
        foreach (var (nombre, p) in new[] { ("relleno", relleno), ("contra", contra), ("kicker", kicker), ("rebote", rebote) })
            if (p.on) Poner($"\n{nombre}: {p.fuerza:0.00} {Rgba(DeHsv(p.tono, p.sat))}");
            else Poner($"\n{nombre}: off");
        foreach (var (nombre, a) in new[] { ("cielo", cielo), ("ecuador", ecuador), ("suelo", suelo) })
            Poner($"\namb {nombre}: luma={a.luma:0.000} {Rgba(DeHsv(a.tono, a.sat))}");
        Poner($"\ngrad: exp={exposicion:0.00} sat={saturacion:0} contraste={contraste:0} temp={temperatura:0}");
        Poner($"\nniebla: {nieblaIni:0} a {nieblaFin:0}");
        Poner($"\nbloom={bloomInt:0.00} dof=");
        if (dofOn) Poner($"f/{dofApertura:0.0}");
        else t.Append("off");
        Poner($"\ncamara: altura x{CamaraKuvra.AJ_ALTURA:0.00} dist x{CamaraKuvra.AJ_DIST:0.00}");
        // A negative number brings its own sign, so only the plus is added: -4 gives "fov-4" and 5
        // gives "fov+5".
        Poner($" fov{(CamaraKuvra.AJ_FOV >= 0f ? "+" : "")}{CamaraKuvra.AJ_FOV:0}");
        if (matMaqueta is { } m)
        {
            float centro = m.GetFloat("_Centro"), ancho = m.GetFloat("_Ancho");
            Poner($"\nfranjas: sup {centro + ancho:0.000} inf {centro - ancho:0.000}");
            Poner($" fza {m.GetFloat("_Fuerza"):0.0} suave {m.GetFloat("_Suave"):0.00}");
        }
        return t.ToString();
    }
}
