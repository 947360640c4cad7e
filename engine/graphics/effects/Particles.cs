namespace Kuvra.Engine;

/// <summary>Circles lie flat and throw outwards, cones point up, boxes throw along +z.</summary>
public enum EmitterShape { Point, Circle, Sphere, Box, Cone }

/// <summary>
/// An emitter and its particles: soft quads that face the camera. Random choices come from a generator of its own, never
/// from the shared stream.
/// </summary>
public sealed partial class Particles : Drawer
{
    // ── what is born ────────────────────────────────────────────────────────
    public int Max = 100;

    /// <summary>Particles per second; rewritten every frame by some.</summary>
    public float Rate;
    public bool Emitting = true;
    public Color ColorA = Color.White, ColorB = Color.White;
    public Vector2 Size = new(0.2f, 0.2f), Life = new(1f, 1f), Speed = new(0f, 0f);
    public bool RandomTurn = true;
    public int Seed;

    // ── where ───────────────────────────────────────────────────────────────
    public EmitterShape Shape = EmitterShape.Point;
    public float Radius = 1f;

    /// <summary>Outer share of a circle that emits; 1 is the whole disc.</summary>
    public float Thickness = 1f;

    /// <summary>Half opening of a cone, degrees.</summary>
    public float Angle = 25f;
    public Vector3 BoxSize = Vector3.One;

    /// <summary>Turns the directions of a circle upwards, degrees.</summary>
    public float Lift;

    // ── over life ───────────────────────────────────────────────────────────
    /// <summary>Times 9.81.</summary>
    public float Gravity;

    /// <summary>Constant drift along the world axes, between the two.</summary>
    public Vector3 DriftA, DriftB;

    /// <summary>Turn about the emitter's up axis, radians per second.</summary>
    public Vector2 Orbit;
    public Curve AlphaOverLife = new(new(0f, 1f), new(1f, 0f)), SizeOverLife = Curve.One;

    // ── how ─────────────────────────────────────────────────────────────────
    /// <summary>Particles travel with the node; otherwise they stay where they were born.</summary>
    public bool Local;

    /// <summary>Takes the scale of all parents too (size, speed, shape, drift). Otherwise only the node's own.</summary>
    public bool ScaleWithParents;

    /// <summary>Drawn stretched along the velocity: extra length per speed, and length times size. 0 = plain.</summary>
    public float StretchBySpeed, StretchLength;

    /// <summary>Paper slips: each has its own turn in space and flutters, instead of facing the camera.</summary>
    public bool Flutter;
}
