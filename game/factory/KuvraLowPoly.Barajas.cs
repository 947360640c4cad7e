namespace Kuvra;

/// <summary>Decks that deal the catalogue's buildings, so that neighbours differ.</summary>
public static partial class KuvraLowPoly
{
    public static readonly string[] TIPOS_CASA_BLENDER = ["casa_cartoon", "casa_galeria", "casa_mirador", "casa_chalet"];
    public static readonly string[] TIPOS_CABANIA_BLENDER = ["cabania_alpina", "cabania_tronco", "cabania_piedra", "cabania_campo"];
    public static readonly string[] CIVICOS_BLENDER = ["municipalidad", "escuela", "hospital", "bomberos", "banco", "cine"];
    public static readonly string[] REPETIBLES_URBANOS = ["hotel", "balcones", "esquinero", "obra", "torre", "oficinas"];
    public static readonly string[] REPETIBLES_RURALES = ["hotel", "balcones", "esquinero", "obra"];
    public static readonly string[] COMERCIOS_BLENDER = ["comercio", "farmacia", "cafeteria", "restaurante", "heladeria", "libreria"];
    public static readonly string[] TIPOS_GRANERO_BLENDER = ["granero", "establo", "tambo"];

    static int semBarajas;
    static readonly List<string> barajaEdif = new(24), barajaCom = new(8);
    static int posEdif, vueltaEdif, posCom, vueltaCom;
    static string? edifPrevio1, edifPrevio2;

    /// <summary>Barns are dealt in turn by their maker.</summary>
    public static int turnoGranero;
    static string? casaPrevia, cabPrevia;
    static int casaVarPrevia = -1, cabVarPrevia = -1;

    public static bool PerfilRuralBlender => false;

    /// <summary>At the start of every town, before any model is placed.</summary>
    public static void ReiniciarBarajas(int semPueblo) { }
    public static void Barajar(List<string> l, int sem) { }

    public static bool ElegirSinRepetir(string[] tipos, int seed, ref string? previo, ref int varPrevia, out string? tipo, out int variante)
    {
        tipo = null;
        variante = 0;
        return false;
    }

    public static string? SiguienteEdificio() => null;
    public static int PisosDe(string tipo, float height) => 0;
    public static float MirarCamara(float rotacionCalle, int sorteo, Node? parent) => GiroCamara(rotacionCalle, sorteo, parent);
    public static float GiroCamara(float rotLocal, int sorteo, Node? parent) => rotLocal;
    public static bool EdificioBlender(Node? parent, Vector3 pos, int seed, float height, out Node? go) { go = null; return false; }
    public static bool ComercioBlender(Node? parent, Vector3 pos, int seed, out Node? go) { go = null; return false; }
    public static bool CasaBlender(Node? parent, Vector3 pos, float rotation, int seed, float scale, out Node? go) { go = null; return false; }
    public static bool CabaniaBlender(Node? parent, Vector3 pos, float rotation, int seed, float scale, out Node? go) { go = null; return false; }
    public static Node? CabaniaDelBosque(Node? parent, Vector3 pos, float rotY, int semilla) => null;
}
