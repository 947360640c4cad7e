using static Kuvra.Trozo;

namespace Kuvra;

// People and animals of boxes. People and dogs look to +z, farm animals to +x.
public static partial class GeneradorPueblo
{
    // ── people ──────────────────────────────────────────────────────────────
    const int CON_GORRA = 0, CON_MOCHILA = 2, PELO_LARGO = 3;

    static void PersonaDeBloques(Node raiz, Vector3 pos, Color remera, Color piel)
    {
        int va = KuvraLowPoly.VarianteEn(pos, 7.3f, 11.7f) % 4, s = Array.IndexOf(pielesVecino, piel);
        int tela = 36 * Calc.Round(5f * remera.R) + 6 * Calc.Round(5f * remera.G) + Calc.Round(5f * remera.B);
        PiezaDeProp(raiz, "Cuerpo", $"vecino_{tela}_{s}_{va}", true, b => b.Poner(Vecino(va, remera, piel)));
        raiz.Add<PersonaNPC>();
        raiz.Tragable("Vecino", 1, 25, esMovil: true);
    }

    static Trozo[] Vecino(int va, Color remera, Color piel)
    {
        Color pantalon = va switch { 2 => new(0.34f, 0.32f, 0.3f), 3 => new(0.22f, 0.28f, 0.24f), _ => new(0.3f, 0.4f, 0.6f) };
        Color pelo = va switch { 1 => new(0.16f, 0.12f, 0.1f), 3 => new(0.52f, 0.36f, 0.16f), _ => new(0.25f, 0.18f, 0.12f) };
        return
        [
            .. Par(c =>
            [
                Cubo(0.115 * c, 0.27, 0.005, 0.155, 0.24, 0.175, pantalon, gz: 3 * c),
                Cubo(0.125 * c, 0.1, 0, 0.14, 0.14, 0.16, Tono(pantalon, 0.9f)),
                Cubo(0.125 * c, 0.032, 0.03, 0.16, 0.065, 0.24, Rgb(0.2, 0.16, 0.14)),
            ]),
            Cubo(0, 0.44, 0, 0.42, 0.1, 0.26, Rgb(0.18, 0.14, 0.12)),
            Cubo(0, 0.63, 0, 0.46, 0.3, 0.27, remera),
            Cubo(0, 0.8, 0, 0.52, 0.1, 0.29, Tono(remera, 1.05f)),
            Cubo(0, 0.88, 0, 0.19, 0.07, 0.19, piel),
            .. Par(c =>
            [
                Cubo(0.3 * c, 0.69, 0, 0.115, 0.24, 0.135, remera, gz: 7 * c),
                Cubo(0.325 * c, 0.5, 0.03, 0.105, 0.2, 0.12, piel, c < 0 ? 16 : -8),
                Cubo(0.325 * c, 0.385, 0.055, 0.115, 0.095, 0.13, Tono(piel, 0.94f)),
            ]),
            Prisma(8, V(0, 0.92, 0), 0.22, 0.175, 0.185, piel, 22), Prisma(8, V(0, 1.13, 0), 0.1, 0.192, 0.15, pelo, 22),   // the head ends in the hair
            Cubo(0, 1.115, 0.145, 0.3, 0.075, 0.1, pelo),
            .. va == PELO_LARGO ? Par(c => [Cubo(0.175 * c, 1, -0.01, 0.07, 0.2, 0.2, pelo)]) : [],
            .. Par(c => [Cubo(0.075 * c, 1.005, 0.175, 0.05, 0.055, 0.03, Rgb(0.09, 0.08, 0.1))]),
            Cubo(0, 0.955, 0.185, 0.045, 0.04, 0.03, Tono(piel, 0.88f)),
            .. va switch
            {
                CON_MOCHILA => [Cubo(0, 0.66, -0.2, 0.32, 0.34, 0.14, Rgb(0.62, 0.28, 0.24)), Cubo(0, 0.79, -0.2, 0.33, 0.06, 0.15, Rgb(0.42, 0.19, 0.16))],
                CON_GORRA => [Prisma(8, V(0, 1.115, 0), 0.075, 0.196, 0.17, remera, 22), Cubo(0, 1.125, 0.2, 0.24, 0.035, 0.16, Tono(remera, 0.85f))],
                _ => (Trozo[])[],
            },
        ];
    }

