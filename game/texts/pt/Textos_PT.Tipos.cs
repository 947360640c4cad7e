/*
 * Gives the Portuguese singular and plural of the things found in a town, from flower pots to the
 * obelisk, plus the loot and the pieces of a house. Cargar passes this table to Textos.Leer as an
 * argument of its own, apart from the array of ordinary texts, because its rows hold two forms
 * instead of one. The keys are bare type names without a dotted prefix, and other tables reuse
 * some of them as the last part of their own keys, as in main.mision.vacas or main.frase.silo.0.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// The bar divides the two forms, and the spaces around it only line up the columns: maceta
    /// gives VASO for one and VASOS for several. A name may hold spaces of its own, as CAIXA DE
    /// CORREIO does, so a space cannot serve as the divider. Where both forms are alike the word is
    /// still written twice, as for ÔNIBUS and JUNCOS, which keeps two forms in every row. Renaming
    /// a thing here does not reach sentences that spell it out themselves, such as the missions in
    /// MAIN with "vasos" or "lampiões", so those have to be changed along with it.
    /// </summary>
    const string TIPOS = """
        # singular | plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         VASO             | VASOS
        vecino         VIZINHO          | VIZINHOS
        paloma         POMBO            | POMBOS
        tacho          LIXEIRA          | LIXEIRAS
        farol          LAMPIÃO          | LAMPIÕES
        tendedero      VARAL            | VARAIS
        banco          BANCO            | BANCOS
        arbol          ÁRVORE           | ÁRVORES
        perrito        DOGUINHO         | DOGUINHOS
        vaca           VACA             | VACAS
        chancho        PORCO            | PORCOS
        oveja          OVELHA           | OVELHAS
        auto           CARRO            | CARROS
        kiosco         QUIOSQUE         | QUIOSQUES
        casa           CASA             | CASAS
        colectivo      ÔNIBUS           | ÔNIBUS
        edificio       PRÉDIO           | PRÉDIOS
        cazatormentas  PICAPE           | PICAPES
        cabina         ORELHÃO          | ORELHÕES
        cajones        CAIXOTE          | CAIXOTES
        tranquera      PORTEIRA         | PORTEIRAS
        poste          POSTE            | POSTES
        valla          CERCA            | CERCAS
        contenedor     CONTÊINER        | CONTÊINERES
        bote           BOTE             | BOTES
        velero         VELEIRO          | VELEIROS
        molino         CATA-VENTO       | CATA-VENTOS
        garaje         GARAGEM          | GARAGENS
        tanqueagua     CAIXA-D'ÁGUA     | CAIXAS-D'ÁGUA
        semaforo       SEMÁFORO         | SEMÁFOROS
        hidrante       HIDRANTE         | HIDRANTES
        estatua        ESTÁTUA          | ESTÁTUAS
        iglesia        IGREJA           | IGREJAS
        chimenea       CHAMINÉ          | CHAMINÉS
        parada         PARADA           | PARADAS
        buzon          CAIXA DE CORREIO | CAIXAS DE CORREIO
        cartel         PLACA            | PLACAS
        fuente         CHAFARIZ         | CHAFARIZES
        arco           TRAVE            | TRAVES
        puente         PONTE            | PONTES
        muelle         PÍER             | PÍERES
        juncos         JUNCOS           | JUNCOS
        silo           SILO             | SILOS
        galpon         GALPÃO           | GALPÕES
        granero        CELEIRO          | CELEIROS
        grua           GUINDASTE        | GUINDASTES
        tractor        TRATOR           | TRATORES
        camion         CAMINHÃO         | CAMINHÕES
        carrito        CARRINHO         | CARRINHOS
        bici           BIKE             | BIKES
        globo          BALÃO            | BALÕES
        pelota         BOLA             | BOLAS
        avion          AVIÃO            | AVIÕES
        obelisco       OBELISCO         | OBELISCOS
        botin          TESOURO          | TESOUROS
        bateria        CANHÃO           | CANHÕES
        pedazon        PEDAÇÃO          | PEDAÇÕES
        pedacito       PEDACINHO        | PEDACINHOS
        cosa           COISA            | COISAS
        """;
}
