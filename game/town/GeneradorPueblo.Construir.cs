namespace Kuvra;

// The build of a town, from the empty scene to the last flower.
public static partial class GeneradorPueblo
{
    public static void Construir(Node raiz)
    {
        MITAD = 34f;
        CallesCoords.Clear();
        CallesCoords.Add(0f);
        var mundo = new Node("Pueblo", raiz);

        Fabrica.Prim(Shape.Cube, "Pasto", mundo, Fabrica.Lit(new Color(0.5f, 0.75f, 0.4f)), new(0f, -0.05f, 0f), Vector3.Zero, new(72f, 0.1f, 72f));
        for (int i = 0; i < 54; i++)
        {
            int clase = i % 6 + 1;
            float lado = 0.4f + 0.45f * clase, angulo = 2.4f * i, lejos = 3f + 4f * MathF.Sqrt(i);
            var cubo = Fabrica.Prim(Shape.Cube, "Caja", mundo, Fabrica.Lit(paletaEdificios[i % 10]),
                new(Calc.Cos(angulo) * lejos, lado / 2f, Calc.Sin(angulo) * lejos), Vector3.Zero, new(lado));
            var s = cubo.Add<Succionable>();
            s.tipo = "Cajones";
            s.clase = clase;
            s.puntos = 10 * clase;
        }
    }
}
