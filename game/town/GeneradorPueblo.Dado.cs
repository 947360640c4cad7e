namespace Kuvra;

// Choices that must not touch the shared random stream.
public static partial class GeneradorPueblo
{
    /// <summary>A small seeded dice. A value: every copy goes on by itself.</summary>
    public struct Dado
    {
        public uint s;

        public Dado(int semilla)
        {
            s = unchecked((uint)semilla * 0x2C9277B5u + 0xAC564B05u);
            if (s == 0) s = 0x92D68CA2u;
        }

        uint Paso()
        {
            s ^= s << 13;
            s ^= s >> 17;
            s ^= s << 5;
            return s;
        }

        /// <summary>0 to 1 without 1.</summary>
        public float F() => (Paso() & 0xFFFFFF) / 16777216f;
        public float F(float a, float b) => a + (b - a) * F();
        public bool Chance(float p) => F() < p;

        /// <summary>Whole number from a up to, not including, b; without a step when there is nothing to choose.</summary>
        public int E(int a, int b) => b <= a ? a : a + (int)(F() * (b - a));
    }

    /// <summary>Which look an object gets from the place where it stands.</summary>
    public static int VarianteDePos(Vector3 pos, int n)
    {
        int i = Calc.Round(pos.X * 7.13f), k = Calc.Round(pos.Z * 5.71f);
        int h = unchecked((i * 73856093) ^ (k * 19349663)) & 0x7FFFFFFF;
        return n == 0 ? h : h % n;
    }

    public static int HashCeldaPlantilla(int gx, int gz, int sal)
    {
        unchecked
        {
            uint h = (uint)((gx * 73856093) ^ (gz * 19349663) ^ ((sal + semPueblo) * 83492791));
            h ^= h >> 13;
            h *= 0x5BD1E995u;
            return (int)((h & 0x7FFFFFFFu) ^ (h >> 15));
        }
    }
}
