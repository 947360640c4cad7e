/*
 * Holds the Chinese wording of the menus, the in-game HUD, the pause, the results and the closing
 * party as one constant, HUD. Each entry is a line with a key, a run of spaces and the text; lines
 * that start with # are remarks for translators. Cargar, in another part of this class, passes the
 * constant to Textos.Leer together with the other blocks. Nothing is computed here, so the keys
 * and the numbered placeholders are the contract with the code that shows the texts: wording may
 * change freely, but a renamed key or a renumbered placeholder changes what that code finds.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// In a raw string \n stays a backslash and an n, so a line break in a text is written that way
    /// and not typed. Quotes hold texts whose outer spaces matter: with 3 towns and the record
    /// tail, hud.final.arrasaste.plural reads 你荡平了 3 座小镇   新纪录！, the three spaces coming from the
    /// tail. The ninguno form has no count, so its tail is {0} and not {1}. Singular and plural
    /// share one wording here, yet both keys stay. The keyboard mark ends most keys, as in
    /// hud.boton.menu.pc, but sits in the middle of hud.soplido.pc.lanzar.
    /// </summary>
    const string HUD = """
        # Cover
        hud.menu.jugar                 开始游戏
        hud.menu.devastacion           大破坏
        hud.menu.skins                 换装
        hud.grafica.medio              画质：中
        hud.grafica.full               画质：高
        hud.menu.credito               纯手工制作，风力充足

        # Level grid
        hud.menu.niveles               关卡 {0} - {1}
        hud.menu.bloqueado             先在第 {0} 关拿到 1 ★
        hud.menu.detalle               第 {0} 关 — {1}
        hud.menu.jugarnivel            开始第 {0} 关
        hud.nivel.n                    第 {0} 关
        hud.boton.volver               < 返回

        # Skins workshop. The five tabs share one size: the longest word sets it
        hud.skins.titulo               你的龙卷风
        hud.skins.solapa.color         颜色
        hud.skins.solapa.ojos          眼睛
        hud.skins.solapa.sombrero      帽子
        hud.skins.solapa.accesorios    配饰
        hud.skins.solapa.estela        尾迹
        hud.skins.comprar              购买  {0}

        # How to play, in five sheets
        hud.tut.titulo.1               你就是龙卷风
        hud.tut.texto.1                靠近东西，它们就跟你走。
        hud.tut.titulo.2               吃饱长大
        hud.tut.texto.2                先从花盆吃起，\n大楼留着当甜点。
        hud.tut.titulo.3               留意力量
        hud.tut.texto.3                上面的力量条会自己变短，\n每吃一口就补回来。
        hud.tut.titulo.4               疾风和地震
        hud.tut.texto.4                疾风带你飞，\n地震让周围全都跳起来。
        hud.tut.titulo.5               忌口
        hud.tut.texto.5                有些小镇规矩很怪，\n打叉的东西不能吃。
        hud.tut.ajugar                 开玩！
        hud.tut.picto.gigante          超大！
        hud.tut.picto.prohibido        不行！

        # Card before a level. {0} is the goal, as the campaign tells it
        hud.intro.niveldesafio         ! 第 {0} 关 !
        hud.intro.objetivo.aspira      目标：吸走{0}
        hud.intro.objetivo.orden       目标：按这个顺序来
        hud.intro.objetivo.puntos      目标：拿到 {0} 分
        hud.intro.objetivo             目标：{0}
        hud.intro.etapa                {0}) {1}
        hud.intro.boss.mecanica        先长大，吸走房子，再用地震扔出去
        hud.intro.boss.mecanica60      潘佩罗分三波来：攒好房子，全部砸倒
        hud.intro.devastacion.regla    荡平小镇就去下一座   -   注意：越大越容易饿
        hud.intro.concartas            已装备  （每张用 1 次）
        hud.intro.sincartas            还没有卡牌：拿 3 ★ 就送
        hud.intro.sobre                惊喜卡包 · {0}
        hud.intro.iniciar              开始关卡
        hud.intro.iniciar.pc           开始关卡  (回车)
        hud.intro.adevastar            开始大破坏！
        hud.intro.adevastar.pc         开始大破坏！  (回车)
        hud.intro.kuvra                KUVRA！
        hud.intro.botin.linea1         黄金宝藏：{0} · {1}
        hud.intro.botin.robado         被潘佩罗拿走了：抢回来
        hud.intro.botin.tuyo           已经归你了
        hud.intro.botin.cerrado        达成目标才能开锁
        hud.intro.botin.peso.auto      和汽车一样重
        hud.intro.botin.peso.casa      和房子一样重
        hud.intro.botin.peso.edificio  和大楼一样重

        # Between the things of a list; spaces included
        hud.sep.coma                   "、"
        hud.sep.y                      "和"
        hud.sep.ymin                   "和"

        # Buttons. ".pc" is for the keyboard and names the key
        hud.boton.siguiente            下一关
        hud.boton.siguiente.pc         下一关 (N)
        hud.boton.reintentar           再来一次
        hud.boton.reintentar.pc        再来一次 (R)
        hud.boton.menu                 主菜单
        hud.boton.menu.pc              主菜单 (M)
        hud.boton.elegirpueblo         选择小镇
        hud.boton.elegirpueblo.pc      选择小镇 (M)
        hud.pausa.titulo               暂停
        hud.pausa.reanudar             继续
        hud.pausa.tecla                按 P 或 ESC 继续

        # Clock, rival and bonus mission. {0} of the rival is its score
        hud.timer.ancestral            远古！
        hud.rival.botin                潘佩罗：{0} · 冲着宝藏去了！
        hud.rival.chico                潘佩罗：{0} · 个头还小
        hud.rival.roba                 潘佩罗：{0} · 抢食中
        hud.rival.caza                 潘佩罗：{0} · 觅食中
        hud.mision.bonus               奖励：{0}  ({1}/{2})
        hud.mision.racha               连胜 x{0}
        hud.mision.cumplida            任务完成！
        hud.combo                      x{0} 连击

        # Short tags under each other: what is wrong with the storm
        hud.tag.calambre               触电！
        hud.tag.empapado               湿透 {0}秒
        hud.tag.disfrazado             伪装 {0}秒
        hud.tag.azucar                 糖分爆棚！
        hud.tag.casazo                 房子飞来了！
        hud.alerta.1                   警报 !
        hud.alerta.2                   警报 !!
        hud.alerta.3                   警报 !!!
        hud.alerta.4                   警报 !!!!
        hud.alerta.5                   警报 !!!!!

        # What is left of the goal
        hud.obj.titulo                 本关目标
        hud.objetivo.cumplido          目标达成！
        hud.objetivo.faltan.pts        还差 {0} 分
        hud.objetivo.faltan            还差 {0}
        hud.objetivo.aguanta           撑住 {0}秒
        hud.objetivo.subinivel5        升到 5 级（现在 {0} 级）
        hud.objetivo.alobelisco        冲向方尖碑！
        hud.objetivo.vencepampero      打败黑潘佩罗！
        hud.objetivo.etapa             {0}   阶段 {1}/{2}
        hud.objetivo.pampero           潘佩罗
        hud.prohibido.cuenta           禁止：{0}  {1}/{2}
        hud.prohibido                  禁止贪吃：{0}

        # Devastation tour
        hud.devastacion.oleada         第 {0} 波   -   荡平小镇 {1}
        hud.devastacion.peligro        x{0} 危险
        hud.devastacion.peligro.bat    x{0} 危险   -   {1} {2}

        # Race for the golden loot. The hero line is the same as main.botin.disputa
        hud.botin.hero                 去抢黄金宝藏！
        hud.botin.herosub              {0} 秒 · 不想抢就点结束
        hud.botin.candado              宝藏上锁：先达成目标
        hud.duelo.vs                   宝藏 · 你 {0} 米 · 潘佩罗 {1} 米
        hud.duelo.solo                 黄金宝藏 · 还有 {0} 米
        hud.duelo.pamperova            潘佩罗要抢你的宝藏！
        hud.duelo.terminar             结束
        hud.duelo.terminar.pc          结束 (T)

        # Under the boss bar
        hud.boss.fase.1                吃掉它标记的猎物！
        hud.boss.fase.2                清光它的手下！
        hud.boss.fase.3                用房子砸倒它！
        hud.boss.fase.4                它掉进深渊了！

        # Head of the growth column
        hud.cuota.ancestral            远古 KUVRA
        hud.cuota.titulo               长到 {0} 级
        hud.cuota.siguiente            下一级：{0} 级
        hud.cuota.vencelo              砸倒它！
        hud.cuota.vencelos             全部砸倒！
        hud.cuota.alobelisco           冲向方尖碑！
        hud.cuota.nivelmaximo          满级！
        hud.fuerza                     力量
        hud.fuerza.sin                 没力了

        # Controls. On the round button there is room for one word
        hud.soplido.terremoto          地震
        hud.soplido.lanzar             扔！
        hud.soplido.casazo             扔房子！
        hud.soplido.pc.terremoto       空格 = 地震
        hud.soplido.pc.lanzar          空格 = 扔！
        hud.soplido.pc.casazo          空格 = 扔房子！
        hud.soplido.pc.cargando        空格：{0}秒
        hud.rafaga.pc                  疾风 [SHIFT]
        hud.pad.movete                 动起来！

        # Results
        hud.final.derrota              你灰飞烟灭了！
        hud.final.nivelcompletado      过关！
        hud.final.sefue                KUVRA 走了……
        hud.final.puntos               {0} 分
        hud.final.nuevorecord          新纪录！
        hud.final.record               ★ 纪录 {0}
        hud.final.monedas              +{0} 金币
        hud.final.faltaron.pts         还差 {0} 分
        hud.final.faltaron.vehiculos   还差 {0} 辆车
        hud.final.falto                还差：{0}
        hud.final.cerquisima           就差一点点！
        hud.final.leganaste            你以 {0} 比 {1} 获胜
        hud.final.leganaste.pampero    你以 {0} 比 {1} 赢了潘佩罗
        hud.final.tegano               潘佩罗以 {0} 比 {1} 赢了你
        hud.final.sufijo.botintuyo     " · 宝藏归你"
        hud.final.sufijo.botinpampero  " · 宝藏归潘佩罗"
        hud.final.botin.tuyo           宝藏：归你！+{0}
        hud.final.botin.pampero        宝藏：被潘佩罗拿走了
        hud.final.botin.quedo          宝藏：留在镇上了
        hud.final.botin.recuperado     宝藏：抢回来了！

        # Results of the tour. The last placeholder is one of the two tails, which bring their own spaces
        hud.final.arrasaste.singular   你荡平了 {0} 座小镇{1}
        hud.final.arrasaste.plural     你荡平了 {0} 座小镇{1}
        hud.final.arrasaste.ninguno    你连一座小镇都没荡平{0}
        hud.final.cola.record          "   新纪录！"
        hud.final.cola.maximo          "   (最高 {0})"

        # The rank wheel spins through these before it stops at main.rango
        hud.final.rangofake.1          微风……？
        hud.final.rangofake.2          大风……？
        hud.final.rangofake.3          狂风……？
        hud.final.rangofake.4          龙卷风……？
        hud.final.aspiraste            你吸走了 {0} 件东西
        hud.final.vecinos              带上天的邻居：{0}
        hud.final.masgrande            最大的一口：{0}
        hud.final.oleada               第 {0} 波
        hud.final.tornadonivel         龙卷风 {0} 级
        hud.final.nivelmaximo          龙卷风已满级
        hud.final.tip.casazo           房子能吃，也能扔。
        hud.final.tip.sondas           用地震把探测器弹回去。
        hud.final.tip.sondas.pc        用地震 [空格] 把探测器弹回去。
        hud.final.tip.comer            没力了？每吃一口都会恢复。

        # Prize cards for three stars
        hud.premio.titulo              奖励卡牌！
        hud.premio.elegi               选一张卡牌：带到下一座小镇
        hud.premio.elegi.pc            选一张卡牌 (1、2 或 3)：带到下一座小镇
        hud.premio.elegi.lleno         手牌满了：拿一张，丢一张
        hud.premio.quedarme            还是我的好
        hud.premio.cualseva            哪张不要了？
        hud.premio.lanueva             新的
        hud.premio.latuya              你的
        hud.premio.sacar.tactil        换掉这张
        hud.premio.sacar.1             [1] 换掉这张
        hud.premio.sacar.2             [2] 换掉这张

        # The party after the last town. hud.fin.autor: words, "  -  ", signature
        hud.fin.titulo                 {0} 座小镇全部荡平！
        hud.fin.estrellas              ★ {0} / {1} 颗星
        hud.fin.linea.pueblos          {0} 座小镇没了屋顶
        hud.fin.linea.estrellas        ★ {0} / {1}
        hud.fin.linea.comiste          甜点吃了 {0} 件东西
        hud.fin.autor                  谢谢你来玩。风可以休息了。  -  Kuvra 抱抱你
        hud.fin.devastacion            还饿吗？来玩大破坏
        """;
}
