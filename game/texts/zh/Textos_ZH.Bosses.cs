/*
 * Supplies the Chinese wording of the storm fights: names, entrances, phases, marked prey,
 * summoned helpers, the final assault, bands of several storms and the stalker that throws houses.
 * It is a single constant of keyed rows with no logic or state. Many keys end in a number that
 * picks the row for a given count, so the wording has to agree with that number. Storm names and
 * amounts come in through placeholders, which lets one sentence serve several opponents.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// The final number does not count the same thing everywhere. In bosses.marcada and
    /// bosses.invocado it is the tally so far, shown as (1/5) or (1/4) until the last row drops it.
    /// In bosses.asalto.caida it is how many remain, so 5 belongs to the first fall and 2 to a
    /// later one. In bosses.banda and bosses.gira.entrada it is the size of the band, up to six,
    /// and a larger band would need a row in both. The nombre and aquien rows read alike in
    /// Chinese, yet both keys are kept. One row here, main.asalto.lluvia, has the main prefix, so
    /// search by full key.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     黑潘佩罗
        bosses.aquien.pamperonegro     黑潘佩罗
        bosses.nombre.pampero          潘佩罗
        bosses.aquien.pampero          潘佩罗
        bosses.nombre.sudestada        东南狂风
        bosses.aquien.sudestada        东南狂风
        bosses.nombre.vientonorte      大北风
        bosses.aquien.vientonorte      大北风
        bosses.nombre.santarosa        圣罗莎风暴
        bosses.aquien.santarosa        圣罗莎风暴
        bosses.nombre.granizo          大冰雹
        bosses.aquien.granizo          大冰雹
        bosses.nombre.niebla           大雾
        bosses.aquien.niebla           大雾

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0}！！方尖碑守护者
        bosses.entrada.pamperonegro    黑潘佩罗！！！对手回来了……还变了身
        bosses.entrada.transformacion  最后一个变身了：黑潘佩罗！！
        bosses.victoria.obelisco       你打败了{0}！方尖碑归你了！
        bosses.victoria.gira           小镇清场！去下一座城
        bosses.premio.monedas          +{0} 金币
        bosses.hint.obelisco           方尖碑锁着！先打败{0}
        bosses.hint.obeliscoseis       方尖碑锁着！先打败六个潘佩罗

        # Phases of a fight
        bosses.fase.carrera            吃掉它标记的猎物，削弱它！
        bosses.fase.invocacion         它退回中央，召来手下！
        bosses.fase.duelomini          打倒它！吃点东西，砸过去
        bosses.fase.duelofinal         最后对决！用房子砸倒它！
        bosses.fase.alvacio            你把它扔进深渊了！！

        # The race for marked prey, and the court
        bosses.marcada.1               抢走一个猎物！(1/5)
        bosses.marcada.2               又抢一个！(2/5)
        bosses.marcada.3               它越来越弱了！(3/5)
        bosses.marcada.4               再来一个它就变样！(4/5)
        bosses.marcada.5               它没猎物了！
        bosses.aviso.terobo            它抢走了标记的猎物！
        bosses.robo.sellevo            {0}卷走了：{1}
        bosses.aviso.cazatormentas     它召来了追风队！
        bosses.invocado.1              它的手下倒了！(1/4)
        bosses.invocado.2              它的手下倒了！(2/4)
        bosses.invocado.3              快没护卫了！(3/4)
        bosses.invocado.4              它落单了！

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             房子砸中！它退了！
        bosses.casazo.f3.2             又砸中！它要逃！
        bosses.casazo.f3.3             最后一击！！
        bosses.aviso.cargado           装填好了！用地震扔出去
        bosses.aviso.lepegaste         砸中了！扔的东西越大越疼
        bosses.aviso.terremoto         地震能伤它，还能拖住它！
        bosses.aviso.embestida         冲撞！带着疾风撞，伤害三倍
        bosses.aviso.choque            撞一下能推开它！（带疾风伤害三倍）
        bosses.aviso.escupio           它吐碎石了！正好当弹药
        bosses.aviso.rayosjefe         天降闪电！快离开红圈

        # The final assault
        bosses.asalto.entrada          两个潘佩罗！！最终决战开始
        bosses.asalto.fase2            黑潘佩罗亲自来了！拿房子砸！
        bosses.asalto.fase3            巨型 KUVRA！！站到最后的赢
        bosses.asalto.caida.2          又掉下去一个！还剩 2 个
        bosses.asalto.caida.3          又掉下去一个！还剩 3 个
        bosses.asalto.caida.4          又倒一个！还剩 4 个
        bosses.asalto.caida.5          第一个倒了！还剩 5 个
        bosses.asalto.ultimo           只剩一个！砸倒它！
        main.asalto.lluvia             天上下房子了！新鲜弹药

        # Bands, by their size
        bosses.banda.0                 潘佩罗帮
        bosses.banda.1                 潘佩罗
        bosses.banda.2                 两个潘佩罗
        bosses.banda.3                 三个潘佩罗
        bosses.banda.4                 四个潘佩罗
        bosses.banda.5                 五个潘佩罗
        bosses.banda.6                 六个潘佩罗
        bosses.banda.colosal           巨型 KUVRA
        bosses.gira.entrada.1          一个潘佩罗拦路！！
        bosses.gira.entrada.2          两个潘佩罗！！用房子砸倒它们
        bosses.gira.entrada.3          三个潘佩罗！！用房子砸倒它们
        bosses.gira.entrada.4          四个潘佩罗！！用房子砸倒它们
        bosses.gira.entrada.5          五个潘佩罗！！用房子砸倒它们
        bosses.gira.entrada.6          六个潘佩罗！！用房子砸倒它们

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        有个潘佩罗跟你过不去！碰不到它：快躲
        bosses.acosador.sefue          走了。暂时的。
        bosses.acosador.doble          它一次扔两栋！别停下
        bosses.acosador.escombro       碎石！+8 力量
        bosses.acosador.esquivaste     躲开了！吃掉碎石：加力量
        """;
}
