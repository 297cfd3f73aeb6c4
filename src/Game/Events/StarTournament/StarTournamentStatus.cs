namespace Lumo.Game.Events;

/// <summary>What the player has to do with the star tournament. The numbers are the backend's, and stored.</summary>
public enum StarTournamentStatus
{
    Error,

    /// <summary>The player can join with the next win.</summary>
    Open,
    Joined,

    /// <summary>It is over for the player.</summary>
    Claimed,

    /// <summary>No status, but an answer to too many questions.</summary>
    Throttled,
}
