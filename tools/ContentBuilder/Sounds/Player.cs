namespace Lumo.ContentBuilder.Sounds;

/// <summary>Someone who plays a part from the written notes: never quite on the beat, never two notes alike, and in whole phrases.</summary>
public sealed class Player(Part part, Chance chance)
{
    /// <summary>How far the player runs ahead or falls behind over some bars, and how far a single hand strays, in seconds.</summary>
    private const double Drift = 0.006, Early = 0.004;

    /// <summary>How much louder or softer whole phrases and single notes are.</summary>
    private const double Swell = 0.05, Uneven = 0.06;

    /// <summary>A tune is sung louder the higher it climbs, by so much for each half tone.</summary>
    private const double Climb = 0.008;

    /// <summary>What lies between the beats weighs no more than this.</summary>
    public const double Offbeat = 0.86;

    private readonly Wander _time = new(chance, 0.3), _loud = new(chance, 0.2);
    private (double End, int Pitch) _last = (-1, 0);
    private double _now;

    /// <summary>Turns a strike into notes.</summary>
    /// <param name="start">Seconds at which it is written.</param>
    /// <param name="end">Seconds until which it is held.</param>
    /// <param name="weight">How much its place in the bar counts.</param>
    public IEnumerable<Note> Play(Section.Strike strike, double start, double end, double weight)
    {
        var passed = Math.Max(0, start - _now);
        _now = start;
        var late = Drift * _time.Next(passed);
        // However many notes a chord has, together they are as loud as one.
        var loud = strike.Loud * weight * Math.Pow(strike.Pitches.Count, -0.25) * (1 + Swell * _loud.Next(passed));
        var slurred = strike.Pitches.Count == 1 && _last.Pitch != strike.Pitches[0] && Math.Abs(_last.End - start) < 0.001;
        _last = (end, strike.Pitches.Count == 1 ? strike.Pitches[0] : 0);
        for (var i = 0; i < strike.Pitches.Count; i++)
        {
            // The hand goes down on the beat and comes up between.
            var turn = weight > Offbeat ? i : strike.Pitches.Count - 1 - i;
            var at = Math.Max(0, start + turn * part.Strum + late + Early * chance.Stray());
            var climb = 1 + Climb * (strike.Pitches[i] - part.Lowest - 7);
            yield return new Note(at, strike.Pitches[i], Math.Clamp(loud * climb * (1 + Uneven * chance.Stray()), 0, 1), Math.Max(0, end - at), part.Pan, slurred);
        }
    }
}
