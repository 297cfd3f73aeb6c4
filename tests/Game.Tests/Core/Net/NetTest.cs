namespace Lumo.Game.Tests.Core.Net;

/// <summary>A test whose world waits for answers of a server on this machine.</summary>
public abstract class NetTest(WorldOptions? options = null) : WorldTest(options)
{
    /// <summary>Whoever has not answered by then never will. On a busy machine they take as much longer as the answers do.</summary>
    internal const int MostFrames = 100_000;

    protected void StepUntil(Func<bool> done) => StepUntil(World, done);

    public static void StepUntil(World world, Func<bool> done)
    {
        for (var frames = 0; !done(); frames++, Thread.Sleep(1))
        {
            Assert.True(frames < MostFrames, "Nothing came.");
            world.Step();
        }
    }
}
