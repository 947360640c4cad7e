using Xunit;

namespace Kuvra.Tests;

/// <summary>
/// A real match without a window, stepped by hand. The town is cleared unless a test wants it, so that nothing happens by
/// itself. Preferences live in memory.
/// </summary>
public sealed class PartidaDePrueba
{
    public const float DT = 1f / 60f;

    /// <summary>Loads a town by its number and plays it up to the moment in which the storm has landed.</summary>
    /// <param name="nivel">Growth of the storm, 1 to 5.</param>
    public PartidaDePrueba(int nivel = 1, int pueblo = 1, bool conPueblo = false, bool devastacion = false)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Cargar(pueblo, devastacion);
        if (!conPueblo) Vaciar();
        if (nivel > 1)
        {
            Juego.nivel = nivel;
            Tornado.SubirNivel(nivel);
        }
        Avanzar(0.1f);
    }

    /// <summary>Another match with the same preferences.</summary>
    public void Cargar(int pueblo, bool devastacion = false)
    {
        Input.Reset();
        Campania.actual = pueblo - 1;
        Campania.autoJugar = true;
        Campania.modoDevastacion = devastacion;
        KuvraMain.esReintento = true;   // no intro card to click away
        Scene.Load(Arranque.Escena);
        Avanzar(DT);                    // until here the old match is the live one
        AvanzarHasta(() => KuvraMain.I is { JuegoActivo: true }, 10f);
    }

    public KuvraMain Juego => KuvraMain.I!;
    public Tornado Tornado => Juego.tornado;

    /// <summary>Takes away everything that can be swallowed.</summary>
    public void Vaciar()
    {
        for (int i = Succionable.Todos.Count - 1; i >= 0; i--) Succionable.Todos[i].Node.DestroyNow();
        Avanzar(DT);
    }

    /// <summary>Stands something so many metres east of the storm.</summary>
    public Succionable Poner(int clase, float metros, string tipo = "Cosa", int puntos = 10)
    {
        var presa = new Node(tipo, null, Tornado.Node.Position.Flat() + metros * Vector3.UnitX).Add<Succionable>();
        presa.tipo = tipo;
        presa.clase = clase;
        presa.puntos = puntos;
        return presa;
    }

    /// <summary>Feeds the storm so many of a kind at once and waits until they are down.</summary>
    public void Tragar(string tipo, int cuantos = 1, int clase = 1, int puntos = 10, Node? quien = null)
    {
        for (int i = 0; i < cuantos; i++) Poner(clase, 40f, tipo, puntos).Absorber(quien ?? Tornado.Node);
        AvanzarHasta(() => !Succionable.Todos.Exists(s => s.absorbido), 5f);
        Avanzar(DT);                    // the match has taken note of it
    }

    /// <summary>Neither hunger nor the clock ends the match while the test looks at something else.</summary>
    public void Sanar() => Juego.fuerza = Juego.tiempoRestante = 99f;

    public void Avanzar(float segundos)
    {
        for (int i = Math.Max(1, (int)MathF.Round(segundos / DT)); i > 0; i--)
        {
            Scene.Frame(DT);
            Input.EndFrame();
            Prefs.WriteIfAsked();
        }
    }

    public void AvanzarHasta(Func<bool> listo, float segundos)
    {
        for (float t = 0f; t < segundos; t += DT)
        {
            if (listo()) return;
            Avanzar(DT);
        }
        Assert.Fail($"Nothing came of it within {segundos} seconds.");
    }

    /// <summary>Waits without starving.</summary>
    public void AvanzarSano(Func<bool> listo, float segundos) => AvanzarHasta(() => { Sanar(); return listo(); }, segundos);

    /// <summary>A key pressed and let go within one frame.</summary>
    public void Pulsar(Key tecla)
    {
        Input.Press(tecla);
        Avanzar(DT);
        Input.Release(tecla);
    }
}
