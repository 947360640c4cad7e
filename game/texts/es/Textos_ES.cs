/*
 * Hands Textos.Leer the Spanish tables, with types and towns outside the keyed array.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    public static void Cargar() => Textos.Leer(Idioma.Lang.ES, TIPOS, [SKINS, HUD, MAIN, TUT, CAMPANIA, BOSSES], PUEBLOS);
}
