/*
 * Declares, as partial methods without a body, the block-built pieces that a builder can hang from
 * a node. They are void, private and free of out parameters, which is what lets C# accept them
 * alone. Where one has no body, its call is dropped together with the evaluation of its arguments,
 * so a die rolled or a counter raised inside an argument list would not move either. Nothing is
 * returned, so a caller cannot tell whether a piece was built.
 */
namespace Kuvra;

// What the builders call in the block-built town. A line goes when its body arrives; until then the call vanishes.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// A body must repeat the parameter types exactly and say partial for as long as this line
    /// stays; a plain method with the same signature beside it would not compile.
    /// </summary>
    static partial void GarajeDeBloques(Node padre, Vector3 pos, float rotY);
    static partial void SiloDeBloques(Node padre, Vector3 pos);
    static partial void GalponDeBloques(Node padre, Vector3 pos);
    static partial void TanqueDeBloques(Node padre, Vector3 pos);
    static partial void MolinoDeBloques(Node padre, Vector3 pos);
    static partial void ChimeneaDeBloques(Node padre, Vector3 pos, bool humo);
    static partial void GruaDeBloques(Node padre, Vector3 pos, int semilla);
    static partial void GraneroDeBloques(Node padre, Vector3 pos, float rotY, int semilla);
    static partial void CasaDeBloques(Node padre, Vector3 pos, float rotY, int semilla, float escala);
    static partial void KioscoDeBloques(Node padre, Vector3 pos, float rotY);
    static partial void EstatuaDeBloques(Node padre, Vector3 pos, int variante);
    static partial void EdificioDeBloques(Node padre, Vector3 pos, float alto, int semilla, int idxColor);
    static partial void DetallarCasaDeBloques(Node casa, int semilla);
    static partial void PosteDeBloques(Node farol);
    static partial void CabinaDeBloques(Node padre, Vector3 pos);
    static partial void ParadaDeBloques(Node padre, Vector3 pos, float rotY);
    static partial void ContenedorDeBloques(Node padre, Vector3 pos, float rotY);
    static partial void FuenteDeBloques(Node padre, Vector3 pos);
    static partial void SembrarFloresDeBloques(Node mundo, int radio);
    static partial void PersonaDeBloques(Node raiz, Vector3 pos, Color remera, Color piel);
    static partial void AnimalDeBloques(Node raiz, string tipo, Vector3 pos, int variante);
    static partial void ArbolDeBloques(Node padre, Vector3 pos);
    static partial void PinoDeBloques(Node padre, Vector3 pos, int semilla, bool sombra);
    static partial void CabaniaDeBloques(Node padre, Vector3 pos, float rotY, int semilla);
    static partial void PlazaDeBloques(Node parent, Vector3 centro);
    static partial void CanchaDeBloques(Node parent, Vector3 centro);
    static partial void IglesiaDeBloques(Node manzana);
    static partial void BancoDeBloques(Node padre, Vector3 pos, float rotY);
    static partial void CinturonDeBloques(Node mundo);
    static partial void TendederoDeBloques(Node padre, Vector3 pos, float rotY, Color[] ropa);
    static partial void FrenteDeBloques(Node manzana, Vector3 centro, int semilla);
}

public static partial class DecoUrbana
{
    /// <summary>
    /// Apart from its extra parameters, this belongs to another class than the two methods of the
    /// same name in GeneradorPueblo, so a body written there does not serve calls made here.
    /// </summary>
    static partial void ArbolDeBloques(Node padre, Vector3 pos, int especie, Az r);
    static partial void ComercioDeBloques(Node padre, Vector3 pos, float rotY, int semilla);
}
