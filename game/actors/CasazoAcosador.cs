namespace Kuvra;

/// <summary>A house that comes down in a high arc, with its mark on the ground.</summary>
public partial class CasazoAcosador : Behaviour
{
    public const float ALTURA_ARCO = 14f;

    /// <summary>In the air.</summary>
    public bool activo;

    /// <summary>A shell to keep and fire again and again.</summary>
    public static CasazoAcosador Crear(Mesh mallaAnillo, Mesh mallaSombra, Material matAnillo, Material matSombra) =>
        new Node("CasazoAcosador").Add<CasazoAcosador>();

    public void Disparar(Vector3 origen, Vector3 destino, float dur, float dmg, string tipo) { }
    public void Apagar() { }
}
