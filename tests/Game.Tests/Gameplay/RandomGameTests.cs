using System.Collections.Concurrent;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>The workshop's <c>soak</c> plays more of them.</summary>
public class RandomGameTests
{
    [Fact]
    public void Made_up_levels_come_to_rest_and_go_the_same_way_side_by_side_whoever_looks_and_whatever_was_broken_off()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.For(1, 121, seed =>
        {
            if (RandomGame.FindFault((ulong)seed) is { } fault) faults.Add(fault);
        });
        Assert.Empty(faults);
    }
}
