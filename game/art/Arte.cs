using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// Everything that we draw in code stands here under its asset path. A file at the same path replaces it.
/// <code>
/// What you want to show                 how to ask for it
/// an object of the town on its tile     Assets.Load&lt;Texture&gt;("Texturas/Iconos/icono_" + type in lower case)
/// the same object alone                 Arte.Juguete(type)
/// a picture that fills the screen       Arte.Grande(path), with every draw: it stays sharp when the window grows
/// the hero, alive                       HeroeVivo.Dibujar(x, foot, height)
/// the cover's hero, toys and name       PortadaViva.Dibujar(free room above the buttons), after the stage
/// any other                             Assets.Load&lt;Texture&gt;(path)
/// </code>
/// Every picture is drawn when it is first asked for.
/// </summary>
public static class Arte
{
    static readonly List<string> rutas = [];

    /// <summary>Paths of all pictures of the interface.</summary>
    public static IReadOnlyList<string> Rutas => rutas;

    public static void Registrar()
    {
        Efectos.Registrar();
        if (rutas.Count > 0) return;   // pictures that were drawn once stay

        Assets.Register("gui_skin", () => "plano");
        Assets.Register("Modelos/Botines/candado", () => new Template("candado", KuvraLowPoly.CandadoLP));
        Anotar("Texturas/UI/Pulido/panel_cartoon", PanelCartoon.Hoja);
        Anotar("Texturas/UI/Pulido/iconos_cartoon", IconosCartoon.Hoja);
        Anotar("Texturas/UI/Pulido/estrella_hueca", IconosCartoon.EstrellaHueca);
        foreach (string tipo in IconosPueblo.Tipos)
        {
            string archivo = tipo.ToLowerInvariant();
            Anotar("Texturas/Iconos/icono_" + archivo, () => IconosPueblo.Ficha(tipo, Campania.ClaseDe(tipo)));
            Anotar("Texturas/UI/Juguetes/" + archivo, () => IconosPueblo.Suelto(tipo));
        }

        foreach (var (id, color, simbolo) in CartasPoder.TODAS)
            Anotar("Texturas/Cartas/carta_" + id, () => CartasPoder.Pintar(id, color, simbolo));
        AnotarSkins("skin_sombrero_", Skins.SOMBREROS);
        AnotarSkins("skin_accesorio_", Skins.ACCESORIOS);
        foreach (var (nombre, marco, hacer) in PiezasSkin.TODAS)
            Anotar("Texturas/UI/Skins/plano/" + nombre, () => Recorte(nombre, marco, 256f / marco.Height, hacer().Dibujar));

        // Stage of the cover, wide and upright; out of focus it lies behind the level grid.
        Anotar("Texturas/UI/caratula", n => Escenario.Pintar("caratula", vertical: false, n));
        Anotar("Texturas/UI/caratula_v", n => Escenario.Pintar("caratula_v", vertical: true, n));
        Anotar("Texturas/UI/caratula_lejos", () => Escenario.Pintar("caratula_lejos", vertical: false, 0.5f, difuso: 5f));
        Anotar("Texturas/UI/caratula_v_lejos", () => Escenario.Pintar("caratula_v_lejos", vertical: true, 0.5f, difuso: 5f));

        Anotar("Texturas/UI/pueblo_impreso", n => Recorte("pueblo_impreso", PuebloImpreso.MARCO, 1.8f * n, PuebloImpreso.Dibujar));
        Anotar("Texturas/UI/logo", n => Recorte("logo", Logo.MARCO, 2.3f * n, Logo.Dibujar));
        Anotar("Texturas/UI/viento", n => Recorte("viento", new(0f, 0f, 100f, 24.5f), 4.7f * n, Aliento));
        Anotar("Texturas/UI/Heroe/cuerpo", n => Recorte("cuerpo", Heroe.MARCO, 7.3f * n, l => Heroe.Cuerpo(l, anillos: 16, tinta: 0.84f)));
        Anotar("Texturas/UI/Heroe/cuerpo_chico", n =>
            Recorte("cuerpo_chico", Heroe.MARCO, 3.2f * n, l => Heroe.Cuerpo(l, anillos: 12, tinta: 0.9f)));
        Anotar(RASGOS[0].ruta, n => Recorte("ojo", RASGOS[0].marco, 90f * n, l => Heroe.Ojo(l, 0.086f)));
        Anotar(RASGOS[1].ruta, n => Recorte("pupila", RASGOS[1].marco, 52f * n, Heroe.Pupila));
        Anotar(RASGOS[2].ruta, n => Recorte("ceja", RASGOS[2].marco, 90f * n, l => Heroe.Ceja(l, 0.086f)));
    }

