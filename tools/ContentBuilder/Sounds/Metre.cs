namespace Lumo.ContentBuilder.Sounds;

/// <summary>What a bar is made of. In 6/8 and 12/8 a beat falls into three parts, otherwise into two.</summary>
/// <param name="Count">The upper number.</param>
/// <param name="Unit">The lower number.</param>
public readonly record struct Metre(int Count, int Unit)
{
    public bool InThrees => Unit == 8 && Count % 3 == 0;

    /// <summary>What one counts aloud, and what the tempo is given for.</summary>
    public int Beats => InThrees ? Count / 3 : Count;

    public static Metre Read(RecipeLine head)
    {
        var word = head.Word("metre") ?? "4/4";
        var numbers = word.Split('/');
        return numbers.Length == 2 && int.TryParse(numbers[0], out var count) && int.TryParse(numbers[1], out var unit) && count > 0 && unit is 4 or 8
            ? new Metre(count, unit)
            : throw head.Error($"\"{word}\" is no metre such as 3/4 or 6/8");
    }
}
