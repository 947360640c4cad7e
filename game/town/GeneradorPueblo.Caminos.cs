/*
 * Lays streets from catalogue meshes and models the banks, ruts and stones of dirt roads. Calles
 * asks street by street and axis by axis through CalleAsfaltoBlender or CaminoTierraBlender; both
 * pass their measures to CalleModularBlender, which sets its pieces with PonerModulo. A dirt road
 * that gets false back is laid as a slab and, while KuvraLowPoly.Activo holds, gets its relief
 * from DetallarCaminoTierra. CallesCoords serves both axes and roads run from -MITAD to MITAD, so
 * both must be set first. Seeds come from the street's coordinate and axis.
 */
namespace Kuvra;

// Street pieces of the model catalogue, and the relief of dirt roads.
public static partial class GeneradorPueblo
{
    /// <summary>Materials of a street piece by type and number of triangle lists.</summary>
    static readonly Dictionary<string, Material[]> matsModulo = [];

    static readonly Color TIERRA_BANQUINA = new(0.66f, 0.43f, 0.26f), TIERRA_HUELLA = new(0.43f, 0.28f, 0.17f);

    /// <summary>
    /// Calles lays the asphalt slab whatever this returns; true on both axes only leaves out the
    /// slab sidewalks and centre dashes.
    /// </summary>
    public static bool CalleAsfaltoBlender(Node mundo, float c, bool horizontal, bool cruzaLago, Func<float, float, bool> enLago) =>
        CalleModularBlender(mundo, c, horizontal, cruzaLago, enLago, "calle", semi: 3.5f, largoRecto: 18f, largoFinal: 12.5f);

    /// <summary>
    /// Streets 25 m apart need no stretching: 25 - 2 * 4.8 = 15.4 here, and 25 - 2 * 3.5 = 18 for
    /// asphalt.
    /// </summary>
    public static bool CaminoTierraBlender(Node mundo, float c, bool horizontal, bool cruzaLago, Func<float, float, bool> enLago) =>
        CalleModularBlender(mundo, c, horizontal, cruzaLago, enLago, "camino", semi: 4.8f, largoRecto: 15.4f, largoFinal: 12.5f);

    /// <summary>Dresses one street with catalogue pieces. False where the catalogue has none: the street keeps its slabs.</summary>
    /// <param name="semi">Half a crossing, metres.</param>
    public static bool CalleModularBlender(Node mundo, float c, bool horizontal, bool cruzaLago, Func<float, float, bool> enLago,
        string tipo, float semi, float largoRecto, float largoFinal)
    {
        // A street that meets the lake is refused whole, since Calzada can cut its slab at the
        // shore.
        if (!KuvraLowPoly.Activo || !CaminosBlender || cruzaLago || !KuvraLowPoly.HayTipoBlender(tipo) || CallesCoords.Count == 0)
            return false;
        // Gaps and ends are measured between neighbours, so the coordinates must ascend.
        float[] s = [.. CallesCoords.Order()];
        string nombre = horizontal ? "CalleH" : "CalleV";
        int semilla = Calc.Round(c * 7f) + (horizontal ? 0 : 331);
        float giro = horizontal ? 90f : 0f;

        bool EnLagoA(float t) => horizontal ? enLago(t, c) : enLago(c, t);
        Vector3 En(float t, float lado = 0f, float y = 0f) => horizontal ? new(t, y, c + lado) : new(c + lado, y, t);

        for (int i = 0; i + 1 < s.Length; i++)
        {
            // Free length between two crossings, and its middle. Asphalt streets 30 m apart leave
            // 23 m, so the 18 m straight is stretched by 1.28.
            float g = s[i + 1] - semi - (s[i] + semi), t = (s[i] + s[i + 1]) / 2f;
            if (g >= 1f && !EnLagoA(t)) PonerModulo(mundo, nombre, tipo, "recto", semilla + i, En(t), giro, g / largoRecto);
        }

        int rocas = KuvraLowPoly.VariantesBlender("roca");
        if (tipo == "camino" && s.Length >= 2 && rocas > 0)
        {
            var r = new LocalRandom(semilla * 131 + 7);
            for (int i = 0; i + 1 < s.Length; i++)
            {
                int n = r.Next(3);
                // Keeps rocks 1.5 m clear of both crossings: a gap of 15.4 m leaves 12.4 m to
                // spread them over. The lower limit keeps the range positive in short gaps.
                float tramo = MathF.Max(0.5f, s[i + 1] - semi - (s[i] + semi) - 3f);
                for (int k = 0; k < n; k++) RocaDeCamino(s[i] + semi + 1.5f + tramo * r.NextFloat());
            }

            void RocaDeCamino(float t)
            {
                bool derecha = r.Next(2) == 1;
                float lado = (4.2f + 1.4f * r.NextFloat()) * (derecha ? 1f : -1f);
                Vector3 p = En(t, lado, -0.05f);
                // The variant is drawn only for a rock on dry ground. All rocks of a street share
                // one generator, so adding or moving a draw changes the ones after it.
                if (enLago(p.X, p.Z) || KuvraLowPoly.ParteBlender("roca", r.Next(rocas), "unico") is not { } malla) return;
                var roca = new Node(nombre, mundo, p) { LocalEuler = new(0f, 360f * r.NextFloat(), 0f) };
                float a = 0.22f + 0.38f * r.NextFloat(), ancho = (0.85f + 0.3f * r.NextFloat()) * a;
                roca.LocalScale = new(ancho, (0.7f + 0.5f * r.NextFloat()) * a, a);
                roca.Add<MeshDrawer>().With(malla, KuvraLowPoly.SurfaceMaterial);
            }
        }

        // What remains between the outermost crossings and the town's edge. With MITAD 60, a first
        // street at -40 and semi 3.5, that is 16.5 m, centred on -51.75 and stretched by 1.32.
        float antes = MITAD + s[0] - semi, despues = MITAD - (s[^1] + semi);
        // Turned half round from the end piece at the other edge, so that both face outwards
        // alike.
        if (antes > 1.5f) Final(semilla + 77, (s[0] - semi - MITAD) / 2f, horizontal ? -90f : 180f, antes);
        if (despues > 1.5f) Final(semilla + 78, (s[^1] + semi + MITAD) / 2f, giro, despues);

        // Both axes share the crossings, so only the streets along x lay them, or each would be
        // laid twice.
        for (int i = 0; horizontal && i < s.Length; i++)
            if (!enLago(s[i], c))
                PonerModulo(mundo, "CalleH", tipo, "cruce", semilla + i + 200, new(s[i], 0f, c), (i & 1) != 0 ? 90f : 0f, 1f);
        return true;

        void Final(int sem, float t, float rotY, float largo) =>
            PonerModulo(mundo, nombre, tipo, "final", sem, En(t), rotY, largo / largoFinal);
    }

