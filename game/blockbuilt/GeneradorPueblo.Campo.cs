using static Kuvra.Trozo;

namespace Kuvra;

// Farm buildings of the block-built town: garage, silo, water tower, windmill, barn.
public static partial class GeneradorPueblo
{
    static readonly Color CREMA_PROP = new(0.96f, 0.95f, 0.91f), PANEL_CLARO = new(0.66f, 0.84f, 0.92f), ACERO_CLARO = new(0.58f, 0.62f, 0.68f);

    /// <summary>A bar of L-shaped section; each of its flanges lies on the side that fx or fz (+1 or -1) tells.</summary>
    public static void BarraPerfil(Bloques b, Vector3 a, Vector3 fin, float ala, float esp, float fx, float fz, Color col)
    {
        float l = (fin - a).Length();
        if (l < 0.0001f) return;
        Quaternion giro = Turn.UpTo(fin - a);
        Vector3 m = (a + fin) / 2f;
        float k = (ala - esp) / 2f;
        b.Caja(m + giro.Apply(new Vector3(0f, 0f, k * fz)), giro, new(ala, l, esp), col);
        b.Caja(m + giro.Apply(new Vector3(k * fx, 0f, 0f)), giro, new(esp, l, ala), col);
    }

    /// <summary>Four splayed legs with rings and crossed braces. Inset from half width ancho at the ground to tope at the top.</summary>
    static void TorreCalada(Bloques b, float ancho, float tope, float alto, float ala, float esp, ReadOnlySpan<float> anillos, float viga, float sobra, float cruz)
    {
        for (int k = 0; k < 4; k++)
        {
            float sx = (k & 1) == 0 ? 1f : -1f, sz = k < 2 ? 1f : -1f;
            BarraPerfil(b, new(ancho * sx, 0f, ancho * sz), new(tope * sx, alto, tope * sz), ala, esp, -sx, -sz, Color.White);
        }
        for (int i = 0; i < anillos.Length; i++)
        {
            float y = anillos[i], o = En(y);
            for (int s = -1; s <= 1; s += 2)
            {
                b.Caja(new(0f, y, o * s), new(2f * o + sobra, viga, viga), Color.White);
                b.Caja(new(o * s, y, 0f), new(viga, viga, 2f * o + sobra), Color.White);
            }
            if (i + 1 == anillos.Length) return;
            float y2 = anillos[i + 1], o2 = En(y2);
            for (int k = 0; k < 4; k++)
                for (int s = -1; s <= 1; s += 2)
                {
                    Quaternion q = Turn.Yaw(90f * k);
                    b.Barra(q.Apply(new Vector3(-o * s, y, o)), q.Apply(new Vector3(o2 * s, y2, o2)), cruz, Color.White);
                }
        }
        float En(float y) => ancho - (ancho - tope) * Calc.Clamp01(y / alto);
    }

