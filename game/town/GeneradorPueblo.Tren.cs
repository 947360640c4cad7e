namespace Kuvra;

// The ring on which the train runs, and the planes above.
public static partial class GeneradorPueblo
{
    /// <summary>Half the side of the rounded square on which the train runs.</summary>
    public static float RadioAnilloTren => MITAD + GapFila(0);

    /// <summary>Where the streets run into the tunnels of the landscape.</summary>
    public static float BocaTunelCalle => RadioAnilloTren - 4.75f;

    public static float PerimetroAnilloTren() => 8f * (RadioAnilloTren - 14f) + 87.9646f;

    public static void PuntoBordeCuadrado(float S, float rc, float s, out Vector3 pos, out Vector2 tang, out bool enArco)
    {
        pos = default;
        tang = Vector2.UnitY;
        enArco = false;
    }

    public static void PuntoAnilloTren(float s, out Vector3 pos, out float rotY)
    {
        pos = default;
        rotY = 0f;
    }

    public static Mesh MallaAnilloTren() => new();
    public static void ViaTren(Node mundo) { }
    public static void AireAviones(Node mundo) { }
}
