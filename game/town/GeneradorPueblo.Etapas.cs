using System.Diagnostics;
using System.Text;

namespace Kuvra;

// A fingerprint after each stage of the build. When two builds of one seed differ, the first line that differs names
// the stage with the draw too many.
public static partial class GeneradorPueblo
{
    /// <summary>One stage: draws so far, state of the random stream, objects so far, milliseconds it took.</summary>
    public readonly record struct EtapaHecha(string Nombre, long Sorteos, ulong Azar, int Objetos, double Ms)
    {
        public override string ToString() => $"{Nombre,-26}{Sorteos,8} draws  {Azar:x16}{Objetos,8} objects{Ms,9:0.0} ms";
    }

    /// <summary>Counting objects costs a walk through the town, so somebody has to ask for it.</summary>
    public static bool VigilarEtapas;
    public static readonly List<EtapaHecha> Etapas = [];
    static long sorteosAntes, relojEtapa, relojPueblo;
    static string? etapaEnCurso;

    static void EmpezarEtapas()
    {
        Etapas.Clear();
        etapaEnCurso = null;
        sorteosAntes = Rng.Draws;
        relojPueblo = relojEtapa = Stopwatch.GetTimestamp();
    }

    /// <summary>The heading of the steps that follow; the stage before ends here.</summary>
    static void Etapa(Node mundo, string nombre)
    {
        AnotarEtapa(mundo);
        etapaEnCurso = nombre;
    }

    static void AnotarEtapa(Node mundo)
    {
        if (!VigilarEtapas || etapaEnCurso == null) return;
        double ms = Stopwatch.GetElapsedTime(relojEtapa).TotalMilliseconds;
        Etapas.Add(new(etapaEnCurso, Rng.Draws - sorteosAntes, Rng.State, Contar(mundo), ms));
        relojEtapa = Stopwatch.GetTimestamp();

        static int Contar(Node n)
        {
            int cuantos = 1;
            foreach (Node hijo in n) cuantos += Contar(hijo);
            return cuantos;
        }
    }

    static void TerminarEtapas(Node mundo)
    {
        AnotarEtapa(mundo);
        Log.Info($"[PERF] pueblo {semPueblo}, radio {radioActual}: {Stopwatch.GetElapsedTime(relojPueblo).TotalMilliseconds:0} ms");
    }

    /// <summary>The stages of the last watched build as a table.</summary>
    public static string InformeEtapas()
    {
        var texto = new StringBuilder();
        foreach (EtapaHecha e in Etapas) texto.AppendLine(e.ToString());
        return texto.ToString();
    }
}
