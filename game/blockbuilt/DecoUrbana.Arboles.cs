namespace Kuvra;

// Six kinds of park trees, stacked from cubes and cones.
public static partial class DecoUrbana
{
    public static readonly Color[] VERDES =
    [
        Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.42f), Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.24f), Paleta.Claro(Paleta.Menta, 0.16f), Paleta.Menta, Paleta.VerdeAgua,
        Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f), Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.52f), Paleta.Mix(Paleta.VerdeAgua, Paleta.Petroleo, 0.55f),
        Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.75f), Paleta.Petroleo,
    ];
    /// <summary>Two pink ones, two violet ones.</summary>
    public static readonly Color[] FLORECIDOS =
        [Paleta.Claro(Paleta.Coral, 0.18f), Paleta.Mix(Paleta.Coral, Paleta.Magenta, 0.35f), Paleta.Claro(Paleta.Violeta, 0.2f), Paleta.Mix(Paleta.Violeta, Paleta.Lavanda, 0.35f)];
    public static readonly Color[] OTONIALES = [new(0.88f, 0.55f, 0.22f), new(0.82f, 0.38f, 0.24f), new(0.9f, 0.68f, 0.26f)];
    public static readonly Color[] VERDES_PINAR =
    [
        Paleta.Petroleo, Paleta.Mix(Paleta.Petroleo, Paleta.VerdeAgua, 0.35f), Paleta.Oscuro(Paleta.Petroleo, 0.28f),
        Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.62f), Paleta.Oscuro(Paleta.Petroleo, 0.45f), Paleta.Mix(Paleta.VerdeAgua, Paleta.Petroleo, 0.5f),
    ];
    public static readonly Color TRONCO = new(0.55f, 0.38f, 0.26f);

    // For the next tree only; below 0 its dice decide
    public static int porteForzado = -1;
    public static float escalaForzada = -1f;
    public static bool sinFlorecer;

    // ── by kind ─────────────────────────────────────────────────────────────
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie) => ConstruirArbol(padre, pos, especie, new Az(semilla));
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie, int porte) => ArbolDeEspecie(padre, pos, semilla, especie, porte, -1f, false);

    /// <param name="porte">0 young, 1 grown, 2 old; below 0 any.</param>
    /// <param name="uniforme">Never blooms: trees in a row look alike.</param>
    public static void ArbolDeEspecie(Node padre, Vector3 pos, int semilla, int especie, int porte, float escala, bool uniforme)
    {
        (porteForzado, escalaForzada, sinFlorecer) = (porte, escala, uniforme);
        ArbolDeEspecie(padre, pos, semilla, especie);
        (porteForzado, escalaForzada, sinFlorecer) = (-1, -1f, false);
    }

    // Width by age: the least, and how many hundredths may come on top
    static readonly (float desde, uint centesimas)[] PORTES = [(0.66f, 12), (0.92f, 16), (1.2f, 26)];

    static void ArbolDeBloques(Node padre, Vector3 pos, int especie, Az r)
    {
        Node arbol = Fabrica.Vacio("Arbol", padre, pos, (r.Sig() & 3) * 22.5f);
        uint edad = r.Sig() % 3;
        var (desde, centesimas) = PORTES[porteForzado >= 0 ? Math.Min(porteForzado, 2) : edad];
        float ancho = r.Sig() % centesimas * 0.01f + desde, alto = r.Sig() % 20 * 0.01f + 0.92f;
        if (escalaForzada > 0f) (ancho, alto) = (escalaForzada, 1.02f);
        arbol.LocalScale = new(ancho, ancho * alto, ancho);

        // Two of every ten trees bloom.
        int turno = -1, par = 0;
        if (!sinFlorecer)
        {
            turno = contCopaDeco % 10;
            par = contCopaDeco / 10 % 2;
            contCopaDeco++;
        }

        switch (especie)
        {
            case ARB_PINO:
                Material agujas = Agujas(r.Uno(VERDES_PINAR));
                for (int j = 0; j < 3; j++) arbol.Bloque("Copa" + j, agujas, 0, 1.5 + 1.15 * j, 0, 2.7 - 0.75 * j, 1.2, 2.7 - 0.75 * j);
                Plantar(300, 1f, 0.5f, 0.55, 0.38, 1.1);
                break;
            case ARB_PINO_ALTO:
                agujas = Agujas(r.Uno(VERDES_PINAR));
                uint masAlto = r.Sig() & 1;
                float y = 1.9f, radio = 2.1f;
                for (int k = 0; k < 4 + masAlto; k++, y += 0.8f, radio *= 0.78f) Faldon("Faldon" + k, y, radio, 0.3f * radio, 1.35f, agujas);
                Faldon("Punta", y, 1.1f * radio, 0.02f, 1.5f, agujas);
                Plantar(504 + (int)masAlto, 1.6f, 0.45f, 1, 0.46, 2);
                break;
            case ARB_REDONDO:
                Material hojas = Copa();
                arbol.Bloque("Copa0", hojas, 0, 1.95, 0, 2.9, 1.5, 2.9, sombra: true);
                arbol.Bloque("Copa1", hojas, 0, 2.85, 0, 1.9, 0.6, 1.9);
                Plantar(200, 2.08f, 0.75f, 0.65, 0.44, 1.3);
                break;
            case ARB_ALAMO:
                hojas = Copa();
                for (int j = 0; j < 3; j++) arbol.Bloque("Copa" + j, hojas, 0, 3.7 + 1.45 * j, 0, 1.35 - 0.22 * j, 1.5, 1.35 - 0.22 * j);
                Plantar(100, 4.5f, 0.6f, 1.5, 0.32, 3);
                break;
            default:
                hojas = especie == ARB_OTONIO ? GeneradorPueblo.MatCopa(r.Uno(OTONIALES)) : Copa();
                int pisos = (int)(r.Sig() % 3);
                float lado = 2.4f, pie = 2.1f, volumen = 0f, momento = 0f;
                for (int i = 0; i <= pisos; i++, lado *= 0.72f)
                {
                    float g = 0.65f * lado, medio = pie + g / 2f;
                    arbol.Bloque("Copa" + i, hojas, 0, medio, 0, lado, g, lado, sombra: true);
                    volumen += lado * lado * g;
                    momento += lado * lado * g * medio;
                    pie += g;
                }
                Plantar(401 + pisos, momento / volumen, 0.72f, 1.05, 0.5, 2.1);
                break;
        }
        arbol.Tragable("Arbol", 2, 20);

        Material Copa() => GeneradorPueblo.MatCopa(turno switch { 3 => FLORECIDOS[par], 8 => FLORECIDOS[par + 2], _ => r.Uno(VERDES) });
        static Material Agujas(Color c) => Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", c, 2f, 1f) : GeneradorPueblo.MatCopa(c);

        void Faldon(string nombre, float y, float abajo, float arriba, float alto, Material mat)
        {
            Node cono = Fabrica.ConoGO(nombre, arbol, new(0f, y, 0f), abajo, arriba, alto, 4, mat);
            cono.LocalEuler = new(0f, 45f, 0f);
            cono.Get<MeshDrawer>()!.Shadows = ShadowMode.On;
        }

        // The trunk comes last: it keeps its own normals.
        void Plantar(int clave, float centroY, float mezcla, double yTronco, double grosor, double altoTronco)
        {
            Follaje(arbol, clave, centroY, mezcla);
            arbol.Bloque("Tronco", Fabrica.LitIA("corteza", TRONCO, 0.45f, 1f), 0, yTronco, 0, grosor, altoTronco, grosor, sombra: true);
        }
    }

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
        for (int i = 0; i < mallas.Length; i++) dibujos[i].Mesh = mallas[i];
    }
}
