/*
 * Holds the Portuguese wording of the campaign: goals, star conditions, stages of a chain,
 * explanations, progress lines and the names of the golden loot. Larger sentences are put together
 * from smaller ones, with entries for the separators between the things of a list and templates
 * whose slots take the result. The same goal appears under several families, short in objetivo,
 * explained in explicacion and counted in progreso, so a change of rule touches more than one
 * entry. Loot keys join the kind of town with the kind of thing, and the latter uses the same ids
 * as the thing names, such as estatua or molino.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// Quotes guard the spaces at the ends of the separators, which would otherwise be lost among
    /// the column padding. With coma and y, three things a, b and c read "a, b e c"; the cuota pair
    /// does the same in capitals. Slots depend on the entry: campania.progreso.etapa with 2, 3 and
    /// "Coma 4 casas" gives "ETAPA 2/3: Coma 4 casas". campania.estrella.velocidad needs a whole
    /// percentage, so 30 and not 0.3. Level 5 and the 5 hits are written into the sentences, and
    /// won't follow a changed rule by themselves.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            Leve o Obelisco
        campania.objetivo.pampero             {0} pts ANTES do Pampero
        campania.objetivo.sobrevivir          Sobreviva até o fim
        campania.objetivo.vehiculos           Sugue {0} veículos
        campania.objetivo.frenesi             FRENESI: {0} pontos
        campania.objetivo.lista               Sugue {0}
        campania.objetivo.encadena            Em ordem: {0}
        campania.apodo.bonus                  FASE BÔNUS: {0}

        # Between the things of a list; spaces included
        campania.lista.coma                   ", "
        campania.lista.y                      " e "
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   ", "
        campania.cuota.y                      " E "

        # How to win the second and the third star
        campania.estrella.velocidad           Com {0}% do tempo sobrando
        campania.estrella.obelisco.tiempo     Em menos de {0}s
        campania.estrella.obelisco.golpes     Levando 5 golpes ou menos
        campania.estrella.puntos              {0} pontos

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  Cresça até o NÍVEL {0}
        campania.etapa.casas                  Coma {0} casas
        campania.etapa.cerrapuntos            Faça mais {0} pontos
        campania.etapa.vuelcos                Vire {0} carros com o TERREMOTO
        campania.etapa.autos                  Sugue {0} carros
        campania.etapa.combo                  Chegue ao combo x{0}
        campania.etapa.soplidos               Solte {0} TERREMOTOS
        campania.etapa.vecinos                Sugue {0} vizinhos
        campania.etapa.vacas                  Sugue {0} vacas
        campania.etapa.arboles                Coma {0} árvores
        campania.etapa.postre                 E de sobremesa {0} casas
        campania.etapa.disfraz                Coma um varal (disfarce)
        campania.etapa.cazalo                 Cace o caçador: coma uma picape
        campania.etapa.festejo                Comemore com mais {0} pontos
        campania.etapa.remate                 Arremate com combo x{0}

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              Não sugue mais de {0} {1}

        # What a goal means, in two lines
        campania.explicacion.puntos           Tudo o que você engole dá pontos,\ne sem parar de comer dá muito mais.
        campania.explicacion.vehiculos        Valem carros e ônibus.\nPara pegá-los, cresça antes.
        campania.explicacion.sobrevivir       Um Pampero joga casas em você de longe.\nNão dá para tocar nele: desvie até o fim.
        campania.explicacion.pampero          O Pampero come na mesma cidade que você.\nGanha quem chegar primeiro aos pontos.
        campania.explicacion.obelisco         Cumpra as listas até o NÍVEL 5,\ne o Obelisco da praça se deixa sugar.
        campania.explicacion.lista            Hoje se come o que está na lista.\nA ordem é você quem escolhe.
        campania.explicacion.etapas           Uma coisa de cada vez: cumpra esta etapa\ne a próxima se abre.

        # How far you are
        campania.progreso.puntos              META: {0} / {1} pts
        campania.progreso.vehiculos           META: {0} / {1} veículos
        campania.progreso.sobrevivir          META: sobreviva até o fim
        campania.progreso.carrera.espera      CORRIDA até {0} pts: esperando o Pampero...
        campania.progreso.carrera             CORRIDA até {0}: você {1} / Pampero {2}
        campania.progreso.obelisco            META: nível 5 e depois o Obelisco
        campania.progreso.etapa               ETAPA {0}/{1}: {2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        O KUVRA DE OURO
        campania.botin.clasico.iglesia        A IGREJA DA CIDADE
        campania.botin.rio.estatua            O KUVRA DO RIO
        campania.botin.rio.iglesia            A IGREJA DO RIO
        campania.botin.centro.estatua         O KUVRA DO CENTRO
        campania.botin.centro.iglesia         A IGREJA DO CENTRO
        campania.botin.rural.molino           O CATA-VENTO DA FAZENDA
        campania.botin.rural.estatua          O KUVRA DA FAZENDA
        campania.botin.costa.estatua          O KUVRA DO PORTO
        campania.botin.costa.iglesia          A IGREJA DO PORTO
        campania.botin.industrial.chimenea    A TORRE DA FÁBRICA
        campania.botin.industrial.tanqueagua  A TAÇA DO BAIRRO
        campania.botin.loma.estatua           O KUVRA DO CUME
        campania.botin.loma.iglesia           A IGREJA DO MORRO
        campania.botin.bosque.estatua         O KUVRA DO PINHEIRAL
        campania.botin.bosque.iglesia         A CAPELA DA FLORESTA

        # Devastation tour
        campania.devastacion.nombre           MODO DEVASTAÇÃO
        campania.devastacion.apodo            até o vento acabar
        campania.devastacion.objetivo         DEVASTE TUDO E AGUENTE
        """;
}
