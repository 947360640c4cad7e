namespace Kuvra;

// Streets, sidewalks, kerbs, dashes and zebra crossings. All are flat boxes a few centimetres above each other.
public static partial class GeneradorPueblo
{
    const float ANCHO_VEREDA = 1.4f, EJE_VEREDA = 4.3f, EJE_CORDON = 3.49f;   // metres, from the middle of the street
    const float LARGO_RAYA = 2.2f, ANCHO_RAYA = 0.28f, PASO_RAYA = 7f;        // the dashes of the centre line
    const int FRANJAS_SENDA = 7;
    const float PASO_SENDA = 0.771429f;                                       // metres from stripe to stripe

    static bool CaminosDeTierra => Perfil is P_RURAL or P_BOSQUE;
    static float AnchoVial => Perfil switch { P_BOSQUE => 5.2f, P_RURAL => 9.6f, _ => CALLE };

    public static Color TinteTierraCamino() => Perfil == P_BOSQUE ? new(0.88f, 0.88f, 0.82f) : new(0.95f, 0.88f, 0.78f);

    public static string TexTierraCamino(bool horizontal)
    {
        string propia = horizontal ? "tierra_camino_h" : "tierra_camino_v";
        return Fabrica.TexIA(propia).Alive() ? propia : Fabrica.TexIA("tierra_camino").Alive() ? "tierra_camino" : "tierra";
    }

    static Material MatCalle(bool horizontal)
    {
        string nombre = CaminosDeTierra ? TexTierraCamino(horizontal) : "asfalto";
        Color tinte = CaminosDeTierra ? TinteTierraCamino() : Paleta.Mix(Paleta.Carbon, Paleta.Gris, Perfil == P_INDUSTRIAL ? 0.3f : 0.55f);
        var (x, z) = horizontal ? (2f * MITAD, AnchoVial) : (AnchoVial, 2f * MITAD);
        return Fabrica.LitSuelo(nombre, tinte, x, z);
    }

    static Color TinteVereda() => Perfil == P_INDUSTRIAL
        ? Paleta.Mix(Paleta.Gris, Paleta.Hueso, 0.35f)
        : Paleta.Mix(Paleta.Crema, Paleta.Gris, 0.28f);

    static Material MatLinea() => Fabrica.Lit(new(0.92f, 0.9f, 0.8f));

    static bool EnLago(float x, float z) => HayLago && LagoX0 < x && x < LagoX1 && LagoZ0 < z && z < LagoZ1;

    static bool CruzaElLago(bool horizontal, float c) => HayLago && (horizontal ? LagoZ0 < c && c < LagoZ1 : LagoX0 < c && c < LagoX1);

    /// <summary>Water, beach and promenade reach beyond the lake's blocks, up to the middle of the streets around them.</summary>
    static bool EnLagoUOrilla(float x, float z) => EnLago(x, z) || SobreLago(x, z) || EnOrilla(x, z);

    /// <summary>The same for a piece of a street along x or, with both axes exchanged, along z; by its corners.</summary>
    static bool TocaElLago(bool horizontal, float a, float c, float largo, float ancho)
    {
        for (int esquina = 0; esquina < 4; esquina++)
        {
            float u = a + largo * (esquina % 2 - 0.5f), v = c + ancho * (esquina / 2 - 0.5f);
            if (horizontal ? EnLagoUOrilla(u, v) : EnLagoUOrilla(v, u)) return true;
        }
        return false;
    }

    static Node Losa(Node mundo, string nombre, Material mat, Vector3 pos, Vector3 escala) =>
        Fabrica.PrimSinSombra(Shape.Cube, nombre, mundo, mat, pos, Vector3.Zero, escala);

    /// <summary>A piece written for a street along x. For a street along z, x and z are exchanged.</summary>
    static void LosaDeCalle(Node mundo, string nombre, Material mat, bool horizontal, Vector3 pos, Vector3 tam) =>
        Losa(mundo, nombre, mat, horizontal ? pos : new(pos.Z, pos.Y, pos.X), horizontal ? tam : new(tam.Z, tam.Y, tam.X));

