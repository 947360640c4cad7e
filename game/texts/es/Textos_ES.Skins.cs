/*
 * Supplies the Spanish labels for the player's looks: body colours, eyes, hats, trails and
 * accessories. Cargar places this block first in the array it gives to Textos.Leer, beside the
 * other keyed tables. Each row pairs a dotted key with the text to show, so a label can be
 * reworded freely while its key must stay as it is.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// The middle part of a key keeps equal endings apart: skins.color.dorado and skins.ojos.dorado
    /// are two entries, as are the two that end in nada. An ending need not match its label, as
    /// polvo shows BLANCA and monio shows MOÑO. Labels may hold spaces, as in CASCO DE OBRA, so
    /// only the first run of spaces parts key from text.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       CLASICO
        skins.color.fuego         FUEGO
        skins.color.hielo         HIELO
        skins.color.tormenta      TORMENTA
        skins.color.alien         ALIEN
        skins.color.dorado        DORADO
        skins.color.chicle        CHICLE
        skins.color.noche         NOCHE
        skins.color.carbon        CARBON
        skins.color.menta         MENTA

        # Eyes
        skins.ojos.marron         MARRON
        skins.ojos.celeste        CELESTE
        skins.ojos.verde          VERDE
        skins.ojos.violeta        VIOLETA
        skins.ojos.azabache       AZABACHE
        skins.ojos.fucsia         FUCSIA
        skins.ojos.rojo           ROJO
        skins.ojos.dorado         DORADO

        # Hats
        skins.sombrero.nada       NADA
        skins.sombrero.gorrita    GORRITA
        skins.sombrero.galera     GALERA
        skins.sombrero.gaucho     GAUCHO
        skins.sombrero.corona     CORONA
        skins.sombrero.boina      BOINA
        skins.sombrero.mate       MATE
        skins.sombrero.casco      CASCO DE OBRA
        skins.sombrero.bruja      BRUJA
        skins.sombrero.chef       CHEF
        skins.sombrero.pirata     PIRATA

        # Trail
        skins.estela.polvo        BLANCA
        skins.estela.fuego        FUEGO
        skins.estela.hielo        HIELO
        skins.estela.flores       FLORES
        skins.estela.estrellitas  ESTRELLITAS
        skins.estela.toxica       TOXICA
        skins.estela.corazones    CORAZONES

        # Accessories
        skins.accesorio.nada      NADA
        skins.accesorio.sol       SOL
        skins.accesorio.nerd      NERD
        skins.accesorio.antifaz   ANTIFAZ
        skins.accesorio.bigote    BIGOTE
        skins.accesorio.monio     MOÑO
        skins.accesorio.parche    PARCHE
        skins.accesorio.monoculo  MONOCULO
        """;
}
