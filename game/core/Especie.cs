using static Kuvra.GeneradorPueblo;

namespace Kuvra;

/// <summary>
/// A kind of thing that storms swallow, with all that its kind has in common. A new one is a row here, its builder, and a line
/// among what every town has at least (GeneradorPueblo.Cuotas.cs).
/// </summary>
/// <param name="clase">Size, 1 to 6.</param>
/// <param name="esMovil">Moves by itself: no wind shoves it, and it needs no room of its own.</param>
/// <param name="medio">Half the side of the ground that it covers, metres.</param>
/// <param name="terreno">Stands on a plot, at least so far from its edge, metres; small things (0) fit on a pavement too.</param>
/// <param name="cede">How far it leans away from a storm, as a share of what a tree does.</param>
/// <param name="mece">How far it sways in a breeze, likewise.</param>
/// <param name="frases">So many phrases of the announcer ("main.frase…") are about it.</param>
/// <param name="seOye">How often one of them is heard; 1 is always.</param>
/// <param name="poner">Builds one under a node, at a place; the number tells it from the others of its kind.</param>
public sealed record Especie(string tipo, int clase, int puntos, bool esMovil = false, float medio = Especie.MEDIO_CHICO, float terreno = 0f,
    float cede = 0f, float mece = 0f, int frases = 0, float seOye = 1f, Action<Node, Vector3, int>? poner = null)
{
    public const float MEDIO_CHICO = 0.45f;

    public static readonly Especie[] TODAS =
    [
        //  kind           size points
        // People and animals
        new("Vecino",        1,   25, esMovil: true, frases: 5, seOye: 0.35f, poner: (p, en, _) => Persona(p, en, SIN_CAMISETA)),
        new("Perrito",       1,   20, esMovil: true, frases: 2, poner: (p, en, _) => Perro(p, en)),
        new("Paloma",        1,   15, esMovil: true, frases: 1, seOye: 0.25f, poner: (p, en, _) => Paloma(p, en)),
        new("Oveja",         1,   25, esMovil: true, terreno: 2f, poner: (p, en, _) => Oveja(p, en)),
        new("Chancho",       2,   30, esMovil: true, terreno: 2f, poner: (p, en, _) => Chancho(p, en)),
        new("Vaca",          2,   40, esMovil: true, terreno: 2f, frases: 2, seOye: 0.5f, poner: (p, en, _) => Vaca(p, en)),

        // Street, square and garden
        new("Tacho",         1,    8, cede: 0.5f, mece: 0.1f, poner: (p, en, _) => Tacho(p, en)),
        new("Maceta",        1,   12, cede: 0.5f, mece: 0.7f, poner: (p, en, k) => Maceta(p, en, paletaFlores[k % paletaFlores.Length])),
        new("Buzon",         1,   12, cede: 0.3f, poner: (p, en, _) => Buzon(p, en)),
        new("Cartel",        1,   12, cede: 0.7f, mece: 0.25f, poner: (p, en, _) => CartelCalle(p, en, 0f)),
        new("Hidrante",      1,   12, poner: (p, en, _) => Hidrante(p, en)),
        new("Cajones",       1,   12, cede: 0.35f, poner: (p, en, _) => Cajones(p, en)),
        new("Globo",         1,   12, esMovil: true),
        new("Banco",         1,   15, poner: (p, en, k) => Banco(p, en, 90f * k)),
        new("Bici",          1,   15, cede: 0.35f, poner: (p, en, _) => BiciApoyada(p, en, 0f)),
        new("Farol",         1,   15, cede: 0.4f, mece: 0.1f, poner: (p, en, _) => Farol(p, en, conLuz: false)),
        new("Semaforo",      1,   15, poner: (p, en, _) => Semaforo(p, en)),
        new("Tendedero",     1,   18, medio: 1.3f, cede: 0.8f, mece: 0.9f, frases: 2, seOye: 0.6f, poner: (p, en, k) => Tendedero(p, en, 45f * k)),
        new("Parada",        1,   22, cede: 0.3f, mece: 0.05f, poner: (p, en, _) => ParadaColectivo(p, en, 0f)),
        new("Cabina",        1,   25, poner: (p, en, _) => Cabina(p, en)),
        new("Pelota",        1,   30, esMovil: true, frases: 1),
        new("Poste",         2,   25),
        new("Arco",          2,   35),
        new("Valla",         2,   35, medio: 2.2f, terreno: 3f, cede: 0.45f, mece: 0.05f, poner: (p, en, k) => Valla(p, en, k % 4 * 90f)),
        new("Contenedor",    2,   40, medio: 1.6f, poner: (p, en, k) => Contenedor(p, en, k % 4 * 90f)),
        new("Carrito",       2,   45, cede: 0.4f, mece: 0.05f),
        new("Fuente",        2,   50, poner: (p, en, _) => Fuente(p, en)),
        new("Estatua",       3,   95, medio: 1.2f),
        new("Obelisco",      6, 1000),

        // Country and water
        new("Juncos",        1,   10, cede: 1.35f, mece: 1.5f),
        new("Tranquera",     1,   20, medio: 1.5f, terreno: 2f, cede: 0.45f, mece: 0.05f, poner: (p, en, k) => Tranquera(p, en, k % 2 * 90f)),
        new("Arbol",         2,   20, medio: 1f, cede: 1f, mece: 1f, poner: (p, en, _) => Arbol(p, en)),
        new("Bote",          2,   45),
        new("Puente",        2,   60),
        new("TanqueAgua",    3,   70, medio: 1.6f, terreno: 4f, poner: (p, en, _) => TanqueAgua(p, en)),
        new("Muelle",        3,   85),
        new("Molino",        3,  110, medio: 1.5f, terreno: 5f, poner: (p, en, _) => Molino(p, en)),
        new("Velero",        3,  110),

        // Buildings
        new("Garaje",        3,   70, medio: 2.4f, terreno: 3.5f, poner: (p, en, k) => Garaje(p, en, k % 4 * 90f)),
        new("Kiosco",        3,   80, medio: 1.9f, frases: 2, poner: (p, en, k) => Kiosco(p, en, 90f * k)),
        new("Silo",          4,  100, frases: 1),
        new("Casa",          4,  120, medio: 2.8f, terreno: 4.5f, frases: 2, poner: (p, en, k) => Casa(p, en, 90f * k, k + 3)),
        new("Galpon",        4,  150, frases: 1),
        new("Granero",       4,  150),
        new("Chimenea",      4,  180),
        new("Iglesia",       4,  200, frases: 1),
        new("Grua",          4,  220),
        new("Edificio",      5,  250, medio: 3.2f, terreno: 5f, frases: 2,
            poner: (p, en, k) => Edificio(p, en, Campania.Actual.edificiosSuaves ? 6.5f + 0.25f * k : 9f + 0.8f * k)),

        // Vehicles
        new("Auto",          3,   60, esMovil: true, frases: 2, seOye: 0.5f),
        new("Tractor",       3,   80),
        new("Cazatormentas", 3,   90, esMovil: true),
        new("Colectivo",     4,  140, esMovil: true, frases: 2),
        new("Camion",        4,  160, poner: (p, en, _) => Camion(p, en, 0f)),
        new("Bateria",       4,  300, esMovil: true),
        new("Avion",         5,  500, esMovil: true, frases: 2),

        // What a match makes of others: the town's loot, lumps of a house
        new("Botin",         4,  250),
        new("Pedazon",       1,   25),
    ];

    static readonly Dictionary<string, Especie> porTipo = TODAS.ToDictionary(e => e.tipo);

    /// <summary>The row of a kind, if it has one.</summary>
    public static Especie? De(string? tipo) => tipo == null ? null : porTipo.GetValueOrDefault(tipo);
}
