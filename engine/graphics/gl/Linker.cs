using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Makes a program of the texts of its two stages.</summary>
static class Linker
{
    /// <summary>The program; or 0, and the driver's first complaint.</summary>
    public static uint Link(GL gl, string vertex, string pixel, out string? fault)
    {
        uint program = gl.CreateProgram();
        fault = Attach(gl, program, ShaderType.VertexShader, vertex) ?? Attach(gl, program, ShaderType.FragmentShader, pixel);
        if (fault == null)
        {
            gl.LinkProgram(program);
            if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0) return program;
            fault = FirstError(gl.GetProgramInfoLog(program));
        }
        gl.DeleteProgram(program);
        return 0;
    }

    /// <summary>For the programs whose texts stand in the engine: a driver that refuses those can draw nothing.</summary>
    public static uint LinkBuiltIn(GL gl, string vertex, string pixel)
    {
        uint program = Link(gl, vertex, pixel, out string? fault);
        return fault == null ? program : throw new PlatformException("The driver refuses a built-in shader: " + fault);
    }

    static string? Attach(GL gl, uint program, ShaderType stage, string source)
    {
        uint shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        string? fault = gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0 ? null : FirstError(gl.GetShaderInfoLog(shader));
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);   // lives on with the program
        return fault;
    }

    /// <summary>The rest of what the driver says mostly follows from it.</summary>
    static string FirstError(string said)
    {
        string[] lines = said.Split('\n', StringSplitOptions.TrimEntries);
        return Array.Find(lines, line => line.Contains("error", StringComparison.OrdinalIgnoreCase)) ?? lines[0];
    }
}
