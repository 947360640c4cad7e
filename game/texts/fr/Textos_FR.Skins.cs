/*
 * Supplies the French names of the tornado's looks, grouped by body color, eyes, hat, trail and
 * accessory, as one private string constant in the key-and-value format of HUD. The middle part of
 * the key carries the group and the last part the item. The labels sit under the tabs that HUD
 * names, though the tab key there ends in accesorios while the keys here say accesorio.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// The group segment keeps keys unique: dorado is both a color and an eye color, and nada is
    /// both a hat and an accessory. Some values have several words, such as NOIR DE JAIS, so a
    /// value runs to the end of its line.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       CLASSIQUE
        skins.color.fuego         FEU
        skins.color.hielo         GLACE
        skins.color.tormenta      ORAGE
        skins.color.alien         ALIEN
        skins.color.dorado        DORÉ
        skins.color.chicle        BONBON
        skins.color.noche         NUIT
        skins.color.carbon        CHARBON
        skins.color.menta         MENTHE

        # Eyes
        skins.ojos.marron         MARRON
        skins.ojos.celeste        BLEU CIEL
        skins.ojos.verde          VERT
        skins.ojos.violeta        VIOLET
        skins.ojos.azabache       NOIR DE JAIS
        skins.ojos.fucsia         FUCHSIA
        skins.ojos.rojo           ROUGE
        skins.ojos.dorado         DORÉ

        # Hats
        skins.sombrero.nada       RIEN
        skins.sombrero.gorrita    CASQUETTE
        skins.sombrero.galera     GIBUS
        skins.sombrero.gaucho     GAUCHO
        skins.sombrero.corona     COURONNE
        skins.sombrero.boina      BÉRET
        skins.sombrero.mate       MATÉ
        skins.sombrero.casco      CASQUE
        skins.sombrero.bruja      SORCIÈRE
        skins.sombrero.chef       CHEF
        skins.sombrero.pirata     PIRATE

        # Trail
        skins.estela.polvo        BLANCHE
        skins.estela.fuego        FEU
        skins.estela.hielo        GLACE
        skins.estela.flores       FLEURS
        skins.estela.estrellitas  ÉTOILES
        skins.estela.toxica       TOXIQUE
        skins.estela.corazones    CŒURS

        # Accessories
        skins.accesorio.nada      RIEN
        skins.accesorio.sol       SOLAIRES
        skins.accesorio.nerd      GEEK
        skins.accesorio.antifaz   LOUP
        skins.accesorio.bigote    MOUSTACHE
        skins.accesorio.monio     NŒUD PAP
        skins.accesorio.parche    BANDEAU
        skins.accesorio.monoculo  MONOCLE
        """;
}
