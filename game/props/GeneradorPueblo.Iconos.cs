namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static Node PropParaIcono(string tipo, Node? padre) => new("Prop_" + tipo, padre);
}
