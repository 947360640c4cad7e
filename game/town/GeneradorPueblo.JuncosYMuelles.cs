/*
 * Builds clumps of reeds and wooden docks out of simple blocks and enters where they stand in
 * ocupadosAgua. Juncos and Muelle each make a node, get a mesh by name from MallaBloques, with
 * ArmarJuncos or ArmarMuelle as its builder, and then note the node's position. Whatever places
 * boats by that list has to run after them.
 */
namespace Kuvra;

// Reeds and docks. Both take their place on the water, so that no boat lands on them.
public static partial class GeneradorPueblo
{
    public static void Juncos(Node padre, Vector3 pos)
    {
        var mata = Fabrica.Vacio("Juncos", padre, pos);
        // The place alone decides the variant, without a draw from Rng: x = 10, z = 10 gives 210
        // and the mesh juncos_v2_2. Abs keeps the remainders here and in ArmarJuncos from going
        // negative.
        int hv = Calc.Abs(Calc.Round(13.7f * pos.X + 7.3f * pos.Z));
        Mesh malla = MallaBloques("juncos_v2_" + hv % 4, b => ArmarJuncos(b, hv));
        PiezaBloques("CuerpoJuncos", mata, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: false);
        mata.Tragable("Juncos");
        ocupadosAgua.Add(mata.Position);
    }

    static void ArmarJuncos(Bloques b, int hv)
    {
        Color verde = new(0.42f, 0.62f, 0.32f), oscuro = Color.Lerp(Paleta.Menta, Paleta.Petroleo, 0.4f), espiga = new(0.42f, 0.3f, 0.2f);
        for (int i = 0, tallos = 4 + hv % 3; i < tallos; i++)
        {
            // Different remainders of one number set height, place and turn. For hv = 210 the
            // first stalk is 1.05 high at x = -0.125, z = -0.116, turned by 180 degrees and tilted
            // by -2.
            int h2 = hv + 37 * i;
            float h = 1.05f + 0.09f * (h2 % 7);
            var p = new Vector3(0.125f * (h2 % 9) - 0.5f, h / 2f, 0.117f * (h2 / 9 % 7) - 0.35f);
            Quaternion giro = Turn.Euler(0f, 30f * (h2 % 12), 2f * (h2 % 9 - 4));
            bool conEspiga = i % 2 == 0;
            b.Caja(p, giro, new(0.11f, h, 0.11f), conEspiga ? verde : oscuro);   // stalk
            if (!conEspiga) continue;
            // With the small shift the ear runs from about h to h + 0.32, and its tip starts at h
            // + 0.29, so no gap shows between them.
            b.Caja(new Vector3(p.X, h + 0.14f, p.Z) + giro.Apply(new(0f, 0.02f, 0f)), giro, new(0.13f, 0.32f, 0.13f), espiga);   // ear
            b.Caja(new Vector3(p.X, h + 0.36f, p.Z), giro, new(0.06f, 0.14f, 0.06f), Paleta.Crema);   // its tip
        }
    }

    /// <summary>A wooden dock of 9 m along x or along z.</summary>
    public static void Muelle(Node padre, Vector3 pos, bool ejeX)
    {
        var muelle = Fabrica.Vacio("Muelle", padre, pos);
        Mesh malla = MallaBloques("muelle_v2", ArmarMuelle);
        // The mesh lies along x, so a dock along z is the same mesh turned by a quarter.
        PiezaBloques("Cuerpo", muelle, Vector3.Zero, new(0f, ejeX ? 0f : 90f, 0f), malla, Fabrica.MatAtlas(), sombra: true);
        muelle.Tragable("Muelle");
        // The list holds points, so a dock 9 m long enters three: its middle and one a metre short
        // of each end.
        Vector3 centro = muelle.Position, punta = 3.5f * (ejeX ? Vector3.UnitX : Vector3.UnitZ);
        ocupadosAgua.AddRange([centro, centro + punta, centro - punta]);
    }

    static void ArmarMuelle(Bloques b)
    {
        Color clara = new(0.68f, 0.5f, 0.34f), oscura = new(0.55f, 0.4f, 0.27f), beige = new(0.85f, 0.76f, 0.55f);
        b.Tile(Celda.Tablas);
        b.Caja(new(0f, 0.5f, 0f), new(9f, 0.16f, 2.6f), clara);   // deck
        b.TileOff();
        for (int lado = 1; lado >= -1; lado -= 2) b.Caja(new(0f, 0.38f, 0.9f * lado), new(8.6f, 0.1f, 0.14f), oscura);   // side beams
        for (int i = 0; i < 4; i++)
        {
            float x = -3.3f + 2.2f * i;
            for (int lado = 1; lado >= -1; lado -= 2)
            {
                //    sides  foot                         height  radii          colour               phase
                Poste(6,     new(x, 0.00f, 1.15f * lado), 0.78f,  0.115f, 0.10f, oscura,              15f);   // pile
                // Sits on the deck, whose top is at 0.5 + 0.08 = 0.58; the pile pokes out 0.04
                // above it.
                Poste(6,     new(x, 0.58f, 1.15f * lado), 0.16f,  0.130f, 0.11f, Tono(oscura, 0.92f), 15f);   // its cap
            }
            // Reaches from the deck at 0.58 to 1.14, inside the handrail. Only this side has a
            // railing; the other stays open.
            b.Caja(new(x, 0.86f, 1.15f), new(0.09f, 0.56f, 0.09f), oscura);   // railing post
        }
        b.Caja(new(0f, 1.12f, 1.15f), new(8.8f, 0.08f, 0.1f), clara);   // handrail

        //    sides  foot                      height  radii         colour               phase
        Poste(6,     new(3.9f, 0.58f, -0.75f), 0.3f,   0.10f, 0.12f, Tono(oscura, 0.85f), 0f);    // bollard
        // A wider ring from 0.70 to 0.80 around the bollard, which goes on up to 0.88.
        Poste(8,     new(3.9f, 0.70f, -0.75f), 0.1f,   0.16f, 0.15f, beige,               22f);   // its top

        // Just past the deck's end at x = 4.5, at heights 0.36, 0.14 and -0.08, each darker than
        // the one above.
        for (int k = 0; k < 3; k++)   // ladder rungs
            b.Caja(new(4.55f, 0.36f - 0.22f * k, 0f), new(0.12f, 0.06f, 0.9f), Tono(clara, 0.9f - 0.06f * k));

        // Takes the foot of the post, while Caja takes the middle of its box.
        void Poste(int lados, Vector3 pie, float alto, float rBase, float rTope, Color col, float fase) =>
            b.Prisma(lados, pie, Quaternion.Identity, alto, rBase, rTope, col, fase);
    }
}
