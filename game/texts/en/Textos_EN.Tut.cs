/*
 * Holds the English wording of the tutorial in two parallel forms: short guided calls under tut2,
 * and cards of two or three lines under tut. Both teach the same moves, so a change to a control
 * or a rule has to be made in both halves. The constant is private to the partial class, and
 * Cargar passes it to Textos.Leer among the message blocks.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// A raw string keeps \n as a backslash and an n, so the line break in a card exists only once
    /// the reader of the text converts it: tut.crecer has two marks and makes three lines. Color
    /// tags must stay closed around their word, or the gold would run on. TRASH CAN is typed out in
    /// tut2.n1.aspirar, so editing the tacho row of TIPOS leaves this call unchanged, while
    /// tut2.n2.prohibido takes its name through {0}. Cards also state rules as plain text, such as
    /// cows fitting from level 2.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            DRAG YOUR <color=#FFC726>THUMB</color>
        tut2.n1.mover.pc         MOVE WITH <color=#FFC726>WASD</color>
        tut2.n1.aspirar          EAT THAT <color=#FFC726>TRASH CAN</color>!
        tut2.n1.objetivo         THIS IS YOUR <color=#FFC726>GOAL</color>
        tut2.n1.crecer           EAT THESE TO <color=#FFC726>GROW</color>
        tut2.n1.fin              THE TOWN IS <color=#FFC726>YOURS</color>!
        tut2.n1.tiempo           <color=#FFC726>TIME</color>'S RUNNING OUT!
        tut2.n2.rafaga           <color=#FFC726>BURST</color>: TAP AND FLY!
        tut2.n2.rafaga.pc        <color=#FFC726>BURST</color> [SHIFT]: TRY IT!
        tut2.n2.prohibido        DON'T EAT <color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>QUAKE</color>: TAP THE BUTTON!
        tut2.n3.terremoto.pc     <color=#FFC726>QUAKE</color> [SPACE]: FIRE IT!
        tut2.nx.carta            TAP YOUR <color=#FFC726>POWER</color> CARD
        tut2.nx.carta.pc         <color=#FFC726>POWER</color> CARD [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    NAILED IT!
        tut2.n2.rafaga.grito     WHOOOSH!
        tut2.n2.prohibido.grito  WHAT MANNERS!
        tut2.n3.terremoto.grito  WHAT A RUMBLE!
        tut2.nx.carta.grito      WILD CARD!
        tut2.n1.grande           TOO BIG!
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              I GOT THIS

        # The same lessons as cards of two or three lines
        tut.seguir               CONTINUE
        tut.saltar               SKIP
        tut.mover                DRAG YOUR THUMB\nand the tornado follows
        tut.mover.pc             MOVE WITH WASD\nor the arrow keys
        tut.objetivo             THIS IS YOUR GOAL\nand the clock is ticking
        tut.m.tachos             FIRST MISSION\nVacuum up a trash can
        tut.grande               TOO BIG!\nStart with something smaller
        tut.crecer               THIS IS HOW YOU GROW\nEat what the list asks for\nand you level up
        tut.m.crecer             SECOND MISSION\nReach level 2
        tut.creciste             YOU GREW!\nNow cows fit, too
        tut.rafaga               BURST\nTap the button and off you go
        tut.rafaga.pc            BURST [SHIFT]\nPress it and off you go
        tut.m.rafaga             YOUR TURN\nUse BURST once
        tut.m.rafaga.pc          YOUR TURN\nUse BURST [SHIFT] once
        tut.terremoto            QUAKE\nTap the round button and shake it all
        tut.terremoto.pc         QUAKE [SPACE]\nPress and shake it all
        tut.m.terremoto          YOUR TURN\nFire a QUAKE
        tut.m.terremoto.pc       YOUR TURN\nFire a QUAKE [SPACE]
        tut.soplido              PROBES COMING?\nSend them back with QUAKE
        tut.cartas               POWER CARDS\nOne use each:\nsave them for trouble
        tut.fin                  ALL SET!\nThe town is all yours
        """;
}
