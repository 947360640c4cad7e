namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A real thing of the town to be thrown about or looked at; an unknown type gives an empty node.</summary>
    public static Node PropParaIcono(string tipo, Node? padre)
    {
        Node raiz = Fabrica.Vacio("Prop_" + tipo, padre, Vector3.Zero);
        switch (tipo)
        {
            case "Auto": Auto(raiz, 0, colectivo: false); Estacionar(raiz, 150f); break;
            case "Colectivo": Auto(raiz, 1, colectivo: true); Estacionar(raiz, 0f); break;
            case "Cazatormentas": PonerCazatormentas(raiz); break;
            case "Bote": Bote(raiz, Vector3.Zero, 0f, variante: 1); break;
            case "Poste": ColumnaAlumbrado(raiz, Vector3.Zero, calleEnX: true, off: 4.2f); break;
            case "Vecino": Persona(raiz, Vector3.Zero, new(0.9f, 0.3f, 0.3f)); break;
            default: Especie.De(tipo)?.poner?.Invoke(raiz, Vector3.Zero, 0); break;
        }
        return raiz;
    }

    /// <summary>Vehicles drive off to their street while they are built, or are switched off where there is none.</summary>
    static void Estacionar(Node raiz, float yaw)
    {
        foreach (Node auto in raiz)
        {
            auto.LocalPosition = Vector3.Zero;
            auto.LocalRotation = Turn.Yaw(yaw);
            auto.Active = true;
        }
    }

    /// <summary>The truck alone, without what warns of it.</summary>
    static void PonerCazatormentas(Node raiz)
    {
        Node camioneta = CazatormentaNPC.Crear(Vector3.Zero).Node;
        camioneta.SetParent(raiz);
        camioneta.LocalPosition = Vector3.Zero;
        camioneta.LocalRotation = Quaternion.Identity;
        foreach (string aviso in (ReadOnlySpan<string>)["AnilloPeligro", "Signo", "LuzBaliza"]) camioneta.Child(aviso)?.DestroyNow();
    }
}
