/*
 * Registers the Italian texts by handing the tables of this partial class to the shared reader in
 * one call.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// TIPOS travels apart from the list because its rows hold a singular and a plural around a
    /// bar, while rows such as those of SKINS and TUT give one text per key. A new table must be
    /// added to the list, or its texts do not reach Textos.Leer.
    /// </summary>
    public static void Cargar() => Textos.Leer(Idioma.Lang.IT, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
