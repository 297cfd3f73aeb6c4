namespace Lumo.Game.Events;

/// <summary>What the player's team has to do with the team tournament. The numbers are the backend's, and stored.</summary>
public enum TeamTournamentStatus
{
    Error,

    /// <summary>The team can join with the next win of a member.</summary>
    Open,
    Joined,

    /// <summary>The time is up.</summary>
    Finished,

    /// <summary>No status, but an answer to too many questions.</summary>
    Throttled,
}
