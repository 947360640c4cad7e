/*
 * Builds the storm chaser's truck and animates it. Crear tries a ready pickup, falls back on
 * blocks, then adds dish, beacon, ring and sign and hands the moving parts to the behaviour. Step
 * moves the node and sets dirActual, then calls Girar and after it AnimarPeligro. That order
 * matters: ring and sign are turned in world space, and a later turn of the truck would tilt them.
 */
using static Kuvra.GeneradorPueblo;
using static Kuvra.Trozo;

namespace Kuvra;

// A pickup with a radar dish, and everything that warns of it: beacon, ring, exclamation mark.
public sealed partial class CazatormentaNPC
{
    static readonly Color CARROCERIA = new(0.95f, 0.95f, 0.92f), FRANJA = new(0.95f, 0.5f, 0.15f), GOMA = new(0.12f, 0.12f, 0.14f);
    static readonly AnilloSuelo.Forma PELIGRO = new(Dentro: 2.1f, Fuera: 2.7f, Lados: 24, new(1f, 0.25f, 0.2f, 0.55f));

    Material? matBalizaAnim;                        // its own copy, since it blinks
    Light? luzBalizaAnim;
    Node? anilloPeligro, signoAlerta;
    Node?[] ruedas = [];                            // each spins about its own y axis
    float fasePeligro, giroAnillo;

    // How the body sways
    Quaternion rotBase = Quaternion.Identity;       // heading without the sway
    bool juiceIni;
    float rolS, cabS, velEst, faseSusp;             // degrees, degrees, metres per second, radians
    Vector3 posPrev;

    // ── model ───────────────────────────────────────────────────────────────
    /// <summary>Builds a truck. Who keeps count of them adds it to <c>KuvraMain.cazadores</c>.</summary>
    public static CazatormentaNPC Crear(Vector3 pos)
    {
        var raiz = new Node("Cazatormentas", null, pos);
        // The number comes from the place, so a truck at the same spot gets the same one: x 10 and
        // z 5 give 70 + 65 = 135.
        if (!KuvraLowPoly.PickupBlender(raiz, Calc.Round(7f * pos.X + 13f * pos.Z), out Node[]? ruedas))
        {
            Carroceria(raiz);
            ruedas = Ruedas(raiz);
        }

        Material metal = Fabrica.Lit(new(0.75f, 0.78f, 0.82f));
        Fabrica.Prisma("Radar", raiz, metal, lados: 6, sombra: true, new(0f, 1.75f, -1f), new(28f, 0f, 0f), new(0.9f, 0.06f, 0.9f))
            .Add<RadarGiro>();
        var baliza = new Material(Fabrica.Emisivo(new(1f, 0.2f, 0.15f), new(1f, 0.1f, 0.05f), 2.5f));
        Fabrica.Bola("Baliza", raiz, baliza, sombra: true, seg: 8, anillos: 5, new(0f, 1.75f, 0.6f), Vector3.Zero, new(0.42f, 0.34f, 0.42f));
        Light luz = new Node("LuzBaliza", raiz, new(0f, 2.1f, 0.6f)).Add<Light>();
        (luz.Color, luz.Intensity, luz.Range) = (new(1f, 0.25f, 0.2f), 3f, 11f);

        Node anillo = AnilloSuelo.Crear("AnilloPeligro", raiz, PELIGRO).Node;
        var signo = new Node("Signo", raiz, new(0f, 3.4f, 0f));
        // Thin: seen a little from above, thick ones close the gap between bar and dot.
        Material rojo = Fabrica.Emisivo(new(1f, 0.3f, 0.2f), new(1f, 0.2f, 0.1f), 2f);
        signo.Bloque("SignoBarra", rojo, 0,  0.45, 0, 0.22, 0.7,  0.08);
        signo.Bloque("SignoPunto", rojo, 0, -0.15, 0, 0.22, 0.22, 0.08);

        var camioneta = raiz.Add<CazatormentaNPC>();
        (camioneta.ruedas, camioneta.matBalizaAnim, camioneta.luzBalizaAnim) = (ruedas ?? [], baliza, luz);
        (camioneta.anilloPeligro, camioneta.signoAlerta) = (anillo, signo);
        raiz.Tragable("Cazatormentas");
        return camioneta;
    }

