using static Kuvra.Trozo;

namespace Kuvra;

// Cars and buses. Fronts at +z.
public static partial class GeneradorPueblo
{
    public static readonly Color
        acOscuro = new(0.18f, 0.18f, 0.21f),
        acPlata = new(0.74f, 0.75f, 0.78f),
        acBlanco = new(0.95f, 0.95f, 0.92f),
        acGoma = new(0.13f, 0.13f, 0.15f),
        acLlanta = new(0.78f, 0.79f, 0.82f),
        acVidrio = new(0.64f, 0.8f, 0.9f);

    public static readonly Color[] paletaAutos = [Paleta.Coral, Paleta.Turquesa, Paleta.Naranja, Paleta.Violeta, Paleta.Hueso, Paleta.Carbon];

    static Material FaroDelantero() => Fabrica.Emisivo(new(1f, 0.95f, 0.75f), new(1f, 0.9f, 0.6f), 1.2f);
    static Material FaroTrasero() => Fabrica.Emisivo(new(0.75f, 0.16f, 0.12f), new(1f, 0.12f, 0.08f), 0.8f);

    /// <summary>Builds vehicle number i and sends it into the traffic.</summary>
    public static void Auto(Node padre, int i, bool colectivo)
    {
        Node raiz = Fabrica.Vacio(colectivo ? "Colectivo" : "Auto", padre, Vector3.Zero);
        if (colectivo)
        {
            Pintar("Carroceria", MallaCuerpoColectivo(i), Fabrica.MatAtlas(), true);
            Pintar("Vidrios", MallaVidriosColectivo(), MatVC(), false);
            Luces(0.72, 0.3, 0.22, 3.22, 0.78, 0.22, 0.2, -3.28, 0.75);
            Pintar("Ruedas", MallaRuedasAuto("ruedasCole", 1f, 2.2f, 0.26f), MatVC(), false);
        }
        else if (!KuvraLowPoly.AutoBlender(raiz, i))
        {
            Pintar("Carroceria", MallaCuerpoAuto(i), MatVC(), true);
            Pintar("Vidrios", MallaVidriosAuto(), MatVC(), false);
            Luces(0.58, 0.26, 0.18, 1.72, 0.6, 0.2, 0.16, -1.75, 0.62);
            Pintar("Ruedas", MallaRuedasAuto("ruedasAuto", 0.85f, 1.1f, 0.26f), MatVC(), false);
        }

        var marcha = raiz.Add<AutoNPC>();
        marcha.esColectivo = colectivo;
        marcha.Inicializar(colectivo ? i + 20 : i);
        if (colectivo) raiz.Tragable("Colectivo", 4, 140, esMovil: true);
        else raiz.Tragable("Auto", 3, 60, esMovil: true);

        void Pintar(string nombre, Mesh malla, Material mat, bool sombra) => PiezaBloques(nombre, raiz, Vector3.Zero, Vector3.Zero, malla, mat, sombra);

        // Half the distance between the lights, their size and place: in front, then behind.
        void Luces(double x, double ancho, double alto, double z, double xt, double anchoT, double altoT, double zt, double y)
        {
            raiz.Bloque("FaroA", FaroDelantero(), -x, y, z, ancho, alto, 0.06);
            raiz.Bloque("FaroB", FaroDelantero(), x, y, z, ancho, alto, 0.06);
            raiz.Bloque("LuzTraseraA", FaroTrasero(), -xt, y, zt, anchoT, altoT, 0.06);
            raiz.Bloque("LuzTraseraB", FaroTrasero(), xt, y, zt, anchoT, altoT, 0.06);
        }
    }

    // ── car ─────────────────────────────────────────────────────────────────
    public static Mesh MallaCuerpoAuto(int ci)
    {
        int k = ci % paletaAutos.Length;
        return MallaBloques("autoCuerpo_" + k, b =>
        {
            Color pintura = paletaAutos[k];
            b.Poner(
            [
                Cubo(0, 0.55, 0, 1.6, 0.6, 3.4, pintura),
                Cubo(0, 1.1, -0.2, 1.42, 0.56, 1.7, pintura),
                Cubo(0, 1.4, -0.22, 1.3, 0.06, 1.52, Color.Lerp(pintura, Color.White, 0.22f)),
                Cubo(0, 0.62, 1.72, 0.9, 0.22, 0.06, acOscuro),
                Cubo(0, 0.38, 1.74, 1.5, 0.18, 0.14, acPlata),
                Cubo(0, 0.38, 1.82, 0.42, 0.13, 0.03, acBlanco),
                Cubo(0, 0.62, -1.72, 0.7, 0.2, 0.06, acOscuro),
                Cubo(0, 0.38, -1.74, 1.5, 0.18, 0.14, acPlata),
                Cubo(0, 0.38, -1.82, 0.42, 0.13, 0.03, acBlanco),
                .. Par(s => [Cubo(0.78 * s, 1.1, 0.55, 0.16, 0.09, 0.09, acOscuro), Cubo(0.81 * s, 0.72, -0.15, 0.05, 0.06, 0.3, acPlata)]),
            ]);
        });
    }

