/*
 * Teaches the game in Italian twice over: as brief guided calls under tut2 and as longer cards
 * under tut. Cargar passes the block to Textos.Leer with the other ordinary tables. A lesson that
 * depends on the controls has a plain row for touch and a second one, with .pc at the end of its
 * key, for the keyboard. Both rows of such a pair teach the same action, so a change to one
 * usually belongs in the other too.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// A raw literal keeps backslash and n as two characters, so the line break in a card appears
    /// only once the reader of the text has turned them into one; tut.cartas has two and fills
    /// three lines. A hash opens a note only at the start of a row: the golden words carry one
    /// inside their colour tag, and cutting there would lose the word and the closing tag. A shout
    /// repeats its step's key and adds .grito, but tut2.n1.mover has none. For tut2.prog, a label
    /// with 2 and 5 reads as the label followed by 2/5.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            TRASCINA IL <color=#FFC726>POLLICE</color>
        tut2.n1.mover.pc         MUOVITI CON <color=#FFC726>WASD</color>
        tut2.n1.aspirar          MANGIA QUEL <color=#FFC726>BIDONE</color>!
        tut2.n1.objetivo         ECCO IL TUO <color=#FFC726>OBIETTIVO</color>
        tut2.n1.crecer           MANGIA QUESTI E <color=#FFC726>CRESCI</color>
        tut2.n1.fin              IL PAESE È <color=#FFC726>TUO</color>!
        tut2.n1.tiempo           IL <color=#FFC726>TEMPO</color> STRINGE!
        tut2.n2.rafaga           <color=#FFC726>RAFFICA</color>: TOCCA E VOLA!
        tut2.n2.rafaga.pc        <color=#FFC726>RAFFICA</color> [SHIFT]: PROVALA!
        tut2.n2.prohibido        NIENTE <color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>TERREMOTO</color>: TOCCA IL TASTO!
        tut2.n3.terremoto.pc     <color=#FFC726>TERREMOTO</color> [SPAZIO]: SPARALO!
        tut2.nx.carta            TOCCA LA CARTA <color=#FFC726>POTERE</color>
        tut2.nx.carta.pc         CARTA <color=#FFC726>POTERE</color> [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    BEL COLPO!
        tut2.n2.rafaga.grito     FIUUUM!
        tut2.n2.prohibido.grito  CHE EDUCAZIONE!
        tut2.n3.terremoto.grito  HA TREMATO TUTTO!
        tut2.nx.carta.grito      GRAN CARTA!
        tut2.n1.grande           TROPPO GRANDE!
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              SO GIOCARE

        # The same lessons as cards of two or three lines
        tut.seguir               CONTINUA
        tut.saltar               SALTA
        tut.mover                TRASCINA IL POLLICE\ne il tornado ti segue
        tut.mover.pc             MUOVITI CON WASD\no con le frecce
        tut.objetivo             QUESTO È IL TUO OBIETTIVO\ne l'orologio corre
        tut.m.tachos             PRIMA MISSIONE\nAspira un bidone
        tut.grande               TROPPO GRANDE!\nComincia da qualcosa di più piccolo
        tut.crecer               COSÌ SI CRESCE\nMangia quello che chiede la lista\ne sali di livello
        tut.m.crecer             SECONDA MISSIONE\nArriva al livello 2
        tut.creciste             SEI CRESCIUTO!\nAdesso ci stanno le mucche
        tut.rafaga               RAFFICA\nTocca il tasto e via che voli
        tut.rafaga.pc            RAFFICA [SHIFT]\nPremi e via che voli
        tut.m.rafaga             TOCCA A TE\nUsa la RAFFICA una volta
        tut.m.rafaga.pc          TOCCA A TE\nUsa la RAFFICA [SHIFT] una volta
        tut.terremoto            TERREMOTO\nTocca il tasto rotondo e scuoti tutto
        tut.terremoto.pc         TERREMOTO [SPAZIO]\nPremi e scuoti tutto
        tut.m.terremoto          TOCCA A TE\nSpara un TERREMOTO
        tut.m.terremoto.pc       TOCCA A TE\nSpara un TERREMOTO [SPAZIO]
        tut.soplido              SONDE IN ARRIVO?\nRimandale indietro col TERREMOTO
        tut.cartas               CARTE POTERE\nUn solo uso ciascuna:\ntienile per i guai
        tut.fin                  FATTO!\nIl paese è tutto tuo
        """;
}
