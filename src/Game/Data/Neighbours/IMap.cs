namespace Lumo.Game.Data;

/// <summary>The map, for news that its icons and animations show.</summary>
public interface IMap
{
    void ShowDailyBonus() { }

    void ShowLeagueRank(int rank) { }

    /// <summary>Looks again whether the league belongs on the map.</summary>
    void ShowOrHideLeague() { }

    /// <summary>Plays the animations that are due, as when the player comes back to the game.</summary>
    void RestartAnimations() { }
}
