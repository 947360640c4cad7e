/*
 * Holds the Spanish wording for events during a match: start and end, rival, hints, hits, bites,
 * growth, tour, loot, missions, power cards, remarks, ranks and excuses. Some lines wrap a text
 * that comes from elsewhere, such as the stage or the town's rule, and others stand complete.
 * Remarks and excuses form numbered families from which one line can be picked. Control variants
 * run opposite to the HUD block: here the bare key names the keyboard key and the one ending in
 * .tactil is for touch, as in main.hint.cazatormentas and main.tut.soplar.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// Hints have exactly one colon, which parts the loud lead from the advice, so a second one
    /// would blur the split. Remarks count from 0 without gaps and differ in number by type: vecino
    /// has 0 to 4, iglesia just 0; main.descnivel starts at 1 because it follows the level. Extra
    /// time has ready lines for 1, 3, 5 and 20 seconds, and fmt covers other amounts: 7 gives +7s.
    /// main.premio.mas is appended to main.premio.llevas, its quotes keeping the spaces: "TE
    /// LLEVAS: LA YAPA   +   KUVRA COLOSAL". Durations and bonuses, like 12s or +25 FUERZA, are
    /// literal and must match the rules.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — ¡DALE KUVRA!
        main.intro.etapa1               ETAPA 1: {0} — ¡DALE KUVRA!
        main.etapa.cumplida             ¡ETAPA CUMPLIDA! AHORA: {0}
        main.aviso.crecer               ¡PERO PRIMERO CRECÉ MÁS!
        main.objetivo.mitad             ¡MITAD DEL OBJETIVO! SEGUI ASI
        main.objetivo.casi              ¡YA CASI! UN BOCADO MAS
        main.victoria                   ¡GANASTE! NO DEJASTE NI LAS MIGAS

        # The rival storm
        main.rival.llego                ¡LLEGO EL PAMPERO! Y NO DESAYUNO
        main.rival.primero              ¡EL PAMPERO LLEGO PRIMERO!
        main.rival.sellevo              EL PAMPERO SE LLEVO: {0}
        main.choque                     ¡CHOQUE DE TORMENTAS!

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 HAY UN BOTIN DORADO: cumpli el objetivo y se abre el candado
        main.hint.pampero_botin         EL PAMPERO TAMBIEN QUIERE EL BOTIN: llega antes que el
        main.hint.hambre                LA BARRA DE ARRIBA ES TU FUERZA: si llega a cero te disipas. ¡COME!
        main.hint.cazatormentas         LAS CAMIONETAS TIRAN SONDAS: devolveselas con TERREMOTO [ESPACIO]
        main.hint.cazatormentas.tactil  LAS CAMIONETAS TIRAN SONDAS: devolveselas con el boton TERREMOTO
        main.hint.baterias              LA BATERIA TE APUNTA: si ves un circulo en el piso, sali de ahi
        main.hint.jefesgira             EN NIVEL 4 TE SALEN A BUSCAR: come bien antes de la pelea

        # Threats and hits
        main.aviso.cazatormentas        ¡CAZATORMENTAS! VIENEN POR VOS
        main.bateria.aviso              ¡BATERIA ANTITORNADO EN LA ZONA!
        main.golpe.sonda.calambre       ¡AY, UNA SONDA! TE DIO CALAMBRE
        main.golpe.rayojefe             ¡TE PARTIO UN RAYO!
        main.golpe.casazo               ¡TE TIRARON UNA CASA!
        main.golpe.papelitos            ¡PURO PAPELITO! EL PONCHO AGUANTO

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          ¡CUIDADO! {0} ({1}/{2})
        main.prohibido.ultima           ¡ULTIMA CHANCE! {0}
        main.prohibido.derrota          ¡NOOO! {0}

        # What a bite does
        main.comida.vaca                ¡MUUU! +10 DE FUERZA
        main.comida.basura              ¡PUAJ, BASURA! CHAU COMBO
        main.comida.kiosco              ¡GOLOSINAS! 5 SEGUNDOS A MIL
        main.comida.empapado            ¡EMPAPADO! MOJADO ASPIRAS LA MITAD
        main.comida.disfrazado          ¡DISFRAZADO DE ROPA LIMPIA! NADIE TE VE
        main.comida.chispazo            ¡CHISPAZO!
        main.comida.calambre            ¡CALAMBRE!
        main.popup.golazo               ¡GOLAZO! +200
        main.popup.colosal              ¡COLOSAL!
        main.popup.monedas5             +5 MONEDAS
        main.popup.perdistebotin        CHAU BOTIN

        # Growth and bonus time
        main.nivel.sube                 ¡TORNADO NIVEL {0}!
        main.nivel.maximo               ¡NIVEL MAXIMO! AHORA ENTRA TODO
        main.tiempoextra.1              +1s
        main.tiempoextra.3              +3s
        main.tiempoextra.5              +5s
        main.tiempoextra.20             +20s
        main.tiempoextra.fmt            +{0}s

        # Devastation tour
        main.oleada.sube                ¡OLEADA {0}! MAS CAMIONETAS Y MAS PUNTOS
        main.gira.vienen                ¡SE OSCURECE! ALGUIEN TE VIENE A BUSCAR
        main.gira.arrasado              ¡PUEBLO ARRASADO! AL SIGUIENTE  (+25 FUERZA, +{0} PTS)
        main.gira.volteaste             ¡LOS VOLTEASTE A TODOS! AL SIGUIENTE  (+25 FUERZA, +{0} PTS)
        main.gira.pueblo                PUEBLO {0} — ¡A DEVASTAR!
        main.ancestral.campania         ¡¡¡SE LLEVO EL OBELISCO!!! MODO KUVRA ANCESTRAL
        main.ancestral.devastacion      ¡¡¡TE LLEVASTE EL OBELISCO!!! 20s DE MODO ANCESTRAL
        main.ancestral.apagado          SE APAGO LO ANCESTRAL. VOLVES A SER VIENTO

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              ¡VE POR EL BOTIN DORADO!
        main.botin.pampero.furia        ¡EL PAMPERO VA HECHO UNA FURIA!
        main.botin.tuyo                 ¡TUYO! {0} +{1}
        main.botin.recuperado           ¡RECUPERADO! {0} +{1}
        main.botin.rival                EL PAMPERO SE QUEDO CON EL BOTIN

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                Acercate a {0} macetas y aspiralas
        main.tut.vecinos                Saca a pasear a {0} vecinos
        main.tut.combo                  Come sin parar: llega a combo x{0}
        main.tut.soplar                 Apreta ESPACIO: proba el TERREMOTO
        main.tut.soplar.tactil          Toca el BOTON REDONDO: proba el TERREMOTO
        main.tut.tendedero              Aspira {0} tendedero: te deja disfrazado
        main.tut.rafaga                 {0} cosas en 6 segundos: rafaga!
        main.mision.macetas             Aspira {0} macetas
        main.mision.vecinos             Aspira {0} vecinos
        main.mision.faroles             Aspira {0} faroles
        main.mision.tachos              Aspira {0} tachos (si, puaj)
        main.mision.rafaga              Traga {0} cosas en 6 segundos
        main.mision.combo               Llega a combo x{0}
        main.mision.arboles             Aspira {0} arboles
        main.mision.vacas               Aspira {0} vacas
        main.mision.volcar              Volca {0} autos con el TERREMOTO
        main.mision.autos               Aspira {0} autos
        main.mision.grandes             Comete {0} cosas GRANDES
        main.mision.cumplida            ¡MISION CUMPLIDA! +{0} pts (RACHA x{1})
        main.mision.nueva               MISION NUEVA: LA OTRA SE ABURRIO

        # Power cards. The description has two lines
        main.poder.turbo.titulo         PATAGONICO TURBO
        main.poder.turbo.desc           5s a toda\nvelocidad
        main.poder.iman.titulo          IMAN DE LA PAMPA
        main.poder.iman.desc            6s de succion\nGIGANTE
        main.poder.rayos.titulo         RAYOS Y CENTELLAS
        main.poder.rayos.desc           5 rayos, justo\ndonde duele
        main.poder.escudo.titulo        PONCHO BLINDADO
        main.poder.escudo.desc          7s INMUNE a\nlas camionetas
        main.poder.gigante.titulo       KUVRA COLOSAL
        main.poder.gigante.desc         5s GIGANTE:\ntragás de TODO
        main.poder.ayuda.titulo         LA YAPA
        main.poder.ayuda.desc           12s: cada bocado\nvale DOBLE
        main.poder.yausado              [{0}] YA LO USASTE EN ESTA RONDA
        main.poder.ayuda.activa         ¡LA YAPA! CADA BOCADO VALE DOBLE
        main.premio.ninguna             TE VAS SIN CARTAS. ¡QUE CORAJE!
        main.premio.llevas              TE LLEVAS: {0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                ¡SALIO {0}! (gastala para poder comprar otra)
        main.sobre.sinplata             NO TE ALCANZAN LAS MONEDAS. ¡A SOPLAR!

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             ¡SE LLEVO A UN VECINO!
        main.frase.vecino.1             ¡Y TODAVIA DEBIA EL ALQUILER!
        main.frase.vecino.2             ¡SALIO A COMPRAR PAN Y VOLO!
        main.frase.vecino.3             ¡VECINO VOLADOR! SALUDEN
        main.frase.vecino.4             ¡OTRO QUE LLEGA TARDE AL TRABAJO!
        main.frase.vaca.0               ¡VACA EN ORBITA!
        main.frase.vaca.1               ¡SALE UN BATIDO!
        main.frase.auto.0               ¡ESTABA EN DOBLE FILA!
        main.frase.auto.1               ¡Y RECIEN LAVADO!
        main.frase.casa.0               ¡SE LLEVO UNA CASA ENTERA!
        main.frase.casa.1               ¡CON LA CENA SERVIDA Y TODO!
        main.frase.edificio.0           ¡UN EDIFICIO! AHORA TODOS TIENEN VISTA
        main.frase.edificio.1           ¡BAJA EL ASCENSOR! NO, SUBE
        main.frase.kiosco.0             ¡SE COMIO EL KIOSCO! Y NO PAGO
        main.frase.kiosco.1             ¡CARAMELOS PARA TODOS!
        main.frase.iglesia.0            ¡SE LLEVO LA IGLESIA! AMEN
        main.frase.colectivo.0          ¡SE TOMO EL COLECTIVO! ENTERO
        main.frase.colectivo.1          ¡PROXIMA PARADA: LAS NUBES!
        main.frase.pelota.0             ¡LA COLGO DEL ANGULO!
        main.frase.perrito.0            ¡PERDON, PERRITO!
        main.frase.perrito.1            ¡VUELA Y MUEVE LA COLA!
        main.frase.silo.0               ¡SE TRAGO EL SILO! LLUEVE MAIZ
        main.frase.galpon.0             ¡CHAU GALPON! CON GALLINAS Y TODO
        main.frase.tendedero.0          ¡SE LLEVO LA ROPA LIMPIA!
        main.frase.tendedero.1          ¡ESOS CALZONES TENIAN DUEÑO!
        main.frase.paloma.0             ¡SE COMIO UNA PALOMA! (quedan miles)
        main.frase.avion.0              ¡SE TRAGO UN AVION!
        main.frase.avion.1              ¡AJUSTEN LOS CINTURONES!

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                BRISA FINITA
        main.rango.viento               VIENTO CON GANAS
        main.rango.vendaval             VENDAVAL DESPEINADOR
        main.rango.tornado              TORNADO HECHO Y DERECHO
        main.rango.legendario           KUVRA LEGENDARIO
        main.rango.ancestral            KUVRA ANCESTRAL
        main.derrota.0                  ME QUEDE SIN AIRE
        main.derrota.1                  ME DESINFLE
        main.derrota.2                  QUEDE HECHO UN CHIFLETE
        main.derrota.3                  FUE CULPA DE LA VACA
        main.derrota.4                  EL VIENTO TAMBIEN DUERME SIESTA

        # What each level can swallow
        main.descnivel.1                COSITAS SUELTAS
        main.descnivel.2                VACAS Y ARBOLES
        main.descnivel.3                AUTOS Y KIOSCOS
        main.descnivel.4                CASAS ENTERAS
        main.descnivel.5                EDIFICIOS!!
        """;
}
