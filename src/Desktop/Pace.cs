using Lumo.Engine;

namespace Lumo.Desktop;

/// <summary>
/// Shares the time that pictures take out into steps of the game. Where a picture takes one step or some whole steps,
/// it gets exactly those, however unevenly the clock is read. On other screens it shows the game between two steps.
/// </summary>
internal sealed class Pace
{
    /// <summary>After a longer halt the game goes on where it was, instead of hurrying after the clock.</summary>
    private const double MostSteps = 0.1 * World.StepsPerSecond;

    /// <summary>How much one picture counts for what is usual, so that a late one changes nothing.</summary>
    private const double Weight = 0.002;

    /// <summary>A screen of 59.94 pictures a second may slow the game down by a thousandth, which nobody sees; a picture without a step everybody does.</summary>
    private const double Leeway = 0.015;

    /// <summary>Keeps whole steps away from the border between two of them, where any jitter would tip them over.</summary>
    private const double PullToMiddle = 0.05;

    private double _usual = 1, _rest = 0.5;

    /// <summary>How much of the last step's way the next picture shows, up to 1 for all of it.</summary>
    public float Progress { get; private set; } = 1;

    /// <summary>How many steps to take for the next picture.</summary>
    /// <param name="seconds">Since the last picture.</param>
    public int StepsAfter(double seconds)
    {
        var steps = Math.Min(seconds * World.StepsPerSecond, MostSteps);
        _usual += Math.Clamp(steps - _usual, -Weight, Weight);
        var isEven = Math.Abs(_usual - Math.Max(1, Math.Round(_usual))) < Leeway;
        _rest += steps;
        var due = (int)_rest;
        _rest -= due;
        if (isEven) _rest += (0.5 - _rest) * PullToMiddle;
        Progress = isEven ? 1 : (float)_rest;
        return due;
    }
}