    static void Carroceria(Node raiz)
    {
        Material pintura = Fabrica.Lit(CARROCERIA), franja = Fabrica.Lit(FRANJA), faro = FaroDelantero();
        //                               x     y     z     width height depth
        raiz.Bloque("ChasisC", pintura,  0,    0.6,  0,    1.7,  0.7,   3.8, sombra: true);
        raiz.Bloque("CabinaC", pintura,  0,    1.25, 0.6,  1.5,  0.6,   1.5, sombra: true);
        raiz.Bloque("FranjaA", franja,   0.86, 0.6,  0,    0.05, 0.5,   3.5, sombra: true);
        raiz.Bloque("FranjaB", franja,  -0.86, 0.6,  0,    0.05, 0.5,   3.5, sombra: true);
        PiezaCentrada("DetallesC", raiz, MallaDetalles(), MatVC(), sombra: false);
        raiz.Bloque("FaroC",   faro,    -0.62, 0.72, 1.92, 0.28, 0.18,  0.06);
        raiz.Bloque("FaroC",   faro,     0.62, 0.72, 1.92, 0.28, 0.18,  0.06);
    }

    static Mesh MallaDetalles() => MallaBloques("cazatormentasDetalles", b => b.Poner(
    [
        //       x         y      z     width height depth
        Cubo(    0,        1.27,  1.36, 1.3,  0.42,  0.05, acVidrio),   // windscreen
        Cubo(    0,        1.27, -0.16, 1.2,  0.36,  0.05, acVidrio),   // rear window
        .. Par(s =>
        [
            Cubo(0.76 * s, 1.27,  0.6,  0.05, 0.38,  1.2,  acVidrio),   // side window
            Cubo(0.9 * s,  1.12,  1.2,  0.2,  0.14,  0.08, acOscuro),   // mirror
        ]),
        Cubo(    0,        0.68,  1.91, 0.8,  0.22,  0.05, acOscuro),   // grille
        Cubo(    0,        0.38,  1.94, 1.66, 0.2,   0.16, acPlata),    // front bumper
        Cubo(    0,        0.38, -1.94, 1.66, 0.2,   0.16, acPlata),    // rear bumper
        Cubo(    0,        0.95, -1.05, 1.4,  0.05,  1.5,  acOscuro),   // bed
        Cubo(    0,        1.3,  -1,    0.12, 0.8,   0.12, acPlata),    // mast of the dish
        Cubo(    0.55,     1.5,  -1.6,  0.05, 1.2,   0.05, acOscuro),   // aerial
    ]));

    static Node[] Ruedas(Node raiz)
    {
        var ruedas = new Node[4];
        for (int i = 0; i < ruedas.Length; i++)
        {
            // Even indices go to +x and the first two to the front. Each lies on its side by 90
            // degrees, which turns its own y into the axle that Girar spins.
            Vector3 lugar = new(i % 2 == 0 ? 0.9f : -0.9f, 0.4f, i < 2 ? 1.25f : -1.25f), acostada = new(0f, 0f, 90f);
            ruedas[i] = Fabrica.Prisma("RuedaC", raiz, Fabrica.Lit(GOMA), lados: 6, sombra: true, lugar, acostada, new(0.8f, 0.14f, 0.8f));
        }
        return ruedas;
    }

    /// <summary>
    /// Frees the beacon's material, which Crear copied for this truck alone; the other materials
    /// are left as they are.
    /// </summary>
    protected override void OnDestroy() => matBalizaAnim?.Destroy();

