namespace Kuvra;

/// <summary>What became of a town's loot. The numbers are stored, one digit a town; "left standing" is never stored.</summary>
public enum EstadoBotin { Ninguno = 0, Nuestro = 1, DelRival = 2, Quedo = 3 }

// Most towns hide a golden loot: a landmark that fits their kind.
public static partial class Campania
{
    /// <summary>By profile: the landmark of odd towns and the one of even towns, each with the key of its name.</summary>
    static readonly (string tipo, string clave)[][] BOTIN_POR_PERFIL =
    [
        [("Estatua", "campania.botin.clasico.estatua"),      ("Iglesia", "campania.botin.clasico.iglesia")],
        [("Estatua", "campania.botin.rio.estatua"),          ("Iglesia", "campania.botin.rio.iglesia")],
        [("Estatua", "campania.botin.centro.estatua"),       ("Iglesia", "campania.botin.centro.iglesia")],
        [("Molino", "campania.botin.rural.molino"),          ("Estatua", "campania.botin.rural.estatua")],
        [("Estatua", "campania.botin.costa.estatua"),        ("Iglesia", "campania.botin.costa.iglesia")],
        [("Chimenea", "campania.botin.industrial.chimenea"), ("TanqueAgua", "campania.botin.industrial.tanqueagua")],
        [("Estatua", "campania.botin.loma.estatua"),         ("Iglesia", "campania.botin.loma.iglesia")],
        [("Estatua", "campania.botin.bosque.estatua"),       ("Iglesia", "campania.botin.bosque.iglesia")],
    ];

    public static bool TieneBotinBase(int i) => i is >= 2 and < CANT_PUEBLOS && (i + 1) % 10 != 0 && !En(i + 1, NIV_SOBREVIVIR);
    public static bool TieneBotin(int i) => !modoDevastacion && TieneBotinBase(i);

    /// <summary>Small towns have no room for the landmarks of their kind.</summary>
    public static int PerfilBotin(int i) => pueblos[i].radioManzanas < 2 ? PerfilPueblo.Clasico : pueblos[i].perfil;

    static (string tipo, string clave) BotinDe(int i, bool otro)
    {
        if (!TieneBotin(i)) return ("", "");
        int cual = i % 2 == 0 ? 0 : 1;
        return BOTIN_POR_PERFIL[PerfilBotin(i)][otro ? 1 - cual : cual];
    }

    public static string TipoBotin(int i) => BotinDe(i, otro: false).tipo;

    /// <summary>For a town where the first one finds no place.</summary>
    public static string TipoBotinAlternativo(int i) => BotinDe(i, otro: true).tipo;

    public static string NombreBotin(int i) => TieneBotin(i) ? Idioma.T(BotinDe(i, otro: false).clave) : "";

    /// <summary>The size it takes once its padlock is gone.</summary>
    public static int ClaseBotinDe(int i) => i < 9 ? 3 : i < 40 ? 4 : 5;
}
