using System.Numerics;
using System.Text;

namespace Lumo.Engine.Tests;

public class WorldTests
{
    private const int Frames = 400;

    [Fact]
    public void The_same_seed_and_input_give_the_same_game_watched_or_not()
    {
        var unwatched = Play(seed: 7, watched: false);
        Assert.Equal(unwatched, Play(seed: 7, watched: true));
        Assert.NotEqual(unwatched, Play(seed: 8, watched: false));
    }

    [Fact]
    public void Eight_worlds_run_at_once_without_touching_each_other()
    {
        var alone = Enumerable.Range(0, 8).Select(static seed => Play((ulong)seed, watched: false)).ToList();
        var together = new string[8];
        var threads = Enumerable.Range(0, 8).Select(seed => new Thread(() => together[seed] = Play((ulong)seed, watched: seed % 2 == 0))).ToList();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        Assert.Equal(alone, together);
    }

    /// <summary>Plays a small game with everything that could go another way, and returns how things stand in the end.</summary>
    private static string Play(ulong seed, bool watched)
    {
        using var world = new World(new WorldOptions { Seed = seed, Scenes = new Dictionary<string, Action> { ["game"] = Build } });
        var canvas = new Canvas();
        var middle = world.Screen.Size / 2;
        world.Drawing.IsWatched = watched;
        world.Scenes.Load("game");
        for (var frame = 0; frame < Frames; frame++)
        {
            if (frame % 50 == 10) world.Input.Press(middle);
            if (frame % 50 == 20) world.Input.Release(middle);
            world.Step();
            if (watched) world.Drawing.Paint(canvas);
        }
        using var _ = world.Bind();
        var state = new StringBuilder();
        foreach (var hopper in world.Objects.FindAll<Hopper>()) state.Append(hopper.Object.Position);
        return state.Append(Hopper.Jumps.Value).Append(Chance.Play.Value).ToString();
    }

    private static void Build()
    {
        _ = new SceneObject { new Camera() }.Enter();
        for (var i = 0; i < 20; i++)
            _ = new SceneObject { new Hopper(), new Particles(new ParticleRecipe { Pictures = [Picture.White], Rate = 30, Loops = true }) }.Enter();
    }

    private sealed class Hopper : Component, IUpdated
    {
        public static readonly WorldValue<int> Jumps = new();

        public void Update()
        {
            if (World.Current.Input.Touch is { Phase: TouchPhase.Began }) Run(Jump());
        }

        private IEnumerator<Wait> Jump()
        {
            Jumps.Value++;
            yield return Object.MoveBy(Chance.Play.Direction() * 3, 0.3f);
            yield return Wait.Seconds(Chance.Play.Range(0.1f, 0.3f));
            Object.ShakeScale(0.5f, 0.2f);
            Object.LocalPosition += Vector3.UnitX * Chance.Play.Range(1, 4);
        }
    }
}
