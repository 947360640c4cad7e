/*
 * Names in Portuguese the choices for dressing up the tornado: body colour, eyes, hat, trail and
 * accessory. The middle part of a key is the slot and the last part the option, and Cargar hands
 * the whole table to Textos.Leer with the other Portuguese ones. The rows are plain labels, with
 * no placeholders, line breaks or quotes.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// An option's word can occur in several slots, so the slot is what keeps keys apart:
    /// skins.color.fuego and skins.estela.fuego both read FOGO but are separate rows, and changing
    /// one leaves the other alone. Labels need not translate the key: polvo shows as BRANCO, mate
    /// as CUIA and azabache as JABUTICABA. Only hats and accessories have a nada row for wearing
    /// nothing.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       CLÁSSICO
        skins.color.fuego         FOGO
        skins.color.hielo         GELO
        skins.color.tormenta      TEMPESTADE
        skins.color.alien         ALIEN
        skins.color.dorado        DOURADO
        skins.color.chicle        CHICLETE
        skins.color.noche         NOITE
        skins.color.carbon        CARVÃO
        skins.color.menta         MENTA

        # Eyes
        skins.ojos.marron         CASTANHO
        skins.ojos.celeste        AZUL-CÉU
        skins.ojos.verde          VERDE
        skins.ojos.violeta        VIOLETA
        skins.ojos.azabache       JABUTICABA
        skins.ojos.fucsia         FÚCSIA
        skins.ojos.rojo           VERMELHO
        skins.ojos.dorado         DOURADO

        # Hats
        skins.sombrero.nada       NADA
        skins.sombrero.gorrita    BONÉ
        skins.sombrero.galera     CARTOLA
        skins.sombrero.gaucho     GAÚCHO
        skins.sombrero.corona     COROA
        skins.sombrero.boina      BOINA
        skins.sombrero.mate       CUIA
        skins.sombrero.casco      CAPACETE
        skins.sombrero.bruja      BRUXA
        skins.sombrero.chef       CHEF
        skins.sombrero.pirata     PIRATA

        # Trail
        skins.estela.polvo        BRANCO
        skins.estela.fuego        FOGO
        skins.estela.hielo        GELO
        skins.estela.flores       FLORES
        skins.estela.estrellitas  ESTRELINHAS
        skins.estela.toxica       TÓXICO
        skins.estela.corazones    CORAÇÕES

        # Accessories
        skins.accesorio.nada      NADA
        skins.accesorio.sol       ÓCULOS
        skins.accesorio.nerd      NERD
        skins.accesorio.antifaz   MÁSCARA
        skins.accesorio.bigote    BIGODE
        skins.accesorio.monio     GRAVATINHA
        skins.accesorio.parche    TAPA-OLHO
        skins.accesorio.monoculo  MONÓCULO
        """;
}
