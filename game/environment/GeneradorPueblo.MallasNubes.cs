/*
 * Builds cloud meshes from a number: each builder seeds its own dice from i, throws ellipsoids
 * into a Racimo and lets Malla melt and colour them. The dice are read in sequence, so one draw
 * added, dropped or moved changes what follows in that cloud. Storm, distance and horizon only
 * scale sizes or mix colours and leave the number of draws alone, so a cloud keeps its build in
 * all weathers. MallaNube keeps the meshes under a key, so a new parameter here has to enter that
 * key too.
 */
namespace Kuvra;

// The shapes of the sky: clouds, towers and banks of mist. All dice are seeded here, so one seed always gives one cloud.
public static partial class GeneradorPueblo
{
    /// <summary>The dice of one cloud.</summary>
    readonly struct DadoNube(int semilla)
    {
        readonly LocalRandom r = new(semilla);
        public float R(float a, float b) => a + (b - a) * (float)r.NextDouble();
        /// <summary>
        /// Both ends can come up: I(0, 1) is the coin that picks the side of a tower's crown.
        /// </summary>
        public int I(int a, int b) => r.Next(a, b + 1);

        // Arguments are drawn from left to right.
        public Quaternion Rot() => Turn.Euler(R(0f, 360f), R(0f, 360f), R(0f, 360f));

        /// <summary>A direction that points upwards by at least so much before it gets length 1.</summary>
        public Vector3 Hacia(float sube) => new Vector3(R(-1f, 1f), R(sube, 1f), R(-1f, 1f)).Unit();
    }

    static readonly Color NUBE_PANZA = new(0.83f, 0.6f, 0.72f), NUBE_MEDIO = new(1f, 0.77f, 0.64f), NUBE_CREMA = new(1f, 0.94f, 0.68f);

    /// <summary>The horizon colour, a quarter nearer to white.</summary>
    static Color AireDeNube(int hq)
    {
        // A channel of 0.6 becomes 0.6 + 0.25 * 0.4 = 0.7, and 1 stays 1.
        Color h = HorizonteDeHash(hq);
        return new(h.R + 0.25f * (1f - h.R), h.G + 0.25f * (1f - h.G), h.B + 0.25f * (1f - h.B));
    }

    public static Mesh ArmarNube(int i, float tormenta, float lej, int hq)
    {
        var dado = new DadoNube(i * 7919 + 31);
        var racimo = new Racimo();
        float tam = dado.R(4.6f, 6f) * (1f + 0.25f * tormenta);
        // Even i gives two large puffs, odd i three; the longer row starts further left, at -0.8
        // tam instead of -0.4.
        int m = i % 2, n = m + 2;
        float chata = 1f - 0.45f * Calc.Clamp01(lej), x = -0.4f * tam * (m + 1);   // far clouds are flatter

        for (int j = 0; j < n; j++)   // large puffs in a row
        {
            float rx = tam * dado.R(0.7f, 0.95f), ry = dado.R(0.62f, 0.78f);
            float cx = x + tam * dado.R(-0.15f, 0.15f), cz = tam * dado.R(-0.3f, 0.3f);
            // n / 2 is 1 for both lengths, so the second puff is the broad one. Its height grows
            // too, as ry is multiplied by rx only afterwards.
            if (j == n / 2) rx *= 1.2f;
            ry *= chata * rx;
            // The centre sits at half the height radius, so the ellipsoid would dip below zero;
            // plano cuts it to a flat base.
            float cy = ry / 2f, rz = rx * dado.R(0.8f, 1f);
            racimo.Elipsoide(gema: false, new(cx, cy, cz), new(rx, ry, rz), plano: 0.07f * j, tono: dado.R(0.97f, 1.02f), dado.Rot());

            for (int k = dado.I(4, 6); k > 0; k--)   // small ones on each
            {
                Vector3 v = dado.Hacia(0.25f);
                float r = rx * dado.R(0.28f, 0.5f), afuera = dado.R(0.72f, 0.92f);
                // v has length 1, so afuera is the share of the large radius at which the small
                // puff sits: it bulges out of the large one instead of floating free.
                var centro = new Vector3(cx + rx * v.X * afuera, cy + ry * v.Y * afuera, cz + rx * v.Z * afuera);
                var radios = new Vector3(r, chata * r * dado.R(0.8f, 1f), r * dado.R(0.85f, 1f));
                racimo.Elipsoide(gema: r < 0.42f * rx, centro, radios, plano: 0.1f, tono: dado.R(0.99f, 1.05f), dado.Rot());
            }
            x += rx * dado.R(1f, 1.25f);
        }
        for (int k = 0; k < 2; k++)   // belly
        {
            var centro = new Vector3(tam * dado.R(-1f, 1f), 0.18f * tam * chata, tam * dado.R(-0.6f, 0.6f));
            var radios = new Vector3(tam * dado.R(0.6f, 0.8f), chata * tam * dado.R(0.3f, 0.42f), tam * dado.R(0.55f, 0.75f));
            racimo.Elipsoide(gema: false, centro, radios, plano: k == 0 ? 0f : 0.03f, tono: dado.R(0.95f, 0.99f), dado.Rot());
        }

        // Squared, so a middling storm darkens little: 0.5 gives 0.25.
        float t = MathF.Min(tormenta * tormenta, 1f);
        return racimo.Malla(Color.Lerp(NUBE_PANZA, new(0.46f, 0.45f, 0.54f), t), Color.Lerp(NUBE_MEDIO, new(0.64f, 0.63f, 0.70f), t),
            Color.Lerp(NUBE_CREMA, new(0.78f, 0.78f, 0.82f), t), AireDeNube(hq), mezclaAire: 0.55f * lej);
    }

