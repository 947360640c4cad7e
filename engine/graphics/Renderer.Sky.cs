/*
 * Packs the sky material into one array, which gives the frame its four sky colours and feeds the
 * full-screen sky draw. ReadFrame runs ReadSky first; DrawSky then writes the view's directions
 * into the same array and draws.
 */
namespace Kuvra.Engine;

// The sky: its colours for all shaders, and its own picture.
public sealed partial class Renderer
{
    readonly Vector4[] skySet = new Vector4[Shader.SET];
    Material? skyMaterial;
    int skyVersion;
    Pipeline? skyPipeline;

    void ReadSky()
    {
        Material? m = Ambience.SkyMaterial;
        if (!m.Alive()) m = null;
        // With no material this never returns early, so the four colours follow the fog colour at
        // each call.
        if (m != null && m == skyMaterial && m.Version == skyVersion) return;
        skyMaterial = m;
        skyVersion = m?.Version ?? 0;
        Shader? shader = m?.Shader.Family == ShaderFamily.Sky ? m.Shader : null;
        shader?.Pack(m!, skySet);
        // Another material with the same shader keeps the pipeline, as DrawSky hands over skySet
        // itself.
        if (shader == null) skyPipeline = null;
        else if (shader != skyPipeline?.Shader)
            skyPipeline = new Pipeline { Program = programs.Get(shader, ""), Map = Texture.White, Set = skySet, Shader = shader };
        Vector4 fog = Ambience.FogColor.ToLinear();
        (frame.SkyTop, frame.SkyMiddle, frame.SkyLow, frame.SkyUnder) = shader == null
            ? (fog, fog, fog, fog)
            : (skySet[Shader.SKY_TOP], skySet[Shader.SKY_MIDDLE], skySet[Shader.SKY_LOW], skySet[Shader.SKY_UNDER]);
    }

    void DrawSky()
    {
        if (skyPipeline == null) return;
        DrawState.Sky.Set(gl);
        DrawSky(view.Right * view.TanX, view.Up * view.TanY, view.Ahead);
    }

    /// <summary>
    /// Needs a pipeline: Draw tests skyPipeline before it gives this to the mirror as drawSky.
    /// </summary>
    void DrawSky(Vector3 right, Vector3 up, Vector3 ahead)
    {
        (skySet[Shader.SKY_RIGHT], skySet[Shader.SKY_UP], skySet[Shader.SKY_AHEAD]) = (new(right, 0f), new(up, 0f), new(ahead, 0f));
        passes.DrawScreen(skyPipeline!.Program, skySet);
    }
}
