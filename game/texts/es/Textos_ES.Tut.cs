/*
 * Carries the Spanish tutorial in two styles: one-line calls with coloured words under tut2, and
 * longer cards under tut. Cargar passes both together as one entry of the array for Textos.Leer.
 * Some lessons exist twice, with a .pc key for keyboard wording, so a change to a control has to
 * be made in both styles and both variants. Shouts have the key of their step plus .grito, and
 * have no .pc form.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// A raw literal does not process escapes, so \n in the cards is a backslash and an n until
    /// something later turns it into a break; tut.cartas has two and so makes three lines. The
    /// colour tags hold a #, so only a # at the start of a row can mark a note. Keep each tag
    /// closed, and keep {0} inside it in tut2.n2.prohibido, or the forbidden thing loses its gold.
    /// Slots go by number: tut2.prog filled with VACAS, 2 and 5 reads "VACAS 2/5".
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            ARRASTRÁ EL <color=#FFC726>PULGAR</color>
        tut2.n1.mover.pc         MOVETE CON <color=#FFC726>WASD</color>
        tut2.n1.aspirar          ¡COMETE ESE <color=#FFC726>TACHO</color>!
        tut2.n1.objetivo         ESTE ES TU <color=#FFC726>OBJETIVO</color>
        tut2.n1.crecer           COMÉ ESTO Y <color=#FFC726>CRECÉS</color>
        tut2.n1.fin              ¡EL PUEBLO ES <color=#FFC726>TUYO</color>!
        tut2.n1.tiempo           ¡SE ACABA EL <color=#FFC726>TIEMPO</color>!
        tut2.n2.rafaga           <color=#FFC726>RÁFAGA</color>: ¡TOCÁ Y VOLÁ!
        tut2.n2.rafaga.pc        <color=#FFC726>RÁFAGA</color> [SHIFT]: ¡PROBALA!
        tut2.n2.prohibido        NO COMAS <color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>TERREMOTO</color>: ¡TOCÁ EL BOTÓN!
        tut2.n3.terremoto.pc     <color=#FFC726>TERREMOTO</color> [ESPACIO]: ¡TIRALO!
        tut2.nx.carta            TOCÁ TU CARTA DE <color=#FFC726>PODER</color>
        tut2.nx.carta.pc         CARTA DE <color=#FFC726>PODER</color> [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    ¡GOLAZO!
        tut2.n2.rafaga.grito     ¡FIUUUM!
        tut2.n2.prohibido.grito  ¡QUÉ MODALES!
        tut2.n3.terremoto.grito  ¡TEMBLÓ TODO!
        tut2.nx.carta.grito      ¡CARTAZO!
        tut2.n1.grande           ¡MUY GRANDE!
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              YA SÉ JUGAR

        # The same lessons as cards of two or three lines
        tut.seguir               SEGUIR
        tut.saltar               SALTAR
        tut.mover                ARRASTRA EL PULGAR\ny el tornado te sigue
        tut.mover.pc             MOVETE CON WASD\no con las flechas
        tut.objetivo             ESTE ES TU OBJETIVO\ny arriba corre el reloj
        tut.m.tachos             PRIMERA MISION\nAspira un tacho de basura
        tut.grande               ¡MUY GRANDE!\nEmpeza por algo mas chico
        tut.crecer               ASI SE CRECE\nCome lo que pide la lista\ny subis de nivel
        tut.m.crecer             SEGUNDA MISION\nLlega a nivel 2
        tut.creciste             ¡CRECISTE!\nAhora te entran vacas
        tut.rafaga               RAFAGA\nToca el boton y sali volando
        tut.rafaga.pc            RAFAGA [SHIFT]\nApretala y sali volando
        tut.m.rafaga             TU TURNO\nUsa la RAFAGA una vez
        tut.m.rafaga.pc          TU TURNO\nUsa la RAFAGA [SHIFT] una vez
        tut.terremoto            TERREMOTO\nToca el boton redondo y sacudi todo
        tut.terremoto.pc         TERREMOTO [ESPACIO]\nApreta y sacudi todo
        tut.m.terremoto          TU TURNO\nTira un TERREMOTO
        tut.m.terremoto.pc       TU TURNO\nTira un TERREMOTO [ESPACIO]
        tut.soplido              ¿TE TIRAN SONDAS?\nDevolvelas con el TERREMOTO
        tut.cartas               CARTAS DE PODER\nUn solo uso cada una:\nguardalas para el apuro
        tut.fin                  ¡LISTO!\nEl pueblo es todo tuyo
        """;
}
