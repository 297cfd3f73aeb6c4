using Lumo.Game.Tests.Core.Net;
using Task = Lumo.Game.Core.Task;

namespace Lumo.Game.Tests.Core;

public class TaskTests() : WorldTest(new WorldOptions { Log = _ => { }, Scenes = new Dictionary<string, Action> { ["next"] = () => { } } })
{
    private readonly List<string> _ends = [];

    [Fact]
    public void It_tells_its_end_once_and_how_it_came()
    {
        var done = Listen("done", new Task(Wait(0.1f), autoStart: false));
        var stopped = Listen("stopped", new Task(Wait(0.5f), autoStart: false));
        done.Start();
        stopped.Start();
        Seconds(0.2);
        Assert.Equal(["done False"], _ends);
        stopped.Stop();
        Step();
        Assert.Single(_ends);
        Seconds(0.5);
        Assert.Equal(["done False", "stopped True"], _ends);
    }

    [Fact]
    public void A_scene_task_ends_unheard_with_its_scene_and_an_application_task_goes_on()
    {
        Listen("scene", new Task(Wait(0.5f), autoStart: false)).Start();
        Listen("app", new Task(Wait(0.5f), autoStart: false, LifeTime.App)).Start();
        World.Scenes.Load("next");
        Seconds(1);
        Assert.Equal(["app False"], _ends);
    }

    [Fact]
    public void A_pause_holds_it_back()
    {
        var task = Listen("paused", new Task(Wait(0.1f), autoStart: false));
        task.Start();
        task.Pause();
        Seconds(1);
        Assert.Empty(_ends);
        task.Unpause();
        Step(2);
        Assert.Single(_ends);
    }

    [Fact]
    public void Work_on_other_threads_ends_on_the_game_s_own()
    {
        var here = Environment.CurrentManagedThreadId;
        var threads = new List<int>();
        NativeThreadHelper.DoJobAsync<int>(static () => throw new InvalidOperationException(), threads.Add);
        NativeThreadHelper.DoJobAsync(static () => Environment.CurrentManagedThreadId, threads.Add);
        var waiting = Routine.InWorld(WaitFor(new WaitForThreadedTask(static () => throw new InvalidOperationException())));
        var failures = new List<Exception>();
        NetTest.StepUntil(World, () =>
        {
            failures.AddRange(TakeFailures());
            return threads.Count > 0 && waiting.Ended && failures.Count == 2;
        });
        Assert.NotEqual(here, Assert.Single(threads));
    }

    private Task Listen(string name, Task task)
    {
        task.Finished += (manual, _) => _ends.Add($"{name} {manual}");
        return task;
    }

    private static IEnumerator<Wait> WaitFor(IEnding ending)
    {
        yield return Engine.Wait.For(ending);
    }

    private static IEnumerator<Wait> Wait(float seconds)
    {
        yield return Engine.Wait.Seconds(seconds);
    }
}
