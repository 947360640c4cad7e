/*
 * Registers all the Portuguese tables with Textos.Leer in one call, under Idioma.Lang.PT.
 */
namespace Kuvra;

public static partial class Textos_PT
{
    /// <summary>
    /// TIPOS goes in separately because its rows hold singular and plural; a new ordinary table has
    /// to be added to the array, or its constant is never read.
    /// </summary>
    public static void Cargar() => Textos.Leer(Idioma.Lang.PT, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
