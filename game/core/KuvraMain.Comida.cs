namespace Kuvra;

// What some kinds of prey do besides scoring, and what the announcer shouts about them.
public partial class KuvraMain
{
}