    public static void PonerModulo(Node mundo, string nombre, string tipo, string parte, int semilla,
        Vector3 position, float rotY, float escLargo)
    {
        int variantes = Math.Max(1, KuvraLowPoly.VariantesBlender(tipo));
        Mesh? malla = null;
        // Starts at the seed's variant and tries each one once, wrapping round, until one has this
        // part: seed 7 with three variants tries 1, 2, 0. Seeds can be negative, hence Repeat.
        for (int i = 0; i < variantes && !malla.Alive(); i++)
            malla = KuvraLowPoly.ParteBlender(tipo, Calc.Repeat(semilla + i, variantes), parte);
        if (!malla.Alive()) return;

        Material[] mats = MaterialesModulo(tipo, malla.Submeshes.Length);
        // Pieces run along their own z, so the stretch goes there and the turn then brings it onto
        // the street's axis.
        var pieza = new Node(nombre, mundo, position) { LocalEuler = new(0f, rotY, 0f), LocalScale = new(1f, 1f, escLargo) };
        pieza.Add<MeshDrawer>().With(malla, mats[0], ShadowMode.Off).MoreMaterials = mats[1..];
    }

    public static Material[] MaterialesModulo(string tipo, int submallas)
    {
        string clave = tipo + "_" + submallas;
        // The array is shared by all pieces with this key, so callers must not change it. It is
        // built anew once its first material is no longer alive.
        if (matsModulo.TryGetValue(clave, out Material[]? hechos) && hechos.Length > 0 && hechos[0].Alive()) return hechos;
        var mats = new Material[submallas];
        Array.Fill(mats, KuvraLowPoly.SurfaceMaterial);
        // The order follows the mesh's triangle lists: 0 general surface, 1 carriageway, 2
        // sidewalk on asphalt streets. Further lists keep the general surface.
        if (submallas > 1) mats[1] = Superficie(tipo == "calle" ? "asfalto" : "tierra");
        if (submallas > 2 && tipo == "calle") mats[2] = Superficie("vereda");
        return matsModulo[clave] = mats;

        static Material Superficie(string nombre)
        {
            if (!Fabrica.TexIA(nombre).Alive()) return KuvraLowPoly.SurfaceMaterial;
            float t = 1f / (Fabrica.MetrosPorRep(nombre) * 0.55f);
            return Fabrica.LitIA(nombre, Color.White, t, t);
        }
    }

