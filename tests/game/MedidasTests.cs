using System.Text.RegularExpressions;
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Whatever slips in a model or in the build of a town is seen here: walls through a roof, a car without wheels, a kind that is gone.</summary>
public sealed partial class MedidasTests
{
    const int CONTADAS = 12;    // lines that a failure shows

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Numero();

    [Fact]
    public void Every_model_and_every_town_is_made_of_what_it_was()
    {
        Dictionary<string, string> antes = PorNombre(File.ReadLines(Path.Combine(AppContext.BaseDirectory, "measures.txt"))), ahora = PorNombre(Measures.All());
        string[] cambios = [.. antes.Keys.Union(ahora.Keys).Where(n => !Iguales(antes.GetValueOrDefault(n, ""), ahora.GetValueOrDefault(n, "")))
            .Select(n => $"{n}\n  was {antes.GetValueOrDefault(n, "not there")}\n  is  {ahora.GetValueOrDefault(n, "not there")}")];
        Assert.True(cambios.Length == 0, $"{cambios.Length} have changed. If that is meant: "
            + "dotnet run --project tools -- prints --measures tests/measures.txt\n" + string.Join('\n', cambios.Take(CONTADAS)));
    }

    static Dictionary<string, string> PorNombre(IEnumerable<string> lineas) => lineas.Select(l => l.Split(": ", 2)).ToDictionary(l => l[0], l => l[1]);

    /// <summary>The same words, and numbers that differ by no more than their last digit or a ten-thousandth.</summary>
    static bool Iguales(string una, string otra)
    {
        if (una == otra) return true;
        if (Numero().Replace(una, "#") != Numero().Replace(otra, "#")) return false;
        return Numero().Matches(una).Zip(Numero().Matches(otra)).All(par =>
        {
            double a = double.Parse(par.First.Value), b = double.Parse(par.Second.Value);
            double cifra = par.First.Value.Contains('.') ? Math.Pow(10, par.First.Value.IndexOf('.') + 1 - par.First.Value.Length) : 0;
            return Math.Abs(a - b) <= Math.Max(1.01 * cifra, Math.Abs(a) * 1e-4);
        });
    }
}