    // ── animals ─────────────────────────────────────────────────────────────
    /// <param name="variante">A number that belongs to the place; of a dog its coat.</param>
    static void AnimalDeBloques(Node raiz, string tipo, Vector3 pos, int variante)
    {
        switch (tipo)
        {
            case "Perrito": PerroDeBloques(raiz, variante, VarianteDePos(pos, 3)); break;
            case "Vaca": VacaDeBloques(raiz, variante % 3); break;
            case "Chancho": ChanchoDeBloques(raiz, variante % 3); break;
            default: OvejaDeBloques(raiz, variante % 3); break;
        }
    }

    sealed record Pelaje(Color Pelo, Color Hocico, Color Mancha, Color Medias, Color Ojo);

    static readonly Pelaje[] PELAJES =
    [
        new(Rgb(0.9, 0.64, 0.33), Rgb(0.97, 0.85, 0.63), Rgb(0.45, 0.26, 0.12), Rgb(0.97, 0.92, 0.82), Rgb(0.1, 0.09, 0.1)),
        new(Rgb(0.95, 0.92, 0.86), Rgb(0.85, 0.74, 0.64), Rgb(0.48, 0.34, 0.24), Rgb(1, 0.98, 0.94), Rgb(0.1, 0.09, 0.1)),
        new(Rgb(0.28, 0.26, 0.3), Rgb(0.74, 0.45, 0.22), Rgb(0.82, 0.52, 0.22), Rgb(0.8, 0.5, 0.24), Rgb(0.98, 0.86, 0.45)),
    ];
    static readonly Color[] COLLARES = [new(0.9f, 0.2f, 0.22f), new(0.24f, 0.62f, 0.92f), new(0.58f, 0.82f, 0.24f)];

    static void PerroDeBloques(Node raiz, int v, int collar)
    {
        Pelaje p = PELAJES[v];
        Quaternion adelante = Turn.Euler(90f, 0f, 0f);
        Node bulto = PiezaDeProp(raiz, "PerroBulto", "perroBulto_" + v, false, b => b.Poner(
            Prisma(6, V(0, 0.355, -0.42), 0.72, 0.145, 0.165, p.Pelo, 0, adelante), Prisma(6, V(0, 0.555, 0.22), 0.3, 0.145, 0.155, p.Pelo, 0, adelante),
            Cubo(0, 0.495, 0.61, 0.17, 0.135, 0.22, p.Hocico)));
        Fabrica.NormalesDeVolumen(bulto, new(0f, 0.42f, 0.05f), 0.3f);
        PiezaDeProp(raiz, "PerroDetalle", $"perroDet_{v}_{collar}", false, b => b.Poner(
        [
            Cubo(0, 0.545, 0.725, 0.085, 0.065, 0.045, Rgb(0.09, 0.09, 0.11)),
            .. Par(c => [Cubo(0.105 * c, 0.605, 0.455, 0.06, 0.06, 0.06, p.Ojo), Cubo(0.145 * c, 0.56, 0.3, 0.055, 0.24, 0.16, p.Mancha, gz: 12 * c)]),
            Cubo(0, 0.495, 0.205, 0.335, 0.29, 0.075, COLLARES[collar]),
            Cubo(0, 0.58, -0.5, 0.078, 0.078, 0.34, p.Pelo, 55), Cubo(0, 0.767, -0.54, 0.068, 0.068, 0.16, p.Pelo, -30),
            Cubo(0.01, 0.492, -0.09, 0.14, 0.03, 0.26, p.Mancha), Cubo(-0.02, 0.48, -0.33, 0.104, 0.03, 0.15, p.Mancha),
            // Legs reach into the round belly.
            .. Serie(4, j => [Cubo((j & 1) == 0 ? 0.125 : -0.125, 0.15, j < 2 ? 0.235 : -0.29, 0.105, 0.3, 0.105, p.Medias, j < 2 ? 7 : -7)]),
        ]));
        raiz.Add<PerroNPC>();
        raiz.Tragable("Perrito", 1, 20, esMovil: true);
        PropLOD.Poner(raiz, 95f);
    }

