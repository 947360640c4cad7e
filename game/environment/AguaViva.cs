/*
 * Keeps a shared list of water materials and, late in the frame, sets their texture offset and
 * alpha from the clock. Registrar stores how a material looked when it came in; LateStep starts
 * from those values, not from the last frame's result, so nothing builds up. The lists are static
 * and outlast the component, so Limpiar has to empty them.
 */
namespace Kuvra;

/// <summary>Drifts the texture of every water that registers, and lets it breathe.</summary>
public sealed class AguaViva : Behaviour
{
    const float VEL_MULT = 1.6f, ALFA_MULT = 0.6f;

    // Alike by index
    static readonly List<Material> mats = new(16);
    static readonly List<Vector2> vels = new(16);
    static readonly List<float> vaiven = new(16), alfaBase = new(16);
    static readonly List<Color> colorBase = new(16);

    public static void Limpiar()
    {
        mats.Clear();
        vels.Clear();
        vaiven.Clear();
        alfaBase.Clear();
        colorBase.Clear();
    }

    public static void Registrar(Material? m, Vector2 vel, float fase)
    {
        if (!m.Alive()) return;
        Color c = m.Has("_BaseColor") ? m.BaseColor : Color.White;
        mats.Add(m);
        vels.Add(vel * VEL_MULT);
        vaiven.Add(fase);
        colorBase.Add(c);
        alfaBase.Add(c.A * ALFA_MULT);
    }

    protected override void LateStep(float dt)
    {
        float t = Clock.Now;
        for (int i = 0; i < mats.Count; i++)
        {
            Material m = mats[i];
            // A destroyed material keeps its slot, so that the five lists still match by index.
            if (!m.Alive()) continue;
            float p = vaiven[i];
            Vector4 escala = m.GetTextureScale("_BaseMap");   // it stays; only the offset moves
            m.SetTextureScale("_BaseMap", new(escala.X, escala.Y), new(
                0.016f * MathF.Sin(0.37f * t + p) + 0.004f * MathF.Sin(1.31f * t + 1.7f * p) + t * vels[i].X,
                0.018f * MathF.Sin(0.52f * t + 1.7f * p) + 0.004f * MathF.Cos(1.07f * t + p) + t * vels[i].Y));
            // The factor runs from 0.55 to 1: a water registered with alpha 1 has a base of 0.6
            // and breathes between 0.33 and 0.6.
            m.BaseColor = colorBase[i].WithAlpha((0.775f + 0.225f * MathF.Sin(1.45f * t + 2.3f * p)) * alfaBase[i]);
        }
    }
}
