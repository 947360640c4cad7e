/*
 * Supplies the Portuguese wording of a match: goals, rival calls, hints, hits, missions, power
 * cards, bite remarks, ranks and level descriptions. It is pure data in one constant, which Cargar
 * passes to Textos.Leer under Idioma.Lang.PT in the same array as SKINS, HUD, TUT, CAMPANIA and
 * BOSSES. A row pairs a dotted key with its text, so wording can change freely while a key has to
 * stay as the game code spells it. Counts, names and scores enter through numbered placeholders,
 * and a translation may move these within the sentence but must keep their numbers.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// A raw string handles no escapes and no interpolation: \n stays a backslash and an n, and {0}
    /// stays as typed, for later code to turn into a line break or a value. With 300 and 2,
    /// main.mision.cumplida reads "MISSÃO CUMPRIDA! +300 pts (SEQUÊNCIA x2)". Figures typed into
    /// the text, such as +10 DE FORÇA or 5 SEGUNDOS, do not follow the game's rules by themselves
    /// and need editing with them. The quotes in main.premio.mas keep its leading spaces apart from
    /// the column padding. Remarks and excuses count from 0, main.descnivel from 1, without gaps.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — VAI, KUVRA!
        main.intro.etapa1               ETAPA 1: {0} — VAI, KUVRA!
        main.etapa.cumplida             ETAPA CUMPRIDA! AGORA: {0}
        main.aviso.crecer               MAS PRIMEIRO CRESÇA MAIS!
        main.objetivo.mitad             METADE DA META! CONTINUE ASSIM
        main.objetivo.casi              QUASE! SÓ MAIS UMA MORDIDA
        main.victoria                   VOCÊ VENCEU! NÃO SOBROU NEM FARELO

        # The rival storm
        main.rival.llego                O PAMPERO CHEGOU! E SEM CAFÉ DA MANHÃ
        main.rival.primero              O PAMPERO CHEGOU PRIMEIRO!
        main.rival.sellevo              O PAMPERO LEVOU: {0}
        main.choque                     TROMBADA DE TEMPESTADES!

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 TEM TESOURO DOURADO: cumpra a meta e o cadeado abre
        main.hint.pampero_botin         O PAMPERO TAMBÉM QUER O TESOURO: chegue antes dele
        main.hint.hambre                A BARRA LÁ EM CIMA É A SUA FORÇA: se chegar a zero, você some. COMA!
        main.hint.cazatormentas         AS PICAPES ATIRAM SONDAS: devolva com o TERREMOTO [ESPAÇO]
        main.hint.cazatormentas.tactil  AS PICAPES ATIRAM SONDAS: devolva com o botão TERREMOTO
        main.hint.baterias              O CANHÃO MIRA EM VOCÊ: se aparecer um círculo no chão, saia dele
        main.hint.jefesgira             NO NÍVEL 4 ELES VÊM ATRÁS DE VOCÊ: coma bem antes da briga

        # Threats and hits
        main.aviso.cazatormentas        CAÇADORES DE TEMPESTADE! VÊM ATRÁS DE VOCÊ
        main.bateria.aviso              CANHÃO ANTITORNADO NA ÁREA!
        main.golpe.sonda.calambre       AI, UMA SONDA! LEVOU CHOQUE
        main.golpe.rayojefe             LEVOU UM RAIO NA CABEÇA!
        main.golpe.casazo               JOGARAM UMA CASA EM VOCÊ!
        main.golpe.papelitos            SÓ CONFETE! O PONCHO AGUENTOU

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          CUIDADO! {0} ({1}/{2})
        main.prohibido.ultima           ÚLTIMA CHANCE! {0}
        main.prohibido.derrota          NÃÃÃO! {0}

        # What a bite does
        main.comida.vaca                MUUU! +10 DE FORÇA
        main.comida.basura              ECA, LIXO! TCHAU, COMBO
        main.comida.kiosco              DOCES! 5 SEGUNDOS A MIL
        main.comida.empapado            ENSOPADO! MOLHADO, PUXA METADE
        main.comida.disfrazado          DISFARÇADO DE ROUPA LIMPA! NINGUÉM TE VÊ
        main.comida.chispazo            FAÍSCA!
        main.comida.calambre            CHOQUE!
        main.popup.golazo               GOLAÇO! +200
        main.popup.colosal              COLOSSAL!
        main.popup.monedas5             +5 MOEDAS
        main.popup.perdistebotin        TCHAU, TESOURO

        # Growth and bonus time
        main.nivel.sube                 TORNADO NÍVEL {0}!
        main.nivel.maximo               NÍVEL MÁXIMO! AGORA CABE TUDO
        main.tiempoextra.1              +1s
        main.tiempoextra.3              +3s
        main.tiempoextra.5              +5s
        main.tiempoextra.20             +20s
        main.tiempoextra.fmt            +{0}s

        # Devastation tour
        main.oleada.sube                ONDA {0}! MAIS PICAPES E MAIS PONTOS
        main.gira.vienen                O CÉU FECHOU! TEM ALGUÉM ATRÁS DE VOCÊ
        main.gira.arrasado              CIDADE ARRASADA! PRÓXIMA  (+25 FORÇA, +{0} PTS)
        main.gira.volteaste             VOCÊ DERRUBOU TODOS! PRÓXIMA  (+25 FORÇA, +{0} PTS)
        main.gira.pueblo                CIDADE {0} — BORA DEVASTAR!
        main.ancestral.campania         LEVOU O OBELISCO!!! MODO KUVRA ANCESTRAL
        main.ancestral.devastacion      VOCÊ LEVOU O OBELISCO!!! 20s DE MODO ANCESTRAL
        main.ancestral.apagado          O ANCESTRAL DORMIU. VOCÊ É VENTO DE NOVO

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              PEGUE O TESOURO DOURADO!
        main.botin.pampero.furia        O PAMPERO VIROU UMA FERA!
        main.botin.tuyo                 É SEU! {0} +{1}
        main.botin.recuperado           RECUPERADO! {0} +{1}
        main.botin.rival                O PAMPERO FICOU COM O TESOURO

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                Chegue perto de {0} vasos e sugue tudo
        main.tut.vecinos                Leve {0} vizinhos a passeio
        main.tut.combo                  Coma sem parar: chegue ao combo x{0}
        main.tut.soplar                 Aperte ESPAÇO: teste o TERREMOTO
        main.tut.soplar.tactil          Toque no BOTÃO REDONDO: teste o TERREMOTO
        main.tut.tendedero              Sugue {0} varal: disfarce na hora
        main.tut.rafaga                 {0} coisas em 6 segundos: que fome!
        main.mision.macetas             Sugue {0} vasos
        main.mision.vecinos             Sugue {0} vizinhos
        main.mision.faroles             Sugue {0} lampiões
        main.mision.tachos              Sugue {0} lixeiras (é, eca)
        main.mision.rafaga              Engula {0} coisas em 6 segundos
        main.mision.combo               Chegue ao combo x{0}
        main.mision.arboles             Sugue {0} árvores
        main.mision.vacas               Sugue {0} vacas
        main.mision.volcar              Vire {0} carros com o TERREMOTO
        main.mision.autos               Sugue {0} carros
        main.mision.grandes             Coma {0} coisas GRANDES
        main.mision.cumplida            MISSÃO CUMPRIDA! +{0} pts (SEQUÊNCIA x{1})
        main.mision.nueva               MISSÃO NOVA: A OUTRA CANSOU DE ESPERAR

        # Power cards. The description has two lines
        main.poder.turbo.titulo         TURBO PATAGÔNICO
        main.poder.turbo.desc           5s a toda\nvelocidade
        main.poder.iman.titulo          ÍMÃ DO PAMPA
        main.poder.iman.desc            6s de sucção\nGIGANTE
        main.poder.rayos.titulo         RAIOS E TROVÕES
        main.poder.rayos.desc           5 raios, bem\nonde dói
        main.poder.escudo.titulo        PONCHO BLINDADO
        main.poder.escudo.desc          7s IMUNE\nàs picapes
        main.poder.gigante.titulo       KUVRA COLOSSAL
        main.poder.gigante.desc         5s GIGANTE:\nengula TUDO
        main.poder.ayuda.titulo         CHORINHO
        main.poder.ayuda.desc           12s: cada mordida\nvale o DOBRO
        main.poder.yausado              [{0}] JÁ FOI USADA NESTA RODADA
        main.poder.ayuda.activa         CHORINHO! CADA MORDIDA VALE O DOBRO
        main.premio.ninguna             SEM CARTAS. QUE CORAGEM!
        main.premio.llevas              VOCÊ LEVA: {0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                SAIU {0}! (use para poder comprar outra)
        main.sobre.sinplata             FALTAM MOEDAS. VÁ SOPRAR UMAS CIDADES!

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             LEVOU UM VIZINHO!
        main.frase.vecino.1             E O ALUGUEL ESTAVA ATRASADO!
        main.frase.vecino.2             FOI COMPRAR PÃO E VOOU!
        main.frase.vecino.3             VIZINHO VOADOR! DÁ TCHAUZINHO
        main.frase.vecino.4             MAIS UM ATRASADO PARA O TRABALHO!
        main.frase.vaca.0               VACA EM ÓRBITA!
        main.frase.vaca.1               SAINDO UM MILK-SHAKE!
        main.frase.auto.0               ESTAVA EM FILA DUPLA MESMO!
        main.frase.auto.1               E TINHA ACABADO DE LAVAR!
        main.frase.casa.0               LEVOU UMA CASA INTEIRA!
        main.frase.casa.1               COM O JANTAR NA MESA E TUDO!
        main.frase.edificio.0           UM PRÉDIO! AGORA TODOS TÊM VISTA
        main.frase.edificio.1           O ELEVADOR DESCE! NÃO, SOBE
        main.frase.kiosco.0             COMEU O QUIOSQUE! E SAIU SEM PAGAR
        main.frase.kiosco.1             DOCE PARA TODO MUNDO!
        main.frase.iglesia.0            LEVOU A IGREJA! AMÉM
        main.frase.colectivo.0          PEGOU O ÔNIBUS! INTEIRO
        main.frase.colectivo.1          PRÓXIMA PARADA: AS NUVENS!
        main.frase.pelota.0             ONDE A CORUJA DORME!
        main.frase.perrito.0            FOI MAL, DOGUINHO!
        main.frase.perrito.1            VOA E AINDA ABANA O RABO!
        main.frase.silo.0               ENGOLIU O SILO! VAI CHOVER PIPOCA
        main.frase.galpon.0             TCHAU, GALPÃO! COM GALINHA E TUDO
        main.frase.tendedero.0          LÁ SE VAI A ROUPA LIMPA!
        main.frase.tendedero.1          ESSA CUECA TINHA DONO!
        main.frase.paloma.0             COMEU UM POMBO! (sobram milhares)
        main.frase.avion.0              ENGOLIU UM AVIÃO!
        main.frase.avion.1              APERTEM OS CINTOS!

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                BRISINHA À TOA
        main.rango.viento               VENTO COM VONTADE
        main.rango.vendaval             VENDAVAL DESCABELADO
        main.rango.tornado              TORNADO DE VERDADE
        main.rango.legendario           KUVRA LENDÁRIO
        main.rango.ancestral            KUVRA ANCESTRAL
        main.derrota.0                  FIQUEI SEM AR
        main.derrota.1                  MURCHEI
        main.derrota.2                  VIREI VENTILADOR NO 1
        main.derrota.3                  A CULPA É DA VACA
        main.derrota.4                  VENTO TAMBÉM TIRA SONECA

        # What each level can swallow
        main.descnivel.1                COISINHAS SOLTAS
        main.descnivel.2                VACAS E ÁRVORES
        main.descnivel.3                CARROS E QUIOSQUES
        main.descnivel.4                CASAS INTEIRAS
        main.descnivel.5                PRÉDIOS!!
        """;
}
