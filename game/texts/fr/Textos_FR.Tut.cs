/*
 * Supplies the French text of the guided first levels as one private string constant, in the
 * key-and-value format of HUD. Two sets cover much the same lessons: tut2 keys are one-line calls
 * with a highlighted word, and tut keys are cards broken into lines with \n. Their prefixes differ
 * by one character, so a search for one set should include the dot. The bonus missions keyed
 * main.tut live in MAIN, not here.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// A # also appears inside values, in the color tags, so only one that opens a line marks a
    /// note; cutting at any # would leave half a tag. Each opening tag needs its closing one on the
    /// same line, and in tut2.n2.prohibido the tag wraps {0}, so the inserted rule takes the color.
    /// Steps whose wording names no control, such as tut2.n1.aspirar, have no .pc twin. In
    /// tut.cartas two \n marks make three lines.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            GLISSE TON <color=#FFC726>POUCE</color>
        tut2.n1.mover.pc         BOUGE AVEC <color=#FFC726>WASD</color>
        tut2.n1.aspirar          MANGE CETTE <color=#FFC726>POUBELLE</color> !
        tut2.n1.objetivo         VOICI TON <color=#FFC726>OBJECTIF</color>
        tut2.n1.crecer           MANGE ÇA ET <color=#FFC726>GRANDIS</color>
        tut2.n1.fin              LE VILLAGE EST <color=#FFC726>À TOI</color> !
        tut2.n1.tiempo           LE <color=#FFC726>TEMPS</color> PRESSE !
        tut2.n2.rafaga           <color=#FFC726>RAFALE</color> : TOUCHE ET VOLE !
        tut2.n2.rafaga.pc        <color=#FFC726>RAFALE</color> [SHIFT] : ESSAIE !
        tut2.n2.prohibido        PAS TOUCHE : <color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>SÉISME</color> : TOUCHE LE BOUTON !
        tut2.n3.terremoto.pc     <color=#FFC726>SÉISME</color> [ESPACE] : LÂCHE-LE !
        tut2.nx.carta            TOUCHE TA CARTE <color=#FFC726>POUVOIR</color>
        tut2.nx.carta.pc         CARTE <color=#FFC726>POUVOIR</color> [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    BIEN JOUÉ !
        tut2.n2.rafaga.grito     VROUUUM !
        tut2.n2.prohibido.grito  BIEN ÉLEVÉ !
        tut2.n3.terremoto.grito  TOUT A TREMBLÉ !
        tut2.nx.carta.grito      QUEL ATOUT !
        tut2.n1.grande           TROP GROS !
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              JE SAIS JOUER

        # The same lessons as cards of two or three lines
        tut.seguir               CONTINUER
        tut.saltar               PASSER
        tut.mover                GLISSE TON POUCE\net la tornade te suit
        tut.mover.pc             BOUGE AVEC WASD\nou avec les flèches
        tut.objetivo             VOICI TON OBJECTIF\net la montre tourne
        tut.m.tachos             PREMIÈRE MISSION\nAspire une poubelle
        tut.grande               TROP GROS !\nCommence par plus petit
        tut.crecer               POUR GRANDIR\nMange ce que demande la liste\net tu montes de niveau
        tut.m.crecer             DEUXIÈME MISSION\nAtteins le niveau 2
        tut.creciste             TU AS GRANDI !\nMaintenant les vaches passent
        tut.rafaga               RAFALE\nTouche le bouton et décolle
        tut.rafaga.pc            RAFALE [SHIFT]\nAppuie et décolle
        tut.m.rafaga             À TON TOUR\nUtilise RAFALE une fois
        tut.m.rafaga.pc          À TON TOUR\nUtilise RAFALE [SHIFT] une fois
        tut.terremoto            SÉISME\nTouche le bouton rond et secoue tout
        tut.terremoto.pc         SÉISME [ESPACE]\nAppuie et secoue tout
        tut.m.terremoto          À TON TOUR\nLâche un SÉISME
        tut.m.terremoto.pc       À TON TOUR\nLâche un SÉISME [ESPACE]
        tut.soplido              DES SONDES ?\nRenvoie-les avec SÉISME
        tut.cartas               CARTES POUVOIR\nUn seul usage chacune :\ngarde-les pour les coups durs
        tut.fin                  C'EST BON !\nLe village est tout à toi
        """;
}
