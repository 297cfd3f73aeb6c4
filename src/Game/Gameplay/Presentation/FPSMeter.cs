namespace Lumo.Game.Gameplay;

/// <summary>Measures how many pictures a second the player sees, for reports and for developers.</summary>
public sealed class FPSMeter : Component, IUpdated, IPaused
{
    /// <summary>Fewer pictures a second than these are felt.</summary>
    private const float SpikeThreshold = 50;

    private const float UpdateInterval = 1;

    /// <summary>The game knows no more than its steps, so a faster screen is no smoother to it.</summary>
    private const float Most = World.StepsPerSecond;

    private float _since, _total, _minimum, _maximum;
    private int _from, _count;

    /// <summary>As measured last; 0 before the first time.</summary>
    public float CurrentFps { get; private set; }

    /// <summary>How often there were too few.</summary>
    public int SpikeCount { get; private set; }

    public float MinimumFps => _minimum;
    public float MaximumFps => _maximum;
    public float AverageFps => _count == 0 ? 0 : _total / _count;

    public void Update()
    {
        var passed = Time.Running - _since;
        if (passed < UpdateInterval) return;
        CurrentFps = MathF.Min((World.Current.Drawing.Pictures - _from) / passed, Most);
        _minimum = _count == 0 ? CurrentFps : MathF.Min(_minimum, CurrentFps);
        _maximum = MathF.Max(_maximum, CurrentFps);
        if (CurrentFps < SpikeThreshold) SpikeCount++;
        _total += CurrentFps;
        _count++;
        Begin();
    }

    /// <summary>What was not drawn while the player was away tells nothing.</summary>
    public void Paused(bool away) => Begin();

    protected override void OnStart() => Begin();

    private void Begin() => (_since, _from) = (Time.Running, World.Current.Drawing.Pictures);
}
