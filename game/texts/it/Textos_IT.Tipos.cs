/*
 * Gives the Italian word for each kind of thing the tornado meets, in two forms so that a sentence
 * can speak of one or of several. Cargar hands this table to Textos.Leer as an argument of its
 * own, apart from the list of ordinary texts, because a row here carries a pair and not a single
 * value. The keys are shared vocabulary: the same Spanish words turn up as parts of longer keys in
 * other tables, for instance in the names of the golden loot.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// The bar splits a row, so tacho gives BIDONE for one and BIDONI for several. Both sides are
    /// filled even when the word does not change, as with AUTO, GRU and CAMION, or when Italian has
    /// only the plural in use here, as with GIUNCHI. The key's own number means nothing: cajones is
    /// plural in Spanish, yet its first form is the singular CASSA. Keys are single words without
    /// spaces, such as tanqueagua, while a form may have several, as in BUCA DELLE LETTERE. The
    /// spaces around the bar only line up the columns.
    /// </summary>
    const string TIPOS = """
        # singular | plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         VASO               | VASI
        vecino         VICINO             | VICINI
        paloma         PICCIONE           | PICCIONI
        tacho          BIDONE             | BIDONI
        farol          LAMPIONE           | LAMPIONI
        tendedero      STENDINO           | STENDINI
        banco          PANCHINA           | PANCHINE
        arbol          ALBERO             | ALBERI
        perrito        CUCCIOLO           | CUCCIOLI
        vaca           MUCCA              | MUCCHE
        chancho        MAIALE             | MAIALI
        oveja          PECORA             | PECORE
        auto           AUTO               | AUTO
        kiosco         CHIOSCO            | CHIOSCHI
        casa           CASA               | CASE
        colectivo      AUTOBUS            | AUTOBUS
        edificio       PALAZZO            | PALAZZI
        cazatormentas  PICK-UP            | PICK-UP
        cabina         CABINA             | CABINE
        cajones        CASSA              | CASSE
        tranquera      CANCELLO           | CANCELLI
        poste          PALO               | PALI
        valla          STECCATO           | STECCATI
        contenedor     CONTAINER          | CONTAINER
        bote           BARCA              | BARCHE
        velero         VELIERO            | VELIERI
        molino         MULINO             | MULINI
        garaje         GARAGE             | GARAGE
        tanqueagua     SERBATOIO          | SERBATOI
        semaforo       SEMAFORO           | SEMAFORI
        hidrante       IDRANTE            | IDRANTI
        estatua        STATUA             | STATUE
        iglesia        CHIESA             | CHIESE
        chimenea       CIMINIERA          | CIMINIERE
        parada         FERMATA            | FERMATE
        buzon          BUCA DELLE LETTERE | BUCHE DELLE LETTERE
        cartel         CARTELLO           | CARTELLI
        fuente         FONTANA            | FONTANE
        arco           PORTA              | PORTE
        puente         PONTE              | PONTI
        muelle         MOLO               | MOLI
        juncos         GIUNCHI            | GIUNCHI
        silo           SILO               | SILI
        galpon         CAPANNONE          | CAPANNONI
        granero        FIENILE            | FIENILI
        grua           GRU                | GRU
        tractor        TRATTORE           | TRATTORI
        camion         CAMION             | CAMION
        carrito        CARRETTO           | CARRETTI
        bici           BICI               | BICI
        globo          PALLONCINO         | PALLONCINI
        pelota         PALLONE            | PALLONI
        avion          AEREO              | AEREI
        obelisco       OBELISCO           | OBELISCHI
        botin          BOTTINO            | BOTTINI
        bateria        TORRETTA           | TORRETTE
        pedazon        PEZZONE            | PEZZONI
        pedacito       PEZZETTO           | PEZZETTI
        cosa           COSA               | COSE
        """;
}
