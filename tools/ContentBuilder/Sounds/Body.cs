namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// The box, tube or plate around a string or a reed. It answers some frequencies more than others, always the same ones,
/// and so gives every note of an instrument a colour of its own.
/// </summary>
public sealed class Body(string name, double decibels)
{
    private const int PerOctave = 7;

    private readonly double[] _answers = [.. Enumerable.Repeat(new Chance(name), PerOctave * 16).Select(chance => (double)chance.Next())];

    /// <summary>How much more than the note's own frequency the body lets another one through.</summary>
    public double Colour(double hertz, double own) => decibels == 0 ? 1 : Math.Pow(10, decibels / 20 * (Answer(hertz) - Answer(own)));

    private double Answer(double hertz)
    {
        var place = Math.Max(0, Math.Log2(hertz / 16) * PerOctave);
        var below = Math.Min((int)place, _answers.Length - 2);
        return _answers[below] + (_answers[below + 1] - _answers[below]) * Math.Min(1, place - below);
    }
}
