/*
 * Provides the English messages shown while a match runs: announcements, one-time hints, warnings,
 * bite effects, bonus missions, power cards, jokes about what was eaten, and the ranks and excuses
 * that close a round. The text is one constant with no behavior, and its main. prefix keeps the
 * keys apart from those of the sibling tables in this partial class. Some messages wrap a text
 * from another table, as the forbidden-type warnings do with the town's rule. Others come as
 * numbered variants under one stem, so the wording of a single event is spread over several
 * entries.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// Here the plain entry names the keyboard key and the ".tactil" twin the touch button, the
    /// reverse of the ".pc" habit in HUD. Variants of main.frase and main.derrota count from 0
    /// without gaps, while main.descnivel counts from 1 to 5 like the tornado levels. Only slots
    /// follow the game: in main.gira.arrasado the points are {0}, but +25 POWER is fixed text, and
    /// so are the 6 seconds of the flurry missions. main.tut.tendedero is worded for a count of 1.
    /// main.mision.cumplida with 150 and 2 reads "MISSION COMPLETE! +150 pts (STREAK x2)". Card
    /// descriptions carry a literal \n between their two lines.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — GO KUVRA!
        main.intro.etapa1               STAGE 1: {0} — GO KUVRA!
        main.etapa.cumplida             STAGE COMPLETE! NOW: {0}
        main.aviso.crecer               BUT GROW BIGGER FIRST!
        main.objetivo.mitad             HALFWAY THERE! KEEP IT UP
        main.objetivo.casi              ALMOST! ONE MORE BITE
        main.victoria                   YOU WIN! YOU LEFT NO CRUMBS

        # The rival storm
        main.rival.llego                THE PAMPERO IS HERE! AND IT SKIPPED BREAKFAST
        main.rival.primero              THE PAMPERO GOT THERE FIRST!
        main.rival.sellevo              THE PAMPERO TOOK: {0}
        main.choque                     STORM CRASH!

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 THERE'S GOLDEN LOOT: meet the goal and the lock comes off
        main.hint.pampero_botin         THE PAMPERO WANTS THE LOOT TOO: get there first
        main.hint.hambre                THE BAR ON TOP IS YOUR POWER: if it hits zero you fade away. EAT!
        main.hint.cazatormentas         THE PICKUPS FIRE PROBES: send them back with QUAKE [SPACE]
        main.hint.cazatormentas.tactil  THE PICKUPS FIRE PROBES: send them back with the QUAKE button
        main.hint.baterias              THE TURRET AIMS AT YOU: when a circle shows on the ground, get out
        main.hint.jefesgira             AT LEVEL 4 THEY COME FOR YOU: eat well before the fight

        # Threats and hits
        main.aviso.cazatormentas        STORM CHASERS! THEY'RE AFTER YOU
        main.bateria.aviso              ANTI-STORM TURRET IN THE AREA!
        main.golpe.sonda.calambre       OUCH, A PROBE! YOU GOT ZAPPED
        main.golpe.rayojefe             STRUCK BY LIGHTNING!
        main.golpe.casazo               SOMEBODY THREW A HOUSE AT YOU!
        main.golpe.papelitos            JUST CONFETTI! THE PONCHO HELD

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          CAREFUL! {0} ({1}/{2})
        main.prohibido.ultima           LAST CHANCE! {0}
        main.prohibido.derrota          NOOO! {0}

        # What a bite does
        main.comida.vaca                MOOO! +10 POWER
        main.comida.basura              YUCK, TRASH! BYE-BYE COMBO
        main.comida.kiosco              CANDY! 5 SECONDS OF ZOOM
        main.comida.empapado            SOAKED! SOGGY WIND, HALF THE REACH
        main.comida.disfrazado          DISGUISED AS LAUNDRY! NOBODY SEES YOU
        main.comida.chispazo            SPARKS!
        main.comida.calambre            ZAPPED!
        main.popup.golazo               GOAL! +200
        main.popup.colosal              COLOSSAL!
        main.popup.monedas5             +5 COINS
        main.popup.perdistebotin        BYE-BYE LOOT

        # Growth and bonus time
        main.nivel.sube                 TORNADO LEVEL {0}!
        main.nivel.maximo               MAX LEVEL! NOW EVERYTHING FITS
        main.tiempoextra.1              +1s
        main.tiempoextra.3              +3s
        main.tiempoextra.5              +5s
        main.tiempoextra.20             +20s
        main.tiempoextra.fmt            +{0}s

        # Devastation tour
        main.oleada.sube                WAVE {0}! MORE PICKUPS AND MORE POINTS
        main.gira.vienen                IT'S GETTING DARK! SOMEBODY IS COMING FOR YOU
        main.gira.arrasado              TOWN WRECKED! NEXT ONE  (+25 POWER, +{0} PTS)
        main.gira.volteaste             YOU KNOCKED THEM ALL DOWN! NEXT ONE  (+25 POWER, +{0} PTS)
        main.gira.pueblo                TOWN {0} — LET'S WRECK!
        main.ancestral.campania         IT TOOK THE OBELISK!!! ANCESTRAL KUVRA MODE
        main.ancestral.devastacion      YOU TOOK THE OBELISK!!! 20s OF ANCESTRAL MODE
        main.ancestral.apagado          THE ANCESTORS HUNG UP. YOU'RE WIND AGAIN

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              GO FOR THE GOLDEN LOOT!
        main.botin.pampero.furia        THE PAMPERO IS FURIOUS!
        main.botin.tuyo                 YOURS! {0} +{1}
        main.botin.recuperado           RECOVERED! {0} +{1}
        main.botin.rival                THE PAMPERO GOT THE LOOT

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                Get close to {0} flowerpots and vacuum them up
        main.tut.vecinos                Take {0} neighbors for a spin
        main.tut.combo                  Don't stop eating: reach combo x{0}
        main.tut.soplar                 Press SPACE: try QUAKE
        main.tut.soplar.tactil          Tap the ROUND BUTTON: try QUAKE
        main.tut.tendedero              Vacuum up {0} clothesline: instant disguise
        main.tut.rafaga                 {0} things in 6 seconds: flurry!
        main.mision.macetas             Vacuum up {0} flowerpots
        main.mision.vecinos             Vacuum up {0} neighbors
        main.mision.faroles             Vacuum up {0} lampposts
        main.mision.tachos              Vacuum up {0} trash cans (yes, yuck)
        main.mision.rafaga              Swallow {0} things in 6 seconds
        main.mision.combo               Reach combo x{0}
        main.mision.arboles             Vacuum up {0} trees
        main.mision.vacas               Vacuum up {0} cows
        main.mision.volcar              Flip {0} cars with QUAKE
        main.mision.autos               Vacuum up {0} cars
        main.mision.grandes             Eat {0} BIG things
        main.mision.cumplida            MISSION COMPLETE! +{0} pts (STREAK x{1})
        main.mision.nueva               NEW MISSION: THE OLD ONE GOT BORED

        # Power cards. The description has two lines
        main.poder.turbo.titulo         PATAGONIAN TURBO
        main.poder.turbo.desc           5s at full\nspeed
        main.poder.iman.titulo          PAMPAS MAGNET
        main.poder.iman.desc            6s of GIANT\nsuction
        main.poder.rayos.titulo         BOLTS AND JOLTS
        main.poder.rayos.desc           5 bolts, right\nwhere it hurts
        main.poder.escudo.titulo        ARMORED PONCHO
        main.poder.escudo.desc          7s IMMUNE to\nchaser trucks
        main.poder.gigante.titulo       COLOSSAL KUVRA
        main.poder.gigante.desc         5s GIANT:\neat ANYTHING
        main.poder.ayuda.titulo         SECOND HELPING
        main.poder.ayuda.desc           12s: every bite\ncounts DOUBLE
        main.poder.yausado              [{0}] ALREADY USED THIS ROUND
        main.poder.ayuda.activa         SECOND HELPING! EVERY BITE COUNTS DOUBLE
        main.premio.ninguna             LEAVING WITHOUT CARDS. HOW BRAVE!
        main.premio.llevas              YOU'RE TAKING: {0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                YOU GOT {0}! (use it to buy again)
        main.sobre.sinplata             NOT ENOUGH COINS. GO WRECK A TOWN!

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             IT TOOK A NEIGHBOR!
        main.frase.vecino.1             AND THE RENT WASN'T EVEN PAID!
        main.frase.vecino.2             WENT OUT FOR BREAD, WENT UP INSTEAD!
        main.frase.vecino.3             FLYING NEIGHBOR! EVERYBODY WAVE
        main.frase.vecino.4             SOMEBODY'S GOING TO BE LATE FOR WORK!
        main.frase.vaca.0               COW IN ORBIT!
        main.frase.vaca.1               ONE MILKSHAKE, COMING UP!
        main.frase.auto.0               IT WAS DOUBLE-PARKED ANYWAY!
        main.frase.auto.1               AND JUST WASHED, TOO!
        main.frase.casa.0               IT TOOK A WHOLE HOUSE!
        main.frase.casa.1               DINNER STILL ON THE TABLE!
        main.frase.edificio.0           A BUILDING! NOW EVERYBODY HAS A VIEW
        main.frase.edificio.1           ELEVATOR GOING DOWN! NO, UP
        main.frase.kiosco.0             IT ATE THE KIOSK! AND DIDN'T PAY
        main.frase.kiosco.1             CANDY FOR EVERYONE!
        main.frase.iglesia.0            IT TOOK THE CHURCH! AMEN
        main.frase.colectivo.0          IT CAUGHT THE BUS! ALL OF IT
        main.frase.colectivo.1          NEXT STOP: THE CLOUDS!
        main.frase.pelota.0             TOP CORNER!
        main.frase.perrito.0            SORRY, PUPPY!
        main.frase.perrito.1            AIRBORNE, AND STILL WAGGING!
        main.frase.silo.0               IT ATE THE SILO! IT'S RAINING CORN
        main.frase.galpon.0             BYE-BYE WAREHOUSE! CHICKENS INCLUDED
        main.frase.tendedero.0          THERE GOES THE LAUNDRY!
        main.frase.tendedero.1          SOMEBODY WANTS THOSE UNDIES BACK!
        main.frase.paloma.0             IT ATE A PIGEON! (thousands left)
        main.frase.avion.0              IT SWALLOWED A PLANE!
        main.frase.avion.1              FASTEN YOUR SEAT BELTS!

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                THIN LITTLE BREEZE
        main.rango.viento               WIND WITH AMBITION
        main.rango.vendaval             HAIRDO-WRECKING GALE
        main.rango.tornado              FULL-BLOWN TORNADO
        main.rango.legendario           LEGENDARY KUVRA
        main.rango.ancestral            ANCESTRAL KUVRA
        main.derrota.0                  I RAN OUT OF AIR
        main.derrota.1                  I WENT FLAT
        main.derrota.2                  I'M JUST A DRAFT NOW
        main.derrota.3                  I BLAME THE COW
        main.derrota.4                  EVEN WIND NEEDS A NAP

        # What each level can swallow
        main.descnivel.1                SMALL STUFF
        main.descnivel.2                COWS AND TREES
        main.descnivel.3                CARS AND KIOSKS
        main.descnivel.4                WHOLE HOUSES
        main.descnivel.5                BUILDINGS!!
        """;
}
