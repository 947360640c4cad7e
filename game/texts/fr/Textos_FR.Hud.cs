/*
 * Supplies the French wording of the game's screens, from cover and skins workshop through match
 * display and results to the closing party, as a single private string constant with no logic of
 * its own. Each entry is one line: a dotted key, a gap of spaces, then the value. Lines opening
 * with # and blank lines are part of the string too, so whatever reads it has to pass over them.
 * The class is partial and its parts share one scope, so this constant's name must stay distinct
 * from MAIN, SKINS, TIPOS and TUT. Keys are identifiers and stay as they are; the French on the
 * right is what changes.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// The raw literal drops the closing quotes' eight-space indent, so keys start at column zero;
    /// a text line indented less does not compile. Split at the first gap only, since values hold
    /// double spaces, as in "ACHETER  {0}". Quotes protect edge spaces: the singular line with 1
    /// and the record tail gives "TU AS RASÉ 1 VILLAGE   RECORD !". In the ninguno line the tail is
    /// {0}, not {1}, as there is no count. Match whole keys, because hud.prohibido also begins
    /// hud.prohibido.cuenta. A \n stays two characters here and becomes a line break only if the
    /// reader converts it.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 JOUER
        hud.menu.devastacion           DÉVASTATION
        hud.menu.skins                 SKINS
        hud.grafica.medio              RENDU : MOYEN
        hud.grafica.full               RENDU : ÉLEVÉ
        hud.menu.credito               Fait main, avec beaucoup de vent

        # Level grid
        hud.menu.niveles               NIVEAUX {0} - {1}
        hud.menu.bloqueado             Gagne 1 ★ au niveau {0}
        hud.menu.detalle               NIVEAU {0} — {1}
        hud.menu.jugarnivel            JOUER LE NIVEAU {0}
        hud.nivel.n                    NIVEAU {0}
        hud.boton.volver               < RETOUR

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               TA TORNADE
        hud.skins.solapa.color         COULEUR
        hud.skins.solapa.ojos          YEUX
        hud.skins.solapa.sombrero      CHAPEAU
        hud.skins.solapa.accesorios    EXTRAS
        hud.skins.solapa.estela        TRAÎNÉE
        hud.skins.comprar              ACHETER  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               TU ES UNE TORNADE
        hud.tut.texto.1                Approche-toi : tout vient avec toi.
        hud.tut.titulo.2               MANGE ET GRANDIS
        hud.tut.texto.2                Commence par les pots de fleurs.\nLes immeubles, c'est pour le dessert.
        hud.tut.titulo.3               GARDE TA FORCE
        hud.tut.texto.3                La barre du haut baisse toute seule.\nChaque bouchée la remplit.
        hud.tut.titulo.4               RAFALE ET SÉISME
        hud.tut.texto.4                La RAFALE te fait décoller.\nLe SÉISME secoue tout autour de toi.
        hud.tut.titulo.5               PAS AU MENU
        hud.tut.texto.5                Certains villages ont de drôles de règles.\nCe qui est barré ne se mange pas.
        hud.tut.ajugar                 À TOI !
        hud.tut.picto.gigante          GÉANT !
        hud.tut.picto.prohibido        NON !

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! NIVEAU {0} !
        hud.intro.objetivo.aspira      OBJECTIF : ASPIRE {0}
        hud.intro.objetivo.orden       OBJECTIF : DANS CET ORDRE
        hud.intro.objetivo.puntos      OBJECTIF : MARQUE {0} POINTS
        hud.intro.objetivo             OBJECTIF : {0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        GRANDIS, ASPIRE DES MAISONS ET LANCE-LES AVEC SÉISME
        hud.intro.boss.mecanica60      TROIS VAGUES DE PAMPEROS : PRENDS DES MAISONS ET DÉGOMME-LES
        hud.intro.devastacion.regla    Rase le village et passe au suivant   -   ATTENTION : plus grand = plus faim
        hud.intro.concartas            ÉQUIPÉES  (1 usage chacune)
        hud.intro.sincartas            PAS DE CARTES : IL FAUT 3 ★
        hud.intro.sobre                SURPRISE · {0}
        hud.intro.iniciar              C'EST PARTI !
        hud.intro.iniciar.pc           C'EST PARTI !  (ENTRÉE)
        hud.intro.adevastar            ON RASE TOUT !
        hud.intro.adevastar.pc         ON RASE TOUT !  (ENTRÉE)
        hud.intro.kuvra                KUVRA !
        hud.intro.botin.linea1         BUTIN DORÉ : {0} · {1}
        hud.intro.botin.robado         LE PAMPERO L'A PRIS : REPRENDS-LE
        hud.intro.botin.tuyo           DÉJÀ À TOI
        hud.intro.botin.cerrado        SOUS CADENAS JUSQU'À L'OBJECTIF
        hud.intro.botin.peso.auto      LOURD COMME UNE VOITURE
        hud.intro.botin.peso.casa      LOURD COMME UNE MAISON
        hud.intro.botin.peso.edificio  LOURD COMME UN IMMEUBLE

        # Between the things of a list; spaces included
        hud.sep.coma                   ", "
        hud.sep.y                      " ET "
        hud.sep.ymin                   " et "

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            SUIVANT
        hud.boton.siguiente.pc         SUIVANT (N)
        hud.boton.reintentar           RÉESSAYER
        hud.boton.reintentar.pc        RÉESSAYER (R)
        hud.boton.menu                 MENU
        hud.boton.menu.pc              MENU (M)
        hud.boton.elegirpueblo         VILLAGES
        hud.boton.elegirpueblo.pc      VILLAGES (M)
        hud.pausa.titulo               PAUSE
        hud.pausa.reanudar             REPRENDRE
        hud.pausa.tecla                P ou ÉCHAP : reprendre

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            ANCESTRAL !
        hud.rival.botin                LE PAMPERO : {0} · IL VISE LE BUTIN !
        hud.rival.chico                LE PAMPERO : {0} · ENCORE PETIT
        hud.rival.roba                 LE PAMPERO : {0} · IL CHIPE
        hud.rival.caza                 LE PAMPERO : {0} · EN CHASSE
        hud.mision.bonus               BONUS : {0}  ({1}/{2})
        hud.mision.racha               SÉRIE x{0}
        hud.mision.cumplida            MISSION ACCOMPLIE !
        hud.combo                      COMBO x{0}

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               COUP DE JUS !
        hud.tag.empapado               TREMPÉ {0}s
        hud.tag.disfrazado             DÉGUISÉ {0}s
        hud.tag.azucar                 DOPÉ AU SUCRE !
        hud.tag.casazo                 GARE À LA MAISON !
        hud.alerta.1                   ALERTE !
        hud.alerta.2                   ALERTE !!
        hud.alerta.3                   ALERTE !!!
        hud.alerta.4                   ALERTE !!!!
        hud.alerta.5                   ALERTE !!!!!

        # What is left of the goal
        hud.obj.titulo                 OBJECTIFS
        hud.objetivo.cumplido          OBJECTIF ATTEINT !
        hud.objetivo.faltan.pts        ENCORE {0} PTS
        hud.objetivo.faltan            ENCORE {0}
        hud.objetivo.aguanta           TIENS BON {0}s
        hud.objetivo.subinivel5        MONTE AU NIVEAU 5 (tu es à {0})
        hud.objetivo.alobelisco        À L'OBÉLISQUE !
        hud.objetivo.vencepampero      BATS LE PAMPERO NOIR !
        hud.objetivo.etapa             {0}   ÉTAPE {1}/{2}
        hud.objetivo.pampero           PAMPERO
        hud.prohibido.cuenta           INTERDIT : {0}  {1}/{2}
        hud.prohibido                  INTERDIT : {0}

        # Devastation tour
        hud.devastacion.oleada         VAGUE {0}   -   VILLAGES RASÉS {1}
        hud.devastacion.peligro        DANGER x{0}
        hud.devastacion.peligro.bat    DANGER x{0}   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 FONCE SUR LE BUTIN DORÉ !
        hud.botin.herosub              {0} SECONDES · TERMINE SI ÇA NE TE DIT RIEN
        hud.botin.candado              BUTIN SOUS CADENAS : ATTEINS L'OBJECTIF
        hud.duelo.vs                   BUTIN · TOI {0} m · PAMPERO {1} m
        hud.duelo.solo                 BUTIN DORÉ · À {0} m
        hud.duelo.pamperova            LE PAMPERO VISE TON BUTIN !
        hud.duelo.terminar             TERMINER
        hud.duelo.terminar.pc          TERMINER (T)

        # Under the boss bar
        hud.boss.fase.1                MANGE SES PROIES MARQUÉES !
        hud.boss.fase.2                VIRE SA COUR !
        hud.boss.fase.3                DÉGOMME-LE À COUPS DE MAISONS !
        hud.boss.fase.4                IL TOMBE DANS LE VIDE !

        # Head of the growth column
        hud.cuota.ancestral            KUVRA ANCESTRAL
        hud.cuota.titulo               VISE LE NIVEAU {0}
        hud.cuota.siguiente            SUIVANT : NIVEAU {0}
        hud.cuota.vencelo              DÉGOMME-LE !
        hud.cuota.vencelos             DÉGOMME-LES !
        hud.cuota.alobelisco           À L'OBÉLISQUE !
        hud.cuota.nivelmaximo          NIVEAU MAX !
        hud.fuerza                     FORCE
        hud.fuerza.sin                 SANS FORCE

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          SÉISME
        hud.soplido.lanzar             LANCE !
        hud.soplido.casazo             MAISON !
        hud.soplido.pc.terremoto       ESPACE = SÉISME
        hud.soplido.pc.lanzar          ESPACE = LANCE !
        hud.soplido.pc.casazo          ESPACE = MAISON !
        hud.soplido.pc.cargando        ESPACE : {0}s
        hud.rafaga.pc                  RAFALE [SHIFT]
        hud.pad.movete                 BOUGE !

        # Results
        hud.final.derrota              C'ÉTAIT DU VENT !
        hud.final.nivelcompletado      NIVEAU RÉUSSI !
        hud.final.sefue                LE KUVRA EST PARTI...
        hud.final.puntos               {0} POINTS
        hud.final.nuevorecord          NOUVEAU RECORD !
        hud.final.record               ★ RECORD {0}
        hud.final.monedas              +{0} PIÈCES
        hud.final.faltaron.pts         IL MANQUAIT {0} PTS
        hud.final.faltaron.vehiculos   VÉHICULES MANQUANTS : {0}
        hud.final.falto                IL MANQUAIT : {0}
        hud.final.cerquisima           À UN CHEVEU PRÈS !
        hud.final.leganaste            Tu gagnes {0} à {1}
        hud.final.leganaste.pampero    Tu bats le PAMPERO {0} à {1}
        hud.final.tegano               Le PAMPERO te bat {0} à {1}
        hud.final.sufijo.botintuyo     " · BUTIN À TOI"
        hud.final.sufijo.botinpampero  " · BUTIN AU PAMPERO"
        hud.final.botin.tuyo           BUTIN : À TOI ! +{0}
        hud.final.botin.pampero        BUTIN : LE PAMPERO L'A PRIS
        hud.final.botin.quedo          BUTIN : RESTÉ AU VILLAGE
        hud.final.botin.recuperado     BUTIN : REPRIS !

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   TU AS RASÉ {0} VILLAGE{1}
        hud.final.arrasaste.plural     TU AS RASÉ {0} VILLAGES{1}
        hud.final.arrasaste.ninguno    TU N'AS PAS RASÉ UN SEUL VILLAGE{0}
        hud.final.cola.record          "   RECORD !"
        hud.final.cola.maximo          "   (MAX {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          BRISE... ?
        hud.final.rangofake.2          VENT... ?
        hud.final.rangofake.3          BOURRASQUE... ?
        hud.final.rangofake.4          TORNADE... ?
        hud.final.aspiraste            TU AS ASPIRÉ {0} TRUCS
        hud.final.vecinos              VOISINS EN BALADE : {0}
        hud.final.masgrande            PLUS GROSSE BOUCHÉE : {0}
        hud.final.oleada               VAGUE {0}
        hud.final.tornadonivel         TORNADE NIVEAU {0}
        hud.final.nivelmaximo          TORNADE AU MAX
        hud.final.tip.casazo           Une maison, ça se mange. Ça se lance aussi.
        hud.final.tip.sondas           Renvoie les sondes avec SÉISME.
        hud.final.tip.sondas.pc        Renvoie les sondes avec SÉISME [ESPACE].
        hud.final.tip.comer            À plat ? Chaque bouchée te requinque.

        # Prize cards for three stars
        hud.premio.titulo              CARTE CADEAU !
        hud.premio.elegi               CHOISIS UNE CARTE : ELLE TE SUIT AU PROCHAIN VILLAGE
        hud.premio.elegi.pc            CHOISIS UNE CARTE (1, 2 ou 3) : ELLE TE SUIT AU PROCHAIN VILLAGE
        hud.premio.elegi.lleno         MAINS PLEINES : UNE PRISE, UNE LÂCHÉE
        hud.premio.quedarme            JE GARDE LES MIENNES
        hud.premio.cualseva            LAQUELLE S'EN VA ?
        hud.premio.lanueva             LA NOUVELLE
        hud.premio.latuya              LA TIENNE
        hud.premio.sacar.tactil        LÂCHER
        hud.premio.sacar.1             [1] LÂCHER
        hud.premio.sacar.2             [2] LÂCHER

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 TU AS RASÉ LES {0} VILLAGES !
        hud.fin.estrellas              ★ {0} / {1} ÉTOILES
        hud.fin.linea.pueblos          {0} VILLAGES SANS TOIT
        hud.fin.linea.estrellas        ★ {0} SUR {1}
        hud.fin.linea.comiste          ET {0} TRUCS POUR LE DESSERT
        hud.fin.autor                  Merci d'avoir joué. Le vent peut se reposer.  -  je t'embrasse, Kuvra
        hud.fin.devastacion            ENCORE FAIM ? GOÛTE À LA DÉVASTATION
        """;
}
