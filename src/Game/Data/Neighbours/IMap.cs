namespace Lumo.Game.Data;

/// <summary>The map and its pages.</summary>
public interface IMap
{
    /// <summary>Whether there is a page with lives from others, or with others to ask for some.</summary>
    bool HasLivesPage => false;

    /// <summary>Turns to it.</summary>
    void ShowLivesPage() { }

    /// <summary>Tells the player that lives won by a trick with the clock are gone.</summary>
    void ShowLifeHackNotice() { }

    void ShowDailyBonus() { }

    void ShowLeagueRank(int rank) { }

    /// <summary>Looks again whether the league belongs on the map.</summary>
    void ShowOrHideLeague() { }

    /// <summary>Plays the animations that are due, as when the player comes back to the game.</summary>
    void RestartAnimations() { }
}
