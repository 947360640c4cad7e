/*
 * Provides the French text of the campaign: goals, star conditions, chain stages, limits,
 * explanations, progress lines, golden loot and the devastation tour. Most texts are templates
 * with numbered slots, and the separators near the top join several things into the one text that
 * a slot such as the {0} of campania.objetivo.lista takes. The same goal can appear under
 * objetivo, explicacion and progreso, so a changed rule may need new wording in all three. Town
 * names are absent here, as they come from the Spanish table.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    /// <summary>
    /// Quotes around the five separators protect their outer spaces: A, B and C joined by the lista
    /// pair read "A, B et C", and unquoted they could run together. Slots go by number, so
    /// campania.progreso.carrera with 500, 120 and 90 reads "COURSE à 500 : toi 120 / Pampero 90".
    /// Some limits are typed in: 5 hits in estrella.obelisco.golpes, and level 5 in both
    /// explicacion.obelisco and progreso.obelisco. Loot keys join one of eight kinds of town to a
    /// type id, two each, and the text may rename the thing: industrial.tanqueagua is LA COUPE DU
    /// QUARTIER. Each explanation has one literal \n, giving two lines.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            Emporte l'Obélisque
        campania.objetivo.pampero             {0} pts AVANT le Pampero
        campania.objetivo.sobrevivir          Survis jusqu'à la fin
        campania.objetivo.vehiculos           Aspire {0} véhicules
        campania.objetivo.frenesi             FRÉNÉSIE : {0} points
        campania.objetivo.lista               Aspire {0}
        campania.objetivo.encadena            Dans l'ordre : {0}
        campania.apodo.bonus                  NIVEAU BONUS : {0}

        # Between the things of a list; spaces included
        campania.lista.coma                   ", "
        campania.lista.y                      " et "
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   ", "
        campania.cuota.y                      " ET "

        # How to win the second and the third star
        campania.estrella.velocidad           Avec {0} % du temps en rab
        campania.estrella.obelisco.tiempo     En moins de {0}s
        campania.estrella.obelisco.golpes     Avec 5 coups reçus au plus
        campania.estrella.puntos              {0} points

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  Monte au NIVEAU {0}
        campania.etapa.casas                  Mange {0} maisons
        campania.etapa.cerrapuntos            Marque {0} points de plus
        campania.etapa.vuelcos                Renverse {0} voitures avec SÉISME
        campania.etapa.autos                  Aspire {0} voitures
        campania.etapa.combo                  Atteins le combo x{0}
        campania.etapa.soplidos               Lâche {0} SÉISMES
        campania.etapa.vecinos                Aspire {0} voisins
        campania.etapa.vacas                  Aspire {0} vaches
        campania.etapa.arboles                Mange {0} arbres
        campania.etapa.postre                 Et au dessert, {0} maisons
        campania.etapa.disfraz                Mange un étendoir (déguisement)
        campania.etapa.cazalo                 Chasse le chasseur : mange un pick-up
        campania.etapa.festejo                Fête ça avec {0} points de plus
        campania.etapa.remate                 Finis sur un combo x{0}

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              N'aspire pas plus de {0} {1}

        # What a goal means, in two lines
        campania.explicacion.puntos           Tout ce que tu avales rapporte,\net sans pause, ça rapporte bien plus.
        campania.explicacion.vehiculos        Les voitures et les bus comptent.\nPour les attraper, grandis d'abord.
        campania.explicacion.sobrevivir       Un Pampero te jette des maisons de loin.\nImpossible de le toucher : esquive jusqu'à la fin.
        campania.explicacion.pampero          Le Pampero mange dans le même village que toi.\nLe premier qui atteint les points gagne.
        campania.explicacion.obelisco         Finis la liste de chaque palier jusqu'au NIVEAU 5 :\nlà, l'Obélisque se laisse aspirer.
        campania.explicacion.lista            Aujourd'hui, on suit le menu.\nL'ordre, c'est toi qui vois.
        campania.explicacion.etapas           Une chose à la fois : termine cette étape,\net la suivante s'ouvre.

        # How far you are
        campania.progreso.puntos              OBJECTIF : {0} / {1} pts
        campania.progreso.vehiculos           OBJECTIF : {0} / {1} véhicules
        campania.progreso.sobrevivir          OBJECTIF : survis jusqu'à la fin
        campania.progreso.carrera.espera      COURSE à {0} pts : on attend le Pampero...
        campania.progreso.carrera             COURSE à {0} : toi {1} / Pampero {2}
        campania.progreso.obelisco            OBJECTIF : niveau 5, puis l'Obélisque
        campania.progreso.etapa               ÉTAPE {0}/{1} : {2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        LE KUVRA D'OR
        campania.botin.clasico.iglesia        L'ÉGLISE DU VILLAGE
        campania.botin.rio.estatua            LE KUVRA DU FLEUVE
        campania.botin.rio.iglesia            L'ÉGLISE DU FLEUVE
        campania.botin.centro.estatua         LE KUVRA DU CENTRE
        campania.botin.centro.iglesia         L'ÉGLISE DU CENTRE
        campania.botin.rural.molino           L'ÉOLIENNE DE LA FERME
        campania.botin.rural.estatua          LE KUVRA DE LA FERME
        campania.botin.costa.estatua          LE KUVRA DU PORT
        campania.botin.costa.iglesia          L'ÉGLISE DU PORT
        campania.botin.industrial.chimenea    LA TOUR DE L'USINE
        campania.botin.industrial.tanqueagua  LA COUPE DU QUARTIER
        campania.botin.loma.estatua           LE KUVRA DU SOMMET
        campania.botin.loma.iglesia           L'ÉGLISE DE LA BUTTE
        campania.botin.bosque.estatua         LE KUVRA DE LA PINÈDE
        campania.botin.bosque.iglesia         LA CHAPELLE DES BOIS

        # Devastation tour
        campania.devastacion.nombre           MODE DÉVASTATION
        campania.devastacion.apodo            jusqu'au dernier souffle
        campania.devastacion.objetivo         RASE TOUT ET TIENS BON
        """;
}
