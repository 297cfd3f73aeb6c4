namespace Lumo.Game.Events;

/// <summary>How the team chest stands, for the map. The numbers are stored.</summary>
public enum TeamChestState
{
    /// <summary>The team collects stars.</summary>
    Open = 1,

    /// <summary>It is full, and waits to be opened.</summary>
    Succeed,

    /// <summary>The player has opened it, or the time is up.</summary>
    Finished,
}
