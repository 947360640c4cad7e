/*
 * Supplies the English text of the screens and the in-game display, from cover, level grid and
 * skins workshop through the tutorial, level card, pause and live goal tags to results, prize
 * cards and the closing party. It is pure data in a single constant, ordered roughly as a player
 * meets it. Many entries are frames for text made elsewhere: the level card puts a campaign goal
 * into its own line, and the results join a sentence with a tail. Keys are flat names, not a tree,
 * so hud.intro.objetivo is an entry of its own although hud.intro.objetivo.puntos starts with it.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// Where a prompt has a ".pc" twin, edit both, since only the twin names the key.
    /// hud.premio.sacar instead uses .tactil, .1 and .2. Slots are numbered per entry: in
    /// hud.final.arrasaste.plural {0} is the count and {1} the tail, but in
    /// hud.final.arrasaste.ninguno {0} is the tail. The tail hud.final.cola.maximo has a {0} of its
    /// own, to be filled before it is inserted: 3 towns and a maximum of 7 give "YOU WRECKED 3
    /// TOWNS   (MAX 7)". The tails carry the leading gap, so adding a space before {1} would widen
    /// it. Numbered families here, such as hud.alerta and hud.tut.titulo, start at 1.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 PLAY
        hud.menu.devastacion           DEVASTATION
        hud.menu.skins                 SKINS
        hud.grafica.medio              GRAPHICS: MEDIUM
        hud.grafica.full               GRAPHICS: FULL
        hud.menu.credito               Handmade, with plenty of wind

        # Level grid
        hud.menu.niveles               LEVELS {0} - {1}
        hud.menu.bloqueado             Earn 1 ★ in level {0}
        hud.menu.detalle               LEVEL {0} — {1}
        hud.menu.jugarnivel            PLAY LEVEL {0}
        hud.nivel.n                    LEVEL {0}
        hud.boton.volver               < BACK

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               YOUR TORNADO
        hud.skins.solapa.color         COLOR
        hud.skins.solapa.ojos          EYES
        hud.skins.solapa.sombrero      HAT
        hud.skins.solapa.accesorios    EXTRAS
        hud.skins.solapa.estela        TRAIL
        hud.skins.comprar              BUY  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               YOU ARE A TORNADO
        hud.tut.texto.1                Get close to things and they come along.
        hud.tut.titulo.2               EAT AND GROW
        hud.tut.texto.2                Start with the flowerpots.\nBuildings are for dessert.
        hud.tut.titulo.3               MIND YOUR POWER
        hud.tut.texto.3                The bar on top drains by itself.\nEvery bite fills it up again.
        hud.tut.titulo.4               BURST AND QUAKE
        hud.tut.texto.4                BURST sends you flying.\nQUAKE shakes everything around you.
        hud.tut.titulo.5               OFF THE MENU
        hud.tut.texto.5                Some towns have odd rules.\nIf it's crossed out, don't eat it.
        hud.tut.ajugar                 LET'S PLAY!
        hud.tut.picto.gigante          GIANT!
        hud.tut.picto.prohibido        NO!

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! LEVEL {0} !
        hud.intro.objetivo.aspira      GOAL: VACUUM UP {0}
        hud.intro.objetivo.orden       GOAL: IN THIS ORDER
        hud.intro.objetivo.puntos      GOAL: SCORE {0} POINTS
        hud.intro.objetivo             GOAL: {0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        GROW, VACUUM UP HOUSES AND THROW THEM WITH QUAKE
        hud.intro.boss.mecanica60      THREE WAVES OF PAMPEROS: GRAB HOUSES AND KNOCK THEM DOWN
        hud.intro.devastacion.regla    Wreck the town and move on to the next   -   WATCH OUT: bigger = hungrier
        hud.intro.concartas            EQUIPPED  (1 use each)
        hud.intro.sincartas            NO CARDS: YOU GET ONE FOR 3 ★
        hud.intro.sobre                MYSTERY PACK · {0}
        hud.intro.iniciar              START LEVEL
        hud.intro.iniciar.pc           START LEVEL  (ENTER)
        hud.intro.adevastar            LET'S WRECK!
        hud.intro.adevastar.pc         LET'S WRECK!  (ENTER)
        hud.intro.kuvra                KUVRA!
        hud.intro.botin.linea1         GOLDEN LOOT: {0} · {1}
        hud.intro.botin.robado         THE PAMPERO TOOK IT: GET IT BACK
        hud.intro.botin.tuyo           ALREADY YOURS
        hud.intro.botin.cerrado        LOCKED UNTIL YOU MEET THE GOAL
        hud.intro.botin.peso.auto      HEAVY AS A CAR
        hud.intro.botin.peso.casa      HEAVY AS A HOUSE
        hud.intro.botin.peso.edificio  HEAVY AS A BUILDING

        # Between the things of a list; spaces included
        hud.sep.coma                   ", "
        hud.sep.y                      " AND "
        hud.sep.ymin                   " and "

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            NEXT
        hud.boton.siguiente.pc         NEXT (N)
        hud.boton.reintentar           RETRY
        hud.boton.reintentar.pc        RETRY (R)
        hud.boton.menu                 MENU
        hud.boton.menu.pc              MENU (M)
        hud.boton.elegirpueblo         PICK A TOWN
        hud.boton.elegirpueblo.pc      PICK A TOWN (M)
        hud.pausa.titulo               PAUSED
        hud.pausa.reanudar             RESUME
        hud.pausa.tecla                P or ESC to continue

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            ANCESTRAL!
        hud.rival.botin                THE PAMPERO: {0} · GOING FOR THE LOOT!
        hud.rival.chico                THE PAMPERO: {0} · STILL SMALL
        hud.rival.roba                 THE PAMPERO: {0} · STEALING
        hud.rival.caza                 THE PAMPERO: {0} · HUNTING
        hud.mision.bonus               BONUS: {0}  ({1}/{2})
        hud.mision.racha               STREAK x{0}
        hud.mision.cumplida            MISSION COMPLETE!
        hud.combo                      x{0} COMBO

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               ZAPPED!
        hud.tag.empapado               SOAKED {0}s
        hud.tag.disfrazado             DISGUISED {0}s
        hud.tag.azucar                 SUGAR RUSH!
        hud.tag.casazo                 HOUSE INCOMING!
        hud.alerta.1                   ALERT !
        hud.alerta.2                   ALERT !!
        hud.alerta.3                   ALERT !!!
        hud.alerta.4                   ALERT !!!!
        hud.alerta.5                   ALERT !!!!!

        # What is left of the goal
        hud.obj.titulo                 LEVEL GOALS
        hud.objetivo.cumplido          GOAL COMPLETE!
        hud.objetivo.faltan.pts        {0} PTS TO GO
        hud.objetivo.faltan            {0} TO GO
        hud.objetivo.aguanta           HOLD ON {0}s
        hud.objetivo.subinivel5        REACH LEVEL 5 (you're at {0})
        hud.objetivo.alobelisco        TO THE OBELISK!
        hud.objetivo.vencepampero      BEAT THE BLACK PAMPERO!
        hud.objetivo.etapa             {0}   STAGE {1}/{2}
        hud.objetivo.pampero           PAMPERO
        hud.prohibido.cuenta           FORBIDDEN: {0}  {1}/{2}
        hud.prohibido                  FORBIDDEN: {0}

        # Devastation tour
        hud.devastacion.oleada         WAVE {0}   -   TOWNS WRECKED {1}
        hud.devastacion.peligro        x{0} DANGER
        hud.devastacion.peligro.bat    x{0} DANGER   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 GO FOR THE GOLDEN LOOT!
        hud.botin.herosub              {0} SECONDS · FINISH IF YOU'D RATHER NOT
        hud.botin.candado              LOOT LOCKED: COMPLETE THE GOAL
        hud.duelo.vs                   LOOT · YOU {0} m · PAMPERO {1} m
        hud.duelo.solo                 GOLDEN LOOT · {0} m AWAY
        hud.duelo.pamperova            THE PAMPERO IS GOING FOR YOUR LOOT!
        hud.duelo.terminar             FINISH
        hud.duelo.terminar.pc          FINISH (T)

        # Under the boss bar
        hud.boss.fase.1                EAT ITS MARKED PREY!
        hud.boss.fase.2                TAKE OUT ITS COURT!
        hud.boss.fase.3                KNOCK IT DOWN WITH HOUSES!
        hud.boss.fase.4                IT'S FALLING INTO THE VOID!

        # Head of the growth column
        hud.cuota.ancestral            ANCESTRAL KUVRA
        hud.cuota.titulo               GROW TO LEVEL {0}
        hud.cuota.siguiente            NEXT: LEVEL {0}
        hud.cuota.vencelo              KNOCK IT DOWN!
        hud.cuota.vencelos             KNOCK THEM DOWN!
        hud.cuota.alobelisco           TO THE OBELISK!
        hud.cuota.nivelmaximo          MAX LEVEL!
        hud.fuerza                     POWER
        hud.fuerza.sin                 NO POWER

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          QUAKE
        hud.soplido.lanzar             THROW!
        hud.soplido.casazo             HOUSE IT!
        hud.soplido.pc.terremoto       SPACE = QUAKE
        hud.soplido.pc.lanzar          SPACE = THROW!
        hud.soplido.pc.casazo          SPACE = HOUSE IT!
        hud.soplido.pc.cargando        SPACE: IN {0}s
        hud.rafaga.pc                  BURST [SHIFT]
        hud.pad.movete                 MOVE!

        # Results
        hud.final.derrota              BLOWN AWAY!
        hud.final.nivelcompletado      LEVEL COMPLETE!
        hud.final.sefue                THE KUVRA IS GONE...
        hud.final.puntos               {0} POINTS
        hud.final.nuevorecord          NEW RECORD!
        hud.final.record               ★ RECORD {0}
        hud.final.monedas              +{0} COINS
        hud.final.faltaron.pts         {0} PTS SHORT
        hud.final.faltaron.vehiculos   VEHICLES MISSING: {0}
        hud.final.falto                MISSING: {0}
        hud.final.cerquisima           SO CLOSE IT HURTS!
        hud.final.leganaste            You won {0} to {1}
        hud.final.leganaste.pampero    You beat the PAMPERO {0} to {1}
        hud.final.tegano               The PAMPERO beat you {0} to {1}
        hud.final.sufijo.botintuyo     " · LOOT YOURS"
        hud.final.sufijo.botinpampero  " · LOOT TO THE PAMPERO"
        hud.final.botin.tuyo           LOOT: YOURS! +{0}
        hud.final.botin.pampero        LOOT: THE PAMPERO TOOK IT
        hud.final.botin.quedo          LOOT: LEFT BEHIND IN TOWN
        hud.final.botin.recuperado     LOOT: WON BACK!

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   YOU WRECKED {0} TOWN{1}
        hud.final.arrasaste.plural     YOU WRECKED {0} TOWNS{1}
        hud.final.arrasaste.ninguno    YOU DIDN'T WRECK A SINGLE TOWN{0}
        hud.final.cola.record          "   RECORD!"
        hud.final.cola.maximo          "   (MAX {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          BREEZE...?
        hud.final.rangofake.2          WIND...?
        hud.final.rangofake.3          GALE...?
        hud.final.rangofake.4          TORNADO...?
        hud.final.aspiraste            YOU VACUUMED UP {0} THINGS
        hud.final.vecinos              NEIGHBORS TAKEN FOR A SPIN: {0}
        hud.final.masgrande            BIGGEST BITE: {0}
        hud.final.oleada               WAVE {0}
        hud.final.tornadonivel         TORNADO LEVEL {0}
        hud.final.nivelmaximo          TORNADO AT THE MAX
        hud.final.tip.casazo           Houses are food. They are also ammo.
        hud.final.tip.sondas           Send probes back with QUAKE.
        hud.final.tip.sondas.pc        Send probes back with QUAKE [SPACE].
        hud.final.tip.comer            Low on power? Every bite helps.

        # Prize cards for three stars
        hud.premio.titulo              PRIZE CARD!
        hud.premio.elegi               PICK A CARD: YOU TAKE IT TO THE NEXT TOWN
        hud.premio.elegi.pc            PICK A CARD (1, 2 or 3): YOU TAKE IT TO THE NEXT TOWN
        hud.premio.elegi.lleno         HANDS FULL: PICK ONE, DROP ONE
        hud.premio.quedarme            I'LL KEEP MINE
        hud.premio.cualseva            WHICH ONE GOES?
        hud.premio.lanueva             THE NEW ONE
        hud.premio.latuya              YOURS
        hud.premio.sacar.tactil        DROP THIS ONE
        hud.premio.sacar.1             [1] DROP THIS ONE
        hud.premio.sacar.2             [2] DROP THIS ONE

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 YOU WRECKED ALL {0} TOWNS!
        hud.fin.estrellas              ★ {0} / {1} STARS
        hud.fin.linea.pueblos          {0} TOWNS WITHOUT A ROOF
        hud.fin.linea.estrellas        ★ {0} OF {1}
        hud.fin.linea.comiste          AND {0} THINGS FOR DESSERT
        hud.fin.autor                  Thanks for playing. The wind can rest now.  -  with a hug, Kuvra
        hud.fin.devastacion            STILL HUNGRY? TRY DEVASTATION
        """;
}
