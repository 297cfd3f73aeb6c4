namespace Lumo.Game.Gameplay;

/// <summary>How the last level ended, for the map that comes after it.</summary>
public sealed class LastLevel
{
    /// <summary>The level was won, and the next one is open for the first time.</summary>
    public bool MovedToNextLevel { get; private set; }

    /// <summary>It was a stage of the champions league.</summary>
    public bool IsClLevel { get; set; }

    public int StarCount { get; private set; }

    public void Won(int stars) => (MovedToNextLevel, StarCount) = (true, stars);

    public void Lost() => Reset();

    /// <summary>Forgets the result; the league stays the league.</summary>
    public void Reset() => (MovedToNextLevel, StarCount) = (false, 0);
}
