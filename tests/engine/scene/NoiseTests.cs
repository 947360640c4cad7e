using Xunit;

namespace Kuvra.Tests;

public class NoiseTests
{
    /// <summary>A neon sign flickers below 0.2 and grass has patches from 0.6 to 0.95: both must happen, and not all the time.</summary>
    [Fact]
    public void Noise_is_smooth_and_reaches_both_ends_now_and_then()
    {
        int low = 0, high = 0, all = 0;
        double sum = 0;
        for (int i = 0; i < 400; i++)
            for (int j = 0; j < 400; j++, all++)
            {
                float x = i * 0.73f - 171.3f, y = j * 0.61f - 93.7f, n = Noise.At(x, y);
                Assert.InRange(n, 0f, 1f);
                Assert.InRange(MathF.Abs(Noise.At(x + 0.001f, y) - n), 0f, 0.005f);
                sum += n;
                if (n < 0.2f) low++;
                if (n > 0.9f) high++;
            }
        Assert.InRange(sum / all, 0.49, 0.51);
        Assert.InRange(low / (double)all, 0.02, 0.15);
        Assert.InRange(high / (double)all, 0.005, 0.08);

        int flickers = 0;   // along the one line that the neon follows
        for (int i = 0; i < 6000; i++) if (Noise.At(i * 0.1f, 0.37f) < 0.2f) flickers++;
        Assert.InRange(flickers, 60, 1500);
    }
}
