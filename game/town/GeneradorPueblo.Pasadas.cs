namespace Kuvra;

// Passes over the finished town.
public static partial class GeneradorPueblo
{
    public static readonly string[]
        DESAL_CUARTO = ["Manzana", "Chacra", "Club", "Plaza", "Playon", "Campo"],
        DESAL_LIBRE = ["Arbol", "Arbusto", "Palmera", "Juncos"],
        DESAL_PROP = ["Banco", "Tacho", "Contenedor", "Buzon", "Hidrante", "Maceta", "Valla", "Fardo", "Cajon", "Cajones", "Barril", "Mesa", "Carrito", "Tendedero"],
        DESAL_URBANO = ["Farol", "Semaforo", "Parada", "CartelCalle", "Cartel", "Fuente", "Estatua"],
        DESAL_OBRA = ["Casa", "Edificio", "Garaje", "Kiosco", "Galpon", "Silo", "TanqueAgua", "Granero", "Corral", "Establo", "Tinglado", "Cabina", "Iglesia", "Molino"],
        EstaticosCombinables =
        [
            "Pasto", "Horizonte", "Montania", "MontaniaChica", "CalleH", "CalleV", "CalleUnica", "LineaCalle", "VeredaH1", "VeredaH2",
            "VeredaV1", "VeredaV2", "Vereda1", "Vereda2", "Cordon", "SenderoPlaza", "PisoPlaza", "SendaX", "SendaZ", "Cinturon",
        ];

    public static readonly List<Mesh> mallasCombinadas = [];
    public static readonly List<Material> materialesHorneados = [];

    public static bool EmpiezaCon(string nombre, IReadOnlyList<string> lista) => false;
    public static void DesalinearPueblo(Node raiz) { }
    public static void SubdividirLosasParaCurva(Node mundo) { }
    public static Mesh CuboSubdividido(int n) => new();
    public static Mesh PlanoSubdividido() => new();
    public static void CompactarEstaticos(Node mundo) { }
    public static bool EsCombinable(string nombre) => false;
}
