using System.Text.RegularExpressions;
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>
/// Whatever slips in a model or in the build of a town is seen here: walls through a roof, a car without wheels, a kind that is gone.
/// So is every changed number of the game's balance, by the name of its town or thing.
/// </summary>
public sealed partial class MedidasTests
{
    const int CONTADAS = 12;    // lines that a failure shows

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Numero();

    [Fact]
    public void Every_model_every_town_and_the_balance_are_what_they_were()
    {
        Dictionary<string, string> antes = PorNombre(File.ReadLines(Path.Combine(AppContext.BaseDirectory, "measures.txt"))), ahora = PorNombre(Measures.All());
        string[] cambios = [.. antes.Keys.Union(ahora.Keys).Where(n => !Iguales(antes.GetValueOrDefault(n, ""), ahora.GetValueOrDefault(n, "")))
            .Select(n => $"{n}\n  was {antes.GetValueOrDefault(n, "not there")}\n  is  {ahora.GetValueOrDefault(n, "not there")}")];
        Assert.True(cambios.Length == 0, $"{cambios.Length} have changed. If that is meant: "
            + "dotnet run --project tools -- prints --measures tests/measures.txt\n" + string.Join('\n', cambios.Take(CONTADAS)));
    }

    static Dictionary<string, string> PorNombre(IEnumerable<string> lineas) => lineas.Select(l => l.Split(": ", 2)).ToDictionary(l => l[0], l => l[1]);

    /// <summary>The same words. What is measured on triangles may differ by its last digit or a ten-thousandth; all else is exact.</summary>
    static bool Iguales(string una, string otra)
    {
        if (una == otra) return true;
        if (!una.Contains("triangles")) return false;
        if (Numero().Replace(una, "#") != Numero().Replace(otra, "#")) return false;
        return Numero().Matches(una).Zip(Numero().Matches(otra)).All(par =>
        {
            double a = double.Parse(par.First.Value), b = double.Parse(par.Second.Value);
            double cifra = par.First.Value.Contains('.') ? Math.Pow(10, par.First.Value.IndexOf('.') + 1 - par.First.Value.Length) : 0;
            return Math.Abs(a - b) <= Math.Max(1.01 * cifra, Math.Abs(a) * 1e-4);
        });
    }
}
