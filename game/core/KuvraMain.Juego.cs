namespace Kuvra;

// The states of a match and the rules of a frame of play, in their order.
public partial class KuvraMain
{
    /// <summary>One line in the middle of the screen. Without priority it waits its turn: it is dropped while the current one has more than 0.8 s left.</summary>
    public void Anunciar(string txt, float dur, bool prioritario) { }

    /// <summary>A hint that a player sees once in his life.</summary>
    public void Hint(string clave, string texto) { }

    public void SpawnearRival() { }
}
