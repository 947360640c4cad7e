namespace Kuvra;

public static partial class GeneradorPueblo
{
    const int LUCES_MAXIMAS = 14;   // point lights of lamps in a town; every one costs each frame

    /// <param name="soloTarde">Counts against the town's budget, and is left out when that is spent.</param>
    public static void LuzPuntual(Node padre, bool soloTarde, Vector3 posLocal, Color col, float rango, float intensidad)
    {
        if (soloTarde)
        {
            if (lucesPuntuales >= LUCES_MAXIMAS) return;
            lucesPuntuales++;
        }
        PonerLuz("LuzPuntual", padre, posLocal, col, rango, intensidad);
    }

    static void PonerLuz(string nombre, Node padre, Vector3 posLocal, Color col, float rango, float intensidad)
    {
        var luz = new Node(nombre, padre, posLocal).Add<Light>();
        luz.Kind = LightKind.Point;
        luz.Color = col;
        luz.Range = rango;
        luz.Intensity = intensidad;
    }

    /// <param name="conLuz">Adds a light beyond the budget: the lamp of the town with a single street.</param>
    public static void Farol(Node padre, Vector3 pos, bool conLuz)
    {
        var foco = new Vector3(0f, 3.4f, 0f);
        Node raiz = Fabrica.Vacio("Farol", padre, pos);
        if (KuvraLowPoly.Activo) KuvraLowPoly.Place("FarolFundicion", raiz, Vector3.Zero, KuvraLowPoly.ParkLantern());
        else PosteDeBloques(raiz);
        Material encendido = Fabrica.Emisivo(new(1f, 0.85f, 0.45f), new(1f, 0.8f, 0.35f), 1.2f);
        raiz.Bloque("Foco", encendido, foco.X, foco.Y, foco.Z, 0.17, 0.29, 0.17);
        HazDeLuz(raiz, foco);
        LuzPuntual(raiz, soloTarde: true, new(0f, 3.2f, 0f), new(1f, 0.8f, 0.52f), rango: 7f, intensidad: 1.5f);
        if (conLuz) PonerLuz("Luz", raiz, new(0f, 3.3f, 0f), new(1f, 0.82f, 0.5f), rango: 10f, intensidad: 1.8f);
        raiz.Tragable("Farol");
    }
}
