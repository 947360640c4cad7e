/*
 * Holds the Portuguese wording of the screens and overlays, from the cover, level grid and skins
 * workshop through the card before a level, the play display and pause to the results, prize cards
 * and the final party. Each line pairs a dotted key with a text or a template with numbered slots.
 * Callers choose among sibling keys by state, such as singular or plural, touch or .pc, and phase
 * 1 to 4, then fill the slots by position. Renaming a key or reordering its slots therefore needs
 * a matching change where it is used.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// Braces are plain characters here, as the string isn't interpolated; slots are filled later.
    /// A tail goes into the last slot: 3 towns with hud.final.cola.record give "VOCÊ ARRASOU 3
    /// CIDADES   RECORDE!", while the ninguno form has no count and takes the tail in {0}. An empty
    /// tail leaves no stray space, because the spaces belong to the tail. Only values with spaces
    /// at their ends are quoted; inner runs, as in hud.devastacion.oleada, are part of the text, so
    /// a line must be split only after its key. Key names such as (N) and [SHIFT] must match the
    /// real bindings.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 JOGAR
        hud.menu.devastacion           DEVASTAÇÃO
        hud.menu.skins                 SKINS
        hud.grafica.medio              GRÁFICOS: MÉDIOS
        hud.grafica.full               GRÁFICOS: ALTOS
        hud.menu.credito               Feito à mão, com muito vento

        # Level grid
        hud.menu.niveles               FASES {0} - {1}
        hud.menu.bloqueado             Ganhe 1 ★ na fase {0}
        hud.menu.detalle               FASE {0} — {1}
        hud.menu.jugarnivel            JOGAR FASE {0}
        hud.nivel.n                    FASE {0}
        hud.boton.volver               < VOLTAR

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               SEU TORNADO
        hud.skins.solapa.color         COR
        hud.skins.solapa.ojos          OLHOS
        hud.skins.solapa.sombrero      CHAPÉU
        hud.skins.solapa.accesorios    EXTRAS
        hud.skins.solapa.estela        RASTRO
        hud.skins.comprar              COMPRAR  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               VOCÊ É UM TORNADO
        hud.tut.texto.1                Chegue perto das coisas e elas vêm junto.
        hud.tut.titulo.2               COMA E CRESÇA
        hud.tut.texto.2                Comece pelos vasos de flor.\nOs prédios ficam para a sobremesa.
        hud.tut.titulo.3               CUIDE DA SUA FORÇA
        hud.tut.texto.3                A barra lá em cima desce sozinha.\nCada mordida enche de novo.
        hud.tut.titulo.4               RAJADA E TERREMOTO
        hud.tut.texto.4                A RAJADA te leva voando.\nO TERREMOTO sacode tudo em volta.
        hud.tut.titulo.5               FORA DO CARDÁPIO
        hud.tut.texto.5                Tem cidade com regra esquisita.\nO que está riscado não se come.
        hud.tut.ajugar                 BORA JOGAR!
        hud.tut.picto.gigante          GIGANTE!
        hud.tut.picto.prohibido        NÃO!

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! FASE {0} !
        hud.intro.objetivo.aspira      META: SUGUE {0}
        hud.intro.objetivo.orden       META: NESTA ORDEM
        hud.intro.objetivo.puntos      META: FAÇA {0} PONTOS
        hud.intro.objetivo             META: {0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        CRESÇA, SUGUE CASAS E ARREMESSE COM O TERREMOTO
        hud.intro.boss.mecanica60      TRÊS ONDAS DE PAMPEROS: PEGUE CASAS E DERRUBE TODOS
        hud.intro.devastacion.regla    Arrase a cidade e mude para a próxima   -   CUIDADO: maior = mais fome
        hud.intro.concartas            EQUIPADAS  (1 uso cada)
        hud.intro.sincartas            SEM CARTAS: GANHE UMA COM 3 ★
        hud.intro.sobre                SURPRESA · {0}
        hud.intro.iniciar              COMEÇAR FASE
        hud.intro.iniciar.pc           COMEÇAR FASE  (ENTER)
        hud.intro.adevastar            BORA DEVASTAR!
        hud.intro.adevastar.pc         BORA DEVASTAR!  (ENTER)
        hud.intro.kuvra                KUVRA!
        hud.intro.botin.linea1         TESOURO DOURADO: {0} · {1}
        hud.intro.botin.robado         O PAMPERO LEVOU: PEGUE DE VOLTA
        hud.intro.botin.tuyo           JÁ É SEU
        hud.intro.botin.cerrado        TRANCADO ATÉ VOCÊ CUMPRIR A META
        hud.intro.botin.peso.auto      PESA COMO UM CARRO
        hud.intro.botin.peso.casa      PESA COMO UMA CASA
        hud.intro.botin.peso.edificio  PESA COMO UM PRÉDIO

        # Between the things of a list; spaces included
        hud.sep.coma                   ", "
        hud.sep.y                      " E "
        hud.sep.ymin                   " e "

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            PRÓXIMA
        hud.boton.siguiente.pc         PRÓXIMA (N)
        hud.boton.reintentar           DE NOVO
        hud.boton.reintentar.pc        DE NOVO (R)
        hud.boton.menu                 MENU
        hud.boton.menu.pc              MENU (M)
        hud.boton.elegirpueblo         CIDADES
        hud.boton.elegirpueblo.pc      CIDADES (M)
        hud.pausa.titulo               PAUSA
        hud.pausa.reanudar             CONTINUAR
        hud.pausa.tecla                P ou ESC para voltar

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            ANCESTRAL!
        hud.rival.botin                O PAMPERO: {0} · VAI ATRÁS DO TESOURO!
        hud.rival.chico                O PAMPERO: {0} · AINDA É PEQUENO
        hud.rival.roba                 O PAMPERO: {0} · ROUBANDO
        hud.rival.caza                 O PAMPERO: {0} · CAÇANDO
        hud.mision.bonus               BÔNUS: {0}  ({1}/{2})
        hud.mision.racha               SEQUÊNCIA x{0}
        hud.mision.cumplida            MISSÃO CUMPRIDA!
        hud.combo                      COMBO x{0}

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               LEVOU CHOQUE!
        hud.tag.empapado               ENSOPADO {0}s
        hud.tag.disfrazado             DISFARÇADO {0}s
        hud.tag.azucar                 LIGADO NO AÇÚCAR!
        hud.tag.casazo                 LÁ VEM UMA CASA!
        hud.alerta.1                   ALERTA !
        hud.alerta.2                   ALERTA !!
        hud.alerta.3                   ALERTA !!!
        hud.alerta.4                   ALERTA !!!!
        hud.alerta.5                   ALERTA !!!!!

        # What is left of the goal
        hud.obj.titulo                 METAS DA FASE
        hud.objetivo.cumplido          META CUMPRIDA!
        hud.objetivo.faltan.pts        FALTAM {0} PTS
        hud.objetivo.faltan            MAIS {0}
        hud.objetivo.aguanta           AGUENTE {0}s
        hud.objetivo.subinivel5        CHEGUE AO NÍVEL 5 (está no {0})
        hud.objetivo.alobelisco        AO OBELISCO!
        hud.objetivo.vencepampero      VENÇA O PAMPERO NEGRO!
        hud.objetivo.etapa             {0}   ETAPA {1}/{2}
        hud.objetivo.pampero           PAMPERO
        hud.prohibido.cuenta           PROIBIDO: {0}  {1}/{2}
        hud.prohibido                  PROIBIDO: {0}

        # Devastation tour
        hud.devastacion.oleada         ONDA {0}   -   CIDADES ARRASADAS {1}
        hud.devastacion.peligro        PERIGO x{0}
        hud.devastacion.peligro.bat    PERIGO x{0}   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 PEGUE O TESOURO DOURADO!
        hud.botin.herosub              {0} SEGUNDOS · ENCERRE SE NÃO QUISER
        hud.botin.candado              TESOURO TRANCADO: CUMPRA A META
        hud.duelo.vs                   TESOURO · VOCÊ {0} m · PAMPERO {1} m
        hud.duelo.solo                 TESOURO DOURADO · A {0} m
        hud.duelo.pamperova            O PAMPERO QUER O SEU TESOURO!
        hud.duelo.terminar             ENCERRAR
        hud.duelo.terminar.pc          ENCERRAR (T)

        # Under the boss bar
        hud.boss.fase.1                COMA AS PRESAS MARCADAS DELE!
        hud.boss.fase.2                ACABE COM A CORTE DELE!
        hud.boss.fase.3                CASA NELE ATÉ CAIR!
        hud.boss.fase.4                ELE ESTÁ CAINDO NO VAZIO!

        # Head of the growth column
        hud.cuota.ancestral            KUVRA ANCESTRAL
        hud.cuota.titulo               SUBA AO NÍVEL {0}
        hud.cuota.siguiente            PRÓXIMO: NÍVEL {0}
        hud.cuota.vencelo              DERRUBE ELE!
        hud.cuota.vencelos             DERRUBE TODOS!
        hud.cuota.alobelisco           AO OBELISCO!
        hud.cuota.nivelmaximo          NÍVEL MÁXIMO!
        hud.fuerza                     FORÇA
        hud.fuerza.sin                 SEM FORÇA

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          TERREMOTO
        hud.soplido.lanzar             LANCE!
        hud.soplido.casazo             CASA NELE!
        hud.soplido.pc.terremoto       ESPAÇO = TERREMOTO
        hud.soplido.pc.lanzar          ESPAÇO = LANCE!
        hud.soplido.pc.casazo          ESPAÇO = CASA NELE!
        hud.soplido.pc.cargando        ESPAÇO: EM {0}s
        hud.rafaga.pc                  RAJADA [SHIFT]
        hud.pad.movete                 MEXA-SE!

        # Results
        hud.final.derrota              VOCÊ VIROU FUMAÇA!
        hud.final.nivelcompletado      FASE COMPLETA!
        hud.final.sefue                O KUVRA FOI EMBORA...
        hud.final.puntos               {0} PONTOS
        hud.final.nuevorecord          NOVO RECORDE!
        hud.final.record               ★ RECORDE {0}
        hud.final.monedas              +{0} MOEDAS
        hud.final.faltaron.pts         FALTARAM {0} PTS
        hud.final.faltaron.vehiculos   VEÍCULOS QUE FALTARAM: {0}
        hud.final.falto                FALTOU: {0}
        hud.final.cerquisima           FOI POR UM FIO!
        hud.final.leganaste            Você ganhou por {0} a {1}
        hud.final.leganaste.pampero    Você ganhou do PAMPERO por {0} a {1}
        hud.final.tegano               O PAMPERO ganhou por {0} a {1}
        hud.final.sufijo.botintuyo     " · TESOURO SEU"
        hud.final.sufijo.botinpampero  " · TESOURO DO PAMPERO"
        hud.final.botin.tuyo           TESOURO: É SEU! +{0}
        hud.final.botin.pampero        TESOURO: O PAMPERO LEVOU
        hud.final.botin.quedo          TESOURO: FICOU NA CIDADE
        hud.final.botin.recuperado     TESOURO: RECUPERADO!

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   VOCÊ ARRASOU {0} CIDADE{1}
        hud.final.arrasaste.plural     VOCÊ ARRASOU {0} CIDADES{1}
        hud.final.arrasaste.ninguno    VOCÊ NÃO ARRASOU NENHUMA CIDADE{0}
        hud.final.cola.record          "   RECORDE!"
        hud.final.cola.maximo          "   (MÁXIMO {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          BRISA...?
        hud.final.rangofake.2          VENTO...?
        hud.final.rangofake.3          VENDAVAL...?
        hud.final.rangofake.4          TORNADO...?
        hud.final.aspiraste            VOCÊ SUGOU {0} COISAS
        hud.final.vecinos              VIZINHOS LEVADOS PARA PASSEAR: {0}
        hud.final.masgrande            MAIOR MORDIDA: {0}
        hud.final.oleada               ONDA {0}
        hud.final.tornadonivel         TORNADO NÍVEL {0}
        hud.final.nivelmaximo          TORNADO NO MÁXIMO
        hud.final.tip.casazo           Casa é comida. E também é munição.
        hud.final.tip.sondas           Devolva as sondas com o TERREMOTO.
        hud.final.tip.sondas.pc        Devolva as sondas com o TERREMOTO [ESPAÇO].
        hud.final.tip.comer            Pouca força? Cada mordida ajuda.

        # Prize cards for three stars
        hud.premio.titulo              CARTA DE PRÊMIO!
        hud.premio.elegi               PEGUE UMA CARTA: VAI COM VOCÊ À PRÓXIMA CIDADE
        hud.premio.elegi.pc            PEGUE UMA CARTA (1, 2 ou 3): VAI COM VOCÊ À PRÓXIMA CIDADE
        hud.premio.elegi.lleno         MÃOS CHEIAS: PEGUE UMA, LARGUE OUTRA
        hud.premio.quedarme            FICO COM AS MINHAS
        hud.premio.cualseva            QUAL VAI EMBORA?
        hud.premio.lanueva             A NOVA
        hud.premio.latuya              A SUA
        hud.premio.sacar.tactil        TIRAR ESTA
        hud.premio.sacar.1             [1] TIRAR ESTA
        hud.premio.sacar.2             [2] TIRAR ESTA

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 VOCÊ ARRASOU AS {0} CIDADES!
        hud.fin.estrellas              ★ {0} / {1} ESTRELAS
        hud.fin.linea.pueblos          {0} CIDADES SEM TETO
        hud.fin.linea.estrellas        ★ {0} DE {1}
        hud.fin.linea.comiste          E {0} COISAS DE SOBREMESA
        hud.fin.autor                  Obrigado por jogar. O vento já pode descansar.  -  um abraço, Kuvra
        hud.fin.devastacion            AINDA COM FOME? PROVE A DEVASTAÇÃO
        """;
}
