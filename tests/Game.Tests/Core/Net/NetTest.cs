using System.Diagnostics;

namespace Lumo.Game.Tests.Core.Net;

/// <summary>A test whose world waits for answers of a server on this machine.</summary>
public abstract class NetTest(WorldOptions? options = null) : WorldTest(options)
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    protected void StepUntil(Func<bool> done) => StepUntil(World, done);

    public static void StepUntil(World world, Func<bool> done)
    {
        for (var waiting = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(waiting.Elapsed < Patience, "Nothing came.");
            world.Step();
        }
    }
}
