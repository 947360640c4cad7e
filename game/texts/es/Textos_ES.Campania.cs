/*
 * Holds the Spanish wording of the campaign: goals, star conditions, chain stages, the forbidden
 * rule, explanations, progress lines, golden loot and the devastation tour. Many entries are
 * fragments to be put inside other messages, so they have to read well in the middle of a line. A
 * stage text, for instance, fits the {0} of main.intro.etapa1, and a loot name fits the {0} of
 * main.botin.tuyo. Changing the case or adding closing punctuation here therefore shows up in
 * those messages as well.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// Quotes around a separator keep its outer spaces, which would otherwise be lost in the gap
    /// after the key; with " y ", two items join as "3 vacas y 2 autos". The cuota pair has a
    /// capital Y for text in capitals. In campania.prohibido.texto the number comes first and the
    /// name second: 3 and vecinos give "No aspires mas de 3 vecinos". Loot keys end in a kind of
    /// town and a type of thing, two for each of eight kinds, so rural.molino must keep both parts.
    /// Level 5 and the 5 hits are written out, not filled in.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            Llevate el Obelisco
        campania.objetivo.pampero             {0} pts ANTES que el Pampero
        campania.objetivo.sobrevivir          Sobrevivi hasta el final
        campania.objetivo.vehiculos           Aspira {0} vehiculos
        campania.objetivo.frenesi             FRENESI: {0} puntos
        campania.objetivo.lista               Aspira {0}
        campania.objetivo.encadena            En cadena: {0}
        campania.apodo.bonus                  NIVEL BONUS: {0}

        # Between the things of a list; spaces included
        campania.lista.coma                   ", "
        campania.lista.y                      " y "
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   ", "
        campania.cuota.y                      " Y "

        # How to win the second and the third star
        campania.estrella.velocidad           Con {0}% del tiempo sobrando
        campania.estrella.obelisco.tiempo     En menos de {0}s
        campania.estrella.obelisco.golpes     Con 5 golpes recibidos o menos
        campania.estrella.puntos              {0} puntos

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  Crece hasta NIVEL {0}
        campania.etapa.casas                  Comete {0} casas
        campania.etapa.cerrapuntos            Cerra sumando {0} puntos
        campania.etapa.vuelcos                Volca {0} autos con el TERREMOTO
        campania.etapa.autos                  Aspira {0} autos
        campania.etapa.combo                  Llega a combo x{0}
        campania.etapa.soplidos               Usa el TERREMOTO {0} veces
        campania.etapa.vecinos                Aspira {0} vecinos
        campania.etapa.vacas                  Aspira {0} vacas
        campania.etapa.arboles                Comete {0} arboles
        campania.etapa.postre                 Y de postre {0} casas
        campania.etapa.disfraz                Comete un tendedero (disfraz)
        campania.etapa.cazalo                 Cazalo VOS: comete una camioneta
        campania.etapa.festejo                Festejalo sumando {0} puntos
        campania.etapa.remate                 Remata con combo x{0}

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              No aspires mas de {0} {1}

        # What a goal means, in two lines
        campania.explicacion.puntos           Todo lo que tragas suma,\ny sin parar de comer suma mucho mas.
        campania.explicacion.vehiculos        Cuentan los autos y los colectivos.\nPara atraparlos, primero crece.
        campania.explicacion.sobrevivir       Un Pampero te tira casas desde lejos.\nNo podes tocarlo: esquiva hasta el final.
        campania.explicacion.pampero          El Pampero come en el mismo pueblo que vos.\nGana el primero que llega a los puntos.
        campania.explicacion.obelisco         Crece hasta NIVEL 5 cumpliendo la cuota de cada escalon,\ny recien ahi el Obelisco de la plaza se deja aspirar.
        campania.explicacion.lista            Hoy se come lo que dice la lista.\nEl orden lo elegis vos.
        campania.explicacion.etapas           Una cosa a la vez: cumpli la etapa visible\ny recien ahi se abre la siguiente.

        # How far you are
        campania.progreso.puntos              OBJETIVO: {0} / {1} pts
        campania.progreso.vehiculos           OBJETIVO: {0} / {1} vehiculos
        campania.progreso.sobrevivir          OBJETIVO: sobrevivi hasta el final
        campania.progreso.carrera.espera      CARRERA a {0} pts: espera al Pampero...
        campania.progreso.carrera             CARRERA a {0}: vos {1} / Pampero {2}
        campania.progreso.obelisco            OBJETIVO: nivel 5 y a por el Obelisco
        campania.progreso.etapa               ETAPA {0}/{1}: {2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        EL KUVRA DE ORO
        campania.botin.clasico.iglesia        LA IGLESIA DEL PUEBLO
        campania.botin.rio.estatua            EL KUVRA DEL RIO
        campania.botin.rio.iglesia            LA IGLESIA DEL RIO
        campania.botin.centro.estatua         EL KUVRA DEL CENTRO
        campania.botin.centro.iglesia         LA IGLESIA DEL CENTRO
        campania.botin.rural.molino           EL MOLINO DE LA CHACRA
        campania.botin.rural.estatua          EL KUVRA DE LA CHACRA
        campania.botin.costa.estatua          EL KUVRA DEL PUERTO
        campania.botin.costa.iglesia          LA IGLESIA DEL PUERTO
        campania.botin.industrial.chimenea    LA TORRE DE LA FABRICA
        campania.botin.industrial.tanqueagua  LA COPA DEL BARRIO
        campania.botin.loma.estatua           EL KUVRA DE LA CUMBRE
        campania.botin.loma.iglesia           LA IGLESIA DE LA LOMA
        campania.botin.bosque.estatua         EL KUVRA DEL PINAR
        campania.botin.bosque.iglesia         LA CAPILLA DEL BOSQUE

        # Devastation tour
        campania.devastacion.nombre           MODO DEVASTACION
        campania.devastacion.apodo            hasta que el viento se acabe
        campania.devastacion.objetivo         DEVASTA TODO Y AGUANTA
        """;
}
