/*
 * Checks three side effects of the storm in a match cleared of swallowable things: wind on props,
 * the shells of swallowed animals and bursts of particles. Play returns the storm, and each test
 * then adds just what it needs. The shells and bursts are counted against their limits, first
 * while crowded and again after their time is up, when they must have gone.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>What the storm does to the air around it: props in the wind, shells of the swallowed, bursts.</summary>
public class TormentaAlrededorTests
{
    static Tornado Play()
    {
        Stage.Load(1, "en", startAtOnce: true);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        foreach (Succionable s in Succionable.Todos.ToArray()) s.Node.Destroy();
        Stage.Pass(1f);
        return KuvraMain.I!.tornado!;
    }

    [Fact]
    public void A_tree_bows_while_the_storm_is_near_and_stands_up_again()
    {
        Tornado storm = Play();
        storm.Node.Position = default;
        Quaternion planted = Turn.Yaw(30f);
        // Both props get the same rotation and stand 6 m from the storm, so only their kind can
        // explain why one bows and the other stays.
        Succionable Plant(string type, int size, Vector3 at)
        {
            var s = new Node(type, null, at).Add<Succionable>();
            (s.tipo, s.clase, s.Node.Rotation) = (type, size, planted);
            return s;
        }
        // Out of suction's reach but in the wind; far from the camera's breeze.
        Succionable tree = Plant("Arbol", 2, new(0f, 0f, 6f)), house = Plant("Casa", 4, new(6f, 0f, 0f));
        // The two were planted after the match began, so the wind is asked to scan again.
        VientoMundo.PedirEscaneo();
        float most = 0f;   // it sways with the game's clock, so one moment says little
        for (int i = 0; i < 60; i++)
        {
            Stage.Pass(0.05f);
            most = MathF.Max(most, Turn.Angle(planted, tree.Node.Rotation));
        }
        Assert.InRange(most, 2f, 20f);
        Assert.Equal(planted, house.Node.Rotation);

        storm.Node.Position = new(0f, 0f, -31f);
        // A running camera would follow the storm; switched off, it stays far from the tree, whose
        // rotation must then return exactly.
        KuvraMain.I!.camara!.Enabled = false;
        KuvraMain.I.camara.Node.Position = new(0f, 20f, -100f);
        Stage.Pass(4f);
        Assert.Equal(planted, tree.Node.Rotation);
    }

    [Fact]
    public void Twelve_shells_serve_every_crowd()
    {
        Tornado storm = Play();
        // Thirty requests against twelve nodes: the surplus must not add any.
        for (int i = 0; i < 30; i++) storm.SoltarCascaron(Tornado.IndiceBicho("Vaca"), new(3f, 1f, 0f), 1f);
        Assert.Equal(12, Tornado.contCasc!.Count(n => n.Active));
        for (int i = 0; i < 50; i++)
        {
            Stage.Pass(Stage.DT);
            // A shell in use stays between the ground and 8.2 times the storm's scale, with 0.01
            // for rounding.
            foreach (Node shell in Tornado.contCasc!)
                if (shell.Active) Assert.InRange(shell.Position.Y, 0f, 8.2f * storm.escalaActual + 0.01f);
        }
        Stage.Pass(0.5f);
        Assert.Equal(0, Tornado.contCasc!.Count(n => n.Active));
        // The lookup minds upper and lower case and answers -1 for a name it does not know.
        Assert.Equal(-1, Tornado.IndiceBicho("vaca"));
    }

    [Fact]
    public void Ten_bursts_at_most_and_each_of_them_shows_something()
    {
        Play();
        int before = Scene.Roots.Count;
        string[] names =
        [
            "Flash_round_ellow", "Flash_star_ellow_purple", "Sparkle_ellow", "Confetti_blast_multicolor",
            "Confetti_directional_multicolor", "Area_magic_multicolor", "Water_blast_blue",
        ];
        foreach (string name in names) VfxKuvra.Soltar(name, new(0f, 5f, 0f), 2f, 1f);
        Stage.Pass(0.2f);
        // New roots come after the old ones, so skipping the first count leaves the bursts.
        foreach (Node burst in Scene.Roots.Skip(before).ToArray())
        {
            var layers = new List<Particles>();
            burst.CollectTree(layers);
            Assert.True(layers.Sum(p => p.Count) > 0, burst.Name);
        }
        // Seven bursts are still there, so twelve more would make 19; the limit holds them at 10,
        // and the unknown name adds none.
        for (int i = 0; i < 12; i++) VfxKuvra.Soltar("Sparkle_ellow", default, 1f, 1f);
        VfxKuvra.Soltar("Nothing of this name", default, 1f, 1f);
        Assert.Equal(before + 10, Scene.Roots.Count);
        Stage.Pass(1.1f);
        Assert.Equal(before, Scene.Roots.Count);
    }
}
