/*
 * Carries the Japanese wording of what the player reads on screen, from the cover and level grid
 * through the live display of a match to results, prize cards and the closing party. Most rows
 * stand alone, but some are fragments to be joined: separators between names, suffixes after a
 * score and tails after a count. A row ending in .pc replaces its plain partner when a keyboard is
 * used and names the key to press. Space is tight in several places, such as tabs and the round
 * button, so a longer word can affect the layout.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// Fragments in quotes bring their own leading spaces, which would otherwise look like column
    /// padding. Three towns and a record make つぶした町：3   新記録！ from arrasaste.plural and cola.record.
    /// In arrasaste.ninguno the tail is {0}, not {1}, since there is no count to show; a number
    /// passed first would be printed in its place. Singular and plural are equal because the
    /// Japanese noun does not change. hud.botin.herosub quotes 終わる, the label of
    /// hud.duelo.terminar, so rename both together. The same holds for key names in brackets and
    /// the keys in use. hud.alerta has as many marks as its number.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 あそぶ
        hud.menu.devastacion           大破壊
        hud.menu.skins                 きせかえ
        hud.grafica.medio              画質：ふつう
        hud.grafica.full               画質：最高
        hud.menu.credito               手づくり、風たっぷり

        # Level grid
        hud.menu.niveles               ステージ {0} - {1}
        hud.menu.bloqueado             ステージ{0}で ★ を1つ取ろう
        hud.menu.detalle               ステージ {0} — {1}
        hud.menu.jugarnivel            ステージ{0}へ
        hud.nivel.n                    ステージ {0}
        hud.boton.volver               < 戻る

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               キミの竜巻
        hud.skins.solapa.color         色
        hud.skins.solapa.ojos          目
        hud.skins.solapa.sombrero      帽子
        hud.skins.solapa.accesorios    小物
        hud.skins.solapa.estela        軌跡
        hud.skins.comprar              買う  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               キミは竜巻
        hud.tut.texto.1                近づけば、みんなついてくる。
        hud.tut.titulo.2               食べて育つ
        hud.tut.texto.2                まずは植木鉢から。\nビルは最後のデザート。
        hud.tut.titulo.3               パワーに注意
        hud.tut.texto.3                上のバーは勝手にへっていく。\nひと口食べれば、また増える。
        hud.tut.titulo.4               突風とグラグラ
        hud.tut.texto.4                突風でビューンと飛ぶ。\nグラグラでまわりをゆらす。
        hud.tut.titulo.5               食べちゃダメ
        hud.tut.texto.5                町には変なルールもある。\n×がついたら食べないこと。
        hud.tut.ajugar                 さあ遊ぼう！
        hud.tut.picto.gigante          巨大！
        hud.tut.picto.prohibido        ダメ！

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! ステージ {0} !
        hud.intro.objetivo.aspira      目標：{0}を吸いこめ
        hud.intro.objetivo.orden       目標：この順番で
        hud.intro.objetivo.puntos      目標：{0}点かせげ
        hud.intro.objetivo             目標：{0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        育って、家を吸いこんで、グラグラで投げろ
        hud.intro.boss.mecanica60      パンペロが3回来る：家をためて全部たおせ
        hud.intro.devastacion.regla    町をつぶしたら次の町へ   -   注意：大きいほど腹ペコ
        hud.intro.concartas            そうび中  (1枚1回まで)
        hud.intro.sincartas            カードなし：★3つでもらえる
        hud.intro.sobre                おたのしみ袋 · {0}
        hud.intro.iniciar              スタート
        hud.intro.iniciar.pc           スタート  (ENTER)
        hud.intro.adevastar            こわすぞ！
        hud.intro.adevastar.pc         こわすぞ！  (ENTER)
        hud.intro.kuvra                KUVRA！
        hud.intro.botin.linea1         黄金のお宝：{0} · {1}
        hud.intro.botin.robado         パンペロに取られた：取り返せ
        hud.intro.botin.tuyo           もうキミのもの
        hud.intro.botin.cerrado        目標を達成するとカギが開く
        hud.intro.botin.peso.auto      車くらい重い
        hud.intro.botin.peso.casa      家くらい重い
        hud.intro.botin.peso.edificio  ビルくらい重い

        # Between the things of a list; spaces included
        hud.sep.coma                   "、"
        hud.sep.y                      "と"
        hud.sep.ymin                   "と"

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            次へ
        hud.boton.siguiente.pc         次へ (N)
        hud.boton.reintentar           もう1回
        hud.boton.reintentar.pc        もう1回 (R)
        hud.boton.menu                 メニュー
        hud.boton.menu.pc              メニュー (M)
        hud.boton.elegirpueblo         町をえらぶ
        hud.boton.elegirpueblo.pc      町をえらぶ (M)
        hud.pausa.titulo               一時停止
        hud.pausa.reanudar             つづける
        hud.pausa.tecla                P か ESC でつづける

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            太古！
        hud.rival.botin                パンペロ：{0} · お宝ねらい！
        hud.rival.chico                パンペロ：{0} · まだ小さい
        hud.rival.roba                 パンペロ：{0} · 横取り中
        hud.rival.caza                 パンペロ：{0} · 狩り中
        hud.mision.bonus               ボーナス：{0}  ({1}/{2})
        hud.mision.racha               連続 x{0}
        hud.mision.cumplida            ミッション達成！
        hud.combo                      x{0} コンボ

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               ビリビリ！
        hud.tag.empapado               ずぶぬれ {0}秒
        hud.tag.disfrazado             変装中 {0}秒
        hud.tag.azucar                 糖分全開！
        hud.tag.casazo                 家が飛んでくる！
        hud.alerta.1                   警報 !
        hud.alerta.2                   警報 !!
        hud.alerta.3                   警報 !!!
        hud.alerta.4                   警報 !!!!
        hud.alerta.5                   警報 !!!!!

        # What is left of the goal
        hud.obj.titulo                 ステージの目標
        hud.objetivo.cumplido          目標達成！
        hud.objetivo.faltan.pts        あと {0}点
        hud.objetivo.faltan            あと {0}
        hud.objetivo.aguanta           たえろ {0}秒
        hud.objetivo.subinivel5        レベル5へ（いま {0}）
        hud.objetivo.alobelisco        オベリスクへ！
        hud.objetivo.vencepampero      黒パンペロをたおせ！
        hud.objetivo.etapa             {0}   段階 {1}/{2}
        hud.objetivo.pampero           パンペロ
        hud.prohibido.cuenta           禁止：{0}  {1}/{2}
        hud.prohibido                  食べすぎ禁止：{0}

        # Devastation tour
        hud.devastacion.oleada         ウェーブ {0}   -   つぶした町 {1}
        hud.devastacion.peligro        x{0} 危険
        hud.devastacion.peligro.bat    x{0} 危険   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 黄金のお宝をねらえ！
        hud.botin.herosub              {0}秒 · いらなければ「終わる」
        hud.botin.candado              お宝にカギ：目標を達成しよう
        hud.duelo.vs                   お宝 · キミ {0} m · パンペロ {1} m
        hud.duelo.solo                 黄金のお宝 · あと {0} m
        hud.duelo.pamperova            パンペロがお宝をねらってる！
        hud.duelo.terminar             終わる
        hud.duelo.terminar.pc          終わる (T)

        # Under the boss bar
        hud.boss.fase.1                印のついたエモノを食べろ！
        hud.boss.fase.2                子分をやっつけろ！
        hud.boss.fase.3                家をぶつけてたおせ！
        hud.boss.fase.4                奈落へ落ちていく！

        # Head of the growth column
        hud.cuota.ancestral            太古のKUVRA
        hud.cuota.titulo               めざせレベル{0}
        hud.cuota.siguiente            次：レベル{0}
        hud.cuota.vencelo              たおせ！
        hud.cuota.vencelos             全部たおせ！
        hud.cuota.alobelisco           オベリスクへ！
        hud.cuota.nivelmaximo          最大レベル！
        hud.fuerza                     パワー
        hud.fuerza.sin                 パワー切れ

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          グラグラ
        hud.soplido.lanzar             投げろ！
        hud.soplido.casazo             家ドン！
        hud.soplido.pc.terremoto       スペース = グラグラ
        hud.soplido.pc.lanzar          スペース = 投げろ！
        hud.soplido.pc.casazo          スペース = 家ドン！
        hud.soplido.pc.cargando        スペース：{0}秒
        hud.rafaga.pc                  突風 [SHIFT]
        hud.pad.movete                 動こう！

        # Results
        hud.final.derrota              風と共に去りぬ！
        hud.final.nivelcompletado      ステージクリア！
        hud.final.sefue                KUVRAは去った…
        hud.final.puntos               {0}点
        hud.final.nuevorecord          新記録！
        hud.final.record               ★ 記録 {0}
        hud.final.monedas              +{0} コイン
        hud.final.faltaron.pts         {0}点たりない
        hud.final.faltaron.vehiculos   車が{0}台たりない
        hud.final.falto                残り：{0}
        hud.final.cerquisima           おしい、おしすぎる！
        hud.final.leganaste            {0} 対 {1} でキミの勝ち
        hud.final.leganaste.pampero    {0} 対 {1} でパンペロに勝った
        hud.final.tegano               {0} 対 {1} でパンペロの勝ち
        hud.final.sufijo.botintuyo     " · お宝ゲット"
        hud.final.sufijo.botinpampero  " · お宝はパンペロへ"
        hud.final.botin.tuyo           お宝：ゲット！ +{0}
        hud.final.botin.pampero        お宝：パンペロに取られた
        hud.final.botin.quedo          お宝：町に置いてきた
        hud.final.botin.recuperado     お宝：取り返した！

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   つぶした町：{0}{1}
        hud.final.arrasaste.plural     つぶした町：{0}{1}
        hud.final.arrasaste.ninguno    町をひとつもつぶせなかった{0}
        hud.final.cola.record          "   新記録！"
        hud.final.cola.maximo          "   (最高 {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          そよ風…？
        hud.final.rangofake.2          風…？
        hud.final.rangofake.3          強風…？
        hud.final.rangofake.4          竜巻…？
        hud.final.aspiraste            吸いこんだ数：{0}
        hud.final.vecinos              空の旅へ招待：{0}人
        hud.final.masgrande            最大のひと口：{0}
        hud.final.oleada               ウェーブ {0}
        hud.final.tornadonivel         竜巻レベル {0}
        hud.final.nivelmaximo          竜巻レベル最大
        hud.final.tip.casazo           家は食べ物。しかも武器。
        hud.final.tip.sondas           観測機はグラグラではね返そう。
        hud.final.tip.sondas.pc        観測機はグラグラ [スペース] ではね返そう。
        hud.final.tip.comer            パワー不足？ ひと口ごとに回復する。

        # Prize cards for three stars
        hud.premio.titulo              ごほうびカード！
        hud.premio.elegi               カードを1枚えらぼう：次の町へ持っていける
        hud.premio.elegi.pc            カードを1枚えらぼう (1、2、3)：次の町へ持っていける
        hud.premio.elegi.lleno         手札がいっぱい：1枚取って1枚すてる
        hud.premio.quedarme            いまのままでいい
        hud.premio.cualseva            どれをすてる？
        hud.premio.lanueva             新入り
        hud.premio.latuya              手持ち
        hud.premio.sacar.tactil        これをすてる
        hud.premio.sacar.1             [1] これをすてる
        hud.premio.sacar.2             [2] これをすてる

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 {0}の町をぜんぶつぶした！
        hud.fin.estrellas              ★ {0} / {1}
        hud.fin.linea.pueblos          {0}の町から屋根が消えた
        hud.fin.linea.estrellas        ★ {0} / {1}
        hud.fin.linea.comiste          デザートに {0}コ
        hud.fin.autor                  遊んでくれてありがとう。風もやっと休めます。  -  ぎゅっ。KUVRAより
        hud.fin.devastacion            まだ腹ペコ？ 大破壊へどうぞ
        """;
}
