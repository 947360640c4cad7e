/*
 * Gathers the English text blocks of this partial class and registers them under Idioma.Lang.EN
 * with a single call.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// TIPOS goes separately because its rows have two forms; a new message block must join the
    /// list to be loaded.
    /// </summary>
    public static void Cargar() => Textos.Leer(Idioma.Lang.EN, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
