namespace Lumo.Engine;

/// <summary>
/// Work that goes on over several frames. Its <c>finally</c> blocks run however it ends: at its end, by
/// <see cref="Stop"/>, by an exception, or with its owner. So a counter raised at the start of a <c>try</c> comes down again.
/// </summary>
public sealed class Routine : IEnding
{
    internal static Routine Never => new(null!) { Ended = true };

    private readonly World _world;
    private readonly Stack<IEnumerator<Wait>> _steps = new(1);
    private Wait _wait;
    private int _frame;
    private double _due;
    private bool _running;

    internal Routine(World world) => _world = world;

    public bool Ended { get; private set; }

    /// <summary>Starts steps that end with the current scene.</summary>
    public static Routine InScene(IEnumerator<Wait> steps) => World.Current.Routines.Begin(steps, ofScene: true);

    /// <summary>Starts steps that live as long as the world.</summary>
    public static Routine InWorld(IEnumerator<Wait> steps) => World.Current.Routines.Begin(steps);

    public void Stop()
    {
        if (Ended) return;
        Ended = true;
        if (!_running) Clear();
    }

    internal void Begin(IEnumerator<Wait> steps)
    {
        _steps.Push(steps);
        Go();
    }

    internal void Resume(bool endOfFrame)
    {
        if (!Ended && IsDue(endOfFrame)) Go();
    }

    private bool IsDue(bool endOfFrame)
    {
        if (_wait.Kind == WaitKind.EndOfFrame || endOfFrame) return _wait.Kind == WaitKind.EndOfFrame && endOfFrame;
        if (_world.Clock.Frame <= _frame) return false;
        try
        {
            return _wait.Kind switch
            {
                WaitKind.Seconds => _world.Clock.Seconds >= _due,
                WaitKind.RealSeconds => _world.Device.Running >= _due,
                WaitKind.Until => ((Func<bool>)_wait.Subject!)(),
                WaitKind.While => !((Func<bool>)_wait.Subject!)(),
                WaitKind.Ending => ((IEnding)_wait.Subject!).Ended,
                _ => true,
            };
        }
        catch (Exception e)
        {
            Fail(e);
            return false;
        }
    }

    /// <summary>Runs the steps up to their next wait, going into nested steps and out of them again.</summary>
    private void Go()
    {
        _running = true;
        try
        {
            while (!Ended)
            {
                var steps = _steps.Peek();
                if (steps.MoveNext())
                {
                    _wait = steps.Current;
                    if (_wait.Kind == WaitKind.Steps)
                    {
                        _steps.Push((IEnumerator<Wait>)_wait.Subject!);
                        continue;
                    }
                    _frame = _world.Clock.Frame;
                    // a hair less, so that rounding never adds a frame to a wait of whole frames
                    _due = _wait.Time - 0.0001 + (_wait.Kind == WaitKind.RealSeconds ? _world.Device.Running : _world.Clock.Seconds);
                    return;
                }
                _steps.Pop().Dispose();
                if (_steps.Count == 0) Ended = true;
            }
        }
        catch (Exception e)
        {
            Fail(e);
        }
        finally
        {
            _running = false;
            if (Ended) Clear();
        }
    }

    private void Fail(Exception e)
    {
        Ended = true;
        _world.Report(e, this);
        if (!_running) Clear();
    }

    private void Clear()
    {
        while (_steps.TryPop(out var steps))
        {
            try
            {
                steps.Dispose();
            }
            catch (Exception e)
            {
                _world.Report(e, this);
            }
        }
    }
}
