/*
 * Walks the square grid of blocks around the origin and hands each one to the builder of its zone.
 * Manzanas settles the zone, softening tall ones where the town asks for it, and derives a seed
 * from the grid position; Manzana then picks the builder and its parameters. The plaza and water
 * blocks never reach that switch.
 */
namespace Kuvra;

// From the zone of each block to its builder.
public static partial class GeneradorPueblo
{
    static void Manzanas(Node mundo, int r)
    {
        ConfigPueblo conf = Campania.Actual;
        for (int gx = -r; gx <= r; gx++)
            for (int gz = -r; gz <= r; gz++)
            {
                var centro = new Vector3(PASO * gx, 0f, PASO * gz);
                // The middle block is the plaza whatever its zone, so with r = 0 nothing else is
                // built.
                if ((gx, gz) == (0, 0))
                {
                    Plaza(mundo, centro);
                    continue;
                }

                int zona = ZonaDe(gx, gz, r);
                // Soft towns keep their tall buildings next to the plaza only.
                if (conf.edificiosSuaves && zona is Z_EDIF or Z_TORRE) zona = Math.Abs(gx) + Math.Abs(gz) == 1 ? Z_EDIF : Z_CASAS;
                if (zona == Z_AGUA) continue;
                // Static state, cleared so that no value left by one block carries into the next.
                terrazaActual = 0f;
                // The r terms cancel, leaving 7 * gx + 13 * gz: block (-1, 1) gets 6 in a town of
                // any size. The seed can be negative.
                Manzana(mundo, centro, zona, gx, gz, -20 * r + 7 * (gx + r) + 13 * (gz + r), conf.edificiosSuaves);
            }
    }

    static void Manzana(Node mundo, Vector3 centro, int zona, int gx, int gz, int semilla, bool suaves)
    {
        // Square rings around the plaza: (2, -1) lies in ring 2.
        int anillo = Math.Max(Math.Abs(gx), Math.Abs(gz));
        switch (zona)
        {
            case Z_EDIF:      ManzanaEdificios(mundo, centro, altoMin: suaves ? 6f : 10f, altoMax: suaves ? 8f : 15.5f, semilla); break;
            case Z_EDIF_BAJO: ManzanaEdificios(mundo, centro, altoMin: suaves ? 6f : 7f, altoMax: suaves ? 8f : 10.5f, semilla); break;
            // No soft heights needed, as Manzanas has already turned towers into another zone in
            // soft towns.
            case Z_TORRE:     ManzanaEdificios(mundo, centro, altoMin: 13f, altoMax: 22f, semilla); break;
            case Z_IGLESIA:   ManzanaIglesia(mundo, centro); break;
            case Z_CANCHA:    Cancha(mundo, centro); break;
            // Abs comes first because % keeps the sign; -20 gives variant 2.
            case Z_INDUS:     ManzanaIndustrial(mundo, centro, Math.Abs(semilla) % 3); break;
            case Z_CAMPO:     Campo(mundo, centro); break;
            case Z_CHACRA:    Chacra(mundo, centro, semilla); break;
            case Z_RIBERA:    Ribera(mundo, centro, semilla); break;
            case Z_COSTANERA: Costanera(mundo, centro, gx, gz); break;
            case Z_PLAYON:    Playon(mundo, centro, semilla); break;
            case Z_PARQUE:    ManzanaParque(mundo, centro, semilla); break;
            case Z_COMERCIAL: ManzanaComercial(mundo, centro, semilla); break;
            case Z_CLUB:      Club(mundo, centro); break;
            case Z_BOSQUE:    ManzanaBosque(mundo, centro, semilla, denso: anillo > 2); break;
            case Z_TALA:      ManzanaTala(mundo, centro, semilla); break;
            // Also catches any zone without a case of its own.
            default:          ManzanaCasas(mundo, centro, semilla, borde: anillo >= radioActual); break;
        }
    }

    static Node GrupoManzana(string nombre, Node parent, Vector3 centro) => Fabrica.Vacio(nombre, parent, new(centro.X, 0f, centro.Z));
}
