namespace Kuvra;

// All clips from formulas, made in one go when the first match starts. Lengths are in samples; in every generator p runs
// from 0 to 1 over the clip and i counts its samples. Noise comes from the shared random stream, one draw a sample.
public static partial class AudioKuvra
{
    /// <summary>
    /// Many lengths below are plain sample counts, and a quarter second is 11025 of them only at a
    /// rate of 44100. Another rate would change how long those clips last.
    /// </summary>
    const int HZ = AudioClip.RATE;

    public static AudioClip? clipViento, clipPopGrande, clipGrito, clipNivel, clipTick, clipFinal, clipAncestral, clipBocina, clipCampana,
        clipTrueno, clipLadrido, clipSirena, clipZap, clipLatido, clipDing, clipMision, clipSplash, clipWhoosh, clipPuaj, clipSweep,
        clipCrujido, clipChoque, clipPopGrande2, clipMusica;
    public static readonly AudioClip?[] clipPops = new AudioClip?[3];

    /// <summary>
    /// Hertz, except for the durations. GenFanfarria reads FANFARRIA and FANFARRIA_DURA with one
    /// index, so they need equal lengths. ARPEGIO and MISION set the length of their clips, while
    /// BAJO and MELODIA wrap around.
    /// </summary>
    static readonly float[]
        ARPEGIO = [523.25f, 659.25f, 783.99f, 1046.5f],
        FANFARRIA = [523.25f, 523.25f, 783.99f, 1046.5f, 783.99f, 1046.5f],
        FANFARRIA_DURA = [0.12f, 0.12f, 0.18f, 0.3f, 0.15f, 0.5f],   // seconds
        ACORDE = [220f, 277.18f, 329.63f, 440f],
        CAMPANA = [220f, 523.6f, 686.4f, 1152.8f],
        MISION = [659.25f, 830.61f, 987.77f],
        BAJO = [110f, 98f, 87.31f, 98f],
        MELODIA = [220f, 261.63f, 329.63f, 392f, 440f, 392f, 329.63f, 261.63f];

    /// <summary>
    /// The order of the calls decides which part of the random stream each noisy clip gets, so
    /// moving a line changes how the clips sound.
    /// </summary>
    static void Sintetizar()
    {
        clipViento = GenViento();
        clipPopGrande = GenPop(f0: 240f, f1: 55f, dur: 0.4f, ruido: 0.8f);
        clipGrito = GenGrito();
        clipNivel = GenNivel();
        clipTick = GenTick();
        clipFinal = GenFanfarria();
        clipAncestral = GenAncestral();
        clipBocina = GenBocina();
        clipCampana = GenCampana();
        clipTrueno = GenTrueno();
        clipLadrido = GenLadrido();
        clipSirena = GenSirena();
        clipZap = GenZap();
        clipLatido = GenLatido();
        clipDing = GenDing();
        clipMision = GenMision();
        clipSplash = GenSplash();
        clipWhoosh = GenWhoosh();
        clipPuaj = GenPuaj();
        clipSweep = GenSweep();
        clipCrujido = GenCrujido();
        clipChoque = GenChoque();
        clipPops[0] = GenPop(f0: 520f, f1: 140f, dur: 0.14f, ruido: 0.5f);
        clipPops[1] = GenPop(f0: 640f, f1: 160f, dur: 0.16f, ruido: 0.5f);
        clipPops[2] = GenPop(f0: 760f, f1: 180f, dur: 0.13f, ruido: 0.45f);
        clipPopGrande2 = GenPop(f0: 200f, f1: 45f, dur: 0.5f, ruido: 0.85f);
        clipMusica = GenMusica();
    }

    public static AudioClip Crear(string nombre, float[] datos) => new(nombre, datos);

    /// <summary>
    /// p stops short of 1: four samples get 0, 0.25, 0.5 and 0.75. So 1 - p stays above zero, and
    /// the fades may raise it to any power.
    /// </summary>
    static AudioClip Crear(string nombre, int n, Func<int, float, float> muestra)
    {
        var datos = new float[n];
        for (int i = 0; i < n; i++) datos[i] = muestra(i, i / (float)n);
        return Crear(nombre, datos);
    }

    // ── building blocks ─────────────────────────────────────────────────────
    /// <summary>
    /// A tone whose pitch may change from sample to sample. It moves on before it sounds, and counts whole turns away:
    /// a phase that only grows loses digits, and the long music would drift out of tune.
    /// </summary>
    sealed class Tono
    {
        float vuelta;   // 0 to 1

