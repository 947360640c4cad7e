/*
 * Holds the English wording of the campaign as one compile-time text table: goals, star
 * conditions, chain stages, goal explanations, progress lines, golden loot names and the
 * devastation tour. There is no logic here; each entry is a line with a dotted key, a run of
 * spaces and the value, while blank lines and lines starting with # only structure the table.
 * Texts are built to nest: a stage line filled with its target can itself fill a slot of the
 * progress line. Because the lookup name is the key, a value can be reworded freely, but a renamed
 * key is no longer found under its old name.
 */
namespace Kuvra;

public static partial class Textos_EN
{
    /// <summary>
    /// A raw string, so nothing is escaped: \n in the explanations stays a backslash and a letter
    /// until the reader of the table converts it, and {0} is plain text until it is filled in. Slot
    /// numbers carry the meaning, so words may move around them but numbers must not be swapped:
    /// campania.progreso.carrera with 5000, 1200 and 900 gives "RACE to 5000: you 1200 / Pampero
    /// 900". Separators are quoted because their outer spaces count; unquoted, " and " could not be
    /// told from padding. Limits written as digits, such as 5 hits or LEVEL 5, do not follow a
    /// change in the game rules.
    /// </summary>
    const string CAMPANIA = """
        # Goals. The town's own names and nicknames stay Spanish in every language
        campania.objetivo.obelisco            Take the Obelisk
        campania.objetivo.pampero             {0} pts BEFORE the Pampero
        campania.objetivo.sobrevivir          Survive until the end
        campania.objetivo.vehiculos           Vacuum up {0} vehicles
        campania.objetivo.frenesi             FRENZY: {0} points
        campania.objetivo.lista               Vacuum up {0}
        campania.objetivo.encadena            In order: {0}
        campania.apodo.bonus                  BONUS LEVEL: {0}

        # Between the things of a list; spaces included
        campania.lista.coma                   ", "
        campania.lista.y                      " and "
        campania.encadena.sep                 "  ->  "
        campania.cuota.coma                   ", "
        campania.cuota.y                      " AND "

        # How to win the second and the third star
        campania.estrella.velocidad           With {0}% of the time to spare
        campania.estrella.obelisco.tiempo     In under {0}s
        campania.estrella.obelisco.golpes     Taking 5 hits or fewer
        campania.estrella.puntos              {0} points

        # Stages of a chain. {0} is the target
        campania.etapa.crece                  Grow to LEVEL {0}
        campania.etapa.casas                  Eat {0} houses
        campania.etapa.cerrapuntos            Score {0} more points
        campania.etapa.vuelcos                Flip {0} cars with QUAKE
        campania.etapa.autos                  Vacuum up {0} cars
        campania.etapa.combo                  Reach combo x{0}
        campania.etapa.soplidos               Use QUAKE {0} times
        campania.etapa.vecinos                Vacuum up {0} neighbors
        campania.etapa.vacas                  Vacuum up {0} cows
        campania.etapa.arboles                Eat {0} trees
        campania.etapa.postre                 And for dessert, {0} houses
        campania.etapa.disfraz                Eat a clothesline (disguise)
        campania.etapa.cazalo                 Hunt the hunter: eat a pickup
        campania.etapa.festejo                Celebrate with {0} more points
        campania.etapa.remate                 Finish with combo x{0}

        # {0} how many are allowed, {1} of what
        campania.prohibido.texto              Don't vacuum more than {0} {1}

        # What a goal means, in two lines
        campania.explicacion.puntos           Everything you swallow scores,\nand nonstop eating scores a lot more.
        campania.explicacion.vehiculos        Cars and buses count.\nTo catch them, grow first.
        campania.explicacion.sobrevivir       A Pampero throws houses at you from afar.\nYou can't touch it: dodge until the end.
        campania.explicacion.pampero          The Pampero eats in the same town as you.\nFirst one to reach the points wins.
        campania.explicacion.obelisco         Grow to LEVEL 5 by filling each step's quota,\nand only then the plaza Obelisk lets itself be vacuumed.
        campania.explicacion.lista            Today you eat what's on the list.\nThe order is up to you.
        campania.explicacion.etapas           One thing at a time: complete the visible stage\nand only then the next one opens.

        # How far you are
        campania.progreso.puntos              GOAL: {0} / {1} pts
        campania.progreso.vehiculos           GOAL: {0} / {1} vehicles
        campania.progreso.sobrevivir          GOAL: survive until the end
        campania.progreso.carrera.espera      RACE to {0} pts: waiting for the Pampero...
        campania.progreso.carrera             RACE to {0}: you {1} / Pampero {2}
        campania.progreso.obelisco            GOAL: level 5, then the Obelisk
        campania.progreso.etapa               STAGE {0}/{1}: {2}

        # Golden loot, two of each kind of town
        campania.botin.clasico.estatua        THE GOLDEN KUVRA
        campania.botin.clasico.iglesia        THE TOWN CHURCH
        campania.botin.rio.estatua            THE RIVER KUVRA
        campania.botin.rio.iglesia            THE RIVER CHURCH
        campania.botin.centro.estatua         THE DOWNTOWN KUVRA
        campania.botin.centro.iglesia         THE DOWNTOWN CHURCH
        campania.botin.rural.molino           THE FARM WINDMILL
        campania.botin.rural.estatua          THE FARM KUVRA
        campania.botin.costa.estatua          THE HARBOR KUVRA
        campania.botin.costa.iglesia          THE HARBOR CHURCH
        campania.botin.industrial.chimenea    THE FACTORY TOWER
        campania.botin.industrial.tanqueagua  THE TOWN'S CUP
        campania.botin.loma.estatua           THE HILLTOP KUVRA
        campania.botin.loma.iglesia           THE HILLTOP CHURCH
        campania.botin.bosque.estatua         THE PINEWOOD KUVRA
        campania.botin.bosque.iglesia         THE FOREST CHAPEL

        # Devastation tour
        campania.devastacion.nombre           DEVASTATION MODE
        campania.devastacion.apodo            until the wind runs out
        campania.devastacion.objetivo         WRECK EVERYTHING AND HOLD ON
        """;
}
