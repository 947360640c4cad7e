/*
 * Puts a picture or a sound with extreme measures into a test folder and loads it by its name
 * without the extension. Each load must give null and exactly one warning that names the offending
 * numbers.
 */
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Pictures and sounds that a player put into the folder of assets.</summary>
public sealed class AssetsTests : IDisposable
{
    readonly ArchivosDePrueba files = new();

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData(20_000, 16)]     // some cards draw it black
    [InlineData(8_000, 5_000)]
    public void A_picture_that_is_too_large_is_one_warning(int width, int height)
    {
        using var picture = new SKBitmap(width, height, SKColorType.Gray8, SKAlphaType.Opaque);
        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100);
        files.Poner("Pictures/lawn.png", png.ToArray());
        Assert.Contains($"{width} x {height}", Assert.Single(files.Usar(() => Assert.Null(Assets.Load<Texture>("Pictures/lawn")))));
    }

    [Fact]
    public void A_sound_that_would_last_for_days_is_one_warning()
    {
        byte[] rate = BitConverter.GetBytes(1);
        byte[] format = [16, 0, 0, 0, 1, 0, 1, 0, .. rate, .. rate, 1, 0, 8, 0];   // one channel of bytes
        // The sizes agree with the content, so only the rate is at fault: 136 is 4 for WAVE, 8 +
        // 16 for the format chunk and 8 + 100 for the data.
        files.Poner("Music/slow.wav", [.. "RIFF"u8, 136, 0, 0, 0, .. "WAVEfmt "u8, .. format, .. "data"u8, 100, 0, 0, 0, .. new byte[100]]);
        Assert.Contains("1 samples a second", Assert.Single(files.Usar(() => Assert.Null(Assets.Load<AudioClip>("Music/slow")))));
    }
}
