/*
 * Supplies the French messages of a running match as one private string constant: goals, hints,
 * hits, bites, missions, power cards, remarks and ranks. It uses the same line format as HUD, a
 * key, a gap and a value, and leaves placeholders such as {0} unfilled because the literal is not
 * interpolated. Numbered variants here count from 0 in main.frase and main.derrota but from 1 in
 * main.descnivel, so an index cannot be carried from one group to another unchanged. The type
 * segment in main.frase, such as vaca or kiosco, is spelled like the matching key in TIPOS, so
 * renaming one without the other parts them.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// Device variants run opposite to HUD's: the plain key of main.hint.cazatormentas names
    /// [ESPACE] and .tactil is the touch wording, while HUD marks the keyboard with .pc. Amounts
    /// such as +25 FORCE or 20s are plain text and do not follow a changed rule; only placeholders
    /// vary, so main.tiempoextra.fmt with 8 gives "+8s". Grammar is fixed as well: "Aspire {0}
    /// pots" suits 2 or more, whereas main.tut.tendedero has a singular noun and suits 1. The
    /// quotes around main.premio.mas keep its leading spaces, so two cards read "TU EMPORTES : A
    /// +   B". A remark group may hold one line or several, as iglesia has 1 and vecino 5.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — VAS-Y KUVRA !
        main.intro.etapa1               ÉTAPE 1 : {0} — VAS-Y KUVRA !
        main.etapa.cumplida             ÉTAPE RÉUSSIE ! MAINTENANT : {0}
        main.aviso.crecer               MAIS GRANDIS D'ABORD !
        main.objetivo.mitad             À MI-CHEMIN ! CONTINUE
        main.objetivo.casi              PRESQUE ! ENCORE UNE BOUCHÉE
        main.victoria                   GAGNÉ ! MÊME LA POUSSIÈRE Y EST PASSÉE

        # The rival storm
        main.rival.llego                VOILÀ LE PAMPERO ! ET LE VENTRE VIDE
        main.rival.primero              LE PAMPERO EST ARRIVÉ PREMIER !
        main.rival.sellevo              LE PAMPERO A PRIS : {0}
        main.choque                     CHOC DE TEMPÊTES !

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 IL Y A UN BUTIN DORÉ : atteins l'objectif et le cadenas saute
        main.hint.pampero_botin         LE PAMPERO VEUT AUSSI LE BUTIN : arrive avant lui
        main.hint.hambre                LA BARRE DU HAUT, C'EST TA FORCE : à zéro, tu te dissipes. MANGE !
        main.hint.cazatormentas         LES PICK-UP TIRENT DES SONDES : renvoie-les avec SÉISME [ESPACE]
        main.hint.cazatormentas.tactil  LES PICK-UP TIRENT DES SONDES : renvoie-les avec le bouton SÉISME
        main.hint.baterias              LA TOURELLE TE VISE : si un cercle apparaît au sol, sors de là
        main.hint.jefesgira             AU NIVEAU 4, ON TE CHERCHE : mange avant la bagarre

        # Threats and hits
        main.aviso.cazatormentas        CHASSEURS DE TORNADES ! C'EST POUR TOI
        main.bateria.aviso              TOURELLE ANTI-TORNADE DANS LE COIN !
        main.golpe.sonda.calambre       AÏE, UNE SONDE ! COUP DE JUS
        main.golpe.rayojefe             FOUDROYÉ SUR PLACE !
        main.golpe.casazo               ON T'A JETÉ UNE MAISON !
        main.golpe.papelitos            QUE DES CONFETTIS ! LE PONCHO TIENT

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          ATTENTION ! {0} ({1}/{2})
        main.prohibido.ultima           DERNIÈRE CHANCE ! {0}
        main.prohibido.derrota          NOOON ! {0}

        # What a bite does
        main.comida.vaca                MEUH ! +10 DE FORCE
        main.comida.basura              BEURK, POUBELLE ! ADIEU COMBO
        main.comida.kiosco              DES BONBONS ! 5 SECONDES À FOND
        main.comida.empapado            TREMPÉ ! VENT MOUILLÉ ASPIRE MAL
        main.comida.disfrazado          DÉGUISÉ EN LINGE PROPRE ! NI VU NI CONNU
        main.comida.chispazo            ÇA PÉTILLE !
        main.comida.calambre            COUP DE JUS !
        main.popup.golazo               BUUUT ! +200
        main.popup.colosal              COLOSSAL !
        main.popup.monedas5             +5 PIÈCES
        main.popup.perdistebotin        ADIEU BUTIN

        # Growth and bonus time
        main.nivel.sube                 TORNADE NIVEAU {0} !
        main.nivel.maximo               NIVEAU MAX ! MAINTENANT TOUT PASSE
        main.tiempoextra.1              +1s
        main.tiempoextra.3              +3s
        main.tiempoextra.5              +5s
        main.tiempoextra.20             +20s
        main.tiempoextra.fmt            +{0}s

        # Devastation tour
        main.oleada.sube                VAGUE {0} ! PLUS DE PICK-UP ET PLUS DE POINTS
        main.gira.vienen                LE CIEL S'ASSOMBRIT ! QUELQU'UN TE CHERCHE
        main.gira.arrasado              VILLAGE RASÉ ! AU SUIVANT  (+25 FORCE, +{0} PTS)
        main.gira.volteaste             TU LES AS TOUS DÉGOMMÉS ! AU SUIVANT  (+25 FORCE, +{0} PTS)
        main.gira.pueblo                VILLAGE {0} — ON RASE TOUT !
        main.ancestral.campania         IL A PRIS L'OBÉLISQUE !!! MODE KUVRA ANCESTRAL
        main.ancestral.devastacion      TU AS PRIS L'OBÉLISQUE !!! 20s DE MODE ANCESTRAL
        main.ancestral.apagado          LES ANCÊTRES SE RECOUCHENT. TE REVOILÀ VENT

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              FONCE SUR LE BUTIN DORÉ !
        main.botin.pampero.furia        LE PAMPERO EST FURAX !
        main.botin.tuyo                 À TOI ! {0} +{1}
        main.botin.recuperado           REPRIS ! {0} +{1}
        main.botin.rival                LE PAMPERO GARDE LE BUTIN

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                Approche-toi de {0} pots et aspire-les
        main.tut.vecinos                Emmène {0} voisins faire un tour
        main.tut.combo                  Mange sans t'arrêter : combo x{0}
        main.tut.soplar                 Appuie sur ESPACE : essaie SÉISME
        main.tut.soplar.tactil          Touche le BOUTON ROND : essaie SÉISME
        main.tut.tendedero              Aspire {0} étendoir : te voilà déguisé
        main.tut.rafaga                 {0} trucs en 6 secondes : quelle faim !
        main.mision.macetas             Aspire {0} pots
        main.mision.vecinos             Aspire {0} voisins
        main.mision.faroles             Aspire {0} lampadaires
        main.mision.tachos              Aspire {0} poubelles (oui, beurk)
        main.mision.rafaga              Avale {0} trucs en 6 secondes
        main.mision.combo               Atteins le combo x{0}
        main.mision.arboles             Aspire {0} arbres
        main.mision.vacas               Aspire {0} vaches
        main.mision.volcar              Renverse {0} voitures avec SÉISME
        main.mision.autos               Aspire {0} voitures
        main.mision.grandes             Mange {0} GROS trucs
        main.mision.cumplida            MISSION ACCOMPLIE ! +{0} pts (SÉRIE x{1})
        main.mision.nueva               NOUVELLE MISSION : L'AUTRE S'ENNUYAIT

        # Power cards. The description has two lines
        main.poder.turbo.titulo         TURBO PATAGON
        main.poder.turbo.desc           5s à toute\nvitesse
        main.poder.iman.titulo          AIMANT PAMPA
        main.poder.iman.desc            6s d'aspiration\nGÉANTE
        main.poder.rayos.titulo         COUPS DE FOUDRE
        main.poder.rayos.desc           5 éclairs, pile\noù ça fait mal
        main.poder.escudo.titulo        PONCHO BLINDÉ
        main.poder.escudo.desc          7s À L'ABRI\ndes pick-up
        main.poder.gigante.titulo       KUVRA COLOSSAL
        main.poder.gigante.desc         5s GÉANT :\navale TOUT
        main.poder.ayuda.titulo         DU RAB
        main.poder.ayuda.desc           12s : la bouchée\ncompte DOUBLE
        main.poder.yausado              [{0}] DÉJÀ UTILISÉE CETTE MANCHE
        main.poder.ayuda.activa         DU RAB ! CHAQUE BOUCHÉE COMPTE DOUBLE
        main.premio.ninguna             SANS CARTES. QUEL COURAGE !
        main.premio.llevas              TU EMPORTES : {0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                TU AS TIRÉ {0} ! (joue-la pour en racheter)
        main.sobre.sinplata             PAS ASSEZ DE PIÈCES. VA SOUFFLER UN VILLAGE !

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             IL A EMPORTÉ UN VOISIN !
        main.frase.vecino.1             ET SON LOYER ALORS ?
        main.frase.vecino.2             PARTI CHERCHER SA BAGUETTE !
        main.frase.vecino.3             VOISIN VOLANT ! FAITES COUCOU
        main.frase.vecino.4             ENCORE UN EN RETARD AU BOULOT !
        main.frase.vaca.0               OH, LA VACHE !
        main.frase.vaca.1               ET UN MILK-SHAKE, UN !
        main.frase.auto.0               ELLE ÉTAIT EN DOUBLE FILE !
        main.frase.auto.1               ELLE SORTAIT DU LAVAGE !
        main.frase.casa.0               TOUTE UNE MAISON, HOP !
        main.frase.casa.1               ET LE DÎNER ÉTAIT SERVI !
        main.frase.edificio.0           UN IMMEUBLE ! VUE IMPRENABLE
        main.frase.edificio.1           L'ASCENSEUR DESCEND ! NON, IL MONTE
        main.frase.kiosco.0             IL A MANGÉ LE KIOSQUE ! SANS PAYER
        main.frase.kiosco.1             TOURNÉE DE BONBONS !
        main.frase.iglesia.0            IL A EMPORTÉ L'ÉGLISE ! AMEN
        main.frase.colectivo.0          IL A PRIS LE BUS ! EN ENTIER
        main.frase.colectivo.1          PROCHAIN ARRÊT : LES NUAGES !
        main.frase.pelota.0             EN PLEINE LUCARNE !
        main.frase.perrito.0            PARDON, LE CHIOT !
        main.frase.perrito.1            IL VOLE ET REMUE LA QUEUE !
        main.frase.silo.0               IL A GOBÉ LE SILO ! PLUIE DE POP-CORN
        main.frase.galpon.0             ADIEU LE HANGAR ! POULES COMPRISES
        main.frase.tendedero.0          ADIEU LE LINGE PROPRE !
        main.frase.tendedero.1          À QUI EST CE SLIP ?
        main.frase.paloma.0             IL A MANGÉ UN PIGEON ! (il en reste mille)
        main.frase.avion.0              IL A GOBÉ UN AVION !
        main.frase.avion.1              ATTACHEZ VOS CEINTURES !

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                BRISE FLUETTE
        main.rango.viento               VENT MOTIVÉ
        main.rango.vendaval             BOURRASQUE DÉCOIFFANTE
        main.rango.tornado              TORNADE PUR JUS
        main.rango.legendario           KUVRA LÉGENDAIRE
        main.rango.ancestral            KUVRA ANCESTRAL
        main.derrota.0                  À BOUT DE SOUFFLE
        main.derrota.1                  JE ME DÉGONFLE
        main.derrota.2                  PLUS QU'UN COURANT D'AIR
        main.derrota.3                  C'EST LA FAUTE À LA VACHE
        main.derrota.4                  MÊME LE VENT FAIT LA SIESTE

        # What each level can swallow
        main.descnivel.1                PETITS MACHINS
        main.descnivel.2                VACHES ET ARBRES
        main.descnivel.3                VOITURES ET KIOSQUES
        main.descnivel.4                MAISONS ENTIÈRES
        main.descnivel.5                IMMEUBLES !!
        """;
}
