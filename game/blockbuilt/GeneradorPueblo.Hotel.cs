/*
 * Builds a hotel onto the node ed as a textured body plus separate meshes for details, lit
 * windows, neon and halo, each with its own material. Local functions write those meshes and share
 * the sizes worked out at the top, so posts, board, letters and halo stay aligned. Wall, neon
 * colour, shutters, flags and lights are chosen from the hash of clave. The front faces -z, and
 * the result is the height with the roof sign included.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A hotel: marquee with bulbs, flags, and its name in neon on the roof. The neon is brighter in stormier towns.</summary>
    public static float EdifHotel(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        const float ENTRE = 1.4f, MARGEN = 0.65f;   // windows
        const float ALTO_CARTEL = 2.1f, POSTES = 2.4f;
        // Two floors at least, because the windows start at floor 1 and a single floor would leave
        // none.
        int pisos = Pisos(alto, minimo: 2), hash = HashClave(clave);
        float anchoMarq = MathF.Min(0.7f * ax, 3.6f);
        float anchoCartel = 0.96f * ax, yCartel = alto + POSTES + ALTO_CARTEL / 2f, zCartel = 0.1f * az;
        // Dividing by 19.5 leaves half a dot of air, and the cap of 0.26 takes over from an ax of
        // about 5.5. For ax 5 a dot is 0.236, so the word is 4.48 wide on a board of 4.8.
        float punto = MathF.Min(0.92f * ax / 19.5f, 0.26f);   // the word is 19 dots wide
        // The shift drops the lowest four bits, one of which chooses the wall below, so colour and
        // wall vary apart.
        int tono = Pos(hash >> 4) % paletaRemeras.Length;
        Color neon = tono == 1 ? new(0.35f, 0.75f, 1f) : paletaRemeras[tono];   // light blue in place of lavender
        float tormenta = Calc.Clamp01(KuvraMain.TormentaActual);

        Celda pared = (hash & 8) != 0 ? Celda.Revoque : Celda.Ladrillos;
        CuerpoTex(ed, clave, pared, Celda.Sillares, ax, az, alto, cFach: c, cPB: Color.Lerp(c, eGrisOscuro, 0.45f), hPB: 3.1f);
        PiezaEdif("Detalle", ed, MallaEdif(clave, "_det", Detalle), Fabrica.MatAtlas(), sombra: true);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentCalida(), sombra: false);
        // With tormenta held in 0 to 1 the strength handed to Cuant runs from 4.5 to 6.5, and the
        // halo's alpha below from 0.12 to 0.24.
        Material tubos = Fabrica.Emisivo(Color.Lerp(neon, Color.White, 0.35f), neon, Cuant(2f * tormenta + 4.5f, 0.25f));
        PiezaEdif("Letras", ed, MallaEdif(clave, "_letras", Neon), tubos, sombra: false);
        LuzPuntual(ed, soloTarde: true, new(0f, alto + 0.8f, -az / 2f - 1.2f), neon, 11f, 1.6f);
        // The same word once more, deeper and inflated, so that it encloses the letters.
        Mesh halo = MallaEdif(clave, "_halo", b => Palabra(b, esp: 0.24f, inflar: 0.55f * punto));
        PiezaEdif("Halo", ed, halo, Fabrica.Transp(neon.WithAlpha(0.12f + 0.12f * tormenta)), sombra: false);
        // That is alto + 4.7, a little above the rim of the sign, which ends at alto + 4.57.
        return alto + POSTES + ALTO_CARTEL + 0.2f;

        void Detalle(Bloques b)
        {
            // fuera is where a box starts in front of the wall and grosor how far it goes on. The
            // window frame ends at 0.07, and pane or shutter starts there.
            var frente = new Fachada(b, FRENTE, ax, az);
            frente.Caja(u: 0f, y: 1.25f, fuera: 0.02f, ancho: 1.9f,              alto: 2.4f,  grosor: 0.05f, Vidrio);            // door
            frente.Caja(u: 0f, y: 1.25f, fuera: 0.07f, ancho: 0.06f,             alto: 2.4f,  grosor: 0.04f, eBlanco);           // its bar
            frente.Caja(u: 0f, y: 2.85f, fuera: 0f,    ancho: anchoMarq,         alto: 0.28f, grosor: 0.8f,  eRojoMarquesina);   // marquee
            frente.Caja(u: 0f, y: 2.85f, fuera: 0.74f, ancho: anchoMarq + 0.02f, alto: 0.36f, grosor: 0.08f, eBlanco);           // its edge

            Color persiana = Color.Lerp(c, eBlanco, 0.5f);
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 1, pisos))
            {
                float y = v.Suelo + 1.55f;
                v.Cara.Caja(v.U, y, fuera: 0f, ancho: 1.12f, alto: 1.22f, grosor: 0.07f, eBlanco);   // frame
                if (v.Cerrado(hash)) v.Cara.Persiana(v.U, y, fuera: 0.07f, ancho: 0.88f, alto: 0.98f, grosor: 0.04f, persiana);
                else v.Cara.Caja(v.U, y, fuera: 0.07f, ancho: 0.88f, alto: 0.98f, grosor: 0.03f, eVentanaApagada);
            }
            LosaDeAzotea(b, hash, ax, az, alto);
            Banderas(b);
            Cartel(b);
        }

        void Banderas(Bloques b)
        {
            // Seeded with the hash, so the flags keep their colours when the mesh is built again.
            var d = new Dado(hash);
            for (int i = -1; i <= 1; i++)
            {
                float x = MathF.Min(0.3f * ax, 1.3f) * i, z = 0.1f - az / 2f;
                Color tela = paletaRemeras[d.E(0, paletaRemeras.Length)];
                //     centre                          size
                b.Caja(new(x, alto + 1.4f, z),         new(0.08f, 1.8f, 0.08f),  eGrisClaro);   // pole
                b.Caja(new(x + 0.3f, alto + 2.05f, z), new(0.55f, 0.36f, 0.04f), tela);         // cloth
            }
        }

        void Cartel(Bloques b)
        {
            Vector3 centro = new(0f, yCartel, zCartel);
            // The posts run from alto + 0.4 to alto + 2.8, which is 0.4 past the lower edge of the
            // board. At 0.16 thick they stay hidden inside its 0.2.
            for (int s = -1; s <= 1; s += 2) b.Caja(new(0.4f * ax * s, alto + 1.6f, zCartel), new(0.16f, POSTES, 0.16f), eGrisOscuro);
            b.Caja(centro, new(anchoCartel, ALTO_CARTEL, 0.14f),                 eGrisOscuro);   // board
            // Larger than the faces by 0.07 all round but thinner than they are, so the white
            // shows as a border and not across the board.
            b.Caja(centro, new(anchoCartel + 0.14f, ALTO_CARTEL + 0.14f, 0.18f), eBlanco);       // its rim
            b.Caja(centro, new(anchoCartel, ALTO_CARTEL, 0.2f),                  eGrisOscuro);   // its faces
        }

        void Luces(Bloques b)
        {
            var d = new Dado(unchecked(hash + 3));
            float encendidas = d.F(0.35f, 0.75f);
            // The same arguments as in Detalle, so lit panes fall on the panes there and shut
            // windows stay dark. Chance stands before Cerrado, so the dice are thrown for shut
            // windows too; swapping the two would change which windows are lit.
            foreach (Hueco v in Huecos(b, ax, az, ENTRE, MARGEN, desdePiso: 1, pisos))
                if (d.Chance(encendidas) && !v.Cerrado(hash))
                    v.Cara.Encendida(v.U, v.Suelo + 1.55f, fuera: 0.09f, ancho: 0.88f, alto: 0.98f, grosor: 0.03f);

            var frente = new Fachada(b, FRENTE, ax, az);
            // One bulb for each 0.6 of marquee: a width of 3.6 gives 6 of them, from u -1.5 to
            // 1.5. Their tops touch its underside at 2.71.
            int focos = Math.Max(3, Calc.Round(anchoMarq / 0.6f));
            for (int i = 0; i < focos; i++)
            {
                float u = (i - (focos - 1) / 2f) * anchoMarq / focos;
                frente.Caja(u, y: 2.66f, fuera: 0.2f, ancho: 0.22f, alto: 0.1f, grosor: 0.22f, Color.White);   // bulb under the marquee
            }
            frente.Caja(u: 0f, y: 1.25f, fuera: 0.03f, ancho: 1.8f, alto: 2.3f, grosor: 0.03f, Color.White);   // entrance
        }

        void Neon(Bloques b)
        {
            Palabra(b, esp: 0.16f, inflar: 0f);
            // The frame lies 0.11 inside the edge of the board. Its tubes are 0.34 deep in a board
            // of 0.2, so one box stands out 0.07 on both faces, and the lying ones are 0.08 longer
            // to close the corners.
            float altoMarco = ALTO_CARTEL - 0.22f, anchoMarco = anchoCartel - 0.22f;
            for (int s = -1; s <= 1; s += 2)
            {
                //     centre                                          size
                b.Caja(new(0f, yCartel + s * altoMarco / 2f, zCartel), new(anchoMarco + 0.08f, 0.08f, 0.34f), Color.White);   // lying tube
                b.Caja(new(s * anchoMarco / 2f, yCartel, zCartel),     new(0.08f, altoMarco, 0.34f),          Color.White);   // upright tube
            }
        }

        void Palabra(Bloques b, float esp, float inflar)
        {
            // One word for each face of the board, 0.1 from its middle. The writing direction
            // flips along with the normal, so that neither side reads mirrored.
            for (int s = -1; s <= 1; s += 2)
                LetrasVoxel(b, "HOTEL", new(0f, yCartel, zCartel + 0.1f * s), tan: new(-s, 0f, 0f), nrm: new(0f, 0f, s), punto, esp, Color.White, inflar);
        }
    }
}
