/*
 * Supplies the Italian wording for the campaign: goals, star conditions, chain stages, progress
 * lines, golden loot names and the devastation tour. Many entries are fragments meant to be
 * nested, so a finished sentence can need two or three keys: a stage text is filled with its
 * target first and then fits into the progress line around it. Wording has to work both alone and
 * inside such a frame. The numbers in braces are positions agreed with the code that fills them; a
 * translation may reorder them in the sentence but must not renumber them.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// Quotes around a separator mark spaces that belong to the value, so dropping them risks
    /// gluing items together. With items A, B and C, campania.lista.coma and campania.lista.y give
    /// "A, B e C", and campania.objetivo.lista turns that into "Aspira A, B e C"; the cuota pair
    /// does the same with a capital E. Nesting runs inside out: 4 in campania.etapa.casas gives
    /// "Mangia 4 case", and campania.progreso.etapa with 2, 3 and that text gives "TAPPA 2/3:
    /// Mangia 4 case". Each explicacion value holds one \n, which keeps it to two lines. The 5 hits
    /// and LIVELLO 5 are fixed text, not placeholders.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            Prenditi l'Obelisco
        campania.objetivo.pampero             {0} pt PRIMA del Pampero
        campania.objetivo.sobrevivir          Sopravvivi fino alla fine
        campania.objetivo.vehiculos           Aspira {0} veicoli
        campania.objetivo.frenesi             FRENESIA: {0} punti
        campania.objetivo.lista               Aspira {0}
        campania.objetivo.encadena            In ordine: {0}
        campania.apodo.bonus                  LIVELLO BONUS: {0}

        # Between the things of a list; spaces included
        campania.lista.coma                   ", "
        campania.lista.y                      " e "
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   ", "
        campania.cuota.y                      " E "

        # How to win the second and the third star
        campania.estrella.velocidad           Con il {0}% di tempo d'avanzo
        campania.estrella.obelisco.tiempo     In meno di {0}s
        campania.estrella.obelisco.golpes     Al massimo 5 colpi subiti
        campania.estrella.puntos              {0} punti

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  Cresci fino al LIVELLO {0}
        campania.etapa.casas                  Mangia {0} case
        campania.etapa.cerrapuntos            Fai altri {0} punti
        campania.etapa.vuelcos                Ribalta {0} auto col TERREMOTO
        campania.etapa.autos                  Aspira {0} auto
        campania.etapa.combo                  Fai una combo x{0}
        campania.etapa.soplidos               Spara {0} TERREMOTI
        campania.etapa.vecinos                Aspira {0} vicini
        campania.etapa.vacas                  Aspira {0} mucche
        campania.etapa.arboles                Mangia {0} alberi
        campania.etapa.postre                 E per dessert {0} case
        campania.etapa.disfraz                Mangia uno stendino (travestimento)
        campania.etapa.cazalo                 Caccia il cacciatore: mangia un pick-up
        campania.etapa.festejo                Festeggia con altri {0} punti
        campania.etapa.remate                 Finisci con una combo x{0}

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              Non aspirare più di {0} {1}

        # What a goal means, in two lines
        campania.explicacion.puntos           Tutto quello che ingoi fa punti,\ne senza pause ne fa molti di più.
        campania.explicacion.vehiculos        Valgono auto e autobus.\nPer prenderli, prima cresci.
        campania.explicacion.sobrevivir       Un Pampero ti tira case da lontano.\nNon puoi toccarlo: schiva fino alla fine.
        campania.explicacion.pampero          Il Pampero mangia nel tuo stesso paese.\nVince chi arriva primo ai punti.
        campania.explicacion.obelisco         Completa le liste fino al LIVELLO 5,\ne l'Obelisco della piazza si lascia aspirare.
        campania.explicacion.lista            Oggi si mangia quello che dice la lista.\nL'ordine lo scegli tu.
        campania.explicacion.etapas           Una cosa alla volta: completa questa tappa\ne si apre la prossima.

        # How far you are
        campania.progreso.puntos              OBIETTIVO: {0} / {1} pt
        campania.progreso.vehiculos           OBIETTIVO: {0} / {1} veicoli
        campania.progreso.sobrevivir          OBIETTIVO: sopravvivi fino alla fine
        campania.progreso.carrera.espera      GARA a {0} pt: aspettando il Pampero...
        campania.progreso.carrera             GARA a {0}: tu {1} / Pampero {2}
        campania.progreso.obelisco            OBIETTIVO: livello 5, poi l'Obelisco
        campania.progreso.etapa               TAPPA {0}/{1}: {2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        IL KUVRA D'ORO
        campania.botin.clasico.iglesia        LA CHIESA DEL PAESE
        campania.botin.rio.estatua            IL KUVRA DEL FIUME
        campania.botin.rio.iglesia            LA CHIESA DEL FIUME
        campania.botin.centro.estatua         IL KUVRA DEL CENTRO
        campania.botin.centro.iglesia         LA CHIESA DEL CENTRO
        campania.botin.rural.molino           IL MULINO DELLA FATTORIA
        campania.botin.rural.estatua          IL KUVRA DELLA FATTORIA
        campania.botin.costa.estatua          IL KUVRA DEL PORTO
        campania.botin.costa.iglesia          LA CHIESA DEL PORTO
        campania.botin.industrial.chimenea    LA TORRE DELLA FABBRICA
        campania.botin.industrial.tanqueagua  LA COPPA DEL QUARTIERE
        campania.botin.loma.estatua           IL KUVRA DELLA VETTA
        campania.botin.loma.iglesia           LA CHIESA DEL COLLE
        campania.botin.bosque.estatua         IL KUVRA DELLA PINETA
        campania.botin.bosque.iglesia         LA CAPPELLA DEL BOSCO

        # Devastation tour
        campania.devastacion.nombre           MODALITÀ DEVASTAZIONE
        campania.devastacion.apodo            finché dura il vento
        campania.devastacion.objetivo         DEVASTA TUTTO E RESISTI
        """;
}
