/*
 * Hands the Japanese blocks to Textos.Leer in one call, filed under Idioma.Lang.JA.
 */
namespace Kuvra;

public static partial class Textos_JA
{
    /// <summary>
    /// TIPOS goes in as its own argument since its keys are bare words, while the listed blocks
    /// bring dotted keys such as those of SKINS and TUT. A new block takes effect only once it is
    /// added to this list.
    /// </summary>
    public static void Cargar() => Textos.Leer(Idioma.Lang.JA, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
