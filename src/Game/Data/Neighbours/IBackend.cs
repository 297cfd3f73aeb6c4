namespace Lumo.Game.Data;

/// <summary>The client of the backend.</summary>
public interface IBackend
{
    bool IsThereConnection => false;

    /// <summary>Sends what the backend doesn't know yet and asks for news. The map does so when it opens.</summary>
    void SendGameStart() { }

    /// <summary>Asks whether the game and the backend still agree, as the player is back.</summary>
    void SendFocusIn() { }

    /// <summary>Sends what a win has changed.</summary>
    void SendLevelWin() { }

    /// <summary>Sends the inventory. The callback comes once, whether it arrived or not.</summary>
    void SyncInventory(Action ended) => ended();

    /// <summary>Reports that the player has opened a level chest.</summary>
    void SyncChest() { }

    /// <summary>Reports the daily bonus that the player has just taken.</summary>
    void ClaimDailyBonus() { }
}
