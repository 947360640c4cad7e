/*
 * Words the Japanese campaign: what a town asks for, how its stars are won, how far the player has
 * come and what the golden loot is called. Smaller texts are built into larger ones, as when a
 * filled stage line becomes the last part of the progress line, or when names are joined by
 * separators and set into a goal. A change in a small text therefore shows up inside others.
 * Numbers arrive through placeholders, but some thresholds are part of the wording.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// Counting words are tied to the noun, 台 for cars, 軒 for houses, 頭 for cows, so a row cannot
    /// be reused for another thing. Stage 2 of 4 with three cows reads 段階 2/4：牛を3頭吸いこめ. In
    /// prohibido.texto the order is turned round: 3 and 車 give 車×3まで. Separators stand in quotes
    /// because the spaces in the arrow belong to the text, unlike the padding after a key. Level 5
    /// and the limit of five hits are written out and must match the rules. A loot key ends in a
    /// kind of town and a type of thing.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            オベリスクをいただけ
        campania.objetivo.pampero             パンペロより先に {0}点
        campania.objetivo.sobrevivir          最後まで生き残れ
        campania.objetivo.vehiculos           車を{0}台吸いこめ
        campania.objetivo.frenesi             食べ放題：{0}点
        campania.objetivo.lista               {0}を吸いこめ
        campania.objetivo.encadena            順番に：{0}
        campania.apodo.bonus                  ボーナス面：{0}

        # Between the things of a list; spaces included
        campania.lista.coma                   "、"
        campania.lista.y                      "と"
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   "、"
        campania.cuota.y                      "と"

        # How to win the second and the third star
        campania.estrella.velocidad           時間を {0}% 残してクリア
        campania.estrella.obelisco.tiempo     {0}秒以内
        campania.estrella.obelisco.golpes     ダメージ5回まで
        campania.estrella.puntos              {0}点

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  レベル{0}まで大きくなれ
        campania.etapa.casas                  家を{0}軒食べろ
        campania.etapa.cerrapuntos            あと{0}点かせげ
        campania.etapa.vuelcos                グラグラで車を{0}台ひっくり返せ
        campania.etapa.autos                  車を{0}台吸いこめ
        campania.etapa.combo                  コンボ x{0} をめざせ
        campania.etapa.soplidos               グラグラを{0}回使え
        campania.etapa.vecinos                ご近所さんを{0}人吸いこめ
        campania.etapa.vacas                  牛を{0}頭吸いこめ
        campania.etapa.arboles                木を{0}本食べろ
        campania.etapa.postre                 デザートに家を{0}軒
        campania.etapa.disfraz                物干しを食べろ（変装）
        campania.etapa.cazalo                 逆に狩れ：軽トラを食べろ
        campania.etapa.festejo                あと{0}点でお祝いだ
        campania.etapa.remate                 コンボ x{0} でしめろ

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              {1}×{0}まで

        # What a goal means, in two lines
        campania.explicacion.puntos           のみこめば何でも点になる。\n休まず食べればもっと増える。
        campania.explicacion.vehiculos        車とバスが対象。\n吸いこむには、まず大きくなろう。
        campania.explicacion.sobrevivir       パンペロが遠くから家を投げてくる。\nさわれない相手：最後までよけろ。
        campania.explicacion.pampero          パンペロも同じ町でお食事中。\n先に点数をためたほうが勝ち。
        campania.explicacion.obelisco         リストのモノを食べてレベル5へ。\nすると広場のオベリスクも吸いこめる。
        campania.explicacion.lista            今日のメニューはリストのとおり。\n順番は自由。
        campania.explicacion.etapas           ひとつずつ：いま見えている段階をクリア。\nすると次の段階が開く。

        # How far you are
        campania.progreso.puntos              目標：{0} / {1}点
        campania.progreso.vehiculos           目標：車 {0} / {1}台
        campania.progreso.sobrevivir          目標：最後まで生き残れ
        campania.progreso.carrera.espera      {0}点レース：パンペロ待ち…
        campania.progreso.carrera             {0}点レース：キミ {1} / パンペロ {2}
        campania.progreso.obelisco            目標：レベル5、そしてオベリスク
        campania.progreso.etapa               段階 {0}/{1}：{2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        黄金のKUVRA
        campania.botin.clasico.iglesia        町の教会
        campania.botin.rio.estatua            川のKUVRA
        campania.botin.rio.iglesia            川の教会
        campania.botin.centro.estatua         都心のKUVRA
        campania.botin.centro.iglesia         都心の教会
        campania.botin.rural.molino           農場の風車
        campania.botin.rural.estatua          農場のKUVRA
        campania.botin.costa.estatua          港のKUVRA
        campania.botin.costa.iglesia          港の教会
        campania.botin.industrial.chimenea    工場の塔
        campania.botin.industrial.tanqueagua  町いちばんの湯のみ
        campania.botin.loma.estatua           頂上のKUVRA
        campania.botin.loma.iglesia           丘の教会
        campania.botin.bosque.estatua         松林のKUVRA
        campania.botin.bosque.iglesia         森の礼拝堂

        # Devastation tour
        campania.devastacion.nombre           大破壊モード
        campania.devastacion.apodo            風がやむまで
        campania.devastacion.objetivo         全部こわして生き残れ
        """;
}
