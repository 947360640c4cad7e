namespace Kuvra;

/// <summary>What a face of the low-poly town is made of. solid.glsl knows the same numbers.</summary>
public enum Superficie
{
    Yeso = 0,       // plaster of walls, and whatever asks for nothing else
    Madera = 1,
    Tejado = 2,
    Roca = 3,
    Liso = 4,       // paint and cloth, without a pattern
    Luz = 5,        // panes with light behind them
    Letrero = 6,    // letters that glow
    Pasto = 7,
    Agreste = 8,    // rough ground: slopes, dirt tracks
    Vidrio = 9,     // panes and iron need not ask for these two: they find them by their colour
    Metal = 10,
}
