/*
 * Passes the TIPOS value and six text sections to Textos.Leer under Idioma.Lang.FR.
 */
namespace Kuvra;

public static partial class Textos_FR
{
    public static void Cargar() => Textos.Leer(Idioma.Lang.FR, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES]);
}
