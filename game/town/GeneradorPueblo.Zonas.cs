/*
 * Chooses the zone of a block from its grid position, the radius, the profile and the seed. ZonaDe
 * mirrors the position, tries the landmark cells, then the rules of the profile; profiles without
 * a case go on to the rules at the end, which also read Campania.Actual. The first match wins, so
 * the order of the tests settles overlaps. The plaza is not tested for, so callers must leave out
 * (0, 0) themselves.
 */
namespace Kuvra;

// What stands on each block. No draws: a town always has the same quarters.
public static partial class GeneradorPueblo
{
    /// <summary>Cells of the shops and of the park, for each profile.</summary>
    static readonly ((int, int) comercial, (int, int) parque)[] CELDAS_HITO =
    [
        ((0, 1), (-1, 1)),     // P_CLASICO
        ((1, 1), (2, -1)),     // P_RIO
        ((1, 2), (-1, -2)),    // P_CENTRO
        ((0, 1), (0, 2)),      // P_RURAL
        ((-1, 1), (1, -1)),    // P_COSTA
        ((1, -1), (2, 1)),     // P_INDUSTRIAL
        ((0, 1), (-1, 1)),     // P_LOMA
        ((0, 1), (-1, 2)),     // P_BOSQUE
    ];

    /// <summary>The zone of a block; the middle one is the plaza and has none.</summary>
    public static int ZonaDe(int gx, int gz, int radio)
    {
        // Seeds mirror the plan, so that towns of one profile are not one town.
        int X = (semPueblo & 1) != 0 ? gx : -gx, Z = semPueblo % 3 != 0 ? gz : -gz;
        // Square ring around the plaza: (2, -1) is on ring 2. Mirroring does not change it.
        int anillo = Math.Max(Math.Abs(gx), Math.Abs(gz));
        // Chequerboard. The bit test also works for negative sums, where % 2 could give -1.
        bool par = ((X + Z) & 1) == 0;
        var celda = (X, Z);

        // Landmarks come before the profile's rules: in P_RIO the club takes (-2, -2), which would
        // otherwise be Z_RIBERA.
        if (radio >= 2)
        {
            var (comercial, parque) = CELDAS_HITO[Perfil is >= 0 and < 8 ? Perfil : P_CLASICO];
            if (celda == comercial) return Z_COMERCIAL;
            if (celda == parque) return Z_PARQUE;
            if (celda == (-2, -2) && Perfil != P_BOSQUE) return Z_CLUB;
        }

        int CampoAfuera() => anillo == radio && par ? Z_CAMPO : Z_CASAS;
        int JuntoALaPlaza() => celda == (1, -1) ? Z_IGLESIA : Math.Abs(X) + Math.Abs(Z) == 2 ? Z_EDIF_BAJO : Z_CASAS;   // in a village

        switch (Perfil)
        {
            case P_RIO:
                // The river is a whole column. X is mirrored, so an even seed puts it at gx = 1.
                if (X == -1) return Z_AGUA;
                if (X is 0 or -2) return Z is 0 or 2 or -2 ? Z_RIBERA : Z_CASAS;
                if (anillo == 1) return Z_EDIF;
                if (celda == (2, 2)) return Z_CANCHA;
                if (celda == (1, -2)) return Z_IGLESIA;
                return CampoAfuera();

            case P_CENTRO:
                if (anillo < 2) return Z_TORRE;
                if (anillo == 2 && (gx == 0 || gz == 0)) return Z_EDIF;
                if (celda == (2, -2)) return Z_CANCHA;
                if (celda == (-2, 2)) return Z_IGLESIA;
                return anillo >= radio - 1 && par ? Z_CAMPO : Z_CASAS;

            case P_RURAL:
                if (anillo == 1) return celda == (-1, 1) ? Z_CANCHA : JuntoALaPlaza();
                if (anillo == 2 && par) return Z_CASAS;
                // Every third column, X = 0, 3, -3 and so on, is Z_CAMPO.
                return (5 * X + 3 * Z) % 3 == 0 ? Z_CAMPO : Z_CHACRA;

            case P_COSTA:
            {
                // Radius 2 gives 0, 3 and 4 give 1, 5 gives 2. The lake fills the corner from
                // there outwards, and must be tested before the promenade, whose condition
                // includes it.
                int f = radio >= 4 ? radio - 3 : radio == 3 ? 1 : 0;   // where the lake begins
                if (X >= f && Z >= f) return Z_AGUA;
                if (X >= f - 1 && Z >= f - 1) return Z_COSTANERA;
                if (anillo == 1 && X <= 0 && Z <= 0) return Z_EDIF;
                if (celda == (-2, 2)) return Z_CANCHA;
                if (celda == (-1, -2)) return Z_IGLESIA;
                return CampoAfuera();
            }

            case P_INDUSTRIAL:
                // Remainders scatter the yards without a draw: (-2, 1) gives 0, a Z_PLAYON.
                // Comparing with 0 holds for negative sums too.
                if (X < 0) return (X + 2 * Z) % 4 == 0 ? Z_PLAYON : Z_INDUS;
                if (Z <= -2) return (Z + 3 * X) % 5 == 0 ? Z_PLAYON : Z_INDUS;
                if (celda == (0, 1) || celda == (1, 0)) return Z_EDIF_BAJO;
                if (celda == (2, -1)) return Z_CANCHA;
                if (celda == (1, 1)) return Z_IGLESIA;
                return CampoAfuera();

            case P_BOSQUE:
                if (anillo == 1) return JuntoALaPlaza();
                if (anillo == 2) return par ? Z_CASAS : Z_BOSQUE;
                // Tested before the felling areas, so a cell that meets both conditions is
                // Z_CAMPO. (1, 3) gives 14 here and 40 below, hence Z_TALA.
                if ((5 * X + 3 * Z) % 4 == 0) return Z_CAMPO;
                return (11 * Z + 7 * X) % 5 == 0 ? Z_TALA : Z_BOSQUE;
        }

        ConfigPueblo c = Campania.Actual;
        if (anillo == 1)
        {
            // The four blocks beside the plaza get Z_EDIF, and with masEdificios the corners too;
            // sinEdificiosAltos overrules both.
            if (!c.sinEdificiosAltos && (c.masEdificios || Math.Abs(X) + Math.Abs(Z) == 1)) return Z_EDIF;
            return celda == (1, -1) ? Z_IGLESIA : Z_CASAS;
        }
        // Where Z_EDIF fills the corners of ring 1, the church finds its place here.
        if (celda == (2, -1) && c.masEdificios) return Z_IGLESIA;
        if (celda == (2, 2)) return Z_CANCHA;
        if (radio >= 3 && X == -radio && Z is >= -1 and <= 1) return Z_INDUS;
        if (c.masCampo) return anillo >= radio - 1 && par ? Z_CAMPO : Z_CASAS;
        return radio < 2 ? Z_CASAS : CampoAfuera();
    }
}
