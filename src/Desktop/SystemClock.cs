using System.Diagnostics;
using Lumo.Engine;

namespace Lumo.Desktop;

/// <summary>The real clocks of this machine.</summary>
internal sealed class SystemClock : DeviceClock
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    public override DateTime UtcNow => DateTime.UtcNow;

    /// <summary>It starts at 1 like game time, so that 0 can mean "never".</summary>
    public override double Running => 1 + _watch.Elapsed.TotalSeconds;

    public override TimeZoneInfo Zone => TimeZoneInfo.Local;
}
