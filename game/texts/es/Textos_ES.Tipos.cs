/*
 * Gives the Spanish singular and plural for the kinds of things found in the towns, such as
 * animals, vehicles and buildings. Cargar passes it to Textos.Leer on its own, right after the
 * language, because its rows hold a bare id and two forms where SKINS or TUT hold a dotted key and
 * one text. This table and PUEBLOS are both plain strings, so swapping them in that call would
 * still compile.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// A row reads id, singular, bar, plural. Both forms are written out because Spanish plurals
    /// follow no single ending: VACA gives VACAS, BUZON gives BUZONES, JUNCOS stays the same, and
    /// TANQUE DE AGUA changes its first word. The id is a key and not a label, so it can differ
    /// from what is shown: cazatormentas reads CAMIONETA, and cajones is the id even for one CAJON.
    /// Ids are single words without spaces, which lets the first gap end the id while names keep
    /// their own spaces.
    /// </summary>
    const string TIPOS = """
        # singular | plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         MACETA         | MACETAS
        vecino         VECINO         | VECINOS
        paloma         PALOMA         | PALOMAS
        tacho          TACHO          | TACHOS
        farol          FAROL          | FAROLES
        tendedero      TENDEDERO      | TENDEDEROS
        banco          BANCO          | BANCOS
        arbol          ARBOL          | ARBOLES
        perrito        PERRITO        | PERRITOS
        vaca           VACA           | VACAS
        chancho        CHANCHO        | CHANCHOS
        oveja          OVEJA          | OVEJAS
        auto           AUTO           | AUTOS
        kiosco         KIOSCO         | KIOSCOS
        casa           CASA           | CASAS
        colectivo      COLECTIVO      | COLECTIVOS
        edificio       EDIFICIO       | EDIFICIOS
        cazatormentas  CAMIONETA      | CAMIONETAS
        cabina         CABINA         | CABINAS
        cajones        CAJON          | CAJONES
        tranquera      TRANQUERA      | TRANQUERAS
        poste          POSTE          | POSTES
        valla          VALLA          | VALLAS
        contenedor     CONTENEDOR     | CONTENEDORES
        bote           BOTE           | BOTES
        velero         VELERO         | VELEROS
        molino         MOLINO         | MOLINOS
        garaje         GARAJE         | GARAJES
        tanqueagua     TANQUE DE AGUA | TANQUES DE AGUA
        semaforo       SEMAFORO       | SEMAFOROS
        hidrante       HIDRANTE       | HIDRANTES
        estatua        ESTATUA        | ESTATUAS
        iglesia        IGLESIA        | IGLESIAS
        chimenea       CHIMENEA       | CHIMENEAS
        parada         PARADA         | PARADAS
        buzon          BUZON          | BUZONES
        cartel         CARTEL         | CARTELES
        fuente         FUENTE         | FUENTES
        arco           ARCO           | ARCOS
        puente         PUENTE         | PUENTES
        muelle         MUELLE         | MUELLES
        juncos         JUNCOS         | JUNCOS
        silo           SILO           | SILOS
        galpon         GALPON         | GALPONES
        granero        GRANERO        | GRANEROS
        grua           GRUA           | GRUAS
        tractor        TRACTOR        | TRACTORES
        camion         CAMION         | CAMIONES
        carrito        CARRITO        | CARRITOS
        bici           BICI           | BICIS
        globo          GLOBO          | GLOBOS
        pelota         PELOTA         | PELOTAS
        avion          AVION          | AVIONES
        obelisco       OBELISCO       | OBELISCOS
        botin          BOTIN          | BOTINES
        bateria        BATERIA        | BATERIAS
        pedazon        PEDAZON        | PEDAZONES
        pedacito       PEDACITO       | PEDACITOS
        cosa           COSA           | COSAS
        """;
}
