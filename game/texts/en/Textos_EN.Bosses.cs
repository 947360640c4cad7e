/*
 * Holds the English wording of the fights against the storms, from entrances and phases to the
 * final assault, as one block of text without logic of its own. The rows follow the format that
 * Textos.Leer takes apart: it registers each text under its key for one language, and Idioma.T
 * finds it there. A text with places to fill goes through Idioma.F, which puts the caller's values
 * into {0} and {1} by position, so a translation may change their order but not their numbers. A
 * key that is missing here falls back to its Spanish text.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// Textos.Filas cuts a row at its first space: "bosses.robo.sellevo   {0} TOOK: {1}" gives that
    /// key and "{0} TOOK: {1}", which with THE FOG and HOUSE reads "THE FOG TOOK: HOUSE". A row
    /// with a key alone throws, and the rows after it are not registered. Counts such as (1/5) and
    /// 5 LEFT are written out, not filled in, so they must agree with the number that ends their
    /// key. Only a # at the start of a row makes a remark. No row may begin left of the closing
    /// quotes, or the string does not compile.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     THE BLACK PAMPERO
        bosses.aquien.pamperonegro     THE BLACK PAMPERO
        bosses.nombre.pampero          THE PAMPERO
        bosses.aquien.pampero          THE PAMPERO
        bosses.nombre.sudestada        THE SUDESTADA
        bosses.aquien.sudestada        THE SUDESTADA
        bosses.nombre.vientonorte      THE NORTH WIND
        bosses.aquien.vientonorte      THE NORTH WIND
        bosses.nombre.santarosa        THE SANTA ROSA STORM
        bosses.aquien.santarosa        THE SANTA ROSA STORM
        bosses.nombre.granizo          THE HAILSTORM
        bosses.aquien.granizo          THE HAILSTORM
        bosses.nombre.niebla           THE FOG
        bosses.aquien.niebla           THE FOG

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0}!! GUARDIAN OF THE OBELISK
        bosses.entrada.pamperonegro    THE BLACK PAMPERO!!! THE RIVAL IS BACK... TRANSFORMED
        bosses.entrada.transformacion  THE LAST ONE TRANSFORMS: THE BLACK PAMPERO!!
        bosses.victoria.obelisco       YOU BEAT {0}! THE OBELISK IS YOURS!
        bosses.victoria.gira           TOWN CLEARED! ON TO THE NEXT CITY
        bosses.premio.monedas          +{0} COINS
        bosses.hint.obelisco           THE OBELISK IS LOCKED! BEAT {0}
        bosses.hint.obeliscoseis       THE OBELISK IS LOCKED! BEAT ALL SIX PAMPEROS

        # Phases of a fight
        bosses.fase.carrera            EAT ITS MARKED PREY TO WEAKEN IT!
        bosses.fase.invocacion         IT FALLS BACK TO THE CENTER AND SUMMONS ITS COURT!
        bosses.fase.duelomini          KNOCK IT DOWN! EAT SOMETHING AND THROW IT
        bosses.fase.duelofinal         THE FINAL DUEL! KNOCK IT DOWN WITH HOUSES!
        bosses.fase.alvacio            YOU THREW IT INTO THE VOID!!

        # The race for marked prey, and the court
        bosses.marcada.1               YOU STOLE ITS PREY! (1/5)
        bosses.marcada.2               AND ANOTHER ONE! (2/5)
        bosses.marcada.3               IT'S GETTING WEAKER! (3/5)
        bosses.marcada.4               ONE MORE AND IT SNAPS! (4/5)
        bosses.marcada.5               NO PREY LEFT FOR IT!
        bosses.aviso.terobo            IT SNATCHED A MARKED PREY!
        bosses.robo.sellevo            {0} TOOK: {1}
        bosses.aviso.cazatormentas     IT SUMMONED ITS STORM CHASERS!
        bosses.invocado.1              ITS COURT IS FALLING! (1/4)
        bosses.invocado.2              ITS COURT IS FALLING! (2/4)
        bosses.invocado.3              ALMOST UNGUARDED! (3/4)
        bosses.invocado.4              IT'S ALL ALONE!

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             HOUSE HIT! IT'S BACKING OFF!
        bosses.casazo.f3.2             ANOTHER HIT! IT'S LEAVING!
        bosses.casazo.f3.3             THE FINAL HIT!!
        bosses.aviso.cargado           LOADED! USE QUAKE TO THROW IT
        bosses.aviso.lepegaste         YOU HIT IT! THE BIGGER THE THROW, THE MORE IT HURTS
        bosses.aviso.terremoto         QUAKE HURTS IT AND SLOWS IT DOWN!
        bosses.aviso.embestida         RAM! CRASHING WITH BURST HITS TRIPLE
        bosses.aviso.choque            THE CRASH PUSHES IT! (with BURST it hits triple)
        bosses.aviso.escupio           IT SPAT OUT DEBRIS! USE IT AS AMMO
        bosses.aviso.rayosjefe         SKY LIGHTNING! get out of the red circles

        # The final assault
        bosses.asalto.entrada          TWO PAMPEROS!! THE FINAL ASSAULT BEGINS
        bosses.asalto.fase2            THE BLACK PAMPERO HIMSELF! HOUSE HIM!
        bosses.asalto.fase3            A COLOSSAL KUVRA!! LAST ONE STANDING WINS
        bosses.asalto.caida.2          ANOTHER ONE DOWN! 2 LEFT
        bosses.asalto.caida.3          ANOTHER ONE DOWN! 3 LEFT
        bosses.asalto.caida.4          ANOTHER ONE FELL! 4 LEFT
        bosses.asalto.caida.5          THE FIRST ONE FELL! 5 LEFT
        bosses.asalto.ultimo           ONE LEFT! KNOCK IT DOWN!
        main.asalto.lluvia             IT'S RAINING HOUSES! fresh ammo

        # Bands, by their size
        bosses.banda.0                 THE PAMPEROS
        bosses.banda.1                 THE PAMPERO
        bosses.banda.2                 THE TWO PAMPEROS
        bosses.banda.3                 THE THREE PAMPEROS
        bosses.banda.4                 THE FOUR PAMPEROS
        bosses.banda.5                 THE FIVE PAMPEROS
        bosses.banda.6                 THE SIX PAMPEROS
        bosses.banda.colosal           COLOSSAL KUVRA
        bosses.gira.entrada.1          A PAMPERO BLOCKS YOUR WAY!!
        bosses.gira.entrada.2          TWO PAMPEROS!! KNOCK THEM DOWN WITH HOUSES
        bosses.gira.entrada.3          THREE PAMPEROS!! KNOCK THEM DOWN WITH HOUSES
        bosses.gira.entrada.4          FOUR PAMPEROS!! KNOCK THEM DOWN WITH HOUSES
        bosses.gira.entrada.5          FIVE PAMPEROS!! KNOCK THEM DOWN WITH HOUSES
        bosses.gira.entrada.6          SIX PAMPEROS!! KNOCK THEM DOWN WITH HOUSES

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        A PAMPERO HAS A GRUDGE ON YOU! YOU CAN'T TOUCH IT: DODGE
        bosses.acosador.sefue          IT'S GONE. FOR NOW.
        bosses.acosador.doble          IT THROWS TWO AT A TIME! KEEP MOVING
        bosses.acosador.escombro       DEBRIS! +8 POWER
        bosses.acosador.esquivaste     DODGED! EAT THE DEBRIS: +POWER
        """;
}
