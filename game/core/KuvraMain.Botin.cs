namespace Kuvra;

// The golden loot and the race for it.
public partial class KuvraMain
{
    public bool BotinVivo => false;
    public Vector3? PosBotin => null;

    /// <summary>Metres on the ground; -1 without loot or storm.</summary>
    public float DistJugadorBotin => -1f;
    public float DistRivalBotin => -1f;

    public void AvisoCandado() { }
    public void TerminarDisputa() { }
}
