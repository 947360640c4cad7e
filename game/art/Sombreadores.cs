/*
 * Fills two registries at start-up, shaders by name and materials by asset path, and sets up the
 * miniature effect of the screen. Registrar enters the shaders first, because the screen pass
 * needs its shader at once. The seeds are entered as functions, which look their shader up by name
 * when the material is asked for. The name in a Semilla call must therefore match a registered
 * shader exactly, and a wrong one shows up only at that later moment.
 */
using System.Runtime.CompilerServices;
using static Kuvra.Engine.ShaderProperty;

namespace Kuvra;

/// <summary>
/// The drawing programs by name, and the materials that everything else is copied from. An effect is a row here, with its
/// inputs, and a file in assets/shaders.
/// </summary>
static class Sombreadores
{
    /// <summary>Runs before anything else of the game, so that a material can be made at any time, with or without a window.</summary>
    [ModuleInitializer]
    internal static void Registrar()
    {
        Shader.Register("Kuvra/VoxelVC", ShaderFamily.Lit);
        Shader.Register("Kuvra/LowPolySurface", ShaderFamily.Surface);
        Shader.Register("Kuvra/UnlitCurvo", ShaderFamily.Unlit);
        Shader.Register("Kuvra/CieloAtardecer", ShaderFamily.Sky, "sky",
            Col("_Cenit", 0.52f, 0.36f, 0.65f), Col("_Medio", 1f, 0.57f, 0.57f), Col("_Horizonte", 1f, 0.81f, 0.48f), Col("_Suelo", 0.73f, 0.66f, 0.6675f),
            Col("_SolColor", 1f, 0.93f, 0.86f), Vec("_SolDir", 0f, 1f), Num("_Tormenta", 0.3f), Num("_Rayos", 1.05f), Num("_Flash"), Vec("_FlashDir", 0f, 1f));
        Shader.Register("Kuvra/NubeVC", ShaderFamily.Solid, "cloud", Col("_Tint"));
        Shader.Register("Kuvra/CascadaAgua", ShaderFamily.Veil, "waterfall",
            Tex("_BaseMap"), Col("_ColorAgua", 0.55f, 0.85f, 0.95f), Col("_ColorEspuma"), Num("_Vel1", 1.5f), Num("_Vel2", 0.8f),
            Vec("_Tiling1", 1f, 1f), Vec("_Tiling2", 1.6f, 0.55f), Num("_Alfa", 0.94f), Num("_Espuma", 0.6f));
        Shader.Register("Kuvra/Agua", ShaderFamily.Veil, "water",
            Col("_BaseColor"), Tex("_BaseMap"), Num("_UsaUV"), Num("_Flujo", 0.04f), Num("_Vetas", 0.22f),
            Num("_Amp", 0.07f), Num("_Escala", 0.95f), Num("_Vel", 0.9f));
        Shader energia = Shader.Register("EnergiaTornado", ShaderFamily.Glow, "energy", Col("_EmissionColor"), Switch("_Cloud"),
            Switch("_Rayo"), Col("_Nucleo"), Col("_Borde"));   // 1: lightning in these two colours
        Shader maqueta = Shader.Register("Kuvra/MaquetaTiltShift", ShaderFamily.Screen, "screen",
            Num("_Centro", 0.507f), Num("_Ancho", 0.01f), Num("_Fuerza", 16.4f), Num("_Suave", 2.59f));

        // Hands out the shader object made above, so that it can also be loaded as an asset.
        Assets.Register("EnergiaTornado", () => energia);
        // The underscored names must be those of the inputs in the screen shader's row above:
        // rename them in both places.
        ScreenPasses.Miniature = new("MaquetaTiltShift", Center: "_Centro", Clear: "_Ancho", Radius: "_Fuerza", Softness: "_Suave", FewerSamples: "MAQ_LITE");
        // Reads its name from Miniature, which therefore has to be set first.
        ScreenPasses.Register(ScreenPasses.Miniature.Name, new Material(maqueta));
        Ambience.ReflectionNames = (Keyword: "KUVRA_REFLECTIONS", Strength: "_KuvraReflejos");

        Semilla("base_vc", "Kuvra/VoxelVC");
        Semilla("base_lit", "Kuvra/VoxelVC");
        Semilla("base_emisivo", "Kuvra/VoxelVC");
        Semilla("base_unlit_curvo", "Kuvra/UnlitCurvo");
        foreach (string nombre in (string[])["base_transp_curvo", "base_transp", "base_particulas_curvo", "base_particulas"])
            Semilla(nombre, "Kuvra/UnlitCurvo", transparente: true);
        Semilla("base_cielo", "Kuvra/CieloAtardecer");
        Semilla("base_nube", "Kuvra/NubeVC");
        Semilla("base_agua", "Kuvra/Agua");
    }

    static void Semilla(string nombre, string sombreador, bool transparente = false) => Assets.Register("MatsBase/" + nombre, () =>
    {
        var m = new Material(Shader.Find(sombreador)!) { Name = nombre };
        if (transparente)
        {
            // Mixes the colour by its alpha with what is already drawn. Depth is not written, so a
            // clear surface does not hide things behind it that are drawn later.
            m.SetFloat("_Surface", 1f);
            m.SetFloat("_SrcBlend", Material.SOURCE_ALPHA);
            m.SetFloat("_DstBlend", Material.ONE_MINUS_SOURCE_ALPHA);
            m.SetFloat("_ZWrite", 0f);
            m.SetKeyword("_SURFACE_TYPE_TRANSPARENT", true);
            m.Tag = "Transparent";
        }
        // Asked outside the block above, so a seed that blends through its shader alone is moved
        // to this queue too.
        if (m.Blends) m.Queue = Material.TRANSLUCENT;
        return m;
    });
}
