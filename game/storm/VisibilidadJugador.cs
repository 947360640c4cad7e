namespace Kuvra;

/// <summary>Owns the window round the storm that surface shaders could cut open. It stays shut: the camera moves instead.</summary>
public sealed class VisibilidadJugador : Behaviour
{
    const string VENTANA = "_KuvraVentanaJugador";

    protected override void OnEnable() => Shader.SetGlobal(VENTANA, Vector4.Zero);
    protected override void OnDisable() => Shader.SetGlobal(VENTANA, Vector4.Zero);
}
