namespace Kuvra;

/// <summary>Keeps a soft puff turned to the camera.</summary>
public sealed class BillboardPuff : Behaviour
{
    // Looked up once a frame for all puffs together.
    static Camera? cam;
    static int ultimoFrame = -1;

    protected override void LateStep(float dt)
    {
        if (ultimoFrame != Clock.Frame)
        {
            cam = Camera.Main;
            ultimoFrame = Clock.Frame;
        }
        if (cam.Alive()) Node.Rotation = cam.Node.Rotation;
    }
}
