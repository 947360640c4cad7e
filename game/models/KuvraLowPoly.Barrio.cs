namespace Kuvra;

// Neighbourhood props: garage, kiosk, bus shelter, telephone box.
public static partial class KuvraLowPoly
{
    public static Node GarajeLP(Node padre, Vector3 pos, float rotY) => new("Garaje", padre, pos);
    public static Node KioscoLP(Node padre, Vector3 pos, float rotY, Color colVentana) => new("Kiosco", padre, pos);
    public static Node ParadaColectivoLP(Node padre, Vector3 pos, float rotY) => new("Parada", padre, pos);
    public static Node CabinaLP(Node padre, Vector3 pos) => new("Cabina", padre, pos);
}
