/*
 * Gives the Japanese voice of a running match: announcements, warnings, hints, bonus missions,
 * power cards and the jokes about what was swallowed. Some rows are patterns filled with a goal, a
 * name or a count, others are picked from a numbered family that shares the start of its key.
 * Touch and keyboard are marked the other way round from the screen texts: here the plain row
 * names the key and .tactil is the touch version. Amounts such as power, seconds and points are
 * often written into the sentence, so a change of balance needs a change here as well.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// A hint splits at its colon, which is the full-width one and occurs once in each hint row;
    /// keep it so. Remarks are numbered from 0 without gaps per type, but vecino reaches 4 while
    /// iglesia has only 0, so no fixed count can be assumed. tiempoextra.fmt with 5 gives the same
    /// +5秒 as its ready-made row, so reword them together. Card durations are plain words: 12
    /// seconds for ayuda, 7 for escudo. premio.mas continues premio.llevas: two cards read 持っていく：A
    /// +   B, and its quotes keep the spaces. main.prohibido.cuidado shows the rule first, then the
    /// count and the limit.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — いけ、KUVRA！
        main.intro.etapa1               段階1：{0} — いけ、KUVRA！
        main.etapa.cumplida             段階クリア！次は：{0}
        main.aviso.crecer               でもまず大きくなろう！
        main.objetivo.mitad             目標まであと半分！その調子
        main.objetivo.casi              もう少し！あとひと口
        main.victoria                   勝った！ホコリまで完食

        # The rival storm
        main.rival.llego                パンペロ登場！朝ごはんぬき
        main.rival.primero              パンペロに先をこされた！
        main.rival.sellevo              パンペロが横取り：{0}
        main.choque                     嵐と嵐がゴツン！

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 黄金のお宝がある：目標を達成するとカギが開くよ
        main.hint.pampero_botin         パンペロもお宝ねらい：先に取っちゃおう
        main.hint.hambre                上のバーがキミのパワー：ゼロになると消えちゃう。食べろ！
        main.hint.cazatormentas         軽トラが観測機を発射：グラグラ [スペース] ではね返そう
        main.hint.cazatormentas.tactil  軽トラが観測機を発射：グラグラボタンではね返そう
        main.hint.baterias              砲台がねらっている：地面に丸が出たら、すぐ逃げよう
        main.hint.jefesgira             レベル4でお迎えが来る：その前にたくさん食べておこう

        # Threats and hits
        main.aviso.cazatormentas        嵐ハンターだ！ねらいはキミ
        main.bateria.aviso              対竜巻砲台が近くにある！
        main.golpe.sonda.calambre       イテッ、観測機！しびれる〜
        main.golpe.rayojefe             カミナリ直撃！
        main.golpe.casazo               家を投げつけられた！
        main.golpe.papelitos            ただの紙ふぶき！ポンチョは無敵

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          注意！{0} ({1}/{2})
        main.prohibido.ultima           ラストチャンス！{0}
        main.prohibido.derrota          ぎゃー！{0}

        # What a bite does
        main.comida.vaca                モ〜！パワー +10
        main.comida.basura              オエッ、ゴミ！コンボ終了
        main.comida.kiosco              お菓子だ！5秒間ハイテンション
        main.comida.empapado            ずぶぬれ！吸う力が半分に
        main.comida.disfrazado          洗たく物に変装！だれも気づかない
        main.comida.chispazo            バチッ！
        main.comida.calambre            ビリビリ！
        main.popup.golazo               ゴール！ +200
        main.popup.colosal              巨大化！
        main.popup.monedas5             +5 コイン
        main.popup.perdistebotin        さらばお宝

        # Growth and bonus time
        main.nivel.sube                 竜巻レベル {0}！
        main.nivel.maximo               最大レベル！もう何でも入る
        main.tiempoextra.1              +1秒
        main.tiempoextra.3              +3秒
        main.tiempoextra.5              +5秒
        main.tiempoextra.20             +20秒
        main.tiempoextra.fmt            +{0}秒

        # Devastation tour
        main.oleada.sube                ウェーブ{0}！軽トラも点数も増量
        main.gira.vienen                空が暗い！だれかがキミをさがしてる
        main.gira.arrasado              町をつぶした！次へ  (+25 パワー、+{0}点)
        main.gira.volteaste             全員たおした！次へ  (+25 パワー、+{0}点)
        main.gira.pueblo                町 {0} — こわすぞ！
        main.ancestral.campania         オベリスクまで吸いこんだ！！！太古のKUVRA
        main.ancestral.devastacion      オベリスクまでいただき！！！太古モード20秒
        main.ancestral.apagado          ご先祖さまはお休み。ただの風にもどった

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              黄金のお宝をねらえ！
        main.botin.pampero.furia        パンペロ、カンカン！
        main.botin.tuyo                 ゲット！{0} +{1}
        main.botin.recuperado           取り返した！{0} +{1}
        main.botin.rival                お宝はパンペロのものに

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                {0}コの植木鉢に近づいて吸いこもう
        main.tut.vecinos                ご近所さん{0}人を空の旅へ
        main.tut.combo                  食べつづけてコンボ x{0}
        main.tut.soplar                 スペースを押す：グラグラをためそう
        main.tut.soplar.tactil          丸いボタンをタッチ：グラグラをためそう
        main.tut.tendedero              物干しを{0}つ吸いこんで変装
        main.tut.rafaga                 6秒で{0}コ：一気食い！
        main.mision.macetas             植木鉢を{0}コ吸いこむ
        main.mision.vecinos             ご近所さんを{0}人吸いこむ
        main.mision.faroles             街灯を{0}本吸いこむ
        main.mision.tachos              ゴミ箱を{0}コ（うん、オエッ）
        main.mision.rafaga              6秒で{0}コのみこむ
        main.mision.combo               コンボ x{0} をめざす
        main.mision.arboles             木を{0}本吸いこむ
        main.mision.vacas               牛を{0}頭吸いこむ
        main.mision.volcar              グラグラで車を{0}台ひっくり返す
        main.mision.autos               車を{0}台吸いこむ
        main.mision.grandes             大物を{0}つ食べる
        main.mision.cumplida            ミッション達成！ +{0}点（連続 x{1}）
        main.mision.nueva               新ミッション：前のはあきて帰った

        # Power cards. The description has two lines
        main.poder.turbo.titulo         パタゴニアターボ
        main.poder.turbo.desc           5秒間\n全速力
        main.poder.iman.titulo          草原マグネット
        main.poder.iman.desc            6秒間\n超吸引
        main.poder.rayos.titulo         カミナリさま
        main.poder.rayos.desc           カミナリ5発\n痛いところへ
        main.poder.escudo.titulo        防弾ポンチョ
        main.poder.escudo.desc          7秒間\n軽トラ無効
        main.poder.gigante.titulo       巨大KUVRA
        main.poder.gigante.desc         5秒間巨大：\n何でも食べる
        main.poder.ayuda.titulo         おかわり
        main.poder.ayuda.desc           12秒間\nひと口が2倍
        main.poder.yausado              [{0}] この回はもう使ったよ
        main.poder.ayuda.activa         おかわり！ひと口が2倍
        main.premio.ninguna             カードなしで出発。度胸ある！
        main.premio.llevas              持っていく：{0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                {0}が出た！（使えばまた買える）
        main.sobre.sinplata             コインがたりない。町を吹いてこよう！

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             ご近所さんを連れてった！
        main.frase.vecino.1             家賃、まだですよー！
        main.frase.vecino.2             パンを買いに出ただけなのに！
        main.frase.vecino.3             空飛ぶご近所さん！手をふって
        main.frase.vecino.4             また会社に遅刻だ！
        main.frase.vaca.0               牛、モーれつ上昇！
        main.frase.vaca.1               シェイク一丁！
        main.frase.auto.0               どうせ駐車違反だし！
        main.frase.auto.1               洗車したてなのに！
        main.frase.casa.0               家をまるごとお持ち帰り！
        main.frase.casa.1               晩ごはんの途中だったのに！
        main.frase.edificio.0           ビルが飛んだ！全室ながめ最高
        main.frase.edificio.1           下へまいります！あ、上でした
        main.frase.kiosco.0             売店を完食！お代はまだ
        main.frase.kiosco.1             みんなにアメちゃん！
        main.frase.iglesia.0            教会もいただき！アーメン
        main.frase.colectivo.0          バスに乗った！いや、のんだ
        main.frase.colectivo.1          次は〜、雲の上〜！
        main.frase.pelota.0             ゴールのすみに突きささった！
        main.frase.perrito.0            ごめんね、子犬ちゃん！
        main.frase.perrito.1            飛んでもしっぽフリフリ！
        main.frase.silo.0               サイロ丸のみ！ポップコーンの雨
        main.frase.galpon.0             さらば倉庫！ニワトリごと
        main.frase.tendedero.0          洗たく物が行っちゃった！
        main.frase.tendedero.1          そのパンツ、だれの？
        main.frase.paloma.0             ハトを食べた！（あと数千羽）
        main.frase.avion.0              飛行機をパクリ！
        main.frase.avion.1              シートベルトをどうぞ！

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                かすかなそよ風
        main.rango.viento               やる気のある風
        main.rango.vendaval             髪型クラッシャー
        main.rango.tornado              正真正銘の竜巻
        main.rango.legendario           伝説のKUVRA
        main.rango.ancestral            太古のKUVRA
        main.derrota.0                  息が切れた
        main.derrota.1                  しぼんだ
        main.derrota.2                  もうただのすきま風
        main.derrota.3                  あの牛のせいだ
        main.derrota.4                  風だって昼寝する

        # What each level can swallow
        main.descnivel.1                小さなモノ
        main.descnivel.2                牛と木
        main.descnivel.3                車と売店
        main.descnivel.4                家まるごと
        main.descnivel.5                ビル！！
        """;
}
