namespace Lumo.Game.Social;

/// <summary>Why a player joins a team.</summary>
public enum JoinType
{
    /// <summary>The player is a member already, and has just opened the game.</summary>
    Return,

    Join,

    /// <summary>In place of another team.</summary>
    Change,

    /// <summary>The player has founded it.</summary>
    Create,

    /// <summary>The closed team has said yes.</summary>
    Accept,
}
