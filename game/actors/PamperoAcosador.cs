namespace Kuvra;

/// <summary>The storm that stalks the player in the towns to survive, and bombards him with houses from afar.</summary>
public partial class PamperoAcosador : Behaviour
{
    public const int NIVEL_PRIMERO = 7, NIVEL_ULTIMO = 57;      // towns between which it grows harder
    public const int F_LLEGANDO = 0, F_ACOSANDO = 1, F_YENDOSE = 2;

    /// <summary>How hard it is in one town.</summary>
    public struct Perfil
    {
        public float cadencia, telegrafo, tVuelo, dmg, escala, prediccion, radioOrbita;
        public int claseCasa;
        public bool doble;
    }

    /// <summary>The one that is there, or none.</summary>
    public static PamperoAcosador? I;

    public int fase = F_LLEGANDO;
    public Perfil perfil;
    public float escala = 0.15f;                                // the camera frames it by this
    public Vector3 velocidad;

    /// <param name="nivel">The town's number, from 1.</param>
    public static Perfil PerfilDe(int nivel) => default;
    public static bool CorrespondeEnEsteNivel() => false;
    public static bool CasazoEnVuelo => false;
    public float EscalaPublica => escala;

    /// <summary>The one that is there already, or a new one near the player.</summary>
    public static PamperoAcosador? Invocar(KuvraMain m) => null;
    public static void Retirar(KuvraMain m) { }
    public void PresaAgarrada(Succionable s) { }
    public void SoltarPedazon(KuvraMain m, Vector3 pos) { }
    public void ApagarArmas() { }
}