    /// <summary>The street grid of a town with blocks. Cuts are the streets and both ends of the town, in order.</summary>
    static void Calles(Node mundo, float[] cortes)
    {
        Material calleX = MatCalle(horizontal: true), calleZ = MatCalle(horizontal: false), linea = MatLinea();
        Material cordon = Fabrica.Lit(Paleta.Mix(Paleta.Gris, Paleta.Hueso, 0.45f));
        Color vereda = TinteVereda();
        bool algunModulo = false;

        foreach (float c in CallesCoords)
        {
            bool cortaX = CruzaElLago(horizontal: true, c), cortaZ = CruzaElLago(horizontal: false, c);
            if (CaminosDeTierra)
            {
                bool moduloX = CaminoTierraBlender(mundo, c, true, cortaX, EnLago);
                bool moduloZ = CaminoTierraBlender(mundo, c, false, cortaZ, EnLago);
                if (!moduloX) Calzada(mundo, "CalleH", c, horizontal: true, calleX);
                if (!moduloZ) Calzada(mundo, "CalleV", c, horizontal: false, calleZ);
                if (!KuvraLowPoly.Activo) continue;
                if (!moduloX) DetallarCaminoTierra(mundo, c, horizontal: true, AnchoVial);
                if (!moduloZ) DetallarCaminoTierra(mundo, c, horizontal: false, AnchoVial);
                continue;
            }

            bool asfaltoX = CalleAsfaltoBlender(mundo, c, true, cortaX, EnLago);
            bool asfaltoZ = CalleAsfaltoBlender(mundo, c, false, cortaZ, EnLago);
            algunModulo |= asfaltoX || asfaltoZ;
            Calzada(mundo, "CalleH", c, horizontal: true, calleX);
            Calzada(mundo, "CalleV", c, horizontal: false, calleZ);
            if (asfaltoX && asfaltoZ) continue;
            Veredas(mundo, c, cortes, vereda, cordon);
            Rayas(mundo, c, cortes, linea);
        }
        if (!CaminosDeTierra && !algunModulo) Sendas(mundo, linea);
    }

    /// <summary>The carriageway from edge to edge, in two pieces where the lake lies in its way.</summary>
    static void Calzada(Node mundo, string nombre, float c, bool horizontal, Material mat)
    {
        float lago0 = horizontal ? LagoX0 : LagoZ0, lago1 = horizontal ? LagoX1 : LagoZ1;
        if (!CruzaElLago(horizontal, c)) Tramo(-MITAD, MITAD, cortado: false);
        else
        {
            Tramo(-MITAD, lago0, cortado: true);
            Tramo(lago1, MITAD, cortado: true);
        }

        void Tramo(float desde, float hasta, bool cortado)
        {
            float medio = (desde + hasta) / 2f;
            if (hasta - desde < 1f) return;
            // The lake goes on beyond its blocks.
            if (cortado && (horizontal ? EsAguaEnMundo(medio, c) : EsAguaEnMundo(c, medio))) return;
            // Streets along z lie a little lower, or the crossings would flicker.
            float y = horizontal ? 0.02f : 0.008f;
            LosaDeCalle(mundo, nombre, mat, horizontal, new(medio, y, c), new(hasta - desde, 0.04f, AnchoVial));
        }
    }

    static void Veredas(Node mundo, float c, float[] cortes, Color tinte, Material cordon)
    {
        for (int i = 0; i + 1 < cortes.Length; i++)
        {
            float desde = cortes[i] + (i == 0 ? 0f : MEDIA_CALLE);
            float hasta = cortes[i + 1] - (i + 2 == cortes.Length ? 0f : MEDIA_CALLE);
            float medio = (desde + hasta) / 2f;
            if (!EnLago(medio, c)) VeredasDeCuadra(mundo, horizontal: true, c, desde, hasta, tinte, cordon);
            if (!EnLago(c, medio)) VeredasDeCuadra(mundo, horizontal: false, c, desde, hasta, tinte, cordon);
        }
    }

