/*
 * Builds an old-style town house under the node ed and returns its height with the roof ornaments
 * included. CuerpoTex makes the walls, then three meshes are added: Molduras for cornices, frames
 * and door, Luces for lit panes, and Techo for the balustrade with a dome or mansard. The local
 * functions capture the parameters, colours, pisos, hash and cupula, so these must be set before
 * the first MallaEdif call. Molduras and Luces walk the openings with the same arguments and ask
 * the same Cerrada, so a lit pane lands on its window and not on a closed shutter.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A cream-coloured house of old: cornices, framed windows, and a mansard or a green dome on top.</summary>
    public static float EdifAntiguo(Node ed, string clave, float ax, float az, float alto, Color c, int variante)
    {
        const float ENTRE = 1.35f, MARGEN = 0.6f;   // windows
        Color crema = Color.Lerp(c, new(0.93f, 0.84f, 0.62f), 0.65f), moldura = Color.Lerp(crema, Color.White, 0.6f);
        Color piedra = new(0.7f, 0.66f, 0.58f), madera = new(0.35f, 0.22f, 0.14f), persiana = Color.Lerp(crema, eBlanco, 0.4f);
        int pisos = Pisos(alto, minimo: 2), hash = HashClave(clave);
        // Odd variants get the dome; a negative odd number has remainder -1 in C#, so it gets the
        // mansard.
        bool cupula = variante % 2 == 1;

        CuerpoTex(ed, clave, Celda.Revoque, Celda.Sillares, ax, az, alto, cFach: crema, cPB: piedra, hPB: ALTO_PISO);
        PiezaEdif("Molduras", ed, MallaEdif(clave, "_mold", Molduras), Fabrica.MatAtlas(), sombra: false);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentCalida(), sombra: false);
        PiezaEdif("Remate", ed, MallaEdif(clave, "_remate", Techo), Fabrica.MatAtlas(), sombra: true);
        // The allowance covers the highest piece of either roof: the finial ends at 3.7 + 0.45 =
        // 4.15 above alto, the mansard's cap at 1.86 + 0.07 = 1.93.
        return alto + (cupula ? 4.2f : 2f);

        static bool EsPuerta(Hueco v) => v.Cara.DeCalle && v.Piso == 0 && v.Columna == v.Columnas / 2;
        // The ground floor is exempt, so Abertura can't put a shutter where the door belongs.
        bool Cerrada(Hueco v) => v.Piso > 0 && v.Cerrado(hash);

        void Molduras(Bloques b)
        {
            Anillo(b, ax, az, y: 0.6f, alto: 1.2f, fuera: 0f, grosor: 0.14f, piedra);   // base
            for (int i = 1; i < pisos; i++)
                Anillo(b, ax, az, y: ALTO_PISO * i - 0.12f, alto: 0.24f, fuera: 0f, grosor: 0.22f, moldura);   // cornice of a floor
            Anillo(b, ax, az, y: alto - 0.5f,  alto: 0.3f,  fuera: 0f, grosor: 0.22f, moldura);   // upper cornice
            Anillo(b, ax, az, y: alto - 0.18f, alto: 0.36f, fuera: 0f, grosor: 0.36f, moldura);   // top cornice
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 0, pisos)) Abertura(v);
        }

        void Abertura(Hueco v)
        {
            Fachada cara = v.Cara;
            bool puerta = EsPuerta(v);
            // The door spans 0 to 2.3; a window spans 1.45 ± 0.85 above its floor, so 0.6 to 2.3.
            // Equal tops keep the lintels of the ground floor in one line.
            var (y, altura) = puerta ? (1.15f, 2.3f) : (v.Suelo + 1.45f, 1.7f);
            if (Cerrada(v)) cara.Persiana(v.U, y, fuera: 0.01f, ancho: 0.72f, altura, grosor: 0.05f, persiana);
            else cara.Caja(v.U, y, fuera: 0.01f, ancho: 0.72f, altura, grosor: 0.04f, puerta ? madera : eVentanaApagada);

            cara.Caja(v.U, altura / 2f + y + 0.1f, fuera: 0f, ancho: 0.95f, alto: 0.2f, grosor: 0.12f, moldura);   // lintel
            if (!puerta)
                cara.Caja(v.U, y - altura / 2f - 0.06f, fuera: 0f, ancho: 0.95f, alto: 0.12f, grosor: 0.16f, moldura);   // sill
            // The strip stands halfway to the next column, so the last column gets none.
            if (v.Piso > 0 && v.Columna < v.Columnas - 1)
                cara.Caja(v.U + ENTRE / 2f, y, fuera: 0f, ancho: 0.16f, alto: 2.5f, grosor: 0.07f, moldura);   // pilaster
        }

        void Luces(Bloques b)
        {
            var d = new Dado(unchecked(hash + 5));
            float encendidas = d.F(0.3f, 0.65f);
            // Chance is drawn before Cerrada is asked, so a closed window uses up a draw too and
            // the shutters don't shift the lights of later windows. Position and size must match
            // Abertura's pane, which lies behind at 0.01.
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 0, pisos))
                if (!EsPuerta(v) && d.Chance(encendidas) && !Cerrada(v))
                    v.Cara.Encendida(v.U, v.Suelo + 1.45f, fuera: 0.03f, ancho: 0.72f, alto: 1.7f, grosor: 0.04f);
        }

        void Techo(Bloques b)
        {
            Anillo(b, ax, az, y: alto + 0.62f, alto: 0.08f, fuera: 0.08f, grosor: 0.12f, moldura);   // rail of the balustrade
            foreach (Fachada cara in Fachadas(b, ax, az))
            {
                // Whole spans of at least 0.55, with a baluster at both ends: a face 6 wide gives
                // 10 spans of 0.6 and 11 balusters, from -3 to 3.
                int tramos = Calc.Floor(cara.Ancho / 0.55f);
                for (int j = 0; j <= tramos; j++)
                {
                    float u = cara.Ancho / tramos * (j - tramos / 2f);
                    cara.Caja(u, alto + 0.3f, fuera: 0.08f, ancho: 0.12f, alto: 0.56f, grosor: 0.12f, moldura);   // baluster
                }
            }
            if (cupula) Cupula(b);
            else Mansarda(b);
        }

        void Cupula(Bloques b)
        {
            // Each row starts where the one before ends (0 + 1.3, 1.3 + 0.2, 1.5 + 0.7), and the
            // dome rows hand on their radius, 0.95 and then 0.45. A changed height means moving
            // the later rows and the finial, whose foot at 3.25 is sunk into the tip that ends at
            // 3.4.
            ReadOnlySpan<(float y, float alto, float abajo, float arriba, Color col)> torre =
            [
                // y   height radius top
                (0f,   1.3f,  1f,    1f,    crema),     // drum
                (1.3f, 0.2f,  1.15f, 1.15f, moldura),   // ring
                (1.5f, 0.7f,  1.05f, 0.95f, eVerdin),   // dome, below
                (2.2f, 0.8f,  0.95f, 0.45f, eVerdin),   // dome, above
                (3f,   0.4f,  0.45f, 0f,    eVerdin),   // tip
            ];
            Vector3 pie = new(1.05f - ax / 2f, alto, 1.05f - az / 2f);
            foreach (var t in torre) b.Prisma(8, pie + new Vector3(0f, t.y, 0f), Quaternion.Identity, t.alto, t.abajo, t.arriba, t.col, 0f);
            b.Caja(pie + new Vector3(0f, 3.7f, 0f), new(0.1f, 0.9f, 0.1f), moldura);   // finial
            b.Tile(Celda.Tejas);
            b.Caja(new(0.22f * ax, alto + 0.55f, 0.18f * az), new(1.3f, 0.7f, 1.3f), ePizarra);   // roof box
            b.TileOff();
        }

        void Mansarda(Bloques b)
        {
            b.Tile(Celda.Tejas);
            //        centre                     size
            b.Caja(   new(0f, alto + 0.35f, 0f), new(ax - 0.3f, 0.7f, az - 0.3f),  ePizarra);      // lowest step
            // The steps overlap a little so that no gap shows: 0 to 0.7, 0.675 to 1.325 and 1.3 to
            // 1.8 above alto.
            b.Caja(   new(0f, alto + 1f, 0f),    new(ax - 0.5f, 0.65f, az - 0.5f), ePizarra);      // middle step
            b.Caja(   new(0f, alto + 1.55f, 0f), new(ax - 1.2f, 0.5f, az - 1.2f),  ePizarra);      // top step
            b.TileOff();
            b.Caja(   new(0f, alto + 1.86f, 0f), new(ax - 1f, 0.14f, az - 1f),     eGrisOscuro);   // cap

            var cols = new float[COLUMNAS_MAX];
            // Columnas fills cols and returns how many entries count. That call runs before the
            // slice is cut, so the slice holds the new values; as a copy, it is not touched when
            // the next face reuses cols.
            foreach (Fachada cara in Fachadas(b, ax, az)[CARAS_DE_CALLE..])
                foreach (float u in cols[..Columnas(cara.Ancho - 0.8f, paso: 1.8f, margen: 0.4f, cols)])
                {
                    cara.Caja(u, alto + 0.75f, fuera: -0.25f, ancho: 0.8f,  alto: 0.9f,  grosor: 0.5f,  crema);             // dormer
                    cara.Caja(u, alto + 0.75f, fuera: 0.26f,  ancho: 0.45f, alto: 0.5f,  grosor: 0.04f, eVentanaApagada);   // its window
                    cara.Caja(u, alto + 1.27f, fuera: -0.3f,  ancho: 1f,    alto: 0.14f, grosor: 0.62f, eGrisOscuro);       // its roof
                }
        }
    }
}
