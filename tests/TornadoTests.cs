/*
 * Drives the tornado frame by frame through Scene.Frame and checks scale, suction radius and speed
 * at each level. Poner resets the static state it depends on, builds a storm and gives it six
 * seconds to settle; the test then presses keys and moves time on with Avanzar.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The storm on an empty square, steered by its keys.</summary>
public class TornadoTests
{
    const float DT = 1f / 60f;

    static Tornado Poner(int nivel, float mitad = 2000f)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Input.Reset();
        Scene.Clear();
        Succionable.Todos.Clear();
        GeneradorPueblo.Obstructores.Clear();
        GeneradorPueblo.MITAD = mitad;
        CamaraKuvra.YAW_MUNDO = 0f;
        var t = new Node("Tornado").Add<Tornado>();
        t.Construir();
        t.SubirNivel(nivel);
        t.activo = true;
        Avanzar(6f);
        return t;
    }

    static void Avanzar(float segundos)
    {
        // Rounded, because a bare division may land just under a whole count: 0.95 s is 57 frames.
        for (int i = Calc.Round(segundos / DT); i > 0; i--)
        {
            Scene.Frame(DT);
            Input.EndFrame();
        }
    }

    static Succionable Presa(Vector3 donde, int clase)
    {
        var s = new Node("Presa", null, donde).Add<Succionable>();
        s.clase = clase;
        return s;
    }

    [Theory]
    [InlineData(1, 1.2f, 9.7f, 25.22f, 4.5f)]
    [InlineData(2, 1.584f, 10.9f, 28.34f, 6.58f)]
    [InlineData(3, 2.0909f, 12.1f, 31.46f, 9.22f)]
    [InlineData(4, 2.76f, 13.3f, 34.58f, 12.68f)]
    [InlineData(5, 3.6431f, 14.5f, 37.7f, 17.3f)]
    public void A_bigger_storm_is_faster_and_reaches_farther(int nivel, float escala, float vel, float velRafaga, float radio)
    {
        Tornado t = Poner(nivel);
        Assert.Equal(escala, t.escalaActual, 0.01f);
        Assert.Equal(radio, t.RadioSuccion, 0.01f);

        Input.Press(Key.W);
        Input.Press(Key.D);     // diagonal, and no faster for it
        Avanzar(3f);
        Assert.Equal(vel, t.velocidad.Length(), 0.02f);
        Input.Press(Key.LeftShift);
        // Measured while the gust lasts, at 2.6 times the plain speed: 9.7 gives 25.22. The key
        // stays down, yet three seconds later the speed must be back to plain.
        Avanzar(0.95f);
        Assert.Equal(velRafaga, t.velocidad.Length(), 0.1f);
        Avanzar(3f);
        Assert.Equal(vel, t.velocidad.Length(), 0.05f);
    }
}
