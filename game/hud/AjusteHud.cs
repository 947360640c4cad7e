using System.Globalization;

namespace Kuvra;

/// <summary>Moves and scales single elements of the interface, for each of the three layouts, and keeps the player's changes.</summary>
public static partial class AjusteHud
{
    const float ESC_MIN = 0.6f, ESC_MAX = 1.6f;
    const string PREF = "kuvra_hud_";

    /// <summary>Shift in canvas units and scale about the middle. (0, 0, 1) changes nothing.</summary>
    public readonly record struct Aj(float dx, float dy, float esc)
    {
        public static readonly Aj Ninguno = new(0f, 0f, 1f);
        internal Rect Mover(Rect r, Vector2 centro) => new(
            centro.X + (r.X - centro.X) * esc + dx, centro.Y + (r.Y - centro.Y) * esc + dy, r.Width * esc, r.Height * esc);
    }

    /// <summary>The layout editor is open.</summary>
    public static bool Editando;

    /// <summary>Shows the phone layout on a desktop: touch controls count as there.</summary>
    public static bool VistaMovil;

    /// <summary>Everything asked for so far, by element and layout. Read from the preferences once.</summary>
    static readonly Dictionary<(string id, string layout), Aj> tabla = new(128);
    static string sufijo = "p";
    static Matrix4x4 raiz = Matrix4x4.Identity;   // the plain canvas of this pass

    /// <summary>Name of a layout in keys and files: portrait, phone in landscape, desktop.</summary>
    internal static string SufijoDe(bool esVertical, bool apaisadoMovil) => esVertical ? "v" : apaisadoMovil ? "m" : "p";

    public static void Layout(bool esVertical, bool apaisadoMovil)
    {
        sufijo = SufijoDe(esVertical, apaisadoMovil);
        raiz = Gui.Matrix;
        if (Gui.Repainting) vistos.Clear();
    }

    // ── stored values ───────────────────────────────────────────────────────
    public static Aj De(string id)
    {
        if (tabla.TryGetValue((id, sufijo), out var a)) return a;
        string clave = id + "_" + sufijo;
        return tabla[(id, sufijo)] = Leer(Prefs.GetString(PREF + clave, ValorIncluido(clave)));
    }

    /// <summary>"dx;dy;scale". Anything else leaves the element alone.</summary>
    static Aj Leer(string valor)
    {
        string[] partes = valor.Split(';');
        if (partes.Length != 3) return Aj.Ninguno;
        float esc = Numero(partes[2]);
        return new(Numero(partes[0]), Numero(partes[1]), esc is >= ESC_MIN and <= ESC_MAX ? esc : 1f);
    }

    static float Numero(string parte) =>
        float.TryParse(parte, NumberStyles.Float, CultureInfo.InvariantCulture, out float x) && float.IsFinite(x) ? x : 0f;

    public sealed class AjusteExportado { public string clave = "", valor = ""; }
    public sealed class ArchivoAjustes { public List<AjusteExportado> ajustes = []; }

    static Dictionary<string, string>? incluidos;

    /// <summary>What the game ships for an element and layout, or "".</summary>
    public static string ValorIncluido(string clave)
    {
        if (incluidos == null)
        {
            incluidos = [];
            foreach (var a in ArchivoHud.Leer("hud_ajustes", nameof(AjusteHud), (ArchivoAjustes f) => f.ajustes))
                if (a.clave != "") incluidos[a.clave] = a.valor;
        }
        return incluidos.GetValueOrDefault(clave, "");
    }

    /// <summary>Reads everything anew, from the asset and the preferences.</summary>
    public static void Olvidar()
    {
        tabla.Clear();
        incluidos = null;
    }

    public static void Guardar()
    {
        foreach (var ((id, layout), a) in tabla)
        {
            string clave = PREF + id + "_" + layout;
            if (a == Aj.Ninguno) Prefs.Delete(clave);
            else Prefs.Set(clave, string.Create(CultureInfo.InvariantCulture, $"{a.dx:F1};{a.dy:F1};{a.esc:F3}"));
        }
        Prefs.Save();
    }

    // ── drawing an element ──────────────────────────────────────────────────
    /// <summary>What is drawn in a <c>using</c> of this moves and scales with the element.</summary>
    /// <param name="rBase">The frame that the editor shows and scales about.</param>
    /// <param name="visto">What the element really covers, where that is not its frame.</param>
    public static Tramo Pieza(string id, Rect rBase, Rect? visto = null)
    {
        var tramo = new Tramo(Gui.Matrix, Gui.Tint);
        Abrir(id, rBase, visto);
        return tramo;
    }

    /// <summary>Applies an element's adjustment to everything drawn until <see cref="Cerrar"/> gets the result back.</summary>
    static Matrix4x4 Abrir(string id, Rect rBase, Rect? visto = null)
    {
        Matrix4x4 antes = Gui.Matrix;
        Aj a = De(id);
        if (a == Aj.Ninguno && !Editando && Piezas.Anotadas == null) return antes;

        // The caller may stand inside a sliding screen or another element: its units are not those of the canvas.
        float k = 1f;
        var t = Vector2.Zero;
        if (antes != raiz && Matrix4x4.Invert(raiz, out var aLienzo))
        {
            Matrix4x4 relativa = antes * aLienzo;
            k = relativa.M11 < 0.0001f ? 1f : relativa.M11;
            t = new(relativa.M41, relativa.M42);
        }
        if (Editando)
        {
            var enLienzo = new Rect(t.X + k * rBase.X, t.Y + k * rBase.Y, k * rBase.Width, k * rBase.Height);
            Registrar(id, a.Mover(enLienzo, enLienzo.Center));
        }
        if (a != Aj.Ninguno)
            Gui.Matrix = Gui.ScaleAbout(rBase.Center, a.esc, a.esc) * Matrix4x4.CreateTranslation(a.dx / k, a.dy / k, 0f) * antes;
        Piezas.Anotar(id, visto ?? rBase);
        return antes;
    }

    public static void Cerrar(Matrix4x4 m) => Gui.Matrix = m;

    /// <summary>Where a part of an element stands after the adjustment.</summary>
    public static Rect Ajustado(string id, Rect rBase, Rect rSub) => De(id) is var a && a == Aj.Ninguno ? rSub : a.Mover(rSub, rBase.Center);
    public static Rect Ajustado(string id, Rect rBase) => Ajustado(id, rBase, rBase);
}
