namespace Kuvra;

/// <summary>The rival storm: it grows by its own quota, steals prey and loot, and races for points.</summary>
public partial class TornadoRival : Behaviour
{
    /// <summary>Hunt the best prey, steal near the player, or chase the loot of a dispute.</summary>
    public enum Plan { Cazar, Robar, Botin }

    public const float CUOTA_MULT = 1f;

    public int puntos;                              // written by the controller only
    public int nivel = 1;                           // 1 to 5
    public Plan plan = Plan.Cazar;
    public int pueblo;
    public float agresividad = 1f;                  // speed factor
    public bool carrera;                            // the town is a race for points
    public int choques;                             // storm collisions so far
    public readonly float[] segNivel = new float[6]; // [n]: play time at which level n was reached, 0 = not yet
    public float escalaActual = 1.1f, escalaObjetivo = 1.1f;
    public Vector3 velocidad;                       // level, units per second

    /// <summary>Takes its tuning from the current town and builds the body. Once, right after it was added.</summary>
    public void Construir() { }
    public void Empujar(Vector3 imp) { }
    public void AnotarPresa(string tipo) { }
    public int TragadosDe(string tipo) => 0;
    public int PideDeCuota(Campania.Cuota c, int radio) => 0;
    public bool CuotaCumplida(int niv) => false;
    public bool LeFaltaDeCuota(string tipo) => false;
    public float EscalaActual => escalaActual;
    public float RadioSuccion => 0f;
    public Succionable? ElegirPresa() => null;
}
