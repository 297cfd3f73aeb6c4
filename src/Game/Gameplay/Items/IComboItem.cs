namespace Lumo.Game.Gameplay;

/// <summary>What two or more touching special items become.</summary>
public interface IComboItem
{
    /// <summary>Adds points of an item that went into it.</summary>
    void AddScore(int score);

    /// <summary>Tells it what it was made from.</summary>
    void SetComboGroup(MatchGroup group);
}
