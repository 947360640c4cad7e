using static Kuvra.Trozo;

namespace Kuvra;

// Plaza, football pitch and church of the block-built town.
public static partial class GeneradorPueblo
{
    // ── plaza ───────────────────────────────────────────────────────────────
    static void PlazaDeBloques(Node parent, Vector3 centro)
    {
        Node plaza = Fabrica.Vacio("Plaza", parent, centro);
        plaza.Bloque("PisoPlaza", Fabrica.LitSuelo("adoquin", new(0.87f, 0.87f, 0.83f), 18f, 18f), 0, 0.022, 0, 18, 0.06, 18);
        plaza.Bloque("SenderoPlaza", Fabrica.LitSuelo("vereda", new(0.92f, 0.9f, 0.86f), 2.2f, 18f), 0, 0.04, 0, 2.2, 0.06, 18);
        plaza.Bloque("SenderoPlaza", Fabrica.LitSuelo("vereda", new(0.92f, 0.9f, 0.86f), 18f, 2.2f), 0, 0.045, 0, 18, 0.06, 2.2);
        Material pasto = Fabrica.LitSuelo("pasto", new(0.72f, 0.8f, 0.59f), 5.4f, 5.4f);
        PiezaDeProp(plaza, "BordesPlaza", "plaza_bordes_t6", true, b => b.Poner(
            [Sup(Celda.Sillares), .. Par(sx => Par(sz => [.. Par(k => [Cubo(5.7 * sx + 2.8 * k, 0.1, 5.7 * sz, 0.24, 0.2, 5.84, uHormigon), Cubo(5.7 * sx, 0.1, 5.7 * sz + 2.8 * k, 5.36, 0.2, 0.24, uHormigon)])]))]));

        Node obelisco = Fabrica.Vacio("Obelisco", plaza, Vector3.Zero);
        ArmarObelisco(obelisco, Perfil is P_RURAL or P_COSTA or P_BOSQUE ? 5.8f : 8.8f);
        if (Campania.modoDevastacion || Campania.Actual.objetivo == TipoObjetivo.Obelisco) obelisco.Tragable("Obelisco", 6, 1000);

        for (int i = 0; i < 4; i++)
        {
            int sx = (i & 1) == 1 ? 1 : -1, sz = i < 2 ? -1 : 1;
            plaza.Bloque("CespedPlaza", pasto, 5.7 * sx, 0.05, 5.7 * sz, 5.4, 0.14, 5.4);
            DecoUrbana.ArbolVariado(plaza, new(6.6f * sx, 0f, 6.6f * sz), i + 6);
            Banco(plaza, new(4.9f * sx, 0f, 3.7f * sz), i < 2 ? 0f : 180f);
            DecoUrbana.Cantero(plaza, new(4.4f * sx, 0f, 7.4f * sz), 0f, i);
            Farol(plaza, new(2.2f * sx, 0f, 2.2f * sz), false);
        }
        Fuente(plaza, new(5.6f, 0f, 0f));
        CarritoHelados(plaza, new(-5.3f, 0f, -0.4f));
        Globo(plaza, new(-4f, 0f, 0.9f));
        Estatua(plaza, new(0f, 0f, -6f), Perfil);
        Kiosco(plaza, new(0f, 0f, 6.4f), 180f);
        Tacho(plaza, new(7.9f, 0f, 1.6f));
        for (int j = 0; j < 4; j++) Persona(plaza, new(-4.5f + 3f * j, 0f, j % 2 == 0 ? 1.8f : -2f), SIN_CAMISETA);
    }