    /// <summary>Eye, pupil and brow: their pictures, and what part of a face each shows.</summary>
    internal static readonly (string ruta, Rect marco)[] RASGOS =
    [
        ("Texturas/UI/Heroe/ojo",    new(-1.15f, -1.32f, 2.30f, 2.80f)),
        ("Texturas/UI/Heroe/pupila", new(-1.05f, -1.12f, 2.10f, 2.24f)),
        ("Texturas/UI/Heroe/ceja",   new(-0.86f, -0.44f, 1.72f, 0.88f)),
    ];

    /// <summary>The hero for the task bar. Few rings and thick lines: it is mostly seen tiny.</summary>
    public static Texture Icono()
    {
        const float LADO = 112f, TEXELES = 128f;
        return Recorte("icono", new(-LADO / 2f, -107f, LADO, LADO), TEXELES / LADO, l => Heroe.Quieto(l, anillos: 8, tinta: 1.6f));
    }

    // ── pictures by name ────────────────────────────────────────────────────
    static readonly Dictionary<string, Texture?> juguetes = [];

    /// <summary>An object of the town without its tile, by type.</summary>
    public static Texture? Juguete(string tipo)
    {
        if (!juguetes.TryGetValue(tipo, out var t))
            juguetes[tipo] = t = Assets.Load<Texture>("Texturas/UI/Juguetes/" + tipo.ToLowerInvariant());
        return t;
    }

    sealed class Medida
    {
        public required Func<float, Texture> Pintar;
        public float Nitidez;
    }

    static readonly Dictionary<string, Medida> medidas = [];

    /// <summary>
    /// A picture drawn for the size of the window. Cheap to ask for in every draw; it is drawn anew only when the window has
    /// grown a good deal.
    /// </summary>
    public static Texture? Grande(string ruta)
    {
        if (medidas.TryGetValue(ruta, out var m) && m.Nitidez > 0f && m.Nitidez < NITIDEZ_MAX && Nitidez() > 1.2f * m.Nitidez)
        {
            Assets.Load<Texture>(ruta)?.Destroy();
            m.Nitidez = 0f;
        }
        return Assets.Load<Texture>(ruta);
    }

    const float NITIDEZ_MIN = 0.5f, NITIDEZ_MAX = 2f;   // 960 x 540 to 3840 x 2160

    /// <summary>Pixels for each unit of a picture that fills the window, whichever way it stands.</summary>
    static float Nitidez()
    {
        float largo = MathF.Max(Screen.Width, Screen.Height), corto = MathF.Min(Screen.Width, Screen.Height);
        return Calc.Clamp(MathF.Max(largo / 1920f, corto / 1080f), NITIDEZ_MIN, NITIDEZ_MAX);
    }

    // ── bookkeeping ─────────────────────────────────────────────────────────
    static void Anotar(string ruta, Func<Texture> pintar)
    {
        rutas.Add(ruta);
        Assets.Register(ruta, pintar);
    }

    static void Anotar(string ruta, Func<float, Texture> pintar)
    {
        var m = medidas[ruta] = new Medida { Pintar = pintar };
        Anotar(ruta, () => m.Pintar(m.Nitidez = Nitidez()));
    }

    /// <summary>Option 0 wears nothing.</summary>
    static void AnotarSkins(string nombre, Skins.Opcion[] prendas)
    {
        for (int i = 1; i < prendas.Length; i++)
        {
            var (cual, prenda) = (nombre + i, prendas[i]);
            Anotar("Texturas/Iconos/" + cual, () => IconosSkins.Pintar(cual, prenda));
        }
    }

    /// <summary>What lies inside a frame of a drawing.</summary>
    static Texture Recorte(string nombre, Rect marco, float texelesPorUnidad, Action<SkiaSharp.SKCanvas> dibujar)
    {
        int ancho = (int)MathF.Ceiling(marco.Width * texelesPorUnidad), alto = (int)MathF.Ceiling(marco.Height * texelesPorUnidad);
        return Cuadro.Pintar(nombre, ancho, alto, texelesPorUnidad, lienzo =>
        {
            lienzo.Translate(-marco.X, -marco.Y);
            dibujar(lienzo);
        });
    }

    /// <summary>A breath of wind along a quarter of an ellipse: thick in the middle, pointed at both ends.</summary>
    static void Aliento(SkiaSharp.SKCanvas lienzo)
    {
        const int PASOS = 28;
        var xy = new float[4 * PASOS + 4];
        for (int i = 0; i <= PASOS; i++)
        {
            float paso = i / (float)PASOS, angulo = (5f + 66f * paso) * Calc.RAD, medio = 1.9f * MathF.Sin(MathF.PI * paso);
            int j = 2 * (2 * PASOS + 1 - i);
            (xy[2 * i], xy[2 * i + 1]) = ((98f + 0.5f * medio) * MathF.Cos(angulo), (22.5f + medio) * MathF.Sin(angulo));
            (xy[j], xy[j + 1]) = ((98f - 0.5f * medio) * MathF.Cos(angulo), (22.5f - medio) * MathF.Sin(angulo));
        }
        lienzo.Llenar(Poligono(0f, xy), Color.White);
    }
}
