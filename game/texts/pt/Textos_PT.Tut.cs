/*
 * Holds the Portuguese wording of the tutorial in two styles: short tut2 calls with a highlighted
 * word, and tut cards of several lines that teach much the same moves. Cargar passes the table to
 * Textos.Leer with the other Portuguese ones. Steps that depend on the controls come in pairs, a
 * plain key for touch and a .pc key for the keyboard, while steps that read the same on both have
 * just one row. A .grito row carries the shout for the step whose key it extends.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// Colour tags are ordinary characters here, and each opening tag needs its closing one on the
    /// same row so that the gold stops after the word. In tut2.n2.prohibido the placeholder sits
    /// inside the tag, so the inserted name is gold as well. With LIXEIRA, 1 and 3, tut2.prog gives
    /// "LIXEIRA 1/3". On the cards \n is two literal characters marking a line break: tut.crecer
    /// has two of them and so fills three lines. Key names such as [SHIFT], [ESPAÇO] and [Q] are
    /// typed in by hand, so a change of controls means editing the .pc rows, and the [ESPAÇO] hints
    /// in MAIN too.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            ARRASTE O <color=#FFC726>POLEGAR</color>
        tut2.n1.mover.pc         MOVA-SE COM <color=#FFC726>WASD</color>
        tut2.n1.aspirar          COMA AQUELA <color=#FFC726>LIXEIRA</color>!
        tut2.n1.objetivo         ESTA É A SUA <color=#FFC726>META</color>
        tut2.n1.crecer           COMA ISTO E <color=#FFC726>CRESÇA</color>
        tut2.n1.fin              A CIDADE É <color=#FFC726>SUA</color>!
        tut2.n1.tiempo           OLHA O <color=#FFC726>TEMPO</color>!
        tut2.n2.rafaga           <color=#FFC726>RAJADA</color>: TOQUE E VOE!
        tut2.n2.rafaga.pc        <color=#FFC726>RAJADA</color> [SHIFT]: EXPERIMENTE!
        tut2.n2.prohibido        NÃO COMA <color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>TERREMOTO</color>: TOQUE NO BOTÃO!
        tut2.n3.terremoto.pc     <color=#FFC726>TERREMOTO</color> [ESPAÇO]: MANDA VER!
        tut2.nx.carta            TOQUE NA CARTA DE <color=#FFC726>PODER</color>
        tut2.nx.carta.pc         CARTA DE <color=#FFC726>PODER</color> [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    GOLAÇO!
        tut2.n2.rafaga.grito     VRUUUM!
        tut2.n2.prohibido.grito  QUE EDUCAÇÃO!
        tut2.n3.terremoto.grito  TREMEU TUDO!
        tut2.nx.carta.grito      BELA CARTADA!
        tut2.n1.grande           GRANDE DEMAIS!
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              JÁ SEI JOGAR

        # The same lessons as cards of two or three lines
        tut.seguir               CONTINUAR
        tut.saltar               PULAR
        tut.mover                ARRASTE O POLEGAR\ne o tornado vai atrás
        tut.mover.pc             MOVA-SE COM WASD\nou com as setas
        tut.objetivo             ESTA É A SUA META\ne o relógio está correndo
        tut.m.tachos             PRIMEIRA MISSÃO\nSugue uma lixeira
        tut.grande               GRANDE DEMAIS!\nComece por algo menor
        tut.crecer               É ASSIM QUE SE CRESCE\nComa o que a lista pede\ne suba de nível
        tut.m.crecer             SEGUNDA MISSÃO\nChegue ao nível 2
        tut.creciste             VOCÊ CRESCEU!\nAgora cabem vacas
        tut.rafaga               RAJADA\nToque no botão e saia voando
        tut.rafaga.pc            RAJADA [SHIFT]\nAperte e saia voando
        tut.m.rafaga             SUA VEZ\nUse a RAJADA uma vez
        tut.m.rafaga.pc          SUA VEZ\nUse a RAJADA [SHIFT] uma vez
        tut.terremoto            TERREMOTO\nToque no botão redondo e sacuda tudo
        tut.terremoto.pc         TERREMOTO [ESPAÇO]\nAperte e sacuda tudo
        tut.m.terremoto          SUA VEZ\nSolte um TERREMOTO
        tut.m.terremoto.pc       SUA VEZ\nSolte um TERREMOTO [ESPAÇO]
        tut.soplido              ATIRARAM SONDAS?\nDevolva com o TERREMOTO
        tut.cartas               CARTAS DE PODER\nUm uso cada uma:\nguarde para o aperto
        tut.fin                  PRONTO!\nA cidade é toda sua
        """;
}
