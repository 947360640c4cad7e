/*
 * Builds an unfinished building through EdifObra, which returns the height up to the top of its
 * crane. The height is cut into storeys: the lower ones get a closed body from CuerpoTex, the rest
 * are only slabs and pillars. Four more meshes hang on the same node, for structure, scaffolding,
 * crane and lights, each drawn by its own function. Those functions work from the same measures,
 * above all pisosTerm and pieGrua, which keeps windows, scaffolding and crane in step with the
 * storeys.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    static readonly Color
        LOSA_OBRA = new(0.78f, 0.76f, 0.72f), PILAR_OBRA = new(0.6f, 0.58f, 0.55f),
        LADRILLO_OBRA = new(0.75f, 0.42f, 0.3f), CANIO_ANDAMIO = new(0.72f, 0.74f, 0.7f);

    /// <summary>A building that is not finished: bare storeys above, scaffolding on the street faces, a crane on top.</summary>
    public static float EdifObra(Node ed, string clave, float ax, float az, float alto)
    {
        // Shared by the dark panes in Estructura and the lit ones in Luces; with different values
        // the lights would fall beside the panes.
        const float ENTRE = 1.5f, MARGEN = 0.7f;   // windows
        const float LOSA = 0.26f, ALTO_MASTIL = 5f;
        // A little over half the storeys are finished, but at least two: 3 give 2, 6 give 3, 8
        // give 4. From three storeys up, at least one stays bare.
        int pisos = Pisos(alto, minimo: 3), pisosTerm = Math.Max(Calc.Round(pisos * 0.55f), 2);
        float hTerm = pisosTerm * ALTO_PISO;   // up to here it is finished
        // The y is the top face of the last slab, so the crane stands on it.
        Vector3 pieGrua = new(0.22f * ax, pisos * ALTO_PISO + LOSA, 0.15f * az);

        CuerpoTex(ed, clave, Celda.Hormigon, Celda.Hormigon, ax, az, hTerm, cFach: eHormigon, cPB: eHormigon, hPB: 0f);
        PiezaEdif("Obra", ed, MallaEdif(clave, "_obra", Estructura), Fabrica.MatAtlas(), sombra: true);
        // The scaffolding rises one storey above the finished part.
        PiezaEdif("Andamio", ed, MallaEdif(clave, "_andamio", b => AndamioDeObra(b, ax, az, hTerm + ALTO_PISO)), MatVC(), sombra: false);
        // With ax = 8 the jib is 6.6 long and ends at x = 1.76 + 0.3 - 6.6 = -4.54, just past the
        // wall at -4.
        PiezaEdif("Grua", ed, MallaEdif(clave, "_grua", b => GruaDeObra(b, pieGrua, ALTO_MASTIL, pluma: ax / 2f + 2.6f)), MatVC(), sombra: true);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentCalida(), sombra: false);
        // The 2.1 clears the lamp, whose top is 1.85 + 0.11 = 1.96 above the mast.
        return pieGrua.Y + ALTO_MASTIL + 2.1f;

        void Estructura(Bloques b)
        {
            // The upper bound is included, so there is one slab more than rows of pillars: with 6
            // storeys, 3 of them finished, slabs lie at 3, 4, 5 and 6 and pillars stand on 3, 4
            // and 5.
            for (int i = pisosTerm; i <= pisos; i++)
            {
                b.Caja(new(0f, ALTO_PISO * i + LOSA / 2f, 0f), new(ax + 0.1f, LOSA, az + 0.1f), LOSA_OBRA);
                if (i < pisos) Pilares(b, ALTO_PISO * i);
            }
            // Brick holds for the boxes up to TileOff, so the pair must enclose the wall alone.
            b.Tile(Celda.Ladrillos);
            b.Caja(new(0.1f * ax, hTerm + 0.96f, az / 2f - 0.35f), new(0.5f * ax, 1.4f, 0.3f), LADRILLO_OBRA);   // a wall going up
            b.TileOff();
            // Each window gets a dark pane at 0.01; Luces puts a lit one at 0.03, in front of it,
            // on some.
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 0, pisosTerm))
                v.Cara.Caja(v.U, v.Suelo + 1.6f, fuera: 0.01f, ancho: 0.95f, alto: 1.2f, grosor: 0.04f, eVentanaApagada);

            //        centre                                        size
            b.Caja(   new(-0.2f * ax, hTerm + 0.6f, 0.2f * az),     new(1.6f, 0.8f, 1f),    eNaranjaObra);    // skip
            b.Caja(   new(0.25f * ax, hTerm + 0.45f, -0.1f * az),   new(0.9f, 0.5f, 0.7f),  eGrisClaro);      // stack
            b.Tile(   Celda.Ladrillos);
            b.Caja(   new(-0.05f * ax, hTerm + 0.54f, -0.28f * az), new(1.1f, 0.55f, 0.8f), LADRILLO_OBRA);   // pallet of bricks
            b.TileOff();
        }

        // Only along the edge of the slab
        void Pilares(Bloques b, float suelo)
        {
            // Bays of about 2.2, and at least one, as Repartir divides by the count: a side of 8
            // gives 4 bays and 5 pillars. A pillar runs from 0.26 above suelo, the thickness of
            // the slab, to 2.9; these numbers do not follow LOSA or ALTO_PISO.
            int nx = Math.Max(1, Calc.Round(ax / 2.2f)), nz = Math.Max(1, Calc.Round(az / 2.2f));
            for (int j = 0; j <= nx; j++)
                for (int k = 0; k <= nz; k++)
                    if (j == 0 || j == nx || k == 0 || k == nz)
                        b.Caja(new(Repartir(ax, j, nx), suelo + 1.58f, Repartir(az, k, nz)), new(0.4f, 2.64f, 0.4f), PILAR_OBRA);

            // Keeps the outer pillars' centres 0.25 inside the edge: a side of 8 in 4 bays gives
            // -3.75, -1.875, 0, 1.875 and 3.75.
            static float Repartir(float lado, int i, int tramos) => -lado / 2f + 0.25f + (lado - 0.5f) * i / tramos;
        }

        void Luces(Bloques b)
        {
            // The seed depends on clave and not on the position; unchecked lets the sum wrap.
            var d = new Dado(unchecked(HashClave(clave) + 13));
            // One roll is spent on each window, so a change in their number or order also changes
            // which are lit.
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 0, pisosTerm))
                if (d.Chance(0.3f)) v.Cara.Encendida(v.U, v.Suelo + 1.6f, fuera: 0.03f, ancho: 0.95f, alto: 1.2f, grosor: 0.04f);
            // The lamp is in this mesh and not in the crane's because it needs the material of the
            // lit windows.
            b.Caja(pieGrua with { Y = pieGrua.Y + ALTO_MASTIL + 1.85f }, new(0.22f), Color.White);   // lamp of the crane
        }
    }

    static void AndamioDeObra(Bloques b, float ax, float az, float alto)
    {
        const float NIVEL = 2.2f;   // from deck to deck
        // The range takes the faces from CARAS_DE_CALLE to the end, so it relies on the order in
        // which Fachadas lists them.
        foreach (Fachada cara in Fachadas(b, ax, az)[CARAS_DE_CALLE..])
        {
            // A face 8 wide gets 6 bays of 1.33 and 7 pairs of standards, from -4 to 4.
            int tramos = Math.Max(2, Calc.Round(cara.Ancho / 1.3f));
            float Parante(int i) => i * (cara.Ancho / tramos) - cara.Ancho / 2f;
            for (int i = 0; i <= tramos; i++)
            {
                cara.Caja(Parante(i), alto / 2f, fuera: 0.62f, ancho: 0.09f, alto, grosor: 0.09f, CANIO_ANDAMIO);   // outer standard
                cara.Caja(Parante(i), alto / 2f, fuera: 0.1f,  ancho: 0.09f, alto, grosor: 0.09f, CANIO_ANDAMIO);   // inner standard
            }
            // There is no deck at the ground, and the last lies at or below the top: a height of
            // 10 gives 4, at 2.2, 4.4, 6.6 and 8.8.
            for (int j = 1; j <= Calc.Floor(alto / NIVEL); j++)
            {
                float y = NIVEL * j, largo = cara.Ancho + 0.1f;
                cara.Caja(u: 0f, y,         fuera: 0.62f, largo, alto: 0.08f, grosor: 0.08f, CANIO_ANDAMIO);   // ledger
                cara.Caja(u: 0f, y - 0.04f, fuera: 0.16f, largo, alto: 0.07f, grosor: 0.48f, eMadera);         // deck
                for (int i = 0; i < tramos; i++)
                    b.Barra(cara.Punto(Parante(i), y - NIVEL, fuera: 0.66f), cara.Punto(Parante(i + 1), y, fuera: 0.66f), 0.05f, CANIO_ANDAMIO);
            }
        }
        // The net hangs on the front only, at 0.74, outside the braces at 0.66; the band needs
        // 0.76 to show on it.
        var frente = new Fachada(b, FRENTE, ax, az);
        frente.Caja(-0.12f * ax, 0.52f * alto, fuera: 0.74f, ancho: 0.62f * ax, alto: 0.8f * alto, grosor: 0.05f, eNaranjaObra);   // safety net
        frente.Caja(-0.12f * ax, 0.52f * alto, fuera: 0.76f, ancho: 0.62f * ax, alto: 0.5f,        grosor: 0.04f, eBlanco);        // band across it
    }

    /// <summary>The yellow crane on a building site, its jib towards -x.</summary>
    static void GruaDeObra(Bloques b, Vector3 pie, float mastil, float pluma)
    {
        const float NIVEL = 0.7f;   // of the mast's lattice
        Color amarillo = eAmarilloGrua, oscuro = eGrisOscuro;
        Vector3 cabeza = pie + new Vector3(0f, mastil, 0f);

        b.Caja(Pie(0f, 0.15f, 0f), new(1.2f, 0.3f, 1.2f), oscuro);   // base
        foreach (var (sx, sz) in SignosDeEsquina) b.Caja(Pie(0.3f * sx, mastil / 2f, 0.3f * sz), new(0.1f, mastil, 0.1f), amarillo);
        // With a mast of 5 this gives seven levels, 0.7 to 4.9. The bars cross in the middle of
        // the mast, and the braces cover just its -z and -x faces.
        for (float y = NIVEL; y < mastil; y += NIVEL)
        {
            //      centre, or from                size, or to
            b.Caja( Pie(0f, y, 0f),                new(0.7f, 0.06f, 0.06f), amarillo);          // bar along x
            b.Caja( Pie(0f, y, 0f),                new(0.06f, 0.06f, 0.7f), amarillo);          // bar along z
            b.Barra(Pie(-0.3f, y - NIVEL, -0.34f), Pie(0.3f, y, -0.34f),    0.05f, amarillo);   // braces
            b.Barra(Pie(-0.34f, y - NIVEL, 0.3f),  Pie(-0.34f, y, -0.3f),   0.05f, amarillo);
        }

        // The trolley, cable, hook and load share this x, 62% of the jib's length out: -4.09 for
        // 6.6.
        float gancho = -0.62f * pluma;
        //      centre, or from                       size, or to
        b.Caja( Cabeza(0.15f, 0.35f, -0.5f),          new(0.6f, 0.7f, 0.55f),         amarillo);        // cab
        b.Caja( Cabeza(0.15f, 0.4f, -0.78f),          new(0.5f, 0.4f, 0.05f),         Vidrio);          // its window
        // Centre and length together put the ends of both chords at 0.3 and 0.3 - pluma.
        b.Caja( Cabeza(0.3f - pluma / 2f, 0.45f, 0f), new(pluma, 0.12f, 0.12f),       amarillo);        // jib: upper chord
        b.Caja( Cabeza(0.3f - pluma / 2f, 0.05f, 0f), new(pluma, 0.12f, 0.12f),       amarillo);        // lower chord
        // Each brace starts at the x where the one before ended. The limit keeps the last from
        // passing the tip by 0.3 or more.
        for (float x = 0f; x < pluma - 0.3f; x += 0.6f)
            b.Barra(Cabeza(0.3f - x, 0.05f, 0f), Cabeza(-0.3f - x, 0.45f, 0f), 0.05f, amarillo);        // braces
        b.Caja( Cabeza(1.1f, 0.25f, 0f),              new(1.6f, 0.14f, 0.14f),        amarillo);        // counter-jib
        b.Caja( Cabeza(1.8f, 0f, 0f),                 new(0.5f, 0.6f, 0.6f),          oscuro);          // counterweight
        b.Caja( Cabeza(0f, 1.1f, 0f),                 new(0.12f, 1.4f, 0.12f),        amarillo);        // apex
        // Both pendants start at 1.8, the top of the apex (1.1 + 0.7).
        b.Barra(Cabeza(0f, 1.8f, 0f),                 Cabeza(0.5f - pluma, 0.5f, 0f), 0.04f, oscuro);   // pendant of the jib
        b.Barra(Cabeza(0f, 1.8f, 0f),                 Cabeza(1.8f, 0.35f, 0f),        0.04f, oscuro);   // pendant of the counter-jib
        b.Caja( Cabeza(gancho, -0.1f, 0f),            new(0.4f, 0.2f, 0.3f),          oscuro);          // trolley
        b.Caja( Cabeza(gancho, -1.5f, 0f),            new(0.04f, 2.8f, 0.04f),        oscuro);          // cable
        b.Caja( Cabeza(gancho, -2.95f, 0f),           new(0.25f, 0.3f, 0.15f),        oscuro);          // hook
        // The load hangs down to 3.35 below the mast's top, so a mast of 5 leaves it 1.65 above
        // the slab.
        b.Caja( Cabeza(gancho, -3.25f, 0f),           new(0.2f, 0.2f, 1.8f),          LADRILLO_OBRA);   // load

        // Pie measures from the crane's foot and Cabeza from the top of the mast, so a new mast
        // height moves the whole upper part.
        Vector3 Pie(float x, float y, float z) => pie + new Vector3(x, y, z);
        Vector3 Cabeza(float x, float y, float z) => cabeza + new Vector3(x, y, z);
    }
}