    /// <summary>Sidewalk and kerb on both sides of a street, from one crossing to the next.</summary>
    static void VeredasDeCuadra(Node mundo, bool horizontal, float c, float desde, float hasta, Color tinte, Material cordon)
    {
        for (int lado = 1; lado >= -1; lado -= 2)
        {
            string nombre = (horizontal ? "VeredaH" : "VeredaV") + (lado > 0 ? 1 : 2);
            float ejeVereda = c + lado * EJE_VEREDA, ejeCordon = c + lado * EJE_CORDON;
            foreach (var (medio, largo) in TramosSecos(horizontal, ejeVereda, desde, hasta))
            {
                Material mat = Fabrica.LitSuelo("vereda", tinte, horizontal ? largo : ANCHO_VEREDA, horizontal ? ANCHO_VEREDA : largo);
                // Those along z a little lower, like their streets: at every corner two sidewalks lie on each other.
                float y = horizontal ? 0.03f : 0.018f;
                LosaDeCalle(mundo, nombre, mat, horizontal, new(medio, y, ejeVereda), new(largo, 0.06f, ANCHO_VEREDA));
            }
            foreach (var (medio, largo) in TramosSecos(horizontal, ejeCordon, desde, hasta))
                LosaDeCalle(mundo, "Cordon", cordon, horizontal, new(medio, 0.065f, ejeCordon), new(largo, 0.13f, 2f * MEDIO_CORDON));
        }
    }

    /// <summary>What the lake leaves of a line along a street: middle and length of each stretch.</summary>
    static IEnumerable<(float medio, float largo)> TramosSecos(bool horizontal, float eje, float desde, float hasta)
    {
        const float TANTEO = 0.5f, MAS_CORTO = 2f;   // metres
        float inicio = desde;
        for (float a = desde; a <= hasta; a += TANTEO)
        {
            float delante = a + TANTEO / 2f;
            if (a < hasta && !(horizontal ? EnLagoUOrilla(delante, eje) : EnLagoUOrilla(eje, delante))) continue;
            if (a - inicio >= MAS_CORTO) yield return ((inicio + a) / 2f, a - inicio);
            inicio = a + TANTEO;
        }
    }

    static void Rayas(Node mundo, float c, float[] cortes, Material linea)
    {
        for (float x = 4f - MITAD; x < MITAD - 4f; x += PASO_RAYA)
        {
            if (EnBocacalle(x, cortes)) continue;
            foreach (bool horizontal in (ReadOnlySpan<bool>)[true, false])
                if (!TocaElLago(horizontal, x, c, LARGO_RAYA, ANCHO_RAYA))
                    LosaDeCalle(mundo, "LineaCalle", linea, horizontal, new(x, 0.075f, c), new(LARGO_RAYA, 0.03f, ANCHO_RAYA));
        }
    }

    static void Sendas(Node mundo, Material linea)
    {
        const float DEL_CRUCE = 4.8f;   // metres from the middle of the crossing
        foreach (float x in CallesCoords)
            foreach (float z in CallesCoords)
            {
                if (EnLago(x, z)) continue;
                for (int lado = -1; lado <= 1; lado += 2)
                {
                    Senda(mundo, linea, horizontal: true, x + lado * DEL_CRUCE, z);
                    Senda(mundo, linea, horizontal: false, z + lado * DEL_CRUCE, x);
                }
            }
    }

    /// <summary>A zebra crossing is laid whole or not at all: half of one would lead into the water.</summary>
    static void Senda(Node mundo, Material linea, bool horizontal, float a, float c)
    {
        const float LARGO = 2f, ANCHO = 0.6f;
        if (TocaElLago(horizontal, a, c, LARGO, FRANJAS_SENDA * PASO_SENDA)) return;
        for (int k = 0; k < FRANJAS_SENDA; k++)
        {
            float eje = c + PASO_SENDA * (k - (FRANJAS_SENDA - 1) / 2f);
            LosaDeCalle(mundo, horizontal ? "SendaZ" : "SendaX", linea, horizontal, new(a, 0.08f, eje), new(LARGO, 0.03f, ANCHO));
        }
    }

    /// <summary>Is a place along a street inside one of its crossings? The first and last cut are the ends of the town.</summary>
    public static bool EnBocacalle(float t, float[] cortes)
    {
        for (int i = 1; i < cortes.Length - 1; i++)
            if (MathF.Abs(t - cortes[i]) < 5.1f) return true;
        return false;
    }
}
