/*
 * Builds town 0 three times from a cleared scene with stage watching on and prints the stage
 * report after each build, asserting nothing, so only an exception fails it.
 */
using Kuvra.Engine;
using Xunit;

namespace Kuvra.Tests;

public class PuebloTests
{
    static Node Construir(int pueblo)
    {
        Scene.Clear();
        Campania.actual = pueblo;
        GeneradorPueblo.VigilarEtapas = true;
        var raiz = new Node("Partida");
        GeneradorPueblo.Construir(raiz);
        return raiz.Child("Pueblo")!;
    }

    [Fact]
    public void Report()
    {
        for (int i = 0; i < 3; i++)
        {
            Construir(0);
            TestContext.Current.TestOutputHelper!.WriteLine(GeneradorPueblo.InformeEtapas());
        }
    }
}