        /// <summary>
        /// Call it once per sample for each tone, since every call moves the phase. At a hundredth
        /// of HZ the first result is 2 * 0.01 - 1 = -0.98.
        /// </summary>
        public float Sierra(float hz)
        {
            vuelta += hz / HZ;
            vuelta -= MathF.Floor(vuelta);
            return 2f * vuelta - 1f;
        }

        public float Seno(float hz)
        {
            // Called only to move the phase on; the saw value is dropped.
            Sierra(hz);
            return Calc.Sin(vuelta * Calc.TAU);
        }
    }

    /// <summary>Noise with its edges taken off: the smaller the gain and the nearer the decay to 1, the duller.</summary>
    sealed class Soplo(float decae)
    {
        float s;
        /// <summary>
        /// The sum settles below fuerza * decae / (1 - decae). For the wind that is 0.045 * 0.985 /
        /// 0.015 = 2.955, well above 1, which is why loud uses go through Recortar.
        /// </summary>
        public float Paso(float fuerza) => s = (s + fuerza * Ruido()) * decae;
    }

    static float Ruido() => 2f * Rng.Unit() - 1f;
    static float Recortar(float x) => Calc.Clamp(x, -1f, 1f);
    /// <summary>
    /// Keeps no state: x is the whole phase in turns, worked out by the caller.
    /// </summary>
    static float Diente(float x) => 2f * (x - MathF.Floor(x)) - 1f;

    /// <summary>Rises from 0 to 1 over the first part of a clip and falls to 0 over the last.</summary>
    static float Bordes(float p, float sube, float baja) => p < sube ? p / sube : p > 1f - baja ? (1f - p) / baja : 1f;

    // ── the storm ───────────────────────────────────────────────────────────
    static AudioClip GenViento()
    {
        const int N = 176400, COSTURA = 11025, VUELVE = N - COSTURA;
        var soplo = new Soplo(0.985f);
        var clip = Crear("viento", N, (i, _) =>
        {
            float t = i / (float)HZ;
            return Recortar((0.6f + 0.4f * Calc.Sin(1.7f * t) * Calc.Sin(0.9f * t + 1f)) * 2.6f * soplo.Paso(0.045f)) * 0.8f;
        });
        // The beginning grows out of the last quarter second, so the loop turns back before it: nothing is heard twice.
        float[] d = clip.Samples;
        for (int i = 0; i < COSTURA; i++)
        {
            float k = i / (float)COSTURA;
            // Sample 0 becomes a copy of the one at VUELVE, which is just what would follow the
            // last sample before the jump. The clip's own noise then takes over bit by bit.
            d[i] = k * d[i] + (1f - k) * d[VUELVE + i];
        }
        clip.LoopEnd = VUELVE;
        return clip;
    }

    /// <summary>A tone that falls from f0 to f1 hertz in so many seconds, with a share of noise at its start.</summary>
    static AudioClip GenPop(float f0, float f1, float dur, float ruido)
    {
        var tono = new Tono();
        // The square holds the pitch up at first: from 240 to 55 Hz, half-way through it is still
        // 193.75. Noise is faded once more than the tone, so it dies sooner.
        return Crear("pop", (int)(dur * HZ), (_, p) =>
            MathF.Pow(1f - p, 1.6f) * (tono.Seno(f0 + (f1 - f0) * MathF.Min(p * p, 1f)) + (1f - p) * Ruido() * ruido) * 0.7f);
    }

    static AudioClip GenWhoosh()
    {
        var soplo = new Soplo(0.93f);
        return Crear("whoosh", 22050, (_, p) => Calc.Sin(p * Calc.PI) * Recortar(2.8f * soplo.Paso(0.15f + 0.25f * p)) * 0.8f);
    }

    static AudioClip GenSweep()
    {
        // Two tones, because each needs a phase of its own; one object called twice per sample
        // would run through both steps.
        Tono bajo = new(), octava = new();
        return Crear("sweep", 46304, (_, p) =>
        {
            float f = 40f + 50f * MathF.Min(p * p, 1f), e = p < 0.06f ? p / 0.06f : MathF.Pow(1f - (p - 0.06f) / 0.94f, 1.4f);
            return (0.9f * bajo.Seno(f) + 0.28f * octava.Seno(2f * f)) * e * 0.85f;
        });
    }

    static AudioClip GenTrueno()
    {
        var soplo = new Soplo(0.97f);
        // The inner bracket is the crack: it starts at 1 and is near 0.5 after a tenth of the
        // clip, leaving 0.4 for the rumble.
        return Crear("trueno", 70560, (_, p) =>
            MathF.Exp(-3.5f * p) * (0.6f * MathF.Exp(-18f * p) + 0.4f) * Recortar(3.5f * soplo.Paso(0.09f)) * 0.9f);
    }

