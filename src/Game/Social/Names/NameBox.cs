using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>A field for the names of players and teams. Letters that not everybody could type don't stay in it, and the player hears why.</summary>
public static class NameBox
{
    private const int MostCharacters = 15;

    /// <param name="hint">Id of the words that stand there before the player types.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="size">Of the box.</param>
    public static TextField Build(string hint, Vector2 at, Vector2 size)
    {
        var field = InputBox.Build(hint, at, size, MostCharacters);
        field.Changed += text =>
        {
            if (RegexLib.HasOtherCharacters(text)) Neighbours.Map.ShowError(Term.CharacterNotSupported);
            field.Value = RegexLib.GetAvailableCharacters(text).TrimStart();
        };
        return field;
    }
}
