namespace Kuvra;

/// <summary>A house thrown flat: by the player at the bosses, or by a boss at the player.</summary>
public partial class CasaProyectil : Behaviour
{
    public Vector3 vel;
    public float vida = 2.6f;       // seconds until it bursts by itself
    public bool delJugador;
    public float dmg = 12f;

    public static void Disparar(Vector3 origen, Vector3 dir, bool delJugador, float velocidad) =>
        Disparar(origen, dir, delJugador, velocidad, "Casa", 4);

    public static void Disparar(Vector3 origen, Vector3 dir, bool delJugador, float velocidad, string tipo, int clase) { }
    public void Reventar(KuvraMain? m, bool impacto) { }
}
