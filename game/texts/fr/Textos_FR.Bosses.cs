/*
 * Provides the French text for the storm fights: names, entrances, phases, hints, the final
 * assault, bands and the stalker. It is a private constant of the partial class Textos_FR, so the
 * other parts of that class can use it by name, and it does not clash with the BOSSES of
 * Textos_ES. Rows pair a dotted key with one text. Many keys end in a number that picks the
 * wording for a count or a step, so those series have to stay complete. One row,
 * main.asalto.lluvia, has a different prefix from its neighbours, so the prefix does not tell
 * which table a key is in.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// Storm names include their article and fill {0} as subject or direct object: LE PAMPERO NOIR
    /// in bosses.victoria.obelisco gives "TU AS BATTU LE PAMPERO NOIR !". A template with "de" or
    /// "à" before the slot would need a contraction such as "du". In marcada and invocado the
    /// number counts up, with totals of 5 and 4 typed into the text; in asalto.caida it is how many
    /// remain, from 5 down to 2, and ultimo covers one. Bands run from 0 to 6, tour entrances from
    /// 1 to 6. Figures such as +8 FORCE are also plain text and do not follow the game's values.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     LE PAMPERO NOIR
        bosses.aquien.pamperonegro     LE PAMPERO NOIR
        bosses.nombre.pampero          LE PAMPERO
        bosses.aquien.pampero          LE PAMPERO
        bosses.nombre.sudestada        LA SUDESTADA
        bosses.aquien.sudestada        LA SUDESTADA
        bosses.nombre.vientonorte      LE VENT DU NORD
        bosses.aquien.vientonorte      LE VENT DU NORD
        bosses.nombre.santarosa        LA TEMPÊTE DE SANTA ROSA
        bosses.aquien.santarosa        LA TEMPÊTE DE SANTA ROSA
        bosses.nombre.granizo          LA GRÊLE
        bosses.aquien.granizo          LA GRÊLE
        bosses.nombre.niebla           LA BRUME
        bosses.aquien.niebla           LA BRUME

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0} !! LA GARDE DE L'OBÉLISQUE
        bosses.entrada.pamperonegro    LE PAMPERO NOIR !!! LE RIVAL REVIENT... TRANSFORMÉ
        bosses.entrada.transformacion  LE DERNIER SE TRANSFORME : LE PAMPERO NOIR !!
        bosses.victoria.obelisco       TU AS BATTU {0} ! L'OBÉLISQUE EST À TOI !
        bosses.victoria.gira           VILLAGE NETTOYÉ ! EN ROUTE POUR LE SUIVANT
        bosses.premio.monedas          +{0} PIÈCES
        bosses.hint.obelisco           L'OBÉLISQUE EST VERROUILLÉ ! BATS {0}
        bosses.hint.obeliscoseis       L'OBÉLISQUE EST VERROUILLÉ ! BATS LES SIX PAMPEROS

        # Phases of a fight
        bosses.fase.carrera            MANGE SES PROIES MARQUÉES POUR L'AFFAIBLIR !
        bosses.fase.invocacion         IL SE REPLIE AU CENTRE ET APPELLE SA COUR !
        bosses.fase.duelomini          DÉGOMME-LE ! MANGE UN TRUC ET LANCE-LE
        bosses.fase.duelofinal         LE DUEL FINAL ! À COUPS DE MAISONS !
        bosses.fase.alvacio            ET HOP, DANS LE VIDE !!

        # The race for marked prey, and the court
        bosses.marcada.1               TU LUI AS CHIPÉ UNE PROIE ! (1/5)
        bosses.marcada.2               ET ENCORE UNE ! (2/5)
        bosses.marcada.3               IL FAIBLIT ! (3/5)
        bosses.marcada.4               ENCORE UNE ET IL CHANGE ! (4/5)
        bosses.marcada.5               PLUS UNE SEULE PROIE !
        bosses.aviso.terobo            IL T'A CHIPÉ UNE PROIE MARQUÉE !
        bosses.robo.sellevo            {0} A PRIS : {1}
        bosses.aviso.cazatormentas     IL A APPELÉ SES CHASSEURS !
        bosses.invocado.1              SA COUR S'ÉCROULE ! (1/4)
        bosses.invocado.2              SA COUR S'ÉCROULE ! (2/4)
        bosses.invocado.3              PRESQUE SANS GARDES ! (3/4)
        bosses.invocado.4              IL EST TOUT SEUL !

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             PAF, UNE MAISON ! ÇA RECULE !
        bosses.casazo.f3.2             ET REPAF ! ÇA DÉTALE !
        bosses.casazo.f3.3             LA MAISON FINALE !!
        bosses.aviso.cargado           CHARGÉ ! SÉISME POUR LE LANCER
        bosses.aviso.lepegaste         TOUCHÉ ! PLUS C'EST GROS, PLUS ÇA FAIT MAL
        bosses.aviso.terremoto         SÉISME BLESSE ET RALENTIT !
        bosses.aviso.embestida         CHARGE ! UN CHOC AVEC RAFALE COMPTE TRIPLE
        bosses.aviso.choque            LE CHOC REPOUSSE ! (avec RAFALE, il compte triple)
        bosses.aviso.escupio           ÇA CRACHE DES GRAVATS ! BONNES MUNITIONS
        bosses.aviso.rayosjefe         ÉCLAIRS DU CIEL ! sors des cercles rouges

        # The final assault
        bosses.asalto.entrada          DEUX PAMPEROS !! L'ASSAUT FINAL COMMENCE
        bosses.asalto.fase2            LE PAMPERO NOIR EN PERSONNE ! AUX MAISONS !
        bosses.asalto.fase3            UN KUVRA COLOSSAL !! LE DERNIER DEBOUT GAGNE
        bosses.asalto.caida.2          UN DE MOINS ! PLUS QUE 2
        bosses.asalto.caida.3          UN DE MOINS ! PLUS QUE 3
        bosses.asalto.caida.4          ENCORE UN ! PLUS QUE 4
        bosses.asalto.caida.5          ET D'UN ! PLUS QUE 5
        bosses.asalto.ultimo           PLUS QU'UN ! DÉGOMME-LE !
        main.asalto.lluvia             PLUIE DE MAISONS ! munitions fraîches

        # Bands, by their size
        bosses.banda.0                 LES PAMPEROS
        bosses.banda.1                 LE PAMPERO
        bosses.banda.2                 LES DEUX PAMPEROS
        bosses.banda.3                 LES TROIS PAMPEROS
        bosses.banda.4                 LES QUATRE PAMPEROS
        bosses.banda.5                 LES CINQ PAMPEROS
        bosses.banda.6                 LES SIX PAMPEROS
        bosses.banda.colosal           KUVRA COLOSSAL
        bosses.gira.entrada.1          UN PAMPERO TE BARRE LA ROUTE !!
        bosses.gira.entrada.2          DEUX PAMPEROS !! À COUPS DE MAISONS
        bosses.gira.entrada.3          TROIS PAMPEROS !! À COUPS DE MAISONS
        bosses.gira.entrada.4          QUATRE PAMPEROS !! À COUPS DE MAISONS
        bosses.gira.entrada.5          CINQ PAMPEROS !! À COUPS DE MAISONS
        bosses.gira.entrada.6          SIX PAMPEROS !! À COUPS DE MAISONS

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        UN PAMPERO T'EN VEUT ! TU NE PEUX PAS LE TOUCHER : ESQUIVE
        bosses.acosador.sefue          PARTI. POUR L'INSTANT.
        bosses.acosador.doble          DEUX À LA FOIS ! NE T'ARRÊTE PAS
        bosses.acosador.escombro       GRAVATS ! +8 FORCE
        bosses.acosador.esquivaste     ESQUIVÉ ! MANGE LES GRAVATS : +FORCE
        """;
}
