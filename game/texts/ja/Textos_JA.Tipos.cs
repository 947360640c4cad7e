/*
 * Gives each kind of thing in the town its Japanese name, as lines of a bare key followed by one
 * word. Cargar passes this block to Textos.Leer in an argument of its own, apart from the list of
 * dotted blocks. The keys have no prefix, so they must stay unique among themselves, and a key
 * such as vaca says nothing of where its text is shown.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// One name per line is enough here because Japanese nouns don't change with number: 牛 serves
    /// for one cow and for five. A second column for the plural would therefore only repeat the
    /// first. Some names depart from the literal key, as cazatormentas gives 軽トラ and arco gives
    /// ゴール, so check the notes at the top of the text before correcting a word that looks wrong.
    /// </summary>
    const string TIPOS = """
        # One form for singular and plural
        # cazatormentas: the storm chasers' pickup; arco: the goal on the pitch; bateria: the anti-storm gun;
        # pedazon, pedacito: what is left of a house
        maceta         植木鉢
        vecino         ご近所さん
        paloma         ハト
        tacho          ゴミ箱
        farol          街灯
        tendedero      物干し
        banco          ベンチ
        arbol          木
        perrito        子犬
        vaca           牛
        chancho        ブタ
        oveja          ヒツジ
        auto           車
        kiosco         売店
        casa           家
        colectivo      バス
        edificio       ビル
        cazatormentas  軽トラ
        cabina         電話ボックス
        cajones        木箱
        tranquera      木戸
        poste          電柱
        valla          柵
        contenedor     コンテナ
        bote           ボート
        velero         ヨット
        molino         風車
        garaje         車庫
        tanqueagua     給水塔
        semaforo       信号機
        hidrante       消火栓
        estatua        銅像
        iglesia        教会
        chimenea       煙突
        parada         バス停
        buzon          ポスト
        cartel         看板
        fuente         噴水
        arco           ゴール
        puente         橋
        muelle         桟橋
        juncos         アシ
        silo           サイロ
        galpon         倉庫
        granero        穀物庫
        grua           クレーン
        tractor        トラクター
        camion         トラック
        carrito        手押し車
        bici           自転車
        globo          風船
        pelota         ボール
        avion          飛行機
        obelisco       オベリスク
        botin          お宝
        bateria        砲台
        pedazon        大きなガレキ
        pedacito       小さなガレキ
        cosa           モノ
        """;
}
