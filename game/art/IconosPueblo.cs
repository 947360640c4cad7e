using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// Everything that a storm can swallow, as a toy: the face of animals and people, the side of vehicles, the front of buildings.
/// Each stands with its foot at 35 below the middle, so that a row of them stands on one ground.
/// </summary>
static partial class IconosPueblo
{
    const int LADO = 256;   // texels of a tile, which is shown at up to 230 pixels on a 4K screen

    // The tile tells the size: mint, sky, lilac, apricot, pink, gold.
    static readonly Color[] FONDOS =
    [
        new(0.62f, 0.90f, 0.72f), new(0.56f, 0.84f, 0.98f), new(0.78f, 0.72f, 0.98f),
        new(1.00f, 0.78f, 0.50f), new(1.00f, 0.62f, 0.66f), new(1.00f, 0.86f, 0.40f),
    ];

    static readonly Color
        TINTA   = Juguete.TINTA,             ROJO     = new(0.95f, 0.36f, 0.33f),  NARANJA = new(1f, 0.62f, 0.26f),
        YEMA    = new(1f, 0.80f, 0.28f),     VERDE    = new(0.38f, 0.76f, 0.34f),  AZUL    = new(0.30f, 0.58f, 0.92f),
        TURQUESA = new(0.28f, 0.74f, 0.76f), PUERTA   = new(0.16f, 0.58f, 0.64f),  ROSA    = new(1f, 0.55f, 0.66f),
        LECHE   = new(1f, 0.96f, 0.87f),     NIEVE    = new(1f, 0.98f, 0.95f),     PIEDRA  = new(0.86f, 0.82f, 0.78f),
        MADERA  = new(0.93f, 0.60f, 0.31f),  TABLA    = new(1f, 0.78f, 0.46f),     MARRON  = new(0.62f, 0.40f, 0.24f),
        ACERO   = new(0.70f, 0.78f, 0.88f),  HIERRO   = new(0.42f, 0.50f, 0.62f),  CARBON  = new(0.33f, 0.36f, 0.46f),
        VIDRIO  = new(0.75f, 0.945f, 1f),    AGUA     = new(0.36f, 0.74f, 0.96f),  LUZ     = new(1f, 0.90f, 0.45f);

    /// <summary>By type.</summary>
    static readonly Dictionary<string, Func<Juguete>> TODOS = new()
    {
        // people and animals
        ["Vecino"] = Vecino, ["Perrito"] = Perrito, ["Vaca"] = Vaca, ["Oveja"] = Oveja, ["Chancho"] = Chancho, ["Paloma"] = Paloma,
        // the street
        ["Tacho"] = Tacho, ["Banco"] = Banco, ["Maceta"] = Maceta, ["Farol"] = Farol, ["Poste"] = Poste, ["Semaforo"] = Semaforo,
        ["Hidrante"] = Hidrante, ["Buzon"] = Buzon, ["Cabina"] = Cabina, ["Cartel"] = Cartel, ["Valla"] = Valla, ["Parada"] = Parada,
        ["Tendedero"] = Tendedero, ["Cajones"] = Cajones, ["Tranquera"] = Tranquera, ["Carrito"] = Carrito,
        ["Fuente"] = Fuente, ["Estatua"] = Estatua,
        // what grows, flies and bounces
        ["Arbol"] = Arbol, ["Juncos"] = Juncos, ["Globo"] = Globo, ["Pelota"] = Pelota, ["Arco"] = Arco,
        // vehicles and boats
        ["Auto"] = Auto, ["Colectivo"] = Colectivo, ["Camion"] = Camion, ["Cazatormentas"] = Cazatormentas,
        ["Bici"] = Bici, ["Bote"] = Bote, ["Velero"] = Velero, ["Avion"] = Avion,
        // buildings and works
        ["Casa"] = Casa, ["Edificio"] = Edificio, ["Kiosco"] = Kiosco, ["Garaje"] = Garaje, ["Iglesia"] = Iglesia,
        ["Galpon"] = Galpon, ["Silo"] = Silo, ["Molino"] = Molino, ["TanqueAgua"] = TanqueAgua, ["Chimenea"] = Chimenea,
        ["Contenedor"] = Contenedor, ["Muelle"] = Muelle, ["Puente"] = Puente, ["Obelisco"] = Obelisco, ["Bateria"] = Bateria,
        // loot and leftovers
        ["Botin"] = Botin, ["Pedazon"] = Pedazon, ["Pedacito"] = Pedacito, ["Cosa"] = Cosa,
    };

    public static IEnumerable<string> Tipos => TODOS.Keys;

    /// <summary>The toy alone, in a field of 100.</summary>
    public static Juguete Solo(string tipo) => TODOS[tipo]();

    /// <summary>On the tile of its size. It fills the square; whoever draws it rounds the corners.</summary>
    public static Texture Ficha(string tipo, int clase) => Cuadro.Pintar("icono_" + tipo, LADO, LADO, LADO / 100f, lienzo =>
    {
        Color fondo = FONDOS[clase - 1], piso = Color.Lerp(fondo, fondo * new Color(0.72f, 0.70f, 0.78f), 0.75f);
        lienzo.Translate(50f, 50f);
        lienzo.LlenarBajando(Caja(-51f, -51f, 102f, 102f), -50f, 50f, fondo.Claro(0.38f), fondo);
        lienzo.Llenar(Ovalo(0f, 48f, 78f, 20f), piso);
        lienzo.Llenar(Caja(-51f, -51f, 102f, 4f), Color.White.WithAlpha(0.75f));
        lienzo.Llenar(Caja(-51f, 46f, 102f, 5f), fondo * new Color(0.55f, 0.50f, 0.60f, 0.9f));
        lienzo.Scale(0.93f);
        TODOS[tipo]().Dibujar(lienzo);
    });

    public static Texture Suelto(string tipo) => Cuadro.Pintar("juguete_" + tipo, LADO, LADO, LADO / 100f, lienzo =>
    {
        lienzo.Translate(50f, 49f);
        lienzo.Scale(0.96f);
        TODOS[tipo]().Dibujar(lienzo);
    });

    static Juguete Nuevo() => Juguete.DelPueblo();
}