    static AudioClip GenZap()
    {
        var tono = new Tono();
        return Crear("zap", 9702, (_, p) => (1f - p) * (0.4f * Ruido() + 0.6f * tono.Sierra(1600f - 1380f * p)) * 0.55f);
    }

    // ── things that are hit ─────────────────────────────────────────────────
    static AudioClip GenCrujido()
    {
        var tono = new Tono();
        var soplo = new Soplo(0.72f);
        return Crear("crujido", 19845, (_, p) =>
        {
            // Opens the noise eight times over the clip, as 47 radians are about seven and a half
            // turns, and lets 15% through in between.
            float g = Calc.Sin(47f * p) > 0.1f ? 1f : 0.15f;
            return MathF.Pow(1f - p, 1.1f) * (1.6f * soplo.Paso(0.5f) * g + 0.45f * tono.Seno(110f - 48f * p)) * 0.6f;
        });
    }

    static AudioClip GenChoque()
    {
        var tono = new Tono();
        var soplo = new Soplo(0.86f);
        return Crear("choque", 12348, (_, p) =>
            MathF.Pow(1f - p, 1.5f) * (MathF.Exp(-9f * p) * 1.4f * soplo.Paso(0.4f) + 0.8f * tono.Seno(140f - 92f * p)) * 0.75f);
    }

    static AudioClip GenSplash()
    {
        var soplo = new Soplo(0.82f);
        return Crear("splash", 19845, (_, p) =>
            (1f + 0.35f * Calc.Sin(90f * p)) * MathF.Pow(1f - p, 1.3f) * Recortar(2.2f * soplo.Paso(0.35f)) * 0.5f);
    }

    // ── people, animals, cars ───────────────────────────────────────────────
    static AudioClip GenGrito()
    {
        var tono = new Tono();
        return Crear("grito", 19845, (_, p) =>
            Calc.Sin(p * Calc.PI) * tono.Sierra(420f + 530f * Calc.Clamp01(Calc.Sin(p * Calc.PI / 2f)) + 40f * Calc.Sin(60f * p)) * 0.35f);
    }

    static AudioClip GenLadrido() => Crear("ladrido", 13230, (i, p) =>
    {
        if (p > 0.42f && p < 0.52f) return 0f;   // breath between two barks
        // u runs from 0 to 1 in each half, so p = 0.25 and p = 0.75 both give 0.5, the loudest
        // point of a bark.
        float u = p < 0.5f ? 2f * p : 2f * (p - 0.5f), f = 600f - 320f * Calc.Clamp01(u) + 30f * Calc.Sin(90f * p);
        return Calc.Sin(u * Calc.PI) * Diente(f * i / HZ) * 0.3f;
    });

    static AudioClip GenBocina() => Crear("bocina", 15435, (i, p) =>
    {
        float f = p < 0.5f ? 440f : 350f;
        // Only the sign of the sine is used, which makes a square wave.
        return (Calc.Sin(Calc.TAU * f * i / HZ) >= 0f ? 0.22f : -0.22f) * Bordes(p, 0.05f, 0.1f);
    });

    static AudioClip GenSirena()
    {
        var tono = new Tono();
        // Two full swings of pitch, between 460 and 780 Hz.
        return Crear("sirena", 52920, (_, p) => tono.Seno(620f + 160f * Calc.Sin(4f * Calc.PI * p)) * Bordes(p, 0.05f, 0.15f) * 0.32f);
    }

    static AudioClip GenPuaj()
    {
        var tono = new Tono();
        return Crear("puaj", 15435, (_, p) => (1f - p) * tono.Sierra(280f - 190f * p) * 0.35f);
    }

    static AudioClip GenLatido()
    {
        var tono = new Tono();
        return Crear("latido", 7938, (_, p) => MathF.Pow(1f - p, 1.2f) * tono.Seno(95f - 40f * p) * 0.8f);
    }

    // ── signals ─────────────────────────────────────────────────────────────
    static AudioClip GenNivel()
    {
        const int NOTA = 4851;
        var tono = new Tono();
        return Crear("nivel", ARPEGIO.Length * NOTA, (i, _) =>
        {
            int j = i % NOTA;
            // Every note starts from phase 0 with a new tone. This works only because samples are
            // asked for in order.
            if (j == 0) tono = new Tono();
            float seno = tono.Seno(ARPEGIO[i / NOTA]);
            return MathF.Pow(1f - j / (float)NOTA, 0.6f) * (0.65f * seno + (seno >= 0f ? 0.35f : -0.35f)) * 0.5f;
        });
    }

