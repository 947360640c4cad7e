/*
 * Loads the Chinese language by handing its text constants to Textos.Leer in a single call.
 */
namespace Kuvra;

public static partial class Textos_ZH
{
    /// <summary>
    /// A new block must be added to this list by hand; a constant left out still compiles, but its
    /// texts don't reach Leer. TIPOS stays outside the list because its keys are bare type names.
    /// </summary>
    public static void Cargar() => Textos.Leer(Idioma.Lang.ZH, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
