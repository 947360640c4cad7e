/*
 * Assembles an office building under the node it is given and returns the height of its highest
 * point, roof gear included. CuerpoTex makes the body; the local functions Bandas, Luces and Techo
 * fill one further mesh each, requested from MallaEdif under the key plus a suffix, because each
 * goes with another material or shadow setting. Lit windows and roof machines are drawn from dice
 * seeded with the key's hash, so they follow from the key and the measures alone.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A glass tower on a stone plinth, with a red beacon on its antenna.</summary>
    public static float EdifOficinas(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        int pisos = Pisos(alto, minimo: 2), hash = HashClave(clave);
        Color banda = Color.Lerp(c, Color.White, 0.35f), rojo = new(1f, 0.2f, 0.15f);
        // Shared by the beacon here and the antenna in Techo, which must stay on one axis.
        float xAntena = -0.32f * ax, zAntena = -0.32f * az;

        CuerpoTex(ed, clave, Celda.Hormigon, Celda.Sillares, ax, az, alto, cFach: Vidrio, cPB: ePiedraPB, hPB: 2.6f);
        PiezaEdif("Bandas", ed, MallaEdif(clave, "_bandas", Bandas), Fabrica.MatAtlas(), sombra: false);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentFria(), sombra: false);
        PiezaEdif("Terraza", ed, MallaEdif(clave, "_terraza", Techo), MatVC(), sombra: true);
        ed.Bloque("Baliza", Fabrica.Emisivo(rojo, rojo, 2.2f), xAntena, alto + 4.3f, zAntena, 0.26, 0.26, 0.26);
        // The beacon is centred at alto + 4.3 and 0.26 high, so it ends at alto + 4.43, just under
        // this.
        return alto + 4.5f;

        void Bandas(Bloques b)
        {
            // Starts at 1, so the ground floor gets no band: two floors make one ring.
            for (int i = 1; i < pisos; i++) Anillo(b, ax, az, y: ALTO_PISO * i + 0.5f, alto: 0.9f, fuera: 0.04f, grosor: 0.1f, banda);
            b.Tile(Celda.Sillares);
            // Centre 1.3 and height 2.6 cover 0 to 2.6, the same as hPB above; change them
            // together.
            Anillo(b, ax, az, y: 1.3f, alto: 2.6f, fuera: 0f, grosor: 0.1f, ePiedraPB);   // cladding of the plinth
            b.TileOff();

            var frente = new Fachada(b, FRENTE, ax, az);
            frente.Caja(u: 0f, y: 1.2f, fuera: 0.11f, ancho: 1.8f,  alto: 2.2f, grosor: 0.05f, Vidrio);       // door
            frente.Caja(u: 0f, y: 1.2f, fuera: 0.16f, ancho: 0.06f, alto: 2.2f, grosor: 0.04f, eGrisClaro);   // its bar

            // Each runs from 0 to alto + 0.38, while the slab ends at alto + 0.4; equal heights
            // would make the two top faces flicker.
            foreach (var (sx, sz) in SignosDeEsquina)   // pillars: they end just below the roof's surface
                b.Caja(new(sx * ax / 2f, alto / 2f + 0.19f, sz * az / 2f), new(0.34f, alto + 0.38f, 0.34f), banda);
            Anillo(b, ax, az, y: alto - 0.45f, alto: 0.9f, fuera: 0.08f, grosor: 0.14f, banda);   // crown
        }

        void Luces(Bloques b)
        {
            var d = new Dado(hash);
            // Drawn before the windows, one throw each; another throw in between would change
            // which ones are lit.
            float encendidas = d.F(0.35f, 0.8f);
            foreach (Hueco v in Huecos(b, ax, az, paso: 1.15f, margen: 0.55f, desdePiso: 1, pisos))
                if (d.Chance(encendidas)) v.Cara.Caja(v.U, v.Suelo + 1.9f, fuera: 0.02f, ancho: 0.95f, alto: 1.5f, grosor: 0.05f, Color.White);
        }

        void Techo(Bloques b)
        {
            b.Caja(new(0f, alto + 0.2f, 0f), new(ax + 0.3f, 0.4f, az + 0.3f), eGrisLosa);   // slab
            Anillo(b, ax, az, y: alto + 0.62f, alto: 0.45f, fuera: 0f, grosor: 0.16f, eGrisClaro);   // parapet
            // A seed apart from that of Luces, so that the roof does not repeat its throws; the
            // sum may wrap.
            var d = new Dado(unchecked(hash + 7));
            for (int i = 0, equipos = d.E(0, 2) + 2; i < equipos; i++)
            {
                float x = d.F(-0.2f, 0.2f), z = d.F(-0.22f * az, 0.22f * az), lado = d.F(0.9f, 1.4f);
                // Spreads them along x: i = 0 at -0.28 ax, 1 in the middle, 2 at +0.28 ax, plus
                // the small shift above.
                x += 0.28f * ax * (i - 1);
                //     centre                   size
                b.Caja(new(x, alto + 0.85f, z), new(lado, 0.9f, 0.8f * lado),         eGrisClaro);    // machine
                b.Caja(new(x, alto + 1.33f, z), new(0.8f * lado, 0.08f, 0.6f * lado), eGrisOscuro);   // its grille
            }
            //     centre                              size
            b.Caja(new(xAntena, alto + 2.3f, zAntena), new(0.14f, 3.8f, 0.14f), eGrisOscuro);   // antenna
            b.Caja(new(xAntena, alto + 3.1f, zAntena), new(0.7f, 0.06f, 0.06f), eGrisOscuro);   // lower cross bar
            b.Caja(new(xAntena, alto + 3.7f, zAntena), new(0.06f, 0.06f, 0.5f), eGrisOscuro);   // upper cross bar
        }
    }
}
