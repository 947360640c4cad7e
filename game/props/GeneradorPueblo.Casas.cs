namespace Kuvra;

// Houses, kiosk, tall buildings, statue, and the residential block that is laid out by hand.
public static partial class GeneradorPueblo
{
    /// <summary>What shines out of shops.</summary>
    public static readonly Color colVentana = Paleta.Crema;

    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla, float escala)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.House(padre, pos, rotY, semilla, escala);
        else CasaDeBloques(padre, pos, rotY, semilla, escala);
    }

    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla) => Casa(padre, pos, rotY, semilla, escala: 1f);

    /// <summary>A house that will fall from the sky.</summary>
    public static Node CasaCaida(Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("CasaMunicionCaida", BuscarPueblo(), pos);
        float giro = Rng.Range(0f, 360f);
        Casa(raiz, Vector3.Zero, giro, Rng.Range(0, 99999));
        return raiz;
    }

    static Node? BuscarPueblo()
    {
        foreach (Node raiz in Scene.Roots)
            if ((raiz.Name == "Pueblo" ? raiz : raiz.Child("Pueblo")) is { } pueblo) return pueblo;
        return null;
    }

    public static void Kiosco(Node padre, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.KioscoLP(padre, pos, rotY, colVentana);
        else KioscoDeBloques(padre, pos, rotY);
    }

    public static void Estatua(Node padre, Vector3 pos, int variante)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.EstatuaLP(padre, pos, variante);
        else EstatuaDeBloques(padre, pos, variante);
    }

    // ── tall buildings ──────────────────────────────────────────────────────
    public static void Edificio(Node padre, Vector3 pos, float alto) =>
        Edificio(padre, pos, alto, unchecked(Calc.Round(pos.X * 5f + pos.Z * 11f) + semPueblo * 31 + 3), idxColor: -1);

    /// <summary>The colour index changes nothing: the seed decides how the building looks.</summary>
    public static void Edificio(Node padre, Vector3 pos, float alto, int semilla, int idxColor)
    {
        if (!KuvraLowPoly.Activo) { EdificioDeBloques(padre, pos, alto, semilla, idxColor); return; }
        Node edificio = KuvraLowPoly.Building(padre, pos, semilla, alto, shop: false);
        Bounds caja = edificio.Get<MeshDrawer>()!.WorldBounds;
        Obstruir(edificio, Obstructor.De(caja));
    }

    // ── the residential block ───────────────────────────────────────────────
    const int DISENO_PATIOS = 1, DISENO_CON_LOCAL = 2;   // of three designs: turned by a quarter; a shop on the last plot

    /// <summary>Four plots back to back with a walk between them.</summary>
    /// <param name="borde">On the outer ring of the town, where nobody needs a bench.</param>
    public static void ManzanaResidencialDisenada(Node padre, Vector3 centro, int semilla, bool borde)
    {
        int diseno = HashCeldaPlantilla(Calc.Round(centro.X / PASO), Calc.Round(centro.Z / PASO), 91) % 3;
        bool rural = Perfil is P_RURAL or P_LOMA or P_BOSQUE, patios = diseno == DISENO_PATIOS;
        Node raiz = Fabrica.Vacio("ManzanaPlan_" + (rural ? "Pueblo" : patios ? "BarrioPatios" : "Residencial"), padre, centro);
        float rumbo = patios ? 90f : 0f;
        Quaternion giro = Turn.Yaw(rumbo);
        Vector3 En(float x, float z) => giro.Apply(new(x, 0f, z));

        for (int k = 0; k < 4; k++)
        {
            float x = (k & 1) == 0 ? -3.85f : 3.85f, yaw = k < 2 ? rumbo : rumbo + 180f;
            Vector3 lugar = En(x, k < 2 ? 3.55f : -3.55f);
            bool local = !rural && diseno == DISENO_CON_LOCAL && k == 3;
            if (!local)
            {
                Casa(raiz, lugar, yaw, semilla + k, rural ? 0.9f : 0.94f);
                raiz.LastChild.Child("Paredon")?.DestroyNow();   // of an imported house: the plot has a wall of its own
                if (!KuvraLowPoly.Activo) DetalleCasaDeBarrio(raiz.LastChild, (semilla + k) & 1);
            }
            else if (KuvraLowPoly.Activo && (semilla & 2) == 0) DecoUrbana.Comercio(raiz, lugar, yaw, semilla + k);
            else Kiosco(raiz, lugar, yaw);

            Node parcela = Fabrica.Vacio("Parcela_" + k, raiz, En(x, 0f), yaw);
            PisoUrbano(parcela, "Acceso", new(0f, 0.045f, 6.65f), 1.3f, 2.25f, "vereda");
            PisoUrbano(parcela, "PatioTrasero", new(0f, 0.025f, 0.75f), 5.8f, 1.15f, rural ? "tierra" : "adoquin");
            LimiteParcela(parcela, rural);
            if (KuvraLowPoly.Activo) KuvraLowPoly.Garden(parcela, k);
        }

        Node paseo = Fabrica.Vacio("PaseoCentral", raiz, Vector3.Zero);
        paseo.LocalRotation = giro;
        PisoUrbano(paseo, "SenderoVecinal", new(0f, 0.055f, 0f), 1.1f, 17.4f, rural ? "tierra" : "vereda");
        for (int i = -1; i <= 1; i += 2)
        {
            DecoUrbana.Luminaria(raiz, En(7.9f * i, -6.2f));
            DecoUrbana.ArbolVariado(raiz, En(7.95f * i, 0f), semilla + 7);
        }
        if (borde) return;
        Banco(raiz, En(-7.9f, 2.6f), patios ? 180f : 90f);
        Tacho(raiz, En(-8f, 3.9f));
    }
}