    static void ArmarObelisco(Node obelisco, float alto)
    {
        Color piedra = Rgb(0.83, 0.82, 0.75);
        PiezaDeProp(obelisco, "BaseObe", "obelisco_base_t6", true, b => b.Poner(
            Sup(Celda.Sillares), Cubo(0, 0.12, 0, 3, 0.24, 3, Tono(piedra, 0.85f)), Cubo(0, 0.36, 0, 2.4, 0.26, 2.4, Tono(piedra, 0.92f)), Cubo(0, 0.78, 0, 1.7, 0.6, 1.7, piedra), Sup(Celda.Lisa),
            Cubo(0, 1.14, 0, 1.9, 0.14, 1.9, Tono(piedra, 0.92f)), Cubo(0, 0.78, -0.87, 0.9, 0.36, 0.06, Rgb(0.72, 0.55, 0.26))));
        // Blocks as high as they are wide, one on another
        PiezaDeProp(obelisco, "Fuste", "obelisco_fuste_t6_" + Calc.Round(alto), true, b =>
        {
            int pisos = Calc.Round(alto);
            double h = alto / pisos;
            b.Poner([Sup(Celda.Sillares), .. Serie(pisos, i => [Cubo(0, 1.2 + (i + 0.5) * h, 0, 1.24 - 0.5 * i / pisos, h, 1.24 - 0.5 * i / pisos, (i & 1) == 0 ? piedra : Tono(piedra, 0.95f))])]);
        });
        PiezaBloques("Punta", obelisco, new(0f, 1.2f + alto, 0f), Vector3.Zero, MallaBloques("obelisco_punta", b => b.Poner(
            Prisma(4, V(0, 0, 0), 1.1, 0.55, 0, Rgb(0.9, 0.74, 0.36), 45))), Fabrica.MatAtlas(), true);
    }

    // ── football ────────────────────────────────────────────────────────────
    static void CanchaDeBloques(Node parent, Vector3 centro) => ArmarCancha(parent, centro, MallaBloques("cancha_lineas", b => b.Poner(
    [
        .. LineasRectas(),
        .. Serie(24, i => Girar(Turn.Yaw(15f * i), Cubo(1.6, Y_LINEA, 0, ANCHO_LINEA, ALTO_LINEA, 0.43, CAL))),
        .. Par(s => [Cubo(5.65 * s, Y_LINEA, 0, 0.16, ALTO_LINEA, 0.16, CAL)]),
    ])), ArcoDeBloques, Fabrica.MatAtlas());

    static Mesh ArcoDeBloques(float fondo) => MallaBloques("cancha_arco_" + (fondo > 0f), b =>
    {
        const double ALTO = 1.75;
        Color red = Rgb(0.71, 0.75, 0.69);
        b.Poner(
        [
            .. Par(s => [Cubo(0, ALTO / 2, 1.6 * s, 0.12, ALTO, 0.12, CAL), Palo(0, ALTO, 1.6 * s, fondo, 0, 1.6 * s, 0.06, CAL)]),
            Cubo(0, ALTO, 0, 0.12, 0.12, 3.32, CAL),
            .. Serie(9, j => [Palo(0, ALTO, 0.4 * j - 1.6, fondo, 0, 0.4 * j - 1.6, 0.018, red)]),
            .. Serie(6, j => [Cubo(fondo * j / 5, ALTO * (1 - j / 5.0), 0, 0.018, 0.018, 3.2, red)]),
        ]);
    });

