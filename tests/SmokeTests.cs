using Xunit;

namespace Kuvra.Tests;

public class SmokeTests
{
    [Fact]
    public void Program_starts() => Assert.Equal(0, Program.Main([]));
}