    // ── garage ──────────────────────────────────────────────────────────────
    static void GarajeDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Garaje", padre, pos, rotY);
        Color zinc = Rgb(0.7, 0.75, 0.8), hierro = Rgb(0.38, 0.38, 0.4);
        PiezaDeProp(raiz, "CuerpoGa", "garaje_cuerpo_t465", true, b => b.Poner(
        [
            Sup(Celda.Sillares), Cubo(0, 0.13, 0.6, 2.46, 0.26, 3.46, Rgb(0.72, 0.68, 0.61)),
            Sup(Celda.Revoque), Cubo(0, 1.13, 0.6, 2.4, 1.74, 3.4, Rgb(0.9, 0.84, 0.72)),
            Sup(Celda.Chapa), Cubo(0, 2.06, 0.6, 2.7, 0.14, 3.7, Rgb(0.52, 0.58, 0.64)), Sup(Celda.Lisa),
            .. Serie(7, i => [Cubo(-1.14 + 0.38 * i, 2.16, 0.6, 0.12, 0.08, 3.62, zinc)]),
            .. Par(s => [Cubo(1.36 * s, 2, 0.6, 0.14, 0.14, 3.7, zinc)]),
            .. Cada([2.4, -1.2], z => [Cubo(0, 2.12, z, 2.74, 0.36, 0.16, CREMA_PROP)]),
        ]));
        Mesh porton = MallaBloques("garaje_porton_t10", b => b.Poner(
        [
            .. Par(s => [Cubo(s, 0.95, 0.05, 0.16, 1.9, 0.1, CREMA_PROP)]),
            Cubo(0, 1.93, 0.05, 2.16, 0.14, 0.1, CREMA_PROP),
            Cubo(0, 1.7, 0.11, 2.16, 0.3, 0.22, hierro),
            Sup(Celda.Persiana), Cubo(0, 0.85, 0.05, 1.84, 1.42, 0.1, Rgb(0.74, 0.74, 0.73)), Sup(Celda.Lisa),
            .. Serie(3, i => [Cubo(0, 0.4 + 0.44 * i, 0.1, 1.84, 0.09, 0.05, Rgb(0.54, 0.54, 0.56))]),
            Cubo(0, 0.07, 0.05, 1.84, 0.14, 0.11, hierro),
        ]));
        PiezaBloques("PortonGa", raiz, new(0f, 0f, 2.3f), Vector3.Zero, porton, Fabrica.MatAtlas(), false);
        PiezaBloques("PortonGa2", raiz, new(0f, 0f, -1.1f), new(0f, 180f, 0f), porton, Fabrica.MatAtlas(), false);
        raiz.Tragable("Garaje", 3, 70);
    }

    // ── silo ────────────────────────────────────────────────────────────────
    static void SiloDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Silo", padre, pos);
        Color aro = Rgb(0.58, 0.63, 0.68), hierro = Rgb(0.45, 0.47, 0.5), escalera = Rgb(0.42, 0.45, 0.5), canio = Rgb(0.36, 0.38, 0.42);
        PiezaDeProp(raiz, "CuerpoSi", "silo_cuerpo_t95", true, b => b.Poner(
        [
            Sup(Celda.Hormigon), Prisma(12, V(0, 0, 0), 0.28, 1.42, 1.42, Rgb(0.6, 0.58, 0.54), 15),
            Sup(Celda.Chapa), Prisma(12, V(0, 0.25, 0), 4.8, 1.3, 1.3, Rgb(0.86, 0.88, 0.91), 15), Sup(Celda.Lisa),
            .. Serie(4, i => [Prisma(12, V(0, 1.05 + 1.15 * i, 0), 0.16, 1.37, 1.37, aro, 15)]),
            Prisma(12, V(0, 4.9, 0), 0.17, 1.44, 1.44, aro, 15),
            Cubo(0, 0.46, -1.24, 0.72, 0.56, 0.52, hierro),
            Cubo(0, 0.16, -1.42, 0.46, 0.3, 0.3, aro),
        ]));
        PiezaDeProp(raiz, "TechoSi", "silo_techo_t5", true, b => b.Poner(
            Sup(Celda.Chapa), Prisma(12, V(0, 5.05, 0), 1.5, 1.44, 0.24, Rgb(0.72, 0.32, 0.27), 15), Sup(Celda.Lisa),
            Prisma(8, V(0, 6.46, 0), 0.12, 0.38, 0.38, hierro, 0),
            Prisma(8, V(0, 6.55, 0), 0.22, 0.3, 0.3, hierro, 0)));
        PiezaDeProp(raiz, "EscaleraSi", "silo_detalles", false, b => b.Poner(
        [
            .. Par(s => [Cubo(0.22 * s, 2.8, -1.46, 0.06, 5, 0.06, escalera)]),
            .. Serie(12, i => [Cubo(0, 0.55 + 0.42 * i, -1.46, 0.5, 0.05, 0.05, escalera)]),
            .. Serie(4, i => [Cubo(0, 1.9 + i, -1.9, 0.64, 0.05, 0.05, escalera), .. Par(s => [Cubo(0.31 * s, 1.9 + i, -1.68, 0.05, 0.05, 0.48, escalera)])]),
            Cubo(-1.52, 3.15, 0, 0.17, 6.3, 0.17, canio),   // filling pipe
            Cubo(-0.95, 6.3, 0, 1.3, 0.17, 0.17, canio),
            Cubo(-0.36, 6.12, 0, 0.17, 0.5, 0.17, canio),
            .. Serie(3, i => [Cubo(-1.4, 1.2 + 1.7 * i, 0, 0.34, 0.1, 0.24, escalera)]),
        ]), MatVC());
        raiz.Tragable("Silo", 4, 100);
    }

    // ── water tower ─────────────────────────────────────────────────────────
    static void TanqueDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("TanqueAgua", padre, pos);
        Color w = Color.White;
        Material acero = MatAtlasTinte(ACERO_CLARO), liso = Fabrica.Lit(ACERO_CLARO);
        PiezaDeProp(raiz, "PatasT", "tanque_torre_t5", true, b =>
        {
            TorreCalada(b, 1.12f, 0.96f, 4.6f, 0.26f, 0.08f, [1.4f, 3f, 4.5f], 0.09f, 0.2f, 0.06f);
            b.Poner(
            [
                Cubo(0, 2.3, 0, 0.14, 4.6, 0.14, w),
                Sup(Celda.Chapa), Cubo(0, 4.58, 0, 2.3, 0.12, 2.3, w), Sup(Celda.Lisa),
                .. Par(sx => Par(sz => [Palo(0.96 * sx, 3.95, 0.96 * sz, 1.2 * sx, 4.52, 1.2 * sz, 0.1, w)])),
            ]);
        }, acero);
        PiezaDeProp(raiz, "Tanque", "tanque_cuba_t5", true, b => b.Poner(Sup(Celda.Chapa), Prisma(12, V(0, 4.6, 0), 1.4, 1.5, 1.5, w, 0)), MatAtlasTinte(new(0.35f, 0.62f, 0.75f)));
        PiezaDeProp(raiz, "ArosT", "tanque_aros", false, b => b.Poner(Serie(3, i => [Prisma(12, V(0, 4.64 + 0.6 * i, 0), 0.13, 1.56, 1.56, w, 0)])), liso);
        PiezaDeProp(raiz, "TapaT", "tanque_tapa_t5", true, b => b.Poner(
            Sup(Celda.Chapa), Prisma(12, V(0, 6, 0), 0.95, 1.62, 0.2, w, 0), Sup(Celda.Lisa), Prisma(8, V(0, 6.95, 0), 0.22, 0.22, 0.22, w, 0)), acero);
        PiezaDeProp(raiz, "EscaleraT", "tanque_escalera", false, b => b.Poner(
        [
            .. Par(s => [Cubo(0.22 * s, 3.25, -1.68, 0.06, 6.1, 0.06, w)]),
            .. Serie(15, i => [Cubo(0, 0.5 + 0.4 * i, -1.68, 0.5, 0.05, 0.05, w)]),
            Cubo(0, 1.4, -1.4, 0.06, 0.06, 0.6, w), Cubo(0, 3, -1.4, 0.06, 0.06, 0.6, w),
            .. Serie(3, i => [Cubo(0, 2.6 + 1.1 * i, -2.05, 0.62, 0.05, 0.05, w), .. Par(s => [Cubo(0.3 * s, 2.6 + 1.1 * i, -1.87, 0.05, 0.05, 0.4, w)])]),
        ]), liso);
        raiz.Tragable("TanqueAgua", 3, 70);
    }

    // ── windmill ────────────────────────────────────────────────────────────
    static void MolinoDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Molino", padre, pos);
        Color w = Color.White, acero = Rgb(0.62, 0.64, 0.68), pileta = Rgb(0.55, 0.57, 0.6);
        Material torre = Fabrica.Lit(acero);
        PiezaDeProp(raiz, "TorreM", "molino_torre", true, b =>
        {
            TorreCalada(b, 0.95f, 0.32f, 6.3f, 0.19f, 0.06f, [0f, 1.7f, 3.5f, 5.3f], 0.08f, 0.14f, 0.055f);
            b.Poner(Cubo(0, 6.3, 0, 1.1, 0.1, 1.1, w), Cubo(0, 3.4, 0, 0.07, 6.2, 0.07, w));
        }, torre);
        PiezaDeProp(raiz, "BebederoM", "molino_bebedero_t9", false, b => b.Poner(
        [
            Sup(Celda.Hormigon), Cubo(0, 0.21, 0, 1.5, 0.42, 0.62, pileta), Sup(Celda.Lisa),
            Cubo(0, 0.38, 0, 1.36, 0.1, 0.48, Rgb(0.36, 0.64, 0.8)),
            .. Par(s => [Cubo(0, 0.43, 0.3 * s, 1.56, 0.09, 0.09, pileta)]),
        ]));

        Node cabeza = Fabrica.Vacio("CabezaM", raiz, new(0f, 6.75f, 0f), 250f);
        cabeza.Bloque("CuelloM", torre, 0, 0, 0.05, 0.5, 0.5, 0.9, sombra: true);
        Mesh rueda = MallaBloques("molino_rueda_t5", b =>
        {
            b.Tile(Celda.Chapa);
            for (int i = 0; i < 16; i++)
            {
                Quaternion q = Turn.Yaw(-22.5f * i);
                b.Caja(q.Apply(new Vector3(1.235f, 0f, 0f)), q * Turn.Euler(28f, 0f, 0f), new(1.63f, 0.05f, 0.4f), w);
            }
            b.TileOff();
            for (int i = 0; i < 16; i++) b.Barra(Turn.Yaw(-22.5f * i).Apply(new Vector3(2.07f, 0f, 0f)), Turn.Yaw(-22.5f * (i + 1)).Apply(new Vector3(2.07f, 0f, 0f)), 0.06f, w);
            b.Poner(Prisma(8, V(0, -0.12, 0), 0.24, 0.3, 0.3, w, 0));
        });
        PiezaBloques("Aspa", cabeza, new(0f, 0.05f, 0.62f), new(75f, 0f, 0f), rueda, MatAtlasTinte(new(0.8f, 0.82f, 0.86f)), true).Add<GiroSimple>().velocidad = 50f;
        PiezaDeProp(cabeza, "ColaM", "molino_cola_t5", false, b => b.Poner(
            Cubo(0, 0, -0.95, 0.08, 0.08, 1.7, acero),
            Sup(Celda.Chapa), Cubo(0, 0.12, -1.55, 0.06, 1.2, 1.3, Rgb(0.95, 0.94, 0.89)), Sup(Celda.Lisa),
            Cubo(0, 0.12, -1.55, 0.09, 0.24, 1.1, Rgb(0.86, 0.26, 0.22))));   // wider than the boom
        raiz.Tragable("Molino", 3, 110);
    }

    // ── barn: the ridge runs along x, the door looks to -z ──────────────────
    static void GraneroDeBloques(Node padre, Vector3 pos, float rotY, int semilla)
    {
        int v = Calc.Abs(semilla) % 3;
        Color rojo = v switch { 0 => new(0.72f, 0.26f, 0.21f), 1 => new(0.62f, 0.24f, 0.2f), _ => new(0.48f, 0.34f, 0.26f) };
        Color blanco = new(0.94f, 0.93f, 0.88f), techo = new(0.38f, 0.36f, 0.38f), puerta = new(0.42f, 0.28f, 0.2f), hierro = new(0.52f, 0.54f, 0.58f);
        Node raiz = Fabrica.Vacio("Granero", padre, pos, rotY);

        PiezaDeProp(raiz, "CuerpoGr", "granero_cuerpo_t3b_" + v, true, b => b.Poner(
        [
            Sup(Celda.Tablas), Cubo(0, 2.2, 0, 7.4, 4.4, 5.6, rojo),
            // The steps of the gables end inside the roof, not above it.
            .. Par(s => [Hastial(s, 4.7, 0.62, 4.5), Hastial(s, 5.3, 0.62, 3.5), Hastial(s, 5.9, 0.6, 2.45), Hastial(s, 6.34, 0.34, 1.3), Hastial(s, 6.58, 0.16, 0.7)]), Sup(Celda.Lisa),
            .. Par(sx => Par(sz => [Cubo(3.66 * sx, 2.2, 2.76 * sz, 0.22, 4.4, 0.22, blanco)])),
            Cubo(0, 0.14, 0, 7.5, 0.28, 5.7, blanco), Cubo(0, 4.34, 0, 7.5, 0.2, 5.7, blanco),
        ]));
        PiezaDeProp(raiz, "TechoGr", "granero_techo_t7_" + v, true, b => b.Poner(
        [
            Sup(Celda.Tejuelas), .. Par(s => [Cubo(0, 5.15, 2.05 * s, 7.6, 0.34, 2.3, techo, 52 * s), Cubo(0, 6.35, 0.85 * s, 7.6, 0.32, 2.1, techo, 22 * s)]), Sup(Celda.Lisa),
            Cubo(0, 6.72, 0, 7.7, 0.22, 0.34, techo),
        ]));
        PiezaDeProp(raiz, "DetalleGr", "granero_detalle_" + v, true, b => b.Poner(
        [
            Cubo(0, 1.55, -2.83, 3.3, 3.1, 0.1, blanco),
            Cubo(0, 1.5, -2.88, 3, 2.9, 0.08, puerta),
            Cubo(0, 1.5, -2.93, 0.14, 2.9, 0.06, blanco),
            .. Par(s => [Cubo(0.78 * s, 1.5, -2.93, 0.13, 3.3, 0.06, blanco, gz: -28 * s)]),   // from corner to corner of a leaf
            Cubo(0, 3.22, -2.9, 3.8, 0.12, 0.1, hierro),
            Cubo(0, 5.05, -2.6, 1.2, 1, 0.14, blanco), Cubo(0, 5.05, -2.66, 0.96, 0.8, 0.1, puerta),   // loft
            Cubo(0, 4.58, -2.9, 1, 0.16, 0.42, Rgb(0.86, 0.72, 0.34)),
            Cubo(0, 6.05, -3.05, 0.18, 0.18, 0.8, puerta),
            Cubo(2.4, 7.1, 0, 0.07, 0.62, 0.07, hierro), Cubo(2.4, 7.48, 0, 0.62, 0.06, 0.06, hierro), Cubo(2.4, 7.48, 0, 0.06, 0.06, 0.62, hierro),   // weather vane
        ]));
        raiz.Tragable("Granero", 4, 150);
        Obstruir(raiz, 7f, 4.2f);

        Trozo Hastial(int s, double y, double alto, double ancho) => Cubo(3.62 * s, y, 0, 0.16, alto, ancho, rojo);
    }
}
