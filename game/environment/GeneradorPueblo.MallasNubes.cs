namespace Kuvra;

// The shapes of the sky: clouds, towers and banks of mist. All dice are seeded here, so one seed always gives one cloud.
public static partial class GeneradorPueblo
{
    /// <summary>The dice of one cloud.</summary>
    readonly struct DadoNube(int semilla)
    {
        readonly LocalRandom r = new(semilla);
        public float R(float a, float b) => a + (b - a) * (float)r.NextDouble();
        public int I(int a, int b) => r.Next(a, b + 1);
        public Quaternion Rot() { float x = R(0f, 360f), y = R(0f, 360f), z = R(0f, 360f); return Turn.Euler(x, y, z); }

        /// <summary>A direction that points upwards by at least so much before it gets length 1.</summary>
        public Vector3 Hacia(float sube) { float x = R(-1f, 1f), y = R(sube, 1f), z = R(-1f, 1f); return new Vector3(x, y, z).Unit(); }
    }

    static readonly Color NUBE_PANZA = new(0.83f, 0.6f, 0.72f), NUBE_MEDIO = new(1f, 0.77f, 0.64f), NUBE_CREMA = new(1f, 0.94f, 0.68f);

    /// <summary>The horizon colour, a quarter nearer to white.</summary>
    static Color AireDeNube(int hq)
    {
        Color h = HorizonteDeHash(hq);
        return new(h.R + 0.25f * (1f - h.R), h.G + 0.25f * (1f - h.G), h.B + 0.25f * (1f - h.B));
    }

    public static Mesh ArmarNube(int i, float tormenta, float lej, int hq)
    {
        var dado = new DadoNube(i * 7919 + 31);
        var racimo = new Racimo();
        float tam = dado.R(4.6f, 6f) * (1f + 0.25f * tormenta);
        int m = i % 2, n = m + 2;
        float chata = 1f - 0.45f * Calc.Clamp01(lej), x = -0.4f * tam * (m + 1);   // far clouds are flatter

        for (int j = 0; j < n; j++)
        {
            float rx = dado.R(0.7f, 0.95f), ry = dado.R(0.62f, 0.78f), ox = dado.R(-0.15f, 0.15f), oz = dado.R(-0.3f, 0.3f), rz = dado.R(0.8f, 1f), tono = dado.R(0.97f, 1.02f);
            Quaternion rot = dado.Rot();
            rx *= tam;
            if (j == n / 2) rx *= 1.2f;
            ry *= chata * rx;
            float cy = ry / 2f;
            racimo.Elipsoide(false, new(x + tam * ox, cy, tam * oz), new(rx, ry, rx * rz), 0.07f * j, tono, rot);

            for (int k = dado.I(4, 6); k > 0; k--)
            {
                Vector3 v = dado.Hacia(0.25f);
                float s = rx * dado.R(0.28f, 0.5f), e = dado.R(0.72f, 0.92f), f = dado.R(0.8f, 1f), g = dado.R(0.85f, 1f);
                tono = dado.R(0.99f, 1.05f);
                rot = dado.Rot();
                racimo.Elipsoide(s < 0.42f * rx, new(x + tam * ox + rx * v.X * e, cy + ry * v.Y * e, tam * oz + rx * v.Z * e), new(s, chata * s * f, s * g), 0.1f, tono, rot);
            }
            x += rx * dado.R(1f, 1.25f);
        }
        for (int k = 0; k < 2; k++)
        {
            float bx = dado.R(-1f, 1f), bz = dado.R(-0.6f, 0.6f), rx = dado.R(0.6f, 0.8f), ry = dado.R(0.3f, 0.42f), rz = dado.R(0.55f, 0.75f), tono = dado.R(0.95f, 0.99f);
            racimo.Elipsoide(false, new(tam * bx, 0.18f * tam * chata, tam * bz), new(tam * rx, chata * tam * ry, tam * rz), k == 0 ? 0f : 0.03f, tono, dado.Rot());
        }

        float t = MathF.Min(tormenta * tormenta, 1f);
        return racimo.Malla(Color.Lerp(NUBE_PANZA, new(0.46f, 0.45f, 0.54f), t), Color.Lerp(NUBE_MEDIO, new(0.64f, 0.63f, 0.70f), t),
            Color.Lerp(NUBE_CREMA, new(0.78f, 0.78f, 0.82f), t), AireDeNube(hq), 0.55f * lej);
    }