    // ── church: the tower stands before the nave, at +z ─────────────────────
    static void IglesiaDeBloques(Node manzana)
    {
        const double TORRE = 5.4;   // z of its middle
        Node raiz = Fabrica.Vacio("Iglesia", manzana, Vector3.Zero);
        Color crema = Rgb(0.95, 0.9, 0.78), piedra = Rgb(0.8, 0.76, 0.68), vano = Rgb(0.2, 0.18, 0.24), madera = Rgb(0.45, 0.3, 0.2), vitral = Rgb(0.4, 0.62, 0.85), bronce = Rgb(0.85, 0.66, 0.28);
        PiezaDeProp(raiz, "Nave", "iglesia_nave_t4_6", true, b => b.Poner(
        [
            Sup(Celda.Revoque), Cubo(0, 2.2, 0, 6, 4.4, 9.2, crema), Sup(Celda.Sillares), Cubo(0, 0.3, 0, 6.24, 0.6, 9.44, piedra), Sup(Celda.Lisa),
            .. Par(sz => Serie(4, k => [Cubo(0, 4.65 + 0.5 * k, 4.44 * sz, 4.7 - 1.3 * k, 0.52, 0.3, crema)])),   // gables, within the courses of the roof
            .. Par(s => Serie(3, k =>   // buttresses and tall windows
            [
                Cubo(3.12 * s, 1.6, 3 * k - 4.2, 0.36, 3.2, 0.5, piedra),
                Cubo(3.02 * s, 2.5, 3 * k - 2.7, 0.1, 2, 0.9, piedra), Cubo(3.06 * s, 2.5, 3 * k - 2.7, 0.08, 1.76, 0.66, vitral), Cubo(3.08 * s, 2.5, 3 * k - 2.7, 0.08, 1.76, 0.07, piedra),
            ])),
        ]));
        TechoLadrillos("TechoNave", raiz, new(0f, 4.38f, 0f), 0f, 6.8f, 9.6f, 2.1f, Fabrica.Lit(new(0.72f, 0.38f, 0.32f)), 8);
        PiezaDeProp(raiz, "Torre", "iglesia_torre_t4_6", true, b => b.Poner(
        [
            Sup(Celda.Revoque), Cubo(0, 4.4, TORRE, 2.5, 8.8, 2.5, crema), Sup(Celda.Sillares), Cubo(0, 0.3, TORRE, 2.74, 0.6, 2.74, piedra), Sup(Celda.Lisa),
            .. Par(sx => Par(sz => Serie(11, k => [(k & 1) == 0   // corner stones
                ? Cubo(1.22 * sx, 0.98 + 0.7 * k, TORRE + 1.22 * sz, 0.3, 0.42, 0.3, piedra)
                : Cubo(1.2 * sx, 0.98 + 0.7 * k, TORRE + 1.2 * sz, 0.24, 0.42, 0.24, Tono(piedra, 0.94f))]))),
            Cubo(0, 6, TORRE, 2.72, 0.2, 2.72, piedra), Cubo(0, 8.86, TORRE, 2.9, 0.24, 2.9, piedra),
            // belfry: an opening on each side, the bell in it
            .. Cuatro(k => [Cubo(0, 7.4, 1.26, 1.1, 1.7, 0.06, vano)]).Select(p => p.Corrida(0, 0, TORRE)),
            .. Cuatro(k => [Cubo(0, 7.5, 1.31, 0.56, 0.5, 0.06, bronce), Cubo(0, 7.2, 1.31, 0.76, 0.12, 0.06, bronce)]).Select(p => p.Corrida(0, 0, TORRE)),
            // door, rose window
            Cubo(0, 1.35, TORRE + 1.27, 1.5, 2.7, 0.08, piedra), Sup(Celda.Puerta), Cubo(0, 1.25, TORRE + 1.36, 1.16, 2.4, 0.08, madera), Sup(Celda.Lisa),
            Prisma(8, V(0, 4.4, TORRE + 1.2), 0.12, 0.72, 0.72, piedra, giro: Giro(90, 0, 0)), Prisma(8, V(0, 4.4, TORRE + 1.25), 0.12, 0.54, 0.54, vitral, giro: Giro(90, 0, 0)),
            Cubo(0, 4.4, TORRE + 1.36, 1.1, 0.07, 0.06, piedra), Cubo(0, 4.4, TORRE + 1.36, 0.07, 1.1, 0.06, piedra),
        ]));
        PiezaDeProp(raiz, "PuntaTorre", "iglesia_punta_t2", true, b => b.Poner(
        [
            Sup(Celda.Tejas), .. Serie(5, k => [Cubo(0, 9.26 + 0.56 * k, TORRE, 2.6 - 0.5 * k, 0.57, 2.6 - 0.5 * k, Rgb(0.72, 0.38, 0.32))]), Sup(Celda.Lisa),
            Cubo(0, 12.4, TORRE, 0.12, 1.3, 0.12, bronce), Cubo(0, 12.6, TORRE, 0.62, 0.12, 0.12, bronce),
        ]));
        raiz.Tragable("Iglesia", 4, 200);
    }

    /// <summary>A roof of courses, each narrower than the one below, with a ridge.</summary>
    public static Node TechoLadrillos(string nombre, Node padre, Vector3 pos, float rotY, float ancho, float largo, float alto, Material mat, int filas)
    {
        Node techo = Fabrica.Vacio(nombre, padre, pos, rotY);
        for (int i = 0; i < filas; i++)
            techo.Bloque("Fila" + i, mat, 0, alto / filas * (i + 0.5f), (i & 1) == 0 ? 0.03 : -0.03, MathF.Max(0.6f, (1f - i / (float)filas) * ancho), 1.06f * alto / filas, largo);
        techo.Bloque("Cumbrera", mat, 0, alto + 0.12f, 0, 0.55, 0.3, largo + 0.15f);
        return techo;
    }
}
