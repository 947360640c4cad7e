namespace Kuvra;

/// <summary>A rectangle that lies on the ground with its sides along the axes, metres.</summary>
public readonly record struct RectSuelo(float XMin, float ZMin, float XMax, float ZMax)
{
    public static RectSuelo Cuadrado(float x, float z, float medioLado) => new(x - medioLado, z - medioLado, x + medioLado, z + medioLado);

    public float Ancho => XMax - XMin;
    public float Fondo => ZMax - ZMin;

    /// <summary>Larger by so much on every side.</summary>
    public RectSuelo Crecido(float margen) => new(XMin - margen, ZMin - margen, XMax + margen, ZMax + margen);

    public RectSuelo Movido(float x, float z) => new(XMin + x, ZMin + z, XMax + x, ZMax + z);

    /// <summary>After a yaw of 90 degrees about the origin.</summary>
    public RectSuelo GiradoUnCuarto() => new(ZMin, -XMax, ZMax, -XMin);
}
