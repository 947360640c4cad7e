/*
 * Supplies the Chinese wording of the campaign: goals, star conditions, stages of a chain,
 * explanations, progress lines, golden loot and the devastation tour. It is one constant of keyed
 * rows without logic or state. Some rows are whole sentences, while others are only the separators
 * that go between items before a finished list is put into a sentence. The same goal can appear
 * under objetivo, explicacion and progreso, so a change to what a goal asks for usually touches
 * all three groups.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// Placeholders go by number, not position: campania.prohibido.texto puts {1} first, so 3 and
    /// 奶牛 give 最多吸走奶牛×3. With 500, 120 and 90, campania.progreso.carrera shows the target, then
    /// your score, then the rival's. The quoted rows are separators whose spaces count, as around
    /// the arrow; A, B and C joined with lista.coma and lista.y read A、B和C. The explanations hold
    /// \n as two literal characters, one per row, to make two lines. Limits typed into the text,
    /// such as 5 hits or level 5, must be kept in step with the rules by hand. Loot keys join a
    /// kind of town and a building.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            卷走方尖碑
        campania.objetivo.pampero             抢在潘佩罗之前拿 {0} 分
        campania.objetivo.sobrevivir          撑到最后
        campania.objetivo.vehiculos           吸走 {0} 辆车
        campania.objetivo.frenesi             狂吃：{0} 分
        campania.objetivo.lista               吸走{0}
        campania.objetivo.encadena            依次：{0}
        campania.apodo.bonus                  奖励关：{0}

        # Between the things of a list; spaces included
        campania.lista.coma                   "、"
        campania.lista.y                      "和"
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   "、"
        campania.cuota.y                      "和"

        # How to win the second and the third star
        campania.estrella.velocidad           还剩 {0}% 的时间
        campania.estrella.obelisco.tiempo     不超过 {0}秒
        campania.estrella.obelisco.golpes     最多挨 5 下
        campania.estrella.puntos              {0} 分

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  长到 {0} 级
        campania.etapa.casas                  再吃 {0} 栋房子
        campania.etapa.cerrapuntos            再拿 {0} 分
        campania.etapa.vuelcos                用地震掀翻 {0} 辆汽车
        campania.etapa.autos                  吸走 {0} 辆汽车
        campania.etapa.combo                  达到 {0} 连击
        campania.etapa.soplidos               放 {0} 次地震
        campania.etapa.vecinos                吸走 {0} 位邻居
        campania.etapa.vacas                  吸走 {0} 头奶牛
        campania.etapa.arboles                再来 {0} 棵大树
        campania.etapa.postre                 甜点是 {0} 栋房子
        campania.etapa.disfraz                吃一条晾衣绳（变装）
        campania.etapa.cazalo                 反过来追它：吃一辆皮卡
        campania.etapa.festejo                再拿 {0} 分来庆祝
        campania.etapa.remate                 用 {0} 连击收尾

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              最多吸走{1}×{0}

        # What a goal means, in two lines
        campania.explicacion.puntos           吞下的东西都算分，\n嘴不停，分数翻着涨。
        campania.explicacion.vehiculos        汽车和公交车都算。\n想吸走它们，先长大。
        campania.explicacion.sobrevivir       有个潘佩罗从远处拿房子砸你。\n碰不到它：躲到最后就行。
        campania.explicacion.pampero          潘佩罗和你在同一座小镇开饭。\n谁先凑够分数谁赢。
        campania.explicacion.obelisco         吃完每一级清单上的东西，长到 5 级，\n广场上的方尖碑才肯让你吸走。
        campania.explicacion.lista            今天照着清单吃。\n先吃哪样你说了算。
        campania.explicacion.etapas           一次只做一件事：完成眼前这一阶段，\n下一阶段才会打开。

        # How far you are
        campania.progreso.puntos              目标：{0} / {1} 分
        campania.progreso.vehiculos           目标：{0} / {1} 辆车
        campania.progreso.sobrevivir          目标：撑到最后
        campania.progreso.carrera.espera      抢 {0} 分：等潘佩罗来……
        campania.progreso.carrera             抢 {0} 分：你 {1} / 潘佩罗 {2}
        campania.progreso.obelisco            目标：先到 5 级，再拿方尖碑
        campania.progreso.etapa               阶段 {0}/{1}：{2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        黄金 KUVRA
        campania.botin.clasico.iglesia        镇上的教堂
        campania.botin.rio.estatua            河边的 KUVRA
        campania.botin.rio.iglesia            河边的教堂
        campania.botin.centro.estatua         市中心的 KUVRA
        campania.botin.centro.iglesia         市中心的教堂
        campania.botin.rural.molino           农场的风车
        campania.botin.rural.estatua          农场的 KUVRA
        campania.botin.costa.estatua          港口的 KUVRA
        campania.botin.costa.iglesia          港口的教堂
        campania.botin.industrial.chimenea    工厂的高塔
        campania.botin.industrial.tanqueagua  全镇的大水杯
        campania.botin.loma.estatua           山顶的 KUVRA
        campania.botin.loma.iglesia           山顶的教堂
        campania.botin.bosque.estatua         松林的 KUVRA
        campania.botin.bosque.iglesia         森林的礼拜堂

        # Devastation tour
        campania.devastacion.nombre           大破坏模式
        campania.devastacion.apodo            直到风停
        campania.devastacion.objetivo         全部荡平，撑下去
        """;
}
