/*
 * Holds the Spanish wording of the screens and the in-game display: menu, skins workshop,
 * instruction sheets, level card, pause, clock, rival, goals, boss bar, controls, results and
 * prizes. Keys are flat names, not a tree, so hud.prohibido and hud.fuerza are texts in their own
 * right as well as the start of longer keys. Where a text depends on the controls, the bare key
 * usually serves touch and the one ending in .pc names the keyboard key. Several results are built
 * from two entries, a sentence and a tail, so spacing and placeholder numbers have to agree
 * between them.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// The tour result nests: with 3 towns and a record, arrasaste.plural and cola.record give
    /// "ARRASASTE 3 PUEBLOS   ¡RECORD!". The tail is {1} in singular and plural but {0} in ninguno,
    /// which has no count, and cola.maximo has its own {0} to fill before it is inserted. Key
    /// letters such as (N), (R), (M) and (T) are plain text, so rebinding a key means editing them.
    /// In hud.fin.autor the "  -  " with two spaces on either side separates words from signature
    /// and must survive rewording. Any tab word longer than ACCESORIOS would resize all five tabs.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 JUGAR
        hud.menu.devastacion           DEVASTACION
        hud.menu.skins                 SKINS
        hud.grafica.medio              GRÁFICOS: MEDIOS
        hud.grafica.full               GRÁFICOS: FULL
        hud.menu.credito               Hecho a mano, con mucho viento

        # Level grid
        hud.menu.niveles               NIVELES {0} - {1}
        hud.menu.bloqueado             Gana 1 ★ en el nivel {0}
        hud.menu.detalle               NIVEL {0} — {1}
        hud.menu.jugarnivel            JUGAR NIVEL {0}
        hud.nivel.n                    NIVEL {0}
        hud.boton.volver               < VOLVER

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               TU TORNADO
        hud.skins.solapa.color         COLOR
        hud.skins.solapa.ojos          OJOS
        hud.skins.solapa.sombrero      SOMBRERO
        hud.skins.solapa.accesorios    ACCESORIOS
        hud.skins.solapa.estela        ESTELA
        hud.skins.comprar              COMPRAR  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               SOS UN TORNADO
        hud.tut.texto.1                Acercate a las cosas y se van con vos.
        hud.tut.titulo.2               COME Y CRECE
        hud.tut.texto.2                Empeza por las macetas.\nLos edificios vienen de postre.
        hud.tut.titulo.3               CUIDA TU FUERZA
        hud.tut.texto.3                La barra de arriba baja sola.\nCada bocado la vuelve a llenar.
        hud.tut.titulo.4               RAFAGA Y TERREMOTO
        hud.tut.texto.4                La RAFAGA te lleva volando.\nEl TERREMOTO sacude todo lo que te rodea.
        hud.tut.titulo.5               LO PROHIBIDO
        hud.tut.texto.5                Hay pueblos con reglas raras.\nLo que esta tachado no se come.
        hud.tut.ajugar                 ¡A JUGAR!
        hud.tut.picto.gigante          ¡GIGANTE!
        hud.tut.picto.prohibido        ¡NO!

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! NIVEL {0} !
        hud.intro.objetivo.aspira      OBJETIVO: ASPIRA {0}
        hud.intro.objetivo.orden       OBJETIVO: EN ESTE ORDEN
        hud.intro.objetivo.puntos      OBJETIVO: SUMA {0} PUNTOS
        hud.intro.objetivo             OBJETIVO: {0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        CRECE, ASPIRA CASAS Y LANZALAS CON TERREMOTO
        hud.intro.boss.mecanica60      TRES OLEADAS DE PAMPEROS: JUNTA CASAS Y VOLTEALOS
        hud.intro.devastacion.regla    Arrasa el pueblo y te mudas al siguiente   -   OJO: mas grande = mas hambre
        hud.intro.concartas            LLEVAS PUESTO  (1 uso cada una)
        hud.intro.sincartas            SIN CARTAS: TE DAN UNA CON 3 ★
        hud.intro.sobre                SOBRE SORPRESA · {0}
        hud.intro.iniciar              INICIAR NIVEL
        hud.intro.iniciar.pc           INICIAR NIVEL  (ENTER)
        hud.intro.adevastar            ¡A DEVASTAR!
        hud.intro.adevastar.pc         ¡A DEVASTAR!  (ENTER)
        hud.intro.kuvra                ¡KUVRA!
        hud.intro.botin.linea1         BOTIN DORADO: {0} · {1}
        hud.intro.botin.robado         SE LO LLEVO EL PAMPERO: RECUPERALO
        hud.intro.botin.tuyo           YA ES TUYO
        hud.intro.botin.cerrado        CON CANDADO HASTA QUE CUMPLAS EL OBJETIVO
        hud.intro.botin.peso.auto      PESA COMO UN AUTO
        hud.intro.botin.peso.casa      PESA COMO UNA CASA
        hud.intro.botin.peso.edificio  PESA COMO UN EDIFICIO

        # Between the things of a list; spaces included
        hud.sep.coma                   ", "
        hud.sep.y                      " Y "
        hud.sep.ymin                   " y "

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            SIGUIENTE
        hud.boton.siguiente.pc         SIGUIENTE (N)
        hud.boton.reintentar           REINTENTAR
        hud.boton.reintentar.pc        REINTENTAR (R)
        hud.boton.menu                 MENU
        hud.boton.menu.pc              MENU (M)
        hud.boton.elegirpueblo         ELEGIR PUEBLO
        hud.boton.elegirpueblo.pc      ELEGIR PUEBLO (M)
        hud.pausa.titulo               PAUSA
        hud.pausa.reanudar             SEGUIR
        hud.pausa.tecla                P o ESC para seguir

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            ¡ANCESTRAL!
        hud.rival.botin                EL PAMPERO: {0} · ¡VA POR EL BOTIN!
        hud.rival.chico                EL PAMPERO: {0} · ES CHICO TODAVIA
        hud.rival.roba                 EL PAMPERO: {0} · ROBA
        hud.rival.caza                 EL PAMPERO: {0} · CAZA
        hud.mision.bonus               BONUS: {0}  ({1}/{2})
        hud.mision.racha               RACHA x{0}
        hud.mision.cumplida            ¡MISION CUMPLIDA!
        hud.combo                      x{0} COMBO

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               ¡CALAMBRE!
        hud.tag.empapado               EMPAPADO {0}s
        hud.tag.disfrazado             DISFRAZADO {0}s
        hud.tag.azucar                 ¡A PURO AZUCAR!
        hud.tag.casazo                 ¡VIENE UNA CASA!
        hud.alerta.1                   ALERTA !
        hud.alerta.2                   ALERTA !!
        hud.alerta.3                   ALERTA !!!
        hud.alerta.4                   ALERTA !!!!
        hud.alerta.5                   ALERTA !!!!!

        # What is left of the goal
        hud.obj.titulo                 OBJETIVOS
        hud.objetivo.cumplido          ¡OBJETIVO CUMPLIDO!
        hud.objetivo.faltan.pts        FALTAN {0} PTS
        hud.objetivo.faltan            {0} MAS
        hud.objetivo.aguanta           AGUANTA {0}s
        hud.objetivo.subinivel5        SUBI A NIVEL 5 (vas {0})
        hud.objetivo.alobelisco        ¡AL OBELISCO!
        hud.objetivo.vencepampero      ¡VENCE AL PAMPERO NEGRO!
        hud.objetivo.etapa             {0}   ETAPA {1}/{2}
        hud.objetivo.pampero           PAMPERO
        hud.prohibido.cuenta           PROHIBIDO: {0}  {1}/{2}
        hud.prohibido                  PROHIBIDO: {0}

        # Devastation tour
        hud.devastacion.oleada         OLEADA {0}   -   PUEBLOS ARRASADOS {1}
        hud.devastacion.peligro        x{0} PELIGRO
        hud.devastacion.peligro.bat    x{0} PELIGRO   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 ¡VE POR EL BOTIN DORADO!
        hud.botin.herosub              {0} SEGUNDOS · TERMINAR SI NO QUERES
        hud.botin.candado              BOTIN CON CANDADO: CUMPLI EL OBJETIVO
        hud.duelo.vs                   BOTIN · VOS {0} m · PAMPERO {1} m
        hud.duelo.solo                 BOTIN DORADO · A {0} m
        hud.duelo.pamperova            ¡EL PAMPERO VA POR TU BOTIN!
        hud.duelo.terminar             TERMINAR
        hud.duelo.terminar.pc          TERMINAR (T)

        # Under the boss bar
        hud.boss.fase.1                ¡COMETE SUS PRESAS MARCADAS!
        hud.boss.fase.2                ¡DEJALO SIN SU CORTE!
        hud.boss.fase.3                ¡VOLTEALO A CASAZOS!
        hud.boss.fase.4                ¡SE CAE AL VACIO!

        # Head of the growth column
        hud.cuota.ancestral            KUVRA ANCESTRAL
        hud.cuota.titulo               CRECÉ A NIVEL {0}
        hud.cuota.siguiente            SIGUIENTE: NIVEL {0}
        hud.cuota.vencelo              ¡VOLTEALO!
        hud.cuota.vencelos             ¡VOLTEALOS!
        hud.cuota.alobelisco           ¡AL OBELISCO!
        hud.cuota.nivelmaximo          ¡NIVEL MAXIMO!
        hud.fuerza                     FUERZA
        hud.fuerza.sin                 SIN FUERZA

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          TERREMOTO
        hud.soplido.lanzar             ¡LANZA!
        hud.soplido.casazo             ¡CASAZO!
        hud.soplido.pc.terremoto       ESPACIO = TERREMOTO
        hud.soplido.pc.lanzar          ESPACIO = ¡LANZA!
        hud.soplido.pc.casazo          ESPACIO = ¡CASAZO!
        hud.soplido.pc.cargando        ESPACIO: EN {0}s
        hud.rafaga.pc                  RAFAGA [SHIFT]
        hud.pad.movete                 ¡MOVETE!

        # Results
        hud.final.derrota              ¡TE HICISTE HUMO!
        hud.final.nivelcompletado      ¡NIVEL COMPLETADO!
        hud.final.sefue                EL KUVRA SE FUE...
        hud.final.puntos               {0} PUNTOS
        hud.final.nuevorecord          ¡NUEVO RECORD!
        hud.final.record               ★ RECORD {0}
        hud.final.monedas              +{0} MONEDAS
        hud.final.faltaron.pts         FALTARON {0} PTS
        hud.final.faltaron.vehiculos   VEHICULOS FALTANTES: {0}
        hud.final.falto                FALTO: {0}
        hud.final.cerquisima           ¡ESTUVISTE CERQUISIMA!
        hud.final.leganaste            Le ganaste {0} a {1}
        hud.final.leganaste.pampero    Le ganaste al PAMPERO {0} a {1}
        hud.final.tegano               El PAMPERO te gano {0} a {1}
        hud.final.sufijo.botintuyo     " · BOTIN TUYO"
        hud.final.sufijo.botinpampero  " · BOTIN DEL PAMPERO"
        hud.final.botin.tuyo           BOTIN: ¡TUYO! +{0}
        hud.final.botin.pampero        BOTIN: SE LO LLEVO EL PAMPERO
        hud.final.botin.quedo          BOTIN: SE QUEDO EN EL PUEBLO
        hud.final.botin.recuperado     BOTIN: ¡RECUPERADO!

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   ARRASASTE {0} PUEBLO{1}
        hud.final.arrasaste.plural     ARRASASTE {0} PUEBLOS{1}
        hud.final.arrasaste.ninguno    NO LLEGASTE A ARRASAR NINGUN PUEBLO{0}
        hud.final.cola.record          "   ¡RECORD!"
        hud.final.cola.maximo          "   (MAXIMO {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          BRISA...?
        hud.final.rangofake.2          VIENTO...?
        hud.final.rangofake.3          VENDAVAL...?
        hud.final.rangofake.4          TORNADO...?
        hud.final.aspiraste            ASPIRASTE {0} COSAS
        hud.final.vecinos              VECINOS DE PASEO: {0}
        hud.final.masgrande            EL MAYOR BOCADO: {0}
        hud.final.oleada               OLEADA {0}
        hud.final.tornadonivel         TORNADO NIVEL {0}
        hud.final.nivelmaximo          TORNADO AL MAXIMO
        hud.final.tip.casazo           Las casas se comen. Y tambien se tiran.
        hud.final.tip.sondas           Devolve las sondas con el TERREMOTO.
        hud.final.tip.sondas.pc        Devolve las sondas con el TERREMOTO [ESPACIO].
        hud.final.tip.comer            ¿Poca fuerza? Cada bocado ayuda.

        # Prize cards for three stars
        hud.premio.titulo              ¡CARTA DE PREMIO!
        hud.premio.elegi               ELEGI UNA CARTA: TE LA LLEVAS AL PROXIMO PUEBLO
        hud.premio.elegi.pc            ELEGI UNA CARTA (1, 2 o 3): TE LA LLEVAS AL PROXIMO PUEBLO
        hud.premio.elegi.lleno         MANOS LLENAS: ELEGI UNA Y SOLTA OTRA
        hud.premio.quedarme            ME QUEDO CON LAS MIAS
        hud.premio.cualseva            ¿CUAL SE VA?
        hud.premio.lanueva             LA NUEVA
        hud.premio.latuya              LA TUYA
        hud.premio.sacar.tactil        SACAR ESTA
        hud.premio.sacar.1             [1] SACAR ESTA
        hud.premio.sacar.2             [2] SACAR ESTA

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 ¡ARRASASTE LOS {0} PUEBLOS!
        hud.fin.estrellas              ★ {0} / {1} ESTRELLAS
        hud.fin.linea.pueblos          {0} PUEBLOS SIN TECHO
        hud.fin.linea.estrellas        ★ {0} DE {1}
        hud.fin.linea.comiste          Y {0} COSAS DE POSTRE
        hud.fin.autor                  Gracias por jugar. El viento ya puede descansar.  -  con un abrazo, Kuvra
        hud.fin.devastacion            ¿TODAVIA CON HAMBRE? PROBA DEVASTACION
        """;
}
