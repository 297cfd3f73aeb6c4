namespace Lumo.Game.Tests.Core.Net;

/// <summary>Moves only by hand, so that no test depends on how long an answer takes.</summary>
public sealed class StillClock : DeviceClock
{
    private double _running = 1;
    private DateTime _now = new(2026, 1, 15, 12, 0, 0, DateTimeKind.Utc);

    public override DateTime UtcNow => _now;
    public override double Running => _running;
    public override TimeZoneInfo Zone => TimeZoneInfo.Utc;

    public void Pass(double seconds)
    {
        _running += seconds;
        _now = _now.AddSeconds(seconds);
    }
}