    public static Mesh MallaVidriosAuto() => MallaBloques("autoVidrios", b => b.Poner(
    [
        Cubo(0, 1.11, 0.66, 1.28, 0.42, 0.05, acVidrio),
        Cubo(0, 1.11, -1.06, 1.26, 0.4, 0.05, acVidrio),
        .. Par(s => [Cubo(0.72 * s, 1.11, -0.2, 0.05, 0.4, 1.4, acVidrio)]),
    ]));

    /// <param name="px">Half the track.</param>
    /// <param name="pz">Half the wheelbase.</param>
    public static Mesh MallaRuedasAuto(string clave, float px, float pz, float ancho) => MallaBloques(clave, b => b.Poner(Serie(4, w => Rueda(w, px, 0.3f, w < 2 ? pz : -pz, ancho))));

    /// <summary>Wheel w of a vehicle: right ones even, left ones odd.</summary>
    static Trozo[] Rueda(int w, double px, double radio, double z, double ancho)
    {
        int lado = (w & 1) == 0 ? 1 : -1;
        return
        [
            Cubo(lado * px, radio, z, ancho, 2 * radio, 2 * radio, acGoma),
            Cubo(lado * (px + ancho / 2 + 0.02), radio, z, 0.05, radio, radio, acLlanta),
        ];
    }

    // ── bus ─────────────────────────────────────────────────────────────────
    public static Mesh MallaCuerpoColectivo(int ci)
    {
        int k = ci & 1;
        return MallaBloques($"coleCuerpo_{k}_t5", b =>
        {
            Color pintura = k == 0 ? Rgb(0.9, 0.2, 0.2) : Rgb(0.2, 0.55, 0.3), franja = Rgb(0.95, 0.94, 0.9);
            b.Poner(
            [
                Cubo(0, 1.2, -0.85, 2, 2, 4.8, pintura),
                Cubo(0, 1.12, 2.35, 1.94, 1.85, 1.7, Color.Lerp(pintura, Color.White, 0.16f)),
                Sup(Celda.Chapa), Cubo(0, 2.25, -0.85, 2.06, 0.1, 4.7, Rgb(0.8, 0.81, 0.84)), Sup(Celda.Lisa),
                .. Par(s => [Cubo(1.01 * s, 1.28, -1.32, 0.04, 0.3, 3.85, franja)]),
                Cubo(0, 1.28, -3.27, 2, 0.3, 0.04, franja),
                Cubo(0.99, 1.05, 1.15, 0.05, 1.6, 0.9, acOscuro),
                Cubo(0, 1.96, 3.21, 1, 0.2, 0.05, acOscuro),
                Cubo(0, 0.75, 3.22, 1.1, 0.3, 0.06, acOscuro),
                Cubo(0, 0.45, 3.26, 2, 0.24, 0.18, acPlata),
                Cubo(0, 0.45, 3.36, 0.46, 0.14, 0.03, acBlanco),
                Cubo(0, 0.9, -3.28, 1.2, 0.4, 0.05, acOscuro),
                Cubo(0, 0.45, -3.31, 2.02, 0.24, 0.18, acPlata),
                Cubo(0, 0.45, -3.41, 0.46, 0.14, 0.03, acBlanco),
                .. Par(s => [Cubo(1.12 * s, 1.7, 3, 0.28, 0.34, 0.08, acOscuro)]),
            ]);
        });
    }

    public static Mesh MallaVidriosColectivo() => MallaBloques("coleVidrios", b => b.Poner(
    [
        Cubo(0, 1.5, 3.22, 1.76, 0.72, 0.05, acVidrio),
        Cubo(0, 1.6, -3.27, 1.7, 0.6, 0.05, acVidrio),
        .. Par(s => Serie(4, j => [Cubo(1.01 * s, 1.78, 0.95 * j - 2.675, 0.05, 0.62, 0.75, acVidrio)])),
    ]));
}
