using System.Numerics;

namespace Lumo.Tests;

/// <summary>A test with a world of its own. A failure inside the world fails the test.</summary>
public abstract class WorldTest : IDisposable
{
    private readonly World.Binding _binding;
    private readonly List<Exception> _failures = [];

    protected WorldTest(WorldOptions? options = null)
    {
        World = new World(options ?? new WorldOptions { Log = _ => { } });
        World.Failed += _failures.Add;
        _binding = World.Bind();
    }

    protected World World { get; }

    /// <summary>Takes the failures that the test expects.</summary>
    protected List<Exception> TakeFailures()
    {
        var taken = _failures.ToList();
        _failures.Clear();
        return taken;
    }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step();
    }

    /// <summary>Lets whole frames pass until the time is over.</summary>
    protected void Seconds(double seconds) => Step((int)Math.Round(seconds * World.StepsPerSecond));

    /// <summary>Where a place of the world lies on the screen.</summary>
    protected Vector2 OnScreen(Vector2 place) => Camera.Main!.ToView(place) * World.Screen.Size;

    /// <summary>A tap at a place of the world, with the frames that it takes.</summary>
    protected virtual void Tap(Vector2 place)
    {
        var at = OnScreen(place);
        World.Input.Press(at);
        Step(2);
        World.Input.Release(at);
        Step(2);
    }

    protected void Tap(Vector3 place) => Tap(new Vector2(place.X, place.Y));

    protected void Tap(SceneObject target) => Tap(target.Position);

    /// <summary>Does something on another thread, as those do who answer from outside of the game.</summary>
    protected static void Elsewhere(Action action)
    {
        Exception? failure = null;
        var thread = new Thread(() => failure = Record.Exception(action));
        thread.Start();
        thread.Join();
        Assert.Null(failure);
    }

    public virtual void Dispose()
    {
        World.Dispose();
        _binding.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(_failures);
    }
}
