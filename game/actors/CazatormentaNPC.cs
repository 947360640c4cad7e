namespace Kuvra;

/// <summary>A storm chaser's truck: finds its way through the streets and fires probes.</summary>
public partial class CazatormentaNPC : Behaviour
{
    /// <summary>Set by the controller: the truck drives off the map.</summary>
    public bool retirada;

    /// <summary>Builds a truck. Who keeps count of them adds it to <c>KuvraMain.cazadores</c>.</summary>
    public static CazatormentaNPC Crear(Vector3 pos) => new Node("Cazatormentas", null, pos).Add<CazatormentaNPC>();
}

/// <summary>The dish on the truck's roof.</summary>
public partial class RadarGiro : Behaviour;
