/*
 * Holds the Spanish wording for storm fights: names, entrances, phases, hints, the final assault,
 * the touring bands and the stalker that throws houses. Keys are dotted and flat, with the text
 * after the gap, and many end in a number that picks the line for a given count or step.
 * Placeholders such as {0} are plain characters here, because the string is not interpolated, and
 * are filled when a message is shown. Nearly all keys start with bosses, but main.asalto.lluvia
 * also lives here, next to the assault it belongs to.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// Two name forms exist because Spanish merges "a" and "el": with the aquien form,
    /// bosses.victoria.obelisco reads ¡VENCISTE AL GRANIZO!, while the nombre form would give
    /// VENCISTE EL GRANIZO. Numbered lines spell out their totals, so five marked prey (1/5 to 4/5,
    /// then the closing line) and four court members are fixed in the wording and must change with
    /// the rules. The caida numbers count who is left, not who fell: 5 is the first fall out of
    /// six, 2 the fourth, and ultimo covers the last one standing. Bonuses such as +8 FUERZA are
    /// literal too.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     EL PAMPERO NEGRO
        bosses.aquien.pamperonegro     AL PAMPERO NEGRO
        bosses.nombre.pampero          EL PAMPERO
        bosses.aquien.pampero          AL PAMPERO
        bosses.nombre.sudestada        LA SUDESTADA
        bosses.aquien.sudestada        A LA SUDESTADA
        bosses.nombre.vientonorte      EL VIENTO NORTE
        bosses.aquien.vientonorte      AL VIENTO NORTE
        bosses.nombre.santarosa        LA TORMENTA DE SANTA ROSA
        bosses.aquien.santarosa        A LA TORMENTA DE SANTA ROSA
        bosses.nombre.granizo          EL GRANIZO
        bosses.aquien.granizo          AL GRANIZO
        bosses.nombre.niebla           LA NIEBLA
        bosses.aquien.niebla           A LA NIEBLA

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        ¡¡{0}!! GUARDIAN DEL OBELISCO
        bosses.entrada.pamperonegro    ¡¡¡EL PAMPERO NEGRO!!! EL RIVAL VOLVIO... TRANSFORMADO
        bosses.entrada.transformacion  ¡¡EL ULTIMO SE TRANSFORMA: EL PAMPERO NEGRO!!
        bosses.victoria.obelisco       ¡VENCISTE {0}! ¡EL OBELISCO ES TUYO!
        bosses.victoria.gira           ¡LIMPIASTE EL PUEBLO! A LA CIUDAD SIGUIENTE
        bosses.premio.monedas          +{0} MONEDAS
        bosses.hint.obelisco           ¡EL OBELISCO ESTA VEDADO! VENCE {0}
        bosses.hint.obeliscoseis       ¡EL OBELISCO ESTA VEDADO! VENCE A LOS SEIS PAMPEROS

        # Phases of a fight
        bosses.fase.carrera            ¡COMETE SUS PRESAS MARCADAS PARA DEBILITARLO!
        bosses.fase.invocacion         ¡SE RETIRA AL CENTRO E INVOCA A SU CORTE!
        bosses.fase.duelomini          ¡VOLTEALO! COME ALGO Y TIRASELO
        bosses.fase.duelofinal         ¡EL DUELO FINAL! ¡VOLTEALO A CASAZOS!
        bosses.fase.alvacio            ¡¡LO TIRASTE AL VACIO!!

        # The race for marked prey, and the court
        bosses.marcada.1               ¡LE SACASTE UNA PRESA! (1/5)
        bosses.marcada.2               ¡LE SACASTE OTRA! (2/5)
        bosses.marcada.3               ¡LO ESTAS DEBILITANDO! (3/5)
        bosses.marcada.4               ¡UNA MAS Y CAMBIA! (4/5)
        bosses.marcada.5               ¡SE QUEDO SIN PRESAS!
        bosses.aviso.terobo            ¡TE ROBO UNA PRESA MARCADA!
        bosses.robo.sellevo            {0} SE LLEVO: {1}
        bosses.aviso.cazatormentas     ¡INVOCO A SUS CAZATORMENTAS!
        bosses.invocado.1              ¡SU CORTE CAE! (1/4)
        bosses.invocado.2              ¡SU CORTE CAE! (2/4)
        bosses.invocado.3              ¡CASI SIN GUARDIA! (3/4)
        bosses.invocado.4              ¡SE QUEDO SOLO!

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             ¡CASAZO! ¡RETROCEDE!
        bosses.casazo.f3.2             ¡OTRO CASAZO! ¡SE VA!
        bosses.casazo.f3.3             ¡¡EL CASAZO FINAL!!
        bosses.aviso.cargado           ¡CARGADO! USA TERREMOTO PARA LANZARLO
        bosses.aviso.lepegaste         ¡LE PEGASTE! CUANTO MAS GRANDE LO QUE TIRAS, MAS DUELE
        bosses.aviso.terremoto         ¡EL TERREMOTO LO LASTIMA Y LO FRENA!
        bosses.aviso.embestida         ¡EMBESTIDA! EL CHOQUE CON RAFAGA PEGA TRIPLE
        bosses.aviso.choque            ¡EL CHOQUE LO EMPUJA! (con RAFAGA pega triple)
        bosses.aviso.escupio           ¡ESCUPIO ESCOMBROS! SIRVEN DE MUNICION
        bosses.aviso.rayosjefe         ¡RAYOS DEL CIELO! sali de los circulos rojos

        # The final assault
        bosses.asalto.entrada          ¡¡DOS PAMPEROS!! EMPIEZA EL ASALTO FINAL
        bosses.asalto.fase2            ¡EL PAMPERO NEGRO EN PERSONA! ¡A CASAZOS!
        bosses.asalto.fase3            ¡¡UN KUVRA COLOSAL!! EL ULTIMO EN PIE GANA
        bosses.asalto.caida.2          ¡OTRO AL VACIO! QUEDAN 2
        bosses.asalto.caida.3          ¡OTRO AL VACIO! QUEDAN 3
        bosses.asalto.caida.4          ¡CAYO OTRO! QUEDAN 4
        bosses.asalto.caida.5          ¡CAYO EL PRIMERO! QUEDAN 5
        bosses.asalto.ultimo           ¡QUEDA EL ULTIMO! ¡VOLTEALO!
        main.asalto.lluvia             ¡LLUEVEN CASAS! municion fresca

        # Bands, by their size
        bosses.banda.0                 LOS PAMPEROS
        bosses.banda.1                 EL PAMPERO
        bosses.banda.2                 LOS DOS PAMPEROS
        bosses.banda.3                 LOS TRES PAMPEROS
        bosses.banda.4                 LOS CUATRO PAMPEROS
        bosses.banda.5                 LOS CINCO PAMPEROS
        bosses.banda.6                 LOS SEIS PAMPEROS
        bosses.banda.colosal           KUVRA COLOSAL
        bosses.gira.entrada.1          ¡¡UN PAMPERO TE SALE AL CRUCE!!
        bosses.gira.entrada.2          ¡¡DOS PAMPEROS!! VOLTEALOS A CASAZOS
        bosses.gira.entrada.3          ¡¡TRES PAMPEROS!! VOLTEALOS A CASAZOS
        bosses.gira.entrada.4          ¡¡CUATRO PAMPEROS!! VOLTEALOS A CASAZOS
        bosses.gira.entrada.5          ¡¡CINCO PAMPEROS!! VOLTEALOS A CASAZOS
        bosses.gira.entrada.6          ¡¡SEIS PAMPEROS!! VOLTEALOS A CASAZOS

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        ¡UN PAMPERO TE TIENE BRONCA! NO LO PODES TOCAR: ESQUIVA
        bosses.acosador.sefue          SE FUE. POR AHORA.
        bosses.acosador.doble          ¡TIRA DE A DOS! NO TE PARES
        bosses.acosador.escombro       ¡ESCOMBRO! +8 FUERZA
        bosses.acosador.esquivaste     ¡ESQUIVASTE! COMETE EL ESCOMBRO: +FUERZA
        """;
}
