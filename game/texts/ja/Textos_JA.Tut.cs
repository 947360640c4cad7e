/*
 * Holds the Japanese tutorial in two sets: tut2 keys for short calls during guided steps, and tut
 * keys for cards that tell the same lessons at more length. Cargar passes the block to Textos.Leer
 * with the other dotted blocks. Where the wording depends on the controls, a base key speaks of
 * touch and its .pc twin of the keyboard. The two sets are worded separately, so a change to a
 * lesson or a key binding usually has to be made in both.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// In a raw string \n is a backslash and an n, not a line break, so the cards show two or three
    /// lines only once that pair is converted after loading. Colour tags must stay closed around
    /// their golden word. Slots are filled by position: tut2.prog with a name, 1 and 3 gives the
    /// name followed by 1/3. Entries such as tut.seguir have no .pc twin, so the base key is the
    /// one to ask for. Numbers such as one bin, level 2 and one gust are written into the sentences
    /// and must follow the mission rules.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            <color=#FFC726>親指</color>をすべらせよう
        tut2.n1.mover.pc         <color=#FFC726>WASD</color> で動こう
        tut2.n1.aspirar          あの<color=#FFC726>ゴミ箱</color>を食べろ！
        tut2.n1.objetivo         これが<color=#FFC726>目標</color>だ
        tut2.n1.crecer           これを食べて<color=#FFC726>育とう</color>
        tut2.n1.fin              町は<color=#FFC726>キミのもの</color>！
        tut2.n1.tiempo           <color=#FFC726>時間</color>がない！
        tut2.n2.rafaga           <color=#FFC726>突風</color>：タッチで飛べ！
        tut2.n2.rafaga.pc        <color=#FFC726>突風</color> [SHIFT]：ためそう！
        tut2.n2.prohibido        <color=#FFC726>{0}</color>は食べるな
        tut2.n3.terremoto        <color=#FFC726>グラグラ</color>：ボタンをタッチ！
        tut2.n3.terremoto.pc     <color=#FFC726>グラグラ</color> [スペース]：ドン！
        tut2.nx.carta            <color=#FFC726>パワー</color>カードをタッチ
        tut2.nx.carta.pc         <color=#FFC726>パワー</color>カード [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    お見事！
        tut2.n2.rafaga.grito     ビューン！
        tut2.n2.prohibido.grito  お行儀がいい！
        tut2.n3.terremoto.grito  ゆれたー！
        tut2.nx.carta.grito      切り札！
        tut2.n1.grande           デカすぎ！
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              もう分かった

        # The same lessons as cards of two or three lines
        tut.seguir               つづける
        tut.saltar               とばす
        tut.mover                親指をすべらせよう\n竜巻がついてくる
        tut.mover.pc             WASD で動こう\n矢印キーでもいい
        tut.objetivo             これが目標だ\n時計はもう動いている
        tut.m.tachos             最初のミッション\nゴミ箱を1つ吸いこもう
        tut.grande               デカすぎ！\n小さいモノからどうぞ
        tut.crecer               育ちかた\nリストのモノを食べると\nレベルが上がる
        tut.m.crecer             2つ目のミッション\nレベル2になろう
        tut.creciste             育った！\nもう牛も入る
        tut.rafaga               突風\nボタンをタッチしてビューン
        tut.rafaga.pc            突風 [SHIFT]\n押してビューン
        tut.m.rafaga             キミの番\n突風を1回使おう
        tut.m.rafaga.pc          キミの番\n突風 [SHIFT] を1回使おう
        tut.terremoto            グラグラ\n丸いボタンで全部ゆらそう
        tut.terremoto.pc         グラグラ [スペース]\n押して全部ゆらそう
        tut.m.terremoto          キミの番\nグラグラを使おう
        tut.m.terremoto.pc       キミの番\nグラグラ [スペース] を使おう
        tut.soplido              観測機が来た？\nグラグラではね返そう
        tut.cartas               パワーカード\n使えるのは1回だけ：\nピンチまで取っておこう
        tut.fin                  準備完了！\n町はぜんぶキミのもの
        """;
}
