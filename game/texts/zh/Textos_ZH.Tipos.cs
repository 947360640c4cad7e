/*
 * Gives the Chinese noun for each type of thing in a town, from flower pots to the obelisk, in one
 * constant, TIPOS. Cargar passes it to Textos.Leer as an argument of its own, apart from the list
 * of the other blocks. Its keys are bare type names with no prefix such as hud. or main., so this
 * block must not be merged into that list without changing the keys.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// These nouns recur inside whole sentences of other blocks, which spell them out: 皮卡 for
    /// cazatormentas and 炮台 for bateria are in the hints of MAIN, and 宝藏 for botin is all over HUD.
    /// Changing a noun here leaves those sentences with the old one, so search for it there too.
    /// </summary>
    const string TIPOS = """
        # One form for singular and plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         花盆
        vecino         邻居
        paloma         鸽子
        tacho          垃圾桶
        farol          路灯
        tendedero      晾衣绳
        banco          长椅
        arbol          大树
        perrito        小狗
        vaca           奶牛
        chancho        小猪
        oveja          绵羊
        auto           汽车
        kiosco         小卖部
        casa           房子
        colectivo      公交车
        edificio       大楼
        cazatormentas  皮卡
        cabina         电话亭
        cajones        木箱
        tranquera      栅门
        poste          电线杆
        valla          围栏
        contenedor     集装箱
        bote           小船
        velero         帆船
        molino         风车
        garaje         车库
        tanqueagua     水塔
        semaforo       红绿灯
        hidrante       消防栓
        estatua        雕像
        iglesia        教堂
        chimenea       烟囱
        parada         公交站
        buzon          邮筒
        cartel         招牌
        fuente         喷泉
        arco           球门
        puente         小桥
        muelle         码头
        juncos         芦苇
        silo           粮仓
        galpon         厂房
        granero        大谷仓
        grua           吊车
        tractor        拖拉机
        camion         卡车
        carrito        小推车
        bici           自行车
        globo          气球
        pelota         足球
        avion          飞机
        obelisco       方尖碑
        botin          宝藏
        bateria        炮台
        pedazon        大碎块
        pedacito       小碎块
        cosa           东西
        """;
}
