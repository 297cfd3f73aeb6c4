namespace Lumo.Game.Tries;

/// <summary>How the last level ended, for the map that comes after it.</summary>
public sealed class LastLevel
{
    /// <summary>The level was won, and the next one is open for the first time.</summary>
    public bool MovedToNextLevel { get; private set; }

    public int StarCount { get; private set; }

    public void Won(int stars) => (MovedToNextLevel, StarCount) = (true, stars);

    public void Reset() => (MovedToNextLevel, StarCount) = (false, 0);
}
