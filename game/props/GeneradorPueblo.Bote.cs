/*
 * Builds one boat from boxes under a single node: a hull shared by both kinds, then the parts that
 * only a white or a wooden boat has. Once the parts are in place, the node gets its BoteFlotante
 * component, is made Tragable and has its position added to ocupadosAgua.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    static readonly Color[] FRANJAS_BOTE = [new(0.85f, 0.28f, 0.26f), new(0.24f, 0.45f, 0.82f), new(0.3f, 0.66f, 0.36f)];

    /// <summary>Even variants are wooden and have an oar, odd ones white with a stripe and a windscreen. Bow at +z.</summary>
    public static void Bote(Node padre, Vector3 pos, float rotY, int variante)
    {
        Node raiz = Fabrica.Vacio("Bote", padre, pos, rotY);
        // The lowest bit also works for negative variants, where -3 % 2 would give -1.
        bool blanco = (variante & 1) == 1;
        Material casco = Fabrica.Lit(blanco ? new(0.94f, 0.94f, 0.9f) : new(0.62f, 0.42f, 0.26f));
        Material borda = Fabrica.Lit(blanco ? new(0.99f, 0.99f, 0.97f) : new(0.82f, 0.64f, 0.42f));
        Material piso = Fabrica.Lit(blanco ? new(0.5f, 0.53f, 0.55f) : new(0.33f, 0.22f, 0.14f));
        Material banco = Fabrica.Lit(blanco ? new(0.8f, 0.78f, 0.72f) : new(0.76f, 0.58f, 0.38f));

        Fabrica.CuboEdifSinSombra("Piso", raiz, piso, Vector3.Zero, Vector3.Zero, new(0.86f, 0.18f, 2.3f));
        //                 x      y       z      width  height depth
        Tabla("Costado1",  0.44f, 0.22f,  0f,    0.12f, 0.52f, 2.3f);
        Tabla("Costado2", -0.44f, 0.22f,  0f,    0.12f, 0.52f, 2.3f);
        Tabla("Popa",      0f,    0.22f, -1.18f, 1f,    0.52f, 0.14f);
        // Three blocks, each narrower, further forward and 0.03 higher than the last, overlap to
        // form a stepped bow.
        Tabla("Proa1",     0f,    0.24f,  1.25f, 0.82f, 0.5f,  0.22f);
        Tabla("Proa2",     0f,    0.27f,  1.42f, 0.54f, 0.5f,  0.18f);
        Tabla("Proa3",     0f,    0.3f,   1.55f, 0.26f, 0.5f,  0.14f);

        //                                     x     y      z     width height depth
        raiz.Bloque(    "Borda1",     borda,   0.44, 0.5,  -0.05, 0.16, 0.06,  2.2);
        // The rails span y 0.47 to 0.53 and so cover the tops of the side boards, which end at
        // 0.48.
        raiz.Bloque(    "Borda2",     borda,  -0.44, 0.5,  -0.05, 0.16, 0.06,  2.2);
        raiz.Bloque(    "BordaPopa",  borda,   0,    0.5,  -1.18, 1.04, 0.06,  0.18);
        raiz.Bloque(    "Banco1",     banco,   0,    0.3,  -0.45, 0.86, 0.07,  0.24);
        raiz.Bloque(    "Banco2",     banco,   0,    0.3,   0.4,  0.86, 0.07,  0.24);
        if (blanco)
        {
            // Halving skips the wooden variants: 1, 3 and 5 take colours 0, 1 and 2, and 7 starts
            // again at 0.
            Material franja = Fabrica.Lit(FRANJAS_BOTE[Calc.Repeat(variante / 2, FRANJAS_BOTE.Length)]);
            Material vidrio = Fabrica.Lit(new(0.7f, 0.88f, 0.96f));
            // The side's outer face is at x 0.5; the stripe reaches 0.525, enough to show.
            raiz.Bloque("Franja1",    franja,  0.51, 0.3,  -0.05, 0.03, 0.12,  2.2);
            raiz.Bloque("Franja2",    franja, -0.51, 0.3,  -0.05, 0.03, 0.12,  2.2);
            raiz.Bloque("FranjaPopa", franja,  0,    0.3,  -1.26, 1.02, 0.12,  0.03);
            raiz.Bloque("Parabrisas", vidrio,  0,    0.62,  0.85, 0.66, 0.26,  0.04, gx: -18);
        }
        else
        {
            raiz.Bloque("Remo",       borda,   0.1,  0.56,  0,    0.07, 0.07,  1.9, gy: 28);
            // Lies about 1.05 m from the oar's centre along its 28 degree turn, overlapping the
            // shaft's end. Change the angle and this place must be worked out again.
            raiz.Bloque("Pala",       casco,   0.59, 0.56,  0.93, 0.16, 0.05,  0.34, gy: 28);
        }
        raiz.Add<BoteFlotante>();
        raiz.Tragable("Bote");
        ocupadosAgua.Add(raiz.Position);

        // Takes raiz and casco from the method, so the hull boards share one material.
        void Tabla(string nombre, float x, float y, float z, float ancho, float alto, float fondo) =>
            Fabrica.CuboEdif(nombre, raiz, new(x, y, z), new(ancho, alto, fondo), casco);
    }
}
