namespace Kuvra;

public static partial class GeneradorPueblo
{
    /// <summary>A real thing of the town to be thrown about or looked at; an unknown type gives an empty node.</summary>
    public static Node PropParaIcono(string tipo, Node? padre)
    {
        Node raiz = Fabrica.Vacio("Prop_" + tipo, padre, Vector3.Zero);
        Vector3 o = Vector3.Zero;
        switch (tipo)
        {
            case "Arbol": Arbol(raiz, o); break;
            case "Auto": Auto(raiz, 0, colectivo: false); Estacionar(raiz, 150f); break;
            case "Banco": Banco(raiz, o, 0f); break;
            case "Bici": BiciApoyada(raiz, o, 0f); break;
            case "Bote": Bote(raiz, o, 0f, variante: 1); break;
            case "Buzon": Buzon(raiz, o); break;
            case "Cabina": Cabina(raiz, o); break;
            case "Cajones": Cajones(raiz, o); break;
            case "Camion": Camion(raiz, o, 0f); break;
            case "Cartel": CartelCalle(raiz, o, 0f); break;
            case "Cazatormentas": PonerCazatormentas(raiz); break;
            case "Chancho": Chancho(raiz, o); break;
            case "Colectivo": Auto(raiz, 1, colectivo: true); Estacionar(raiz, 0f); break;
            case "Contenedor": Contenedor(raiz, o, 0f); break;
            case "Farol": Farol(raiz, o, conLuz: false); break;
            case "Fuente": Fuente(raiz, o); break;
            case "Garaje": Garaje(raiz, o, 0f); break;
            case "Hidrante": Hidrante(raiz, o); break;
            case "Kiosco": Kiosco(raiz, o, 0f); break;
            case "Maceta": Maceta(raiz, o, paletaFlores[0]); break;
            case "Molino": Molino(raiz, o); break;
            case "Oveja": Oveja(raiz, o); break;
            case "Paloma": Paloma(raiz, o); break;
            case "Parada": ParadaColectivo(raiz, o, 0f); break;
            case "Perrito": Perro(raiz, o); break;
            case "Poste": ColumnaAlumbrado(raiz, o, calleEnX: true, off: 4.2f); break;
            case "Semaforo": Semaforo(raiz, o); break;
            case "Tacho": Tacho(raiz, o); break;
            case "TanqueAgua": TanqueAgua(raiz, o); break;
            case "Tendedero": Tendedero(raiz, o, 0f); break;
            case "Tranquera": Tranquera(raiz, o, 0f); break;
            case "Vaca": Vaca(raiz, o); break;
            case "Valla": Valla(raiz, o, 0f); break;
            case "Vecino": Persona(raiz, o, new(0.9f, 0.3f, 0.3f)); break;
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
