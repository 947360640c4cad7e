/*
 * Holds the Chinese lines a match announces while it runs: goals, the rival, hits, bites, growth,
 * the tour, missions, power cards, jokes and ranks. They form one constant, MAIN, with a key and a
 * text per line, which Cargar hands to Textos.Leer with the rest of the language. Several texts
 * have a partner in another block and must change together: main.botin.disputa repeats
 * hud.botin.hero word for word, and 地震 names the same move here, in HUD and in TUT. Numbered
 * families start at different points, main.frase and main.derrota at 0 but main.descnivel at 1.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// Without a $ before the quotes, {0} is plain text that survives until somebody fills it in.
    /// Other figures are typed into the wording, such as +10 力量 for the cow or the +25 of
    /// main.gira.arrasado, so a change in the game's balance has to be copied here by hand. With
    /// 300 points that line ends in (+25 力量，+300 分). Here the plain key speaks to the keyboard and
    /// .tactil to the touch screen, as in main.tut.soplar, the reverse of the .pc keys in HUD. Each
    /// main.hint text keeps one full-width colon between lead and advice, and each card description
    /// one \n.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — 上吧，KUVRA！
        main.intro.etapa1               阶段 1：{0} — 上吧，KUVRA！
        main.etapa.cumplida             阶段完成！接下来：{0}
        main.aviso.crecer               不过先长大点！
        main.objetivo.mitad             目标过半！继续
        main.objetivo.casi              就快到了！再来一口
        main.victoria                   赢了！连渣都不剩

        # The rival storm
        main.rival.llego                潘佩罗来了！还没吃早饭
        main.rival.primero              潘佩罗抢先一步！
        main.rival.sellevo              潘佩罗卷走了：{0}
        main.choque                     风暴对撞！

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 镇上有黄金宝藏：达成目标就能开锁
        main.hint.pampero_botin         潘佩罗也想要宝藏：抢在它前面
        main.hint.hambre                上面那条就是你的力量：归零你就散了。快吃！
        main.hint.cazatormentas         皮卡会发射探测器：用地震 [空格] 弹回去
        main.hint.cazatormentas.tactil  皮卡会发射探测器：用地震按钮弹回去
        main.hint.baterias              炮台在瞄准你：地上出现圆圈就快跑
        main.hint.jefesgira             到了 4 级它们就来找你：开打前先吃饱

        # Threats and hits
        main.aviso.cazatormentas        追风队来了！冲你来的
        main.bateria.aviso              附近有防风炮台！
        main.golpe.sonda.calambre       哎哟，探测器！麻了
        main.golpe.rayojefe             遭雷劈了！
        main.golpe.casazo               有人拿房子砸你！
        main.golpe.papelitos            只是彩纸！斗篷真结实

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          小心！{0} ({1}/{2})
        main.prohibido.ultima           最后一次机会！{0}
        main.prohibido.derrota          完了！{0}

        # What a bite does
        main.comida.vaca                哞！+10 力量
        main.comida.basura              呸，垃圾！连击没了
        main.comida.kiosco              糖果！疯跑 5 秒
        main.comida.empapado            湿透了！吸不远了
        main.comida.disfrazado          伪装成晾的衣服！没人认得你
        main.comida.chispazo            冒火花了！
        main.comida.calambre            麻了！
        main.popup.golazo               好球！+200
        main.popup.colosal              巨大化！
        main.popup.monedas5             +5 金币
        main.popup.perdistebotin        宝藏飞了

        # Growth and bonus time
        main.nivel.sube                 龙卷风 {0} 级！
        main.nivel.maximo               满级！现在什么都吃得下
        main.tiempoextra.1              +1秒
        main.tiempoextra.3              +3秒
        main.tiempoextra.5              +5秒
        main.tiempoextra.20             +20秒
        main.tiempoextra.fmt            +{0}秒

        # Devastation tour
        main.oleada.sube                第 {0} 波！皮卡更多，分数也更多
        main.gira.vienen                天黑了！有人来找你算账
        main.gira.arrasado              小镇荡平！下一座  (+25 力量，+{0} 分)
        main.gira.volteaste             全被你砸倒了！下一座  (+25 力量，+{0} 分)
        main.gira.pueblo                第 {0} 座小镇 — 开始大破坏！
        main.ancestral.campania         方尖碑被卷走了！！！远古 KUVRA 模式
        main.ancestral.devastacion      你卷走了方尖碑！！！远古模式 20 秒
        main.ancestral.apagado          祖宗回去睡了。你又是普通的风了

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              去抢黄金宝藏！
        main.botin.pampero.furia        潘佩罗发火了！
        main.botin.tuyo                 归你了！{0} +{1}
        main.botin.recuperado           抢回来了！{0} +{1}
        main.botin.rival                宝藏归潘佩罗了

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                靠近 {0} 个花盆，吸走它们
        main.tut.vecinos                带 {0} 位邻居上天兜风
        main.tut.combo                  嘴别停：达到 {0} 连击
        main.tut.soplar                 按空格：试试地震
        main.tut.soplar.tactil          点圆形按钮：试试地震
        main.tut.tendedero              吸走 {0} 条晾衣绳：马上变装
        main.tut.rafaga                 6 秒吃 {0} 件东西：一阵风！
        main.mision.macetas             吸走 {0} 个花盆
        main.mision.vecinos             吸走 {0} 位邻居
        main.mision.faroles             吸走 {0} 盏路灯
        main.mision.tachos              吸走 {0} 个垃圾桶（对，呸）
        main.mision.rafaga              6 秒内吞下 {0} 件东西
        main.mision.combo               达到 {0} 连击
        main.mision.arboles             吸走 {0} 棵大树
        main.mision.vacas               吸走 {0} 头奶牛
        main.mision.volcar              用地震掀翻 {0} 辆汽车
        main.mision.autos               吸走 {0} 辆汽车
        main.mision.grandes             吃掉 {0} 个大家伙
        main.mision.cumplida            任务完成！+{0} 分（连胜 x{1}）
        main.mision.nueva               新任务：旧的等得不耐烦了

        # Power cards. The description has two lines
        main.poder.turbo.titulo         巴塔哥尼亚狂飙
        main.poder.turbo.desc           5秒\n全速狂奔
        main.poder.iman.titulo          草原磁铁
        main.poder.iman.desc            6秒\n超强吸力
        main.poder.rayos.titulo         电闪雷鸣
        main.poder.rayos.desc           5 道闪电\n专劈痛处
        main.poder.escudo.titulo        防弹斗篷
        main.poder.escudo.desc          7秒内皮卡\n伤不到你
        main.poder.gigante.titulo       巨型 KUVRA
        main.poder.gigante.desc         5秒巨大化：\n什么都吃
        main.poder.ayuda.titulo         再来一碗
        main.poder.ayuda.desc           12秒内每一口\n都算两口
        main.poder.yausado              [{0}] 这一局已经用过了
        main.poder.ayuda.activa         再来一碗！一口算两口
        main.premio.ninguna             一张卡都不带。有胆量！
        main.premio.llevas              你带上了：{0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                抽到 {0}！（用掉才能再买）
        main.sobre.sinplata             金币不够。快去吹几座镇子！

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             卷走了一位邻居！
        main.frase.vecino.1             他房租还没交呢！
        main.frase.vecino.2             出门买包子，买上天了！
        main.frase.vecino.3             邻居会飞了！快挥手
        main.frase.vecino.4             又一个上班迟到的！
        main.frase.vaca.0               牛气冲天！
        main.frase.vaca.1               奶昔一杯，马上好！
        main.frase.auto.0               反正它也是违停！
        main.frase.auto.1               刚洗的车啊！
        main.frase.casa.0               整栋房子都端走了！
        main.frase.casa.1               晚饭还在桌上呢！
        main.frase.edificio.0           大楼上天！家家都有好风景
        main.frase.edificio.1           电梯下行！不对，上行
        main.frase.kiosco.0             吃了小卖部！还没付钱
        main.frase.kiosco.1             糖果人人有份！
        main.frase.iglesia.0            教堂也带走了！阿门
        main.frase.colectivo.0          赶上公交了！整辆的
        main.frase.colectivo.1          下一站：云上！
        main.frase.pelota.0             直挂死角！
        main.frase.perrito.0            对不起，小狗！
        main.frase.perrito.1            飞着还摇尾巴！
        main.frase.silo.0               吞了粮仓！要下爆米花了
        main.frase.galpon.0             厂房再见！母鸡也打包了
        main.frase.tendedero.0          刚洗好的衣服没了！
        main.frase.tendedero.1          谁的内裤？快来认领！
        main.frase.paloma.0             吃了一只鸽子！（还有几千只）
        main.frase.avion.0              吞了一架飞机！
        main.frase.avion.1              请系好安全带！

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                一丝小风
        main.rango.viento               有志气的风
        main.rango.vendaval             专吹发型的狂风
        main.rango.tornado              货真价实的龙卷风
        main.rango.legendario           传说 KUVRA
        main.rango.ancestral            远古 KUVRA
        main.derrota.0                  我没气了
        main.derrota.1                  我瘪了
        main.derrota.2                  只剩电扇一档了
        main.derrota.3                  都怪那头牛
        main.derrota.4                  风也要睡午觉

        # What each level can swallow
        main.descnivel.1                零碎小东西
        main.descnivel.2                奶牛和大树
        main.descnivel.3                汽车和小卖部
        main.descnivel.4                整栋房子
        main.descnivel.5                大楼！！
        """;
}
