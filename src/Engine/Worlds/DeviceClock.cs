namespace Lumo.Engine;

/// <summary>The clocks of the machine that a world lives on: date, time zone and time since the program started.</summary>
public abstract class DeviceClock
{
    public abstract DateTime UtcNow { get; }

    /// <summary>Seconds since the program started; they go on while the game is paused or its time is slowed.</summary>
    public abstract double Running { get; }

    public abstract TimeZoneInfo Zone { get; }

    public DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>Called once for each step of the world.</summary>
    internal virtual void Step() { }
}

/// <summary>A clock that moves by one sixtieth of a second with each step, and by hand: the same in every run.</summary>
public sealed class SteppedClock : DeviceClock
{
    private DateTime _utc = new(2026, 1, 15, 12, 0, 0, DateTimeKind.Utc);
    private double _running = 1;
    private TimeZoneInfo _zone = TimeZoneInfo.Utc;

    public override DateTime UtcNow => _utc;
    public override double Running => _running;
    public override TimeZoneInfo Zone => _zone;

    /// <summary>Lets time pass on both clocks.</summary>
    public void Pass(TimeSpan time)
    {
        _utc += time;
        _running += time.TotalSeconds;
    }

    /// <summary>Sets the date as a player does in the settings of the device; the running time stays true.</summary>
    public void SetDate(DateTime utc) => _utc = DateTime.SpecifyKind(utc, DateTimeKind.Utc);

    public void SetZone(TimeZoneInfo zone) => _zone = zone;

    internal override void Step() => Pass(TimeSpan.FromTicks(TimeSpan.TicksPerSecond / World.StepsPerSecond));
}
