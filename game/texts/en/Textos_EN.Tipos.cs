/*
 * Supplies the English name of each kind of thing on the map, in singular and plural, as one block
 * of text. The key is a Spanish word and what follows it is the wording shown to the player, so
 * translating means changing the right-hand columns and leaving the first one alone. Cargar hands
 * this block to Textos.Leer as an argument of its own, apart from the list of message blocks,
 * because its rows hold two forms where theirs hold a single text.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// Names may contain spaces, as in TRAFFIC LIGHT | TRAFFIC LIGHTS, so the first gap ends the
    /// key and the bar, not a space, parts the two forms. Words that don't change still fill both
    /// columns: SHEEP | SHEEP, REEDS | REEDS, LOOT | LOOT. A key's own number says nothing about
    /// its columns, since cajones looks plural yet gives CRATE first. Keys are one unaccented word;
    /// a space inside one would push its second half into the singular.
    /// </summary>
    const string TIPOS = """
        # singular | plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         FLOWERPOT     | FLOWERPOTS
        vecino         NEIGHBOR      | NEIGHBORS
        paloma         PIGEON        | PIGEONS
        tacho          TRASH CAN     | TRASH CANS
        farol          LAMPPOST      | LAMPPOSTS
        tendedero      CLOTHESLINE   | CLOTHESLINES
        banco          BENCH         | BENCHES
        arbol          TREE          | TREES
        perrito        PUPPY         | PUPPIES
        vaca           COW           | COWS
        chancho        PIG           | PIGS
        oveja          SHEEP         | SHEEP
        auto           CAR           | CARS
        kiosco         KIOSK         | KIOSKS
        casa           HOUSE         | HOUSES
        colectivo      BUS           | BUSES
        edificio       BUILDING      | BUILDINGS
        cazatormentas  PICKUP        | PICKUPS
        cabina         PHONE BOOTH   | PHONE BOOTHS
        cajones        CRATE         | CRATES
        tranquera      GATE          | GATES
        poste          POLE          | POLES
        valla          FENCE         | FENCES
        contenedor     CONTAINER     | CONTAINERS
        bote           BOAT          | BOATS
        velero         SAILBOAT      | SAILBOATS
        molino         WINDMILL      | WINDMILLS
        garaje         GARAGE        | GARAGES
        tanqueagua     WATER TANK    | WATER TANKS
        semaforo       TRAFFIC LIGHT | TRAFFIC LIGHTS
        hidrante       HYDRANT       | HYDRANTS
        estatua        STATUE        | STATUES
        iglesia        CHURCH        | CHURCHES
        chimenea       CHIMNEY       | CHIMNEYS
        parada         BUS STOP      | BUS STOPS
        buzon          MAILBOX       | MAILBOXES
        cartel         SIGN          | SIGNS
        fuente         FOUNTAIN      | FOUNTAINS
        arco           GOAL          | GOALS
        puente         BRIDGE        | BRIDGES
        muelle         PIER          | PIERS
        juncos         REEDS         | REEDS
        silo           SILO          | SILOS
        galpon         WAREHOUSE     | WAREHOUSES
        granero        GRANARY       | GRANARIES
        grua           CRANE         | CRANES
        tractor        TRACTOR       | TRACTORS
        camion         TRUCK         | TRUCKS
        carrito        CART          | CARTS
        bici           BIKE          | BIKES
        globo          BALLOON       | BALLOONS
        pelota         BALL          | BALLS
        avion          PLANE         | PLANES
        obelisco       OBELISK       | OBELISKS
        botin          LOOT          | LOOT
        bateria        TURRET        | TURRETS
        pedazon        CHUNK         | CHUNKS
        pedacito       BIT           | BITS
        cosa           THING         | THINGS
        """;
}
