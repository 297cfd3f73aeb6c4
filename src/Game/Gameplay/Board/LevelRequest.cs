namespace Lumo.Game.Gameplay;

/// <summary>The wish to play a level.</summary>
/// <param name="LevelNo">Which one.</param>
/// <param name="StartType">How it came to that, for reports.</param>
public sealed record LevelRequest(int LevelNo, string StartType = LevelRequest.OnMap)
{
    public const string OnMap = "Map", Again = "TryAgain", ByItself = "Automatic";

    /// <summary>Number of the champions league's stage that is played on it; 0 for none.</summary>
    public int Stage { get; init; }

    public bool IsStage => Stage > 0;

    /// <summary>Special items that the player takes along.</summary>
    public IReadOnlyList<ItemType> Items { get; init; } = [];

    /// <summary>A level to play in place of the packaged one, for tools and tests.</summary>
    public LevelMetaData? File { get; init; }
}