    public static Mesh ArmarNubeTorre(int i, int hq)
    {
        var dado = new DadoNube(i * 977 + 13);
        var racimo = new Racimo();
        float tam = dado.R(34f, 46f), x = -1.1f * tam;

        for (int j = 0; j < 3; j++)   // foot
        {
            float rx = tam * dado.R(0.9f, 1.25f), ry = dado.R(0.5f, 0.65f), oz = dado.R(-0.35f, 0.35f), rz = dado.R(0.75f, 0.95f), tono = dado.R(0.96f, 1.01f);
            Quaternion rot = dado.Rot();
            float cy = 0.55f * rx * ry, piso = 0.6f * j;
            racimo.Elipsoide(false, new(x, cy, tam * oz), new(rx, rx * ry, rx * rz), piso, tono, rot);
            for (int k = 0; k < 3; k++)
            {
                Vector3 v = dado.Hacia(0.2f);
                float b = dado.R(0.25f, 0.4f), c = dado.R(0.7f, 0.9f);
                tono = dado.R(0.99f, 1.05f);
                rot = dado.Rot();
                racimo.Elipsoide(true, new(x + rx * v.X * c, cy + rx * ry * v.Y * c, tam * oz + rx * v.Z * c), new(rx * b), piso, tono, rot);
            }
            x += rx * dado.R(0.85f, 1.05f);
        }

        float cx = dado.R(-0.3f, 0.3f), r = tam * dado.R(0.8f, 0.95f), alto = 0.75f * tam;
        for (int j = 0; j < 4; j++)   // column
        {
            float ox = dado.R(-0.18f, 0.18f), oz = dado.R(-0.18f, 0.18f), ry = dado.R(0.75f, 0.9f), rz = dado.R(0.85f, 1f), tono = dado.R(0.98f, 1.04f);
            Quaternion rot = dado.Rot();
            float px = tam * cx + tam * ox;
            racimo.Elipsoide(false, new(px, alto, tam * oz), new(r, r * ry, r * rz), 2f, tono, rot);
            for (int k = 0; k < 4; k++)
            {
                Vector3 v = dado.Hacia(0.1f);
                float c = dado.R(0.28f, 0.45f), d = dado.R(0.72f, 0.95f);
                tono = dado.R(1f, 1.06f);
                rot = dado.Rot();
                racimo.Elipsoide(true, new(px + r * v.X * d, alto + r * v.Y * d, tam * oz + r * v.Z * d), new(r * c), 2f, tono, rot);
            }
            alto += r * dado.R(0.8f, 0.95f);
            r *= dado.R(0.66f, 0.78f);
        }

        // A crown that bulges out at one side
        float rc = dado.R(0.5f, 0.7f);
        int lado = dado.I(0, 1);
        float fuera = dado.R(0.9f, 1.2f), sube = dado.R(0.9f, 1.3f), atras = dado.R(-0.3f, 0.3f), tonoC = dado.R(0.97f, 1f);
        Quaternion rotC = dado.Rot();
        var centro = new Vector3(tam * cx + (lado == 1 ? -tam : tam) * fuera, tam * sube, tam * atras);
        rc *= tam;
        racimo.Elipsoide(false, centro, new(rc, 0.8f * rc, rc), 2f, tonoC, rotC);
        for (int k = 0; k < 3; k++)
        {
            Vector3 v = dado.Hacia(0.2f);
            float d = dado.R(0.7f, 0.9f), f = dado.R(0.3f, 0.45f);
            tonoC = dado.R(1f, 1.05f);
            rotC = dado.Rot();
            racimo.Elipsoide(true, centro + rc * d * v, new(rc * f), 2f, tonoC, rotC);
        }
        return racimo.Malla(NUBE_PANZA, NUBE_MEDIO, NUBE_CREMA, AireDeNube(hq), 0.3f);
    }

    /// <summary>A low bank of mist.</summary>
    public static Mesh ArmarEstrato(int i, float tormenta, int hq)
    {
        var dado = new LocalRandom(i * 131 + 5);
        var racimo = new Racimo();
        float t = Calc.Clamp01(tormenta), x = 0f;
        for (int j = 0, n = 2 + dado.Next(0, 2); j < n; j++)
        {
            float d1 = dado.NextFloat(), d2 = dado.NextFloat(), d3 = dado.NextFloat(), d4 = dado.NextFloat(), rx = 14f + 13f * d1;
            racimo.Elipsoide(new(x, 0.9f * j, 6f * (d4 - 0.5f)), new(rx, 1.1f + 0.8f * d3, 4.5f + 4f * d2), float.NegativeInfinity, 1f);
            x += 0.9f * rx;
        }
        Color panza = Color.Lerp(new(0.98f, 0.91f, 0.91f), new(0.58f, 0.57f, 0.66f), t), crema = Color.Lerp(new(1f, 0.97f, 0.95f), new(0.72f, 0.72f, 0.78f), t);
        return racimo.Malla(panza, Color.Lerp(panza, crema, 0.5f), crema, AireDeNube(hq), 0.5f);
    }
}
