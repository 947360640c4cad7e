namespace Kuvra;

public sealed partial class TallerSkinsRig : Behaviour
{
    public static TallerSkinsRig? Construir() => null;
    public void Armar(KuvraMain m) { }
    public void Desarmar() { }
    public void ActualizarNeon() { }
}
