using System.Collections.Concurrent;
using Lumo.Workbench;

namespace Lumo.Game.Tests.Workbench;

/// <summary>What makers look at alone. It is seldom opened, so nobody would notice when it breaks.</summary>
public class ShowcaseTests
{
    [Fact]
    public void Everything_that_can_be_looked_at_alone_opens_without_a_failure()
    {
        var scenes = Showcases.WithGameScenes();
        var failures = new ConcurrentBag<string>();
        Parallel.ForEach(scenes.Keys, name =>
        {
            using var world = new World(new WorldOptions { Scenes = scenes, Log = _ => { } });
            world.Failed += failure => failures.Add($"{name}: {failure}");
            world.Scenes.Load(name);
            for (var frame = 0; frame < 2 * World.StepsPerSecond; frame++) world.Step();
        });
        Assert.Empty(failures);
    }
}
