namespace Kuvra;

// Asks for the steps of the tutorial when their moment comes.
public partial class KuvraMain
{
}
