namespace Lumo.Game.Core.Texts;

/// <summary>Gives all countdowns of a scene the same second.</summary>
public sealed class TimerHelper : Component
{
    private static readonly WorldValue<TimerHelper?> _instance = new();

    private readonly List<ITimer> _timers = [];
    private Routine? _ticking;

    public static TimerHelper Instance
    {
        get
        {
            if (_instance.Value is { Destroyed: false } helper) return helper;
            _ = new SceneObject("TimerHelper") { new TimerHelper() }.Enter();
            return _instance.Value!;
        }
    }

    protected override void OnWake() => _instance.Value = this;

    public void RegisterTimer(ITimer timerDisplay)
    {
        if (!_timers.Contains(timerDisplay)) _timers.Add(timerDisplay);
        if (_ticking is not { Ended: false }) _ticking = Run(Tick());
    }

    public void DeregisterTimer(ITimer timerDisplay) => _timers.Remove(timerDisplay);

    private IEnumerator<Wait> Tick()
    {
        while (_timers.Count > 0)
        {
            yield return Wait.Seconds(1);
            // from the end, because a countdown may leave when it is over, and take others along
            for (var i = _timers.Count - 1; i >= 0; i--)
                if (i < _timers.Count)
                    World.Current.Guard(_timers[i].DecreaseTimeLeft, _timers[i]);
        }
    }
}
