/*
 * Holds the Italian names of the looks a tornado can wear, one key and one display text per row.
 * The text is plain data: Cargar, in the same partial class, passes it to Textos.Leer together
 * with the other tables, so a name changed here needs no change in logic. Keys stay in Spanish and
 * tie a row to its item, while the Italian on the right is free to change.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// The middle part of a key keeps equal words apart: dorado is both a body and an eye colour,
    /// and nada is both a hat and an accessory. A key is no guide to its text, as polvo shows
    /// BIANCA. BIANCA and TOSSICA are feminine because the Italian word for a trail is, so a new
    /// adjective there has to agree. A text may hold spaces, as NERO PECE does, and runs to the end
    /// of its row.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       CLASSICO
        skins.color.fuego         FUOCO
        skins.color.hielo         GHIACCIO
        skins.color.tormenta      TEMPESTA
        skins.color.alien         ALIENO
        skins.color.dorado        DORATO
        skins.color.chicle        BUBBLE GUM
        skins.color.noche         NOTTE
        skins.color.carbon        CARBONE
        skins.color.menta         MENTA

        # Eyes
        skins.ojos.marron         MARRONE
        skins.ojos.celeste        CELESTE
        skins.ojos.verde          VERDE
        skins.ojos.violeta        VIOLA
        skins.ojos.azabache       NERO PECE
        skins.ojos.fucsia         FUCSIA
        skins.ojos.rojo           ROSSO
        skins.ojos.dorado         DORATO

        # Hats
        skins.sombrero.nada       NIENTE
        skins.sombrero.gorrita    BERRETTO
        skins.sombrero.galera     CILINDRO
        skins.sombrero.gaucho     GAUCHO
        skins.sombrero.corona     CORONA
        skins.sombrero.boina      BASCO
        skins.sombrero.mate       MATE
        skins.sombrero.casco      ELMETTO
        skins.sombrero.bruja      STREGA
        skins.sombrero.chef       CHEF
        skins.sombrero.pirata     PIRATA

        # Trail
        skins.estela.polvo        BIANCA
        skins.estela.fuego        FUOCO
        skins.estela.hielo        GHIACCIO
        skins.estela.flores       FIORI
        skins.estela.estrellitas  STELLINE
        skins.estela.toxica       TOSSICA
        skins.estela.corazones    CUORI

        # Accessories
        skins.accesorio.nada      NIENTE
        skins.accesorio.sol       OCCHIALI
        skins.accesorio.nerd      NERD
        skins.accesorio.antifaz   MASCHERA
        skins.accesorio.bigote    BAFFI
        skins.accesorio.monio     PAPILLON
        skins.accesorio.parche    BENDA
        skins.accesorio.monoculo  MONOCOLO
        """;
}
