/*
 * Holds the Portuguese lines for the storm fights: names, entrances, phases, running counts, the
 * final assault, the touring bands and the stalker that throws houses. The text is a constant of
 * dotted keys and values, with numbered slots where a name or an amount goes in. Many keys end in
 * a number that picks the line for a step or a count, so the code that builds such a key and the
 * set of lines here must cover the same range. What the number means changes from one family to
 * the next.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// Names carry their own article, so bosses.hint.obelisco with O GRANIZO ends in VENÇA O
    /// GRANIZO; adding an article to the sentence would double it. In Portuguese the nombre and
    /// aquien forms read the same, yet both keys are needed. Suffixes count up in bosses.marcada (3
    /// shows 3/5) and bosses.invocado (out of 4), but in bosses.asalto.caida they tell how many are
    /// left: 5 is the first fall, 2 the fourth, and the last one standing uses
    /// bosses.asalto.ultimo. Amounts such as +8 and TRIPLO are fixed words that must match the
    /// rules of play.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     O PAMPERO NEGRO
        bosses.aquien.pamperonegro     O PAMPERO NEGRO
        bosses.nombre.pampero          O PAMPERO
        bosses.aquien.pampero          O PAMPERO
        bosses.nombre.sudestada        A SUDESTADA
        bosses.aquien.sudestada        A SUDESTADA
        bosses.nombre.vientonorte      O VENTO NORTE
        bosses.aquien.vientonorte      O VENTO NORTE
        bosses.nombre.santarosa        A TEMPESTADE DE SANTA ROSA
        bosses.aquien.santarosa        A TEMPESTADE DE SANTA ROSA
        bosses.nombre.granizo          O GRANIZO
        bosses.aquien.granizo          O GRANIZO
        bosses.nombre.niebla           A NEBLINA
        bosses.aquien.niebla           A NEBLINA

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0}!! GUARDA DO OBELISCO
        bosses.entrada.pamperonegro    O PAMPERO NEGRO!!! O RIVAL VOLTOU... TRANSFORMADO
        bosses.entrada.transformacion  O ÚLTIMO SE TRANSFORMA: O PAMPERO NEGRO!!
        bosses.victoria.obelisco       VOCÊ VENCEU {0}! O OBELISCO É SEU!
        bosses.victoria.gira           CIDADE LIMPA! VAMOS PARA A PRÓXIMA
        bosses.premio.monedas          +{0} MOEDAS
        bosses.hint.obelisco           O OBELISCO ESTÁ TRANCADO! VENÇA {0}
        bosses.hint.obeliscoseis       O OBELISCO ESTÁ TRANCADO! VENÇA OS SEIS PAMPEROS

        # Phases of a fight
        bosses.fase.carrera            COMA AS PRESAS MARCADAS DELE PARA ENFRAQUECÊ-LO!
        bosses.fase.invocacion         ELE RECUA PARA O CENTRO E INVOCA SUA CORTE!
        bosses.fase.duelomini          DERRUBE! COMA ALGO E JOGUE EM CIMA
        bosses.fase.duelofinal         O DUELO FINAL! CASA NELE ATÉ CAIR!
        bosses.fase.alvacio            VOCÊ JOGOU ELE NO VAZIO!!

        # The race for marked prey, and the court
        bosses.marcada.1               VOCÊ ROUBOU UMA PRESA! (1/5)
        bosses.marcada.2               E MAIS UMA! (2/5)
        bosses.marcada.3               ELE ESTÁ FRAQUEJANDO! (3/5)
        bosses.marcada.4               SÓ MAIS UMA E ELE MUDA! (4/5)
        bosses.marcada.5               ELE FICOU SEM PRESAS!
        bosses.aviso.terobo            ELE ROUBOU UMA PRESA MARCADA!
        bosses.robo.sellevo            {0} LEVOU: {1}
        bosses.aviso.cazatormentas     ELE CHAMOU SEUS CAÇADORES!
        bosses.invocado.1              A CORTE ESTÁ CAINDO! (1/4)
        bosses.invocado.2              A CORTE ESTÁ CAINDO! (2/4)
        bosses.invocado.3              QUASE SEM GUARDA! (3/4)
        bosses.invocado.4              FICOU SOZINHO!

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             TOMA ESSA CASA! RECUOU!
        bosses.casazo.f3.2             TOMA OUTRA! ESTÁ FUGINDO!
        bosses.casazo.f3.3             A CASA FINAL!!
        bosses.aviso.cargado           CARREGADO! USE O TERREMOTO PARA LANÇAR
        bosses.aviso.lepegaste         ACERTOU! QUANTO MAIOR O QUE VOCÊ JOGA, MAIS DÓI
        bosses.aviso.terremoto         O TERREMOTO MACHUCA E FREIA!
        bosses.aviso.embestida         ATROPELOU! BATER COM RAJADA VALE O TRIPLO
        bosses.aviso.choque            A TROMBADA EMPURRA! (com RAJADA vale o triplo)
        bosses.aviso.escupio           CUSPIU ENTULHO! SERVE DE MUNIÇÃO
        bosses.aviso.rayosjefe         RAIOS DO CÉU! saia dos círculos vermelhos

        # The final assault
        bosses.asalto.entrada          DOIS PAMPEROS!! COMEÇA O ATAQUE FINAL
        bosses.asalto.fase2            O PAMPERO NEGRO EM PESSOA! CASA NELE!
        bosses.asalto.fase3            UM KUVRA COLOSSAL!! O ÚLTIMO DE PÉ VENCE
        bosses.asalto.caida.2          MAIS UM NO VAZIO! FALTAM 2
        bosses.asalto.caida.3          MAIS UM NO VAZIO! FALTAM 3
        bosses.asalto.caida.4          CAIU OUTRO! FALTAM 4
        bosses.asalto.caida.5          CAIU O PRIMEIRO! FALTAM 5
        bosses.asalto.ultimo           SÓ FALTA UM! DERRUBE!
        main.asalto.lluvia             CHUVA DE CASAS! munição fresquinha

        # Bands, by their size
        bosses.banda.0                 OS PAMPEROS
        bosses.banda.1                 O PAMPERO
        bosses.banda.2                 OS DOIS PAMPEROS
        bosses.banda.3                 OS TRÊS PAMPEROS
        bosses.banda.4                 OS QUATRO PAMPEROS
        bosses.banda.5                 OS CINCO PAMPEROS
        bosses.banda.6                 OS SEIS PAMPEROS
        bosses.banda.colosal           KUVRA COLOSSAL
        bosses.gira.entrada.1          UM PAMPERO NO SEU CAMINHO!!
        bosses.gira.entrada.2          DOIS PAMPEROS!! CASA NELES
        bosses.gira.entrada.3          TRÊS PAMPEROS!! CASA NELES
        bosses.gira.entrada.4          QUATRO PAMPEROS!! CASA NELES
        bosses.gira.entrada.5          CINCO PAMPEROS!! CASA NELES
        bosses.gira.entrada.6          SEIS PAMPEROS!! CASA NELES

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        UM PAMPERO PEGOU BIRRA DE VOCÊ! NÃO DÁ PARA TOCAR: DESVIE
        bosses.acosador.sefue          FOI EMBORA. POR ORA.
        bosses.acosador.doble          AGORA SÃO DUAS DE CADA VEZ! NÃO PARE
        bosses.acosador.escombro       ENTULHO! +8 DE FORÇA
        bosses.acosador.esquivaste     DESVIOU! COMA O ENTULHO: +FORÇA
        """;
}