    static void VacaDeBloques(Node raiz, int va)
    {
        Color H = va == 1 ? new(0.82f, 0.6f, 0.4f) : new(0.97f, 0.97f, 0.95f), S = va == 1 ? new(0.5f, 0.32f, 0.2f) : new(0.12f, 0.12f, 0.14f), rosa = new(0.96f, 0.72f, 0.7f);
        PiezaDeProp(raiz, "CuerpoV", "vaca_v5_" + va, true, b => b.Poner(
        [
            Cubo(-0.1, 1, 0, 1.5, 0.7, 0.62, H),
            Cubo(0.26, 1.365, 0.1, 0.44, 0.04, 0.34, S), Cubo(-0.4, 1.365, -0.1, 0.38, 0.04, 0.3, S),
            Cubo(0.1, 1.06, 0.325, 0.4, 0.36, 0.04, S), Cubo(-0.48, 0.94, 0.325, 0.28, 0.28, 0.04, S),
            Cubo(-0.28, 1.12, -0.325, 0.46, 0.32, 0.04, S), Cubo(0.36, 0.9, -0.325, 0.26, 0.24, 0.04, S),
            Cubo(-0.87, 1.08, 0.08, 0.04, 0.32, 0.28, S),
            Cubo(-0.36, 0.6, 0, 0.34, 0.16, 0.3, rosa),
            Cubo(0.8, 1.42, 0, 0.44, 0.46, 0.46, H), Cubo(0.78, 1.64, 0.09, 0.36, 0.04, 0.26, S), Cubo(0.72, 1.5, 0.245, 0.24, 0.22, 0.04, S),
            Cubo(1.09, 1.26, 0, 0.24, 0.24, 0.44, rosa),
            .. Par(s =>
            [
                Cubo(1.005, 1.5, -0.13 * s, 0.04, 0.09, 0.09, Rgb(0.08, 0.08, 0.09)),
                Cubo(1.215, 1.29, -0.11 * s, 0.03, 0.07, 0.07, Rgb(0.72, 0.46, 0.46)),
                Cubo(0.74, 1.7, -0.185 * s, 0.09, 0.13, 0.09, Rgb(0.93, 0.88, 0.74)),
                Cubo(0.76, 1.52, -0.3 * s, 0.12, 0.11, 0.14, S), Cubo(0.76, 1.52, -0.385 * s, 0.09, 0.08, 0.04, rosa),
            ]),
            .. Serie(4, i =>
            {
                double x = (i & 1) == 0 ? 0.5 : -0.54, z = i < 2 ? 0.2 : -0.2;
                return [Cubo(x, 0.42, z, 0.2, 0.52, 0.2, H), Cubo(x, 0.09, z, 0.22, 0.18, 0.22, S)];
            }),
            Cubo(-0.885, 1.08, 0, 0.07, 0.46, 0.07, H), Cubo(-0.885, 0.78, 0, 0.1, 0.16, 0.1, S),
        ]));
        raiz.Add<VacaNPC>();
        raiz.Tragable("Vaca", 2, 40, esMovil: true);
    }

