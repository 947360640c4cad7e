/*
 * Names the choices of the skins workshop in Chinese: body colours, eyes, hats, trails and
 * accessories. The names sit in one constant, SKINS, which Cargar passes to Textos.Leer, while the
 * tab titles above them are in HUD. The middle part of a key tells the groups apart, so fuego can
 * be both a colour and a trail, and nada both a hat and an accessory.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// The text describes what is seen and need not translate the key: estela.polvo reads 白色,
    /// white. The group is accesorio here but the tab key in HUD is hud.skins.solapa.accesorios, so
    /// one can't be built from the other by swapping the prefix. The closing quotes set the margin
    /// that is cut from each line; a line of text indented less than they are doesn't compile.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       经典
        skins.color.fuego         火焰
        skins.color.hielo         冰霜
        skins.color.tormenta      风暴
        skins.color.alien         外星
        skins.color.dorado        金色
        skins.color.chicle        泡泡糖
        skins.color.noche         黑夜
        skins.color.carbon        炭黑
        skins.color.menta         薄荷

        # Eyes
        skins.ojos.marron         棕色
        skins.ojos.celeste        天蓝
        skins.ojos.verde          绿色
        skins.ojos.violeta        紫色
        skins.ojos.azabache       漆黑
        skins.ojos.fucsia         玫红
        skins.ojos.rojo           红色
        skins.ojos.dorado         金色

        # Hats
        skins.sombrero.nada       无
        skins.sombrero.gorrita    棒球帽
        skins.sombrero.galera     礼帽
        skins.sombrero.gaucho     牛仔
        skins.sombrero.corona     王冠
        skins.sombrero.boina      贝雷帽
        skins.sombrero.mate       马黛茶
        skins.sombrero.casco      安全帽
        skins.sombrero.bruja      女巫
        skins.sombrero.chef       大厨
        skins.sombrero.pirata     海盗

        # Trail
        skins.estela.polvo        白色
        skins.estela.fuego        火焰
        skins.estela.hielo        冰霜
        skins.estela.flores       花瓣
        skins.estela.estrellitas  小星星
        skins.estela.toxica       毒雾
        skins.estela.corazones    爱心

        # Accessories
        skins.accesorio.nada      无
        skins.accesorio.sol       墨镜
        skins.accesorio.nerd      学霸
        skins.accesorio.antifaz   面具
        skins.accesorio.bigote    胡子
        skins.accesorio.monio     领结
        skins.accesorio.parche    眼罩
        skins.accesorio.monoculo  单片镜
        """;
}
