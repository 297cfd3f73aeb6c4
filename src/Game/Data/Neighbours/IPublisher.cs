namespace Lumo.Game.Data;

/// <summary>The player's account, and the advertisements.</summary>
public interface IPublisher
{
    string UserId => "";
    string NickName => "";

    /// <summary>How often the player can still watch something for a donated life today.</summary>
    int LifeVideosLeft => 0;
}