    // ── pigs and sheep swing their legs and nod: the behaviour finds "Cabeza…" and "Pata…" by name ──
    static void ChanchoDeBloques(Node raiz, int va)
    {
        Color rosa = va switch { 0 => new(0.97f, 0.74f, 0.74f), 1 => new(0.86f, 0.62f, 0.58f), _ => new(0.42f, 0.36f, 0.38f) }, jeta = Tono(rosa, 0.84f), casco = new(0.55f, 0.32f, 0.34f);
        string P = "chancho_v5_" + va;
        PiezaDeProp(raiz, "CuerpoCh", P + "_cuerpo", true, b => b.Poner(
            Cubo(-0.12, 0.55, 0, 1.04, 0.6, 0.58, rosa),
            Cubo(-0.66, 0.72, 0.03, 0.06, 0.12, 0.06, jeta), Cubo(-0.7, 0.82, -0.03, 0.06, 0.11, 0.06, jeta, gz: 45), Cubo(-0.66, 0.9, 0.02, 0.06, 0.1, 0.06, jeta, gz: 95)));
        Cabeza("CabezaCh", raiz, new(0.6f, 0.62f, 0f), P, b => b.Poner(
        [
            Cubo(0, 0.02, 0, 0.42, 0.44, 0.48, rosa), Cubo(0.27, -0.04, 0, 0.14, 0.22, 0.26, jeta),
            .. Par(s =>
            [
                Cubo(0.345, -0.02, -0.055 * s, 0.03, 0.08, 0.05, casco), Cubo(0.215, 0.13, -0.14 * s, 0.035, 0.07, 0.07, OJO_OSCURO),
                Cubo(0.04, 0.29, -0.155 * s, 0.07, 0.17, 0.12, rosa, -14 * s, 0, -14),
            ]),
        ]));
        Patas("PataCh", raiz, MallaPataCaja(P + "_pata", rosa, casco, 0.17f, 0.3f), 0.32f, -0.5f, 0.32f, 0.185f);
        var paso = raiz.Add<AnimalNPC>();
        (paso.velocidad, paso.pausaMin, paso.pausaMax, paso.caminataMin, paso.caminataMax) = (0.45f, 2f, 5f, 1.5f, 3.5f);
        (paso.radioCorral, paso.pasoHz, paso.amplitudPata, paso.cabeceo) = (4.5f, 2.2f, 22f, 10f);
        raiz.Tragable("Chancho", 2, 30, esMovil: true);
        PropLOD.Poner(raiz, 110f);
    }

    static readonly Color OJO_OSCURO = new(0.1f, 0.08f, 0.09f);

    /// <summary>Tufts of wool: centre and edge.</summary>
    static readonly Vector4[] LANA =
    [
        new(0.28f, 0.98f, 0.1f, 0.2f), new(0.02f, 1.02f, -0.12f, 0.22f), new(-0.26f, 0.98f, 0.14f, 0.19f), new(-0.44f, 0.94f, -0.08f, 0.18f), new(0.16f, 0.94f, 0.26f, 0.16f),
        new(-0.1f, 0.96f, 0.24f, 0.15f), new(0.42f, 0.84f, -0.18f, 0.16f), new(0.38f, 0.64f, 0.24f, 0.15f), new(-0.5f, 0.72f, 0.2f, 0.16f), new(-0.54f, 0.58f, -0.16f, 0.15f),
        new(0.1f, 0.48f, 0.26f, 0.14f), new(-0.24f, 0.46f, -0.24f, 0.14f), new(0.3f, 0.52f, -0.28f, 0.13f), new(-0.06f, 0.5f, -0.3f, 0.13f),
    ];

