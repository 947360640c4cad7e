/*
 * Raises a stepped tower from three plain bodies and two meshes laid over them, one of ribs and
 * trim, one of lit windows and lamps. EdifDeco first fixes all the heights; its local functions
 * then read the same cuerpos, corona and pieAguja, so walls, ribs and lights stay aligned. Each
 * body is modelled from its own foot and lifted by its node, whereas the two overlays already hold
 * heights measured from the ground. The result is the full height, spire and lamp included.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>Three ribbed bodies, each narrower than the one below, with a lit crown and a spire.</summary>
    public static float EdifDeco(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        const float ENTRE = 0.8f, MARGEN = 0.2f;   // ribs
        const float ALTO_AGUJA = 3.2f;
        // For alto = 20 the bodies are 10, 6 and 4 high, corona is 20.55 and pieAguja 22.05. The
        // third body takes whatever the first two leave, so the walls end at alto exactly.
        float abajo = Cuant(alto / 2f, 0.5f), medio = Cuant(0.3f * alto, 0.5f), corona = alto + 0.55f, pieAguja = corona + 1.5f;
        (float pie, Vector3 tam)[] cuerpos =
        [
            // foot         size
            (0f,            new(ax, abajo, az)),
            (abajo,         new(ax * 0.76f, medio, az * 0.76f)),
            (abajo + medio, new(ax * 0.54f, alto - abajo - medio, az * 0.54f)),
        ];
        Color nervio = Color.Lerp(c, Color.White, 0.5f), madera = new(0.3f, 0.24f, 0.2f);

        for (int k = 0; k < cuerpos.Length; k++)
        {
            var (pie, tam) = cuerpos[k];
            Mesh cuerpo = MallaEdif(clave, $"_cue{k}_t4", b =>
            {
                b.Tile(Celda.Revoque);
                b.Caja(new(0f, tam.Y / 2f, 0f), tam, c);
            });
            PiezaBloques("Cuerpo" + k, ed, new(0f, pie, 0f), Vector3.Zero, cuerpo, Fabrica.MatAtlas(), sombra: true);
        }
        PiezaEdif("Nervaduras", ed, MallaEdif(clave, "_nerv", Detalle), Fabrica.MatAtlas(), sombra: true);
        // The lights are a mesh apart because they need their own material and cast no shadow.
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentCalida(), sombra: false);
        // The lamp ends 0.15 + 0.17 = 0.32 above the spire, so 0.4 clears it by 0.08.
        return pieAguja + ALTO_AGUJA + 0.4f;

        void Detalle(Bloques b)
        {
            foreach (var (pie, tam) in cuerpos) Nervaduras(b, pie, tam);
            b.Tile(Celda.Sillares);
            Anillo(b, ax, az, y: 1.15f, alto: 2.3f, fuera: 0.06f, grosor: 0.12f, ePiedraPB);   // base
            b.TileOff();

            var frente = new Fachada(b, FRENTE, ax, az);
            frente.Caja(u: 0f, y: 1.55f, fuera: 0.18f, ancho: 1.7f, alto: 3.1f, grosor: 0.08f, nervio);   // portal
            // Set 0.09 further out than the portal, or the portal would hide it; being smaller, it
            // leaves a frame of 0.25 at each side.
            frente.Caja(u: 0f, y: 1.3f,  fuera: 0.27f, ancho: 1.2f, alto: 2.6f, grosor: 0.04f, madera);   // door

            //        centre                                   size
            b.Caja(   new(0f, corona + 0.3f, 0f),              new(1.6f, 0.6f, 1.6f),         nervio);       // crown: lowest step
            b.Caja(   new(0f, corona + 0.85f, 0f),             new(1.1f, 0.5f, 1.1f),         nervio);       // middle step
            b.Caja(   new(0f, corona + 1.3f, 0f),              new(0.65f, 0.4f, 0.65f),       nervio);       // top step
            b.Caja(   new(0f, pieAguja + ALTO_AGUJA / 2f, 0f), new(0.18f, ALTO_AGUJA, 0.18f), eGrisClaro);   // spire
            Pinaculos(b,                                       sube: 0.9f,                    new(0.22f, 1.2f, 0.22f), nervio);
        }

        void Nervaduras(Bloques b, float pie, Vector3 tam)
        {
            float mitad = pie + tam.Y / 2f, tope = pie + tam.Y;
            foreach (Fachada cara in Fachadas(b, tam.X, tam.Z))
            {
                float[] cols = cara.Columnas(ENTRE, MARGEN);
                for (int i = 0; i < cols.Length; i++)
                {
                    // The extra 0.3 of height with the centre raised by half of it keeps the foot
                    // at pie and brings the top level with the cornice.
                    cara.Caja(cols[i], mitad + 0.15f, fuera: 0f, ancho: 0.22f, alto: tam.Y + 0.3f, grosor: 0.14f, nervio);
                    if (i < cols.Length - 1)   // a strip of windows up to the next rib
                        cara.Caja(cols[i] + ENTRE / 2f, mitad, fuera: 0.01f, ancho: 0.36f, alto: tam.Y - 0.8f, grosor: 0.04f, eVentanaApagada);
                }
            }
            Anillo(b, tam.X, tam.Z, y: tope + 0.15f, alto: 0.3f,  fuera: 0f,    grosor: 0.2f, nervio);   // cornice
            Anillo(b, tam.X, tam.Z, y: tope + 0.42f, alto: 0.25f, fuera: -0.2f, grosor: 0.2f, nervio);   // a second one, set back
        }

        void Luces(Bloques b)
        {
            // Seeded from clave, so the same key lights the same windows; unchecked lets the sum
            // wrap round instead of throwing.
            var d = new Dado(unchecked(HashClave(clave) + 9));
            float encendidas = d.F(0.3f, 0.7f);
            foreach (var (pie, tam) in cuerpos)
            {
                int filas = Pisos(tam.Y - 0.8f, minimo: 1);
                // Windows lie between ribs, so the last rib starts none, as in Nervaduras.
                // Columnas must return at least one rib, since this range throws on an empty
                // array. The panes sit at 0.03, just in front of the dark strips at 0.01.
                foreach (Fachada cara in Fachadas(b, tam.X, tam.Z))
                    foreach (float u in cara.Columnas(ENTRE, MARGEN)[..^1])
                        for (int j = 0; j < filas; j++)
                            if (d.Chance(encendidas))
                                cara.Encendida(u + ENTRE / 2f, pie + 1.5f + ALTO_PISO * j, fuera: 0.03f, ancho: 0.36f, alto: 1.6f, grosor: 0.04f);
            }
            b.Caja(new(0f, pieAguja + ALTO_AGUJA + 0.15f, 0f), new(0.34f), Color.White);   // lamp on the spire
            Pinaculos(b, sube: 1.58f, new(0.26f), Color.White);   // lamps on the pinnacles
        }

        // One corner layout serves both meshes: the pinnacles end at corona + 0.9 + 0.6 = 1.5
        // above it, and their lamps, centred at 1.58, start at 1.45 and so cap the tips.
        void Pinaculos(Bloques b, float sube, Vector3 tam, Color col)
        {
            foreach (var (sx, sz) in SignosDeEsquina) b.Caja(new(0.55f * sx, corona + sube, 0.55f * sz), tam, col);
        }
    }
}