    static AudioClip GenTick()
    {
        var tono = new Tono();
        return Crear("tick", 2646, (_, p) => tono.Seno(1100f) * (1f - p) * 0.6f);
    }

    static AudioClip GenFanfarria()
    {
        int total = 0;
        // Rounds each note down separately, as the loop below does. Rounding the sum instead could
        // leave the array a few samples off.
        foreach (float dura in FANFARRIA_DURA) total += (int)(dura * HZ);
        var datos = new float[total];
        int en = 0;
        for (int k = 0; k < FANFARRIA.Length; k++)
        {
            int m = (int)(FANFARRIA_DURA[k] * HZ);
            Tono nota = new(), quinta = new();
            for (int j = 0; j < m; j++)
                datos[en++] = MathF.Sqrt(1f - j / (float)m) * (0.5f * nota.Seno(FANFARRIA[k]) + 0.2f * quinta.Seno(1.5f * FANFARRIA[k])) * 0.8f;
        }
        return Crear("fanfarria", datos);
    }

    static AudioClip GenAncestral() => Crear("ancestral", 61740, (i, p) =>
    {
        float suma = 0f;
        // The added k shifts each tone by a radian, so they do not all start at zero together. The
        // weights 0.22, 0.19, 0.16 and 0.13 add up to 0.7, which leaves room below 1.
        for (int k = 0; k < ACORDE.Length; k++)
            suma += (0.22f - 0.03f * k) * Calc.Sin((1f + 0.5f * p) * ACORDE[k] * Calc.TAU * i / HZ + k);
        return Calc.Sin(p * Calc.PI) * suma * 0.9f;
    });

    static AudioClip GenCampana() => Crear("campana", 79380, (i, _) =>
    {
        float t = i / (float)HZ, suma = 0f;
        for (int k = 0; k < CAMPANA.Length; k++)
            suma += (0.4f - 0.07f * k) * MathF.Exp(-(2.2f + 1.6f * k) * t) * Calc.Sin(Calc.TAU * CAMPANA[k] * t);
        return 0.8f * suma;
    });

    static AudioClip GenDing() => Crear("ding", 15435, (i, p) =>
    {
        float t = i / (float)HZ;
        return MathF.Exp(-6f * p) * (0.6f * Calc.Sin(Calc.TAU * 880f * t) + 0.25f * Calc.Sin(Calc.TAU * 1320f * t)) * 0.7f;
    });

    static AudioClip GenMision()
    {
        const int NOTA = 3969, COLA = 8820;
        const float APAGA = 0.002f * HZ;   // each note ends in mid-wave: without a fade it would click
        int notas = MISION.Length * NOTA;
        return Crear("mision", notas + COLA, (i, _) =>
        {
            if (i < notas)
            {
                int j = i % NOTA;
                // Stays at 1 until the last 88 samples or so, then falls to about 0.01 on the last
                // one.
                float apaga = MathF.Min(1f, (NOTA - j) / APAGA);
                return apaga * MathF.Sqrt(1f - 0.5f * j / NOTA) * Calc.Sin(Calc.TAU * MISION[i / NOTA] * j / HZ) * 0.45f;
            }
            float brillo = 0.3f * Calc.Sin(Calc.TAU * 1318.5f * i / HZ) + 0.15f * Calc.Sin(Calc.TAU * 1975.5f * i / HZ);
            return brillo * MathF.Exp(-5f * (i - notas) / COLA);
        });
    }

    // ── music ───────────────────────────────────────────────────────────────
    static AudioClip GenMusica()
    {
        // Four bars make 755968 samples and the clip has 756000. In the last 32 the bar number is
        // 4, so the remainder in the lookups below is what keeps the index inside BAJO.
        const int PASO = 11812, COMPAS = 16 * PASO;
        Tono bajo = new(), melodia = new();
        return Crear("musica", 756000, (i, _) =>
        {
            float d = i % PASO / (float)PASO;
            float b = bajo.Seno(BAJO[i / COMPAS % BAJO.Length]) >= 0f ? 0.16f : -0.16f;
            // Eight notes, one a step, so the tune is heard twice in a bar. The tone is kept
            // across notes, so the pitch changes without a jump in phase.
            float m = 0.1f * melodia.Seno(MELODIA[i / PASO % MELODIA.Length]);
            // Draws noise only in the first 3% of a step, unlike the generators that draw on every
            // sample.
            float golpe = d < 0.03f ? (1f - d / 0.03f) * Ruido() * 0.05f : 0f;
            // d returns to 0 at each step, so the bass is struck again sixteen times a bar
            // although its note holds.
            return b * MathF.Pow(1f - d, 0.8f) + m * MathF.Pow(1f - d, 1.2f) + golpe;
        });
    }
}
