namespace Kuvra;

// What makes a swallow or a hit feel heavy: bursts, debris, slow motion, vibration.
public partial class KuvraMain
{
    public void ExplotarPublico(Vector3 pos, Color c, int cantidad) { }
    public void EscombrosPublico(int cantidad, Vector3 origen) { }

    /// <summary>Slow motion for so many real seconds.</summary>
    public void HitStopPublico(float dur) { }
    public static void Vibrar() { }
}
