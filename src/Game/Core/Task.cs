namespace Lumo.Game.Core;

/// <summary>How long a <see cref="Task"/> may run at most.</summary>
public enum LifeTime { Scene, App }

/// <summary>
/// A resumable routine that can be stopped and paused and tells when it has ended. It runs until its scene ends,
/// or as long as the program.
/// </summary>
public sealed class Task
{
    private readonly IEnumerator<Wait>? _steps;
    private readonly LifeTime _lifeTime;
    private bool _stopped;

    public Task(IEnumerator<Wait>? steps, bool autoStart = true, LifeTime lifeTime = LifeTime.Scene, string name = "")
    {
        _steps = steps;
        _lifeTime = lifeTime;
        Name = name;
        if (autoStart) Start();
    }

    public delegate void FinishedHandler(bool manual, Task task);

    /// <summary>Raised once: manual after <see cref="Stop"/>, otherwise when the routine has ended. Not raised when its scene ends first.</summary>
    public event FinishedHandler? Finished;

    public string Name { get; }
    public bool Running { get; private set; }
    public bool Paused { get; private set; }

    /// <summary>The first step of the routine runs inside this call.</summary>
    public void Start()
    {
        Running = true;
        if (_lifeTime == LifeTime.App) Routine.InWorld(Steps());
        else Routine.InScene(Steps());
    }

    /// <summary>Takes effect when the wait that the routine is in is over.</summary>
    public void Stop()
    {
        Running = false;
        _stopped = true;
    }

    public void Pause() => Paused = true;

    public void Unpause() => Paused = false;

    private IEnumerator<Wait> Steps()
    {
        // the routine's own clean-up runs with this one's, however it ends
        using var steps = _steps;
        while (Running)
        {
            if (Paused) yield return Wait.Frame;
            else if (steps != null && steps.MoveNext()) yield return steps.Current;
            else Running = false;
        }
        Finished?.Invoke(_stopped, this);
    }
}
