namespace Lumo.Game.Data;

/// <summary>The map and its pages.</summary>
public interface IMap
{
    /// <summary>Puts a life into the inbox on the lives page.</summary>
    void AddLifeToInbox(string from, string messageId, long fromId, int type) { }

    /// <summary>Whether there is a page where players ask each other for lives.</summary>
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
