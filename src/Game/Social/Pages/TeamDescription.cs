namespace Lumo.Game.Social;

/// <summary>What a team says about itself.</summary>
internal static class TeamDescription
{
    public const int MostCharacters = 79;

    /// <summary>Keeps a field free of what doesn't belong there, such as markup.</summary>
    public static void Watch(TextField field) =>
        field.Changed += text => field.Value = RegexLib.RemoveTags.Replace(RegexLib.DoubleString.Replace(text, " "), "").TrimStart();
}
