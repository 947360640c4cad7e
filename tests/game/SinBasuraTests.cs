/*
 * Measures how many bytes each frame allocates while one kind of enemy is about. It sets up a
 * match, brings in the enemy, steps 1200 frames and compares the thread's allocation counter
 * before and after each Scene.Frame.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>Steady play leaves no garbage: a collection in the middle of a chase is a stutter.</summary>
public class SinBasuraTests
{
    [Theory]
    [InlineData("rival", 9)]
    [InlineData("stalker", 47)]
    [InlineData("trucks", 14)]
    [InlineData("guardian", 10)]
    [InlineData("colossus", 60)]
    public void Most_frames_with_enemies_around_allocate_nothing(string quien, int pueblo)
    {
        var partida = new PartidaDePrueba(nivel: 3, pueblo: pueblo, conPueblo: true);
        KuvraMain m = partida.Juego;
        m.bossYaInvocado = true;
        partida.Tornado.activo = false;
        switch (quien)
        {
            case "rival": m.SpawnearRival(); break;
            case "stalker": PamperoAcosador.Invocar(m); break;
            case "guardian": PamperoNegro.InvocarMini(m, 2); break;
            case "colossus": PamperoNegro.InvocarBanda(m, 0, 1, 90f, 0.78f, 5.2f, 7.6f, 0, false, PamperoNegro.COLOSAL); break;
        }
        int limpios = 0, todos = 0;
        long basura = 0;
        for (int i = 0; i < 1200; i++)
        {
            // Refilled before each frame so that neither hunger nor the clock ends the match
            // during the measurement. Trucks have no case in the switch above: for them the heat
            // is held at 5.
            m.fuerza = m.tiempoRestante = 99f;
            m.calor = quien == "trucks" ? 5f : 0f;
            // The counter covers this thread only, and Input.EndFrame lies outside the measured
            // span.
            long antes = GC.GetAllocatedBytesForCurrentThread();
            Scene.Frame(PartidaDePrueba.DT);
            long nueva = GC.GetAllocatedBytesForCurrentThread() - antes;
            Input.EndFrame();
            if (i < 300) continue;                                       // meshes, materials and lists grow at first
            todos++;
            if (nueva == 0) limpios++;
            basura += nueva;
        }
        // 900 frames count after the first 300, so at least 811 must be clean.
        Assert.True(limpios > 0.9f * todos, $"{limpios} of {todos} frames, {basura / todos} bytes each");
    }
}
