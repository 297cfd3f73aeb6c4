namespace Lumo.Game.Core;

/// <summary>Does work beside the game, on a thread of the pool, and hands its result to the game's own thread.</summary>
public static class NativeThreadHelper
{
    /// <summary>A job that fails is reported, and its handler is never called.</summary>
    public static void DoJobAsync<T>(Func<T> job, Action<T>? jobResultHandler)
    {
        var world = World.Current;
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                var result = job();
                if (jobResultHandler != null) world.Post(() => jobResultHandler(result));
            }
            catch (Exception e)
            {
                world.Post(() => world.Report(e));
            }
        });
    }
}
