/*
 * Supplies the Italian wording for the menus and the on-screen display, ordered roughly as a
 * player meets it: cover, level grid, skins, tutorial, level card, play, results, prize cards and
 * the closing party. Many texts come in variants chosen by key suffix, such as .pc for the
 * keyboard, singular and plural, or a number, so a change to one usually has to be repeated in its
 * siblings. Space on screen limits the wording, above all on buttons, tabs and tags, where a
 * longer translation can break the layout even though it compiles.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// The literal has no $ prefix, so {0} stays in the string as plain text to be filled at run
    /// time, and the compiler checks neither its number nor its presence. Tails are filled before
    /// the line that takes them: hud.final.cola.maximo with 5 gives "   (MASSIMO 5)", and
    /// hud.final.arrasaste.plural with 3 and that tail gives "HAI SPIANATO 3 PAESI   (MASSIMO 5)".
    /// In hud.final.arrasaste.ninguno there is no count, so the tail moves to {0}. The .pc texts
    /// spell out keys such as N, R, M, T, SPAZIO and INVIO; if a binding changes, these words must
    /// change too.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 GIOCA
        hud.menu.devastacion           DEVASTAZIONE
        hud.menu.skins                 SKIN
        hud.grafica.medio              GRAFICA: MEDIA
        hud.grafica.full               GRAFICA: ALTA
        hud.menu.credito               Fatto a mano, con tanto vento

        # Level grid
        hud.menu.niveles               LIVELLI {0} - {1}
        hud.menu.bloqueado             Vinci 1 ★ nel livello {0}
        hud.menu.detalle               LIVELLO {0} — {1}
        hud.menu.jugarnivel            GIOCA LIVELLO {0}
        hud.nivel.n                    LIVELLO {0}
        hud.boton.volver               < INDIETRO

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               IL TUO TORNADO
        hud.skins.solapa.color         COLORE
        hud.skins.solapa.ojos          OCCHI
        hud.skins.solapa.sombrero      CAPPELLO
        hud.skins.solapa.accesorios    EXTRA
        hud.skins.solapa.estela        SCIA
        hud.skins.comprar              COMPRA  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               SEI UN TORNADO
        hud.tut.texto.1                Avvicinati alle cose e verranno con te.
        hud.tut.titulo.2               MANGIA E CRESCI
        hud.tut.texto.2                Comincia dai vasi di fiori.\nI palazzi sono il dessert.
        hud.tut.titulo.3               OCCHIO ALLA FORZA
        hud.tut.texto.3                La barra in alto cala da sola.\nOgni boccone la riempie di nuovo.
        hud.tut.titulo.4               RAFFICA E TERREMOTO
        hud.tut.texto.4                La RAFFICA ti fa volare.\nIl TERREMOTO scuote tutto quello che hai intorno.
        hud.tut.titulo.5               FUORI MENÙ
        hud.tut.texto.5                Certi paesi hanno regole strane.\nQuello che è barrato non si mangia.
        hud.tut.ajugar                 SI GIOCA!
        hud.tut.picto.gigante          GIGANTE!
        hud.tut.picto.prohibido        NO!

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! LIVELLO {0} !
        hud.intro.objetivo.aspira      OBIETTIVO: ASPIRA {0}
        hud.intro.objetivo.orden       OBIETTIVO: IN QUEST'ORDINE
        hud.intro.objetivo.puntos      OBIETTIVO: FAI {0} PUNTI
        hud.intro.objetivo             OBIETTIVO: {0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        CRESCI, ASPIRA CASE E LANCIALE COL TERREMOTO
        hud.intro.boss.mecanica60      TRE ONDATE DI PAMPERI: FAI SCORTA DI CASE E STENDILI
        hud.intro.devastacion.regla    Spiana il paese e passa al prossimo   -   OCCHIO: più grande = più fame
        hud.intro.concartas            EQUIPAGGIATE  (1 uso ciascuna)
        hud.intro.sincartas            NIENTE CARTE: UNA ARRIVA CON 3 ★
        hud.intro.sobre                SORPRESA · {0}
        hud.intro.iniciar              INIZIA LIVELLO
        hud.intro.iniciar.pc           INIZIA LIVELLO  (INVIO)
        hud.intro.adevastar            SI DEVASTA!
        hud.intro.adevastar.pc         SI DEVASTA!  (INVIO)
        hud.intro.kuvra                KUVRA!
        hud.intro.botin.linea1         BOTTINO D'ORO: {0} · {1}
        hud.intro.botin.robado         SE L'È PRESO IL PAMPERO: RIPRENDITELO
        hud.intro.botin.tuyo           È GIÀ TUO
        hud.intro.botin.cerrado        COL LUCCHETTO FINO ALL'OBIETTIVO
        hud.intro.botin.peso.auto      PESA COME UN'AUTO
        hud.intro.botin.peso.casa      PESA COME UNA CASA
        hud.intro.botin.peso.edificio  PESA COME UN PALAZZO

        # Between the things of a list; spaces included
        hud.sep.coma                   ", "
        hud.sep.y                      " E "
        hud.sep.ymin                   " e "

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            AVANTI
        hud.boton.siguiente.pc         AVANTI (N)
        hud.boton.reintentar           RIPROVA
        hud.boton.reintentar.pc        RIPROVA (R)
        hud.boton.menu                 MENU
        hud.boton.menu.pc              MENU (M)
        hud.boton.elegirpueblo         PAESI
        hud.boton.elegirpueblo.pc      PAESI (M)
        hud.pausa.titulo               PAUSA
        hud.pausa.reanudar             CONTINUA
        hud.pausa.tecla                P o ESC per continuare

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            ANCESTRALE!
        hud.rival.botin                IL PAMPERO: {0} · PUNTA AL BOTTINO!
        hud.rival.chico                IL PAMPERO: {0} · È ANCORA PICCOLO
        hud.rival.roba                 IL PAMPERO: {0} · RUBA
        hud.rival.caza                 IL PAMPERO: {0} · A CACCIA
        hud.mision.bonus               BONUS: {0}  ({1}/{2})
        hud.mision.racha               SERIE x{0}
        hud.mision.cumplida            MISSIONE COMPIUTA!
        hud.combo                      COMBO x{0}

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               FOLGORATO!
        hud.tag.empapado               FRADICIO {0}s
        hud.tag.disfrazado             CAMUFFATO {0}s
        hud.tag.azucar                 A TUTTO ZUCCHERO!
        hud.tag.casazo                 CASA IN ARRIVO!
        hud.alerta.1                   ALLARME !
        hud.alerta.2                   ALLARME !!
        hud.alerta.3                   ALLARME !!!
        hud.alerta.4                   ALLARME !!!!
        hud.alerta.5                   ALLARME !!!!!

        # What is left of the goal
        hud.obj.titulo                 OBIETTIVI
        hud.objetivo.cumplido          OBIETTIVO RAGGIUNTO!
        hud.objetivo.faltan.pts        MANCANO {0} PT
        hud.objetivo.faltan            ANCORA {0}
        hud.objetivo.aguanta           RESISTI {0}s
        hud.objetivo.subinivel5        SALI AL LIVELLO 5 (sei al {0})
        hud.objetivo.alobelisco        ALL'OBELISCO!
        hud.objetivo.vencepampero      BATTI IL PAMPERO NERO!
        hud.objetivo.etapa             {0}   TAPPA {1}/{2}
        hud.objetivo.pampero           PAMPERO
        hud.prohibido.cuenta           VIETATO: {0}  {1}/{2}
        hud.prohibido                  VIETATO: {0}

        # Devastation tour
        hud.devastacion.oleada         ONDATA {0}   -   PAESI SPIANATI {1}
        hud.devastacion.peligro        PERICOLO x{0}
        hud.devastacion.peligro.bat    PERICOLO x{0}   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 PRENDI IL BOTTINO D'ORO!
        hud.botin.herosub              {0} SECONDI · FINISCI SE NON TI VA
        hud.botin.candado              BOTTINO CHIUSO: RAGGIUNGI L'OBIETTIVO
        hud.duelo.vs                   BOTTINO · TU {0} m · PAMPERO {1} m
        hud.duelo.solo                 BOTTINO D'ORO · A {0} m
        hud.duelo.pamperova            IL PAMPERO VUOLE IL TUO BOTTINO!
        hud.duelo.terminar             FINISCI
        hud.duelo.terminar.pc          FINISCI (T)

        # Under the boss bar
        hud.boss.fase.1                MANGIA LE SUE PREDE SEGNATE!
        hud.boss.fase.2                FAI FUORI LA SUA CORTE!
        hud.boss.fase.3                STENDILO A CASATE!
        hud.boss.fase.4                STA CADENDO NEL VUOTO!

        # Head of the growth column
        hud.cuota.ancestral            KUVRA ANCESTRALE
        hud.cuota.titulo               SALI AL LIVELLO {0}
        hud.cuota.siguiente            PROSSIMO: LIVELLO {0}
        hud.cuota.vencelo              STENDILO!
        hud.cuota.vencelos             STENDILI!
        hud.cuota.alobelisco           ALL'OBELISCO!
        hud.cuota.nivelmaximo          LIVELLO MASSIMO!
        hud.fuerza                     FORZA
        hud.fuerza.sin                 SENZA FORZA

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          TERREMOTO
        hud.soplido.lanzar             LANCIA!
        hud.soplido.casazo             CASATA!
        hud.soplido.pc.terremoto       SPAZIO = TERREMOTO
        hud.soplido.pc.lanzar          SPAZIO = LANCIA!
        hud.soplido.pc.casazo          SPAZIO = CASATA!
        hud.soplido.pc.cargando        SPAZIO: TRA {0}s
        hud.rafaga.pc                  RAFFICA [SHIFT]
        hud.pad.movete                 MUOVITI!

        # Results
        hud.final.derrota              SEI ANDATO IN FUMO!
        hud.final.nivelcompletado      LIVELLO COMPLETATO!
        hud.final.sefue                IL KUVRA È SPARITO...
        hud.final.puntos               {0} PUNTI
        hud.final.nuevorecord          NUOVO RECORD!
        hud.final.record               ★ RECORD {0}
        hud.final.monedas              +{0} MONETE
        hud.final.faltaron.pts         MANCAVANO {0} PT
        hud.final.faltaron.vehiculos   VEICOLI MANCANTI: {0}
        hud.final.falto                ANCORA DA ASPIRARE: {0}
        hud.final.cerquisima           C'ERI QUASI!
        hud.final.leganaste            Hai vinto {0} a {1}
        hud.final.leganaste.pampero    Hai battuto il PAMPERO {0} a {1}
        hud.final.tegano               Il PAMPERO ti ha battuto {0} a {1}
        hud.final.sufijo.botintuyo     " · BOTTINO TUO"
        hud.final.sufijo.botinpampero  " · BOTTINO AL PAMPERO"
        hud.final.botin.tuyo           BOTTINO: È TUO! +{0}
        hud.final.botin.pampero        BOTTINO: SE L'È PRESO IL PAMPERO
        hud.final.botin.quedo          BOTTINO: È RIMASTO IN PAESE
        hud.final.botin.recuperado     BOTTINO: RIPRESO!

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   HAI SPIANATO {0} PAESE{1}
        hud.final.arrasaste.plural     HAI SPIANATO {0} PAESI{1}
        hud.final.arrasaste.ninguno    NON HAI SPIANATO NEMMENO UN PAESE{0}
        hud.final.cola.record          "   RECORD!"
        hud.final.cola.maximo          "   (MASSIMO {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          BREZZA...?
        hud.final.rangofake.2          VENTO...?
        hud.final.rangofake.3          BUFERA...?
        hud.final.rangofake.4          TORNADO...?
        hud.final.aspiraste            HAI ASPIRATO {0} COSE
        hud.final.vecinos              VICINI PORTATI A SPASSO: {0}
        hud.final.masgrande            BOCCONE RECORD: {0}
        hud.final.oleada               ONDATA {0}
        hud.final.tornadonivel         TORNADO LIVELLO {0}
        hud.final.nivelmaximo          TORNADO AL MASSIMO
        hud.final.tip.casazo           Le case si mangiano. E si lanciano pure.
        hud.final.tip.sondas           Rimanda indietro le sonde col TERREMOTO.
        hud.final.tip.sondas.pc        Rimanda indietro le sonde col TERREMOTO [SPAZIO].
        hud.final.tip.comer            Poca forza? Ogni boccone aiuta.

        # Prize cards for three stars
        hud.premio.titulo              CARTA PREMIO!
        hud.premio.elegi               SCEGLI UNA CARTA: VIENE CON TE NEL PROSSIMO PAESE
        hud.premio.elegi.pc            SCEGLI UNA CARTA (1, 2 o 3): VIENE CON TE NEL PROSSIMO PAESE
        hud.premio.elegi.lleno         MANI PIENE: NE PRENDI UNA, NE MOLLI UNA
        hud.premio.quedarme            TENGO LE MIE
        hud.premio.cualseva            QUALE SE NE VA?
        hud.premio.lanueva             LA NUOVA
        hud.premio.latuya              LA TUA
        hud.premio.sacar.tactil        VIA QUESTA
        hud.premio.sacar.1             [1] VIA QUESTA
        hud.premio.sacar.2             [2] VIA QUESTA

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 HAI SPIANATO TUTTI E {0} I PAESI!
        hud.fin.estrellas              ★ {0} / {1} STELLE
        hud.fin.linea.pueblos          {0} PAESI SENZA TETTO
        hud.fin.linea.estrellas        ★ {0} DI {1}
        hud.fin.linea.comiste          E {0} COSE PER DESSERT
        hud.fin.autor                  Grazie per aver giocato. Ora il vento può riposare.  -  un abbraccio, Kuvra
        hud.fin.devastacion            ANCORA FAME? PROVA DEVASTAZIONE
        """;
}