    static void OvejaDeBloques(Node raiz, int va)
    {
        Color lana = va switch { 0 => new(0.97f, 0.96f, 0.92f), 1 => new(0.88f, 0.84f, 0.76f), _ => new(0.6f, 0.58f, 0.56f) }, cara = va == 2 ? new(0.24f, 0.21f, 0.2f) : new(0.93f, 0.86f, 0.74f);
        string P = "oveja_v5_" + va;
        PiezaDeProp(raiz, "CuerpoOv", P + "_cuerpo", true, b => b.Poner(
        [
            Cubo(-0.05, 0.7, 0, 0.95, 0.56, 0.56, lana),
            .. Serie(LANA.Length, i => [Cubo(LANA[i].X, LANA[i].Y, LANA[i].Z, LANA[i].W, LANA[i].W, LANA[i].W, Tono(lana, 0.93f + 0.035f * (i % 4)))]),
            Cubo(-0.56, 0.78, 0, 0.14, 0.15, 0.14, Tono(lana, 0.96f)),
        ]));
        Cabeza("CabezaOv", raiz, new(0.52f, 0.84f, 0f), P, b => b.Poner(
        [
            Cubo(0.02, 0, 0, 0.3, 0.3, 0.3, cara), Cubo(-0.05, 0.185, 0, 0.28, 0.16, 0.32, lana),
            Cubo(0.06, 0.24, 0.08, 0.13, 0.12, 0.13, Tono(lana, 0.96f)), Cubo(-0.1, 0.25, -0.09, 0.12, 0.11, 0.12, Tono(lana, 1.02f)),
            Cubo(0.175, -0.075, 0, 0.03, 0.05, 0.07, Tono(cara, 0.72f)),
            .. Par(s => [Cubo(0.175, 0.03, -0.085 * s, 0.035, 0.07, 0.06, OJO_OSCURO), Cubo(0, 0.02, -0.185 * s, 0.05, 0.09, 0.13, Tono(cara, 0.94f), gz: 18 * s)]),
        ]));
        Patas("PataOv", raiz, MallaPataCaja(P + "_pata", new(0.22f, 0.19f, 0.17f), new(0.165f, 0.1425f, 0.1275f), 0.11f, 0.44f), 0.28f, -0.32f, 0.44f, 0.17f);
        var paso = raiz.Add<AnimalNPC>();
        (paso.velocidad, paso.pausaMin, paso.pausaMax, paso.caminataMin, paso.caminataMax) = (0.7f, 1.5f, 4f, 1.5f, 4f);
        (paso.radioCorral, paso.pasoHz, paso.amplitudPata, paso.cabeceo) = (5f, 3f, 30f, 18f);
        raiz.Tragable("Oveja", 1, 25, esMovil: true);
        PropLOD.Poner(raiz, 100f);
    }

    static void Cabeza(string nombre, Node raiz, Vector3 cuello, string clave, Action<Bloques> armar) =>
        PiezaBloques(nombre, raiz, cuello, Vector3.Zero, MallaBloques(clave + "_cabeza", armar), Fabrica.MatAtlas(), true);

    static void Patas(string nombre, Node raiz, Mesh pata, float adelante, float atras, float alto, float lado)
    {
        for (int i = 0; i < 4; i++)
            PiezaBloques(nombre + i, raiz, new((i & 1) == 0 ? adelante : atras, alto, i < 2 ? lado : -lado), Vector3.Zero, pata, Fabrica.MatAtlas(), false);
    }

    /// <summary>A leg that hangs from its hip.</summary>
    public static Mesh MallaPataCaja(string clave, Color piel, Color casco, float an, float al) => MallaBloques(clave, b =>
    {
        b.Caja(new(0f, -al / 2f, 0f), new(an, al, an), piel);
        b.Caja(new(0f, 0.045f - al, 0f), new(an + 0.025f, 0.09f, an + 0.025f), casco);
    });

    /// <summary>The same, rounded.</summary>
    public static Mesh MallaPata(string clave, Color piel, Color casco, float an, float al) => MallaBloques(clave, b =>
    {
        b.Prisma(6, new(0f, -al, 0f), Quaternion.Identity, 0.82f * al, 0.52f * an, 0.44f * an, piel, 15f);
        b.Caja(new(0f, 0.09f * al - al, 0.01f), new(1.06f * an, 0.2f * al, 1.1f * an), casco);
    });
}