    public static Mesh ArmarNubeTorre(int i, int hq)
    {
        var dado = new DadoNube(i * 977 + 13);
        var racimo = new Racimo();
        float tam = dado.R(34f, 46f), x = -1.1f * tam;

        for (int j = 0; j < 3; j++)   // foot
        {
            // The floors are 0, 0.6 and 1.2, so the flat undersides of the foot do not lie in one
            // plane.
            float rx = tam * dado.R(0.9f, 1.25f), chata = dado.R(0.5f, 0.65f), piso = 0.6f * j;
            var centro = new Vector3(x, 0.55f * rx * chata, tam * dado.R(-0.35f, 0.35f));
            var radios = new Vector3(rx, rx * chata, rx * dado.R(0.75f, 0.95f));
            racimo.Elipsoide(gema: false, centro, radios, piso, tono: dado.R(0.96f, 1.01f), dado.Rot());
            for (int k = 0; k < 3; k++)
            {
                // A unit direction stretched by the radii; afuera then draws the point back
                // towards the centre of the foot puff.
                Vector3 borde = new Vector3(rx, radios.Y, rx) * dado.Hacia(0.2f);
                float bollo = rx * dado.R(0.25f, 0.4f), afuera = dado.R(0.7f, 0.9f);
                racimo.Elipsoide(gema: true, centro + borde * afuera, new(bollo), piso, tono: dado.R(0.99f, 1.05f), dado.Rot());
            }
            x += rx * dado.R(0.85f, 1.05f);
        }

        float eje = tam * dado.R(-0.3f, 0.3f), r = tam * dado.R(0.8f, 0.95f), alto = 0.75f * tam;
        for (int j = 0; j < 4; j++)   // column
        {
            var centro = new Vector3(eje + tam * dado.R(-0.18f, 0.18f), alto, tam * dado.R(-0.18f, 0.18f));
            var radios = new Vector3(r, r * dado.R(0.75f, 0.9f), r * dado.R(0.85f, 1f));
            racimo.Elipsoide(gema: false, centro, radios, plano: 2f, tono: dado.R(0.98f, 1.04f), dado.Rot());
            for (int k = 0; k < 4; k++)
            {
                Vector3 borde = r * dado.Hacia(0.1f);
                float bollo = r * dado.R(0.28f, 0.45f), afuera = dado.R(0.72f, 0.95f);
                racimo.Elipsoide(gema: true, centro + borde * afuera, new(bollo), plano: 2f, tono: dado.R(1f, 1.06f), dado.Rot());
            }
            // The climb needs the radius of the puff just placed, so it stands before the
            // shrinking. At 0.8 to 0.95 of r the next puff still overlaps this one.
            alto += r * dado.R(0.8f, 0.95f);
            r *= dado.R(0.66f, 0.78f);
        }

        // A crown that bulges out at one side
        float rCorona = tam * dado.R(0.5f, 0.7f), lado = dado.I(0, 1) == 1 ? -tam : tam;
        // lado is tam with a sign, so the crown hangs 0.9 to 1.2 tam away from the axis of the
        // column.
        var corona = new Vector3(eje + lado * dado.R(0.9f, 1.2f), tam * dado.R(0.9f, 1.3f), tam * dado.R(-0.3f, 0.3f));
        racimo.Elipsoide(gema: false, corona, new(rCorona, 0.8f * rCorona, rCorona), plano: 2f, tono: dado.R(0.97f, 1f), dado.Rot());
        for (int k = 0; k < 3; k++)
        {
            Vector3 v = dado.Hacia(0.2f);
            float afuera = rCorona * dado.R(0.7f, 0.9f), bollo = rCorona * dado.R(0.3f, 0.45f);
            racimo.Elipsoide(gema: true, corona + afuera * v, new(bollo), plano: 2f, tono: dado.R(1f, 1.05f), dado.Rot());
        }
        return racimo.Malla(NUBE_PANZA, NUBE_MEDIO, NUBE_CREMA, AireDeNube(hq), mezclaAire: 0.3f);
    }

    /// <summary>A low bank of mist.</summary>
    public static Mesh ArmarEstrato(int i, float tormenta, int hq)
    {
        var dado = new LocalRandom(i * 131 + 5);
        var racimo = new Racimo();
        // Storm counts in a straight line here, not squared as in ArmarNube.
        float t = Calc.Clamp01(tormenta), x = 0f;
        for (int j = 0, n = 2 + dado.Next(0, 2); j < n; j++)
        {
            float rx = 14f + 13f * dado.NextFloat(), rz = 4.5f + 4f * dado.NextFloat(), ry = 1.1f + 0.8f * dado.NextFloat();
            float z = 6f * (dado.NextFloat() - 0.5f);
            // Minus infinity as floor cuts nothing off, so a bank stays round below.
            racimo.Elipsoide(new(x, 0.9f * j, z), new(rx, ry, rz), plano: float.NegativeInfinity, tono: 1f);
            // Less than one radius onwards, so neighbours overlap along the bank.
            x += 0.9f * rx;
        }
        Color panza = Color.Lerp(new(0.98f, 0.91f, 0.91f), new(0.58f, 0.57f, 0.66f), t);
        Color crema = Color.Lerp(new(1f, 0.97f, 0.95f), new(0.72f, 0.72f, 0.78f), t);
        return racimo.Malla(panza, Color.Lerp(panza, crema, 0.5f), crema, AireDeNube(hq), mezclaAire: 0.5f);
    }
}
