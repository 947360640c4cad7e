using System.Reflection;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>
/// A pass hands its program a struct of floats and vectors, which lands in the array "set". The program sees each field under its
/// name with an underscore before it, as it sees the inputs of a material: Exposure is _Exposure, wherever that lies.
/// </summary>
static class PassInputs<T> where T : unmanaged
{
    public static readonly string DEFINITIONS = string.Concat(typeof(T).GetFields().Select(Define));

    public static ReadOnlySpan<Vector4> AsSet(in T inputs) => MemoryMarshal.Cast<T, Vector4>(new ReadOnlySpan<T>(in inputs));

    static string Define(FieldInfo field)
    {
        var (slot, part) = Math.DivRem((int)Marshal.OffsetOf<T>(field.Name) / sizeof(float), 4);
        int parts = Marshal.SizeOf(field.FieldType) / sizeof(float);
        if (part + parts > 4 || slot >= Math.Min(Marshal.SizeOf<T>() / Marshal.SizeOf<Vector4>(), Shader.SET))
            throw new InvalidOperationException($"{typeof(T).Name}.{field.Name} does not lie in one whole vector of the set.");
        return $"#define _{field.Name} set[{slot}].{"xyzw".Substring(part, parts)}\n";
    }
}