    // ── a frame ─────────────────────────────────────────────────────────────
    void AnimarPeligro(float dt)
    {
        fasePeligro += 9f * dt;
        // p runs from 0.5 to 1 and back every 3.14 / 9 = 0.35 s. Beacon (2.8 to 4.4), light (2.7
        // to 4.2) and ring scale (1 to 1.08) follow it, so they pulse together and do not go out.
        float p = 0.5f + 0.5f * MathF.Abs(Calc.Sin(fasePeligro)), c = 3.2f * p + 1.2f;
        if (matBalizaAnim.Alive()) matBalizaAnim.EmissionColor = new(c, 0.12f * c, 0.06f * c, c);
        if (luzBalizaAnim.Alive()) luzBalizaAnim.Intensity = 3f * p + 1.2f;
        giroAnillo += 50f * dt;
        if (anilloPeligro.Alive())
        {
            anilloPeligro.Position = AnilloSuelo.Bajo(Node.Position);   // level, however the truck rolls
            anilloPeligro.Rotation = Turn.Yaw(giroAnillo);
            anilloPeligro.LocalScale = new(0.16f * p + 0.92f);
        }
        if (!signoAlerta.Alive()) return;
        signoAlerta.LocalPosition = signoAlerta.LocalPosition with { Y = 3.4f + 0.25f * Calc.Sin(0.55f * fasePeligro) };
        if (Camera.Main is { } camara) signoAlerta.Rotation = camara.Node.Rotation;
    }

    /// <summary>Turns the truck into its way; it rolls in bends, dips when it brakes and bobs on its springs.</summary>
    void Girar(float dt)
    {
        // Without this, the first frame would take the way from the world's origin for one frame's
        // drive. It runs after the first move, so the first speed is 0.
        if (!juiceIni)
        {
            juiceIni = true;
            rotBase = Node.Rotation;
            posPrev = Node.Position;
        }
        float v = dt > 0.0001f ? Calc.FlatDistance(Node.Position, posPrev) / dt : 0f, acelera = v - velEst;
        posPrev = Node.Position;
        velEst = Calc.MoveTowards(velEst, v, 40f * dt);
        // rotBase is turned, not Node.Rotation, which holds the sway too: that would add up from
        // frame to frame.
        if (dirActual.LengthSquared() > 0.01f) rotBase = Turn.Slerp(rotBase, Turn.Look(dirActual), 5f * dt);

        // Half the angle still to turn: 10 degrees off give 5 of roll, and from 18 on it stays at
        // 9.
        float rol = Calc.Clamp(0.5f * Calc.SignedAngle(rotBase.Apply(Vector3.UnitZ), dirActual, Vector3.UnitY), -9f, 9f);
        rolS += (rol - rolS) * Calc.Clamp01(6f * dt);
        // acelera is only a difference in speed, hence the division by dt. The limit is reached at
        // 20 m/s per second, as 0.35 * 20 = 7; cabS then eases towards it, so a sudden stop does
        // not jerk.
        float cab = Calc.Clamp(-0.35f * acelera / MathF.Max(dt, 0.0001f), -7f, 7f);
        cabS += (cab - cabS) * Calc.Clamp01(5f * dt);
        faseSusp += (1.4f * velEst + 8f) * dt;
        // At 2 m/s or less there is no bobbing, so a standing truck does not shake, though the
        // phase runs on.
        float salto = velEst > 2f ? 0.7f * Calc.Sin(2.6f * faseSusp) : 0f;
        Node.Rotation = rotBase * Turn.Euler(cabS + salto, 0f, rolS);
        // 57.3 / 0.4 = 143 degrees for each metre, as for wheels with their centres 0.4 m up. It
        // takes the raw v, so they turn by the way really covered.
        for (int i = 0; i < ruedas.Length; i++)
            if (ruedas[i].Alive()) ruedas[i]!.Rotate(0f, -v * 143f * dt, 0f);   // their axis points to the left
    }
}

/// <summary>The dish on the truck's bed.</summary>
public sealed class RadarGiro : Behaviour
{
    /// <summary>
    /// Multiplied from the left, the turn goes about the world's vertical, so the tilted dish
    /// sweeps round; from the right it would spin about its own axis.
    /// </summary>
    protected override void Step(float dt) => Node.Rotation = Turn.Yaw(140f * dt) * Node.Rotation;
}
