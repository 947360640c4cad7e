/*
 * Supplies the Japanese names of the storm's cosmetic options as one block of plain text. Each
 * entry pairs a dotted key, made of skins, a category and an option id, with the word to show.
 * Cargar in this partial class passes the block to Textos.Leer together with the other dotted
 * blocks. Ids repeat across categories, so the full key is what tells entries apart.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// The shown word can't serve as an identifier: 炎 stands for both skins.color.fuego and
    /// skins.estela.fuego, and なし for both the empty hat and the empty accessory. The word may also
    /// leave the id behind, as skins.estela.polvo reads 白, so change the right column freely but
    /// keep the keys as they are. The indentation before the closing quotes is cut from each line,
    /// and a line of text indented less than that does not compile.
    /// </summary>
    const string SKINS = """
        # Body
        skins.color.clasico       定番
        skins.color.fuego         炎
        skins.color.hielo         氷
        skins.color.tormenta      嵐
        skins.color.alien         宇宙人
        skins.color.dorado        金色
        skins.color.chicle        ガム
        skins.color.noche         夜
        skins.color.carbon        炭
        skins.color.menta         ミント

        # Eyes
        skins.ojos.marron         茶色
        skins.ojos.celeste        空色
        skins.ojos.verde          緑
        skins.ojos.violeta        紫
        skins.ojos.azabache       漆黒
        skins.ojos.fucsia         赤紫
        skins.ojos.rojo           赤
        skins.ojos.dorado         金色

        # Hats
        skins.sombrero.nada       なし
        skins.sombrero.gorrita    野球帽
        skins.sombrero.galera     シルクハット
        skins.sombrero.gaucho     ガウチョ
        skins.sombrero.corona     王冠
        skins.sombrero.boina      ベレー
        skins.sombrero.mate       マテ茶
        skins.sombrero.casco      ヘルメット
        skins.sombrero.bruja      魔女
        skins.sombrero.chef       シェフ
        skins.sombrero.pirata     海賊

        # Trail
        skins.estela.polvo        白
        skins.estela.fuego        炎
        skins.estela.hielo        氷
        skins.estela.flores       花
        skins.estela.estrellitas  キラキラ
        skins.estela.toxica       毒
        skins.estela.corazones    ハート

        # Accessories
        skins.accesorio.nada      なし
        skins.accesorio.sol       グラサン
        skins.accesorio.nerd      ガリ勉
        skins.accesorio.antifaz   仮面
        skins.accesorio.bigote    口ひげ
        skins.accesorio.monio     蝶タイ
        skins.accesorio.parche    眼帯
        skins.accesorio.monoculo  片眼鏡
        """;
}
