using static Kuvra.Trozo;

namespace Kuvra;

// Parked trucks: with a tarpaulin, or with crates on a wooden bed.
public static partial class GeneradorPueblo
{
    public static void Camion(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Camion", padre, pos, rotY);
        int m = KuvraLowPoly.VarianteEn(pos, 3f, 1f);
        Material pintura = Fabrica.Lit(paletaAutos[m % paletaAutos.Length]), blanco = Fabrica.Lit(new(0.95f, 0.95f, 0.93f));

        Pintar("CajaCam", (m & 1) == 1 ? MallaCajaCamionMadera() : MallaCajaCamionChapa(), Fabrica.MatAtlas(), true);
        if ((m & 1) == 0)
        {
            Fabrica.CuboEdif("LonaCam", raiz, new(0f, 2.15f, -1.6f), new(2.5f, 1.4f, 5.1f), Fabrica.Lit(new(0.28f, 0.47f, 0.33f)));
            Material correa = Fabrica.Lit(new(0.86f, 0.78f, 0.58f));
            raiz.Bloque("CorreaCam", correa, 0, 2.15, -2.7, 2.56, 1.46, 0.16);
            raiz.Bloque("CorreaCam", correa, 0, 2.15, -0.5, 2.56, 1.46, 0.16);
        }
        raiz.Bloque("CabinaCam", pintura, 0, 1.45, 1.85, 2.2, 1.9, 1.8, sombra: true);
        raiz.Bloque("CapoCam", pintura, 0, 0.95, 3.22, 2, 1, 0.95, sombra: true);
        Pintar("VidriosCam", MallaVidriosCamion(), MatVC(), false);
        raiz.Bloque("ParrillaCam", Fabrica.Lit(new(0.2f, 0.2f, 0.23f)), 0, 1.02, 3.71, 1.3, 0.42, 0.06);
        raiz.Bloque("ParagolpesCam", Fabrica.Lit(new(0.72f, 0.73f, 0.76f)), 0, 0.5, 3.75, 2.2, 0.28, 0.2);
        raiz.Bloque("FaroCam1", FaroDelantero(), -0.72, 1.08, 3.72, 0.3, 0.2, 0.06);
        raiz.Bloque("FaroCam2", FaroDelantero(), 0.72, 1.08, 3.72, 0.3, 0.2, 0.06);
        raiz.Bloque("LuzTraseraCam1", FaroTrasero(), -1, 0.62, -4.13, 0.16, 0.16, 0.06);
        raiz.Bloque("LuzTraseraCam2", FaroTrasero(), 1, 0.62, -4.13, 0.16, 0.16, 0.06);
        raiz.Bloque("PatenteCamF", blanco, 0, 0.5, 3.87, 0.5, 0.16, 0.04);
        raiz.Bloque("PatenteCamT", blanco, 0, 0.55, -4.13, 0.5, 0.16, 0.04);
        Pintar("RuedasCam", MallaRuedasCamion(), MatVC(), false);
        raiz.Tragable("Camion", 4, 160);

        void Pintar(string nombre, Mesh malla, Material mat, bool sombra) => PiezaBloques(nombre, raiz, Vector3.Zero, Vector3.Zero, malla, mat, sombra);
    }

    public static Mesh MallaCajaCamionChapa() => MallaBloques("cajaCamion_t5", b => b.Poner(Sup(Celda.Chapa), Cubo(0, 0.95, -1.6, 2.4, 1.1, 5, Rgb(0.8, 0.81, 0.84)), Sup(Celda.Lisa)));

    public static Mesh MallaCajaCamionMadera() => MallaBloques("cajaCamion_t3", b =>
    {
        Color tabla = Rgb(0.63, 0.45, 0.28), cajon = Rgb(0.76, 0.6, 0.38);
        b.Poner(
            Sup(Celda.Tablas),
            Cubo(0, 0.55, -1.6, 2.4, 0.3, 5, Rgb(0.4, 0.3, 0.2)),
            Cubo(1.14, 1.3, -1.6, 0.12, 1.2, 5, tabla),
            Cubo(-1.14, 1.3, -1.6, 0.12, 1.2, 5, tabla),
            Cubo(0, 1.3, 0.84, 2.16, 1.2, 0.12, tabla),
            Cubo(0, 1.3, -4.04, 2.16, 1.2, 0.12, tabla),
            Cubo(0.42, 1.12, -2.65, 0.85, 0.85, 0.85, cajon, gy: 18),
            Cubo(-0.4, 1.08, -0.8, 0.75, 0.75, 0.75, cajon, gy: -11),
            Sup(Celda.Lisa));
    });

    public static Mesh MallaVidriosCamion() => MallaBloques("vidriosCamion", b => b.Poner(
        Cubo(0, 1.92, 2.78, 1.8, 0.8, 0.06, acVidrio),
        Cubo(1.13, 1.92, 1.95, 0.06, 0.7, 1.1, acVidrio),
        Cubo(-1.13, 1.92, 1.95, 0.06, 0.7, 1.1, acVidrio)));

    /// <summary>Single tyres in front, wide ones on both rear axles.</summary>
    public static Mesh MallaRuedasCamion() => MallaBloques("ruedasCamion", b => b.Poner(Serie(6, w =>
        Rueda(w, w < 2 ? 1.05 : 1.08, 0.42, w < 2 ? 3 : w < 4 ? -0.8 : -2.3, w < 2 ? 0.3 : 0.5))));
}
