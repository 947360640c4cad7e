namespace Kuvra;

/// <summary>A row of a table of measures: one length in canvas units for each layout. Reads as the one of the layout in use.</summary>
public readonly struct Medida(float vertical, float movil, float pc)
{
    float Valor => Lienzo.Formato switch { Formato.Vertical => vertical, Formato.Movil => movil, _ => pc };

    public static implicit operator float(Medida medida) => medida.Valor;
}

/// <summary>The same for the size of letters, and for counts.</summary>
public readonly struct Talla(int vertical, int movil, int pc)
{
    int Valor => Lienzo.Formato switch { Formato.Vertical => vertical, Formato.Movil => movil, _ => pc };

    public static implicit operator int(Talla talla) => talla.Valor;
}
