/*
 * Supplies the Japanese lines for the fights against rival storms, from their arrival through the
 * phases of a duel to the final assault and the stalker that throws houses. Many lines are whole
 * sentences picked by a number at the end of the key, so the number and the wording have to agree.
 * Others are patterns that take a storm's name, and the name rows at the top provide words that
 * fit them. One row has a key that begins with main, so look a text up by its whole key and not by
 * its prefix.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// The nombre and aquien rows are equal because Japanese marks the role with a particle in the
    /// sentence: 北風 in bosses.victoria.obelisco gives 北風をたおした. Counts are written out, not filled
    /// in: marcada runs to 5 and invocado to 4, so a change in those totals means editing the rows.
    /// In asalto.caida the number is how many remain, so caida.5 reports the first fall with five
    /// left, and ultimo covers the last one. banda.0 names a band without a count. The triple
    /// damage and the +8 power are also fixed words and must follow the game's values.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     黒パンペロ
        bosses.aquien.pamperonegro     黒パンペロ
        bosses.nombre.pampero          パンペロ
        bosses.aquien.pampero          パンペロ
        bosses.nombre.sudestada        南東の大嵐
        bosses.aquien.sudestada        南東の大嵐
        bosses.nombre.vientonorte      北風
        bosses.aquien.vientonorte      北風
        bosses.nombre.santarosa        サンタローサの嵐
        bosses.aquien.santarosa        サンタローサの嵐
        bosses.nombre.granizo          氷の嵐
        bosses.aquien.granizo          氷の嵐
        bosses.nombre.niebla           霧
        bosses.aquien.niebla           霧

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0}！！オベリスクの番人
        bosses.entrada.pamperonegro    黒パンペロ！！！あのライバルが…変身して帰ってきた
        bosses.entrada.transformacion  最後の1体が変身：黒パンペロ！！
        bosses.victoria.obelisco       {0}をたおした！オベリスクはキミのもの！
        bosses.victoria.gira           町のおそうじ完了！次の町へ
        bosses.premio.monedas          +{0} コイン
        bosses.hint.obelisco           オベリスクは封印中！{0}をたおせ
        bosses.hint.obeliscoseis       オベリスクは封印中！6体のパンペロをたおせ

        # Phases of a fight
        bosses.fase.carrera            印のついたエモノを食べて弱らせろ！
        bosses.fase.invocacion         中央に引いて子分を呼んだ！
        bosses.fase.duelomini          たおせ！何か食べて投げつけろ
        bosses.fase.duelofinal         最終決戦！家をぶつけてたおせ！
        bosses.fase.alvacio            奈落に落とした！！

        # The race for marked prey, and the court
        bosses.marcada.1               エモノを横取り！(1/5)
        bosses.marcada.2               もう1つ！(2/5)
        bosses.marcada.3               弱ってきたぞ！(3/5)
        bosses.marcada.4               あと1つで変わる！(4/5)
        bosses.marcada.5               エモノが底をついた！
        bosses.aviso.terobo            印のエモノを取られた！
        bosses.robo.sellevo            {0}が横取り：{1}
        bosses.aviso.cazatormentas     嵐ハンターを呼んだ！
        bosses.invocado.1              子分がたおれた！(1/4)
        bosses.invocado.2              子分がたおれた！(2/4)
        bosses.invocado.3              守りはあと少し！(3/4)
        bosses.invocado.4              ひとりぼっちだ！

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             家ドン！下がったぞ！
        bosses.casazo.f3.2             また家ドン！逃げるぞ！
        bosses.casazo.f3.3             とどめの家ドン！！
        bosses.aviso.cargado           準備OK！グラグラで投げろ
        bosses.aviso.lepegaste         命中！大きなモノを投げるほど痛い
        bosses.aviso.terremoto         グラグラは効くし、足も止まる！
        bosses.aviso.embestida         体当たり！突風でぶつかると3倍
        bosses.aviso.choque            ぶつかると押せる！（突風なら3倍）
        bosses.aviso.escupio           ガレキをはき出した！弾に使える
        bosses.aviso.rayosjefe         空からカミナリ！赤い丸から出よう

        # The final assault
        bosses.asalto.entrada          パンペロが2体！！最終決戦の始まり
        bosses.asalto.fase2            黒パンペロご本人！家ドンだ！
        bosses.asalto.fase3            巨大KUVRA！！最後まで立っていた方が勝ち
        bosses.asalto.caida.2          また奈落へ！あと2体
        bosses.asalto.caida.3          また奈落へ！あと3体
        bosses.asalto.caida.4          また1体！あと4体
        bosses.asalto.caida.5          まず1体！あと5体
        bosses.asalto.ultimo           あと1体！たおせ！
        main.asalto.lluvia             家がふってきた！とれたての弾

        # Bands, by their size
        bosses.banda.0                 パンペロたち
        bosses.banda.1                 パンペロ
        bosses.banda.2                 2体のパンペロ
        bosses.banda.3                 3体のパンペロ
        bosses.banda.4                 4体のパンペロ
        bosses.banda.5                 5体のパンペロ
        bosses.banda.6                 6体のパンペロ
        bosses.banda.colosal           巨大KUVRA
        bosses.gira.entrada.1          パンペロが道をふさいだ！！
        bosses.gira.entrada.2          パンペロが2体！！家をぶつけろ
        bosses.gira.entrada.3          パンペロが3体！！家をぶつけろ
        bosses.gira.entrada.4          パンペロが4体！！家をぶつけろ
        bosses.gira.entrada.5          パンペロが5体！！家をぶつけろ
        bosses.gira.entrada.6          パンペロが6体！！家をぶつけろ

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        パンペロに目をつけられた！さわれない相手：よけろ
        bosses.acosador.sefue          行った。いまのところは。
        bosses.acosador.doble          2軒ずつ投げてくる！止まるな
        bosses.acosador.escombro       ガレキ！パワー +8
        bosses.acosador.esquivaste     よけた！ガレキを食べてパワーアップ
        """;
}
