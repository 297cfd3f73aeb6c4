namespace Lumo.Game.Core;

/// <summary>
/// Runs an action on a thread of its own, for a routine that waits for it:
/// <code>yield return Wait.For(new WaitForThreadedTask(Unpack));</code>
/// The wait is over when the action has ended, also when it has failed.
/// </summary>
public sealed class WaitForThreadedTask : IEnding
{
    private volatile bool _isRunning = true;

    public WaitForThreadedTask(Action task, ThreadPriority priority = ThreadPriority.Normal)
    {
        var world = World.Current;
        new Thread(Run) { IsBackground = true, Priority = priority }.Start();

        void Run()
        {
            try
            {
                task();
            }
            catch (Exception e)
            {
                world.Post(() => world.Report(e));
            }
            finally
            {
                _isRunning = false;
            }
        }
    }

    public bool Ended => !_isRunning;
}
