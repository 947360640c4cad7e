/*
 * Names, in English, the choices of the skins workshop: body colors, eyes, hats, trails and
 * accessories. A key is built as skins, then the group, then the item, so the group must be part
 * of any lookup: dorado exists for both color and ojos, fuego and hielo for both color and estela,
 * and nada for both sombrero and accesorio. The tab titles above these choices live in HUD, where
 * the accessories tab is spelled accesorios, unlike the group accesorio used here.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// Private by default, so only code inside Textos_EN can read this constant. The indentation of
    /// the closing quotes is stripped from every line, and a text line indented less than them does
    /// not compile. No line break follows the last entry, so joining this block to another needs
    /// one in between, or two entries run together. Keys contain no spaces but values may, as in
    /// SKY BLUE, so the first run of spaces is what divides them. The key is not always the shown
    /// word: skins.estela.polvo reads WHITE. Nothing here has slots or quotes; the names are
    /// complete as they stand.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       CLASSIC
        skins.color.fuego         FIRE
        skins.color.hielo         ICE
        skins.color.tormenta      STORM
        skins.color.alien         ALIEN
        skins.color.dorado        GOLDEN
        skins.color.chicle        GUM
        skins.color.noche         NIGHT
        skins.color.carbon        CHARCOAL
        skins.color.menta         MINT

        # Eyes
        skins.ojos.marron         BROWN
        skins.ojos.celeste        SKY BLUE
        skins.ojos.verde          GREEN
        skins.ojos.violeta        VIOLET
        skins.ojos.azabache       JET BLACK
        skins.ojos.fucsia         FUCHSIA
        skins.ojos.rojo           RED
        skins.ojos.dorado         GOLDEN

        # Hats
        skins.sombrero.nada       NONE
        skins.sombrero.gorrita    CAP
        skins.sombrero.galera     TOP HAT
        skins.sombrero.gaucho     GAUCHO
        skins.sombrero.corona     CROWN
        skins.sombrero.boina      BERET
        skins.sombrero.mate       MATE
        skins.sombrero.casco      HARD HAT
        skins.sombrero.bruja      WITCH
        skins.sombrero.chef       CHEF
        skins.sombrero.pirata     PIRATE

        # Trail
        skins.estela.polvo        WHITE
        skins.estela.fuego        FIRE
        skins.estela.hielo        ICE
        skins.estela.flores       FLOWERS
        skins.estela.estrellitas  SPARKLES
        skins.estela.toxica       TOXIC
        skins.estela.corazones    HEARTS

        # Accessories
        skins.accesorio.nada      NONE
        skins.accesorio.sol       SHADES
        skins.accesorio.nerd      NERD
        skins.accesorio.antifaz   MASK
        skins.accesorio.bigote    MUSTACHE
        skins.accesorio.monio     BOW TIE
        skins.accesorio.parche    EYE PATCH
        skins.accesorio.monoculo  MONOCLE
        """;
}
