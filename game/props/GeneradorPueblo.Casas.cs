namespace Kuvra;

// Houses, kiosk, tall buildings, statue, and the residential block that is laid out by hand.
public static partial class GeneradorPueblo
{
    /// <summary>What shines out of shops.</summary>
    public static readonly Color colVentana = Paleta.Crema;

    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla, float escala) => KuvraLowPoly.House(padre, pos, rotY, semilla, escala);
    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla) => Casa(padre, pos, rotY, semilla, 1f);

    /// <summary>A house that will fall from the sky.</summary>
    public static Node CasaCaida(Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("CasaMunicionCaida", BuscarPueblo(), pos);
        float giro = Rng.Range(0f, 360f);
        Casa(raiz, Vector3.Zero, giro, Rng.Range(0, 99999));
        return raiz;
    }

    static Node? BuscarPueblo()
    {
        foreach (Node raiz in Scene.Roots)
            if ((raiz.Name == "Pueblo" ? raiz : raiz.Child("Pueblo")) is { } pueblo) return pueblo;
        return null;
    }

    public static void Kiosco(Node padre, Vector3 pos, float rotY) => KuvraLowPoly.KioscoLP(padre, pos, rotY, colVentana);

    public static void ManzanaResidencialDisenada(Node padre, Vector3 centro, int semilla, bool borde) { }
    public static void Edificio(Node padre, Vector3 pos, float alto) { }
    public static void Edificio(Node padre, Vector3 pos, float alto, int semilla, int idxColor) { }
    public static void Estatua(Node padre, Vector3 pos, int variante) { }
}
