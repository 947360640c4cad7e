/*
 * Builds a block of flats as three pieces under one node: the textured body, its details and the
 * lit windows. EdifDeptos derives floors, colours and a hash from the key, then hands Detalle and
 * Luces to MallaEdif as builders of two meshes. Both walk the same faces and window grid and ask
 * the same hash which shutters are down, so light and shutter agree. Each rolls its own dice, so
 * the order of draws within a walk shapes the result.
 */
namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>Flats: a balcony before every window, laundry on one of them, shops on the two street faces.</summary>
    public static float EdifDeptos(Node ed, string clave, float ax, float az, float alto, Color c)
    {
        // A face 5.5 m wide gets floor((5.5 - 1.5) / 1.9) = 2 columns, at -0.95 and 0.95. The step
        // must stay above the 1.78 m of a handrail, or neighbouring balconies overlap.
        const float ENTRE = 1.9f, MARGEN = 0.75f;   // balconies
        // At 12 m, floor(12 / 2.9) = 4 floors: the ground floor and three with balconies. The
        // minimum of 2 leaves at least one of those.
        int pisos = Pisos(alto, minimo: 2), hash = HashClave(clave);
        Color baranda = (hash & 1) != 0 ? eGrisOscuro : eBlanco, persiana = Color.Lerp(c, eBlanco, 0.55f);

        CuerpoTex(ed, clave, TileFachada(hash), Celda.Sillares, ax, az, alto, cFach: c, cPB: ePiedraPB, hPB: ALTO_PISO);
        PiezaEdif("Detalle", ed, MallaEdif(clave, "_det", Detalle), Fabrica.MatAtlas(), sombra: true);
        PiezaEdif("Ventanas", ed, MallaEdif(clave, "_luces", Luces), MatVentCalida(), sombra: false);
        // The antenna ends highest: its centre at 1.6 plus half of 2.4. The caller sizes the
        // obstacle by this, so a taller roof piece must raise it.
        return alto + 2.8f;

        void Detalle(Bloques b)
        {
            var d = new Dado(hash);
            // With 4 floors this gives floor 1 to 3. A face has at least one column, so exactly
            // one window matches face, floor and column 0.
            int caraRopa = d.E(0, 4), pisoRopa = d.E(0, Math.Max(pisos - 1, 1)) + 1;
            Color lona = paletaRemeras[d.E(0, paletaRemeras.Length)];
            foreach (Fachada cara in Fachadas(b, ax, az))
            {
                foreach (Hueco v in cara.Huecos(ENTRE, MARGEN, desdePiso: 1, pisos))
                {
                    Balcon(cara, v.U, v.Suelo, v.Cerrado(hash));
                    // One draw per window, even without an awning; an extra draw here would
                    // reshuffle all that follow.
                    if (d.Chance(0.33f)) Toldo(cara, v.U, v.Suelo, lona);
                    if (v.Columna == 0 && cara.Lado == caraRopa && v.Piso == pisoRopa) Ropa(cara, v.U, v.Suelo, ref d);
                }
                PlantaBaja(cara);
            }
            Techo(b);
        }

        void Balcon(Fachada cara, float u, float suelo, bool cerrado)
        {
            cara.Caja(u,        suelo + 0.09f, fuera: 0f,    ancho: 1.7f,  alto: 0.18f, grosor: 0.74f, eGrisClaro);    // slab
            cara.Caja(u,        suelo + 0.42f, fuera: 0.6f,  ancho: 1.7f,  alto: 0.5f,  grosor: 0.1f,  baranda);       // railing
            cara.Caja(u - 0.8f, suelo + 0.42f, fuera: 0.02f, ancho: 0.1f,  alto: 0.5f,  grosor: 0.68f, baranda);       // its sides
            cara.Caja(u + 0.8f, suelo + 0.42f, fuera: 0.02f, ancho: 0.1f,  alto: 0.5f,  grosor: 0.68f, baranda);
            cara.Caja(u,        suelo + 0.71f, fuera: 0.58f, ancho: 1.78f, alto: 0.08f, grosor: 0.14f, eGrisOscuro);   // handrail

            if (cerrado) cara.Persiana(u, suelo + 1.15f, fuera: 0.01f, ancho: 0.8f, alto: 1.8f, grosor: 0.05f, persiana);
            else cara.Caja(u, suelo + 1.15f, fuera: 0.01f, ancho: 0.8f, alto: 1.8f, grosor: 0.04f, eVentanaApagada);
        }

        static void Toldo(Fachada cara, float u, float suelo, Color lona)
        {
            // Down and away from the wall, whichever way the face looks
            Quaternion giro = Turn.About(TanCara(cara.Lado), cara.Lado is 1 or 2 ? 22f : -22f);
            // The tilted normal carries the valance to the outer edge, about 0.13 m below the
            // centre.
            Vector3 centro = cara.Punto(u, suelo + 2.25f, fuera: 0.36f), borde = centro + giro.Apply(NrmCara(cara.Lado)) * 0.36f;
            cara.Malla.Caja(centro, giro, Tam(fuera: 0.78f, alto: 0.08f), lona);      // awning
            cara.Malla.Caja(borde,  giro, Tam(fuera: 0.1f, alto: 0.16f),  eBlanco);   // its valance

            // Faces 0 and 2 look along x, so their depth goes into x; the others swap it with the
            // width.
            Vector3 Tam(float fuera, float alto) => (cara.Lado & 1) == 0 ? new(fuera, alto, 1.6f) : new(1.6f, alto, fuera);
        }

        // The dice come by reference, so the three draws here also move on those of Detalle.
        static void Ropa(Fachada cara, float u, float suelo, ref Dado d)
        {
            cara.Caja(u, suelo + 1.75f, fuera: 0.55f, ancho: 1.5f, alto: 0.04f, grosor: 0.04f, eGrisOscuro);   // line
            for (int i = -1; i <= 1; i++)
            {
                Color prenda = paletaRemeras[(i + 1 + d.E(0, 3)) % paletaRemeras.Length];
                cara.Caja(u + 0.42f * i, suelo + 1.5f, fuera: 0.54f, ancho: 0.3f, alto: 0.45f, grosor: 0.05f, prenda);
            }
        }

        void PlantaBaja(Fachada cara)
        {
            if (!cara.DeCalle)
            {
                foreach (float u in cara.Columnas(ENTRE, MARGEN))
                    cara.Caja(u, y: 1.6f, fuera: 0.01f, ancho: 0.9f, alto: 1f, grosor: 0.04f, eVentanaApagada);
                return;
            }
            float local = 0.8f * cara.Ancho;
            // Pos drops the sign bit; a negative hash would give a negative index. Without dice,
            // both street faces get the same colour.
            Color cartel = paletaRemeras[Pos(hash >> 3) % paletaRemeras.Length];
            cara.Caja(u: 0f, y: 2.55f, fuera: 0.08f, ancho: local, alto: 0.6f, grosor: 0.14f, cartel);   // sign
            for (int i = 0; i < 4; i++)
                cara.Caja((i - 1.5f) * 0.42f, y: 2.55f, fuera: 0.22f, ancho: 0.24f, alto: 0.34f, grosor: 0.05f, eBlanco);   // its letters
            cara.Caja(u: 0f, y: 1.25f, fuera: 0f, ancho: local, alto: 1.6f, grosor: 0.06f, Vidrio);   // shop window
        }

        void Techo(Bloques b)
        {
            LosaDeAzotea(b, hash, ax, az, alto);
            //     centre                                    size
            b.Caja(new(0.18f * ax, alto + 1.1f, 0.2f * az),  new(0.42f * ax, 1.5f, 0.4f * az),  c);           // stair housing
            b.Caja(new(0.18f * ax, alto + 1.93f, 0.2f * az), new(0.5f * ax, 0.18f, 0.48f * az), eGrisLosa);   // its lid

            Vector3 Tanque(float y) => new(-0.22f * ax, alto + y, -0.2f * az);
            // Each part starts where the last ends: 0.4 + 0.5 = 0.9, then 0.9 + 1.25 = 2.15. The
            // legs start on top of the 0.4 m roof slab.
            b.Prisma(6, Tanque(0.4f),  Quaternion.Identity, alto: 0.5f,  rBase: 0.45f, rTope: 0.45f, eGrisOscuro, 0f);   // legs of the tank
            b.Prisma(8, Tanque(0.9f),  Quaternion.Identity, alto: 1.25f, rBase: 0.8f,  rTope: 0.8f,  eGrisClaro,  0f);   // drum
            b.Prisma(8, Tanque(2.15f), Quaternion.Identity, alto: 0.3f,  rBase: 0.85f, rTope: 0.5f,  eGrisOscuro, 0f);   // lid

            //     centre                                     size
            b.Caja(new(0.38f * ax, alto + 1.6f, -0.38f * az), new(0.08f, 2.4f, 0.08f), eGrisOscuro);   // antenna
            b.Caja(new(0.38f * ax, alto + 2.6f, -0.38f * az), new(0.9f, 0.05f, 0.05f), eGrisOscuro);   // its cross bar
        }

        void Luces(Bloques b)
        {
            // Separate dice, as this mesh is built on its own; the shutters below still need the
            // plain hash.
            var d = new Dado(unchecked(hash + 11));
            float encendidas = d.F(0.25f, 0.55f);
            foreach (Fachada cara in Fachadas(b, ax, az))
            {
                foreach (Hueco v in cara.Huecos(ENTRE, MARGEN, desdePiso: 1, pisos))
                    if (d.Chance(encendidas) && !v.Cerrado(hash))
                        cara.Encendida(v.U, v.Suelo + 1.15f, fuera: 0.03f, ancho: 0.8f, alto: 1.8f, grosor: 0.04f);
                if (cara.DeCalle)
                    cara.Encendida(u: 0f, y: 1.25f, fuera: 0.03f, ancho: 0.8f * cara.Ancho, alto: 1.6f, grosor: 0.05f);   // shop window
            }
        }
    }
}