    public static void DetallarCaminoTierra(Node parent, float axis, bool horizontal, float width)
    {
        Mesh malla = MallasDelPueblo.Pedir($"relieve_{MITAD}_{axis}_{horizontal}_{width}",
            () => KuvraLowPoly.Armar("CaminoRelieve", g => RelieveDeCamino(g, axis, horizontal, width)));
        // The vertices already hold town coordinates, so the node stays at zero.
        KuvraLowPoly.Place("HuellasYBanquinas", parent, Vector3.Zero, malla).Get<MeshDrawer>()!.Shadows = ShadowMode.Off;
    }

    /// <summary>Tyre tracks, banks, clods and stones along one dirt road, as one mesh.</summary>
    static void RelieveDeCamino(KuvraLowPoly.Geometry g, float axis, bool horizontal, float width)
    {
        const float PASO_HUELLA = 0.8f, Y_HUELLA = 0.055f;
        var r = new LocalRandom((horizontal ? 0 : 731) + Calc.Round(axis * 31f) + 19471);

        Vector3 P(float t, float s, float y) => horizontal ? new(t, y, axis + s) : new(axis + s, y, t);
        void DosCaras(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color col)
        {
            // Both windings, because exchanging x and z or changing side turns a quad over, and
            // one face alone could then be invisible from above.
            g.Quad(a, b, c, d, col);
            g.Quad(a, d, c, b, col);
        }

        for (float t = 0.5f - MITAD; t < MITAD - 1f; t += PASO_HUELLA)
        {
            // Leaves crossings free of relief: on a road 9.6 m wide, nothing starts within 5.2 m
            // of a crossing's middle.
            if (EnCruce(t, width / 2f + 0.4f)) continue;
            float t2 = t + PASO_HUELLA;
            // Set again at each step, because a stone leaves the surface on Roca.
            g.Surface = Superficie.Agreste;
            for (int lado = -1; lado <= 1; lado += 2)   // banks
            {
                float dentro = lado * (width / 2f - 0.24f);
                float fuera = lado * (width / 2f + 0.12f + 0.32f * Noise.At(0.25f * t, axis + 400f));
                // The next step samples the noise at this same place, so neighbouring bank pieces
                // meet without a gap.
                float fuera2 = lado * (width / 2f + 0.12f + 0.32f * Noise.At(0.25f * t2, axis + 400f));
                DosCaras(P(t, dentro, 0.051f), P(t, fuera, 0.004f), P(t2, fuera2, 0.004f), P(t2, dentro, 0.051f), TIERRA_BANQUINA);
            }
            for (int lado = -1; lado <= 1; lado += 2)   // tyre tracks, with a clod here and there
            {
                // Both tracks get the same sway, so they wander together and stay 1.84 m apart.
                float q = 0.92f * lado + 0.14f * Calc.Sin(0.11f * t + axis);
                float izq = q - 0.09f, der = q + 0.09f, fin = t + 0.74f;
                DosCaras(P(t, izq, Y_HUELLA), P(t, der, Y_HUELLA), P(fin, der, Y_HUELLA), P(fin, izq, Y_HUELLA), TIERRA_HUELLA);
                if ((int)(10f * t) % 4 == 0)
                    g.Crown(P(t, q + 0.16f, Y_HUELLA), new(0.12f, 0.045f, 0.12f), TIERRA_BANQUINA, (int)(19f * t), 4, conifer: false);
            }
            if (r.NextFloat() < 0.66f)   // a stone
            {
                float lado = r.NextFloat() < 0.5f ? -1f : 1f;
                // Between 0.28 and 0.51 of the width from the middle: 2.7 to 4.9 m on a road of
                // 9.6 m, so some stones lie on the bank.
                float lejos = width * 0.28f + width * 0.23f * r.NextFloat(), tam = 0.07f + 0.12f * r.NextFloat();
                Color piedra = new Color(0.49f, 0.43f, 0.36f) + new Color(0.27f, 0.22f, 0.15f, 0f) * r.NextFloat();
                g.Surface = Superficie.Roca;
                g.Crown(P(t, lado * lejos, 0.06f), new(tam, 0.65f * tam, 0.8f * tam), piedra, r.Next(1000), 5, conifer: false);
            }
        }

        static bool EnCruce(float t, float alcance)
        {
            foreach (float k in CallesCoords)
                if (MathF.Abs(t - k) < alcance) return true;
            return false;
        }
    }
}
