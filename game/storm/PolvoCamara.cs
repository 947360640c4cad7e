namespace Kuvra;

/// <summary>Dust that flies past the lens, on the main camera.</summary>
public sealed class PolvoCamara : Behaviour
{
    public static PolvoCamara? I;

    public void Rafaga(float fuerza) { }
}
