/*
 * Holds the Chinese texts of the guided tutorial in one constant, TUT, which Cargar passes to
 * Textos.Leer. There are two sets: tut2 keys are short calls tied to a level and a step, and tut
 * keys are the same lessons as cards. A step's shout has the step's key plus .grito, so
 * tut2.n2.rafaga is answered by tut2.n2.rafaga.grito. The five sheets under hud.tut and the
 * missions under main.tut are separate texts in other blocks.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// Each call wraps one stretch in a colour tag, and tag and closing tag must stay paired when
    /// words move. In tut2.n2.prohibido the placeholder itself is inside, so the name that replaces
    /// {0} turns golden. Shouts and cards carry no tags. Cards break their lines with \n:
    /// tut.crecer has two of them and so three lines.
    /// </summary>
    const string TUT = """
        # Guided steps: a short call with one golden word. ".pc" names the key in brackets
        tut2.n1.mover            拖动你的<color=#FFC726>拇指</color>
        tut2.n1.mover.pc         用 <color=#FFC726>WASD</color> 移动
        tut2.n1.aspirar          吃掉那个<color=#FFC726>垃圾桶</color>！
        tut2.n1.objetivo         这是你的<color=#FFC726>目标</color>
        tut2.n1.crecer           吃掉这些就能<color=#FFC726>长大</color>
        tut2.n1.fin              这座小镇<color=#FFC726>归你了</color>！
        tut2.n1.tiempo           <color=#FFC726>时间</color>快到了！
        tut2.n2.rafaga           <color=#FFC726>疾风</color>：点一下就飞！
        tut2.n2.rafaga.pc        <color=#FFC726>疾风</color> [SHIFT]：试试看！
        tut2.n2.prohibido        别吃<color=#FFC726>{0}</color>
        tut2.n3.terremoto        <color=#FFC726>地震</color>：点按钮！
        tut2.n3.terremoto.pc     <color=#FFC726>地震</color> [空格]：放！
        tut2.nx.carta            点你的<color=#FFC726>能力</color>卡
        tut2.nx.carta.pc         <color=#FFC726>能力</color>卡 [Q]

        # Shouts when a step is done
        tut2.n1.aspirar.grito    漂亮！
        tut2.n2.rafaga.grito     嗖！
        tut2.n2.prohibido.grito  真有教养！
        tut2.n3.terremoto.grito  地动山摇！
        tut2.nx.carta.grito      好牌！
        tut2.n1.grande           太大了！
        tut2.prog                {0} {1}/{2}
        tut2.dist                {0} m
        tut2.saltar              我会玩了

        # The same lessons as cards of two or three lines
        tut.seguir               继续
        tut.saltar               跳过
        tut.mover                拖动拇指\n龙卷风就跟着走
        tut.mover.pc             用 WASD 移动\n方向键也行
        tut.objetivo             这是你的目标\n时钟已经在走了
        tut.m.tachos             第一个任务\n吸走一个垃圾桶
        tut.grande               太大了！\n先从小的吃起
        tut.crecer               这样就能长大\n吃掉清单上的东西\n就会升级
        tut.m.crecer             第二个任务\n升到 2 级
        tut.creciste             你长大了！\n现在奶牛也吃得下
        tut.rafaga               疾风\n点按钮，马上起飞
        tut.rafaga.pc            疾风 [SHIFT]\n按下去，马上起飞
        tut.m.rafaga             轮到你了\n用一次疾风
        tut.m.rafaga.pc          轮到你了\n用一次疾风 [SHIFT]
        tut.terremoto            地震\n点圆形按钮，全都抖起来
        tut.terremoto.pc         地震 [空格]\n按下去，全都抖起来
        tut.m.terremoto          轮到你了\n放一次地震
        tut.m.terremoto.pc       轮到你了\n放一次地震 [空格]
        tut.soplido              探测器飞来了？\n用地震弹回去
        tut.cartas               能力卡\n每张只能用一次：\n留到要紧的时候
        tut.fin                  好了！\n整座小镇都归你
        """;
}
