namespace Lumo.Game.Core;

/// <summary>Where an edition of the game is sold.</summary>
public enum GameVersionType { GooglePlay, OverseasIos, DomesticAndroid }

/// <summary>Tells which edition this is. The one for mainland shops speaks simplified Chinese only.</summary>
public static class GameVersionManager
{
    /// <summary>Grows with each release. Services learn it, and can turn away games that are too old.</summary>
    public const int Version = 3257;

    private static readonly WorldValue<GameVersionType> _gameVersion = new(GameVersionType.GooglePlay);

    public static ref GameVersionType GameVersion => ref _gameVersion.Value;
}
