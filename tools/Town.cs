namespace Kuvra.Tools;

/// <summary>
/// Builds a town twice and prints random state, objects and time after every stage. Compare the tables of two versions:
/// the first line that differs names the stage with a draw too many.
/// </summary>
static class Town
{
    public static int Run(Options options)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Campania.actual = options.Town() - 1;
        Campania.modoDevastacion = options.Has("stop");
        Campania.PrepararGira(options.Stop() - 1);
        GeneradorPueblo.VigilarEtapas = true;
        for (int i = 0; i < 2; i++)
        {
            Scene.Clear();
            GeneradorPueblo.Construir(new Node("Town"));
            Console.WriteLine(GeneradorPueblo.InformeEtapas());
        }
        foreach (var kind in Succionable.Todos.Where(s => s.Alive()).CountBy(s => s.tipo).OrderBy(k => k.Key, StringComparer.Ordinal))
            Console.Write($"{kind.Key} {kind.Value}  ");
        Console.WriteLine();
        return 0;
    }
}
