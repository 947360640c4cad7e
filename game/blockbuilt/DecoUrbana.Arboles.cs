/*
 * Builds park trees as nodes made of a crown and a trunk. ArbolDeEspecie turns a seed into the
 * dice for ConstruirArbol. ArbolDeBloques uses such dice to settle turn, size and colour, picks a
 * crown shape by species, passes the crown to Follaje for rounded normals and adds the trunk last.
 * Size and bloom options travel in static fields, set before a tree is built and reset after it.
 * Follaje keeps finished crown meshes by key, so later trees of the same shape reuse them.
 */
namespace Kuvra;

// Six kinds of park trees, stacked from cubes and cones.
public static partial class DecoUrbana
{
    public static readonly Color[] VERDES =
    [
        Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.42f), Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.24f),
        Paleta.Claro(Paleta.Menta, 0.16f), Paleta.Menta, Paleta.VerdeAgua,
        Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f), Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.52f),
        Paleta.Mix(Paleta.VerdeAgua, Paleta.Petroleo, 0.55f), Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.75f), Paleta.Petroleo,
    ];
    public static readonly Color[] FLORECIDOS =
    [
        Paleta.Claro(Paleta.Coral, 0.18f),  Paleta.Mix(Paleta.Coral, Paleta.Magenta, 0.35f),     // pink
        Paleta.Claro(Paleta.Violeta, 0.2f), Paleta.Mix(Paleta.Violeta, Paleta.Lavanda, 0.35f),   // violet
    ];
    public static readonly Color[] OTONIALES = [new(0.88f, 0.55f, 0.22f), new(0.82f, 0.38f, 0.24f), new(0.9f, 0.68f, 0.26f)];
    public static readonly Color[] VERDES_PINAR =
    [
        Paleta.Petroleo, Paleta.Mix(Paleta.Petroleo, Paleta.VerdeAgua, 0.35f), Paleta.Oscuro(Paleta.Petroleo, 0.28f),
        Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.62f), Paleta.Oscuro(Paleta.Petroleo, 0.45f), Paleta.Mix(Paleta.VerdeAgua, Paleta.Petroleo, 0.5f),
    ];
    public static readonly Color TRONCO = new(0.55f, 0.38f, 0.26f);

    /// <summary>
    /// From PORTE_CHICO on these are indices into PORTES, so they must follow its order.
    /// PORTE_LIBRE stays negative to fail the test for a forced size.
    /// </summary>
    public const int PORTE_LIBRE = -1, PORTE_CHICO = 0, PORTE_MEDIANO = 1, PORTE_GRANDE = 2;

    // For the next tree only; below 0 its dice decide
    public static int porteForzado = PORTE_LIBRE;
    /// <summary>
    /// Above 0 it replaces the drawn width and fixes the height factor at 1.02.
    /// </summary>
    public static float escalaForzada = -1f;
    /// <summary>
    /// While set, a tree gets number -1 and does not advance contCopaDeco, so it leaves the count
    /// for the other trees as it was.
    /// </summary>
    public static bool sinFlorecer;

    // ── by kind ─────────────────────────────────────────────────────────────
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie) => ConstruirArbol(padre, pos, especie, new Az(semilla));
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie, int porte) =>
        ArbolDeEspecie(padre, pos, semilla, especie, porte, escala: -1f, uniforme: false);

    /// <param name="uniforme">Never blooms: trees in a row look alike.</param>
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie, int porte, float escala, bool uniforme)
    {
        (porteForzado, escalaForzada, sinFlorecer) = (porte, escala, uniforme);
        // The short overload has no size parameters, so it finds them in the fields set just
        // above. The reset afterwards lets the next tree use its own dice.
        ArbolDeEspecie(padre, pos, semilla, especie);
        (porteForzado, escalaForzada, sinFlorecer) = (PORTE_LIBRE, -1f, false);
    }

    // Width by age: the least, and how many hundredths may come on top
    static readonly (float desde, uint centesimas)[] PORTES = [(0.66f, 12), (0.92f, 16), (1.2f, 26)];

    /// <summary>
    /// Every dice roll for turn and size is made even when a size is forced, so that a seed keeps
    /// the same turn and the same later rolls. Adding or moving a roll changes the trees that come
    /// from existing seeds.
    /// </summary>
    static void ArbolDeBloques(Node padre, Vector3 pos, int especie, Az r)
    {
        // The two low bits give 0, 22.5, 45 or 67.5 degrees. Square blocks look the same after 90,
        // so more would add nothing.
        Node arbol = Fabrica.Vacio("Arbol", padre, pos, (r.Sig() & 3) * 22.5f);
        uint edad = r.Sig() % 3;
        var (desde, centesimas) = PORTES[porteForzado >= 0 ? Math.Min(porteForzado, PORTE_GRANDE) : edad];
        // The remainder stays below centesimas: a large tree is 1.2 to 1.45 wide. The height
        // factor, 0.92 to 1.11, is multiplied by the width below, so it is a proportion and not a
        // height.
        float ancho = r.Sig() % centesimas * 0.01f + desde, alto = r.Sig() % 20 * 0.01f + 0.92f;
        if (escalaForzada > 0f) (ancho, alto) = (escalaForzada, 1.02f);
        arbol.LocalScale = new(ancho, ancho * alto, ancho);

        // Conifers take a number too, though only Copa uses it.
        int numero = sinFlorecer ? -1 : contCopaDeco++;
        switch (especie)
        {
            case ARB_PINO: Pino(Agujas(r.Uno(VERDES_PINAR))); break;
            case ARB_PINO_ALTO: PinoAlto(Agujas(r.Uno(VERDES_PINAR)), faldones: 4 + (int)(r.Sig() & 1)); break;
            case ARB_REDONDO: Redondo(Copa()); break;
            case ARB_ALAMO: Alamo(Copa()); break;
            default: Apilado(especie == ARB_OTONIO ? GeneradorPueblo.MatCopa(r.Uno(OTONIALES)) : Copa(), cubos: 1 + (int)(r.Sig() % 3)); break;
        }
        arbol.Tragable("Arbol");

        // A blooming crown skips the roll for a green, so the number of cubes that Apilado gets is
        // then taken from an earlier roll.
        Material Copa() => GeneradorPueblo.MatCopa(GeneradorPueblo.CopaEnFlor(numero) ?? r.Uno(VERDES));
        static Material Agujas(Color c) => Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", c, 2f, 1f) : GeneradorPueblo.MatCopa(c);

        void Pino(Material agujas)
        {
            // Centres at 1.5, 2.65 and 3.8 with a height of 1.2 make the cubes overlap by 0.05,
            // which leaves no gap between them.
            for (int j = 0; j < 3; j++) arbol.Bloque("Copa" + j, agujas, 0, 1.5 + 1.15 * j, 0, 2.7 - 0.75 * j, 1.2, 2.7 - 0.75 * j);
            Follaje(arbol, clave: 300, centroY: 1f, mezcla: 0.5f);
            Tronco(grosor: 0.38, largo: 1.1);
        }

        void PinoAlto(Material agujas, int faldones)
        {
            // Each skirt sits 0.8 higher and has 0.78 of the radius below. After four, the tip
            // gets y 5.1 and a radius of about 0.86.
            float y = 1.9f, radio = 2.1f;
            for (int k = 0; k < faldones; k++, y += 0.8f, radio *= 0.78f)
                Faldon("Faldon" + k, y, abajo: radio, arriba: 0.3f * radio, alto: 1.35f, agujas);
            Faldon("Punta", y, abajo: 1.1f * radio, arriba: 0.02f, alto: 1.5f, agujas);
            Follaje(arbol, clave: 500 + faldones, centroY: 1.6f, mezcla: 0.45f);
            Tronco(grosor: 0.46, largo: 2);
        }

        void Redondo(Material hojas)
        {
            arbol.Bloque("Copa0", hojas, 0, 1.95, 0, 2.9, 1.5, 2.9, sombra: true);
            arbol.Bloque("Copa1", hojas, 0, 2.85, 0, 1.9, 0.6, 1.9);
            Follaje(arbol, clave: 200, centroY: 2.08f, mezcla: 0.75f);
            Tronco(grosor: 0.44, largo: 1.3);
        }

        void Alamo(Material hojas)
        {
            for (int j = 0; j < 3; j++) arbol.Bloque("Copa" + j, hojas, 0, 3.7 + 1.45 * j, 0, 1.35 - 0.22 * j, 1.5, 1.35 - 0.22 * j);
            Follaje(arbol, clave: 100, centroY: 4.5f, mezcla: 0.6f);
            Tronco(grosor: 0.32, largo: 3);
        }

        // Ever smaller cubes, lit around their centre of mass
        void Apilado(Material hojas, int cubos)
        {
            float lado = 2.4f, pie = 2.1f, volumen = 0f, momento = 0f;
            for (int i = 0; i < cubos; i++, lado *= 0.72f)
            {
                float grueso = 0.65f * lado, medio = pie + grueso / 2f;
                arbol.Bloque("Copa" + i, hojas, 0, medio, 0, lado, grueso, lado, sombra: true);
                // Volume and volume times height are summed to find the centre of mass. Two cubes
                // have volumes 8.99 and 3.35 at heights 2.88 and 4.22, which gives 40.04 / 12.34,
                // about 3.24.
                volumen += lado * lado * grueso;
                momento += lado * lado * grueso * medio;
                pie += grueso;
            }
            Follaje(arbol, clave: 400 + cubos, centroY: momento / volumen, mezcla: 0.72f);
            Tronco(grosor: 0.5, largo: 2.1);
        }

        void Faldon(string nombre, float y, float abajo, float arriba, float alto, Material mat)
        {
            Node cono = Fabrica.ConoGO(nombre, arbol, new(0f, y, 0f), abajo, arriba, alto, 4, mat);
            cono.LocalEuler = new(0f, 45f, 0f);
            cono.Get<MeshDrawer>()!.Shadows = ShadowMode.On;
        }

        // It comes after the crown is rounded, so that it keeps its own normals.
        void Tronco(double grosor, double largo) =>
            arbol.Bloque("Tronco", Fabrica.LitIA("corteza", TRONCO, 0.45f, 1f), 0, largo / 2, 0, grosor, largo, grosor, sombra: true);
    }

    /// <summary>
    /// Only the key, the number of meshes and whether they are alive are checked. Crowns under one
    /// key must therefore agree in shape, order of parts, centroY and mezcla, which is why the
    /// number of cubes or skirts is part of the key.
    /// </summary>
    static readonly Dictionary<int, Mesh[]> cacheFollaje = [];

    /// <summary>Lights a whole crown as one round thing. Crowns with the same key share their meshes.</summary>
    public static void Follaje(Node a, int clave, float centroY, float mezcla)
    {
        var dibujos = new List<MeshDrawer>();
        a.CollectTree(dibujos);
        if (dibujos.Count == 0) return;
        if (!cacheFollaje.TryGetValue(clave, out Mesh[]? mallas) || mallas.Length != dibujos.Count || !Array.TrueForAll(mallas, m => m.Alive()))
        {
            Fabrica.NormalesDeVolumen(a, new(0f, centroY, 0f), mezcla);
            cacheFollaje[clave] = [.. dibujos.Select(d => d.Mesh!)];
            return;
        }
        // Meshes are matched by position in the list, so parts must be added in the same order
        // each time.
        for (int i = 0; i < mallas.Length; i++) dibujos[i].Mesh = mallas[i];
    }
}
