namespace Lumo.Engine;

/// <summary>Game time of one world: it moves by whole steps and can be slowed or hastened.</summary>
public sealed class Clock
{
    private double _seconds = 1;

    /// <summary>
    /// Number of the running frame. It starts at 100, so that "the last time" of something that never happened
    /// can be frame 0 and still lie well back.
    /// </summary>
    public int Frame { get; private set; } = 100;

    /// <summary>Game time since the start. It starts at 1 for the same reason.</summary>
    public float Seconds => (float)_seconds;

    /// <summary>Game time of one frame.</summary>
    public float Delta => RealDelta * Scale;

    /// <summary>Time of one frame whatever the speed of the game.</summary>
    public float RealDelta => 1f / World.StepsPerSecond;

    /// <summary>1 is the normal speed, 0 stands still.</summary>
    public float Scale { get; set; } = 1;

    internal void Step()
    {
        Frame++;
        _seconds += Delta;
    }
}

/// <summary>The clocks of the current world.</summary>
public static class Time
{
    public static int Frame => World.Current.Clock.Frame;
    public static float Seconds => World.Current.Clock.Seconds;
    public static float Delta => World.Current.Clock.Delta;
    public static float RealDelta => World.Current.Clock.RealDelta;

    /// <summary>Seconds since the program started, also while the game is slowed or paused.</summary>
    public static float Running => (float)World.Current.Device.Running;

    public static DateTime UtcNow => World.Current.Device.UtcNow;
    public static DateTime Now => World.Current.Device.Now;
}
