/*
 * Supplies simple built-in shaders and picks a pair of them for a program that cannot be had
 * otherwise. Stopgap chooses by file name first and then by words in the definitions, links the
 * pair and marks the result as a stopgap. The vertex and pixel texts must agree on how color is
 * passed: flat for pieces and soft geometry, interpolated for the two that cover the screen.
 */
namespace Kuvra.Engine;

// The plain programs that stand in for missing or broken ones.
sealed partial class ProgramStore
{
    // They read the first members of the frame's values only, so they work whatever has become of the files.
    // Colours are flat: in packed meshes only the last corner of a triangle has one.
    const string PLAIN_HEAD = "#version 330 core\nlayout(std140) uniform Frame { mat4 eye; vec4 eyePlace, eyeAhead, bend; };\n";

    /// <summary>
    /// The rows x, y and z place the instance in the world. The bend then lowers it by an amount
    /// that grows with distance from bend.xy but stays below bend.w, times shine.w; max avoids
    /// dividing by zero. Shade runs from 1.0 facing up to 0.3 facing down.
    /// </summary>
    const string PLAIN_PIECE = PLAIN_HEAD + """
        layout(location = 0) in vec3 position; layout(location = 1) in vec4 facing; layout(location = 2) in vec4 paint;
        layout(location = 4) in vec4 x; layout(location = 5) in vec4 y; layout(location = 6) in vec4 z;
        layout(location = 7) in vec4 tint; layout(location = 8) in vec4 shine;
        flat out vec4 color;
        void main() {
            vec4 p = vec4(position, 1); vec3 w = vec3(dot(x, p), dot(y, p), dot(z, p)); vec2 d = w.xz - bend.xy;
            w.y -= shine.w * bend.w * (1.0 - exp(-bend.z * dot(d, d) / max(bend.w, 0.001)));
            gl_Position = eye * vec4(w, 1);
            color = vec4(paint.rgb * tint.rgb * (0.65 + 0.35 * facing.y), tint.a);
        }
        """;

    const string PLAIN_SOFT = PLAIN_HEAD + """
        layout(location = 0) in vec3 position; layout(location = 1) in vec4 paint;
        flat out vec4 color;
        void main() { gl_Position = eye * vec4(position, 1); color = vec4(paint.rgb, paint.a * 0.5); }
        """;

    /// <summary>
    /// Needs no vertex inputs: numbers 0, 1 and 2 give (-1,-1), (3,-1) and (-1,3), one triangle
    /// that covers the screen at the far plane. Over the visible part color.xy runs from 0 to 1.
    /// </summary>
    const string PLAIN_SCREEN = """
        #version 330 core
        out vec4 color;
        void main() {
            vec2 c = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
            gl_Position = vec4(c, 1, 1);
            color = vec4(c * 0.5 + 0.5, 0, 1);
        }
        """;

    const string PLAIN_COLOR = "#version 330 core\nflat in vec4 color; out vec4 result; void main() { result = color; }";

    /// <summary>
    /// The max keeps negative colours out of pow, whose result is undefined for them.
    /// </summary>
    const string PLAIN_COPY = """
        #version 330 core
        in vec4 color; out vec4 result; uniform sampler2D baseMap;
        void main() { result = vec4(pow(max(texture(baseMap, color.xy).rgb, 0.0), vec3(1.0 / 2.2)), 1); }
        """;

    const string PLAIN_SKY = """
        #version 330 core
        in vec4 color; out vec4 result;
        void main() { result = vec4(mix(vec3(1.0, 0.62, 0.25), vec3(0.9, 0.3, 0.32), color.y), 1); }
        """;

    /// <summary>
    /// MESH is looked for before SOFT, and whatever has neither gets the sky. If the driver refuses
    /// even these texts, LinkBuiltIn throws.
    /// </summary>
    GpuProgram Stopgap(string file, string definitions)
    {
        var (vertex, pixel) = file == "screen" ? (PLAIN_SCREEN, PLAIN_COPY)
            : definitions.Contains("MESH") ? (PLAIN_PIECE, PLAIN_COLOR)
            : definitions.Contains("SOFT") ? (PLAIN_SOFT, PLAIN_COLOR)
            : (PLAIN_SCREEN, PLAIN_SKY);
        return Prepare(Linker.LinkBuiltIn(gl, vertex, pixel), stopgap: true);
    }
}
