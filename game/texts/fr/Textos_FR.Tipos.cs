/*
 * Supplies the French singular and plural nouns for the things found in a town, as one private
 * string constant. Each line holds a bare key, a gap, the singular, a vertical bar and the plural.
 * Unlike the other tables the keys carry no dotted prefix, so they are the type names themselves,
 * and main.frase in MAIN reuses several of them.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// Both forms are written out because French plurals cannot be built by adding an S: CHÂTEAU
    /// D'EAU becomes CHÂTEAUX D'EAU, FEU ROUGE changes both words, and BUS stays the same but still
    /// fills both sides. Names may contain spaces, so the key ends at the first gap and the bar
    /// alone divides the forms. The padding before the bar only lines up the columns and has to be
    /// trimmed: untrimmed, POT would carry 15 extra spaces into a sentence. A new line needs its
    /// bar and both forms, even when they match.
    /// </summary>
    const string TIPOS = """
        # singular | plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         POT               | POTS
        vecino         VOISIN            | VOISINS
        paloma         PIGEON            | PIGEONS
        tacho          POUBELLE          | POUBELLES
        farol          LAMPADAIRE        | LAMPADAIRES
        tendedero      ÉTENDOIR          | ÉTENDOIRS
        banco          BANC              | BANCS
        arbol          ARBRE             | ARBRES
        perrito        CHIOT             | CHIOTS
        vaca           VACHE             | VACHES
        chancho        COCHON            | COCHONS
        oveja          MOUTON            | MOUTONS
        auto           VOITURE           | VOITURES
        kiosco         KIOSQUE           | KIOSQUES
        casa           MAISON            | MAISONS
        colectivo      BUS               | BUS
        edificio       IMMEUBLE          | IMMEUBLES
        cazatormentas  PICK-UP           | PICK-UP
        cabina         CABINE            | CABINES
        cajones        CAISSE            | CAISSES
        tranquera      BARRIÈRE          | BARRIÈRES
        poste          POTEAU            | POTEAUX
        valla          CLÔTURE           | CLÔTURES
        contenedor     CONTENEUR         | CONTENEURS
        bote           BARQUE            | BARQUES
        velero         VOILIER           | VOILIERS
        molino         ÉOLIENNE          | ÉOLIENNES
        garaje         GARAGE            | GARAGES
        tanqueagua     CHÂTEAU D'EAU     | CHÂTEAUX D'EAU
        semaforo       FEU ROUGE         | FEUX ROUGES
        hidrante       BORNE INCENDIE    | BORNES INCENDIE
        estatua        STATUE            | STATUES
        iglesia        ÉGLISE            | ÉGLISES
        chimenea       CHEMINÉE          | CHEMINÉES
        parada         ARRÊT             | ARRÊTS
        buzon          BOÎTE AUX LETTRES | BOÎTES AUX LETTRES
        cartel         PANNEAU           | PANNEAUX
        fuente         FONTAINE          | FONTAINES
        arco           CAGE              | CAGES
        puente         PONT              | PONTS
        muelle         PONTON            | PONTONS
        juncos         ROSEAUX           | ROSEAUX
        silo           SILO              | SILOS
        galpon         HANGAR            | HANGARS
        granero        GRANGE            | GRANGES
        grua           GRUE              | GRUES
        tractor        TRACTEUR          | TRACTEURS
        camion         CAMION            | CAMIONS
        carrito        CHARIOT           | CHARIOTS
        bici           VÉLO              | VÉLOS
        globo          BAUDRUCHE         | BAUDRUCHES
        pelota         BALLON            | BALLONS
        avion          AVION             | AVIONS
        obelisco       OBÉLISQUE         | OBÉLISQUES
        botin          BUTIN             | BUTINS
        bateria        TOURELLE          | TOURELLES
        pedazon        GROS BOUT         | GROS BOUTS
        pedacito       PETIT BOUT        | PETITS BOUTS
        cosa           TRUC              | TRUCS
        """;
}
