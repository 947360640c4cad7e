namespace Kuvra;

/// <summary>What the program, the tests and the tools need before the first scene, and the scene itself.</summary>
public static class Arranque
{
    /// <summary>
    /// Culture, art, and what comes by itself with every scene; the shaders are there from the beginning.
    /// Opens nothing on disk and may be called again.
    /// </summary>
    public static void Preparar()
    {
        System.Globalization.CultureInfo.DefaultThreadCurrentCulture = System.Globalization.CultureInfo.InvariantCulture;
        System.Globalization.CultureInfo.CurrentCulture = System.Globalization.CultureInfo.InvariantCulture;
        Arte.Registrar();
        VientoMundo.Arrancar();
    }

    /// <summary>One node with the match; the match builds the rest, which takes a moment. For <see cref="Scene.Load"/>.</summary>
    public static void Escena()
    {
        FrameLoop.ShowNow(HudKuvra.DibujarEspera);
        GeneradorPueblo.SoltarHorneado();
        FrameLoop.LetGo(hasTime: true);
        new Node("Kuvra").Add<KuvraMain>();
    }
}
