/*
 * Builds a neighbour and five animals from ovals and paths, layered from back to front so that
 * facial features end up on top. The front-facing ones share the Ojos extension, which paints two
 * dark eyes at equal distances from x = 0 and then a white glint on each, and returns the Juguete
 * for further calls. Paloma is seen from the side and paints its single eye itself. Paired parts
 * are either mirrored with Espejo or written twice with opposite x and angle.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

// Whoever has a face looks at the player.
static partial class IconosPueblo
{
    /// <summary>
    /// Cheek colour of Vecino; Chancho uses its snout colour instead.
    /// </summary>
    static readonly Color RUBOR = new(1f, 0.62f, 0.55f);

    /// <summary>Two friendly eyes with a light each, so far from the middle.</summary>
    static Juguete Ojos(this Juguete j, float aparte, float y, float tam) => j
        .Pintar(Ovalo(-aparte, y, tam, 1.22f * tam), TINTA)
        .Pintar(Ovalo(aparte, y, tam, 1.22f * tam), TINTA)
        .Pintar(Circulo(-aparte + 0.3f * tam, y - 0.42f * tam, 0.4f * tam), Color.White)
        .Pintar(Circulo(aparte + 0.3f * tam, y - 0.42f * tam, 0.4f * tam), Color.White);

    /// <summary>
    /// The hair follows the face so that the fringe falls over the forehead, and the eyes follow
    /// the hair. Both glints shift to the same side rather than mirroring, as if from one light: at
    /// size 3.2 each sits about 1 unit right of its eye's centre and 1.3 above.
    /// </summary>
    static Juguete Vecino() => Nuevo()
        .Poner(Trazo("M-30,36 C-30,16 -18,10 0,10 C18,10 30,16 30,36 Z"), new(0.16f, 0.64f, 0.70f), 1.2f)
        .Pintar(Trazo("M-9,10 L9,10 L0,21 Z"), LECHE)
        .Poner(Ovalo(0f, -11f, 19.5f, 20.5f), new(1f, 0.82f, 0.66f))
        .Poner(Trazo("M-22,-8 C-27,-36 -8,-38 2,-35 C18,-39 27,-24 21,-8 C18,-16 13,-20 6,-19 C-4,-18 -14,-20 -17,-12 Z"), new(0.56f, 0.33f, 0.20f))
        .Ojos(7.5f, -7f, 3.2f)
        .Pintar(Tubo("M-6,1.5 Q0,7 6,1.5", 2.8f), TINTA)
        .Pintar(Circulo(-13f, 0f, 3.2f), RUBOR)
        .Pintar(Circulo(13f, 0f, 3.2f), RUBOR);

    static Juguete Perrito()
    {
        var oreja = new Color(0.62f, 0.38f, 0.23f);
        // Ears are drawn over the head, with opposite angles so they hang symmetrically. The
        // muzzle reaches y 26 and the tongue runs from 19 to 34, so only its last 8 units show;
        // swapping those two calls would lay the whole tongue on the muzzle.
        return Nuevo()
            .Poner(Ovalo(0f, 1f, 27f, 26f), new(0.98f, 0.74f, 0.42f), 1.3f)
            .Poner(Ovalo(-27f, -4f, 10f, 19f, 14f), oreja, 0.9f)
            .Poner(Ovalo(27f, -4f, 10f, 19f, -14f), oreja, 0.9f)
            .Poner(Caja(-5f, 19f, 10f, 15f, 5f), new(1f, 0.50f, 0.56f), 0.5f)   // tongue, half under the muzzle
            .Pintar(Ovalo(0f, 14f, 16f, 12f), new(1f, 0.95f, 0.84f))
            .Pintar(Ovalo(0f, 7.5f, 7f, 5f), TINTA)
            .Pintar(Tubo("M0,10 L0,16 M-8,17 Q-4,21 0,16 Q4,21 8,17", 2.6f), TINTA)
            .Ojos(11f, -5f, 4.6f);
    }

    static Juguete Vaca()
    {
        // Kept because the dark patch is fitted to it with En. That oval reaches past the left
        // side of the head and would spill over the ear and background otherwise.
        SKPath cabeza = Trazo("M-22,-20 C-14,-30 14,-30 22,-20 C27,-8 22,10 19,20 L-19,20 C-22,10 -27,-8 -22,-20 Z");
        // Only the right horn is written out; Espejo supplies the left. Both go before the head,
        // which covers their roots.
        SKPath cuerno = Trazo("M15,-24 C24,-24 27,-32 23,-39 C19,-33 12,-34 8,-28 Z");
        Color hueso = new(1f, 0.90f, 0.68f), mancha = new(0.35f, 0.36f, 0.44f), nariz = new(0.66f, 0.26f, 0.34f);
        // The left ear takes the patch's colour and the right one the head's, so the marking seems
        // to run on. Only the left eye gets a white oval behind it, since the right one already
        // lies on white; at 6 by 7 it leaves a rim of about 1.6 around the eye.
        return Nuevo()
            .Poner(cuerno.Espejo(), hueso, 0.5f)
            .Poner(cuerno, hueso, 0.5f)
            .Poner(Ovalo(-31f, -12f, 11f, 7f, 22f), mancha, 0.6f)
            .Poner(Ovalo(31f, -12f, 11f, 7f, -22f), NIEVE, 0.6f)
            .Poner(cabeza, NIEVE)
            .Pintar(cabeza.En(Ovalo(-17f, -12f, 15f, 19f, 16f)), mancha)
            .Poner(Ovalo(0f, 19f, 25f, 15f), new(1f, 0.66f, 0.68f), 1.1f)
            .Pintar(Ovalo(-9f, 18f, 3.4f, 4.6f), nariz)
            .Pintar(Ovalo(9f, 18f, 3.4f, 4.6f), nariz)
            .Pintar(Ovalo(-11f, -7f, 6f, 7f), Color.White)   // behind the eye that lies on the dark patch
            .Ojos(11f, -7f, 4.4f);
    }

    static Juguete Oveja()
    {
        // Seven circles form the woolly edge and the large one in the middle fills the space
        // between them. Joining them gives a single silhouette, so the fleece is placed as one
        // piece instead of eight overlapping balls.
        SKPath lana = Juntas(
            Circulo(-20f, -12f, 14f), Circulo(20f, -12f, 14f), Circulo(0f, -22f, 16f), Circulo(-25f, 7f, 13f),
            Circulo(25f, 7f, 13f), Circulo(-14f, 22f, 13f), Circulo(14f, 22f, 13f), Circulo(0f, 0f, 24f));
        var cara = new Color(0.44f, 0.38f, 0.46f);
        // The forelock comes after the face and overlaps its brow. White ovals separate the eyes
        // from the dark face; the pupils sit one unit further in and one lower than the whites, so
        // Ojos takes 7 and 2 where the ovals have 8 and 1.
        return Nuevo()
            .Poner(lana, NIEVE, 1.1f)
            .Poner(Ovalo(-24f, 0f, 10f, 6f, 24f), cara, 0.6f)
            .Poner(Ovalo(24f, 0f, 10f, 6f, -24f), cara, 0.6f)
            .Poner(Trazo("M-17,-8 C-17,-18 17,-18 17,-8 C18,10 12,27 0,27 C-12,27 -18,10 -17,-8 Z"), cara)
            .Poner(Juntas(Circulo(-9f, -16f, 8f), Circulo(0f, -20f, 9f), Circulo(9f, -16f, 8f)), NIEVE, 0.7f)
            .Pintar(Ovalo(-8f, 1f, 5.4f, 6f), Color.White)
            .Pintar(Ovalo(8f, 1f, 5.4f, 6f), Color.White)
            .Ojos(7f, 2f, 3.1f)
            .Pintar(Tubo("M-4,15 L0,18 L4,15 M0,18 L0,21", 2.6f), new(1f, 0.72f, 0.74f));
    }

    static Juguete Chancho()
    {
        Color rosa = new(1f, 0.70f, 0.74f), hocico = new(1f, 0.56f, 0.62f), nariz = new(0.70f, 0.26f, 0.36f);
        // The right ear; its inner corners, (10, -20) and (24, -8), lie inside the head's oval,
        // which is drawn later and hides them. The left ear is this path mirrored.
        SKPath oreja = Trazo("M10,-20 C16,-34 28,-38 34,-36 C36,-26 32,-14 24,-8 Z");
        return Nuevo()
            .Poner(oreja.Espejo(), hocico, 0.7f)
            .Poner(oreja, hocico, 0.7f)
            .Poner(Ovalo(0f, 3f, 31f, 28f), rosa, 1.3f)
            .Poner(Ovalo(0f, 12f, 16f, 11.5f), hocico, 0.9f)
            .Pintar(Ovalo(-6f, 12f, 3f, 4.6f), nariz)
            .Pintar(Ovalo(6f, 12f, 3f, 4.6f), nariz)
            .Ojos(13f, -7f, 4.2f)
            .Pintar(Circulo(-22f, 7f, 4f), hocico)
            .Pintar(Circulo(22f, 7f, 4f), hocico);
    }

    static Juguete Paloma()
    {
        Color pluma = new(0.62f, 0.72f, 0.90f), ala = new(0.42f, 0.52f, 0.76f);
        // The outline in profile, head to the right. It is also what the neck band is fitted to,
        // so the band follows any change in the neck.
        SKPath cuerpo = Trazo(
            "M-36,6 C-24,2 -14,-4 -2,-8 C2,-10 2,-16 4,-22 C8,-36 28,-36 31,-20 C32,-10 28,-4 27,4 C25,20 12,28 -4,27 C-18,26 -28,18 -36,6 Z");
        // Legs, tail and beak come before the body so that it covers where they join. The neck
        // band is 40 long, far wider than the neck, and relies on En to be trimmed. The wing goes
        // on after the body, and the pupil sits slightly ahead of the white's centre, towards the
        // beak.
        return Nuevo()
            .Poner(Tubo("M-4,24 L-4,35 L2,35 M9,24 L9,35 L15,35", 4f), NARANJA, 0f)
            .Poner(Poligono(3f, -20f, 4f, -44f, 2f, -42f, 18f, -18f, 18f), ala, 0.6f)
            .Poner(Poligono(2f, 28f, -23f, 42f, -16f, 28f, -12f), YEMA, 0.4f)
            .Poner(cuerpo, pluma, 1.2f)
            .Pintar(cuerpo.En(Caja(-2f, -12f, 40f, 8f, 0f, -10f)), new(0.36f, 0.78f, 0.62f))   // the neck shimmers
            .Poner(Trazo("M-28,8 C-18,-6 2,-6 10,4 C8,16 -8,20 -28,8 Z"), ala, 0.9f)
            .Pintar(Circulo(20f, -22f, 5f), Color.White)
            .Pintar(Circulo(21f, -21.5f, 3.2f), TINTA);
    }
}
