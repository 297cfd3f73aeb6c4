namespace Lumo.Game.Data;

/// <summary>The map, for news that its icons and animations show.</summary>
public interface IMap
{
    /// <summary>False on all other scenes.</summary>
    bool IsThere => false;

    bool IsMapReady => false;

    // ---- what the player is told

    /// <summary>Tells what has gone wrong, over all dialogs.</summary>
    /// <param name="term">Id of the words.</param>
    void ShowError(string term) => ShowErrorMessage(Localization.Get(term));

    /// <param name="message">In the player's language.</param>
    void ShowErrorMessage(string message) { }

    // ---- rewards on their way to where they are counted; the player owns them already

    /// <param name="amount">Coins that were won in a dialog, which has closed.</param>
    /// <param name="mostToSee">No more of them are seen.</param>
    void FlyCoins(int amount, int mostToSee) { }

    /// <param name="amount">Coins in all.</param>
    /// <param name="count">Coins to be seen.</param>
    /// <param name="start">Where the reward was, in the world.</param>
    void FlyCoins(int amount, int count, Vector3 start) { }

    void FlyLives(int amount, Vector3 start) { }

    // ---- its other pages

    /// <summary>Whether lives from others wait for the player, or others can be asked for some.</summary>
    bool HasLivesPage => false;

    /// <summary>Turns to the page where they are.</summary>
    void ShowLivesPage() { }

    void ShowTeams() { }

    /// <summary>Looks again whether the player may ask the team for lives.</summary>
    void ShowWhetherToAsk() { }

    // ---- its icons

    void ShowStarTournament() { }

    void ShowTeamTournament() { }

    void ShowTeamChest() { }

    void ShowDailyBonus() { }

    void ShowLeagueRank(int rank) { }

    /// <summary>Looks again whether the league belongs on the map, and what the icons have to say.</summary>
    void Refresh() { }

    /// <summary>Plays the animations that are due, as when the player comes back to the game.</summary>
    void RestartAnimations() { }
}
