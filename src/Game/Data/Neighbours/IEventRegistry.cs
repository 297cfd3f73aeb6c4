namespace Lumo.Game.Data;

/// <summary>The managers of the timed events.</summary>
public interface IEventRegistry
{
    /// <summary>Gives an event that the player takes part in to the manager of its kind.</summary>
    void ProcessData(EventEntity data) { }

    /// <summary>The player plays for the crowns: until the level is won they count as lost.</summary>
    void LevelStarted() { }

    /// <summary>One more crown, and the stars for the chest of the team.</summary>
    void LevelWon(int stars) { }

    /// <summary>All crowns are gone.</summary>
    void LevelLost() { }

    /// <summary>Crowns that the player has, 0 to 3; 0 while nobody plays for them.</summary>
    int CrownStage => 0;

    /// <summary>The same for reports, and those before the last level; -1 while nobody plays for them.</summary>
    (int Now, int Before) ReportedCrowns => (-1, -1);

    /// <summary>The level could not be played to its end, so the crowns are as they were.</summary>
    void RestoreCrownStage() { }

    /// <summary>The special items that the crowns put onto the board of each level.</summary>
    IReadOnlyList<ItemType> CrownItems => [];
}
