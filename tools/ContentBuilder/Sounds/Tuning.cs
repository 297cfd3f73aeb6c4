namespace Lumo.ContentBuilder.Sounds;

/// <summary>
/// Where a layer sounds: at a multiple of the note's frequency ("2.76"), or always at the same one ("180hz"),
/// and the glide by which it gets there.
/// </summary>
public readonly record struct Tuning(double Value, bool Fixed, double Bend, double BendTime)
{
    /// <summary>Samples between two looks at a gliding frequency.</summary>
    public const int Step = 16;

    public static Tuning Read(RecipeLine line)
    {
        var word = line.Take("a frequency");
        var isFixed = word.EndsWith("hz", StringComparison.Ordinal);
        var value = line.Number(isFixed ? word[..^2] : word);
        if (value <= 0) throw line.Error("a frequency must be above 0");
        return new Tuning(value, isFixed, line.Setting("bend", 0), line.Setting("within", 0.05));
    }

    public double Hertz(double pitch) => Fixed ? Value : Value * Pitch.Hertz(pitch);

    /// <summary>How far the glide still is from its goal, as a factor of the frequency.</summary>
    public double Glide(int sample)
    {
        if (Bend == 0) return 1;
        var left = 1 - sample / (BendTime * Stereo.Rate);
        return left <= 0 ? 1 : Math.Pow(2, Bend * left / 12);
    }
}
